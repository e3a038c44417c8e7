// The battleground lies in the village itself: two flags, two goals, and things that help for a while.
#include "core/Format.h"
#include "core/Geometry.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveObject.h"
#include "demo/TableText.h"
#include "demo/interface/Brush.h"
#include "demo/world/Planter.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"

namespace demo
{
    namespace
    {
        // One entry feeds two tables: WriteBattleGround sends the tile to the map's own table and
        // nearly all the rest to the object table, and the id joins the two rows again.
        struct FieldThing
        {
            int32_t id;
            const char16_t *name, *use, *kind;
            Thing model;
            // 0 is red, 1 is blue and -1 belongs to neither. For a flag it also picks the cloth:
            // team 1 gives BGFLAG1.nif, so the numbers must match those WriteCloths counts
            // through.
            int32_t team;
            int32_t seconds; // until it is there again
            int32_t text;
            Point tile;
        };
        constexpr FieldThing kThings[] = { { 1, u"Red flag", u"ACQUIRE", u"FLAG", kRedFlag, 0, 0, 3140, { 252, 258 } },
            { 2, u"Blue flag", u"ACQUIRE", u"FLAG", kBlueFlag, 1, 0, 3140, { 262, 266 } },
            { 3, u"Red goal", u"ZONE", u"FLAG_GOAL", kRedGate, 0, 0, 3144, { 250, 260 } },
            { 4, u"Blue goal", u"ZONE", u"FLAG_GOAL", kBlueGate, 1, 0, 3144, { 264, 268 } },
            { 5, u"Wind", u"ZONE", u"SPEEDUP", kWindWheel, -1, 20, 3154, { 256, 266 } } };

        // Red and blue: what the teams wear on their backs, and the flag that one carries there.
        bool WriteCloths()
        {
            constexpr const char* kFolder = "NChar3D\\Item\\DECORATION\\";
            constexpr Color kTeams[] = { 0xFFC0392B, 0xFF2E6FBF };
            // Each cloth is a flat upright sheet: half its width, its lower and upper edge, and
            // its distance along y. BGFLAG is thus 18 wide and 22 high, from 18 up to 40.
            constexpr struct
            {
                const char* name; // with the team's number
                float half, low, high, back;
            } kCloths[] = { { "DECO84%d", 1.8f, -2.4f, 2.4f, 3.2f }, { "BGFLAG%d", 9, 18, 40, 8 } };
            bool good = platform::MakeFolders(ToUtf16(kFolder));
            for (const auto& cloth : kCloths)
                for (int32_t team = 0; team < 2; team++)
                {
                    const std::string name = Format(std::string_view(cloth.name), team), file = kFolder + name;
                    platform::Image picture(32, 32);
                    DrawBox(picture, { 0, 0, 32, 32 },
                        { 3, kTeams[team], Mix(kTeams[team], 0xFF000000, 0.35f), 0xFFE6CC8A, 2 });
                    DrawDisc(picture, { 10, 10, 22, 22 }, 0xFFE6CC8A, 0xFFF4E3A1);
                    // The upper pair comes first, then the lower pair, each from -half to +half;
                    // the corners do not run around the edge.
                    const NiPoint3 corners[4] = { { -cloth.half, cloth.back, cloth.high },
                        { cloth.half, cloth.back, cloth.high }, { -cloth.half, cloth.back, cloth.low },
                        { cloth.half, cloth.back, cloth.low } };
                    const NiPointer<NiMesh> sheet = BuildCornerQuad(corners);
                    const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
                    // The model names its picture without a folder, although both files are saved
                    // side by side in kFolder.
                    texture->SetFilename(ToUtf16(name) + u".tga");
                    ApplyPictureLook(*sheet, texture);
                    const NiPointer<NiNode> root = new NiNode;
                    root->AttachChild(sheet);
                    // The saving stands before good, so one failed cloth does not keep the others
                    // from being written, yet the result stays false.
                    good =
                        SaveTga(ToUtf16(file) + u".tga", picture) && SaveObject(ToUtf16(file) + u".nif", root) && good;
                }
            return good;
        }

        bool WriteBattleGround()
        {
            std::u16string kinds, places;
            for (const FieldThing& thing : kThings)
            {
                const bool isFlag = std::u16string_view(thing.kind) == u"FLAG";
                // Thirteen values, in the order of the header given to SaveRows below; a new
                // column has to be added in both. The model is stored as kFirstThing plus the
                // entry's own number. The literals 2, 20 and 10 fill acquire, value and time alike
                // for all things, and only flags name a cloth, the others write NULL.
                kinds += Format(u"%d\t%s\t%s\t%s\t%d\t%d\t%d\t2\t20\t10\t%d\t%s\t0\r\n", thing.id, thing.name,
                    thing.use, thing.kind, int32_t(kFirstThing) + thing.model, thing.team, thing.seconds, thing.text,
                    isFlag ? Format(u"NChar3D/Item/DECORATION/BGFLAG%d.nif", thing.team) : std::u16string(u"NULL"));
                places += Format(u"%d\t%d\t%d\r\n", thing.id, thing.tile.x, thing.tile.y);
            }
            // The chain ends at the first failure, so no table is written unless all cloths were
            // saved.
            return WriteCloths() &&
                   SaveRows(u"NBattleGround\\BG_Object_Info.ndt",
                       u"id\tname\tuse\tkind\tmodel\tteam\trespawn\tacquire\tvalue\ttime\ttext\tnif\tx", kinds) &&
                   SaveRows(u"NBattleGround\\MapData\\Sample1.ndt", u"id\tx\ty", places) &&
                   SaveRows(u"LANG\\eng\\BattleGround\\BattleGroundSetting.ndt", u"map\tx\ty\twarp\tlevel",
                       u"1\t258\t262\tFALSE\t20\r\n");
        }
        DEMO_PART(BattleGround, WriteBattleGround);
    }
}
