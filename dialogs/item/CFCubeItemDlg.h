// What the cube gave.
#pragma once

#include "ui/CDialogInterface.h"

// Declares the window that shows one item from the cube and closes itself when its time, counted
// from since, is up.
class CDUIColorStatic;
class CDUIListView;
class cltItem;

class CFCubeItemDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 766 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void ShowItem(const cltItem& item, TextId title);

private:
    CDUIStatic* name;
    CDUIListView* icon;
    CDUIColorStatic* text;
    uint32_t since = 0;
};
