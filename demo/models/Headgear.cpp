// Hats that are put on: a model for his head and one for hers.
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveObject.h"
#include "demo/models/FigureShape.h"
#include "demo/models/Solid.h"
#include "platform/File.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

namespace demo
{
    static bool WriteHat(const std::string& folder, const char* name, const FigureLook& look)
    {
        constexpr int32_t kSize = 256;
        // Taking x without its sign makes both halves of the hat alike.
        const auto shape = [&](const NiPoint3& place) { return Hat(look, { std::abs(place.x), place.y, place.z }); };
        // The box grows with the brim and leaves a margin round it: for a brim of 8 it reaches
        // from -9 to 9 in x and from -9 to 10 in y.
        const Solid solid{ shape, [&](const NiPoint3& place) { return HairColor(look, place); },
            { -look.brim - 1, -look.brim - 1, 65 }, { look.brim + 1, look.brim + 2, 75 }, 0.8f, shape };
        platform::Image picture(kSize, kSize);
        Surface surface = Polygonise(solid);
        BakeTexture(solid, surface, picture, { 0, 0, kSize, kSize }, 1.5f);
        const NiPointer<NiMesh> mesh = surface.ToMesh();
        mesh->SetName("Hat");
        mesh->ApplyMaterial("qvr_char_default");
        // The hat is shaped where it sits on a figure; this brings kHatPlace to the origin.
        mesh->SetTranslate(-kHatPlace);
        const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
        const std::string file = std::string(name) + ".dds";
        texture->SetFilename(ToUtf16(file));
        mesh->AttachProperty(new NiTexturingProperty(texture));
        // The folder comes first, and without it no picture is written.
        bool good = platform::MakeFolders(ToUtf16(folder)) && SaveTexture(ToUtf16(folder + "\\" + file), picture);
        for (const char* const head : { "M_", "F_" })
        {
            const NiPointer<NiNode> root = new NiNode;
            root->SetName(name);
            root->AttachChild(mesh);
            // The saving stands before `&& good`, so a failure for one head does not skip the
            // other.
            good = SaveObject(ToUtf16(folder + "\\" + head + name + ".nif"), root) && good;
            // Both roots use the same mesh, and an object has one parent at a time, so it is taken
            // off before the next root gets it.
            root->DetachChild(mesh);
        }
        return good;
    }

    DEMO_PART(Headgear,
        []
        {
            // The first hat that fails ends the chain, and those after it are not written.
            return WriteHat("NChar3D\\Item\\CAP", "STRAWHAT", { .hat = 0xCDB06A, .brim = 8 }) &&
                   WriteHat("NChar3D\\Item\\CAP", "FEATHERHAT", { .hat = 0x7A2E3A, .brim = 7 }) &&
                   WriteHat("NChar3D\\Item\\HELMET", "LEATHERCAP", { .hat = 0x8A5A30, .brim = 5.4f });
        });
}
