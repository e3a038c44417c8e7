// What the demo world sounds like.
#pragma once

#include "demo/sound/Synth.h"

#include <string>

namespace demo
{
    struct DemoSound
    {
        std::string name; // of its file, without extension
        Mix mix;
    };
    std::vector<DemoSound> MakeTunes();   // "Front", "Village", "Battle", "Barrow", "Defeat"
    std::vector<DemoSound> MakeEffects(); // of windows, news and battles
    std::vector<DemoSound> MakeNature();  // brook, birds, mill, steps: what stands in the world
}
