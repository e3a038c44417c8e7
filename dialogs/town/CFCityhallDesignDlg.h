// Designs the city.
#pragma once

#include "ui/CDialogInterface.h"

class CFCityhallDesignDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 82;

    void ConfirmPlacement(int32_t kind);
    void FillProps();
};
