// The guild craft's order in progress.
#pragma once

#include "ui/CDialogInterface.h"

class CFCSGuildCraft_Work : public CDialogInterface
{
public:
    static constexpr int32_t kId = 716;
};
