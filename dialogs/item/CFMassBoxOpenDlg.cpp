/*
 * Opens or breaks up to 50 boxes of one stack with a single request. A box comes from a pick in
 * the bag child, from a drop or from AutoFindBox, and all three end in PutBox, which stores the
 * entry and the picked stack. Run takes the chosen count and starts the gauge; Action moves the
 * gauge and sends the request after one second. The tab selects the row of kTabs with the filter,
 * the message and the texts. While running is set, SetTab and PutBox do nothing.
 */
#include "dialogs/item/CFMassBoxOpenDlg.h"

#include "dialogs/event/FFIlterSolInvenDlg.h"
#include "dialogs/item/CFMassBoxOpenResultDlg.h"
#include "dialogs/item/ItemWorkDialog.h"
#include "dialogs/mercenary/CFSolInvenAllDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "net/GameRequest.h"
#include "net/records/MassBox.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/RequestPause.h"

#include <algorithm>

static constexpr int32_t kMaxAtOnce = 50;
static constexpr uint32_t kRunMs = 1000;

static bool CanOpen(const cltItemInfo& info, const cltItem&)
{
    constexpr int32_t keptOut = 1; // a value of their table
    constexpr ItemFlag openedOtherwise = ItemFlag::Pack8 | ItemFlag::Pack21 | ItemFlag::OpensAlone;
    return info.GetClass() == ItemClass::Pack && !info.HasFlag(openedOtherwise) && info.GetClassValue(keptOut) == 0;
}

// Asks CanOpen first, so what the second tab accepts is a part of what the first one accepts.
static bool CanBreak(const cltItemInfo& info, const cltItem& item)
{
    constexpr int32_t pieces = 2;
    return CanOpen(info, item) && info.GetClassValue(pieces) > 0;
}

// The tab number is the index into this table, so the rows must stand in the order of tabNames in
// Layout.
static constexpr struct TabFacts
{
    FFIlterSolInvenDlg::Filter filter;
    uint16_t request;
    int32_t subtitle, countTitle, idle, running, run; // interface texts
} kTabs[] = {
    { CanOpen, GAMEMSG_REQUEST_MASSBOXOPEN, 7555, 6922, 6923, 6927, 6924 },
    { CanBreak, GAMEMSG_REQUEST_MASSBOXBREAK, 7556, 7563, 7557, 7559, 7558 },
};

const DialogLayout& CFMassBoxOpenDlg::Layout() const
{
    using D = CFMassBoxOpenDlg;
    static constexpr const char16_t* tabNames[] = { u"openbox", u"breakbox" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(6, u"statictext_title", kLineCentre, kNoMouse),
        Unnamed<CDUIImageStatic>(17398, u"imagestatic_subtitlebg", kNoMouse),
        Bind<&D::subtitle>(17399, u"statictext_subtitletext", kLineCentre),
        Unnamed<CDUIImageStatic>(17382, u"imagestatic_imgboxbg", kNoMouse),
        Unnamed<CDUIImageStatic>(17383, u"imagestatic_imgexplainbg", kNoMouse),
        Unnamed<CDUIStatic>(17384, u"statictext_box", kLineCentre),
        Bind<&D::countTitle>(17385, u"statictext_numtitle", kLineCentre),
        Bind<&D::state>(17386, u"colorstatic_explain"),
        Bind<&D::find>(17387, u"button_auto", Click<&D::AutoFindBox>),
        Bind<&D::run>(17388, u"button_run", Click<&D::Run>),
        Bind<&D::bagPlace>(17389, u"colorstatic_solinven", kNoMouse),
        Bind<&D::box>(17390, u"listview_box"),
        Unnamed<CDUIImageStatic>(7, u"imagestatic_numbg", kNoMouse),
        Bind<&D::number>(17391, u"editbox_num", kDigits, Change<&D::TakeTypedCount>),
        Bind<&D::gaugeBack>(17392, u"imagestatic_gaugebarbg", kNoMouse | kHidden),
        Bind<&D::gauge>(17393, u"imagestatic_gaugebar", kNoMouse | kHidden),
        Bind<&D::tabs>(17394, u"button_%s", Each{ tabNames }, Click<&D::SetTab>),
        Unnamed<CDUIImageStatic>(17396, u"imagestatic_openbox", kNoMouse),
        Unnamed<CDUIImageStatic>(17397, u"imagestatic_breakbox", kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/MassBoxOpen/DLG_MassBoxOpenDlg.ddf",
        .dialog = u"dialog_MassBoxOpen",
        .controls = controls,
        .actionMs = 50 };
    return layout;
}
REGISTER_DIALOG(CFMassBoxOpenDlg, CFMassBoxOpenDlg::kId);

void CFMassBoxOpenDlg::OnCreate()
{
    constexpr int32_t gap = 10;
    // Kept before Action changes the width, as the full length that the gauge grows to.
    gaugeWidth = gauge->GetWidth();
    bag = CreateChild<FFIlterSolInvenDlg>();
    bag->SetPosition(bagPlace->GetX(), bagPlace->GetY());
    // Puts the right edge at the middle of the screen: with a screen of 1000 and a window of 300
    // it starts at 200.
    const int32_t middle = pclClient->GetScreenWidth() / 2 - GetWidth();
    SetPosition(middle, (pclClient->GetScreenHeight() - GetHeight()) / 2);
    // Beside an open CFSolInvenAllDlg this window goes to its left with a gap of 10, if there is
    // room: a window of 300 needs the other to start at 310 or further right, else it keeps
    // middle. The top edges are level in both cases.
    if (const auto* const all = pclClient->GetDialog<CFSolInvenAllDlg>())
        SetPosition(all->GetX() >= GetWidth() + gap ? all->GetX() - GetWidth() - gap : middle, all->GetY());
    // SetTab uses bag, so the child has to be made before.
    SetTab(kOpen);
}

void CFMassBoxOpenDlg::OnDestroy()
{
    ItemSlotDialog::OnDestroy();
    pclClient->CloseDialog(CFMassBoxOpenResultDlg::kId);
}

void CFMassBoxOpenDlg::SetTab(int32_t newTab)
{
    // Action reads the tab when it sends, so a change now would send the running boxes with the
    // other tab's message.
    if (running)
        return;
    tab = newTab;
    const TabFacts& facts = kTabs[tab];
    ChooseTab(tabs, tab);
    subtitle->SetText(InterfaceText(facts.subtitle).Get());
    countTitle->SetText(InterfaceText(facts.countTitle).Get());
    run->SetText(InterfaceText(facts.run).Get());
    // The box that lies there may not pass the new tab's filter, and PutBox does not ask it.
    ClearBox();
    bag->SetFilter(facts.filter);
    // Nothing was running; the call writes the idle text of the new tab.
    ShowRunning(false);
}

// --- The boxes -------------------------------------------------------------------------------------------------------

void CFMassBoxOpenDlg::PutBox(const ItemEntry& entry)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // A refusal leaves the box that was put before untouched. The tab's filter is not asked here:
    // TakeDrop and AutoFindBox ask it before they call, and the bag child got it from SetTab.
    if (running || entry.slot < cltItemSlotController::kBagStart || entry.item.unique <= 0 || !self ||
        self->CanUseItemOnChar(kOwnSlot, ItemLocation::Make(0, entry.member, entry.slot, 0)) != 0)
        return;
    boxes = entry;
    picked = PickedItem(entry);
    SetItemInfoToListView(box, &boxes.item);
    bag->ShowTaken(picked);
    // Offers as much of the stack as the limit allows: 80 boxes give 50, 20 give 20. It reads
    // boxes, which must be set by then.
    SetBoxCount(boxes.item.count);
}

void CFMassBoxOpenDlg::OnInventoryPick() { PutBox(bag->GetPickedEntry()); }

bool CFMassBoxOpenDlg::TakeDrop(const CDUIControl& control, const PickedItem& thing)
{
    if (&control != box || !thing.Where().IsIn(ItemLocation::Carried))
        return false;
    const ItemEntry entry = thing.GetEntry();
    const cltItemInfo* const info = FindItemInfo(entry.item);
    // A thing that the filter refuses changes nothing, yet the method still returns true for a
    // drop on the box.
    if (info && kTabs[tab].filter(*info, entry.item))
        PutBox(entry);
    return true;
}

void CFMassBoxOpenDlg::ClearBox()
{
    boxes.Init();
    box->RemoveAllItems();
    bag->ShowTaken({});
    SetBoxCount(0);
}

void CFMassBoxOpenDlg::SetBoxCount(int32_t newCount)
{
    // With 20 boxes, 35 becomes 20. The count in boxes must not be negative, or clamp would get an
    // upper bound below its lower one.
    count = std::clamp(newCount, 0, std::min<int32_t>(kMaxAtOnce, boxes.item.count));
    // A change of number leads to TakeTypedCount and from there back here, so the text is written
    // only when it differs from count.
    if (GetControlNumber(number) != count)
        SetEditNumber(number, count);
}

void CFMassBoxOpenDlg::TakeTypedCount()
{
    // A negative number counts as 0.
    const int32_t typed = std::max(GetControlNumber(number), 0);
    if (typed != count)
        SetBoxCount(typed);
}

void CFMassBoxOpenDlg::AutoFindBox()
{
    constexpr ItemTypeFlag packsAndLike = ItemTypeFlag::Auction | ItemTypeFlag::Usable | ItemTypeFlag::Graded;
    constexpr int32_t nothingFound = 3613;
    constexpr int16_t refusedSound = 171;
    // The type flags only narrow the search; the tab's filter decides, as it does for a drop.
    const auto take = [this](const ItemEntry& entry)
    {
        const cltItemInfo* const info = FindItemInfo(entry.item);
        if (!info || !kTabs[tab].filter(*info, entry.item))
            return false;
        PutBox(entry);
        return true;
    };
    if (PickNextItem(lastFound, packsAndLike, 0, take))
        return;
    Tell(NotifyText(nothingFound));
    pclClient->QueueEffectSound(refusedSound);
}

// --- The work --------------------------------------------------------------------------------------------------------

void CFMassBoxOpenDlg::ShowRunning(bool on)
{
    running = on;
    // The tab buttons stay enabled, as SetTab itself returns while running is set.
    for (CDUIControl* const each : std::initializer_list<CDUIControl*>{ find, run, number })
        each->SetEnabled(!on);
    gauge->SetVisible(on);
    gaugeBack->SetVisible(on);
    state->SetText(InterfaceText(on ? kTabs[tab].running : kTabs[tab].idle).Get());
}

void CFMassBoxOpenDlg::Run()
{
    constexpr int32_t notInBattle = 3615;
    constexpr int16_t rattling = 33;
    const cltCharClient* const self = FindOwnChar();
    if (self && self->IsInBattle())
        return Tell(NotifyText(notInBattle));
    if (boxes.item.unique <= 0 || count < 1)
        return;
    // Fixes stack and count at the click; Action checks and sends this, not picked.
    used = picked.Take(count);
    runStart = pclClient->GetClock();
    ShowRunning(true);
    pclClient->QueueEffectSound(rattling);
}

void CFMassBoxOpenDlg::Action()
{
    // The bag child needs its turn while nothing runs too, so this comes before the return.
    bag->Action();
    if (!running)
        return;
    // The subtraction is unsigned, so the span stays right when the clock wraps round to 0. The
    // minimum keeps the gauge from growing past its full width.
    const uint32_t elapsed = std::min(pclClient->GetClock() - runStart, kRunMs);
    // Multiplied before dividing, as elapsed / kRunMs alone would be 0 until the end: with a full
    // width of 200, 250 ms give 250 * 200 / 1000 = 50.
    gauge->SetWidth(int32_t(elapsed * uint32_t(gaugeWidth) / kRunMs));
    if (elapsed < kRunMs)
        return;
    const RequestPause::Order order(run->GetPause()); // until they are gone, the next click would open as many more
    // The boxes can leave the bag during that second, so they are checked once more before the
    // request goes out.
    if (used.IsThere())
        Send(kTabs[tab].request, MassBoxRequest{ used.GetEntryWithOwner() });
    else
        Tell(texts::ItemGone);
    // Needed after both outcomes: with running still set, the next Action would come here and send
    // again.
    ShowRunning(false);
}
