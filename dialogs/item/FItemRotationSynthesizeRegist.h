// The player picks up to five old things for the gauge.
#pragma once

#include "game/item/ItemEntry.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

// Declares the picking list: a page of rows, each made of a back, a name and an icon at the same
// index, over candidates that may fill several pages.
class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;

class FItemRotationSynthesizeRegist : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1004 };

    const DialogLayout& Layout() const override;
    void OnDestroy() override;

private:
    // kRows is the size of a page, while kMax limits the picks over all pages together.
    static constexpr int32_t kRows = 5, kMax = 5;

    void OnCreate() override;
    void ShowPage();
    void FitWindow(int32_t rows);
    void Toggle(int32_t row);
    void Accept();

    std::array<CDUIImageStatic*, kRows> backs;
    std::array<CDUIColorStatic*, kRows> names;
    std::array<CDUIListView*, kRows> icons;
    CDUIButton* ok;
    CDUIImageStatic *body, *tail;
    Pager pager;
    // picked holds copies of entries from candidates, matched by unique and slot.
    std::vector<ItemEntry> candidates, picked;
};
