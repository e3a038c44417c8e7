// Where things are on the green of the penalties, in the world's units from its middle. The client places both players
// there and looks at them from there; their movements bring each to his place.
#pragma once

namespace demo::pitch
{
    inline constexpr float kMiddleX = 95, kMiddleY = 155;      // on its map
    inline constexpr float kShooterFrom = 1, kKeeperFrom = -1; // northwards, as all that follows
    inline constexpr float kGoalLine = 4, kKeeper = 5, kSpot = 12.5f, kFarLine = 32;
}
