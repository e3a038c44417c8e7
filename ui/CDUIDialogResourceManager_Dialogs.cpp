/*
 * Keeps the stacking order of the dialogs, leads each message down through it and draws the
 * dialogs in three passes. One vector serves both directions: messages start at its end, where the
 * top dialog lies, and drawing starts at its beginning, so that later ones cover earlier ones. A
 * left press in a dialog moves it to the end and makes it the focus dialog before it handles the
 * press. An icon drag lives beside this: BeginDrag stores its source by ids, the next presses are
 * tried on that source first, and ClearDragSource ends it. In a frame OnPreRender comes first,
 * then OnRender for the middle and the last pass.
 */
#include "game/cltClient.h"
#include "platform/Canvas.h"
#include "platform/Clock.h"
#include "present/cltTextMotion.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIDialog.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIListView.h"
#include "ui/CDUITooltip.h"
#include "ui/CDialogInterface.h"
#include "ui/CutSceneDlg.h"
#include "ui/TextureRecord.h"

#include <algorithm>

using namespace platform;

namespace
{
    constexpr size_t kMaxOnTop = 10;
}

// --- The list of dialogs ---

bool CDUIDialogResourceManager::RegisterDialog(CDUIDialog* dialog)
{
    // A new dialog comes in on top, and one that is listed already keeps its place. The list holds
    // plain pointers and owns nothing, so a dialog must be unregistered before it is destroyed.
    if (std::find(dialogs.begin(), dialogs.end(), dialog) == dialogs.end())
        dialogs.push_back(dialog);
    return true;
}

void CDUIDialogResourceManager::UnregisterDialog(CDUIDialog* dialog)
{
    // The dialog leaves the list first, so the loop below tells just the others to forget it.
    std::erase(dialogs, dialog);
    if (focusDialog == dialog)
        focusDialog = nullptr;
    for (CDUIDialog* const other : dialogs)
        other->ForgetDialog(dialog);
}

void CDUIDialogResourceManager::SetFocusDialog(CDUIDialog* dialog)
{
    // A child's focus is its parent's, and so is that of a dialog that takes none.
    while (dialog && dialog->GetParent() != dialog &&
           (dialog->GetKind() == CDUIDialog::kChild || dialog->HasOption(DLG_OPTION_HAVENOTFOCUS)))
        dialog = dialog->GetParent();
    // One that hosts pages stands in no list: its page does, and draws it.
    for (CDUIDialog* const page : dialogs)
        if (page->GetParent() == dialog && page->IsCurrentPageOfHost())
            dialog = page;
    // Activate is not called here; BringToFront and OfferMessage do that around this call.
    focusDialog = dialog;
    const auto found = std::find(dialogs.begin(), dialogs.end(), dialog);
    // The rotation keeps the order of the rest: B brought forward in A, B, C, D gives A, C, D, B.
    // A dialog that is not in the list moves nothing, though it is stored as the focus.
    if (found != dialogs.end())
        std::rotate(found, found + 1, dialogs.end());
}

CDUIDialog* CDUIDialogResourceManager::GetDialogAt(Point point) const
{
    // Child dialogs may reach beyond their parent's rectangle, so they are asked as well.
    const auto here = [&](const CDUIDialog& dialog)
    { return dialog.IsVisible() && (dialog.IsPointIn(point) || dialog.ChildContainsPoint(point)); };
    // Two sweeps are needed because a dialog with DLG_OPTION_TOPDRAW lies over those without it,
    // wherever it stands in the list.
    for (const bool onTop : { true, false })
        for (auto dialog = dialogs.rbegin(); dialog != dialogs.rend(); ++dialog)
            if ((*dialog)->HasOption(DLG_OPTION_TOPDRAW) == onTop && here(**dialog))
                return *dialog;
    return nullptr;
}

bool CDUIDialogResourceManager::IsCoveredAt(Point point, const CDUIDialog& dialog) const
{
    const CDUIDialog* const top = GetDialogAt(point);
    // The climb ends at top, when the dialog is top or a part of it, or at a root, which is its
    // own parent; only then is the dialog covered. With no dialog at the point, nothing covers it.
    for (const CDUIDialog* part = &dialog; top && part != top; part = part->GetParent())
        if (part->GetParent() == part)
            return true;
    return false;
}

bool CDUIDialogResourceManager::CloseTopDialog()
{
    for (size_t i = dialogs.size(); i-- > 0;)
    {
        // In exclusive mode the dialogs that don't stay active are passed over, as hidden ones
        // are.
        const bool isThere = dialogs[i]->IsVisible() && (!exclusive || dialogs[i]->StaysActive());
        // A page goes with its host: else the host would stand there without one.
        const bool isPage = isThere && dialogs[i]->IsCurrentPageOfHost();
        CDUIControl* button = isPage ? dialogs[i]->GetParent()->FindEscapeButton() : nullptr;
        // A page whose host has no escape button may still bring its own.
        if (!button && isThere)
            button = dialogs[i]->FindEscapeButton();
        // A dialog without such a button does not stop the search; the next one below gets its
        // turn.
        if (!button)
            continue;
        // The click goes to the dialog that holds the button, which may be the host or a part, so
        // closing runs through the same event as a real click.
        button->GetDialog()->SendEvent(EVENT_DUI_BUTTON_CLICKED, true, button);
        return true;
    }
    return false;
}

void CDUIDialogResourceManager::ForgetControl(const CDUIControl* control)
{
    // The tool tip keeps a pointer to its owner, which must not outlive the control.
    if (GetToolTipOwner() == control)
        ClearToolTip();
}

void CDUIDialogResourceManager::DestroyLater(std::unique_ptr<CDUIControl> control)
{
    // Ownership passes to this list, so a handler of the control that is still running can finish
    // before DestroyWaiting deletes it.
    goneControls.push_back(std::move(control));
}

void CDUIDialogResourceManager::DestroyLater(std::unique_ptr<CDUIDialog> dialog)
{
    goneDialogs.push_back(std::move(dialog));
}

void CDUIDialogResourceManager::DestroyWaiting()
{
    // Controls go before dialogs, so a waiting control is destroyed while the waiting dialogs
    // still exist.
    goneControls.clear();
    goneDialogs.clear();
}

// --- Messages ---

bool CDUIDialogResourceManager::HandleMessage(const UiMessage& message)
{
    if (ui::IsMouse(message))
        cursor = message.point;
    if (message.id == WM_KEYDOWN || ui::IsLeftPress(message))
        for (CDUIDialog* const dialog : dialogs)
            dialog->SetKeyboardInput(true);

    // Whoever handles a message may reorder, add or remove dialogs: the list is copied, and asked again.
    const std::vector<CDUIDialog*> order(dialogs.rbegin(), dialogs.rend());
    // The list is searched before the dialog is touched: an earlier handler may have removed it,
    // and then the copied pointer must not be followed.
    const auto isThere = [&](CDUIDialog* dialog)
    { return std::find(dialogs.begin(), dialogs.end(), dialog) != dialogs.end() && dialog->IsVisible(); };
    bool isCovered = false; // the wheel turns nothing below the window that the pointer is on
    const auto offer = [&](auto wanted)
    {
        const auto taker = std::find_if(order.begin(), order.end(),
            [&](CDUIDialog* dialog)
            {
                // isCovered is shared by all the sweeps below, so a wheel stopped in one of them
                // is not offered in the next either.
                if (isCovered || !isThere(dialog) || !wanted(*dialog))
                    return false;
                const bool isTaken = OfferMessage(*dialog, message);
                // OfferMessage does not claim a wheel that the dialog has no use for. The sweep
                // then stops at the dialog under the pointer, yet the message still counts as not
                // taken.
                isCovered = !isTaken && message.id == WM_MOUSEWHEEL &&
                            (dialog->IsPointIn(message.point) || dialog->ChildContainsPoint(message.point));
                return isTaken;
            });
        if (taker == order.end())
            return false;
        // The mouse went over from a window that lies below.
        for (CDUIDialog* const dialog : order)
            if (message.id == WM_MOUSEMOVE && dialog != *taker && isThere(dialog) && dialog->GetMouseOverControl())
                dialog->MsgProc({ .id = WM_SIZE }, dialog->GetDialogId());
        return true;
    };
    // With the interface hidden, only windows whose layout is marked as always get messages.
    // Dragging, text input and the loss of focus below are skipped.
    if (!uiVisible)
        return offer(
            [](const CDUIDialog& dialog)
            {
                const auto* const window = dynamic_cast<const CDialogInterface*>(&dialog);
                return window && window->Layout().always;
            });

    CDUIIMEEditBox::HandleImeSystemMessage(message);
    // The order is the priority, and the first taker ends it: the dragged icon's source, the cut
    // scene, the dialogs drawn on top, then the rest. The last filter leaves out those that the
    // two before it have asked.
    if (PutDownDragged(message) ||
        offer([](const CDUIDialog& dialog) { return dialog.GetDialogId() == CutSceneDlg::kId; }) ||
        offer([](const CDUIDialog& dialog) { return dialog.HasOption(DLG_OPTION_TOPDRAW); }) ||
        offer([](const CDUIDialog& dialog)
            { return !dialog.HasOption(DLG_OPTION_TOPDRAW) && dialog.GetDialogId() != CutSceneDlg::kId; }))
        return true;

    // A button message that no dialog took belongs to the game, so the focus dialog gives way.
    // WM_MOUSEMOVE lies just below this range, so mere movement keeps the focus.
    if (message.id >= WM_LBUTTONDOWN && message.id <= WM_RBUTTONDBLCLK)
    {
        CaptureMouse(false);
        if (focusDialog)
            focusDialog->Activate(false);
        focusDialog = nullptr;
    }
    return false;
}

bool CDUIDialogResourceManager::OfferMessage(CDUIDialog& dialog, const UiMessage& message)
{
    const bool here =
        ui::IsMouse(message) && (dialog.IsPointIn(message.point) || dialog.ChildContainsPoint(message.point));
    // BringToFront runs only for a left press inside the dialog, and isNew tells whether the focus
    // really changed.
    const bool isNew = here && ui::IsLeftPress(message) && BringToFront(dialog);
    if (dialog.MsgProc(message, dialog.GetDialogId()))
        return true;
    // This is reached when the dialog came to the front but did not take the press itself, as on
    // its bare ground.
    if (isNew)
    {
        if (!dialog.HoldsFocus())
            CDUIDialog::ClearFocus(); // also that of a writer, who clicked elsewhere
        dialog.Activate(true);
    }
    if (here && message.id == WM_LBUTTONUP)
    {
        CaptureMouse(false);
        // A release over the focus dialog keeps the drag alive, so an icon can stay on the mouse
        // until a later press. Over another dialog it is dropped.
        if (dragging && focusDialog != &dialog)
            ClearDragSource();
    }
    // Button and move messages end at WM_RBUTTONDBLCLK (0x0206). The wheel (0x020A) is above that
    // and is returned as not taken, which HandleMessage deals with by isCovered.
    return here && message.id <= WM_RBUTTONDBLCLK; // the game behind a dialog never sees the mouse
}

// The dialog comes to the front before it handles the press, so that it can be dragged by the same press.
bool CDUIDialogResourceManager::BringToFront(CDUIDialog& dialog)
{
    // A dialog that takes no focus handles the press where it lies, and the present focus dialog
    // stays active.
    if (focusDialog == &dialog || dialog.HasOption(DLG_OPTION_HAVENOTFOCUS))
        return false;
    // The old dialog is told before SetFocusDialog overwrites the pointer to it.
    if (focusDialog)
        focusDialog->Activate(false);
    SetFocusDialog(&dialog);
    return true;
}

// --- Dragging an icon ---

void CDUIDialogResourceManager::MarkDragged(bool on) const
{
    // The lambda gets itself as an argument so that it can descend into child dialogs, which need
    // not stand in the list.
    const auto mark = [&](const CDUIDialog& dialog, const auto& markIn) -> void
    {
        // The source is found anew by its ids, so a list that is gone by now is simply not marked.
        if (dialog.GetDialogId() == dragSource.dialogId)
            if (auto* const view = dynamic_cast<CDUIListView*>(dialog.FindControl(dragSource.controlId)))
                view->SetDragged(on);
        for (int32_t i = 0; i < dialog.GetChildCount(); i++)
            markIn(*dialog.GetChildDialog(i), markIn);
    };
    for (const CDUIDialog* const dialog : dialogs)
        mark(*dialog, mark);
}

void CDUIDialogResourceManager::BeginDrag(const DragSource& source)
{
    // The source must be stored before MarkDragged, which looks the list up by it.
    dragSource = source;
    dragging = true;
    // A sheet out of range would leave the icon of the former drag in dragElement. With -1
    // GetTexture returns null and nothing is drawn, but the drag still runs.
    if (!SetItemIcon(dragElement, source.sheet, source.cell))
        dragElement.texture = -1;
    dragElement.textureColor.SetCurrent(0xFFFFFFFF);
    CaptureMouse(true);
    MarkDragged(true);
}

void CDUIDialogResourceManager::ClearDragSource()
{
    // The mark must go before the source is cleared, or the list could no longer be found.
    MarkDragged(false);
    dragSource = {};
    dragging = false;
}

// The list that an icon was taken from hears of the next press, wherever that is. By then another window may have come
// to the front, or the player has begun to write.
bool CDUIDialogResourceManager::PutDownDragged(const UiMessage& message) const
{
    if (!dragging || !ui::IsLeftPress(message))
        return false;
    // Unlike MarkDragged this wants a visible list, and it stops at the first hit.
    const auto findIn = [&](const CDUIDialog& dialog, const auto& search) -> CDUIListView*
    {
        auto* found = dialog.IsVisible() && dialog.GetDialogId() == dragSource.dialogId
                          ? dynamic_cast<CDUIListView*>(dialog.FindControl(dragSource.controlId))
                          : nullptr;
        for (int32_t i = 0; !found && i < dialog.GetChildCount(); i++)
            found = search(*dialog.GetChildDialog(i), search);
        return found;
    };
    CDUIListView* source = nullptr;
    for (size_t i = dialogs.size(); !source && i-- > 0;)
        source = findIn(*dialogs[i], findIn);
    const bool isInFront = focusDialog && focusDialog->HasDialog(dragSource.dialogId);
    // Here false sends the press on to the ordinary sweeps in HandleMessage.
    if (!source || (isInFront && CDUIDialog::GetFocusControl() == source)) // it is asked first
        return false;
    const CDUIDialog* const pressed = GetDialogAt(message.point);
    const CDUIControl* const control =
        pressed ? pressed->GetControlAtPoint(message.point.x, message.point.y, false) : nullptr;
    if (control && control->GetType() == DUI_TYPE_BUTTON) // as that of a question
        return false;
    const CDUIDialog& place = *source->GetDialog();
    // The list expects a point relative to its own dialog, even for a press outside it. With that
    // dialog at (200, 100) a press at (150, 120) arrives as (-50, 20).
    return source->HandleMouse(message, { message.point.x - place.GetX(), message.point.y - place.GetY() });
}

void CDUIDialogResourceManager::RenderDraggedIcon()
{
    // The icon is centred on the pointer and 40 wide and high: at (300, 200) it covers 280 to 320
    // across and 180 to 220 down.
    constexpr int32_t half = 20;
    const TextureRecord* const texture = dragging ? GetTexture(dragElement.texture) : nullptr;
    if (!texture || !texture->texture)
        return;
    const Point at = GetCursorPos();
    GetCanvas().DrawImage(
        texture->texture.get(), dragElement.textureRect, Rect{ at.x - half, at.y - half, at.x + half, at.y + half });
}

// --- Drawing ---

void CDUIDialogResourceManager::RenderDialog(CDUIDialog& dialog, float elapsed)
{
    const bool modelsFirst = dialog.HasOption(DLG_OPTION_RENDER3D_BEFORECONTROL);
    if (modelsFirst)
        dialog.RenderGameBryo();
    dialog.OnRender(elapsed, dialog.GetDialogId());
    if (!modelsFirst)
        dialog.RenderGameBryo();
    // An opened list is drawn after its dialog's controls and models, so that it covers them. The
    // focus test keeps it from being drawn again with each other dialog.
    if (auto* const comboBox = dynamic_cast<CDUIComboBox*>(CDUIDialog::GetFocusControl());
        comboBox && comboBox->IsOpened() && dialog.HoldsFocus()) // also of a part
        comboBox->RenderOnTop(elapsed);
}

CDUIDialogResourceManager::Pass CDUIDialogResourceManager::PassOf(const CDUIDialog& dialog)
{
    // DLG_OPTION_PRERENDER is tested first and wins over the marks for the last pass, so a dialog
    // belongs to exactly one pass.
    return dialog.HasOption(DLG_OPTION_PRERENDER)                          ? Pass::First
           : dialog.HasOption(DLG_OPTION_LASTDRAW) || dialog.IsLastDrawn() ? Pass::Last
                                                                           : Pass::Middle;
}

// Those of one layer are drawn together at the first one's turn; then come the ones that lie on top, at most ten.
void CDUIDialogResourceManager::Render(Pass pass)
{
    const uint32_t now = Clock::Milliseconds();
    // Each pass measures from its own last run. A gap of 40 ms gives 0.04; after a pause of two
    // seconds, or at the first run, the limit of 0.25 keeps animations from leaping.
    const float elapsed = std::min(float(now - std::exchange(lastDrawn[size_t(pass)], now)) / 1000, 0.25f);
    std::vector<CDUIDialog*> order, onTop, overAll;
    for (CDUIDialog* const dialog : dialogs)
    {
        if (!dialog->IsVisible() || PassOf(*dialog) != pass)
            continue;
        // This test comes before the one for DLG_OPTION_TOPDRAW, so these dialogs don't count
        // towards kMaxOnTop. They are appended behind onTop and so lie over it.
        if (dialog->IsLastDrawn())
            overAll.push_back(dialog);
        else if (!dialog->HasOption(DLG_OPTION_TOPDRAW))
            order.push_back(dialog);
        else if (onTop.size() < kMaxOnTop)
            onTop.push_back(dialog);
    }
    onTop.insert(onTop.end(), overAll.begin(), overAll.end());
    for (size_t i = 0; i < order.size(); i++)
    {
        // An empty place is a dialog that was drawn earlier together with its layer.
        if (!order[i])
            continue;
        const int16_t layer = order[i]->GetDrawLayer();
        // A dialog without a layer starts on a closed batch, while those that share a layer are
        // drawn without closing it between them.
        if (layer < 1)
            batch.Close();
        // The later ones of the layer are drawn before the one whose turn it is. With A, B, C, D
        // in layers 0, 3, 0, 3 the drawing goes A, D, B, C.
        for (size_t j = i + 1; layer >= 1 && j < order.size(); j++)
            if (order[j] && order[j]->GetDrawLayer() == layer)
                RenderDialog(*std::exchange(order[j], nullptr), elapsed);
        RenderDialog(*order[i], elapsed);
    }
    if (pass == Pass::Last)
    {
        // What is batched must be out before the text line is drawn, or the dialogs would cover
        // it.
        batch.Close();
        pclClient->GetTextMotion().ShowNewestLine();
    }
    for (CDUIDialog* const dialog : onTop)
    {
        batch.Close();
        RenderDialog(*dialog, elapsed);
    }
    // The tool tip comes after the last close and so lies over all dialogs of the frame.
    batch.Close();
    if (pass == Pass::Last && toolTip)
        toolTip->Render(elapsed);
}

// The front's pictures and those of windows long closed are large, and seldom wanted again.
static void RestUnusedTextures(const std::vector<std::unique_ptr<TextureRecord>>& textures)
{
    constexpr uint32_t idle = 15'000;
    // The limit is an area of 65536 pixels, so a sheet of 512 by 128 counts as large too.
    constexpr int32_t large = 256 * 256;
    const uint32_t now = Clock::Milliseconds();
    for (const auto& record : textures)
        if (record->texture && record->texture->Width() * record->texture->Height() >= large &&
            now - record->lastUsed > idle)
        {
            // Only the picture goes. Record and index stay, and isResting makes the next
            // GetTexture load it again.
            record->texture.reset();
            record->isResting = true;
        }
}

void CDUIDialogResourceManager::OnPreRender()
{
    // This runs before anything of the frame is drawn. A texture pointer taken from a record must
    // therefore not be kept from one frame to the next.
    RestUnusedTextures(textures);
    if (uiVisible)
        Render(Pass::First);
}

void CDUIDialogResourceManager::OnRender(bool last)
{
    // The last pass runs even with the interface hidden; the middle one does not.
    if (!uiVisible && !last)
        return;
    Render(last ? Pass::Last : Pass::Middle);
    // The dragged icon is drawn after the tool tip, over everything else.
    if (last)
        RenderDraggedIcon();
}
