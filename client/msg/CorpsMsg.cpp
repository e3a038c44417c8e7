// The corps: what the player has reached in them, who wants to come along, and who waits in their hall.
#include "client/msg/ClientMsgMap.h"
#include "client/msg/HallNews.h"
#include "dialogs/corps/CFCorpsCreate.h"
#include "dialogs/corps/CFCorpsCreateAlarmDlg.h"
#include "dialogs/corps/CFCorpsInfo.h"
#include "dialogs/corps/CFCorpsSolComposeBase.h"
#include "dialogs/corps/CFCorpsSolDirectingCompose.h"
#include "dialogs/corps/CFCorpsSolDirectingGradeMove.h"
#include "dialogs/corps/CFCorpsSolDirectingUpgrade.h"
#include "dialogs/corps/CFCorpsSolHall.h"
#include "dialogs/corps/CFCorpsSolSelect.h"
#include "dialogs/corps/CFCorpsWaitDlg.h"
#include "dialogs/mercenary/CFSolHallEquipInven.h"
#include "game/PlayerNews.h"
#include "game/char/CharCommand.h"
#include "game/char/KnownKind.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/char/cltStoredSolInfo.h"
#include "game/community/CCorpsPersonInfoClient.h"
#include "game/quest/QuestAlarmManager.h"
#include "game/quest/cltQuestManagerOld.h"
#include "net/records/Corps.h"

#include <algorithm>

// Null until the player's own person is there. The handlers therefore ask for it before they store
// anything.
static CCorpsPersonInfoClient* FindCorps() { return FindOwnPerson() ? &FindOwnPerson()->GetCorpsInfo() : nullptr; }

// The places of the hall are entries of the second table in the player's own slot; the index is
// the one the server sends.
static cltStoredSolInfo* FindPlace(int32_t index)
{
    return pclClient->GetPersonInfoManager().GetSecondTableEntry(kOwnSlot, index);
}

// The player's main one; it has quests of its own.
static void ShowCorps(int32_t corps)
{
    // A closed window is not opened for this. The quest alarms are checked either way, because the
    // quests depend on the main corps and not on the window.
    if (auto* const window = pclClient->GetDialog<CFCorpsInfo>())
    {
        window->SelectCorps(corps);
        window->Refresh();
    }
    Quests().GetAlarms().CheckQuestAlarms();
}

// He has joined one.
static void EndInvitation()
{
    for (const WindowId id : { CFCorpsCreate::kId, CFCorpsSolSelect::kId, CFCorpsCreateAlarmDlg::kId })
        pclClient->CloseDialog(id);
}

// Who wants to come along; 0: nobody.
static void ShowWaiting(int32_t kind)
{
    // Below 1 the alarm is closed; from 1 on it is opened if need be and its portrait renewed, so
    // a second call with another kind changes the picture in the same window.
    if (kind < 1)
        pclClient->CloseDialog(CFCorpsWaitDlg::kId);
    else if (auto* const alarm = pclClient->GetOrOpenDialog<CFCorpsWaitDlg>())
        alarm->UpdatePortrait();
}

static void ShowHall()
{
    RefreshDialog<CFCorpsSolHall>();
    RefreshDialog<CFCorpsSolComposeBase>();
}

// --- Progress --------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPS_LEVELTABLE)
{
    const auto table = msg.Body<CorpsLevelTable>();
    std::vector<int64_t> thresholds, prices;
    // The test for the table is part of the loop condition, so a message without a body leaves
    // both lists empty and is turned away below.
    for (int32_t i = 0; table && i < CorpsLevelTable::kLevels; i++)
    {
        thresholds.push_back(table->levels[i].exp);
        prices.push_back(table->levels[i].selectPrice);
    }
    // The table is taken whole or not at all. Thresholds 0, 100, 100, 300 pass, as equal
    // neighbours count as sorted; 0, 300, 100 do not, and the former table stays in force.
    if (table && std::ranges::is_sorted(thresholds))
        SetCorpsLevelTable(thresholds, prices);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPS_EXPINFO)
{
    const auto news = msg.Body<CorpsExpNews>();
    if (!news || !FindCorps())
        return;
    FindCorps()->SetSlotExp(news->corps, news->exp); // the open window looks by itself
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPS_INFO)
{
    const auto news = msg.Body<CorpsNews>();
    if (!news || !FindCorps())
        return;
    // The slot is stored before ShowCorps, so that the window and the quest alarms work with the
    // new level and experience.
    FindCorps()->SetSlot(
        { .corps = news->corps, .level = news->level, .exp = news->exp, .isSelected = news->isSelected });
    if (news->isSelected)
        ShowCorps(news->corps);
    if (!news->closes)
        return;
    EndInvitation();
    // The kind comes from what GAMEMSG_RESPONSE_CORPS_SOL_ETC stored in the character. Without a
    // character it counts as 0, which closes the alarm.
    ShowWaiting(FindOwnChar() ? FindOwnChar()->GetWaitingCorps().kind : 0);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPS_MAINSELECT)
{
    const auto corps = msg.Body<int32_t>();
    if (!corps || !FindCorps())
        return;
    FindCorps()->SelectCorps(*corps);
    ShowCorps(*corps);
}

// --- Who comes along -------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPS_SOL_ETC)
{
    const auto news = msg.Body<CorpsStateNews>();
    cltCharClient* const self = FindOwnChar();
    if (!news || !self || !FindCorps())
        return;
    // State and hall level are stored before any dialog is touched, since
    // GAMEMSG_RESPONSE_CORPS_INFO reads the waiting kind from here later.
    self->GetWaitingCorps() = { news->state, news->waitingKind };
    self->SetHallLevel(news->hallLevel);
    RefreshDialog<CFCorpsSolHall>();
    // State 0 opens the alarm about creating a corps and leaves the waiting window alone. With any
    // other state EndInvitation closes that alarm again, together with the windows for creating
    // and choosing.
    if (news->state == 0)
    {
        GetOrOpenDialog<CFCorpsCreateAlarmDlg>();
        return;
    }
    EndInvitation();
    ShowWaiting(news->waitingKind);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPS_SOLSET_REMOVEITEM)
{
    if (const auto kind = msg.Body<int32_t>())
        ShowLine(NotifyText(3282).With(u"ITEMNAME", KindName(*kind)));
}

// --- The hall --------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPS_SOLHALL_UPGRADE)
{
    const auto news = msg.Body<CorpsHallUpgraded>();
    // Only result 1 carries a level to take over; with any other the hall keeps the one it has.
    if (!news || news->result != 1 || !FindOwnChar())
        return;
    FindOwnChar()->SetHallLevel(news->level);
    RefreshDialog<CFCorpsSolHall>();
    ShowLine(NotifyText(3222), kLineGreen);
}

static cltStoredSolInfo* Find(const HallMemberRef& who)
{
    // An index counts only together with its container. Index 3 in the hall is a place here, while
    // index 3 in another container gives null, so that no stranger in the hall is changed by
    // mistake.
    return who.container == HallMemberRef::kHall ? FindPlace(who.index) : nullptr;
}

static void ShowRise(bool isGood)
{
    if (auto* const scene = pclClient->GetDialog<CFCorpsSolDirectingUpgrade>())
        scene->ShowResult(isGood);
}

// By a lesson, or to another grade, which is another kind.
static void Grow(cltStoredSolInfo& learner, const CorpsLessonNews& news)
{
    if (news.result != CorpsLessonNews::kLesson)
    {
        // A kind that the client does not know is not taken over: the learner keeps his former
        // one, but is still healed and the scene still ends.
        if (KnownKind(news.kind) > 0)
            learner.SetKind(news.kind);
        // Heals after the kind is set, so that it is the new kind that is healed.
        learner.Heal();
        if (news.result == CorpsLessonNews::kUpgrade)
            ShowRise(true);
        else if (auto* const scene = pclClient->GetDialog<CFCorpsSolDirectingGradeMove>())
            scene->ShowResult();
        return;
    }
    // Read before SetLevel overwrites it, as both the healing and the scene need it. From level 4
    // to 5 the learner is healed and the scene gets 4; if he stays at 4, he gains experience
    // without healing.
    const int32_t before = learner.GetLevel();
    learner.SetExp(news.exp);
    learner.SetLevel(news.level);
    if (news.level > before)
        learner.Heal();
    if (auto* const scene = pclClient->GetDialog<CFCorpsSolDirectingCompose>())
        scene->ShowResult(news.success, before);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPS_SOL_COMPOSE)
{
    using News = CorpsLessonNews;
    const auto news = msg.Body<News>();
    if (!news)
        return;
    // The teachers are used up whether the lesson succeeds or fails; a refusal leaves them in
    // their places. Teachers outside the hall are not found here and are passed over.
    if (news->operation == News::kDone || news->operation == News::kFailed)
        for (const HallMemberRef& teacher : news->teachers)
            if (cltStoredSolInfo* const gone = Find(teacher))
                gone->ResetStored();
    cltStoredSolInfo* const learner = Find({ .container = news->container, .index = news->learner });
    // The order matters: a refusal and a failed upgrade are settled without a learner, and only
    // what is done reaches Grow, which needs a place that is in use. Any other failure changes no
    // more than the teachers' places and the view of the hall.
    if (news->operation == News::kRefused)
        CloseDialog(CFCorpsSolDirectingUpgrade::kId);
    else if (news->operation == News::kFailed && news->result == News::kUpgrade)
        ShowRise(false);
    else if (learner && learner->IsUsed() && news->operation == News::kDone)
        Grow(*learner, *news);
    ShowHall();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_CORPS_SOL_SEAL)
{
    const auto news = msg.Body<CorpsSealNews>();
    // The place is emptied but not removed, so the indexes of the others stay valid.
    if (cltStoredSolInfo* const sealed = news ? Find({ .container = news->container, .index = news->index }) : nullptr)
        sealed->ResetStored();
    ShowHall();
}

// The first number of the message decides which record the rest is read as. True means that the
// news was dealt with here; false, that the body is missing or the kind is none of those below, so
// the caller can tell the two apart.
bool OnCorpsHallNews(const cltMsg& msg)
{
    constexpr CharCommand kWentToHall = { .type = 13, .subtype = 4, .size = 4 };
    // The byte at which the place starts in a message about a single move.
    constexpr size_t kPlace = 6;
    const auto kind = msg.Body<int32_t>();
    const auto move = msg.Body<HallNews>();
    if (!kind || !move)
        return false;
    if (*kind == CorpsHallNews::kPlaces)
    {
        const auto news = msg.Body<CorpsHallNews>();
        // One message fills several places: the place at position i belongs to the index at
        // position i, and the two arrays must be read in step.
        for (int32_t i = 0; news && i < CorpsHallNews::kOnce; i++)
            TakeHallPlace(FindPlace(news->indexes[i]), news->places[i]);
        // Hidden and not closed, so the dialog still exists and can be refreshed by ShowHall
        // below.
        if (news && !news->isOpen)
            pclClient->SetDialogVisible(CFCorpsSolHall::kId, false);
    }
    else if (*kind == CorpsHallNews::kDetails)
    {
        const auto* const hall = pclClient->GetDialog<CFCorpsSolHall>();
        // The soldier is taken over first, whether or not the hall is on view. The details open
        // only if that worked and the player is looking at the hall, so late news does not bring
        // up a window after he has left.
        const bool isTaken = TakeWholeSol(FindPlace(move->index), msg);
        if (auto* const details = isTaken && hall && hall->IsVisible() ? ShowDialog<CFSolHallEquipInven>() : nullptr)
            details->ShowHallSolSecond(move->index);
        RefreshDialog<CFCorpsSolHall>();
        return true; // who is ticked for a lesson stays so
    }
    else if (*kind >= CorpsHallNews::kPutIn && *kind <= CorpsHallNews::kExchanged)
    {
        // This branch relies on the kinds from kPutIn to kExchanged having consecutive values. The
        // place goes to index2, the second index of the move.
        for (const WaitingSol place : msg.Records<WaitingSol>(kPlace, 1))
            TakeHallPlace(FindPlace(move->index2), place);
        // Only putting somebody in queues the command; for the other kinds in the range self is
        // null.
        if (cltCharClient* const self = *kind == CorpsHallNews::kPutIn ? FindOwnChar() : nullptr)
            self->QueueCommand(kWentToHall);
    }
    else
        return false;
    ShowHall();
    return true;
}
