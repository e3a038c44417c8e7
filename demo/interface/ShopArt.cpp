/*
 * Paints what the shop shows: goods, ribbons, a purse, the number pad and two small grounds. The
 * goods are the ordinary item icons, drawn once on their sheet and enlarged from there into framed
 * cells. The layout of each sheet is fixed by the numbers here, so cells, columns and the order of
 * pictures must stay in step with whoever reads them. WriteShopArt saves it all and reports
 * whether everything was written.
 */
#include "demo/interface/ShopArt.h"

#include "demo/Dds.h"
#include "demo/DemoPart.h"
#include "demo/interface/ItemIcon.h"
#include "demo/interface/Lettering.h"
#include "demo/interface/Palette.h"

#include <algorithm>
#include <cmath>

using platform::Image;

namespace demo
{
    namespace
    {
        constexpr Size kCell = { 133, 98 };
        constexpr int32_t kColumns = 3;

        // An icon on the sheet of items, twice as large, with soft edges.
        void DrawLarge(Image& picture, Rect area, const Image& icons, int32_t icon)
        {
            // Icons are 40 wide and stand ten in a row: number 23 starts at 120, 80.
            const int32_t left = icon % 10 * 40, top = icon / 10 * 40;
            const auto at = [&](int32_t x, int32_t y) -> const uint8_t*
            {
                // Held within this icon, or the blend at its edges would take in pixels of its
                // neighbours on the sheet.
                const int32_t row = top + std::clamp(y, 0, 39), column = left + std::clamp(x, 0, 39);
                return &icons.pixels[size_t(row * icons.width + column) * 4];
            };
            Draw(picture, area,
                [&](float px, float py) -> Color
                {
                    // The half pixels line up the centres of both pictures: px 3 falls right on
                    // column 1, while px 4 lies halfway between 1 and 2. At the left edge x can be
                    // negative, so it has to be rounded down with floor; a plain cast would give 0
                    // and no longer match the fraction.
                    const float x = px / 2 - 0.5f, y = py / 2 - 0.5f, fx = x - std::floor(x), fy = y - std::floor(y);
                    const int32_t ix = int32_t(std::floor(x)), iy = int32_t(std::floor(y));
                    float sum[4] = {};
                    for (int32_t corner = 0; corner < 4; corner++)
                    {
                        // The lowest bit of the corner chooses left or right, the next one upper
                        // or lower. The four parts add up to 1.
                        const uint8_t* const pixel = at(ix + corner % 2, iy + corner / 2);
                        const float part = (corner % 2 ? fx : 1 - fx) * (corner / 2 ? fy : 1 - fy);
                        // Colours are weighted by their alpha, so that clear pixels don't darken
                        // the edge. Halfway between opaque red and a clear pixel, red adds up to
                        // 32512.5 and alpha to 127.5; divided again, that is still red 255, at
                        // half the opacity.
                        for (int32_t channel = 0; channel < 3; channel++)
                            sum[channel] += part * float(pixel[channel]) * float(pixel[3]);
                        sum[3] += part * float(pixel[3]);
                    }
                    // Next to nothing is seen here, and the division below needs an alpha that
                    // isn't zero.
                    if (sum[3] < 1)
                        return 0;
                    const auto channel = [&](int32_t i) { return uint32_t(std::lround(sum[i] / sum[3])); };
                    // The sheet's bytes are red, green, blue, alpha; a Color has alpha on top and
                    // blue at the bottom.
                    return uint32_t(std::lround(sum[3])) << 24 | channel(0) << 16 | channel(1) << 8 | channel(2);
                });
        }

        Image Goods()
        {
            // The place in this list is the place on the sheet, counted along the rows, so a new
            // order would give goods other pictures.
            static constexpr int32_t icons[kShopPictures] = { kIconLargePotion, kIconSalve, kIconBread,
                kIconKnightSword, kIconMusket, kIconJerkin, kIconWhetstone, kIconMendingKit, kIconPack, kIconChest,
                kIconBed, kIconLantern, kIconPlant, kIconTicket, kIconTools };
            const Image sheet = DrawItemIcons();
            // Rows are rounded up: 15 pictures need 5 of them, a sixteenth would open another.
            Image picture(kColumns * kCell.width, (kShopPictures + kColumns - 1) / kColumns * kCell.height);
            for (int32_t i = 0; i < kShopPictures; i++)
            {
                const int32_t x = i % kColumns * kCell.width, y = i / kColumns * kCell.height;
                DrawBox(picture, { x, y, x + kCell.width, y + kCell.height },
                    { 5, 0xFF3A4763, 0xFF1F2738, kBrass, 1, Fade(0xFFFFFFFF, 0.2f) });
                // The shadow goes down before the icon that stands on it. The icon is 80 wide,
                // twice its 40, and sits in the middle of the cell.
                DrawDisc(picture, { x + 30, y + 74, x + 103, y + 90 }, 0xFF161B27, 0xFF1F2738);
                DrawLarge(picture, { x + 26, y + 6, x + 106, y + 86 }, sheet, icons[i]);
            }
            return picture;
        }

        Image Ribbons()
        {
            constexpr struct
            {
                const char16_t* word;
                Color top, bottom;
            } marks[] = { { u"NEW", 0xFF67A85A, 0xFF3D6E36 }, { u"HOT", 0xFFD0564A, 0xFF8E342B },
                { u"TOP", 0xFFD9A441, 0xFF8F6420 } };
            // Three cells of 40 by 55, of which the ribbons fill the upper 40 rows; the rest stays
            // clear.
            Image picture(120, 55);
            for (int32_t i = 0; i < 3; i++)
            {
                const int32_t x = i * 40;
                Draw(picture, { x, 0, x + 40, 40 },
                    [&](float px, float py) -> Color
                    {
                        // A notch cut into the lower end, from row 30 on and wider with each row:
                        // at 38 everything closer than 8 to the middle is gone.
                        const bool notch = py > 30 && std::abs(px - 20) < py - 30;
                        return px < 3 || px > 37 || notch ? Color(0) : Mix(marks[i].top, marks[i].bottom, py / 40);
                    });
                Write(picture, { x, 5, x + 40, 27 }, marks[i].word,
                    { .height = 13, .weight = 1, .top = 0xFFFFF3CF, .bottom = 0xFFFFE7A0 });
            }
            return picture;
        }

        // Gold that is for sale has a purse among the icons.
        Image Purse()
        {
            // The sheet has room for ten by twelve icons of 40, and only this one is drawn on it.
            constexpr int32_t cell = 114;
            Image sheet(400, 480);
            const Icon purse(sheet, cell);
            purse.Box({ 8, 14, 32, 36 }, kLeather, kDarkLeather, 9);
            purse.Line({ 13, 14 }, { 27, 14 }, 3, kBrass);
            purse.Box({ 14, 6, 26, 13 }, kDarkLeather, kLeather, 3);
            // The coins come last, since they lie over the lower edge of the purse.
            for (const Point& coin : { Point{ 4, 27 }, Point{ 14, 29 }, Point{ 24, 27 } })
                purse.Disc({ coin.x, coin.y, coin.x + 11, coin.y + 9 }, kBright, kBrass);
            return sheet;
        }

        bool SaveNumberPad()
        {
            constexpr int32_t side = 51;
            bool good = true;
            for (char16_t digit = u'0'; digit <= u'9'; digit++)
            {
                Image keys(4 * side, side); // as it is, pressed, under the mouse, asleep
                for (int32_t look = 0; look < 4; look++)
                {
                    const Rect key{ look * side, 0, (look + 1) * side, side };
                    DrawBox(keys, key, { 5, look == 2 ? 0xFF4A5878 : kSteel, kNight, kBrass, look == 1 ? 2.f : 1.f });
                    // One letter without a zero behind it, so its length is passed along.
                    Write(keys, key, { &digit, 1 }, { .height = 24, .top = 0xFFFFFFFF, .bottom = kGold });
                }
                // Saving stands before the old result, because the other way round one failure
                // would skip all the keys after it.
                good =
                    SaveTga(std::u16string(u"LANG/eng/DUI/Button/ItemShopPassWord_") + digit + u"_51X51.tga", keys) &&
                    good;
            }
            Image pad(kNumberPadArt.width, kNumberPadArt.height);
            DrawWindow(pad, { 0, 0, pad.width, pad.height }, 27, 0xFF3D485C);
            // The same pad goes out under two names, but only if all the keys were written.
            return good && SaveTga(kNumberPadArt.file, pad) &&
                   SaveTga(u"DUI/Interface/ItemShopNumPad_235X365_Check.tga", pad);
        }

        bool WriteShopArt()
        {
            Image strip(24, 24);
            DrawBox(strip, { 0, 0, 24, 24 }, { 3, 0xFF141821, 0xFF1B202A, Fade(kBrass, 0.5f), 1 });
            Image agreed(kAgreedArt.width, kAgreedArt.height);
            const Rect all{ 0, 0, agreed.width, agreed.height };
            DrawBox(agreed, all, { 4, 0xFF3F7A46, 0xFF285030, 0xFF9FD08A, 1 });
            Write(agreed, all, u"Has agreed",
                { .face = u"NanumGothic", .height = 12, .weight = 700, .top = 0xFFFFFFFF, .bottom = 0xFFE0F4D8 });
            // Stops at the first file that fails, so the later ones are then not written; the
            // number pad is the last.
            return SaveTga(kAgreedArt.file, agreed) && SaveTga(u"LANG/eng/NGImg/ITEMMALL00.tga", Goods()) &&
                   SaveTga(u"DUI/Image/ITEMIMG3_40X40_00_000.tga", Purse()) &&
                   SaveTga(u"NGImg/itemribon_40X55.tga", Ribbons()) && SaveTga(kShopNewsArt.file, strip) &&
                   SaveNumberPad();
        }
        DEMO_PART(ShopArt, WriteShopArt);
    }
}
