// The settings.
#pragma once

#include "ui/CDialogInterface.h"

// Other code picks the page and hands in play time, in seconds, and greeting.
class CFConfigDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 18;

    void SelectPage(int32_t page);
    void SetPlayTime(int32_t seconds);
    void SetGreeting(const char16_t* text);
};
