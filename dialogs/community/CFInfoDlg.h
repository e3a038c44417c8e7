// The player's own lines, offered beside the box he types in.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIListBox;

class CFInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 271 };

    static void FollowTyping(); // once a frame: comes and goes with the box

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    void OnCreate() override;
    void PlaceBesideCaret(const CDUIEditBox& box);
    void Insert();

    CDUIListBox* list;
    const CDUIEditBox* shownFor = nullptr; // only compared: it may be gone
};
