// What the game lays over the world: the mark on the ground where the hero goes, and the plates behind words and names.
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveObject.h"
#include "demo/interface/Brush.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiSourceTexture.h"

#include <cmath>

namespace demo
{
    namespace
    {
        constexpr float kPi = 3.14159265f;

        // A ring with four arrows that point inwards.
        platform::Image PaintMark()
        {
            constexpr int32_t kSize = 128;
            platform::Image picture(kSize, kSize);
            Draw(picture, { 0, 0, kSize, kSize },
                [](float x, float y)
                {
                    const float dx = x - 64, dy = y - 64, far = std::hypot(dx, dy);
                    // Folding the angle to within 45 degrees of the nearest axis lets one formula
                    // draw all four arrows; times far, it becomes the distance from that axis
                    // along the arc.
                    const float side = std::remainder(std::atan2(dy, dx), kPi / 2) * far;
                    // Full at radius 50 and nothing at 45 and 55.
                    const float ring = 1 - std::abs(far - 50) / 5;
                    // The half width grows from about 0.7 at radius 16 to about 9.5 at 42, so the
                    // narrow end points to the middle.
                    const float arrow = far > 16 && far < 42 ? 1 - std::abs(side) / ((far - 14) * 0.34f) : 0;
                    const float glow = 0.22f * std::max(0.f, 1 - std::abs(far - 46) / 16);
                    // The factors push the middle of a stroke beyond 1, and the clamp turns that
                    // into an even core with soft edges: the ring is full within about 1.9 of
                    // radius 50.
                    const float light = std::clamp(std::max(ring * 1.6f, arrow * 2.2f), 0.f, 1.f);
                    return Fade(Mix(0xFFFFE08A, 0xFFFFFFFF, light * 0.5f), std::max(light, glow));
                });
            return picture;
        }

        // Spreads the sizes evenly over the duration: three sizes in 0.22 seconds get the times 0,
        // 0.11 and 0.22. Give it two sizes at least, as the step divides by one less than their
        // number.
        NiPointer<NiSequenceData> Pulse(const char* name, float seconds, bool loops, std::initializer_list<float> sizes)
        {
            const NiPointer<NiSequenceData> sequence = new NiSequenceData;
            sequence->SetName(name);
            sequence->SetDuration(seconds);
            sequence->SetCycle(loops ? NiSequenceData::Cycle::Loop : NiSequenceData::Cycle::Clamp);
            const NiPointer<NiTransformData> curve = new NiTransformData;
            float time = 0;
            for (const float size : sizes)
            {
                curve->scale.Add(time, size);
                time += seconds / float(sizes.size() - 1);
            }
            // The evaluator is tied to its node by name, so this has to be the name that
            // WriteMoveMark gives to turning.
            sequence->evaluators.push_back(new NiTransformEvaluator("Ring", curve));
            return sequence;
        }

        bool WriteMoveMark()
        {
            constexpr float kHalf = 12;
            const NiPoint3 corners[4] = { { -kHalf, kHalf, 0 }, { kHalf, kHalf, 0 }, { -kHalf, -kHalf, 0 },
                { kHalf, -kHalf, 0 } };
            const NiPointer<NiMesh> ring = BuildCornerQuad(corners);
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            texture->SetFilename(u"MOVE_FX.tga");
            ApplyPictureLook(*ring, texture);
            const NiPointer<NiNode> turning = new NiNode, root = new NiNode;
            turning->SetName("Ring");
            turning->AttachChild(ring);
            root->SetName("DECAL");
            root->AttachChild(turning);

            bool good = platform::MakeFolders(u"NGimg") && SaveTga(u"NGimg/MOVE_FX.tga", PaintMark()) &&
                        SaveObject(u"NGimg\\MOVE_FX.nif", root);
            NiActorDescription actor;
            actor.modelFile = "MOVE_FX.nif";
            // Birth ends at size 1, where stand starts and ends and where death starts, so neither
            // the changes between them nor the loop make the ring jump.
            const NiPointer<NiSequenceData> all[] = { Pulse("birth", 0.22f, false, { 0.3f, 1.15f, 1 }),
                Pulse("stand", 0.9f, true, { 1, 0.86f, 1 }), Pulse("death", 0.16f, false, { 1, 0.02f }) };
            for (const auto& sequence : all)
            {
                const std::string name(sequence->GetName().View()), file = "MOVE_FX_" + name + ".kf";
                // Saving stands before && good, so the other sequences are still written after one
                // has failed.
                good = SaveObject(u"NGimg\\" + std::u16string(file.begin(), file.end()), sequence) && good;
                // The number is taken before the sequence is added: birth is 1, stand 2, death 3.
                actor.sequences.push_back({ int32_t(actor.sequences.size()) + 1, file, name, -1, {} });
            }
            return actor.Save(u"NGimg\\MOVE_FX.kfm") && good;
        }

        // Where a fighter goes: arrows along the way, each half a step long, and a ring at its end.
        bool WriteRouteMarks()
        {
            constexpr int32_t kSize = 64;
            constexpr float kArrow = 9, kGoal = 44, kOverGround = 5;
            constexpr struct
            {
                char16_t letter;
                Color colour;
            } kMarks[] = { { u'R', 0xFFFF5A48 }, { u'G', 0xFF8CF06A }, { u'B', 0xFF6AC0FF } };
            // Paints light, a function of x and y from -1 to 1, into a picture and lays it on a
            // flat quad lifted by kOverGround. The texture is named without a folder, while
            // picture and model are saved side by side in the same one.
            const auto write = [](const std::u16string& name, float half, auto light, Color colour)
            {
                platform::Image picture(kSize, kSize);
                Draw(picture, { 0, 0, kSize, kSize },
                    [&](float x, float y)
                    {
                        const float strength = std::clamp(light(x / 32 - 1, y / 32 - 1), 0.f, 1.f);
                        return Fade(Mix(colour, 0xFFFFFFFF, strength * 0.35f), strength);
                    });
                const NiPoint3 corners[4] = { { -half, half, kOverGround }, { half, half, kOverGround },
                    { -half, -half, kOverGround }, { half, -half, kOverGround } };
                const NiPointer<NiMesh> quad = BuildCornerQuad(corners);
                const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
                texture->SetFilename((name + u".tga").c_str());
                ApplyPictureLook(*quad, texture);
                const NiPointer<NiNode> root = new NiNode;
                root->AttachChild(quad);
                const std::u16string path = u"NModel\\RouteMark\\" + name;
                return SaveTga((path + u".tga").c_str(), picture) && SaveObject(path + u".nif", root);
            };
            // A bent line with its tip at (0, -0.45) and arms that are cut off at x = ±0.85, where
            // y is about 0.32. It fades to nothing 0.3 from the line, and the factor 3 keeps it
            // full up to 0.2.
            const auto arrow = [](float x, float y)
            { return 3 * (1 - std::abs(y - std::abs(x) * 0.9f + 0.45f) / 0.3f) * (std::abs(x) < 0.85f); };
            // A ring of radius 0.8 that ends at 0.94, inside the picture's edge.
            const auto goal = [](float x, float y) { return 2 * (1 - std::abs(std::hypot(x, y) - 0.8f) / 0.14f); };
            bool good = platform::MakeFolders(u"NModel\\RouteMark");
            // A failure doesn't keep the next letter from being written, but a failed arrow skips
            // the ring of its own letter.
            for (const auto& [letter, colour] : kMarks)
                good = write(std::u16string(u"RouteMark") + letter, kArrow, arrow, colour) &&
                       write(std::u16string(u"TargetMark") + letter, kGoal, goal, colour) && good;
            return good;
        }

        // Four plates, one below the other: speech, talk of friends, of the guild, shouts.
        bool WritePlates()
        {
            constexpr int32_t kWidth = 256, kHeight = 64;
            constexpr Color kFaces[] = { 0xD0182430, 0xD01E3A24, 0xD0352448, 0xD0402418 };
            platform::Image speech(kWidth, 4 * kHeight);
            // Strip i takes the rows from 64 * i to 64 * i + 64, so the order of kFaces decides
            // which kind of talk gets which colour.
            for (int32_t i = 0; i < 4; i++)
                DrawBox(speech, { 0, i * kHeight, kWidth, (i + 1) * kHeight },
                    { 6, kFaces[i], kFaces[i], 0xE0C9B184, 3 }); // a third as high behind one line, whole behind many
            // The box leaves 8 pixels clear on each side.
            platform::Image name(128, 64);
            DrawBox(name, { 8, 8, 120, 56 }, { 20, 0xC0101418, 0xC0101418 });
            return platform::MakeFolders(u"DUI\\ChatInterface") &&
                   SaveTga(u"DUI/ChatInterface/CHAT_Back.tga", speech) && SaveTga(u"NGimg/RankMark_BG.tga", name);
        }

        // The order counts: WritePlates saves RankMark_BG.tga into NGimg, a folder that
        // WriteMoveMark makes and WritePlates doesn't.
        DEMO_PART(Marks, [] { return WriteMoveMark() && WriteRouteMarks() && WritePlates(); });
    }
}
