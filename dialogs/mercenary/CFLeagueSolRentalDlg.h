// Mercenaries lent for a league.
#pragma once

#include "ui/CDialogInterface.h"

class CFLeagueSolRentalDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 531;

    void SetNpc(int32_t kind);
};
