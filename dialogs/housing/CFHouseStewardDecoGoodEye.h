// Praised furniture.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseStewardDecoGoodEye : public CDialogInterface
{
public:
    static constexpr int32_t kId = 593;

    void SetGoodEyeList(const int16_t* list);
};
