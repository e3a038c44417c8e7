// Talk with the guide.
#pragma once

#include "ui/CDialogInterface.h"

class CFSystemNPCDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 41;

    void SetSystemNpc(int32_t kind);
};
