// Sounds in the 3D world and the music. The system may be absent: then there is silence.
#pragma once

#include <cstdint>

class NiAudioListener;
class NiAudioSource;

class NiAudioSystem
{
public:
    enum SourceType : int32_t
    {
        kIn3D,
        kAmbient,
    };

    bool StartUp(const char* folder);
    void Shutdown();
    void Update(float time, bool all);
    NiAudioSource* CreateSource(int32_t type);
    NiAudioListener* GetListener();
    void SetUnitsPerMeter(float units);
    bool HasHardwareReverb();
};

NiAudioSystem* GetAudioSystem(); // may be null

int32_t GetSpeakerType();
bool SetSpeakerType(int32_t type); // 0 … 5
bool SetBestSpeakerMode();
bool ApplyReverbPreset(int32_t preset); // 0 … 25
