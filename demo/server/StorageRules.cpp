// The player's storage: two pages that stay his for ever.
#include "demo/server/Rules.h"
#include "net/GameMsg.h"
#include "net/records/ItemMove.h"
#include "net/records/ItemUpdate.h"
#include "net/records/Repository.h"

#include <algorithm>
#include <cstring>

// Lets the player look at his storage, move things in and out, and sort a page. The storage is
// kept on the server, and after a change a whole page is sent again and not just the difference.
// SendPage does this for all requests and ignores a page that doesn't exist; opens is set only
// when the player asked to see the page, not when it is refreshed after a move or a sort.
static void SendPage(GamePeer& player, uint8_t page, bool opens)
{
    constexpr int32_t forEver = -1;
    if (page >= player.storage.size())
        return;
    RepositoryAnswer answer{ .page = page, .opens = opens, .periodHours = forEver };
    // The page is copied as raw bytes, so both layouts must have the same size; a change to one of
    // them alone stops the build here.
    static_assert(sizeof answer.items == sizeof(GamePeer::StoragePage));
    std::memcpy(answer.items, player.storage[page].data(), sizeof answer.items);
    player.Send(GAMEMSG_RESPONSE_PERSONREPOSITORY, answer);
}

static void ShowPage(GamePeer& player, const uint8_t& page) { SendPage(player, page, true); }
ON_REQUEST(GAMEMSG_REQUEST_PERSONREPOSITORY, ShowPage);

// Between bag and storage, or inside the storage; what lies there comes back.
static void MoveStored(GamePeer& player, const ItemMoveInfo& move)
{
    constexpr int16_t silently = -19;
    // Bag slots below this one can't be reached by a storage move, neither as source nor as
    // target.
    constexpr int32_t bagStart = 15;
    const bool out = move.moveKind == kFromStorage, stays = move.moveKind == kWithinStorage;
    // On the storage side the member field carries the page number; on the bag side it must be 0.
    // Anything out of range gives null, and the move is then dropped.
    const auto find = [&](bool stored, uint8_t place, int16_t slot) -> cltItem*
    {
        if (stored)
            return place < player.storage.size() && slot >= 0 && slot < 90 ? &player.storage[place][size_t(slot)] : nullptr;
        return place == 0 && slot >= bagStart && slot < int32_t(player.bag.size()) ? &player.bag[size_t(slot)] : nullptr;
    };
    cltItem* const from = find(out || stays, move.sourceMember, move.sourceSlot);
    cltItem* const to = find(!out, move.targetMember, move.targetSlot);
    // The item id must match what lies in the slot, so a request that rests on an outdated view
    // changes nothing. Source and target must be two different slots.
    if (!from || !to || from == to || from->unique != int16_t(move.unique) || move.count < 1)
        return;
    // A whole stack changes places with whatever is at the target. A part goes only to an empty
    // slot: 4 out of 10 leave 6 behind. If the target is taken, a part stays where it is, but the
    // news below still goes out and shows the client the true state.
    if (move.count >= from->count)
        std::swap(*from, *to);
    else if (to->IsEmpty())
    {
        *to = *from;
        to->count = move.count;
        from->count = int16_t(from->count - move.count);
    }
    if (!stays)
    {
        // The bag is the target when taking out and the source when putting in, and its slot is
        // reported as it is after the move.
        const int16_t slot = out ? move.targetSlot : move.sourceSlot;
        ItemUpdate update{ .position = slot, .reason = silently };
        std::memcpy(update.item.bytes, &player.bag[size_t(slot)], sizeof update.item);
        player.Send(GAMEMSG_RESPONSE_PERSONITEMINFO, update);
    }
    SendPage(player, out || stays ? move.sourceMember : move.targetMember, false);
}
ON_REQUEST(GAMEMSG_REQUEST_PERSONREPOSITORY_MOVEITEM, MoveStored);

static void SortPage(GamePeer& player, const RepositorySort& sort)
{
    // Messages of this type carry a command of their own, so those with another command are passed
    // over here.
    if (sort.command != RepositorySort::kCommand || sort.page < 0 || sort.page >= int32_t(player.storage.size()))
        return;
    // Sorts by item id, with empty slots last: 302, empty, 201 becomes 201, 302, empty. Stacks of
    // the same item keep their order because the sort is stable.
    std::ranges::stable_sort(player.storage[size_t(sort.page)], {},
        [](const cltItem& item) { return item.IsEmpty() ? INT32_MAX : int32_t(item.unique); });
    SendPage(player, uint8_t(sort.page), false);
}
ON_REQUEST(GAMEMSG_REQUEST_TGAMEMSG, SortPage);
