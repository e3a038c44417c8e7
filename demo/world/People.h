// The people of the demo world, but for its heroes: whom the tables, the models and the animations know.
#pragma once

#include "demo/models/Figure.h"

#include <span>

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
}
