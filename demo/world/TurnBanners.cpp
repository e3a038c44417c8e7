// Words that fly over the screen when the turn changes: small scenes with a camera of their own.
#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/Lettering.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiCamera.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"
#include "scenegraph/NiStream.h"

namespace demo
{
    namespace
    {
        struct Banner
        {
            const char16_t *key, *file, *words;
            Color color;
            float size = 1; // short words can be larger
        };
        constexpr Banner kBanners[] = { { u"TEXT_ANI_ATTACKTURN", u"attackturn", u"Your turn", 0xFF70C0FF },
            { u"TEXT_ANI_DEFENCETURN", u"defenceturn", u"Enemy's turn", 0xFFFF6850 },
            { u"SPECIALDROP_LUCKY", u"lucky", u"Lucky!", 0xFFFFD050 },
            { u"WORLDCUP_EVT_GOAL", u"goal", u"Goal!", 0xFF90E070, 2 },
            { u"WORLDCUP_EVT_CATCH", u"caught", u"Caught!", 0xFF90E070, 2 },
            { u"WORLDCUP_EVT_COIN_FRONT", u"heads", u"Heads!", 0xFFFFD050, 2 },
            { u"WORLDCUP_EVT_COIN_BACK", u"tails", u"Tails!", 0xFFC0C8D0, 2 },
            { u"TEXTANI_TBS_VICTORY", u"victory", u"Victory!", 0xFFFFD050, 2 },
            { u"TEXTANI_TBS_DEFEAT", u"defeat", u"Defeat", 0xFFFF6850, 2 },
            { u"DAV_TEXTANI_KILL", u"davkill", u"Down!", 0xFFFF9050 },
            { u"BATTLEGAGESKILL_READY", u"gaugeready", u"The skill is ready", 0xFFFFD050 },
            { u"TRAINING_ROUNDSTART", u"roundstart", u"The round begins", 0xFF70C0FF },
            { u"TRAINING_ROUNDCLEAR", u"roundclear", u"Round won", 0xFFFFD050 },
            { u"TRAINING_NEXTROUND", u"nextround", u"The next round", 0xFF70C0FF },
            { u"TRAINING_ALLCLEAR", u"allclear", u"All rounds won!", 0xFFFFD050 },
            { u"TRAINING_ROUNDRETIRE", u"retire", u"Given up", 0xFFFF6850 },
            { u"TRAINING_TIMEOVER", u"timeover", u"Time over", 0xFFFF6850 },
            { u"FISHINGEVT_SUCCESS", u"fishhit", u"Well pulled!", 0xFF90E070 },
            { u"FISHINGEVT_GREAT", u"fishgreat", u"Splendid!", 0xFFFFD050 },
            { u"FISHINGEVT_FAIL", u"fishfail", u"Missed", 0xFFC0C8D0 },
            { u"OXQUIZEVT_AKONG_O", u"quizyes", u"Yes!", 0xFF90E070, 2 },
            { u"OXQUIZEVT_AKONG_X", u"quizno", u"No!", 0xFFFF6850, 2 },
            { u"TEXTANI_BF_NUM_00", u"number0", u"0", 0xFFFFD050 }, // the others follow it
            { u"TEXTANI_BF_NUM_01", u"number1", u"1", 0xFFFFD050 },
            { u"TEXTANI_BF_NUM_02", u"number2", u"2", 0xFFFFD050 },
            { u"TEXTANI_BF_NUM_03", u"number3", u"3", 0xFFFFD050 },
            { u"TEXTANI_BF_NUM_04", u"number4", u"4", 0xFFFFD050 },
            { u"TEXTANI_BF_NUM_05", u"number5", u"5", 0xFFFFD050 },
            { u"TEXTANI_BF_NUM_06", u"number6", u"6", 0xFFFFD050 },
            { u"TEXTANI_BF_NUM_07", u"number7", u"7", 0xFFFFD050 },
            { u"TEXTANI_BF_NUM_08", u"number8", u"8", 0xFFFFD050 },
            { u"TEXTANI_BF_NUM_09", u"number9", u"9", 0xFFFFD050 },
            { u"TEXTANI_BF_NUM_10", u"number10", u"10", 0xFFFFD050 },
            { u"TEXTANI_OXQUIZ_NUM_00", u"number0", u"0", 0xFFFFD050 }, // likewise
            { u"TEXTANI_OXQUIZ_NUM_01", u"number1", u"1", 0xFFFFD050 },
            { u"TEXTANI_OXQUIZ_NUM_02", u"number2", u"2", 0xFFFFD050 },
            { u"TEXTANI_OXQUIZ_NUM_03", u"number3", u"3", 0xFFFFD050 },
            { u"TEXTANI_OXQUIZ_NUM_04", u"number4", u"4", 0xFFFFD050 },
            { u"TEXTANI_OXQUIZ_NUM_05", u"number5", u"5", 0xFFFFD050 },
            { u"TEXTANI_OXQUIZ_NUM_06", u"number6", u"6", 0xFFFFD050 },
            { u"TEXTANI_OXQUIZ_NUM_07", u"number7", u"7", 0xFFFFD050 },
            { u"TEXTANI_OXQUIZ_NUM_08", u"number8", u"8", 0xFFFFD050 },
            { u"TEXTANI_OXQUIZ_NUM_09", u"number9", u"9", 0xFFFFD050 } };

        bool WriteBanner(const Banner& banner)
        {
            constexpr int32_t kWidth = 512, kHeight = 96;
            constexpr float kHalf = 4, kDistance = 12, kUp = 1.6f, kFieldOfView = 0.6f;
            const std::u16string base = u"LANG\\ALL\\TexAni\\" + std::u16string(banner.file);
            platform::Image picture(kWidth, kHeight);
            Write(picture, { 0, 0, kWidth, kHeight }, banner.words,
                { .height = 76, .weight = 2, .top = 0xFFFFFFFF, .bottom = banner.color, .edge = 0xFF101418 });

            const float high = kHalf * kHeight / kWidth;
            const NiPointer<NiMesh> board =
                BuildCornerQuad({ { -kHalf, 0, high }, { kHalf, 0, high }, { -kHalf, 0, -high }, { kHalf, 0, -high } });
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            texture->SetFilename(std::u16string(banner.file) + u".tga");
            ApplyPictureLook(*board, texture, { .depthTest = false });
            const NiPointer<NiNode> root = new NiNode, moving = new NiNode;
            moving->AttachChild(board);
            root->AttachChild(moving);

            const NiPointer<NiTransformData> curve = new NiTransformData;
            for (const auto& [time, size, side] :
                { std::array{ 0.f, 0.6f, 9.f }, { 0.18f, 1.f, 0.3f }, { 1.f, 1.f, -0.3f }, { 1.2f, 0.6f, -9.f } })
            {
                curve->scale.Add(time, size * banner.size);
                curve->translation.Add(time, { side, 0, kUp });
            }
            const NiPointer<NiTransformController> controller = new NiTransformController;
            controller->SetInterpolator(new NiTransformInterpolator(curve));
            controller->SetBeginKeyTime(0);
            controller->SetEndKeyTime(curve->GetLastTime());
            controller->SetCycle(NiTimeController::Cycle::Clamp);
            controller->SetTarget(moving);

            const NiPointer<NiCamera> camera = new NiCamera;
            camera->SetTranslate({ 0, -kDistance, 0 });
            camera->SetFieldOfView(kFieldOfView, 4.f / 3);
            camera->LookAt({ 0, 0, 0 });
            NiStream stream;
            stream.InsertObject(root);
            stream.InsertObject(camera);
            return SaveTga(base + u".tga", picture) && stream.Save(base + u".nif");
        }

        bool WriteBanners()
        {
            constexpr int32_t kScene = 3;
            std::u16string numbers, rows;
            int32_t number = 0;
            bool good = platform::MakeFolders(u"LANG\\ALL\\TexAni");
            for (const Banner& banner : kBanners)
            {
                good = WriteBanner(banner) && good;
                numbers += Format(u"%s\t%d\r\n", banner.key, number++);
                rows += Format(u"%s\t0\t%s\t0\t0\t%d\r\n", banner.key, banner.file, kScene);
            }
            return SaveTable(u"Order\\TextAniInfo.ndt",
                       u"// animated pictures\r\n[TEXTANI_INDEX]\r\n" + numbers + u"[TEXTANI_INFO]\r\n" + rows) &&
                   good;
        }
        DEMO_PART(TurnBanners, WriteBanners);
    }
}
