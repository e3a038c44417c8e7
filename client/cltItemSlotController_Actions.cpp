// What the player does with an item: the checks before the server is asked, and the questions to him.
#include "dialogs/event/CFReturnUserSelectDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "dialogs/mercenary/CFSolSelectMarble.h"
#include "dialogs/world/CFFishDlg.h"
#include "game/PlayerNews.h"
#include "game/char/ClassChange.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/MemberSlots.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/event/DailyBingoRecord.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/item/ItemLines.h"
#include "present/cltItemRequestQueue.h"
#include "present/cltItemSlotController.h"
#include "ui/cltDUIManager.h"

#include <algorithm>
#include <tuple>

// Moves, sorts, drops and uses items by checking each wish locally and then pushing a request onto
// the client's item request queue; the items themselves are not changed here. A check that fails
// shows its own message and ends the action, so callers only look at the bool they get back. Where
// the player must confirm, the work is wrapped in a closure that holds its own copies of the
// picked item and member. It looks both up again when the answer comes, since bag and squad may
// have changed while the question stood open. Moves need no question and are sent at once.
static void Tell(TextId text) { CDialogInterface::Tell(text); }

// For refusals that come with a reason value; it also queues the failure sound, which a plain Tell
// does not.
static void Refuse(const cltServerResponseValue& reason, int32_t member)
{
    constexpr int16_t failed = 3;
    pclClient->ServerRtnValOperate(reason, member);
    pclClient->QueueEffectSound(failed);
}

// An empty stack, the default, marks a move of the whole item; MoveItem fills it only for a split.
static void PushMove(
    int16_t kind, const ItemLocation& from, const ItemLocation& to, const cltItem& item, const PickedItem& stack = {})
{
    pclClient->GetItemRequests().Push({ .kind = kind, .thing = stack, .from = from, .to = to, .item = item });
}

// One of a set of talismans that is in force: the table of sets knows it by its slot.
static bool IsInTalismanSet(const cltItem& item) { return item.clientMark == 1; }

// Requests differ by the place of the item.
static int16_t KindAt(const ItemLocation& where, std::array<int16_t, 4> kinds) { return kinds[where.GetKind()]; }

// --- Moving ----------------------------------------------------------------------------------------------------------

static bool CanWear(const cltItem& item, const ItemLocation& where)
{
    // Shows the reason itself, so a caller that gets false just returns. The slot is tested before
    // the wearer: an item of the wrong sort for the position is refused even for the trainee, who
    // skips only the use conditions.
    constexpr int32_t notForHim = 1230;
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    cltServerResponseValue reason;
    if (!items.IsEquipableAt(&item, where.position))
        Tell(NotifyText(notForHim));
    else if (where.place == CFSolEquipInven::kTrainee) // the server knows him better
        return true;
    else if (!items.CheckUseCondition(item.unique, *FindOwnPerson(), where.place, &reason, where.place))
        Refuse(reason, where.place);
    else
        return true;
    return false;
}

// Decides between adding to a stack and exchanging. The sum must fit whole: if it is over
// kMaxCount by even one, the move becomes an exchange and nothing is topped up. An empty target is
// not handled here; MoveItem tests for that first.
static bool Stacks(const cltItem& item, const cltItem& there)
{
    return item.unique == there.unique && item.variant == there.variant && item.IsWithoutGrade() &&
           item.count + there.count <= cltItem::kMaxCount;
}

// The order of the tests is the rule: storage goes before the extra bag, and that before the quick
// bar. A move from the extra bag to the quick bar is therefore kOutOfExtraBag, not kQuickMove, and
// one within the extra bag counts as kIntoExtraBag.
static int16_t MoveKind(const ItemLocation& from, const ItemLocation& to, bool exchange)
{
    const auto either = [&](ItemLocation::PlaceKind kind) { return from.IsIn(kind) || to.IsIn(kind); };
    if (either(ItemLocation::Storage))
        return exchange ? ItemRequest::kStorageExchange : ItemRequest::kStorageMove;
    if (either(ItemLocation::ExtraBag))
        return exchange                          ? ItemRequest::kExtraExchange
               : to.IsIn(ItemLocation::ExtraBag) ? ItemRequest::kIntoExtraBag
                                                 : ItemRequest::kOutOfExtraBag;
    if (either(ItemLocation::QuickBar))
        return exchange ? ItemRequest::kQuickExchange : ItemRequest::kQuickMove;
    return exchange ? ItemRequest::kExchange : ItemRequest::kMove;
}

// Checks both ends, since an exchange moves two items. The first group of tests returns silently,
// as there is nothing to move; each later one tells why. An empty target is fine, but a target
// that cannot be found is not.
void cltItemSlotController::MoveItem(const ItemLocation& from, const ItemLocation& to, bool split)
{
    constexpr int32_t heldByTrade = 1113, throughTheBag = 443, splitsInPlace = 3168, notNow = 3097;
    constexpr int32_t inSet = 7176;
    const cltItem* const item = FindItem(from);
    const cltItem* const there = FindItem(to);
    const cltCharClient* const self = FindOwnChar();
    const bool isSame = from.GetKind() == to.GetKind() && from.place == to.place && from.position == to.position;
    if (!item || item->IsEmpty() || !there || !self || isSame)
        return;
    if (IsItemHeld(from) || IsItemHeld(to))
        return Tell(NotifyText(heldByTrade));
    if (IsInTalismanSet(*item) || IsInTalismanSet(*there))
        return Tell(InterfaceText(inSet));
    // A split may not cross the border of the extra bag in either direction; with both ends inside
    // it, or both outside, it passes.
    if (split && from.IsIn(ItemLocation::ExtraBag) != to.IsIn(ItemLocation::ExtraBag))
        return Tell(NotifyText(splitsInPlace));
    // Storage trades only with carried places. Storage to storage passes because the kinds are
    // equal, while storage to quick bar or extra bag is turned away and must go in two steps.
    const bool isStored = from.IsIn(ItemLocation::Storage) || to.IsIn(ItemLocation::Storage);
    if (isStored && from.GetKind() != to.GetKind() && !from.IsIn(ItemLocation::Carried) &&
        !to.IsIn(ItemLocation::Carried))
        return Tell(NotifyText(throughTheBag));
    if ((from.IsWorn() || to.IsWorn()) && self->GetStatus().Test(cltCharStatus::Battleground))
        return Tell(NotifyText(notNow));
    // Either end may be a worn slot of a mercenary, so taking off is checked like putting on. The
    // trainee's place is left out before GetSol is asked, and a place without a mercenary passes.
    for (const ItemLocation* const where : { &from, &to })
    {
        constexpr int32_t notHis = 3175, timeIsOver = 1191;
        const bool isOfMember = where->IsWorn() && where->place != CFSolEquipInven::kTrainee;
        const cltSolInfo* const member = isOfMember ? FindOwnPerson()->GetSol(where->place) : nullptr;
        if (member && IsLent(*member))
            return Tell(NotifyText(notHis));
        if (member && !member->IsPeriodActive())
            return Tell(NotifyText(timeIsOver));
    }

    // Moving 5 onto 10 of the same ungraded item is a plain move if 15 fits in a stack; onto a
    // different item it is an exchange.
    const bool exchange = !there->IsEmpty() && !Stacks(*item, *there);
    // In an exchange the other item lands where this one came from. If that is a worn slot, it
    // must be wearable there too, or taking something off could put an unfit item on.
    if ((to.IsWorn() && !CanWear(*item, to)) || (exchange && from.IsWorn() && !CanWear(*there, from)))
        return;
    pclLogic->GetItemManager().PlayItemActionSound(item->unique, 2);
    // A split of a single item has nothing to divide, so it goes out as an ordinary move with an
    // empty stack.
    PushMove(
        MoveKind(from, to, exchange), from, to, *item, split && item->count > 1 ? PickedItem::At(from) : PickedItem());
    // Reached only when a request was pushed; a refused move leaves the selection as it was.
    ClearSelection();
}

// By class and item, the best first. The server only moves single items: it is asked for one exchange after another.
void cltItemSlotController::SortBag()
{
    constexpr int32_t end = 105;
    const cltItemManagerClient& items = pclLogic->GetItemManager();
    // Runs parallel to slots: bag[i] is the item now in slots[i]. Held slots are in neither, so
    // with slot 51 held the list goes from 50 to 52 and the sort steps over it. Empty slots are
    // included, as they are places to move into.
    std::vector<cltItem> bag;
    std::vector<int16_t> slots; // what a trade or a set of talismans holds stays where it is
    for (int16_t slot = kBagStart; slot < end; slot++)
    {
        const ItemLocation where = ItemLocation::Make(0, 0, slot, 0);
        const cltItem* const item = FindItem(where);
        if (!item || IsItemHeld(where) || IsInTalismanSet(*item))
            continue;
        bag.push_back(*item);
        slots.push_back(slot);
    }
    // Smallest comes first. false sorts before true, so empty slots go to the end; grade and count
    // are negated to put the higher ones first.
    const auto order = [&](const cltItem& item)
    { return std::tuple(item.IsEmpty(), items.GetItemTypeIndex(item.unique), item.unique, -item.grade, -item.count); };
    // A selection sort, chosen to suit the requests: each position is settled by at most one. For
    // [empty, B, A] with A before B, A moves from the third slot to the first, giving [A, B,
    // empty], and the other positions need nothing.
    for (auto place = bag.begin(); place != bag.end(); ++place)
    {
        const auto first = std::ranges::min_element(place, bag.end(), {}, order);
        // Covers both an item already in place and one equal to it in every sort key; exchanging
        // equals would cost a request and change nothing in the order.
        if (order(*first) == order(*place))
            continue;
        const auto at = [&](auto item) { return ItemLocation::Make(0, 0, slots[size_t(item - bag.begin())], 0); };
        // An empty target needs a move, an occupied one an exchange, so stacks are not merged by
        // sorting.
        PushMove(place->IsEmpty() ? ItemRequest::kMove : ItemRequest::kExchange, at(first), at(place), *first);
        // Keeps the local copy in step with what was just asked for, because the next request is
        // worked out as if this one had been carried out. It must follow PushMove, which still
        // needs the item at its old position.
        std::iter_swap(first, place);
    }
}

// --- Dropping --------------------------------------------------------------------------------------------------------

// Tells why, if not.
static bool CanDrop(const ItemLocation& where, const cltItem& item)
{
    // The first reason that fits is the only one told. DropItem and Discard share this test, so
    // both refuse the same things.
    constexpr int32_t heldByTrade = 1114, worn = 2981, stored = 3175, inSet = 7176;
    if (IsItemHeld(where))
        Tell(NotifyText(heldByTrade));
    else if (where.IsWorn())
        Tell(NotifyText(worn));
    else if (where.IsIn(ItemLocation::Storage))
        Tell(NotifyText(stored));
    else if (IsInTalismanSet(item))
        Tell(InterfaceText(inSet));
    else
        return true;
    return false;
}

// Only the thing that was asked about: the game has gone on since.
static void PushDrop(const PickedItem& thing)
{
    // If the thing is gone, nothing is sent and nothing is said. The list has a storage entry
    // because KindAt needs one for each kind of place, although CanDrop turns stored items away
    // before this.
    if (thing.IsThere())
        pclClient->GetItemRequests().Push(
            { .kind = KindAt(thing.Where(),
                  { ItemRequest::kDrop, ItemRequest::kQuickDrop, ItemRequest::kExtraDrop, ItemRequest::kStorageDrop }),
                .thing = thing });
}

static constexpr int32_t kDropTitle = 473, kDropText = 1078;

// Asks about the whole stack. While the marble choice is open the call does nothing, without a
// message.
void cltItemSlotController::DropItem(const PickedItem& thing)
{
    const cltItem* const item = thing.Find();
    if (IsDialogShown(CFSolSelectMarble::kId) || !item || !CanDrop(thing.Where(), *item))
        return;
    const auto question = MessageBoxText(kDropText).With(u"itemname", FullName(*item), u"$itemnum", item->count);
    // Fixes the count at the moment of asking, so the drop covers the number the question named.
    const PickedItem all = thing.Take(item->count);
    dialog.AskAbout(
        MessageBoxText(kDropTitle), question, [all] { PushDrop(all); }, all);
    // Does not wait for the answer; the closure has its own copy and needs no selection.
    ClearSelection();
}

// Puts all marked things into one question. Those that CanDrop refuses are told about one by one
// and left out, and the rest still go ahead.
void cltItemSlotController::Discard()
{
    std::u16string names;
    int32_t count = 0;
    std::vector<PickedItem> things;
    for (const PickedItem& thing : marked)
        if (const cltItem* const item = thing.Find(); item && CanDrop(thing.Where(), *item))
        {
            names += (names.empty() ? u"" : u", ") + FullName(*item);
            // One sum over all stacks: 3 of one item and 2 of another show both names and the
            // number 5.
            count += item->count;
            things.push_back(thing.Take(item->count));
        }
    // With nothing left to drop no question comes up, and the marks stay.
    if (names.empty())
        return;
    const auto question = MessageBoxText(kDropText).With(u"itemname", names, u"$itemnum", count);
    // The things are captured by value because marked is emptied on the next line, whatever the
    // answer will be. Marks on refused things go with it.
    dialog.Ask(MessageBoxText(kDropTitle), question.c_str(), [things] { std::ranges::for_each(things, PushDrop); });
    marked.clear();
}

// --- Using -----------------------------------------------------------------------------------------------------------

// What a kit needs besides itself.
static bool HasMaterialsOf(const cltItemInfo& kit)
{
    // Entries for which GetMaterial returns false are skipped, so a kit without materials passes.
    int32_t unique = 0, count = 0;
    for (int32_t i = 0; i < cltItemInfo::kMaterials; i++)
        if (kit.GetMaterial(i, &unique, &count) && FindOwnPerson()->CountMasterItems(int16_t(unique), 0) < count)
            return false;
    return true;
}

// The number alone is not enough: both users of it also demand the class Gem.
static constexpr int32_t kMarbleWithChoice = 382;

// What makes a mercenary grow is for the player's own.
static bool IsForOwnOnly(const cltItemInfo& info)
{
    constexpr int32_t points = 1, skillPoints = 53, level = 142, experience = 145;
    const int32_t kind = info.GetKind();
    return kind == points || kind == skillPoints || kind == level || kind == experience;
}

// … where the player chooses; only then is it taken out of the bag.
static bool OpensWindow(const cltItemInfo& info)
{
    constexpr int32_t magicStone = 210, otherMagicStone = 220, cube = 221, package = 238, threeDraws = 314;
    const int32_t kind = info.GetKind();
    return kind == magicStone || kind == otherMagicStone || kind == cube || kind == package || kind == threeDraws ||
           (info.GetClass() == ItemClass::Gem && kind == kMarbleWithChoice);
}

// True means that the use ends here, not always that a reason was shown: it is also the silent
// result when the player or item data cannot be found, when the interface holds things, or when
// the fishing dialog takes the item. UseItemOn relies on the check for item data, as it later uses
// that data without testing it.
bool cltItemSlotController::IsUseRefused(const ItemLocation& where, const cltItem& item, int32_t member) const
{
    constexpr int32_t hunting = 3136, heldByTrade = 1114, notYet = 3094, notHisHouse = 1821, partsMissing = 343,
                      busy = 344, takeOutFirst = 946, notHis = 3177;
    constexpr int16_t failed = 3;
    cltCharClient* const self = FindOwnChar();
    cltPersonInfoChild* const person = FindOwnPerson();
    const cltItemInfo* const info = FindItemInfo(item);
    if (!self || !person || !info || pclClient->GetDUIManager().IsHeld(Holds::Things))
        return true;
    const auto* const equipment = pclClient->GetDialog<CFSolEquipInven>();
    // May be null when there is no such mercenary; the test for lent ones is then skipped.
    const cltSolInfo* const user = person->GetSol(member);
    cltServerResponseValue reason;
    // The order counts. TakeFromBag comes after the tests for place and trade, so a held item is
    // not offered to the fishing dialog, and before the use conditions, so an item offered there
    // need not be usable by the member.
    if (where.IsIn(ItemLocation::Storage) || (!where.IsIn(ItemLocation::Carried) && OpensWindow(*info)))
        Tell(NotifyText(takeOutFirst));
    else if (equipment && equipment->IsTraineeShown())
        Tell(NotifyText(hunting));
    else if (user && IsLent(*user) && IsForOwnOnly(*info))
        Tell(NotifyText(notHis));
    else if (IsItemHeld(where))
        Tell(NotifyText(heldByTrade));
    else if (CFFishDlg::TakeFromBag(PickedItem::At(where)))
        return true;
    else if (!person->CheckItemUse(kOwnSlot, where.position, member, item, reason, true))
        Refuse(reason, member);
    else if (!self->IsCooldownOver(item.unique, info->GetRestTime()))
    {
        // There is no reason value here for Refuse to show, so message and sound are given
        // separately.
        Tell(NotifyText(notYet));
        pclClient->QueueEffectSound(failed);
    }
    else if (info->GetClass() == ItemClass::HouseMyHome && pclClient->GetHousingManager().IsInside() &&
             !pclClient->GetHousingManager().IsOwnedByPlayer())
        Tell(NotifyText(notHisHouse));
    else if (info->GetClass() == ItemClass::Kit && !HasMaterialsOf(*info))
        Tell(NotifyText(partsMissing));
    else if (info->GetClass() == ItemClass::Kit && !person->GetCraftJob().IsEmpty())
        Tell(NotifyText(busy));
    else
        return false;
    return true;
}

// These text numbers also steer the code: kAboutLasting picks the items that get a special dialog
// for returning players, and kLowersLevels is replaced by one of the other two when such an effect
// is already in force.
static constexpr int32_t kAboutLasting = 630, kLowersLevels = 1501, kLowersThemLonger = 1502, kLowersThemInstead = 1503;

// Whatever lasts, or cannot be taken back, is asked for; food and potions are not. 0: no question.
static int32_t FindQuestion(const cltItemInfo& info)
{
    struct Question
    {
        int32_t first, last; // use kinds
        int32_t text;
    };
    // Both ends of a range are included: kind 80 falls in 78 to 87 and gives 117, while kind 88 is
    // in no range and gives 0. The ranges do not overlap, so their order does not matter.
    static constexpr Question byKind[] = { { 16, 16, 375 }, { 17, 17, 376 }, { 18, 18, 629 }, { 19, 19, 377 },
        { 20, 21, 378 }, { 44, 44, 630 }, { 45, 45, 819 }, { 46, 46, 820 }, { 47, 47, 873 }, { 52, 52, 633 },
        { 64, 64, 630 }, { 71, 71, 882 }, { 72, 73, 117 }, { 74, 74, 630 }, { 76, 76, 117 }, { 78, 87, 117 },
        { 89, 90, 117 }, { 100, 100, 630 }, { 106, 111, 117 }, { 112, 112, 630 }, { 113, 113, 873 }, { 124, 124, 630 },
        { 127, 127, 1239 }, { 135, 137, 117 }, { 142, 142, 1295 }, { 145, 145, 1290 }, { 146, 146, 117 },
        { 152, 154, 630 }, { 155, 155, 1389 }, { 236, 236, 1149 }, { 304, 304, 1358 }, { 326, 326, 1392 },
        { 328, 328, 117 }, { 331, 331, 1399 }, { 371, 374, kLowersLevels }, { 385, 386, 117 }, { 387, 387, 630 },
        { 390, 390, 1524 }, { 392, 392, 630 }, { 397, 400, 630 }, { 411, 416, 630 }, { 422, 422, 117 },
        { 426, 435, 377 }, { 459, 461, 1524 }, { 462, 462, 1580 }, { 463, 463, 1581 }, { 464, 464, 1582 } };
    static constexpr Question byClass[] = { { 39, 39, 1142 }, { 44, 44, 262 }, { 45, 45, 374 }, { 66, 66, 1028 } };

    const auto find = [](std::span<const Question> questions, int32_t number)
    {
        const auto found =
            std::ranges::find_if(questions, [=](auto& entry) { return entry.first <= number && number <= entry.last; });
        return found == questions.end() ? 0 : found->text;
    };
    // The class wins over the use kind: an item of class 45 gets text 374 whatever its kind.
    const int32_t text = find(byClass, int32_t(info.GetClass()));
    return text ? text : find(byKind, info.GetKind());
}

// What lowers the level that things ask for gives way to another of its sort, or goes on for longer.
static int32_t FindLevelLowering() // the thing that does so now; 0: none
{
    constexpr int32_t group = 4;
    const cltPersonInfoChild* const person = FindOwnPerson();
    const int32_t buff = person ? person->GetBuffs().GetGroupSlot(group) : BuffEntry::kNone;
    // The test for kNone must come first, as it also covers a null person.
    return buff != BuffEntry::kNone && person->HasBuff(buff)
               ? pclLogic->GetCharManager().GetBuffKinds().GetItemUnique(buff)
               : 0;
}

// An empty result means that no question is needed, and UseItemOn then uses the item at once. The
// item data must exist; IsUseRefused has seen to that.
std::u16string cltItemSlotController::MakeUseQuestion(const cltItem& item, int32_t member) const
{
    const cltItemInfo& info = *FindItemInfo({ item.unique });
    int32_t text = FindQuestion(info);
    const std::u16string name = FullName(item);
    std::u16string product = ItemName({ info.GetLinkedItem() });
    // Kind 372 gives kLowersLevels. If the same item is in force the text becomes
    // kLowersThemLonger, if another is, kLowersThemInstead, and product then names the one in
    // force instead of the linked item. With nothing in force both stay as they were.
    if (const int32_t inForce = text == kLowersLevels ? FindLevelLowering() : 0; inForce > 0)
    {
        text = inForce == item.unique ? kLowersThemLonger : kLowersThemInstead;
        product = ItemName({ inForce });
    }
    constexpr int32_t unpacksInto = 1068;
    constexpr int32_t challenge = 314; // has a window that asks
    if (info.GetClass() == ItemClass::Pack && info.GetKind() == challenge)
        return {};
    // A kit keeps what it makes in its own fields: variant is the item number of the product and
    // subValue the amount.
    if (info.GetClass() == ItemClass::Kit)
        return MessageBoxText(text).With(
            u"proudctkit", name, u"itemname", ItemName({ item.variant }), u"$itemnum", item.subValue);
    // A pack without a linked item falls through to the question found by class or kind.
    if (info.GetClass() == ItemClass::Pack && !product.empty())
        return MessageBoxText(unpacksInto).With(u"Itemname", product, u"itemname", product);
    // The period is divided by 24 in whole numbers, so 168 shows as 7 and 36 as 1. The member
    // index counts from 0 but is shown from 1.
    return text ? MessageBoxText(text).With(u"itemname2", product, u"proudctkit", product, u"itemname", name,
                      u"Itemname", name, u"$useday", info.defaultPeriod / 24, u"$level", SummonLevelOf(item, info),
                      u"solname", FindKindName(info.GetSummonKind()), u"$itemnum", item.count, u"$slot", member + 1)
                : std::u16string();
}

static constexpr int32_t kGivesUpBingo = 331;

// Goes by use kind alone, unlike the question text, where the class comes first.
static TextId TitleOfQuestion(int32_t useKind)
{
    constexpr int32_t usual = 1, ofMercenaries = 1240, ofKind236 = 1148, ofBingo = 6013;
    switch (useKind)
    {
        case 127:
        case 142:
        case 155:
        case 422: return MessageBoxText(ofMercenaries);
        case 236: return MessageBoxText(ofKind236);
        case kGivesUpBingo: return InterfaceText(ofBingo);
        default: return MessageBoxText(usual);
    }
}

// The target is whichever squad member is selected at the time of the call; a later change of
// selection does not redirect the use.
void cltItemSlotController::UseItem(const PickedItem& thing)
{
    UseItemOn(thing, pclClient->GetSquadSelection().GetSelected());
}

void cltItemSlotController::UseSlot(View view, int32_t position)
{
    for (const Slots& slots : views)
        if (slots.view == view)
            UseItem(PickedItem::At(Where(slots, position)));
}

// Refusals come first, then the special windows, then the question. The closure is the one path to
// the request, whether it runs at once, after the question or from the returning player's dialog.
void cltItemSlotController::UseItemOn(const PickedItem& thing, int32_t member)
{
    const cltItem* const item = thing.Find();
    if (!item || IsUseRefused(thing.Where(), *item, member))
        return;
    const PickedMember whom = PickedMember::InSquad(member);
    const auto use = [thing, whom]
    {
        const int32_t unique = thing.GetUnique();
        // The item may have been moved or the member dismissed since the question was put; the use
        // is then dropped silently, before sound, request or cooldown.
        if (!thing.IsThere() || !whom.IsThere())
            return;
        pclLogic->GetItemManager().PlayItemActionSound(unique, 4);
        const cltItemInfo& used = *FindItemInfo({ unique });
        if (const ClassChange* const change = FindClassChange(used.GetKind());
            change && used.GetClass() == ItemClass::Crystal)
            RequestClassChange(*change, whom);
        // Giving up the bingo has a request of its own; returning here skips both the ordinary use
        // request and the cooldown.
        if (FindItemInfo({ unique })->GetKind() == kGivesUpBingo)
            return pclClient->GetDailyBingo().RequestMissionGiveUp(thing);
        pclClient->GetItemRequests().Push(
            { .kind = KindAt(thing.Where(),
                  { ItemRequest::kUse, ItemRequest::kQuickUse, ItemRequest::kExtraUse, ItemRequest::kUse }),
                .thing = thing,
                .whom = whom });
        // The cooldown starts with the request, not with the server's answer, so IsUseRefused
        // blocks a quick second use. The test for a positive rest also keeps a negative one from
        // turning huge in the cast to unsigned.
        if (const int32_t rest = FindItemInfo({ unique })->GetRestTime(); rest > 0)
        {
            FindOwnChar()->AddCooldown(unique);
            CFSolInvenAllDlg::StartCoolDown(unique, uint32_t(rest));
        }
    };
    // The choice window takes over entirely: it gets the item number and the kinds to choose from,
    // and the closure is not run. If the window cannot be opened, nothing is used.
    if (const cltItemInfo& info = *FindItemInfo({ item->unique });
        info.GetClass() == ItemClass::Gem && info.GetKind() == kMarbleWithChoice)
    {
        if (auto* const choice = pclClient->GetOrOpenDialog<CFSolSelectMarble>())
            choice->OpenFor(item->unique, info.summonKinds);
        return;
    }
    constexpr int32_t noBingo = 3198;
    // Checked before asking, so that a player without a card is not made to confirm something that
    // cannot be done.
    if (FindItemInfo({ item->unique })->GetKind() == kGivesUpBingo && !pclClient->GetDailyBingo().HasCard())
        return Tell(NotifyText(noBingo));
    constexpr int32_t hasReturned = 1;
    // Applies to the items whose question is text 630, such as kind 44 when its class has no
    // question of its own. The dialog receives the same closure, so the item and member are looked
    // up again there too.
    if (FindQuestion(*FindItemInfo({ item->unique })) == kAboutLasting &&
        FindOwnChar()->GetReturningUser() == hasReturned)
    {
        if (auto* const choice = pclClient->GetOrOpenDialog<CFReturnUserSelectDlg>())
            choice->AskFor(dialog, use);
        return;
    }
    if (const std::u16string question = MakeUseQuestion(*item, member); !question.empty())
        dialog.AskAbout(TitleOfQuestion(FindItemInfo({ item->unique })->GetKind()), question, use, thing, whom);
    else
        use();
}
