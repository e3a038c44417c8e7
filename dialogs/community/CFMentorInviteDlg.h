// Somebody wants to be guided by the player, or to guide him.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/notice/InvitationDlg.h"
#include "net/records/Mentoring.h"

class CDUIEditBox;

class CFMentorInviteDlg : public InvitationDlg
{
public:
    static constexpr WindowId kId{ 935 };

    CFMentorInviteDlg() : InvitationDlg(Place::Above) {}
    const DialogLayout& Layout() const override;
    void ShowInvitation(const MentorInvitation& invitation);

private:
    void OnCreate() override;
    void Accept() { Answer(true); }
    void Refuse() { Answer(false); }
    void Answer(bool yes);

    CDUIEditBox* question;
    PersonId inviter;
};
