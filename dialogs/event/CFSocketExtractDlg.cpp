/*
 * Lets the player have the options of one piece moved to another of the same class, at the price
 * of stones. Pieces come from things, a filtered view of the bag, and TakeItem sorts what is laid
 * down by its place. The source has to come before the destination, since it fixes the class and
 * the number of stones. AskToStart puts the question, the base class runs the work, and FinishWork
 * sends the request and clears the window. stoneKind outlasts a round, so the same stones are laid
 * out again.
 */
#include "dialogs/event/CFSocketExtractDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/item/StampTable.h"
#include "net/records/ItemWork.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

// In the same order as classNames in Layout, because ShowClass uses the button's number as an
// index here.
static constexpr ItemClass kClasses[] = { ItemClass::Dress, ItemClass::Cap, ItemClass::Ride, ItemClass::Decoration };
static constexpr int32_t kStoneUse = 306;

const DialogLayout& CFSocketExtractDlg::Layout() const
{
    using D = CFSocketExtractDlg;
    static constexpr const char16_t *classNames[] = { u"dress", u"cap", u"ride", u"deco" },
                                    *slotBacks[] = { u"sourceitem", u"destitem", u"material" },
                                    *symbols[] = { u"symbol1", u"symbol2" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14341, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(14340, u"statictext_title", kLineLeft),
        Unnamed<CDUIImageStatic>(14343, u"imagestatic_subtitle1", kNoMouse),
        Unnamed<CDUIStatic>(14342, u"statictext_subtitle1", kLineLeft),
        Unnamed<CDUIImageStatic>(14345, u"imagestatic_explain", kNoMouse),
        Unnamed<CDUIColorStatic>(14344, u"statictext_explain"),
        Unnamed<CDUIStatic>(14346, u"statictext_text1", kLineCentre),
        Unnamed<CDUIStatic>(14347, u"statictext_text2", kLineCentre),
        Unnamed<CDUIStatic>(14348, u"statictext_text3", kLineCentre),
        Unnamed<CDUIImageStatic>(14349, u"imagestatic_%s", Each{ slotBacks }, kNoMouse),
        Bind<&D::source>(14352, u"listview_sourceitem"),
        Bind<&D::destination>(14353, u"listview_destitem"),
        Bind<&D::stones>(14354, u"listview_material"),
        Bind<&D::sourceBack>(14357, u"imagestatic_sourceitemtext", kNoMouse),
        Bind<&D::destinationBack>(14358, u"imagestatic_destitemtext", kNoMouse),
        Bind<&D::sourceText>(14355, u"statictext_sourceitemtext"),
        Bind<&D::destinationText>(14356, u"statictext_destitemtext"),
        Bind<&D::workBack>(14360, u"imagestatic_runningtext", kNoMouse | kHidden),
        Bind<&D::workText>(14359, u"statictext_runningtext", kHidden),
        Bind<&D::gaugeBarBack>(14362, u"imagestatic_gaugebarbg", kNoMouse),
        Bind<&D::gaugeBar>(14361, u"imagestatic_gaugebar", kNoMouse),
        Bind<&D::reset>(14363, u"button_reset", Click<&D::Empty>),
        Bind<&D::start>(14364, u"button_start", Click<&D::AskToStart>),
        Bind<&D::close>(14365, u"button_close", Click<&D::Leave>),
        Bind<&D::classes>(14367, u"button_%s", Each{ classNames }, Click<&D::ShowClass>),
        PageButton<&D::pager, -1, &D::ShowPage>(14371, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(14372, u"button_next"),
        Unnamed<CDUIImageStatic>(14373, u"imagestatic_%s", Each{ symbols }, kNoMouse),
        Unnamed<CDUIImageStatic>(14375, u"imagestatic_solInvenbg%d", Numbers{ 1, kCells }, kNoMouse),
        Bind<&D::cells>(14392, u"listview_solInven%d", From(1), When<EVENT_DUI_LISTVIEW_LBUTTONDOWN, &D::PressLeft>,
            When<EVENT_DUI_LISTVIEW_LBUTTONUP, &D::CarryAway>),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/SocketSystem/DLG_SocketExtract.ddf",
        .dialog = u"dialog_socketextract",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 600,
        .hidden = true,
        .until = Moment::Elsewhere,
        .holds = Holds::Squad };
    return layout;
}
REGISTER_DIALOG(CFSocketExtractDlg, CFSocketExtractDlg::kId);

void CFSocketExtractDlg::OnCreate()
{
    SetUpPlaces({ source, destination, stones }, gaugeBar, gaugeBarBack);
    // True for a piece that already lies at source or destination, told by its slot. The answer
    // changes with the places, which is why things.ShowPage is called after they change.
    things.SetUp(cells,
        [this](const ItemEntry& entry)
        {
            return (Has(kSource) && Part(kSource).slot == entry.slot) ||
                   (Has(kDestination) && Part(kDestination).slot == entry.slot);
        });
    CentreOnScreen();
    pclClient->GetScreenEffect().CloseNpcTalkDialogs(kId);
    classes[2]->SetVisible(false); // neither mounts nor ornaments have sockets yet
    classes[3]->SetVisible(false);
    ShowClass(0);
    Refresh();
}

void CFSocketExtractDlg::Action()
{
    ItemWorkDialog::Action();
    // Follow waits while something is being dragged and gets its turn again at a later Action.
    if (!pclClient->GetDUIManager().IsDragActive())
        things.Follow();
}

void CFSocketExtractDlg::Revalidate()
{
    // The places are checked before the list is refilled, because the list's test from OnCreate
    // asks which pieces lie in them.
    CheckParts();
    things.Refill();
    Refresh();
}

// --- The pieces that can lie there -----------------------------------------------------------------------------------

void CFSocketExtractDlg::ShowClass(int32_t button)
{
    SelectButton(classes, button);
    // The second condition is the one CheckPiece applies, so the list offers no piece that would
    // be turned down for having no sockets.
    things.SetFilter([wanted = kClasses[button]](const cltItemInfo& info, const cltItem&)
        { return info.GetClass() == wanted && info.GetSpecialEnchantKind() > 0; });
}

void CFSocketExtractDlg::CarryAway(int32_t cell)
{
    if (!IsWorking())
        things.CarryAway(cell);
}

void CFSocketExtractDlg::PressLeft(int32_t cell)
{
    if (!pclClient->GetDUIManager().IsDragActive())
        return;
    // Only a press during a drag gets here. PutDown tells where the thing came down, and only a
    // drop on a control of this same dialog goes on to TakeDrop.
    const FilteredBag::Drop drop = things.PutDown(cell);
    if (drop.control && drop.dialog == this)
        TakeDrop(*drop.control, PickedItem(things.GetPicked()));
}

// --- The places ------------------------------------------------------------------------------------------------------

enum PieceCheck : int32_t
{
    kFits,
    kHasNoSockets,
    kNotForHim,
};

// kHasNoSockets also stands for an unknown item or a missing own person. kNotForHim does not bar a
// piece: TakeSource and TakeDestination play a sound for it and go on.
static PieceCheck CheckPiece(const ItemEntry& entry)
{
    const cltItemInfo* const info = FindItemInfo(entry.item);
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!info || !self || info->GetSpecialEnchantKind() < 1)
        return kHasNoSockets;
    const auto where = ItemLocation::Make(0, entry.member, entry.slot, int64_t(entry.solId));
    return self->CanUseItemOnChar(kOwnSlot, where) == 0 ? kFits : kNotForHim;
}

// In all his stacks together.
static bool HasStones(int32_t kind, int32_t count)
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    return self && self->CountMasterItems(kind, 0) >= count;
}

void CFSocketExtractDlg::TakeItem(const ItemEntry& entry, Place place)
{
    if (place == kSource)
        TakeSource(entry);
    else if (place == kDestination)
        TakeDestination(entry);
    else
        TakeStones(entry);
    things.ShowPage();
}

void CFSocketExtractDlg::TakeSource(const ItemEntry& entry)
{
    const PieceCheck check = CheckPiece(entry);
    const bool hasStones = std::ranges::any_of(entry.item.slotValue, [](uint16_t stone) { return stone != 0; });
    // A piece with neither options in subValue nor a stone in slotValue has nothing to move. One
    // with stones alone passes this test and gets its own text below.
    if (check == kHasNoSockets || (entry.item.subValue == 0 && !hasStones))
        return Tell(NotifyText(3063));
    if (entry.item.subValue == 0)
        return Tell(NotifyText(3152)); // stones stay where they are
    if (check == kNotForHim)
        pclClient->QueueEffectSound(kRefusedSound);
    if (Has(kDestination) && Part(kDestination).slot == entry.slot)
        return Tell(NotifyText(3067));
    // Tested only if a stone kind was chosen earlier; otherwise TakeStones makes the same test
    // when the stones are laid down.
    if (stoneKind && !HasStones(stoneKind, SumOptionLevels(uint16_t(entry.item.subValue))))
        return Tell(NotifyText(3063));
    Put(entry, kSource);
    // The number of stones depends on the source, so they are put down again with the new count.
    // The entry is copied first, so that Put does not read from the Part it is filling.
    if (Has(kMaterial))
        ShowStones(ItemEntry(Part(kMaterial)));
    else if (stoneKind)
        SelectMaterial(stoneKind);
}

void CFSocketExtractDlg::TakeDestination(const ItemEntry& entry)
{
    if (!Has(kSource))
        return Tell(NotifyText(3066));
    const PieceCheck check = CheckPiece(entry);
    const cltItemInfo *const from = FindItemInfo(Part(kSource).item), *const to = FindItemInfo(entry.item);
    const bool isAlike = from && to && from->GetClass() == to->GetClass();
    // The two pieces must be of one class and lie in different slots, so a piece can never be its
    // own destination.
    if (check == kHasNoSockets || !isAlike || Part(kSource).slot == entry.slot)
        return Tell(NotifyText(3067));
    if (check == kNotForHim)
        pclClient->QueueEffectSound(kRefusedSound);
    Put(entry, kDestination);
}

int32_t CFSocketExtractDlg::CountNeeded() const { return SumOptionLevels(uint16_t(Part(kSource).item.subValue)); }

// At least one stone is shown, even if the source's levels add up to none.
void CFSocketExtractDlg::ShowStones(const ItemEntry& entry) { Put(entry, kMaterial, std::max(CountNeeded(), 1)); }

void CFSocketExtractDlg::TakeStones(const ItemEntry& entry)
{
    const cltItemInfo* const info = FindItemInfo(entry.item);
    if (!info || info->GetKind() != kStoneUse)
        return Tell(texts::TakesItem.With(u"itemname", ItemName({ stoneKind })));
    if (!Has(kSource))
        return Tell(NotifyText(3065));
    if (!HasStones(entry.item.unique, CountNeeded()))
        return Tell(NotifyText(3063));
    // Remembered beyond this round: ResetWork, CheckParts and TakeSource use it to lay stones out
    // again.
    stoneKind = entry.item.unique;
    ShowStones(entry);
}

// Unlike TakeStones, this needs no source. The kind is remembered even when no stack of it is
// found, so that TakeSource can try again once a source is laid down.
void CFSocketExtractDlg::SelectMaterial(int32_t kind)
{
    if (IsWorking() || !IsInGame())
        return;
    const cltItemInfo* const info = FindItemInfo({ kind });
    if (!info || info->GetKind() != kStoneUse)
        return;
    const int32_t kinds[] = { kind };
    stoneKind = kind;
    Remove(kMaterial);
    if (const ItemEntry entry = FindStack(kinds, 1); !entry.item.IsEmpty())
        ShowStones(entry);
    ShowState();
}

// What was moved or changed meanwhile does not stay; of the stones another stack will do.
void CFSocketExtractDlg::CheckParts()
{
    // Both answers are worked out before anything is removed. A lost source takes the destination
    // with it, since that piece was accepted only as a match for the source.
    const bool sourceGone = Has(kSource) && !IsStillThere(kSource),
               destinationGone = Has(kDestination) && (sourceGone || !IsStillThere(kDestination));
    if (sourceGone)
        Remove(kSource);
    if (destinationGone)
        Remove(kDestination);
    if (Has(kMaterial) && !IsStillThere(kMaterial))
        SelectMaterial(stoneKind);
    if (sourceGone || destinationGone)
        things.ShowPage();
}

void CFSocketExtractDlg::ResetWork()
{
    // The base reset comes first, because SelectMaterial does nothing while IsWorking holds. After
    // it, stones of the last kind are laid out for the next piece.
    ItemWorkDialog::ResetWork();
    SelectMaterial(stoneKind);
    things.ShowPage();
}

void CFSocketExtractDlg::Empty()
{
    if (pclClient->GetDUIManager().IsDragActive() || IsWorking())
        return;
    ResetWork();
    Refresh();
}

void CFSocketExtractDlg::Leave()
{
    if (!pclClient->GetDUIManager().IsDragActive())
        CloseNpcTalkDialog();
}

// --- The work --------------------------------------------------------------------------------------------------------

void CFSocketExtractDlg::AskToStart()
{
    constexpr int32_t loses = 1356, moves = 1355;
    constexpr TextId gone = NotifyText(3063);
    if (IsWorking() || !AreThere({ { kSource, gone }, { kDestination, gone }, { kMaterial, gone } }))
        return;
    // Counted again, because stones may have been spent since they were laid down. The total over
    // all stacks decides, not the size of the one shown.
    if (!HasStones(Part(kMaterial).item.unique, CountNeeded()))
        return Tell(gone);
    const auto& kinds = Part(kDestination).item.slotKind;
    // A destination that already has an option of its own gets question 1356 in place of 1355, as
    // those options would be lost.
    const bool hasOptions = std::ranges::any_of(kinds, [](uint8_t kind) { return kind != 0; });
    AskToWork(InterfaceText(5604), MessageBoxText(hasOptions ? loses : moves).Get(),
        [this]
        {
            // The answer may come long after the question, and things can be moved meanwhile, so
            // all three are looked for again before the work begins.
            if (IsStillThere(kSource) && IsStillThere(kDestination) && IsStillThere(kMaterial))
                StartWork();
        });
}

void CFSocketExtractDlg::FinishWork()
{
    // Nothing is sent while one of the things is held. ResetWork follows in both cases, and only
    // after the request has been built from the places.
    if (IsAnyHeld())
        Tell(texts::InTrade);
    else
        Send(ExtractSockets{ .source = Thing(kSource).GetEntryWithOwner(),
            .destination = Thing(kDestination).GetEntryWithOwner(),
            .material = Thing(kMaterial).GetEntryWithOwner() });
    ResetWork();
}

// --- What the window says --------------------------------------------------------------------------------------------

std::u16string CFSocketExtractDlg::OptionsOf(const cltItem& item) const
{
    // Zeroed because AppendOptionLines adds to the text already there and so needs an empty string
    // to begin with.
    char16_t options[1024] = {};
    cltItem::AppendOptionLines(options, item);
    return options;
}

void CFSocketExtractDlg::ShowState()
{
    const cltItem &from = Part(kSource).item, &to = Part(kDestination).item;
    const bool idle = !IsWorking();
    // Stones are not asked for here; AskToStart tells the player when they are missing.
    start->SetEnabled(idle && Has(kSource) && Has(kDestination));
    reset->SetEnabled(idle);
    close->SetEnabled(idle);
    for (CDUIButton* const button : classes)
        button->SetEnabled(idle && !Has(kSource)); // the other piece is of the same class
    for (CDUIButton* const button : { pager.back, pager.on })
        button->SetVisible(button->GetEnabled()); // only where there is a page to turn to
    for (CDUIControl* const part :
        std::initializer_list<CDUIControl*>{ sourceText, sourceBack, destinationText, destinationBack })
        part->SetVisible(idle);
    workText->SetVisible(!idle);
    workBack->SetVisible(!idle);
    sourceText->SetText(
        Has(kSource) ? InterfaceText(5610).With(u"SocketExtractItem", ItemName(from), u"ExtractOption", OptionsOf(from))
                     : u"");
    destinationText->SetText(
        Has(kDestination) ? InterfaceText(5611).With(u"SocketSetItem", ItemName(to), u"InitOption", OptionsOf(to))
                          : u"");
    // Set on each call, even while hidden, so the text already fits when the work begins.
    workText->SetText(InterfaceText(5614).With(u"ExtractOption", OptionsOf(from)));
}
