// The bar at the top of the screen: five buttons that drop down menus, and a line for passing notices beside them.
#pragma once

#include "ui/CDialogInterface.h"

class CFStatusBarDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 3 };

    const DialogLayout& Layout() const override;
    void Action() override;

    bool SetPrompt(const char16_t* text); // false while another one shows
    void ToggleMenu(int32_t menu);        // a MenuKind
    int32_t GetMenuX(int32_t menu) const; // where the menu drops down, relative to the bar
    int32_t GetMenuY(int32_t menu) const;

private:
    void OnCreate() override;
    void DropMenu(CDUIControl* button);
    void OpenBoard();
    void StepPrompt();

    CDUIColorStatic* promptLine;
    std::u16string prompt; // empty: none
    size_t typed = 0;      // characters that show
    int32_t held = 0;      // frames since all of it shows
};
