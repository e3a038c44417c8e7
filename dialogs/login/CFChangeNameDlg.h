// A new name.
#pragma once

#include "ui/CDialogInterface.h"

class CFChangeNameDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 547;

    void Open(int32_t mode, int32_t value);
};
