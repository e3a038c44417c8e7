/*
 * Shows the ranking of the invasion event and keeps asking the server for it while the window is
 * open. Show finds the event's id and starts the first request, Action repeats it with a pause in
 * between, and SetRanking fills both lists from the records it is given. The members event and
 * asked decide whether a request goes out at all.
 */
#include "dialogs/event/CFHistoryInvasionEventRankDlg.h"

#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/LeftMenuPopUp.h"
#include "dialogs/pvp/RankBoard.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/common/UIColorTable.h"
#include "game/event/cltGMEventClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"

const DialogLayout& CFHistoryInvasionEventRankDlg::Layout() const
{
    using D = CFHistoryInvasionEventRankDlg;
    // Rank, name and points, in the order that RankRow takes them; both lists share these widths,
    // so their columns line up.
    static constexpr ListColumn columns[] = { { 40, kLineCentre }, { 125, kLineCentre }, { 70, kLineCentre } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17256, u"imagestatic_menuback", kNoMouse),
        Unnamed<CDUIImageStatic>(17254, u"imagestatic_listback", kNoMouse),
        Unnamed<CDUIImageStatic>(17255, u"imagestatic_myback", kNoMouse),
        Unnamed<CDUIStatic>(17257, u"statictext_title", InterfaceText(6823), kLineCentre),
        Unnamed<CDUIStatic>(17258, u"statictext_rank", InterfaceText(6862), kLineCentre),
        Unnamed<CDUIStatic>(17259, u"statictext_point", InterfaceText(6864), kLineCentre),
        Unnamed<CDUIStatic>(17260, u"statictext_charname", InterfaceText(6863), kLineCentre),
        Bind<&D::best>(17261, u"listbox_dashboard", Columns(columns)),
        Bind<&D::own>(17262, u"listbox_myrank", Columns(columns)),
        On<&D::Leave>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/HistoryInvasionEvent/DLG_HistoryInvasionEventRank.ddf",
        .dialog = u"dialog_HistoryInvasionEventRank",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 500,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFHistoryInvasionEventRankDlg, CFHistoryInvasionEventRankDlg::kId);

void CFHistoryInvasionEventRankDlg::Show()
{
    PlaceBesideLeftMenuButton(*this, kLeftInvasionButton);
    // Zero means not asked yet, so the Action below sends its request without waiting out the
    // pause.
    asked = 0;
    // The id is looked up only while none is known; one given through SetEventId stays.
    if (event < 0)
        event = pclClient->GetGMEvents().GetEventId(cltGMEventClient::kInvasion);
    // Has to come before Action, which returns at once while the window is hidden.
    SetVisible(true);
    Action();
}

void CFHistoryInvasionEventRankDlg::Action()
{
    constexpr uint32_t pause = 3'000;
    const uint32_t now = pclClient->GetClock();
    // The unsigned difference stays right when the clock wraps: asked at 4294966296 and now at
    // 1000 gives 2000, which is still within the pause.
    if (!IsVisible() || event < 0 || (asked && now - asked < pause))
        return;
    asked = now;
    pclClient->GetGMEvents().RequestTopRank(event);
}

void CFHistoryInvasionEventRankDlg::Leave()
{
    // The menu's button is stepped back along with the window, if the menu exists.
    if (auto* const menu = pclClient->GetDialog<CFShortCutLeftMenuDlg>())
        menu->RunButtonStep(kLeftInvasionButton, false);
    Hide();
}

// Who has left the game since has no name any more.
static CDUIListBoxItem MakeRow(int32_t rank, const GmEventRank& entry)
{
    constexpr Color gone = 0xFF777777;
    constexpr int32_t hasLeft = 5073;
    char16_t name[32];
    ResolveTextRef(name, std::size(name), std::u16string(entry.name).c_str());
    CDUIListBoxItem row =
        RankRow(rank, std::u16string(entry.isPresent ? name : InterfaceText(hasLeft).Get()), entry.points);
    if (!entry.isPresent)
        row.SetColor(gone);
    return row;
}

void CFHistoryInvasionEventRankDlg::SetRanking(const GmInvasionRanks& ranks)
{
    constexpr int32_t ownColour = 9;
    const std::u16string none = u"-";
    best->RemoveAllItems();
    // Ranks are not in the records; they follow from the order of the entries, counted from 1.
    for (int32_t rank = 1; const GmEventRank& entry : ranks.best)
    {
        CDUIListBoxItem row = MakeRow(rank++, entry);
        // An entry without points keeps its rank number but shows a dash for name and points.
        for (const int32_t column : { 1, 2 })
            if (entry.points < 1)
                row.SetColumnText(column, none);
        best->AddItem(row);
    }
    own->RemoveAllItems();
    // The line above the player's own: rank 5 shows the entry of rank 4, while rank 1 or no rank
    // has nobody above and gets three dashes.
    own->AddItem(ranks.ownRank < 2 ? RankRow(none, none, none) : MakeRow(ranks.ownRank - 1, ranks.above));
    // Without a rank the player still sees name and points, with a dash in front.
    CDUIListBoxItem self =
        RankRow(ranks.ownRank < 1 ? none : Format(u"%d", ranks.ownRank), OwnName(), ranks.own.points);
    self.SetColor(GetColorByIndex(ownColour));
    own->AddItem(self);
}
