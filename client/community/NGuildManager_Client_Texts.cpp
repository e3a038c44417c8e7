// What the player reads of his guild: in its dialogs, and in the chat when the server reports a change.
#include "base/NamedText.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/CFCommunityGuildCraft.h"
#include "dialogs/community/CFCommunityGuildDlg.h"
#include "dialogs/community/CFGuildCraftChat.h"
#include "dialogs/community/CFGuildRoomDlg.h"
#include "dialogs/town/CFCSGuildCraft.h"
#include "dialogs/town/CFGuildDlg.h"
#include "dialogs/town/CFGuild_ChiefMenuDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/DateTexts.h"
#include "game/common/Texts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/town/cltStructureMngBasic.h"
#include "game/town/cltVillageManager.h"
#include "ui/CDUIListBox.h"

static constexpr int32_t kGuildChat = 6;
static constexpr int32_t kSystemSpeaker = 249; // Interface

enum GuildRank : int32_t
{
    kNewcomer = 0,
    kOfficer = 5,
    kDeputy = 8,
    kMaster = 9,
};

// Ranks without a case of their own, such as 3, share the default text.
const char16_t* NGuildManager_Client::GetRankName(int32_t rank)
{
    switch (rank)
    {
        case kNewcomer: return GetText_Interface(1783);
        case kOfficer: return GetText_TextmgrGlobal(181);
        case kDeputy: return GetText_Interface(1881);
        case kMaster: return GetText_Interface(632);
        default: return GetText_TextmgrGlobal(129);
    }
}

// Offline members get a darker shade of the colour of their rank. An officer has no colour of his
// own and looks like an ordinary member.
uint32_t NGuildManager_Client::GetMemberColour(int32_t rank, bool online)
{
    switch (rank)
    {
        case kDeputy: return online ? 0xFF00B611 : 0xFF116B1A;
        case kMaster: return online ? 0xFF3A89F5 : 0xFF2B4C78;
        default: return online ? 0xFFFFFFFF : 0xFF777777;
    }
}

// Bit n of rankMask admits rank n: 0x300 lists ranks 8 and 9, the deputy and the master. The rows
// are added to what the list already holds, so the caller empties it if he wants a fresh one.
void NGuildManager_Client::FillMemberList(CDUIListBox& list, NGuildUnit& guild, uint32_t rankMask) const
{
    constexpr int32_t kLastSeen = 2602, kHere = 2604;
    for (const auto& [key, member] : guild.GetMembers())
    {
        // The test against 32 has to come first, because shifting a 32-bit mask by 32 or more is
        // undefined.
        if (member.rank >= 32 || !(rankMask >> member.rank & 1))
            continue;
        const SysTime& seen = member.lastLogin;
        const std::u16string lastSeen = InterfaceText(kLastSeen).With(
            u"$year", int32_t(seen.year), u"$month", int32_t(seen.month), u"$day", int32_t(seen.day));
        CDUIListBoxItem row;
        row.SetColumnText(0, member.name);
        row.SetColumnText(1, GetRankName(member.rank));
        row.SetColumnText(2, GroupedNumber(member.amounts[0]));
        row.SetColumnText(3, GroupedNumber(member.amounts[1]));
        for (const int32_t column : { 0, 1, 2, 3 })
            row.SetColumnLongText(column, member.online ? GetText_Interface(kHere) : lastSeen.c_str());
        row.SetColor(GetMemberColour(member.rank, member.online));
        // The user values identify the member behind a row: value 0 is his key in the guild.
        row.SetUserValue(0, key.ToValue());
        row.SetUserValue(1, member.who.NumberThere().value); // whom the village appoints
        list.AddItem(row);
    }
}

// --- The information panel -------------------------------------------------------------------------------------------

struct GuildExp
{
    int64_t current = 0, span = 0;
    double percent = 0;
};

// Splits the total experience into the part gained within the current level. If the level starts
// at 1000 and the next at 1500, a total of 1200 gives current 200, span 500 and 40 percent. A
// level outside 1 to 120 gives zeros throughout.
static GuildExp GetExpOfLevel(const NGuildUnit& guild)
{
    constexpr int32_t kHighest = 120;
    const int32_t level = guild.GetLevel();
    if (level < 1 || level > kHighest)
        return {};
    GuildExp exp{ guild.GetExp() - GetGuildLevelExp(level) };
    // There is no next level to measure against, so the span stays 0 and the bar counts as full.
    if (level == kHighest)
        exp.percent = 100;
    else
    {
        exp.span = GetGuildLevelExp(level + 1) - GetGuildLevelExp(level);
        exp.percent = exp.span > 0 ? double(exp.current) / double(exp.span) * 100 : 0;
    }
    return exp;
}

// Collects the panel line by line in a string and copies it to out at the end, limited by
// capacity. The caller may pass recent and today if he has them; two zeros mean that they are
// worked out here.
void NGuildManager_Client::MakeGuildInfoText(
    char16_t* out, size_t capacity, NGuildUnit& guild, int32_t recent, int32_t today) const
{
    constexpr int32_t kPoint = 286, kLevel = 76, kExp = 289, kMoney = 287, kTax = 288, kMembers = 80, kActivity = 2974,
                      kVillages[] = { 81, 82 }, kPostedHead = 256, kPosted[] = { 255, 257 }, kNothingPosted = 258;
    std::u16string text;
    // One buffer serves all lines. It is overwritten by each FormatNamedText, so its content must
    // be appended before the next call.
    char16_t line[512];
    const auto add = [&](const char16_t* format, const auto&... values)
    {
        FormatNamedText(line, format, values...);
        text += line;
    };
    add(GetText_Structure(kPoint), u"$8GuildPoint", guild.GetPoint());
    text += Format(GetText_Structure(kLevel), guild.GetLevel());

    const GuildExp exp = GetExpOfLevel(guild);
    // This line is filled in two passes: first the named values, then the percentage through
    // Format. The text left by the first pass is therefore itself a format, and the order cannot
    // be swapped.
    FormatNamedText(line, GetText_Structure(kExp), u"$8curexp", exp.current, u"$8nextexp", exp.span);
    text += Format(std::u16string_view(line), exp.percent) + u"\r\n";

    add(GetText_Structure(kMoney), u"$8GuildMoney", guild.GetMoney());
    add(GetText_Structure(kTax), u"$8GuildTax", GetGuildTax(guild.GetLevel()));
    if (guild.GetMemberCount())
        add(GetText_Structure(kMembers), u"$curmembernum", guild.GetMemberCount(), u"$maxmembernum",
            guild.GetMaxMembers());

    // Both numbers must be zero for the guild's own records to be used; if one is set, both are
    // shown as passed. Without a current date they stay zero.
    if (const PackedTime* const now = pclLogic->GetCurDateTime(); now && !recent && !today)
    {
        const int32_t day = PackedDateToDays(*now);
        recent = guild.GetRecentPoints(day);
        today = guild.GetActivity(day);
    }
    add(GetText_Interface(kActivity), u"$guildactivepoint", recent, u"$todaypoint", today);

    // Shows one village at most. The second place is tried only when the first has no name, and
    // each place has its own text.
    for (int32_t place = 0; place < 2; place++)
        if (const char16_t* const name = pclLogic->GetVillageManager().GetVillageName(guild.GetVillage(place)))
        {
            text += Format(GetText_Structure(kVillages[place]), name);
            break;
        }
    text += GetText_Structure(kPostedHead);
    for (int32_t i = 0; i < 2; i++)
    {
        // The posted texts are numbered from 1, while kPosted starts at 0. An empty one is
        // replaced by a fixed text, so both lines appear in any case.
        const std::u16string posted = EndColours(guild.GetPostedText(i + 1));
        text += Format(GetText_Structure(kPosted[i]), posted.empty() ? GetText_Structure(kNothingPosted) : posted);
    }
    CopyText(out, capacity, text);
}

// --- Reports of the server -------------------------------------------------------------------------------------------

void NGuildManager_Client::OnPointChange(int32_t points, int32_t change, int32_t reason)
{
    static constexpr int32_t kReasons[] = { 857, 858, 859, 860, 861, 862, 863, 871, 872, 1027, 1219 };
    constexpr int32_t kLost = 349, kWon = 328;
    if (!myGuild)
        return;
    myGuild->GetRecord().point = points;
    // Reasons count from 1, so reason 8 reads the eighth entry, text 871. With any other number
    // the points are still updated, but nothing is said in the chat.
    if (reason < 1 || reason > std::ssize(kReasons))
        return;
    char16_t text[256];
    FormatNamedText(text, GetText_Notify(change < 0 ? kLost : kWon), change < 0 ? u"$decpoint" : u"$incpoint", change,
        u"$curpoint", points);
    pclClient->AddChatMessage(GetText_Interface(kSystemSpeaker),
        (std::u16string(text) + GetText_Notify(kReasons[reason - 1])).c_str(), kGuildChat);
}

// The mark is held in three places: the player's own guild, the guild's entry in the directory and
// the player's person. All are updated here, so that windows reading different ones agree.
void NGuildManager_Client::OnValueChange(int32_t value)
{
    constexpr int32_t kChanged = 337;
    if (!myGuild)
        return;
    myGuild->GetRecord().mark = value;
    if (NGuildUnit* const known = FindGuild(myGuild->GetId())) // in the directory
        known->GetRecord().mark = value;
    // SetGuild takes all guild values at once, so the unchanged ones are read and passed back. The
    // name goes in as a copy, which does not depend on the person's own storage while that is
    // written.
    if (cltPersonInfoChild* const own = FindOwnPerson())
        own->SetGuild(own->GetGuildIndex(), std::u16string(own->GetGuildName()).c_str(), value, own->GetGuildValue(1));
    // Marks count from 0 but are shown from 1: value 0 reads as 1.
    pclClient->AddChatMessage(
        GetText_Interface(kSystemSpeaker), Format(GetText_Notify(kChanged), value + 1).c_str(), kGuildChat);
}

// The balance is stored first and in any case. The chat line follows only for a known member and
// for one of the two kinds.
void NGuildManager_Client::OnMoneyChange(int64_t money, int64_t amount, int32_t kind, const std::u16string& member)
{
    enum Kind
    {
        kPaidIn = 1,
        kPaidOut = 2,
    };
    constexpr int32_t kPaidInText = 512, kPaidOutText = 23, kSpeaker = 381;
    if (!myGuild)
        return;
    myGuild->GetRecord().money = money;
    if (!myGuild->FindMember(member.c_str()) || (kind != kPaidIn && kind != kPaidOut))
        return;
    // A payment out carries a negative amount, so the sign is turned for display: -500 reads as
    // 500. That text does not name the member, unlike the one for paying in.
    const std::u16string text = kind == kPaidIn ? Format(GetText_Notify(kPaidInText), member, amount)
                                                : Format(GetText_Letter(kPaidOutText), GroupedNumber(-amount));
    pclClient->AddChatMessage(GetText_Notify(kSpeaker), text.c_str(), kGuildChat);
}

// Clears the amounts of all members and the lines of the craft chat, even when the named member is
// not in the guild. The money is only shown in the notice and not stored; OnMoneyChange does that.
void NGuildManager_Client::OnMoneyNotice(int64_t money, const std::u16string& member)
{
    constexpr int32_t kTitle = 4220, kText = 1137;
    if (!myGuild)
        return;
    myGuild->ClearMemberAmounts();
    if (auto* const chat = pclClient->GetDialog<CFChatDlg>())
        chat->GetGuildCraftChat()->ClearLines();
    if (!myGuild->FindMember(member.c_str()))
        return;
    char16_t text[512];
    FormatNamedText(text, GetText_MessageBox(kText), u"$8guildmoney", money);
    pclClient->ShowNotifyMsg(GetText_Interface(kTitle), text);
}

// Brings open windows up to date after the guild's data changed. Windows that do not exist are
// skipped and not opened, so this can be called at any time.
void NGuildManager_Client::RefreshDialogs()
{
    if (auto* const hall = pclClient->GetDialog<CFGuildDlg>())
        hall->Refresh();
    if (auto* const menu = pclClient->GetDialog<CFGuild_ChiefMenuDlg>())
        menu->Refresh();
    if (auto* const craft = pclClient->GetDialog<CFCSGuildCraft>())
        craft->RefreshWork();
    if (CDialogInterface* const community = pclClient->GetDialog(CFCommunityGuildDlg::kId))
        community->Refresh();
    RefreshDialog<CFGuildRoomDlg>();
}

// The narrower counterpart of RefreshDialogs, for the two craft windows. The town window is
// rebuilt with RefreshAll here, but gets RefreshWork there.
void NGuildManager_Client::RefreshCrafts()
{
    if (auto* const craft = pclClient->GetDialog<CFCSGuildCraft>())
        craft->RefreshAll();
    RefreshDialog<CFCommunityGuildCraft>();
}
