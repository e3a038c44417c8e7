// Invites others to the party.
#pragma once

#include "ui/CDialogInterface.h"

class CFPartyModeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 16;

    void InviteByCharId(int32_t charId);
    void InviteByPersonId(int32_t personId);
    void InviteByCharSlot(int32_t slot);
};
