// The league's hot hour.
#pragma once

#include "ui/CDialogInterface.h"

class CFLOABurningTimeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 918;

    void SetBurning(const void* record);
};
