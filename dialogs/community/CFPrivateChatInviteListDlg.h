// Whom the player could invite into a private chat: friends, the guild, the party, or any name.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIListBox;

class CFPrivateChatInviteListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 74 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Fill();

private:
    void OnCreate() override;
    void Choose();
    void Invite();

    CDUIListBox* list;
    CDUIEditBox* visitor;
};
