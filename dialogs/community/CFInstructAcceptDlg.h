// Another player offers to teach something.
#pragma once

#include "dialogs/notice/InvitationDlg.h"
#include "net/records/Teaching.h"

class CDUIColorStatic;

class CFInstructAcceptDlg : public InvitationDlg
{
public:
    static constexpr WindowId kId{ 194 };

    CFInstructAcceptDlg() : InvitationDlg(Place::OfLayout) {}
    const DialogLayout& Layout() const override;
    void Show() override;
    void ShowInvitation(const TeachingOffer& newOffer);

private:
    void Accept();
    void Refuse();

    CDUIColorStatic* message;
    // Stays set from ShowInvitation until the next offer overwrites it; Accept and Refuse take the
    // teacher and the subject from here, not from the message shown.
    TeachingOffer offer;
};
