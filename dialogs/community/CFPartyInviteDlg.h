// Asks whether the player joins a party.
#pragma once

#include "ui/CDialogInterface.h"

class CFPartyInviteDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 15;

    void OnCreateInvite(int32_t charId, const char16_t* name, uint8_t mode);
    void OnInvite(const char16_t* name, int32_t charId, int32_t partyId, uint8_t mode);
};
