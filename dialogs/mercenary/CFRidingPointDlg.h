// What riding points buy.
#pragma once

#include "ui/CDialogInterface.h"

// Declares the two calls whose bodies hold only a NOT_BUILT.
class CFRidingPointDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 471;

    void SetMode(int32_t mode);
    void SelectItem();
};
