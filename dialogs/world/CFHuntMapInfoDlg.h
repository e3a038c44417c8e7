// What a hunting ground holds; base of the key book.
#pragma once

#include "ui/CDialogInterface.h"

class CFHuntMapInfoDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 12;

    void RefreshMap();
    bool FillItemSlot(bool detailed, CDUIListView* list, int32_t slot, int32_t item);
};
