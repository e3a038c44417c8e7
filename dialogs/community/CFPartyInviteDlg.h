// Somebody wants the player in a party.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/notice/InvitationDlg.h"
#include "net/records/Party.h"

class CDUIColorStatic;

class CFPartyInviteDlg : public InvitationDlg
{
public:
    static constexpr WindowId kId{ 15 };

    CFPartyInviteDlg() : InvitationDlg(Place::Above) {}
    const DialogLayout& Layout() const override;

    void ShowInvitation(const PartyQuestion& question);     // to found one
    void ShowInvitation(const PartyInvitation& invitation); // to join one

private:
    // The mode shown is passed separately because for an existing party it differs from the stored
    // one.
    void ShowQuestion(std::u16string_view name, int32_t shownMode);
    void Accept();
    void Refuse();

    CDUIColorStatic* text;
    // Positive when joining an existing party, 0 when founding one.
    int32_t party = 0;
    CharId inviter;
    // Returned to the inviter only in the founding answer.
    uint8_t mode = 0;
};
