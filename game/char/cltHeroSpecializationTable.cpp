#include "game/char/cltHeroSpecializationTable.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/cltAttackTypeInfoManager.h"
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
    const auto weapon =
        std::ranges::find(weapons, name.substr(0, name.size() - tail), [](const auto& each) { return each.weapon; });
    const auto direction = std::ranges::find(directions, end.substr(0, 3));
    const auto level = std::ranges::find(levels, end.substr(3));
    if (weapon == std::end(weapons) || direction == std::end(directions) || level == std::end(levels))
        return -1;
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
        if (row.code < 0)
            platform::ShowPrompt(u"HUL", u"HeroSK Code Error.  Magic/HeroSpecialization.ndt");
        row.weaponType = pclLogic->GetAttackTypeInfoManager()->FindWpnTypeIndex(weapon.c_str());
        std::copy_n(effects, std::size(effects), &row.effects[0][0]);
        records.push_back(row);
    };
    records.clear();
    return ReadTable(u"Magic/HeroSpecialization.ndt", nullptr, add, row.name, code, row.level, weapon, row.maxPoints,
        row.values, effects);
}

const HeroSpecialization* cltHeroSpecializationTable::FindByCode(int32_t code) const
{
    const auto found = std::ranges::find(records, code, &HeroSpecialization::code);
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
    if (record.battlefieldUnit == 1)
        return record.battlefieldGhost == 1 ? kBattlefieldGhost : kBattlefield;
    return record.memberType == 1 || record.memberType == 3 ? kReduced : record.memberType == 2 ? kHalved : kOrdinary;
}

static const cltPersonInfoChild* FindOwner(const cltSolInfo& sol)
{
    const cltCharManager* const characters = pclLogic->GetCharManager();
    const int32_t slot = characters ? characters->GetSlotById(sol.GetOwnerUnique()) : 0;
    return slot > 0 ? FindPerson(slot) : nullptr;
}

int32_t cltHeroSpecializationTable::GetHeroSpecBonus(const cltSolInfo* sol, int32_t code, int32_t effect) const
{
    constexpr int32_t lowestGrade = 6;
    const HeroSpecialization* const field = FindByCode(code);
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    if (!field || field->maxPoints <= 0 || !kind || sol->GetRecord().noBonus || sol->GetSolId() == 0 ||
        !kind->HasAtbFlag(KindFlag::HERO) || sol->GetGrade() < lowestGrade || effect < 0 || effect > 3)
        return 0;
    const cltPersonInfoChild* const person = FindOwner(*sol);
    const int32_t points = person ? person->GetHeroSpecLevel(code) : 0;
    return points * field->effects[GetCategory(sol)][effect] / field->maxPoints;
}

int32_t cltHeroSpecializationTable::GetSubSkillBonus(const cltSolInfo* sol) const
{
    constexpr int32_t ofHeroes[] = { 1002, 2002, 3002, 4002, 5002, 6002, 7002, 8002, 9002, 12002 },
                      ofMercenaries = 2012;
    const cltKindInfo* const kind = sol ? sol->GetKindInfo() : nullptr;
    const cltPersonInfoChild* const person =
        kind && !sol->GetRecord().noBonus && sol->GetSolId() != 0 ? FindOwner(*sol) : nullptr;
    if (!person)
        return 0;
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
    const auto found = std::ranges::find(bonuses, magic, [](const auto& each) { return each.magic; });
    return found == std::end(bonuses) ? 0 : GetHeroSpecBonus(sol, found->code, found->effect);
}
