// What a supper puts on the tables of the house: a dish that appears, steams for as long as the supper lasts, and is
// cleared away.
#pragma once

#include "scenegraph/NiActorManager.h"

#include <cstdint>
#include <vector>

namespace DECSYS
{
    class NDecoration;
}

class SupperStages
{
public:
    void Play(int32_t supper);
    void Update(); // once a frame
    void Clear();

private:
    enum Sequence : int32_t
    {
        kAppears = 0,
        kStands = 1,
        kGoes = 2,
    };
    struct Stage
    {
        const DECSYS::NDecoration* stand; // the house may have cleared it away
        NiPointer<NiActorManager> dish;
        Sequence sequence = kAppears;
        uint32_t since = 0;
    };

    std::vector<Stage> stages;
};
