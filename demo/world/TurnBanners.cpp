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
        // An entry without a file only takes up a number and gets no scene. Entries may share a
        // file, as the turns on battlefields do; each writes it anew, so the last one decides and
        // their words, colour and size should agree.
        struct Banner
        {
            const char16_t *key, *file = nullptr, *words = nullptr;
            Color color;
            float size = 1;         // short words can be larger
            bool risesView = false; // what was seen before rises like a curtain
            // Height of the words' path; a negative value puts it below the middle of the view.
            float up = 1.6f;
        };
        // The position in this list is the number written for the key, so an entry put in between
        // shifts all that follow. The start and end marks of the battle's beginning are 24 and 26
        // with its one scene at 25, and the digits for battlefields run from 27 to 37 without a
        // gap, which makes the banner for 7 number 34.
        constexpr Banner kBanners[] = { { u"TEXT_ANI_ATTACKTURN", u"attackturn", u"Your turn", 0xFF70C0FF },
            { u"TEXT_ANI_DEFENCETURN", u"defenceturn", u"Their turn", 0xFFFF6850 }, // also for who only watches
            { u"TEXTANI_BF_ATTACKTURN", u"attackturn", u"Your turn", 0xFF70C0FF },  // the same on battlefields
            { u"TEXTANI_BF_DEFENCETURN", u"defenceturn", u"Their turn", 0xFFFF6850 },
            { u"SPECIALDROP_LUCKY", u"lucky", u"Lucky!", 0xFFFFD050, 1, false, -0.9f }, // while a turn begins
            { u"WORLDCUP_EVT_GOAL", u"goal", u"Goal!", 0xFF90E070, 2 },
            { u"WORLDCUP_EVT_CATCH", u"caught", u"Caught!", 0xFF90E070, 2 },
            { u"WORLDCUP_EVT_COIN_FRONT", u"heads", u"Heads!", 0xFFFFD050, 2 },
            { u"WORLDCUP_EVT_COIN_BACK", u"tails", u"Tails!", 0xFFC0C8D0, 2 },
            { u"TEXTANI_TBS_VICTORY", u"victory", u"Victory!", 0xFFFFD050, 2 },
            { u"TEXTANI_TBS_DEFEAT", u"defeat", u"Defeat", 0xFFFF6850, 2 },
            { u"DAV_TEXTANI_KILL", u"davkill", u"Down!", 0xFFFF9050, 1, false, 0.3f },
            { u"BATTLEGAGESKILL_READY", u"gaugeready", u"The skill is ready", 0xFFFFD050 },
            { u"TRAINING_ROUNDSTART", u"roundstart", u"The stage begins", 0xFF70C0FF },
            { u"TRAINING_ROUNDCLEAR", u"roundclear", u"Stage won", 0xFFFFD050 },
            { u"TRAINING_NEXTROUND", u"nextround", u"The next stage", 0xFF70C0FF },
            { u"TRAINING_ALLCLEAR", u"allclear", u"All stages won!", 0xFFFFD050 },
            { u"TRAINING_ROUNDRETIRE", u"retire", u"Given up", 0xFFFF6850 },
            { u"TRAINING_TIMEOVER", u"timeover", u"Time over", 0xFFFF6850 },
            { u"FISHINGEVT_SUCCESS", u"fishhit", u"Well pulled!", 0xFF90E070 },
            { u"FISHINGEVT_GREAT", u"fishgreat", u"Splendid!", 0xFFFFD050 },
            { u"FISHINGEVT_FAIL", u"fishfail", u"Missed", 0xFFC0C8D0 },
            { u"OXQUIZEVT_AKONG_O", u"quizyes", u"Yes!", 0xFF90E070, 2 },
            { u"OXQUIZEVT_AKONG_X", u"quizno", u"No!", 0xFFFF6850, 2 },
            { u"FULL_ANI_BATTLEBEGIN_START" }, // a fight begins with one of those between these two
            { u"FULL_ANI_BATTLEBEGIN_01", u"battlebegin", u"To arms!", 0xFFFF9050, 1, true },
            { u"FULL_ANI_BATTLEBEGIN_END" },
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

        // Taken as a vertical angle in radians, 0.6 at a distance of 12 shows 2 * 12 * tan(0.3),
        // about 7.4 units of height, and at 4 to 3 about 9.9 of width. The curtain and the flight
        // of the words are measured to this, so they have to change with it.
        constexpr float kDistance = 12, kFieldOfView = 0.6f; // of the camera

        struct Step
        {
            float time, size;
            NiPoint3 place;
        };

        // Gives the node a curve with a key for size and one for place at each step. Steps have to
        // be in order of time, beginning at 0, because the last key's time becomes the end of the
        // movement. It runs once and then holds its last position, as the cycle is clamped.
        void Move(NiNode& node, std::initializer_list<Step> steps)
        {
            const NiPointer<NiTransformData> curve = new NiTransformData;
            for (const Step& step : steps)
            {
                curve->scale.Add(step.time, step.size);
                curve->translation.Add(step.time, step.place);
            }
            const NiPointer<NiTransformController> controller = new NiTransformController;
            controller->SetInterpolator(new NiTransformInterpolator(curve));
            controller->SetBeginKeyTime(0);
            controller->SetEndKeyTime(curve->GetLastTime());
            controller->SetCycle(NiTimeController::Cycle::Clamp);
            controller->SetTarget(&node);
        }

        // Paints the words into a picture, puts it on a board that flies through the view, and
        // saves picture and scene under the same name. The banner needs a file and words: a null
        // file can't be made into a string, so WriteBanners leaves such entries out.
        bool WriteBanner(const Banner& banner)
        {
            constexpr int32_t kWidth = 512, kHeight = 96;
            // The camera looks from negative y, so at -0.5 the words are nearer to it than the
            // curtain at 0.
            constexpr float kHalf = 4, kBefore = -0.5f; // the curtain
            const std::u16string base = u"LANG\\ALL\\TexAni\\" + std::u16string(banner.file);
            platform::Image picture(kWidth, kHeight);
            Write(picture, { 0, 0, kWidth, kHeight }, banner.words,
                { .height = 76, .weight = 2, .top = 0xFFFFFFFF, .bottom = banner.color, .edge = 0xFF101418 });

            // Keeps the proportions of the picture: 4 * 96 / 512 is 0.75, so the board is 8 units
            // wide and 1.5 high. Other picture sizes need no change here.
            const float high = kHalf * kHeight / kWidth;
            const NiPointer<NiMesh> board =
                BuildCornerQuad({ { -kHalf, 0, high }, { kHalf, 0, high }, { -kHalf, 0, -high }, { kHalf, 0, -high } });
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            // Only the name without folders, as the picture is saved beside the scene.
            texture->SetFilename(std::u16string(banner.file) + u".tga");
            ApplyPictureLook(*board, texture, { .depthTest = false });
            board->SetName("#words"); // what has another name gets the game's view as its picture
            const NiPointer<NiNode> root = new NiNode, moving = new NiNode;
            if (banner.risesView)
            {
                // Half the width and height, a little more than the view needs, so that no edge
                // shows before the curtain moves.
                constexpr float kWide = 5.2f, kHigh = 3.9f;
                const NiPointer<NiNode> curtain = new NiNode;
                // The curtain's quad is left without the name #words, which is what makes it show
                // the view.
                curtain->AttachChild(BuildCornerQuad(
                    { { -kWide, 0, kHigh }, { kWide, 0, kHigh }, { -kWide, 0, -kHigh }, { kWide, 0, -kHigh } }));
                // Stands still until 0.4, then rises by 7.8, its full height, until 1, which takes
                // it wholly out of its old place.
                Move(*curtain, { { 0, 1, {} }, { 0.4f, 1, {} }, { 1, 1, { 0, 0, 2 * kHigh } } });
                root->AttachChild(curtain);
            }
            moving->AttachChild(board);
            root->AttachChild(moving);
            // The words are smaller at both ends of their flight, at six tenths of their size.
            const float size = banner.size, away = 0.6f * size;
            // They rush in from the right within 0.18, drift slowly from 0.3 to -0.3 so that they
            // can be read, and are gone to the left at 1.2. The movement sits on a node above the
            // board, so the board keeps its own measures.
            Move(*moving, { { 0, away, { 9, kBefore, banner.up } }, { 0.18f, size, { 0.3f, kBefore, banner.up } },
                              { 1, size, { -0.3f, kBefore, banner.up } }, { 1.2f, away, { -9, kBefore, banner.up } } });

            const NiPointer<NiCamera> camera = new NiCamera;
            camera->SetTranslate({ 0, -kDistance, 0 });
            camera->SetFieldOfView(kFieldOfView, 4.f / 3);
            camera->LookAt({ 0, 0, 0 });
            NiStream stream;
            stream.InsertObject(root);
            // The camera isn't a child of the root but a second object of the stream, after it.
            stream.InsertObject(camera);
            return SaveTga(base + u".tga", picture) && stream.Save(base + u".nif");
        }

        // Writes the scenes and the table that names them. Each entry gets a line in the index,
        // but only those with a file get one under [TEXTANI_INFO].
        bool WriteBanners()
        {
            constexpr int32_t kFullScreen = 1, kScene = 3;
            std::u16string numbers, rows;
            int32_t number = 0;
            bool good = platform::MakeFolders(u"LANG\\ALL\\TexAni");
            for (const Banner& banner : kBanners)
            {
                // Counted before entries without a file are skipped, as the marks need their
                // numbers too.
                numbers += Format(u"%s\t%d\r\n", banner.key, number++);
                if (!banner.file)
                    continue;
                // WriteBanner stands first so that it is called even after an earlier banner has
                // failed.
                good = WriteBanner(banner) && good;
                rows += Format(
                    u"%s\t0\t%s\t0\t0\t%d\r\n", banner.key, banner.file, banner.risesView ? kFullScreen : kScene);
            }
            // The table is saved before good is looked at, so it is written even if a scene is
            // missing, and the result still tells of the failure.
            return SaveTable(u"Order\\TextAniInfo.ndt",
                       u"// animated pictures\r\n[TEXTANI_INDEX]\r\n" + numbers + u"[TEXTANI_INFO]\r\n" + rows) &&
                   good;
        }
        DEMO_PART(TurnBanners, WriteBanners);
    }
}
