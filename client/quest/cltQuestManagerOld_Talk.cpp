// What characters offer, and the talk about one of their quests: which step it is about, at which stage, on which page.
#include "core/Format.h"
#include "core/Utf.h"
#include "dialogs/quest/CFNewQuestDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/QuestScenes.h"
#include "game/quest/QuestTexts.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltSystemNPCInfo.h"
#include "net/cltMsg.h"
#include "net/records/QuestTalk.h"
#include "platform/File.h"
#include "present/NCSoundManager.h"
#include "present/cltSoundInfoManager.h"
#include "present/managers/LiteCutSceneManager.h"

#include <algorithm>
#include <utility>

// --- Offers and marks ------------------------------------------------------------------------------------------------

int32_t cltQuestManagerOld::FindListedQuest(int32_t quest) const { return GetSystemNPCInfo().FindQuestGiver(quest); }

std::vector<int32_t> cltQuestManagerOld::GetNPCQuestList(int32_t kind) const
{
    return GetSystemNPCInfo().GetQuests(kind);
}

// Walks through the quests of this kind and keeps the mark that ranks highest. It returns the
// index of that mark's effect, or 0 when no quest gives one.
int32_t cltQuestManagerOld::GetNPCQuestMark(int32_t kind) const
{
    enum Mark // the later one matters more
    {
        kNone,
        kNotYet,
        kDoing,
        kReady,
        kFinish,
    };
    // Rows follow the order of Mark, and the column is the quest's isMain, 0 or 1. Adding or
    // moving a mark means changing both. The row of kNone holds null pointers and must not reach
    // GetEffectIndex.
    static constexpr const char16_t* effects[][2] = { {}, { u"EFT_QUEST_NOTYET", u"EFT_QUEST_NOTYET" },
        { u"EFT_QUEST_DOING", u"EFT_QUEST_DOING" }, { u"EFT_QUEST_READY", u"EFT_QUEST_READYMAIN" },
        { u"EFT_QUEST_FINISH", u"EFT_QUEST_FINISHMAIN" } };
    constexpr int32_t kFirstSteps = 62; // its giver has more to say once it is done

    const PersonQuestProgress* const progress = FindOwnQuests();
    cltCharClient* const self = FindOwnChar();
    Mark best = kNone;
    bool isMain = false;
    // Without progress or an own character the list is empty, so the loop is skipped and the
    // result is 0. Inside it both pointers can be used unchecked.
    for (const int32_t quest : progress&& self ? GetNPCQuestList(kind) : std::vector<int32_t>())
    {
        const cltQuestRecord* const record = GetQuestInfo(quest);
        if (!record || !progress->IsQuestLineOpen(quest))
            continue;
        const QuestProgressEntry& entry = *progress->GetEntry(quest);
        Mark mark;
        // This quest keeps its ready mark after its last step. It must be tested before the branch
        // below that skips finished quests, and it returns at once, whatever mark was found so
        // far.
        if (progress->AreAllStepsDone(quest) && quest == kFirstSteps)
            return GetEffectIndex(effects[kReady][record->isMain]);
        if (entry.currentStep > 0 && entry.stage == kComplete)
            mark = kFinish; // only the reward is still to be taken
        else if (entry.currentStep > 0 && entry.stage >= kAccept && entry.stage < kComplete)
            mark = self->AreAllQuestConditionsMet(quest) &&
                           !progress->IsTimeLimitPassed(entry.currentStep, pclLogic->GetClock())
                       ? kFinish
                       : kDoing;
        else if (progress->AreAllStepsDone(quest))
            continue;
        else
            mark = progress->SomeStepAcceptable(quest, self, entry.doneSteps) ? kReady : kNotYet;
        // Only a higher mark replaces the best one, so among equals the first in the list decides
        // isMain. A plain ready quest followed by a ready main quest shows EFT_QUEST_READY, not
        // EFT_QUEST_READYMAIN.
        if (mark > best)
        {
            best = mark;
            isMain = record->isMain;
        }
        // Nothing ranks above kFinish, so the remaining quests cannot change the result.
        if (best == kFinish)
            break;
    }
    return best == kNone ? 0 : GetEffectIndex(effects[best][isMain]);
}

bool cltQuestManagerOld::DescribeNPCQuestAvailability(int32_t kind, char16_t* out, size_t capacity) const
{
    constexpr int32_t kAllDone = 103, kMore = 104;
    const PersonQuestProgress* const progress = FindOwnQuests();
    const std::vector<int32_t> quests = GetNPCQuestList(kind);
    // The test for an empty list is needed because all_of is true for no elements: somebody
    // without quests would be described as having finished them all. On false, out is left
    // untouched.
    if (quests.empty() || !progress)
        return false;
    const bool done = std::ranges::all_of(quests, [&](int32_t quest) { return progress->AreAllStepsDone(quest); });
    CopyText(out, capacity, Format(u"\n%s", GetText_TextmgrNPC(done ? kAllDone : kMore)));
    return true;
}

// Returns false when the quest should not be shown at all. The state may have been written by
// then, so it counts only after true.
bool cltQuestManagerOld::GetQuestStateForDialog(int32_t quest, cltCharCommon* character, int32_t& state) const
{
    // A refusal for this reason does not make a step unavailable: the quest stays Acceptable here,
    // and IsStepOpen treats it the same way.
    constexpr int32_t kTimeRuns = 4;
    const PersonQuestProgress* const progress = FindOwnQuests();
    const cltQuestRecord* const record = GetQuestInfo(quest);
    if (!progress || !record || !character)
        return false;
    state = Acceptable;
    const QuestProgressEntry& entry = *progress->GetEntry(quest);
    const cltQuestStepInfo* step;
    if (entry.currentStep > 0)
    {
        step = FindQuestByKey(entry.currentStep);
        // Met conditions take precedence over the stage. A running step that is neither met nor at
        // kUnderWay keeps the Acceptable set above.
        if (character->AreAllQuestConditionsMet(quest))
            state = Met;
        else if (entry.stage == kUnderWay)
            state = UnderWay;
    }
    else
        step = record->GetStepInfo(character->FindNextQuest(quest));
    // This comes before the check of the quest line, so a quest with no step left is reported as
    // Over even if its line is not open.
    if (!step)
    {
        state = Over;
        return true;
    }
    if (!progress->IsQuestLineOpen(quest))
        return false;
    int32_t reason = -1;
    // CanAcceptQuest fills in the reason, so it has to run before the comparison. Refused with
    // reason 4 the state stays Acceptable; refused with any other it becomes NotYet. A running
    // step is not asked about again.
    if (entry.currentStep <= 0 && !character->CanAcceptQuest(*step, reason, 0) && reason != kTimeRuns)
        state = NotYet;
    return true;
}

// --- The talk --------------------------------------------------------------------------------------------------------

bool cltQuestManagerOld::IsStepOpen(int32_t quest, int32_t step) const
{
    constexpr int32_t kTimeRuns = 4;
    const PersonQuestProgress* const progress = FindOwnQuests();
    const cltQuestStepInfo* const info = FindQuestByKey(step);
    cltCharClient* const self = FindOwnChar();
    int32_t reason = -1;
    // The reason is valid only after CanAcceptQuest has refused, which the order of the ||
    // ensures.
    return progress && info && self && progress->IsQuestLineOpen(quest) &&
           (self->CanAcceptQuest(*info, reason, 0) || reason == kTimeRuns);
}

// Quest 0 stands for the first one on offer. If there is none, or the quest has no record, the
// talk keeps only the character and the dialog is not refreshed.
void cltQuestManagerOld::StartNPCConversation(int32_t kind, int32_t quest)
{
    // Clears the step, stage, page and last offered step of the previous talk, which the update
    // methods would otherwise compare with the new one.
    talk = {};
    talk.npc = kind;
    if (quest == 0)
    {
        const std::vector<int32_t> offered = GetNPCQuestList(kind);
        quest = offered.empty() ? -1 : offered[0];
    }
    if (!GetQuestInfo(quest))
        return;
    talk.quest = quest;
    // The stage must be settled first, because RefreshQuestDialog draws whatever step, stage and
    // page the talk holds.
    UpdateDialogStage();
    RefreshQuestDialog();
    stateChanged = true;
}

// Picks the conversation from the talk's step and stage. The result points into the quest's
// record, belongs to it, and is null when there is no fitting text.
const QuestConversation* cltQuestManagerOld::GetTalkConversation() const
{
    const cltQuestRecord* const record = GetQuestInfo(talk.quest);
    if (!record)
        return nullptr;
    const cltQuestStepText* const text = record->GetStepText(record->FindStep(talk.step));
    if (talk.stage == kComplete)
        return text ? &text->complete : nullptr;
    // A multi quest shows its own greeting until a step is chosen, then that step's greeting, also
    // while the step is under way.
    if (record->formType == cltQuestRecord::kMulti)
        return text ? &text->greeting : &record->greeting;
    if (!text)
        return nullptr;
    return talk.stage == kUnderWay             ? &text->middle
           : IsStepOpen(talk.quest, talk.step) ? &text->greeting
                                               : &text->stepBeforeMissing;
}

// Brings the talk into line with the player's progress. It is called repeatedly, so the page goes
// back to the first only when the step or stage has really changed.
void cltQuestManagerOld::UpdateDialogStage()
{
    const PersonQuestProgress* const progress = FindOwnQuests();
    const cltQuestRecord* const record = GetQuestInfo(talk.quest);
    cltCharClient* const self = FindOwnChar();
    if (!progress || !record || !self)
        return;
    const QuestProgressEntry& entry = *progress->GetEntry(talk.quest);
    // Must be called after step and stage are set, since GetTalkConversation chooses the pages by
    // them.
    const auto countPages = [&]
    {
        const QuestConversation* const pages = GetTalkConversation();
        talk.pageCount = pages ? int32_t(pages->lines.size()) : 0;
    };
    if (entry.currentStep <= 0)
    {
        talk.stage = kAccept;
        // Only a single quest moves on to its next step by itself. For a multi quest the step in
        // the talk is left as it is.
        if (record->formType == cltQuestRecord::kSingle)
        {
            const int32_t next = record->GetStep(self->FindNextQuest(talk.quest));
            if (next <= 0)
                return;
            if (next != talk.step)
                talk.page = 0;
            talk.step = next;
        }
        countPages();
        return;
    }
    // A stage below 1 counts as kAccept. The page count is tested too, so that a talk whose stage
    // already agrees but whose pages were not counted yet is still filled in.
    if (const int32_t stage = entry.stage < 1 ? int32_t(kAccept) : entry.stage;
        stage != talk.stage || talk.pageCount == 0)
    {
        talk.step = entry.currentStep;
        talk.stage = stage;
        talk.page = 0;
        countPages();
    }
    // A step that this quest no longer has would never end.
    if (record->FindStep(entry.currentStep) < 0)
        self->SendMsg(cltMsg(CancelQuestRequest::kType,
            CancelQuestRequest{ .quest = uint16_t(talk.quest), .unused = 0, .step = entry.currentStep }));
}

// Each conversation may have a recording, named by its first line. That of the middle is played in lists, too, where
// the greeting stays to be read.
bool cltQuestManagerOld::PlayQuestVoice()
{
    const cltQuestStepText* const text = GetQuestSubRecord(talk.step, talk.quest);
    const QuestConversation* const said = text && talk.stage == kUnderWay ? &text->middle : GetTalkConversation();
    const char16_t* const form = GetFormNameOfQuest(talk.quest);
    if (!said || said->lines.empty() || !form || !IsStepOpen(talk.quest, talk.step))
        return false;
    const std::u16string file =
        Format(u"LANG/%s/FxSound/Quest/%s/%s.ogg", GetLanguageFolder(), form, said->lines[0].key);
    // Checked before the old voice is stopped, so a line without a recording does not cut off the
    // one that is playing.
    if (!platform::FileExists(file))
        return false;
    StopQuestVoice();
    // The name is kept because StopQuestVoice needs the same string to stop the sound.
    voice = ToUtf8(file);
    return Sounds().PlayEffectSound(voice.c_str());
}

void cltQuestManagerOld::StopQuestVoice()
{
    // The exchange empties the member first, so a second call finds nothing to stop.
    if (const std::string said = std::exchange(voice, {}); !said.empty())
        Sounds().StopEffectSound(said.c_str());
}

// Quest, step and stage come from the caller, but the page is that of the current talk. Null means
// that there is nothing to say.
const char16_t* cltQuestManagerOld::GetDialogConversationPage(
    int32_t quest, int32_t step, int32_t stage, bool acceptable) const
{
    const cltQuestRecord* const record = GetQuestInfo(quest);
    const cltQuestStepText* const text = record ? record->GetStepText(record->FindStep(step)) : nullptr;
    // The middle has just its first line shown, whatever the page, and this answer does not need
    // the quest dialog to be open.
    if (stage == kUnderWay)
        return text ? text->middle.GetLine(0) : nullptr;
    if (!record || !pclClient->GetDialog(CFNewQuestDlg::kId))
        return nullptr;
    if (stage == kComplete)
        return text ? text->complete.GetLine(talk.page) : nullptr;
    if (record->formType == cltQuestRecord::kMulti)
        return (text ? text->greeting : record->greeting).GetLine(talk.page);
    return text ? (acceptable ? text->greeting : text->stepBeforeMissing).GetLine(talk.page) : nullptr;
}

// Updates the stage, then the button and the view, and last sets off the scenes for a step that is
// newly offered or newly acceptable.
void cltQuestManagerOld::UpdateQuestDialog()
{
    auto* const dialog = pclClient->GetDialog<CFNewQuestDlg>();
    const PersonQuestProgress* const progress = FindOwnQuests();
    cltCharClient* const self = FindOwnChar();
    if (!dialog || !progress || !self)
        return;
    UpdateDialogStage();
    dialog->SetCanComplete(talk.stage == kUnderWay && talk.step > 0 && self->AreAllQuestConditionsMet(talk.quest) &&
                           !progress->IsTimeLimitPassed(talk.step, pclClient->GetClock()));
    RefreshQuestDialog();
    const bool hasEnded = progress->IsStepBitDone(talk.quest, FindStepIndex(talk.quest, talk.step));
    // A step can be offered without being acceptable. If step 12 is refused, offered is 12 and
    // acceptable 0; once the refusal falls away, acceptable turns to 12 and only the second scene
    // starts.
    const int32_t offered = talk.stage == kAccept && !hasEnded ? talk.step : 0,
                  acceptable = IsStepOpen(talk.quest, offered) ? offered : 0;
    // The new value is stored in any case, also 0. Staying on step 12 plays its scene once, while
    // going from 12 to 0 and back to 12 plays it again.
    if (std::exchange(talk.offered, offered) != offered && offered > 0) // of several he chooses one after the other
        PlayQuestScenes(QuestMoment::Greeting, offered);
    if (std::exchange(talk.acceptable, acceptable) != acceptable && acceptable > 0)
        pclClient->GetLiteCutScenes().OnQuestGreeting(acceptable);
}

// Builds the whole view anew from the talk without changing the talk, so it can be called whenever
// something shown may have changed.
void cltQuestManagerOld::RefreshQuestDialog()
{
    auto* const dialog = pclClient->GetDialog<CFNewQuestDlg>();
    const cltQuestRecord* const record = GetQuestInfo(talk.quest);
    cltCharClient* const self = FindOwnChar();
    if (!dialog || !record || !self)
        return;
    const cltQuestStepInfo* const step = FindQuestByKey(talk.step);
    const cltQuestStepText* const text = record->GetStepText(record->FindStep(talk.step));
    const bool isMulti = record->formType == cltQuestRecord::kMulti, isOpen = IsStepOpen(talk.quest, talk.step);
    const auto orEmpty = [](const char16_t* words) { return std::u16string(words ? words : u""); };

    QuestTalkView view;
    view.npc = FindKindName(talk.npc);
    if (text && (isOpen || talk.stage != kAccept)) // who has taken it may have a full bag by now
        view.title = orEmpty(text->title.GetText());
    // A multi quest under way asks for kAccept, because kUnderWay would give the middle line
    // instead of the greeting. The false has no effect there, since multi quests ignore it.
    view.conversation = orEmpty(isMulti && talk.stage == kUnderWay
                                    ? GetDialogConversationPage(talk.quest, talk.step, kAccept, false)
                                    : GetDialogConversationPage(talk.quest, talk.step, talk.stage, isOpen));
    // Before a step is chosen, the last page of the greeting counts as well: page 2 of 3 pages
    // gives 2 + 1 >= 3.
    const bool isChosen = isMulti && (talk.step > 0 || talk.page + 1 >= talk.pageCount);
    if (step && (talk.stage == kUnderWay || (talk.stage == kAccept && isChosen)))
    {
        for (int32_t i = 0; i < step->GetConditionCount(); i++)
        {
            QuestTalkView::Condition condition;
            if (DescribeClearCondition(*self, talk.quest, *step, i, condition.text, condition.progress))
            {
                // The index is that of the step's condition, not of the view's list. Conditions
                // without a description are left out, so the two can differ.
                condition.isMet = self->IsQuestConditionMet(talk.quest, i);
                view.conditions.push_back(std::move(condition));
            }
        }
        view.reward = DescribeStepReward(*step);
    }
    // A single quest that can be taken at once shows no requirements. They appear for multi
    // quests, for a step under way and for one that is not open.
    if (step && talk.stage != kComplete && (isMulti || talk.stage == kUnderWay || !isOpen))
        view.accept = DescribeAcceptCondition(step->accept);
    // The result can be ignored: on failure image and part are not written, so the view keeps its
    // empty path.
    GetQuestImage(talk.step, talk.stage, view.image, view.imagePart);
    dialog->ShowTalk(view);
}

bool cltQuestManagerOld::GetQuestImage(int32_t step, int32_t stage, std::u16string& path, Rect& part) const
{
    const int32_t quest = FindQuestOfUnique(step);
    const cltQuestStepText* const text = GetQuestSubRecord(step, quest);
    if (!text || (stage == kComplete      ? text->clearImage
                     : stage == kUnderWay ? text->middleImage
                                          : text->startImage) != 1)
        return false;
    const char16_t* const folder = GetLanguageFolder();
    // Start and middle share one file, the middle lying below the start. Under way the part runs
    // from 211 to 421, otherwise from 0 to 210.
    const int32_t top = stage == kUnderWay ? 211 : 0;
    // Step 57 gives 57_1 for the start and the middle, and 57_2 for the end, each followed by the
    // language folder's name.
    path = Format(u"LANG/%s/QuestImg/%s/%d_%d_%s.tga", folder, GetFormNameOfQuest(quest), step,
        stage == kComplete ? 2 : 1, folder);
    part = { 0, top, 301, top + 210 };
    return true;
}
