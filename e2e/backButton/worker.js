// Presses nothing by itself: the test calls chrome.tabs.goBack here.
