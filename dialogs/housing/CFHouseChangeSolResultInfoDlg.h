// How the training went.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseChangeSolResultInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 577;

    void ShowResult(int32_t direction, int32_t job, int32_t kind);
};
