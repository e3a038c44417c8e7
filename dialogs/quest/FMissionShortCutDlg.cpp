/*
 * A window with two tabs: the missions people have given, and the NPCs who can be won over. Each
 * tab is a child dialog that holds its own data. News reaches the window through its setters,
 * which hand it to the child and then adjust the tabs or the mark on the left menu. The list of
 * NPCs is rebuilt on each change and every ten seconds, because it shows remaining minutes.
 */
#include "dialogs/quest/FMissionShortCutDlg.h"

#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/LeftMenuPopUp.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersuasionSystemClient.h"
#include "game/cltClient.h"
#include "game/town/cltVillageManager.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/ListRefill.h"

#include <algorithm>
#include <map>

// --- What people have asked for --------------------------------------------------------------------------------------

class FSpecialMissionDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 991 };

    const DialogLayout& Layout() const override;
    void SetMissions(std::vector<SpecialMission> newMissions)
    {
        missions = std::move(newMissions);
        // Keeps the reader's place if it still exists. With chosen 4 and two missions left it
        // becomes 1; with none left, max(-1, 0) makes it 0.
        chosen = std::min(chosen, std::max(int32_t(missions.size()) - 1, 0));
        ShowChosen();
    }
    bool HasMissions() const { return !missions.empty(); }
    void ShowFirst()
    {
        chosen = 0;
        ShowChosen();
    }

private:
    void TurnPage(int32_t side) // 0 left, 1 right; behind the last comes the first
    {
        const int32_t count = int32_t(missions.size());
        // Going left adds count - 1 instead of subtracting 1, so the sum never turns negative:
        // from 0 of 3, (0 + 2) % 3 = 2. The test also keeps the remainder from dividing by 0.
        if (count > 0)
            chosen = (chosen + (side ? 1 : count - 1)) % count;
        ShowChosen();
    }
    void ShowChosen()
    {
        // Without missions an empty record stands in, which clears the texts of the last one
        // shown.
        const SpecialMission shown = HasMissions() ? missions[size_t(chosen)] : SpecialMission();
        person->SetText(shown.person);
        title->SetText(shown.title);
        progress->SetText(shown.progress);
        number->SetText(HasMissions() ? Format(u"%d/%d", chosen + 1, missions.size()) : std::u16string(), DT_CENTER);
        for (CDUIButton* const button : turning)
            button->SetEnabled(missions.size() > 1);
    }

    CDUIColorStatic *person, *title, *progress, *number;
    std::array<CDUIButton*, 2> turning;
    std::vector<SpecialMission> missions;
    int32_t chosen = 0;
};

const DialogLayout& FSpecialMissionDlg::Layout() const
{
    using D = FSpecialMissionDlg;
    // The order matters: the place in this list is the side that TurnPage receives.
    static constexpr const char16_t* sides[] = { u"Left", u"Right" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(101, u"colorstatic_Title"),
        Bind<&D::person>(102, u"colorstatic_NpcName"),
        Bind<&D::title>(103, u"colorstatic_MissionTitle"),
        Bind<&D::progress>(104, u"colorstatic_Mission"),
        Bind<&D::turning>(105, u"button_Mission%s", Each{ sides }, Click<&D::TurnPage>),
        Bind<&D::number>(107, u"colorstatic_Count"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDailyMissionDlg/SpecialMissionDlg.ddf",
        .dialog = u"dialog_SpecialMission",
        .controls = controls,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FSpecialMissionDlg, FSpecialMissionDlg::kId);

// --- Who could be won over -------------------------------------------------------------------------------------------

class FPersuasionNpcDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 992 };

    const DialogLayout& Layout() const override;
    void Action() override;

    void Clear();
    void SetNpc(const PersuasionNpc& npc, bool isInPeriod);
    void AskMoveTo(const PersuasionPlace& place);
    bool IsEmpty() const { return npcs.empty(); }

private:
    struct Entry
    {
        PersuasionNpc news;
        uint32_t until = 0; // the client's clock; 0: he talks now
    };

    void OnCreate() override;
    void ShowList();
    void Choose();
    bool IsGroupBusy(int32_t kind) const;

    CDUIListBox* list;
    // One entry for each kind, so fresh news replaces the old, and the rows come out in ascending
    // order of kind.
    std::map<int32_t, Entry> npcs; // by kind
    int32_t chosen = 0;
};

const DialogLayout& FPersuasionNpcDlg::Layout() const
{
    using D = FPersuasionNpcDlg;
    static constexpr ListColumn columns[] = { { 140, kLineLeft, Words(u"NPC") },
        { 140, kLineLeft, InterfaceText(838) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(101, u"colorstatic_Title"),
        Bind<&D::list>(102, u"listbox_NpcList", Columns(columns), DoubleClick<&D::Choose>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDailyMissionDlg/PersuasionNpcDlg.ddf",
        .dialog = u"dialog_PersuasionNpcDlg",
        .controls = controls,
        .actionMs = 10'000,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FPersuasionNpcDlg, FPersuasionNpcDlg::kId);

void FPersuasionNpcDlg::OnCreate()
{
    constexpr int32_t rowHeight = 18;
    list->SetItemHeight(rowHeight);
}

void FPersuasionNpcDlg::Clear()
{
    npcs.clear();
    ShowList();
}

void FPersuasionNpcDlg::SetNpc(const PersuasionNpc& npc, bool isInPeriod)
{
    if (isInPeriod)
    {
        constexpr float longest = 1'000'000;
        // Seconds become milliseconds, 90.5 giving 90500. The cap comes before the multiplication:
        // 1'000'000 s make 1'000'000'000 ms, which still fits 32 bits, while a larger value could
        // overflow the conversion.
        const uint32_t pause = npc.seconds > 0 ? uint32_t(std::min(npc.seconds, longest) * 1000) : 0;
        // The moment is stored rather than the duration, so ShowList can work out the rest afresh
        // at any time.
        npcs[npc.kind] = { npc, pause ? pclClient->GetClock() + pause : 0 };
    }
    else
        npcs.erase(npc.kind);
    ShowList();
}

void FPersuasionNpcDlg::Action() // the minutes pass
{
    // With nobody listed there are no minutes to update, and the refill is spared.
    if (!npcs.empty())
        ShowList();
}

// One at a time: while somebody of his group is talked to, he waits.
bool FPersuasionNpcDlg::IsGroupBusy(int32_t kind) const
{
    const cltPersuasionSystemClient& system = pclClient->GetPersuasion();
    return std::ranges::any_of(npcs,
        [&](const auto& other)
        {
            // State 1 is the one the list shows as talking. The NPC himself is left out, or he
            // would count as busy on his own account. If 5 and 8 share a group and 8 is in state
            // 1, 5 is busy and 8 is not.
            return other.first != kind && other.second.news.state == 1 &&
                   system.GetGroupNumber(other.first) == system.GetGroupNumber(kind);
        });
}

void FPersuasionNpcDlg::ShowList()
{
    constexpr int32_t won = 1510, talking = 729, inMinutes = 6704;
    constexpr Color kWon = 0xFF25F720, kFree = 0xFFFFFFFF, kWaits = 0xFF938AA8;
    const ListRefill refill(*list);
    for (const auto& [kind, entry] : npcs)
    {
        // Worked out in 64 bits, so a moment already past gives a negative rest rather than a huge
        // one: until 100000 at clock 130000 is -30000, and no minutes are shown.
        const int64_t rest = entry.until ? int64_t(entry.until) - pclClient->GetClock() : 0;
        // Won means that the count has reached the limit the persuasion system knows for this
        // kind.
        const bool isWon = !pclClient->GetPersuasion().IsBelowLimit(kind, entry.news.count);
        CDUIListBoxItem row;
        // The kind travels with the row as its value; Choose reads it back from column 0.
        row.SetColumnTextAndValue(0, FindKindName(kind), kind);
        // The first that applies is shown: won, then talking, then the minutes. These are rounded
        // down, so 150'000 ms read as 2 and anything under a minute as 0. If none applies the
        // column stays empty.
        if (isWon)
            row.SetColumnText(1, InterfaceText(won).Get());
        else if (entry.news.state == 1)
            row.SetColumnText(1, InterfaceText(talking).Get());
        else if (rest > 0)
            row.SetColumnText(1, InterfaceText(inMinutes).WithValues(int32_t(rest / 60'000)));
        const bool waits = entry.news.state != 1 && IsGroupBusy(kind);
        // Won outranks waiting: his colour stays even while another of his group is talked to.
        row.SetColor(isWon ? kWon : waits ? kWaits : kFree);
        list->AddItem(row);
    }
}

void FPersuasionNpcDlg::Choose()
{
    chosen = int32_t(list->GetItemUserValue(list->GetSelectedIndex(), 0));
    // Rows carry kinds above 0; any other value sends no request.
    if (chosen > 0)
        Send(GAMEMSG_REQUEST_PERSUASION_NPCPOS, chosen);
}

void FPersuasionNpcDlg::AskMoveTo(const PersuasionPlace& place)
{
    constexpr int32_t title = 72, isNear = 885, isThere = 886, goThere = 1453;
    const auto nameOf = [&](int32_t village) -> const char16_t*
    {
        // A village without a name yields an empty string, so the texts below never receive null.
        const char16_t* const name = pclLogic->GetVillageManager().GetVillageName(village);
        return name ? name : u"";
    };
    // No valid kind, no question.
    if (place.kind < 1)
        return;
    // If he is only near a village, the text names that village as well as his own.
    const std::u16string text =
        place.isNear
            ? InterfaceText(isNear).With(u"npcname", FindKindName(place.kind), u"nearvillagename",
                  nameOf(place.nearVillage), u"villagename", nameOf(place.village))
            : InterfaceText(isThere).With(u"npcname", FindKindName(place.kind), u"villagename", nameOf(place.village));
    AskToSend(InterfaceText(title), (text + u"\n" + MessageBoxText(goThere).Get()), GAMEMSG_REQUEST_PERSUASION_AUTOMOVE,
        place.kind);
}

// --- The window ------------------------------------------------------------------------------------------------------

const DialogLayout& FMissionShortCutDlg::Layout() const
{
    using D = FMissionShortCutDlg;
    // The order gives the tab numbers: 0 is the missions, 1 the people. The same words complete
    // the names of the buttons.
    static constexpr const char16_t* pages[] = { u"SpecialMission", u"PersuasionNpc" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIColorStatic>(102, u"colorstatic_Title"),
        Unnamed<CDUIColorStatic>(103, u"colorstatic_SpecialMission", kNoMouse),
        Unnamed<CDUIColorStatic>(104, u"colorstatic_PersuasionNpc", kNoMouse),
        CloseButton(u"button_Close", Click<&D::Close>),
        Bind<&D::tabs>(105, u"button_%s", Each{ pages }, Click<&D::ShowTab>),
        Bind<&D::pagePlace>(107, u"colorstatic_Base", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FDailyMissionDlg/DailyMissionDlg.ddf",
        .dialog = u"dialog_DailyMission",
        .controls = controls,
        .actionMs = 10'000,
        .hidden = true,
        .whole = true };
    return layout;
}
REGISTER_DIALOG(FMissionShortCutDlg, FMissionShortCutDlg::kId);

void FMissionShortCutDlg::OnCreate()
{
    // Both pages must exist before ResetAll, which clears them and chooses a tab through them.
    missions = CreateChild<FSpecialMissionDlg>();
    people = CreateChild<FPersuasionNpcDlg>();
    for (CDialogInterface* const page : std::initializer_list<CDialogInterface*>{ missions, people })
        page->SetPosition(pagePlace->GetX(), pagePlace->GetY());
    ResetAll();
}

void FMissionShortCutDlg::Show()
{
    // Placed only on opening; a window already visible is not moved.
    if (!IsVisible())
        PlaceBesideLeftMenuButton(*this, kLeftMissionButton);
    CDialogInterface::Show();
    ShowTab(missions->HasMissions() ? 0 : 1);
}

void FMissionShortCutDlg::Close()
{
    // The menu may not be open; the window hides all the same.
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RunButtonStep(kLeftMissionButton, false);
    Hide();
}

// Passes the window's tick on to the list, whose minutes need it.
void FMissionShortCutDlg::Action() { people->Action(); }

void FMissionShortCutDlg::ResetAll()
{
    people->Clear();
    SetSpecialMissions({});
}

void FMissionShortCutDlg::ShowTab(int32_t tab)
{
    ChooseTabInWhite(tabs, tab);
    // Has to be asked before SetVisible below, which would make the page visible and so skip the
    // return to the first mission. Clicking the tab that is already open keeps the reader's place.
    if (tab == 0 && !missions->IsVisible())
        missions->ShowFirst();
    missions->SetVisible(tab == 0);
    people->SetVisible(tab == 1);
}

void FMissionShortCutDlg::SetSpecialMissions(std::vector<SpecialMission> newMissions)
{
    missions->SetMissions(std::move(newMissions));
    // Without missions their tab cannot stay open, so the people take over.
    if (!IsMeantVisible() || !missions->HasMissions()) // else he reads on where he is
        ShowTab(missions->HasMissions() ? 0 : 1);
    // Disabled while empty, so a click cannot open a page with nothing on it.
    tabs[0]->SetEnabled(missions->HasMissions());
}

void FMissionShortCutDlg::SetPersuasionNpc(const PersuasionNpc& npc, bool isInPeriod)
{
    people->SetNpc(npc, isInPeriod);
    const bool isAny = !people->IsEmpty() || missions->HasMissions();
    // The menu is opened only when there is something to mark. If both lists are empty, a menu
    // that is already open merely loses its mark.
    if (auto* const menu =
            isAny ? pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>() : pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->SetMenuNotify(kLeftMissionButton, isAny);
}

void FMissionShortCutDlg::AskMoveToNpc(const PersuasionPlace& place) { people->AskMoveTo(place); }
