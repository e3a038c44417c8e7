// How long a turn still takes.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleTimer : public CDialogInterface
{
public:
    static constexpr int32_t kId = 255;

    void SetExpGain(uint32_t low, uint32_t high);
};
