/*
 * Writes the item tables for mounts, hats, coats, masks, a key and earrings, and registers their
 * names. A Garment holds what differs from one thing to the next, while Columns and OwnColumns say
 * at which column of a table each value goes. RowOf and OwnRowOf join the two into rows for the
 * item table and for the one under LANG, and WriteGarments or WriteMounts save both. The key and
 * the earrings have a single table each and are laid out by hand. Garments, mounts and the key
 * must all stand in kCollected.
 */
#include "demo/world/Wardrobe.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ClothesIcons.h"
#include "demo/interface/ItemArt.h"
#include "demo/texts/DemoText.h"
#include "demo/world/Barrow.h"
#include "demo/world/Collections.h"
#include "demo/world/Fair.h"
#include "demo/world/SmithThings.h"

#include <algorithm>

namespace demo
{
    // Each name is filed under the number of the thing itself, so the rows of the item tables
    // write that number twice: in column 1 as the thing and in column 3 as its name.
    DEMO_TEXTS(WardrobeNames, { 6, kWolfMount, u"Grey wolf" }, { 6, kFoxMount, u"Red fox" },
        { 6, kStrawHat, u"Straw hat" }, { 6, kFeatherHat, u"Feathered hat" }, { 6, kFestiveCoat, u"Festive coat" },
        { 6, kGreenCloak, u"Green cloak" }, { 6, kFoxMask, u"Fox mask" }, { 6, kSpectacles, u"Spectacles" },
        { 6, kBarrowKey, u"Key of the barrow" }, { 6, kEarrings, u"Silver earrings" });

    namespace
    {
        // Where the columns stand that the tables of worn things have in common; in the edition's own table, too.
        struct Columns
        {
            // Columns count from 1, so a price of 0 can mean that the table has no such column.
            int32_t count, quality, collection, trade, price, level;
            std::initializer_list<int32_t> empty, none; // texts
        };
        struct Garment
        {
            int32_t unique, icon, price;
            const char16_t *quality = u"NORMAL", *grade = u"NULL", *model = u"";
        };

        constexpr int32_t kName = 3, kShort = 4, kSheet = 5, kIcon = 6;
        const Columns kMounts{ 44, 7, 8, 31, 0, 34, { 2, 38 }, { 9, 10, 27, 40 } };
        const Columns kCaps{ 44, 7, 10, 31, 33, 34, { 2, 9, 36, 38 }, { 11, 12, 27, 40, 44 } };
        const Columns kDresses{ 43, 7, 9, 30, 32, 33, { 2, 8, 36, 37 }, { 10, 11, 26, 39, 43 } };
        const Columns kMasks{ 40, 7, 8, 29, 31, 32, { 2, 34, 36, 37 }, { 9, 10, 25, 39 } };
        constexpr Garment kHats[] = { { kStrawHat, kIconStrawHat, 60, u"NORMAL", u"NULL", u"STRAWHAT" },
            { kFeatherHat, kIconFeatherHat, 900, u"RARE", u"NULL", u"FEATHERHAT" } };
        constexpr Garment kCoats[] = { { kFestiveCoat, kIconFestiveCoat, 400 }, { kGreenCloak, kIconCloak, 250 } };
        constexpr Garment kFaces[] = { { kFoxMask, kIconFoxMask, 120, u"NORMAL", u"B" },
            { kSpectacles, kIconSpectacles, 300, u"NORMAL", u"A" } };

        // The straw hat ends up with 44 columns: its number in 1 and 3, its model in 4, its
        // picture in 5 and 6, its quality in 7, and a 1 in the trade and level columns 31 and 34.
        TableRow RowOf(const Garment& thing, const Columns& columns)
        {
            TableRow row(columns.count);
            row.Fill(columns.empty, u"").Fill(columns.none, u"NULL").Set(1, thing.unique).Set(kName, thing.unique);
            row.Set(kShort, thing.model).Set(kSheet, kItemSheet).Set(kIcon, thing.icon);
            row.Set(columns.quality, thing.quality).Set(columns.trade, 1).Set(columns.level, 1);
            // Mounts have 0 here and so get no price; the straw hat gets 60 in column 33.
            if (columns.price)
                row.Set(columns.price, thing.price);
            return row;
        }

        // The edition's own table also says where in the collection a thing belongs.
        struct OwnColumns
        {
            int32_t count, place;
            std::initializer_list<int32_t> empty, none;
            int32_t trade, level, grade;
        };
        const OwnColumns kOwnClothes{ 34, 7, { 2, 29, 31 }, { 5, 20, 33 }, 24, 27, 0 };
        const OwnColumns kOwnMasks{ 37, 7, { 2, 29, 31, 32 }, { 5, 20, 34, 35, 36 }, 24, 27, 36 };
        const OwnColumns kOwnMounts{ 37, 9, { 2, 31, 32 }, { 5, 21, 34, 35, 36 }, 25, 28, 36 };

        TableRow OwnRowOf(const Garment& thing, const OwnColumns& columns)
        {
            // The search must succeed: found is read without a check, and for a thing that is not
            // in kCollected it would point past the end. A new garment has to be entered there,
            // too.
            const auto* const found = std::ranges::find(kCollected, thing.unique, &Collected::unique);
            TableRow row(columns.count);
            row.Fill(columns.empty, u"").Fill(columns.none, u"NULL").Set(1, thing.unique).Set(3, thing.quality);
            row.Set(4, 1).Set(columns.trade, 1).Set(columns.level, 1);
            // Two neighbouring columns are filled: the place from the collection, then the
            // position in kCollected counted from 0. The third entry there would give 2, in column
            // 8 for clothes and masks and in column 10 for mounts.
            row.Set(columns.place, found->place).Set(columns.place + 1, int32_t(found - std::begin(kCollected)));
            // Column 36 of masks and mounts was first filled with NULL, so the grade has to be set
            // after the fill to replace it.
            if (columns.grade)
                row.Set(columns.grade, thing.grade);
            return row;
        }

        // Both tables are built in one pass, so the things stand in the same order in each. What
        // is handed in as rows comes before them in the item table only; the table under LANG gets
        // the garments alone.
        bool WriteGarments(const char16_t* table, std::span<const Garment> things, const Columns& columns,
            const OwnColumns& ownColumns, std::u16string rows = {})
        {
            std::u16string ownRows;
            for (const Garment& thing : things)
            {
                rows += RowOf(thing, columns).Text();
                ownRows += OwnRowOf(thing, ownColumns).Text();
            }
            return SaveRows(Format(u"Item\\Data\\ItemType%s.ndt", table), Format(u"%d columns", columns.count), rows) &&
                   SaveRows(Format(u"LANG\\eng\\Item\\ItemType%s.ndt", table), Format(u"%d columns", ownColumns.count),
                       ownRows);
        }

        // Mounts do not go through WriteGarments because their rows carry points and a rule, set
        // on top of what RowOf and OwnRowOf give.
        bool WriteMounts()
        {
            constexpr int32_t points = 41;
            constexpr Garment wolf{ kWolfMount, kIconSaddle, 0, u"NORMAL", u"C", u"GREYWOLF" },
                fox{ kFoxMount, kIconFoxSaddle, 0, u"NORMAL", u"B", u"REDFOX" };
            constexpr int32_t rule = 35, ownRule = 29;
            return SaveRows(u"Item\\Data\\ItemTypeRide.ndt", u"44 columns",
                       RowOf(wolf, kMounts).Set(points, kMountPoints).Set(rule, kMountRule).Text() +
                           RowOf(fox, kMounts).Set(points, kMountPoints).Set(rule, kMountRule).Text()) &&
                   SaveRows(u"LANG\\eng\\Item\\ItemTypeRide.ndt", u"37 columns",
                       OwnRowOf(wolf, kOwnMounts).Set(ownRule, kMountRule).Text() +
                           OwnRowOf(fox, kOwnMounts).Set(ownRule, kMountRule).Text()) &&
                   SaveTable(u"CharInfo\\RideKindInfo.ndt",
                       u"// mounts\r\n[RIDETYPE_INFO]\r\nRIDETYPE_WOLF\t1\r\n\r\n[RIDEKIND_INFO]\r\n"
                       u"RIDE_GREYWOLF\t1\tRIDETYPE_WOLF\tKIND_WOLFF1\t1\r\n"
                       u"RIDE_REDFOX\t2\tRIDETYPE_WOLF\tKIND_FOXF1\t1\r\n");
        }
        DEMO_PART(Mounts, WriteMounts);

        bool WriteKeys()
        {
            // As with the garments, place is read unchecked, so the key needs its entry in
            // kCollected.
            const auto* const place = std::ranges::find(kCollected, kBarrowKey, &Collected::unique);
            return SaveRows(u"Item\\Data\\ItemTypeKey.ndt", u"22 columns",
                TableRow(22)
                    .Fill({ 2, 5, 22 }, u"")
                    .Fill({ 10, 11, 17, 18, 20 }, u"NULL")
                    .Set(1, kBarrowKey)
                    .Set(3, kBarrowKey)
                    .Set(4, u"ALL")
                    .Set(6, kItemSheet)
                    .Set(7, kIconKey)
                    .Set(8, u"NORMAL")
                    .Set(9, 1)
                    .Set(12, place->place)
                    .Set(13, int32_t(place - std::begin(kCollected)))
                    .Set(14, 1)
                    .Set(15, 1)
                    .Set(16, kBarrowMapNumber)
                    .Set(19, 3)
                    .Set(21, 1)
                    .Text());
        }

        bool WriteJewels()
        {
            return SaveRows(u"Item\\Data\\ItemTypeAccessories.ndt", u"55 columns",
                TableRow(55)
                    .Fill({ 2, 5, 46, 47, 48 }, u"")
                    .Fill({ 42, 50 }, u"NULL")
                    .Set(1, kEarrings)
                    .Set(3, kEarrings)
                    .Set(4, u"EARRING")
                    .Set(6, kItemSheet)
                    .Set(7, kIconEarrings)
                    .Set(8, u"NORMAL")
                    .Set(10, kEarringPoints)
                    .Set(11, -1)
                    .Set(12, -1)
                    .Set(32, 1)
                    .Set(34, 350)
                    .Set(35, 1)
                    .Set(39, 60)
                    .Text());
        }

        DEMO_PART(Wardrobe,
            []
            {
                // Costume rows are put ahead of the hats and the coats; the masks have none. The
                // chain stops at the first table that can't be saved, and the whole part then
                // counts as failed.
                return WriteGarments(u"Cap", kHats, kCaps, kOwnClothes, CostumeRows(true)) &&
                       WriteGarments(u"Dress", kCoats, kDresses, kOwnClothes, CostumeRows(false)) &&
                       WriteGarments(u"Decoration", kFaces, kMasks, kOwnMasks) && WriteKeys() && WriteJewels();
            });
    }
}
