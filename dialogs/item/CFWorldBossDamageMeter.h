// Who hurt the boss most.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;

class CFWorldBossDamageMeter : public CDialogInterface
{
public:
    static constexpr int32_t kId = 932;

    void SetDamage(const cltMsg& msg);
    void ToggleVisible();
};
