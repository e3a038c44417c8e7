// Who made an item, and when.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class cltItem;
struct ItemMaker;

class CFItemHistoryDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 741 };

    const DialogLayout& Layout() const override;
    static void AskFor(const cltItem& item);                // the answer opens the window
    void ShowMaker(const ItemMaker& maker, int32_t server); // 0: of this one

private:
    void OnCreate() override;

    CDUIColorStatic *name, *time;
};
