// Writes a model or a movement as the game reads it.
#pragma once

#include "scenegraph/NiStream.h"

#include <string_view>

namespace demo
{
    inline bool SaveObject(std::u16string_view path, NiObject* object)
    {
        NiStream stream;
        stream.InsertObject(object);
        return stream.Save(path);
    }
}
