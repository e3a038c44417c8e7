// A goal with its net, and the lines before it.
#include "demo/models/Pitch.h"

#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"
#include "engine/world/GridUnits.h"

#include <utility>

namespace demo
{
    namespace
    {
        constexpr float kHalf = 128, kTall = 92, kDeep = -46; // away from the field

        // The goal is built round its own line at y = 0, with the net falling back to y = -46,
        // whereas Lines measures from the middle of the green, so the two models have different
        // origins.
        NiPointer<NiAVObject> Goal()
        {
            Carpenter c;
            constexpr float post = 5, thread = 0.75f, mesh = 11;
            for (const float side : { -1.f, 1.f })
            {
                c.Tube({ side * kHalf, 0, 0 }, { side * kHalf, 0, kTall }, post / 2, post / 2, Strip::Plaster);
                c.Tube({ side * kHalf, 0, kTall }, { side * kHalf, kDeep, 0 }, 1, 1, Strip::Plaster, 5);
            }
            c.Tube({ -kHalf, 0, kTall }, { kHalf, 0, kTall }, post / 2, post / 2, Strip::Plaster);
            // Leads from the crossbar to the ground behind, so that both sets of threads lie in
            // one plane: at share 0.5 a level thread hangs at y = -23 and z = 46.
            const NiPoint3 slope{ 0, kDeep, -kTall };
            for (float x = -kHalf + mesh; x < kHalf; x += mesh)
                c.Beam({ x, 0, kTall }, NiPoint3{ x, 0, kTall } + slope, thread, Strip::Plaster);
            for (float share = 0.1f; share < 1; share += 0.1f)
                c.Beam(NiPoint3{ -kHalf, 0, kTall } + slope * share, NiPoint3{ kHalf, 0, kTall } + slope * share,
                    thread, Strip::Plaster);
            return c.Finish("Goal");
        }

        NiPointer<NiAVObject> Lines()
        {
            Carpenter c;
            // World units divided by the model scale, as in the figures' movements, so that lines
            // and players agree.
            constexpr float wide = 3, goalLine = pitch::kGoalLine / kModelScale, end = pitch::kFarLine / kModelScale;
            const auto line = [&](const NiPoint3& middle, float halfX, float halfY) {
                c.Block({ middle.x, middle.y, 0.6f }, { halfX, halfY, 0.8f }, Strip::Plaster);
            };
            line({ 0, goalLine, 0 }, 600, wide);
            line({ 0, end, 0 }, 380, wide);
            // The sides join goal line and far line: with 4 and 32 they are centred on 18 and
            // reach 14 each way, in world units.
            for (const float side : { -1.f, 1.f })
                line({ side * 380, (goalLine + end) / 2, 0 }, wide, (end - goalLine) / 2);
            line({ 0, pitch::kSpot / kModelScale, 0 }, 5, 5);
            return c.Finish("PitchLines");
        }
    }

    void AddPitch(std::vector<DemoModel>& models)
    {
        for (const auto& [name, object] : { std::pair("Goal", Goal()), { "PitchLines", Lines() } })
            models.push_back({ name, kChalkTexture, object });
    }
}
