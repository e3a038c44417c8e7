// What moves in the windows of games of chance: cards that turn, the lottery's curtain, and the lights round a prize.
#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveObject.h"
#include "demo/TableText.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "demo/world/Fair.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiActorDescription.h"
#include "scenegraph/NiInterpController.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSequenceData.h"
#include "scenegraph/NiSourceTexture.h"

#include <cmath>
#include <numbers>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kGold = 0xFFE6CC8A, kBrass = 0xFF9C8350, kRed = 0xFF8E342B, kPaper = 0xFFF2E6C6;
        constexpr float kScale = 2.9f; // at which windows show them, in pixels
        // The side of a card that is not seen is scaled down to this rather than to nought: a card
        // 124 pixels wide then measures about an eighth of a pixel.
        constexpr float kHidden = 0.001f;

        // An upright picture between two x and two z, in pixels.
        NiPointer<NiMesh> Sheet(const NiPoint2& x, const NiPoint2& z, const char16_t* texture)
        {
            // Windows reckon in pixels, models in units, so both ranges are divided by the scale:
            // -62 to 62 becomes about -21.4 to 21.4. The corners go upper left, upper right, lower
            // left, lower right.
            const float left = x.x / kScale, right = x.y / kScale, low = z.x / kScale, high = z.y / kScale;
            const NiPoint3 corners[4] = { { left, 0, high }, { right, 0, high }, { left, 0, low }, { right, 0, low } };
            const NiPointer<NiMesh> sheet = BuildCornerQuad(corners);
            const NiPointer<NiSourceTexture> picture = new NiSourceTexture;
            picture->SetFilename(texture);
            // All sheets of a card lie in the plane y = 0, so a depth test could not tell which is
            // in front.
            ApplyPictureLook(*sheet, picture, { .depthTest = false });
            return sheet;
        }

        // Sequences find what they move by name, so each moving thing gets a named node of its own
        // above it, and the child's own transform stays as it was.
        NiPointer<NiNode> Named(const char* name, const NiPointer<NiAVObject>& child)
        {
            const NiPointer<NiNode> node = new NiNode;
            node->SetName(name);
            node->AttachChild(child);
            return node;
        }

        // Names are given from NGImg on and may hold a further folder, as the lottery's DUI model
        // does.
        bool SaveModel(const std::u16string& file, NiObject* object) { return SaveObject(u"NGImg\\" + file, object); }

        // Degrees about the z axis, which is upright for a sheet, so that it swings like a door.
        NiQuaternion Turn(float degrees)
        {
            return NiQuaternion::FromMatrix(NiMatrix3::RotationZ(degrees * std::numbers::pi_v<float> / 180));
        }

        // --- Cards ---

        struct CardMotion
        {
            // Names the sequence and also ends its file's name, as in ITEM_CARD_lies.kf.
            const char* name;
            // The size is the scale at the end; each motion begins at 1, whatever the one before
            // it ended with.
            float seconds, size; // how large it becomes
            // Whether the face takes the place of the back halfway through.
            bool turns;
        };
        // In the order of the numbers by which windows ask for them.
        constexpr CardMotion kMotions[] = { { "lies", 0.2f, 1, false }, { "lifted", 0.2f, 1.08f, false },
            { "turned", 0.5f, 1, true }, { "turnedlast", 0.7f, 1.12f, true }, { "chosen", 0.4f, 1.12f, false } };

        // Builds one motion as three tracks: the whole card grows and turns, while its back and
        // face only change their scale to show or hide. The tracks meet their nodes through the
        // names that WriteCard gives.
        NiPointer<NiSequenceData> Move(const CardMotion& motion)
        {
            // Keys that should jump stand a thousandth of a second apart, so that nothing is seen
            // of the way between them.
            constexpr float step = 0.001f;
            const float half = motion.seconds / 2;
            const NiPointer<NiTransformData> card = new NiTransformData, back = new NiTransformData,
                                             face = new NiTransformData;
            card->scale.Add(0, 1);
            card->scale.Add(motion.seconds, motion.size);
            card->rotation.keys.push_back({ 0, Turn(0) });
            if (motion.turns) // edge on, one side gives way to the other
            {
                // The card goes from 0 to 90 degrees, jumps to -90 and comes back to 0, so the
                // face ends unmirrored instead of at 180. For "turned", the keys lie at 0, 0.25,
                // 0.251 and 0.5 seconds.
                card->rotation.keys.push_back({ half, Turn(90) });
                card->rotation.keys.push_back({ half + step, Turn(-90) });
            }
            card->rotation.keys.push_back({ motion.seconds, Turn(0) });
            for (const bool isFace : { false, true })
            {
                NiTransformData& side = isFace ? *face : *back;
                // Before the middle the back shows in every motion. After it, the face shows if
                // the card turns, else the back stays: for the back, false == false gives 1, and
                // for the face, true == false gives the hidden scale.
                const float before = isFace ? kHidden : 1, after = isFace == motion.turns ? 1 : kHidden;
                side.scale.Add(0, before);
                side.scale.Add(half, before);
                side.scale.Add(half + step, after);
                side.scale.Add(motion.seconds, after);
            }
            const NiPointer<NiSequenceData> sequence = new NiSequenceData;
            sequence->SetName(motion.name);
            sequence->SetDuration(motion.seconds);
            // The last pose holds once the time is up, so a lifted card stays lifted.
            sequence->SetCycle(NiSequenceData::Cycle::Clamp);
            // These three names must be those of the nodes in WriteCard, or the tracks find
            // nothing to move.
            sequence->evaluators.push_back(new NiTransformEvaluator("Card", card));
            sequence->evaluators.push_back(new NiTransformEvaluator("Back", back));
            sequence->evaluators.push_back(new NiTransformEvaluator("Face", face));
            return sequence;
        }

        // Writes a card as a model, a file for each motion and the actor file that binds them, all
        // in NGImg and with names that begin alike.
        bool WriteCard(const std::u16string& name, Size size)
        {
            const float x = float(size.width) / 2, z = float(size.height) / 2;
            // Until then the face carries the back's picture as well.
            const NiPointer<NiMesh> face = Sheet({ -x, x }, { -z, z }, u"CARD_BACK.tga");
            face->SetName("Face#"); // it gets its picture when the card is chosen
            const NiPointer<NiNode> card = Named("Card", Named("Back", Sheet({ -x, x }, { -z, z }, u"CARD_BACK.tga")));
            const NiPointer<NiNode> front = Named("Face", face);
            // Before any motion plays, the back alone is to be seen.
            front->SetScale(kHidden);
            card->AttachChild(front);
            bool good = SaveModel(name + u".nif", Named("Scene", card));
            NiActorDescription actor;
            actor.modelFile = ToUtf8(name) + ".nif";
            for (const CardMotion& motion : kMotions)
            {
                const std::string file = Format("%s_%s.kf", ToUtf8(name), motion.name);
                // The save stands before `good`, so the other motions are still written after one
                // has failed.
                good = SaveModel(ToUtf16(file), Move(motion)) && good;
                // The number is the count of sequences so far, hence the motion's place in
                // kMotions: "lies" is 0 and "turned" is 2. A new motion belongs at the end, or the
                // later numbers shift.
                actor.sequences.push_back({ int32_t(actor.sequences.size()), file, motion.name, -1, {} });
            }
            return actor.Save(u"NGImg\\" + name + u".kfm") && good;
        }

        Image CardFace(int32_t number)
        {
            constexpr Color signs[] = { 0xFFB8402E, 0xFF2E6E8E, 0xFF4E7A34, 0xFFE0A63A, 0xFF8E3F7A, 0xFFB06A2E,
                0xFF5A6A8A, 0xFF2F8A7A };
            Image picture(128, 184);
            DrawBox(picture, { 0, 0, 128, 184 }, { 10, kPaper, 0xFFDFCB9C, kBrass, 2 });
            DrawBox(picture, { 8, 8, 120, 176 }, { 6, 0, 0, Fade(kBrass, 0.6f), 1.5f });
            // Eight colours, used again from the first on: number 8 has the colour of number 0.
            const Color sign = signs[size_t(number) % std::size(signs)];
            Draw(picture, { 0, 0, 128, 184 }, // a rosette with as many leaves as its number says
                [=](float x, float y) -> Color
                {
                    const float angle = std::atan2(y - 92, x - 64), from = std::hypot(x - 64, y - 92);
                    // The cosine swings as often in a full turn as there are leaves, and the edge
                    // runs between 23 and 45 pixels from the middle. Number 3 gives 3 + 2 = 5
                    // leaves, number 8 gives 0 + 2 = 2.
                    const float edge = 34 + 11 * std::cos(angle * float(number % 8 + 2));
                    // From outside in: clear, a darker rim of three pixels, the sign's colour, and
                    // a golden heart of radius 12, which fits inside even the narrowest 23.
                    return from > edge ? 0 : from > edge - 3 ? Mix(sign, 0xFF000000, 0.4f) : from < 12 ? kGold : sign;
                });
            return picture;
        }

        bool WriteCards()
        {
            constexpr int32_t kinds = 8, faces = 6, days = 7;
            Image back(128, 184);
            DrawBox(back, { 0, 0, 128, 184 }, { 10, kPaper, 0xFFD8C394, 0xFF14171E, 2 });
            // Two sets of slanting stripes, each 12 pixels wide, make a checkered pattern. The 240
            // keeps x - y above zero, where fmod would otherwise turn negative and break the
            // stripes; as ten times 24 it does not shift them.
            Draw(back, { 9, 9, 119, 175 },
                [](float x, float y) -> Color
                { return (std::fmod(x + y, 24) < 12) != (std::fmod(x - y + 240, 24) < 12) ? kRed : 0xFF6F261F; });
            // The cards' models name this picture, so it is saved first, and a failure here skips
            // them. The loops below run on regardless and only remember that something failed.
            bool good = SaveTga(u"NGImg/CARD_BACK.tga", back) && WriteCard(u"ITEM_CARD", { 124, 178 }) &&
                        WriteCard(u"ATTENDCARD", { 64, 92 });
            for (int32_t kind = 1; kind <= kinds; kind++)
                good &= SaveDds(Format(u"NGImg/ITEM_CARD_%d.dds", kind), CardFace(kind));
            for (int32_t face = 1; face <= faces; face++)
                good &= SaveDds(Format(u"NGImg/FAIR_CARD_%d.dds", face), CardFace(face));
            // Days are counted from 0, unlike the kinds and faces above: the files are
            // AttendDaily_00 to AttendDaily_06.
            for (int32_t day = 0; day < days; day++)
                good &= SaveTga(Format(u"NGImg/AttendDaily_0%d.tga", day), CardFace(day));
            // The row ties the ticket to FAIR_CARD, the beginning of the names of the six faces
            // saved above. It is written only if all pictures were.
            return good && SaveRows(u"Item\\CardSystemImageInfo.ndt", u"ticket\tstamp\tvalue\tfaces\tground",
                               Format(u"%d\t0\t0\tFAIR_CARD\t\r\n", kCardTicket));
        }

        // --- The lottery ---

        // Two halves that hang at the sides of the board and are drawn across it, or back.
        bool WriteCurtain(const std::u16string& name, bool opens)
        {
            // Each half is 384 pixels wide, so together they cover 768, and reaches 238 up and
            // down from the middle.
            constexpr float half = 384, tall = 238, seconds = 1.3f;
            const NiPointer<NiNode> root = new NiNode;
            for (const float side : { -1.f, 1.f })
            {
                // The node stands at the outer edge and the sheet reaches from there to the
                // middle, so that the cloth turns about its outer edge. The left one spans 0 to
                // 384 from its node at -384, the right one -384 to 0 from its node at 384.
                const NiPointer<NiNode> cloth = Named(
                    side < 0 ? "Left" : "Right", Sheet({ std::min(-side * half, 0.f), std::max(-side * half, 0.f) },
                                                     { -tall, tall }, u"CURTAIN.tga"));
                const NiPoint3 place{ side * half / kScale, 0, 0 };
                cloth->SetTranslate(place);
                const NiPointer<NiTransformData> way = new NiTransformData;
                // The motion carries the node's place too, in a single key, equal to the one set
                // on the node.
                way->translation.Add(0, place);
                // At 88 degrees a half is almost edge on: seen from the front, 384 pixels shrink
                // to about 13. The sign of the side mirrors the turn, so both halves swing out to
                // the same side of the board.
                way->rotation.keys.push_back({ 0, Turn(opens ? 0 : side * 88) });
                way->rotation.keys.push_back({ seconds, Turn(opens ? side * 88 : 0) });
                const NiPointer<NiTransformController> drawn = new NiTransformController;
                drawn->SetInterpolator(new NiTransformInterpolator(way));
                drawn->SetBeginKeyTime(0);
                drawn->SetEndKeyTime(seconds);
                // The curtain stays as it ended, drawn or open.
                drawn->SetCycle(NiTimeController::Cycle::Clamp);
                // This ties the controller to its node; nothing else here does.
                drawn->SetTarget(cloth);
                root->AttachChild(cloth);
            }
            return SaveModel(name + u".nif", root);
        }

        // It breathes, so that one sees it.
        bool WriteGlow(const std::u16string& name, Size size, Color color, float above = 0)
        {
            Image picture(128, 128);
            Draw(picture, { 0, 0, 128, 128 },
                [=](float x, float y) -> Color
                {
                    // The light is a frame, brightest 10 pixels inside the border and gone at the
                    // border and 20 pixels in: at 15 pixels it is half as strong. The middle stays
                    // clear for what it shines round. Stretched over 776 by 162, the frame becomes
                    // wider at the sides than above and below.
                    const float edge = std::min({ x, y, 128 - x, 128 - y }), from = std::abs(edge - 10);
                    return Fade(color, std::max(1 - from / 10, 0.f));
                });
            const float x = float(size.width) / 2, z = float(size.height) / 2;
            // Without a folder, find_last_of gives npos, and adding 1 wraps it to 0, so the whole
            // name is kept. The picture lies beside the model and is therefore named without its
            // folder.
            const size_t folder = name.find_last_of(u'\\') + 1;
            // `above` lifts the picture over the node's origin: a height of 72 with 36 above spans
            // 0 to 72. Since the node scales about that origin, such a light also rises a little
            // as it grows.
            const NiPointer<NiNode> light =
                Named("Light", Sheet({ -x, x }, { above - z, above + z }, (name.substr(folder) + u".tga").c_str()));
            const NiPointer<NiTransformData> way = new NiTransformData;
            // The first and the last scale are equal, so the loop of 0.8 seconds closes without a
            // jump.
            for (const auto& [time, scale] : { std::pair(0.f, 1.f), { 0.4f, 1.05f }, { 0.8f, 1.f } })
                way->scale.Add(time, scale);
            const NiPointer<NiTransformController> breath = new NiTransformController;
            breath->SetInterpolator(new NiTransformInterpolator(way));
            breath->SetBeginKeyTime(0);
            breath->SetEndKeyTime(0.8f);
            breath->SetCycle(NiTimeController::Cycle::Loop);
            breath->SetTarget(light);
            const NiPointer<NiNode> root = new NiNode;
            root->AttachChild(light);
            return SaveTga(u"NGImg\\" + name + u".tga", picture) && SaveModel(name + u".nif", root);
        }

        bool WriteLottery()
        {
            Image cloth(256, 256);
            Draw(cloth, { 0, 0, 256, 256 },
                [](float x, float y) -> Color
                {
                    // Folds about 39 pixels apart, as 2 pi / 0.16 says; the inner sine bends them
                    // a little on their way down.
                    const float fold = 0.5f + 0.5f * std::sin(x * 0.16f + std::sin(y * 0.02f));
                    // A brass hem along the upper and the lower border.
                    if (y > 240 || y < 10)
                        return Mix(kBrass, kGold, fold);
                    return Mix(0xFF4A120E, 0xFFB03A2C, fold);
                });
            // The cloth's picture comes before the two curtains that name it. The first failure
            // ends the chain, and what follows is not written.
            return SaveTga(u"NGImg/CURTAIN.tga", cloth) && WriteCurtain(u"CASH_UI_TENT_START", false) &&
                   WriteCurtain(u"CASH_UI_TENT_END", true) && WriteGlow(u"CASH_UI_BOX_Y", { 776, 162 }, kGold) &&
                   // Windows place both below the middle of what they shine round: a chest, and the news of it.
                   WriteGlow(u"CASH_UI_PICK_Final_loop", { 84, 72 }, 0xFFFFF0A0, 36) &&
                   WriteGlow(u"DUI\\NEWCASH_FINAL_PUSH", { 420, 154 }, kGold, 26);
        }

        DEMO_PART(EventModels,
            [] {
                // The folders come first, as the files below are written into them.
                return platform::MakeFolders(u"NGImg\\DUI") && platform::MakeFolders(u"Item") && WriteCards() &&
                       WriteLottery();
            });
    }
}
