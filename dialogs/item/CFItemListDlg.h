// A list of items.
#pragma once

#include "ui/CDialogInterface.h"

class cltItem;

class CFItemListDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 998;

    void AddItem(const cltItem& item);
};
