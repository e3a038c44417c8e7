// A word from the operators.
#pragma once

#include "ui/CDialogInterface.h"

class CFNoticeAdminDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 37;

    void SetMessage(const char16_t* text);
};
