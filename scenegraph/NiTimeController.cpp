#include "scenegraph/NiTimeController.h"

#include "scenegraph/NiArchive.h"
#include "scenegraph/NiObjectNET.h"
#include "scenegraph/NiStream.h"

#include <cmath>

void NiTimeController::SetTarget(NiObjectNET* value)
{
    const NiPointer<NiTimeController> keep = this;
    if (target)
        target->RemoveController(this);
    if (value && IsTargetKind(*value))
        value->PrependController(this);
}

bool NiTimeController::IsTargetKind(const NiObject& object) const { return NiCast<NiObjectNET>(&object); }

void NiTimeController::Start(float time)
{
    active = fromStart = true; // whatever its maker counted from: most exporters say "the program's start"
    startTime = time;
    lastTime = kUnsetTime;
}

float NiTimeController::GetPlace(float time) const
{
    const float since = !fromStart ? 0 : startTime == kUnsetTime ? time : startTime;
    return (time - since) * frequency + phase;
}

bool NiTimeController::SkipUpdate(float time)
{
    if (!active || managed || resting > 0 || !target)
        return true;
    // Time 0 on something that already runs asks for nothing new: blocks that are attached bring the scene up to date
    // so, and pictures that turn to the camera.
    if ((time == lastTime && !alwaysUpdate) || (time == 0 && lastTime > 0))
        return true;
    lastTime = time;

    if (fromStart && startTime == kUnsetTime && time != 0) // at 0 nothing moves yet
        startTime = time;
    if (!computeScaledTime)
        return false;
    const float place = GetPlace(time);
    const float length = endKeyTime - beginKeyTime;
    if (!(length > 0) || !std::isfinite(place))
    {
        scaledTime = endKeyTime < beginKeyTime ? place : beginKeyTime;
        return false;
    }
    float along = place - beginKeyTime;
    switch (cycle)
    {
        case Cycle::Loop:
            along = std::fmod(along, length);
            if (along < 0)
                along += length;
            break;
        case Cycle::Reverse:
            along = std::fmod(std::abs(along), 2 * length);
            if (along > length)
                along = 2 * length - along;
            break;
        case Cycle::Clamp: along = std::min(std::max(along, 0.0f), length); break;
    }
    scaledTime = backwards ? endKeyTime - along : beginKeyTime + along;
    return false;
}

void NiTimeController::CloneParts(NiCloningProcess&)
{
    next = nullptr; // the owner's clone builds the chain
    target = nullptr;
    resting = 0;
}

void NiTimeController::Stream(NiArchive& io)
{
    io.Ref(next);
    io.Flags()
        .Bit(fromStart, 0)
        .Enum(cycle, 1, 2, Cycle::Clamp)
        .Bit(active, 3)
        .Bit(backwards, 4)
        .Bit(managed, 5)
        .Bit(computeScaledTime, 6)
        .Bit(alwaysUpdate, 7);
    io(frequency)(phase)(beginKeyTime)(endKeyTime);
    NiObjectNET* stored = target;
    io.Link(stored); // the owner sets it again after loading
}

// Keeps the place of a controller that is not known.
class NiInertController : public NiTimeController
{
    NI_OBJECT(NiInertController, NiTimeController);

public:
    void Update(float) override {}
};
NI_STREAMABLE(NiInertController);
