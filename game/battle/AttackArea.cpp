/*
 * Works out which squad members one attack touches and at what percentage of its force.
 * CollectAreaTargets empties a list shared by the whole file, wraps the aimed-at member in an Area
 * that knows his place in the three by three formation, and lets the case for the grid push slots
 * with their shares. Push is the gate: it drops empty places, repeated slots and anything beyond
 * the limit, so the first share given to a slot stands. PopAreaTarget then empties the list from
 * its end. With one list, pop everything before collecting again.
 */
#include "game/battle/AttackArea.h"

#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltParametaBox.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>
#include <cstdlib>
#include <vector>

const AttackTypeInfo* FindAttackTypeOf(const cltSolInfo* member)
{
    const cltKindInfo* const kind = member ? member->GetKindInfo() : nullptr;
    if (!kind)
        return nullptr;
    const cltPItemInfo* const items = member->GetItemInfo();
    // The attack type follows from the kind's attack class and the item in record 0; a member
    // without items is looked up with an empty ItemKind instead of being refused.
    cltParametaBox values;
    values.SetAttackType(kind->GetAttackClass(), items ? *items->GetRecord(0) : ItemKind(), member->GetKind());
    return pclLogic->GetAttackTypeInfoManager().GetAttackTypeInfo(values.attackType);
}

namespace
{
    struct AreaTarget
    {
        int32_t slot, percent;
    };
    constexpr size_t kMaxTargets = 20;
    constexpr int32_t kPositions = 9, kColumns = 3;
    constexpr int32_t kAreaModifier = 1007, kBehind = 4003, kShielded = 6009, kFan = 13005; // specialisations

    std::vector<AreaTarget> targets;

    // A slot that is already listed keeps its first percentage, so callers push the chosen one
    // before they sweep a row or column that contains him. A slot of -1 is ignored, which lets
    // them pass At's result unchecked.
    void Push(int32_t slot, int32_t percent)
    {
        if (slot >= 0 && targets.size() < kMaxTargets && !std::ranges::count(targets, slot, &AreaTarget::slot))
            targets.push_back({ slot, percent });
    }

    WeaponType WeaponOf(const cltSolInfo* sol)
    {
        const AttackTypeInfo* const type = FindAttackTypeOf(sol);
        return type ? type->weaponType : WeaponType::None;
    }

    int32_t Specialisation(const cltSolInfo* sol, int32_t code, int32_t effect = 0)
    {
        return sol ? pclLogic->GetHeroSpecialization().GetHeroSpecBonus(sol, code, effect) : 0;
    }

    class Area
    {
    public:
        Area(cltPersonInfoChild& person, int32_t primary, const cltSolInfo* caster)
            : person(person), primary(primary), caster(caster), place(person.GetSol(primary)->GetPositionByte())
        {
            // For anything but a magic attack the target's own specialisation lowers the shares:
            // with a value of 10 the bonus is -10, and a side share of 50 becomes 40. A caster
            // without an attack type counts as not magic.
            const AttackTypeInfo* const type = FindAttackTypeOf(caster);
            if (!type || type->rangeClass != AttackTypeInfo::Magic)
                bonus = -Specialisation(person.GetSol(primary), kAreaModifier);
        }

        int32_t At(int32_t position) const // slot of whom an attack can reach there, -1
        {
            return position >= 0 && position < kPositions ? person.FindSolBySlotByte(uint8_t(position), true) : -1;
        }
        int32_t AnyoneAt(int32_t position) const { return person.FindSolBySlotByte(uint8_t(position), false); }

        void Primary(int32_t percent) const { Push(primary, percent + bonus); }
        void Sides(int32_t percent) const
        {
            // The column checks keep the blow in its row: place 3 is column 0 of the second row,
            // and place 2 before it is the far end of the first.
            const int32_t column = place % kColumns;
            if (column > 0)
                Push(At(place - 1), percent + bonus);
            if (column < kColumns - 1)
                Push(At(place + 1), percent + bonus);
        }
        void Cross(int32_t percent) const
        {
            Primary(100);
            Push(At(place - kColumns), percent + bonus);
            Push(At(place + kColumns), percent + bonus);
            Sides(percent);
        }
        void Behind(int32_t percent) const { Push(At(place + kColumns), percent + bonus); }

        // The chosen place gets the whole, the others a little less, so that they can be told apart.
        template <class Test>
        void Everyone(int32_t others, Test test) const
        {
            for (int32_t position = 0; position < kPositions; position++)
                if (const int32_t slot = At(position); slot >= 0 && test(slot))
                    Push(slot, position == place ? 100 + bonus : others);
        }
        template <class Test>
        void FirstAndOthers(int32_t first, Test test) const
        {
            // Goes by position, not by who was aimed at: std::exchange hands out `first` once, and
            // each later match gets 99.
            for (int32_t position = 0; position < kPositions; position++)
                if (const int32_t slot = At(position); slot >= 0 && test(slot))
                    Push(slot, std::exchange(first, 99));
        }
        template <class Share>
        void Column(Share share) const
        {
            Primary(100);
            for (int32_t row = 0; row < kColumns; row++)
                Push(At(place % kColumns + row * kColumns), share(row));
        }
        void ColumnByDistance(int32_t near, int32_t far) const
        {
            // Distance is counted in rows from the chosen one: with 75 and 50 and the target at
            // place 7, place 4 gets 75 and place 1 gets 50, each plus the bonus.
            Column([&](int32_t row) { return (std::abs(row - place / kColumns) <= 1 ? near : far) + bonus; });
        }

        cltPersonInfoChild& person;
        const int32_t primary;
        const cltSolInfo* const caster;
        const int32_t place;
        int32_t bonus = 0;
    };
}

static void CollectRow(const Area& area, int32_t magic)
{
    constexpr int32_t kReachesTheDead = 621;
    area.Primary(100);
    for (int32_t column = 0; column < kColumns; column++)
    {
        const int32_t position = area.place / kColumns * kColumns + column;
        const int32_t slot = area.At(position);
        Push(slot < 0 && magic == kReachesTheDead ? area.AnyoneAt(position) : slot, 99 + area.bonus);
    }
}

static void CollectColumn(const Area& area, int32_t magic)
{
    constexpr int32_t kWeakensBehind = 792, kShares[] = { 50, 50, 30 };
    // For that magic the share hangs on the row itself, not on the distance, and leaves out the
    // bonus: aimed at place 1, it gives 50 to place 4 and 30 to place 7.
    area.Column([&](int32_t row) { return magic == kWeakensBehind && row > 0 ? kShares[row] : 50 + area.bonus; });
}

static void CollectFan(const Area& area)
{
    const int32_t column = area.place % kColumns, share = 30 + Specialisation(area.caster, kFan, 1);
    Push(area.primary, 100 + Specialisation(area.caster, kFan));
    if (area.place / kColumns == kColumns - 1)
        return;
    // The fan opens to the two places diagonally behind: from place 1 to 5 and 3. The column
    // checks matter, as place 2 plus 4 would be 6, at the other end of the back row.
    if (column < kColumns - 1)
        Push(area.At(area.place + kColumns + 1), share);
    if (column > 0)
        Push(area.At(area.place + kColumns - 1), share);
}

void CollectAreaTargets(int32_t type, cltPersonInfoChild* person, int32_t primary, int32_t reference,
    const cltSolInfo* casterSol, int32_t magic)
{
    using enum WeaponType;
    static constexpr auto bitsOf = [](auto... weapons) { return (WeaponBit(weapons) | ...); };
    static constexpr uint32_t kRanged = bitsOf(Gun, Bow, Cannon, Guitar, Whip, HeroBow),
                              kMelee = bitsOf(Sword, Axe, Spear, Saw, Knuckles), kMagic = bitsOf(Staff);
    targets.clear(); // what somebody has left of the last attack
    if (!person || primary < 0 || primary >= cltPersonInfo::kSquad)
        return;
    const Area area(*person, primary, casterSol);
    const auto anyone = [](int32_t) { return true; };
    // `weapons` is captured by value because the inner lambda outlives this call; `area` lives
    // until the end of the function.
    const auto withWeapons = [&](uint32_t weapons) {
        return [&area, weapons](int32_t slot)
        { return (weapons & WeaponBit(WeaponOf(area.person.GetSol(slot)))) != 0; };
    };

    switch (type)
    {
        case kGridOne:
            Push(primary, 100 + (area.At(area.place - kColumns) >= 0 ? Specialisation(casterSol, kShielded) : 0));
            break;
        case kGridCross: area.Cross(50); break;
        case kGridCross2: area.Cross(75); break;
        case kGridTwo:
            area.Primary(100 + Specialisation(casterSol, kBehind));
            area.Behind(50 + Specialisation(casterSol, kBehind, 1));
            break;
        case kGridTwo2:
            area.Primary(100);
            area.Behind(75);
            break;
        case kGridSides:
        case kGridWhip:
            area.Primary(100);
            area.Sides(50);
            break;
        case kGridAll: area.Everyone(99 + area.bonus, anyone); break;
        case kGridAllExceptSelf: area.FirstAndOthers(100, [&](int32_t slot) { return slot != reference; }); break;
        case kGridColumn: CollectColumn(area, magic); break;
        case kGridColumn2: area.ColumnByDistance(75, 50); break;
        case kGridColumn3: area.ColumnByDistance(125, 150); break;
        case kGridLine: CollectRow(area, magic); break;
        case kGridRange: area.FirstAndOthers(100 + area.bonus, withWeapons(kRanged)); break;
        case kGridMelee: area.FirstAndOthers(100 + area.bonus, withWeapons(kMelee)); break;
        case kGridMagic: area.FirstAndOthers(100 + area.bonus, withWeapons(kMagic)); break;
        case kGridHero:
            // Walks the slots instead of the places, so At is not asked whether an attack can
            // reach them.
            for (int32_t slot = 0; slot < cltPersonInfo::kSquad; slot++)
                if (const cltKindInfo* const kind = person->GetSol(slot)->GetKindInfo();
                    kind && kind->HasAtbFlag(KindFlag::HERO | KindFlag::BOSS))
                    Push(slot, 100);
            break;
        case kGridCrossRandom: area.Primary(100); break;
        case kGridRandom: area.Everyone(99, anyone); break;
        case kGridBowFan: CollectFan(area); break;
        case kGridBackOne:
            // Works from the caster's place, not the target's; in the back row, 7 + 3 is 10 and
            // nobody is pushed.
            if (const cltSolInfo* const sol = person->GetSol(reference); sol && sol->IsUsed())
                Push(area.At(sol->GetPositionByte() + kColumns), 100);
            break;
        default:
            // Grids 12 to 20 index the weapon table from 0, so 14 takes entry 2. An unknown grid
            // falls back to the chosen one alone.
            if (type >= kGridFirstWeapon && type <= kGridLastWeapon)
                area.Everyone(99 + area.bonus, withWeapons(WeaponBit(kAreaWeapons[type - kGridFirstWeapon])));
            else
                Push(primary, 100);
    }
}

bool PopAreaTarget(int32_t& slot, int32_t& percent)
{
    // Both outputs stay untouched when the list is empty. Where the chosen one was pushed first,
    // he comes out last.
    if (targets.empty())
        return false;
    slot = targets.back().slot;
    percent = targets.back().percent;
    targets.pop_back();
    return true;
}
