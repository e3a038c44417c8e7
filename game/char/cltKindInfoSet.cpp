/*
 * Looks up kinds of characters and rides by number, code or name, and answers who teaches a craft,
 * what a kind drops and which item types it can use. The constructor fills the arrays through
 * KindTableReader, and the lookups then index or search them. Drops come later: the server is
 * asked once, the answer is stored in the kind itself, and ForgetDrops discards it with the
 * connection. Numbers without a kind have null slots, so loops and callers must expect null.
 */
#include "game/char/cltKindInfoSet.h"

#include "core/Case.h"
#include "core/Format.h"
#include "engine/world/N3DCAnimDataFile.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/KindIndexHash.h"
#include "game/char/KindTableReader.h"
#include "game/common/ClassTypes.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/cltItemManagerClient.h"
#include "net/cltMsg.h"
#include "platform/CodePage.h"

#include <algorithm>

cltKindInfoSet::cltKindInfoSet()
{
    N3DCAnimDataFile models;
    models.Load("NChar3D/n3dcdata.dat");
    KindTableReader reader{ *this };
    reader.LoadKinds();
    reader.LoadCraftLists();
    reader.LoadImmunities();
    reader.LoadRides();
    reader.LoadAttackTable();
    reader.LoadModelData(models);
    reader.LoadSoundEvents();
    reader.LoadEtcInfo();
    reader.LoadOneLevelMercenaries();
    reader.LoadMonsters();
}

cltKindInfoSet::~cltKindInfoSet() = default;

// Inside 1..7999 an unused number still yields "NONAME"; null means only that the number is out of
// range.
const char16_t* cltKindInfoSet::GetKindName(int32_t kind) const
{
    if (kind < 1 || kind > kMaxKind)
        return nullptr;
    const cltKindInfo* const info = GetKindInfo(kind);
    return info ? info->name : u"NONAME";
}

// Out of range, `out` keeps what it held, so the caller should fill it beforehand.
void cltKindInfoSet::GetKindNameInto(char16_t* out, size_t capacity, int32_t kind) const
{
    if (const char16_t* const name = GetKindName(kind))
        CopyText(out, capacity, name);
}

const char* cltKindInfoSet::GetKindCode(int32_t kind) const
{
    const cltKindInfo* const info = GetKindInfo(kind);
    return info ? info->code : nullptr;
}

// Not every table leaves out the "KIND_" that all keys begin with.
template <class Text>
static Text WithoutPrefix(Text text, Text prefix)
{
    return text.starts_with(prefix) ? text.substr(prefix.size()) : text;
}

int32_t cltKindInfoSet::FindKindIndexByCode(const char* code) const
{
    // The keys carry no prefix, so "KIND_FOXF1" and "FOXF1" find the same kind. Null is searched
    // as empty text.
    const auto found = codes.find(std::string(WithoutPrefix<std::string_view>(code ? code : "", "KIND_")));
    return found == codes.end() ? 0 : found->second;
}

int32_t cltKindInfoSet::FindKindIndexByWideCode(const char16_t* code) const
{
    const auto text = WithoutPrefix<std::u16string_view>(code ? code : u"", u"KIND_");
    // The prefix goes first, so that it does not use up any of the 31 characters, which is what a
    // kind's code field holds beside its terminator.
    return FindKindIndexByCode(platform::ToCodePage(text.substr(0, 31)).c_str());
}

// Walks the slots in ascending order, so of several kinds with one name the lowest slot wins.
int32_t cltKindInfoSet::FindKindIndexByName(const char16_t* name) const
{
    if (name)
        for (const auto& kind : kinds)
            if (kind && EqualNoCase(kind->name, name))
                return kind->kind;
    return 0;
}

bool cltKindInfoSet::IsMasterKind(int32_t kind) const
{
    // Compares numbers only: whatever lies between the two ends counts as a master, so no other
    // kind may be numbered there.
    return kind >= KindIndexHash::FindIndex(u"KIND_MASTER1") && kind <= KindIndexHash::FindIndex(u"KIND_MASTER3");
}

bool cltKindInfoSet::IsNormalKind(int32_t kind) const
{
    const cltKindInfo* const info = GetKindInfo(kind);
    return info && kind > KindIndexHash::FindIndex(u"KIND_SYSTEM") &&
           !info->HasAtbFlag(KindFlag::MONSTER | KindFlag::SYSTEMNPC) && !IsMasterKind(kind);
}

// Unlike the search by name, this one heeds letter case and takes the code exactly as given.
int32_t cltKindInfoSet::FindRideIndexByCode(const char* code) const
{
    for (int32_t ride = 1; code && ride <= kMaxRide; ride++)
        if (const RideInfo* const info = GetSecondaryInfo(ride); info && std::string_view(info->code) == code)
            return ride;
    return 0;
}

int32_t cltKindInfoSet::GetRideKind(int32_t ride) const
{
    const RideInfo* const info = GetSecondaryInfo(ride);
    // The answer is the ride's `type`, not its `kind` field.
    return info ? info->type : 0;
}

// List 0 holds skills, list 1 groups. The first entry for the skill decides, and later ones are
// not looked at. A limit of 0 means no limit; otherwise the level must be below it: limit 5 passes
// level 4 but not 5.
static bool Teaches(const cltKindInfo* kind, int32_t list, int32_t skill, uint8_t level)
{
    if (!kind || !kind->HasAtbFlag(KindFlag::SYSTEMNPC))
        return false;
    const KindCraftList& crafts = kind->GetCraftList(list);
    for (int32_t i = 0; i < crafts.GetCount(); i++)
        if (crafts.GetEntry(i) == skill)
            return crafts.GetLimit(i) == 0 || crafts.GetLimit(i) > level;
    return false;
}

int32_t cltKindInfoSet::FindMakerKind(int32_t skill, uint8_t level) const
{
    // Teaches turns down null slots, so whatever is found can be dereferenced. The lowest slot
    // wins.
    const auto found = std::ranges::find_if(kinds, [&](auto& kind) { return Teaches(kind.get(), 0, skill, level); });
    return found == kinds.end() ? -1 : (*found)->kind;
}

int32_t cltKindInfoSet::FindCraftGroupMaster(int32_t group, uint8_t level) const
{
    const auto found = std::ranges::find_if(kinds, [&](auto& kind) { return Teaches(kind.get(), 1, group, level); });
    return found == kinds.end() ? -1 : (*found)->kind;
}

// Joins the names of all kinds that pass `test` with "/". `test` must refuse null, since the kind
// is dereferenced right after it. With no match, `out` gets empty text and the answer is false.
template <size_t N, class Kinds, class Test>
static bool JoinNames(char16_t (&out)[N], const Kinds& kinds, const cltKindInfoSet& set, Test test)
{
    std::u16string names;
    for (const auto& kind : kinds)
        if (test(kind.get()))
            names.append(names.empty() ? u"" : u"/").append(set.GetKindName(kind->GetKind()));
    CopyText(out, N, names);
    return !names.empty();
}

bool cltKindInfoSet::BuildMakerNames(int32_t skill, uint8_t level, char16_t (&out)[256]) const
{
    return JoinNames(out, kinds, *this, [&](const cltKindInfo* kind) { return Teaches(kind, 0, skill, level); });
}

bool cltKindInfoSet::BuildMakerNames2(int32_t group, uint8_t level, char16_t (&out)[24]) const
{
    return JoinNames(out, kinds, *this, [&](const cltKindInfo* kind) { return Teaches(kind, 1, group, level); });
}

// One request serves all kinds, so only the first call for a known kind sends it. Later calls
// create an empty set if none has been stored yet; a non-null answer therefore does not prove that
// the server has replied.
cltCharItemInfo* cltKindInfoSet::GetItemProbabilitySet(int32_t kind)
{
    constexpr uint16_t kRequest = 4600;
    cltKindInfo* const info = GetKindInfo(kind);
    if (!info)
        return nullptr;
    if (!dropsRequested)
    {
        dropsRequested = true;
        pclLogic->SendMsg(cltMsg(kRequest, 1));
        return nullptr;
    }
    if (!info->drops)
        info->drops = std::make_unique<cltCharItemInfo>();
    return info->drops.get();
}

void cltKindInfoSet::SetItemProbabilitySet(int32_t kind, const cltCharItemInfo& drops)
{
    // Replaces the old set, so pointers that GetItemProbabilitySet gave out for this kind must not
    // be used afterwards.
    if (cltKindInfo* const info = GetKindInfo(kind))
        info->drops = std::make_unique<cltCharItemInfo>(drops);
}

void cltKindInfoSet::ForgetDrops()
{
    // With the flag down, the next GetItemProbabilitySet asks the server again.
    dropsRequested = false;
    for (const auto& kind : kinds)
        if (kind)
            kind->drops.reset();
}

void cltKindInfoSet::CountInstance(int32_t kind)
{
    if (cltKindInfo* const info = GetKindInfo(kind))
        info->Count(cltKindInfo::CountNum);
}

// Variant 0 copies text 1 into `first` and leaves `second` alone; variant 1 copies text 2 into
// `first` and text 3 into `second`. When the answer is false, neither buffer has been written.
bool cltKindInfoSet::GetEquipTypeNames(
    const cltKindInfo* info, int32_t variant, char16_t (&first)[32], char16_t (&second)[32]) const
{
    const auto& types = pclLogic->GetAttackTypeInfoManager();
    if (!info || (variant != 0 && variant != 1))
        return false;
    const char16_t* const name = types.GetEquipTypeText(info->GetEquipType(), variant + 1);
    if (!name)
        return false;
    CopyText(first, std::size(first), name);
    if (variant == 1)
        CopyText(second, std::size(second), types.GetEquipTypeText(info->GetEquipType(), 3));
    return true;
}

// Each of the two flags adds a condition, and a type with both must meet both. A type with neither
// suits every known kind.
bool cltKindInfoSet::CanUseItemType(const cltKindInfo* info, ItemClass itemType) const
{
    const cltItemTypeInfo* const type =
        itemType > ItemClass::None ? pclLogic->GetItemManager().GetItemType(itemType) : nullptr;
    if (!info || !type)
        return false;
    char16_t first[32] = {}, second[32] = {};
    if (type->HasFlag(ItemTypeFlag::FirstEquipSlot) &&
        !(GetEquipTypeNames(info, 0, first, second) && std::u16string_view(type->GetCode()) == first))
        return false;
    // This check may overwrite `first`, which is harmless because the comparison with variant 0 is
    // already done.
    if (type->HasFlag(ItemTypeFlag::OtherWeaponNames) &&
        !(GetEquipTypeNames(info, 1, first, second) &&
            (std::u16string_view(type->GetCode()) == first || std::u16string_view(type->GetCode()) == second)))
        return false;
    return true;
}

bool IsKnightClassKind(const cltKindInfo* info)
{
    static constexpr const char16_t* kClasses[] = { u"CLS1_ARTHUR", u"CLS1_WHITEARTHUR", u"CLS1_BLACKARTHUR" };
    return std::ranges::any_of(kClasses, [=](const char16_t* name) { return IsOfClass(info, name); });
}
