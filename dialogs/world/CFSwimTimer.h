// How long the player can swim.
#pragma once

#include "ui/CDialogInterface.h"

class CFSwimTimer : public CDialogInterface
{
public:
    static constexpr int32_t kId = 273;

    void Start(int32_t seconds, bool inWater);
};
