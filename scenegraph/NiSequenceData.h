// One movement of an actor, as a .kf file holds it: curves for the named objects of its skeleton, and marks in time.
#pragma once

#include "scenegraph/NiEvaluator.h"
#include "scenegraph/NiTextKeyExtraData.h"
#include "scenegraph/NiTimeController.h"

class NiSequenceData : public NiObject
{
    NI_OBJECT(NiSequenceData, NiObject); // clones share the curves

public:
    using Cycle = NiTimeController::Cycle;

    const NiFixedString& GetName() const { return name; }
    void SetName(const NiFixedString& value) { name = value; }
    float GetDuration() const { return duration; } // seconds at frequency 1
    void SetDuration(float value) { duration = value; }
    float GetFrequency() const { return frequency; }
    void SetFrequency(float value) { frequency = value; }
    Cycle GetCycle() const { return cycle; }
    void SetCycle(Cycle value) { cycle = value; }

    std::vector<NiPointer<NiEvaluator>> evaluators;
    NiPointer<NiTextKeyExtraData> textKeys;

    void Stream(NiArchive&) override;

private:
    NiFixedString name, accumRoot;
    float duration = 0, frequency = 1;
    Cycle cycle = Cycle::Loop;
    uint32_t accumFlags = 0x40;
};
