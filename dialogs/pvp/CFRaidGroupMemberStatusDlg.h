// How the raid's members are.
#pragma once

#include "ui/CDialogInterface.h"

class CFRaidGroupMemberStatusDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 666;

    void RefreshParty(int32_t party);
    void RefreshAll();
};
