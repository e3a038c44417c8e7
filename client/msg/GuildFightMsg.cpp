// The fight of guilds: from the application to its end, and what is called across the field.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/pvp/CFGfApplyDlg.h"
#include "dialogs/pvp/CFGfGuildPoint.h"
#include "dialogs/pvp/CFGfPlayDlg.h"
#include "dialogs/pvp/CFGfTeam.h"
#include "dialogs/pvp/GuildFightSteps.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "net/GameRequest.h"
#include "net/MsgRecords.h"
#include "present/cltTextMotion.h"

#include <bit>

// Follows a guild fight from the call for applications to its end. GFSTATUS drives the course: its
// status fills the application form, starts the play window with its timer, or leads here, where
// the four fight windows are closed and the war flag goes back to 0. GFPLAYSTATUS raises the same
// flag and feeds the play window. What is said meanwhile goes to the fight lines through
// ShowFightLine, to the chat, or to both.
static void EndFight(const GuildFightStatus& told)
{
    MarkMenu({ kGuildWarButton }, false);
    for (const WindowId dialog : { CFGfApplyDlg::kId, CFGfGuildPoint::kId, CFGfPlayDlg::kId, CFGfTeam::kId })
        pclClient->CloseDialog(dialog);
    pclClient->SetGuildWar(0);
    if (told.tellsEnd == 1)
        ShowNotice(InterfaceText(87), MessageBoxText(560));
}

static void TellPrize(const cltItem& prize)
{
    constexpr int32_t system = 7;
    // An item that the client does not know earns no line at all.
    const cltItemInfo* const info = FindItemInfo(prize);
    if (!info)
        return;
    // Graded items are told with their grade above kPlainGrade, the rest with their count.
    AddNews(
        pclClient->GetItemManager().HasItemTypeFlag(prize.unique, ItemTypeFlag::Graded)
            ? InterfaceText(487).With(u"itemname", info->GetName(), u"$itemrank", prize.grade - cltItem::kPlainGrade)
            : InterfaceText(488).With(u"itemname", info->GetName(), u"$itemnum", prize.count),
        system);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GFSTATUS)
{
    enum Status : int16_t
    {
        kOpens = 1,
        kFights = 5,
        kEnds = 8,
        kClosed = 9,
    };
    constexpr int16_t opening = 199;
    constexpr uint8_t font = 5;
    constexpr uint32_t life = 10'000;
    auto told = msg.Body<GuildFightStatus>();
    if (!told)
        return;
    // Outside the game no window is touched; the tournament information is asked for instead.
    if (!IsInGame())
        return void(CDialogInterface::Send(GAMEMSG_REQUEST_TOURNAMENTINFO, int32_t(0)));
    switch (told->status)
    {
        case kOpens:
        case CFGfApplyDlg::kOpen:
            // Both opening codes become one, so the form below has a single value to deal with.
            told->status = CFGfApplyDlg::kOpen;
            // bit_cast compiles only while the prize field and cltItem have the same size and can
            // be copied bytewise.
            TellPrize(std::bit_cast<cltItem>(told->prize));
            QueueEffectSound(opening);
            break;
        case CFGfApplyDlg::kStarts: GetGuildFightLines().SetLineStyle(font, life); break;
        case kFights:
            CloseDialog(CFGfApplyDlg::kId);
            CloseDialog(CFGfGuildPoint::kId);
            SetGuildWar(1);
            if (auto* const fight = GetOrOpenDialog<CFGfPlayDlg>())
                fight->StartPlayTimer(told->milliseconds);
            // Leaves here, because going on to the end of the function would open the application
            // form that was just closed.
            return MarkMenu({ kGuildWarButton }, false);
        case kEnds:
        case kClosed: return EndFight(*told);
        default: return;
    }
    MarkMenu({ kGuildWarButton });
    if (auto* const form = GetOrOpenDialog<CFGfApplyDlg>())
        form->SetStatus(*told);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GFPLAYSTATUS)
{
    const auto state = msg.Body<GuildFightState>();
    if (!state)
        return;
    SetGuildWar(1); // who comes back in the middle of it hears nothing else
    MarkMenu({ kGuildWarButton });
    if (auto* const fight = GetOrOpenDialog<CFGfPlayDlg>())
        fight->SetState(*state);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GFTEAMINFO)
{
    const auto told = msg.Body<GuildFightTeam>();
    if (auto* const team = told ? GetOrOpenDialog<CFGfTeam>() : nullptr)
        team->SetTeamList(*told);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DIE_TEAM_GENERAL) { QueueEffectSound(202); }
ON_GAMEMSG(GAMEMSG_RESPONSE_DIE_ENEMY_GENERAL) { QueueEffectSound(203); }

// --- What is said ----------------------------------------------------------------------------------------------------

static constexpr int16_t kHorn = 206;

static void ShowFightLine(const std::u16string& text, LineColour colour)
{
    pclClient->GetGuildFightLines().SetLineforTextDirect(text.c_str(), colour);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GFAPPLYNUM)
{
    if (const auto count = msg.Body<int32_t>())
        ShowFightLine(NotifyText(389).WithValues(*count), kLineWhite);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_COMMENDERMSG)
{
    const auto words = msg.Body<CommanderWords>();
    if (!words)
        return;
    // Side 1 is west; other values get the second name and white text.
    const bool west = words->side == 1;
    ShowFightLine(
        Format(u"%s : %s", TextMgrText(west ? 2287 : 2288).Get(), words->text), west ? kLineGreen : kLineWhite);
    QueueEffectSound(kHorn);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GFCHAT)
{
    constexpr int32_t guildChannel = 6;
    const auto side = msg.Body<uint8_t>();
    // Sides are 0 and 1 here; others are dropped before GetSideName sees them.
    if (!side || *side > 1)
        return;
    // The name takes up to 24 characters from byte 2 on, so the byte right behind the side is
    // skipped.
    const std::u16string name(FieldText(msg.Records<char16_t>(2, 24)));
    AddChatMessage(GetSideName(*side), NotifyText(361).With(u"charname", name).c_str(), guildChannel);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GFCHATDATA)
{
    constexpr int32_t guildChannel = 6, texts[] = { 360, 366, 358, 359, 554, 553, 555, 566, 565 }, score = 555;
    const auto event = msg.Body<GuildFightEvent>();
    // Kinds count from 1: kind 1 takes texts[0] = 360, and kind 7 takes 555, the score, which
    // alone is given three values. 0 and numbers above 9 would reach outside the table.
    if (!event || event->kind < 1 || event->kind > std::size(texts))
        return;
    const TextId id = NotifyText(texts[event->kind - 1]);
    const std::u16string text = id.id == score
                                    ? id.WithValues(event->first, event->second, GetSideName(event->otherSide))
                                    : id.WithValues(event->first);
    const char16_t* const side = GetSideName(event->side);
    // Kind 1 goes to the chat alone.
    if (event->kind > 1)
        ShowFightLine(Format(u"%s : %s", side, text), kLineGreen);
    AddChatMessage(side, text.c_str(), guildChannel);
    QueueEffectSound(kHorn);
}
