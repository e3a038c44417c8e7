// The wheel of items.
#pragma once

#include "ui/CDialogInterface.h"

class FItemRotationSystemMain : public CDialogInterface
{
public:
    static constexpr int32_t kId = 999;

    void InitFromModel();
    void PlayResult();
    void PlayJackpot();
};
