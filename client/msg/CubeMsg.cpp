// The cube's news go to its window; nobody else keeps them.
#include "base/NDate.h"
#include "client/msg/ClientMsgMap.h"
#include "core/Utf.h"
#include "dialogs/item/CFCubeDlg.h"
#include "dialogs/item/CFItemListDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "net/records/Cube.h"
#include "platform/Clock.h"
#include "platform/File.h"

#include <cstring>

// Gives null when the window is not open, and the handlers then drop the answer.
static CFCubeDlg* FindCube() { return FindOpenDialog<CFCubeDlg>(); }

ON_GAMEMSG(GAMEMSG_RESPONSE_CUBESYSTEM_AUTOSEZRCH)
{
    const auto found = msg.Body<CubeFound>();
    if (found && FindCube())
        FindCube()->OnAutoSearchAnswer(*found);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CUBESYSTEM_SYSTHESIS)
{
    const auto result = msg.Body<cltItem>();
    if (result && FindCube())
        FindCube()->StartLight(*result);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CUBESYSTEM_RESULT)
{
    const auto end = msg.Body<CubeEnd>();
    if (end && FindCube())
        FindCube()->OnResultAnswer(*end);
}

// Masters of the game try a cube many times at once.
ON_GAMEMSG(GAMEMSG_RESPONSE_CUBESYSTEM_GM_CUBETEST_RESULT)
{
    constexpr auto forMasters = [](int32_t id) { return TextId{ .table = 15, .id = id }; };
    constexpr int32_t title = 5198, tested = 940, deleted = 941, picked = 942;
    const auto test = msg.Body<CubeTest>();
    platform::File log(u"config/cubetest.txt", platform::OpenMode::Append);
    // The window is opened only once the message has been read and the log is open; if any of the
    // three is lacking, nothing is said or written.
    auto* const list = test && log.IsOpen() ? GetOrOpenDialog<CFItemListDlg>() : nullptr;
    if (!list)
        return;
    const auto say = [](const std::u16string& line) { AddNews(line); };
    const auto write = [&](const std::u16string& line) { log.Write(ToUtf8(line)); };
    const char16_t* const name = InterfaceText(title).Get();
    const std::u16string summary = forMasters(tested).WithValues(ItemName({ test->item }), test->tests);
    int32_t lost = 0;
    // Adds up the picks of those results that cost the item. With picks of 5, 3 and 2 and only the
    // second deleted, lost is 3.
    for (size_t i = 0; i < std::size(test->results); i++)
        lost += test->results[i].isDeleted == 1 ? test->picks[i] : 0;
    say(name);
    say(summary);
    say(forMasters(deleted).WithValues(ItemName({ test->other }), lost));
    // The heading lines begin with two slashes, which sets them apart from the tab-separated rows
    // that follow.
    write(Format(u"//%s [%s]\n//%s\n", name, FormatDateTime(platform::Clock::LocalTime()), summary));
    write(u"// ItemUnique\tItemParam\tItemName\tItemRank\tPickCount\tCashMsgCount\tDeleteItemCount\n");

    // The window may still hold the list of an earlier test.
    list->Clear();
    list->SetTitle(name);
    for (size_t i = 0; i < std::size(test->results); i++)
    {
        const CubeTest::Result& each = test->results[i];
        const int32_t picks = test->picks[i];
        const std::u16string what = ItemName({ each.item });
        // Places that were never picked, or whose item has no name, are left out of the news, the
        // log and the list alike.
        if (picks < 1 || what.empty())
            continue;
        const std::u16string line = forMasters(picked).WithValues(what, each.count, picks);
        // A grade above 0 is put before the line, so grade 2 begins with +2.
        say(each.grade < 1 ? line : Format(u"+%d%s", each.grade, line));
        // The last two columns are totals over all picks: a result told each time and picked 4
        // times gives 4, and one that deletes nothing gives 0.
        write(Format(u"%d\t%d\t%s\t%d\t%d\t%d\t%d\n", each.item, each.parameter, what, each.grade, picks,
            picks * each.told, picks * each.isDeleted));
        cltItem item;
        item.SetNew(each.item);
        // The result counts a plain thing as 0, while an item's grade starts at kPlainGrade, so
        // the two are added.
        item.grade = uint8_t(each.grade + cltItem::kPlainGrade);
        ClampToTenThousand(item, each.count);
        list->AddItem(item, picks);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CANUSE_MYHOMETREE)
{
    struct Answer
    {
        // The three unused bytes put cube at offset 4.
        uint8_t isAllowed, unused1[3];
        int32_t cube;
    };
    const auto answer = msg.Body<Answer>();
    if (!answer)
        return;
    if (!answer->isAllowed || !answer->cube)
        return ShowLine(NotifyText(850), kLineRed);
    if (auto* const open = GetDialog<CFCubeDlg>()) // what was found in it stays
        return open->Show();
    // OpenWith takes an entry, so one is made up around a new item of the cube's number, with the
    // rest left as ItemEntry makes it.
    ItemEntry cube;
    cube.item.SetNew(int16_t(answer->cube));
    CFCubeDlg::OpenWith(cube, CFCubeDlg::kHomeTree);
}
