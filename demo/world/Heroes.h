// The heroes that players make: what they are good at, and what they look like.
#pragma once

#include "demo/models/Figure.h"
#include "demo/world/TableRows.h"

#include <span>
#include <vector>

namespace demo
{
    std::span<const Kind> GetHeroKinds();

    // The bodies that they share, in the order of the heads and hair that a player is offered.
    struct HeroBody
    {
        const char* model;
        FigureLook look;
        std::vector<FigureChoice> choices; // without pictures
    };
    std::span<const HeroBody> GetHeroBodies(); // his, hers
    FigureLook::Weapon GetTrade(const Kind& kind);
    int32_t FirstWeaponOf(int32_t kind); // the item that he begins with

    constexpr uint32_t kHairColors[] = { 0x7A3F1D, 0x2B2320, 0xD9A94E };
}
