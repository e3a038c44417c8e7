// Who can be chosen in the league of duels: heroes first, then their mercenaries.
#pragma once

#include "demo/models/Figure.h"
#include "demo/world/TableRows.h"

#include <span>
#include <vector>

namespace demo
{
    struct LeagueTrade
    {
        const char16_t *attack, *weapon;
        FigureLook::Weapon held;
        std::array<int32_t, 3> talents; // strength, dexterity, defence
    };

    struct LeagueMember
    {
        int32_t kind, nameText;
        const char16_t *code, *name, *story;
        const LeagueTrade* trade;
        std::array<int16_t, 2> skills; // 0: none
        FigureLook look;               // without his weapon
    };
    inline constexpr size_t kLeagueHeroes = 4;
    std::span<const LeagueMember> GetLeagueMembers();
    std::vector<Kind> GetLeagueKinds();

    inline constexpr int32_t kLeagueLevel = 20, kLeagueHeroLevel = 40; // all fight as equals
}
