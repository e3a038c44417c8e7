/*
 * Turns a member's weapon kind into an icon number and his role into a colour, both by fixed
 * choices and without any state.
 */
#include "dialogs/dungeon/RaidMemberLook.h"

#include "game/char/KindIndexHash.h"
#include "net/records/RaidGroup.h"

#include <algorithm>
#include <iterator>

int32_t FindWeaponIcon(int32_t kind)
{
    // The first test that accepts the kind decides. Super hero bows share icon 3 with hero bows.
    static constexpr struct
    {
        bool (*isOf)(int32_t kind);
        int32_t icon;
    } weapons[] = { { IsHeroSwordKind, 0 }, { IsHeroSpearKind, 1 }, { IsHeroAxeKind, 2 }, { IsHeroBowKind, 3 },
        { IsHeroStaffKind, 4 }, { IsHeroSawKind, 5 }, { IsHeroCannonKind, 6 }, { IsHeroGunKind, 7 },
        { IsHeroGuitarKind, 8 }, { IsKestroSwordKind, 9 }, { IsKestroStaffKind, 10 }, { IsKestroWhipKind, 11 },
        { IsSuperHeroBowKind, 3 } };
    const auto found = std::ranges::find_if(weapons, [&](const auto& weapon) { return weapon.isOf(kind); });
    return found == std::end(weapons) ? -1 : found->icon;
}

Color RoleColour(const RaidGroupMember& member)
{
    // Roles other than leader and officer get white.
    return member.role == RaidGroupMember::kLeader    ? 0xFFFFD52E
           : member.role == RaidGroupMember::kOfficer ? 0xFFF8FBAE
                                                      : 0xFFFFFFFF;
}
