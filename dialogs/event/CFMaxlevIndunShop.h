// The shop of the highest dungeon.
#pragma once

#include "ui/CDialogInterface.h"

class CFMaxlevIndunShop : public CDialogInterface
{
public:
    static constexpr int32_t kId = 280;

    void SetPage(int32_t page, const void* record, int32_t limit);
};
