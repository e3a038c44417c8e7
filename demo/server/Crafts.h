// What crafts share: those in the workshop, in houses and at the lake.
#pragma once

#include "demo/server/Peer.h"

#include <span>

struct CraftMaterial;
namespace demo
{
    struct Recipe;
}

void LearnCraft(GamePeer& player, int32_t skill); // by doing it once
// Out of a copy of his bag. False: some are missing, and the copy is of no use.
bool TakeMaterials(
    GamePeer::Bag& bag, const demo::Recipe& recipe, int32_t quantity, std::span<const CraftMaterial> materials);
