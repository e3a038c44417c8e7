// Reads the tables of kinds into the kinds; cltKindInfoSet runs it once, in this order.
#pragma once

#include "game/char/cltKindInfoSet.h"

#include <string>

class N3DCAnimDataFile;

struct KindTableReader
{
    void LoadKinds();
    void LoadCraftLists();
    void LoadImmunities();
    void LoadRides();
    void LoadAttackTable();
    void LoadModelData(const N3DCAnimDataFile& models);
    void LoadSoundEvents();
    void LoadEtcInfo();
    void LoadOneLevelMercenaries();
    void LoadMonsters();

    cltKindInfo* Find(const std::string& code) const; // null when unknown

    cltKindInfoSet& set;
};
