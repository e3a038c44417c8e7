/*
 * Runs a loot window: its entries are filled by index, drawn as rows, and then either claimed
 * together or staked one at a time. A click on a row's picture selects it, StartLotto starts a
 * five-second gauge, and Action advances that gauge and sends the selected entry once it is full.
 * The members running and selected, together with AwaitsAnswer, decide what a click may do at any
 * moment. OnCreate has to run before a stake can be drawn, because it measures the gauge and puts
 * the window into its empty state.
 */
#include "dialogs/item/CFBootyItemDlg.h"

#include "dialogs/menu/HelpButton.h"
#include "dialogs/town/CFMarketPriceInfoDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/records/Booty.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/RequestPause.h"
#include "ui/UiHost.h"

#include <algorithm>

static constexpr int32_t kSelectSound = 37, kTakeSound = 40, kLottoSound = 33;

const DialogLayout& CFBootyItemDlg::Layout() const
{
    using D = CFBootyItemDlg;
    // The pictures, icons and texts take twelve control ids each (10660, 10672, 10684 onwards),
    // numbered from 0 in the layout file. These runs match kEntries, so a change of one needs a
    // change of the other.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(10657, u"imagestatic_bg1", kNoMouse),
        Unnamed<CDUIImageStatic>(10658, u"imagestatic_bg2", kNoMouse),
        Bind<&D::gauge>(10659, u"imagestatic_parameter", kHidden | kNoMouse),
        Bind<&D::pictures>(10660, u"imagestatic_list_%d", From(0), When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::Select>),
        Bind<&D::icons>(10672, u"listview_list_%d", From(0)),
        Bind<&D::texts>(10684, u"statictext_list_%d", From(0), kNoMouse),
        Unnamed<CDUIStatic>(10696, u"statictext_title", kNoMouse),
        Unnamed<CDUIButton>(10698, u"button_help", Help<151>),
        Bind<&D::getAll>(10699, u"button_getall", Click<&D::TakeAll>),
        Bind<&D::lotto>(10700, u"button_lotto", Click<&D::StartLotto>),
        Bind<&D::cancel>(10701, u"button_cancel", Click<&D::StopLotto>),
        Unnamed<CDUIColorStatic>(10702, u"colorstatic_view", kNoMouse),
        Bind<&D::price>(10703, u"button_priceinfo", Click<&D::ShowPrice>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/FBootyDlg/DLG_booty_item.ddf",
        .dialog = u"dialog_booty_item",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 100,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFBootyItemDlg, CFBootyItemDlg::kId);

void CFBootyItemDlg::OnCreate()
{
    // Measured before Action first narrows the gauge; later the full width could no longer be read
    // from the control.
    fullWidth = gauge->GetWidth();
    ResetBooty();
}

void CFBootyItemDlg::Show()
{
    SetVisible(true);
    // Switches the buttons by the present state, so a window opened in battle shows them disabled.
    EnableBootyButtons(true);
    cancel->SetEnabled(false);
}

void CFBootyItemDlg::Hide()
{
    // A stake does not go on behind a hidden window; stopping it here means nothing is sent.
    if (running)
        StopLotto();
    SetVisible(false);
}

static bool IsFighting()
{
    // Without an own character the answer is false, the same as outside a battle.
    const cltCharClient* const own = FindOwnChar();
    return own && own->IsInBattle();
}

// During a battle they rest, whatever ends or is answered meanwhile.
void CFBootyItemDlg::EnableBootyButtons(bool on)
{
    on = on && !IsFighting();
    getAll->SetEnabled(on);
    price->SetEnabled(on);
    // Looks at index 1 for a second kind, which relies on entries being filled from index 0
    // without gaps.
    lotto->SetEnabled(on && entries[1].unique); // with a single entry there is nothing to win
}

// --- The list --------------------------------------------------------------------------------------------------------

void CFBootyItemDlg::SetBootyEntry(int32_t index, int32_t unique, int32_t count)
{
    // An index outside 0 to 11 is ignored. A unique of 0 empties the slot.
    if (index < 0 || index >= kEntries)
        return;
    entries[size_t(index)] = { unique, count };
    RefreshList();
}

bool CFBootyItemDlg::HasBootyItem(int32_t unique) const
{
    // Empty slots hold 0, so asking for 0 finds them too; callers should ask for real item ids.
    return std::ranges::count(entries, unique, &Entry::unique) > 0;
}

void CFBootyItemDlg::ResetBooty()
{
    // Select does nothing while a stake runs or an answer is awaited, so running is cleared and
    // the pauses ended before the selection is taken back.
    running = false;
    EndPauses();
    Select(-1);
    entries = {};
    gauge->SetVisible(false);
    EnableBootyButtons(false);
    cancel->SetEnabled(false);
    RefreshList();
}

void CFBootyItemDlg::RefreshList()
{
    constexpr int32_t kPlainGrade = 5, kAlmostFull = 9985;
    for (int32_t i = 0; i < kEntries; i++)
    {
        const Entry& entry = entries[size_t(i)];
        const std::u16string& name = ItemName({ entry.unique });
        icons[i]->RemoveAllItems();
        texts[i]->SetText(u"");
        // An empty slot has no item name, so its row stays blank after the clearing above.
        if (name.empty())
            continue;
        SetItemKindInfoToListView(icons[i], { entry.unique }, kPlainGrade, entry.count);
        texts[i]->SetText(texts::ItemCount.With(u"itemname", name, u"$num", entry.count));
        // Warns in red as a stack nears its limit: 9984 is still white, 9985 is red.
        texts[i]->SetTextColor(entry.count < kAlmostFull ? 0xFFFFFFFF : 0xFFFF0000);
    }
}

void CFBootyItemDlg::Select(int32_t index)
{
    constexpr int32_t kWidth = 360, kHeight = 49;
    // An index of -1 clears the selection; an empty slot cannot be selected. The selection stays
    // fixed during a stake because Action reads it again when the gauge is full.
    if (running || AwaitsAnswer() || (index >= 0 && !entries[size_t(index)].unique))
        return;
    const auto light = [&](int32_t which, bool on)
    {
        if (which < 0)
            return;
        // The texture holds two pictures one above the other: off takes rows 0 to 49, on takes
        // rows 49 to 98.
        pictures[which]->SetTextureRect({ 0, on * kHeight, kWidth, (on + 1) * kHeight });
        pictures[which]->SetOptionFlag(OBJ_OPTION_MSG_OFF, on);
    };
    // The old row goes dark before the new one is lit, so choosing the same row again leaves it
    // lit.
    light(selected, false);
    light(index, true);
    selected = index;
    if (index < 0)
        return;
    // SetBootyEntry does not touch the buttons, so a second entry that came in later is noticed
    // here.
    lotto->SetEnabled(!IsFighting() && entries[1].unique);
    pclClient->QueueEffectSound(kSelectSound);
}

// --- Taking and staking ----------------------------------------------------------------------------------------------

void CFBootyItemDlg::TakeAll()
{
    // A second click while the answer is pending sends no second request.
    if (running || AwaitsAnswer())
        return;
    pclClient->QueueEffectSound(kTakeSound);
    Select(-1);
    Send(BootyRequest::kType, BootyRequest{});
}

void CFBootyItemDlg::StartLotto()
{
    constexpr int32_t kNothingChosen = 1277;
    if (AwaitsAnswer())
        return;
    // The entry is checked again because SetBootyEntry may have emptied it since it was selected.
    // A click during a running stake gets the same notice.
    if (running || selected < 0 || !entries[size_t(selected)].unique)
        return Tell(NotifyText(kNothingChosen), kLineWhite);
    running = true;
    started = ui::Clock();
    pclClient->QueueEffectSound(kLottoSound);
    EnableBootyButtons(false);
    cancel->SetEnabled(true);
}

void CFBootyItemDlg::StopLotto()
{
    // Serves the cancel button, hiding, the start of a battle and the full gauge alike. It leaves
    // selected and entries alone, which Action relies on.
    running = false;
    gauge->SetVisible(false);
    EnableBootyButtons(true);
    cancel->SetEnabled(false);
}

void CFBootyItemDlg::Action()
{
    constexpr uint32_t kFills = 5000;
    // Unsigned subtraction gives the right span even when the clock has wrapped past zero since
    // the start.
    const uint32_t time = ui::Clock() - started;
    if (!running)
        return;
    // A battle that begins during the five seconds cancels the stake without sending it.
    if (IsFighting())
        return StopLotto();
    gauge->SetVisible(true);
    // Grows in proportion to the time and stops at the full width: after 1250 ms a gauge 200 wide
    // shows 1250 * 200 / 5000 = 50.
    gauge->SetWidth(int32_t(int64_t(std::min(time, kFills)) * fullWidth / kFills));
    if (time < kFills)
        return;
    const Entry& stake = entries[size_t(selected)];
    // Comes before sending, so running is already false and a later Action cannot send the same
    // stake twice.
    StopLotto();
    // Stays alive to the end of the function and so covers the sending below.
    const RequestPause::Order order(lotto->GetPause());
    Send(BootyStake::kType, BootyStake{ .unique = int16_t(stake.unique), .count = stake.count });
}

void CFBootyItemDlg::ShowPrice()
{
    constexpr int32_t higher = 60;
    if (selected < 0 || !entries[size_t(selected)].unique)
        return;
    // Has to be asked before the next line, which may open the window itself.
    const bool isOpen = pclClient->GetDialog<CFMarketPriceInfoDlg>();
    auto* const prices = pclClient->GetOrOpenDialog<CFMarketPriceInfoDlg>();
    if (!prices)
        return;
    // Only a newly opened window is placed, centred on this one and 60 higher; one already open
    // keeps its position. With this window at x 100 and 400 wide, a price window 300 wide goes to
    // 100 + 50 = 150.
    if (!isOpen)
        prices->SetPosition(
            GetX() + (GetWidth() - prices->GetWidth()) / 2, GetY() + (GetHeight() - prices->GetHeight()) / 2 - higher);
    prices->ShowItemPrice(entries[size_t(selected)].unique, 0, cltItem::kPlainGrade);
    prices->Show();
}
