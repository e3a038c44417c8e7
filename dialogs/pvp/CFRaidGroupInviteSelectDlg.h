// Asks whether the player joins a raid.
#pragma once

#include "ui/CDialogInterface.h"

class CFRaidGroupInviteSelectDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 669;

    void SetInvite(const char16_t* name, int32_t value, int16_t kind);
};
