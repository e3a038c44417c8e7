// News of a dungeon: that it is cleared, or that it was in vain.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;

class CFIndunNotifyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 481 };
    enum Notice : int32_t
    {
        kSuccess = 0, // goes by itself
        kFail = 1,
        kShortSuccess = 7, // without the second text
        kClear = 8,
    };

    const DialogLayout& Layout() const override;
    void Action() override;
    void ShowNotice(int32_t type, const char16_t* first, const char16_t* second = nullptr,
        const char16_t* third = nullptr); // null: not shown

private:
    CDUIColorStatic* title = nullptr;
    CDUIColorStatic* explanation = nullptr;
    CDUIColorStatic* rewards = nullptr;
    CDUIStatic* time = nullptr;
    CDUIButton* close = nullptr;
    uint32_t shownSince = 0; // 0: until it is closed
};
