// An item at hand in battle.
#pragma once

#include "ui/CDialogInterface.h"

class CFBattleUseItemNew : public CDialogInterface
{
public:
    static constexpr int32_t kId = 377;

    bool Setup(int32_t index, int32_t squadSlot, bool battlefield);
};
