// Asks whether the player's guild joins a nation.
#pragma once

#include "dialogs/notice/InvitationDlg.h"
#include "game/community/NationMessages.h"

class CDUIColorStatic;

class CFNationInviteAcceptDlg : public InvitationDlg
{
public:
    static constexpr WindowId kId{ 454 };

    CFNationInviteAcceptDlg() : InvitationDlg(Place::Below) {}
    const DialogLayout& Layout() const override;
    void ShowInvitation(const NationInvitationNews& news);

private:
    // Accept and Refuse differ in nothing but the flag, so a change to the reply belongs in
    // Answer.
    void Accept() { Answer(true); }
    void Refuse() { Answer(false); }
    // Is given the choice alone, so what else the reply needs has to come from members.
    void Answer(bool yes);

    CDUIColorStatic* question;
    NationId nation;
    int32_t invitation = 0;
};
