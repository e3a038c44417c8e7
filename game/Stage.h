// Where the player is: one of these at a time. The road lives on below the last three, and whoever leaves one of them
// stands there again. cltClient::EnterStage is the way in and LeaveStage the way out; what is special about a stage,
// from the names over heads to the keys, is one class (client/stage/StageScene.h).
#pragma once

#include <cstdint>

enum class Stage : uint8_t
{
    Front, // from the logo to the choice of a hero
    Road,
    Arena,       // a battle in turns
    Battlefield, // a large battle on a map of its own
    House,
};
