// How the stage stands.
#pragma once

#include "ui/CDialogInterface.h"

// Naming the class is enough for the const reference taken below.
class cltMsg;

class FPopStageDashBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 855;

    void SetDashBoard(const cltMsg& msg);
};
