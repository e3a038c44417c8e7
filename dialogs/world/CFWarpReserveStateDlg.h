// The player's place in the queue of a warp.
#pragma once

#include "ui/CDialogInterface.h"

class CFWarpReserveStateDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 433;

    void SetReservation(int32_t index, int32_t count);
};
