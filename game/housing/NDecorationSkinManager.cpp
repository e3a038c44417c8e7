/*
 * Reads a list of skins into a map from number to picture path, and creates a texture when it is
 * first asked for. Load has to run before HasSkin and GetTexture can find anything.
 */
#include "game/housing/NDecorationSkinManager.h"

#include "core/Log.h"
#include "core/Utf.h"
#include "scenegraph/NiDOMTool.h"
#include "scenegraph/NiFixedString.h"
#include "scenegraph/NiSourceTexture.h"

#include <cstdlib>

namespace DECSYS
{
    bool NDecorationSkinManager::Load(std::u16string_view path)
    {
        NiDOMTool xml;
        if (!xml.Load(path) || !xml.EnterFirstChild())
            return false;
        const std::u16string folder = xml.GetFolder();
        for (bool group = xml.EnterFirstChild(); group; group = xml.ToNextSibling())
        {
            if (!xml.EnterFirstChild())
                continue;
            // A continue in here goes to the loop condition, so an element of another name still
            // leads on to its next sibling.
            do
            {
                if (!NiFixedString(xml.GetName()).EqualsNoCase("Set"))
                    continue;
                const char* const file = xml.GetAttribute("FilePath");
                const char* const id = xml.GetAttribute("ID");
                // An entry without path or number is passed over in silence. Of two with the same
                // number the first stays.
                if (file && id && !skins.try_emplace(std::atoi(id), Skin{ folder + ToUtf16(file), nullptr }).second)
                    LogWarning("the skin %s is there twice", id);
            } while (xml.ToNextSibling());
            xml.Leave();
        }
        return true;
    }

    NiTexture* NDecorationSkinManager::GetTexture(int32_t id)
    {
        const auto found = skins.find(id);
        if (found == skins.end())
            return nullptr;
        Skin& skin = found->second;
        // While this is null, a later call tries again.
        if (!skin.texture)
            skin.texture = NiSourceTexture::Create(skin.path).Get();
        return skin.texture;
    }
}
