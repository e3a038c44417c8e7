// What a raid has won goes to those who throw the best dice.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardChatDlg.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardDiceDlg.h"
#include "dialogs/battlefield/CFBattleFieldRaidRewardDlg.h"
#include "dialogs/pvp/RankBoard.h"
#include "game/PlayerNews.h"
#include "net/records/ServerInfo.h"

// Leads the player through the sharing out of a raid's rewards, in a window for the items, one for
// the dice and a chat. The waiting list fills the item window and keeps the chat from being
// closed, and stages and rolls follow. Rolls are handed over with AddRoll and flushed when a
// winner is named or the end comes. The end allows closing the chat again and, if the item window
// says that all is over, closes the other two.
static constexpr int32_t kNotice = 326; // who says it

// Shows the window before asking for it, and may still return null, so callers test the result.
static CFBattleFieldRaidRewardDlg* ShowRewards()
{
    ShowDialog(CFBattleFieldRaidRewardDlg::kId);
    return pclClient->GetDialog<CFBattleFieldRaidRewardDlg>();
}

static void TellItem(int32_t item)
{
    constexpr int32_t kText = 2967, kColour = 7;
    ShowDialog(CFBattleFieldRaidRewardChatDlg::kId);
    const std::u16string name = ItemName({ item });
    // An item without a name adds no line, though the chat has been shown by then.
    if (auto* const chat = name.empty() ? nullptr : pclClient->GetDialog<CFBattleFieldRaidRewardChatDlg>())
        chat->AddLine(NotifyText(kNotice).Get(), NotifyText(kText).With(u"item", name), kColour);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_RAIDREWARDWAIT)
{
    const auto list = msg.Body<RaidRewardList>();
    if (auto* const rewards = list ? ShowRewards() : nullptr)
    {
        rewards->SetRewardItems(*list);
        // Lasts until the end message, which allows closing again.
        if (auto* const chat = pclClient->GetDialog<CFBattleFieldRaidRewardChatDlg>())
            chat->AllowClosing(false);
        TellItem(list->items[0]);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_RAIDREWARD)
{
    const auto stage = msg.Body<RaidRewardStage>();
    if (auto* const rewards = stage ? ShowRewards() : nullptr)
    {
        rewards->NextStage(*stage);
        TellItem(stage->item);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_RAIDREWARD_DICE)
{
    const auto roll = msg.Body<int32_t>();
    if (!roll)
        return;
    // The dice are shown even if the item window could not be had.
    if (auto* const rewards = ShowRewards())
        rewards->OnRolled();
    ShowDialog(CFBattleFieldRaidRewardDiceDlg::kId);
    if (auto* const dice = GetDialog<CFBattleFieldRaidRewardDiceDlg>())
        dice->ShowRoll(*roll);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_RAIDREWARD_MSG1)
{
    const auto roll = msg.Body<RaidRewardRoll>();
    // Goes through OpenHidden and not ShowRewards, so that a roll does not call for the window to
    // be shown.
    if (auto* const rewards = roll ? OpenHidden<CFBattleFieldRaidRewardDlg>() : nullptr)
        rewards->AddRoll(*roll);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_RAIDREWARD_MSG2)
{
    constexpr int32_t kColour = 8;
    const bool severalServers = HasServerAttribute(kServerSeveralServers);
    // With several servers the texts are 2112 and 2114, which can name the winner's server;
    // otherwise 2963 and 2971.
    const int32_t won = severalServers ? 2112 : 2963, wonWith = severalServers ? 2114 : 2971;
    const auto winner = msg.Body<RaidRewardWinner>();
    const std::u16string item = winner ? ItemName({ winner->item }) : std::u16string();
    // Covers a missing body as well, since the name is then empty. That is why winner can be used
    // below without another test.
    if (item.empty())
        return;
    if (auto* const rewards = OpenHidden<CFBattleFieldRaidRewardDlg>())
        rewards->FlushRolls();
    const std::u16string name(winner->name), server = NameOfServer(winner->server);
    ShowLine(NotifyText(won).With(u"server", server, u"charname", name, u"item", item), kLineRed);
    if (auto* const chat = GetDialog<CFBattleFieldRaidRewardChatDlg>())
        chat->AddLine(NotifyText(kNotice).Get(),
            NotifyText(wonWith).With(u"server", server, u"charname", name, u"$NUM", winner->roll), kColour);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BF_RAIDREWARD_END)
{
    constexpr int32_t kOver = 2968, kWinners = 2969, kOverColour = 7, kColour = 8;
    const auto end = msg.Body<RaidRewardEnd>();
    auto* const rewards = end ? OpenHidden<CFBattleFieldRaidRewardDlg>() : nullptr;
    if (!rewards)
        return;
    rewards->FlushRolls();
    if (auto* const chat = GetDialog<CFBattleFieldRaidRewardChatDlg>())
    {
        chat->AddLine(NotifyText(kNotice).Get(), NotifyText(kOver).Get(), kOverColour);
        std::u16string names;
        // Bounded by the array, whatever count the message claims; a negative count gives no
        // names.
        for (int32_t i = 0; i < std::min(end->count, int32_t(std::size(end->names))); i++)
        {
            // The comma goes in front of each name but the first. Winners A and B give "[A], [B]",
            // and with several servers "[S1][A], [S2][B]".
            names += names.empty() ? u"" : u", ";
            if (HasServerAttribute(kServerSeveralServers))
                names += Format(u"[%s]", NameOfServer(end->servers[i]));
            names += Format(u"[%s]", end->names[i]);
        }
        if (!names.empty())
            chat->AddLine(NotifyText(kNotice).Get(), Format(u"%s %s", NotifyText(kWinners).Get(), names), kColour);
        chat->AllowClosing(true);
    }
    // The chat is not closed with the others, so its list of winners can still be read.
    if (rewards->IsOver())
        for (const WindowId dialog : { CFBattleFieldRaidRewardDlg::kId, CFBattleFieldRaidRewardDiceDlg::kId })
            CloseDialog(dialog);
}
