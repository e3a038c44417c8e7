// The book of items.
#pragma once

#include "ui/CDialogInterface.h"

class CFItemInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 11;

    void ShowItem(const char16_t* name);
};
