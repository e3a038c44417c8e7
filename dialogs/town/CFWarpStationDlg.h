// The warp station.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFWarpStationDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 100;

    void FillVillageList(const cltMsg& msg);
};
