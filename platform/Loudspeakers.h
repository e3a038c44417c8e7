#pragma once

#include <string_view>

namespace platform
{
    // What the player listens with: "stereo", "quad", "surround51" or "surround71"; empty: what the device has.
    // Whatever he chooses while the game runs is followed. Counts for the program's first start of its sound alone; who
    // has set up the sound library himself keeps his choice.
    void ChooseLoudspeakers(std::string_view kind);
}
