// The shared managers that a test of the models needs, reached through pclLogic as in the game.
#pragma once

#include "game/common/cltCommonLogic.h"
#include "platform/Prompt.h"
#include "tests/TestFolder.h"

#include <string_view>

// The parts of the demo world that cltCommonLogic::Init reads.
inline constexpr std::string_view kDemoTables[] = { "Edition", "Texts", "Maps", "HuntingGrounds", "Buildings", "Kinds",
    "PlainTables", "Attacks", "WeaponTypes", "Bullets", "Magic", "Weapons", "Armour", "Goods", "Characters",
    "EquipTypes", "Mercenaries", "SquadThings", "Battlefield", "DungeonTables", "CollectionSets", "StarStones",
    "Mounts", "Wardrobe", "Vote" };

class ModelWorld : public cltCommonLogic
{
public:
    ModelWorld() : cltCommonLogic(u"", RunMode::Client, 2) {}
    void BindNetworkPersons() override {}

#define MANAGER(type, name) using cltCommonLogic::pcl##name;
#include "game/common/CommonManagers.inc"
#undef MANAGER
};
