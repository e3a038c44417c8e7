// Two boxes to choose a kind of item with: its class, and its name. An entry's value holds unique and variant.
#pragma once

#include "core/ItemKind.h"
#include "game/common/TextId.h"
#include "game/item/ItemClass.h"
#include "game/item/cltItemTypeInfo.h"

#include <cstdint>
#include <string>
#include <string_view>

class CDUIComboBox;
class cltItem;

bool IsClassOffered(const cltItemTypeInfo& type, ItemTypeFlag without); // some classes have a switch of their own
void FillItemClasses(
    CDUIComboBox& classes, ItemTypeFlag without = cltItemTypeInfo::Hidden | cltItemTypeInfo::NeverMaterial);
enum class ItemScope
{
    All,
    Tradeable, // among players
    Stalls,    // … where nobody sets a price but they
    CashExchange,
};
void FillItemNames(CDUIComboBox& names, ItemClass itemClass, ItemScope scope = ItemScope::Tradeable);
// All whose name contains the text; how many. The boxes say so.
int32_t FindItemsByName(
    std::u16string_view text, CDUIComboBox& classes, CDUIComboBox& names, ItemScope scope = ItemScope::Tradeable);
ItemKind GetChosenKind(CDUIComboBox& names); // unique 0: none
int32_t CountInSquad(int32_t unique);        // what all of them carry
// With what the item helper says of its kind, each time behind that word.
std::u16string ExplainWare(const cltItem& item, TextId word = {});

void ShowMarketPrice(const cltItem& item, int32_t x, int32_t y); // what it went for lately
