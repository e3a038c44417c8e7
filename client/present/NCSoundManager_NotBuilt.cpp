/*
 * Answers the whole sound interface through NOT_BUILT and keeps no sound state. Methods with a
 * result return what NOT_BUILT yields, which must therefore convert to bool, float and int32_t
 * alike. Parameters are unnamed because none is read, and no call depends on an earlier one.
 */
#include "client/present/NCSoundManager.h"

#include "core/NotBuilt.h"

bool NCSoundManager::Init() { return NOT_BUILT("init"); }

void NCSoundManager::Action(float) { NOT_BUILT("action"); }

bool NCSoundManager::PlayEffectSound(const char*) { return NOT_BUILT("play effect sound"); }

bool NCSoundManager::StopEffectSound(const char*) { return NOT_BUILT("stop effect sound"); }

bool NCSoundManager::IsEffectSoundFinished(const char*) const { return NOT_BUILT("is effect sound finished"); }

bool NCSoundManager::PlayBackgroundMusic(const char*, bool, int32_t) { return NOT_BUILT("play background music"); }

void NCSoundManager::StopBackgroundMusic() { NOT_BUILT("stop background music"); }

// This and the two file queries below do not depend on PlayBackgroundMusic, which records nothing
// that they could read.
bool NCSoundManager::IsMusicPlaying() const { return NOT_BUILT("is music playing"); }

bool NCSoundManager::IsMusicPlayingFile(const char*) const { return NOT_BUILT("is music playing file"); }

bool NCSoundManager::IsMusicStoppedFile(const char*) const { return NOT_BUILT("is music stopped file"); }

void NCSoundManager::SetVolume(float, int32_t, bool) { NOT_BUILT("set volume"); }

bool NCSoundManager::SetMusicEnabled(bool) { return NOT_BUILT("set music enabled"); }

bool NCSoundManager::SetEffectSoundEnabled(bool) { return NOT_BUILT("set effect sound enabled"); }

void NCSoundManager::MuteMusic(bool) { NOT_BUILT("mute music"); }

void NCSoundManager::MuteSoundEffects(bool) { NOT_BUILT("mute sound effects"); }

// The volume is not kept, here or in the next two setters, so the mute methods find no stored
// value to bring back.
void NCSoundManager::SetStoredMusicVolume(float) { NOT_BUILT("set stored music volume"); }

void NCSoundManager::SetStoredEffectVolume(float) { NOT_BUILT("set stored effect volume"); }

void NCSoundManager::SetStoredSceneVolume(float) { NOT_BUILT("set stored scene volume"); }

float NCSoundManager::GetMusicGain() const { return NOT_BUILT("get music gain"); }

void NCSoundManager::FadeMusicTo(float) { NOT_BUILT("fade music to"); }

// The path is not opened, so the result says nothing about the length of a particular sound.
int32_t NCSoundManager::GetSoundLength(const char*) const { return NOT_BUILT("get sound length"); }

void NCSoundManager::SetSoundDistancePreset(int32_t) { NOT_BUILT("set sound distance preset"); }

void NCSoundManager::AttachListenerToCharacter(NCharManager*, Char3DKey) { NOT_BUILT("attach listener to character"); }

void NCSoundManager::SetListenerOnCamera(bool) { NOT_BUILT("set listener on camera"); }
