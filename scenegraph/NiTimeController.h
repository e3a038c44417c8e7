// Changes its target as time goes by: moves nodes, fades materials, flips textures. Runs inside the scene update of the
// object it hangs on. Own kinds override Update and IsTargetKind.
#pragma once

#include "scenegraph/NiObject.h"

#include <cfloat>
#include <cstdint>

class NiObjectNET;

class NiTimeController : public NiObject
{
    NI_ABSTRACT(NiTimeController, NiObject);

public:
    static constexpr float kUnsetTime = -FLT_MAX;

    enum class Cycle : uint8_t
    {
        Loop,
        Reverse, // there and back
        Clamp,   // stays at the end
    };

    virtual void Update(float time) = 0;

    // Also hangs the controller on the target, and takes it off the old one. A target of the wrong kind is refused.
    virtual void SetTarget(NiObjectNET* target);
    NiObjectNET* GetTarget() const { return target; }
    virtual bool IsTargetKind(const NiObject& object) const;
    NiTimeController* GetNext() const { return next; }

    void Start(float time = kUnsetTime); // its keys count from then on; unset: from the first update
    void Stop() { active = false; }
    bool IsActive() const { return active; }
    void SetActive(bool on) { active = on; }
    void Rest(bool on) { resting += on ? 1 : -1; } // as long as a sequence drives the same value

    float GetFrequency() const { return frequency; }
    void SetFrequency(float value) { frequency = value; }
    float GetPhase() const { return phase; }
    void SetPhase(float value) { phase = value; }
    float GetBeginKeyTime() const { return beginKeyTime; }
    void SetBeginKeyTime(float value) { beginKeyTime = value; }
    float GetEndKeyTime() const { return endKeyTime; }
    void SetEndKeyTime(float value) { endKeyTime = value; }
    Cycle GetCycle() const { return cycle; }
    void SetCycle(Cycle value) { cycle = value; }

    void Stream(NiArchive&) override;

protected:
    NiTimeController() = default;
    NiTimeController(const NiTimeController&) = default;
    void CloneParts(NiCloningProcess&) override;

    // True when nothing is to be done for this time; else GetScaledTime is the place on the key time line.
    bool SkipUpdate(float time);
    float GetScaledTime() const { return scaledTime; }
    float GetPlace(float time) const;              // before the cycle folds it into the key time line
    float GetLastTime() const { return lastTime; } // of the update before

private:
    friend class NiObjectNET;

    NiPointer<NiTimeController> next;
    NiObjectNET* target = nullptr;
    float frequency = 1, phase = 0, beginKeyTime = FLT_MAX, endKeyTime = -FLT_MAX;
    float startTime = kUnsetTime, lastTime = kUnsetTime, scaledTime = 0;
    int32_t resting = 0;
    Cycle cycle = Cycle::Loop;
    bool fromStart = false; // the keys count from the start, else from time 0
    bool active = true, backwards = false, managed = false, computeScaledTime = true, alwaysUpdate = false;
};
