/*
 * Runs the conversation with an NPC about a quest, from offer through running to reward. The quest
 * manager holds the state of the talk (quest, step, stage and page); this dialog reads it and
 * draws it. OpenForNpc starts a talk, then Action asks FindStage for the current stage and passes
 * it to ApplyStage, which rebuilds the controls only when the stage has changed. ShowTalk fills in
 * the words. The player's clicks go out through Request, and the dialog moves on once the manager
 * reports a new stage.
 */
#include "dialogs/quest/CFNewQuestDlg.h"

#include "core/Format.h"
#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "dialogs/quest/CFQuestLimitNotifyDlg.h"
#include "dialogs/quest/CFQuestSelectItemDlg.h"
#include "dialogs/world/CFSystemNPCDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/QuestScenes.h"
#include "game/quest/QuestTexts.h"
#include "game/quest/cltQuestManagerOld.h"
#include "net/records/QuestTalk.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"
#include "ui/MsgBoxInfo.h"

#include <algorithm>

const DialogLayout& CFNewQuestDlg::Layout() const
{
    using D = CFNewQuestDlg;
    static constexpr ListColumn stepColumns[] = { { 290, kLineLeft, InterfaceText(1485) } };
    static constexpr ListColumn conditionColumns[] = { { 280, kLineLeft } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(0, u"imagestatic_border", kNoMouse),
        Bind<&D::npcName>(2099, u"statictext_npcname", kLineCentre),
        Bind<&D::questTitle>(2100, u"statictext_questtitle", kLineCentre),
        Bind<&D::image>(2120, u"imagestatic_IMAGE", kNoMouse | kHidden),
        Bind<&D::conditionPanel>(2102, u"imagestatic_condition", kNoMouse),
        Bind<&D::missionPanel>(2103, u"imagestatic_mission", kNoMouse),
        Bind<&D::rewardPanel>(2104, u"imagestatic_reward", kNoMouse),
        Bind<&D::listBack>(2105, u"imagestatic_listBG", kNoMouse | kHidden),
        Bind<&D::former>(2115, u"button_pre", Click<&D::ShowFormerPage>),
        Bind<&D::next>(2117, u"button_next", Click<&D::ShowNextPage>),
        Bind<&D::start>(2118, u"button_start", Click<&D::Start>),
        Bind<&D::giveUp>(2119, u"button_cancel", Click<&D::GiveUp>),
        CloseButton(u"button_exit", Click<&D::Leave>),
        Bind<&D::steps>(2101, u"listbox_questlist", Columns(stepColumns), Change<&D::ChooseStep>),
        Bind<&D::conversation>(2106, u"colorstatic_conversation"),
        Bind<&D::shortConversation>(2107, u"colorstatic_mldconversation"),
        Bind<&D::conditionTitle>(2121, u"statictext_conditiontitle", QuestText(63)),
        Bind<&D::accept>(2122, u"colorstatic_condition"),
        Bind<&D::missionTitle>(2108, u"statictext_missiontitle", QuestText(17)),
        Bind<&D::conditions>(2112, u"listbox_clearcondition", Columns(conditionColumns)),
        Bind<&D::timeTitle>(2109, u"statictext_timeattack", QuestText(215)),
        Bind<&D::time>(2110, u"colorstatic_timeattack"),
        Bind<&D::rewardTitle>(2123, u"statictext_rewardtitle", QuestText(20)),
        Bind<&D::reward>(2124, u"colorstatic_reward"),
        Bind<&D::quizTitle>(2125, u"statictext_quiz"),
        Bind<&D::quiz>(2126, u"editbox_quiz", Enter<&D::Answer>),
        Bind<&D::modelPlace>(2127, u"statictext_modelBase"),
        Unnamed<CDUIStatic>(2128, u"statictext_modelClip"),
        Bind<&D::pageCount>(2129, u"statictext_pageCount", kLineCentre),
    };
    // Action, which notices changes of stage, runs at this interval of 100 milliseconds.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/NewQuestDlg/DLG_NewQuest.ddf",
        .dialog = u"dialog_NewQuest",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .actionMs = 100,
        .until = Moment::Elsewhere | Moment::TopDungeon };
    return layout;
}
REGISTER_DIALOG(CFNewQuestDlg, CFNewQuestDlg::kId);

// Looked up anew on each call, because ChooseStep can change the step in the middle of a talk. The
// result can be null.
static const cltQuestStepInfo* TalkStep() { return Quests().FindQuestByKey(Quests().GetTalkStep()); }

void CFNewQuestDlg::OnCreate()
{
    for (const WindowId other : { CFSystemNPCDlg::kId, CFQuestLimitNotifyDlg::kId })
        pclClient->CloseDialog(other);
    constexpr int32_t kBorder = 10;
    conditions->SetColumn(0, conditions->GetWidth() - kBorder, kLineLeft);
    conditions->ShowHeader(false);
    conditions->EnableItemToolTips(true);
    steps->ShowHeader(true);
    SetSelectionBar(*steps, { u"DUI\\Image\\NewQuest_284X18_SelectBar.tga", { 0, 0, 284, 18 } });
    pclClient->SetDialogVisible(CFQuestInfoV2Dlg::kId, false);
    // Stays hidden until OpenForNpc has found that there is something to talk about.
    Hide();
}

void CFNewQuestDlg::OpenForNpc(int32_t kind, int32_t quest, bool force)
{
    constexpr int32_t kBuffWithoutCloseUp = 89, kNothingMore = 5064;
    // Has to come first: the getters used below and in FindStage read the talk that this call
    // begins.
    Quests().StartNPCConversation(kind, quest);
    const cltCharClient* const self = FindOwnChar();
    if (!self || !self->GetPersonInfo())
        return Close();
    // The close-up on the NPC is left out for a character with this buff, unless the caller forces
    // it.
    pclClient->GetScreenEffect().SetNpcTalkMode(
        force || !self->GetPersonInfo()->HasBuff(kBuffWithoutCloseUp), kind, self->GetMapIndex());
    // Forget the former talk, or ApplyStage and ShowTalk would take an equal stage or equal words
    // for already drawn.
    shownStage = kNone;
    shown = {};
    refusalTold = canComplete = false;
    int32_t reason = -1;
    const Stage stage = FindStage(reason);
    if (IsList())
        FillStepList();
    if (stage != kOver)
    {
        ApplyStage(stage);
        Show();
        Quests().RefreshQuestDialog();
        model.Show(kind, *this, *modelPlace);
        return;
    }
    const char16_t* const goodbye = Quests().GetGoodbyeText(Quests().GetTalkQuest());
    // An absent or empty goodbye is replaced by a general text. The words are copied here, before
    // this dialog closes.
    const std::u16string words = goodbye && *goodbye ? goodbye : GetText_TextMgr(kNothingMore);
    Hide();
    // From here on only the parameter and local variables are used, no member of the dialog.
    CloseDialog();
    if (auto* const notice = pclClient->GetOrOpenDialog<CFQuestLimitNotifyDlg>())
    {
        notice->SetNpc(kind);
        notice->SetText(words.c_str());
    }
}

void CFNewQuestDlg::Close() { CloseNpcTalkDialog(); }

void CFNewQuestDlg::StopVoice() { Quests().StopQuestVoice(); }

// --- What is to be read ----------------------------------------------------------------------------------------------

void CFNewQuestDlg::ShowTalk(const QuestTalkView& talk)
{
    // canComplete is compared as well, because the title changes with it even when the words are
    // the same.
    if (talk == shown && canComplete == shownAsDone)
        return;
    constexpr Color kMet = 0xFF54FF00, kOpen = 0xFFFFF116;
    constexpr int32_t kToBeFinished = 114; // in the Letter table
    // This has to be compared before shown is overwritten. A change elsewhere, such as in a
    // condition's progress, lets the voice go on.
    if (talk.conversation != shown.conversation)
        StopVoice(); // it reads the former words
    shown = talk;
    shownAsDone = canComplete;
    npcName->SetText(talk.npc);
    // A quest with a quiz gets no mark of completion in its title, since the answer is still to be
    // given.
    questTitle->SetText(
        canComplete && !HasQuiz() ? talk.title + std::u16string(GetText_Letter(kToBeFinished)) : talk.title);
    conversation->SetText(talk.conversation);
    shortConversation->SetText(talk.conversation);
    accept->SetText(talk.accept);
    reward->SetText(talk.reward);
    conditions->RemoveAllItems();
    for (const QuestTalkView::Condition& condition : talk.conditions)
    {
        CDUIListBoxItem line;
        // The column holds the text fitted to its width, with the progress; the long text below
        // keeps both in full.
        line.SetColumnText(
            0, FitTextToWidth(*conditions, conditions->GetColumnWidth(0), condition.text, condition.progress));
        line.SetColumnLongText(0, (condition.text + condition.progress).c_str());
        line.SetColor(condition.isMet ? kMet : kOpen);
        conditions->AddItem(line);
    }
    image->SetVisible(!talk.image.empty());
    if (!talk.image.empty())
    {
        image->SetTexture(talk.image.c_str());
        image->SetTextureRect(talk.imagePart);
    }
}

bool CFNewQuestDlg::IsList() const { return Quests().GetFormType(Quests().GetTalkQuest()) == cltQuestRecord::kMulti; }

// True if any condition of the current step is of the quiz kind. Without a step there is no quiz.
bool CFNewQuestDlg::HasQuiz() const
{
    constexpr int16_t kQuiz = 230;
    const cltQuestStepInfo* const step = TalkStep();
    for (int32_t i = 0; step && i < step->GetConditionCount(); i++)
        if (step->GetCondition(i)->kind == kQuiz)
            return true;
    return false;
}

bool CFNewQuestDlg::HasChoice() const
{
    const cltQuestStepInfo* const step = TalkStep();
    return step && !step->completeReward.choices.empty();
}

// Lists the steps of a quest that has several. While the quest is on offer these are the steps not
// yet done; at any other stage it is the current step alone, with its state in brackets.
void CFNewQuestDlg::FillStepList()
{
    constexpr Color kLater = 0xFF646464, kCurrent = 0xFFFFFF00;
    constexpr int32_t kUnderWay = 729, kDone = 1510;
    const int32_t quest = Quests().GetTalkQuest();
    const cltQuestRecord* const record = Quests().GetQuestInfo(quest);
    const PersonQuestProgress* const progress = FindOwnQuests();
    cltCharClient* const self = FindOwnChar();
    steps->DeleteAllItems();
    for (int32_t slot = 0; record && progress && self && slot < cltQuestRecord::kSteps; slot++)
    {
        const int32_t number = record->GetStep(slot);
        const cltQuestStepText* const text = record->GetStepText(slot);
        const bool isOffer = Quests().GetTalkStage() == kOffer;
        // Empty slots have no positive number and are skipped. If step 12 is running among 11, 12
        // and 13, only 12 passes.
        if (number <= 0 || !text || (isOffer ? progress->IsStepBitDone(quest, slot) : number != Quests().GetTalkStep()))
            continue;
        int32_t reason;
        CDUIListBoxItem line;
        if (isOffer)
        {
            line.SetColumnText(0, text->title.GetText());
            // A step the character cannot accept yet is greyed but still listed, so the player can
            // read about it.
            if (!self->CanAcceptQuest(*record->GetStepInfo(slot), reason, 0))
                line.SetColor(kLater);
        }
        else
        {
            line.SetColumnText(
                0, Format(u"%s (%s)", text->title.GetText(), GetText_Interface(canComplete ? kDone : kUnderWay)));
            line.SetColor(kCurrent);
        }
        // ChooseStep reads the step's number back from here; the row's index would not do, because
        // slots may have been skipped.
        line.SetUserValue(0, number);
        steps->AddItem(line);
    }
}

// --- The stages of a talk --------------------------------------------------------------------------------------------

CFNewQuestDlg::Stage CFNewQuestDlg::FindStage(int32_t& reason) const
{
    // Decides what the dialog should show. Reasons not to talk come first, then obstacles to
    // accepting, and last the manager's own stage. The reason is written only if CanAcceptQuest is
    // asked, so callers that use it set it to -1 beforehand.
    constexpr int32_t kTimeRuns = 4;
    const int32_t quest = Quests().GetTalkQuest();
    const PersonQuestProgress* const progress = FindOwnQuests();
    const QuestProgressEntry* const entry = progress ? progress->GetEntry(quest) : nullptr;
    cltCharClient* const self = FindOwnChar();
    // Over means no entry or no character, or no step under way while all steps are done.
    if (!entry || !self || (entry->currentStep <= 0 && progress->AreAllStepsDone(quest)))
        return kOver;
    const cltQuestStepInfo* const step = TalkStep();
    if (step && entry->currentStep <= 0)
    {
        if (!progress->IsQuestLineOpen(quest))
            return kClosed;
        // A list is not refused as a whole, since each of its steps is judged by itself. A running
        // time limit is let through too: the offer can be read, and Accept then explains the
        // refusal.
        if (!IsList() && !self->CanAcceptQuest(*step, reason, 0) && reason != kTimeRuns)
            return kRefused;
    }
    // The manager's number is cast directly, so the values of Stage have to match its numbering.
    return Stage(Quests().GetTalkStage());
}

void CFNewQuestDlg::Action()
{
    constexpr int16_t kDoneSound = 4;
    constexpr int32_t kNoRoom = 3;
    const cltCharClient* const self = FindOwnChar();
    if (!IsVisible())
        return;
    // Losing the character or entering battle ends the talk. A hidden dialog has already returned
    // above.
    if (!self || self->IsInBattle())
        return Close();
    // Kept from before the manager's update, so that a change made during it can be seen below.
    const bool couldComplete = canComplete;
    Quests().UpdateQuestDialog();
    // The sound plays once, on entering the reward stage; managerStage remembers the stage of the
    // last round.
    if (Quests().GetTalkStage() == kReward && managerStage != kReward)
        pclClient->QueueEffectSound(kDoneSound);
    managerStage = Quests().GetTalkStage();
    int32_t reason = -1;
    const Stage stage = FindStage(reason);
    // The lack of room is announced once per talk, not on every round. OpenForNpc clears the flag.
    if (stage == kRefused && reason == kNoRoom && !refusalTold)
    {
        refusalTold = true;
        pclClient->ShowNotifyMsg(MessageBoxText(552).Get(), MessageBoxText(553).Get());
    }
    // The same stage looks different once the goals are met, for example in the step list, so a
    // redraw is forced.
    if (couldComplete != canComplete)
        shownStage = kNone;
    ApplyStage(stage);
}

void CFNewQuestDlg::ShowButtons()
{
    if (choice && !canComplete) // the rewards are those of another quest, or no longer to be had
        choice->Hide();
    // One button has three captions: goals still open, a reward to choose, or a reward that can be
    // taken directly.
    const int32_t caption = !canComplete ? 1622 : HasChoice() ? 6302 : 522;
    start->SetText(GetText_Interface(caption));
    const bool isChoosing = choice && choice->IsVisible(); // among the rewards
    if (isChoosing)                                        // the next stage brings them back
        for (CDUIButton* const button : { former, next })
            button->SetEnabled(false);
    start->SetEnabled(!isChoosing);
    // Once the goals are met there is nothing to give up, except with a quiz, whose answer may
    // still be missing.
    giveUp->SetEnabled(!isChoosing && (!canComplete || HasQuiz()));
}

void CFNewQuestDlg::ApplyStage(Stage stage)
{
    // Comes before the early return, so the buttons follow canComplete and the choice of rewards
    // even while the stage stays the same.
    ShowButtons();
    if (stage == shownStage)
        return;
    // After the reward nothing is left, so the talk ends instead of showing an empty page.
    if (stage == kOver && shownStage == kReward)
        return Close();
    // Set before ShowPage runs below, because ShowPage looks at shownStage to decide about the
    // step list.
    shownStage = stage;

    const bool isList = IsList(), isRunning = stage == kRunning;
    // Offers and rewards always have page buttons, a running quest only as a list, and a refused
    // or closed one only with more than one page.
    const bool hasPages = stage == kOffer || stage == kReward || (isRunning && isList) ||
                          ((stage == kRefused || stage == kClosed) && Quests().GetTalkPageCount() > 1);
    // An offer of a single page shows its steps at once. With three pages the list waits until
    // ShowPage reaches the last.
    const bool choosesStep = isList && (isRunning || (stage == kOffer && Quests().GetTalkPageCount() < 2));
    const auto show = [](bool on, std::initializer_list<CDUIControl*> controls)
    {
        for (CDUIControl* const control : controls)
            control->SetVisible(on);
    };
    show(hasPages, { former, next, pageCount });
    show(!isRunning, { conversation });
    show(isRunning, { start, giveUp, shortConversation, missionTitle, conditions, rewardTitle, reward });
    show(isRunning || stage == kRefused, { conditionTitle, accept });
    show(isRunning || !isList, { conditionPanel, missionPanel, rewardPanel });
    show(choosesStep, { steps, listBack });
    show(isRunning && HasQuiz(), { quizTitle, quiz });
    // Off for every stage; ShowTimeLimit switches them on again for a running step that has a
    // limit.
    show(false, { timeTitle, time });
    if (!isRunning)
        quiz->ClearText();
    if (choosesStep)
        FillStepList();
    if (isRunning)
        ShowTimeLimit();
    if (hasPages)
        ShowPage(Quests().GetTalkPage());
}

void CFNewQuestDlg::ShowTimeLimit()
{
    const cltQuestStepInfo* const step = TalkStep();
    const std::u16string text = step ? DescribeTimeLimit(*step) : u"";
    time->SetText(text);
    time->SetVisible(!text.empty());
    timeTitle->SetVisible(!text.empty());
}

void CFNewQuestDlg::ShowPage(int32_t page)
{
    const int32_t count = Quests().GetTalkPageCount();
    // The page is clamped, so callers may pass one beyond either end. With three pages, page 5
    // becomes 2 and the counter reads 3 / 3; with no pages it reads 1 / 1.
    Quests().SetTalkPage(std::clamp(page, 0, std::max(0, count - 1)));
    former->SetEnabled(page > 0);
    next->SetEnabled(true); // the last page's goes on with the quest
    pageCount->SetText(Format(u"%d / %d", Quests().GetTalkPage() + 1, std::max(1, count)));
    if (shownStage == kOffer && IsList())
        ShowStepList(Quests().GetTalkPage() == count - 1);
    // The page has only been set in the manager so far; this refresh brings its words to the
    // screen.
    Quests().RefreshQuestDialog();
}

void CFNewQuestDlg::ShowStepList(bool on)
{
    // Filled anew each time it appears, as the steps that can be accepted may have changed.
    if (on)
        FillStepList();
    steps->SetVisible(on);
    listBack->SetVisible(on);
}

// --- What the player does --------------------------------------------------------------------------------------------

bool CFNewQuestDlg::Request(int16_t stage, int32_t reward)
{
    // Quest and step are taken from the manager at the moment of sending. The quiz answer goes
    // along only with Complete, so the field must not be cleared before this call.
    QuestGoingRequest request{ .quest = Quests().GetTalkQuest(), .step = Quests().GetTalkStep(), .stage = stage };
    request.choice = reward;
    request.language = int32_t(GetLanguageHash(GetTextLanguage()));
    if (stage == QuestGoingRequest::Complete)
        request.answer = quiz->GetText();
    return Send(request);
}

void CFNewQuestDlg::ShowFormerPage() { ShowPage(Quests().GetTalkPage() - 1); }

void CFNewQuestDlg::ShowNextPage()
{
    const int32_t page = Quests().GetTalkPage(), last = Quests().GetTalkPageCount() - 1;
    // While pages remain the button only turns them. On the last page its effect depends on the
    // stage shown.
    if (page < last)
        return ShowPage(page + 1);
    switch (shownStage)
    {
        case kOffer:
            // A single quest is accepted here. For a list the player first has to pick a step, and
            // Start accepts it.
            if (!IsList())
                Accept();
            else
                ShowStepList(true);
            break;
        case kReward:
            Request(QuestGoingRequest::Finish);
            // A list closes at once; any other quest stays open until Action sees the next stage.
            if (IsList())
                Close();
            break;
        case kClosed: Close(); break;
        case kRefused:
        {
            int32_t reason = -1;
            // Called only for the reason; the stage it returns is already known.
            FindStage(reason);
            ExplainRefusal(reason);
            break;
        }
        default: break;
    }
}

bool CFNewQuestDlg::Accept()
{
    int32_t reason = -1;
    cltCharClient* const self = FindOwnChar();
    const cltQuestStepInfo* const step = TalkStep();
    if (!self || !step)
        return false;
    // Checked again at the click, because the stage shown may let a running time limit through,
    // and a list's steps are not checked by FindStage.
    if (!self->CanAcceptQuest(*step, reason, 0))
    {
        ExplainRefusal(reason);
        return false;
    }
    // The scenes play only if the request went out. False also keeps Start from closing the
    // dialog.
    if (!Request(QuestGoingRequest::Accept))
        return false;
    PlayQuestScenes(QuestMoment::Accept, step->step);
    return true;
}

void CFNewQuestDlg::ExplainRefusal(int32_t reason)
{
    enum Reason
    {
        kLevel = 0,
        kSkill = 1,
        kNoRoom = 3,
        kTimeRuns = 4,
    };
    const cltQuestStepInfo* const step = TalkStep();
    if (!step)
        return;
    const char16_t* const title = MessageBoxText(451).Get();
    // Level, skill, room and a running time limit have their own messages; any other reason passes
    // in silence. A skill without a name gets no message either.
    if (reason == kLevel)
        pclClient->ShowNotifyFormat(title, MessageBoxText(452).Get(), step->accept.level);
    else if (const char16_t* const skill = cltSkillManager::GetMakeSkillName(uint8_t(step->accept.skill));
             reason == kSkill && skill)
        pclClient->ShowNotifyMsg(title,
            MessageBoxText(453).With(u"what", skill, u"level", Format(u"%d", step->accept.skillLevel).c_str()).c_str());
    else if (reason == kNoRoom)
        pclClient->ShowNotifyMsg(title, MessageBoxText(442).Get());
    else if (reason == kTimeRuns)
    {
        pclClient->QueueEffectSound(3);
        Tell(InterfaceText(3067));
    }
}

void CFNewQuestDlg::ChooseStep()
{
    const CDUIListBoxItem* const line = steps->GetSelectedItem();
    // Steps can be chosen only while the quest is on offer. The list of a running quest holds just
    // the current one.
    if (!line || shownStage != kOffer)
        return;
    // The order matters: the step first, then the stage that follows from it, then its first page,
    // and last the refresh that shows it. TalkStep below already finds the chosen step.
    Quests().SetTalkStep(int32_t(line->columns[0].userValue));
    Quests().UpdateDialogStage();
    Quests().SetTalkPage(0);
    Quests().RefreshQuestDialog();
    int32_t reason;
    cltCharClient* const self = FindOwnChar();
    // A step that can start shows its goals, rewards and start button. Otherwise those are hidden
    // and the page buttons return.
    const bool canStart = self && TalkStep() && self->CanAcceptQuest(*TalkStep(), reason, 0);
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ conditionTitle, accept, conditionPanel, missionPanel, rewardPanel })
        control->SetVisible(true);
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ missionTitle, conditions, rewardTitle, reward, start, timeTitle, time })
        control->SetVisible(canStart);
    former->SetVisible(!canStart);
    next->SetVisible(!canStart);
    pageCount->SetVisible(!canStart);
    if (canStart)
        ShowTimeLimit();
}

// Two steps begin far away; who wants to is taken there.
static void OfferWarp(int32_t step)
{
    static constexpr struct
    {
        int32_t step, text;
        const char16_t* place;
    } offers[] = { { 40013, 1292, u"MAP_POS_MENELIUS2" }, { 50236, 1398, u"MAP_POS_SCHEHERA" } };
    for (const auto& offer : offers)
        if (offer.step == step)
            AskPlayer(TextId(), GetText_MessageBox(offer.text),
                [place = offer.place]
                {
                    constexpr uint16_t requestWarp = 4598;
                    CDialogInterface::Send(requestWarp, cltMapPosInfoManager::FindMapPosIndex(place));
                });
}

void CFNewQuestDlg::Start()
{
    constexpr int16_t kStartSound = 27;
    // The same button begins a quest and finishes it; with the goals met it is about the reward.
    if (canComplete)
    {
        if (HasChoice())
        {
            // The child dialog is created on first use and then reused. ShowButtons afterwards
            // locks the other buttons while it is visible.
            if (!choice)
                choice = CreateChild<CFQuestSelectItemDlg>();
            choice->Show();
            return ShowButtons();
        }
        // Stands for no choice, as this step offers none.
        return TakeReward(-1);
    }
    // Only a list still has to be accepted here. If that fails, the dialog stays open so that
    // another step can be picked.
    if (shownStage == kOffer && IsList() && !Accept())
        return;
    // Has to come before Close, because the step is read from the talk that is still going on.
    OfferWarp(Quests().GetTalkStep());
    pclClient->QueueEffectSound(kStartSound);
    Close();
}

void CFNewQuestDlg::Answer()
{
    if (canComplete) // else another goal is still open
        Start();
}

void CFNewQuestDlg::GiveUp()
{
    // Fixed when the question is asked, so the answer concerns this quest even if another talk has
    // begun meanwhile.
    const CancelQuestRequest request{
        .quest = uint16_t(Quests().GetTalkQuest()), .unused = 0, .step = Quests().GetTalkStep()
    };
    const char16_t* const title = Quests().GetQuestTitle(request.quest);
    const std::u16string question = (title ? std::u16string(title) + u"\r\n" : u"") + GetText_MessageBox(479);
    Ask(MessageBoxText(478), question.c_str(),
        [this, request]
        {
            // Without a step there is nothing to cancel on the server, and only the dialog closes.
            if (request.step > 0)
                Send(request);
            if (request.step == Quests().GetTalkStep()) // else he talks to somebody else by now
                Close();
        });
}

void CFNewQuestDlg::Leave()
{
    // Leaving by the exit button still finishes a quest at its reward stage, just as the next
    // button on the last page does.
    if (Quests().GetTalkStage() == kReward)
        Request(QuestGoingRequest::Finish);
    Hide();
    Close();
}

void CFNewQuestDlg::TakeReward(int32_t place)
{
    constexpr int16_t kAnswerSound = 75;
    // Sent before the field is cleared, because Request reads the quiz answer from it. The place
    // is that of the chosen reward, or -1 for none. The dialog stays open, and Action shows what
    // follows.
    Request(QuestGoingRequest::Complete, place);
    ResetQuiz();
    pclClient->QueueEffectSound(kAnswerSound);
}

// The field stays: a wrong answer may be followed by another.
void CFNewQuestDlg::ResetQuiz() { quiz->ClearText(); }
