// Furnishes the player's house with what lies in its store.
#pragma once

#include "dialogs/housing/FurniturePlacer.h"
#include "dialogs/town/ItemListViewBinder.h"
#include "game/item/cltItem.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIImageStatic;
class CDUIListView;

class CFHouseHoldDesignDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 551 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    // Refills the open page without cancelling the edit, though the frame in the list goes out.
    void Refresh() override { FillPage(); }
    void Action() override;
    void OnDestroy() override;

    void OnWorldClick(Point mouse); // in the house
    // Compares addresses, and is false for any piece while the placer holds none.
    bool IsPlacing(const DECSYS::NDecoration& piece) const { return placer.GetPiece() == &piece; }
    void StartMove(DECSYS::NDecoration& piece);
    // Takes the number of the record, not the cell on the page.
    void OnPiecePlaced(int32_t number);
    void OnPiecePutAway(ItemClass itemClass);

private:
    static constexpr int32_t kPerPage = 10;

    void OnCreate() override;
    void SelectTab(int32_t index);
    void ChooseTab(int32_t index);
    void TurnPage();
    void FillPage();
    void ShowEntries();
    void Pick();
    bool MayPlace(int32_t number) const; // says why not
    void StartPlacing(int32_t number);
    void Keep();
    void CancelEdit();
    void AskToLeave();
    void Save();

    // In the order of kShown, which decides what each tab lists.
    CDUIButton* tabs[4];
    CDUIListView* list;
    CDUIImageStatic* focus;
    Pager pager;
    ItemListViewBinder binder;
    // Cell i here and numbers[i] stand for the same piece, so the two must be changed together.
    std::array<cltItem, kPerPage> items;
    std::array<int32_t, kPerPage> numbers{}; // of the pieces on the page; -1: none
    // Used unchecked as index into kShown, so it has to stay within 0 to 3.
    int32_t tab = 0;
    FurniturePlacer placer;
};
