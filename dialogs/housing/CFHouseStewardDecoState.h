// How the furniture is.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseStewardDecoState : public CDialogInterface
{
public:
    static constexpr int32_t kId = 592;

    void RefreshRows();
};
