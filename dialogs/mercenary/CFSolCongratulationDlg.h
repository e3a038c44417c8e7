// Congratulates on a mercenary.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolCongratulationDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 786;

    using CDialogInterface::Show;
    void Show(const int32_t* keys, uint8_t kind);
};
