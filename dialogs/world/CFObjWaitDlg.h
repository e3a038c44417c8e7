// Waits while something is done.
#pragma once

#include "ui/CDialogInterface.h"

class CFObjWaitDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 229;

    void StartWait(int32_t seconds, int32_t kind, int32_t mode);
};
