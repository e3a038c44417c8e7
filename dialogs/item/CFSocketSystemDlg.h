// Opens and fills sockets.
#pragma once

#include "ui/CDialogInterface.h"

class CFSocketSystemDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 767;

    void SetCheckResult(int32_t result);
    void Revalidate();
};
