// The pictures of wallpapers and tiles, by the number of their decoration.
#pragma once

#include "scenegraph/NiTexture.h"

#include <cstdint>
#include <map>
#include <string>

namespace DECSYS
{
    class NDecorationSkinManager
    {
    public:
        bool Load(std::u16string_view path); // pictures lie beside it
        bool HasSkin(int32_t id) const { return skins.contains(id); }
        NiTexture* GetTexture(int32_t id); // loaded when it is first needed; null when there is none

    private:
        struct Skin
        {
            std::u16string path;
            NiPointer<NiTexture> texture;
        };
        std::map<int32_t, Skin> skins;
    };
}
