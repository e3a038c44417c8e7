#pragma once

#include "scenegraph/NiFloatExtraData.h"
#include "scenegraph/NiTimeController.h"

// Gives the scene's time to its target's shader, as the extra data "NDL_UpdateTime".
class NiTimeSyncController : public NiTimeController
{
    NI_OBJECT(NiTimeSyncController, NiTimeController);

public:
    void SetTarget(NiObjectNET* target) override;
    void Update(float time) override;
    bool IsTargetKind(const NiObject& object) const override;

protected:
    void CloneParts(NiCloningProcess& cloning) override;

private:
    NiPointer<NiFloatExtraData> updateTime;
};
