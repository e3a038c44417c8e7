/*
 * Writes the time of each update that is not skipped into a float that hangs on the target as
 * extra data.
 */
#include "engine/render/NiTimeSyncController.h"

#include "scenegraph/NiRenderObject.h"
#include "scenegraph/NiStream.h"

NI_STREAMABLE(NiTimeSyncController);

void NiTimeSyncController::SetTarget(NiObjectNET* value)
{
    static const NiFixedString name = "NDL_UpdateTime";
    Super::SetTarget(value);
    updateTime = nullptr;
    if (!GetTarget())
        return;
    // A float that is already there is shared, so several controllers of one target write to the
    // same one.
    updateTime = GetTarget()->GetExtraData<NiFloatExtraData>(name);
    if (updateTime)
        return;
    updateTime = new NiFloatExtraData;
    GetTarget()->RemoveExtraData(name); // of another kind
    GetTarget()->AddExtraData(name, updateTime);
}

void NiTimeSyncController::Update(float time)
{
    if (SkipUpdate(time))
        return;
    if (!updateTime) // a clone, or read from a file
    {
        // The target may let go of its reference while it is set anew; this one keeps the
        // controller alive until the block ends.
        const NiPointer<NiTimeSyncController> keep = this;
        SetTarget(GetTarget());
    }
    if (updateTime)
        updateTime->SetValue(time);
}

bool NiTimeSyncController::IsTargetKind(const NiObject& object) const { return NiCast<NiRenderObject>(&object); }

void NiTimeSyncController::CloneParts(NiCloningProcess& cloning)
{
    Super::CloneParts(cloning);
    updateTime = nullptr; // the source's
}
