// Some rows of a collection book: the things of one family that it wants, page by page, with a mark on those that it
// has. One of them can be chosen.
#pragma once

#include "core/Geometry.h"
#include "dialogs/item/DictionaryFamily.h"
#include "game/item/cltItem.h"

#include <functional>
#include <span>
#include <vector>

class CDUIButton;
class CDUIImageStatic;
class CDUIListView;
struct Pager;

class CollectionShelf
{
public:
    static constexpr int32_t kColumns = 7;

    struct Thing
    {
        int32_t unique = 0, place = 0, tier = 0;
        bool isHere = false, isReplaced = false; // by a better one
        int32_t count = 1;
        cltItem MakeItem() const;
    };
    struct Controls
    {
        std::span<CDUIListView* const> rows;
        std::span<CDUIImageStatic* const> marks; // one a cell
        CDUIImageStatic* frame;                  // round the chosen one
        CDUIImageStatic* shownMark;              // on the one that the hero shows; null: he shows none
        CDUIButton* takeOut;
        Pager* pager;
        CDUIButton* show = nullptr; // by the hero
    };

    CollectionShelf(const DictionaryFamily& family, const Controls& controls);
    void SetFilter(std::function<bool(const Thing&)> wants) { filter = std::move(wants); } // null: no filter

    void Fill();
    void Choose(int32_t row);      // what is selected there
    void Forget() { chosen = -1; } // what is chosen
    bool ShowItem(int32_t unique); // on its page; false: it is not wanted here

    const Thing* GetChosen() const; // null: none, or it is on another page
    const DictionaryFamily& GetFamily() const { return family; }
    bool IsEmpty() const { return things.empty(); }
    bool IsShownByHero(int32_t unique) const;
    static bool FitsHero(int32_t unique); // some is for one sex

private:
    std::vector<Thing> Collect() const;
    Rect CellRect(int32_t cell) const; // within the dialog
    int32_t Cells() const { return int32_t(controls.rows.size()) * kColumns; }
    void MarkChosen();

    const DictionaryFamily& family;
    const Controls controls;
    std::function<bool(const Thing&)> filter;
    std::vector<Thing> things;
    int32_t chosen = -1; // of them
};
