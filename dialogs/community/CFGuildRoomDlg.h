// The guild's members in a window of their own, with a word to one of them.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListBox;

class CFGuildRoomDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 154 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;
    void SetGreeting(const char16_t* words);

private:
    void OnCreate() override;
    void SetInviting(bool on);
    void BeginInviting() { SetInviting(true); }
    void Invite();
    void Chat();

    CDUIListBox* members;
    CDUIColorStatic *greeting, *explanation;
    CDUIEditBox* name;
    CDUIImageStatic* editBack;
    CDUIButton* invite;
};
