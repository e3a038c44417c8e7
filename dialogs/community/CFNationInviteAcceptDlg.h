// Asks whether a guild joins a nation.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFNationInviteAcceptDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 454;

    void SetInvitation(const cltMsg& msg);
};
