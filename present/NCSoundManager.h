// The program's sounds by file name: 63 effects at a time and one piece of music.
#pragma once

#include "engine/Char3DKey.h"
#include "scenegraph/NiPointer.h"

#include <array>
#include <cstdint>
#include <string>
#include <vector>

class NCharManager;
class NiAudioSource;

class NCSoundManager
{
public:
    NCSoundManager();
    ~NCSoundManager();

    bool Init(); // false: there is no device, and silence
    void Action(float time);

    bool PlayEffectSound(const char* path);
    bool StopEffectSound(const char* path);
    bool IsEffectSoundFinished(const char* path) const;
    bool PlayBackgroundMusic(const char* path, bool forever, int32_t count); // what runs fades away
    void StopBackgroundMusic();
    bool IsMusicPlaying() const;
    bool IsMusicPlayingFile(const char* path) const;
    bool IsMusicStoppedFile(const char* path) const;
    bool IsMusicEndedFile(const char* path) const; // it has been played as often as was asked

    enum VolumeKind : int32_t
    {
        kMusicVolume,
        kEffectVolume,
        kSceneVolume,
        kSceneVolume2, // the same
    };
    void SetVolume(float volume, int32_t kind, bool scaled);
    bool SetMusicEnabled(bool on);
    bool IsMusicEnabled() const { return musicOn; }
    bool SetEffectSoundEnabled(bool on);
    void MuteMusic(bool on);
    void MuteSoundEffects(bool on);
    void SetStoredMusicVolume(float volume) { stored.music = volume; } // what unmuting brings back
    void SetStoredEffectVolume(float volume) { stored.effects = volume; }
    void SetStoredSceneVolume(float volume) { stored.scene = volume; }
    float GetMusicGain() const;
    void LowerMusic(bool on);                       // while somebody speaks
    void HoldMusic(bool on);                        // during an animation; a player who is away hears none in any case
    int32_t GetSoundLength(const char* path) const; // ms

    enum DistancePreset : int32_t
    {
        kHouseDistances,
        kFieldDistances,
        kWideDistances,
        kBattleDistances,
    };
    void SetSoundDistancePreset(int32_t preset);
    void AttachListenerToCharacter(NCharManager& chars, Char3DKey character);
    void SetListenerOnCamera(bool on);

private:
    static constexpr size_t kEffects = 63;
    struct Effect
    {
        NiPointer<NiAudioSource> source;
        int32_t plays = 0;
    };
    struct Volumes
    {
        float effects = 1, music = 1, scene = 1;
    };

    Effect* FindEffect(const char* path);
    Effect* FindFreeEffect();
    bool IsMusic(const char* path, int32_t status) const;
    void FadeMusicTo(float gain); // in half a second
    float GetWantedMusicGain() const;
    void ApplyMusicVolume(float volume);
    void ApplySceneVolume(float volume);

    bool effectsOn = true, musicOn = true, effectsMuted = false, musicMuted = false, musicHeld = false,
         musicLowered = false;
    std::array<Effect, kEffects> effects;
    NiPointer<NiAudioSource> music;
    std::vector<NiPointer<NiAudioSource>> leaving; // music that fades away
    Volumes volumes, stored;
};
