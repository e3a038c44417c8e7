// Puts a star stone into an item.
#pragma once

#include "ui/CDialogInterface.h"

struct ItemEntry;

class FStarStoneInsertDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 979;

    void ApplyResult(const ItemEntry& item);
};
