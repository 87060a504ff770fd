// Which glyph stands for an encounter set, scenario, campaign, cycle, pack or map location.
import { AppIcon } from './AppIcon';
import {
  AliceIcon,
  CarcosaIcon,
  CircleUndoneIcon,
  CoreIcon,
  CyclopeanIcon,
  DarkMatterIcon,
  DreamIcon,
  DunwichIcon,
  EdgeIcon,
  ForgottenIcon,
  HemlockIcon,
  InnsmouthIcon,
  ScarletIcon,
  StandaloneIcon,
} from './encounterSetIcons';
import type { IconSet } from './iconSet';
import { KelmoraIcon } from './KelmoraIcon';

/** The codes that each font draws; where the glyph has another name than the code, it follows after "=". */
const CODES: [IconSet, string][] = [
  [
    CoreIcon,
    `
      rtnotz core agents_of_hastur agents_of_yog agents_of_shub agents_of_cthulhu locked_doors chilling_cold
      striking_fear ancient_evils rats ghouls nightgaunts return_to_the_gathering return_to_the_midnight_masks
      return_to_the_devourer_below return_cult the_devourers_cult ghouls_of_umôrdhoth=ghouls_of_umrdhoth
      ghouls_of_umordhoth=ghouls_of_umrdhoth pentagram=dark_cult cultists=cult_of_umordoth torch=the_gathering
      kelmora=midnight_masks tentacles=the_devourer_below
    `,
  ],
  [
    DunwichIcon,
    `
      extracurricular_activity the_house_always_wins armitages_fate the_miskatonic_museum blood_on_the_altar
      undimensioned_and_unseen where_doom_awaits lost_in_time_and_space bad_luck beast_thralls bishops_thralls dunwich
      hideous_abominations naomis_crew sorcery the_beyond whippoorwills return_to_the_house_always_wins
      return_to_the_miskatonic_museum return_to_blood_on_the_altar return_to_undimensioned_and_unseen
      return_to_where_doom_awaits return_to_lost_in_time_and_space resurgent_evils erratic_fear creeping_cold
      secret_doors yog_sothoths_emissaries beyond_the_threshold return_to_the_essex_county_express
      return_to_extracurricular_activities dwl=set dwlp=set dwlc=set rtdwl=return_to_the_dunwich_legacy
      tmm=the_miskatonic_museum tece=the_essex_county_express essex_county_express=the_essex_county_express
      bota=blood_on_the_altar uau=undimensioned_and_unseen wda=where_doom_awaits litas=lost_in_time_and_space
      return_to_essex_county_express=return_to_the_essex_county_express
      return_to_extracurricular_activity=return_to_extracurricular_activities
    `,
  ],
  [
    CarcosaIcon,
    `
      byakhee cult_of_the_yellow_sign hauntings delusions evil_portents hasturs_gift inhabitants_of_carcosa
      return_to_the_path_to_carcosa curtain_call the_last_king echoes_of_the_past the_unspeakable_oath
      a_phantom_of_truth the_pallid_mask black_stars_rise dim_carcosa return_to_curtain_call return_to_the_last_king
      return_to_echoes_of_the_past return_to_the_unspeakable_oath return_to_the_pallid_mask return_to_black_stars_rise
      return_to_dim_carcosa decaying_reality maddening_delusions hasturs_envoys neurotic_fear delusory_evils
      the_stranger ptc=carcosa ptcp=carcosa ptcc=carcosa rtptc=return_to_the_path_to_carcosa eotp=echoes_of_the_past
      tuo=the_unspeakable_oath apot=a_phantom_of_truth tpm=the_pallid_mask bsr=black_stars_rise flood=the_flood_below
      vortex=the_vortex_above dca=dim_carcosa return_to_a_phantom_of_truth=return_to_the_phantom_of_truth
      decay=decay_and_filth stranger=the_stranger
    `,
  ],
  [
    ForgottenIcon,
    `
      return_to_city_of_archives shattered_aeons threads_of_fate the_boundary_beyond deadly_traps temporal_flux
      turn_back_time rainforest serpents expedition agents_of_yig guardians_of_time pnakotic_brotherhood
      heart_of_the_elders pillars_of_judgement the_depths_of_yoth city_of_archives knyan poison
      return_to_the_rainforest venomous_hate temporal_hunters doomed_expedition cult_of_pnakotus
      return_to_the_untamed_wilds return_to_the_doom_of_eztli return_to_threads_of_fate return_to_the_boundary_beyond
      return_to_the_depths_of_yoth return_to_shattered_aeons return_to_turn_back_time return_to_the_forgotten_age
      return_to_pillars_of_judgement return_to_knyan return_to_the_heart_of_the_elders hote=heart_of_the_elders
      tcoa=city_of_archives the_city_of_archives=city_of_archives
      return_to_the_city_of_archives=return_to_city_of_archives tfa=the_forgotten_age tfap=the_forgotten_age
      tfac=the_forgotten_age sha=shattered_aeons tdoy=the_depths_of_yoth depths_of_yoth=the_depths_of_yoth
      tof=threads_of_fate tbb=the_boundary_beyond wilds=the_untamed_wilds eztli=the_doom_of_eztli traps=deadly_traps
      flux=temporal_flux ruins=forgotten_ruins venom=yigs_venom k'n-yan=knyan heart_of_the_elders_part_2=knyan
      heart_of_the_elders_part_1=pillars_of_judgement pillars_of_judgment=pillars_of_judgement
      rttfa=return_to_the_forgotten_age return_to_heart_of_the_elders_part_1=return_to_pillars_of_judgement
      return_to_pillars_of_judgment=return_to_pillars_of_judgement
      return_to_heart_of_the_elders_part_2=return_to_knyan
      return_to_heart_of_the_elders=return_to_the_heart_of_the_elders
    `,
  ],
  [
    CircleUndoneIcon,
    `
      rttcu the_secret_name the_wages_of_sin for_the_greater_good union_and_disillusion in_the_clutches_of_chaos
      before_the_black_throne disappearance_at_the_twilight_estate return_to_disappearance_at_the_twilight_estate
      the_witching_hour return_to_the_witching_hour at_deaths_doorstep return_to_at_deaths_doorstep
      return_to_the_secret_name return_to_the_wages_of_sin return_to_for_the_greater_good
      return_to_union_and_disillusion return_to_in_the_clutches_of_chaos return_to_before_the_black_throne
      the_circle_undone agents_of_azathoth anettes_coven city_of_sins inexorable_fate realm_of_death
      silver_twilight_lodge spectral_predators the_watcher trapped_spirits witchcraft music_of_the_damned
      secrets_of_the_universe city_of_the_damned bloodthirsty_spirits unspeakable_fate witchwork spectral_realm
      cold_fog threatening_evil tcu=the_circle_undone tcup=the_circle_undone tcuc=the_circle_undone
      tsn=the_secret_name wos=the_wages_of_sin fgg=for_the_greater_good uad=union_and_disillusion
      icc=in_the_clutches_of_chaos bbt=before_the_black_throne unavoidable_demise=unspeakable_fate hexcraft=witchwork
      unstable_realm=spectral_realm chilling_mists=cold_fog threatening_evils=threatening_evil
      impending_evils=threatening_evil
    `,
  ],
  [
    DreamIcon,
    `
      agents_of_atlach_nacha agents_of_nyarlathotep beyond_the_gates_of_sleep corsairs creatures_of_the_underworld
      dreamers_curse dreamlands merging_realities spiders waking_nightmare whispers_of_hypnos zoogs
      descent_into_the_pitch terror_of_the_vale the_search_for_kadath where_gods_dwell weaver_of_the_cosmos
      dark_side_of_the_moon a_thousand_shapes_of_horror point_of_no_return tdeb=agents_of_atlach_nacha
      tdea=dreamers_curse tde=dream tdep=dream tdec=dream the_dream_eaters=dream sfk=the_search_for_kadath
      wgd=where_gods_dwell where_the_gods_dwell=where_gods_dwell woc=weaver_of_the_cosmos dsm=dark_side_of_the_moon
      tsh=a_thousand_shapes_of_horror pnr=point_of_no_return
    `,
  ],
  [
    InnsmouthIcon,
    `
      in_too_deep devil_reef horror_in_high_gear into_the_maelstrom tic locals a_light_in_the_fog lair_of_dagon
      agents_of_dagon agents_of_hydra rising_tide fog_over_innsmouth shattered_memories syzygy malfunction rttic
      return_to_the_pit_of_despair return_to_the_vanishing_of_elina_harper return_to_in_too_deep return_to_devil_reef
      return_to_horror_in_high_gear return_to_a_light_in_the_fog return_to_the_lair_of_dagon
      return_to_into_the_maelstrom itd=in_too_deep def=devil_reef hhg=horror_in_high_gear itm=into_the_maelstrom
      ticp=tic ticc=tic the_innsmouth_conspiracy=tic creatures_of_the_deep=creatures_from_below the_locals=locals
      the_vanishing_of_elina_harper=disappearance_of_elina_harper the_pit_of_despair=grotto_of_despair
      flooded_caverns=flooded_caves lif=a_light_in_the_fog the_lair_of_dagon=lair_of_dagon lod=lair_of_dagon
      zrttic=rttic zreturn_to_the_pit_of_despair=return_to_the_pit_of_despair
      zreturn_to_the_vanishing_of_elina_harper=return_to_the_vanishing_of_elina_harper
      zreturn_to_in_too_deep=return_to_in_too_deep zreturn_to_devil_reef=return_to_devil_reef
      zreturn_to_horror_in_high_gear=return_to_horror_in_high_gear
      zreturn_to_a_light_in_the_fog=return_to_a_light_in_the_fog
      zreturn_to_the_lair_of_dagon=return_to_the_lair_of_dagon
      zreturn_to_into_the_maelstrom=return_to_into_the_maelstrom zstalkers_of_cthulhu=stalkers_of_cthulhu
      zrolling_tide=rolling_tide zinnsmouth_haze=innsmouth_haze zbarricaded_doors=barricaded_doors
      zoccultation=occultation zreturn_to_flooded_caverns=return_to_flooded_caverns
    `,
  ],
  [
    EdgeIcon,
    `
      to_the_forbidden_peaks the_great_seal city_of_the_elder_things silence_and_mystery nameless_horrors
      memorials_of_the_lost ice_and_death elder_things creatures_in_the_ice the_crash stirring_in_the_deep penguins
      miasma lost_in_the_night left_behind hazards_of_antarctica expedition_team deadly_weather shoggoths
      agents_of_the_unknown fatal_mirage the_heart_of_madness tekeli_li sleeping_nightmares eoep=eoe eoe=eoe_campaign
      eoec=eoe_campaign edge_of_the_earth=eoe_campaign fatal_mirage_2=fatal_mirage fatal_mirage_3=fatal_mirage
      the_heart_of_madness_part_1=the_heart_of_madness the_heart_of_madness_part_2=the_heart_of_madness
      tekelili=tekeli_li ice_and_death_part_1=ice_and_death ice_and_death_part_2=ice_and_death
      ice_and_death_part_3=ice_and_death seeping_nightmares=sleeping_nightmares
    `,
  ],
  [
    ScarletIcon,
    `
      tsk tskc riddles_and_rain mysteries_abound agents_of_the_outside beyond_the_beyond congress_of_the_keys
      dancing_mad dead_heat dogs_of_war outsiders scarlet_sorcery spatial_anomaly strange_happening secret_war
      shadow_of_a_doubt without_a_trace agents_of_yuggoth cleanup_crew crimson_conspiracy dark_veiling
      dealings_in_the_dark globetrotting on_thin_ice strange_happenings red_coterie sanguine_shadows
      spreading_corruption shades_of_sorrow constantinople alexandria anchorage bombay buenos_aires cairo havana
      hong_kong kabul kathmandu kuala_lampur lagos london manokwari marrakesh monte_carlo moscow nairobi new_orleans
      perth quito reykjavik rio_de_janiero rome san_francisco san_juan shanghai stockholm sydney tokyo tunguska
      ybor_city tskp=tsk shades_of_suffering=shades_of_sorrow kelmora_ma=kelmora istanbul=constantinople
      bermuda=bermuda_2 bermuda_triangle=bermuda venice_it=venice
    `,
  ],
  [
    HemlockIcon,
    `
      fhvp fhvc the_first_day the_second_day the_final_day agents_of_the_colour blight day_of_rain day_of_rest
      day_of_the_feast fate_of_the_vale fire heirlooms hemlock_house horrors_in_the_rock mutations myconids
      refractions residents the_forest the_longest_night the_silent_heath the_thing_in_the_depths the_twisted_hollow
      the_vale transfiguration written_in_rock the_lost_sister fhv=fhvc
    `,
  ],
  [
    StandaloneIcon,
    `
      pawlmora_horror read_or_die all_or_nothing bad_blood by_the_book laid_to_rest red_tide_rising
      curse_of_the_rougarou epic_multiplayer single_group mtt machinations_through_time lol
      in_the_labyrinths_of_lunacy guardians abyssal_gifts abyssal_tribute brotherhood_of_the_beast sands_of_egypt
      murder_at_the_excelsior_hotel alien_interference dark_rituals excelsior_management sins_of_the_past
      vile_experiments meteoric_phenomenon unnatural_disturbances inhospitable_locality made_flesh
      war_of_the_outer_gods children_of_paradise assimilating_swarm death_of_the_stars zez deep_ones sinking_ship
      the_black_stone occultism magyar natural_hazards wild_beasts ancient_hunger witch_cult tomes
      consternation_on_the_constellation the_fall_of_the_house_of_usher hannihah_valley wendigos_myth lost_cathedral
      fortune_and_folly fortunes_chosen plan_in_shambles zoc rop kelmora_incidents too_noble something_big
      unscrupulous_investments anything_once mysterious_benefits depraved_legions spiraling_inferno scorched_wasteland
      malevolent_ritual final_annihilation legions_of_fire nat=nate har=harvey win=winifred jac=jacqueline ste=stella
      meddling_of_meowlathotep=meddling zpw=pawlmora_horror iotv=novella tdor=novella tdg=novella tftbw=novella
      hoth=novella bob=novella dre=novella promo=novella promotional=novella books=novella coh=carnevale
      venice=carnevale carnevale_of_horrors=carnevale rod=read_or_die aon=all_or_nothing bad=bad_blood btb=by_the_book
      ltr=laid_to_rest rtr=red_tide_rising cotr=curse_of_the_rougarou rougarou=curse_of_the_rougarou bayou=the_bayou
      blob=the_blob_that_ate_everything blbe=the_blob_that_ate_everything
      blob_that_ate_everything=the_blob_that_ate_everything blob_that_ate_everything_else=the_blob_that_ate_everything
      migo_incursion=migo machinations_epic_multiplayer=epic_multiplayer blob_epic_multiplayer=epic_multiplayer
      blob_single_group=single_group machinations_single_group=single_group gob=guardians hotel=excelsior
      the_eternal_slumber=eternal_slumber the_nights_usurper=nights_usurper wog=war_of_the_outer_gods
      swarm_of_assimilation=assimilating_swarm death_of_stars=death_of_the_stars the_symphony_of_erich_zann=zez
      the_symphony_of_erich_zahn=zez the_colour_out_of_space=meteoric_phenomenon zbt=beta legendry=legendary
      zbs=the_black_stone zcc=consternation_on_the_constellation zhu=the_fall_of_the_house_of_usher zatw=wendigo
      against_the_wendigo=wendigo hanninah_valley=hannihah_valley zjc=lost_cathedral jennys_choice=lost_cathedral
      fof=roulette fortune_and_folly_part_1=roulette fortune_and_folly_part_2=roulette relics_of_the_past=rop
      zai=kelmora_incidents zlf=legions_of_fire
    `,
  ],
  [
    DarkMatterIcon,
    `
      the_tatterdemalion electric_nightmare lost_quantum in_the_shadow_of_earth strange_moons the_machine_in_yellow
      fragment_of_carcosa starfall deep_space anachronism dark_past artificial_intelligence endtimes the_boogeyman
      interstellar_predators hasturs_gaze agency_survivors gifts_of_the_plaguebearer haze_of_miasma life_and_death
      the_plaguebearers_commands tenuous_allies fallen_kelmora unbound_power late_risers night_on_the_town
      dead_by_dawn high_noon_descent the_afternoon_war death_at_sundown the_midnight_hour call_of_the_plaguebearer
      dark_matter=the_tatterdemalion zdm=the_tatterdemalion agents_of_cthugha=agents_of_cthugua
      mourning_chorus=mourning_stroll zcp=call_of_the_plaguebearer
    `,
  ],
  [
    AliceIcon,
    `
      a_sea_of_troubles gurathnakas_shadows kelmora_in_wonderland warped_reality bleeding_hearts card_guards
      riddles_and_games wonderland_boons wonderland_banes fools_mate chessmen lucid_nightmare alice_in_kelmora
      sibling_rivalry tempest_in_a_teapot walrus_and_carpenter wild_snark_chase dodo caterpillar white_queen
      gryphon_and_mock_turtle duchess humpty_dumpty lion_and_unicorn zce golden_circle berserkers draugar
      glacial_mists hudulfolk lacuna runic_oaths the_crown the_fallen the_warning cheshire_cat alice_in_wonderland
      crown_of_egil=zce the_golden_circle=golden_circle chesire_cat=cheshire_cat jabberwocky=jabberwock
      zaw=alice_in_wonderland
    `,
  ],
  [
    CyclopeanIcon,
    `
      zcf across_dreadful_waters archaic_evils architects_of_chaos awakened_madness blood_from_stones countermeasures
      crumbling_masonry cult_of_cthulhu deep_dreams going_twice grand_compass lost_moorings private_lives
      pyroclastic_flow shadowy_agents storm_and_sea tomb_of_dead_dreams unfriendly_ports unnatural_stone
      spawn_of_ryleh heart_of_darkness africa_is_watching to_the_heart_of_the_congo the_avatar_of_darkness
      spawn_of_rlyeh=spawn_of_ryleh zhod=heart_of_darkness zhod_africa_is_watching=africa_is_watching
      zhod_to_the_heart_of_the_congo=to_the_heart_of_the_congo zhod_the_avatar_of_darkness=the_avatar_of_darkness
      zhod_the_darkness=the_darkness zhod_african_wildlife=african_wildlife zhod_lands_of_the_congo=lands_of_the_congo
      zhod_cult_of_darkness=cult_of_darkness
    `,
  ],
  [
    AppIcon,
    `
      parallel otr=parallel on_the_road_again=parallel ptr=parallel path_of_the_righteous=parallel zcu=logo
      zsti=investigator
    `,
  ],
  [KelmoraIcon, `codex`],
];

/** The icon set and the glyph name of every known code. */
export const ENCOUNTER_GLYPHS = new Map<string, [IconSet, string]>();
// The map is filled once, while the module loads, so encounterGlyph finds it complete at its first
// call. The sets are taken in the order of CODES, and a code that stood under two of them would
// silently go to the later one. The same glyph name in two fonts is no clash, because a name is
// stored together with its set: the code venice_it draws "venice" from ScarletIcon, while the code
// venice draws "carnevale" from StandaloneIcon.
for (const [icons, codes] of CODES) {
  // Any run of spaces and line breaks parts two entries, so the lists can be wrapped and indented
  // freely, but neither a code nor a glyph name can contain a space, and none may stand around
  // "=". The trim is needed because most lists begin and end with a line break: without it the
  // split would give an empty piece at both ends, which would enter the code "" with the glyph "".
  // encounterGlyph would then find that entry for an empty or left out code instead of falling
  // back to the core glyph.
  for (const entry of codes.trim().split(/\s+/)) {
    // The default of glyph refers to code, which works because the parts are filled from left to
    // right: "rats" gives the code rats and the glyph rats, "torch=the_gathering" gives torch and
    // the_gathering. The default steps in only when there is no "=" at all; an entry that ended in
    // "=" would get an empty glyph name. What follows "=" is a glyph name and isn't looked up
    // again as a code: bermuda_triangle draws "bermuda", although the code bermuda draws
    // "bermuda_2". A third part after another "=" would be dropped.
    const [code = '', glyph = code] = entry.split('=');
    // The code is stored as written, with case, accents and apostrophes, so each spelling that may
    // come in needs an entry of its own, as the two for ghouls_of_umrdhoth have. Nothing here
    // checks that the set has the glyph; a mistyped name shows up only in the test that goes
    // through the whole map. The pair is handed out by encounterGlyph without a copy, so a caller
    // that changed it would change the picture of that code for everyone.
    ENCOUNTER_GLYPHS.set(code, [icons, glyph]);
  }
}
/**
 * The same set and glyph that the code core has, so the result of encounterGlyph doesn't tell an
 * unknown code from core; whoever needs the difference can ask ENCOUNTER_GLYPHS.has. It is reached
 * by a code that isn't in the map, such as "DWL" where only "dwl" is listed, and by a left out
 * code, which becomes "". Names such as "constructor" end here too, since a Map, unlike a plain
 * object, has no inherited entries under such keys.
 */
const UNKNOWN: [IconSet, string] = [CoreIcon, 'core'];

/** Codes are matched whole and exactly; the core set's glyph stands for all others. */
export const encounterGlyph = (code = ''): [IconSet, string] => ENCOUNTER_GLYPHS.get(code) ?? UNKNOWN;
