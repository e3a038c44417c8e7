/*
 * Keeps the looks of the people in one table and makes three things from it: a model for each
 * entry with a look of its own, a small preset for each that borrows a body, and the list of faces
 * with their places on picture sheets. WritePeople walks the table to write the files. LookOf
 * follows a borrowed body back to its look, and MakeFaces relies on it, so that a borrower gets
 * the face of the body it wears. GetFaces builds the list once and then hands out the same one.
 * The code of an entry ties all this together, as file name and as key.
 */
#include "demo/world/People.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "demo/DemoPart.h"
#include "demo/models/DemoModels.h"
#include "demo/world/Heroes.h"
#include "platform/File.h"

#include <algorithm>

namespace demo
{
    namespace
    {
        using L = FigureLook;
        // An entry either sets its look, or leaves it empty and names at its end the entry whose
        // body it wears, after the scale: BOY is LAD at 0.68. That body must be the code of an
        // entry with a look of its own, since only those get a model. Keep the codes unique, as
        // searches stop at the first match. The order matters too, because the faces are placed on
        // their sheets in it.
        constexpr Figure kFigures[] = {
            { "VILLAGER",
                { .tunic = 0x7A5A34, .trim = 0xC9B184, .trousers = 0x4C4A3E, .hair = 0x3A2A1E, .beard = true } },
            { "VILLAGER2", { .tunic = 0x5F7A3E,
                               .trim = 0xD8CFA0,
                               .trousers = 0x6B4F36,
                               .leather = 0x4A3020,
                               .hair = 0xB98A4A,
                               .hat = 0xCDB06A,
                               .beard = true } },
            { "WOMAN", { .tunic = 0x8E3F4A,
                           .trim = 0xEBD9B4,
                           .trousers = 0x5A4636,
                           .hair = 0x6A3A1C,
                           .hem = 10,
                           .hairCut = L::Braid } },
            { "WOMAN2", { .tunic = 0x3F6A7A,
                            .trim = 0xF0E6CC,
                            .trousers = 0x5A4636,
                            .hair = 0xD2A65A,
                            .hat = 0xE6DCC2,
                            .hem = 12,
                            .brim = 6,
                            .hairCut = L::Braid } },
            { "GUARD", { .tunic = 0x8A2E26,
                           .trim = 0xD9B45A,
                           .trousers = 0x3B3A40,
                           .leather = 0x3C2A1E,
                           .hair = 0x2E241E,
                           .hat = 0x9AA2AA,
                           .weapon = L::Spear,
                           .brim = 5.6f } },
            { "SWORDMAN1", { .tunic = 0x5A6470,
                               .trim = 0xC8CCD0,
                               .trousers = 0x3E3A44,
                               .hair = 0x9A5A2A,
                               .hat = 0x9AA2AA,
                               .weapon = L::Sword,
                               .brim = 5.6f,
                               .beard = true } },
            { "SPEARMAN1",
                { .tunic = 0x3E6B4A, .trim = 0xD8C890, .trousers = 0x4A4034, .hair = 0x2A201A, .weapon = L::Spear } },
            { "ARCHER1", { .tunic = 0x6B7A34,
                             .trim = 0xE8DCA8,
                             .trousers = 0x5A4A38,
                             .hair = 0xC87A3A,
                             .hat = 0x4A5A2A,
                             .weapon = L::Bow,
                             .hairCut = L::Braid } },
            { "MONK1", { .tunic = 0xC08A3A,
                           .trim = 0x7A3A22,
                           .trousers = 0x7A5A34,
                           .hair = 0x2A201A,
                           .weapon = L::Staff,
                           .hem = 9,
                           .beard = true } },
            { "BANDITF1", { .tunic = 0x3E3A34,
                              .trim = 0x6A5A40,
                              .trousers = 0x2E2A26,
                              .leather = 0x4A3422,
                              .hair = 0x1E1A18,
                              .hat = 0x4A4238,
                              .weapon = L::Sword,
                              .brim = 3.5f,
                              .beard = true } },
            { "LIVERY", { .tunic = 0x8A2E26,
                            .trim = 0xE6CC8A,
                            .trousers = 0x2C2F3A,
                            .hair = 0x2A201A,
                            .hat = 0xD9B45A,
                            .weapon = L::Spear,
                            .brim = 5.6f } },
            { "PILGRIM", { .tunic = 0x6A5640,
                             .trim = 0xB8A888,
                             .trousers = 0x4A4034,
                             .hair = 0x2A201A,
                             .hat = 0x5A4836,
                             .hem = 14,
                             .brim = 8 } },
            { "FAIRKNIGHT", { .tunic = 0x3A5FA8,
                                .trim = 0xF0E0A0,
                                .trousers = 0xD8D8E0,
                                .hair = 0x2A201A,
                                .hat = 0xC8CCD0,
                                .weapon = L::Spear,
                                .hem = 6 } },
            { "MUMMER", { .tunic = 0xB8408A,
                            .trim = 0xE8D040,
                            .trousers = 0x2E8A5A,
                            .hair = 0xC87A3A,
                            .hat = 0xE8D040,
                            .hairCut = L::Braid } },
            { "NIGHTWATCH", { .tunic = 0x24283A,
                                .trim = 0x6A7088,
                                .trousers = 0x1C1E28,
                                .hair = 0x2A201A,
                                .hat = 0x24283A,
                                .weapon = L::Spear,
                                .hem = 12,
                                .brim = 7 } },
            { "CHOCOAKONG", { .tunic = 0xD06A8A,
                                .trim = 0xF8E0C8,
                                .trousers = 0x6A3A4A,
                                .hair = 0x8A5A2A,
                                .hat = 0xF8E0C8,
                                .hem = 8,
                                .brim = 6 } },
            { "BARROWKING", { .tunic = 0x5A6A66,
                                .trim = 0xD9B45A,
                                .trousers = 0x3A403E,
                                .leather = 0x4A3E2A,
                                .hair = 0xD8DCDC,
                                .hat = 0xD9B45A,
                                .weapon = L::Sword,
                                .hem = 13,
                                .brim = 3.5f,
                                .beard = true } },
            { "VULCANUS", { .tunic = 0x4A4038,
                              .trim = 0x8A5A30,
                              .trousers = 0x2E2A28,
                              .leather = 0x6E4524,
                              .hair = 0x1E1A18,
                              .hem = 14,
                              .beard = true } },
            { "REGINN", { .tunic = 0x6A5638,
                            .trim = 0xB8763A,
                            .trousers = 0x3E3A34,
                            .leather = 0x6E4524,
                            .hair = 0xA8502A,
                            .hem = 11,
                            .hairCut = L::Braid } },
            { "SHOPKEEPER", { .tunic = 0x6A4A7A,
                                .trim = 0xF0D890,
                                .trousers = 0x4A3A4C,
                                .hair = 0x8A3A1C,
                                .hem = 11,
                                .hairCut = L::Braid } },
            { "ALBERT", { .tunic = 0x3E5A6A,
                            .trim = 0xC9B184,
                            .trousers = 0x4C4A3E,
                            .hair = 0xC8C4B8,
                            .hat = 0xCDB06A,
                            .brim = 6,
                            .beard = true } },
            { "ROBERT", { .tunic = 0x7A5A2E,
                            .trim = 0x2E4A5A,
                            .trousers = 0x4A3A2C,
                            .leather = 0x4A2E1C,
                            .hair = 0x5A3A22,
                            .hat = 0x3E4A2E,
                            .brim = 5 } },
            { "METIOS", { .tunic = 0x2E5A5E,
                            .trim = 0xE0B050,
                            .trousers = 0x3A3228,
                            .hair = 0x9A948A,
                            .hat = 0x7A2E3A,
                            .brim = 7,
                            .beard = true } },
            { "BUTLER", { .tunic = 0x2C2F3A,
                            .trim = 0xE6E2D4,
                            .trousers = 0x23242B,
                            .leather = 0x2A2320,
                            .hair = 0x9A948A,
                            .hem = 20 } },
            { "FURNITURE", {}, 1, "MONK1" },
            { "GUNNER1", { .tunic = 0x3A4A6A,
                             .trim = 0xC8A860,
                             .trousers = 0x4A3A2C,
                             .hair = 0x6A4A2A,
                             .hat = 0x2E2A34,
                             .weapon = L::Musket,
                             .hem = 12,
                             .brim = 8,
                             .beard = true } },
            { "EMBERSWD", { .tunic = 0xA8402A,
                              .trim = 0xF0C060,
                              .trousers = 0x3A2A26,
                              .hair = 0x1E1814,
                              .skin = 0xB97F57,
                              .weapon = L::Sword } },
            { "EMBERGUN", { .tunic = 0x7A2E22,
                              .trim = 0xF0A040,
                              .trousers = 0x4A3226,
                              .hair = 0xB8482A,
                              .weapon = L::Musket,
                              .hairCut = L::Knot } },
            { "FROSTSPR", { .tunic = 0x4A7AA8,
                              .trim = 0xE8F0F8,
                              .trousers = 0x3A4456,
                              .hair = 0xD8DCE0,
                              .weapon = L::Spear,
                              .beard = true } },
            { "FROSTBOW", { .tunic = 0x7AA0B8,
                              .trim = 0xF0F4F8,
                              .trousers = 0x4A5466,
                              .hair = 0xE8D8A8,
                              .weapon = L::Bow,
                              .hairCut = L::Loose } },
            { "DAWNSTF", { .tunic = 0xE0B848,
                             .trim = 0xF8F0D8,
                             .trousers = 0x8A6A3A,
                             .hair = 0x4A2E1C,
                             .weapon = L::Staff,
                             .hem = 9,
                             .hairCut = L::Braid } },
            { "DAWNSWD", { .tunic = 0xD89048,
                             .trim = 0xF8E8C0,
                             .trousers = 0x5A4A3A,
                             .hair = 0x8A6A4A,
                             .hat = 0xE0C060,
                             .weapon = L::Sword,
                             .brim = 5 } },
            { "ARTISAN01", {}, 1, "VILLAGER2" },
            { "ARTISAN02", {}, 1, "REGINN" },
            { "CHEF01", {}, 1, "WOMAN2" },
            { "SWEEPER02", {}, 1, "VILLAGER" },
            { "STEWARD01", {}, 1, "BUTLER" },
            { "ALFREDO", {}, 1, "METIOS" },
            { "CAITSITH", {}, 0.94f, "SHOPKEEPER" },
            { "SOTHEBY", {}, 1, "SHOPKEEPER" },
            { "ALMONER", {}, 1, "MONK1" },
            { "MEDICI", {}, 1, "SHOPKEEPER" },
            { "POINTLEE", {}, 1, "METIOS" },
            { "LOASHOP", {}, 1, "SHOPKEEPER" },
            { "KZGODDESS", {}, 1.02f, "WOMAN2" },
            { "AHAMMAD", {}, 1.03f, "VILLAGER2" },
            { "RICHCAT", {}, 1, "SHOPKEEPER" },
            { "HALPUMPKIN1", {}, 1, "VILLAGER2" },
            { "WANTEDBOARD", {}, 1.05f, "GUARD" },
            { "HARWARD", {}, 1, "METIOS" },
            { "MAXIMUS", {}, 1, "METIOS" },
            { "CAESAR", {}, 1, "BUTLER" },
            { "JARPORTAL", {}, 1, "ROBERT" },
            { "HEROWSWD1", {}, 1, "WOMAN" },
            { "HEROWSWD2", {}, 1, "WOMAN2" },
            { "LAD", { .tunic = 0x5F7A3E,
                         .trim = 0xD8CFA0,
                         .trousers = 0x6B4F36,
                         .leather = 0x4A3020,
                         .hair = 0xB98A4A,
                         .hat = 0xCDB06A } },
            { "BOY", {}, 0.68f, "LAD" },
            { "GIRL", {}, 0.64f, "WOMAN" },
        };

        // Goes through the whole table even after a failure, and returns true only if the folder
        // and every file were written.
        bool WritePeople()
        {
            constexpr int32_t kPicture = 512;
            // The presets are written straight into this folder, so it has to be there before the
            // loop.
            bool good = platform::MakeFolders(u"NChar3D\\Preset");
            for (const Figure& figure : kFigures)
            {
                const std::string folder = Format("NChar3D\\Char\\%s", figure.code);
                // The call stands before the && so that it still runs when an earlier one failed.
                // Turned round, the first failure would stop all later figures from being written.
                if (!figure.body)
                    good = WriteFigure(ToUtf16(folder), figure.code, figure.look, kPicture) && good;
                // A borrower gets no model, only a file that names one: BOY gives
                // NChar3D\Preset\BOY.xml with the model LAD and the scale 0.68. The model's name
                // is the code of the other entry, which is also the folder that entry was written
                // to.
                if (figure.body)
                    good =
                        platform::WriteFile(ToUtf16(Format("NChar3D\\Preset\\%s.xml", figure.code)),
                            Format("<Preset><Appearance><Model>%s</Model><Scale>%g</Scale></Appearance></Preset>\r\n",
                                figure.body, double(figure.scale))) &&
                        good;
            }
            return good;
        }
        DEMO_PART(People, WritePeople);
    }

    // A view of the table itself, not a copy; it stays good for as long as the program runs.
    std::span<const Figure> GetFigures() { return kFigures; }

    // Finds the look for a code, following the body if there is one: SOTHEBY leads to SHOPKEEPER
    // and ends there, because that entry has no body. Two entries that named each other would
    // never end, so a body must lead to an entry with its own look. A code that is not in the
    // table gives the default look and no error, so a misspelt one shows up only in the picture.
    static FigureLook LookOf(std::string_view code)
    {
        const auto figure = std::ranges::find(kFigures, code, &Figure::code);
        return figure == std::end(kFigures) ? FigureLook() : figure->body ? LookOf(figure->body) : figure->look;
    }

    // Fills sheet 0 with the heroes and the sheets from 1 on with everyone else. In each face the
    // last two values are the sheet and the place on it. The heroes have to go in first, because
    // add looks through the list to see which codes are taken.
    static std::vector<Face> MakeFaces()
    {
        // A sheet holds 20 faces, and a place counts along the rows: row * 4 + column. Row 2,
        // column 1 is place 9.
        constexpr int32_t columns = 4, rows = 5, sheet = columns * rows;
        std::vector<Face> faces;
        // Kinds of one gender get the same place, so they share a picture. The genders count from
        // 1: gender 1 starts at place 0 and gender 2 at place 4.
        for (const Kind& kind : GetHeroKinds()) // a row for each body
            faces.push_back({ ToUtf8(kind.code), GetHelmetedHero(kind.gender), 0, 0, columns * (kind.gender - 1) });
        // HEROWSWD1 starts at place 8 and HEROWSWD2 at place 12, under the two rows of the heroes.
        // Both are in the table as well, and having them here first keeps them from getting a
        // second face below.
        for (const int32_t row : { 2, 3 })
            faces.push_back(
                { Format("HEROWSWD%d", row - 1), LookOf(Format("HEROWSWD%d", row - 1)), 0, 0, row * columns });

        // Counts only the faces that add takes in. The heroes are left out, so the first face
        // after them starts sheet 1.
        int32_t count = 0;
        // Gives a face the next free place, unless its code is already listed. The first call for
        // a code therefore settles its look, its fur and its place, and later calls for it change
        // nothing and use up no place.
        const auto add = [&](std::string_view code, const FigureLook& look, uint32_t fur)
        {
            if (std::ranges::find(faces, code, &Face::code) != faces.end())
                return;
            // The running number goes down the columns while the stored place counts along the
            // rows, so it is turned round: number 1 becomes 1 % 5 * 4 + 1 / 5 = 4, right under
            // place 0, and number 7 becomes 2 * 4 + 1 = 9.
            const int32_t place = count % sheet; // column by column, so that the first ones have small pictures
            // The count goes up only here, after place was worked out from its old value. With 20
            // faces in, the next one gets sheet 1 + 20 / 20 = 2 and place 0.
            faces.push_back(
                { std::string(code), look, fur, 1 + count++ / sheet, place % rows * columns + place / rows });
        };
        // One code for each row: taken in one after the other, these five fill the first column of
        // sheet 1, at places 0, 4, 8, 12 and 16. A sixth would begin the next column.
        for (const char* const code : { "SWORDMAN1", "SPEARMAN1", "ARCHER1", "GUNNER1", "MONK1" })
            add(code, LookOf(code), 0);
        // These two are not in the table, so they come with an empty look and a fur colour. The
        // people pass 0 for the fur.
        add("FOXF1", {}, 0xC8682E);
        add("WOLFF1", {}, 0x7C808A);
        // Entries that borrow a body get a face too, as LookOf finds the look for them. Codes
        // taken in above are met again here and skipped. A new entry at the end of the table takes
        // the next free place, while one put in further up moves the faces after it.
        for (const Figure& figure : kFigures)
            add(figure.code, LookOf(figure.code), 0);
        return faces;
    }

    const std::vector<Face>& GetFaces()
    {
        // Built at the first call and kept until the program ends, so callers may hold on to the
        // reference. The language makes sure that this happens once, even if several threads call
        // at the same time.
        static const std::vector<Face> faces = MakeFaces();
        return faces;
    }
}
