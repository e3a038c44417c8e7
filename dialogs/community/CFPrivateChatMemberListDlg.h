// Who is in a room of private chat.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFPrivateChatMemberListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 73 };

    const DialogLayout& Layout() const override;
    void Fill();
    void SetLarge(bool on);
    void ShowBeside(bool large); // at the room's right edge

private:
    void OnCreate() override;
    void Choose();

    CDUIListBox* list;
    bool isLarge = false;
};
