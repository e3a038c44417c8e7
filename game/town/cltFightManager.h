/*
 * Adds a list of arena map numbers and its own handling of answers to the shared structure
 * manager.
 */
#pragma once

#include "core/Idle.h"
#include "game/town/cltStructureMngBasic.h"

#include <vector>

class cltFightManager : public cltStructureMngBasic
{
public:
    cltFightManager(); // finds the arenas' maps

protected:
    Answered OperateOwn(const cltServerResponseValue& value) override;

private:
    Idle<std::vector<int32_t>> fightMaps;
};
