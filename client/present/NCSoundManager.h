// The program's sounds by file name: 63 effects at a time and one piece of music.
#pragma once

#include "engine/Char3DKey.h"

#include <cstdint>

class NCharManager;

class NCSoundManager
{
public:
    bool Init();
    void Action(float time);

    bool PlayEffectSound(const char* path);
    bool StopEffectSound(const char* path);
    bool IsEffectSoundFinished(const char* path) const;
    bool PlayBackgroundMusic(const char* path, bool forever, int32_t count); // in place of what runs
    void StopBackgroundMusic();
    bool IsMusicPlaying() const;
    bool IsMusicPlayingFile(const char* path) const;
    bool IsMusicStoppedFile(const char* path) const;

    void SetVolume(float volume, int32_t kind, bool scaled); // 0 music, 1 effects, 2 and 3 the world's
    bool SetMusicEnabled(bool on);
    bool SetEffectSoundEnabled(bool on);
    void MuteMusic(bool on);
    void MuteSoundEffects(bool on);
    void SetStoredMusicVolume(float volume); // what unmuting brings back
    void SetStoredEffectVolume(float volume);
    void SetStoredSceneVolume(float volume);
    float GetMusicGain() const;
    void FadeMusicTo(float gain);                   // in half a second
    int32_t GetSoundLength(const char* path) const; // ms

    void SetSoundDistancePreset(int32_t preset); // 0 house, 1 field, 3 battle
    void AttachListenerToCharacter(NCharManager* chars, Char3DKey character);
    void SetListenerOnCamera(bool on);
};
