/*
 * Turns the riddles, costumes and chest prizes of Fair.h into table rows. The riddles and the
 * games are saved here, each by a function of its own given to DEMO_PART. The costumes' rows are
 * only handed back as text, for the caller to put into its table.
 */
#include "demo/world/Fair.h"

#include "demo/DemoPart.h"
#include "demo/TableText.h"
#include "demo/world/Wonders.h"

namespace demo
{
    static bool WriteRiddles()
    {
        // Riddle::category picks its word by place, so the order must match the numbers in Fair.h,
        // and a new category needs a word here. Levels count from 0 there and from 1 in the table.
        constexpr const char16_t* categories[] = { u"history", u"myth", u"culture", u"people" };
        std::u16string rows;
        for (int32_t number = 1; const Riddle& riddle : kRiddles)
            rows += Format(u"%d\t%s\t%d\t%s\t%s\r\n", number++, categories[riddle.category], riddle.level + 1,
                riddle.question, riddle.answer);
        return SaveRows(u"LANG\\eng\\Quiz\\GameQuizData.ndt", u"number\tcategory\tlevel\tquestion\tanswer", rows);
    }
    DEMO_PART(Riddles, WriteRiddles);

    // What is worn for its looks. Its sockets can be rolled as those of a sword.
    std::u16string CostumeRows(bool caps)
    {
        std::u16string rows;
        for (const Costume& costume : kCostumes)
        {
            if (costume.isCap != caps)
                continue;
            // As a number this is 0 or 1 and shifts every column from 8 on: the socket group is in
            // column 12 for a dress and 13 for a cap.
            const int32_t more = costume.isCap; // its table has one column more
            TableRow row(43 + more);
            row.Fill({ 2, 4, 38 + more, 39 + more }, u"")
                .Fill({ 8 + more, 10 + more, 11 + more, 26 + more, 35 + more }, u"NULL")
                .Set(1, costume.unique)
                .Set(3, costume.unique)
                .Set(5, kItemSheet)
                .Set(6, costume.icon)
                .Set(7, u"NORMAL")
                .Set(12 + more, kSocketGroup)
                .Set(30 + more, 1)
                .Set(32 + more, 300);
            rows += row.Text();
        }
        return rows;
    }

    static bool WriteGames()
    {
        std::u16string board = u"// boards of packages\r\n[SET]\r\n";
        // A prize's place in kChestPrizes is its cell, so nine prizes fill cells 0 to 8 of the 3x3
        // board.
        for (int32_t cell = 0; const Prize& prize : kChestPrizes)
            board +=
                Format(u"3x3\t%d\tx\t%d\tx\t%d\t%d\t0\r\n", int32_t(kPrizeChest), prize.unique, cell++, prize.count);
        return SaveTable(u"LANG\\eng\\PackageSET.ndt", board) &&
               SaveTable(u"LANG\\eng\\PackageSETAniInfo.ndt",
                   u"// lights at once, and how much longer each stays\r\n[ANI]\r\n3\t0.03\r\n") &&
               SaveTable(u"LANG\\eng\\SlotmachineResource.ndt",
                   u"// looks of slot machines\r\n[ResourceFile]\r\n0\tDUI/Data/SlotMachine/DLG_SlotMachine.ddf\t\t\t\r\n");
    }
    DEMO_PART(FairGames, WriteGames);
}
