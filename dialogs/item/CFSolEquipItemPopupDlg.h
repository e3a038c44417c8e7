// The menu of a worn item.
#pragma once

#include "ui/CDialogInterface.h"

class CFSolEquipItemPopupDlg : public CDialogInterface
{
public:
    void ShowFor(int32_t x, int32_t y, int32_t slot, CDUIListView* list);
};
