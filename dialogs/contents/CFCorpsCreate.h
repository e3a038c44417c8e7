// Founds a corps.
#pragma once

#include "ui/CDialogInterface.h"

// A dialog, found by its kId, that is handed a corps by number.
class CFCorpsCreate : public CDialogInterface
{
public:
    static constexpr int32_t kId = 863;

    void SelectCorps(int32_t corps);
};
