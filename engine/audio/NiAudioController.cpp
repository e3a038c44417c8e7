/*
 * Starts sounds when an animation passes their moment. An Update turns the scene's or the actor's
 * time into a yes or no through SoundMoment, and Play carries it out on the audio node. A hub can
 * veto: it decides when its own animation begins, and the controllers tied to it ask HasFired.
 * Hubs of one name share their last time through hubTimes, and controllerLock covers both this
 * table and the playing.
 */
#include "engine/audio/NiAudioController.h"

#include "core/Case.h"
#include "engine/audio/NiAudioExtraData.h"
#include "engine/audio/NiAudioNode.h"
#include "engine/audio/NiAudioSource.h"
#include "engine/audio/SceneSound.h"
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiStream.h"

#include <cmath>
#include <mutex>
#include <unordered_map>

NI_STREAMABLE(NiAudioLocalHub);
NI_STREAMABLE(NiAudioController);
NI_STREAMABLE(NiKFMAudioController);

static std::mutex controllerLock;                         // of all, and of the times below
static std::unordered_map<NiFixedString, float> hubTimes; // when sounds of a name were last let through

// The end of a forward step is left to the next call, so a moment counts once: with moment 1.0,
// the step 0.9 to 1.0 says no and 1.0 to 1.1 says yes.
bool SoundMoment::IsPassed(float moment, float now, bool returns, bool wasBackward, bool isBackward)
{
    const float before = std::exchange(last, now);
    // With no earlier time, a moment already behind counts as passed.
    if (before == NiTimeController::kUnsetTime)
        return now > moment;
    // It turned round within this step, so the stretch up to the turning point and back is
    // covered. Going up from 0.8 and now at 0.9 on the way down, 0.95 is passed and 0.5 is not.
    if (returns && wasBackward != isBackward)
        return isBackward ? moment > now || moment >= before : moment < now || moment <= before;
    if (returns && isBackward)
        return now < moment && moment <= before;
    if (before < now)
        return before <= moment && moment < now;
    // From 0.9 to 0.1, the moments 0.95 and 0.05 are passed, 0.5 is not. A clock that stands still
    // passes nothing.
    return now < before && (moment >= before || moment < now); // it began anew
}

// Whether a movement to and fro is on its way back.
static bool IsBackward(const NiTimeController& controller, float place)
{
    const float span = controller.GetEndKeyTime() - controller.GetBeginKeyTime();
    if (controller.GetCycle() != NiTimeController::Cycle::Reverse || !(span > 0) || !std::isfinite(place))
        return false;
    // A full round takes two spans. With keys from 0 to 2, place 3 is on the way back, place 5
    // forward again.
    return std::fmod(std::abs(place - controller.GetBeginKeyTime()), 2 * span) > span;
}

// --- Hub -------------------------------------------------------------------------------------------------------------

NiAudioLocalHub::NiAudioLocalHub() { SetCycle(Cycle::Clamp); }

bool NiAudioLocalHub::IsTargetKind(const NiObject& object) const { return NiCast<NiNode>(&object); }

void NiAudioLocalHub::Update(float time)
{
    const bool wasBackward = IsBackward(*this, GetPlace(GetLastTime()));
    if (SkipUpdate(time))
        return;
    const bool passed = begin.IsPassed(
        0, GetScaledTime(), GetCycle() == Cycle::Reverse, wasBackward, IsBackward(*this, GetPlace(time)));
    // fired keeps its last answer until the beginning is passed again, so that sounds later in the
    // same round can still ask for it.
    if (!passed || !GetSceneSoundSettings().enabled)
        return;
    const std::lock_guard guard(controllerLock);
    // The first hub of a name enters its time and fires. With an interval of 2 and the last sound
    // at 10, a hub at 11.5 is held back and leaves the 10 standing; one at 12.5 fires and becomes
    // the new mark.
    const auto [last, isNew] = hubTimes.try_emplace(name, time);
    // A clock that was set back must not silence anybody for long.
    fired = isNew || interval == 0 || time - last->second > interval || time < last->second;
    if (fired)
        last->second = time;
}

void NiAudioLocalHub::Stream(NiArchive& io)
{
    Super::Stream(io);
    uint32_t version = 0x01000000;
    io(version)(name)(interval);
}

// --- Sounds at a time ------------------------------------------------------------------------------------------------

bool NiAudioController::IsTargetKind(const NiObject& object) const { return NiCast<NiAudioNode>(&object); }

void NiAudioController::Update(float time)
{
    const bool wasBackward = IsBackward(*this, GetPlace(GetLastTime()));
    if (SkipUpdate(time))
        return;
    const std::lock_guard guard(controllerLock);
    const bool passed = moment.IsPassed(
        triggerTime, GetScaledTime(), GetCycle() == Cycle::Reverse, wasBackward, IsBackward(*this, GetPlace(time)));
    // Called without a trigger too, since Play also brings the gain of a running sound up to the
    // settings.
    Play(passed && GetSceneSoundSettings().enabled && (!hub || hub->HasFired()));
}

// The caller holds controllerLock. It is not recursive, so nothing in here may take it again.
void NiAudioController::Play(bool triggered)
{
    auto* const node = NiCast<NiAudioNode>(GetTarget());
    if (!node)
        return;
    const SceneSoundSettings settings = GetSceneSoundSettings();
    const auto recordOf = [](const NiAudioSource* source)
    { return source ? source->GetExtraData<NiAudioExtraData>(NiAudioExtraData::kKey) : nullptr; };
    NiPointer<NiAudioSource> playing = node->GetCurrentSource();
    const NiAudioExtraData* record = recordOf(playing);
    if (triggered)
    {
        NiAudioSource* const chosen = node->ChooseSource();
        if (chosen)
            record = recordOf(chosen);
        // A running sound of the same file may finish; one of another file is stopped first. If
        // nothing was chosen, record is still that of the running source.
        if (playing && !(record && EqualNoCase(record->file.View(), std::string_view(playing->GetFilename()))))
            playing->Stop();
        if (chosen && record)
        {
            // Sources load on their first trigger. One that ended or was stopped still has its
            // sound and skips this.
            const int32_t status = chosen->GetStatus();
            if (status == NiAudioSource::kNotLoaded || status == NiAudioSource::kUnloaded ||
                status == NiAudioSource::kLost)
            {
                chosen->SetFilename(record->file.CStr());
                chosen->Load();
            }
            // A source that is still playing is not started over.
            if (chosen->GetStatus() != NiAudioSource::kPlaying)
            {
                chosen->SetLoopCount(record->loopCount);
                chosen->SetGain(record->gain * settings.volume);
                chosen->SetMinMaxDistance(record->reach * settings.nearDistance, record->reach * settings.farDistance);
                chosen->Rewind();
                chosen->Play();
            }
        }
        playing = chosen;
    }
    if (playing && record && playing->GetStatus() == NiAudioSource::kPlaying)
        playing->SetGain(settings.enabled ? record->gain * settings.volume : 0); // endless ones go on unheard
}

void NiAudioController::RedirectLinks(NiLinkMap& links)
{
    Super::RedirectLinks(links);
    // links works on a plain pointer, so the hub is copied out and back.
    NiAudioLocalHub* link = hub;
    links(link);
    hub = link;
}

void NiAudioController::Stream(NiArchive& io)
{
    Super::Stream(io);
    constexpr uint32_t kWithHub = 0x01000100;
    uint32_t version = kWithHub;
    io(version)(nodeName)(triggerTime);
    // Older files end before the hub; reading it from them would take what follows for a link.
    if (version == kWithHub)
        io.Ref(hub);
}

// --- Sounds of an actor ----------------------------------------------------------------------------------------------

bool NiKFMAudioController::SetActorManager(NiActorManager* value)
{
    // Without a manager or a matching sequence, the former actor, clock and moment stay as they
    // were.
    const int32_t found = value ? value->FindSequence(sequenceName.View()) : NiActorManager::kNoSequence;
    if (found == NiActorManager::kNoSequence)
        return false;
    sequence = found;
    clock = value->GetClock();
    actor = value;
    // The last time belonged to another clock and would make a false step.
    moment.Forget();
    return true;
}

void NiKFMAudioController::Update(float)
{
    if (!clock || !IsActive())
        return;
    const std::lock_guard guard(controllerLock);
    float now = 0;
    // No time for this movement: forget the last one, so that its next start is not measured
    // against the former run.
    if (!clock->GetTime(sequence, now))
        return moment.Forget();
    // No direction is given, so a time that runs back counts as a new start.
    const bool passed = moment.IsPassed(triggerTime, now);
    Play(passed && GetSceneSoundSettings().enabled);
}

void NiKFMAudioController::RedirectLinks(NiLinkMap& links)
{
    Super::RedirectLinks(links);
    NiActorManager* const before = actor;
    links(actor);
    // The copied model must follow the clock of the copied actor, not that of the first.
    if (actor != before)
        clock = actor->GetClock();
}

void NiKFMAudioController::Stream(NiArchive& io)
{
    Super::Stream(io);
    uint32_t version = 0x01000000;
    NiSequenceData* data = nullptr; // the actor brings his own
    io(version)(sequenceName)(sequence);
    io.Link(data);
}
