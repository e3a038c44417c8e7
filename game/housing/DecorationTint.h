// Colours that lie over furniture while one chooses a place for it, or when it is worn.
#pragma once

#include "scenegraph/NiColor.h"

#include <array>
#include <cstddef>

class NiAVObject;

namespace DECSYS
{
    struct DecorationColor
    {
        NiColor color;
        float alpha = 0;
    };
    enum class ColorState
    {
        InvalidSticking, // it cannot stand there
        EditMode,
        Highlight,
        LowDurability,
        Count,
    };
    using DecorationColors = std::array<DecorationColor, size_t(ColorState::Count)>;

    bool LoadDecorationColors(DecorationColors& colors); // from the data; false when the file is missing

    // The whole model, but not what stands on its tables.
    void Tint(NiAVObject* model, const DecorationColor& color);
    void RestoreTint(NiAVObject* model);
}
