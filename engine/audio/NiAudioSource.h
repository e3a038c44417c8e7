// One sound: a file, how it plays, and where it stands.
#pragma once

#include <cstdint>

class NiAudioSource
{
public:
    enum Status : int32_t
    {
        kEnded = 0,
        kPlaying = 1,
        kStopped = 2,
        kNotLoaded = 6,
    };

    void SetFilename(const char* path);
    void SetStreamed(bool on);
    void SetAllowSharing(bool on);
    void SetLoopCount(int32_t count); // 0: endless
    void SetGain(float gain);
    bool Load();
    bool Play();
    bool Stop();
    bool Rewind();
    void FadeToGain(float gain, float start, float seconds);
    bool GetPlayLength(float& seconds);
    int32_t GetStatus();
};
