// What fishing points buy.
#pragma once

#include "ui/CDialogInterface.h"

class CFFishPoint : public CDialogInterface
{
public:
    static constexpr int32_t kId = 469;

    void SelectFromInventory();
    void ShowFishPoint(int32_t points);
};
