/*
 * Shows the book of quests: a filtered list, the steps of the chosen quest, and the explanation,
 * mission and reward of the chosen step. BuildQuestOrder sorts the quests, RefreshQuestList fills
 * the list with those IsListed lets through, and Reset shows the detail of the chosen row. The
 * tab, group, filter and search text are shared state: whatever changes one must refill the list.
 * Rows carry their quest, giver, step and slot as column values, and the handlers read them back
 * from there. Quest 0 is the special quest, which has its own row and detail and no steps in the
 * list.
 */
#include "dialogs/quest/CFQuestInfoV2Dlg.h"

#include "core/Case.h"
#include "core/WindowIds.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "dialogs/quest/CFQuestDetailInfoV2Dlg.h"
#include "game/char/CharCommand.h"
#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/UIColorTable.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/QuestTexts.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltMapManager.h"
#include "net/records/QuestTalk.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <cstring>
#include <tuple>

static constexpr int32_t kTestQuest = 99, kUnderWay = 729, kDone = 3852, kSearchHint = 1137;
// Serves both the special quest's row and the middle band of FindLevelColor.
static constexpr Color kOpenColor = 0xFFFFD52E;

const DialogLayout& CFQuestInfoV2Dlg::Layout() const
{
    using D = CFQuestInfoV2Dlg;
    static constexpr ListColumn questColumns[] = { { 160, kLineLeft, InterfaceText(4470) },
        { 106, kLineLeft, InterfaceText(1137) }, { 88, kLineLeft, InterfaceText(838) } };
    static constexpr ListColumn stepColumns[] = { { 237, kLineLeft, InterfaceText(839) },
        { 57, kLineLeft, InterfaceText(838) } };
    static constexpr ListColumn rewardColumns[] = { { 310, kLineLeft } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(0, u"imagestatic_BG", kNoMouse),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_titleBG", kNoMouse),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_explainBG", kNoMouse),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_missionBG", kNoMouse),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_rewardBG", kNoMouse),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_allinfoBG", kNoMouse),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_gaugeBG", kNoMouse),
        Bind<&D::mainTitleBack>(0, u"imagestatic_mainTitleBG", kNoMouse),
        Bind<&D::subTitleBack>(0, u"imagestatic_subTitleBG", kNoMouse),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_scenarioQuestTBG", kNoMouse),
        Bind<&D::mainListBack>(0, u"imagestatic_mainListBG", kNoMouse),
        Bind<&D::subListBack>(0, u"imagestatic_subListBG", kNoMouse),
        Unnamed<CDUIImageStatic>(0, u"imagestatic_scenarioQuestBG", kNoMouse),
        Bind<&D::mainAnchor>(0, u"statictext_mainListAnchor", kNoMouse),
        Bind<&D::subAnchor>(0, u"statictext_subListAnchor", kNoMouse),
        CloseButton(u"button_close", Click<&D::Hide>),
        Unnamed<CDUIButton>(4528, u"button_help", Click<&D::OpenHelp>),
        Bind<&D::quests>(4519, u"listbox_defaultquest", Columns(questColumns), Change<&D::ChooseQuest>),
        Bind<&D::steps>(4520, u"listbox_scenarioquest", Columns(stepColumns), Change<&D::ChooseStep>),
        Bind<&D::giveUp>(4524, u"button_questcancel", kDisabled, Click<&D::GiveUp>),
        Bind<&D::walk>(4525, u"button_automove", kDisabled, Click<&D::GoThere>),
        Unnamed<CDUIButton>(4559, u"button_questinit", Click<&D::OpenReset>),
        Bind<&D::search>(4532, u"imeedit_search", Enter<&D::Search>,
            When<EVENT_DUI_IMEEDITBOX_FOCUS_IN, &D::EmptySearchBox>,
            When<EVENT_DUI_IMEEDITBOX_FOCUS_OUT, &D::RearmSearchBox>),
        Unnamed<CDUIButton>(4533, u"button_detailset", Click<&D::OpenFilter>),
        Unnamed<CDUIButton>(4534, u"button_search", Click<&D::Search>),
        Unnamed<CDUIButton>(4535, u"button_stopserch", Click<&D::StopSearch>),
        Unnamed<CDUIStatic>(4536, u"statictext_title", kLineCentre),
        Bind<&D::questTitle>(4537, u"statictext_quest", kLineLeft),
        Bind<&D::reward>(4548, u"listbox_reward", Columns(rewardColumns), kNoMouse),
        Bind<&D::missionTitle>(4549, u"editbox_missiontitle", QuestText(17)),
        Bind<&D::mission>(4551, u"editbox_mission"),
        Bind<&D::timeTitle>(4552, u"colorstatic_timeattacktitle", QuestText(215)),
        Bind<&D::time>(4553, u"colorstatic_timeattack"),
        Bind<&D::explanation>(4522, u"editbox_explain"),
        Bind<&D::gauge>(4543, u"statictext_gage"),
        Bind<&D::progressText>(4542, u"statictext_allinfo", kLineLeft),
        Bind<&D::mainTab>(4557, u"button_main", Click<&D::ShowMain>),
        Bind<&D::subTab>(4558, u"button_sub", Click<&D::ShowSub>),
        Bind<&D::subTabs>(4560, u"button_sub%d", From(1), Click<&D::SelectSubTab>),
        Bind<&D::favorite>(4564, u"checkbox_favorite", Change<&D::SendFavorite>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuestInfo/DLG_QuestInfoV2.ddf",
        .dialog = u"dialog_QuestInfo",
        .controls = controls,
        .follows = Follows::Level,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFQuestInfoV2Dlg, CFQuestInfoV2Dlg::kId);

// Null as long as the player's own person is not known; callers then leave the window as it is.
static const PersonQuestProgress* FindProgress() { return FindOwnPerson() ? FindOwnQuests() : nullptr; }

void CFQuestInfoV2Dlg::OnCreate()
{
    for (CDUIListBox* const list : { quests, steps })
        SetSelectionBar(*list, { kBar304.picture, { 0, 18, 304, 36 } }); // the lower one of two
    quests->ShowHeader(true);
    quests->EnableItemToolTips(true);
    // These replace the pixel widths of the layout and add up to 1: a list 400 wide gets columns
    // of 180, 120 and 100.
    const double shares[] = { 0.45, 0.30, 0.25 };
    for (int32_t column = 0; column < int32_t(std::size(shares)); column++)
        quests->SetColumn(column, int32_t(quests->GetWidth() * shares[column]), kLineLeft);
    steps->ShowHeader(false);
    reward->ShowHeader(false);
    // The full width must be kept before RefreshQuestList first shortens the gauge, as each later
    // width is a share of it.
    gaugeWidth = gauge->GetWidth();
    search->SetText(GetText_Interface(kSearchHint));
    PlaceList();
    BuildQuestOrder();
}

// The list is filled first, because Reset chooses among its rows and shows the detail of one.
void CFQuestInfoV2Dlg::Show()
{
    RefreshQuestList();
    Reset();
    CDialogInterface::Show();
}

// Both scroll positions and the quest number are read before the refill, which empties the list.
// The favourites may have changed as well, so the order is built anew before the rows.
void CFQuestInfoV2Dlg::OnQuestDataChanged()
{
    const int32_t listPlace = quests->GetScrollPos(), place = explanation->GetScrollBar().GetPosition();
    const int64_t quest = quests->GetItemUserValue(chosen, 1);
    BuildQuestOrder();
    RefreshAroundChosen();
    quests->SetScrollPos(listPlace);
    if (quests->GetItemUserValue(chosen, 1) == quest) // the player reads on
        explanation->GetScrollBar().SetTrackPos(place);
}

// Refills the list and finds the chosen quest again by its number, as its row may have moved or
// gone. The step is remembered by its key in the same way. If the quest is no longer listed,
// chosen stays -1 and Reset falls back to the first row.
void CFQuestInfoV2Dlg::RefreshAroundChosen()
{
    const int64_t quest = quests->GetItem(chosen) ? quests->GetItemUserValue(chosen, 1) : -1;
    const CDUIListBoxItem* const read = steps->GetSelectedItem();
    const int64_t step = read ? read->columns[0].userValue : 0;
    RefreshQuestList();
    chosen = -1;
    // Only numbers above 0 are looked for: -1 means that no row was chosen, and 0 is the special
    // quest.
    for (int32_t row = 0; row < quests->GetCount() && quest > 0; row++)
        if (quests->GetItemUserValue(row, 1) == quest)
            chosen = row;
    const bool isSame = chosen >= 0;
    Reset();
    // Must come after Reset, which fills the steps anew and would drop the selection. A step is
    // sought only if its quest is still the chosen one.
    if (const int32_t row = isSame && step > 0 ? FindRow(*steps, step) : -1; row >= 0)
    {
        steps->SetSelectedIndex(row);
        ChooseStep();
    }
}

// --- The list of quests ----------------------------------------------------------------------------------------------

void CFQuestInfoV2Dlg::BuildQuestOrder()
{
    const PersonQuestProgress* const progress = FindProgress();
    if (!progress)
        return;
    order.clear();
    for (int32_t row = 0; row < Quests().GetQuestFormCount(); row++)
        if (const int32_t quest = Quests().GetQuestFormAt(row)->quest;
            const cltQuestRecord* const record = Quests().GetQuestInfo(quest))
            order.push_back({ quest, record->GetLevel() });
    // False sorts before true, so the negated test puts favourites first. A favourite of level 40
    // comes before another quest of level 5; within each part the level decides, then the quest
    // number.
    std::ranges::sort(order, {},
        [&](const Place& place) { return std::tuple(!progress->IsFavorite(place.quest), place.level, place.quest); });
}

// A quest must pass the tab, the giver, the search and the filter in turn. Done is tested before
// under way, so each quest falls under just one of the three main boxes.
bool CFQuestInfoV2Dlg::IsListed(int32_t quest, const PersonQuestProgress& progress) const
{
    const cltQuestRecord* const record = Quests().GetQuestInfo(quest);
    if (!record || quest == kTestQuest || !progress.IsQuestLineOpen(quest))
        return false;
    const int32_t type = record->GetSubType(), giver = Quests().FindListedQuest(quest);
    // Tab 0 takes type -1, the other tab takes the type equal to its group. A type outside -1 to 3
    // belongs to no group and passes in both: type 2 needs group 2, type 5 is let through
    // everywhere.
    const bool isOfTab = type < -1 || type > 3 || (tab == 0 ? type == -1 : type == group);
    const cltKindInfo* const npc = FindKindInfo(giver);
    if (!isOfTab || !npc || !npc->HasAtbFlag(KindFlag::QUESTNPC) ||
        giver == KindIndexHash::FindIndex(u"KIND_QTESTER") || !*FindKindName(giver))
        return false;
    // The search looks at the giver's name, not at the quest's title. ApplySearch has already put
    // the sought text in lower case, so only the name is converted here.
    if (!searched.empty() && LowerCase(FindKindName(giver)).find(searched) == std::u16string::npos)
        return false;
    if (progress.AreAllStepsDone(quest))
        return filter.complete;
    if (progress.IsQuestUnderWay(quest))
        return filter.going;
    // What gets this far is not begun. Ready then asks further that some step could be accepted by
    // the hero now.
    return filter.notGoing &&
           (!filter.ready || progress.SomeStepAcceptable(quest, FindOwnChar(), progress.GetEntry(quest)->doneSteps));
}

// Builds the tooltip from up to two parts: the conditions of the next step, if the giver's mark
// says not yet, and the days of a quest bound to them. Empty means that the row gets no tooltip.
std::u16string CFQuestInfoV2Dlg::DescribeObstacle(int32_t quest, int32_t giver) const
{
    static const int32_t notYet = GetEffectIndex(u"EFT_QUEST_NOTYET");
    std::u16string text, days;
    cltCharClient* const self = FindOwnChar();
    if (self && Quests().GetNPCQuestMark(giver) == notYet)
        if (const cltQuestStepInfo* const next = Quests().GetQuestInfo(quest)->GetStepInfo(self->FindNextQuest(quest)))
            text = ToolTipText(120).Get() + DescribeAcceptCondition(next->accept);
    if (Quests().GetOneDayQuests().DescribeDays(quest, days))
        text += (text.empty() ? u"" : u"\r\n") + ToolTipText(304).With(u"day", days);
    return text;
}

// By how much harder or easier it is for the hero.
static Color FindLevelColor(int32_t difference)
{
    // Ordered from the highest bound down, since the first one reached wins. A level 30 quest
    // differs by 10 for a level 20 hero and takes the second colour; for a level 36 hero it
    // differs by -6 and takes the fourth. Below -15 the colour after the loop applies.
    static constexpr struct
    {
        int32_t from;
        Color color;
    } steps[] = { { 16, 0xFFF51F1F }, { 6, 0xFFFF8A18 }, { -5, kOpenColor }, { -15, 0xFF26D239 } };
    for (const auto& step : steps)
        if (difference >= step.from)
            return step.color;
    return 0xFF858585;
}

bool CFQuestInfoV2Dlg::AddQuestRow(const Place& place, const PersonQuestProgress& progress)
{
    constexpr int32_t kFavoriteColor = 9, kGap = 5;
    const auto [quest, level] = place;
    if (!IsListed(quest, progress))
        return false;
    const int32_t giver = Quests().FindListedQuest(quest);
    const char16_t* const title = Quests().GetQuestTitle(quest);
    const std::u16string name = level > 0 ? Format(u"[%d] %s", level, title) : Format(u"[-] %s", title);
    // Column 0 carries the giver and column 1 the quest. Choosing, walking, giving favourites and
    // finding a row again all rely on this, because the visible text may be cut to fit.
    CDUIListBoxItem row;
    row.SetColumnTextAndValue(0, FitTextToWidth(*quests, quests->GetColumnWidth(0) - kGap, name), giver);
    row.SetColumnTextAndValue(1, FitTextToWidth(*quests, quests->GetColumnWidth(1) - kGap, FindKindName(giver)), quest);
    row.SetColumnText(2, progress.AreAllStepsDone(quest)   ? GetText_TextMgr(kDone)
                         : progress.IsQuestUnderWay(quest) ? GetText_Interface(kUnderWay)
                                                           : u"");
    if (const std::u16string tip = DescribeObstacle(quest, giver); !tip.empty())
        for (int32_t column = 0; column < 4; column++)
            row.SetColumnLongText(column, tip.c_str());
    const cltCharClient* const self = FindOwnChar();
    // A favourite's colour takes the place of the level colour. Without an own character the
    // hero's level counts as 0.
    row.SetColor(progress.IsFavorite(quest) ? GetColorByIndex(kFavoriteColor)
                                            : FindLevelColor(level - (self ? self->GetLevel() : 0)));
    quests->AddItem(row);
    return true;
}

// Adds quest 0, which is not taken from the order. It appears only on the second tab, in group 0,
// while running quests are shown; the search does not touch it.
void CFQuestInfoV2Dlg::AddSpecialRow(const PersonQuestProgress& progress)
{
    constexpr int32_t kTitle = 6149;
    const cltCharClient* const self = FindOwnChar();
    std::u16string text;
    if (progress.GetEntry(0)->currentStep < 1)
    {
        specialMode = 0; // it is done
        return;
    }
    if (tab != 1 || group != 0 || !filter.going || !self ||
        !DescribeClearConditions(*self, 0, progress.GetSpecialQuest(), text))
        return;
    CDUIListBoxItem row;
    // The value here is the special step, not a giver. Column 1 is given no value, and OpenAtStep
    // finds the row by reading 0 there.
    row.SetColumnTextAndValue(0, Format(u"[-] %s", GetText_Interface(kTitle)), progress.GetSpecialStep());
    row.SetColumnText(2, GetText_Interface(kUnderWay));
    row.SetColor(kOpenColor);
    quests->AddItem(row);
}

// The special quest goes in first and so stands above the sorted ones. Rows are made anew, so row
// numbers kept from before, chosen among them, no longer count; callers have to set chosen again.
void CFQuestInfoV2Dlg::RefreshQuestList()
{
    const PersonQuestProgress* const progress = FindProgress();
    if (!progress)
        return;
    quests->RemoveAllItems();
    AddSpecialRow(*progress);
    for (const Place& place : order)
        AddQuestRow(place, *progress);
    const float percent = GetScenarioProgress(*progress);
    progressText->SetText(InterfaceText(2665).WithValues(percent));
    // Measured from the full width, not the present one, or each refresh would shrink it further.
    // With a full width of 200, 37.5 percent gives 75.
    gauge->SetWidth(std::clamp(int32_t(float(gaugeWidth) * percent / 100), 0, gaugeWidth));
}

// Counts steps, not quests, so a long quest weighs more than a short one. It starts at 1 to leave
// out the special quest. Tab, search and filter play no part.
float CFQuestInfoV2Dlg::GetScenarioProgress(const PersonQuestProgress& progress) const
{
    int32_t all = 0, done = 0;
    for (int32_t quest = 1; quest < PersonQuestProgress::kQuests; quest++)
    {
        const cltQuestRecord* const record = Quests().GetQuestInfo(quest);
        if (quest == kTestQuest || Quests().GetOneDayQuests().IsAvailableOn(quest, 0) ||
            record->HasFlag(QuestFlag::Type2 | QuestFlag::Type4))
            continue;
        for (int32_t slot = 0; slot < cltQuestRecord::kSteps; slot++)
            if (record->GetStep(slot) > 0)
            {
                all++;
                done += progress.IsStepBitDone(quest, slot);
            }
    }
    // With 40 steps counted and 10 of them done this is 25. With none counted it is 0, which
    // avoids dividing by zero.
    return all ? float(done) * 100 / float(all) : 0;
}

// Giver and quest must both match. If no row does, the selection and chosen stay as they were.
void CFQuestInfoV2Dlg::SelectQuestRow(int32_t giver, int32_t quest)
{
    for (int32_t row = 0; row < quests->GetCount(); row++)
        if (quests->GetItemUserValue(row, 0) == giver && quests->GetItemUserValue(row, 1) == quest)
        {
            quests->SetSelectedIndex(row);
            chosen = row;
            return;
        }
}

// --- One quest -------------------------------------------------------------------------------------------------------

void CFQuestInfoV2Dlg::ClearDetail()
{
    questTitle->SetText(u"");
    explanation->ClearText();
    mission->ClearText();
    reward->RemoveAllItems();
    steps->RemoveAllItems();
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ missionTitle, timeTitle, time })
        control->SetVisible(false);
    giveUp->SetEnabled(false);
    // The normal state. ShowSpecialQuest calls this method first and only then sets the flag to
    // false; the other way round GiveUp would look for a step.
    isStepShown = true;
}

// Shows the detail of the chosen row, or of the first one when chosen is negative. An empty list
// ends in ClearDetail, so no detail of a vanished quest stays on screen.
void CFQuestInfoV2Dlg::Reset()
{
    if (chosen < 0)
        quests->SetSelectedIndex(0);
    else
        quests->SetSelectedIndex(chosen);
    walk->SetEnabled(chosen >= 0);
    // Read back from the list, so that chosen names what the list really has selected.
    chosen = quests->GetSelectedIndex();
    if (quests->GetItem(chosen))
        ShowQuestDetail(int32_t(quests->GetItemUserValue(chosen, 0)), int32_t(quests->GetItemUserValue(chosen, 1)));
    else
        ClearDetail();
}

// Fills the title, the giver's words and the list of steps; the text of a single step comes from
// ShowStepExplain. Quest 0 is passed on before the record is tested, and a quest without a record
// leaves the old detail standing.
void CFQuestInfoV2Dlg::ShowQuestDetail(int32_t giver, int32_t quest)
{
    constexpr int8_t kQuestRead = 7;
    const PersonQuestProgress* const progress = FindProgress();
    const cltQuestRecord* const record = progress ? Quests().GetQuestInfo(quest) : nullptr;
    if (quest == 0)
        return ShowSpecialQuest();
    if (!record)
        return;
    ClearDetail();
    const int32_t greeting = Quests().GetNPCGreeting(giver);
    // A giver without a greeting is introduced by name instead. The text holds tags, which is why
    // it goes through SetTaggedText.
    std::u16string words =
        greeting > 0 ? GetText_TextmgrNPC(greeting) : Format(u"<C06>[%s]</C>\r\n", FindKindName(giver));
    if (char16_t state[256]; Quests().DescribeNPCQuestAvailability(giver, state, std::size(state)))
        words += state;
    SetTaggedText(*explanation, words);
    questTitle->SetText(Format(u"%s %s", GetText_Interface(834), record->GetTitle()));
    walk->SetEnabled(!progress->AreAllStepsDone(quest));
    if (cltCharClient* const self = FindOwnChar())
    {
        CharCommand command{ .type = kQuestRead, .size = 8 };
        std::memcpy(command.body, &giver, sizeof giver);
        self->QueueCommand(command);
    }

    // Sorted by step number, as the slots need not be in that order. The slot travels along
    // because the done bits are kept by slot, while the current stage is asked for by step.
    std::vector<std::pair<int32_t, int32_t>> numbers; // with their slots
    for (int32_t slot = 0; slot < cltQuestRecord::kSteps; slot++)
        if (record->GetStep(slot) > 0 && record->GetStepText(slot))
            numbers.emplace_back(record->GetStep(slot), slot);
    std::ranges::sort(numbers);
    int32_t number = 0;
    for (const auto& [step, slot] : numbers)
    {
        int16_t stage = 0;
        const bool isDone = progress->IsStepBitDone(quest, slot);
        const bool isRunning = progress->GetCurrentStage(quest, step, stage) && stage >= QuestProgressEntry::UnderWay;
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0,
            isDone || isRunning ? Format(u"%d.%s", ++number, record->GetStepText(slot)->title.GetText())
                                : Format(u"%d.?????", ++number),
            step);
        // The slot is stored here and the step in column 0; ChooseStep hands both to
        // ShowStepExplain.
        row.SetColumnTextAndValue(1,
            isDone      ? GetText_TextMgr(kDone)
            : isRunning ? GetText_Interface(kUnderWay)
                        : u"",
            slot);
        steps->AddItem(row);
    }
    favorite->SetChecked(progress->IsFavorite(quest));
}

// A step that is neither done nor running gets the unknown text and loses mission, reward and
// walk. A done one is explained in full but cannot be walked to; a running one can. Without
// progress, record or own character nothing changes.
void CFQuestInfoV2Dlg::ShowStepExplain(int32_t step, int32_t slot)
{
    constexpr int32_t kUnknown = 448, kExplanation = 496;
    const PersonQuestProgress* const progress = FindProgress();
    const cltQuestStepInfo* const info = progress ? Quests().FindQuestByKey(step) : nullptr;
    const cltCharClient* const self = FindOwnChar();
    if (!info || !self)
        return;
    const int32_t quest = info->quest;
    int16_t stage = 0;
    const bool isDone = progress->IsStepBitDone(quest, slot);
    // The stage is read only after GetCurrentStage has succeeded, and a step merely offered, below
    // UnderWay, does not count as running.
    const bool isRunning = progress->GetCurrentStage(quest, step, stage) && stage >= QuestProgressEntry::UnderWay;
    if (!isDone && !isRunning)
    {
        explanation->SetText(GetText_Interface(kUnknown));
        mission->ClearText(); // the step that was read before had them
        reward->RemoveAllItems();
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ missionTitle, timeTitle, time })
            control->SetVisible(false);
        walk->SetEnabled(false);
    }
    else
    {
        std::u16string conditions;
        DescribeClearConditions(*self, quest, *info, conditions);
        const char16_t* const story = Quests().GetStepScript(step, QuestProgressEntry::UnderWay);
        const std::u16string state =
            Format(u"%s [%s]", conditions, isDone ? GetText_TextMgr(kDone) : GetText_Interface(kUnderWay));
        SetTaggedText(*explanation,
            InterfaceText(kExplanation)
                .With(u"desc", story ? story : u"", u"status", state, u"reward", DescribeStepReward(*info)));
        reward->RemoveAllItems();
        ListStepReward(*info, *reward);
        mission->SetText(conditions);
        missionTitle->SetVisible(true);
        ShowTimeLimit(*info);
        walk->SetEnabled(!isDone);
    }
    // Only a step under way can be given up; once its stage reaches Complete the button is off
    // again.
    giveUp->SetEnabled(!isDone && isRunning && stage < QuestProgressEntry::Complete);
    SelectQuestRow(Quests().FindListedQuest(quest), quest);
    isStepShown = true;
}

// An empty description means no limit, and then the heading is hidden together with the time.
void CFQuestInfoV2Dlg::ShowTimeLimit(const cltQuestStepInfo& step)
{
    const std::u16string text = DescribeTimeLimit(step);
    time->SetText(text);
    time->SetVisible(!text.empty());
    timeTitle->SetVisible(!text.empty());
}

// Works without a step row: conditions and reward come straight from the progress record. If the
// conditions cannot be described, the detail stays empty.
void CFQuestInfoV2Dlg::ShowSpecialQuest()
{
    const PersonQuestProgress* const progress = FindProgress();
    const cltCharClient* const self = FindOwnChar();
    std::u16string text;
    ClearDetail(); // the quest that was read before had a time limit, perhaps
    if (progress && self && DescribeClearConditions(*self, 0, progress->GetSpecialQuest(), text))
    {
        const QuestRewardRecord& gift = progress->GetSpecialQuest().reward;
        SetTaggedText(
            *explanation, InterfaceText(specialMode == 2 ? 941 : 940).WithValues(text, DescribeRewardRecord(gift)));
        mission->SetText(text);
        missionTitle->SetVisible(true);
        ListRewardRecord(gift, *reward);
    }
    giveUp->SetEnabled(true);
    // Tells GiveUp not to look for a selected step. It has to follow ClearDetail, which sets the
    // flag to true.
    isStepShown = false;
}

// First clears away whatever could hide the quest: the search, a wrong group or tab, and a filter
// without running quests. Then it selects the row, fills the steps and explains the wanted one.
// The order matters, since SelectTab refills the list and ShowQuestDetail refills the steps.
void CFQuestInfoV2Dlg::OpenAtStep(int32_t quest, int32_t step)
{
    ApplySearch(false);
    const cltQuestRecord* const record = Quests().GetQuestInfo(quest);
    // A quest without a record is taken for the special one. Type 0 leads to the second tab and
    // group 0, the only place where AddSpecialRow adds its row.
    const int32_t type = record ? record->GetSubType() : 0;
    // Keeps the group a valid sub tab: type -1 becomes 0 and then opens the main tab, type 7
    // becomes 3.
    group = std::clamp(type, 0, 3);
    filter.going = true; // else it would not be listed
    // An open filter window must show the box that was just ticked, or its next change would write
    // the old state back.
    if (filterWindow)
        filterWindow->LoadFilterStates();
    SelectTab(type == -1 ? 0 : 1);
    if (!record)
    {
        for (int32_t row = 0; row < quests->GetCount(); row++)
            if (quests->GetItemUserValue(row, 1) == 0)
            {
                quests->SetSelectedIndex(row);
                chosen = row;
                return ShowSpecialQuest();
            }
        return;
    }
    const int32_t giver = Quests().FindListedQuest(quest), slot = record->FindStep(step);
    SelectQuestRow(giver, quest);
    ShowQuestDetail(giver, quest);
    for (int32_t row = 0; row < steps->GetCount(); row++)
        if (steps->GetItemUserValue(row, 0) == step)
            steps->SetSelectedIndex(row);
    // A step that the quest does not have gives a negative slot; the quest is then shown without
    // an explanation.
    if (slot >= 0)
        ShowStepExplain(step, slot);
}

// --- What the player does --------------------------------------------------------------------------------------------

void CFQuestInfoV2Dlg::ChooseQuest()
{
    chosen = quests->GetSelectedIndex();
    if (!quests->GetItem(chosen))
        return;
    // No step is chosen yet, so there is nothing to give up until ShowStepExplain or
    // ShowSpecialQuest allows it.
    giveUp->SetEnabled(false);
    ShowQuestDetail(int32_t(quests->GetItemUserValue(chosen, 0)), int32_t(quests->GetItemUserValue(chosen, 1)));
}

void CFQuestInfoV2Dlg::ChooseStep()
{
    if (const int32_t row = steps->GetSelectedIndex(); steps->GetItem(row))
        ShowStepExplain(int32_t(steps->GetItemUserValue(row, 0)), int32_t(steps->GetItemUserValue(row, 1)));
}

// For a listed step the request names its quest and step, and the question starts with the quest's
// title. For the special quest the request goes out with its default values. Without a selected
// step nothing is asked.
void CFQuestInfoV2Dlg::GiveUp()
{
    CancelQuestRequest request;
    std::u16string title;
    if (isStepShown)
    {
        const CDUIListBoxItem* const row = steps->GetSelectedItem();
        const cltQuestStepInfo* const step =
            row ? Quests().FindQuestByKey(int32_t(row->columns[0].userValue)) : nullptr;
        if (!step)
            return;
        request = { .quest = uint16_t(step->quest), .unused = 0, .step = step->step };
        if (const char16_t* const name = Quests().GetQuestTitle(step->quest))
            title = std::u16string(name) + u"\r\n";
    }
    AskToSend(MessageBoxText(478), title + GetText_MessageBox(479), request);
}

// Leads to the giver if the quest is not under way, otherwise to a goal of its current step
// through the tracker. On a restricted map or in battle the player gets a notice instead.
void CFQuestInfoV2Dlg::GoThere()
{
    constexpr int32_t kNotHere = 12, kInBattle = 121;
    cltCharClient* const self = FindOwnChar();
    const PersonQuestProgress* const progress = FindProgress();
    if (!self || !progress || !quests->GetItem(chosen))
        return;
    if (pclClient->GetMapManager().IsRestrictedMap(self->GetMapIndex()))
        return Tell(NotifyText(kNotHere));
    if (self->IsInBattle())
        return Tell(NotifyText(kInBattle));
    const auto quest = int32_t(quests->GetItemUserValue(chosen, 1));
    if (!progress->IsQuestUnderWay(quest))
        return GoAndTalkToKind(int32_t(quests->GetItemUserValue(chosen, 0)));
    auto* const tracker = pclClient->GetDialog<CFQuestConditionDlg>();
    const cltQuestStepInfo* const step =
        quest == 0 ? &progress->GetSpecialQuest() : Quests().FindQuestByKey(progress->GetEntry(quest)->currentStep);
    int32_t goal = 0;
    // Stops at the first unmet condition: with 0 and 1 met out of three, goal is 2. If all are met
    // it runs to 3, which is no goal, and the call below falls back to 0.
    while (step && goal < step->GetConditionCount() && self->IsQuestConditionMet(quest, goal))
        goal++;
    if (tracker)
        tracker->MoveToGoal(quest, step && goal < step->GetConditionCount() ? goal : 0);
}

void CFQuestInfoV2Dlg::OpenHelp()
{
    constexpr int32_t kAboutQuests = 27;
    ShowGameHelper(kAboutQuests);
}

void CFQuestInfoV2Dlg::OpenReset() { pclClient->GetOrOpenDialog(kQuestInitWindow); }

// Only asks for the change. The order and the row's colour stay as they are until
// OnQuestDataChanged rebuilds them.
void CFQuestInfoV2Dlg::SendFavorite()
{
    if (quests->GetItem(chosen))
        Send(
            FavoriteQuestRequest{ .quest = int32_t(quests->GetItemUserValue(chosen, 1)), .on = favorite->IsChecked() });
}

// The same button opens and closes the window. It is created on first use, so filterWindow may be
// null, which OpenAtStep allows for.
void CFQuestInfoV2Dlg::OpenFilter()
{
    constexpr Point kPlace{ 350, -30 };
    if (filterWindow && filterWindow->IsVisible())
        return filterWindow->Hide();
    if (!filterWindow)
        filterWindow = CreateChild<CFQuestDetailInfoV2Dlg>();
    filterWindow->SetPosition(kPlace.x, kPlace.y);
    filterWindow->Show();
}

// Both tabs share one list control, which is moved and sized to the anchor of the open tab. Only
// the backgrounds, tab textures and sub tab buttons change with it; the rows are left to
// SelectTab.
void CFQuestInfoV2Dlg::PlaceList()
{
    const bool isMain = tab == 0;
    for (const auto& [button, isOpen] : { std::pair{ mainTab, isMain }, { subTab, !isMain } })
    {
        button->SetTexture(isOpen ? u"DUI/Button/Button_5X21_Tab_01.tga" : u"DUI/Button/Button_5X21_Tab_00.tga");
        button->SetTextureRect({ 0, 0, 15, 21 });
    }
    mainTitleBack->SetVisible(isMain);
    mainListBack->SetVisible(isMain);
    subTitleBack->SetVisible(!isMain);
    subListBack->SetVisible(!isMain);
    for (CDUIButton* const button : subTabs)
        button->SetVisible(!isMain);
    const CDUIStatic& anchor = isMain ? *mainAnchor : *subAnchor;
    quests->SetLocationAndSize(anchor.GetX(), anchor.GetY(), anchor.GetWidth(), anchor.GetHeight());
    SelectButton(subTabs, group);
}

void CFQuestInfoV2Dlg::SelectTab(int32_t newTab)
{
    tab = newTab;
    PlaceList();
    RefreshQuestList();
    // The old row number belongs to the list of the other tab. With -1 Reset begins at the first
    // row.
    chosen = -1;
    Reset();
}

void CFQuestInfoV2Dlg::SelectSubTab(int32_t newGroup)
{
    // Set before SelectTab, as both the marked button and the rows depend on it.
    group = newGroup;
    SelectTab(1);
}

// Sets the text that IsListed compares and refills the list, keeping the chosen quest if it is
// still there. The input is cut to 24 characters.
void CFQuestInfoV2Dlg::ApplySearch(bool on)
{
    constexpr size_t kMax = 24;
    const std::u16string text = std::u16string(search->GetText()).substr(0, kMax);
    // The hint stands in the box as ordinary text, so it must be told apart from a search. An
    // empty box or the hint alone ends the search and puts the hint back.
    const bool isWanted = on && !text.empty() && text != GetText_Interface(kSearchHint);
    searched = isWanted ? LowerCase(text) : u"";
    if (!isWanted)
        search->SetText(GetText_Interface(kSearchHint));
    RefreshAroundChosen();
}

void CFQuestInfoV2Dlg::EmptySearchBox()
{
    // Only the first focus clears the box, to remove the hint. While the flag is set, coming back
    // to the box leaves the typed text in place.
    if (!std::exchange(isSearchBoxUsed, true))
        search->ClearText();
}
