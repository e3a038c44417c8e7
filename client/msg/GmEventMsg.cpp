// Events that game masters run: what happens goes to their manager, lists go to their windows.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFGMEventKillCountDlg.h"
#include "dialogs/event/CFGMEventRankInfoDlg.h"
#include "dialogs/event/CFGMEventRewardBoardDlg.h"
#include "dialogs/event/CFGMEventVillageDefenceDlg.h"
#include "dialogs/event/CFHistoryInvasionEventRankDlg.h"
#include "game/event/cltGMEventClient.h"

// Passes news about game master events on to two kinds of receivers. Messages about the course of
// an event go through GM_EVENT and this helper, which reads the record and calls the event manager
// only if the body could be read. Notices reach the manager as text alone. Scores, ranks and
// rewards meant for one window go straight to it through GetDialog, and are dropped when there is
// no such window.
template <class T, class Use>
static void WithEvents(const cltMsg& msg, Use use)
{
    if (const auto body = msg.Body<T>())
        use(pclClient->GetGMEvents(), *body);
}

// The action runs in a lambda where events, body and msg are in scope, so it can also read what
// follows the record. Record is a single macro parameter: a type with a comma in it, such as
// std::array<int32_t, 2>, would be split and needs a name of its own first.
#define GM_EVENT(name, Record, ...)                                                                                    \
    ON_GAMEMSG(name)                                                                                                   \
    {                                                                                                                  \
        WithEvents<Record>(msg, [&](cltGMEventClient& events, const Record& body) { __VA_ARGS__; });                   \
    }

// The text follows this head at byte 4. unused2 keeps that distance, as the handler starts reading
// at sizeof body.
struct Speech
{
    int16_t charId, unused2;
};
struct RoundEnd
{
    int32_t event;
    int16_t type, goal;
    uint16_t round;
};

GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_SHOWUI, GmEvent, body.isShown ? events.ShowUI(body) : events.HideUI(body));
GM_EVENT(GAMEMSG_RESPONSE_GIVEUPTRAININGCENTER, GmEvent, events.HideUI(body));
GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_PLAYBGM, GmEventMusic, events.PlayMusic(body));
GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_SHOWFXONMAPUI, GmEventVillages, events.MarkVillages(body.villages, body.onMap));
GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_SMOKEONVILLAGE, GmEventVillages, events.SetSmokeVillages(body.villages, body.smokes));
GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_SHOWVICTORYUI, GmEventEnd, events.End(body.type, body.event, true));
GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_SHOWFAILUI, GmEventEnd, events.End(body.type, body.event, false));
GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_SHOWNEXTROUNDUI, GmEventEnd, events.NextRound(body.type, body.event));
// Hands over a fresh record in which just the count and the type are set.
GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_KILLCOUNT, GmEventKills,
    events.SetTotalKills({ .count = int16_t(body.count), .type = body.type }));
GM_EVENT(GAMEMSG_RESPONSE_GME_SYNCPLAYERKILLCOUNT, GmEventKills, events.SetOwnKills(body));
// Rounds of other event types are dropped here.
GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_UPDATEEVENTUI, RoundEnd,
    if (body.type == cltGMEventClient::kTraining) events.RoundClear(body.event, body.goal, body.round));
GM_EVENT(GAMEMSG_RESPONSE_GME_ACT_MONSTERCHAT, Speech,
    events.MonsterChat({ body.charId }, FieldText(msg.Records<char16_t>(sizeof body))));

ON_GAMEMSG(GAMEMSG_RESPONSE_GME_ACT_NOTICEALL) { GetGMEvents().NoticeAll(FieldText(msg.Records<char16_t>(0))); }

ON_GAMEMSG(GAMEMSG_RESPONSE_GME_ACT_NOTICEGUILD) { GetGMEvents().GuildNotice(FieldText(msg.Records<char16_t>(0))); }

// --- For one window --------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_GME_ACT_SYNCEVENTPOINT)
{
    struct Points
    {
        int16_t points;
        uint16_t max;
    };
    const auto points = msg.Body<Points>();
    // A max of 0 leaves the pointer null, which keeps the line below from dividing by zero. With
    // 150 of 200 points the window gets 150 * 100 / 200 = 75, and fractions are cut off: 1 of 3
    // gives 33.
    auto* const defence = points && points->max ? GetDialog<CFGMEventVillageDefenceDlg>() : nullptr;
    if (defence)
        defence->SetDefencePercent(points->points * 100 / points->max);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_POPSTAGEMONKILLCOUNT)
{
    const auto values = msg.Body<std::array<int32_t, 2>>();
    // The second value is the total that is shown; the first is not used.
    if (auto* const counter = values ? GetDialog<CFGMEventKillCountDlg>() : nullptr)
        counter->SetTotalKillCount((*values)[1]);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GME_ACT_TOPRANKINFO)
{
    const auto ranks = msg.Body<GmEventRanks>();
    if (auto* const dialog = ranks ? GetDialog<CFGMEventRankInfoDlg>() : nullptr)
        dialog->SetRankList(*ranks);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GME_ACT_HITOPRANKINFO)
{
    const auto ranks = msg.Body<GmInvasionRanks>();
    if (auto* const dialog = ranks ? GetDialog<CFHistoryInvasionEventRankDlg>() : nullptr)
        dialog->SetRanking(*ranks);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_GME_REWARDDATA)
{
    const auto rewards = msg.Body<GmEventRewards>();
    if (auto* const dialog = rewards ? GetDialog<CFGMEventRewardBoardDlg>() : nullptr)
        dialog->SetRewardData(*rewards);
}
