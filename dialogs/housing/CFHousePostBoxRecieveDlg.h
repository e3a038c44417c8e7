// What guests have left in the letter box; a page of it.
#pragma once

#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIListBox;
class CDUIListView;

class CFHousePostBoxRecieveDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 571 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    void Read();
    void Take();

    CDUIListBox* list;
    CDUIListView* item;
    CDUIColorStatic *itemName, *contents;
};
