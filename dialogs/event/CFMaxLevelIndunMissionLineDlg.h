// The missions of the highest dungeon.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFMaxLevelIndunMissionLineDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 833;

    void SetMissions(const void* record);
    void ShowLines(const cltMsg& msg);
};
