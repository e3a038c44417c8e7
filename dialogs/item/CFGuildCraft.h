// The guild's workshop.
#pragma once

#include "ui/CDialogInterface.h"

class CFGuildCraft : public CDialogInterface
{
public:
    static constexpr int32_t kId = 120;

    // Both queries are const, so asking does not change the window's own fields.
    int32_t GetSlot(int32_t slot) const;
    int32_t SumMaterialCount(int32_t kind) const;
};
