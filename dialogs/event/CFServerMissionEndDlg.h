// The server's mission ended.
#pragma once

#include "ui/CDialogInterface.h"

class CFServerMissionEndDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 852;

    void SetEndKind(int32_t kind);
};
