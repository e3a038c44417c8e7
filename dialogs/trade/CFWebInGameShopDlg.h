// The web shop.
#pragma once

#include "ui/CDialogInterface.h"

class CFWebInGameShopDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 723;

    void NavigateAndShow(const char16_t* address);
};
