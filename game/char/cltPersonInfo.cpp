/*
 * Keeps the state of one person: the squad, guild, buffs, purchases, points and collections. Reset
 * and Copy go through the fields one by one, so a new field needs a line in both. The rest answers
 * questions on that state, often by joining it with shared tables; the squad's place 0 is the
 * person's own character, whose kind and grade decide about hero specializations.
 */
#include "game/char/cltPersonInfo.h"

#include "base/NDate.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/cltClient.h"
#include "game/common/ServerSeconds.h"
#include "game/common/Texts.h"

#include <algorithm>

cltPersonInfo::cltPersonInfo() = default;
cltPersonInfo::~cltPersonInfo() = default;

void cltPersonInfo::Reset()
{
    values = PersonValues();
    groups = Groups();
    name.Init();
    aliases.fill(cltPersonName());
    for (cltSolInfo& sol : sols)
        sol.Reset();

    // Not a full reset: ClearGuild hands the second guild value back to SetGuild, so it survives.
    ClearGuild();
    buffs.Reset();
    buffSubKind = 0;
    dictionary = {};
    talismans.Reset();
    monsterBook.Reset();
    mapMarks.Reset();
    titles.Reset();
    gageSkills.Reset();
    heroSpecs = {};
    stonePoints = {};
    boughtCounts = {};
    counters = {};
    makeSkills = {};
    lifeSkills = {};
    saleItems = {};
    warehouse = {};
    itemMallStore = {};
    craftJob = {};
    mentor = {};
}

// The second bank of members is the receiver's own.
void cltPersonInfo::Copy(const cltPersonInfo& other)
{
    values = other.values;
    groups = other.groups;
    name = other.name;
    aliases = other.aliases;
    // The members are copied by a call of their own that takes their items along; the other fields
    // are plainly assigned.
    for (size_t place = 0; place < sols.size(); place++)
        sols[place].CopyWithItems(other.sols[place]);

    SetGuild(other.guildIndex, other.guildName, other.guildValues[0], other.guildValues[1]);
    buffs = other.buffs;
    buffSubKind = other.buffSubKind;
    dictionary = other.dictionary;
    talismans = other.talismans;
    monsterBook = other.monsterBook;
    mapMarks = other.mapMarks;
    titles = other.titles;
    gageSkills = other.gageSkills;
    heroSpecs = other.heroSpecs;
    stonePoints = other.stonePoints;
    boughtCounts = other.boughtCounts;
    counters = other.counters;
    makeSkills = other.makeSkills;
    lifeSkills = other.lifeSkills;
    saleItems = other.saleItems;
    warehouse = other.warehouse;
    itemMallStore = other.itemMallStore;
    craftJob = other.craftJob;
    mentor = other.mentor;
}

// Place 0 gets the master's kind of container, so the loop for the others starts at 1.
void cltPersonInfo::CreateItemContainers()
{
    sols[0].CreateMasterItemInfo();
    for (size_t place = 1; place < sols.size(); place++)
        sols[place].CreateItemInfo();
}

// A place without a member or kind gives text 0. The person's name is used only at place 0 and for
// a user character; others show their own name, or that of their kind if it is empty.
const char16_t* cltPersonInfo::GetSolName(int32_t place) const
{
    const cltSolInfo* const sol = GetSol(place);
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    if (!kind)
        return GetText_Magic(0);
    if (place == 0 && kind->HasAtbFlag(KindFlag::USERCHAR))
        return GetName();
    return sol->GetName()[0] ? sol->GetName() : pclLogic->GetKindInfoSet().GetKindName(sol->GetKind());
}

bool cltPersonInfo::HasBuff(int32_t kind) const { return buffs.IsBuffActiveNow(kind, buffSubKind, GetLevel()); }

// The level that counts for wearing items. With an active buff in group slot 4 that is worth 5, a
// member of level 50 counts as 55, and cltParametaBox keeps items up to that level on.
int32_t cltPersonInfo::GetEffectiveLevel(const cltSolInfo& member) const
{
    const int32_t buff = buffs.GetGroupSlot(4);
    return member.GetLevel() +
           (buff != BuffEntry::kNone && HasBuff(buff) ? cltBuffKindTable::ItemLevelDownOf(buff) : 0);
}

// Values outside 0 to 4 are ignored. The sub kind also feeds HasBuff, so a change can switch buffs
// on or off.
void cltPersonInfo::SetBuffSubKind(int32_t subKind)
{
    if (subKind < 0 || subKind > 4)
        return;
    buffSubKind = subKind;
    if (cltCharClient* const own = FindOwnChar())
        own->SetWillPeriod(600);
}

void cltPersonInfo::SetGuild(GuildId index, const char16_t* newName, int32_t value1, int32_t value2)
{
    guildIndex = index;
    CopyText(guildName, std::size(guildName), newName ? newName : u"");
    guildValues[0] = value1;
    guildValues[1] = value2;
}

// Passes the present second value so that SetGuild writes it back unchanged.
void cltPersonInfo::ClearGuild() { SetGuild({}, u"", -1, guildValues[1]); }

// -1 not for this hero, -2 class too low, -3 level too low, -4 no points, -5 and -6 the levels below are not learned
// yet, -7 no such level, -8 learned to the end.
int32_t cltPersonInfo::CheckHeroSpec(int32_t id) const
{
    const auto& table = pclLogic->GetHeroSpecialization();
    const HeroSpecialization* const spec = table.FindByCode(id);
    const cltKindInfo* const kind = sols[0].GetKindInfo();
    if (!spec || !kind || !kind->HasAtbFlag(KindFlag::HERO))
        return -1;
    if (sols[0].GetGrade() <= 5)
        return -2;
    if (GetLevel() < spec->level)
        return -3;
    if (heroSpecs.points <= 0)
        return -4;
    if (spec->level > 200)
        return -7;

    // Adds up the points spent exactly ten levels below and at the same level. The limit for the
    // level starts at 10 and rises to the largest maxPoints among the entries of that level: one
    // with 15 makes it 15.
    int32_t spentBelow = 0, spentHere = 0, max = 10;
    for (const auto& entry : heroSpecs.entries)
        if (const HeroSpecialization* const other = entry.id > 0 ? table.FindByCode(entry.id) : nullptr)
        {
            spentBelow += other->level == spec->level - 10 ? entry.level : 0;
            spentHere += other->level == spec->level ? entry.level : 0;
            max = other->level == spec->level ? std::max(max, other->maxPoints) : max;
        }
    // Only from level 140 on is the level below required: 6 and 4 points at level 130 open level
    // 140, 6 and 3 do not.
    if (spec->level >= 140 && spentBelow < 10)
        return -5;
    if (GetHeroSpecLevel(id) >= spec->maxPoints)
        return -8;
    // By now the specialization itself has room; -6 means that the points spent at its level have
    // reached the limit.
    return spentHere >= max ? -6 : 0;
}

int32_t cltPersonInfo::GetBoughtCount(int32_t unique) const
{
    // Searches from the back, so the last row with that unique counts. 0 marks a free row and is
    // never reported as bought.
    const auto found = std::find_if(
        boughtCounts.rbegin(), boughtCounts.rend(), [&](const BoughtCount& row) { return row.unique == unique; });
    return unique == 0 || found == boughtCounts.rend() ? 0 : found->count;
}

// Updates every row with that unique, and takes the first free row only if there was none. When
// the rows are full, a new unique is not stored.
void cltPersonInfo::SetBoughtCount(int32_t unique, int32_t count)
{
    bool known = false;
    for (BoughtCount& row : boughtCounts)
        if (row.unique == unique)
        {
            row.count = count;
            known = true;
        }
    const auto free = std::ranges::find(boughtCounts, 0, &BoughtCount::unique);
    if (!known && free != boughtCounts.end())
        *free = { unique, count };
}

// Sales of a graded item do not count, even with the same unique.
bool cltPersonInfo::HasMarketItem(int16_t unique) const
{
    return unique > 0 && std::ranges::any_of(saleItems, [&](const MarketItem& sale)
                             { return sale.item.unique == unique && sale.item.IsWithoutGrade(); });
}

// The pointer leads into the person's own list, so it must not be kept across a change, Reset or
// Copy.
const cltPersonName* cltPersonInfo::FindAcquaintance(PersonId person) const
{
    const auto found = std::ranges::find(groups.acquaintances, person, &cltPersonName::id);
    return found == groups.acquaintances.end() ? nullptr : &*found;
}

// These kinds are kept outside the rewardPoints map, so the getter and setter below must list the
// same ones.
static constexpr int32_t kBattlePoints = 1, kFishingPoints = 2, kMiles = 4, kRidingPoints = 6, kDepositPoints = 7;

int32_t cltPersonInfo::GetPasswordDaysLeft() const
{
    constexpr int32_t forgotten = 2, waits = 15;
    if (groups.password.state != forgotten)
        return 0;
    const SysTime& now = pclClient->GetServerTime();
    // The stored date is in server seconds. Its distance from now is added to the server time to
    // get a calendar day: four days ago leaves 15 - 4 = 11, and from the fifteenth day on it stays
    // 0.
    const NDate since(AddSecondsToSystemTime(now, groups.password.date - GetServerSeconds())), today(now);
    return std::max(0, waits - DaysBetween(since, today));
}

// Some of them have a home of their own.
int32_t cltPersonInfo::GetRewardPoints(int32_t kind) const
{
    switch (kind)
    {
        case kBattlePoints: return groups.battleRank.points;
        case kFishingPoints: return counters[Fishing];
        case kMiles: return counters[Mileage];
        case kRidingPoints: return counters[Riding];
        case kDepositPoints: return counters[Deposit];
        default:
        {
            // Uses find because the method is const and operator[] would insert; a kind never set
            // counts as 0.
            const auto found = groups.rewardPoints.find(kind);
            return found == groups.rewardPoints.end() ? 0 : found->second;
        }
    }
}

void cltPersonInfo::SetRewardPoints(int32_t kind, int32_t points)
{
    constexpr int32_t kinds = 15;
    switch (kind)
    {
        case kBattlePoints: groups.battleRank.points = points; break;
        case kFishingPoints: counters[Fishing] = points; break;
        case kMiles: counters[Mileage] = points; break;
        case kRidingPoints: counters[Riding] = points; break;
        case kDepositPoints: counters[Deposit] = points; break;
        default:
            // Keeps the map to the kinds 0 to 14; points for others are dropped.
            if (kind >= 0 && kind < kinds)
                groups.rewardPoints[kind] = points;
    }
}
