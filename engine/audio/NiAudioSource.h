// One sound: a file, how it plays, and where it stands. It can hang in the scene; its status says how far it is. What
// it is told while it plays is heard at the next update of the audio system, which also starts it.
#pragma once

#include "scenegraph/NiAVObject.h"

#include <memory>
#include <string>

namespace platform
{
    class Sound;
    class Voice;
}

class NiAudioSource final : public NiAVObject
{
public:
    using Super = NiAVObject;
    static constexpr NiType kType{ "NiFmodAudioSource", &NiAVObject::kType }; // the name that model files know
    const NiType& GetType() const override { return kType; }

    enum Status : int32_t
    {
        kEnded = 0,
        kPlaying = 1,
        kStopped = 2, // it goes on from there
        kUnloaded = 3,
        kLost = 4, // the device had no room for it
        kLoaded = 5,
        kNotLoaded = 6,
    };

    explicit NiAudioSource(int32_t type = 0); // NiAudioSystem::SourceType
    ~NiAudioSource() override;

    void SetFilename(const char* path); // another file unloads the old one
    const char* GetFilename() const { return path.c_str(); }
    std::string GetLocalName() const; // without its folder
    bool GetStreamed() const { return streamed; }
    void SetStreamed(bool on) { streamed = on; }
    bool GetAllowSharing() const { return sharing; }
    void SetAllowSharing(bool on) { sharing = on; }
    bool Load();
    bool Unload();

    bool Play(); // from the next update of the system on
    bool Stop();
    bool Rewind();
    int32_t GetStatus() const { return status; }
    int32_t GetLoopCount() const { return loopCount; }
    void SetLoopCount(int32_t count); // 0: endless
    float GetGain() const { return gain; }
    bool SetGain(float value); // false: nothing sounds differently
    void FadeToGain(float target, float start, float seconds);
    bool GetPlayLength(float& seconds) const;
    float GetPlayTime() const;
    bool SetPlayTime(float seconds); // false when the sound is shorter

    // For sources with a place alone.
    void SetMinMaxDistance(float full, float silent);
    bool SetConeData(float inside, float outside, float outsideGain);
    void SetDirection(const NiPoint3& value) { direction = value; }
    const NiPoint3& GetDirection() const { return direction; }
    void SetUp(const NiPoint3& value) { up = value; }
    const NiPoint3& GetUp() const { return up; }
    bool SetRoomLevel(float level); // hundredths of decibels, -10000 to 0
    float GetRoomLevel() const { return roomLevel; }
    bool SetOcclusion(float share); // 0 … 1
    bool SetReverbOcclusion(float share);

    void UpdateDownward(NiMeshUpdateProcess& process) override;
    void UpdatePropertiesDownward(const NiPointer<NiPropertyState>&) override {}
    void UpdateEffectsDownward(const NiPointer<NiDynamicEffectState>&) override {}
    void Stream(NiArchive&) override;

protected:
    NiObject* CreateCopy() const override { return new NiAudioSource(*this); }

private:
    friend class NiAudioSystem;

    NiAudioSource(const NiAudioSource& other);
    bool IsPlaced() const { return type == 0; }
    bool IsInReach() const;
    bool StartPlayback();
    bool CheckPlayback();
    void UpdatePlayback(float time);
    void ReleaseSound();
    bool ApplyHindrance();

    std::string path;
    int32_t type;
    bool streamed = false, sharing = true, hasCone = false;
    int32_t loopCount = 1, restarts = 0;
    float coneInside = 360, coneOutside = 360, coneOutsideGain = 1;
    NiPoint3 direction{ 0, -1, 0 }, up{ 0, 0, 1 }, velocity;
    float fullDistance = 1, silentDistance = 10'000, gain = 1;
    uint32_t userValue = 0, playPosition = 0;
    float playTime = 0, roomLevel = 0, occlusion = 0, reverbOcclusion = 0;
    struct Fade
    {
        float from = 0, to = 0, start = -1, seconds = 0; // start -1: there is none
    } fade;

    Status status = kNotLoaded;
    std::shared_ptr<platform::Sound> sound;
    std::unique_ptr<platform::Voice> voice;
    // Endless sounds wait while they are too far from the player's ears, or on a model that the scene no longer
    // updates.
    uint32_t lastSeen = 0;
    bool waits = false;
};
