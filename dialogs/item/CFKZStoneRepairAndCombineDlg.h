// How many stones of a stack are to be repaired, or combined ten by ten.
#pragma once

#include "game/item/PickedItem.h"
#include "ui/CDialogInterface.h"

class CDUIEditBox;
class CDUIIMEEditBox;
class CDUIListView;
class CDUIStatic;

class CFKZStoneRepairAndCombineDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 132 };
    enum Mode : int32_t
    {
        kRepair,
        kCombine,
    };

    const DialogLayout& Layout() const override;
    void Open(Mode newMode, const PickedItem& stones);

private:
    void LimitToStack();
    bool TakesCount(); // else it writes the nearest that it takes
    void SendOrder();
    void ShowHelp();

    CDUIStatic *title, *name, *total, *modeName;
    CDUIListView* icon;
    CDUIIMEEditBox* count;
    Mode mode = kRepair;
    PickedItem picked;
    int32_t max = 0;
};
