/*
 * Lays a colour over a furniture model by giving the meshes it reaches a material and an alpha
 * property of their own, and later puts the former ones back. Tint walks down the model, and
 * TintMesh keeps the old properties in extra data on the mesh itself, which also tells that the
 * mesh is already tinted. RestoreTint looks for the same data, so nobody has to keep a list of
 * what was changed. The colours are read from a file, one for each ColorState.
 */
#include "game/housing/DecorationTint.h"

#include "core/Utf.h"
#include "game/housing/SpaceKind.h"
#include "scenegraph/NiAlphaProperty.h"
#include "scenegraph/NiDOMTool.h"
#include "scenegraph/NiMaterialProperty.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiPSParticleSystem.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <iterator>
#include <string_view>

namespace DECSYS
{
    // Ignores case for the letters A to Z only; words of different length do not match.
    static bool SameWord(std::string_view a, std::string_view b)
    {
        const auto lower = [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; };
        return std::ranges::equal(a, b, {}, lower, lower);
    }

    // An entry keeps what it held when its state or an attribute is absent, so true does not mean
    // that all colours were set.
    bool LoadDecorationColors(DecorationColors& colors)
    {
        constexpr const char* kFile = "NModel\\PersonalHouse\\DecorationColors.cfg";
        // In the order of ColorState, since the position found here becomes the index into the
        // colours.
        constexpr std::string_view kStates[] = { "INVALID_STICKING", "EDIT_MODE", "HIGHLIGHT", "LOW_DURABILITY" };
        NiDOMTool xml;
        if (!xml.Load(ToUtf16(kFile)) || !xml.EnterFirstChild())
            return false;
        for (bool more = xml.EnterFirstChild("Set"); more; more = xml.ToNextSibling("Set"))
        {
            const char* const name = xml.GetAttribute("State");
            // The name is tested first because a string_view must not be made from null; a Set
            // without a State is passed over.
            const auto state = std::ranges::find_if(kStates, [=](auto known) { return name && SameWord(known, name); });
            if (state == std::end(kStates))
                continue;
            DecorationColor& entry = colors[size_t(state - std::begin(kStates))];
            const char* const color = xml.GetAttribute("Color");
            const char* const alpha = xml.GetAttribute("Alpha");
            int red, green, blue;
            // Needs all three parts: "255,128,0" becomes about 1, 0.5, 0, while "255,128" leaves
            // the colour as it was.
            if (color && std::sscanf(color, "%d,%d,%d", &red, &green, &blue) == 3)
                entry.color = NiColor{ float(red), float(green), float(blue) } * (1 / 255.0f);
            if (alpha)
                entry.alpha = float(std::atoi(alpha)) / 255;
        }
        return true;
    }

    namespace
    {
        // What the mesh looked like before.
        class NSaveColorData : public NiExtraData
        {
            NI_OBJECT(NSaveColorData, NiExtraData);

        public:
            static constexpr const char* kName = "DECSYS_SaveColorData";
            NiPointer<NiProperty> material, alpha;
        };
    }

    static void TintMesh(NiMesh& mesh, const DecorationColor& color)
    {
        auto* saved = mesh.GetExtraData<NSaveColorData>(NSaveColorData::kName);
        const auto* const own = mesh.GetProperty<NiMaterialProperty>();
        // Asked only before the first tint, because afterwards this material is the tint's own and
        // its alpha says nothing of the mesh.
        if (!saved && own && own->GetAlpha() == 0)
            return; // a surface that is only there to stand on
        if (!saved)
        {
            saved = new NSaveColorData;
            mesh.AddExtraData(NSaveColorData::kName, saved);
            // Taken before the new ones are attached; null is kept too and means that the mesh had
            // none.
            saved->material = mesh.GetProperty(NiPropertyKind::Material);
            saved->alpha = mesh.GetProperty(NiPropertyKind::Alpha);
            const NiPointer<NiMaterialProperty> material = new NiMaterialProperty;
            const NiPointer<NiAlphaProperty> alpha = new NiAlphaProperty;
            alpha->SetBlending(true);
            mesh.AttachProperty(material);
            mesh.AttachProperty(alpha);
        }
        auto* const material = mesh.GetProperty<NiMaterialProperty>();
        material->SetEmissive(color.color);
        material->SetAlpha(color.alpha);
        mesh.UpdateProperties();
    }

    // Tables carry what stands on them below a node of their own.
    static bool CarriesOthers(const NiAVObject& object)
    {
        // Only the part behind the first colon counts, and a name without a colon is no table.
        const std::string_view name = object.GetName().View();
        const size_t colon = name.find(':');
        const SpaceKind kind = colon == name.npos ? SpaceKind::None : FindSpaceKind(name.substr(colon + 1));
        return kind == SpaceKind::Table || kind == SpaceKind::Program;
    }

    void Tint(NiAVObject* model, const DecorationColor& color)
    {
        // Each of these ends the walk for the whole branch below it; null children end here too.
        if (!model || CarriesOthers(*model) || model->GetName() == "Shadow" || NiCast<NiPSParticleSystem>(model))
            return;
        if (auto* const mesh = NiCast<NiMesh>(model))
            TintMesh(*mesh, color);
        if (auto* const node = NiCast<NiNode>(model))
            for (size_t i = 0; i < node->GetChildCount(); i++)
                Tint(node->GetAt(i), color);
    }

    void RestoreTint(NiAVObject* model)
    {
        NiForEach(model,
            [](NiAVObject& object)
            {
                const NiPointer<NSaveColorData> saved = object.GetExtraData<NSaveColorData>(NSaveColorData::kName);
                if (!saved)
                    return;
                const auto restore = [&](NiPropertyKind kind, NiProperty* property)
                {
                    // The tint's property goes even when there is no old one to put in its place.
                    object.DetachProperty(kind);
                    if (property)
                        object.AttachProperty(property);
                };
                restore(NiPropertyKind::Material, saved->material);
                restore(NiPropertyKind::Alpha, saved->alpha);
                // Without this the next Tint would take the mesh for tinted and recolour its
                // restored material.
                object.RemoveExtraData(NSaveColorData::kName);
                object.UpdateProperties();
            });
    }
}
