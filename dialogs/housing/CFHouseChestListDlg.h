// All chests of the house with what lies in them, ten to a page.
#pragma once

#include "dialogs/town/ItemListViewBinder.h"
#include "game/item/cltItem.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIImageStatic;
class CDUIListView;
class CDUIStatic;

class CFHouseChestListDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 566 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Refresh() override;

private:
    static constexpr int32_t kRows = 10, kSlots = 10;

    void OnCreate() override;
    void FitWindow(int32_t rows);

    CDUIStatic* count;
    CDUIImageStatic* foot;
    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIListView*, kRows> chests, contents;
    std::array<ItemListViewBinder, kRows> binders;
    // The things in the rows of the current page, packed from slot 0; Refresh empties and refills
    // them.
    std::array<std::array<cltItem, kSlots>, kRows> items;
    // Row by row: slot 3 of row 2, both counted from 0, is at 23.
    std::array<CDUIImageStatic*, kRows * kSlots> covers;
    // The length the window has now; FitWindow works from the difference, so nothing else may
    // change it.
    int32_t shownRows = kRows;
    Pager pager;
};
