// Is everyone ready?
#pragma once

#include "ui/CDialogInterface.h"

class CFRaidGrouReadyBattleDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 667;

    void ClearMemberList();
    void SetState(uint8_t state);
    // Takes no members from the caller, so the list has to get them elsewhere.
    void RefreshMemberList();
};
