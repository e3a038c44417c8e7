// A menu of the status bar, open until the next click.
#pragma once

#include "dialogs/menu/MenuEntries.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CFMenuDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 55 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void DrawHookBefore(int32_t x, int32_t y) override;
    bool MsgProc(const UiMessage& message, WindowId id) override;

    int32_t GetMenu() const { return GetCreateValue(); }

private:
    // Size of both control arrays and therefore the limit at which OnCreate stops collecting.
    static constexpr int32_t kEntries = 20;

    void OnCreate() override;
    void Place();
    void ChooseEntry(int32_t index);

    // Points into the list that GetMenuEntries returns, which must outlive the dialog. Entry i
    // belongs to buttons[i] and keys[i].
    std::vector<const MenuEntry*> entries;
    CDUIButton* buttons[kEntries];
    CDUIStatic* keys[kEntries];
    CDUIImageStatic *back, *highlight;
};
