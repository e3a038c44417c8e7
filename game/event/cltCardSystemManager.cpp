/*
 * Reads the card picture table once, on construction, and answers lookups by card number from a
 * map.
 */
#include "game/event/cltCardSystemManager.h"

#include "base/ReadTable.h"

cltCardSystemManager::cltCardSystemManager()
{
    int32_t id;
    Card card;
    // emplace keeps the first row when an id comes twice.
    ReadTable(
        u"Item/CardSystemImageInfo.ndt", nullptr, [&] { cards.emplace(id, card); }, id, card.stamp, card.value,
        card.texture, card.background);
}

const cltCardSystemManager::Card* cltCardSystemManager::Find(int32_t card) const
{
    const auto found = cards.find(card);
    return found == cards.end() ? nullptr : &found->second;
}

int32_t cltCardSystemManager::GetStampNumber(int32_t card) const { return Find(card) ? Find(card)->stamp : 0; }

const char16_t* cltCardSystemManager::GetBackgroundName(int32_t card) const
{
    // The text belongs to the map's entry, which does not change after construction.
    return Find(card) ? Find(card)->background.c_str() : nullptr;
}

const char16_t* cltCardSystemManager::GetTextureName(int32_t card) const
{
    return Find(card) ? Find(card)->texture.c_str() : nullptr;
}
