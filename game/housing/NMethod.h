// What can be done with a decoration. Its spec lists which; callers ask for one by name and nothing happens when the
// piece has none of that name.
#pragma once

#include "scenegraph/NiColor.h"

#include <string_view>

namespace DECSYS
{
    class NDecoration;
    class NDecorationSpace;

    struct MethodArguments
    {
        NDecorationSpace* space = nullptr; // null: the one that it stands on
        float angle = 0;
        NiColor color = NiColor::White();
        float alpha = 1;
        bool visible = true;
    };

    struct NMethod
    {
        std::string_view name;
        bool (*invoke)(NDecoration& decoration, const MethodArguments& arguments);
    };

    const NMethod* FindMethod(std::string_view shortName); // "Rotation"; null when unknown
}
