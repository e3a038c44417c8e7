// Wallpaper or tiles: a picture over one surface. Several may lie on each other; the last is seen.
#pragma once

#include "game/housing/NDecoration.h"
#include "scenegraph/NiTexture.h"

namespace DECSYS
{
    class NDecorationPanel final : public NDecoration
    {
    public:
        NDecorationPanel(NDecorationSystem& system, const NDecorationSpec& spec, NiTexture* skin)
            : NDecoration(system, spec), skin(skin)
        {
        }
        ~NDecorationPanel() override;

        EditorKind GetEditorKind() const override { return EditorKind::Paint; }
        NiAVObject* GetNode() const override { return clone; }
        uint32_t GetUniqueId() const override; // of the doodad that it covers

        bool ApplyPanel(NDecorationSpace& newSpace);
        void TakeOffSpace(); // what lay below is seen again

    private:
        const NiPointer<NiTexture> skin;
        NiPointer<NiAVObject> clone; // of the surface, in the new picture
    };
}
