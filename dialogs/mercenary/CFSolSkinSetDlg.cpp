/*
 * Shows the skins a mercenary's kind can have, four to a page, and lets the player preview them,
 * put one on, take it off or fill its sockets anew. SetTarget loads the list, and ShowPage and
 * ShowSockets redraw from page, selected and option; ShowPage must come first because it clears
 * the selection. A socket change runs through phase: StartChange asks the server, OnSocketCheck
 * allows it or returns to idle, and Action sends the change once the bar is full. ShowSockets
 * always brings phase back to idle.
 */
#include "dialogs/mercenary/CFSolSkinSetDlg.h"

#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "game/char/Lookups.h"
#include "game/char/PickedMember.h"
#include "game/char/SkinMessages.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltItem.h"
#include "net/GameRequest.h"
#include "net/records/Mercenaries.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/ItemFillers.h"
#include "ui/ItemStates.h"
#include "ui/RequestPause.h"

#include <algorithm>

// The bar takes this long to fill, and the change is not sent sooner even when the server's answer
// comes early.
static constexpr uint32_t kChangeLasts = 1000; // milliseconds

const DialogLayout& CFSolSkinSetDlg::Layout() const
{
    using D = CFSolSkinSetDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2, u"imagestatic_titleBG", kNoMouse),
        Unnamed<CDUIImageStatic>(3, u"imagestatic_solNameBG", kNoMouse),
        Unnamed<CDUIImageStatic>(4, u"imagestatic_border", kNoMouse),
        Unnamed<CDUIImageStatic>(5, u"imagestatic_textBorder", kNoMouse),
        Unnamed<CDUIImageStatic>(6, u"imagestatic_targetBG", kNoMouse),
        Unnamed<CDUIImageStatic>(7, u"imagestatic_materialBG", kNoMouse),
        Unnamed<CDUIImageStatic>(8, u"imagestatic_StatsListTitleBG", kNoMouse),
        Unnamed<CDUIImageStatic>(9, u"imagestatic_textBorder2", kNoMouse),
        Unnamed<CDUIImageStatic>(10, u"imagestatic_textBorder3", kNoMouse),
        Unnamed<CDUIImageStatic>(11, u"imagestatic_skinBG%d", Numbers{ 0, 4 }, kNoMouse),
        Bind<&D::apply>(16083, u"button_apply", Click<&D::Apply>),
        Bind<&D::reset>(16084, u"button_reset", Click<&D::TakeOff>),
        Bind<&D::right>(16085, u"button_right", Click<&D::TurnOn>),
        Bind<&D::left>(16086, u"button_left", Click<&D::TurnBack>),
        Unnamed<CDUIButton>(16087, u"button_help", Click<&D::Help>),
        Bind<&D::slots>(16090, u"listview_skin%d", From(0), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::Select>),
        Bind<&D::worn>(16089, u"imagestatic_set", kNoMouse | kHidden),
        Bind<&D::selection>(16088, u"imagestatic_select", kNoMouse | kHidden),
        Unnamed<CDUIStatic>(16095, u"statictext_title", kLineCentre),
        Bind<&D::owner>(16094, u"statictext_solName", kLineCentre),
        Unnamed<CDUIStatic>(16096, u"statictext_StatsListTitle", kLineCentre),
        Unnamed<CDUIStatic>(16097, u"statictext_text1", kLineCentre),
        Unnamed<CDUIStatic>(16098, u"statictext_text2", kLineCentre),
        Bind<&D::target>(16099, u"listview_targetitem"),
        Bind<&D::material>(16100, u"listview_material"),
        Bind<&D::state>(16101, u"colorstatic_itemtext1"),
        Bind<&D::sockets>(16102, u"colorstatic_itemtext2"),
        Bind<&D::bar>(16103, u"imagestatic_parameter", kNoMouse | kHidden),
        Bind<&D::start>(16104, u"button_start", Click<&D::AskToChange>),
        Bind<&D::change>(16105, u"button_change", Click<&D::NextOption>),
        Bind<&D::locks>(16106, u"checkbox_socketlock_%d", From(0), Change<&D::ShowTexts>),
        Bind<&D::bonuses>(16110, u"colorstatic_StatsList"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SolSkinSet/DLG_SolSkinSet.ddf",
        .dialog = u"dialog_SolSkinSet",
        .controls = controls,
        .actionMs = 30,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFSolSkinSetDlg, CFSolSkinSetDlg::kId);

static const cltSolSkinManager& Skins() { return pclClient->GetSolSkinInfo(); }

// Does nothing when the equipment dialog does not exist. The callers pass 0 to end a preview.
static void PreviewSkin(int32_t skin)
{
    if (auto* const squad = pclClient->GetDialog<CFSolEquipInven>())
        squad->PreviewSkin(skin);
}

// The full width is kept from the start, because Action overwrites the bar's width while it grows.
void CFSolSkinSetDlg::OnCreate() { barWidth = bar->GetWidth(); }

void CFSolSkinSetDlg::Hide()
{
    // The preview is ended only if the dialog was meant to be seen, so hiding it once more leaves
    // the squad dialog alone.
    if (IsMeantVisible())
        PreviewSkin(0);
    CDialogInterface::Hide();
}

void CFSolSkinSetDlg::OnDestroy() { PreviewSkin(0); }

// While sockets are filled anew, only the close button answers.
bool CFSolSkinSetDlg::OnEvent(int32_t event, int32_t controlId, CDUIControl* control)
{
    // Returning true without calling the base class keeps the event from the handlers bound in
    // Layout, so no click changes the skin, option or locks between the check and the change.
    return phase != kIdle && controlId != kCloseButton ? true : CDialogInterface::OnEvent(event, controlId, control);
}

const cltSolInfo* CFSolSkinSetDlg::FindTarget() const
{
    // The member is looked up anew each time instead of keeping a pointer. The kind is compared as
    // well, because another mercenary may stand at the same place by now; the result is then null,
    // as for an empty place.
    const cltSolInfo* const member = kind && FindOwnPerson() ? FindOwnPerson()->GetSol(place) : nullptr;
    return member && member->GetKind() == kind ? member : nullptr;
}

void CFSolSkinSetDlg::SetTarget(const cltSolInfo* member, int32_t newPlace)
{
    if (!member)
        return CloseDialog();
    // The same mercenary at the same place keeps his page, selection and any running change.
    if (place == newPlace && kind == member->GetKind())
        return;
    place = newPlace;
    kind = member->GetKind();
    page = option = 0;
    skins = Skins().GetSkinList(kind);
    owner->SetText(FindKindName(kind));
    // ShowPage resets the selection, so ShowSockets then starts with nothing chosen. It also sets
    // phase to idle, which drops a change begun for the former mercenary.
    ShowPage();
    ShowSockets();
    SetVisible(true);
}

void CFSolSkinSetDlg::Refresh()
{
    // ShowPage sets selected to -1, so the slot is remembered and marked again, provided it still
    // holds a skin.
    const int32_t chosen = selected;
    ShowPage();
    if (FindSkin(chosen))
        Mark(chosen);
    if (phase == kIdle) // else the sockets that are being filled are so to the end
        ShowSockets();
}

// --- The skins -------------------------------------------------------------------------------------------------------

const SolSkin* CFSolSkinSetDlg::FindSkin(int32_t slot) const
{
    // Page 2, slot 1 gives 2 * 4 + 1 = 9, the tenth skin. A slot of -1, meaning no selection, is
    // refused before the index is used.
    const size_t index = size_t(page) * kSlots + size_t(slot);
    return slot >= 0 && index < skins.size() ? skins[index] : nullptr;
}

const OwnedSkin* CFSolSkinSetDlg::FindChosen() const
{
    const SolSkin* const skin = FindSkin(selected);
    return skin ? Skins().FindUsable(skin->kind) : nullptr;
}

static cltItem ItemOf(const SolSkin& skin)
{
    cltItem item;
    item.SetNew(skin.item);
    item.grade = cltItem::kPlainGrade;
    // Only a skin that can be worn now has a period to show; for others the item keeps what SetNew
    // gave it.
    if (const OwnedSkin* const owned = Skins().FindUsable(skin.kind))
        item.period = owned->period;
    return item;
}

static void Frame(CDUIImageStatic& frame, const CDUIControl& slot)
{
    constexpr int32_t margin = 3;
    // The frame starts 3 to the left of and above the slot: a slot at 100, 50 gets its frame at
    // 97, 47.
    frame.SetLocation(slot.GetX() - margin, slot.GetY() - margin);
    frame.SetVisible(true);
}

void CFSolSkinSetDlg::ShowPage()
{
    // 7 skins give 7 / 4 = 1 as the highest page; 8 give 2, where FindSkin returns null for all
    // four slots.
    const int32_t highest = int32_t(skins.size()) / kSlots; // a full one is followed by an empty one
    const cltSolInfo* const member = FindTarget();
    selected = -1;
    for (CDUIImageStatic* const frame : { selection, worn })
        frame->SetVisible(false);
    // These stay off until a skin is chosen: Mark decides about apply, ShowTexts about start and
    // change.
    for (CDUIButton* const button : { apply, start, change })
        button->SetEnabled(false);
    // TurnPage adds to page unchecked and the list may have changed, so page is brought into range
    // before FindSkin uses it below.
    page = std::clamp(page, 0, highest);
    right->SetVisible(page < highest);
    left->SetVisible(page > 0);
    for (int32_t i = 0; i < kSlots; i++)
    {
        CDUIListView& slot = *slots[size_t(i)];
        // Slots are emptied before the test for a skin, so that those past the end of the list do
        // not keep items from the page shown before.
        slot.RemoveAllItems();
        const SolSkin* const skin = FindSkin(i);
        if (!skin)
            continue;
        SetItemAt(slot, 0, ItemOf(*skin));
        // Skins that are not usable now are still listed, but shaded.
        slot.SetItemState(0, Skins().FindUsable(skin->kind) ? itemstate::kPlain : itemstate::kShaded);
        if (member && member->GetSkin() == skin->kind)
            Frame(*worn, slot);
    }
    // A worn skin of 0 means none, so there is nothing to take off.
    reset->SetEnabled(member && member->GetSkin());
}

void CFSolSkinSetDlg::TurnPage(int32_t pagesOn)
{
    page += pagesOn;
    ShowPage();
    ShowSockets();
}

// The slot must hold a skin, since the result of FindSkin is used unchecked; Select and Refresh
// test this first. selected is set before the rest because FindChosen reads it.
void CFSolSkinSetDlg::Mark(int32_t slot)
{
    selected = slot;
    Frame(*selection, *slots[size_t(slot)]);
    apply->SetEnabled(FindChosen());
    bonuses->SetText(Skins().GetStatText(FindSkin(slot)->kind));
}

void CFSolSkinSetDlg::Select(int32_t slot)
{
    const SolSkin* const skin = FindSkin(slot);
    if (!skin)
        return;
    Mark(slot);
    // Only the kind is tested here, not whether the player has the skin: skins he lacks can be
    // previewed too, and Apply refuses them later.
    if (!Skins().CanWearSkin(kind, skin->kind))
        return Tell(NotifyText(3294));
    PreviewSkin(skin->kind);
    Tell(NotifyText(3295), kLineWhite);
    ShowSockets();
}

void CFSolSkinSetDlg::Apply()
{
    const SolSkin* const skin = FindSkin(selected);
    if (!FindTarget() || !skin)
        return;
    // Ownership is tested before fitness for the kind, so a skin that fails both gives message
    // 3296. The skin shown on the mercenary up to here is only a preview; this request asks for
    // the real change.
    if (!FindChosen())
        return Tell(NotifyText(3296));
    if (!Skins().CanWearSkin(kind, skin->kind))
        return Tell(NotifyText(3294));
    Send(MemberSkinRequest{ .place = PickedMember::InSquad(place), .skin = skin->kind });
}

void CFSolSkinSetDlg::TakeOff()
{
    // The same request as in Apply, with the skin left at its default to name none.
    if (FindTarget())
        Send(MemberSkinRequest{ .place = PickedMember::InSquad(place) });
}

void CFSolSkinSetDlg::Help() { ShowGameHelper(417); }

// --- The sockets of the chosen one -----------------------------------------------------------------------------------

void CFSolSkinSetDlg::ShowSockets()
{
    // Ends any change in progress and unticks the locks, so a caller that still needs the locks
    // must read them first, as Action does.
    phase = kIdle;
    bar->SetVisible(false);
    target->RemoveAllItems();
    material->RemoveAllItems();
    // Texts for an empty list and for nothing chosen; with a chosen skin, ShowTexts below replaces
    // them.
    state->SetText(InterfaceText(skins.empty() ? 6784 : 6785).Get());
    sockets->ClearText();
    for (CDUICheckBox* const lock : locks)
    {
        lock->SetChecked(false);
        lock->SetVisible(false);
    }
    if (const SolSkin* const skin = FindSkin(selected))
    {
        // By now the locks are cleared and phase is idle, both of which ShowTexts reads to work
        // out the price and the buttons.
        SetItemAt(*target, 0, ItemOf(*skin));
        ShowTexts();
    }
    else
        bonuses->ClearText();
}

int32_t CFSolSkinSetDlg::CountLocks() const
{
    return int32_t(std::ranges::count_if(locks, [](const CDUICheckBox* lock) { return lock->IsChecked(); }));
}

// Runs after each change of a lock, the option or the phase, because the price, the buttons and
// the hint depend on all three.
void CFSolSkinSetDlg::ShowTexts()
{
    const SolSkin* const skin = FindSkin(selected);
    const OwnedSkin* const own = FindChosen();
    const SkinOptionCost* const cost = Skins().GetOptionCost(option);
    if (!skin)
        return;
    material->RemoveAllItems();
    // A change needs an idle dialog, a usable skin with at least one socket, and a known price for
    // the current option.
    const bool canChange = phase == kIdle && own && skin->sockets > 0 && cost;
    start->SetEnabled(canChange);
    change->SetEnabled(canChange);
    ShowLocks();
    // The first condition that holds picks the hint: sockets being filled, skin not usable (with
    // separate texts for owned and not owned), no change possible. Only the last branch shows the
    // material.
    if (phase != kIdle)
        state->SetText(InterfaceText(5363).Get());
    else if (!own)
        state->SetText(InterfaceText(Skins().FindOwned(skin->kind) ? 6796 : 6793).Get());
    else if (!canChange)
        state->SetText(InterfaceText(6816).Get());
    else
    {
        cltItem thing;
        thing.SetNew(cost->item);
        // The amount depends on the number of locks: none reads counts[0], one counts[1], two
        // counts[2]. The index is capped at 2, so three ticks would read counts[2] as well.
        ClampToTenThousand(thing, cost->counts[std::min(CountLocks(), kLocks - 1)]);
        const cltItemInfo* const info = FindItemInfo({ cost->item });
        state->SetText(InterfaceText(6794).WithValues(info ? info->GetName() : u""));
        SetItemAt(*material, 0, thing);
    }
    // Independent of the hint above, so the present options stay readable while new ones are
    // awaited.
    if (own && skin->sockets > 0)
        sockets->SetText(
            InterfaceText(5365).Get() + std::u16string(u"\r\n") + MakeCorpsOptionText(own->options, skin->sockets));
}

// All but one of the filled sockets can be kept as they are.
void CFSolSkinSetDlg::ShowLocks()
{
    const OwnedSkin* const own = FindChosen();
    const int32_t filled = own ? own->options.CountFilled() : 0;
    // With 3 filled sockets, ticks are free while fewer than 2 are set. At 2 the unticked boxes
    // vanish, so the third cannot be locked; unticking one brings them back.
    const bool mayLock = CountLocks() < filled - 1;
    // With no more than one filled socket the loop does not run, and the boxes stay hidden as
    // ShowSockets left them.
    for (int32_t i = 0; filled > 1 && i < kLocks; i++)
    {
        CDUICheckBox& lock = *locks[size_t(i)];
        // During a change the boxes are greyed but keep their visibility, so the player still sees
        // which sockets he locked.
        lock.SetEnabled(phase == kIdle);
        if (phase == kIdle)
            lock.SetVisible(mayLock ? i < filled : lock.IsChecked());
    }
}

void CFSolSkinSetDlg::NextOption()
{
    // Goes round: with three options 0, 1, 2 and then 0 again.
    option = option + 1 < Skins().GetOptionCount() ? option + 1 : 0;
    ShowTexts();
}

void CFSolSkinSetDlg::AskToChange()
{
    const OwnedSkin* const own = FindChosen();
    if (!own)
        return;
    // Empty sockets have nothing to lose, so no question is asked.
    if (own->options.CountFilled() == 0)
        StartChange();
    else
    {
        // Packs the ticks into one number for comparison: the first and third box ticked give 1 +
        // 4 = 5.
        const auto locked = [this]
        {
            uint32_t bits = 0;
            for (size_t i = 0; i < std::size(locks); i++)
                bits |= uint32_t(locks[i]->IsChecked()) << i;
            return bits;
        };
        const bool none = CountLocks() == 0;
        // The captures fix the slot, option and locks as they are when the question appears; a yes
        // counts only if all three are the same when it is given.
        Ask(none ? InterfaceText(5207) : MessageBoxText(1268), MessageBoxText(none ? 1248 : 1269),
            [this, locked, skin = selected, with = option, bits = locked()]
            {
                if (selected == skin && option == with && locked() == bits) // else he would lose other options
                    StartChange();
            });
    }
}

void CFSolSkinSetDlg::StartChange()
{
    // Tested again because the skin may have stopped being usable while the question was open.
    if (!FindChosen())
        return;
    // phase is set before ShowTexts, which then disables the buttons and locks and shows the
    // waiting text.
    phase = kAsked;
    since = pclClient->GetClock();
    ShowTexts();
    // The check carries only how many sockets are locked; which ones follows in the request that
    // Action sends.
    Send(GAMEMSG_REQUEST_SOLSKIN_SOCKET_CHECK, SkinSocketCheck{ .option = option, .locked = CountLocks() });
}

void CFSolSkinSetDlg::OnSocketCheck(bool passed)
{
    // An answer that arrives after the change was dropped, or a second one, is ignored.
    if (phase != kAsked)
        return;
    if (passed)
        phase = kAllowed;
    else
        ShowSockets();
}

void CFSolSkinSetDlg::Action()
{
    if (phase == kIdle)
        return;
    // The unsigned difference stays right when the clock wraps past zero. It is capped, so the bar
    // stays full while the answer is awaited.
    const uint32_t passed = std::min(pclClient->GetClock() - since, kChangeLasts);
    bar->SetVisible(true);
    // Multiplies before dividing, as 250 / 1000 alone would be 0: a width of 200 after 250 ms
    // gives 200 * 250 / 1000 = 50.
    bar->SetWidth(int32_t(uint32_t(barWidth) * passed / kChangeLasts));
    // Both must hold, the full time and the server's consent, in whichever order they come.
    if (passed < kChangeLasts || phase != kAllowed)
        return;
    // The request is put together before ShowSockets, which unticks the locks and would lose the
    // player's choice.
    SkinSocketChange request{ .skin = FindSkin(selected)->kind, .option = option };
    for (size_t i = 0; i < locks.size(); i++)
        request.locked[i] = locks[i]->IsChecked();
    ShowSockets();
    const RequestPause::Order order(start->GetPause()); // what the sockets hold now is still to come
    Send(GAMEMSG_REQUEST_SOLSKIN_SOCKET_SET, request);
}
