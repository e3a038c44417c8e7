// What the enchant and strengthen dialogs may put together: mirrors of the server's rules, which fill the slots of a
// dialog or say why not.
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/event/EventRates.h"
#include "game/event/cltEventEnchantItemList.h"
#include "game/event/cltEventSwitchTable.h"
#include "game/item/EnchantRateTable.h"
#include "game/item/ItemLocation.h"
#include "game/item/RideTable.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>
#include <functional>

// The value 5 has no name here; CheckStrengthen and CheckStrengthenMaterial both turn it away
// explicitly, before they choose materials.
enum Mode : int32_t
{
    kEnchant = 0, // with a second item of the same kind
    kStrengthen = 1,
    kSpecial = 2,
    kSpecialSafe = 3,
    kEvent = 4,
    kTalismanMode = 6,
    kRideMode = 7,
};

// The answers of the checks below. The searches accept an entry on kFine alone, so a new reason
// for refusal needs no change in them.
enum Refusal : int32_t
{
    kFine = 0,
    kNoItem = 1,
    kNoGrade = 3,
    kNoPartner = 4,
    kNoMaterial = 5,
    kWrongItem = 6,
    kWrongGrade = 7,
    kNotTradeable = 8,
    kTooFew = 9,
    kNotUsable = 10,
    kCraftedItem = 11,
    kNotUsableHere = 12,
    kNotPermitted = 13,
    kNoRule = 14,
    kNoRideRule = 15,
    kMarked = 16,
};

// While the event runs, a part of the materials is enough.
static int32_t LowerForEvent(int32_t count)
{
    // The count comes back unchanged when there is no own person or the event is off for his
    // level. ListNeeds applies this to the two special modes and to no others.
    constexpr int32_t kCheaperStrengthening = 1;
    const cltPersonInfoChild* const own = FindOwnPerson();
    if (!own || !pclClient->GetEventSwitches().IsEventOn(kCheaperStrengthening, own->GetLevel()))
        return count;
    return pclClient->GetEnhancedStones().Apply(count);
}

// Copies the item together with where it lies. A missing member, item info or record leaves the
// entry as constructed, which callers recognise by item.IsEmpty().
static ItemEntry MakeEntry(const cltPersonInfoChild& person, int32_t place, int32_t slot)
{
    ItemEntry entry;
    const cltSolInfo* const member = person.GetSol(place);
    const cltPItemInfo* const items = member ? member->GetItemInfo() : nullptr;
    if (const cltItem* const item = items ? items->GetRecord(slot) : nullptr)
    {
        entry.member = uint8_t(place);
        entry.solId = uint64_t(member->GetSolId());
        entry.slot = int16_t(slot);
        entry.item = *item;
    }
    return entry;
}

// Each carried item that fits, the master's first, until one satisfies.
static ItemEntry FindCarried(
    const std::function<bool(const cltItem&)>& fits, const std::function<bool(const ItemEntry&)>& satisfies)
{
    // Two tests keep the search cheap: fits looks at the bare item, and only what passes is copied
    // into an entry for satisfies, which may run a full check. If nothing satisfies, a default
    // entry is returned.
    const cltPersonInfoChild* const own = FindOwnPerson();
    for (int32_t place = 0; own && place < cltPersonInfo::kSquad; place++)
    {
        const cltPItemInfo* const items = own->GetSol(place)->GetItemInfo();
        // Starting at kWornSlots leaves out what the member is wearing, so worn items are never
        // offered as partner or material.
        for (int32_t slot = cltPItemInfo::kWornSlots; items && slot < items->GetCount(); slot++)
        {
            const cltItem& item = *items->GetRecord(slot);
            if (item.unique <= 0 || !fits(item))
                continue;
            if (const ItemEntry entry = MakeEntry(*own, place, slot); satisfies(entry))
                return entry;
        }
    }
    return {};
}

// Member and slot decide, not the content: two equal items in different slots are different
// places. The partner searches need this so that an item is not paired with itself.
static bool IsSamePlace(const ItemEntry& a, const ItemEntry& b) { return a.member == b.member && a.slot == b.slot; }

// The materials that the mode takes for the item, and how many of each; a count of -1 follows from the item alone.
struct Need
{
    // The extra pair is filled in ride mode alone; the other modes leave it as constructed.
    int32_t unique = 0;
    int32_t count = -1;
    RideTable::Pair extra;
};

// Appends to needs, which callers pass in empty. The result and the list must be read together:
// false with a filled list means that materials exist but no rule covers this step, and false with
// an empty list means that there are none. CheckStrengthen gives a different refusal for each.
static bool ListNeeds(const cltItemManagerClient& items, const cltItem& target, int32_t mode, std::vector<Need>& needs)
{
    int32_t uniques[cltItemManagerCommon::kMaxMaterials] = {};
    // The step counts from the plain grade, so an item of plain grade has step 0.
    const int32_t max = int32_t(std::size(uniques)), step = target.grade - cltItem::kPlainGrade;
    const cltItemInfo* const info = items.GetItemInfo(target);
    const int32_t rule = info ? info->GetRuleNumber() : 0;
    // Takes its materials from uniques, which the call in the argument has filled by the time add
    // runs. The count stays at -1 until a mode sets it.
    const auto add = [&](int32_t count)
    {
        for (int32_t i = 0; i < count; i++)
            needs.push_back({ uniques[i], -1, {} });
    };
    switch (mode)
    {
        case kEnchant: add(items.GetLevelMaterialsB(target.unique, max, uniques)); return true;
        case kStrengthen: add(items.GetLevelMaterialsC(target.unique, max, uniques)); return true;
        case kSpecial:
        case kSpecialSafe:
        {
            add(items.GetSpecialStrengthenValue(mode == kSpecialSafe, target.unique, uniques));
            std::vector<int32_t> counts(needs.size());
            // The rates are asked for after the materials are listed, since the span and the
            // counts take their size from needs. A rule number below 1 fails without a look at the
            // table.
            if (rule < 1 || !items.GetSpecialStrengthen().GetRates(
                                mode == kSpecialSafe, step, rule, std::span(uniques, needs.size()), counts.data()))
                return false;
            for (size_t i = 0; i < needs.size(); i++)
                needs[i].count = LowerForEvent(counts[i]);
            return true;
        }
        case kEvent:
        {
            const cltEventEnchantItemList& upgrades = pclClient->GetEventEnchantItems();
            std::vector<cltEventEnchantItemList::Stone> stones;
            upgrades.CollectStones(target.unique, stones);
            // Stones are looked up for the step to be reached: an item of plain grade asks with 1.
            for (const auto& stone : stones)
                needs.push_back({ stone.values[0], upgrades.GetStoneEntry(stone.key, step + 1), {} });
            return true;
        }
        case kTalismanMode:
            // Talismans have a single need, whose count is the number that GetSpecialEnchantKind
            // returns.
            needs.push_back(
                { items.GetLinkedItemIfCarried(target.unique), items.GetSpecialEnchantKind(target.unique), {} });
            return true;
        case kRideMode:
        {
            add(items.GetRideTableValue(target.unique, uniques));
            std::vector<int32_t> counts(needs.size());
            std::vector<RideTable::Pair> extras(needs.size());
            if (rule < 1 || !items.GetRideTable().FindStrengthen(
                                step, rule, std::span(uniques, needs.size()), counts.data(), extras.data()))
                return false;
            // Whole entries are replaced here, because ride mode brings counts and extra pairs as
            // well as materials.
            for (size_t i = 0; i < needs.size(); i++)
                needs[i] = { uniques[i], counts[i], extras[i] };
            return true;
        }
        default: return false;
    }
}

// The order of the tests decides which reason is given. The Graded flag is tested on the candidate
// alone, which is enough because both must have the same unique. That the first item is not a
// crafted one is checked by CheckStrengthen.
int32_t cltItemManagerClient::CheckEnchantPair(const ItemEntry& first, const ItemEntry& candidate, int32_t)
{
    if (!HasItemTypeFlag(candidate.item.unique, cltItemTypeInfo::Graded))
        return kNoGrade;
    if (first.item.unique != candidate.item.unique)
        return kWrongItem;
    if (first.item.grade != candidate.item.grade)
        return kWrongGrade;
    return candidate.item.state == cltItem::Crafted ? kCraftedItem : kFine;
}

// Both must be talismans of equal quality, though not the same item; being tradeable is asked of
// the candidate alone, not of the first.
int32_t cltItemManagerClient::CheckTalismanPair(const ItemEntry& first, const ItemEntry& candidate, int32_t)
{
    const cltItemInfo* const a = GetItemInfo(first.item);
    const cltItemInfo* const b = GetItemInfo(candidate.item);
    if (!a || !b)
        return kFine;
    const cltPersonInfoChild* const own = FindOwnPerson();
    if (own && MakeEntry(*own, 0, candidate.slot).item.clientMark == 1)
        return kMarked;
    if (a->GetClass() != ItemClass::Talisman || b->GetClass() != ItemClass::Talisman)
        return kNoGrade;
    if (a->GetQuality() != b->GetQuality())
        return kWrongGrade;
    return b->HasFlag(cltItemInfo::Tradeable) ? kFine : kNotTradeable;
}

// The unique is compared first as a cheap filter; grade and state are left to CheckEnchantPair.
ItemEntry cltItemManagerClient::FindEnchantPartner(const ItemEntry& entry, int32_t word)
{
    return FindCarried([&](const cltItem& item) { return item.unique == entry.item.unique; },
        [&](const ItemEntry& other)
        { return !IsSamePlace(other, entry) && CheckEnchantPair(entry, other, word) == kFine; });
}

ItemEntry cltItemManagerClient::FindTalismanPartner(const ItemEntry& entry, int32_t word)
{
    // The filter goes by class instead of unique, because two different talismans can make a pair.
    const ItemClass itemClass = GetItemTypeIndex(entry.item.unique);
    return FindCarried([&](const cltItem& item) { return GetItemTypeIndex(item.unique) == itemClass; },
        [&](const ItemEntry& other)
        { return !IsSamePlace(other, entry) && CheckTalismanPair(entry, other, word) == kFine; });
}

// Judges one stack at a time; stacks are not added up, so a need of 10 is not met by two stacks of
// 6. Apart from talisman mode, success also records the material and its count in
// selectedMaterial, so this check is not free of side effects.
int32_t cltItemManagerClient::CheckStrengthenMaterial(const ItemEntry& target, const ItemEntry& material, int32_t mode)
{
    if (mode < kEnchant || mode > kRideMode || mode == 5)
        return kWrongItem;
    std::vector<Need> needs;
    if (!ListNeeds(*this, target.item, mode, needs))
        return kTooFew;
    const auto need = std::ranges::find(needs, material.item.unique, &Need::unique);
    if (mode == kEnchant || mode == kStrengthen)
    {
        // In these two modes the count follows from the grade of the target and not from the list.
        // It is tested before the kind, so a wrong item in too small a stack is refused as too
        // few.
        const int32_t count = GetGradeStep(&target.item);
        if (material.item.count < count)
            return kTooFew;
        if (need == needs.end())
            return kWrongItem;
        selectedMaterial = { need->unique, count, 0, 0 };
        return kFine;
    }
    if (mode == kTalismanMode)
        return need == needs.end() || material.item.count < need->count ? kTooFew : kFine;
    if (mode == kEvent && (need == needs.end() || material.item.count < need->count))
        return need == needs.end() ? kWrongItem : kTooFew;

    // A need with a count of 0 or -1 does not pass, since it gives no amount to take. With a count
    // of 3, a stack of 5 passes and a stack of 2 does not.
    if (need != needs.end() && need->count > 0 && material.item.count >= need->count)
    {
        selectedMaterial = { need->unique, need->count, need->extra.first, need->extra.second };
        return kFine;
    }
    // Here the refusal depends on earlier state: with a material already chosen the item counts as
    // wrong, without one as too few.
    return selectedMaterial.unique ? kWrongItem : kTooFew;
}

// Tries the needs in list order and returns the first stack that passes, so an earlier material
// wins over a later one even if both are carried.
ItemEntry cltItemManagerClient::FindStrengthenMaterial(const ItemEntry& target, int32_t mode, int32_t preferred)
{
    std::vector<Need> needs;
    if (!ListNeeds(*this, target.item, mode, needs))
        return {};
    for (const Need& need : needs)
    {
        // The preference counts in event mode alone; 0 means no preference.
        if (preferred && mode == kEvent && need.unique != preferred)
            continue;
        // Set before the search, because CheckStrengthenMaterial reads it to choose its refusal.
        // If nothing is found, it keeps the last material tried.
        selectedMaterial.unique = need.unique;
        const ItemEntry found = FindCarried([&](const cltItem& item) { return item.unique == need.unique; },
            [&](const ItemEntry& material) { return CheckStrengthenMaterial(target, material, mode) == kFine; });
        if (!found.item.IsEmpty())
            return found;
    }
    return {};
}

// Runs the tests from the item itself to its partner and then its material, and returns the first
// refusal. The slots in out are filled at the very end, so after a refusal they are empty, while
// selectedMaterial may already tell what would be needed.
int32_t cltItemManagerClient::CheckStrengthen(
    int32_t member, int32_t slot, int32_t, int32_t, ItemEntry (&out)[3], int32_t mode, int32_t preferred)
{
    constexpr int32_t kFirstUnruled = 680, kHighestGrade = 14, kElevenSteps = 11;
    // The counts are cleared but the unique of the previous choice is kept.
    selectedMaterial = { selectedMaterial.unique, 0, 0, 0 };
    std::ranges::fill(out, ItemEntry());

    const cltPersonInfoChild* const own = FindOwnPerson();
    const cltSolInfo* const sol = own ? own->GetSol(member) : nullptr;
    if (!sol || !sol->HasCharItem())
        return kNoItem;
    const ItemEntry target = MakeEntry(*own, member, slot);
    const cltItem& item = target.item;
    const cltItemInfo* const info = GetItemInfo(item);
    // Zero means usable. Of the other answers, 2 becomes kNotUsableHere and the rest become
    // kNotUsable.
    if (const int32_t use =
            own->CanUseItemOnChar(kOwnSlot, ItemLocation::Make(0, uint8_t(member), int16_t(slot), sol->GetSolId())))
        return use == 2 ? kNotUsableHere : kNotUsable;
    if (!info || pclLogic->GetLimitManager().IsStrengthLimited(item.unique, mode))
        return kNoItem;
    if (item.state == cltItem::Crafted)
        return kCraftedItem;
    // The bool is added to the highest grade as 0 or 1: grade 14 is accepted either way, grade 15
    // just when the rule is of the kind with eleven steps and the mode is not kEnchant.
    const bool oneMore = mode != kEnchant && GetSpecialStrengthen().GetKind(info->GetRuleNumber()) == kElevenSteps;
    if (item.grade < cltItem::kPlainGrade || item.grade > kHighestGrade + oneMore)
        return kWrongGrade;
    if (mode == kTalismanMode)
    {
        if (GetSetId(item.unique) < 1)
            return kWrongGrade;
        if (item.clientMark == 1)
            return kMarked;
    }
    if (mode == kRideMode && info->GetRuleNumber() < 1)
        return kNoRideRule;
    std::vector<Need> needs;
    if (mode < kEnchant || mode > kRideMode || mode == 5)
        return kNoMaterial;
    // An empty list means that no material exists for the item; a filled one means that its grade
    // has no rule.
    if (!ListNeeds(*this, item, mode, needs))
        return needs.empty() ? kNoMaterial : kWrongGrade;
    if (needs.empty())
        return kNoMaterial;
    const bool isCounted = mode == kSpecial || mode == kSpecialSafe || mode == kRideMode;
    // Takes the first need with a positive count. For kEnchant and kStrengthen the counts are
    // still -1, so nothing is found and the grade step is used below.
    const auto usual = std::ranges::find_if(needs, [](const Need& need) { return need.count > 0; });
    if (usual != needs.end())
        selectedMaterial.count = usual->count; // what it takes is told though the player lacks it
    else if (isCounted)
        return kWrongGrade; // nothing takes it further
    else if (mode == kEnchant || mode == kEnchant + 1)
        selectedMaterial.count = GetGradeStep(&item);
    if (mode == kEnchant && info->GetRuleNumber() >= kFirstUnruled)
        return kNoRule;

    ItemEntry partner;
    // The other modes need no second item, and their out[1] stays empty.
    if (mode == kEnchant || mode == kTalismanMode)
    {
        partner = mode == kEnchant ? FindEnchantPartner(target, 0) : FindTalismanPartner(target, 0);
        if (partner.item.IsEmpty())
            return kNoPartner;
    }
    const ItemEntry material = FindStrengthenMaterial(target, mode, preferred);
    if (material.item.IsEmpty())
        return mode == kTalismanMode ? kTooFew : kNoMaterial;
    // A rate of -1 stands for no entry for this group, step and material, and it can be looked up
    // only now that the material is known.
    if (mode == kEnchant && GetEnchantRates().GetRate(
                                info->GetEnchantGroup(), item.grade - cltItem::kPlainGrade, material.item.unique) == -1)
        return kWrongGrade;

    // The count set earlier was that of the first need. The material found may be another one: if
    // the first takes 5 and this one takes 3, the count has to become 3.
    const auto need = std::ranges::find(needs, material.item.unique, &Need::unique);
    selectedMaterial.unique = material.item.unique;
    selectedMaterial.count = need != needs.end() && need->count > 0 ? need->count : GetGradeStep(&item);
    out[0] = target;
    out[1] = partner;
    out[2] = material;
    return kFine;
}

// A material that is used from the bag finds the first item that it fits.
int32_t cltItemManagerClient::CheckStrengthenByList(const StrengthenRequest& request, ItemEntry (&out)[3])
{
    constexpr int32_t kEnchantStone = 201;
    const cltPersonInfoChild* const own = FindOwnPerson();
    const ItemEntry& asked = request.entries[0];
    const ItemEntry entry = own ? MakeEntry(*own, asked.member, asked.slot) : ItemEntry();
    const cltItemInfo* const info = GetItemInfo(entry.item);
    if (!info)
        return kNoItem;
    // Anything but kind 201 is itself the item to work on and goes straight to CheckStrengthen.
    if (info->GetKind() != kEnchantStone)
        return CheckStrengthen(asked.member, asked.slot, 0, 0, out, request.mode, request.preferred);

    int32_t uniques[kMaxMaterials];
    // Searches the master's bag alone, past the worn slots, which is why CheckStrengthen is called
    // with member 0.
    for (int32_t slot = cltPItemInfo::kWornSlots; slot < own->GetMaster().GetItemInfo()->GetCount(); slot++)
    {
        const cltItem& item = *own->GetMaster().GetItemInfo()->GetRecord(slot);
        const int32_t count = GetLevelMaterialsB(item.unique, kMaxMaterials, uniques);
        // The material list is compared first to spare items that cannot take this stone the full
        // check. Refusals are passed over, so the search goes on until an item succeeds; out is
        // then filled by that last call.
        if (std::find(uniques, uniques + count, entry.item.unique) != uniques + count &&
            CheckStrengthen(0, slot, 0, 0, out, request.mode, request.preferred) == kFine)
            return kFine;
    }
    return kNoItem;
}
