// The models without network, windows and sound, reached through pclLogic and pclClient as in the game.
#pragma once

#include "platform/Prompt.h"
#include "tests/EmptyManagers.h"
#include "tests/TestFolder.h"

#include <string_view>

// The parts of the demo world that cltCommonLogic::Init reads.
inline constexpr std::string_view kDemoTables[] = { "Edition", "Texts", "Maps", "HuntingGrounds", "Buildings", "Kinds",
    "PlainTables", "Attacks", "WeaponTypes", "Bullets", "Magic", "Weapons", "Armour", "Goods", "Characters",
    "EquipTypes", "Mercenaries", "SquadThings", "Battlefield", "DungeonTables", "CollectionSets", "StarStones",
    "Mounts", "Wardrobe", "Vote" };

class ModelWorld : public EmptyManagers
{
public:
    bool Init() override { return cltCommonLogic::Init(); } // the models alone

#define MANAGER(type, name) using cltCommonLogic::pcl##name;
#include "game/common/CommonManagers.inc"
#undef MANAGER
};
