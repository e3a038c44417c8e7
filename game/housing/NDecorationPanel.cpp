/*
 * Covers a surface with a clone of it that wears another texture, while the source itself is
 * hidden. ApplyPanel takes the panel off its old surface, hides what was on top of the new one,
 * then hangs up the clone and links itself. TakeOffSpace goes the other way and shows what is now
 * on top, be it an older cover or the source.
 */
#include "game/housing/NDecorationPanel.h"

#include "game/housing/DecorationTint.h"
#include "game/housing/NDecorationSpace.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiTexturingProperty.h"

#include <algorithm>
#include <cstdlib>

namespace DECSYS
{
    NDecorationPanel::~NDecorationPanel() { TakeOffSpace(); }

    // Below "##10_100640064" this gives 100640064. Before a cover is applied there is no clone,
    // and the number is 0.
    uint32_t NDecorationPanel::GetUniqueId() const
    {
        const NiAVObject* const root = FindDoodadRoot(clone);
        const std::string_view name = root ? root->GetName().View() : "";
        const size_t mark = name.find('_');
        return mark == name.npos ? 0 : uint32_t(std::strtoul(name.data() + mark + 1, nullptr, 10));
    }

    // The last cover that is left, or the bare surface.
    static void ShowTop(NDecorationSpace& space, bool on)
    {
        // The list has the newest first, so the first cover with a node is the top one.
        const auto& covers = space.GetDecorations();
        const auto top = std::ranges::find_if(covers, [](const NDecoration* cover) { return cover->GetNode(); });
        (top == covers.end() ? &space.GetSource() : (*top)->GetNode())->SetCulled(!on);
    }

    void NDecorationPanel::TakeOffSpace()
    {
        // DetachFromSpace clears space, so it is kept here. Detaching comes before ShowTop, or
        // this cover would be found as the top one again.
        NDecorationSpace* const before = space;
        DetachFromSpace();
        if (before)
            ShowTop(*before, true);
        if (clone && clone->GetParent())
            clone->GetParent()->DetachChild(clone);
        clone = nullptr;
    }

    bool NDecorationPanel::ApplyPanel(NDecorationSpace& newSpace)
    {
        // Asked before anything is taken off, so a refused surface leaves the old cover where it
        // was.
        if (!Accepts(newSpace))
            return false;
        TakeOffSpace();
        ShowTop(newSpace, false);
        clone = NiCast<NiAVObject>(newSpace.GetSource().Clone().Get());
        // ScanSpaces passes over names with this ending; without it the clone would become a
        // surface of its own.
        clone->SetName((std::string(newSpace.GetSource().GetName().View()) + "(Cloned)").c_str());
        bool isPainted = false;
        NiForEach(clone,
            [&](NiAVObject& object)
            {
                object.DetachProperty(NiPropertyKind::Texturing);
                if (auto* const mesh = isPainted ? nullptr : NiCast<NiMesh>(&object))
                {
                    mesh->AttachProperty(new NiTexturingProperty(skin));
                    isPainted = true;
                }
            });
        // The source may be hidden already below an earlier cover, and the clone must be seen all
        // the same.
        clone->SetCulled(false);
        RestoreTint(clone);
        newSpace.GetAttachNode().AttachChild(clone);
        clone->UpdateProperties();
        clone->UpdateEffects();
        UpdatePlaced(*clone);
        newSpace.GetSource().SetCulled(true);
        return AttachToSpace(newSpace);
    }
}
