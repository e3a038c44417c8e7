// The player's corps.
#pragma once

#include "ui/CDialogInterface.h"

// A dialog, found by its kId, that is told which corps to show.
class CFCorpsInfo : public CDialogInterface
{
public:
    static constexpr int32_t kId = 875;

    void SelectCorps(int32_t corps);
};
