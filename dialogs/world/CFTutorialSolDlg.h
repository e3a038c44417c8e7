// The tutorial on mercenaries.
#pragma once

#include "ui/CDialogInterface.h"

class CFTutorialSolDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 785;

    void ShowForNpc(int32_t kind);
};
