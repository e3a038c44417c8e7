// The shared managers that a test of the models needs, reached through pclLogic as in the game.
#pragma once

#include "game/common/cltCommonLogic.h"
#include "platform/Prompt.h"
#include "tests/TestFolder.h"

class ModelWorld : public cltCommonLogic
{
public:
    ModelWorld() : cltCommonLogic(u"", RunMode::Client, 2) {}
    void BindNetworkPersons() override {}

    using cltCommonLogic::pclCharManager;
    using cltCommonLogic::pclItemManager;
    using cltCommonLogic::pclOrderManager;
    using cltCommonLogic::pclPersonInfoManager;
};
