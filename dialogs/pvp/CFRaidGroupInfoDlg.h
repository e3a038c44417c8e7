// The parties of a raid.
#pragma once

#include "ui/CDialogInterface.h"

class CFRaidGroupInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 664;

    void RefreshList();
    void RefreshParty(int32_t party);
    void RefreshAllParties();
    void ClearSelections();
};

// A free function, so a caller needs no dialog at hand to ask for a raid group.
void RequestRaidGroupCreate(int32_t charId);
