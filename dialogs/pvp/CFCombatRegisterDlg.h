// Offers a duel.
#pragma once

#include "ui/CDialogInterface.h"

class CFCombatRegisterDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 489;

    void CloseWithNotice();
};
