/*
 * Plays the draw of one thing from a pack. Start fills candidates from the server's message,
 * Action lets them pass by tick after tick, and ShowResult puts the drawn item in their place.
 * isDrawn tells Action which of the two phases it is in, and since holds the moment that phase
 * began, so that each one ends in Hide after its own time. Two companion windows stand above this
 * one and follow it.
 */
#include "dialogs/item/CFGetPackItemDlg.h"

#include "core/Random.h"
#include "dialogs/item/CFConfirmRewardItemDlg.h"
#include "dialogs/item/CFGetPackBonusItemDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "net/cltMsg.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

const DialogLayout& CFGetPackItemDlg::Layout() const
{
    using D = CFGetPackItemDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::packName>(4145, u"statictext_itemname", kLineLeft, kNoMouse),
        Unnamed<CDUIStatic>(4148, u"statictext_recvitem", DT_LEFT),
        Bind<&D::text>(4149, u"editbox_explain", kLineLeft),
        Bind<&D::icon>(4150, u"listview_item"),
        Bind<&D::portrait>(4151, u"imagestatic_sol", kHidden),
        On<&D::Leave>(kCloseButton, EVENT_DUI_BUTTON_CLICKED),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/GetPackItem/DLG_GetPackItem.ddf",
        .dialog = u"dialog_GetPackItem",
        .controls = controls,
        .actionMs = 40,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFGetPackItemDlg, CFGetPackItemDlg::kId, Made::BeforeNeeded);

void CFGetPackItemDlg::OnCreate()
{
    constexpr int32_t fromEdge = 20;
    text->SetMode(CDUIEditBox::kReadOnly, true);
    // Moves the window only left or up, until 20 pixels stay free at the right and bottom. On a
    // screen 1024 wide, a window 300 wide gets an x of at most 704.
    SetPosition(std::min(GetX(), pclClient->GetScreenWidth() - GetWidth() - fromEdge),
        std::min(GetY(), pclClient->GetScreenHeight() - GetHeight() - fromEdge));
    Reset();
}

// Back to the state before a draw. isConfirmed is left alone here, since it changes through
// SetConfirmed.
void CFGetPackItemDlg::Reset()
{
    pack = 0;
    candidates.clear();
    isDrawn = false;
    text->SetText(u"");
    portrait->SetVisible(false);
    if (CDUIButton* const close = GetTitleButton(1))
        close->SetVisible(false); // until it is drawn
}

void CFGetPackItemDlg::Start(const cltMsg& msg)
{
    constexpr int16_t drum = 19;
    const auto contents = msg.Body<PackCandidates>();
    // A message that can't be read, or one without a pack, leaves a running draw untouched.
    if (!contents || contents->pack < 1)
        return;
    Reset();
    pack = contents->pack;
    for (int32_t i = 0; i < PackCandidates::kCount; i++)
        if (contents->uniques[i] > 0)
        {
            cltItem& item = candidates.emplace_back();
            item.SetNew(contents->uniques[i]);
            item.variant = contents->variants[i];
            item.grade = uint8_t(contents->grades[i]);
            item.count = contents->counts[i];
        }
    const std::u16string& name = ItemName({ pack });
    packName->SetText(name);
    // An empty item makes ShowResult say at once that there is nothing in the pack. It also keeps
    // the random pick below from being asked for a number out of none.
    if (candidates.empty())
        return ShowResult({});
    // The run starts at a random candidate, so it does not have to begin with the first thing in
    // the message.
    passing = size_t(RandomBelow(int32_t(candidates.size())));
    since = pclClient->GetClock();
    OpenCompanions();
    SetVisible(true);
    pclClient->GetDUIManager().ActivateDialog(this, false);
    pclClient->QueueEffectSound(drum);
}

// Ends the passing and shows what was drawn. An item without a number, without item info or with a
// count below 1 counts as nothing. pack is not touched, so the bonus window goes on with the pack
// that Start stored.
void CFGetPackItemDlg::ShowResult(const cltItem& item)
{
    constexpr int32_t nothing = 420, countText = 949, smallPortrait = 5;
    constexpr int32_t emptySheet = 5, emptyIcon = 14;
    constexpr int16_t failed = 3;
    const cltItemInfo* const info = item.unique > 0 ? FindItemInfo(item) : nullptr;
    icon->RemoveAllItems();
    portrait->SetVisible(false);
    if (!info || item.count < 1)
    {
        CDUIListViewItem empty;
        empty.Set(emptySheet, emptyIcon, 0, 0, u"", u"");
        icon->AddItem(empty);
        text->SetText(InterfaceText(nothing).Get());
        pclClient->QueueEffectSound(failed);
    }
    else
    {
        const std::u16string& name = ItemName(item);
        // A thing that summons is shown by its portrait, and the icon list stays empty; anything
        // else gets an icon and no portrait.
        if (info->GetSummonKind() > 0)
        {
            SetCharPortraitSmall(smallPortrait, portrait, info->GetSummonKind());
            portrait->SetVisible(true);
        }
        else
            SetItemKindInfoToListView(icon, item, item.grade, 0);
        text->SetText(Format(u"%s %s", name, InterfaceText(countText).WithValues(int32_t(item.count))));
    }
    isDrawn = true;
    // The clock starts again here, so the time the result stays up does not depend on how long the
    // draw took.
    since = pclClient->GetClock();
    if (CDUIButton* const close = GetTitleButton(1))
        close->SetVisible(true);
    OpenCompanions();
    SetVisible(true);
    pclClient->GetDUIManager().ActivateDialog(this, false);
}

// They are there before anything shows in them, so that their effects begin in the right place.
void CFGetPackItemDlg::OpenCompanions()
{
    pclClient->GetOrOpenDialog<CFGetPackBonusItemDlg>();
    pclClient->GetOrOpenDialog<CFConfirmRewardItemDlg>();
    PlaceCompanions();
}

// Stacks the companions upwards, each 6 to the right of and 48 above the window below it. With
// this window at 100, 300 the bonus window goes to 106, 252 and the other one to 112, 204. A
// hidden companion is placed too but carries nothing, so while the bonus window is hidden the
// other one takes 106, 252 itself.
void CFGetPackItemDlg::PlaceCompanions()
{
    constexpr int32_t right = 6, up = 48;
    const CDialogInterface* below = this;
    for (const WindowId id : { CFGetPackBonusItemDlg::kId, CFConfirmRewardItemDlg::kId })
        if (CDialogInterface* const dialog = pclClient->GetDialog(id))
        {
            dialog->SetPosition(below->GetX() + right, below->GetY() - up);
            if (dialog->IsVisible())
                below = dialog;
        }
}

void CFGetPackItemDlg::Action()
{
    constexpr uint32_t patience = 10'000, shownFor = 2'000;
    if (!IsVisible())
        return;
    // Repeated on each tick, so the companions keep up when this window is moved.
    PlaceCompanions();
    const uint32_t elapsed = pclClient->GetClock() - since;
    if (isDrawn)
    {
        // The companions get their numbers on each tick while the result is up, and are opened
        // again if they are gone.
        if (auto* const bonus = pclClient->GetOrOpenDialog<CFGetPackBonusItemDlg>())
            bonus->UpdatePackBonus(pack);
        PlaceCompanions(); // the one above stands on it
        if (auto* const confirmed = pclClient->GetOrOpenDialog<CFConfirmRewardItemDlg>())
            confirmed->ShowRewardProgress(pack, isConfirmed);
    }
    else if (!candidates.empty())
    {
        // passing just counts up, and the remainder brings it back into the list: with 3
        // candidates, a value of 7 shows the one at index 1. The check for an empty list above
        // keeps the divisor from being 0.
        const cltItem& item = candidates[passing++ % candidates.size()];
        const std::u16string& name = ItemName(item);
        SetItemKindInfoToListView(icon, item, item.grade, item.count);
        text->SetText(name);
    }
    // Waiting for the server ends after 10 seconds, and a shown result goes after 2.
    if (elapsed > (isDrawn ? shownFor : patience))
        Hide();
}

// Clears the draw and takes both companions away with it. The bonus window is only hidden, while
// the other one is closed.
void CFGetPackItemDlg::Hide()
{
    Reset();
    SetVisible(false);
    if (auto* const bonus = pclClient->GetDialog<CFGetPackBonusItemDlg>())
        bonus->Hide();
    pclClient->CloseDialog(CFConfirmRewardItemDlg::kId);
}

// The close button also closes the dialog itself, where running out of time in Action merely hides
// it.
void CFGetPackItemDlg::Leave()
{
    Hide();
    CloseDialog();
}
