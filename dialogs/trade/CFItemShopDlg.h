// The item mall.
#pragma once

#include "ui/CDialogInterface.h"

class CFItemShopDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 516;

    void SetPageInfo(int32_t page, int32_t pages);
    void SetMyCash(int32_t cash);
    void SetMallMessage(int32_t line, const char16_t* text);
};
