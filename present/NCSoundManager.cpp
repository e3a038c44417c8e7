/*
 * Plays effects from a fixed set of reusable sources, runs one piece of music while former ones
 * fade out beside it, and places the listener for the world's sounds. An effect is found again by
 * its bare file name, so a loaded one is rewound instead of loaded anew. There are two sets of
 * volumes: volumes is what sounds now, stored is what comes back after muting. The music's gain is
 * worked out in GetWantedMusicGain from the volume and the held and lowered flags. Action has to
 * be called regularly, since it hands the effect volume to the sources and lets go of faded music.
 */
#include "present/NCSoundManager.h"

#include "base/NProfiler.h"
#include "core/Case.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "engine/audio/NiAudioListener.h"
#include "engine/audio/NiAudioSource.h"
#include "engine/audio/NiAudioSystem.h"
#include "engine/audio/SceneSound.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/FrameClock.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "platform/File.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiNode.h"

#include <algorithm>

static float Now() { return float(GetFrameClock().GetTime()); }

// Without a separator the search gives npos, and npos + 1 wraps to 0, so the whole path counts as
// the name.
static std::string_view NameOf(std::string_view path) { return path.substr(path.find_last_of("\\/") + 1); }

static bool IsAvailable() { return GetAudioSystem()->IsRunning(); }

NCSoundManager::NCSoundManager() { Init(); }

// The sources are released before the audio system that made them is shut down.
NCSoundManager::~NCSoundManager()
{
    effects = {};
    music = nullptr;
    leaving.clear();
    GetAudioSystem()->Shutdown();
}

bool NCSoundManager::Init()
{
    constexpr float kUnitsPerMeter = 1.724f;
    constexpr int32_t kField = 1;
    volumes = stored = {};
    GetAudioSystem()->SetUnitsPerMeter(kUnitsPerMeter);
    SetSceneSoundVolume(volumes.scene);
    SetSoundDistancePreset(kField);
    return GetAudioSystem()->StartUp();
}

void NCSoundManager::Action(float time)
{
    PROFILE("NCSoundManager::Action");
    // Because the gain is set here on each call, SetVolume and MuteSoundEffects need to change
    // just the number.
    for (const Effect& effect : effects)
        if (effect.source)
            effect.source->SetGain(volumes.effects);
    // A faded piece lives on through its pointer in this list and is released once it is silent or
    // no longer playing.
    std::erase_if(leaving,
        [](const auto& source) { return source->GetStatus() != NiAudioSource::kPlaying || source->GetGain() <= 0; });
    GetAudioSystem()->Update(time, true);
}

// --- Effects ---------------------------------------------------------------------------------------------------------

NCSoundManager::Effect* NCSoundManager::FindEffect(const char* path)
{
    // Folder and case are ignored, so "a/Hit.wav" and "b/hit.wav" share one place.
    const auto found = std::ranges::find_if(effects, [&](const Effect& effect)
        { return effect.source && EqualNoCase(NameOf(effect.source->GetFilename()), NameOf(path)); });
    return found == effects.end() ? nullptr : &*found;
}

// An empty place, else one whose sound has ended, else the stopped one that was played least.
NCSoundManager::Effect* NCSoundManager::FindFreeEffect()
{
    // A playing source is not taken, so the result is null when all places are busy.
    Effect* stopped = nullptr;
    for (Effect& effect : effects)
    {
        const int32_t status = effect.source ? effect.source->GetStatus() : NiAudioSource::kEnded;
        if (status == NiAudioSource::kEnded || status == NiAudioSource::kLost || status == NiAudioSource::kUnloaded)
            return &effect;
        // Between equal counts the earlier place wins.
        if (status == NiAudioSource::kStopped && (!stopped || effect.plays < stopped->plays))
            stopped = &effect;
    }
    return stopped;
}

// A sound that is already loaded starts again from the beginning instead of sounding twice at
// once. Otherwise a place is found and the file loaded into it; with no free place the sound is
// left out.
bool NCSoundManager::PlayEffectSound(const char* path)
{
    if (!IsAvailable() || !path || !effectsOn)
        return false;
    Effect* effect = FindEffect(path);
    if (effect && effect->source->GetStatus() != NiAudioSource::kUnloaded)
        effect->source->Stop();
    else
    {
        effect = effect ? effect : FindFreeEffect(); // one that is there was unloaded with the former device
        if (!effect)
            return false;
        // A place taken over from another sound keeps its source and just gets a new file name.
        if (!effect->source)
            effect->source = GetAudioSystem()->CreateSource(NiAudioSystem::kAmbient);
        // The count belongs to the file, not to the place.
        effect->plays = 0;
        effect->source->SetFilename(path);
        if (!effect->source->Load())
        {
            LogLine(LogLevel::Debug, Format("%s: cannot be played", path));
            // Emptied so that FindEffect does not match this name next time, and the place is free
            // at once.
            effect->source = nullptr;
            return false;
        }
    }
    effect->plays++;
    effect->source->SetLoopCount(1);
    effect->source->SetGain(volumes.effects);
    effect->source->Rewind();
    return effect->source->Play();
}

bool NCSoundManager::StopEffectSound(const char* path)
{
    const Effect* const effect = IsAvailable() && path ? FindEffect(path) : nullptr;
    return effect && effect->source->Stop();
}

// False also for a sound that holds no place, for one that was stopped, and while effects are
// switched off. A caller that waits for true has to allow for these.
bool NCSoundManager::IsEffectSoundFinished(const char* path) const
{
    const Effect* const effect =
        IsAvailable() && path && effectsOn ? const_cast<NCSoundManager*>(this)->FindEffect(path) : nullptr;
    return effect && (effect->source->GetStatus() == NiAudioSource::kEnded ||
                         effect->source->GetStatus() == NiAudioSource::kUnloaded); // its device has gone
}

int32_t NCSoundManager::GetSoundLength(const char* path) const
{
    constexpr float kMilliseconds = 1000;
    const NiPointer<NiAudioSource> source = GetAudioSystem()->CreateSource(NiAudioSystem::kAmbient);
    source->SetFilename(path);
    float seconds = 0;
    return source->Load() && source->GetPlayLength(seconds) ? int32_t(seconds * kMilliseconds) : 0;
}

// --- Music -----------------------------------------------------------------------------------------------------------

bool NCSoundManager::PlayBackgroundMusic(const char* path, bool forever, int32_t count)
{
    if (!IsAvailable() || !path)
        return false;
    if (IsMusicPlaying())
    {
        // The fade acts on music, so it has to start before that pointer is replaced; leaving then
        // keeps the old source alive until it is silent.
        FadeMusicTo(0);
        leaving.push_back(music);
    }
    music = GetAudioSystem()->CreateSource(NiAudioSystem::kAmbient);
    if (!musicOn)
        return false;
    music->SetFilename(path);
    music->SetStreamed(true);
    music->SetAllowSharing(false);
    if (!music->Load())
    {
        music = nullptr;
        return false;
    }
    // A loop count of 0 stands for endless repetition.
    music->SetLoopCount(forever ? 0 : count);
    // A new piece takes over the flags too, so it starts at gain 0 while music is held.
    music->SetGain(GetWantedMusicGain());
    return music->Play();
}

// The source stays, so that IsMusicStoppedFile can still recognise the piece.
void NCSoundManager::StopBackgroundMusic()
{
    if (music)
        music->Stop();
}

// It counts from the moment when it was asked for.
bool NCSoundManager::IsMusicPlaying() const
{
    return music && (music->GetStatus() == NiAudioSource::kPlaying || music->GetStatus() == NiAudioSource::kLoaded);
}

bool NCSoundManager::IsMusic(const char* path, int32_t status) const
{
    // Folders are ignored as with effects, but here upper and lower case must match.
    return music && path && music->GetStatus() == status && NameOf(music->GetFilename()) == NameOf(path);
}

bool NCSoundManager::IsMusicPlayingFile(const char* path) const
{
    return IsMusic(path, NiAudioSource::kPlaying) || IsMusic(path, NiAudioSource::kLoaded);
}

bool NCSoundManager::IsMusicStoppedFile(const char* path) const { return IsMusic(path, NiAudioSource::kStopped); }
bool NCSoundManager::IsMusicEndedFile(const char* path) const { return IsMusic(path, NiAudioSource::kEnded); }

float NCSoundManager::GetMusicGain() const { return music ? music->GetGain() : 0; }

void NCSoundManager::FadeMusicTo(float gain)
{
    constexpr float kSeconds = 0.5f;
    if (music)
        music->FadeToGain(gain, Now(), kSeconds);
}

void NCSoundManager::LowerMusic(bool on)
{
    // Kept even without music, so that the next piece begins lowered.
    musicLowered = on;
    FadeMusicTo(GetWantedMusicGain());
}

void NCSoundManager::HoldMusic(bool on)
{
    musicHeld = on;
    // Sets the same volume again, which makes the new flag take effect at once and without a fade.
    ApplyMusicVolume(volumes.music);
}

bool NCSoundManager::SetMusicEnabled(bool on)
{
    if (!IsAvailable())
        return false;
    // The switch is remembered even if no piece is there, although the result is then false.
    musicOn = on;
    return music && (on ? music->Play() : music->Stop());
}

// --- Volumes ---------------------------------------------------------------------------------------------------------

float NCSoundManager::GetWantedMusicGain() const
{
    constexpr float kLow = 0.1f;
    // Holding wins over lowering. Lowering is a ceiling, not a factor: 0.6 becomes 0.1, while 0.05
    // stays as it is.
    return musicHeld ? 0 : musicLowered ? std::min(volumes.music, kLow) : volumes.music;
}

void NCSoundManager::ApplyMusicVolume(float volume)
{
    volumes.music = std::clamp(volume, 0.f, 1.f);
    if (!music)
        return;
    music->SetGain(GetWantedMusicGain());
    music->FadeToGain(GetWantedMusicGain(), Now(), 0); // in place of one that runs
}

void NCSoundManager::ApplySceneVolume(float volume)
{
    volumes.scene = std::clamp(volume, 0.f, 1.f);
    SetSceneSoundVolume(volumes.scene);
}

// While muted, what is set is heard later.
void NCSoundManager::SetVolume(float volume, int32_t kind, bool scaled)
{
    constexpr float kMusicShare = 0.8f;
    switch (kind)
    {
        case kMusicVolume:
            // With scaled set, 0.5 becomes 0.4.
            volume *= scaled ? kMusicShare : 1;
            // The stored value is kept as given and is limited when it is brought back.
            musicMuted ? SetStoredMusicVolume(volume) : ApplyMusicVolume(volume);
            break;
        case kEffectVolume:
            if (effectsMuted)
                SetStoredEffectVolume(volume);
            else
                volumes.effects = std::clamp(volume, 0.f, 1.f);
            break;
        case kSceneVolume:
        case kSceneVolume2: effectsMuted ? SetStoredSceneVolume(volume) : ApplySceneVolume(volume); break;
        default: break;
    }
}

// Stops what is sounding when switched off; switching on again does not resume it. The result
// tells whether there is sound at all, not how the switch stands.
bool NCSoundManager::SetEffectSoundEnabled(bool on)
{
    effectsOn = on;
    for (const Effect& effect : effects)
        if (!on && effect.source)
            effect.source->Stop();
    SetSceneSoundEnabled(on);
    return IsAvailable();
}

void NCSoundManager::MuteMusic(bool on)
{
    // A second muting would otherwise store the muted volume 0 and lose the real one.
    if (on == musicMuted)
        return;
    musicMuted = on;
    if (on)
        stored.music = volumes.music;
    ApplyMusicVolume(on ? 0 : stored.music);
}

void NCSoundManager::MuteSoundEffects(bool on)
{
    if (on == effectsMuted)
        return;
    effectsMuted = on;
    if (on)
    {
        // Has to be read before the two volumes are set to 0 below.
        stored.effects = volumes.effects;
        stored.scene = volumes.scene;
    }
    // The sources hear of this at the next Action; the scene volume is passed on at once.
    volumes.effects = on ? 0 : std::clamp(stored.effects, 0.f, 1.f);
    ApplySceneVolume(on ? 0 : stored.scene);
}

// --- The world's sounds ----------------------------------------------------------------------------------------------

void NCSoundManager::SetSoundDistancePreset(int32_t preset)
{
    // In a battle the camera flies; all is as loud as if it were near.
    constexpr struct
    {
        float full, silent;
    } presets[] = { { 0, 5 }, { 0, 20 }, { 1, 100 }, { 10'000, 10'000 } }, others = { 0, 1000 };
    // A preset outside the table gets the widest fade, from 0 to 1000.
    const auto& chosen = preset >= 0 && size_t(preset) < std::size(presets) ? presets[preset] : others;
    SetSceneSoundDistances(chosen.full, chosen.silent);
}

static NCameraController* FindCamera()
{
    NWorldManager* const world = GetCurrentWorldManager();
    return world ? &world->GetCamera() : nullptr;
}

// Gives the listener to the current world's camera alone and takes it from the others, so that two
// cameras do not both move it. With on false, none of them has it.
static void CarryListener(bool on)
{
    for (uint32_t i = 0; i < GetWorldCount(); i++)
        if (NWorldManager* const world = GetWorldManager(i))
            world->GetCamera().SetListener(
                on && world == GetCurrentWorldManager() ? GetAudioSystem()->GetListener() : nullptr);
}

// Takes the listener out of the scene and clears its rotation, so that a former parent leaves no
// turn behind. The local pointer keeps it alive while it is detached.
static void FreeListener(const NiPoint3& direction, const NiPoint3& up)
{
    const NiPointer<NiAudioListener> listener = GetAudioSystem()->GetListener();
    if (listener->GetParent())
        listener->GetParent()->DetachChild(listener);
    listener->SetDirection(direction);
    listener->SetUp(up);
    listener->SetRotate(NiMatrix3());
}

void NCSoundManager::AttachListenerToCharacter(NCharManager& chars, Char3DKey character)
{
    // Looked up first: without a figure the listener stays where it was.
    NiNode* const figure = chars.GetCharRootNode(character);
    if (!figure)
        return;
    // The cameras must let go before the listener hangs on the figure, or one of them would go on
    // placing it.
    CarryListener(false);
    FreeListener({ 0, -1, 0 }, { 0, 0, 1 });
    NiAudioListener* const listener = GetAudioSystem()->GetListener();
    listener->SetTranslate({ 0, 0, 0 });
    figure->AttachChild(listener);
}

void NCSoundManager::SetListenerOnCamera(bool on)
{
    const NCameraController* const camera = FindCamera();
    // A camera that carries the listener turns it from the default direction. Taken off, the
    // listener keeps the direction in which the camera was looking.
    if (on || !camera)
        FreeListener({ 0, -1, 0 }, { 0, 0, 1 });
    else
        FreeListener(camera->GetCamera()->GetWorldDirection(), camera->GetCamera()->GetWorldUp());
    GetAudioSystem()->GetListener()->SetTranslate({ 0, 0, 0 });
    CarryListener(on);
}
