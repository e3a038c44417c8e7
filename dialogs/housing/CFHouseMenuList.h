// Furniture of one type.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseMenuList : public CDialogInterface
{
public:
    static constexpr int32_t kId = 560;

    void ShowList(int32_t type);
};
