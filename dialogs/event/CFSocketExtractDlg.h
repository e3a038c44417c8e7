// Takes a stone out of its socket.
#pragma once

#include "ui/CDialogInterface.h"

class CFSocketExtractDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 828;

    void SelectMaterial(int32_t kind);
    void ConfirmExtract();
};
