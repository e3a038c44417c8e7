// Messages whose content only dialogs show: kept, and the dialogs told. An answer that the player asked for opens its
// dialog; other news are read when he opens it.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/KeptMsg.h"
#include "client/msg/PlayerNews.h"
#include "game/char/cltCharClient.h"

namespace
{
    enum Way : uint8_t
    {
        kOpens,
        kRefreshes,
    };
    struct DialogMsg
    {
        uint16_t type;
        Way way;
        int32_t dialogs[3]; // 0: no more
    };
    constexpr int32_t kShapes[] = { 527, 659, 525 }, kTeams[] = { 923, 922, 921 };
    constexpr DialogMsg kDialogMsgs[] = {
        { GAMEMSG_RESPONSE_ALLSOLGETEXP, kOpens, { 537 } },
        { GAMEMSG_RESPONSE_BIRTHDAYCOMMUNITYCONFIRM, kOpens, { 183 } },
        { GAMEMSG_RESPONSE_CLASSMATEINFO, kOpens, { 157 } },
        { GAMEMSG_RESPONSE_CLASSMATE2INFO, kOpens, { 158 } },
        { GAMEMSG_RESPONSE_EVENT_QUESTATTENDENCE, kOpens, { 508 } },
        { GAMEMSG_RESPONSE_EVENT_TIMEGIFTLIST, kOpens, { 605 } },
        { GAMEMSG_RESPONSE_INSTRUCTMAKESKILLINFO, kOpens, { 193 } },
        { GAMEMSG_RESPONSE_INSTRUCTMONSTERINFO, kOpens, { 193 } },
        { GAMEMSG_RESPONSE_NEWBIELIST, kOpens, { 158 } },
        { GAMEMSG_RESPONSE_PERSON_MENTOR_CREATE_MENTORING, kOpens, { 935 } },
        { GAMEMSG_RESPONSE_PERSON_MENTOR_INFO_ALL, kOpens, { 933 } },
        { GAMEMSG_RESPONSE_SELCTSERVER, kOpens, { 731 } },
        { GAMEMSG_RESPONSE_SETLEAGUECLASS, kOpens, { 226 } },
        { GAMEMSG_RESPONSE_SETLEAGUECLASSBATTLE, kOpens, { 225 } },

        { GAMEMSG_RESPONSE_ALLCOMMUNITYINFO, kRefreshes, { 158 } },
        { GAMEMSG_RESPONSE_BFCLEARINFO, kRefreshes, { 140 } },
        { GAMEMSG_RESPONSE_BONUSPOINT, kRefreshes, { 469, 133, 842 } },
        { GAMEMSG_RESPONSE_CUSTOM_SHAPE_CHECK, kRefreshes, { kShapes[0], kShapes[1], kShapes[2] } },
        { GAMEMSG_RESPONSE_CUSTOM_SHAPE_GET, kRefreshes, { kShapes[0], kShapes[1], kShapes[2] } },
        { GAMEMSG_RESPONSE_CUSTOM_SHAPE_INFO, kRefreshes, { kShapes[0], kShapes[1], kShapes[2] } },
        { GAMEMSG_RESPONSE_FRIEND_TEAM_ACC_EXP_GET, kRefreshes, { 923 } },
        { GAMEMSG_RESPONSE_FRIEND_TEAM_LIST, kRefreshes, { kTeams[0], kTeams[1], kTeams[2] } },
        { GAMEMSG_RESPONSE_INSTRUCTACCEPTCOMPLETE, kRefreshes, { 193 } },
        { GAMEMSG_RESPONSE_KILLERLIST, kRefreshes, { 484 } },
        { GAMEMSG_RESPONSE_PANDORABOX_CONSUMEINFO, kRefreshes, { 878 } },
        { GAMEMSG_RESPONSE_PANDORABOX_GETITEM, kRefreshes, { 878 } },
        { GAMEMSG_RESPONSE_PERSON_MENTOR_CLEAR_QUEST, kRefreshes, { 934 } },
        { GAMEMSG_RESPONSE_PERSON_MENTOR_INFO, kRefreshes, { 933 } },
        { GAMEMSG_RESPONSE_PERSON_TALISMAN_INFO_ALL, kRefreshes, { 847, 261 } },
        { GAMEMSG_RESPONSE_PERSON_TALISMAN_SET, kRefreshes, { 847, 261 } },
        { GAMEMSG_RESPONSE_PERSON_TALISMAN_UNSET, kRefreshes, { 847, 261 } },
        { GAMEMSG_RESPONSE_SETEXTRAINVENINFO, kRefreshes, { 261 } },
        { GAMEMSG_RESPONSE_STARSTONE_CONFIG, kRefreshes, { 977 } },
        { GAMEMSG_RESPONSE_UPDATEEVENTSCROLL, kRefreshes, { 781 } },
    };
}

void cltClient::DoMsg_GAMEMSG_RESPONSE_KILLERLIST(const cltMsg& msg)
{
    const auto entry = std::ranges::find(kDialogMsgs, msg.GetType(), &DialogMsg::type);
    if (entry == std::end(kDialogMsgs))
        return;
    KeepMsg(msg);
    for (const int32_t dialog : entry->dialogs)
    {
        if (dialog && entry->way == kOpens)
            ShowDialog(dialog);
        if (dialog)
            RefreshDialog(dialog);
    }
}
ON_GAMEMSG(GAMEMSG_RESPONSE_KILLERLIST);
#define KEPT_TOO(name) ON_GAMEMSG_ALSO(name, GAMEMSG_RESPONSE_KILLERLIST)
KEPT_TOO(GAMEMSG_RESPONSE_ALLCOMMUNITYINFO);
KEPT_TOO(GAMEMSG_RESPONSE_ALLSOLGETEXP);
KEPT_TOO(GAMEMSG_RESPONSE_BFCLEARINFO);
KEPT_TOO(GAMEMSG_RESPONSE_BIRTHDAYCOMMUNITYCONFIRM);
KEPT_TOO(GAMEMSG_RESPONSE_BONUSPOINT);
KEPT_TOO(GAMEMSG_RESPONSE_CLASSMATE2INFO);
KEPT_TOO(GAMEMSG_RESPONSE_CLASSMATEINFO);
KEPT_TOO(GAMEMSG_RESPONSE_CUSTOM_SHAPE_CHECK);
KEPT_TOO(GAMEMSG_RESPONSE_CUSTOM_SHAPE_GET);
KEPT_TOO(GAMEMSG_RESPONSE_CUSTOM_SHAPE_INFO);
KEPT_TOO(GAMEMSG_RESPONSE_EVENT_QUESTATTENDENCE);
KEPT_TOO(GAMEMSG_RESPONSE_EVENT_TIMEGIFTLIST);
KEPT_TOO(GAMEMSG_RESPONSE_FRIEND_TEAM_ACC_EXP_GET);
KEPT_TOO(GAMEMSG_RESPONSE_FRIEND_TEAM_LIST);
KEPT_TOO(GAMEMSG_RESPONSE_INSTRUCTACCEPTCOMPLETE);
KEPT_TOO(GAMEMSG_RESPONSE_INSTRUCTMAKESKILLINFO);
KEPT_TOO(GAMEMSG_RESPONSE_INSTRUCTMONSTERINFO);
KEPT_TOO(GAMEMSG_RESPONSE_NEWBIELIST);
KEPT_TOO(GAMEMSG_RESPONSE_PANDORABOX_CONSUMEINFO);
KEPT_TOO(GAMEMSG_RESPONSE_PANDORABOX_GETITEM);
KEPT_TOO(GAMEMSG_RESPONSE_PERSON_MENTOR_CLEAR_QUEST);
KEPT_TOO(GAMEMSG_RESPONSE_PERSON_MENTOR_CREATE_MENTORING);
KEPT_TOO(GAMEMSG_RESPONSE_PERSON_MENTOR_INFO);
KEPT_TOO(GAMEMSG_RESPONSE_PERSON_MENTOR_INFO_ALL);
KEPT_TOO(GAMEMSG_RESPONSE_PERSON_TALISMAN_INFO_ALL);
KEPT_TOO(GAMEMSG_RESPONSE_PERSON_TALISMAN_SET);
KEPT_TOO(GAMEMSG_RESPONSE_PERSON_TALISMAN_UNSET);
KEPT_TOO(GAMEMSG_RESPONSE_SELCTSERVER);
KEPT_TOO(GAMEMSG_RESPONSE_SETEXTRAINVENINFO);
KEPT_TOO(GAMEMSG_RESPONSE_SETLEAGUECLASS);
KEPT_TOO(GAMEMSG_RESPONSE_SETLEAGUECLASSBATTLE);
KEPT_TOO(GAMEMSG_RESPONSE_STARSTONE_CONFIG);
KEPT_TOO(GAMEMSG_RESPONSE_UPDATEEVENTSCROLL);

// --- With a word of their own ---

static constexpr int32_t kPersonalInfoDlg = 140, kFortuneDlg = 141;

void cltClient::DoMsg_GAMEMSG_RESPONSE_SETPCROOMTIMERFUNCATB(const cltMsg& msg)
{
    const auto values = msg.Records<int32_t>(0, 2); // the buff, and how long it goes on
    if (values.size() != 2 || values[0] < 0 || values[0] > 214)
        return;
    KeepMsg(msg);
    RefreshDialog(kPersonalInfoDlg);
    RefreshDialog(kFortuneDlg);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_SETPCROOMTIMERFUNCATB);

void cltClient::DoMsg_GAMEMSG_RESPONSE_TIREDSTATUS(const cltMsg& msg)
{
    constexpr int32_t tiredDlg = 485, tiredMark = 3;
    const auto values = msg.Records<int32_t>(0, 2); // seconds played, state
    cltCharClient* const self = FindOwnChar();
    if (values.size() != 2 || !self)
        return;
    self->GetFatigue() = { uint32_t(values[0]), uint8_t(values[1]) };
    if (!values[1])
        return;
    MarkMenu({ tiredMark });
    ShowDialog(tiredDlg);
}
ON_GAMEMSG(GAMEMSG_RESPONSE_TIREDSTATUS);
