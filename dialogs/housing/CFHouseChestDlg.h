// A chest.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseChestDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 565;

    void Open(int32_t kind, int32_t slots, int32_t unique);
    void FillChest(int32_t unique, int32_t kind);
};
