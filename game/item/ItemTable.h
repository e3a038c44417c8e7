// One table of items: which file, what its rows have in common, which columns it has.
#pragma once

#include "game/item/ItemClass.h"
#include "game/item/ItemColumns.h"

#include <span>

struct ItemTable
{
    enum OverlayRule : uint8_t
    {
        ClearFlags = 1, // before the row's columns
        NewItem = 2,    // the base item begins anew
        NewConditions = 4,
    };

    const char16_t* path;
    std::span<const ItemColumn> columns;
    ItemClass itemClass = ItemClass::None; // 0: a column says it
    int32_t soundKind = -1;                // -1: that of the class
    int32_t craftSkill = 0;
    int32_t yield = 0;
    ItemFlag flags{}; // of every row
    void (*finish)(ItemRow& row, const Cell* cells) = nullptr;
    int32_t subtype = 0; // house items: their kind of furniture
    bool byVariant = false;
    const char16_t* section = nullptr; // in place of "<data>"

    // The edition's own values for these items, in a file under LANG
    const char16_t* overlayPath = nullptr;
    std::span<const ItemColumn> overlayColumns = {};
    uint8_t overlayRules = 0;
};

std::span<const ItemTable> GetItemTables(); // in the order in which they load
