/*
 * Plays one sound for a place in the scene or, unplaced, equally loud everywhere. The sound is the
 * loaded data, which copies share; the voice is this source's own playback of it and exists from
 * StartPlayback until the end, a failure or an unload. Play just queues the source with the audio
 * system, and StartPlayback makes it audible. UpdatePlayback then runs fades, pauses, repeats and
 * the place. Setters store their value and pass it on where there is a voice.
 */
#include "engine/audio/NiAudioSource.h"

#include "core/Utf.h"
#include "engine/audio/NiAudioListener.h"
#include "engine/audio/NiAudioSystem.h"
#include "engine/audio/SoundSpace.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiStream.h"

#include <algorithm>
#include <cmath>
#include <utility>

NI_STREAMABLE(NiAudioSource);

NiAudioSource::NiAudioSource(int32_t type) : type(type) { GetAudioSystem()->AddSource(this); }

// The copy plays the same sound with a voice of its own.
NiAudioSource::NiAudioSource(const NiAudioSource& other)
    : NiAVObject(other), path(other.path), type(other.type), streamed(other.streamed), sharing(other.sharing),
      hasCone(other.hasCone), loopCount(other.loopCount), coneInside(other.coneInside), coneOutside(other.coneOutside),
      coneOutsideGain(other.coneOutsideGain), direction(other.direction), up(other.up), velocity(other.velocity),
      fullDistance(other.fullDistance), silentDistance(other.silentDistance), gain(other.gain),
      userValue(other.userValue), roomLevel(other.roomLevel), occlusion(other.occlusion),
      reverbOcclusion(other.reverbOcclusion), status(other.sound ? kLoaded : kNotLoaded), sound(other.sound)
{
    // A copy has to enrol itself as well, since the destructor takes every source out of the
    // system's list. It starts without a voice.
    GetAudioSystem()->AddSource(this);
}

NiAudioSource::~NiAudioSource() { GetAudioSystem()->RemoveSource(this); }

void NiAudioSource::SetFilename(const char* name)
{
    const std::string wanted = name ? name : "";
    // The same name keeps the loaded sound and its voice. Another one drops both, and Load must
    // follow before it can play.
    if (wanted == path)
        return;
    Unload();
    path = wanted;
}

std::string NiAudioSource::GetLocalName() const { return path.substr(path.find_last_of("\\/") + 1); }

bool NiAudioSource::Load()
{
    using Use = platform::Sound::Use;
    // Dropped first, so a failed load leaves no trace of the former sound.
    ReleaseSound();
    const Use use = streamed ? Use::Stream : IsPlaced() ? Use::Placed : Use::Flat;
    // A streamed sound is not shared, whatever the flag says.
    sound = GetAudioSystem()->LoadSound(path, use, sharing && !streamed);
    status = sound ? kLoaded : kNotLoaded;
    return sound != nullptr;
}

bool NiAudioSource::Unload()
{
    if (!sound)
        return false;
    ReleaseSound();
    status = kUnloaded;
    return true;
}

void NiAudioSource::ReleaseSound()
{
    // Out of the queue first, so that no start is pending for a source without sound; then the
    // voice, before the sound it plays. The status is left to the caller.
    GetAudioSystem()->UnqueuePlay(this);
    voice.reset();
    sound.reset();
    playTime = 0;
    playPosition = 0;
}

bool NiAudioSource::Play() { return sound && GetAudioSystem()->QueuePlay(this); }

bool NiAudioSource::Stop()
{
    // Also cancels a start that is still queued, though without a voice the result is false.
    GetAudioSystem()->UnqueuePlay(this);
    if (!voice)
        return false;
    // The voice is kept, so the next start goes on from here unless Rewind comes between.
    voice->Pause();
    playTime = voice->GetPosition();
    status = kStopped;
    waits = false;
    return true;
}

bool NiAudioSource::Rewind()
{
    playTime = 0;
    playPosition = 0;
    if (voice)
        voice->SetPosition(0);
    return true;
}

// A sound that is as loud everywhere always is.
bool NiAudioSource::IsInReach() const
{
    constexpr float kMargin = 1.2f;
    const NiPoint3& ears = GetAudioSystem()->GetListener()->GetWorldTranslate();
    // With a silent distance of 50, the source counts as in reach up to 60. Distances that leave
    // no range between full and silent set no limit.
    return !IsPlaced() || !(fullDistance < silentDistance) ||
           (GetWorldTranslate() - ears).Length() < silentDistance * kMargin;
}

bool NiAudioSource::StartPlayback()
{
    if (!sound)
        return false;
    if (status == kPlaying)
        return true;
    // A sound played once would be over before anybody came near. Repeated and endless ones start
    // all the same.
    if (loopCount == 1 && !IsInReach())
    {
        status = kEnded; // nobody hears it
        return false;
    }
    // A voice left by Stop keeps its position and settings; a new one begins at playTime.
    if (!voice)
    {
        voice = std::make_unique<platform::Voice>(sound);
        voice->SetPosition(playTime);
        if (IsPlaced())
        {
            voice->SetPlace(ToSoundSpace(GetWorldTranslate()));
            voice->SetReach(fullDistance, silentDistance);
            voice->SetCone(coneInside, coneOutside, coneOutsideGain, ToSoundSpace(direction));
            ApplyHindrance();
        }
    }
    voice->SetGain(gain);
    // Refills the restarts, which the last run may have used up, and tells a new voice whether it
    // is endless.
    SetLoopCount(loopCount);
    if (!voice->Play())
    {
        voice.reset();
        // On this status NiAudioController::Play loads the sound again at its next trigger.
        status = kLost;
        return false;
    }
    status = kPlaying;
    // Counts as seen now, or an endless sound could be paused before the scene's first update
    // reaches it.
    lastSeen = GetAudioSystem()->GetUpdateCount();
    return true;
}

void NiAudioSource::SetLoopCount(int32_t count)
{
    loopCount = count;
    // A count of 3 means one run and 2 restarts. With 0 there are none, as the voice itself
    // repeats.
    restarts = std::max(count - 1, 0);
    if (voice)
        voice->SetEndless(count == 0);
}

bool NiAudioSource::SetGain(float value)
{
    // True is returned just when a voice took a new value.
    if (value == gain)
        return false;
    gain = value;
    if (voice)
        voice->SetGain(gain);
    return voice != nullptr;
}

// Changes nothing yet: UpdatePlayback moves the gain from its present value once start is reached.
void NiAudioSource::FadeToGain(float target, float start, float seconds) { fade = { gain, target, start, seconds }; }

bool NiAudioSource::GetPlayLength(float& seconds) const
{
    if (!sound)
        return false;
    seconds = sound->GetSeconds();
    return true;
}

float NiAudioSource::GetPlayTime() const { return voice ? voice->GetPosition() : playTime; }

bool NiAudioSource::SetPlayTime(float seconds)
{
    // A position at or past the end is refused, as is any while no sound is loaded.
    if (!sound || !(seconds < sound->GetSeconds()))
        return false;
    playTime = seconds;
    if (voice)
        voice->SetPosition(seconds);
    return true;
}

void NiAudioSource::SetMinMaxDistance(float full, float silent)
{
    if (full == fullDistance && silent == silentDistance)
        return;
    fullDistance = full;
    silentDistance = silent;
    if (voice)
        voice->SetReach(full, silent);
}

bool NiAudioSource::SetConeData(float inside, float outside, float outsideGain)
{
    coneInside = inside;
    coneOutside = outside;
    coneOutsideGain = outsideGain;
    if (voice)
        voice->SetCone(inside, outside, outsideGain, ToSoundSpace(direction));
    return true;
}

bool NiAudioSource::ApplyHindrance()
{
    if (!voice)
        return false;
    constexpr float kTenfold = 2000;
    // An occlusion of 0.25 lets 0.75 through. A room level of 0 gives a factor of 1, and -2000
    // gives 0.1.
    voice->SetHindered(1 - occlusion, (1 - reverbOcclusion) * std::pow(10.f, roomLevel / kTenfold));
    return true;
}

bool NiAudioSource::SetRoomLevel(float level)
{
    constexpr float kLowest = -10'000;
    // Without a voice the level is refused and not kept, unlike the two occlusions below, which
    // wait for the next voice.
    if (!(level >= kLowest && level <= 0) || !voice)
        return false;
    roomLevel = level;
    return ApplyHindrance();
}

bool NiAudioSource::SetOcclusion(float share)
{
    occlusion = std::clamp(share, 0.f, 1.f);
    return ApplyHindrance();
}

bool NiAudioSource::SetReverbOcclusion(float share)
{
    reverbOcclusion = std::clamp(share, 0.f, 1.f);
    return ApplyHindrance();
}

// --- Every frame -----------------------------------------------------------------------------------------------------

void NiAudioSource::UpdateDownward(NiMeshUpdateProcess& process)
{
    Super::UpdateDownward(process);
    // Marks the source as reached by the scene's update; UpdatePlayback pauses endless sounds that
    // go without this mark for long.
    lastSeen = GetAudioSystem()->GetUpdateCount();
}

bool NiAudioSource::CheckPlayback()
{
    // A waiting voice is paused on purpose, so its silence must not be taken for the end.
    if (!voice || waits || voice->IsPlaying())
        return voice != nullptr;
    if (restarts > 0)
    {
        restarts--;
        voice->SetPosition(0);
        return voice->Play();
    }
    // The sound stays loaded, so a later start needs just a new voice, from the beginning.
    playTime = 0;
    playPosition = 0;
    status = kEnded;
    voice.reset(); // others may need the room
    return false;
}

void NiAudioSource::UpdatePlayback(float time)
{
    if (status != kPlaying)
        return;
    // A start of -1 means no fade. From gain 1 to 0, starting at 10 for 4 seconds, time 11 gives
    // 0.75. A length of 0 jumps straight to the target.
    if (fade.start != -1 && time >= fade.start)
    {
        const bool runs = time <= fade.start + fade.seconds && fade.seconds > 0;
        SetGain(runs ? std::lerp(fade.from, fade.to, (time - fade.start) / fade.seconds) : fade.to);
        if (!runs)
            fade = {};
    }
    // An endless sound in the scene is paused while out of reach or not updated, and resumed
    // later; one without a parent is left running.
    if (GetParent() && loopCount == 0 && voice)
    {
        constexpr uint32_t kPatience = 30; // updates
        const bool isHeard = GetAudioSystem()->GetUpdateCount() - lastSeen < kPatience && IsInReach();
        // Equal means that the voice is in the wrong state, so Play and Pause are called on a
        // change and not at every update.
        if (isHeard == waits)
        {
            waits = !isHeard;
            if (isHeard)
                voice->Play();
            else
                voice->Pause();
        }
    }
    // Checked first, because the voice may just have ended and be gone.
    if (CheckPlayback() && IsPlaced())
        voice->SetPlace(ToSoundSpace(GetWorldTranslate()));
}

// --- Model files -----------------------------------------------------------------------------------------------------

void NiAudioSource::Stream(NiArchive& io)
{
    uint32_t version = 0x01000001;
    // Comes before the base class's data, unlike in the audio nodes. The order is that of the file
    // and must stay.
    io(version);
    Super::Stream(io);
    bool isLoaded = false;
    io.Flags().Bit(hasCone, 0).Bit(isLoaded, 1).Bit(streamed, 2).Bit(sharing, 3);
    // Read into locals, because SetFilename has to compare with the old path to know whether to
    // unload.
    std::string file = path;
    float inside = coneInside, outside = coneOutside, outsideGain = coneOutsideGain;
    io(type)(file)(streamed)(sharing)(direction)(up)(inside)(outside)(outsideGain);
    io(fullDistance)(silentDistance)(gain)(loopCount)(userValue)(playTime)(playPosition)(roomLevel);
    io(occlusion)(reverbOcclusion)(fade.from)(fade.to)(fade.start)(fade.seconds)(velocity);
    if (io.IsWriting())
        return;
    SetFilename(file.c_str());
    if (hasCone)
        SetConeData(inside, outside, outsideGain);
    // Whatever the file says, reading loads no sound; Load has to follow.
    status = kNotLoaded;
}
