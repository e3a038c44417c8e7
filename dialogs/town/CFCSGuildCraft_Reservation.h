// Who waits for the guild's craft.
#pragma once

#include "ui/CDialogInterface.h"

class CFCSGuildCraft_Reservation : public CDialogInterface
{
public:
    static constexpr int32_t kId = 715;

    void FillReservations();
};
