// Two boxes to choose a kind of item with: its class, and its name. An entry's value holds unique and variant.
#pragma once

#include "game/item/cltItemTypeInfo.h"

#include <cstdint>
#include <string>
#include <string_view>

class CDUIComboBox;
class cltItem;

struct ItemKind
{
    int32_t unique = 0, variant = 0;

    static ItemKind FromValue(int64_t value) { return { int32_t(value & 0xFFFFFFFF), int32_t(value >> 32) }; }
    int64_t ToValue() const { return int64_t(variant) << 32 | uint32_t(unique); }
    bool operator==(const ItemKind&) const = default;
};

bool IsClassOffered(const cltItemTypeInfo& type, ItemTypeFlag without); // some classes have a switch of their own
void FillItemClasses(
    CDUIComboBox& classes, ItemTypeFlag without = cltItemTypeInfo::Hidden | cltItemTypeInfo::NeverMaterial);
enum class ItemScope
{
    All,
    Tradeable, // among players
    CashExchange,
};
void FillItemNames(CDUIComboBox& names, int32_t itemClass, ItemScope scope = ItemScope::Tradeable);
// All whose name contains the text; how many. The boxes say so.
int32_t FindItemsByName(
    std::u16string_view text, CDUIComboBox& classes, CDUIComboBox& names, ItemScope scope = ItemScope::Tradeable);
ItemKind GetChosenKind(CDUIComboBox& names);     // unique 0: none
int32_t CountInSquad(int32_t unique);            // what all of them carry
std::u16string ExplainWare(const cltItem& item); // with what the item helper says of its kind

void ShowMarketPrice(const cltItem& item, int32_t x, int32_t y); // what it went for lately
