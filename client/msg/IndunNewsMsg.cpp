// What the player hears when a dungeon opens, when it is cleared and when it was in vain.
#include "base/NamedText.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/dungeon/CFIndunNotifyDlg.h"
#include "dialogs/dungeon/DungeonTime.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltMessage.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/dungeon/cltGuildIndunMangerClient.h"
#include "game/dungeon/cltIndunMangerClient.h"
#include "game/dungeon/cltPersonIndunManagerClient.h"
#include "game/dungeon/cltRaidGroupIndunManagerClient.h"
#include "game/world/cltMapManager.h"

using Guilds = cltGuildIndunMangerClient;

// Gives the static helpers and the handlers below one short way to the manager of raid groups.
static cltRaidGroupIndunManagerClient& RaidGroups() { return pclClient->GetIndunManager().GetRaidGroupManager(); }

// Opens the notice if it is not there yet. Callers therefore ask for it only when they have
// something to show.
static CFIndunNotifyDlg* OpenNotice() { return pclClient->GetOrOpenDialog<CFIndunNotifyDlg>(); }

// --- For one person and for a raid group -----------------------------------------------------------------------------

// False for a dungeon or an item that this client does not know.
static bool TellOpening(const IndunOpened& opened, const IndunTypeInfo* info)
{
    // An unknown item shows by its empty name. Both checks come before the line is written, so
    // that the player does not read half a sentence.
    const std::u16string item = ItemName({ opened.item });
    if (!info || item.empty())
        return false;
    ShowLine(NotifyText(811).With(u"item", item, u"area", GetText_Map(info->nameText), u"time",
        cltIndunMangerClient::FormatIndunTime(opened.milliseconds)));
    return true;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONINDUNOPEN)
{
    const auto opened = msg.Body<IndunOpened>();
    cltPersonIndunManagerClient& dungeons = GetPersonIndunManager();
    // The order of the conditions matters: the record is looked into only once it is known to
    // exist. If the line could not be told, no stay begins either.
    if (!opened || !TellOpening(*opened, dungeons.GetTypeInfo(opened->dungeon)))
        return;
    // The stay must be entered before the event is raised, as listeners may read it.
    dungeons.GetStay().Enter({ opened->dungeon, opened->milliseconds, opened->course });
    dungeons.OnPersonIndunEvent(kIndunOpened);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNOPEN)
{
    const auto opened = msg.Body<IndunOpened>();
    if (!opened || !TellOpening(*opened, RaidGroups().GetTypeInfo(opened->dungeon)))
        return;
    RaidGroups().GetStay().Enter({ opened->dungeon, opened->milliseconds, opened->course });
    RaidGroups().OnRaidGroupIndunEvent(kIndunOpened);
}

// The values are column numbers of the table in EndTitle, so their order has to match it.
enum Visitors : size_t
{
    kOnePerson,
    kRaidGroup,
    kGuild,
    kNation,
};

static TextId EndTitle(int32_t end, Visitors visitors)
{
    // One row for each way to end, one column for each of the Visitors. Row 1 in the column of
    // kRaidGroup, for example, gives text 3967.
    constexpr int32_t titles[kIndunEnds][4] = { { 1935, 3993, 1525, 1525 }, { 1936, 3967, 1526, 1618 },
        { 3388, 6943, 1526, 1618 }, { 6944, 6944, 1526, 1618 } };
    // An end outside the table, such as -1, is read as kIndunTimeOver, so the index stays within
    // the rows that kIndunEnds counts.
    return InterfaceText(titles[end >= 0 && end < kIndunEnds ? end : kIndunTimeOver][visitors]);
}

static void ShowResult(const IndunResult& result, const IndunTypeInfo* info, Visitors visitors)
{
    // An unknown dungeon does not open the notice.
    CFIndunNotifyDlg* const notice = info ? OpenNotice() : nullptr;
    if (!notice)
        return;
    const char16_t* const name = GetText_Map(info->nameText);
    // The name is offered under both keys, indun and map, since the title is one of several texts.
    const std::u16string title = EndTitle(result.end, visitors).With(u"indun", name, u"map", name);
    // A count of 0 or an unknown item leaves the name empty, and with it the whole line on the
    // reward.
    const std::u16string item = result.itemCount > 0 ? ItemName({ result.item }) : std::u16string();
    const std::u16string reward =
        item.empty() ? std::u16string() : NotifyText(893).With(u"item", item, u"$num", result.itemCount);
    // Only kIndunCleared is a success. An end that the table does not know is shown as a failure,
    // which fits the title it gets.
    notice->ShowNotice(result.end == kIndunCleared ? CFIndunNotifyDlg::kSuccess : CFIndunNotifyDlg::kFail,
        title.c_str(), reward.c_str());
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONINDUNRESULT)
{
    if (const auto result = msg.Body<IndunResult>())
        ShowResult(*result, GetPersonIndunManager().GetTypeInfo(result->dungeon), kOnePerson);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNRESULT)
{
    if (const auto result = msg.Body<IndunResult>())
        ShowResult(*result, RaidGroups().GetTypeInfo(result->dungeon), kRaidGroup);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_RAIDGROUPINDUNSCCESS)
{
    const auto dungeon = msg.Body<int32_t>();
    // Only a line is shown here; the stay and its events are left to other messages.
    if (const IndunTypeInfo* const info = dungeon ? RaidGroups().GetTypeInfo(*dungeon) : nullptr)
        ShowLine(NotifyText(876).With(u"map", GetText_Map(info->nameText)));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSONINDUNADDPLAYTIME)
{
    const auto added = msg.Body<IndunAddedTime>();
    if (!added)
        return;
    IndunStay& stay = GetPersonIndunManager().GetStay();
    // The message does not say which dungeon it means, so the one of the present stay is taken.
    // Without a known stay nothing is added.
    const IndunTypeInfo* const info = GetPersonIndunManager().GetTypeInfo(stay.key);
    if (!info)
        return;
    // The new time is what is left plus what was added: 60000 and 30000 give 90000. A negative
    // addition counts as 0 and cannot shorten the stay.
    stay.RestartTimer(stay.GetRemainingTime() + std::max(added->milliseconds, 0));
    // The time is read back from the restarted timer, so this must come after it.
    if (const cltMapManager& maps = GetMapManager(); maps.GetAccessKind(maps.GetCurrentMapIndex()) == kAccessPerson)
        GetMessage().SetCountdown(0, uint32_t(stay.GetRemainingTime())); // he is inside: it runs over his head
    ShowLine(NotifyText(3164).With(
        u"monster", GetText_Map(info->nameText), u"$time", cltIndunMangerClient::FormatIndunTime(added->milliseconds)));
}

// --- For a guild and a nation ----------------------------------------------------------------------------------------

static void SayTo(int32_t side, const std::u16string& text)
{
    // The first pair is for the guild, the second for the nation: the text that names the speaker,
    // and the kind of chat line.
    constexpr struct
    {
        int32_t speaker, kind;
    } ways[] = { { 195, 6 }, { 924, 7 } };
    // The comparison serves as an index, 1 for the nation and 0 for any other side.
    const auto& way = ways[side == Guilds::OfNation];
    pclClient->AddChatMessage(GetText_Notify(way.speaker), text.c_str(), way.kind);
}

static std::u16string GroupNameOf(int32_t dungeon) // empty when unknown
{
    const Guilds& guilds = pclClient->GetGuildIndunManager();
    const char16_t* const name = guilds.GetIndunGroupName(guilds.FindGroup(dungeon));
    // The manager may have no name for the group. Turning null into an empty text lets the callers
    // test for it with empty().
    return name ? name : u"";
}

// Some grow harder each time they are cleared; empty for all others.
static std::u16string LevelOf(int32_t dungeon, int32_t step)
{
    const Guilds& guilds = pclClient->GetGuildIndunManager();
    const GuildIndunGroup* const group = guilds.GetIndunGroup(guilds.FindGroup(dungeon));
    // Steps count from 0 but are shown from 1, so step 0 reads as 1 and step 4 as 5. A negative
    // step gives no text.
    return group && group->growsHarder && step >= 0 ? InterfaceText(2174).WithValues(step + 1) : std::u16string();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_RESERVE)
{
    const auto reserved = msg.Body<GuildIndunReserved>();
    IndunStay* const run = reserved ? GetGuildIndunManager().GetReservation(reserved->side) : nullptr;
    if (!run)
        return;
    // The reservation is overwritten with the new dungeon, time and place before listeners hear of
    // it.
    run->Enter({ .dungeon = reserved->dungeon,
        .milliseconds = reserved->milliseconds,
        .course{ .map = reserved->map, .x = reserved->x, .y = reserved->y } });
    GetGuildIndunManager().OnGuildIndunEvent(kIndunOpened, reserved->side);
    const std::u16string time = cltIndunMangerClient::FormatIndunTime(reserved->milliseconds);
    const std::u16string text =
        NotifyText(time.empty() ? 812 : 811)
            .With(u"item", ItemName({ reserved->item }), u"area", GroupNameOf(reserved->dungeon), u"time", time);
    // The same text goes to the chat of that side and to the player as a line.
    SayTo(reserved->side, text);
    ShowLine(text);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_USE)
{
    const auto entered = msg.Body<GuildIndunEntered>();
    if (!entered)
        return;
    // The timer is restarted only if the dungeon is the reserved one and time is left. Otherwise
    // the reservation and its timer stay, while the chat line below is still said.
    if (IndunStay* const run = GetGuildIndunManager().GetReservation(entered->side);
        run && run->key == entered->dungeon && entered->milliseconds > 0)
    {
        run->RestartTimer(entered->milliseconds);
        GetGuildIndunManager().OnGuildIndunEvent(kIndunChanged, entered->side);
    }
    SayTo(entered->side, NotifyText(entered->side == Guilds::OfNation ? 930 : 875)
                             .With(u"map", GroupNameOf(entered->dungeon), u"time",
                                 cltIndunMangerClient::FormatIndunTime(entered->milliseconds)));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_FAIL)
{
    const auto failed = msg.Body<GuildIndunFailed>();
    // An absent message and an unknown dungeon both give an empty name, so the one test below also
    // guards the use of failed.
    const std::u16string name = failed ? GroupNameOf(failed->dungeon) : std::u16string();
    if (CFIndunNotifyDlg* const notice = name.empty() ? nullptr : OpenNotice())
        notice->ShowNotice(
            CFIndunNotifyDlg::kFail, EndTitle(failed->end, failed->side == Guilds::OfNation ? kNation : kGuild)
                                         .With(u"indun", name, u"map", name)
                                         .c_str());
}

static std::u16string ItemLine(int32_t item, int32_t count)
{
    // Without a count or a known item the line is empty, and AddLine then adds nothing.
    const std::u16string name = count > 0 ? ItemName({ item }) : std::u16string();
    return name.empty() ? std::u16string() : NotifyText(883).With(u"item", name, u"$num", count);
}

static void AddLine(std::u16string& text, const std::u16string& line)
{
    // The break is set only between two texts. An empty line leaves no gap, and the first line
    // does not start with a break.
    if (!text.empty() && !line.empty())
        text += u"\n";
    text += line;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_CLEARMAP)
{
    const auto cleared = msg.Body<GuildIndunMapCleared>();
    const std::u16string name = cleared ? GroupNameOf(cleared->dungeon) : std::u16string();
    // A notice exists only if the name is not empty, hence only if the message was read. The
    // return below thus covers the record, too.
    CFIndunNotifyDlg* const notice = name.empty() ? nullptr : OpenNotice();
    if (!notice)
        return;
    // The map's name may be null and is replaced by an empty text.
    const char16_t* const map = GetMapManager().GetMapName(cleared->map);
    std::u16string title = InterfaceText(1523).With(u"indun", name, u"map", map ? map : u"");
    // The level stands on a line of its own here; for dungeons that do not grow harder, the title
    // stays a single line.
    AddLine(title, LevelOf(cleared->dungeon, cleared->step));
    notice->ShowNotice(CFIndunNotifyDlg::kSuccess, title.c_str(), ItemLine(cleared->item, cleared->itemCount).c_str());
}

// What others hear of a nation's success.
static void TellForeignSuccess(const GuildIndunCompleted& done, const std::u16string& title)
{
    std::u16string award;
    // The joining text goes before every part but the first. With points and money but no item, it
    // stands once, between the two.
    const auto add = [&](const std::u16string& line)
    {
        if (!award.empty())
            award += InterfaceText(1516).Get();
        award += line;
    };
    if (const std::u16string item = done.itemCount > 0 ? ItemName({ done.item }) : u""; !item.empty())
        add(InterfaceText(1517).With(u"item", item, u"$num", done.itemCount));
    if (done.points > 0)
        add(InterfaceText(1518).With(u"$num", done.points));
    if (done.money > 0)
        add(InterfaceText(1494).With(u"money", GroupedNumber(done.money)));
    AddNews(InterfaceText(1620).With(u"nation", done.name, u"map", title, u"award", award));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GUILDINDUN_COMPLETE)
{
    constexpr int16_t fanfare = 53;
    const auto done = msg.Body<GuildIndunCompleted>();
    // As above, an empty title stands for a missing message or an unknown dungeon, and must be
    // tested before the level is added to it.
    std::u16string title = done ? GroupNameOf(done->dungeon) : std::u16string();
    if (title.empty())
        return;
    title += LevelOf(done->dungeon, done->step);
    NGuildUnit* const guild = GetGuildManager().GetMyGuildInfo();
    const bool isNation = done->side == Guilds::OfNation;
    // A nation is compared by name, and only if the player has one; a guild is compared by its id.
    // A player without a guild gets false.
    const bool isOurs =
        isNation ? OwnNation().id && done->name == OwnNation().name : guild && guild->GetId() == done->guild;
    // Another nation's success ends here as a piece of news, without notice, sound or event.
    if (isNation && !isOurs)
        return TellForeignSuccess(*done, title);
    // This comes before the test for isOurs, so a player in a guild hears in the nation's chat of
    // other guilds' successes as well.
    if (!isNation && guild)
        SayTo(Guilds::OfNation, NotifyText(1272).With(u"guildname", done->name, u"$nationexp", done->nationPoints));
    if (!isOurs)
        return;
    SayTo(done->side, NotifyText(isNation ? 927 : 877).With(u"map", title));

    // The lines are gathered in the order in which the notice shows them; parts without a value
    // are left out.
    std::u16string lines = ItemLine(done->item, done->itemCount);
    if (done->points > 0)
        AddLine(lines, NotifyText(884).With(u"$num", done->points));
    const cltCharClient* const self = FindOwnChar();
    // The entry is found by the map on which the player stands now, not by the dungeon in the
    // message.
    const GuildIndunEntry* const entry =
        self ? GetGuildIndunManager().FindDungeonEntry(GetMapManager().GetIndunKind(self->GetMapIndex())) : nullptr;
    // Only a nation's dungeon has this further reward, and it is chosen by the player's level. No
    // fitting one means no line.
    if (const GuildIndunEntry::Reward* const own =
            isNation && entry && self ? entry->FindReward(self->GetLevel()) : nullptr)
        AddLine(lines, ItemLine(own->item, own->itemCount));
    if (done->money != 0)
        AddLine(lines, NotifyText(885).With(u"money", GroupedNumber(done->money)));
    // Points for the nation count only for a player who has one. They are both shown in the notice
    // and said in the chat.
    if (done->nationPoints > 0 && OwnNation().id)
    {
        const std::u16string points = InterfaceText(2690).With(u"$num", done->nationPoints);
        AddLine(lines, points);
        SayTo(done->side, points);
    }
    if (CFIndunNotifyDlg* const notice = OpenNotice())
        notice->ShowNotice(CFIndunNotifyDlg::kClear, InterfaceText(1527).With(u"indun", title).c_str(), lines.c_str(),
            DungeonTimeText(int32_t(done->milliseconds)).c_str());
    // The event does not depend on the notice: the dungeon closes for the listeners even if no
    // window could be opened.
    GetGuildIndunManager().OnGuildIndunEvent(kIndunClosed, done->side);
    QueueEffectSound(fanfare);
}
