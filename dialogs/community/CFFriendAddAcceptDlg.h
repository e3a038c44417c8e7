// Players who want to be friends, one after the other, and at most one in ten seconds.
#pragma once

#include "dialogs/notice/InvitationDlg.h"
#include "net/records/Friends.h"

class CDUIColorStatic;

class CFFriendAddAcceptDlg : public InvitationDlg
{
public:
    static constexpr WindowId kId{ 28 };

    CFFriendAddAcceptDlg() : InvitationDlg(Place::Below) {}
    const DialogLayout& Layout() const override;
    void Hide() override;
    void Action() override;

    void ShowInvitation(const FriendAsks& request);
    void OnFriendAdded(const FullPersonId& key); // both may have asked

private:
    bool IsAsking() const override { return !current.name.empty(); }
    void Accept();

    CDUIColorStatic* text;
    FriendAsks current;
};
