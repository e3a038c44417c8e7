/*
 * Tracks the hero's running quests in a foldable list with their goals, and leads him to the
 * chosen one by a trail on the ground or by walking. RebuildAll and UpdateQuest keep the entries
 * in step with his progress, and Action polls the goals every two seconds. A change in them is
 * told to the player and rebuilds the rows. The rows carry quest and goal numbers, which TakeRow
 * reads back into choice. Select turns choice into target, which the trail and the walk both use,
 * so it has to run before either.
 */
#include "dialogs/quest/CFQuestConditionDlg.h"

#include "base/NRoadPathFinder.h"
#include "dialogs/item/CFNewMakeSkillInfoDlg.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/quest/CFQuestInfoV2Dlg.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/TerrainHeight.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/NpcClick.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/dungeon/MiddleRewardRegistry.h"
#include "game/league/cltDAVClient.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/QuestConditions.h"
#include "game/quest/QuestScenes.h"
#include "game/quest/QuestTexts.h"
#include "game/quest/QuestWays.h"
#include "game/quest/cltQuestManagerOld.h"
#include "game/world/cltEffectManager.h"
#include "game/world/cltMapManager.h"
#include "game/world/cltSystemNPCInfo.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"

#include <algorithm>
#include <cmath>
#include <tuple>

static constexpr int32_t kMaxRows = 10;

const DialogLayout& CFQuestConditionDlg::Layout() const
{
    using D = CFQuestConditionDlg;
    static constexpr ListColumn columns[] = { { 55, kLineLeft }, { 200, kLineLeft } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(5178, u"imagestatic_back", kNoMouse),
        Bind<&D::listBack>(5179, u"imagestatic_listBG", kNoMouse),
        Bind<&D::list>(5176, u"listbox_questcondition", Columns(columns), Change<&D::ChooseGoal>,
            DoubleClick<&D::GoToGoal>, When<EVENT_DUI_LISTBOX_RBUTTONDOWN, &D::OpenQuestInfo>),
        Unnamed<CDUIButton>(5180, u"button_questIcon", Click<&D::ToggleQuestInfo>),
        Bind<&D::fold>(5181, u"button_hide", Click<&D::ToggleList>),
        Unnamed<CDUIStatic>(5182, u"statictext_Title"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/QuestCondition/DLG_QuestCondition.ddf",
        .dialog = u"dialog_questcondition",
        .controls = controls,
        .actionMs = 2000,
        .hidden = true,
        .away = Away::InLeagueMatches | Away::OnBattlegrounds,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFQuestConditionDlg, CFQuestConditionDlg::kId, Made::WithFirstNews);

CFQuestConditionDlg::~CFQuestConditionDlg() = default;

// Quest 0 has no step key of its own: its step lives in the hero's progress, and the step argument
// is ignored. Other quests are looked up by the step alone. May return null.
static const cltQuestStepInfo* FindStep(int32_t quest, int32_t step)
{
    const PersonQuestProgress* const progress = FindOwnQuests();
    if (quest == 0)
        return progress ? &progress->GetSpecialQuest() : nullptr;
    return Quests().FindQuestByKey(step);
}

void CFQuestConditionDlg::OnCreate()
{
    list->ShowHeader(false);
    list->EnableItemToolTips(true);
    list->SetOptionFlag(OBJ_OPTION_LEFTSCROLL, true);
    constexpr int32_t kUnderMouse = 2;
    // Both bars come from one picture, 314 wide: the right half marks the selected row, the left
    // half the row under the mouse.
    constexpr SelectionBar chosen = { u"DUI/Image/QuestCondition_157x16.tga", { 157, 0, 314, 16 } };
    SetSelectionBar(*list, chosen);
    list->SetElementTexture(chosen.picture, kUnderMouse);
    list->SetElementTextureRect({ 0, 0, 157, 16 }, kUnderMouse);
}

// --- The entries -----------------------------------------------------------------------------------------------------

CFQuestConditionDlg::Entry* CFQuestConditionDlg::Find(int32_t quest)
{
    const auto found = std::ranges::find(entries, quest, &Entry::quest);
    return found == entries.end() ? nullptr : &*found;
}

// Fills title, level and rank from the quest's record. A quest without a record gets a fixed title
// and is accepted. False means that the giver has no name, and the callers then leave the quest
// out of the list.
bool CFQuestConditionDlg::Describe(Entry& entry)
{
    constexpr int32_t kSpecial = 6149;
    const cltQuestRecord* const record = Quests().GetQuestInfo(entry.quest);
    if (!record)
    {
        entry.title = GetText_Interface(kSpecial);
        return true;
    }
    entry.isMain = record->isMain;
    entry.level = record->GetLevel();
    const std::u16string_view giver = FindKindName(Quests().FindListedQuest(entry.quest));
    const cltQuestStepText* const text = record->GetStepText(record->FindStep(entry.step));
    entry.title = Format(u"[%s] - %s", giver, text ? text->title.GetText() : u"");
    return !giver.empty();
}

void CFQuestConditionDlg::RebuildAll()
{
    const PersonQuestProgress* const progress = FindOwnQuests();
    // Leaves before the entries are cleared, so the old list stands until the hero and his
    // progress are there.
    if (!progress || !FindOwnChar())
        return;
    entries.clear();
    for (int32_t quest = 0; quest < PersonQuestProgress::kQuests; quest++)
        if (progress->GetEntry(quest)->stage != 0)
            if (Entry entry{ .quest = quest, .step = progress->GetEntry(quest)->currentStep, .wasRunning = true };
                Describe(entry))
                entries.push_back(std::move(entry));
    choice = {};
    RefreshGoals(true);
    Select({});
}

// Brings one quest up to date after its progress changed: stage 0 removes it, a new step replaces
// its entry, and otherwise only the goals are read again. The choice is settled before
// RefreshGoals, because rebuilding the list selects the row that matches it.
void CFQuestConditionDlg::UpdateQuest(int32_t quest)
{
    constexpr int32_t kStepDone = 3017;
    const PersonQuestProgress* const progress = FindOwnQuests();
    const QuestProgressEntry* const now = progress ? progress->GetEntry(quest) : nullptr;
    const cltCharClient* const self = FindOwnChar();
    if (!now || !self)
        return Select({});
    Entry* const entry = Find(quest);
    if (now->stage == 0)
    {
        // Stage 0 alone does not tell a finished quest from one given up, so the message depends
        // on the step being marked as done. This must come before the erasing, which leaves entry
        // pointing at nothing valid.
        if (entry && self->IsQuestDone(entry->step))
            if (const cltQuestStepText* const text = Quests().GetQuestSubRecord(entry->step, quest))
                Tell(NotifyText(kStepDone).With(u"questname", text->title.GetText()).c_str(), kLineGreen);
        std::erase_if(entries, [&](const Entry& one) { return one.quest == quest; });
        if (choice.quest == quest)
            choice = {};
        RefreshGoals(true);
        return Select(choice);
    }
    // A new step gets a fresh entry instead of a changed one, so that no goal of the former step
    // remains for comparison. The choice moves to its first goal, but only if the quest can be
    // described.
    if (!entry || entry->step != now->currentStep)
    {
        std::erase_if(entries, [&](const Entry& one) { return one.quest == quest; });
        if (Entry made{ .quest = quest, .step = now->currentStep }; Describe(made))
        {
            entries.push_back(std::move(made));
            choice = { quest, 0 };
        }
    }
    RefreshGoals(true);
    Select(choice);
}

// --- Their goals -----------------------------------------------------------------------------------------------------

void CFQuestConditionDlg::Action()
{
    if (!pclClient->IsInGame())
        return;
    // An empty list is built anew at each tick, which picks up quests whose progress arrived after
    // the window was made.
    if (entries.empty())
        RebuildAll();
    else
        RefreshGoals(false);
    DrawDueTrail();
}

// Reads all goals again and rebuilds the rows only if something differs or force is set. Callers
// that force it call Select themselves afterwards, so the way is chosen anew here only without
// force.
void CFQuestConditionDlg::RefreshGoals(bool force)
{
    bool hasChanged = force;
    const auto isChosenMet = [this]
    {
        const Entry* const entry = Find(choice.quest);
        return entry && choice.goal >= 0 && entry->goals[size_t(choice.goal)].isMet;
    };
    const bool wasMet = isChosenMet();
    for (Entry& entry : entries)
        hasChanged |= RefreshGoals(entry);
    if (!hasChanged)
        return;
    if (!force && wasMet != isChosenMet())
        Select(choice); // what is fulfilled leads back to its giver
    // Main quests come first, then lower levels, and equals keep their order. A main quest of
    // level 30 stands before side quests of levels 5 and 12, since false sorts before true.
    std::ranges::stable_sort(entries, {}, [](const Entry& entry) { return std::tuple(!entry.isMain, entry.level); });
    RebuildList();
}

// Compares each goal with its state at the last look, tells what moved and stores the new state.
// Returns whether the rows need rebuilding. With no hero or no step the count is 0, so the goals
// turn blank.
bool CFQuestConditionDlg::RefreshGoals(Entry& entry)
{
    constexpr int16_t kGoalSound = 48;
    constexpr int32_t kMonster = 17, kMonsterKnown = 68; // conditions
    cltCharClient* const self = FindOwnChar();
    const cltQuestStepInfo* const step = FindStep(entry.quest, entry.step);
    const int32_t count = self && step ? step->GetConditionCount() : 0;
    bool hasChanged = false;
    int32_t met = 0;
    for (int32_t i = 0; i < int32_t(entry.goals.size()); i++)
    {
        // A slot beyond the step's conditions keeps this empty goal, which clears any old text
        // there; AddRows then skips it.
        Goal now;
        Goal& before = entry.goals[size_t(i)];
        if (i < count)
        {
            now.isMet = self->IsQuestConditionMet(entry.quest, i);
            DescribeClearCondition(*self, entry.quest, *step, i, now.text, now.count);
        }
        met += now.isMet;
        // Only the change from open to met counts, so a goal that stays met does not sound at
        // every tick. Being met also implies i < count, which is why step and its condition can be
        // used below.
        if (now.isMet && !before.isMet && !entry.wasRunning)
        {
            pclClient->QueueEffectSound(kGoalSound);
            const QuestClearCondition& goal = *step->GetCondition(i);
            if ((goal.kind == kMonster || goal.kind == kMonsterKnown) &&
                !pclClient->IsQuestTargetKind(goal.value, true)) // another quest may want it, too
                pclClient->GetCharManager().ClearMarksOfKey(goal.value);
        }
        if (now.isMet == before.isMet && now.text == before.text && now.count == before.count)
            continue;
        // The first filling of a goal is silent, because its former count is still empty. Later
        // changes are announced.
        if (!before.count.empty() && !now.text.empty())
            Tell((now.text + now.count).c_str(), kLineWhite);
        before = std::move(now);
        hasChanged = true;
    }
    // The test for count keeps a step without conditions from passing as complete, as 0 of 0 would
    // match. With three conditions, two met leave it open and the third completes it.
    const bool isComplete = count > 0 && met == count;
    if (isComplete && !entry.isComplete && !entry.wasRunning)
        PlayQuestScenes(QuestMoment::Clear, entry.step);
    hasChanged |= isComplete != entry.isComplete;
    entry.isComplete = isComplete;
    // The quiet first look is over, so from now on fulfilled goals are announced.
    entry.wasRunning = false;
    return hasChanged;
}

// --- The list --------------------------------------------------------------------------------------------------------

static constexpr Color kTitleColor = 0xFFFFF116, kGoalColor = 0xFFFFFFFF, kMetColor = 0xFF80FE59;

// Kept as the goal value of a title row. TakeRow raises it to 0, so a click on the title chooses
// goal 0, and the next rebuild marks that goal's row.
static constexpr int32_t kTitleRow = -1; // it stands for the first goal

// Adds a title row and one row for each goal that has text. Column 0 carries the quest and column
// 1 the goal as user values; RebuildList and TakeRow depend on that placing.
void CFQuestConditionDlg::AddRows(const Entry& entry)
{
    constexpr int32_t kDone = 18;
    const int32_t width = list->GetColumnWidth(1);
    const auto addRow = [&](const std::u16string& level, const std::u16string& head, std::u16string_view tail,
                            Color color, int32_t goal)
    {
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, level, entry.quest);
        row.SetColumnTextAndValue(1, FitTextToWidth(*list, width, head, tail), goal);
        // The column shows a text fitted to its width, so the whole one is handed over as well.
        row.SetColumnLongText(1, (head + std::u16string(tail)).c_str());
        row.SetColor(color);
        list->AddItem(row);
    };
    addRow(entry.level > 0 ? Format(u"Lv.%d", entry.level) : u"-", entry.title, u"",
        entry.isComplete ? kMetColor : kTitleColor, kTitleRow);
    for (int32_t i = 0; i < int32_t(entry.goals.size()); i++)
        if (const Goal& goal = entry.goals[size_t(i)]; !goal.text.empty())
            addRow(u"", u"  " + goal.text, goal.isMet ? goal.count + GetText_QuestCondition(kDone) : goal.count,
                goal.isMet ? kMetColor : kGoalColor, i);
}

void CFQuestConditionDlg::RebuildList()
{
    // Remembered before the rows go, and set again only after the new rows and height are in
    // place, so that a refresh does not throw the reader back to the top.
    const int32_t scrolled = list->GetScrollPos();
    list->RemoveAllItems();
    for (const Entry& entry : entries)
        AddRows(entry);
    for (int32_t row = 0; row < list->GetCount(); row++)
        if (Choice{ int32_t(list->GetItemUserValue(row, 0)), int32_t(list->GetItemUserValue(row, 1)) } == choice)
        {
            list->SetSelectedIndex(row);
            break;
        }
    const int32_t rowHeight = list->GetItemHeight() + list->GetRowSpacing();
    // The list grows with its rows up to the limit: 4 rows take four row heights, 14 take ten and
    // the rest is scrolled.
    list->SetHeight(std::min(list->GetCount(), kMaxRows) * rowHeight);
    list->SetScrollPos(scrolled);
    const int32_t top = back->GetY() + back->GetHeight();
    // The background fills the gap under the header as well. With the header ending at 30 and a
    // list 160 high starting at 34, it begins at 30 and is 164 high.
    listBack->SetLocationAndSize(list->GetX(), top, list->GetWidth(), list->GetY() + list->GetHeight() - top);
    const bool isShown = !isFolded && list->GetCount() > 0;
    list->SetVisible(isShown);
    listBack->SetVisible(isShown);
    ShowWhereItBelongs();
}

// Hides the tracker where it has no place: in league battles, on battlefields without a normal
// battle, and while the hero has the battleground status elsewhere.
void CFQuestConditionDlg::ShowWhereItBelongs()
{
    const cltCharClient* const self = FindOwnChar();
    const bool isShown = self && !IsInDAVBattle() &&
                         (pclClient->IsInBattleField() ? FieldRoom().IsNormalBattle()
                                                       : !self->GetStatus().Test(cltCharStatus::Battleground));
    if (isShown != IsVisible())
        isShown ? Show() : Hide();
    // Done even when the visibility stays the same, because the list above the menu may have
    // changed its height or been folded.
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->PlaceUnderQuests();
}

// Counts the list's height whether the list is shown or not; IsListVisible tells which of the two
// holds.
int32_t CFQuestConditionDlg::GetBottom() const { return GetY() + GetHeight() + list->GetHeight(); }

bool CFQuestConditionDlg::IsListVisible() const { return list->GetVisible(); }

void CFQuestConditionDlg::ToggleList()
{
    // The wish to fold is kept apart from the visibility, since an empty list is hidden too. When
    // rows come back, RebuildList still knows whether to show them.
    isFolded = !isFolded;
    const bool isShown = !isFolded && list->GetCount() > 0;
    list->SetVisible(isShown);
    listBack->SetVisible(isShown);
    fold->SetTextureRect(isFolded ? Rect{ 0, 10, 56, 20 } : Rect{ 0, 0, 56, 10 });
    ShowWhereItBelongs();
}

void CFQuestConditionDlg::ToggleQuestInfo() { ToggleDialog(CFQuestInfoV2Dlg::kId); }

// Makes the selected row the choice, which also renews target and trail. False if no row is
// selected; the choice is then unchanged.
bool CFQuestConditionDlg::TakeRow()
{
    const int32_t row = list->GetSelectedIndex();
    if (!list->GetItem(row))
        return false;
    Select({ int32_t(list->GetItemUserValue(row, 0)), std::max(0, int32_t(list->GetItemUserValue(row, 1))) });
    return true;
}

void CFQuestConditionDlg::OpenQuestInfo()
{
    if (!TakeRow())
        return;
    if (auto* const book = pclClient->GetOrOpenDialog<CFQuestInfoV2Dlg>())
    {
        const PersonQuestProgress* const progress = FindOwnQuests();
        const QuestProgressEntry* const entry = progress ? progress->GetEntry(choice.quest) : nullptr;
        book->Show();
        // The row names only the quest, so the step comes from the progress; 0 is passed if there
        // is none.
        book->OpenAtStep(choice.quest, entry ? entry->currentStep : 0);
    }
}

// --- The way to a goal -----------------------------------------------------------------------------------------------

void CFQuestConditionDlg::Select(Choice newChoice)
{
    choice = newChoice;
    target = {};
    if (choice.quest >= 0)
        GetQuestGoalLocation(choice.quest, choice.goal, target);
    isTrailDue = true;
    DrawDueTrail();
}

// Needs both the buff and a chosen goal that is already met, for only then is the next thing to do
// a talk with the giver.
bool CFQuestConditionDlg::CanTalkFromAfar() const
{
    constexpr int32_t kTalksFromAfar = 89; // a buff
    const cltCharClient* const self = FindOwnChar();
    const auto entry = std::ranges::find(entries, choice.quest, &Entry::quest);
    return self && self->GetPersonInfo() && self->GetPersonInfo()->HasBuff(kTalksFromAfar) && entry != entries.end() &&
           choice.goal >= 0 && entry->goals[size_t(choice.goal)].isMet;
}

void CFQuestConditionDlg::GoToGoal()
{
    const cltCharClient* const self = FindOwnChar();
    if (!TakeRow() || !self || !self->GetPersonInfo())
        return;
    // Without the talk from afar the double click means walking, and MoveToGoal makes its own
    // check for battle.
    if (!CanTalkFromAfar())
        return MoveToSelectedGoal();
    if (self->IsInBattle() || pclClient->IsInputLocked())
        return;
    const int32_t giver = Quests().FindListedQuest(choice.quest);
    GetSystemNPCInfo().OnNPCClick(giver, 1);
    // The hero does not walk there, so the visit is reported by hand for both kinds of condition
    // that ask for one.
    for (const QuestCondition visit : { QuestCondition::GONPC, QuestCondition::GONPCNRETURN })
        FindOwnChar()->ReportQuestCondition(int32_t(visit), giver, 0);
    pclClient->GetScreenEffect().SetNpcTalkMode(false);
}

void CFQuestConditionDlg::MoveToSelectedGoal()
{
    if (choice.quest >= 0)
        MoveToGoal(choice.quest, choice.goal);
}

// Starts the way to a goal by its kind: to a person, to a place, or back to the giver when the
// goal is met or does not exist. Quests without a running step are ignored, and a hero in battle
// gets only a notice.
void CFQuestConditionDlg::MoveToGoal(int32_t quest, int32_t goal)
{
    using enum QuestCondition;
    constexpr int32_t kInBattle = 121;
    cltCharClient* const self = FindOwnChar();
    const PersonQuestProgress* const progress = FindOwnQuests();
    const QuestProgressEntry* const entry = progress ? progress->GetEntry(quest) : nullptr;
    const cltQuestStepInfo* const step =
        entry && entry->currentStep > 0 ? FindStep(quest, entry->currentStep) : nullptr;
    if (!self || !step)
        return;
    if (self->IsInBattle())
        return Tell(NotifyText(kInBattle));
    // Has to come before the switch: the map case and AskMoveToGoal work with the choice and
    // target that it sets.
    Select({ quest, goal });
    const QuestClearCondition* const condition = step->GetCondition(goal);
    if (!condition || self->IsQuestConditionMet(quest, goal))
        return GoAndTalkToKind(Quests().FindListedQuest(quest));
    switch (QuestCondition(condition->kind))
    {
        // These kinds have no place to walk to; only the choice and the trail were renewed.
        case SELECTBYNUM:
        case MOVEINBATTLE:
        case MAKEITEM: return;
        case GONPC:
        case GONPCNRETURN: return GoAndTalkToKind(condition->value);
        case CLEARQUEST:
        case CLEARQUEST2:
            // The value names another quest by its unique number, so it is turned into that quest
            // and then into its giver.
            return GoAndTalkToKind(Quests().FindListedQuest(Quests().FindQuestOfUnique(condition->value)));
        case KILLMON:
        case MONINFO:
        case ITEM:
        {
            constexpr int32_t thingsForQuests = 49; // a craft
            ShowDialog<CFWorldMapDlg>();
            // Who hands the thing out knows more.
            for (const MiddleRewardRegistry::Entry& source : Quests().GetMiddleRewards().GetEntries())
                if (target.map < 0 && source.step == step->step)
                    GetNpcLocation(Quests().FindListedQuest(source.quest), target);
            // For a thing made by this craft its recipe is opened too. The question about walking
            // still follows, if there is a place.
            if (const cltItemInfo* const item =
                    QuestCondition(condition->kind) == ITEM ? FindItemInfo({ condition->value }) : nullptr;
                item && item->IsCraftPriced() && item->GetCraftSkill() == thingsForQuests)
                if (auto* const crafts = pclClient->GetOrOpenDialog<CFNewMakeSkillInfoDlg>())
                    crafts->OpenForProduct(condition->value);
            break;
        }
        default: break;
    }
    AskMoveToGoal();
}

void CFQuestConditionDlg::AskMoveToGoal()
{
    const Entry* const entry = Find(choice.quest);
    if (target.map < 0 || !entry)
        return;
    const Goal& goal = entry->goals[size_t(choice.goal)];
    // Copies target into the answer, because another choice may replace it while the question is
    // open.
    Ask(texts::Battle, MessageBoxText(1444).WithValues(goal.text, goal.count).c_str(),
        [to = target]
        {
            if (cltCharClient* const self = FindOwnChar())
                self->MoveToMapPos(int16_t(to.map), int16_t(to.x), int16_t(to.y));
        });
}

// --- The trail on the ground -----------------------------------------------------------------------------------------

void CFQuestConditionDlg::DrawDueTrail()
{
    const NWorldManager* const world = GetCurrentWorldManager();
    if (isTrailDue && world && !world->IsBusy())
    {
        isTrailDue = false;
        DrawTrail();
    }
}

void CFQuestConditionDlg::DrawTrail()
{
    constexpr int32_t kLastLevel = 60; // who is above it finds his way
    const cltCharClient* const self = FindOwnChar();
    const WorldScope scope(kFieldWorld); // the tracker goes on during a battle
    // Cleared before the checks, so that no marks of a former goal remain when the new one gets no
    // trail.
    trail.clear();
    if (!self || self->GetLevel() > kLastLevel || target.map < 0)
        return;
    QuestLocation near;
    ChooseNearestLocation(target, near);
    // A trail is drawn only on the hero's own map; a goal elsewhere shows none.
    if (near.map != self->GetMapIndex())
        return;
    const NRoadPointSystem& roads = pclClient->GetRoadPointSystem();
    const Point start{ self->GetMapX(), self->GetMapY() }, goal{ near.x, near.y };
    std::vector<int32_t> way;
    // Maps that are alike share the roads of the first of them, so the search needs its number and
    // not the hero's.
    const int32_t map = pclClient->GetMapManager().GetFirstAlike(near.map); // whose roads they are
    const auto result =
        NRoadPathFinder(&roads).SearchBetweenPositions(map, start.x, start.y, map, goal.x, goal.y, way, true);
    if (result != NRoadPathFinder::Found && result != NRoadPathFinder::NoRoadNeeded)
        return;
    // Goes from point to point and ends with a straight stretch to the goal. If no road is needed
    // and the way is empty, that stretch is the whole trail. A stretch that is too long ends the
    // trail there.
    Point from = start;
    for (const int32_t number : way)
        if (const RoadPoint* const point = roads.GetUsedRoadPoint(number))
        {
            if (!DrawTrail(from, { point->x, point->y }))
                return;
            from = { point->x, point->y };
        }
    DrawTrail(from, goal);
}

// Lays marks about one unit apart along a straight stretch. False, with nothing laid, if it is
// longer than the limit.
bool CFQuestConditionDlg::DrawTrail(Point from, Point to)
{
    constexpr float kLongest = 200, kAboveGround = 0.13f;
    static const int32_t effect = GetEffectIndex(u"EFT_GUIDELINE");
    const NiPoint3 start = GetHalfCellCenterWorld(CellKey(from.x, from.y));
    const NiPoint3 way = GetHalfCellCenterWorld(CellKey(to.x, to.y)) - start;
    const float length = std::hypot(way.x, way.y);
    if (length > kLongest)
        return false;
    // A length of 7.6 gives 7 marks, at shares 0/7 to 6/7. The end gets none, since the next
    // stretch starts with a mark there. Below a length of 1 the loop does not run, so nothing is
    // divided by zero.
    for (int32_t i = 0, count = int32_t(length); i < count; i++)
    {
        const float share = float(i) / float(count), x = start.x + way.x * share, y = start.y + way.y * share;
        if (GroundEffect mark{ kFieldWorld, { x, y, kAboveGround }, effect })
            trail.push_back(std::move(mark));
    }
    return true;
}
