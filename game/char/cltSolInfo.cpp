/*
 * Keeps one squad member as a SolRecord taken whole from the server's bytes, beside a list of
 * replacement looks and an owned item container. Most answers come from looking up record.kind in
 * the game tables, so ReadWire first turns a kind they don't know into 0. The container may be
 * null until one of the Create methods has run, and the item sums then give 0. Battle power and
 * full life are not stored: a cltParametaBox is Set to the member, Action works it out, and the
 * results are read after that.
 */
#include "game/char/cltSolInfo.h"

#include "core/Format.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/MagicIndex.h"
#include "game/battle/cltPvPBalanceInfo.h"
#include "game/char/KnownKind.h"
#include "game/char/LevelTables.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharAppearance.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltSolSkinManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/common/ClassTypes.h"
#include "game/common/DateTexts.h"
#include "game/item/EquipmentSums.h"
#include "game/item/cltPItemInfo_Client_Master.h"
#include "game/item/cltPItemInfo_Client_SolNPC.h"
#include "game/item/cltPNPCItemInfo.h"
#include "game/item/cltPSolItemInfo.h"
#include "net/records/Battle.h"

#include <algorithm>
#include <cstring>

// These four stand here because the header only forward-declares cltPItemInfo, and unique_ptr
// needs the complete type to destroy it. Declaring the moves also removes the implicit copy, so
// copies go through Copy or CopyWithItems.
cltSolInfo::cltSolInfo() = default;
cltSolInfo::~cltSolInfo() = default;
cltSolInfo::cltSolInfo(cltSolInfo&&) noexcept = default;
cltSolInfo& cltSolInfo::operator=(cltSolInfo&&) noexcept = default;

// An unknown kind becomes 0, which IsUsed reads as an empty place.
int32_t KnownKind(int32_t kind) { return pclLogic->GetKindInfoSet().IsValidKind(kind) ? kind : 0; }

bool cltSolInfo::ReadWire(std::span<const std::byte> bytes)
{
    // Longer input is accepted on purpose: cltStoredSolInfo hands in its own longer bytes, and the
    // record is their first part.
    if (bytes.size() < sizeof record)
        return false;
    std::memcpy(&record, bytes.data(), sizeof record);
    record.kind = KnownKind(record.kind);
    record.EndName();
    // AddBonusEntry searches up to count and writes at it. A count of -1 from the message would
    // have it write before the first entry.
    for (SolBonusList& list : record.bonusLists)
        list.count = std::clamp(list.count, 0, 5);
    return true;
}

bool cltStoredSolInfo::ReadWire(std::span<const std::byte> bytes)
{
    // The full size is checked before the base reads anything, so short input leaves the member as
    // he was. Behind the record come two 32-bit words and then the state.
    if (bytes.size() < kWireSize || !cltSolInfo::ReadWire(bytes))
        return false;
    uint32_t rent[2];
    std::memcpy(rent, bytes.data() + sizeof(SolRecord), sizeof rent);
    std::memcpy(&state, bytes.data() + sizeof(SolRecord) + sizeof rent, sizeof state);
    SetRent(rent);
    return true;
}

// Servers differ. A date has next to nothing in its second word.
void cltStoredSolInfo::SetRent(const uint32_t (&told)[2])
{
    // A second word of 0..7 means that the pair is already a packed date and is kept as it is.
    // With 48 there, both words go to EndDate as a period instead. A word of -1 arrives as
    // 4294967295 and goes the same way.
    constexpr uint32_t mostOfDate = 7;
    storedPeriod =
        told[1] <= mostOfDate ? PackedTime{ told[0], told[1] } : EndDate({ int32_t(told[0]), int32_t(told[1]) });
}

void cltStoredSolInfo::ResetStored()
{
    Reset();
    storedPeriod = PackedTime();
    state = 0;
}

// The items stay as they are; CopyWithItems takes them along.
void cltSolInfo::Copy(const cltSolInfo& other)
{
    record = other.record;
    lookList = other.lookList;
}

void cltSolInfo::CopyWithItems(const cltSolInfo& other)
{
    Copy(other);
    // The contents go into the container that this member already has. One without a container
    // stays without, so the fitting Create method has to come first.
    if (items)
        items->CopyFrom(other.items.get());
}

void cltSolInfo::Reset()
{
    record = SolRecord();
    lookList.clear();
    if (items)
        items->Clear();
}

cltKindInfo* cltSolInfo::GetKindInfo() const { return FindKindInfo(record.kind); }

void cltSolInfo::SetName(std::u16string_view name) { CopyText(record.name, std::size(record.name), name); }

bool cltSolInfo::IsPeriodActive() const
{
    // A period binds slot kinds 1 and 2, and the others are active whatever their date says.
    if (record.slotKind != 1 && record.slotKind != 2)
        return true;
    const PackedTime* const now = pclLogic->GetCurDateTime();
    // Without a current time a bound slot counts as over. The comparison is strict: a period that
    // ends at 12:30 is no longer active at 12:30.
    return now && PackedDateToMinutes(record.period) > PackedDateToMinutes(*now);
}

static bool CanWear(int32_t kind, int32_t skin) { return pclLogic->GetSolSkinInfo().CanWearSkin(kind, skin); }

// Records come whole from the server, and he may have become another kind since.
int32_t cltSolInfo::GetSkin() const { return record.skin && CanWear(record.kind, record.skin) ? record.skin : 0; }

bool cltSolInfo::SetSkin(int32_t skin)
{
    // Skin 0 passes unchecked, so a skin can be taken off even from a kind that CanWearSkin
    // refuses altogether.
    if (skin && !CanWear(record.kind, skin))
        return false;
    record.skin = skin;
    return true;
}

void cltSolInfo::SetExp(int64_t exp)
{
    // Negative experience becomes 0. The low word goes first, as GetExp expects: 0x100000005 is
    // stored as 5 and 1.
    exp = std::max<int64_t>(exp, 0);
    record.exp[0] = uint32_t(exp);
    record.exp[1] = uint32_t(exp >> 32);
}

// Returns whether the new experience calls for a level change. The level itself is not touched
// here, and one large gain still gives a single true.
bool cltSolInfo::AddExp(int64_t gain)
{
    constexpr int64_t max = 0x3FFF'F1C0'00CB'1000;
    const cltKindInfo* const kind = GetKindInfo();
    const int64_t old = GetExp();
    // Cutting the gain before the addition keeps the sum within the maximum and free of overflow.
    // At the maximum a gain becomes 0, and the next check returns false.
    gain = std::min(gain, max - old);
    if (gain == 0 || !kind || record.slotKind == 3 || record.slotKind == 4)
        return false;
    SetExp(old + gain);
    const int32_t table = kind->GetExpTable();
    // After a loss the threshold of the present level counts: at level 10, true means that he has
    // fallen below what level 10 needs.
    if (gain < 0)
        return record.level > 0 && GetExp() < GetLevelUpExp(table, record.level);
    // After a gain the threshold of the next level counts. If level 11 needs 1000, going from 970
    // to 1020 at level 10 gives true. A threshold of 0 or less means that there is no level to
    // reach.
    const int64_t needed = GetLevelUpExp(table, record.level + 1);
    return needed > 0 && GetExp() >= needed && record.level < pclLogic->GetMaxLevel();
}

// The cases go by precedence: no kind gives 0, member type 2 gives 4, then user characters, then
// kinds that level by themselves, and the kind's own grade is the fallback.
int32_t cltSolInfo::GetGrade() const
{
    const cltKindInfo* const kind = GetKindInfo();
    if (!kind)
        return 0;
    if (record.memberType == 2)
        return 4;

    const int32_t own = kind->GetGradeInfo().grade, level = record.level;
    // Counts the thresholds that the level has reached. Level 60 against 20, 50, 80 gives 2.
    const auto byLevel = [&](std::initializer_list<int32_t> firstLevels)
    { return int32_t(std::ranges::count_if(firstLevels, [&](int32_t first) { return level >= first; })); };
    if (kind->HasAtbFlag(KindFlag::USERCHAR))
    {
        if (level < 100)
            return byLevel({ 20, 50, 80 });
        // From level 100 the kind's own grade holds, except for heroes of grade 5 or more, who
        // grow again from 130. Level 145 has reached 130 and 140, so the grade is 5 + 2 = 7; from
        // 160 it is 9.
        const bool grows = kind->HasAtbFlag(KindFlag::HERO) && own >= 5 && level >= 130;
        return grows ? 5 + byLevel({ 130, 140, 150, 160 }) : own;
    }
    // Level 125 has reached five of these thresholds and gives 5; level 160 gives 9. Below level 1
    // the own grade applies.
    if (kind->HasAtbFlag(KindFlag::AUTOLEVELING) && level >= 1)
        return byLevel({ 20, 50, 80, 100, 120, 131, 141, 151, 160 });
    return own;
}

// Items

template <class Container>
static void Replace(std::unique_ptr<cltPItemInfo>& items)
{
    // The old container is destroyed here, so pointers got earlier from GetItemInfo must not be
    // used afterwards.
    items = std::make_unique<Container>();
}

void cltSolInfo::CreateItemInfo() { Replace<cltPItemInfo_Client_SolNPC>(items); }
void cltSolInfo::CreateMasterItemInfo() { Replace<cltPItemInfo_Client_Master>(items); }
void cltSolInfo::CreateNpcItemInfo() { Replace<cltPNPCItemInfo>(items); }
void cltSolInfo::CreateSolItemInfo() { Replace<cltPSolItemInfo>(items); }
void cltSolInfo::ReleaseItems() { items.reset(); }
bool cltSolInfo::HasCharItemArray() const { return items && items->GetSecondCount() > 0; }

// Classes that carry no second weapon.
static constexpr const char16_t* kOneHanded[] = { u"CLS_FENCER", u"CLS_LANCER", u"CLS_AXEMAN", u"CLS_MONK", u"CLS_MIKO",
    u"CLS_WITCH", u"CLS_RAINMAKER", u"CLS_COUNTERMAGI", u"CLS_PRINCESS", u"CLS_ORACLE", u"CLS_DAME", u"CLS_SPARTAN",
    u"CLS_PIRATE", u"CLS_POWERSAW", u"CLS_AXEEXPERT", u"CLS_FIGHTER", u"CLS_DRUIDES", u"CLS_VALKYRIE", u"CLS_HEROSWD",
    u"CLS_HEROSPR", u"CLS_HEROAXE", u"CLS_HEROSTF", u"CLS_ODYSSEUS", u"CLS_GUANLU", u"CLS_MWINDO", u"CLS_ATTILA",
    u"CLS_KUNPAN", u"CLS_ROROKIDUL", u"CLS_LEEN", u"CLS_KESTROSWD", u"CLS_KESTROSTF", u"CLS_JEONWOOCHI", u"CLS_JESSICA",
    u"CLS_DEFENCEBOW", u"CLS_DEFENCESWD", u"CLS_DEFENCESTF", u"CLS1_ARLECCHINO", u"CLS1_PERESEPE", u"CLS1_MGMODAN",
    u"CLS1_MGHONGGILDONG", u"CLS1_MGHUIGINN", u"CLS1_MGBANDITG", u"CLS1_MGSANJUK", u"CLS1_MGWESTWITCHM", u"CLS1_MGELIB",
    u"CLS1_MGSKULDB", u"CLS1_SRHYERIM", u"CLS1_SRHYEGA", u"CLS1_SRCHMONKF", u"CLS1_SRASANYO", u"CLS1_SRMONK",
    u"CLS1_SRCLEARGOOSE", u"CLS1_GBTALOS", u"CLS1_GBKANGTAEGONG", u"CLS1_GBLAOTIANTING", u"CLS1_GBWEAVER",
    u"CLS1_GBTIAMATSSOUL", u"CLS1_DRYAD", u"CLS1_GRIMREAPER", u"CLS1_ARTHUR", u"CLS1_WHITEARTHUR", u"CLS1_BLACKARTHUR",
    u"CLS1_TANIA", u"CLS1_NINETAIL", u"CLS1_HIPPOLYTE", u"CLS1_SPARTACUS" };

int32_t cltSolInfo::GetWeaponKind() const
{
    const cltKindInfo* const kind = GetKindInfo();
    const cltItemInfo* const held = items ? FindItemInfo(*items->GetRecord(1)) : nullptr;
    if (!kind || !held)
        return -1;
    // Both the class mask and the variant must match, since a mask alone does not tell variants
    // apart. A mask of 0 is refused, or it would match a kind whose own value is 0.
    const bool oneHanded = std::ranges::any_of(kOneHanded,
        [&](const char16_t* key)
        {
            int32_t variant = -1;
            const uint64_t mask = cltClassTypeIndexHashWrap::GetClassMask(key, &variant);
            return mask && variant == kind->GetClassVariant() && mask == kind->GetSelectedValue64();
        });
    return oneHanded ? -1 : held->GetKind();
}

int32_t cltSolInfo::GetEquipmentValue() const
{
    return GetKindInfo() && items ? SumEquipValue(items->GetWorn(), equip::Speed) : 0;
}

float cltSolInfo::GetEquipEffectSum(int32_t optionSlot) const
{
    float sum = 0;
    // The container and the kind are tested in the loop condition, so a member lacking either
    // gives 0.
    for (int32_t i = 0; items && IsUsed() && i < cltPItemInfo::kWornSlots; i++)
        sum += items->GetRecord(i)->GetOptionValue(optionSlot);
    return sum;
}

// Skills

int32_t GetSkillSlotLevel(const SolSkillSlot (&slots)[5], SkillId skill)
{
    const auto slot = std::ranges::find(slots, ShortSkillId(skill), &SolSkillSlot::skill);
    // Skill 0 is none and gives -1 even if a slot holds 0. A result of 0 therefore means a slot at
    // level 0, not a missing skill.
    return !skill || slot == std::end(slots) ? -1 : slot->level;
}

int32_t cltSolInfo::GetSkillRequiredLevel(SkillId skill) const
{
    // The skill matters only by being 1 or not: 2 and 700 give the same level.
    return pclLogic->GetPersonInfoManager().GetMaxLevel(record.kind, skill.value == 1);
}

bool cltSolInfo::CanUseSkill(SkillId skill, const cltSolInfo* owner) const
{
    const int32_t needed = GetSkillRequiredLevel(skill);
    // A needed level below 1 means that the kind can't use it. From 160 on, a given owner must
    // also have grade 9; a null owner skips that test.
    return needed >= 1 && needed <= record.level && (!owner || needed < 160 || owner->GetGrade() > 8);
}

void cltSolInfo::RaiseMagicLevel()
{
    const auto* const lightning =
        pclLogic->GetMagicManager().GetAttribute(kLightningMagic, GetGrade(), record.memberType);
    // Goes up one step per call, and levelBase for his grade and member type is the ceiling.
    if (lightning && record.magicLevel < lightning->levelBase)
        record.magicLevel++;
}

void cltSolInfo::ResetSkillSlots() { std::ranges::fill(record.skills, SolSkillSlot()); }

// Bonuses

int32_t cltSolInfo::GetBattlePower()
{
    cltParametaBox box;
    box.Set(this);
    box.Action();
    // Terms are widened to 64 bits and multiplied before they are divided, which keeps the
    // fractions: str 7 counts 112 / 5 = 22, not 7 * 3 = 21. Reordering the factors changes the
    // shown power.
    const int64_t power = int64_t(box.vit) * 5 + int64_t(box.str) * 16 / 5 + box.baseAttack[0] +
                          int64_t(box.intelligence) * 5 / 2 +
                          (int64_t(box.GetMinAttack()) + box.GetMaxAttack()) * 11 / 2 + int64_t(box.dex) * 7 / 2 +
                          record.level * 77 + SumSkillSlotValue(record.skills, GetGrade()) + box.maxLife / 3;
    // A sum beyond 32 bits stops at the limit instead of wrapping round.
    return int32_t(std::clamp<int64_t>(power, INT32_MIN, INT32_MAX));
}

int32_t cltSolInfo::SumSetValue(int32_t effect) const
{
    int32_t sum = 0;
    // setIds and setValues belong together by place. Ids 5, 0, 5 with values 10, 3, 20 give 30 for
    // effect 5; effects of 0 or less give 0, so places with id 0 don't count.
    for (size_t i = 0; i < std::size(record.setIds); i++)
        sum += effect > 0 && record.setIds[i] == effect ? record.setValues[i] : 0;
    return sum;
}

int32_t cltSolInfo::GetMemberBonus(int32_t row, int32_t i) const
{
    const int32_t ratio = cltPvPBalanceInfo::GetValue(record.memberType, 3);
    if (row < 0 || row > 1 || i < 0 || i > 10 || ratio <= 0)
        return 0;
    // The ratio is in ten-thousandths and the fraction is cut off: 5000 with a stored bonus of 7
    // gives 3.5, so 3.
    return int32_t(float(ratio) / 10'000 * float(record.memberBonus[row][i]));
}

void cltSolInfo::ClearMemberBonus() { std::memset(record.memberBonus, 0, sizeof record.memberBonus); }

bool cltSolInfo::AddBonusEntry(const SolBonusEntry& entry, int32_t group)
{
    // Group 3 goes to the second list and any other group to the first. An id may stand once in
    // each list; a repeat is refused and the held entry keeps its value.
    SolBonusList& list = record.bonusLists[group == 3];
    const auto end = list.entries + list.count;
    if (entry.id <= 0 || list.count >= 5 ||
        std::find_if(list.entries, end, [&](auto& held) { return held.id == entry.id; }) != end)
        return false;
    list.entries[list.count++] = entry;
    return true;
}

void cltSolInfo::ClearBonusLists() { record.bonusLists[0] = record.bonusLists[1] = {}; }

// Looks

bool ShortPairListFind(const std::vector<LookPair>& list, int16_t position, int16_t& unique)
{
    // The first pair for the position wins, and unique is left untouched when there is none.
    const auto found = std::ranges::find(list, position, &LookPair::position);
    if (found == list.end())
        return false;
    unique = found->unique;
    return true;
}

void cltSolInfo::FillLookList(std::span<const LookPair> pairs) { lookList.assign(pairs.begin(), pairs.end()); }

// Something else is shown in place of what is worn there; where nothing is worn, nothing is shown.
static void ReplaceLook(cltCharAppearance& appearance, int32_t position, int16_t unique)
{
    // The index is the worn position, and null marks a place without a look of its own. A longer
    // table needs the bound of 15 below raised with it.
    int16_t* const parts[] = { nullptr, nullptr, &appearance.helmet, &appearance.armour, &appearance.trousers,
        &appearance.gloves, &appearance.boots, &appearance.hat, &appearance.body, &appearance.face, nullptr, nullptr,
        nullptr, nullptr, &appearance.mount };
    int16_t* const part = position >= 0 && position < 15 ? parts[position] : nullptr;
    if (part && *part != 0)
        *part = unique;
}

void cltSolInfo::ApplyLookOverrides(cltCharAppearance& appearance) const
{
    // Pairs apply in list order, so a later one for the same position replaces an earlier one. A
    // unique of 0 empties the part, and later pairs then leave it empty.
    for (const LookPair& pair : lookList)
        ReplaceLook(appearance, pair.position, pair.unique);
}

void cltSolInfo::ApplyLookOverrides(cltCharAppearance& appearance, std::span<const uint16_t> told)
{
    constexpr uint16_t none = 0xFFFF;
    // The place in the list is the worn position: told[3] = 120 shows armour 120. Both 0 and
    // 0xFFFF keep what is worn.
    for (size_t position = 0; position < told.size(); position++)
        if (told[position] && told[position] != none)
            ReplaceLook(appearance, int32_t(position), int16_t(told[position]));
}

void cltSolInfo::Heal()
{
    cltParametaBox box;
    box.Set(this);
    // When the box can't be worked out, life and mana stay as they were.
    if (!box.Action())
        return;
    record.life = box.maxLife;
    record.mana = box.maxMana;
}

void cltSolInfo::FillSummary(BattleSolRecord& summary)
{
    cltParametaBox box;
    box.Set(this);
    box.Action();
    // Fields not set below keep their defaults, whatever the summary held before.
    summary = BattleSolRecord();
    summary.kind = int16_t(record.kind);
    summary.name = record.name;
    // The summary has one byte for the level, so 300 is told as 255 instead of wrapping to 44.
    summary.level = uint8_t(std::min<int32_t>(record.level, 255));
    summary.position = record.position;
    summary.life = record.life;
    summary.mana = record.mana;
    summary.vitExtra = box.GetVitWithItems();
    // GetSkin, not the raw field, so a skin that his kind can't wear is told as 0.
    summary.skin = GetSkin();
    summary.noBonus = record.noBonus;
}
