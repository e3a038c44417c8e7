// Which cells an attack or a magic covers, and whom it finds there.
#include "base/NProfiler.h"
#include "core/Random.h"
#include "game/battle/cltAttackTypeInfoManager.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBattleFieldRoomInfoCommon.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltHeroSpecializationTable.h"
#include "game/char/cltSolInfo.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

static int32_t Sign(int32_t value) { return (value > 0) - (value < 0); }

// For these shapes AttackRangeCells offers a one-cell attacker only targets in line with him,
// since their further cells continue that line or cross it.
bool IsEightDirShape(int32_t shape)
{
    return shape == kBFGridTwo || shape == kBFGridColumn || shape == kBFGridWidth || shape == kBFGridHeight;
}

// Effect 0 is asked for the target itself and effect 1 for the cell behind it. Other weapons get
// 0.
static int32_t SpearBonus(const cltBFCharCommon& caster, int32_t effect)
{
    constexpr int32_t kBehind = 4003; // the lancer's specialisation: who stands there is hit harder
    return caster.GetWeaponType() == WeaponType::Spear
               ? pclLogic->GetHeroSpecialization().GetHeroSpecBonus(caster.GetSol(), kBehind, effect)
               : 0;
}

// The great archers shoot through a row only when they have learned to. Else 0 percent.
static int32_t ColumnPercent(const cltBFCharCommon& caster, int32_t step)
{
    constexpr const char16_t* kArchers[] = { u"KIND_SUPERHEROFBOW2", u"KIND_SUPERHEROFBOW3", u"KIND_SUPERHEROFBOW4",
        u"KIND_LOASUPERHEROFBOW" };
    constexpr int32_t kShootsThrough = 792;
    // Everyone who is not one of these four kinds gets 75 percent on the first cell behind the
    // target and 50 beyond, without having learned anything.
    if (std::ranges::none_of(
            kArchers, [&](const char16_t* kind) { return caster.GetKind() == KindIndexHash::FindIndex(kind); }))
        return step == 1 ? 75 : 50;
    if (caster.GetMagicLevel(kShootsThrough) <= 0)
        return 0;
    return step == 1 ? 50 : 30;
}

// The list may hold cells outside the map and the same cell twice. Its order matters, since
// CalcPreyList keeps the percentage of the first cell on which it meets a fighter.
std::vector<cltBFCharManagerCommon::AreaCell> cltBFCharManagerCommon::CalcAreaCells(
    int32_t shape, int32_t range, const cltBFCharCommon& caster, Point target) const
{
    constexpr size_t kMax = 200;
    std::vector<AreaCell> cells;
    // Cells past the limit are dropped silently. A box with a reach of 7 has 15 * 15 = 225 cells,
    // so its last 25 are lost.
    const auto add = [&](int32_t x, int32_t y, int32_t percent)
    {
        if (cells.size() < kMax)
            cells.push_back({ x, y, percent });
    };
    const Point corner = caster.GetCell();
    const Size size = caster.GetSize();
    const int32_t x = target.x, y = target.y, dx = x - corner.x, dy = y - corner.y;
    // Tells on which side of the body the target lies, 0 meaning level with it. For a body 2 wide
    // at x 4, a target at 6 gives 1, at 5 gives 0 and at 3 gives -1.
    const int32_t awayX = x >= corner.x + size.width ? 1 : x < corner.x ? -1 : 0;
    const int32_t awayY = y >= corner.y + size.height ? 1 : y < corner.y ? -1 : 0;
    const bool aligned = IsInCellBand(corner, target, size), inLine = IsInCellLine(corner, target, size);
    // Most shapes spread at least one cell even for a range of 0; those that use range itself may
    // then add nothing.
    const int32_t reach = std::max(range, 1);
    // The triangle is left out because it spreads from the caster. For kBFGridCrossRandom the
    // target is the only cell, as no case below adds to it.
    const bool beginsAtTarget = (shape >= kBFGridOne && shape <= kBFGridHeight && shape != kBFGridTriangle) ||
                                shape == kBFGridCrossRandom || shape == kBFGridWhip || shape == kBFGridBowFan;
    if (beginsAtTarget)
        add(x, y, 100 + (shape == kBFGridTwo ? SpearBonus(caster, 0) : 0));
    switch (shape)
    {
        case kBFGridTwo:
            // The cell behind the target, seen from the caster's corner: from {4, 4} over {5, 4}
            // it is {6, 4}. A guitar reaches it in any direction, a spear only when aligned.
            if (const WeaponType weapon = caster.GetWeaponType();
                weapon == WeaponType::Guitar || (weapon == WeaponType::Spear && aligned))
                add(x + Sign(dx), y + Sign(dy), 75 + SpearBonus(caster, 1));
            break;
        case kBFGridColumn:
            // Goes one cell further than reach, so a range of 1 covers two cells behind the
            // target. A percentage of 0 leaves the cell out.
            for (int32_t i = 1; inLine && i <= reach + 1; i++)
                if (const int32_t percent = ColumnPercent(caster, i))
                    add(x + i * awayX, y + i * awayY, percent);
            break;
        case kBFGridLine:
            // Spreads to both sides of the target, across the direction of the attack: up and down
            // for a target beside the caster, left and right for one above or below.
            for (int32_t i = 1; i <= range && aligned; i++)
                for (const int32_t side : { -i, i })
                    awayX ? add(x, y + side, 50) : add(x + side, y, 50);
            break;
        case kBFGridTriangle:
        {
            // Only four directions: as soon as dx isn't 0 it decides alone, so a diagonal target
            // counts as sideways.
            const Point forward = dx ? Point{ Sign(dx), 0 } : Point{ 0, Sign(dy) };
            for (int32_t i = 1; i <= reach; i++)
            {
                // One cell ahead and one on either side of the caster for each step. From {4, 4}
                // towards {5, 4} the first step gives {5, 4} at 100, then {4, 3} and {4, 5} at 50.
                add(corner.x + i * forward.x, corner.y + i * forward.y, i == 1 ? 100 : 50);
                add(corner.x + i * forward.y, corner.y - i * forward.x, 50);
                add(corner.x - i * forward.y, corner.y + i * forward.x, 50);
            }
            break;
        }
        case kBFGridCross:
            for (int32_t i = 1; i <= reach; i++)
                for (const Point step : { Point{ -i, 0 }, Point{ i, 0 }, Point{ 0, -i }, Point{ 0, i } })
                    add(x + step.x, y + step.y, 50);
            break;
        case kBFGridWidth:
        {
            // The direction at right angles to the attack. A diagonal one with dx 2 and dy 2 gives
            // {1, -1}. It stays zero for a target in no line, or on the caster's own corner, and
            // then only the target is hit.
            Point across;
            if (aligned)
                across = dx ? Point{ 0, 1 } : Point{ dy ? 1 : 0, 0 };
            else if (inLine)
                across = (dx < 0) != (dy < 0) ? Point{ 1, 1 } : Point{ 1, -1 };
            for (int32_t i = 1; i <= reach && across != Point(); i++)
            {
                add(x - i * across.x, y - i * across.y, 99);
                add(x + i * across.x, y + i * across.y, 99);
            }
            break;
        }
        case kBFGridHeight:
            // A single cell behind the target gets 75, while a longer row gets 50 on each cell.
            for (int32_t i = 1; i <= range; i++)
                add(x + i * awayX, y + i * awayY, range == 1 ? 75 : 50);
            break;
        case kBFGridDiamond:
            // Each column is shorter the further it is from the middle: a range of 1 gives 5
            // cells, a range of 2 gives 13.
            for (int32_t column = range; column >= -range; column--)
                for (int32_t row = std::abs(column) - range; row <= range - std::abs(column); row++)
                    add(x + column, y + row, column + row >= range ? 100 : 50);
            break;
        case kBFGridMapRandom:
            // RandomBelow needs a count above 0. CountChars and ForEach both skip empty places, so
            // the countdown reaches 0 at exactly one fighter, whose corner cell is taken.
            if (const int32_t count = CountChars())
            {
                int32_t chosen = RandomBelow(count);
                ForEach(
                    [&](const cltBFCharCommon& character)
                    {
                        if (chosen-- == 0)
                            add(character.GetCell().x, character.GetCell().y, 100);
                    });
            }
            break;
        case kBFGridWhip:
            // Steps back from the target through the caster's column to its other side. With the
            // caster at x 4 and the target at 5 it adds 4 and 3; with both in one column it adds
            // the two neighbours.
            if (std::abs(dx) <= 1)
                for (const int32_t step : { dx ? -dx : -1, dx ? -2 * dx : 1 })
                    add(x + step, y, 100);
            if (std::abs(dy) <= 1)
                for (const int32_t step : { dy ? -dy : -1, dy ? -2 * dy : 1 })
                    add(x, y + step, 100);
            break;
        case kBFGridBowFan:
        {
            int32_t sideX = Sign(dx), sideY = Sign(dy);
            // A diagonal shot opens along one axis only: up or down when it goes left, otherwise
            // sideways. For dx 1 and dy 1 the fan is the two cells {x + 1, y - 1} and {x + 1, y +
            // 1}.
            if (sideX && sideY)
                (dx < 0 ? sideX : sideY) = 0;
            for (const int32_t step : { -1, 1 })
            {
                if (sideX)
                    add(x + sideX, y + sideY + step, 30);
                if (sideY)
                    add(x + sideX + step, y + sideY, 30);
            }
            break;
        }
        default:
            // All box shapes cover the same square; FitsShape tells them apart by whom they
            // accept. The test of the shape sits in the loop condition, so an unknown shape adds
            // nothing.
            for (int32_t row = -reach; shape >= kBFGridBox && shape <= kBFGridAllExceptSelf && row <= reach; row++)
                for (int32_t column = -reach; column <= reach; column++)
                    add(x + column, y + row, row || column ? 99 : 100);
    }
    return cells;
}

// --- Whom it finds ---------------------------------------------------------------------------------------------------

// The second wish of a shape: only fighters of one sort.
static bool FitsShape(const cltBFCharCommon& character, int32_t shape)
{
    // The nine weapon shapes index the table directly, shape 14 taking entry 3, so the table must
    // keep the order of the enum.
    if (shape >= kBFGridFirstWeapon && shape < kBFGridRange)
        return character.GetWeaponType() == kAreaWeapons[shape - kBFGridFirstWeapon];
    switch (shape)
    {
        case kBFGridRange:
            return (character.GetRangeClass() == AttackTypeInfo::Ranged ||
                       character.GetRangeClass() == AttackTypeInfo::Bomb) &&
                   character.GetWeaponClass() == cltBFCharCommon::kRangeWeapon;
        case kBFGridMelee: return character.IsMelee() && character.GetWeaponClass() == cltBFCharCommon::kMeleeWeapon;
        case kBFGridMagic:
            return character.GetRangeClass() == AttackTypeInfo::Magic &&
                   character.GetWeaponClass() == cltBFCharCommon::kStaffWeapon;
        case kBFGridHero:
            // A player's fighter must also lead his squad, in slot 0; for the server's fighters
            // only BOSS counts.
            return character.IsUserControlled()
                       ? character.GetSquadSlot() == 0 && character.HasAtb(KindFlag::HERO | KindFlag::BOSS)
                       : character.HasAtb(KindFlag::BOSS);
        default: return true;
    }
}

// The refusals that hold for everyone come first, then preyClass decides about side, weapon, life
// and state.
bool cltBFCharManagerCommon::IsPrey(const cltBFCharCommon& caster, const cltBFCharCommon& character, int32_t shape,
    int32_t preyClass, int32_t magic, bool withDead) const
{
    constexpr int32_t kHealsAll = 813, kOwnSquadOnly = 478;
    const bool friendly = caster.GetTeam() == character.GetTeam(), alive = character.GetLife() > 0;
    const bool hurt = character.GetLife() < character.GetMaxLife();
    const int32_t range = character.GetRangeClass();
    // Class 21 looks for the fallen, so it lets them through even when withDead is false.
    if (!character.GetAttackInfo() || character.IsInShip() || (!alive && !withDead && preyClass != 21) ||
        !FitsShape(character, shape))
        return false;
    // Classes 2 to 11 each stand for one weapon among the enemies, class 2 being the first entry
    // of kTargetWeapons.
    if (preyClass >= 2 && preyClass <= 11)
        return !friendly && character.GetWeaponType() == kTargetWeapons[preyClass - 2];
    switch (preyClass)
    {
        case 1: return !friendly;
        case 12: return !friendly && range == AttackTypeInfo::Melee;
        case 13: return !friendly && (range == AttackTypeInfo::Ranged || range == AttackTypeInfo::Bomb);
        case 14: return !friendly && !character.HasAtb(KindFlag::HERO | KindFlag::BOSS);
        case 15: return &caster == &character;
        case 16: return friendly;
        case 17: return friendly && range == AttackTypeInfo::Ranged;
        case 18: return friendly && range == AttackTypeInfo::Melee;
        case 19: return friendly && hurt;
        // Takes either side, except that the magic kHealsAll passes over friends who have full
        // life.
        case 20: return magic != kHealsAll || !friendly || hurt;
        case 21: return friendly && !alive;
        case 22: return friendly && character.GetStatus().flags.Has(STATUS_SYNCOPE);
        case 23: return !friendly && character.HasAtb(KindFlag::BOSS | KindFlag::HERO);
        case 24:
            // For the magic kOwnSquadOnly, in a room of kind bf::All with mode 1, being on the
            // same team isn't enough: both must have the same owner.
            return friendly && &caster != &character && alive &&
                   (magic != kOwnSquadOnly || room->GetRoomKind() != bf::All || room->GetMode() != 1 ||
                       caster.GetOwner() == character.GetOwner());
        case 25: return friendly && &caster != &character && alive && !character.HasAtb(KindFlag::HERO);
        default: return false;
    }
}

// Joins the other two steps: CalcAreaCells gives the cells, and IsPrey judges whoever is found on
// them. The result keeps the order of the cells.
BFPreyList cltBFCharManagerCommon::CalcPreyList(int32_t magic, int32_t shape, int32_t range,
    const cltBFCharCommon& caster, Point target, int32_t preyClass, bool withDead) const
{
    PROFILE("cltBFCharManagerCommon::CalcPreyList");
    BFPreyList prey;
    for (const AreaCell& cell : CalcAreaCells(shape, range, caster, target))
    {
        const cltBFCharCommon* found = GetCharAtCell(cell.x, cell.y);
        // Only for cells where the map shows nobody, so whoever stands there goes before a fallen
        // one. The fallen are compared by their corner, so a large one is found on that cell
        // alone.
        if (!found && withDead)
            for (const auto& character : chars)
                if (character && character->IsMarkedDead() && character->GetCell() == Point{ cell.x, cell.y })
                {
                    found = character.get();
                    break;
                }
        // A large fighter is hit once, with the percentage of the first cell that found him. In a
        // box around {5, 5}, one of 2 by 2 cells with his corner at {5, 4} is met in the upper row
        // and gets 99, though he also covers the middle.
        if (found && IsPrey(caster, *found, shape, preyClass, magic, withDead) &&
            std::ranges::none_of(prey, [&](const BFPrey& one) { return one.character == found->GetCharId(); }))
            prey.push_back({ found->GetCharId(), cell.percent });
    }
    return prey;
}
