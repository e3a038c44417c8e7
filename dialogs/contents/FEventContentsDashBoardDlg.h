// How the contest stands.
#pragma once

#include "ui/CDialogInterface.h"

// Naming the class is enough, as cltMsg is just referred to below.
class cltMsg;

class FEventContentsDashBoardDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 816;

    void SetDashBoard(const cltMsg& msg);
};
