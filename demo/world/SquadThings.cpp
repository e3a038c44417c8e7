// What mercenaries cost and become, the books that teach them, the stones that make their magics stronger.
#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/interface/ItemArt.h"
#include "demo/world/Fighting.h"
#include "demo/world/Grades.h"
#include "demo/world/SmithThings.h"
#include "demo/world/TravelLetter.h"

namespace demo
{
    namespace
    {
        // A book's item number is kFirstBook plus the number of its skill, so skill 3 is taught by
        // item 353. Skill numbers have to stay below 11, as 361 is already the first of the trade
        // goods.
        constexpr int32_t kNamePaper = 341, kFirstBook = 350; // items

        // Writes one row of fifteen columns for each grade. Grades are linked by their codes: a
        // row names its own code as the family and the code of the following grade as next. The
        // cost and the items needed are the same for all grades.
        bool WriteMercenaries()
        {
            constexpr int32_t kCost = 100;
            std::u16string rows;
            for (const auto& [kind, code, nextKind, next] : kMercenaryGrades)
                rows += Format(u"%s\t1\t1\t0\t%d\t%d\t1\t0\t%d\t0\t%s\t%s\tNULL\tNULL\tNULL\r\n", code, kGradeItem,
                    kGradeItems, kCost, code, next);
            return SaveRows(u"LANG\\eng\\CharInfo\\OneLevelSolInfo.ndt",
                u"kind\tlevel\temploy\t-\titem\titems\t-\t-\tcost\t-\tfamily\tnext\t-\t-\t-", rows);
        }
        DEMO_PART(Mercenaries, WriteMercenaries);

        // Columns count from 1, and the item's number goes into both 1 and 3. Columns 2, 5, 16 and
        // 17 are written empty rather than left out, since the place in the row is all that tells
        // one column from another.
        std::u16string StoneRow(int32_t unique, int32_t icon, const char16_t* use)
        {
            return TableRow(18)
                .Fill({ 2, 5, 16, 17 }, u"")
                .Set(18, u"NULL")
                .Set(1, unique)
                .Set(3, unique)
                .Set(4, u"ALL")
                .Set(6, kItemSheet)
                .Set(7, icon)
                .Set(8, u"NORMAL")
                .Set(10, use)
                .Set(12, 1)
                .Set(13, 1)
                .Set(14, 50)
                .Text();
        }

        // Gives back the row itself and not its text, so that WriteBooks can go on setting what
        // differs between the books and then calls Text(). The fills come first because a later
        // Set replaces them: the torn pages put a use into columns 11 and 12, which hold NULL
        // here.
        TableRow BookRow(int32_t unique)
        {
            return TableRow(50)
                .Fill({ 2, 5, 47, 50 }, u"")
                .Fill({ 11, 12, 13, 20, 23, 30, 31, 32, 33, 34, 35, 36, 37, 41 }, u"NULL")
                .Set(1, unique)
                .Set(3, unique)
                .Set(4, u"ALL")
                .Set(6, kItemSheet)
                .Set(7, kIconBook)
                .Set(8, u"NORMAL")
                .Set(10, 1);
        }

        // All papers share one icon and differ only in what using them does. The use stands in
        // column 10; the detail in column 11 tells papers with the same use apart, such as the
        // three with USE_CHANGECHAR, and stays NULL where the use says enough.
        std::u16string PaperRow(int32_t unique, const char16_t* use, const char16_t* detail = u"NULL")
        {
            return TableRow(40)
                .Fill({ 2, 5, 33, 34 }, u"")
                .Set(12, u"NULL")
                .Set(1, unique)
                .Set(3, unique)
                .Set(4, u"ALL")
                .Set(6, kItemSheet)
                .Set(7, kIconTicket)
                .Set(8, u"NORMAL")
                .Set(10, use)
                .Set(11, detail)
                .Set(17, 1)
                .Fill({ 19, 20 }, u"1") // outside battles
                .Set(22, 1)
                .Set(30, 300)
                .Text();
        }

        // Collects the rows of books and skill costs in one pass over the skills, then saves five
        // tables. The saves are chained with &&, so the first that fails ends the work and the
        // tables after it are not written.
        bool WriteBooks()
        {
            std::u16string books, costs;
            for (const Skill& skill : GetSkills())
            {
                // The first six characters of the magic's key give way to SKILL_, so a key
                // ABCDE_BOLT would become SKILL_BOLT. A key shorter than six characters makes
                // substr throw.
                const std::u16string code = u"SKILL_" + std::u16string(skill.magic.key).substr(6);
                books += BookRow(kFirstBook + skill.number)
                             .Set(9, 1)
                             .Set(22, code.c_str())
                             .Set(26, 10) // up to this level
                             .Set(29, 1)
                             .Set(44, 900)
                             .Text();
                // The cost row uses the same code as column 22 of the book, so both tables speak
                // of the same skill.
                costs += Format(u"%s\t0\t0\t%d\t1\t0\r\n", code, kMagicStone);
            }
            constexpr int32_t forOthers = 39; // the bookseller takes it
            // Neither this book nor the next teaches a skill: column 22 is not set, and forOthers
            // is. This one also replaces the NULL of columns 11 and 12 with a use of its own.
            books += BookRow(kTornPages)
                         .Set(11, u"USE_ADDCRAFTEXPBOOK")
                         .Set(12, u"ADDCRAFTEXPBOOK_SMALL")
                         .Set(forOthers, 1)
                         .Set(44, 10)
                         .Text();
            books += BookRow(kCraftsmansBook).Set(forOthers, 1).Set(44, 150).Text();
            return SaveRows(u"Item\\Data\\ItemTypeBook.ndt", u"50 columns", books) &&
                   SaveRows(u"Item\\Data\\ItemTypeScroll.ndt", u"40 columns",
                       PaperRow(kNamePaper, u"USE_CHANGESOLNAME") + PaperRow(kTravelLetter, u"USE_ACCOUNTSOLTRANS") +
                           PaperRow(kHonourLetter, u"USE_HERONEXTGRADE", u"HERONEXTGRADE_120") +
                           PaperRow(kBagTicket, u"DLG_EXTRAINVEN") +
                           PaperRow(kTradeTicket, u"USE_CHANGECHAR", u"CHANGECHAR_JOB") +
                           PaperRow(kLooksTicket, u"USE_CHANGECHAR", u"CHANGECHAR_SHAPE") +
                           PaperRow(kFamilyTicket, u"USE_CHANGECHAR", u"CHANGECHAR_TRIBE")) &&
                   SaveRows(u"Item\\Data\\ItemTypeStone.ndt", u"18 columns",
                       StoneRow(kMagicStone, kIconSilver, u"DLG_SPECIALSTRENGTH") +
                           StoneRow(kStonePiece, kIconIron, u"DLG_KZSTONEPIECE")) &&
                   SaveTable(u"LANG\\eng\\MagicStoneInfo.ndt",
                       u"// what levels of a skill cost\r\n[SKILL_LIST]\r\n" + costs) &&
                   SaveTable(u"LANG\\eng\\CharScrollData.ndt",
                       Format(u"// scrolls\r\n[TimerFuncData]\r\n[InitSkillPoint]\r\n%d\tstone\t1\r\n", kMagicStone));
        }
        DEMO_PART(SquadThings, WriteBooks);
    }
}
