// The menu of one person in a list.
#pragma once

#include "ui/CDialogInterface.h"

class FCommunity_RightMouseActiveMenu : public CDialogInterface
{
public:
    static constexpr int32_t kId = 165;

    void Open(int32_t personId, const char16_t* name, bool full, bool memo, int32_t server);
};
