// The book of star stones: all that there are, with how many of each the player has given to it, and beside them a page
// for each thing that can be done with them.
#pragma once

#include "game/item/ItemClass.h"
#include "game/starstone/StarStoneRecord.h"
#include "ui/CDialogInterface.h"
#include "ui/DialogModelSet.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class CDUICheckBox;
class CDUIColorStatic;
class CDUIComboBox;
class CDUIImageStatic;
class CDUIListView;
class FFIlterSolInvenDlg;
class FStarStoneCompositionDlg;
class FStarStoneInsertDlg;
class StarStonePanel;

class FStarStoneDictionary : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 977 };
    enum Mode : int32_t
    {
        kInsert,
        kCompose,
        kOpenSockets,
        kResetSockets,
        kModes,
    };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Refresh() override;
    void Action() override;
    void OnItemDropped(CDialogInterface* panel, CDUIControl* control) override;
    void OnInventoryPick() override;

    void FocusStone(int32_t unique);                        // on its page
    void SetButtonsEnabled(bool on);                        // off while a panel holds something
    int32_t GetSelectedStone();                             // that is there; -1: none
    void SetItemFilter(ItemClass itemClass, int32_t level); // only what fits that; Unknown: all
    Mode GetMode() const { return mode; }
    FFIlterSolInvenDlg& GetInventoryView() const { return *bag; }

private:
    static constexpr int32_t kRows = 5, kColumns = 10, kCells = kRows * kColumns;

    void OnCreate() override;
    void FillSorts();
    void SortBy();
    std::vector<StarStoneRecord> CollectStones() const;
    bool IsWanted(const StarStoneRecord& stone) const;
    void ShowPage();
    void ShowExplanation(int32_t unique);
    int32_t CountLeft(int32_t unique) const; // without those that lie on a panel
    int32_t StoneAt(int32_t cell) const;     // 0: none
    Rect CellRect(int32_t cell) const;
    void SelectCell(int32_t cell); // -1: none
    void PickCell(int32_t row);
    void UseCell(int32_t row); // on the panel at once
    int32_t CellOf(int32_t row) const;
    void SelectMode(int32_t newMode);
    void TakeOut();
    void SwitchRegister();
    void ShowHelp();
    void Close();

    std::array<CDUIListView*, kRows> rows;
    std::array<CDUIImageStatic*, kCells> marks;
    std::array<CDUIButton*, kModes> tabs;
    std::array<CDUIImageStatic*, kModes> icons;
    std::array<CDUIColorStatic*, kModes> titles;
    CDUIButton *registers, *takesOut;
    CDUIImageStatic* frame;
    CDUIComboBox* sorts;
    CDUICheckBox* onlyOwn;
    CDUIColorStatic *stoneName, *stoneFacts;
    CDUIStatic *bagPlace, *panelPlace;
    Pager pager{ { .format = u"%d/%d" } };

    FStarStoneInsertDlg* insert = nullptr;
    FStarStoneCompositionDlg* compose = nullptr;
    std::array<CDialogInterface*, kModes> panels{};
    FFIlterSolInvenDlg* bag = nullptr;
    DialogModelSet effects;
    std::vector<StarStoneRecord> stones; // sorted
    Mode mode = kCompose;
    int32_t selected = -1; // cell
    ItemClass wantedClass = ItemClass::Unknown;
    int32_t wantedLevel = 0;
};

int32_t CountStarStones(const StarStoneRecord& stone); // in the player's book
int32_t StarStoneBookOf(const StarStoneRecord& stone); // which of its volumes
int32_t StarStonePlaceOf(const StarStoneRecord& stone);
