/*
 * Maps calls named after game events to an AudioType and passes it to Play, Loop or Stop, which
 * lead to PlayMusicNormal and StopMusic of AudioManager. AudioManager derives from this class, so
 * callers can reach these names through it as well. Nothing is kept here: the sources, the volumes
 * and the pause state are held elsewhere, and a call may stay silent because of them. Since there
 * is one source for each sound, two names that give the same type restart and stop each other.
 */
#pragma once

#include "foundation/AudioType.h"

// The sounds of the game by the names that its features call them. Silent where there is no AudioManager.
class AudioSounds
{
public:
    // Play asks for no loop, so a sound started this way repeats only if the table's audio_loop
    // lists its name.
    static void Sound_BlingSound() { Play(AudioType::Sound_BlingSound); }
    // Start, working and end are three separate sounds and nothing here chains them. The caller
    // plays each in turn and ends the middle one with StopSound_Sterilizer_working; the MRI sounds
    // work the same way.
    static void Sound_Sterilizer_start() { Play(AudioType::Sound_Sterilizer_start); }
    static void Sound_Sterilizer_working() { Play(AudioType::Sound_Sterilizer_working); }
    static void Sound_Sterilizer_end() { Play(AudioType::Sound_Sterilizer_end); }
    static void Sound_MRI_start() { Play(AudioType::Sound_MRI_start); }
    static void Sound_MRI_working() { Play(AudioType::Sound_MRI_working); }
    static void Sound_MRI_end() { Play(AudioType::Sound_MRI_end); }
    // Despite its name this one can be cut short, through StopSound_BPM_start.
    static void Sound_BPM_start() { Play(AudioType::Sound_BPM_start); }
    static void Sound_knife_start() { Play(AudioType::Sound_knife_start); }
    // Plays whatever the hospital is. Machine_TestTube_Start uses the same sound in hospital 6, so
    // the two share a source and the later call restarts it.
    static void Sound_DevicesCounterTest6_1() { Play(AudioType::Sound_DevicesCounterTest6_1); }
    // Numbers 6_2 to 6_4 have no name of their own here, as they are reached through the test tube
    // methods.
    static void Sound_DevicesCounterTest6_5() { Play(AudioType::Sound_DevicesCounterTest6_5); }
    static void Sound_DevicesEvaluateTest6_1() { Play(AudioType::Sound_DevicesEvaluateTest6_1); }
    static void Sound_DevicesEvaluateTest6_2() { Play(AudioType::Sound_DevicesEvaluateTest6_2); }
    // This one has a stop, StopSound_INHIHos6_1; the next has none and runs to its end.
    static void Sound_INHIHos6_1() { Play(AudioType::Sound_INHIHos6_1); }
    static void Sound_INHIHos6_2() { Play(AudioType::Sound_INHIHos6_2); }
    static void Sound_Door_Open_hos6() { Play(AudioType::Sound_Door_Open_hos6); }
    static void Sound_Door_Close_Hos6() { Play(AudioType::Sound_Door_Close_Hos6); }
    static void Sound_Robot_End() { Play(AudioType::Sound_Robot_End); }
    static void Sound_Robot_Start() { Play(AudioType::Sound_Robot_Start); }
    // The "loop" in these three names asks for nothing: they go through Play, so repeating is left
    // to the table. Each is ended by its own StopWeather method, and starting one does not end
    // another.
    static void Weather_Rain_loop() { Play(AudioType::Weather_Rain_loop); }
    static void Weather_Snow_loop() { Play(AudioType::Weather_Snow_loop); }
    static void Weather_Sunshine_loop() { Play(AudioType::Weather_Sunshine_loop); }
    // Nothing is random here; the caller decides when this and the thunder are heard.
    static void Weather_Sun_random() { Play(AudioType::Weather_Sun_random); }
    static void Weather_Thunder_random() { Play(AudioType::Weather_Thunder_random); }
    static void Achievement_Game_Cartoon() { Play(AudioType::Achievement_Game_Cartoon); }
    static void Car_open_door() { Play(AudioType::Car_open_door); }
    static void Car_close_door() { Play(AudioType::Car_close_door); }
    static void Car_engine() { Play(AudioType::Car_engine); }
    static void Car_leaving() { Play(AudioType::Car_leaving); }
    static void Door_slide_open() { Play(AudioType::Door_slide_open); }
    static void Door_slide_close() { Play(AudioType::Door_slide_close); }
    static void Door_gate_open() { Play(AudioType::Door_gate_open); }
    static void Door_gate_close() { Play(AudioType::Door_gate_close); }
    static void Patiend_riding() { Play(AudioType::Patiend_riding); }
    static void Siren_red_lamp() { Play(AudioType::Siren_red_lamp); }
    static void Sound_Click_Confirm() { Play(AudioType::Sound_Click_Confirm); }
    // Two sexes, three ages and two colours make 2 x 3 x 2 = 12 voices, each a type of its own.
    // The caller chooses the one that fits, and different ones may overlap.
    static void Sound_Boy_Adult_red() { Play(AudioType::Sound_Boy_Adult_red); }
    static void Sound_Boy_Adult_yellow() { Play(AudioType::Sound_Boy_Adult_yellow); }
    static void Sound_Boy_old_red() { Play(AudioType::Sound_Boy_old_red); }
    static void Sound_Boy_old_yellow() { Play(AudioType::Sound_Boy_old_yellow); }
    static void Sound_Boy_young_red() { Play(AudioType::Sound_Boy_young_red); }
    static void Sound_Boy_young_yellow() { Play(AudioType::Sound_Boy_young_yellow); }
    static void Sound_tap_MiniGame() { Play(AudioType::Sound_tap_MiniGame); }
    static void Sound_Girl_Adult_red() { Play(AudioType::Sound_Girl_Adult_red); }
    static void Sound_Girl_Adult_yellow() { Play(AudioType::Sound_Girl_Adult_yellow); }
    static void Sound_Girl_old_red() { Play(AudioType::Sound_Girl_old_red); }
    static void Sound_Girl_old_yellow() { Play(AudioType::Sound_Girl_old_yellow); }
    static void Sound_Girl_young_red() { Play(AudioType::Sound_Girl_young_red); }
    static void Sound_Girl_young_yellow() { Play(AudioType::Sound_Girl_young_yellow); }
    static void Sound_Start_CounterCheckup() { Play(AudioType::Sound_Start_CounterCheckup); }
    static void Sound_End_CounterCheckup() { Play(AudioType::Sound_End_CounterCheckup); }
    static void Sound_Not_Condition() { Play(AudioType::Sound_Not_Condition); }
    static void Sound_SuggestSound() { Play(AudioType::Sound_SuggestSound); }
    // The three parts leave other sounds running, while AudioManager::PlaySoundGamewin stops them
    // first and plays another sound, Sound_gamewin.
    static void Sound_GameWin_part1() { Play(AudioType::Sound_GameWin_part1); }
    static void Sound_GameWin_part2() { Play(AudioType::Sound_GameWin_part2); }
    static void Sound_GameWin_part3() { Play(AudioType::Sound_GameWin_part3); }
    static void Sound_New_item_hide() { Play(AudioType::Sound_New_item_hide); }
    static void Sound_New_item_shake() { Play(AudioType::Sound_New_item_shake); }
    static void Sound_Star_explosion() { Play(AudioType::Sound_Star_explosion); }
    static void Sound_BoxReward() { Play(AudioType::Sound_BoxReward); }
    static void Sound_UnlockBed() { Play(AudioType::Sound_UnlockBed); }
    static void Sound_UnlockDevices() { Play(AudioType::Sound_UnlockDevices); }
    static void Sound_Unlock_Arrow_up() { Play(AudioType::Sound_Unlock_Arrow_up); }
    static void Sound_Steam_Start() { Play(AudioType::Sound_Steam_Start); }
    static void Sound_Steam_Working() { Play(AudioType::Sound_Steam_Working); }
    // Plays the closing sound and silences nothing. To end the working sound call
    // StopSound_Steam_Working.
    static void Sound_Steam_Stop() { Play(AudioType::Sound_Steam_Stop); }

    // AudioManager::PlayMusicMiniGame calls this after starting the map music, and the order
    // matters: the other way round, StopAllMusic would cut it off.
    static void PlaySoundSos() { Play(AudioType::Sound_MiniGame); }
    // The same sound as AudioManager::PlaySoundWinMiniGame, but without stopping the others first.
    static void Sound_Win_MiniGame() { Play(AudioType::Sound_winminigame); }
    static void Sound_Load_MiniGame() { Play(AudioType::Sound_Load_Minigame); }
    static void PlaySoundPills() { Play(AudioType::Sound_pills); }
    static void PlaySoundShowBubble() { Play(AudioType::Sound_show_bubble); }
    // This and the next two share Sound_click_close, so quick taps restart one source instead of
    // piling up. It is also the sound that StopAllMusic spares, so a click is still heard when its
    // button changes the music.
    static void PlaySoundClickBtn() { Play(AudioType::Sound_click_close); }
    static void PlaySoundSwitchItem() { Play(AudioType::Sound_click_close); }
    static void PlaySoundClickClose() { Play(AudioType::Sound_click_close); }
    static void PlaySoundClickDevice() { Play(AudioType::Sound_click_device); }
    static void PlaySoundClickSmile() { Play(AudioType::demo_smile_flex_sun); }
    static void PlaySoundSmileFly() { Play(AudioType::demo_smile_flying); }
    static void PlaySoundClickBin() { Play(AudioType::Sound_click_bin); }
    static void PlaySoundTimeClock() { Play(AudioType::Sound_time_clock); }
    static void PlaySoundUpgradeEffect() { Play(AudioType::Sound_upgrade_effect); }
    static void PlaySoundShowPopup() { Play(AudioType::Sound_show_popup); }
    static void PlaySoundShowMapButtons() { Play(AudioType::Sound_show_map_buttons); }
    static void PlaySound_ChangeDecor1() { Play(AudioType::Sound_ChangeDecor1); }
    static void PlaySoundClickPlay() { Play(AudioType::Sound_click_play); }
    static void PlaySoundAppearCar() { Play(AudioType::Sound_appear_car); }
    static void PlaySoundPopupGoal() { Play(AudioType::Sound_popup_goal); }
    static void PlaySoundPopupText() { Play(AudioType::Sound_popup_text); }
    static void PlaySoundOpenDoor() { Play(AudioType::Sound_open_door); }
    static void PlaySoundCloseDoor() { Play(AudioType::Sound_close_door); }
    static void PlaySoundAppearGreenCircle() { Play(AudioType::Sound_appear_green_circle); }
    static void PlaySoundRandomCough() { Play(AudioType::Sound_random_cough); }
    static void PlaySoundRedLight() { Play(AudioType::Sound_red_light); }
    static void PlaySoundGreenLight() { Play(AudioType::Sound_green_light); }
    static void PlaySoundTeleportToBed() { Play(AudioType::Sound_teleport_to_bed); }
    static void PlaySoundCoin() { Play(AudioType::Sound_coin); }
    static void PlaySoundKey() { Play(AudioType::Sound_key); }
    static void PlaySoundPopupDoctorFace() { Play(AudioType::Sound_popup_doctor_face); }
    static void PlaySoundKeyboard() { Play(AudioType::Sound_keyboard); }
    static void PlaySoundAppearButtonContinue() { Play(AudioType::Sound_appear_button_continue); }
    // Sound_appear_coin and Sound_coin_appear are two different sounds, so this and the next
    // method are not interchangeable.
    static void PlaySoundAppearCoin() { Play(AudioType::Sound_appear_coin); }
    static void PlaySoundCoinAppear() { Play(AudioType::Sound_coin_appear); }
    static void PlaySoundCoinMoving() { Play(AudioType::Sound_coin_moving); }
    static void PlaySoundFireWork() { Play(AudioType::Sound_fireworks); }
    // The two star sounds have separate sources, so the second does not cut off the first.
    static void PlaySoundKeyApperNearStar() { Play(AudioType::Sound_key_appear_near_star); }
    static void PlaySoundKeyApperNearStar2() { Play(AudioType::Sound_key_appear_near_star2); }
    static void PlaySoundLastCoin() { Play(AudioType::Sound_last_coin); }
    static void PlaySoundPopupMenuCongrats() { Play(AudioType::Sound_pop_up_menu_congrats); }
    static void PlaySoundRiseUp() { Play(AudioType::Sound_rise_up); }
    static void PlaySoundSoundStarCongratulation() { Play(AudioType::Sound_star_congratulation); }
    static void PlaySoundSoundCounting() { Play(AudioType::Sound_Counting); }
    static void PlaySoundKey1Box() { Play(AudioType::SoundKeyBox1); }
    static void PlaySoundKey2Box() { Play(AudioType::SoundKeyBox2); }
    static void PlaySoundAppearBox() { Play(AudioType::Sound_appear_box); }
    static void PlaySoundHeart() { Play(AudioType::Sound_heart); }
    // One source serves all doctors: a second one who starts to walk restarts the sound, and
    // StopSoundStepsDoctor silences it for all of them. The same holds for nurses and patients.
    static void PlaySoundStepsDoctor() { Play(AudioType::Sound_steps_doctor); }
    static void PlaySoundStepsNurse() { Play(AudioType::Sound_steps_nurse); }
    static void PlaySoundStepsPatient() { Play(AudioType::Sound_steps_patient); }
    static void PlaySoundOpenBoxGamewin() { Play(AudioType::Sound_open_box_gamewin); }
    // The sound between start and end is PlaySoundECGWorking further down, which loops and has to
    // be stopped.
    static void PlaySoundECGStart() { Play(AudioType::Sound_ECG_start); }
    static void PlaySoundECGSlide() { Play(AudioType::Sound_ECG_slide); }
    static void PlaySoundECGEnd() { Play(AudioType::Sound_ECG_end); }
    static void PlaySoundCDFIStart() { Play(AudioType::Sound_CDFI_start); }
    // Goes through Play, unlike the ECG's working sound, so its repeating rests on the table.
    // StopSoundCDFIWorking ends it.
    static void PlaySoundCDFIWorking() { Play(AudioType::Sound_CDFI_working); }
    static void PlaySoundCDFIEnd() { Play(AudioType::Sound_CDFI_end); }
    static void PlaySoundDocumentMachine() { Play(AudioType::Sound_document_machine); }
    static void PlaySoundCircleYellowOh() { Play(AudioType::Sound_circle_yellow_oh); }
    static void PlaySoundCrcleYellowTime() { Play(AudioType::Sound_circle_yellow_time); }
    static void PlaySoundCircleRedOh() { Play(AudioType::Sound_circle_red_oh); }
    static void PlaySoundCircleRedTime() { Play(AudioType::Sound_circle_red_time); }
    static void PlaySoundCircleRunningOutTime() { Play(AudioType::Sound_circle_running_out_time); }
    static void PlaySoundCircleRunningPatientLeft() { Play(AudioType::Sound_circle_running_patient_left); }
    // Has a sound of its own, whereas PlaySoundSwitchItem plays the common click.
    static void PlaySoundSwitchItemDecor() { Play(AudioType::Sound_switch_item); }
    static void PlaySoundSlideDoctor() { Play(AudioType::Sound_slide_doctor); }
    // The same in each hospital; the working and end sounds of the water machine are the ones that
    // depend on it.
    static void PlaySoundWaterStart() { Play(AudioType::Sound_water_machine_start); }
    static void PlaySoundMTTStart() { Play(AudioType::Sound_maytiettrung_start); }
    static void PlaySoundMTTEnd() { Play(AudioType::Sound_maytiettrung_end); }
    static void PlaySoundDownload() { Play(AudioType::Sound_download); }
    static void PlaySoundBreakHeart() { Play(AudioType::Sound_break_heart); }
    static void PlaySoundCoinCounting() { Play(AudioType::Sound_coin_counting); }
    static void PlaySoundCoinFlying() { Play(AudioType::Sound_coin_flying); }
    static void PlaySoundCoinRiseUp() { Play(AudioType::Sound_coin_rise_up); }
    // Gems have their own three sounds beside those of the coins, so both can be counted at once
    // without cutting each other off.
    static void PlaySoundGemCounting() { Play(AudioType::Sound_gem_counting); }
    static void PlaySoundGemFlying() { Play(AudioType::Sound_gem_flying); }
    static void PlaySoundGemRiseUp() { Play(AudioType::Sound_gem_rise_up); }
    // This and the next three only forward, so a change to the method they call changes them too.
    static void PlaySoundOrder() { Sound_BlingSound(); }
    static void PlaySoundPill() { PlaySoundPills(); }
    static void PlaySoundBB() { PlaySoundShowBubble(); }
    // Depends on the hospital through the method it calls: in hospital 6 it plays two sounds,
    // elsewhere one.
    static void PlaySoundPin() { Machine_TestTube_End(); }

    // These go on until they are stopped.
    static void PlaySoundBed() { Loop(AudioType::Sound_bed); }
    // The loop is fixed when a source is made, at the first start of its sound. A looping sound
    // should therefore be started through Loop everywhere, as a first start through Play would
    // leave it without a loop unless the table lists it.
    static void PlaySoundGreenEnergy() { Loop(AudioType::Sound_green_energy); }
    static void PlaySoundECGWorking() { Loop(AudioType::Sound_ECG_working); }
    static void PlaySoundMTTWorking() { Loop(AudioType::Sound_maytiettrung_working); }
    static void Weather_machine() { Loop(AudioType::Weather_machine); }
    // Stopping a sound that was never started does nothing, as no source is found for it. A
    // stopped sound begins from its start when it is played again.
    static void StopSound_Sterilizer_working() { Stop(AudioType::Sound_Sterilizer_working); }
    static void StopSound_MRI_working() { Stop(AudioType::Sound_MRI_working); }
    static void StopSound_BPM_start() { Stop(AudioType::Sound_BPM_start); }
    static void StopSound_INHIHos6_1() { Stop(AudioType::Sound_INHIHos6_1); }
    static void StopSoundBed() { Stop(AudioType::Sound_bed); }
    static void StopSoundGreenEnergy() { Stop(AudioType::Sound_green_energy); }
    static void StopSoundStepsDoctor() { Stop(AudioType::Sound_steps_doctor); }
    static void StopSoundStepsNurse() { Stop(AudioType::Sound_steps_nurse); }
    static void StopSoundStepsPatient() { Stop(AudioType::Sound_steps_patient); }
    static void StopSoundECGWorking() { Stop(AudioType::Sound_ECG_working); }
    static void StopSoundCDFIWorking() { Stop(AudioType::Sound_CDFI_working); }
    static void StopSoundMTTWorking() { Stop(AudioType::Sound_maytiettrung_working); }
    static void StopWeather_Rain_loop() { Stop(AudioType::Weather_Rain_loop); }
    static void StopWeather_Snow_loop() { Stop(AudioType::Weather_Snow_loop); }
    static void StopWeather_Sunshine_loop() { Stop(AudioType::Weather_Sunshine_loop); }
    static void StopWeather_machine() { Stop(AudioType::Weather_machine); }
    static void StopSound_Steam_Working() { Stop(AudioType::Sound_Steam_Working); }

    // Hospital 6 has devices of its own.
    static void PlaySoundInjectionMachineStart();
    // The hospital is looked up again by the stop below, so the pair must be called within the
    // same hospital.
    static void PlaySoundInjectionMachineWorking();
    static void StopSoundInjectionMachineWorking();
    // Repeats only where the table says so, but is ended by its stop method either way.
    static void PlaySoundWaterWorking();
    static void StopSoundWaterWorking();
    static void PlaySoundWaterEnd();
    static void Machine_TestTube_Start();
    // Loops in every hospital, so Machine_TestTube_End alone does not silence it: that one plays
    // the closing sound and leaves this running.
    static void Machine_TestTube_Working();
    static void ShopMachine_TestTube_Working(); // stops it
    static void Machine_TestTube_End();

private:
    // These three are defined in the .cpp because they need AudioManager, whose header includes
    // this one for its base class; including it here would make a circle.
    static void Play(AudioType sound);
    static void Loop(AudioType sound);
    static void Stop(AudioType sound);
};
