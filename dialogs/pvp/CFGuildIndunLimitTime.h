// How long the guild's dungeon stays open.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuildIndunLimitTime : public CDialogInterface
{
public:
    static constexpr int32_t kId = 290;

    void SetLimits(const void* record, int32_t own);
};
