/*
 * Paints what is seen before the game itself: the login's landscape, logo, buttons and hero slots,
 * and the loading screen. PaintLand computes a whole landscape from a Land and its seed; the
 * loading screen uses the dusk, the backdrop and the pictures cut from it the dawn. Cut takes
 * tiles and sections out of such a picture. Three demo parts save the results, and the last also
 * writes the backdrop's model and the table that lists backdrops and figures.
 */
#include "demo/interface/FrontArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/Noise.h"
#include "demo/SaveFile.h"
#include "demo/SaveObject.h"
#include "demo/TableText.h"
#include "demo/interface/Brush.h"
#include "demo/interface/HeroArt.h"
#include "demo/interface/Lettering.h"
#include "demo/interface/Palette.h"
#include "present/SceneHelpers.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiNode.h"
#include "scenegraph/NiSourceTexture.h"

#include <algorithm>
#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Color kGold = 0xFFE6CC8A, kBrass = 0xFF9C8350, kNight = 0xFF14171E, kClear = 0;

        // Sets the alpha to full and leaves the other three channels.
        Color Opaque(Color color) { return color | 0xFF000000; }

        // Hills behind hills in the morning mist, a river, and the village with its lights. `time` moves the sun.
        struct Land
        {
            // The sky's colours above and below, the light, and the hills' colours from the
            // nearest to the farthest.
            Color high, low, sun, near, far;
            // Shares of the width and the height, so the sun keeps its place at any size.
            float sunX, sunY;
            // The same seed gives the same hills, firs, stars and windows again; DrawHilltop uses
            // it too.
            uint32_t seed;
        };
        constexpr Land kDawn{ 0xFF1B2740, 0xFFE9A877, 0xFFFFE3B0, 0xFF121722, 0xFF8C7388, 0.66f, 0.47f, 11 };
        constexpr Land kDusk{ 0xFF151A33, 0xFF7C6A96, 0xFFF3E8FF, 0xFF0F131F, 0xFF5E5C86, 0.27f, 0.22f, 29 };

        // Height of a hill's edge at x, as a share of the picture counted from the top, so a
        // smaller value is a higher hill. Layer 0 is the farthest, with broad, high hills round
        // 0.50; layer 4 lies round 0.84, with finer and lower ones. The layer also shifts the
        // noise and its seed, so that no two run alike.
        float Ridge(float x, int32_t layer, uint32_t seed)
        {
            const float fine = 2.2f + float(layer) * 0.9f, high = 0.105f - float(layer) * 0.012f;
            return 0.50f + float(layer) * 0.085f -
                   high * Fractal(x * fine + float(layer) * 7, 0.5f, seed + uint32_t(layer), 5) * 1.7f;
        }

        Color Sky(const Land& land, float x, float y, float shape)
        {
            // 0 at the top and 1 from 0.62 downwards. Its square keeps the upper colour longer:
            // halfway, only a quarter of the lower one is mixed in.
            const float height = std::clamp(y / 0.62f, 0.0f, 1.0f);
            Color color = Mix(land.high, land.low, height * height);
            // x is stretched by the picture's proportions, or the sun would be an ellipse in a
            // wide picture.
            const float distance = std::hypot((x - land.sunX) * shape, y - land.sunY);
            color = Mix(color, land.sun, 0.75f * std::exp(-distance * distance * 14));
            // The sun's disc over its glow. The edges stand in falling order, so it is full within
            // 0.042 and gone beyond 0.047.
            color = Mix(color, land.sun, SmoothStep(0.047f, 0.042f, distance));
            // y runs much faster than x through the noise, which draws the clouds out into flat
            // bands. The 90 keeps their seed apart from the ridges', which add 0 to 4.
            const float cloud = Fractal(x * 3, y * 14, land.seed + 90, 5);
            color = Mix(color, land.sun, 0.35f * SmoothStep(0.08f, 0.45f, cloud) * height);
            // One value for each cell of a grid of 900 by 700; only those above 0.9992 become
            // stars, and they fade towards the horizon.
            const float star = Hash(int32_t(x * 900), int32_t(y * 700), land.seed);
            return Mix(color, 0xFFFFFFFF, star > 0.9992f ? 0.7f * (1 - height) : 0);
        }

        // Paints column by column, because the ridges depend on x alone and are then needed only
        // once for a column. In each pixel the sky comes first and then the hills from the
        // farthest to the nearest.
        Image PaintLand(Size size, const Land& land)
        {
            constexpr int32_t layers = 5;
            // x times this gives hills and firs the same proportions in a wide picture as in a
            // narrow one, for any width.
            const float shape = float(size.width) / float(size.height);
            Image picture(size.width, size.height);
            for (int32_t column = 0; column < size.width; column++)
            {
                const float x = float(column) / float(size.width);
                float ridges[layers];
                for (int32_t layer = 0; layer < layers; layer++)
                {
                    ridges[layer] = Ridge(x * shape, layer, land.seed);
                    if (layer >= 3) // firs
                    {
                        const float step = layer == 3 ? 150.f : 70.f, at = x * shape * step;
                        // The whole part of `at` is the fir's number and picks its height, up to
                        // 0.05 of the picture on the nearest hill.
                        const float tall =
                            Hash(int32_t(std::floor(at)), layer, land.seed) * (layer == 3 ? 0.022f : 0.05f);
                        // A fir is a triangle: full height in the middle of its step, half of it a
                        // quarter of the way in, nothing at the ends. It is subtracted because y
                        // grows downwards.
                        ridges[layer] -= tall * (1 - 2 * std::abs(at - std::floor(at) - 0.5f));
                    }
                }
                for (int32_t row = 0; row < size.height; row++)
                {
                    const float y = float(row) / float(size.height);
                    Color color = Sky(land, x, y, shape);
                    for (int32_t layer = 0; layer < layers; layer++)
                    {
                        // Softens the edge over 0.0016 of the height, little more than a pixel at
                        // 768.
                        const float edge = SmoothStep(ridges[layer] - 0.0008f, ridges[layer] + 0.0008f, y);
                        // Above this ridge the hill adds nothing, but a nearer one may still reach
                        // here, so the loop goes on.
                        if (edge <= 0)
                            continue;
                        const float depth = float(layer) / (layers - 1);
                        // Mist in the colour of the lower sky, thickest at the ridge of the
                        // farthest hill and none on the nearest, where depth is 1.
                        const float mist = std::exp(-(y - ridges[layer]) * 9) * (1 - depth) * 0.35f;
                        // Lower down a hill takes up more of that colour again, so that the next
                        // ridge stands out before it.
                        const float deep = SmoothStep(0, 0.16f, y - ridges[layer]);
                        const Color hill = Mix(Mix(land.far, land.near, std::pow(depth, 0.7f)), land.low,
                            mist + 0.25f * deep * (1 - depth));
                        color = Mix(color, hill, edge);
                    }
                    picture.Set(column, row, Opaque(color));
                }
            }
            // Windows of the village below the hills.
            for (int32_t i = 0; i < 46; i++)
            {
                const float x = 0.36f + 0.34f * Hash(i, 1, land.seed), width = 2.2f + 2 * Hash(i, 3, land.seed);
                // The same ridge as the third layer's above, so the lights follow that hill
                // whatever the seed, a little below its edge. They are painted after all the
                // hills, and nearer ones do not cover them.
                const float y = std::max(Ridge(x * shape, 2, land.seed), 0.0f) + 0.03f + 0.045f * Hash(i, 2, land.seed);
                const Point at{ int32_t(x * float(size.width)), int32_t(y * float(size.height)) };
                Draw(picture, { at.x - 14, at.y - 14, at.x + 14, at.y + 14 },
                    [&](float px, float py)
                    {
                        const float distance = std::hypot(px - 14, py - 14);
                        // The stronger of a soft glow and a hard core a few pixels wide. At 14
                        // pixels the glow is down to less than a thousandth, so the square in
                        // which it is drawn does not show.
                        return Fade(0xFFFFC873,
                            std::max(std::exp(-distance * distance / 30) * 0.4f, distance < width ? 0.95f : 0.0f));
                    });
            }
            return picture;
        }

        // The hilltop on which the login's hero stands, in the sun's last light.
        void DrawHilltop(Image& picture, Point feet, const Land& land)
        {
            // From 40 pixels above his feet down to the picture's end, and 260 to either side.
            const Rect area{ feet.x - 260, feet.y - 40, feet.x + 260, picture.height };
            Draw(picture, area,
                [&](float px, float py) -> Color
                {
                    const float x = px - 260, y = py - 40; // from his feet
                    const float turf = Hash(int32_t(std::floor(px / 2.5f)), 5, land.seed);
                    // The hill's edge, with y growing downwards: highest near the middle, above
                    // his feet so that they stand in the grass, and lower to the sides, where x *
                    // x / 900 reaches 75 at 260. Noise makes it uneven, and turf raises single
                    // tufts.
                    const float crest = -17 + x * x / 900 + 5 * Noise(px / 40, 2, land.seed) - 5 * turf;
                    if (y < crest)
                        return kClear;
                    const float blades = Hash(int32_t(px / 2), int32_t(py / 5), land.seed);
                    // The light sinks into the ground, to about a third after 16 pixels, and
                    // differs from blade to blade. It can exceed 1 at the edge, hence the limit
                    // below.
                    const float light = std::exp(-(y - crest) / 16) * (0.7f + 0.5f * blades);
                    Color ground = Mix(land.near, Mix(0xFF5C6B3A, land.sun, 0.25f), std::min(light, 1.0f));
                    const float shadow = std::hypot((x - 8) / 74, (y - 1) / 11); // faint: nobody stands there at times
                    ground = Mix(ground, 0xFF080A0E, 0.4f * SmoothStep(1, 0.3f, shadow));
                    // The hill fades out from 170 to 260 pixels at either side, so it has no hard
                    // end within the land.
                    return Fade(ground, SmoothStep(260, 170, std::abs(x)));
                });
        }

        // Copies a section into a picture of its own. The part must lie within the source, for
        // nothing here limits it.
        Image Cut(const Image& from, Rect part)
        {
            Image cut(part.Width(), part.Height());
            for (int32_t y = 0; y < cut.height; y++)
                for (int32_t x = 0; x < cut.width; x++)
                    cut.Set(x, y, from.At(part.left + x, part.top + y));
            return cut;
        }

        Image Logo()
        {
            Image picture(kLogoArt.width, kLogoArt.height);
            Write(picture, { 0, 4, 400, 92 }, u"Kestrovia",
                { .height = 82, .weight = 700, .top = 0xFFFFF4D6, .bottom = 0xFFC79A4E, .edge = 0xD0141722 });
            for (const int32_t side : { -1, 1 })
                Draw(picture, { 0, 98, 400, 104 },
                    [&](float x, float y) -> Color
                    {
                        // Measured outwards on both sides, so one rule draws both lines. They
                        // begin 14 pixels from the middle, which leaves room for the diamond of 7,
                        // and grow thinner until they end at 170.
                        const float along = (x - 200) * float(side);
                        return along > 14 && along < 170 && std::abs(y - 3) < 1.4f * (1 - along / 170) ? kGold : kClear;
                    });
            Draw(picture, { 190, 91, 210, 111 },
                [](float x, float y) -> Color
                { return std::abs(x - 10) + std::abs(y - 10) < 7 ? (x < 10 ? kGold : kBrass) : kClear; });
            return picture;
        }

        Image Plate()
        {
            Image picture(kPlateArt.width, kPlateArt.height);
            DrawBox(picture, { 0, 0, 48, 48 }, { 9, Fade(0xFF1A1F2A, 0.86f), Fade(0xFF12151C, 0.90f), kBrass, 1.2f });
            // A second, faint line three pixels further in; its fill is clear, so the plate
            // beneath stays as it is.
            DrawBox(picture, { 3, 3, 45, 45 }, { 7, kClear, kClear, Fade(kGold, 0.22f), 1 });
            return picture;
        }

        Image MainButton()
        {
            // For each look two fill colours and an edge. In the second look the darker fill comes
            // first, the other way round from the rest, and it alone goes without the sheen.
            constexpr Color looks[][3] = { { 0xFFB98A3E, 0xFF7C5722, 0xFFF0D794 },
                { 0xFF6B4A1D, 0xFF8A6329, 0xFFD9BB74 }, { 0xFFDDAE5A, 0xFF9A6F2F, 0xFFFFF0C0 },
                { 0xFF3A3B40, 0xFF2C2D32, 0xFF5A5B60 } };
            Image picture(kMainButtonArt.width, kMainButtonArt.height);
            for (int32_t i = 0; i < 4; i++)
                DrawBox(picture, { i * 120, 0, i * 120 + 120, 40 },
                    { 7, looks[i][0], looks[i][1], looks[i][2], 1.2f, i == 1 ? kClear : Fade(0xFFFFFFFF, 0.25f) });
            return picture;
        }

        Image Ribbon()
        {
            Image picture(kRibbonArt.width, kRibbonArt.height);
            Draw(picture, { 0, 0, 320, 40 },
                [](float x, float y) -> Color
                {
                    // Both ends fade over 90 pixels; 45 pixels in, the ribbon has half its
                    // strength.
                    const float fade = SmoothStep(0, 90, std::min(x, 320 - x));
                    const bool line = y < 1.4f || y > 38.6f;
                    return Fade(line ? kGold : kNight, fade * (line ? 0.9f : 0.72f));
                });
            return picture;
        }

        // Rows by the kind of hero, each with a button's four looks. The second is the free place.
        Image Slots()
        {
            // Nine rows of four looks make 1020 by 666 pixels. The row's number is the hero's
            // kind, so the order of the badges counts; the free row's 0 is not used.
            constexpr int32_t width = 255, height = 74, rows = 9, free = 1;
            constexpr Color badges[rows] = { 0xFF7F8CA3, 0, 0xFF5D86C4, 0xFFC46A8C, 0xFF8C6CC9, 0xFFC9994A, 0xFF5AA389,
                0xFF86B056, 0xFFCB7B52 };
            Image picture(kSlotArt.width, kSlotArt.height);
            for (int32_t row = 0; row < rows; row++)
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect cell{ look * width, row * height, (look + 1) * width, (row + 1) * height };
                    // The second and third looks are lit, but the free place stays dim in all
                    // four.
                    const bool lit = look == 1 || look == 2, off = row == free;
                    DrawBox(picture, { cell.left + 2, cell.top + 3, cell.right - 2, cell.bottom - 3 },
                        { 8, Fade(lit && !off ? 0xFF3A4660 : 0xFF1F2531, off ? 0.55f : 0.9f),
                            Fade(lit && !off ? 0xFF283145 : 0xFF151921, off ? 0.55f : 0.92f),
                            lit && !off ? kGold : Fade(kBrass, off ? 0.4f : 0.85f), look == 1 && !off ? 2.0f : 1.2f });
                    const Rect badge{ cell.left + 13, cell.top + 14, cell.left + 59, cell.top + 60 };
                    if (off)
                    {
                        DrawDisc(picture, badge, Fade(0xFF2A303C, 0.7f), Fade(kBrass, 0.5f));
                        // A plus sign, counted from the badge's corner, whose middle is at 23.
                        DrawLine(picture, badge, { 15, 23 }, { 31, 23 }, 2, Fade(kGold, 0.6f));
                        DrawLine(picture, badge, { 23, 15 }, { 23, 31 }, 2, Fade(kGold, 0.6f));
                        Write(picture, { cell.left + 70, cell.top, cell.right - 10, cell.bottom }, u"Free place",
                            { .face = u"NanumGothic", .height = 15, .top = 0xFF8D93A0, .bottom = 0xFF8D93A0 });
                        // The free place has neither a coloured badge nor arms.
                        continue;
                    }
                    DrawDisc(picture, badge, Mix(badges[row], kNight, 0.35f), lit ? kGold : kBrass);
                    // His trade is not told here: what all heroes may carry.
                    const Rect arms{ badge.left + 8, badge.top + 8, badge.right - 8, badge.bottom - 8 };
                    DrawTradeWeapon(picture, arms, FigureLook::Staff);
                    DrawTradeWeapon(picture, arms, FigureLook::Sword, true);
                }
            return picture;
        }

        Image Words(Size size, std::u16string_view words, int32_t height)
        {
            Image picture(size.width, size.height);
            Write(picture, { 0, 0, size.width, size.height }, words,
                { .height = height, .weight = 700, .top = 0xFFFFF4D6, .bottom = 0xFFD3AC65, .edge = 0xD0141722 });
            return picture;
        }

        bool WriteFrontPictures()
        {
            return SaveTga(kLogoArt.file, Logo()) && SaveTga(kPlateArt.file, Plate()) &&
                   SaveTga(kMainButtonArt.file, MainButton()) && SaveTga(kRibbonArt.file, Ribbon()) &&
                   SaveTga(kSlotArt.file, Slots()) &&
                   SaveTga(u"LANG/eng/loading/Title.tga", Words({ 420, 120 }, u"Kestrovia", 76)) &&
                   SaveTga(u"LANG/eng/loading/loading.tga", Words({ 256, 48 }, u"Loading ...", 26));
        }
        DEMO_PART(FrontPictures, WriteFrontPictures);

        // The loading screen's picture in four tiles, and the numbers of its tips.
        bool WriteLoadingScreen()
        {
            // Painted once, and cut into the same tiles for both folders.
            const Image land = PaintLand({ 1024, 768 }, kDusk);
            // Left to right, then down; the files count from 1 in this order. The lower two are
            // half as high, since 768 is 512 + 256.
            const Rect tiles[] = { { 0, 0, 512, 512 }, { 512, 0, 1024, 512 }, { 0, 512, 512, 768 },
                { 512, 512, 1024, 768 } };
            bool good = SaveFile(u"Loading/LoadHelp.txt", "1 2 3 4 5 6");
            for (const char16_t* const name : { u"Loading1", u"HousingLoading1" })
            {
                // Each name has a folder of its own, which must be there before its tiles are
                // saved. A failure is remembered but does not stop the rest.
                good &= platform::MakeFolders(Format(u"Loading/%s", name));
                for (size_t i = 0; i < std::size(tiles); i++)
                    good &= SaveDds(Format(u"Loading/%s/%s_%d.dds", name, name, i + 1), Cut(land, tiles[i]));
            }
            return good;
        }
        DEMO_PART(LoadingScreen, WriteLoadingScreen);

        // Lies over the heroes' background: the corners fall back behind who stands in the middle.
        Image Shade()
        {
            Image picture(256, 192);
            Draw(picture, { 0, 0, picture.width, picture.height },
                [&](float x, float y)
                {
                    // Distance from the middle as shares of half the width and half the height: 1
                    // at the middle of each side, about 1.41 in the corners. The shade's strength
                    // thus goes from 0.15 in the middle to 0.65 in the corners.
                    const float away = std::hypot((x - 128) / 128, (y - 96) / 96);
                    return Fade(0xFF05070C, 0.15f + 0.5f * SmoothStep(0.45f, 1.3f, away));
                });
            return picture;
        }

        // Backdrops: that of the login first, those of the families of heroes from the tenth on. Figures: one for each
        // trade that a hero can have; the first also stands at the login.
        bool SaveFrontModels()
        {
            constexpr int32_t backdrops = 12;
            constexpr const char16_t* figures[] = { u"HeroSword", u"HeroSpear", u"HeroSword", u"HeroSword",
                u"HeroSword", u"HeroBow", u"HeroSword", u"HeroSword", u"HeroStaff" };
            std::u16string text = u"// the front's backdrops and figures\r\n[NIF_FILEPATH]\r\n";
            // All twelve lines name the same model, since the place in the list is what tells the
            // backdrops apart.
            for (int32_t i = 0; i < backdrops; i++)
                text += u"NGImg\\Front\\Dawn.nif\r\n";
            text += u"[KFM_FILEPATH]\r\n";
            for (const char16_t* const figure : figures)
                text += Format(u"NGImg\\Front\\%s\r\n", figure);
            return SaveTable(u"LANG\\eng\\LoginNifKfmFilePath.ndt", text);
        }

        // Behind a hero who changes: four pictures that cover the world.
        bool SaveDressingRoom(const Image& land)
        {
            // Four quarters of 512 by 384, cut from the middle 1024 of the 1366 columns: (1366 -
            // 1024) / 2 = 171, and 171 + 512 = 683.
            constexpr struct
            {
                const char16_t* name;
                Point corner;
            } quarters[] = { { u"TopL", { 171, 0 } }, { u"TopR", { 683, 0 } }, { u"BottomL", { 171, 384 } },
                { u"BottomR", { 683, 384 } } };
            bool good = true;
            // The save comes before `good`, so a failed quarter does not keep the others from
            // being written.
            for (const auto& [name, corner] : quarters)
                good = SaveTga(Format(u"NGImg/NeoUI/ChangeChar_512X384_%sBG.tga", name),
                           Cut(land, { corner.x, corner.y, corner.x + 512, corner.y + 384 })) &&
                       good;
            return good;
        }

        // Behind the front's windows stands a model; here it is one wide picture.
        bool WriteBackdrop()
        {
            // From the screen's corner on, which shows it five times as large; so it fills every screen up to 16:9.
            constexpr float width = 1366.f / 5, height = 768.f / 5;
            // Begins at the origin and reaches right and downwards, with the corners in the order
            // upper left, upper right, lower left, lower right.
            const NiPoint3 corners[] = { { 0, 0, 0 }, { width, 0, 0 }, { 0, 0, -height }, { width, 0, -height } };
            const NiPointer<NiMesh> mesh = BuildCornerQuad(corners);
            const NiPointer<NiSourceTexture> texture = new NiSourceTexture;
            // Without a folder, as the picture is saved beside the model.
            texture->SetFilename(u"Dawn.dds");
            ApplyPictureLook(*mesh, texture, {});
            const NiPointer<NiNode> root = new NiNode;
            root->SetName("Backdrop");
            root->AttachChild(mesh);
            const Image land = PaintLand({ 1366, 768 }, kDawn);
            // A copy, because the hilltop belongs to the login alone; the cuts below take the land
            // without it.
            Image login = land;
            DrawHilltop(login, kFrontFeet, kDawn);
            // 588 by 570 pixels, as the file's name says. The greeting is written on this cut and
            // leaves the land as it was.
            Image welcome = Cut(land, { 389, 99, 977, 669 }); // for who comes back after a long time
            Write(welcome, { 0, 40, welcome.width, 110 }, u"Good to see you again!",
                { .height = 44, .weight = 2, .top = 0xFFFFFFFF, .bottom = kGold, .edge = 0xFF000000 });
            // The folder comes before the files in it, and the table, which names Dawn.nif, comes
            // last: it is written only if all before it went well.
            return platform::MakeFolders(u"NGImg/Front") && SaveDds(u"NGImg/Front/Dawn.dds", login) &&
                   SaveTga(u"DUI/Image/image_1024x768_background_004.tga", Cut(land, { 171, 0, 1195, 768 })) &&
                   SaveTga(u"LANG/eng/DUI/Image/image_588x570_welcome_eng.tga", welcome) && SaveDressingRoom(land) &&
                   SaveDds(u"NGImg/Dark_BG.dds", Shade()) && SaveObject(u"NGImg\\Front\\Dawn.nif", root) &&
                   SaveFrontModels();
        }
        DEMO_PART(Backdrop, WriteBackdrop);
    }
}
