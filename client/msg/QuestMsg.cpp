// How far the player is in his quests, as the server keeps it.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "dialogs/quest/CFStoryBookDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoManager.h"
#include "game/item/StoryBookTable.h"
#include "game/item/cltItemManagerClient.h"
#include "game/quest/QuestAlarmManager.h"
#include "game/quest/QuestConditions.h"
#include "game/quest/QuestMessages.h"
#include "game/quest/QuestScenes.h"
#include "game/quest/QuestTexts.h"
#include "game/quest/cltQuestManagerOld.h"

#include <algorithm>
#include <map>
#include <span>
#include <utility>

// Those around him whom his quests want have a sign, also when he has taken one just now.
static void MarkWanted()
{
    const cltCharManager& characters = pclClient->GetCharManager();
    // Whether a kind is wanted is worked out once and then kept for this pass. With ten characters
    // of one kind around, the quests are asked once instead of ten times.
    std::map<int32_t, bool> wanted; // by kind
    for (int32_t i = 0; i < characters.GetActiveCount(); i++)
    {
        cltCharClient* const character = characters.GetChar(characters.GetActiveSlot(i));
        // Only NPCs can have the sign; players and empty slots are passed over.
        if (!character || !cltCharManager::IsNpc(character->GetCharUnique()))
            continue;
        // A new kind enters the map as false and gets its real answer just below; a known one
        // keeps the answer it has.
        const auto [kind, isNew] = wanted.try_emplace(character->GetKind());
        if (isNew)
            kind->second = pclClient->IsQuestTargetKind(kind->first, true);
        // Set in both cases, so a sign also goes away when the quest no longer wants that kind.
        character->SetQuestTarget(kind->second);
    }
}

// The common end of the handlers that change progress. It reads the entries as they are now, so
// they must be stored before it is called.
static void ShowProgress()
{
    MarkWanted();
    cltQuestManagerOld& quests = pclClient->GetQuestManager();
    quests.MarkStateChanged();
    quests.GetAlarms().RefreshAfterQuestProgress();
}

// The hint to jump goes with the step that asks for it.
static void ShowJumpHint()
{
    constexpr int32_t kJumpStep = 32600;
    if (const cltCharClient* const self = FindOwnChar(); !self || !self->IsCurrentQuest(kJumpStep))
        return;
    // Opening the window is enough here; nothing is set in it.
    pclClient->GetOrOpenDialog(kTutorialJumpMsgWindow);
}

// Its time ends with the step, in whatever way that ends: else no other could be taken until it has run out.
static void EndTimeAttackOfDone(PersonQuestProgress& progress)
{
    // GetTimeAttack fills in both values. If no time attack runs, no entry is looked up and the
    // method returns below.
    int32_t quest = -1, step = 0;
    const QuestProgressEntry* const entry = progress.GetTimeAttack(quest, step) ? progress.GetEntry(quest) : nullptr;
    // Once it is complete, only the last pages are left.
    if (!entry || (entry->currentStep == step && entry->stage != QuestProgressEntry::Complete))
        return;
    // The stored time attack is cleared as well as its window, since it is the stored one that
    // blocks another.
    progress.SetTimeAttack(-1, 0, 0);
    pclClient->CloseDialog(kQuestTimerWindow);
}

// Only this client has seen which places he has reached: news of his other goals must not send him there again.
static void KeepReachedPlaces(const QuestProgressEntry& before, QuestProgressEntry& now)
{
    // Counts can be carried over only within the same step, because the next step has other
    // conditions in the same places. Otherwise the step stays null and the loop doesn't run.
    const cltQuestStepInfo* const step =
        now.currentStep == before.currentStep ? Quests().FindQuestByKey(now.currentStep) : nullptr;
    for (int32_t i = 0; step && i < step->GetConditionCount(); i++)
        if (QuestCondition(step->GetCondition(i)->kind) == QuestCondition::GOMAPPOS)
            now.conditions[i].count = std::max(now.conditions[i].count, before.conditions[i].count);
}

static void TakeSpecialQuest(PersonQuestProgress& progress, const SpecialQuestRecord& record)
{
    // A reference, so the fields are written straight into the player's progress. Fields that the
    // record doesn't bring keep their values.
    cltQuestStepInfo& special = progress.GetSpecialQuest();
    special.step = record.step;
    special.conditionCount = record.conditionCount;
    std::ranges::copy(record.conditions, special.conditions);
    special.timeLimit = record.timeLimit;
    special.reward = record.reward;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_QUEST)
{
    const auto page = msg.Body<PersonQuestPage>();
    PersonQuestProgress* const progress = FindOwnQuests();
    // The start comes from the server, and looking up its entry also checks its range. A page that
    // begins nowhere is dropped whole.
    if (!page || !progress || !progress->GetEntry(page->start))
        return;
    // The special quest is taken from the page that starts at 0; on other pages it is ignored.
    if (page->start == 0)
        TakeSpecialQuest(*progress, page->special);
    for (int32_t i = 0; i < PersonQuestPage::kEntries; i++)
        if (QuestProgressEntry* const entry = progress->GetEntry(page->start + i))
            *entry = page->entries[i];
    // Signs, alarms and windows wait for the last page, so they are never worked out from half the
    // progress.
    if (!page->isLast)
        return;
    EndTimeAttackOfDone(*progress); // they may have been reset
    GetQuestManager().GetAlarms().SetProgressTold();
    ShowProgress();
    // Every entry may have changed, so the tracker is built anew, but only if it exists.
    if (auto* const tracker = GetDialog<CFQuestConditionDlg>())
        tracker->RebuildAll();
    ShowJumpHint();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATEQUEST)
{
    const auto update = msg.Body<QuestUpdate>();
    PersonQuestProgress* const progress = FindOwnQuests();
    QuestProgressEntry* const entry = update && progress ? progress->GetEntry(update->quest) : nullptr;
    if (!entry)
        return;
    // The old stage must be read before the entry is replaced. Comparing the two makes the scenes
    // play once, when the quest becomes complete, and not with each later update.
    if (update->entry.stage == QuestProgressEntry::Complete && entry->stage != QuestProgressEntry::Complete)
        PlayQuestScenes(QuestMoment::End, update->entry.currentStep);
    // The step goes from none to a real one, so the quest has just been taken and its alarms have
    // done their work.
    if (entry->currentStep <= 0 && update->entry.currentStep > 0)
        GetQuestManager().GetAlarms().RemoveQuestAlarms(update->quest);
    // The new entry is stored and the old one kept, because the places reached are known only from
    // the old one.
    const QuestProgressEntry before = std::exchange(*entry, update->entry);
    KeepReachedPlaces(before, *entry);
    // A change in another quest leaves the running clock alone.
    if (progress->IsTimeAttackOf(update->quest))
        EndTimeAttackOfDone(*progress);
    if (auto* const tracker = GetDialog<CFQuestConditionDlg>())
        tracker->UpdateQuest(update->quest);
    ShowProgress();
    ShowJumpHint();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_UPDATESPECIALQUEST)
{
    const auto record = msg.Body<SpecialQuestRecord>();
    PersonQuestProgress* const progress = FindOwnQuests();
    if (!record || !progress)
        return;
    TakeSpecialQuest(*progress, *record);
    // Quest 0 is the special quest. Its data is stored in any case; only the display waits until
    // it is under way.
    if (!progress->IsQuestUnderWay(0))
        return; // that he has taken it is told by itself, before or after this
    MarkWanted();
    if (auto* const tracker = GetDialog<CFQuestConditionDlg>())
        tracker->UpdateQuest(0);
    if (auto* const book = FindOpenDialog<CFQuestInfoV2Dlg>())
        book->OnQuestDataChanged();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETQUESTFAVORITE)
{
    constexpr int32_t kMarked = 3407, kNoLonger = 3408;
    const auto favorite = msg.Body<QuestFavorite>();
    // Without progress there is nothing to mark, and no line may claim that there was.
    if (!favorite || !FindOwnQuests())
        return;
    // The mark is stored before ShowProgress, which refreshes the alarms from it.
    FindOwnQuests()->SetFavorite(favorite->quest, favorite->on != 0);
    ShowLine(NotifyText(favorite->on ? kMarked : kNoLonger), kLineWhite);
    ShowProgress();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SPECIALQUESTMADE)
{
    constexpr int32_t ofGuild = 2;
    const auto mode = msg.Body<int32_t>();
    const PersonQuestProgress* const progress = FindOwnQuests();
    std::u16string goal;
    // The notice needs the player and his progress, while the book further down opens with the
    // mode alone.
    if (mode && progress && FindOwnChar())
    {
        // The goal is written into the string passed last, so this must run before the notice is
        // put together.
        DescribeClearConditions(*FindOwnChar(), 0, progress->GetSpecialQuest(), goal);
        ShowNotice(MessageBoxText(*mode == ofGuild ? 286 : 468),
            MessageBoxText(143).With(
                u"status", goal, u"reward", DescribeRewardRecord(progress->GetSpecialQuest().reward)));
    }
    if (auto* const book = mode ? GetOrOpenDialog<CFQuestInfoV2Dlg>() : nullptr)
    {
        book->Show();
        // The mode is set before the book turns to quest 0, the special one.
        book->SetSpecialQuestMode(*mode);
        book->OpenAtStep(0, 0);
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SHOWSTORYBOOK)
{
    const auto book = msg.Body<int32_t>();
    // If a story book already exists, it stays as it is and the new number is ignored. A number
    // without a book opens no window.
    if (!book || !GetItemManager().GetStoryBooks().HasBook(*book) || GetDialog(CFStoryBookDlg::kId))
        return;
    if (auto* const dialog = GetOrOpenDialog<CFStoryBookDlg>())
        dialog->ShowBook(*book);
}
