// Won or lost.
#pragma once

#include "ui/CDialogInterface.h"

class CFLG3WinLoseDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 225;

    // Two bools stand side by side, and the compiler accepts them swapped: won comes first.
    void ShowResult(int32_t index, bool won, bool hasRecord);
};
