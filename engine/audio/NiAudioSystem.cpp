/*
 * Runs the one audio system: it opens the device, starts and updates the sources, and shares
 * loaded sounds among them. A wish to play waits in pending until the next Update, which empties
 * that queue first, then goes through the sources, and last lets the platform work and looks
 * whether the device is still there. One recursive lock guards the lists, because methods that
 * hold it call others that take it again.
 */
#include "engine/audio/NiAudioSystem.h"

#include "base/FormatCodec.h"
#include "base/Strings.h"
#include "core/Utf.h"
#include "engine/audio/NiAudioListener.h"
#include "engine/audio/NiAudioSource.h"
#include "platform/Clock.h"
#include "platform/CodePage.h"
#include "platform/File.h"
#include "platform/Loudspeakers.h"

#include <algorithm>
#include <cstring>

NiAudioSystem* GetAudioSystem()
{
    static NiAudioSystem* const system = new NiAudioSystem;
    return system;
}

static const char* LoudspeakersOf(uint16_t speakerMode)
{
    // Indexed by speaker mode: 3 gives quad, 4 and 5 both give surround51. The mode can come
    // unchecked from a file, so 7 and above must be caught.
    constexpr const char* names[] = { "", "", "stereo", "quad", "surround51", "surround51", "surround71" };
    return speakerMode < std::size(names) ? names[speakerMode] : "";
}

NiAudioSystem::NiAudioSystem() : listener(new NiAudioListener) {}

bool NiAudioSystem::StartUp()
{
    // Set before anything can fail, so that FollowDevice goes on trying when no device opens now.
    isWanted = true;
    if (running)
        return true;
    const bool isChosen = LoadAudioConfig();
    const std::optional<std::string> forced = platform::ReadFile(u"ForceAudio.dat", 64); // "4, 3, 1", for odd devices
    if (forced)
        speakerMode = uint16_t(ParseInteger(ToUtf16(*forced)));
    platform::ChooseLoudspeakers(isChosen || forced ? LoudspeakersOf(speakerMode) : "");
    running = platform::StartSound();
    // The preset outlives the device in reverbPreset; each new start has to hand it over again.
    ApplyReverbPreset(reverbPreset);
    return running;
}

void NiAudioSystem::Shutdown()
{
    const std::lock_guard guard(lock);
    // Only the sounds go. The sources stay in the list, so a restart finds them there.
    for (NiAudioSource* const source : sources)
        source->Unload();
    pending.clear();
    loaded.clear();
    running = isWanted = false;
    platform::StopSound();
}

// Headphones are unplugged, or come later than the game. Whoever plays a sound then loads it anew.
void NiAudioSystem::FollowDevice()
{
    constexpr uint32_t kPause = 5000;
    const uint32_t now = platform::Clock::Milliseconds();
    // The unsigned difference survives the wrap of the clock: from 4294967000 to 4000 it is 4296,
    // still below the pause.
    if (!isWanted || now - lastLook < kPause)
        return;
    lastLook = now;
    if (platform::HasSoundDevice())
        return;
    // This also clears running, without which StartUp would return at once.
    Shutdown();
    StartUp();
}

void NiAudioSystem::Update(float time, bool all)
{
    {
        const std::lock_guard guard(lock);
        updates++;
        // The queue is taken out before the walk, so a start that is queued meanwhile goes into
        // the empty map and waits for the next update.
        for (const auto& [sound, source] : std::exchange(pending, {}))
            source->StartPlayback();
        if (all)
            listener->Update();
        for (NiAudioSource* const source : sources)
            if (all)
                source->UpdatePlayback(time);
            else if (source->GetStatus() == NiAudioSource::kPlaying)
                source->CheckPlayback();
    }
    platform::UpdateSound();
    FollowDevice();
}

NiPointer<NiAudioSource> NiAudioSystem::CreateSource(int32_t type) { return new NiAudioSource(type); }

bool NiAudioSystem::SetUnitsPerMeter(float units)
{
    // Written this way round, the test refuses NaN as well.
    if (!(units > 0))
        return false;
    unitsPerMeter = units;
    return true;
}

// --- Sources ---------------------------------------------------------------------------------------------------------

void NiAudioSystem::AddSource(NiAudioSource* source)
{
    const std::lock_guard guard(lock);
    // Plain pointers that own nothing: a source has to leave through RemoveSource before it dies.
    sources.push_back(source);
}

void NiAudioSystem::RemoveSource(NiAudioSource* source)
{
    const std::lock_guard guard(lock);
    // The queue holds plain pointers too; a forgotten one would be started by the next Update.
    UnqueuePlay(source);
    std::erase(sources, source);
}

// Each file is in memory once, for as long as somebody uses it.
std::shared_ptr<platform::Sound> NiAudioSystem::LoadSound(const std::string& name, platform::Sound::Use use, bool share)
{
    // Sound models may begin a name with a slash; it means the game's folder all the same.
    const std::string path = name.substr(std::min(name.find_first_not_of("\\/"), name.size()));
    // A name of slashes alone ends here: for "//" the search finds nothing, min cuts that down to
    // 2, and the rest is empty.
    if (path.empty() || !running)
        return nullptr;
    const std::u16string wide = ToUtf16(platform::StoredText(path));
    if (!share)
        return platform::Sound::Load(wide, use);
    const std::lock_guard guard(lock);
    std::erase_if(loaded, [](const auto& entry) { return entry.second.expired(); });
    // "Sound/Hit.wav" and "sound\hit.WAV" become one key. The same file for another use is an
    // entry of its own.
    std::string key = path;
    std::ranges::transform(key, key.begin(),
        [](char letter) { return letter == '/'                    ? '\\'
                                 : letter >= 'A' && letter <= 'Z' ? char(letter + 32)
                                                                  : letter; });
    std::weak_ptr<platform::Sound>& known = loaded[{ key, use }];
    std::shared_ptr<platform::Sound> sound = known.lock();
    // Loading under the lock keeps two threads from loading one file twice.
    if (!sound)
        known = sound = platform::Sound::Load(wide, use);
    return sound;
}

bool NiAudioSystem::QueuePlay(NiAudioSource* source)
{
    const std::lock_guard guard(lock);
    pending[source->sound.get()] = source;
    return true;
}

void NiAudioSystem::UnqueuePlay(NiAudioSource* source)
{
    const std::lock_guard guard(lock);
    // Looked up by source and not by sound, so it is found even if its sound has changed since.
    std::erase_if(pending, [&](const auto& entry) { return entry.second == source; });
}

// --- The choice of loudspeakers --------------------------------------------------------------------------------------

static constexpr std::u16string_view kConfigFile = u"Config\\audio.cfg";
// Type 2 is mode 4, type 3 is mode 3. Types 0 and 1 share a mode, so GetSpeakerType answers 0 for
// both, as it does for a mode that is not listed.
static constexpr uint16_t kStereo = 2, kModes[] = { kStereo, kStereo, 4, 3, 5, 6 }; // by type

struct AudioConfig
{
    uint32_t version = 0x00010000;
    uint16_t speakerMode = kStereo;
};
// Four bytes of version and two of mode. The struct itself is larger, as it is padded to 8, and
// the padding stays out of the file.
static constexpr size_t kConfigBytes = 6;

bool NiAudioSystem::LoadAudioConfig()
{
    AudioConfig config;
    const std::optional<std::string> bytes = platform::ReadFile(kConfigFile, 4096);
    // Comes before the checks, so a missing, short or differently versioned file leaves stereo.
    speakerMode = kStereo;
    if (!bytes || bytes->size() < kConfigBytes)
        return false;
    std::memcpy(static_cast<void*>(&config), bytes->data(), kConfigBytes);
    if (config.version != AudioConfig().version)
        return false;
    speakerMode = config.speakerMode;
    return true;
}

int32_t NiAudioSystem::GetSpeakerType() const
{
    const auto found = std::ranges::find(kModes, speakerMode);
    return found == std::end(kModes) ? 0 : int32_t(found - kModes);
}

bool NiAudioSystem::SetSpeakerType(int32_t type)
{
    if (type < 0 || size_t(type) >= std::size(kModes))
        return false;
    speakerMode = kModes[type];
    const AudioConfig config{ .speakerMode = speakerMode };
    platform::MakeFolders(u"Config");
    return platform::WriteFile(kConfigFile, { reinterpret_cast<const char*>(&config), kConfigBytes });
}

bool NiAudioSystem::SetBestSpeakerMode()
{
    speakerMode = kStereo;
    platform::DeleteFile(kConfigFile);
    return running;
}
