// Moves what is rolled into a costume's sockets onto another piece. It takes as many stones as the three options have
// steps.
#pragma once

#include "dialogs/item/FilteredBag.h"
#include "dialogs/item/ItemWorkDialog.h"

class CDUIColorStatic;

class CFSocketExtractDlg : public ItemWorkDialog
{
public:
    static constexpr WindowId kId{ 828 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void SelectMaterial(int32_t kind); // the first stack of it in the bag
    void Revalidate();                 // the server has changed the pieces

private:
    static constexpr int32_t kCells = 16;
    static constexpr Place kSource = kTarget, kDestination = kSacrifice; // the piece that loses its options comes first

    void OnCreate() override;
    void TakeItem(const ItemEntry& entry, Place place) override;
    void ShowState() override;
    void FinishWork() override;
    void ResetWork() override;
    void CheckParts() override;

    void TakeSource(const ItemEntry& entry);
    void TakeDestination(const ItemEntry& entry);
    void TakeStones(const ItemEntry& entry);
    int32_t CountNeeded() const;
    void ShowStones(const ItemEntry& entry);

    void ShowClass(int32_t button);
    void ShowPage()
    {
        things.ShowPage();
        Refresh();
    }
    void PressLeft(int32_t cell);
    void CarryAway(int32_t cell);
    void AskToStart();
    void Empty();
    void Leave();
    std::u16string OptionsOf(const cltItem& item) const;

    CDUIListView *source, *destination, *stones;
    CDUIColorStatic *sourceText, *destinationText, *workText;
    CDUIImageStatic *sourceBack, *destinationBack, *workBack, *gaugeBar, *gaugeBarBack;
    CDUIButton *reset, *start, *close;
    std::array<CDUIButton*, 4> classes;
    std::array<CDUIListView*, kCells> cells;
    Pager pager;
    FilteredBag things{ *this, pager };
    int32_t stoneKind = 0;
};
