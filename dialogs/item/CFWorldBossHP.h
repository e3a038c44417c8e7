// The world boss's life.
#pragma once

#include "ui/CDialogInterface.h"

class CFWorldBossHP : public CDialogInterface
{
public:
    static constexpr int32_t kId = 931;

    // Life is 64 bits wide, so values above 2147483647 fit.
    void SetHp(int32_t kind, int64_t hp, int64_t maxHp, int32_t bars);
};
