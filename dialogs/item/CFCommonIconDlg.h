// The icon of a running effect.
#pragma once

#include "ui/CDialogInterface.h"

class CFCommonIconDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 996;

    void SetIcon(int32_t icon, bool show, bool alternate, int32_t key);
};
