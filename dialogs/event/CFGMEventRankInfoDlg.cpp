/*
 * Shows the best players of an event page by page, along with the player's own standing. SetEvent
 * names the event and asks for its ranks at once; while the window is open, Action asks again at
 * intervals. The ranks come in through SetRankList, which keeps them whole, and ShowPage draws one
 * page of what is kept. From there the player can start a secret chat with someone on the list or
 * open the world map at the event's map.
 */
#include "dialogs/event/CFGMEventRankInfoDlg.h"

#include "base/NamedText.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/LeftMenuPopUp.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/event/cltGMEventClient.h"
#include "game/world/cltMapManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListRefill.h"
#include "ui/cltDUIManager.h"

// Both page buttons run ShowPage, so turning a page redraws from the ranks already held and sends
// nothing. The OK button and the window's own close button share Leave, so that either way the
// left menu is told.
const DialogLayout& CFGMEventRankInfoDlg::Layout() const
{
    using D = CFGMEventRankInfoDlg;
    static constexpr ListColumn columns[] = { { 40, kLineLeft, InterfaceText(4930) }, { 154, kLineLeft, texts::Name },
        { 154, kLineLeft, texts::Guild }, { 44, kLineLeft, InterfaceText(560) } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(13323, u"statictext_title", kNoMouse),
        Bind<&D::list>(
            13324, u"listbox_ranklist", Columns(columns), HeaderColour{ 0xFFD6A0FF }, DoubleClick<&D::TalkToRanked>),
        Bind<&D::myRank>(13325, u"statictext_myrank"),
        Bind<&D::myName>(13326, u"statictext_myname"),
        Bind<&D::myGuild>(13327, u"statictext_myguildname"),
        Bind<&D::myPoints>(13328, u"statictext_mypoint"),
        PageText<&D::pager>(13329, u"statictext_page"),
        PageButton<&D::pager, -1, &D::ShowPage>(13330, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(13331, u"button_next"),
        Unnamed<CDUIButton>(13332, u"button_worldmap", Click<&D::ShowOnWorldMap>),
        Unnamed<CDUIButton>(13333, u"button_ok", Click<&D::Leave>),
        Bind<&D::explanation>(13334, u"statictext_eventexplain"),
        On<&D::Leave>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GMEvent/DLG_EventRankInfo.ddf",
        .dialog = u"dialog_GMEventRankList",
        .controls = controls,
        .actionMs = 1000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGMEventRankInfoDlg, CFGMEventRankInfoDlg::kId);

void CFGMEventRankInfoDlg::OnCreate()
{
    constexpr int32_t rows = 10;
    PlaceBesideLeftMenuButton(*this, kLeftRiderButton);
    pager.SetCount(GmEventRanks::kCount, rows);
}

// SetEvent calls this again on a window that is already open. All that depends on the event is
// therefore written here and not in OnCreate, or the old title and map name would stay.
void CFGMEventRankInfoDlg::Show()
{
    CDialogInterface::Show();
    char16_t where[100] = {};
    pclClient->GetMapManager().MakeMapTitle(map, where, false, false);
    title->SetText(texts::EventName.With(u"eventname", name.c_str()));
    explanation->SetText(InterfaceText(4926).With(u"mapname", where));
    ShowPage();
}

void CFGMEventRankInfoDlg::SetEvent(int32_t newMap, std::u16string newName, int32_t newSerial)
{
    map = newMap;
    name = std::move(newName);
    serial = newSerial;
    lastRequest = pclClient->GetClock();
    pclClient->GetGMEvents().RequestTopRank(serial); // whoever opens the list finds it filled
    if (IsVisible())
        Show();
}

void CFGMEventRankInfoDlg::Action()
{
    constexpr uint32_t pause = 3000;
    const uint32_t now = pclClient->GetClock();
    // Action comes about once a second, but a request goes out after three at the earliest: asked
    // at 10000, it passes over 11000 and 12000 and asks again at 13000. The unsigned difference
    // stays right when the clock wraps round.
    if (!IsVisible() || serial < 0 || (lastRequest && now - lastRequest < pause))
        return;
    lastRequest = now;
    pclClient->GetGMEvents().RequestTopRank(serial);
}

void CFGMEventRankInfoDlg::SetRankList(const GmEventRanks& newRanks)
{
    ranks = newRanks;
    ShowPage();
}

static std::u16string OrDash(std::u16string_view text) { return std::u16string(text.empty() ? u"-" : text); }
static std::u16string OrDash(int32_t number) { return number > 0 ? Format(u"%d", number) : u"-"; }

void CFGMEventRankInfoDlg::ShowPage()
{
    constexpr Color gone = 0xFF777777;
    const ListRefill refill(*list, 1);
    for (int32_t i = pager.First(); i < pager.End(); ++i)
    {
        const GmEventRank& entry = ranks.best[i];
        // A place with points whose player is not present is still listed, but greyed and with a
        // set text for the name. Without points it is an empty place and gets dashes.
        const bool hasLeft = !entry.isPresent && entry.points > 0;
        CDUIListBoxItem row;
        row.SetColumnText(0, Format(u"%d", i + 1));
        // The sign of the stored id tells TalkToRanked whether the player can be reached: id 812
        // is kept as 812 while he is present and as -812 once he has left.
        row.SetColumnTextAndValue(1, hasLeft ? std::u16string(InterfaceText(5073).Get()) : OrDash(entry.name),
            hasLeft ? -entry.charId.value : entry.charId.value); // who comes next may have his number
        row.SetColumnText(2, OrDash(entry.guild));
        row.SetColumnText(3, entry.points > 0 ? GroupedNumber(entry.points) : u"-");
        if (hasLeft)
            row.SetColor(gone);
        list->AddItem(row);
    }
    myRank->SetText(OrDash(ranks.ownRank));
    myName->SetText(OrDash(ranks.own.name));
    myGuild->SetText(OrDash(ranks.own.guild));
    myPoints->SetText(OrDash(ranks.own.points));
}

// The left menu may not exist; the window hides all the same.
void CFGMEventRankInfoDlg::Leave()
{
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RunButtonStep(kLeftRiderButton, false);
    Hide();
}

void CFGMEventRankInfoDlg::ShowOnWorldMap()
{
    auto* const world = pclClient->GetOrOpenDialog<CFWorldMapDlg>();
    if (!world)
        return;
    // The map window is shown before it is told which map to show, and it is brought forward only
    // if it really became visible.
    world->Show();
    world->ShowMap(map);
    if (world->IsVisible())
        pclClient->GetDUIManager().ActivateDialog(world, false); // the list that was clicked came to the front
}

void CFGMEventRankInfoDlg::TalkToRanked()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    // No selection, an empty place with id 0 and a negative id all end here without a request.
    if (row && row->columns[1].userValue > 0)
        pclClient->RequestSecretChat(CharId{ int32_t(row->columns[1].userValue) });
}
