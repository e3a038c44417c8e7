/*
 * Runs the window in which the player picks a mode and an area of the jar, looks at rewards or
 * ranks, and asks to start. Mode, area and received data live in the shared cltJarManagerClient,
 * from which the window and its three child dialogs read. A choice goes into the manager first and
 * is then drawn; OnAreaInfoReceived and OnAreaRankReceived draw again when news is there. The
 * children are made in the window's OnCreate, before the first SelectMode, which needs them.
 */
#include "dialogs/dungeon/FJarApplyDlg.h"

#include "core/WindowIds.h"
#include "dialogs/map/TravelRules.h"
#include "game/char/HomeServers.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/dungeon/cltJarManagerClient.h"
#include "game/world/cltServerList.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/ListColumns.h"

static cltJarManagerClient& Jar() { return pclClient->GetJar(); }

// Null if the manager's current area id matches no area, so callers must test it.
static const JarArea* ChosenArea() { return Jar().FindArea(Jar().GetAreaId()); }

// --- Its areas -------------------------------------------------------------------------------------------------------

class FJarApplyAreaDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId = kJarApplyAreaWindow;

    const DialogLayout& Layout() const override;
    void ShowAreasOfMode(int32_t mode);
    void ShowArea();

private:
    void OnCreate() override;
    void Choose(int32_t button);
    bool PressFurther(int32_t event, int32_t button);

    std::array<CDUIButton*, 10> usualAreas;
    // The position in here is the button number that Choose gets, and also the index into the
    // areas of the mode.
    std::vector<CDUIButton*> areas; // with those that a layout has beyond them
    CDUIColorStatic *title, *level, *fee, *explanation;
};

const DialogLayout& FJarApplyAreaDlg::Layout() const
{
    using D = FJarApplyAreaDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::usualAreas>(10, u"button_Area%d", From(0), kHidden, Click<&D::Choose>),
        Bind<&D::title>(20, u"colorstatic_AreaTitle"),
        Bind<&D::level>(21, u"colorstatic_AreaLevel"),
        Bind<&D::fee>(22, u"colorstatic_AreaGold"),
        Bind<&D::explanation>(23, u"colorstatic_AreaExplain"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FJarDlg/DLG_JarApplyArea.ddf",
        .dialog = u"dialog_JarApplyArea",
        .controls = controls,
        .whole = true };
    return layout;
}

REGISTER_DIALOG(FJarApplyAreaDlg, FJarApplyAreaDlg::kId);

void FJarApplyAreaDlg::OnCreate()
{
    areas.assign(usualAreas.begin(), usualAreas.end());
    // Ten buttons are bound, counted from 0; the search goes on with button_Area10 and ends at the
    // first number missing.
    while (auto* const more =
               dynamic_cast<CDUIButton*>(FindControlByName(Format(u"button_Area%d", int32_t(areas.size())).c_str())))
    {
        more->SetVisible(false);
        // Read before push_back, so button_Area10 carries 10, its own index.
        more->SetUserValue(int32_t(areas.size()));
        // The layout binds no click for these further buttons, so it is wired here by hand and
        // ends in Choose like the others.
        more->SetCallback(std::make_unique<TCBFunc<FJarApplyAreaDlg>>(this, &FJarApplyAreaDlg::PressFurther));
        areas.push_back(more);
    }
}

// Only a click counts as handled; other events return false.
bool FJarApplyAreaDlg::PressFurther(int32_t event, int32_t button)
{
    if (event != EVENT_DUI_BUTTON_CLICKED)
        return false;
    Choose(button);
    return true;
}

// Gives each area of the mode a button with the area's picture and position, then selects the
// first area. Buttons beyond the found areas are hidden, and areas beyond the buttons get none.
void FJarApplyAreaDlg::ShowAreasOfMode(int32_t mode)
{
    constexpr Rect picture{ 0, 0, 256, 64 };
    const auto found = Jar().CollectAreas(mode);
    for (size_t i = 0; i < areas.size(); i++)
    {
        areas[i]->SetVisible(i < found.size());
        if (i >= found.size())
            continue;
        areas[i]->SetTexture(found[i]->image.c_str());
        areas[i]->SetTextureRect(picture);
        areas[i]->SetLocation(found[i]->x, found[i]->y);
    }
    // A mode without areas hides the buttons but leaves the manager's mode and selection as they
    // were.
    if (found.empty())
        return;
    // The mode has to be stored, as Choose later collects the areas by it.
    Jar().SetMode(mode);
    Jar().SelectArea(found[0]->id);
    ShowArea();
}

void FJarApplyAreaDlg::Choose(int32_t button)
{
    // Collected by the mode for which the buttons were laid out, so button 2 means the third area.
    // A number past the end is ignored.
    const auto found = Jar().CollectAreas(Jar().GetMode());
    if (button >= int32_t(found.size()))
        return;
    Jar().SelectArea(found[size_t(button)]->id);
    // The request names no area, so SelectArea has to come first.
    if (Jar().GetMode() == cltJarManagerClient::kTactics)
        Jar().RequestAreaRank();
    ShowArea();
}

// Title and explanation come from the area's own record and show at once; level and fee stay blank
// until the manager has been told of the area. Runs on a choice and again when the information
// comes.
void FJarApplyAreaDlg::ShowArea()
{
    const JarArea* const area = ChosenArea();
    if (!area)
        return;
    const JarAreaState& state = Jar().GetAreaInfo();
    title->SetText(InterfaceText(area->titleText).Get());
    explanation->SetText(InterfaceText(area->explainText).Get());
    level->SetText(Jar().IsAreaTold() ? InterfaceText(6986).WithValues(state.level) : std::u16string());
    fee->SetText(Jar().IsAreaTold() ? InterfaceText(6987).WithValues(GroupedNumber(state.fee)) : std::u16string());
    // The enter button follows the same condition as level and fee, so it is brought up to date
    // here.
    if (auto* const window = dynamic_cast<FJarApplyDlg*>(GetParent()))
        window->OfferEntry();
}

// --- What can be won -------------------------------------------------------------------------------------------------

class FJarApplyRewardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1008 };

    const DialogLayout& Layout() const override;
    void ShowRewards();

private:
    // The order must match the names in Layout and the rewards array in ShowRewards, as the
    // controls of both spans are indexed by it.
    enum Span : size_t
    {
        kWeek,
        kMonth,
        kSpans,
    };

    std::array<CDUIColorStatic*, kSpans> missions;
    std::array<CDUIListBox*, kSpans> names;
    std::array<CDUIListView*, kSpans> items;
};

const DialogLayout& FJarApplyRewardDlg::Layout() const
{
    using D = FJarApplyRewardDlg;
    static constexpr const char16_t* spans[] = { u"Weekly", u"Monthly" };
    static constexpr ListColumn columns[] = { { 62 }, { kRestOfList } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::missions>(10, u"colorstatic_%sMission", Each{ spans }),
        Bind<&D::names>(12, u"listbox_%sItemName", Each{ spans }, Columns(columns)),
        Bind<&D::items>(14, u"listview_%sItem", Each{ spans }),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FJarDlg/DLG_JarApplyReward.ddf",
        .dialog = u"dialog_JarApplyReward",
        .controls = controls,
        .whole = true };
    return layout;
}

REGISTER_DIALOG(FJarApplyRewardDlg, FJarApplyRewardDlg::kId);

static cltItem MakePrize(int32_t unique, int32_t count, int32_t grade)
{
    cltItem item;
    item.SetNew(unique);
    ClampToTenThousand(item, count);
    item.grade = uint8_t(grade);
    return item;
}

static CDUIListBoxItem PrizeRow(const cltItem& prize)
{
    const std::u16string& name = ItemName(prize);
    CDUIListBoxItem row;
    // Only the second column gets text; column 0 stays empty.
    row.SetColumnText(1, Format(u"%s x %d", name, prize.count));
    return row;
}

// Rebuilds both spans from the current area state. The lists are emptied first, so repeated calls
// do not pile up rows.
void FJarApplyRewardDlg::ShowRewards()
{
    const JarAreaState& state = Jar().GetAreaInfo();
    const JarReward* const rewards[] = { &state.weekly, &state.monthly };
    for (size_t span = 0; span < kSpans; span++)
    {
        const JarReward& reward = *rewards[span];
        const cltItem prize = MakePrize(reward.item, reward.count, reward.grade);
        char16_t mission[256];
        Jar().FormatMission(mission, std::size(mission), reward);
        missions[span]->SetText(mission);
        names[span]->RemoveAllItems();
        items[span]->RemoveAllItems();
        // An unknown item leaves both lists empty, while the mission text set above stays.
        if (!FindItemInfo({ reward.item }))
            continue;
        names[span]->AddItem(PrizeRow(prize));
        SetItemInfoToListView(items[span], &prize);
    }
}

// --- Who leads -------------------------------------------------------------------------------------------------------

class FJarApplyRankDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 1009 };

    const DialogLayout& Layout() const override;
    void ShowRanks();

private:
    CDUIListBox *ranks, *own;
};

const DialogLayout& FJarApplyRankDlg::Layout() const
{
    using D = FJarApplyRankDlg;
    constexpr eTextAlign centre = kLineCentre;
    // The titles are a list of their own, so their widths have to equal those in columns, or the
    // headings shift against the rows.
    static constexpr ListColumn titles[] = { { 40, centre, texts::Number }, { 180, centre, texts::Name },
        { 85, centre, InterfaceText(6985) }, { 68, centre, InterfaceText(5766) } };
    static constexpr ListColumn columns[] = { { 40, centre }, { 180, centre }, { 85, centre }, { 68, centre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIListBox>(10, u"listbox_Title", Columns(titles)),
        Bind<&D::ranks>(11, u"listbox_Rank", Columns(columns)),
        Bind<&D::own>(12, u"listbox_MyRank", Columns(columns)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FJarDlg/DLG_JarApplyRank.ddf",
        .dialog = u"dialog_JarApplyRank",
        .controls = controls,
        .whole = true };
    return layout;
}

REGISTER_DIALOG(FJarApplyRankDlg, FJarApplyRankDlg::kId);

// Empty if the server list has no such server; RankRow then leaves out the brackets.
static std::u16string ServerName(int32_t server)
{
    WorldRecord world;
    return pclClient->GetServerList().FindServer(server, world) ? std::u16string(world.name) : std::u16string();
}

// Rank 0 means unranked and shows a dash. A name whose server is known reads name(server).
static CDUIListBoxItem RankRow(int32_t rank, std::u16string_view name, int32_t server, const JarRank& of)
{
    const std::u16string home = ServerName(server);
    CDUIListBoxItem row;
    row.SetColumnText(0, rank ? Format(u"%d", rank) : u"-");
    row.SetColumnText(1, home.empty() ? std::u16string(name) : Format(u"%s(%s)", name, home));
    row.SetColumnText(2, Format(u"%d", of.value3));
    row.SetColumnText(3, Format(u"%d", of.value4));
    return row;
}

static CDUIListBoxItem EmptyRow()
{
    CDUIListBoxItem row;
    for (int32_t column = 0; column < 4; column++)
        row.SetColumnText(column, u"-");
    return row;
}

// Goes through the entire ranking to find the player's rank, but adds only the first ten entries
// as rows. In a longer ranking a player at index 13 gets no row there, yet his own line says 14.
void FJarApplyRankDlg::ShowRanks()
{
    constexpr int32_t rows = 10;
    constexpr Color ownColour = 0xFFFFC000;
    const JarRanks& all = Jar().GetRanks();
    int32_t ownRank = 0;
    ranks->RemoveAllItems();
    own->RemoveAllItems();
    for (int32_t i = 0; i < int32_t(std::size(all.ranks)); i++)
    {
        const JarRank& each = all.ranks[i];
        // An entry without a person, or with server 0 or less, counts as vacant and becomes a row
        // of dashes.
        const bool isThere = each.who && each.who.GetServer() > 0;
        if (isThere && IsOwnPerson(each.who))
            ownRank = i + 1;
        if (i < rows)
            ranks->AddItem(isThere ? RankRow(i + 1, each.name, each.who.GetServer(), each) : EmptyRow());
    }
    const cltCharClient* const self = FindOwnChar();
    if (!self)
        return;
    // The own line is there even if the player is not in the ranking: ownRank is then 0 and shows
    // as a dash, beside the values from all.own.
    CDUIListBoxItem row = RankRow(ownRank, self->GetName(), pclClient->GetOwnServer(), all.own);
    row.SetColor(ownColour);
    own->AddItem(row);
}

// --- The window ------------------------------------------------------------------------------------------------------

const DialogLayout& FJarApplyDlg::Layout() const
{
    using D = FJarApplyDlg;
    static constexpr const char16_t* tabNames[] = { u"Reward", u"Rank" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::areaPlace>(10, u"statictext_AreaDlgPos", kNoMouse),
        Bind<&D::rewardPlace>(11, u"statictext_RewardDlgPos", kNoMouse),
        Bind<&D::modes>(12, u"button_Mode%d", From(0), Click<&D::SelectMode>),
        Bind<&D::tabs>(15, u"button_%s", Each{ tabNames }, Click<&D::SelectTab>),
        Bind<&D::enter>(17, u"button_Enter", Click<&D::Enter>),
        CloseButton(u"button_Close", Click<&D::Leave>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FJarDlg/DLG_JarApply.ddf",
        .dialog = u"dialog_JarApply",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FJarApplyDlg, FJarApplyDlg::kId);

// The children come first, since SelectMode at the end fills them. They go where the layout's two
// place controls stand; rewards and ranks share one spot, as ShowTab lets only one of them be
// seen.
void FJarApplyDlg::OnCreate()
{
    areas = CreateChild<FJarApplyAreaDlg>();
    rewards = CreateChild<FJarApplyRewardDlg>();
    ranks = CreateChild<FJarApplyRankDlg>();
    areas->SetPosition(areaPlace->GetX(), areaPlace->GetY());
    for (CDialogInterface* const page : std::initializer_list<CDialogInterface*>{ rewards, ranks })
        page->SetPosition(rewardPlace->GetX(), rewardPlace->GetY());
    // A mode without a text id loses its button.
    for (int32_t mode = 0; mode < kModes; mode++)
    {
        const int32_t text = Jar().GetModeText(mode);
        modes[size_t(mode)]->SetVisible(text > 0);
        modes[size_t(mode)]->SetText(text > 0 ? InterfaceText(text).Get() : u"");
    }
    SelectMode(cltJarManagerClient::kTraining);
}

// A mode beyond kTactics is ignored and leaves the current choice as it is.
void FJarApplyDlg::SelectMode(int32_t mode)
{
    if (mode > cltJarManagerClient::kTactics)
        return;
    SelectButton(modes, mode);
    // The chosen mode gets picture 01, the others 02.
    for (int32_t i = 0; i < int32_t(std::size(modes)); i++)
        modes[size_t(i)]->SetTexture(
            Format(u"DUI/Image/CorpsSolHall/Corps_button_0%d_648x39.tga", i == mode ? 1 : 2).c_str());
    areas->ShowAreasOfMode(mode);
    // The rank tab is there only for tactics. Going back to the rewards each time keeps the ranks
    // from staying open when their tab disappears.
    tabs[kRanks]->SetVisible(mode == cltJarManagerClient::kTactics);
    SelectTab(kRewards);
}

// Ranks are requested and also shown at once from what the manager already holds; they are drawn
// again when the answer comes.
void FJarApplyDlg::SelectTab(int32_t tab)
{
    if (tab == kRanks)
        Jar().RequestAreaRank();
    ShowTab(tab);
}

// Draws without asking for data, so OnAreaRankReceived can call it; going through SelectTab there
// would send a new request for each answer.
void FJarApplyDlg::ShowTab(int32_t tab)
{
    ChooseTab(tabs, tab);
    rewards->SetVisible(tab == kRewards);
    ranks->SetVisible(tab == kRanks);
    if (tab == kRanks)
        ranks->ShowRanks();
}

// Needs the own character and an area id of 0 or more, as the entry counter is looked up by both;
// otherwise nothing is redrawn.
void FJarApplyDlg::OnAreaInfoReceived()
{
    const cltCharClient* const self = FindOwnChar();
    const JarAreaState& state = Jar().GetAreaInfo();
    if (!self || state.area < 0)
        return;
    constexpr int32_t entered = 0;
    areas->ShowArea();
    rewards->ShowRewards();
    // The button's text takes the entries made and then the goal, such as 2 and 5.
    enter->SetText(InterfaceText(6983).WithValues(self->GetJarCounter(state.area, entered), state.entries.goal));
}

// Stays disabled until the manager has been told of the area; ShowArea calls this on each redraw.
void FJarApplyDlg::OfferEntry() { enter->SetEnabled(Jar().IsAreaTold()); }

void FJarApplyDlg::OnAreaRankReceived()
{
    if (Jar().GetMode() == cltJarManagerClient::kTactics) // he may have gone back to training meanwhile
        ShowTab(kRanks);
}

// The window closes right after the request and does not wait for an answer.
void FJarApplyDlg::Enter()
{
    Jar().RequestStart();
    Leave();
}

void FJarApplyDlg::Leave()
{
    pclClient->GetScreenEffect().EndTalkIn(kId);
    CloseDialog();
}

// Either answer closes the window. On yes, the warp is asked for only if the portal's position is
// known and travel is not forbidden; failing that, the window still closes.
void FJarApplyDlg::AskWarpToJarPortal()
{
    // Holds this, so the dialog must live until the question is answered.
    const auto warp = [this]
    {
        const MapPosInfo* const portal = pclLogic->GetMapPosInfo().GetMapPosByKey(u"MAP_POS_JARPORTAL");
        if (portal && !IsTravelForbidden())
            AskForWarp({ .map = portal->map, .x = portal->x, .y = portal->y, .value12 = 0, .value13 = 0 });
        CloseDialog(); // the portal opens it with news of then
    };
    Ask(InterfaceText(6834), MessageBoxText(1534), warp, [this] { CloseDialog(); });
}
