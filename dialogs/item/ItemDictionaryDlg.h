// A collection book: the things it wants, page by page, with those that it has. What is in it can be had back.
#pragma once

#include "dialogs/item/DictionaryFamily.h"
#include "dialogs/item/ItemView.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;

class ItemDictionaryDlg : public CDialogInterface
{
public:
    explicit ItemDictionaryDlg(const DictionaryFamily& family) : family(family) {}

    void Reset() override { FillPage(); } // the book turns to it
    void Refresh() override { FillPage(); }
    void Hide() override;
    void ShowItem(int32_t unique); // on its page

protected:
    static constexpr int32_t kRows = 3, kColumns = 7, kCells = kRows * kColumns;

    void OnCreate() override;
    void FillPage();
    void SelectCell(int32_t cell);
    template <int32_t row>
    void Pick();
    void OpenRegister();
    void OpenBonuses();
    void AskToTakeOut();
    void TakeOut();
    void ShowHelp();

    CDUIListView *row1, *row2, *row3;
    std::array<CDUIImageStatic*, kCells> marks;
    CDUIImageStatic *frame, *wornMark, *viewPlace;
    CDUIListView* large;
    CDUIColorStatic* facts;
    CDUIButton* takeOut;
    Pager pager;

private:
    struct Wanted
    {
        int32_t unique, place, tier;
        bool isHere, isReplaced; // by a better one
    };
    std::vector<Wanted> CollectWanted() const;
    Rect CellRect(int32_t cell) const; // within the dialog

    const DictionaryFamily& family;
    std::array<CDUIListView*, kRows> rows{};
    std::vector<Wanted> wanted;
    int32_t chosen = -1; // of `wanted`
    ItemView view{ *this };
};
