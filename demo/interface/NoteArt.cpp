// What notes over the world are written on, and the frame in which a monster is shown over somebody's head.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/Brush.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"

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

        NiPointer<NiMesh> Quad(float half, float depth, const char16_t* file)
        {
            const NiPoint3 corners[4] = { { -half, half, depth }, { half, half, depth }, { -half, -half, depth },
                { half, -half, depth } };
            const NiPointer<NiMesh> quad = BuildCornerQuad(corners);
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            texture->SetFilename(file);
            ApplyPictureLook(*quad, texture, { .depthTest = false });
            return quad;
        }

        bool WriteMonsterFrame()
        {
            const NiPointer<NiNode> root = new NiNode;
            root->AttachChild(Quad(33, 0, u"MonsterFrame.tga"));
            const NiPointer<NiMesh> picture = Quad(30, 0.5f, u"MonsterFrame.tga");
            picture->SetName("MONIMG");
            constexpr float shown = 0.2f; // of the picture's middle: the monster stands far off in it
            for (NiPoint2& place : picture->Write<NiPoint2>(NiSemantic::TexCoord))
                place = { 0.5f + (place.x - 0.5f) * shown, 0.5f + (place.y - 0.5f) * shown };
            root->AttachChild(picture);
            NiStream model;
            model.InsertObject(root);
            return SaveTga(u"NGimg/DUI/MonsterFrame.tga", Panel(128, 128, 0xD03A4254, 0xD01D222C)) &&
                   model.Save(u"NGimg\\DUI\\MonsterInfoInstruct.nif");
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
                       WriteMonsterFrame();
            });
    }
}
