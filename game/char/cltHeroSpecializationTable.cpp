/*
 * Turns the points a player has put into specialization fields into bonuses for his members. Load
 * reads the fields and gives each a numeric code built from its name. GetTenths does the central
 * calculation: it checks the member, finds his owner and scales the field's effect by the points
 * spent. GetHeroSpecBonus cuts that to whole units and GetShare applies it to an amount; most of
 * the other methods only pick codes and effects for these two. GetSubSkillBonus calculates for
 * itself, because mercenaries count there too.
 */
#include "game/char/cltHeroSpecializationTable.h"

#include "base/ReadTable.h"
#include "core/Random.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "platform/Prompt.h"

#include <algorithm>
#include <iterator>

// A name is a weapon, a direction and a level.
int32_t FindHeroSpecCode(std::u16string_view name)
{
    static constexpr struct
    {
        std::u16string_view weapon;
        int32_t base;
    } weapons[] = { { u"SWD", 1000 }, { u"STF", 2000 }, { u"AXE", 3000 }, { u"SPR", 4000 }, { u"GUN", 5000 },
        { u"BOW", 6000 }, { u"CAN", 7000 }, { u"GTR", 8000 }, { u"SAW", 9000 }, { u"WHI", 12'000 },
        { u"SHBOW", 13'000 } };
    static constexpr std::u16string_view directions[] = { u"ATK", u"DEF", u"SUB" };
    static constexpr std::u16string_view levels[] = { u"130", u"140", u"150", u"160", u"170", u"180" };
    constexpr size_t tail = 6; // direction and level
    if (name.size() <= tail)
        return -1;
    const std::u16string_view end = name.substr(name.size() - tail);
    // The whole rest of the name must match, so SHBOW is not mistaken for BOW.
    const auto weapon =
        std::ranges::find(weapons, name.substr(0, name.size() - tail), [](const auto& each) { return each.weapon; });
    const auto direction = std::ranges::find(directions, end.substr(0, 3));
    const auto level = std::ranges::find(levels, end.substr(3));
    if (weapon == std::end(weapons) || direction == std::end(directions) || level == std::end(levels))
        return -1;
    // Each level takes three codes, one for each direction: "SPRSUB150" gives 4000 + 3 * 2 + 2 =
    // 4008.
    return weapon->base + 3 * int32_t(level - levels) + int32_t(direction - directions);
}

bool cltHeroSpecializationTable::Load()
{
    std::u16string code, weapon;
    HeroSpecialization row;
    int32_t effects[24];
    const auto add = [&]
    {
        row.code = FindHeroSpecCode(code);
        // The row is still stored, with code -1, after the prompt.
        if (row.code < 0)
            platform::ShowPrompt(u"HUL", u"HeroSK Code Error.  Magic/HeroSpecialization.ndt");
        row.weaponType = pclLogic->GetAttackTypeInfoManager().FindWpnTypeIndex(weapon.c_str());
        // The 24 cells fill the table category by category: cell 4 becomes effects[1][0].
        std::copy_n(effects, std::size(effects), &row.effects[0][0]);
        records.push_back(row);
    };
    // Load can be called again; without this every field would be in the list twice.
    records.clear();
    return ReadTable(u"Magic/HeroSpecialization.ndt", nullptr, add, row.name, code, row.level, weapon, row.maxPoints,
        row.values, effects);
}

const HeroSpecialization* cltHeroSpecializationTable::FindByCode(int32_t code) const
{
    const auto found = std::ranges::find(records, code, &HeroSpecialization::code);
    // Rows whose name could not be read hold -1, so a negative code must not find them.
    return code < 0 || found == records.end() ? nullptr : &*found;
}

int32_t cltHeroSpecializationTable::GetCategory(const cltSolInfo* sol) const
{
    enum Category : int32_t
    {
        kOrdinary = 0,
        kReduced = 1, // for members of types 1 and 3
        kHalved = 2,
        kBattlefield = 3,
        kBattlefieldGhost = 5,
    };
    if (!sol)
        return kOrdinary;
    const SolRecord& record = sol->GetRecord();
    // The battlefield goes before the member type. No path answers 4, though effects has a row for
    // it.
    if (record.battlefieldUnit == 1)
        return record.battlefieldGhost == 1 ? kBattlefieldGhost : kBattlefield;
    return record.memberType == 1 || record.memberType == 3 ? kReduced : record.memberType == 2 ? kHalved : kOrdinary;
}

// Goes from the owner's id to his slot and from there to his person; null when that id has no
// slot.
static const cltPersonInfoChild* FindOwner(const cltSolInfo& sol)
{
    const CharSlot slot = pclLogic->GetCharManager().GetSlotById(sol.GetOwnerUnique());
    return slot ? FindPerson(slot) : nullptr;
}

int32_t cltHeroSpecializationTable::GetTenths(const cltSolInfo* sol, int32_t code, int32_t effect) const
{
    constexpr int32_t lowestGrade = 6;
    const HeroSpecialization* const field = FindByCode(code);
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    // Besides ruling out members without a claim, this protects the calculation below: maxPoints
    // is its divisor and effect an index into four columns.
    if (!field || field->maxPoints <= 0 || !kind || sol->GetRecord().noBonus || sol->GetSolId() == 0 ||
        !kind->HasAtbFlag(KindFlag::HERO) || sol->GetGrade() < lowestGrade || effect < 0 || effect > 3)
        return 0;
    const cltPersonInfoChild* const person = FindOwner(*sol);
    const int32_t points = person ? person->GetHeroSpecLevel(code) : 0;
    // Multiplies before dividing, to keep one decimal place: 3 of 7 points with an effect of 20
    // give 3 * 20 * 10 / 7 = 85, meaning 8.5. GetHeroSpecBonus makes 8 of it.
    return points * field->effects[GetCategory(sol)][effect] * 10 / field->maxPoints;
}

int32_t cltHeroSpecializationTable::GetHeroSpecBonus(const cltSolInfo* sol, int32_t code, int32_t effect) const
{
    return GetTenths(sol, code, effect) / 10;
}

int32_t cltHeroSpecializationTable::GetSubSkillBonus(const cltSolInfo* sol) const
{
    constexpr int32_t ofHeroes[] = { 1002, 2002, 3002, 4002, 5002, 6002, 7002, 8002, 9002, 12002 },
                      ofMercenaries = 2012;
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    // Unlike GetTenths this asks for neither the HERO flag nor a grade, so mercenaries and low
    // heroes get past it.
    const cltPersonInfoChild* const person =
        kind && !sol->GetRecord().noBonus && sol->GetSolId() != 0 ? FindOwner(*sol) : nullptr;
    if (!person)
        return 0;
    // Each field is rounded down before the sum: two fields with 1 of 2 points and an effect of 5
    // add 2 + 2, not 5.
    const auto value = [&](int32_t code)
    {
        const HeroSpecialization* const field = FindByCode(code);
        return field && field->maxPoints > 0
                   ? person->GetHeroSpecLevel(code) * field->effects[GetCategory(sol)][0] / field->maxPoints
                   : 0;
    };
    if (!kind->HasAtbFlag(KindFlag::HERO))
        return value(ofMercenaries);
    int32_t sum = 0;
    for (const int32_t code : ofHeroes)
        sum += value(code);
    return sum;
}

int32_t cltHeroSpecializationTable::GetHeroSpecMagicBonus(const cltSolInfo* sol, int32_t magic) const
{
    static constexpr struct
    {
        int32_t magic, code, effect;
    } bonuses[] = { { 6, 3003, 1 }, { 160, 9003, 0 }, { 168, 3007, 0 } };
    // Only three magics have such a field; for any other the answer is 0.
    const auto found = std::ranges::find(bonuses, magic, [](const auto& each) { return each.magic; });
    return found == std::end(bonuses) ? 0 : GetHeroSpecBonus(sol, found->code, found->effect);
}

// These raise all four statistics, whatever the weapon; each weapon's other ones raise one.
static constexpr int32_t kAllStatistics[] = { 5013, 6013, 7010, 8013, 12'013, 13'010 };

// Takes the first bonus that is not 0, the weapon's own field before the shared ones, and adds
// nothing up. If own gives 0 and 5013 gives 4, the result is 4 and the later codes are not asked.
static int32_t GetStatisticBonus(const cltHeroSpecializationTable& table, const cltSolInfo* sol, int32_t own)
{
    int32_t bonus = table.GetHeroSpecBonus(sol, own);
    for (const int32_t code : kAllStatistics)
        bonus = bonus ? bonus : table.GetHeroSpecBonus(sol, code);
    return bonus;
}

int32_t cltHeroSpecializationTable::GetSprSub150Bonus(const cltSolInfo* sol) const
{
    return GetStatisticBonus(*this, sol, 4008);
}

int32_t cltHeroSpecializationTable::GetDef170Bonus(const cltSolInfo* sol) const
{
    return GetStatisticBonus(*this, sol, 3004);
}

int32_t cltHeroSpecializationTable::GetStfAtk150Bonus(const cltSolInfo* sol) const
{
    return GetStatisticBonus(*this, sol, 2006);
}

int32_t cltHeroSpecializationTable::GetDefSumBonus(const cltSolInfo* sol) const
{
    // Here the fields add up, where GetStatisticBonus stops at the first.
    int32_t sum = GetHeroSpecBonus(sol, 12'003) + GetHeroSpecBonus(sol, 13'003);
    for (const int32_t code : kAllStatistics)
        sum += GetHeroSpecBonus(sol, code);
    return sum;
}

// --- In a battle without a server ------------------------------------------------------------------------------------

// Of an amount, by the first of these fields that he has learned.
int32_t cltHeroSpecializationTable::GetShare(
    const cltSolInfo* sol, std::initializer_list<int32_t> codes, int32_t effect, int64_t amount) const
{
    // The order of the codes decides, since the first field with a value ends the search. Tenths
    // of a percent explain the 1000: 85 tenths of an amount of 5000 are 425. The product is formed
    // in 64 bits.
    for (const int32_t code : codes)
        if (const int32_t tenths = GetTenths(sol, code, effect))
            return int32_t(amount * tenths / 1000);
    return 0;
}

int32_t cltHeroSpecializationTable::GetAttackTypePenalty(const cltSolInfo* sol, int32_t magic) const
{
    return magic == 6 ? -GetHeroSpecBonus(sol, 3011) : magic == 793 ? -GetHeroSpecBonus(sol, 13014) : 0;
}

int32_t cltHeroSpecializationTable::GetStfSubSum(const cltSolInfo* sol) const
{
    return std::max(GetHeroSpecBonus(sol, 2008) + GetHeroSpecBonus(sol, 2014), 0);
}

int32_t cltHeroSpecializationTable::GetShbowSub170Value(const cltSolInfo* sol, int32_t area) const
{
    constexpr int32_t code = 13014;
    // GetTenths serves only as the test whether he has the field. The answer is the full effect
    // from the table, not scaled by points; FindByCode cannot be null here, as GetTenths has just
    // found the same code.
    return GetTenths(sol, code, 1) ? FindByCode(code)->effects[GetCategory(sol)][1] : area;
}

int32_t cltHeroSpecializationTable::GetStfSubBonus(const cltSolInfo* sol, int64_t amount) const
{
    return GetShare(sol, { 2008, 2014 }, 1, amount);
}

int32_t cltHeroSpecializationTable::GetAxeAtk140Bonus(const cltSolInfo* sol, int32_t magic) const
{
    return magic == 6 ? GetHeroSpecBonus(sol, 3003, 1) : 0;
}

int32_t cltHeroSpecializationTable::GetGtrSub140Bonus(
    const cltSolInfo* sol, int32_t magic, int64_t amount, int32_t effect) const
{
    return magic == 157 ? GetShare(sol, { 8005 }, effect, amount) : 0;
}

int32_t cltHeroSpecializationTable::GetAtk170Bonus(const cltSolInfo* sol, int64_t amount) const
{
    return GetShare(sol, { 1012, 3012, 4012, 5012, 6006, 8012, 9012, 12012, 13012 }, 0, amount);
}

bool cltHeroSpecializationTable::RollStfGtrAtk160(const cltSolInfo* sol) const
{
    // A share of 1000 is the tenths themselves, so 8.5 percent is compared as 85 and keeps its
    // decimal place.
    return RandomBelow(1000) < GetShare(sol, { 2009, 8009 }, 0, 1000);
}

// What weakens him does so less; what strengthens him does so more.
int32_t cltHeroSpecializationTable::GetStfDef150Bonus(const cltSolInfo* sol, int64_t amount) const
{
    // A negative amount gives a negative share, and the minus turns it round: -200 at 25 percent
    // answers 50, which added leaves -150. A positive amount uses effect 1 and grows.
    return amount < 0 ? -GetShare(sol, { 2007 }, 0, amount) : GetShare(sol, { 2007 }, 1, amount);
}

int32_t cltHeroSpecializationTable::GetCanDef150Bonus(const cltSolInfo* sol, int64_t amount) const
{
    return amount < 0 ? -GetShare(sol, { 7007 }, 0, amount) : 0;
}

bool cltHeroSpecializationTable::RollGtrDef150(const cltSolInfo* sol) const
{
    // Whole percent here: a fraction is already cut off by GetHeroSpecBonus.
    return RandomBelow(100) < GetHeroSpecBonus(sol, 8007);
}

bool cltHeroSpecializationTable::RollSprDef150(const cltSolInfo* sol) const
{
    return RandomBelow(1000) < GetShare(sol, { 4007 }, 0, 1000);
}

int32_t cltHeroSpecializationTable::GetSprDef150Bonus(const cltSolInfo* sol, int64_t damage) const
{
    // Same field as RollSprDef150, where effect 0 is the chance; effect 1 is the part of the
    // damage.
    return GetShare(sol, { 4007 }, 1, damage);
}
