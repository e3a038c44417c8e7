// Somebody wants a duel.
#pragma once

#include "dialogs/notice/InvitationDlg.h"
#include "net/records/Combat.h"

class CDUIColorStatic;

class CFPKAcceptDlg : public InvitationDlg
{
public:
    static constexpr WindowId kId{ 196 };

    CFPKAcceptDlg() : InvitationDlg(Place::OfLayout) {}
    const DialogLayout& Layout() const override;
    // A second challenge replaces the first: there is room for one answer only.
    void ShowInvitation(const DuelChallenge& challenge);

private:
    void Accept();

    CDUIColorStatic* message = nullptr;
    // Holds the challenger's id and the kind of duel from ShowInvitation until Accept sends it.
    DuelAcceptance answer;
};
