// Mercenaries for hire.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolEmployDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 181;

    void SetNpcName(int32_t kind);
};
