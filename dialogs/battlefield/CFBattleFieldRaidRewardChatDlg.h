// Who rolled how much, and who has won what.
#pragma once

#include "ui/CDialogInterface.h"

#include <string>

class CDUIEditBox;

class CFBattleFieldRaidRewardChatDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 778 };

    void AllowClosing(bool on);                                                      // as soon as all has been won
    void AddLine(const char16_t* title, const std::u16string& text, int32_t colour); // of the palette

private:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Resize();
    void ToggleMini();
    void Lay(); // as large as it is now
    void ShowSizeButton();

    CDUIEditBox* lines = nullptr;
    CDUIButton *resize = nullptr, *mini = nullptr, *close = nullptr;
    bool big = true, minimised = false;
    bool isLit = true; // the folded bar, until it has been unfolded once
    int32_t fullWidth = 0, aside = 0, fullHeight = 0, linesHeight = 0;
};
