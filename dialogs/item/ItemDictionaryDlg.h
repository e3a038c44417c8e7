// A collection book: the things it wants, page by page, with those that it has. What is in it can be had back, and some
// of it the hero can show instead of what he wears.
#pragma once

#include "dialogs/item/CollectionShelf.h"
#include "dialogs/item/ItemView.h"
#include "net/records/Collection.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

class CDUIColorStatic;

// What the server's messages call, whatever else the book's window is.
class CollectionBook
{
public:
    virtual void ShowItem(int32_t unique) = 0;  // on its page
    virtual void AskToShow(int32_t /*look*/) {} // what is chosen: the server would allow it

protected:
    ~CollectionBook() = default;
};

class ItemDictionaryDlg : public CDialogInterface, public CollectionBook
{
public:
    void Reset() override { FillPages(); } // the book turns to it
    void Refresh() override { FillPages(); }
    void Hide() override;
    void ShowItem(int32_t unique) override;
    void AskToShow(int32_t look) override;

protected:
    void OnCreate() override;
    virtual std::vector<CollectionShelf> MakeShelves() = 0;
    virtual void ShowModel(const CollectionShelf::Thing& thing) = 0;
    virtual void SendTakeOut(const CollectionShelf& from, const CollectionShelf::Thing& thing);

    void FillPages();
    template <size_t shelf>
    void FillPage()
    {
        shelves[shelf].Fill();
        ShowChoice(shelves[shelf]);
    }
    template <size_t shelf>
    void Pick(int32_t row)
    {
        shelves[shelf].Choose(row);
        ShowChoice(shelves[shelf]);
    }
    template <size_t shelf>
    void AskToTakeOut()
    {
        AskToTakeOut(shelves[shelf]);
    }
    template <size_t shelf>
    void AskServerToShow()
    {
        AskServerToShow(shelves[shelf]);
    }
    void ShowHero(const CDUIControl& place, bool fromBehind = false); // with what is chosen on the shelves
    void OpenRegister();
    void OpenBonuses();
    void ShowHelp();

    std::vector<CollectionShelf> shelves;
    CDUIListView* large;
    CDUIColorStatic* facts;
    ItemView view{ *this };
    CharacterView hero{ *this };

private:
    void ShowChoice(const CollectionShelf& shelf);
    void AskToTakeOut(CollectionShelf& shelf);
    void AskForFee(const CollectionShelf& shelf, const CollectionShelf::Thing& thing);
    void TakeOut(const CollectionShelf& shelf, const CollectionShelf::Thing& thing);
    void AskServerToShow(const CollectionShelf& shelf);

    CustomShape asked; // the server whether the hero may show it
};
