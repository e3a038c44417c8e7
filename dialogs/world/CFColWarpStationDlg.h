// The colony's warp station.
#pragma once

#include "ui/CDialogInterface.h"

// A declaration is enough, since FillWarpList takes the message by reference.
class cltMsg;

class CFColWarpStationDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 307;

    void FillWarpList(const cltMsg& msg);
};
