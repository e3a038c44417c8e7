// All that sounds in the worlds, and the music. Before StartUp, and where there is no device, sources do not load and
// there is silence.
//
// Sources may be made and dropped on any thread; they are played on the main thread or by the scene's update.
#pragma once

#include "platform/Sound.h"
#include "scenegraph/NiPointer.h"

#include <atomic>
#include <cstdint>
#include <map>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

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

    bool StartUp();
    void Shutdown();
    bool IsRunning() const { return running; }
    void Update(float time, bool all); // without all: only notices what has ended
    uint32_t GetUpdateCount() const { return updates; }

    NiPointer<NiAudioSource> CreateSource(int32_t type);
    NiAudioListener* GetListener() { return listener; }
    bool SetUnitsPerMeter(float units); // false: it must be above 0
    float GetUnitsPerMeter() const { return unitsPerMeter; }
    bool HasHardwareReverb() const { return platform::HasRoomSound(); }
    bool ApplyReverbPreset(int32_t preset); // 0 none … 25; kept for a later start
    int32_t GetReverbPreset() const { return reverbPreset; }

    // What is chosen in the options: 0 two loudspeakers, 2 surround, 3 four, 4 and 5 more. It is kept in a file for the
    // next start.
    int32_t GetSpeakerType() const;
    bool SetSpeakerType(int32_t type);
    bool SetBestSpeakerMode(); // forgets the choice

private:
    friend NiAudioSystem* GetAudioSystem();
    friend class NiAudioSource;

    NiAudioSystem();
    ~NiAudioSystem() = delete; // scene objects look for it until the very end
    void AddSource(NiAudioSource* source);
    void RemoveSource(NiAudioSource* source);
    std::shared_ptr<platform::Sound> LoadSound(const std::string& name, platform::Sound::Use use, bool share);
    bool QueuePlay(NiAudioSource* source);
    void UnqueuePlay(NiAudioSource* source);
    bool LoadAudioConfig(); // false: nobody has chosen
    void FollowDevice();

    std::recursive_mutex lock; // of the lists
    std::vector<NiAudioSource*> sources;
    // One start for each sound at a time: many that begin together would only be louder. The last one who asked plays.
    std::map<const platform::Sound*, NiAudioSource*> pending;
    std::map<std::pair<std::string, platform::Sound::Use>, std::weak_ptr<platform::Sound>> loaded;
    NiPointer<NiAudioListener> listener;
    std::atomic<uint32_t> updates = 0;
    std::atomic<bool> running = false;
    bool isWanted = false; // from StartUp to Shutdown, also without a device
    uint32_t lastLook = 0; // for one
    float unitsPerMeter = 1;
    int32_t reverbPreset = 0;
    uint16_t speakerMode = 2;
};

NiAudioSystem* GetAudioSystem(); // never null
