// The smiths' finer works: one thing made better with another like it, special stones, the machine that polishes for
// money, and mounts that are trained with oats. Each tells its rules when its window asks for them.
#include "demo/server/Bag.h"
#include "demo/server/Rules.h"
#include "demo/server/Wishes.h"
#include "demo/world/SmithThings.h"
#include "demo/world/Wardrobe.h"
#include "game/common/ResultCode.h"
#include "game/item/EquipBoxStrengthenTable.h"
#include "game/item/PackedItemEntry.h"
#include "game/item/RideTable.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/GameEntry.h"
#include "net/records/ItemWork.h"

#include <array>
#include <cmath>

namespace
{
    // A step counts from the plain grade, so works start from steps 0 to 9 and a thing at step 10
    // is finished.
    constexpr int32_t kSteps = 10; // that a thing can be raised

    // Every third work fails, so that everybody sees it happen.
    struct Anvil
    {
        // Each player has his own two counts, one for special stones and one for the machine, so a
        // work at one does not bring the other nearer to its failure.
        int32_t special = 0, polished = 0;
    };
    // The call itself counts the work, so it may be made only once for each work, and only after
    // the work has been accepted. Counts 1 and 2 succeed, 3 fails, 4 and 5 succeed, 6 fails.
    bool Fails(int32_t& works) { return ++works % 3 == 0; }

    // A piece of equipment as the client names it, while it can still be raised.
    struct Work
    {
        // This is a copy of the player's bag. All changes are made here, and a handler that
        // returns early simply drops them; only SetBag hands them to the player.
        GamePeer::Bag bag;
        ItemEntry target, material;
        // Points into the bag above, which therefore has to be declared and filled first. It is
        // null when nothing was found or the thing cannot be raised, so handlers test it before
        // anything else.
        cltItem* item;

        Work(const GamePeer& player, const ItemEntryBytes& targetBytes, const ItemEntryBytes& materialBytes)
            : bag(player.bag), target(Unpack(targetBytes)), material(Unpack(materialBytes)),
              item(FindNamed(bag, target))
        {
            // A grade that differs from the one the client named means that his window shows an
            // old state, and the work is refused. Step() reads the item, so the null test has to
            // come first.
            if (item && (item->grade != target.item.grade || Step() >= kSteps))
                item = nullptr;
        }
        // Must not be called while item is null.
        int32_t Step() const { return item->grade - cltItem::kPlainGrade; }
        // The kind is compared before anything is taken, so a wrong material leaves even the copy
        // as it was.
        bool Take(int32_t unique, int32_t count)
        {
            return material.item.unique == unique && TakeOutOf(bag, material.slot, material.item, count);
        }
    };
}

static void Tell(GamePeer& player, int32_t code, int32_t para1, int32_t para2 = 0, int32_t para3 = 0)
{
    player.Send(GAMEMSG_RESPONSE_SERVERRTN, ServerRtn{ .code = code, .para1 = para1, .para2 = para2, .para3 = para3 });
}

// --- With another one like it ----------------------------------------------------------------------------------------

static void Enchant(GamePeer& player, const WorkRequest& request)
{
    Work work(player, request.target, request.material);
    const ItemEntry other = Unpack(request.sacrifice);
    const cltItem* const given = FindNamed(work.bag, other);
    // The second piece must be another one of the same kind and grade; comparing the pointers
    // keeps a thing from being given for itself. Take stands last because it is the only part that
    // changes the bag. The dust grows with the step: 1 for a plain thing, 10 for the last rise.
    if (!work.item || !given || given == work.item || given->unique != work.item->unique ||
        given->grade != work.item->grade || !work.Take(demo::kEnchantersDust, work.Step() + 1))
        return;
    // The second piece is used up. This work has no failure, so the grade rises at once.
    work.bag[size_t(other.slot)].Init();
    work.item->grade++;
    SetBag(player, work.bag, kGiven);
}
ON_REQUEST(GAMEMSG_REQUEST_ENCHANT1, Enchant);

// --- Special stones --------------------------------------------------------------------------------------------------

static int32_t CountSpecial(bool safe, int32_t step) { return safe ? 2 + step : 1 + step / 2; }

static void TellSpecial(GamePeer& player)
{
    using Row = SpecialStrengthenInfo::Row;
    struct
    {
        // The places that are not needed hold -1.
        int32_t stones[10] = { demo::kBrightStone, demo::kCalmStone, -1, -1, -1, -1, -1, -1, -1, -1 };
        // These numbers are for the client's window. Whether a work succeeds is decided by Fails,
        // which counts works and draws no lots.
        int32_t chances[SpecialStrengthenInfo::kGradeSteps] = { 50, 45, 40, 35, 30, 25, 20, 15, 10, 5, 0 };
        std::array<Row, 200> ordinary, safe;
    } table;
    // The group is the same number that WorkSpecially demands as the rule of a request; the two
    // have to stay equal.
    table.ordinary[0] = { .group = demo::kSmithRule, .material = demo::kBrightStone };
    table.safe[0] = { .group = demo::kSmithRule, .material = demo::kCalmStone };
    for (int32_t step = 0; step < kSteps; step++)
    {
        table.ordinary[0].counts[step] = CountSpecial(false, step);
        table.safe[0].counts[step] = CountSpecial(true, step);
    }
    player.Send(GAMEMSG_RESPONSE_SPECIALSTRENTHEN_INFO, table);
}
ON_REQUEST(GAMEMSG_REQUEST_SPECIALSTRENTHEN_INFO, TellSpecial);

static void WorkSpecially(GamePeer& player, const SpecialStrengthenRequest& request, bool safe)
{
    // The mode in the request has to agree with the message it came by, else nothing is done.
    constexpr int32_t ordinaryMode = 2, safeMode = 3;
    Work work(player, request.target, request.material);
    if (!work.item || request.mode != (safe ? safeMode : ordinaryMode) || request.rule != demo::kSmithRule ||
        !work.Take(safe ? demo::kCalmStone : demo::kBrightStone, CountSpecial(safe, work.Step())))
        return;
    // Kept before the grade rises, since the answer to a failure names the step on which the work
    // began.
    const int32_t step = work.Step();
    // A safe work does not reach Fails, so it neither fails nor moves the count for the ordinary
    // ones.
    const bool fails = !safe && Fails(StateOf<Anvil>(player).special);
    if (!fails)
        work.item->grade++;
    // The bag is set after a failure too, because the stones are spent either way.
    SetBag(player, work.bag, kGiven);
    // Only a failure is told separately. Old and new step are the same number here, as the grade
    // has not moved.
    if (fails)
        Tell(player, result::MountStrengthened, work.item->unique, step, step);
}
static void StrengthenSpecially(GamePeer& player, const SpecialStrengthenRequest& request)
{
    WorkSpecially(player, request, false);
}
ON_REQUEST(GAMEMSG_REQUEST_ENCHANT3, StrengthenSpecially);

static void StrengthenSafely(GamePeer& player, const SpecialStrengthenRequest& request)
{
    WorkSpecially(player, request, true);
}
ON_REQUEST(GAMEMSG_REQUEST_ENCHANT4, StrengthenSafely);

// --- The polishing machine -------------------------------------------------------------------------------------------

static constexpr int32_t kPolishBase = 90, kPolishWorks = 66; // gold, and of a hundred

// Registered with ON_ENTRY, so this table does not wait for a request as the other two do.
static void TellPolish(GamePeer& player)
{
    struct
    {
        int32_t head[3] = {};
        std::array<EquipBoxStrengthenTable::Entry, EquipBoxStrengthenTable::kEntries> entries;
    } table;
    // The 66 of a hundred agrees with Fails, which lets two of three works succeed.
    table.entries[0] = { .key = demo::kPolish, .base = kPolishBase, .value = kPolishWorks };
    player.SendPacked(GAMEMSG_RESPONSE_EQUIPBOXSTRENGTHEN_INFO, table);
}
ON_ENTRY(TellPolish);

// Three digits count, the others are 0.
static int64_t PolishingPrice(int32_t step)
{
    // The root makes this a floating-point product, cut to whole gold at the end. Step 0 costs 45,
    // step 1 costs 155, and step 9 gives 4292 before rounding.
    auto price = int64_t(std::sqrt(step * (step + 1) + 1) * kPolishBase * (step + 1) / 2);
    int64_t place = 1;
    // Finds the power of ten that leaves at most three digits. For 4292 it stops at 10, and the
    // price becomes 4290; prices up to 999 stay as they are.
    while (price / place > 999)
        place *= 10;
    return price / place * place;
}

namespace
{
    struct PolishAnswer // GAMEMSG_RESPONSE_EQUIPBOXSTRENGTHEN_CHECKMATERIAL
    {
        // The client receives these as plain numbers from 0 to 3, so their order must not change.
        enum Result : int32_t
        {
            Fine,
            Finished, // it cannot get any better
            TooLittle,
            NotThis,
        };
        int32_t slot = 0;
        int32_t result = Fine;
        int32_t unique = 0, count = 0;
        int32_t itemSlot = 0; // 0: the one that the client has asked about
    };
}

static PolishAnswer CheckPolish(const GamePeer& player, const cltItem& item)
{
    const int32_t step = item.grade - cltItem::kPlainGrade;
    // Things without durability cannot be polished at all, which is answered before the step is
    // looked at.
    if (item.maxDurability == 0)
        return { .result = PolishAnswer::NotThis };
    if (step >= kSteps)
        return { .result = PolishAnswer::Finished };
    // Worn things come first in the bag and are passed over. One slot must hold the whole amount:
    // at step 2 a pile of 3 will do, two piles of 2 will not.
    for (size_t slot = kWornSlots; slot < player.bag.size(); slot++)
        if (player.bag[slot].unique == demo::kPolish && player.bag[slot].count > step)
            return { .slot = int32_t(slot), .unique = demo::kPolish, .count = step + 1 };
    // The kind and the number still go along, so that the client learns what is wanted.
    return { .result = PolishAnswer::TooLittle, .unique = demo::kPolish, .count = step + 1 };
}

static void CheckForPolish(GamePeer& player, const BoxMaterialRequest& request)
{
    GamePeer::Bag bag = player.bag;
    const cltItem* const item = FindNamed(bag, Unpack(request.first));
    player.Send(GAMEMSG_RESPONSE_EQUIPBOXSTRENGTHEN_CHECKMATERIAL,
        item ? CheckPolish(player, *item) : PolishAnswer{ .result = PolishAnswer::NotThis });
}
ON_REQUEST(GAMEMSG_REQUEST_EQUIPBOXSTRENGTHEN_CHECKMATERIAL, CheckForPolish);

// The same thing once more, else another one of its kind.
static void PolishAgain(GamePeer& player, const BoxRepeatRequest& request)
{
    const auto carried = std::span(player.bag).subspan(kWornSlots);
    // A grade of 0 in the request accepts any grade; otherwise it has to match. The first fitting
    // slot wins.
    const auto found = std::ranges::find_if(carried, [&](const cltItem& item)
        { return item.unique == request.unique && (!request.grade || item.grade == request.grade); });
    PolishAnswer answer{ .result = PolishAnswer::NotThis };
    // A kind of 0 or less names nothing, and the answer stays NotThis.
    if (request.unique > 0 && found != carried.end())
    {
        answer = CheckPolish(player, *found);
        // The search began behind the worn slots, so their number is added again: the third
        // carried slot is kWornSlots + 2.
        answer.itemSlot = kWornSlots + int32_t(found - carried.begin());
    }
    player.Send(GAMEMSG_RESPONSE_EQUIPBOXSTRENGTHEN_CHECKMATERIAL, answer);
}
ON_REQUEST(GAMEMSG_REQUEST_EQUIPBOXSTRENGTHEN_AUTOINPUT, PolishAgain);

static void Polish(GamePeer& player, const StrengthenRequest& request)
{
    constexpr int32_t byMachine = 5, nothingHappened = 1;
    Work work(player, request.target, request.material);
    // The money is compared before any polish is taken, and the item is tested first because
    // Step() needs it.
    if (!work.item || request.kind != byMachine || PolishingPrice(work.Step()) > player.money ||
        !work.Take(demo::kPolish, work.Step() + 1))
        return;
    // Must be reckoned before the grade rises, or the player would pay for the next step: 155
    // instead of 45 for a plain thing.
    const int64_t price = PolishingPrice(work.Step());
    const bool fails = Fails(StateOf<Anvil>(player).polished);
    if (!fails)
        work.item->grade++;
    SetBag(player, work.bag);
    // Gold and polish are gone even when the work fails.
    ChangeMoney(player, -price);
    Tell(player, fails ? result::BoxNotStrengthened : result::BoxStrengthened, fails ? nothingHappened : 0);
}
ON_REQUEST(GAMEMSG_REQUEST_ENCHANT2, Polish);

// --- Mounts ----------------------------------------------------------------------------------------------------------

static constexpr int32_t kMountSteps = 5;
// From 3 for the first training to 15 for the fifth.
static int32_t CountOats(int32_t step) { return 3 * (step + 1); }
// From 120 to 600 gold. TellMounts shows the same numbers that TrainMount takes.
static int32_t PriceOfTraining(int32_t step) { return 120 * (step + 1); }

static void TellMounts(GamePeer& player)
{
    struct
    {
        int32_t materials[10] = { demo::kOats, -1, -1, -1, -1, -1, -1, -1, -1, -1 };
        std::array<RideTable::StrengthenRow, 200> rows;
    } table;
    RideTable::StrengthenRow& row = table.rows[0];
    row = { .key = demo::kMountRule, .table = demo::kOats };
    for (int32_t step = 0; step < kMountSteps; step++)
    {
        row.values[step] = CountOats(step);
        row.pairs[step] = { PriceOfTraining(step), 0 };
    }
    player.Send(GAMEMSG_RESPONSE_RIDESTRENTHEN_INFO, table);
}
ON_REQUEST(GAMEMSG_REQUEST_RIDESTRENTHEN_INFO, TellMounts);

static void TrainMount(GamePeer& player, const WorkRequest& request)
{
    constexpr int32_t mounts = 2;
    Work work(player, request.target, request.material);
    // Work lets things through up to step 9, but mounts end at 5, so their own limit is tested
    // here. Training has no failure: once the oats are taken the grade rises.
    if (!work.item || request.kind != mounts || request.rule != demo::kMountRule || work.Step() >= kMountSteps ||
        PriceOfTraining(work.Step()) > player.money || !work.Take(demo::kOats, CountOats(work.Step())))
        return;
    // Like the polishing price, this has to be read before the grade changes.
    const int32_t price = PriceOfTraining(work.Step());
    work.item->grade++;
    SetBag(player, work.bag, kGiven);
    ChangeMoney(player, -price);
}
ON_REQUEST(GAMEMSG_REQUEST_PERFORMANCEUPGRADEITEM, TrainMount);

// --- Ten pieces make a stone -----------------------------------------------------------------------------------------

static void CombinePieces(GamePeer& player, const StoneOrder& request)
{
    constexpr int32_t piecesOfStone = 10;
    GamePeer::Bag bag = player.bag;
    // The slot comes from the client, so its range is tested before it is used as an index.
    const bool isThere = request.slot >= kWornSlots && request.slot < int32_t(bag.size()) &&
                         bag[size_t(request.slot)].unique == demo::kStonePiece;
    // Only whole tens are accepted: 20 pieces make 2 stones, while 25 are refused altogether. The
    // pieces leave the copy before the stones go in, and if there is no room the player keeps what
    // he had.
    if (isThere && request.count >= piecesOfStone && request.count % piecesOfStone == 0 &&
        TakeOutOf(bag, request.slot, bag[size_t(request.slot)], request.count) &&
        PutInto(bag, MakeThing(demo::kMagicStone, request.count / piecesOfStone)))
        SetBag(player, bag, kGiven);
}
ON_REQUEST(GAMEMSG_REQUEST_KZSTONECOMBINE, CombinePieces);

// --- Whoever wants to try it -----------------------------------------------------------------------------------------

static void GiveStones(GamePeer& player, const OtherPlayer&)
{
    constexpr int32_t spear = 103;
    GamePeer::Bag bag = player.bag;
    // All or nothing: the first thing that finds no room stops the rest, and the bag is not set.
    bool good = PutInto(bag, MakeThing(spear));
    for (const int32_t stone :
        { demo::kEnchantersDust, demo::kBrightStone, demo::kCalmStone, demo::kPolish, demo::kOats, demo::kStonePiece })
        good = good && PutInto(bag, MakeThing(stone, 25));
    if (good)
        SetBag(player, bag, kGiven);
}
ON_WISH(u"stones", u"Take these, and try your luck.", GiveStones);
