#pragma once

#include "game/town/cltStructureMngBasic.h"

#include <vector>

class cltFightManager : public cltStructureMngBasic
{
public:
    cltFightManager(); // finds the arenas' maps

    const std::vector<int32_t>& GetFightMaps() const { return fightMaps; }

protected:
    Answered OperateOwn(const cltServerResponseValue& value) override;

private:
    std::vector<int32_t> fightMaps;
};
