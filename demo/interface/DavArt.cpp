/*
 * Paints panels, buttons, marks, badges, glowing frames and portraits for the league's windows and
 * saves them. Small painters return an Image or draw into a given cell of a sheet, and three
 * writers, each with its own DEMO_PART, save the results: one for the corps, one for the league's
 * people and one for the rest. WriteDavArt makes the folders first and then runs WriteButtons,
 * WriteJobs and WriteLights before its own sheets. Pictures that stand in a scene go through
 * SaveLight, which writes a model beside the texture. Every writer returns false if one of its
 * files fails.
 */
#include "demo/interface/DavArt.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/SaveObject.h"
#include "demo/interface/Brush.h"
#include "demo/interface/Lettering.h"
#include "demo/interface/Portraits.h"
#include "demo/models/FigureShape.h"
#include "demo/world/Corps.h"
#include "demo/world/DavLeague.h"
#include "demo/world/People.h"
#include "platform/File.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"

#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kNight = 0xFF0E1117, kSteel = 0xFF262C38, kBrass = 0xFF9C8350, kGold = 0xFFE6CC8A;
        constexpr Color kRed = 0xFFFF6A3C, kBlue = 0xFF58B8FF;

        Image Box(Size size, const BoxLook& look)
        {
            Image picture(size.width, size.height);
            DrawBox(picture, { 0, 0, size.width, size.height }, look);
            return picture;
        }

        // A hall at night: light falls from above on a floor of stone.
        Image Hall(Size size)
        {
            Image picture(size.width, size.height);
            const auto wide = float(size.width), high = float(size.height);
            Draw(picture, { 0, 0, size.width, size.height },
                [&](float px, float py) -> Color
                {
                    // x runs from -1 to 1 across the hall and y from 0 at the top to 1 at the
                    // bottom, so the same scene fits any size.
                    const float x = px / wide * 2 - 1, y = py / high;
                    // The remainder is the distance to the nearest whole number, so a pillar
                    // stands wherever x * 3.1 is whole: seven of them, from -3 to 3. They end at
                    // 0.8, where the floor begins.
                    const float pillar = std::abs(std::remainder(x * 3.1f, 1.f)) < 0.09f && y < 0.8f ? 0.5f : 0.0f;
                    // The cone widens as it falls: at the top it reaches 0.625 to each side, and
                    // at the floor it spans the whole width. Its strength sinks meanwhile from
                    // 0.75 to 0.35.
                    const float beam = std::max(0.f, 1 - std::abs(x) * (1.6f - y)) * (0.75f - 0.4f * y);
                    // Starts at 0.3 on the far edge of the floor and grows to 0.6 at the front.
                    const float floor = y > 0.8f ? 0.3f + 0.3f * (y - 0.8f) * 5 : 0;
                    const Color wall = Mix(0xFF171B26, 0xFF10131B, y);
                    // At the bottom in the middle the share is 0.35 * 0.55 + 0.6 * 0.35, about 0.4
                    // of the warm light.
                    return Mix(
                        Mix(wall, 0xFF2A3040, pillar), 0xFF6A5838, std::clamp(beam * 0.55f + floor * 0.35f, 0.f, 1.f));
                });
            return picture;
        }

        Image Board(Size size)
        {
            Image picture = Hall(size);
            // Drawn only for its alpha. The loop keeps the hall's colours and takes the alpha of
            // this box, which gives the opaque hall round corners.
            const Image shape = Box(size, { 12, kNight, kNight }); // outside its round corners one sees the world
            for (int32_t y = 0; y < size.height; y++)
                for (int32_t x = 0; x < size.width; x++)
                    picture.Set(x, y, (picture.At(x, y) & 0x00FFFFFF) | (shape.At(x, y) & 0xFF000000));
            // Both face colours are 0, so this adds only the frame. It uses the same radius of 12
            // as the shape above; change the two together, or the frame leaves the cut corners.
            DrawBox(picture, { 0, 0, size.width, size.height }, { 12, 0, 0, kBrass, 2.5f });
            DrawBox(picture, { 16, 16, size.width - 16, size.height - 16 },
                { 8, Fade(kNight, 0.45f), Fade(kNight, 0.6f), Fade(kGold, 0.5f), 1 });
            return picture;
        }

        // Four looks side by side, as buttons have them.
        Image Button(Size whole, bool isChosen)
        {
            constexpr Color looks[][2] = { { 0xFF3A4458, 0xFF232A38 }, { 0xFF1B202A, 0xFF2A3140 },
                { 0xFF566482, 0xFF343F56 }, { 0xFF24272E, 0xFF1E2026 } };
            Image picture(whole.width, whole.height);
            // The sheet's width should divide by four, or the remainder stays empty at the right.
            // The sizes used here do: 620 gives 155 a look and 448 gives 112.
            const int32_t width = whole.width / 4;
            for (int32_t i = 0; i < 4; i++)
                DrawBox(picture, { i * width + 1, 1, (i + 1) * width - 1, whole.height - 1 },
                    { 6, isChosen ? 0xFF8A6A34 : looks[i][0], isChosen ? 0xFF5A4220 : looks[i][1],
                        isChosen ? kGold : kBrass, isChosen ? 2.f : 1.f });
            return picture;
        }

        bool WriteButtons()
        {
            // Number and size also form the file name, so a changed size here renames the file:
            // number 5 becomes Dav_front_button_05_500x39.tga.
            constexpr struct
            {
                int32_t number;
                Size size;
                bool isChosen;
            } buttons[] = { { 0, { 620, 58 }, false }, { 1, { 620, 58 }, false }, { 2, { 620, 58 }, false },
                { 3, { 620, 58 }, false }, { 4, { 620, 58 }, false }, { 47, { 620, 58 }, false },
                { 13, { 620, 58 }, true }, { 14, { 620, 58 }, true }, { 15, { 620, 58 }, true },
                { 16, { 620, 58 }, true }, { 22, { 620, 58 }, true }, { 48, { 620, 58 }, true },
                { 5, { 500, 39 }, false }, { 10, { 500, 39 }, false }, { 24, { 500, 39 }, true },
                { 28, { 500, 39 }, true }, { 6, { 384, 39 }, false }, { 25, { 384, 39 }, true },
                { 29, { 500, 33 }, false }, { 30, { 500, 33 }, true } };
            // Folders come before any button. A failure is remembered while the loop goes on, but
            // the last two pictures are only tried if everything before them was saved.
            bool good = platform::MakeFolders(u"LANG/eng/DUI/Button") && platform::MakeFolders(u"LANG/eng/DUI/image");
            for (const auto& button : buttons)
                good &= SaveTga(Format(u"LANG/eng/DUI/Button/Dav_front_button_%02d_%dx%d.tga", button.number,
                                    button.size.width, button.size.height),
                    Button(button.size, button.isChosen));
            return good && SaveTga(kDavGroupArt.file, Button({ 448, 25 }, false)) &&
                   SaveTga(u"dui/image/Dav_mid-icon_18_112X34.tga",
                       Box({ 112, 25 }, { 6, 0xFF8A6A34, 0xFF5A4220, kGold, 2 }));
        }

        // --- Marks ---------------------------------------------------------------------------------------------------

        Image Mark(bool isBan)
        {
            // Both marks share the box and differ in its tint, its edge and the strokes.
            Image picture(51, 62);
            const Rect whole{ 0, 0, 51, 62 };
            DrawBox(picture, whole,
                { 4, Fade(kNight, isBan ? 0.62f : 0.35f), Fade(kNight, 0.6f), isBan ? kRed : kGold, 2 });
            if (isBan)
            {
                DrawLine(picture, whole, { 12, 16 }, { 39, 46 }, 5, kRed);
                DrawLine(picture, whole, { 39, 16 }, { 12, 46 }, 5, kRed);
            }
            else
            {
                // The two strokes share the point 22, 42, which makes them one tick.
                DrawLine(picture, whole, { 13, 32 }, { 22, 42 }, 5, kGold);
                DrawLine(picture, whole, { 22, 42 }, { 39, 20 }, 5, kGold);
            }
            return picture;
        }

        bool WriteJobs()
        {
            constexpr const char16_t* names[] = { u"", u"Swords", u"Sword", u"Bow", u"Gun", u"Axe", u"Staff", u"Cannon",
                u"Guitar", u"Spear", u"Saw", u"Whip", u"Fists" };
            bool good = true;
            // Starts at 1, so that the index is also the number in the file name: Swords goes into
            // 01 and Fists into 12. A new name belongs at the end, or the later files change their
            // meaning.
            for (int32_t i = 1; i < int32_t(std::size(names)); i++)
            {
                Image picture = Box({ 51, 19 }, { 3, Fade(kNight, 0.75f), Fade(kNight, 0.85f), Fade(kBrass, 0.6f), 1 });
                Write(picture, { 0, 0, 51, 18 }, names[i], { .height = 12, .top = kGold, .bottom = kGold });
                good &= SaveTga(Format(u"dui/image/Dav_job_button_%02d_51x19.tga", i), picture);
            }
            return good;
        }

        // The places of two squads; whom an attack reaches is lit.
        Image Areas(bool ofWeapons)
        {
            // Each string holds the nine places of the target squad, row by row, three to a row.
            // "...xxx..." lights the middle row.
            constexpr const char* hits[] = { "....x....", "...xxx...", ".x..x..x.", "....x..x.", ".x.xxx.x.",
                "xxxxxxxxx", "xxx......", "...xxx...", "......xxx" };
            // gap is the step from one place to the next, not the space between them: 26 less a
            // cell of 24 leaves 2.
            constexpr int32_t width = 257, height = 86, cell = 24, gap = 26;
            // Nine patterns in two columns take five rows, and the tenth cell isn't drawn.
            Image picture(2 * width, 5 * height);
            for (int32_t i = 0; i < int32_t(std::size(hits)); i++)
            {
                const int32_t left = i % 2 * width, top = i / 2 * height;
                DrawBox(picture, { left, top, left + 256, top + height },
                    { 6, Fade(kSteel, 0.9f), Fade(kNight, 0.9f), Fade(kBrass, 0.6f), 1 });
                for (int32_t at = 0; at < 18; at++)
                {
                    // Places 0 to 8 belong to the left squad and 9 to 17 to the target. Testing
                    // isTarget first keeps the index into the string from going negative.
                    const bool isTarget = at >= 9, isHit = isTarget && hits[i][at - 9] == 'x';
                    // Place 13 is the middle of the target squad: x is left + 154 + 26 and y is
                    // top + 5 + 26.
                    const int32_t x = left + (isTarget ? 154 : 24) + at % 3 * gap, y = top + 5 + at % 9 / 3 * gap;
                    // Place 4, the middle of the left squad, is always gold; the lit targets are
                    // blue for weapons and orange otherwise.
                    const Color face = isHit ? (ofWeapons ? 0xFF5A8AD8 : 0xFFE0724C) : at == 4 ? kGold : 0xFF2A3140;
                    DrawBox(picture, { x, y, x + cell, y + cell }, { 4, face, Mix(face, kNight, 0.4f), 0xFF4A5468, 1 });
                }
                DrawArrow(picture, { left + 112, top + 32, left + 140, top + 54 }, Direction::Right, kGold);
            }
            return picture;
        }

        // --- Tiers ---------------------------------------------------------------------------------------------------

        constexpr Color kTiers[][2] = { { 0xFFFFFFFF, 0xFF6FD8FF }, { 0xFFE8C8FF, 0xFF8A4AD8 },
            { 0xFFFFE9A0, 0xFFC8902C }, { 0xFFF2F6FF, 0xFF8A9AB4 }, { 0xFFF0B080, 0xFF8A4A22 },
            { 0xFFA8B0BC, 0xFF4A505C }, { 0xFFC8A070, 0xFF5A3A1E }, { 0xFF5A606C, 0xFF2A2E36 } };

        // A shield with a star that has more points the higher the tier.
        void DrawBadge(Image& picture, Rect area, int32_t tier)
        {
            // Both axes are scaled by the width, so the area must be square or the shield is cut
            // off or leaves a gap below.
            const auto size = float(area.Width());
            Draw(picture, area,
                [=](float px, float py) -> Color
                {
                    const float x = (px / size - 0.5f) * 2, y = (py / size - 0.5f) * 2;
                    // Straight sides above the middle, and below it a curve that closes at about y
                    // 0.93. The max keeps the root from getting a negative number under that
                    // point.
                    const float side = y < 0 ? 0.72f : 0.72f * std::sqrt(std::max(0.f, 1 - y * y * 1.15f));
                    // How far inside the nearer of two edges the point lies, the side or the flat
                    // top at -0.86. The first 0.08 of it becomes the golden rim.
                    const float inside = std::min(side - std::abs(x), y + 0.86f);
                    if (inside <= 0)
                        return 0;
                    if (inside < 0.08f)
                        return 0xFFE6CC8A;
                    // Tier 0 gets nine points and tier 6 three. The star's middle lies 0.05 above
                    // the shield's, here and in the next line alike.
                    const float angle = std::atan2(x, -(y + 0.05f)), points = float(9 - tier);
                    const float star = 0.46f * (0.72f + 0.28f * std::cos(angle * points)) - std::hypot(x, y + 0.05f);
                    // Tier 7 has a plain shield without a star.
                    return tier < 7 && star > 0
                               ? Mix(0xFFFFFFFF, kTiers[tier][0], std::min(1.f, 0.4f + star * 2))
                               : Mix(kTiers[tier][0], kTiers[tier][1], std::clamp(y * 0.5f + 0.6f, 0.f, 1.f));
                });
        }

        // --- Lights: pictures that stand in a scene ------------------------------------------------------------------

        bool SaveLight(const char16_t* name, const Image& picture, Size size) // in units; dialogs scale them
        {
            const std::u16string path = u"NGImg\\" + std::u16string(name);
            // Halves, since the quad is centred on the origin and stands upright in x and z.
            const float wide = float(size.width) / 2, high = float(size.height) / 2;
            const NiPoint3 corners[4] = { { -wide, 0, high }, { wide, 0, high }, { -wide, 0, -high },
                { wide, 0, -high } };
            const NiPointer<NiNode> root = new NiNode;
            const NiPointer<NiMesh> quad = BuildCornerQuad(corners);
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            // Finds where the bare name starts: "DAVTier/DAV_Rank_01" gives 8. Without a folder
            // the search yields npos, and adding 1 wraps it to 0, so the whole name is kept.
            const size_t folder = std::u16string_view(name).find_last_of(u"/\\") + 1;
            // Only the bare file name goes into the model, though the texture is saved under the
            // full path, right beside the model.
            texture->SetFilename(std::u16string(name).substr(folder) + u".tga");
            ApplyPictureLook(*quad, texture, { .depthTest = false });
            root->AttachChild(quad);
            // The model is written only once its texture has been saved.
            return SaveTga(path + u".tga", picture) && SaveObject(path + u".nif", root);
        }

        // A frame of light, brightest at its line.
        Image Ring(Size size, Color color, float width)
        {
            Image picture(size.width, size.height);
            const float wide = float(size.width) / 2, high = float(size.height) / 2;
            Draw(picture, { 0, 0, size.width, size.height },
                [=](float x, float y) -> Color
                {
                    // Distance to the nearest of the four edges.
                    const float toEdge = std::min(wide - std::abs(x - wide), high - std::abs(y - high));
                    // Full at width pixels inside the edge, and gone both at the edge itself and
                    // at twice the width. With width 8 the line glows from 0 to 16 and is
                    // brightest at 8.
                    const float light = std::max(0.f, 1 - std::abs(toEdge - width) / width);
                    // Squaring narrows the glow: halfway to the line the light is 0.5, but alpha
                    // only 63. The colour's own alpha is replaced.
                    return Color(light * light * 255) << 24 | (color & 0xFFFFFF);
                });
            return picture;
        }

        Image Glow(Size size, Color color)
        {
            Image picture(size.width, size.height);
            const float wide = float(size.width) / 2, high = float(size.height) / 2;
            Draw(picture, { 0, 0, size.width, size.height },
                [=](float x, float y) -> Color
                {
                    // Each axis is divided by its own half, so the glow is an ellipse that just
                    // touches the picture's sides.
                    const float light = std::max(0.f, 1 - std::hypot((x - wide) / wide, (y - high) / high));
                    // Even the middle stays a little transparent, with alpha 200.
                    return Color(light * 200) << 24 | (color & 0xFFFFFF);
                });
            return picture;
        }

        Image Stamp()
        {
            Image picture(160, 80);
            Write(picture, { 0, 0, 160, 80 }, u"Won!",
                { .height = 60, .weight = 2, .top = 0xFFFFF2C0, .bottom = 0xFFFF8A3C, .edge = kNight });
            return picture;
        }

        // The chain skips the remaining lights after a failure, but the four tabs are still tried.
        bool WriteLights()
        {
            bool good = SaveLight(u"DAV_MAIN_BUTTON", Ring({ 192, 64 }, kGold, 8), { 106, 32 }) &&
                        SaveLight(u"DAV_MAIN_SIDE_TURN_RED", Glow({ 64, 256 }, kRed), { 24, 200 }) &&
                        SaveLight(u"DAV_MAIN_SIDE_TURN_BLUE", Glow({ 64, 256 }, kBlue), { 24, 200 }) &&
                        SaveLight(u"DAV_MAIN_CH_SELECTING", Ring({ 96, 116 }, kBlue, 8), { 28, 34 }) &&
                        SaveLight(u"DAV_MAIN_CH_SEL", Ring({ 96, 116 }, kGold, 8), { 28, 34 }) &&
                        SaveLight(u"DAV_SWITCH_SOL_LINE", Ring({ 96, 116 }, kGold, 8), { 32, 39 }) &&
                        SaveLight(u"DAV_RESULT_WIN_STAMP", Stamp(), { 40, 20 });
            for (int32_t tab = 1; tab <= 4; tab++)
                good &= SaveLight(Format(u"DAV_MAIN_TOP_TAP_0%d", tab).c_str(), Ring({ 128, 32 }, kRed, 4), { 40, 14 });
            return good;
        }

        // --- People ----------------------------------------------------------------------------------------------

        Image Enlarged(const Image& picture, int32_t size)
        {
            Image large(size, size);
            Draw(large, { 0, 0, size, size },
                [&](float x, float y) -> Color
                {
                    // The half pixel moves from positions to pixel centres. Doubling 213 to 426, x
                    // 10.5 becomes 5.25 - 0.5 = 4.75: three quarters of pixel 5 and one quarter of
                    // pixel 4.
                    const float u = x * float(picture.width) / float(size) - 0.5f,
                                v = y * float(picture.height) / float(size) - 0.5f;
                    // floor and not a plain cast, because u falls to nearly -0.5 at the left edge,
                    // and a cast would round that up to 0. At is therefore asked for places one
                    // outside the picture.
                    const auto left = int32_t(std::floor(u)), top = int32_t(std::floor(v));
                    const float right = u - float(left), down = v - float(top);
                    const Color upper = Mix(picture.At(left, top), picture.At(left + 1, top), right);
                    const Color lower = Mix(picture.At(left, top + 1), picture.At(left + 1, top + 1), right);
                    return Mix(upper, lower, down);
                });
            return large;
        }

        void DrawCard(Image& picture, Rect cell, const LeagueMember& member, const Image& face, bool isHero)
        {
            // Forces the tunic's colour to be opaque, whatever its top byte holds.
            const Color coat = 0xFF000000 | member.look.tunic;
            DrawBox(picture, cell,
                { 5, Mix(coat, kNight, 0.45f), Mix(coat, kNight, 0.8f), isHero ? kGold : kBrass, isHero ? 2.f : 1.2f });
            // Centres the face and stands it one pixel above the cell's bottom. It may be larger
            // than the cell: 140 in a width of 124 starts at -8, and the last rectangle keeps it
            // inside the frame.
            Paste(picture, face, { cell.left + (cell.Width() - face.width) / 2, cell.bottom - face.height - 1 },
                { cell.left + 2, cell.top + 2, cell.right - 1, cell.bottom - 1 });
        }

        // The people of the corps, and whom nobody has painted yet: as large as their places.
        bool WriteCorpsPictures()
        {
            constexpr int32_t size = 120;
            constexpr Color grey = 0xFF8A8E96;
            FigureLook look;
            // One grey for clothes, hair and skin leaves a figure that could be anybody.
            look.tunic = look.trim = look.hair = look.skin = grey;
            Image picture(size, size);
            DrawPortrait(picture, { 0, 0, size, size }, look, grey);
            bool good = platform::MakeFolders(u"DUI/Demo/Corps");
            for (const CorpsMember& member : kCorpsMembers)
                for (const Figure& figure : GetFigures())
                    if (ToUtf16(figure.code) == member.code)
                    {
                        Image painted(size, size);
                        DrawPortrait(painted, { 0, 0, size, size }, figure.look, kBrass);
                        good &= SaveTga(Format(u"DUI/Demo/Corps/%s.tga", member.code), painted);
                    }
            return good && platform::MakeFolders(u"DUI/Image/SolNotify") &&
                   SaveTga(u"DUI/Image/SolNotify/image_362x427_01_000.tga", picture);
        }
        DEMO_PART(CorpsPictures, WriteCorpsPictures);

        bool WritePeople()
        {
            constexpr int32_t width = 73, height = 89, perRow = 4, perSheet = 5, small = 40, tall = 143;
            // The first kLeagueHeroes entries must be the heroes, as the loop tells them apart by
            // index alone. There must be at least that many members, or the unsigned subtraction
            // below wraps.
            const auto members = GetLeagueMembers();
            // Rounds up, so a partly filled sheet counts: 12 others give (12 + 4) / 5 = 3 sheets.
            const size_t sheets = (members.size() - kLeagueHeroes + perSheet - 1) / perSheet;
            std::vector<Image> cards(sheets, Image(perRow * width, perSheet * height)),
                icons(sheets, Image(small, perSheet * small));
            // Room for five heroes, one below the other; a sixth would fall outside all three
            // sheets.
            Image heroes(125, 5 * tall), smallHeroes(small, 5 * small), heroSheet(perRow * width, 5 * height);
            bool good = platform::MakeFolders(u"DUI/Demo/League") && platform::MakeFolders(u"NGImg/SolPortrait");
            for (size_t i = 0; i < members.size(); i++)
            {
                constexpr int32_t painted = 140;
                constexpr float kOfStory = 34; // units across: a window shows a small part of it, as it is
                const LeagueMember& member = members[i];
                const bool isHero = i < kLeagueHeroes;
                const Image face = PaintPortrait(member.look, painted);
                // The eighth person after the heroes, with 7 before him, gets place 2 on sheet 1.
                const int32_t place = isHero ? int32_t(i) : int32_t(i - kLeagueHeroes) % perSheet,
                              sheet = isHero ? 0 : int32_t(i - kLeagueHeroes) / perSheet;
                if (isHero)
                {
                    DrawCard(heroes, { 0, place * tall, 124, (place + 1) * tall - 1 }, member, face, true);
                    DrawCardPortrait(
                        heroSheet, { 0, place * height, width - 1, (place + 1) * height - 1 }, member.look);
                    // Two pixels larger than its cell, so that the face fills the frame to its
                    // edges.
                    DrawCard(smallHeroes, { 0, place * small, small, (place + 1) * small }, member,
                        Enlarged(face, small + 2), true);
                }
                else
                {
                    DrawCardPortrait(
                        cards[size_t(sheet)], { 0, place * height, width - 1, (place + 1) * height - 1 }, member.look);
                    DrawPortrait(
                        icons[size_t(sheet)], { 0, place * small, small, (place + 1) * small }, member.look, kBrass);
                }
                // Everybody gets this large card, hero or not. The portrait is painted at 213 and
                // doubled to 426, which is wider than the card, so 32 pixels are lost on each
                // side.
                Image story(362, 427);
                DrawCard(story, { 0, 0, 362, 427 }, member, Enlarged(PaintPortrait(member.look, 213, kOfStory), 426),
                    isHero);
                good &= SaveTga(Format(u"DUI/Demo/League/%s.tga", member.code), story);
            }
            for (size_t sheet = 0; sheet < sheets; sheet++)
            {
                // Numbers start at 4, and 15 is taken by the heroes below. There can be eleven
                // sheets at most, 4 to 14; the heroes would overwrite a twelfth.
                const std::u16string path = Format(u"NGImg/SolPortrait/Soldier%d_", int32_t(sheet) + 4);
                // The enabled and the disabled look are the same picture.
                good &= SaveTga(path + u"Enable.tga", cards[sheet]) && SaveTga(path + u"Disable.tga", cards[sheet]) &&
                        SaveTga(path + u"40X40.tga", icons[sheet]);
            }
            return good && SaveTga(u"NGImg/SolPortrait/HERO_Woman_Powersaw_125X143.tga", heroes) &&
                   SaveTga(u"NGImg/SolPortrait/Soldier15_40X40.tga", smallHeroes) &&
                   SaveTga(u"NGImg/SolPortrait/Soldier15_Enable.tga", heroSheet) &&
                   SaveTga(u"NGImg/SolPortrait/Soldier15_Disable.tga", heroSheet);
        }
        DEMO_PART(DavPeople, WritePeople);

        bool WriteDavArt()
        {
            // SaveLight puts the rank models into NGImg/DAVTier too, so that folder is needed by
            // more than the badges. If this chain fails, the sheets below are still painted, but
            // the result stays false.
            bool good = platform::MakeFolders(u"DUI/Demo/League") && platform::MakeFolders(u"NGImg/DAVTier") &&
                        WriteButtons() && WriteJobs() && WriteLights();
            Image badges(128, 128), member(kDavMemberArt.width, kDavMemberArt.height);
            for (int32_t tier = 0; tier < 8; tier++)
            {
                // Three badges to a row, 40 pixels each: tier 7 lands in column 1 of row 2, at 40,
                // 80.
                DrawBadge(badges, { tier % 3 * 40, tier / 3 * 40, tier % 3 * 40 + 40, tier / 3 * 40 + 40 }, tier);
                // The last tier appears only on the common sheet and has neither a large picture
                // nor a light.
                if (tier == 7)
                    continue;
                Image badge(256, 256);
                DrawBadge(badge, { 0, 0, 256, 256 }, tier);
                // File numbers count from 1, so tier 0 is saved as 1.
                good &= SaveTga(Format(u"NGImg/DAVTier/%d_Lank_256x256.tga", tier + 1), badge) &&
                        SaveLight(Format(u"DAVTier/DAV_Rank_0%d", tier + 1).c_str(), badge, { 80, 80 });
            }
            for (int32_t i = 0; i < 8; i++)
                DrawBox(member, { i % 4 * 88, i / 4 * 108, i % 4 * 88 + 87, i / 4 * 108 + 107 },
                    { 6, i / 4 ? 0xFF8A6A34 : kSteel, kNight, i / 4 || i % 4 == 2 ? kGold : kBrass,
                        i / 4 ? 2.f : 1.f });
            // A large box and a small one side by side, 78 + 24 = 102 wide, which is why the width
            // is fixed here.
            Image log(102, kDavLogArt.height);
            DrawBox(log, { 0, 0, 78, 78 }, { 6, Fade(kSteel, 0.7f), Fade(kNight, 0.8f), kBrass, 1 });
            DrawBox(log, { 78, 0, 102, 24 }, { 6, kSteel, kNight, kGold, 1 });
            good &= SaveTga(kDavLogArt.file, log);
            for (int32_t sheet = 0; sheet < 5; sheet++)
                good &= SaveTga(Format(u"DUI/Image/solinfo_256x86_attackarea_0%d.tga", sheet), Areas(sheet % 2 == 0));
            for (const bool isPassive : { false, true })
                good &= SaveTga(Format(u"DUI/Image/image_44x44_dav_button_border_%d.tga", int32_t(isPassive)),
                    Box({ 44, 44 }, { 6, 0, 0, isPassive ? 0xFFEB9743 : kBrass, 2 }));
            // Runs only if everything before was saved, and stops at the first failure.
            return good && SaveTga(kDavBackArt.file, Hall({ 512, 384 })) &&
                   SaveTga(u"LANG/eng/DUI/image/dav_background_02_888x661.tga", Board({ 888, 661 })) &&
                   SaveTga(u"LANG/eng/DUI/image/dav_background_03_888x661.tga", Board({ 888, 661 })) &&
                   SaveTga(u"DUI/image/dav_skill_frame_165x208.tga", Box({ 165, 208 }, { 8, 0, 0, kGold, 5 })) &&
                   SaveTga(kDavCellArt.file, Box({ 51, 62 }, { 4, kSteel, kNight, kBrass, 1 })) &&
                   SaveTga(kDavSlotArt.file,
                       Box({ 73, 89 }, { 5, Fade(kSteel, 0.7f), Fade(kNight, 0.8f), Fade(kBrass, 0.8f), 1 })) &&
                   SaveTga(kDavPlateArt.file, Box({ 24, 24 }, { 5, 0xFFFFFEFA, 0xFFF4EEDF, kBrass, 1 })) &&
                   SaveTga(kDavPlaceArt.file,
                       Box({ 24, 24 }, { 5, Fade(kSteel, 0.7f), Fade(kNight, 0.8f), Fade(kBrass, 0.8f), 1 })) &&
                   SaveTga(kDavOwnArt.file, Box({ 24, 24 }, { 6, Fade(kRed, 0.16f), Fade(kRed, 0.08f), kRed, 2 })) &&
                   SaveTga(
                       kDavOtherArt.file, Box({ 24, 24 }, { 6, Fade(kBlue, 0.16f), Fade(kBlue, 0.08f), kBlue, 2 })) &&
                   SaveTga(kDavCoverArt.file, Box({ 24, 24 }, { 0, 0xFF13161E, 0xFF13161E })) &&
                   SaveTga(kDavBarArt.file, Box({ 79, 8 }, { 3, 0xFFFFC860, 0xFFD8702C })) &&
                   SaveTga(kDavMemberArt.file, member) && SaveTga(u"DUI/Image/Dav_lankicon_all_128x128.tga", badges) &&
                   SaveTga(u"dui/image/Dav_mid-icon_17_51X62.tga", Mark(true)) &&
                   SaveTga(u"dui/image/Dav_mid-icon_04_51X62.tga", Mark(false));
        }
        DEMO_PART(DavArt, WriteDavArt);
    }
}
