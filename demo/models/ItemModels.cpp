// Things by themselves, for windows that show them in 3D: the weapons, and a parcel for each sort of what has no model.
#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveObject.h"
#include "demo/models/Carpentry.h"
#include "demo/models/DemoModels.h"
#include "demo/models/HandWeapon.h"
#include "platform/File.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiTexturingProperty.h"

#include <algorithm>
#include <iterator>

namespace demo
{
    namespace
    {
        constexpr const char16_t* kFolder = u"NChar3D\\Item\\";

        bool Save(const std::u16string& file, const NiPointer<NiAVObject>& thing, const NiPointer<NiNode>& marks = {})
        {
            const NiPointer<NiNode> root = new NiNode;
            root->AttachChild(thing);
            if (marks)
                root->AttachChild(marks);
            return SaveObject(kFolder + file + u".nif", root);
        }

        bool WriteWeapons()
        {
            using L = FigureLook;
            constexpr struct
            {
                const char16_t *folder, *name; // as the items' class and the item say
                L::Weapon shape;
                float size = 1;
            } kWeapons[] = { { u"SWORD", u"SHORTSWORD", L::Sword }, { u"SWORD", u"KNIGHTSWORD", L::Sword, 1.25f },
                { u"SPEAR", u"SPEAR", L::Spear }, { u"BOW", u"BOW", L::Bow }, { u"GUN", u"MUSKET", L::Musket },
                { u"STAFF", u"STAFF", L::Staff } };
            platform::Image streak(64, 32); // old to new, point to hilt
            Fill(streak, { 0, 0, kPicture, kPicture },
                [](float u, float down)
                {
                    const float v = 1 - down;
                    const float light = std::pow(u, 1.5f) * Smooth(0, 0.25f, v) * Smooth(1, 0.9f, v);
                    return NiColorA(Lerp(Rgb(0x7FA8FF), Rgb(0xFFFFFF), v * u), light);
                });
            bool good = SaveTga(u"NTexture\\swd_line.tga", streak);
            for (const auto& [folder, name, shape, size] : kWeapons)
            {
                const NiPointer<NiMesh> weapon = MakeHandWeapon(shape);
                const NiPointer<NiNode> marks = MakeBladeMarks(shape);
                weapon->SetScale(size);
                if (marks)
                    marks->SetScale(size);
                const std::u16string place = std::u16string(folder) + u"\\";
                good = platform::MakeFolders(kFolder + place) &&
                       SaveTexture(kFolder + place + ToUtf16(kWeaponTexture), PaintWeaponColors()) &&
                       Save(place + name, weapon, marks) && good;
            }
            return good;
        }

        // A chest, a sack or a bundle, in the colour of its sort.
        bool WriteParcels()
        {
            constexpr Strip kCovers[] = { Strip::Linen, Strip::Clay, Strip::Stone, Strip::Planks, Strip::Leather,
                Strip::Plaster, Strip::Crust, Strip::Beam, Strip::Roof };
            const std::u16string place = u"ETC\\", texture = u"parcels.dds";
            bool good = platform::MakeFolders(kFolder + place) &&
                        SaveTexture(kFolder + place + texture, PaintBuildingMaterials(256));
            for (int32_t number = 1; number <= int32_t(std::size(kCovers)); number++)
            {
                const Strip cover = kCovers[number - 1];
                Carpenter c;
                c.grain = 0.15f;
                if (number % 2)
                {
                    c.Tube({ 0, 0, -9 }, { 0, 0, 2 }, 7, 9, cover, 14);
                    c.Tube({ 0, 0, 2 }, { 0, 0, 8 }, 9, 3, cover, 14);
                    c.Tube({ 0, 0, 8 }, { 0, 0, 12 }, 2.4f, 5, cover, 14, true);
                    c.Tube({ 0, 0, 7 }, { 0, 0, 8.4f }, 3.8f, 3.6f, Strip::Beam, 14);
                }
                else
                {
                    c.Block({ 0, 0, -3 }, { 12, 8, 7 }, cover, 0, true);
                    c.Block({ 0, 0, 5.5f }, { 12.6f, 8.6f, 1.8f }, cover, 0, true);
                    for (const float x : { -7.f, 7.f })
                        c.Block({ x, 0, -2 }, { 1.2f, 8.9f, 9.5f }, Strip::Leather, 0, true);
                    c.Panel({ { -2, -9.2f, 1 }, { 2, -9.2f, 1 }, { 2, -9.2f, 6 }, { -2, -9.2f, 6 } }, Item::Iron);
                }
                const NiPointer<NiAVObject> parcel = c.Finish("Parcel");
                const NiPointer<NiSourceTexture> picture = new NiSourceTexture;
                picture->SetFilename(texture);
                parcel->AttachProperty(new NiTexturingProperty(picture));
                good = Save(place + Format(u"CLUSTERGACHA0%d", number), parcel) && good;
            }
            return good;
        }

        DEMO_PART(ItemModels, [] { return WriteWeapons() && WriteParcels(); });
    }
}
