/*
 * Holds the one list of sounds, from which both the enum and the names are made, so the two cannot
 * drift apart. The enum takes the list as code, and AudioName takes the same list as text, cut at
 * its commas. A new sound needs one new entry here and no further table of names. The spelling of
 * an entry matters at run time as well, since AudioManager finds its sources and searches its
 * table by that text.
 */
#pragma once

#include <string>

// Every sound of the game, called like its file in assets/sounds.
#define AUDIO_TYPES                                                                                                    \
    None, Music_map, Music_gameplay, Music_gameplay2, Music_gameplay3, Sound_click_button, Sound_click_device,         \
        Sound_gamewin, Sound_show_bubble, Sound_click_bin, Sound_time_clock, Sound_upgrade_effect, Sound_click_close,  \
        Sound_click_play, Sound_appear_car, Sound_popup_goal, Sound_popup_text, Sound_open_door, Sound_close_door,     \
        Sound_bed, Sound_appear_green_circle, Sound_random_cough, Sound_red_light, Sound_green_light,                  \
        Sound_green_energy, Sound_teleport_to_bed, Sound_coin, Sound_key, Sound_popup_doctor_face, Sound_pills,        \
        Sound_keyboard, Sound_appear_button_continue, Sound_appear_coin, Sound_coin_appear, Sound_coin_moving,         \
        Sound_Counting, Sound_fireworks, Sound_key_appear_near_star, Sound_last_coin, Sound_pop_up_menu_congrats,      \
        Sound_rise_up, Sound_star_congratulation, SoundKeyBox1, Sound_appear_box, Sound_heart, SoundKeyBox2,           \
        Sound_key_appear_near_star2, Sound_steps_doctor, Sound_steps_nurse, Sound_steps_patient,                       \
        Sound_open_box_gamewin, Sound_ECG_full, Sound_ECG_start, Sound_ECG_working, Sound_ECG_slide, Sound_ECG_end,    \
        Sound_CDFI_full, Sound_CDFI_start, Sound_CDFI_working, Sound_CDFI_end, Sound_document_machine,                 \
        Sound_injection_machine_start, Sound_circle_yellow_oh, Sound_circle_yellow_time, Sound_circle_red_oh,          \
        Sound_circle_red_time, Sound_circle_running_out_time, Sound_circle_running_patient_left,                       \
        Sound_injection_machine_full, Sound_injection_machine_working, Sound_switch_item, Sound_slide_doctor,          \
        Sound_show_popup, Sound_show_map_buttons, Sound_water_machine_start, Sound_water_machine_working,              \
        Sound_water_machine_end, Sound_maytiettrung_start, Sound_maytiettrung_working, Sound_maytiettrung_end,         \
        Sound_gamelose, Sound_download, Sound_break_heart, demo_smile_flex_sun, demo_smile_flying,                     \
        Sound_coin_counting, Sound_coin_flying, Sound_coin_rise_up, Sound_gem_counting, Sound_gem_flying,              \
        Sound_gem_rise_up, Weather_Rain_loop, Weather_Snow_loop, Weather_Sunshine_loop, Weather_Sun_random,            \
        Weather_Thunder_random, Weather_machine, Machine_TestTube_Start, Machine_TestTube_Working,                     \
        Machine_TestTube_End, Achievement_Game_Cartoon, Car_open_door, Car_close_door, Car_engine, Car_leaving,        \
        Door_slide_open, Door_slide_close, Door_gate_open, Door_gate_close, Patiend_riding, Siren_red_lamp,            \
        Sound_Click_Confirm, Sound_tap_MiniGame, Sound_Load_Minigame, Sound_winminigame, Sound_Boy_Adult_red,          \
        Sound_Boy_Adult_yellow, Sound_Boy_old_red, Sound_Boy_old_yellow, Sound_Boy_young_red, Sound_Boy_young_yellow,  \
        Sound_ChangeDecor1, Sound_Sterilizer_start, Sound_Sterilizer_working, Sound_Sterilizer_end, Sound_MRI_start,   \
        Sound_MRI_working, Sound_MRI_end, Sound_BPM_start, Sound_knife_start, Sound_Girl_young_yellow,                 \
        Sound_Girl_young_red, Sound_Girl_old_yellow, Sound_Girl_old_red, Sound_Girl_Adult_yellow,                      \
        Sound_Girl_Adult_red, Sound_Start_CounterCheckup, Sound_End_CounterCheckup, Sound_Not_Condition,               \
        Sound_BlingSound, Sound_MiniGame, Sound_SuggestSound, Sound_GameWin_part1, Sound_GameWin_part2,                \
        Sound_GameWin_part3, Music_gameplay4, CarMinigameRunner, Music_gameplay5, Sound_New_item_hide,                 \
        Sound_New_item_shake, Sound_Star_explosion, Sound_Popup_SellectLevel, Sound_BoxReward, Sound_UnlockBed,        \
        Sound_UnlockDevices, Sound_Unlock_Arrow_up, Sound_DevicesCounterTest6_1, Sound_DevicesCounterTest6_2,          \
        Sound_DevicesCounterTest6_3, Sound_DevicesCounterTest6_4, Sound_DevicesCounterTest6_5,                         \
        Sound_DevicesEvaluateTest6_1, Sound_DevicesEvaluateTest6_2, Sound_DevicesTools6_1, Sound_DevicesTools6_2,      \
        Sound_INHIHos6_1, Sound_INHIHos6_2, Sound_Door_Open_hos6, Sound_Door_Close_Hos6, Music_gameplay6,              \
        Sound_Vitamin_Stop, Sound_Vitamin_Start, Sound_Robot_End, Sound_Robot_Start, Sound_Steam_Start,                \
        Sound_Steam_Stop, Sound_Steam_Working

// The values count up from 0 without gaps: None is 0, Music_map 1, Music_gameplay 2. AudioName
// uses them as indexes, so an entry must be a plain name: with "= 5" behind it, the number would
// become part of the text and the later names would no longer fit their values. An entry put in
// the middle shifts the values of all that follow, which the names bear but a stored number would
// not.
enum class AudioType
{
    // Neighbours in the list need not belong together. Music_gameplay to Music_gameplay3 are 2 to
    // 4, but 5 is Sound_click_button and the other level tunes come much later, so a tune must be
    // picked by name, as MusicOfLevel does, and not by adding to Music_gameplay.
    AUDIO_TYPES
};

// The names are built at the first call and kept until the program ends, so the reference may be
// held. None gives the text "None" and not an empty one, so callers have to test for it
// themselves. A value outside the list throws std::out_of_range.
const std::string& AudioName(AudioType type);
