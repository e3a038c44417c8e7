/*
 * Lists the star stones of the bag in pages, lets the player tick some on the page shown, and
 * sends one request for each ticked stack. Collect fills candidates, and the pager's First and End
 * say which part of them the rows show. Start sets isRunning and sends the first stack; each
 * further call of RegisterNext sends one more until no tick is left. While isRunning is set,
 * Refresh leaves the list alone, so the ticks still to be worked off are not lost.
 */
#include "dialogs/starstone/FStarStoneRegisterDlg.h"

#include "dialogs/starstone/FStarStoneDictionary.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "game/item/cltPItemInfo.h"
#include "game/starstone/cltStarStoneManager.h"
#include "net/GameRequest.h"
#include "net/records/Dictionary.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"

#include <algorithm>

const DialogLayout& FStarStoneRegisterDlg::Layout() const
{
    using D = FStarStoneRegisterDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::body>(10, u"imagestatic_body", kNoMouse),
        Bind<&D::tail>(11, u"imagestatic_tail", kNoMouse),
        Unnamed<CDUIStatic>(12, u"statictext_itemname", kLineCentre),
        Bind<&D::confirm>(13, u"button_Ok", kDisabled, Click<&D::Start>),
        On<&D::Hide>(kCloseButton),
        PageButton<&D::pager, -1, &D::TurnPage>(14, u"button_Left"),
        PageButton<&D::pager, +1, &D::TurnPage>(15, u"button_Right"),
        PageText<&D::pager>(16, u"statictext_pagenum"),
        Bind<&D::all>(17, u"checkbox_AllSelect", Change<&D::TickAll>),
        Bind<&D::backs>(20, u"imagestatic_destselect%d", From(1), When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Tick>),
        Bind<&D::names>(40, u"statictext_destname%d", From(1), kLineLeft, kNoMouse),
        Bind<&D::icons>(60, u"listview_destselect%d", From(1)),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FStarStone/DLG_StarStoneRegister.ddf",
        .dialog = u"dialog_starstoneregister",
        .controls = controls,
        .hidden = true,
        .follows = Follows::Things };
    return layout;
}
REGISTER_DIALOG(FStarStoneRegisterDlg, FStarStoneRegisterDlg::kId);

void FStarStoneRegisterDlg::OnCreate() { KeepOnScreen(); }

// Starting at kWornSlots leaves out what is worn. The list is built anew without ticks, so a
// caller that wants to keep them has to carry them over, as Refresh does. Without an own person
// the list ends up empty.
void FStarStoneRegisterDlg::Collect()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    candidates.clear();
    for (int32_t slot = cltPItemInfo::kWornSlots; bag && slot < bag->GetCount(); slot++)
    {
        const cltItem& item = *bag->GetRecord(slot);
        StarStoneRecord stone;
        if (item.unique <= 0 || !pclLogic->GetStarStoneManager().GetStarStoneData(item.unique, stone))
            continue;
        ItemEntry entry;
        entry.slot = int16_t(slot);
        entry.item = item;
        candidates.push_back({ slot, item.unique, item.count, PickedItem(entry).Take(item.count) });
    }
    pager.SetCount(int32_t(candidates.size()), kRows);
}

void FStarStoneRegisterDlg::Show()
{
    constexpr int32_t nothing = 3389;
    Collect();
    if (candidates.empty())
    {
        Tell(NotifyText(nothing));
        return Hide();
    }
    pager.SetPage(0);
    TurnPage();
    SetVisible(true);
}

void FStarStoneRegisterDlg::Refresh()
{
    if (isRunning)
        return; // each stack that it takes is one less
    // The old list is moved aside because Collect empties and refills candidates. A tick survives
    // if the unique is the same and the stone lies in its old slot or in the one its PickedItem
    // now reports: ticked in slot 12, it stays ticked in slot 20 once GetSlot gives 20. Going
    // through the page shown is enough, as TurnPage clears all ticks.
    const std::vector<Candidate> before = std::move(candidates);
    Collect();
    if (candidates.empty())
        return Hide();
    for (int32_t i = pager.First(); i < pager.End(); i++)
    {
        Candidate& each = candidates[size_t(i)];
        each.ticked = std::ranges::any_of(before,
            [&](const Candidate& former)
            {
                return former.ticked && former.unique == each.unique &&
                       (former.slot == each.slot || former.stone.GetSlot() == each.slot);
            });
    }
    ShowPage();
}

void FStarStoneRegisterDlg::Hide()
{
    SetVisible(false);
    // With this off, an answer that still comes in makes RegisterNext return false without
    // sending.
    isRunning = false;
    candidates.clear();
}

// Only what the player sees can be ticked.
void FStarStoneRegisterDlg::TurnPage()
{
    // Turning the page also ends a run, since the ticks it works through are cleared here.
    isRunning = false;
    for (Candidate& each : candidates)
        each.ticked = false;
    ShowPage();
}

void FStarStoneRegisterDlg::ShowPage()
{
    const int32_t shown = pager.End() - pager.First();
    for (int32_t row = 0; row < kRows; row++)
    {
        const size_t at = size_t(row);
        for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ backs[at], names[at], icons[at] })
            control->SetVisible(row < shown);
        // Emptied before the check, so that a row past the end of the list keeps no icon from an
        // earlier page.
        icons[at]->RemoveAllItems();
        if (row >= shown)
            continue;
        const Candidate& each = candidates[size_t(pager.First() + row)];
        const cltItemInfo* const info = FindItemInfo({ each.unique });
        cltItem item;
        item.SetNew(each.unique);
        ClampToTenThousand(item, each.count);
        SetItemInfoToListView(icons[at], &item);
        names[at]->SetText(Format(u"%s x %d", info ? info->GetName() : u"", each.count));
    }
    FitWindow(shown);
    ShowTicks();
}

// The window is as long as its list.
void FStarStoneRegisterDlg::FitWindow(int32_t shown)
{
    constexpr int32_t belowBody = 20;
    // With the first row at y 100, rows 50 high and three shown, end is 100 + 3 * 51 = 253. With a
    // confirm button 20 high, line is 233, so the tail goes to 285 and the button to 287.
    const int32_t end = backs[0]->GetY() + shown * (backs[0]->GetHeight() + 1), line = end - confirm->GetHeight();
    const struct
    {
        CDUIControl* control;
        int32_t top;
    } places[] = { { pager.back, line + 28 }, { pager.on, line + 28 }, { pager.label, line + 32 },
        { all, end - all->GetHeight() + 28 }, { tail, line + 52 }, { confirm, line + 54 } };
    for (const auto& [control, top] : places)
        control->SetLocation(control->GetX(), top);
    body->SetHeight(end + belowBody);
    // Must follow the loop above, because the tail's new lower edge gives the window its height.
    SetLocationAndSize(GetX(), GetY(), GetWidth(), tail->GetY() + tail->GetHeight());
}

// --- Ticks -----------------------------------------------------------------------------------------------------------

void FStarStoneRegisterDlg::ShowTicks()
{
    constexpr Rect plain{ 0, 0, 220, 50 }, lit{ 0, 50, 220, 100 };
    const std::span page = std::span(candidates).subspan(size_t(pager.First()), size_t(pager.End() - pager.First()));
    for (size_t row = 0; row < page.size(); row++)
        backs[row]->SetTextureRect(page[row].ticked ? lit : plain);
    // The button works only while something on the page is ticked, and the box for all follows the
    // single ticks: three of three check it, two of three do not.
    confirm->SetEnabled(std::ranges::any_of(page, &Candidate::ticked));
    all->SetChecked(std::ranges::all_of(page, &Candidate::ticked));
}

void FStarStoneRegisterDlg::Tick(int32_t row)
{
    // A row can lie past the last stone: with 23 stones and First() at 20, row 5 gives 25 and is
    // ignored.
    const size_t index = size_t(pager.First() + row);
    if (index >= candidates.size())
        return;
    candidates[index].ticked = !candidates[index].ticked;
    ShowTicks();
}

void FStarStoneRegisterDlg::TickAll()
{
    const bool on = all->IsChecked();
    for (int32_t i = pager.First(); i < pager.End(); i++)
        candidates[size_t(i)].ticked = on;
    ShowTicks();
}

// --- Into the book ---------------------------------------------------------------------------------------------------

void FStarStoneRegisterDlg::Start()
{
    // Has to be set first, since RegisterNext returns false while it is off.
    isRunning = true;
    if (!RegisterNext())
        Tell(texts::StonesGone);
}

// Sends the first ticked stack that is still there. With slots 10 and 14 ticked, Start sends 10,
// the next call 14, and the one after finds nothing, hides the window and returns false. A ticked
// stack that has gone from the bag is passed over without a request.
bool FStarStoneRegisterDlg::RegisterNext()
{
    constexpr int32_t tooMany = 3383;
    if (!isRunning)
        return false;
    const auto next =
        std::ranges::find_if(candidates, [](const Candidate& each) { return each.ticked && each.stone.IsThere(); });
    if (!FindOwnChar())
        return false;
    if (next == candidates.end())
    {
        Hide();
        return false;
    }
    StarStoneRecord stone;
    pclLogic->GetStarStoneManager().GetStarStoneData(next->unique, stone);
    if (CountStarStones(stone) + next->count > cltItem::kMaxCount)
        Tell(NotifyText(tooMany));
    // Unticked before the request goes out, so that the next call moves on to another stack
    // instead of choosing this one again.
    next->ticked = false;
    Send(GAMEMSG_REQUEST_STARSTONE_DICTIONARY_UPDATE, DictionaryRequest{ .registers = 1,
                                                          .book = uint8_t(StarStoneBookOf({})),
                                                          .entry = stone.index,
                                                          .member = next->stone.GetOwner(),
                                                          .position = next->stone,
                                                          .hasPosition = 1,
                                                          .count = next->count });
    return true;
}
