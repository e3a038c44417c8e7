/*
 * Lets the player strengthen a mount with a material and game money. A mount comes in by TakeItem
 * or Pick, a material by TakeItem; both are offered to the shared work code, and what was laid
 * down is also remembered in dropped so that RecheckSlots can offer it again. Start checks money
 * and things and starts the timed work; FinishWork checks once more and sends the request. Needed,
 * what the work currently asks for, supplies the price and the material named in ShowState.
 */
#include "dialogs/item/CFRideStrengthenDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/cltLimitManager.h"
#include "game/item/RideTable.h"
#include "game/item/SpecialStrengthenInfo.h"
#include "game/item/cltPItemInfo.h"
#include "net/GameRequest.h"
#include "net/records/ItemWork.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"

// Used for the checks on this side only; the request to the server carries a different number,
// kMounts.
static constexpr int32_t kMount = 7; // how the item manager calls this work

const DialogLayout& CFRideStrengthenDlg::Layout() const
{
    using D = CFRideStrengthenDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(5, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(18068, u"statictext_title", kLineCentre),
        Unnamed<CDUIStatic>(18049, u"statictext_target", kLineCentre),
        Unnamed<CDUIStatic>(18050, u"statictext_material", kLineCentre),
        Unnamed<CDUIButton>(18067, u"button_help", Click<&D::ShowHelp>),
        Unnamed<CDUIStatic>(18051, u"statictext_imgitembg1", kNoMouse),
        Unnamed<CDUIStatic>(18053, u"statictext_plus", kNoMouse),
        Unnamed<CDUIStatic>(18054, u"statictext_imgitembg2", kNoMouse),
        Unnamed<CDUIStatic>(18061, u"statictext_imgexplainbg", kNoMouse),
        Bind<&D::target>(18052, u"listview_target"),
        Bind<&D::material>(18055, u"listview_material"),
        Unnamed<CDUIImageStatic>(18056, u"imagestatic_goldicon", kNoMouse),
        Bind<&D::price>(18057, u"editbox_needgold", kNoMouse),
        Unnamed<CDUIColorStatic>(18058, u"colorstatic_goldtxt"),
        Bind<&D::bagPlace>(18059, u"statictext_solinven", kNoMouse),
        Bind<&D::hint>(18060, u"statictext_point"),
        Bind<&D::state>(18062, u"colorstatic_explain"),
        Bind<&D::gaugeBarBack>(18063, u"imagestatic_gaugebarbg", kNoMouse),
        Bind<&D::gaugeBar>(18064, u"imagestatic_gaugebar", kNoMouse),
        Bind<&D::pick>(18065, u"button_autoinsert", Click<&D::Pick>),
        Bind<&D::start>(18066, u"button_start", Click<&D::Start>),
        On<&D::CloseNpcTalkDialog>(kCloseButton),
    };
    // Created hidden; Show makes it visible and asks for the tables it needs.
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RideStrengthen/DLG_RideStrengthen.ddf",
        .dialog = u"dialog_ridestrengthen",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 200,
        .hidden = true,
        .until = Moment::Fight };
    return layout;
}
REGISTER_DIALOG(CFRideStrengthenDlg, CFRideStrengthenDlg::kId);

// The null leaves the place between target and material without a list, as this work shows only
// those two.
void CFRideStrengthenDlg::OnCreate() { SetUpWork(*bagPlace, { target, nullptr, material }, gaugeBar, gaugeBarBack); }

void CFRideStrengthenDlg::Show()
{
    SetVisible(true);
    // Each table is asked for only while it is missing, so opening the dialog again costs no
    // further request once both have come.
    if (IsInGame() && !Items().GetRideTable().IsLoaded())
        Send(GAMEMSG_REQUEST_RIDESTRENTHEN_INFO, int32_t(0));
    if (IsInGame() && !Items().GetSpecialStrengthen().IsReceived())
        Send(GAMEMSG_REQUEST_SPECIALSTRENTHEN_INFO, int32_t(0));
    ResetWork();
    dropped = {};
    Refresh();
}

void CFRideStrengthenDlg::Hide()
{
    SetVisible(false);
    dropped = {};
}

void CFRideStrengthenDlg::ShowHelp() { ShowGameHelper(428); }

void CFRideStrengthenDlg::TakeItem(const ItemEntry& entry, Place place)
{
    // The listed codes have texts of their own; any other code falls to the last entry, which also
    // has its own sound.
    static constexpr Refusal refusals[] = { { 2, texts::CannotBeStrengthened }, { 7, texts::StrongestAlready },
        { 12, texts::InTrade }, { 15, NotifyText(3733) }, { kAnyCode, texts::NothingToStrengthen, kRefusedSound } };
    if (IsSwitchedOff(LIMIT_RIDE_STRENGTHEN))
        return;
    // Remembered before the table is checked: a thing laid down too early is not offered now, but
    // RecheckSlots can still offer it once the table is loaded.
    dropped[place] = PickedItem(entry).OfAnyGrade();
    if (!Items().GetRideTable().IsLoaded())
        return;
    // Only a refused target is explained here; the result of offering a material is not looked at.
    if (place == kMaterial)
        OfferMaterial(entry, kMount);
    else if (const int32_t code = Offer(entry, kMount))
        Refuse(refusals, code);
}

void CFRideStrengthenDlg::RecheckSlots()
{
    // Things must not be exchanged under a running work.
    if (IsWorking())
        return;
    for (const Place place : { kTarget, kMaterial })
    {
        const ItemEntry entry = dropped[place].GetEntry();
        if (!entry.item.IsEmpty())
            TakeItem(entry, place);
    }
    ShowState();
}

// The next one in the bag, once round it.
void CFRideStrengthenDlg::Pick()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const items = self ? self->GetMaster().GetItemInfo() : nullptr;
    if (IsWorking() || !items)
        return;
    constexpr int32_t first = cltPItemInfo::kWornSlots;
    const int32_t slots = items->GetCount() - first;
    // Starts behind the present target, counted from the first bag slot. With 10 bag slots and the
    // target at offset 3, it tries 4 to 9, then 0 to 3, so the present mount comes last. From
    // offset 9 it starts at 10, which the remainder turns into 0. With no bag slots the loop never
    // runs, so there is no division by zero.
    const int32_t from = Has(kTarget) ? Part(kTarget).slot + 1 - first : 0;
    for (int32_t i = 0; i < slots; i++)
    {
        ItemEntry entry;
        entry.slot = int16_t(first + (from + i) % slots);
        entry.item = *items->GetRecord(entry.slot);
        // The class is tested first, so that only mounts are offered. Offer returning 0 means that
        // the mount was accepted; a refused one is passed over without a message, unlike in
        // TakeItem.
        if (Items().GetItemTypeIndex(entry.item.unique) != ItemClass::Ride || Offer(entry, kMount) != 0)
            continue;
        dropped[kTarget] = PickedItem(entry).OfAnyGrade();
        break;
    }
    ShowState();
}

int64_t CFRideStrengthenDlg::Price() const
{
    // The price comes in two 32-bit halves, value2 the high one. With value2 = 1 and value1 = 5 it
    // is 4,294,967,301. The casts to unsigned keep a low half with its top bit set from spreading
    // its sign over the high half: a value1 of -1 counts as 4,294,967,295.
    return int64_t(uint64_t(uint32_t(Needed().value2)) << 32 | uint32_t(Needed().value1));
}

// Exactly the price is enough. It tells the player itself when he has too little, so callers need
// no message of their own.
bool CFRideStrengthenDlg::CanPay() const
{
    const cltCharClient* const self = FindOwnChar();
    if (self && self->GetMoney() >= Price())
        return true;
    Tell(texts::TooLittleMoney);
    return false;
}

void CFRideStrengthenDlg::Start()
{
    // Money comes first; if it is short, the things are not looked at and he gets just that one
    // message.
    if (CanPay() && AreThere({ { kTarget, texts::ItemGone }, { kMaterial, texts::StonesGone } }))
        StartWork();
}

void CFRideStrengthenDlg::FinishWork()
{
    constexpr int32_t kMounts = 2;
    // Must run before the request is built, because GetLastFoundKey then gives the rule found for
    // this mount and material.
    Items().CheckStrengthenMaterial(Part(kTarget), Part(kMaterial), kMount); // the last check may have been of another
    if (IsAnyHeld())
        Tell(texts::InTrade);
    else if (CanPay())
        Send(GAMEMSG_REQUEST_PERFORMANCEUPGRADEITEM, WorkRequest{ .target = Thing(kTarget),
                                                         .sacrifice = Thing(kSacrifice),
                                                         .material = Thing(kMaterial),
                                                         .kind = kMounts,
                                                         .rule = Items().GetRideTable().GetLastFoundKey() });
    // Reached on refusal as well as after sending, so the dialog never stays in the working state.
    ResetWork();
}

void CFRideStrengthenDlg::ShowState()
{
    enum
    {
        kWorkingText = 1364,
        kReadyText = 4819,
        kEmptyText = 7553,
        kNeedsText = 7554,
    };
    const cltItem& mount = Part(kTarget).item;
    const std::u16string &name = ItemName(mount), &needed = ItemName({ Needed().unique });
    const bool ready = Has(kTarget) && Has(kMaterial);
    start->SetEnabled(ready && !IsWorking());
    pick->SetEnabled(!IsWorking());
    hint->SetVisible(!Has(kTarget));
    // Without a mount the price shows 0, whatever Needed still holds.
    SetMoney(price, Has(kTarget) ? Price() : 0);
    // A missing mount outranks all else. With both things there and no work running the ready text
    // appears; otherwise it is the working text during work, or the one naming the needed material
    // and its count.
    if (!Has(kTarget))
        state->SetText(InterfaceText(kEmptyText).Get());
    else if (ready && !IsWorking())
        state->SetText(InterfaceText(kReadyText)
                           .With(u"itemname1", Format(u"+%d %s", StepOf(mount), name), u"itemname2", needed, u"$number",
                               Needed().count));
    else
        state->SetText(
            InterfaceText(IsWorking() ? kWorkingText : kNeedsText)
                .With(u"itemname1", name, u"$rank1", StepOf(mount), u"itemname3", needed, u"$itemnum", Needed().count));
}
