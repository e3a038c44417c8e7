// Turns a piece.
#pragma once

#include "ui/CDialogInterface.h"

class CFPopupFurnitureRotateDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 552;

    void Open(int32_t piece, int32_t x, int32_t y, bool moving);
};
