// Furniture before it is bought.
#pragma once

#include "ui/CDialogInterface.h"

class CFHousePreviewDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 594;

    void SetPreviewState(int32_t state, int32_t x, int32_t y);
    void RelocateDecoration(int32_t decoration);
};
