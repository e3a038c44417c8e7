// Which members of a formation an attack reaches, and with how much of its force. The formation is three rows of three:
// place + 3 stands behind, place - 3 in front.
//
//     CollectAreaTargets(type->grid, person, chosen, caster, sol, 0);
//     while (PopAreaTarget(slot, percent))
#pragma once

#include <cstdint>

class cltPersonInfoChild;
class cltSolInfo;
struct AttackTypeInfo;

// How the member attacks with what he holds; null: not at all.
const AttackTypeInfo* FindAttackTypeOf(const cltSolInfo* member);

enum AttackGrid : int32_t
{
    kGridOne = 1,
    kGridCross,
    kGridCross2,
    kGridTwo, // the chosen one, and who stands behind
    kGridTwo2,
    kGridSides,
    kGridAll,
    kGridAllExceptSelf,
    kGridColumn,
    kGridColumn2,
    kGridLine,
    kGridFirstWeapon, // all who carry that weapon: nine grids
    kGridLastWeapon = 20,
    kGridRange,
    kGridMelee,
    kGridMagic,
    kGridHero,
    kGridCrossRandom,
    kGridRandom,
    kGridWhip,
    kGridBowFan,
    kGridColumn3,
    kGridBackOne,
};

// `primary` is the member aimed at, `reference` the caster's own place when he works on his own side.
void CollectAreaTargets(int32_t area, cltPersonInfoChild* person, int32_t primary, int32_t reference,
    const cltSolInfo* casterSol, int32_t magic);
bool PopAreaTarget(int32_t& slot, int32_t& percent); // the last one collected first
