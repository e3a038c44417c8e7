// A stage's result.
#pragma once

#include "ui/CDialogInterface.h"

// Naming cltMsg is enough for a parameter taken by reference.
class cltMsg;

class CFPSResultDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 854;

    void SetResult(const cltMsg& msg);
};
