// The people of the demo world, but for its heroes: whom the tables, the models and the animations know.
#pragma once

#include "demo/models/Figure.h"

#include <span>
#include <string>
#include <vector>

namespace demo
{
    struct Figure
    {
        const char* code; // of the kind, and of the model's folder
        FigureLook look;
        float scale = 1;
        const char* body = nullptr; // whose model it has, in another size
    };
    std::span<const Figure> GetFigures();

    // Whose face stands where among the portraits: 20 in a group, in rows of four. The first of a row is a small
    // picture, too, for all who stand in it.
    inline constexpr std::string_view kFerryCode = "BFTRANSPORTSHIP1", kThrowerCode = "BFTREBUCHET1";
    inline constexpr int32_t kMachineFaces = 13; // the group of machines' portraits
    struct Face
    {
        std::string code; // of the kind
        FigureLook look;
        uint32_t fur = 0; // of a beast; machines have neither
        int32_t group = 0, cell = 0;
        FigureLook::Weapon trade = FigureLook::Bare; // of a hero, whose own face no table knows
    };
    const std::vector<Face>& GetFaces();
}
