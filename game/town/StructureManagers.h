// The structure managers of which nobody asks more than of any other.
#pragma once

#include "game/town/cltStructureMngBasic.h"
#include "game/town/cltWareHouseManager.h"

// Declares one manager class for each of six structures, alike except for the kind handed to
// cltStructureMngBasic and their own OperateOwn. The macro only declares that override, so each
// class needs a definition of it in a source file. It ends without a semicolon, which each use
// supplies, and is undefined at the end to keep the name from includers.
#define STRUCTURE_MANAGER(name, kind)                                                                                  \
    class name : public cltStructureMngBasic                                                                           \
    {                                                                                                                  \
    public:                                                                                                            \
        name() : cltStructureMngBasic(kind) {}                                                                         \
                                                                                                                       \
    protected:                                                                                                         \
        Answered OperateOwn(const cltServerResponseValue& value) override;                                             \
    }

// A manager that needs members of its own cannot be made here, as the macro has no place for them.
STRUCTURE_MANAGER(cltBankManager, STRUCTURE_BANK);
STRUCTURE_MANAGER(cltGuildManager, STRUCTURE_GUILD); // the guild hall; the guilds are NGuildManager_Client's
STRUCTURE_MANAGER(cltWarpStationManager, STRUCTURE_WARPSTATION);
STRUCTURE_MANAGER(cltTrainingSchoolManager, STRUCTURE_TRAININGSCHOOL);
STRUCTURE_MANAGER(cltTradingPostManager, STRUCTURE_TRADINGPOST);
STRUCTURE_MANAGER(cltGuildHouseManager, STRUCTURE_GUILDHOUSE);

#undef STRUCTURE_MANAGER
