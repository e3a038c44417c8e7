// What notes over the world are written on, and the place where a monster is shown over somebody's head.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveObject.h"
#include "demo/interface/Brush.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kBrass = 0xFF9C8350, kInk = 0xFF141820, kShine = 0x30FFFFFF;

        Image Panel(int32_t width, int32_t height, Color top, Color bottom)
        {
            Image picture(width, height);
            DrawBox(picture, { 0, 0, width, height }, { 8, top, bottom, kBrass, 1.6f, kShine });
            return picture;
        }

        // It is stretched over notes of any size.
        Image PlainNote()
        {
            Image picture(16, 16);
            DrawBox(picture, { 0, 0, 16, 16 }, { 0, kInk, kInk });
            return picture;
        }

        // Nothing but the monster, which fades in: a frame would hang there empty before.
        bool WriteMonsterPlace()
        {
            constexpr float half = 30, middle = -16;        // above it stands what the battle has brought
            constexpr float shown = 0.18f, height = 0.476f; // the monster stands far off in the picture
            const NiPoint3 corners[4] = { { -half, middle + half, 0 }, { half, middle + half, 0 },
                { -half, middle - half, 0 }, { half, middle - half, 0 } };
            const NiPointer<NiMesh> picture = BuildCornerQuad(corners);
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            texture->SetFilename(u"MonsterPlace.tga");
            ApplyPictureLook(*picture, texture, { .depthTest = false });
            picture->SetName("MONIMG");
            for (NiPoint2& place : picture->Write<NiPoint2>(NiSemantic::TexCoord))
                place = { 0.5f + (place.x - 0.5f) * shown, height + (place.y - 0.5f) * shown };
            const NiPointer<NiNode> root = new NiNode;
            root->AttachChild(picture);
            return SaveTga(u"NGimg/DUI/MonsterPlace.tga", Image(16, 16)) &&
                   SaveObject(u"NGimg\\DUI\\MonsterInfoInstruct.nif", root);
        }

        DEMO_PART(Notes,
            []
            {
                for (const char16_t* const folder : { u"NGimg\\NeoUI", u"NGimg\\Village", u"NGimg\\DUI" })
                    if (!platform::MakeFolders(folder))
                        return false;
                return SaveTga(u"NGimg/NeoUI/Neo_ToolTip.tga", PlainNote()) &&
                       SaveTga(u"NGimg/Village/villageNotice.tga", Panel(332, 134, 0xE8343C4C, 0xE81B2029)) &&
                       SaveTga(u"NGimg/ResidentLogin.tga", Panel(160, 90, 0xE8343C4C, 0xE81B2029)) &&
                       WriteMonsterPlace();
            });
    }
}
