// The battleground's result.
#pragma once

#include "ui/CDialogInterface.h"

class CFBGAffairResultDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 821;

    // The record is untyped, so caller and method must agree on its layout.
    void Fill(const void* record, bool ended, int32_t winner);
    void ShowQuitButton(bool on);
};
