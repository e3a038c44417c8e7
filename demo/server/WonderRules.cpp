// Packs that draw lots, boxes by the dozen, the cube, new sockets, and what two things make together.
#include "core/Random.h"
#include "demo/server/Bag.h"
#include "demo/server/LoopbackServer.h"
#include "demo/server/Rules.h"
#include "demo/world/Fair.h"
#include "demo/world/Wonders.h"
#include "game/item/ItemCombinationRecipe.h"
#include "game/item/PackedItemEntry.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Cube.h"
#include "net/records/ItemCombination.h"
#include "net/records/ItemUse.h"
#include "net/records/ItemWork.h"
#include "net/records/MassBox.h"
#include "net/records/PackItems.h"

#include <algorithm>
#include <cstring>

using namespace demo;

namespace
{
    // Trades things in the player's bag for others: by lot, by choice, in the cube, in sockets or
    // by recipe. The handlers work on a copy of the bag, take the price out, put the gain in, and
    // hand the copy to SetBag when every step has succeeded, so a failure midway costs nothing.
    // Pending bridges what takes more than one step: DrawFrom starts a countdown that
    // FinishDrawing ends on a tick, and TurnInCube draws what GiveFromCube later hands over.
    struct Pending // wonders
    {
        float drawing = 0;                        // seconds until a lucky bag gives something
        // GiveFromCube reads this slot before it knows whether anything was turned, so it has to
        // be a valid one from the start.
        int32_t turned = GamePeer::kFirstCarried; // slot of what lies in his cube
        cltItem turnsInto;
    };
}

template <size_t size>
static const Content& Draw(const Content (&contents)[size])
{
    // The size comes from the array itself, and each entry has the same chance; one listed twice
    // would come twice as often.
    return contents[RandomBelow(int32_t(size))];
}

// --- Packs -----------------------------------------------------------------------------------------------------------

static void DrawFrom(GamePeer& player, int32_t pack)
{
    PackCandidates candidates{ .pack = int16_t(pack) };
    int32_t count = 0;
    for (const Content& each : kBagContents)
    {
        candidates.uniques[count] = int16_t(each.unique);
        candidates.grades[count] = cltItem::kPlainGrade;
        candidates.counts[count++] = int16_t(each.count);
    }
    player.Send(GAMEMSG_RESPONSE_PACKITEMINFO, candidates);
    // Nothing is taken yet: the bag stays with the player until the time is up. Using another
    // meanwhile starts the two seconds again, and one gift comes of both.
    StateOf<Pending>(player).drawing = 2;
}

static void FinishDrawing(LoopbackServer& server, float seconds)
{
    server.ForEachPlayer(
        [&](GamePeer& player)
        {
            auto& drawing = StateOf<Pending>(player).drawing;
            // Zero or less means that nothing is being drawn, and then the time is not touched.
            // Otherwise it runs down: from 2 in ticks of 0.5, the fourth reaches 0 and draws, and
            // later ticks stop at the first test.
            if (drawing <= 0 || (drawing -= seconds) > 0)
                return;
            const Content& content = Draw(kBagContents);
            GamePeer::Bag bag = player.bag;
            PackResult result{ .count = 0, .grade = cltItem::kPlainGrade };
            // The lucky bag goes out first, so a place it leaves can take the gift. If it is gone
            // by now or the gift finds no room, the answer still goes out, with a count of 0.
            if (TakeOut(bag, kLuckyBag, 1) && PutInto(bag, MakeThing(content.unique, content.count)))
            {
                result.unique = int16_t(content.unique);
                result.count = int16_t(content.count);
                SetBag(player, bag);
            }
            player.Send(GAMEMSG_RESPONSE_PACKITEMCONFIRM, result);
        });
}
ON_TICK(FinishDrawing);

static void Offer(GamePeer& player, int32_t pack)
{
    PackOffers offers{ .pack = int16_t(pack) };
    int32_t count = 0;
    for (const Content& each : kBagContents)
    {
        // The order matters: TakeChosen uses the choice that comes back as an index into the same
        // table.
        offers.uniques[count] = int16_t(each.unique);
        offers.grades[count] = cltItem::kPlainGrade;
        offers.counts[count++] = int16_t(each.count);
    }
    player.Send(GAMEMSG_RESPONSE_PACKSELECTINFO, offers);
}

static void TakeChosen(GamePeer& player, const PackSelectConfirm& answer)
{
    GamePeer::Bag bag = player.bag;
    // The choice comes from the client and is checked against the table before it serves as an
    // index. Whether he still has the box is seen when it is taken out.
    if (answer.closed || answer.pack != kChoiceBox || answer.choice >= std::size(kBagContents))
        return;
    const Content& content = kBagContents[answer.choice];
    if (TakeOut(bag, kChoiceBox, 1) && PutInto(bag, MakeThing(content.unique, content.count)))
        SetBag(player, bag, kGiven);
}
ON_REQUEST(GAMEMSG_REQUEST_PACKSELECTCONFIRM, TakeChosen);

static bool OpenBox(GamePeer& player)
{
    GamePeer::Bag bag = player.bag;
    const Content& content = Draw(kBoxContents);
    if (TakeOut(bag, kSmallBox, 1) && PutInto(bag, MakeThing(content.unique, content.count)))
        SetBag(player, bag, kGiven);
    // True even if nothing could be opened: the box belongs to these rules, whatever came of it.
    return true;
}

static bool UseWonder(GamePeer& player, int32_t slot)
{
    switch (const int32_t unique = player.bag[size_t(slot)].unique)
    {
        case kLuckyBag: DrawFrom(player, unique); return true;
        case kChoiceBox: Offer(player, unique); return true;
        case kSmallBox: return OpenBox(player);
        default: return false;
    }
}
ON_USE(UseWonder);

static void OpenMany(GamePeer& player, const MassBoxRequest& request, bool breaks)
{
    struct Answer
    {
        MassBoxResult result;
        cltItem items[50];
    } answer;
    const ItemEntry boxes = Unpack(request.boxes);
    GamePeer::Bag bag = player.bag;
    const cltItem* const there = FindNamed(bag, boxes);
    // No more boxes at once than the answer has places. The thing is passed as a copy, since the
    // pointer leads into the very bag that is being changed.
    if (!there || boxes.item.unique != kSmallBox || boxes.item.count > int32_t(std::size(answer.items)) ||
        !TakeOutOf(bag, boxes.slot, cltItem(*there), boxes.item.count))
        return;
    for (int32_t i = 0; i < boxes.item.count; i++)
    {
        // A broken box gives one ash wood and no lot is drawn.
        const Content content = breaks ? Content{ kAshWood, 1 } : Draw(kBoxContents);
        // Equal things share one place. Each box adds one kind at most and there are no more boxes
        // than places, so the search finds either the same kind or an empty place, and its result
        // needs no check.
        auto* const same = std::ranges::find_if(
            answer.items, [&](const cltItem& item) { return item.unique == content.unique || item.IsEmpty(); });
        // The count goes back to zero after SetNew, so that the sum below starts from nothing: two
        // draws of 3 make 6.
        if (same->IsEmpty())
            same->SetNew(content.unique), same->count = 0, answer.result.items++;
        same->count = int16_t(same->count + content.count);
        // One gift without room ends it all: the copy is dropped, the boxes stay, and no answer is
        // sent.
        if (!PutInto(bag, MakeThing(content.unique, content.count)))
            return;
    }
    answer.result.used = boxes.item.count;
    SetBag(player, bag);
    player.Send(breaks ? GAMEMSG_RESPONSE_MASSBOXBREAK : GAMEMSG_RESPONSE_MASSBOXOPEN, answer);
}

static void OpenBoxes(GamePeer& player, const MassBoxRequest& request) { OpenMany(player, request, false); }
ON_REQUEST(GAMEMSG_REQUEST_MASSBOXOPEN, OpenBoxes);

static void BreakBoxes(GamePeer& player, const MassBoxRequest& request) { OpenMany(player, request, true); }
ON_REQUEST(GAMEMSG_REQUEST_MASSBOXBREAK, BreakBoxes);

// --- The cube: it turns minerals and herbs ---------------------------------------------------------------------------

static bool CanTurn(const cltItem& item)
{
    // Both the search and the turning ask here, so what the search offers is also accepted.
    constexpr int32_t all[] = { 301, 302, kLeather, kAshWood, kHerbs, kFlour };
    return std::ranges::find(all, item.unique) != std::end(all);
}

static void SearchForCube(GamePeer& player, const CubeSearchRequest& request)
{
    CubeFound found;
    ItemEntry entry;
    const int32_t carried = int32_t(player.bag.size()) - kWornSlots;
    // The place is counted from the first carried slot and kept in range, since it comes from the
    // client. The search then goes round once: with 10 carried slots and a start at 8 it looks at
    // 8, 9, 0, 1 and so on to 7, and ends at the first thing that fits.
    const int32_t from = std::clamp<int32_t>(Unpack(request.from).slot - kWornSlots, 0, carried - 1);
    for (int32_t i = 0; i < carried && entry.item.IsEmpty(); i++)
    {
        const int32_t slot = kWornSlots + (from + i) % carried;
        if (!CanTurn(player.bag[size_t(slot)]))
            continue;
        entry.slot = int16_t(slot);
        entry.item = player.bag[size_t(slot)];
    }
    // Goes over byte for byte, so the entry has to fit into the field. If nothing was found, it is
    // an empty one.
    std::memcpy(found.item.bytes, static_cast<const void*>(&entry), sizeof entry);
    for (size_t i = 0; i < std::size(kCubeContents); i++)
    {
        found.uniques[i] = kCubeContents[i].unique;
        found.counts[i] = kCubeContents[i].count;
        found.grades[i] = cltItem::kPlainGrade;
    }
    player.Send(GAMEMSG_RESPONSE_CUBESYSTEM_AUTOSEZRCH, found);
}
ON_REQUEST(GAMEMSG_REQUEST_CUBESYSTEM_AUTOSEARCH, SearchForCube);

static void TurnInCube(GamePeer& player, const CubeTurnRequest& request)
{
    Pending& pending = StateOf<Pending>(player);
    const ItemEntry entry = Unpack(request.item);
    const cltItem* const item = FindNamed(player.bag, entry);
    if (!item || !CanTurn(*item))
        return;
    const Content& content = Draw(kCubeContents);
    // The bag is not touched here; slot and result are remembered until GiveFromCube. Turning
    // again before that replaces both.
    pending.turned = entry.slot;
    pending.turnsInto = MakeThing(content.unique, content.count);
    player.Send(GAMEMSG_RESPONSE_CUBESYSTEM_SYSTHESIS, pending.turnsInto);
}
ON_REQUEST(GAMEMSG_REQUEST_CUBESYSTEM_SYNTHESIS, TurnInCube);

static void GiveFromCube(GamePeer& player)
{
    Pending& pending = StateOf<Pending>(player);
    GamePeer::Bag bag = player.bag;
    // Copies, because the slot is about to change and the result is about to be cleared, while the
    // last message still needs both.
    const cltItem from = bag[size_t(pending.turned)], to = pending.turnsInto;
    // Cleared before the checks, so that one turn gives at most one thing: a repeated request
    // finds it empty, even when the first one failed.
    pending.turnsInto.Init();
    if (to.IsEmpty() || !TakeOutOf(bag, pending.turned, from, 1) || !PutInto(bag, to))
        return;
    SetBag(player, bag);
    player.Send(GAMEMSG_RESPONSE_CUBESYSTEM_RESULT,
        CubeEnd{ .isUsedUp = 1, .from = from.unique, .to = to.unique, .count = to.count });
}
ON_REQUEST(GAMEMSG_REQUEST_CUBESYSTEM_RESULT, GiveFromCube);

static void PrepareCube(GamePeer& player) { StateOf<Pending>(player).turnsInto.Init(); }
ON_REQUEST(GAMEMSG_REQUEST_CUBESYSTEM_INITIALIZE, PrepareCube);

// --- Sockets ---------------------------------------------------------------------------------------------------------

static void CheckMaterial(GamePeer& player, const MaterialCheck& check)
{
    // The bounds come first, as the slot is the client's word. Things he wears do not count, and
    // the kind is compared but not the number.
    const bool isThere = check.slot >= kWornSlots && check.slot < int32_t(player.bag.size()) &&
                         player.bag[size_t(check.slot)].unique == check.unique;
    player.Send(GAMEMSG_RESPONSE_ITEMVALIDCHECK, MaterialCheckAnswer{ .result = isThere });
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMVALIDCHECK, CheckMaterial);

// Keeps the thing as it is at the moment of the call, so the callers need it before they change
// anything.
static SocketPiece PieceOf(int16_t slot, const cltItem& item)
{
    SocketPiece piece{ .member = 0, .slot = slot };
    std::memcpy(piece.before.bytes, static_cast<const void*>(&item), sizeof piece.before);
    return piece;
}

static void RollSockets(GamePeer& player, const SocketRequest& request)
{
    constexpr uint8_t kinds[] = { 1, 2, 3, 4, 5, 6 };
    GamePeer::Bag bag = player.bag;
    const ItemEntry target = Unpack(request.target), material = Unpack(request.material);
    cltItem* const item = FindNamed(bag, target);
    const auto* const price = std::ranges::find(kSocketPrices, int32_t(material.item.unique), &Content::unique);
    const auto locked = int32_t(std::ranges::count(request.locks, 1));
    // Each lock that is counted doubles the price: 2 pieces with three locks cost 2 << 3 = 16.
    // With every socket locked there is nothing left to roll.
    if (!item || price == std::end(kSocketPrices) || locked >= cltItem::kSlotCount ||
        !TakeOut(bag, price->unique, price->count << locked))
        return;
    ItemSockets answer{ .piece = PieceOf(target.slot, *item) };
    int32_t levels = 0;
    for (int32_t i = 0; i < cltItem::kSlotCount; i++)
    {
        // The levels share one number, four bits to a socket, the first lowest: 0x352 means 2, 5
        // and 3. The unsigned cast keeps a negative subValue from filling the upper bits. A locked
        // socket keeps its level, and a new one gets 1 to 6.
        const int32_t level = request.locks[i] ? uint16_t(item->subValue) >> 4 * i & 15 : 1 + RandomBelow(6);
        if (!request.locks[i])
        {
            item->slotKind[i] = kinds[RandomBelow(int32_t(std::size(kinds)))];
            // The value follows from the level, so new ones lie between 3 and 18. Kind and value
            // of a locked socket stay untouched.
            item->slotValue[i] = uint16_t(level * 3);
        }
        levels |= level << 4 * i;
    }
    item->subValue = int16_t(levels);
    std::ranges::copy(item->slotKind, answer.kinds);
    std::ranges::copy(item->slotValue, answer.values);
    answer.levels = item->subValue;
    player.Send(GAMEMSG_RESPONSE_ITEM_SOCKET, answer);
    SetBag(player, bag);
}
ON_REQUEST(GAMEMSG_REQUEST_ITEM_SOCKET, RollSockets);

static void DrawOver(GamePeer& player, const ExtractSockets& request)
{
    GamePeer::Bag bag = player.bag;
    const ItemEntry source = Unpack(request.source), destination = Unpack(request.destination);
    cltItem *const from = FindNamed(bag, source), *const to = FindNamed(bag, destination);
    // The price is reckoned from the levels of the source; a missing source gives 0 and is refused
    // below, like one without levels.
    const int32_t price = from ? SumOptionLevels(uint16_t(from->subValue)) : 0;
    // Source and destination must differ, or the clearing at the end would wipe out what was just
    // moved.
    if (!from || !to || from == to || price < 1 || !TakeOut(bag, kDrawingNeedle, price))
        return;
    MovedSockets answer{ .result = 1, .first = PieceOf(source.slot, *from), .second = PieceOf(destination.slot, *to) };
    // What the destination had is overwritten, not exchanged. All copies must be made before the
    // source is cleared.
    to->subValue = answer.secondLevels = from->subValue;
    std::ranges::copy(from->slotKind, to->slotKind);
    std::ranges::copy(from->slotKind, answer.secondKinds);
    std::ranges::copy(from->slotValue, to->slotValue);
    std::ranges::copy(from->slotValue, answer.secondValues);
    from->ClearSlots();
    from->subValue = 0;
    player.Send(GAMEMSG_RESPONSE_ITEM_SOCKET_EXTRACT, answer);
    SetBag(player, bag);
}
ON_REQUEST(ExtractSockets::kType, DrawOver);

// --- Two things make a third -----------------------------------------------------------------------------------------

static void TellCombinations(GamePeer& player)
{
#pragma pack(push, 1)
    // Packed, so that the record is sent without padding after the last byte. This does not alter
    // the layout of the recipes themselves, which is settled where they are declared.
    struct Recipes
    {
        ItemCombinationRecipe recipes[10];
        uint8_t isFirst = 1;
    } answer;
#pragma pack(pop)
    // All ten rows begin as unused, and the loop below marks those it fills with 0. The table of
    // combinations may therefore have ten entries at most.
    for (ItemCombinationRecipe& recipe : answer.recipes)
        recipe.value4 = -1; // none
    for (size_t i = 0; i < std::size(kCombinations); i++)
    {
        ItemCombinationRecipe& recipe = answer.recipes[i];
        recipe.key = kCombinations[i].result;
        recipe.nameId = kCombinations[i].text;
        recipe.value4 = 0;
        for (size_t j = 0; j < std::size(recipe.ingredients); j++)
        {
            recipe.ingredients[j].item = kCombinations[i].materials[j].unique;
            recipe.ingredients[j].count = kCombinations[i].materials[j].count;
        }
    }
    player.Send(GAMEMSG_RESPONSE_ITEMCOMBINATION_INFOSERVER, answer);
}
ON_ENTRY(TellCombinations, EntryPhase::Village);

static void Combine(GamePeer& player, const CombinationRequest& request)
{
    GamePeer::Bag bag = player.bag;
    const auto* const recipe = std::ranges::find(kCombinations, request.result, &Combination::result);
    if (recipe == std::end(kCombinations))
        return;
    bool fits = true;
    // A material without a kind ends the recipe, so one with fewer materials leaves its last
    // places at zero.
    for (size_t i = 0; i < std::size(recipe->materials) && recipe->materials[i].unique; i++)
    {
        const ItemEntry entry = Unpack(request.materials[i]);
        const cltItem* const item = FindNamed(bag, entry);
        // Once something does not fit, nothing more is taken. Each taking changes the copy, so the
        // next material is looked for in what is left.
        fits = fits && item && item->unique == recipe->materials[i].unique &&
               TakeOutOf(bag, entry.slot, cltItem(*item), recipe->materials[i].count);
    }
    if (fits && PutInto(bag, MakeThing(recipe->result)))
        SetBag(player, bag, kGiven);
}
ON_REQUEST(GAMEMSG_REQUEST_ITEMCOMBINATION_RUN, Combine);
