// Shows items that lie elsewhere, as a page of a storage or what is for sale, and knows which one the player chose.
#pragma once

#include "game/item/cltItem.h"

#include <span>
#include <vector>

class CDUIListView;

class ItemListViewBinder
{
public:
    void Bind(CDUIListView& list, std::span<const cltItem> items, bool withEmpty = false); // they outlive the view
    bool Update();                      // after a change all is shown anew, none is chosen
    int32_t GetSelectedIndex() const;   // -1: none
    const cltItem* GetSelected() const; // null: none

private:
    CDUIListView* view = nullptr;
    std::span<const cltItem> source;
    std::vector<cltItem> shown;
    bool withEmpty = false; // what is sold out stays in view
};
