// Somebody wants the player in a party.
#pragma once

#include "core/WhoIds.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFPartyInviteDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 15 };

    const DialogLayout& Layout() const override;

    void OnCreateInvite(CharId charId, const char16_t* name, uint8_t newMode);               // to found one
    void OnInvite(const char16_t* name, CharId charId, int32_t newParty, uint8_t partyMode); // to join one

private:
    void OnCreate() override;
    void ShowQuestion(const char16_t* name, int32_t shownMode);
    void Accept();
    void Refuse();

    CDUIColorStatic* text;
    int32_t party = 0;
    CharId inviter;
    uint8_t mode = 0;
};
