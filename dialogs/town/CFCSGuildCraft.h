// The guild's craft for others.
#pragma once

#include "ui/CDialogInterface.h"

class CFCSGuildCraft : public CDialogInterface
{
public:
    static constexpr int32_t kId = 714;

    void RefreshWork();
};
