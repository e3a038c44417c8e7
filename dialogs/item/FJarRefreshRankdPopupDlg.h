// A new first place in the jar.
#pragma once

#include "ui/CDialogInterface.h"

class FJarRefreshRankdPopupDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 1014;

    void ShowNotice(int32_t server, const char16_t* name, int32_t rank);
};
