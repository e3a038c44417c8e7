// Praises a piece of furniture.
#pragma once

#include "ui/CDialogInterface.h"

class cltFHouseGoodEyeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 575;

    void SetGoodEyePiece(int32_t unique, int32_t item, int32_t variant);
    void SetGoodEyeAvailable(bool on);
};
