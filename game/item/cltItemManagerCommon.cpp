/*
 * Holds the catalogue of item descriptions and item types and answers questions about them.
 * Descriptions sit in one list, and two tables lead from a unique, or a unique with its variant,
 * to a slot in it; slot 0 is kept empty, so an unknown item ends in a null pointer instead of a
 * special case. Most questions go from the unique to its description, on to its class, and from
 * there to the type record with its flags. LoadData has to run first, since it registers the
 * types, loads the items and creates the price table.
 */
#include "game/item/cltItemManagerCommon.h"

#include "base/ShowMessageBoxF.h"
#include "core/Case.h"
#include "game/char/cltKindInfoSet.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltCharItemInfo.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/AtlasStoneUseTable.h"
#include "game/item/EnchantRateTable.h"
#include "game/item/MarketPriceTable.h"
#include "game/item/MaterialRow.h"
#include "game/item/MonsterItemGroup.h"
#include "game/item/RideTable.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "game/item/StoryBookTable.h"
#include "game/item/WeaponChangeTable.h"

#include <algorithm>
#include <span>

// The list starts with one null entry, the slot 0 that means no item, and the slot tables start
// out as zeros that point to it. The price table is not made here, so the price methods test for
// it.
cltItemManagerCommon::cltItemManagerCommon()
    : items(1), slotOfUnique(kUniques), slotOfVariant(kUniques * kVariants), hasVariants(kUniques),
      dictionaries(new decltype(dictionaries)::element_type), storyBooks(std::make_unique<StoryBookTable>()),
      specialStrengthen(std::make_unique<SpecialStrengthenInfo>()), enchantRates(std::make_unique<EnchantRateTable>()),
      weaponChange(std::make_unique<WeaponChangeTable>()), stoneUse(std::make_unique<AtlasStoneUseTable>()),
      rideTable(std::make_unique<RideTable>())
{
}

// Defaulted here because deleting the tables needs their complete types, whose headers are
// included above.
cltItemManagerCommon::~cltItemManagerCommon() = default;

void cltItemManagerCommon::LoadData()
{
// Each entry of ItemClasses.inc expands to one AddItemType call, so a class is added there and not
// here.
#define ITEM_CLASS(number, name, keyword, flags, group, text) AddItemType(ItemClass::name, flags, group, keyword, text);
#include "game/item/ItemClasses.inc"
#undef ITEM_CLASS
    LoadItemTables();
    // Runs after the tables are loaded, so that the materials of an item can be looked up whatever
    // the order of loading. The test skips the null in slot 0.
    for (const auto& item : items)
        if (item)
            item->ParseMaterials(*this);
    priceTable = std::make_unique<MarketPriceTable>(*this);
    stoneUse->Load();
    LoadSmallTables();
}

int32_t cltItemManagerCommon::AddItemType(
    ItemClass itemClass, uint32_t flags, int32_t group, std::u16string_view code, int32_t textId)
{
    // The cast turns a negative class into a huge number, so one comparison covers both ends. A
    // class that is already registered is kept, and the second attempt returns 0.
    if (uint32_t(itemClass) >= kClasses || types[size_t(itemClass)])
        return 0;
    types[size_t(itemClass)] = std::make_unique<cltItemTypeInfo>(
        itemClass, ItemTypeFlag(flags), group, std::u16string(code), GetText_TextMgr(textId));
    return 1;
}

// Returns the slot of the item, or -1 if its numbers are out of range or the list is full. An item
// added again replaces the contents of its slot, so pointers handed out earlier stay valid but
// show the new data.
int32_t cltItemManagerCommon::AddItem(cltItemInfo info, bool byVariant, int32_t dictionarySlot)
{
    const int32_t unique = info.baseItem.unique, variant = info.baseItem.variant;
    if (unique < 1 || unique >= kUniques || variant < 0 || (byVariant && variant >= kVariants))
        return -1;
    // The overlap is reported but does not stop the registration. A registration mark of 1 for the
    // unique silences the message.
    if (const cltItemInfo* const existing = GetItemInfo({ unique, variant }))
        if (const auto mark = registrationMarks.find(unique); mark == registrationMarks.end() || mark->second != 1)
            ShowMessageBoxF(u"cltItemManagerCommon::AddItem() - redmine #28063 참조",
                u"Item unique overlap : UID = %d already_siType = %d new_sitype = %d", unique, existing->GetClass(),
                info.GetClass());

    char16_t subtypeName[64];
    info.subtypeName = GetSubtypeName(info.subtype, subtypeName) ? subtypeName : u"NOITEMSUBTYPE";
    if (info.name.empty())
        info.name = u"NONAMEITEM";
    // The index by kind may be out of date after this call, so it is dropped; FindItemInfoByKeys
    // builds it again when next asked.
    slotOfUse.clear();

    // Each unique owns a run of kVariants places: if kVariants were 10, unique 3 with variant 4
    // would be at 34. An item that is not by variant may carry a larger number, which is cut to
    // the last place so that it stays inside its own run.
    const size_t variantIndex = size_t(unique) * kVariants + size_t(std::min(variant, kVariants - 1));
    if (const int32_t slot = byVariant ? slotOfVariant[variantIndex] : slotOfUnique[size_t(unique)])
    {
        if (dictionarySlot > 0)
            ClearDictionarySlot(info.GetClass(), dictionarySlot);
        *items[size_t(slot)] = std::move(info);
        return slot;
    }
    if (items.size() >= size_t(kSlots))
        return -1;
    const auto slot = int16_t(items.size());
    items.push_back(std::make_unique<cltItemInfo>(std::move(info)));
    // The entry by unique is overwritten with each new variant, so a question without a variant is
    // answered with the one added last.
    slotOfUnique[size_t(unique)] = slotOfVariant[variantIndex] = slot;
    hasVariants[size_t(unique)] = byVariant;
    return slot;
}

// Returns 0 for what is not known, which is a valid index that holds null. The variant is ignored
// for items registered without variants: unique 7 with variant 3 then gives the same slot as
// unique 7 alone.
int32_t cltItemManagerCommon::GetItemIndex(ItemKind kind) const
{
    const auto& [unique, variant] = kind;
    if (unique < 1 || unique >= kUniques)
        return 0;
    if (variant == 0 || !hasVariants[size_t(unique)])
        return slotOfUnique[size_t(unique)];
    return variant > 0 && variant < kVariants ? slotOfVariant[size_t(unique * kVariants + variant)] : 0;
}

// The manager keeps ownership of the result, which is null for an unknown item because slot 0 is
// null.
cltItemInfo* cltItemManagerCommon::GetItemInfo(ItemKind kind) const { return items[size_t(GetItemIndex(kind))].get(); }

cltItemInfo* cltItemManagerCommon::GetItemInfoAt(int32_t slot) const
{
    return slot > 0 && size_t(slot) < items.size() ? items[size_t(slot)].get() : nullptr;
}

// The static empty string exists so that a reference can be returned for an unknown item too.
const std::u16string& cltItemManagerCommon::GetItemName(ItemKind kind) const
{
    static const std::u16string none;
    const auto* const info = GetItemInfo(kind);
    return info ? info->name : none;
}

// Returns false for an unknown item or if either target is null, and writes neither number in that
// case.
bool cltItemManagerCommon::GetItemIcon(ItemKind kind, int32_t* file, int32_t* index) const
{
    const auto* const info = file && index ? GetItemInfo(kind) : nullptr;
    if (!info)
        return false;
    *file = info->GetIconFile();
    *index = info->GetIconIndex();
    return true;
}

bool cltItemManagerCommon::GetItemIconOfItem(const cltItem* item, int32_t* file, int32_t* index) const
{
    if (!item)
        return false;
    // A Kit answers true with file and index left as the caller had them.
    if (GetItemTypeIndex(item->unique) == ItemClass::Kit)
        return true;
    return GetItemIcon(*item, file, index);
}

// Raises Unknown to None, so callers have one value for no class; this relies on Unknown being
// ordered below None. FindClassNumber keeps the two apart.
ItemClass cltItemManagerCommon::GetItemTypeIndex(int32_t unique) const
{
    return std::max(FindClassNumber(unique), ItemClass::None);
}

ItemClass cltItemManagerCommon::FindClassNumber(int32_t unique) const
{
    const auto* const info = GetItemInfo({ unique });
    return info ? info->GetClass() : ItemClass::Unknown;
}

cltItemTypeInfo* cltItemManagerCommon::GetItemType(ItemClass itemClass) const
{
    return uint32_t(itemClass) < kClasses ? types[size_t(itemClass)].get() : nullptr;
}

// Null for an unknown item and for class None, which makes the flag questions built on it answer
// no.
cltItemTypeInfo* cltItemManagerCommon::GetTypeRecordOfItem(int32_t unique) const
{
    const ItemClass itemClass = GetItemTypeIndex(unique);
    return itemClass > ItemClass::None ? GetItemType(itemClass) : nullptr;
}

ItemTypeFlag cltItemManagerCommon::GetItemTypeFlags(int32_t unique) const
{
    const auto* const type = GetTypeRecordOfItem(unique);
    return type ? type->GetFlags() : ItemTypeFlag{};
}

bool cltItemManagerCommon::HasItemTypeFlag(int32_t unique, ItemTypeFlag bits) const
{
    return HasAny(GetItemTypeFlags(unique), bits);
}

bool cltItemManagerCommon::HasItemInfoFlag(int32_t unique, ItemFlag bits) const
{
    const auto* const info = GetItemInfo({ unique });
    return info && HasAny(info->GetFlags(), bits);
}

// Reads the flags of the use condition, a different set from those of the item itself in
// HasItemInfoFlag.
bool cltItemManagerCommon::HasItemInfoFlag2(int32_t unique, UseFlag bits) const
{
    const auto* const info = GetItemInfo({ unique });
    return info && HasAny(info->GetCondition().flags, bits);
}

const char16_t* cltItemManagerCommon::GetItemTypeNameOfItem(int32_t unique) const
{
    const auto* const type = GetTypeRecordOfItem(unique);
    return type ? type->GetName() : nullptr;
}

// An item without a type record is answered with group 8.
int32_t cltItemManagerCommon::GetEquipKindOfItem(int32_t unique) const
{
    const auto* const type = GetTypeRecordOfItem(unique);
    return type ? type->GetGroup() : 8;
}

const char16_t* cltItemManagerCommon::GetShortTextIfFlag(int32_t unique, ItemTypeFlag typeBits) const
{
    // A flag can be set for a known item alone, so the info needs no test here.
    return HasItemTypeFlag(unique, typeBits) ? GetItemInfo({ unique })->GetShortText() : nullptr;
}

// An unknown item gives false. A known one must pass every test: not marked as without grade by
// noGrade, no Gem with a jewel mark, no Graded type and no Timed flag.
bool cltItemManagerCommon::IsWithoutGrade(int32_t unique) const
{
    const auto* const info = GetItemInfo({ unique });
    const auto* const type = info ? GetItemType(info->GetClass()) : nullptr;
    return type && !info->noGrade && !(info->GetClass() == ItemClass::Gem && info->jewelMark) &&
           !type->HasFlag(cltItemTypeInfo::Graded) && !HasAny(info->GetFlags(), cltItemInfo::Timed);
}

// IsWithoutGrade has already proved that the info exists, so it must stay first in this chain.
bool cltItemManagerCommon::IsWithoutGradeStrict(int32_t unique) const
{
    return IsWithoutGrade(unique) && GetItemTypeIndex(unique) != ItemClass::Quest &&
           GetItemInfo({ unique })->limitValue <= 0;
}

// ByVariant is asked first and wins if a type is Equipment as well.
int32_t cltItemManagerCommon::GetItemColorGrade(int32_t unique) const
{
    return HasItemTypeFlag(unique, cltItemTypeInfo::ByVariant)   ? 3
           : HasItemTypeFlag(unique, cltItemTypeInfo::Equipment) ? 1
                                                                 : 2;
}

bool cltItemManagerCommon::IsSingleEquipItem(int32_t unique) const
{
    using enum ItemClass;
    static constexpr ItemClass others[] = { Mech, Arrow, Bullet, Ball, Summon, Music, GuardStone,
        Charm }; // worn, but used up or called
    return HasItemTypeFlag(unique, cltItemTypeInfo::Equipment) &&
           std::ranges::find(others, GetItemTypeIndex(unique)) == std::end(others);
}

// Unused places in the list, with a unique of 0 or less, count as fitting, so an item without
// materials passes. An unknown item does not.
bool cltItemManagerCommon::CheckMaterialFlags(int32_t unique) const
{
    const auto* const info = GetItemInfo({ unique });
    return info && std::ranges::all_of(info->materials,
                       [&](const cltItemInfo::Material& material)
                       {
                           return material.unique <= 0 ||
                                  (!HasItemTypeFlag(material.unique, cltItemTypeInfo::NeverMaterial) &&
                                      HasItemInfoFlag(material.unique, cltItemInfo::Tradeable));
                       });
}

uint8_t cltItemManagerCommon::GetUseConditionByte(int32_t unique) const
{
    const auto* const info = GetItemInfo({ unique });
    return info ? info->GetCondition().useByte : 0;
}

// Subtypes count from 1, so subtype 1 takes texts[0], which is 6270, and subtype 24 takes the
// last. From 25 on a placeholder is written and the result is still true. Below 1 the buffer is
// untouched and the result is false, on which AddItem puts in its own placeholder.
bool cltItemManagerCommon::GetSubtypeName(int32_t subtype, char16_t (&text)[64]) const
{
    static constexpr int32_t texts[] = { 6270, 6273, 6272, 6282, 6286, 6291, 6284, 6271, 6365, 6290, 6275, 6276, 6278,
        6280, 6281, 6285, 6287, 6288, 6292, 6293, 6295, 6296, 6378, 6294 };
    if (subtype < 1)
        return false;
    CopyText(text, std::size(text),
        subtype <= int32_t(std::size(texts)) ? GetText_TextMgr(texts[subtype - 1]) : u"NOITEMSUBTYPENAME");
    return true;
}

bool cltItemManagerCommon::CheckUseCondition(int32_t unique, const cltPersonInfoChild& person, int32_t member,
    cltServerResponseValue* result, int32_t targetMember) const
{
    const auto* const info = GetItemInfo({ unique });
    // The range is tested before GetSol is called. Both places must be in use, the one who uses
    // the item and the one it is used on.
    const auto isFilled = [&](int32_t place)
    { return place >= 0 && place < cltPersonInfo::kSquad && person.GetSol(place)->IsUsed(); };
    if (!info || !isFilled(member) || !isFilled(targetMember))
        return false;
    // Receives the reason when the caller passes no result, since Check takes a reference.
    cltServerResponseValue unused;
    return info->GetCondition().Check(
        info->GetClass(), unique, person, targetMember, member, result ? *result : unused);
}

bool cltItemManagerCommon::FindItemByNameAndVariant(const char16_t* name, int32_t* unique, int32_t* variant) const
{
    if (!name || EqualNoCase(name, u"NULL"))
        return false;
    const std::u16string_view wanted = name;
    // Begins at slot 1 because slot 0 holds null. Names must match exactly, unlike the word NULL
    // above, and the lowest slot wins if a name occurs twice.
    const auto found =
        std::find_if(items.begin() + 1, items.end(), [&](const auto& item) { return item->name == wanted; });
    if (found == items.end())
        return false;
    *unique = (*found)->GetUnique();
    *variant = (*found)->GetVariant();
    return true;
}

int32_t cltItemManagerCommon::FindItemByName(const char16_t* name, int32_t variant) const
{
    if (!name || EqualNoCase(name, u"NULL"))
        return 0;
    const std::u16string_view wanted = name;
    // Variant 0 accepts every variant of the name; another number has to match.
    const auto found = std::find_if(items.begin() + 1, items.end(),
        [&](const auto& item) { return item->name == wanted && (variant == 0 || item->GetVariant() == variant); });
    return found == items.end() ? 0 : (*found)->GetUnique();
}

int32_t cltItemManagerCommon::FindItemTypeByName(const char16_t* name) const
{
    const std::u16string_view wanted = name ? name : u"";
    // The position in the array is the class number, so gaps for unregistered classes must stay
    // and are skipped as null.
    const auto found = std::ranges::find_if(types, [&](const auto& type) { return type && type->GetName() == wanted; });
    return found == types.end() ? -1 : int32_t(found - types.begin());
}

ItemClass cltItemManagerCommon::FindItemTypeByCode(std::u16string_view code) const
{
    const auto found = std::ranges::find_if(types, [&](const auto& type) { return type && type->GetCode() == code; });
    return found == types.end() ? ItemClass::Unknown : ItemClass(found - types.begin());
}

ItemClass cltItemManagerCommon::GetItemTypeIndexByCode(std::u16string_view code) const
{
    return std::max(FindItemTypeByCode(code), ItemClass::None);
}

bool cltItemManagerCommon::HasItemTypeFlagByCode(std::u16string_view code, ItemTypeFlag bits) const
{
    const auto* const type = GetItemType(FindItemTypeByCode(code));
    return type && type->HasFlag(bits);
}

// Each player's title is asked for once a second: a crowd would have all items read hundreds of times.
cltItemInfo* cltItemManagerCommon::FindItemInfoByKeys(int32_t kind, int32_t subKind) const
{
    // Built at the first question and kept until AddItem clears it. When several items share a
    // pair of keys, try_emplace keeps the first, so the lowest slot answers.
    if (slotOfUse.empty())
        for (size_t slot = 1; slot < items.size(); slot++)
            slotOfUse.try_emplace({ items[slot]->GetKind(), items[slot]->GetSubKind() }, int16_t(slot));
    const auto found = slotOfUse.find({ kind, subKind });
    return found == slotOfUse.end() ? nullptr : items[size_t(found->second)].get();
}

const char16_t* cltItemManagerCommon::GetTitleOfItem(int32_t title) const
{
    // Looks for an item of kind 55 whose sub-kind is the title; its class value 1 is the number of
    // the text.
    constexpr int32_t givesTitle = 55;
    const cltItemInfo* const item = FindItemInfoByKeys(givesTitle, title);
    return item ? GetText_TextMgr(item->GetClassValue(1)) : nullptr;
}

// Copies the base item and then sets grade, state, period and durability. The order counts,
// because later rules about the state overwrite earlier ones. With false, out is left as it was.
bool cltItemManagerCommon::MakeItem(ItemKind kind, int32_t grade, int32_t periodHours, cltItem* out) const
{
    const auto* const info = out && kind.variant >= 0 ? GetItemInfo(kind) : nullptr;
    if (!info)
        return false;
    *out = info->GetBaseItem();

    const ItemTypeFlag typeFlags = GetItemTypeFlags(kind.unique);
    const ItemFlag flags = info->GetFlags();
    bool timed = info->GetKind() == 58 || HasAny(flags, cltItemInfo::Timed);
    // A type that is Graded takes the grade asked for and can run out; for others the grade of the
    // base item stays.
    if (HasAny(typeFlags, cltItemTypeInfo::Graded))
    {
        out->grade = uint8_t(grade);
        timed = true;
    }
    // Comes after the Graded rule so that a ByVariant item does not run out even if both flags are
    // set.
    if (HasAny(typeFlags, cltItemTypeInfo::ByVariant))
    {
        out->state = cltItem::Bound;
        timed = false;
    }
    if (HasAny(flags, cltItemInfo::BoundWhenMade))
        out->state = cltItem::Bound;
    // Overrules the two settings above. The plain grade and grades from 12 up are bound, and the
    // rest are sealed: grade 11 is sealed unless it is the plain grade, grade 12 is bound.
    if (HasAny(flags, cltItemInfo::BoundByGrade))
        out->state = grade == cltItem::kPlainGrade || grade > 11 ? cltItem::Bound : cltItem::Sealed;

    const PackedTime* const now = pclLogic->GetCurDateTime();
    if (timed && now)
    {
        using enum ItemClass;
        static constexpr ItemClass bound[] = { Arrow, Bullet, Ball, Music, Cap, Decoration, Dress, Charm,
            Ride }; // instead of running out
        // A positive number of hours is taken as it is, 0 asks for the default of the item, and a
        // negative number sets no period. The default is stored in ordinary hours and converted to
        // GameHours first.
        if (periodHours > 0)
            out->period = { PackedDateToHours(*now).count(), periodHours };
        else if (periodHours == 0 && info->defaultPeriod > 0)
        {
            if (std::ranges::find(bound, info->GetClass()) != std::end(bound))
                out->state = cltItem::Bound;
            else
                out->period = { PackedDateToHours(*now).count(),
                    std::chrono::duration_cast<GameHours>(std::chrono::hours(info->defaultPeriod)).count() };
        }
    }
    // Reads the grade in out and not the parameter, so it follows the base item where the grade
    // asked for was not applied.
    if (out->grade >= 15)
        out->durability = out->maxDurability = 0;
    return true;
}

// The weapon that his kind carries, whatever his level.
bool cltItemManagerCommon::MakeDefaultWeapon(int32_t kind, int32_t, cltItem* out) const
{
    const cltCharItemInfo* const things = pclLogic->GetKindInfoSet().GetItemProbabilitySet(kind);
    if (!out)
        return false;
    out->Init();
    // Kinds without a set of things give an empty span, and the loop does not run. The first thing
    // in slot 0 with a real unique is made, with its rank as the grade and its default period; if
    // there is none, out stays initialised and the result is false.
    for (const auto& thing : things ? std::span(things->equipments) : std::span<const cltCharItemInfo::Equipment>())
        if (thing.slot == 0 && thing.unique > 0)
            return MakeItem({ thing.unique }, thing.rank, 0, out);
    return false;
}

int32_t cltItemManagerCommon::MakeExplanationOfUnique(ItemKind kind, char16_t* text, int32_t size) const
{
    const auto* const info = GetItemInfo(kind);
    return info && MakeItemExplanation(&info->GetBaseItem(), text, size, 0, -1);
}

// Writes a heading row, one row for each material with a known name and a closing row. Three such
// materials make five rows, so rows must have space for two more than the item has materials.
int32_t cltItemManagerCommon::GetMaterialList(int32_t unique, int32_t, int32_t, MaterialRow* rows, int32_t* count) const
{
    const auto* const info = GetItemInfo({ unique });
    if (!info || info->GetClass() == ItemClass::None)
        return 0;
    int32_t made = 0;
    const auto add = [&](int32_t material, int32_t amount, const char16_t* name)
    {
        MaterialRow& row = rows[made++];
        row.Clear();
        row.unique = material;
        row.count = amount;
        CopyText(row.name, std::size(row.name), name);
        // The rows that frame the list have material 0 and get no count text.
        if (material)
            FormatTo(row.countText, u"%d", amount);
    };
    add(0, 0, GetText_ItemHelper(122));
    for (const cltItemInfo::Material& material : info->materials)
        if (const std::u16string& name = GetItemName({ material.unique }); !name.empty())
            add(material.unique, material.count, name.c_str());
    add(0, 0, GetText_ItemHelper(123));
    *count = made;
    return 1;
}

// Goes through the items in slot order and stops at 100 entries, so later items are left out once
// the list is full.
std::vector<cltItemInfo::CarriedItem> cltItemManagerCommon::ListMakeableItems(
    std::span<const uint8_t> skillLevels, std::span<const cltItemInfo::CarriedItem> carried) const
{
    std::vector<cltItemInfo::CarriedItem> list;
    cltItemInfo::Makeable result;
    for (size_t slot = 1; slot < items.size() && list.size() < 100; slot++)
        if (items[slot]->CountMakeable(skillLevels, carried, result))
            list.push_back({ items[slot]->GetUnique(), result.count });
    return list;
}

// Null before LoadData has made the table, as well as when the table finds no record.
PriceRecord* cltItemManagerCommon::GetMarketPrice(ItemKind kind) const
{
    return priceTable ? priceTable->Find(kind) : nullptr;
}

void cltItemManagerCommon::UpdateMarketPrice(
    int32_t unique, int64_t price, int32_t count, int32_t direct, int32_t variant)
{
    if (priceTable)
        priceTable->Update(unique, price, count, direct == 1, variant);
}

// Gives 0 for an unknown item, or while there is no price table, without asking for a price.
int32_t cltItemManagerCommon::GetNpcBuyPrice(int32_t unique, int32_t saleFlag) const
{
    return priceTable && GetItemInfo({ unique }) ? priceTable->GetCoinPrice(unique, saleFlag) : 0;
}
