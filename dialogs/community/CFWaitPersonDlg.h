// The queue before the login.
#pragma once

#include "ui/CDialogInterface.h"

class CFWaitPersonDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 539;

    void SetWaitCount(int32_t count);
};
