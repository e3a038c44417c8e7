// Time lets models sound: controllers of a sound model play a source of their audio node each time the animation passes
// a moment. They run with the scene's update, on whichever thread it takes.
#pragma once

#include "scenegraph/NiActorManager.h"
#include "scenegraph/NiTimeController.h"

class NiAudioNode;

// Tells when a moment of a running animation is passed.
class SoundMoment
{
public:
    // Whether it lies between the last call's time and this one.
    bool IsPassed(float moment, float now, bool returns = false, bool wasBackward = false, bool isBackward = false);
    void Follow(float now) { last = now; } // without asking
    void Forget() { last = NiTimeController::kUnsetTime; }

private:
    float last = NiTimeController::kUnsetTime;
};

// Hangs on a model and holds its sounds back when the same sound model was heard elsewhere a moment ago.
class NiAudioLocalHub : public NiTimeController
{
    NI_OBJECT(NiAudioLocalHub, NiTimeController);

public:
    NiAudioLocalHub();

    void SetName(const NiFixedString& value) { name = value; } // shared by all that are one sound
    const NiFixedString& GetName() const { return name; }
    void SetInterval(float seconds) { interval = seconds; } // 0: no limit
    bool HasFired() const { return fired; }

    void Update(float time) override;
    bool IsTargetKind(const NiObject& object) const override;
    void Stream(NiArchive&) override;

private:
    NiFixedString name = "Undefined";
    float interval = 0;
    bool fired = false;
    SoundMoment begin;
};

class NiAudioController : public NiTimeController
{
    NI_OBJECT(NiAudioController, NiTimeController);

public:
    NiAudioController() { SetCycle(Cycle::Clamp); }

    const NiFixedString& GetNodeName() const { return nodeName; } // of the model: where the audio node belongs
    void SetNodeName(const NiFixedString& value) { nodeName = value; }
    void SetTriggerTime(float seconds) { triggerTime = seconds; }
    void SetHub(NiAudioLocalHub* value) { hub = value; }

    void Update(float time) override;
    bool IsTargetKind(const NiObject& object) const override;
    void Stream(NiArchive&) override;

protected:
    void RedirectLinks(NiLinkMap& links) override;
    void Play(bool triggered);

    NiFixedString nodeName;
    float triggerTime = 0;
    SoundMoment moment;

private:
    NiPointer<NiAudioLocalHub> hub;
};

// … along with one movement of an actor.
class NiKFMAudioController : public NiAudioController
{
    NI_OBJECT(NiKFMAudioController, NiAudioController);

public:
    void SetSequenceName(const NiFixedString& value) { sequenceName = value; }
    bool SetActorManager(NiActorManager* value); // false: he has no such movement

    void Update(float time) override;
    void Stream(NiArchive&) override;

protected:
    void RedirectLinks(NiLinkMap& links) override;

private:
    NiFixedString sequenceName;
    int32_t sequence = NiActorManager::kNoSequence;
    NiPointer<NiActorClock> clock;   // the actor may go before his model
    NiActorManager* actor = nullptr; // only to find his copy
};
