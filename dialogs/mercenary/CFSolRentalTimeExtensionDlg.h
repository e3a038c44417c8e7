// Keeps a lent mercenary longer.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolRentalTimeExtensionDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 534;

    void Open(int32_t slot);
};
