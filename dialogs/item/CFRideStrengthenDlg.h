// Enhances a mount.
#pragma once

#include "ui/CDialogInterface.h"

class CFRideStrengthenDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 943;

    void RecheckSlots();
};
