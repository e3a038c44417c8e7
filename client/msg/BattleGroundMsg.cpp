// The battleground: its manager reads most of what the server tells.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/battlefield/CFBGApplyDlg.h"
#include "dialogs/battlefield/CFBGApplyGSDlg.h"
#include "dialogs/battlefield/CFBGPointRewardDlg.h"
#include "dialogs/battlefield/CFBattleGroundChatDlg.h"
#include "dialogs/event/CFPointRewardDlg.h"
#include "dialogs/league/CFLOARewardDlg.h"
#include "game/KeptMsg.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "net/records/BattleGround.h"

// Takes in the server's news of the battleground. Eight messages go straight to methods of the
// battleground manager; the handlers below them read the body themselves and pass it to a
// character or a window. Where one message serves several windows, a kind in its body picks the
// one that gets it. Windows are looked up here and not opened, so news without a window to show it
// has no visible effect.
MANAGER_READS(GAMEMSG_RESPONSE_BGSTATUS, BattleGround, OnStatus);
MANAGER_READS(GAMEMSG_RESPONSE_BGQUIT, BattleGround, OnMemberQuit);
MANAGER_READS(GAMEMSG_RESPONSE_BG_OBJSTATE, BattleGround, OnObjectState);
MANAGER_READS(GAMEMSG_RESPONSE_BG_INDUNINFO, BattleGround, OnInstanceInfo);
MANAGER_READS(GAMEMSG_RESPONSE_BG_INDUNSTATUS, BattleGround, OnInstanceStatus);
MANAGER_READS(GAMEMSG_RESPONSE_BGRESULT, BattleGround, OnResult);
MANAGER_READS(GAMEMSG_RESPONSE_BG_USEITEM, BattleGround, OnUseItem);
MANAGER_READS(GAMEMSG_RESPONSE_BG_INDUNSCORE, BattleGround, OnScore);

// Somebody else reaches for a thing of the match.
ON_GAMEMSG(GAMEMSG_RESPONSE_BG_ACQUIRING)
{
    struct Acquiring
    {
        CharId charId;
        uint8_t isOn;
    };
    const auto news = msg.Body<Acquiring>();
    cltCharClient* const who = news ? FindCharacterById(news->charId) : nullptr;
    // The player's own flag is left alone; this message moves only the flags of others.
    if (who && who != FindOwnChar())
        who->SetAcquiringFlag(news->isOn);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BG_WAITCOUNT)
{
    struct WaitCount
    {
        int32_t waiting, needed, value8, value12, kind;
    };
    const auto count = msg.Body<WaitCount>();
    if (!count)
        return;
    // Kept before a window is looked for, so the last count is stored even when neither window
    // exists.
    KeepMsg(msg);
    // Kind 1 belongs to this window and any other kind to the next one, so a count reaches one of
    // them at most.
    if (auto* const all = count->kind == 1 ? GetDialog<CFBGApplyDlg>() : nullptr)
        all->UpdateWaitCount(count->waiting, count->needed, count->value8, count->value12);
    if (auto* const one = count->kind != 1 ? GetDialog<CFBGApplyGSDlg>() : nullptr)
        one->UpdateWaitCount(count->waiting, count->needed, count->value8, count->value12);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BG_CAHTMSG)
{
    const auto news = msg.Body<BattleGroundNews>();
    // A body that cannot be read gives a null window and ends the handler. Otherwise the record is
    // added first and the chat shown after it.
    if (auto* const chat = news ? GetDialog<CFBattleGroundChatDlg>() : nullptr)
    {
        chat->AddRecord(*news, 0, -1, -1);
        chat->Show();
    }
}

// Some servers put the page and the number of pages right behind the first byte.
static std::optional<BattleGroundRewards> ReadRewards(const cltMsg& msg)
{
    // Pages count from 1: 3 of 5 is a page, 0 of 5 and 6 of 5 are not.
    const auto isPage = [](int32_t page, int32_t pages) { return page >= 1 && page <= pages; };
    auto rewards = msg.Body<BattleGroundRewards>();
    const auto packed = msg.Records<int32_t>(1, 2);
    // The same bytes are read in two ways, and the packed pair wins only if the regular one makes
    // no sense and the packed one does. With 0 of 0 in the record and 2 of 7 behind the first
    // byte, the result is page 2 of 7; with 1 of 4 in the record the packed pair is ignored.
    if (rewards && !isPage(rewards->page, rewards->pages) && isPage(packed[0], packed[1]))
    {
        rewards->page = packed[0];
        rewards->pages = packed[1];
    }
    return rewards;
}

// The list of a reward shop; the first byte says of which.
ON_GAMEMSG(GAMEMSG_RESPONSE_REWARDITEMLIST)
{
    const auto rewards = ReadRewards(msg);
    if (!rewards)
        return;
    // One kind has its own shop and a range of kinds shares the second. Whatever is left goes to
    // the general shop, so a new kind lands there unless it gets a branch.
    if (rewards->kind == BattleGroundRewards::kKind)
    {
        if (auto* const shop = GetDialog<CFBGPointRewardDlg>())
            shop->SetItemList(*rewards);
    }
    else if (rewards->kind >= CFLOARewardDlg::kFirstKind && rewards->kind <= CFLOARewardDlg::kLastKind)
    {
        if (auto* const shop = GetDialog<CFLOARewardDlg>())
            shop->ShowRewardList(*rewards);
    }
    else if (auto* const shop = GetDialog<CFPointRewardDlg>())
        shop->ShowRewardList(*rewards);
}
