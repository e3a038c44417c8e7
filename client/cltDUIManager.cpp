#include "ui/cltDUIManager.h"

#include "base/NProfiler.h"
#include "client/msg/WaitingLine.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CMsgBox_ItemViewDlg.h"
#include "game/cltClient.h"
#include "platform/Window.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDialogInterface.h"
#include "ui/DdfLoader.h"

#include <algorithm>

namespace
{
    constexpr int32_t kCreditRoll = 182, kSquadInventory = 261;

    bool IsDialogId(int32_t id) { return id >= 1 && id <= cltDUIManager::kMaxId; }
}

cltDUIManager::cltDUIManager() : resourceManager(std::make_unique<CDUIDialogResourceManager>())
{
    KeepStandingDialogs();
}

cltDUIManager::~cltDUIManager() { Shutdown(); }

void cltDUIManager::Shutdown()
{
    closing = true;
    closeQueue.clear();
    SendLineHome();
    for (auto& dialog : dialogs)
        dialog.reset();
}

// --- Finding and closing ---

CDialogInterface* cltDUIManager::FindDialog(int32_t id) const
{
    if (!IsDialogId(id) || std::find(closeQueue.begin(), closeQueue.end(), id) != closeQueue.end())
        return nullptr;
    if (dialogs[size_t(id)])
        return dialogs[size_t(id)].get();
    const auto found = childParents.find(id);
    const CDialogInterface* const parent = found == childParents.end() ? nullptr : FindDialog(found->second);
    for (int32_t i = 0; parent && i < parent->GetChildCount(); i++)
        if (parent->GetChildDialog(i)->GetDialogId() == id)
            return dynamic_cast<CDialogInterface*>(parent->GetChildDialog(i));
    return nullptr;
}

void cltDUIManager::RegisterChildDialog(int32_t childId, int32_t parentId)
{
    if (IsDialogId(childId) && IsDialogId(parentId) && childId != parentId)
        childParents[childId] = parentId;
}

void cltDUIManager::SetDialogOption(int32_t id, uint32_t bits)
{
    if (IsDialogId(id))
        options[size_t(id)] |= bits;
}

bool cltDUIManager::TestDialogOption(int32_t id, uint32_t mask) const
{
    return IsDialogId(id) && (options[size_t(id)] & mask);
}

void cltDUIManager::SetDialogCreated(int32_t id, bool on)
{
    if (IsDialogId(id) && dialogs[size_t(id)])
        dialogs[size_t(id)]->SetCreated(on);
}

void cltDUIManager::ClearVisibleFlags()
{
    for (const auto& dialog : dialogs)
        if (dialog)
            dialog->SetVisible(false);
}

void cltDUIManager::QueueClose(int32_t id)
{
    if (!IsDialogId(id) || !dialogs[size_t(id)])
        return;
    if (TestDialogOption(id, kHideInsteadOfClose))
        dialogs[size_t(id)]->Hide();
    else if (std::find(closeQueue.begin(), closeQueue.end(), id) == closeQueue.end())
        closeQueue.push_back(id);
}

int32_t cltDUIManager::CloseQueuedDialogs()
{
    const std::vector<int32_t> queued = std::exchange(closeQueue, {});
    for (const int32_t id : queued)
        DestroyDialog(id);
    resourceManager->DestroyWaiting();
    return int32_t(queued.size());
}

void cltDUIManager::LeaveGame(std::span<const int32_t> staying)
{
    waitingBoxes.clear();
    if (QuestionBox* const box = FindOpenBox(); box && !box->IsNotice()) // nobody there waits for the answer
        box->CloseDialog();
    SendLineHome();
    const auto stays = [&](int32_t id) { return std::ranges::find(staying, id) != staying.end(); };
    for (int32_t id = 1; id <= kMaxId; id++)
        if (CDialogInterface* const dialog = stays(id) ? nullptr : FindDialog(id))
            dialog->CloseDialog();
    for (int32_t id = 1; id <= kMaxId; id++)
        if (TestDialogOption(id, kHideInsteadOfClose) && !stays(id) && FindDialog(id))
            closeQueue.push_back(id);
}

void cltDUIManager::DestroyDialog(int32_t id)
{
    std::unique_ptr<CDialogInterface> dialog = std::exchange(dialogs[size_t(id)], nullptr);
    if (!dialog)
        return;
    SetConcealed(id, concealed[size_t(id)] & ~uint32_t(kOneAlone)); // a new one belongs to who is alone
    dialog->LetGo();
    resourceManager->UnregisterDialog(dialog.get());
    // It may be the one whose handler runs right now.
    resourceManager->DestroyLater(std::move(dialog));
    // Nobody hears the answer to what it has asked.
    QuestionBox* const box = FindOpenBox();
    if (box && !box->IsNotice() && box->GetQuestion().info.owner && !box->GetQuestion().info.owner.Find())
        box->CloseDialog();
}

bool cltDUIManager::CloseTopDialog() { return resourceManager->CloseTopDialog(); }

void cltDUIManager::PreloadGameDialogs()
{
    if (std::exchange(preloadDone, true) || !pclClient)
        return;
    for (const int32_t id : { 8, 233, 234, 235, 236, 144, 149, 174, 169, 61, kSquadInventory, 18, 944 })
        if (CDialogInterface* const dialog = pclClient->GetOrOpenDialog(id))
        {
            if (id == kSquadInventory)
                CancelDrag();
            dialog->CloseDialog();
        }
    CloseQueuedDialogs();
}

// --- Focus, keys, mouse ---

void cltDUIManager::ActivateDialog(CDialogInterface* dialog, bool focusControl)
{
    if (!dialog)
        return;
    resourceManager->SetFocusDialog(dialog);
    if (focusControl)
        dialog->FocusDefaultControl();
}

CDUIDialog* cltDUIManager::GetFocusDialog() const { return resourceManager->GetFocusDialog(); }

bool cltDUIManager::IsTextInputActive() const
{
    const CDUIControl* const focus = CDUIDialog::GetFocusControl(); // a box may have been hidden with it
    return GetFocusDialog() && focus && focus->GetVisible() && CDUIDialog::IsFocusInEditBox();
}

int32_t cltDUIManager::GetFocusControlType() const { return GetFocusDialog() ? CDUIDialog::GetFocusControlKind() : 0; }

bool cltDUIManager::CanGameUseKeyboard() const
{
    const platform::Window* const window = pclClient ? pclClient->GetMainWindow() : nullptr;
    if (window && !window->IsInFront())
        return false;
    const CDUIControl* const focus = CDUIDialog::GetFocusControl();
    return !GetFocusDialog() || !focus || !focus->GetVisible() || !CDUIDialog::IsFocusInEditBox();
}

bool cltDUIManager::GetDialogUnderCursor(CDUIDialog*& dialog, CDUIControl*& control) const
{
    const Point cursor = resourceManager->GetCursorPos();
    control = nullptr;
    dialog = resourceManager->IsUIVisible() ? resourceManager->GetDialogAt(cursor) : nullptr;
    if (dialog)
        control = dialog->GetControlAtPoint(cursor.x, cursor.y, false);
    return dialog;
}

bool cltDUIManager::IsCursorOverDialog() const
{
    return resourceManager->IsUIVisible() && resourceManager->GetDialogAt(resourceManager->GetCursorPos());
}

void cltDUIManager::BeginDrag(int16_t sheet, int16_t cell, int32_t dialogId, int32_t controlId)
{
    resourceManager->BeginDrag({ sheet, cell, std::max(dialogId, 0), std::max(controlId, 0) });
}

void cltDUIManager::CancelDrag()
{
    resourceManager->CaptureMouse(false);
    resourceManager->ClearDragSource();
}

bool cltDUIManager::IsDragActive() const { return resourceManager->IsDragging(); }

int32_t cltDUIManager::GetDragSourceDialogId() const { return resourceManager->GetDragSource().dialogId; }

int32_t cltDUIManager::GetDragSourceControlId() const { return resourceManager->GetDragSource().controlId; }

// --- All at once ---

void cltDUIManager::SetUIVisible(int32_t command)
{
    if (command == 3 || command == 4)
        resourceManager->SetUIVisible(command == 3);
}

bool cltDUIManager::IsExclusiveMode() const { return resourceManager->IsExclusive(); }

void cltDUIManager::SetConcealed(int32_t id, uint32_t reasons)
{
    if (!IsDialogId(id))
        return;
    const bool was = std::exchange(concealed[size_t(id)], reasons), is = reasons;
    if (was != is && dialogs[size_t(id)])
        dialogs[size_t(id)]->SetConcealed(is);
}

void cltDUIManager::Conceal(Reason reason, std::span<const int32_t> ids)
{
    for (const int32_t id : ids)
        if (IsDialogId(id))
            SetConcealed(id, concealed[size_t(id)] | reason);
}

void cltDUIManager::ConcealAllBut(int32_t id, bool exclusive)
{
    if (std::exchange(isOneAlone, true))
        return;
    aloneId = id;
    aloneSeen = false;
    for (int32_t i = 1; i <= kMaxId; i++)
    {
        const CDialogInterface* const dialog = i == id ? nullptr : dialogs[size_t(i)].get();
        if (dialog && dialog->IsMeantVisible() && !(exclusive && dialog->StaysActive()))
            SetConcealed(i, concealed[size_t(i)] | kOneAlone);
    }
    resourceManager->SetExclusive(exclusive);
}

void cltDUIManager::Reveal(Reason reason)
{
    if (reason == kOneAlone && !std::exchange(isOneAlone, false))
        return;
    for (int32_t id = 1; id <= kMaxId; id++)
        SetConcealed(id, concealed[size_t(id)] & ~uint32_t(reason));
    if (reason != kOneAlone)
        return;
    resourceManager->SetExclusive(false);
    if (CDUIDialog* const focused = GetFocusDialog())
        focused->Activate(false);
}

void cltDUIManager::RevealAll()
{
    Reveal(kOneAlone);
    for (int32_t id = 1; id <= kMaxId; id++)
        SetConcealed(id, 0);
    resourceManager->SetUIVisible(true);
}

// Whichever way it went: by its button, with Escape, or because the connection broke.
void cltDUIManager::RevealWhenAloneIsGone()
{
    if (!isOneAlone || !IsDialogId(aloneId))
        return;
    const CDialogInterface* const alone = FindDialog(aloneId);
    const bool isShown = alone && alone->IsMeantVisible();
    if (!isShown && (aloneSeen || !alone))
        Reveal(kOneAlone);
    aloneSeen |= isShown;
}

// --- Questions ---

QuestionBox* cltDUIManager::FindOpenBox() const
{
    for (const int32_t id : { CFMsgBoxDlg::kId, CMsgBox_ItemViewDlg::kId })
        if (auto* const box = dynamic_cast<QuestionBox*>(FindDialog(id));
            box && box->IsAsking() && box->IsMeantVisible())
            return box;
    return nullptr;
}

// What is asked again and again, as by a timer, waits once.
static bool IsSame(const MsgBoxQuestion& a, const MsgBoxQuestion& b)
{
    return a.systemKind == b.systemKind && a.info.owner.GetWindow() == b.info.owner.GetWindow() &&
           a.info.title == b.info.title && a.info.text == b.info.text && a.data == b.data;
}

int32_t cltDUIManager::ShowMsgBox(const MsgBoxInfo* info, const void* data, int16_t length, int32_t purpose)
{
    constexpr int32_t toOwner = 0;
    if (!info || (purpose == toOwner && !info->owner) || !pclClient)
        return 0;
    auto question = std::make_unique<MsgBoxQuestion>();
    question->Set(*info, data, length, purpose);
    if (purpose == toOwner && CFMsgBoxDlg::IsAnsweredAlready(*info))
    {
        question->AnswerOwner(true);
        return 1;
    }
    const bool isByPlayer = messageDepth > 0;
    if (QuestionBox* const open = isByPlayer ? FindOpenBox() : nullptr)
    {
        if (open->IsNotice()) // he reads it afterwards
        {
            waitingBoxes.insert(waitingBoxes.begin(), std::make_unique<MsgBoxQuestion>(open->GetQuestion()));
            open->PutAside();
        }
        open->Withdraw();
        if (!FindOpenBox() && FindDialog(open->GetDialogId()) == open)
            open->CloseDialog();
    }
    QuestionBox* const open = FindOpenBox();
    if (!open)
        OpenBox(*question);
    else if (!IsSame(open->GetQuestion(), *question) &&
             std::ranges::none_of(waitingBoxes, [&](const auto& each) { return IsSame(*each, *question); }))
    {
        constexpr size_t most = 20; // a server must not fill the player's days with boxes
        if (waitingBoxes.size() < most)
            waitingBoxes.push_back(std::move(question));
        else if (question->info.owner)
            question->AnswerOwner(false);
    }
    return 1;
}

void cltDUIManager::OpenBox(const MsgBoxQuestion& question)
{
    constexpr int32_t itemReward = 15, levelPass = 26;
    const bool hasItem = question.systemKind == itemReward || question.systemKind == levelPass;
    const int32_t id = hasItem ? CMsgBox_ItemViewDlg::kId : CFMsgBoxDlg::kId;
    SetConcealed(id, 0);             // what is asked now must be answered
    resourceManager->ClearToolTip(); // it would lie over the words
    CDialogInterface* const box = pclClient->GetOrOpenDialog(id);
    if (auto* const asking = dynamic_cast<QuestionBox*>(box))
        asking->Open(question);
}

void cltDUIManager::OpenWaitingBox()
{
    while (!waitingBoxes.empty() && !FindOpenBox())
    {
        const std::unique_ptr<MsgBoxQuestion> next = std::move(waitingBoxes.front());
        waitingBoxes.erase(waitingBoxes.begin());
        if (!next->info.owner || next->info.owner.Find())
            OpenBox(*next);
    }
}

void cltDUIManager::SetRememberFlag(int32_t slot, bool on)
{
    if (slot >= 0 && size_t(slot) < rememberFlags.size())
        rememberFlags[size_t(slot)] = on;
}

void cltDUIManager::SetRememberFlags012(bool on) { rememberFlags[0] = rememberFlags[1] = rememberFlags[2] = on; }

bool cltDUIManager::GetRememberFlag(int32_t slot) const
{
    return slot >= 0 && size_t(slot) < rememberFlags.size() && rememberFlags[size_t(slot)];
}

// --- Called by the client ---

void cltDUIManager::Action(uint32_t now)
{
    PROFILE("cltDUIManager::Action");
    if (messageDepth == 0)
        CloseQueuedDialogs(); // also when no message comes
    RevealWhenAloneIsGone();
    OpenWaitingBox();
    CallNextInLine();
    for (int32_t id = 1; id <= kMaxId; id++)
    {
        const auto& dialog = dialogs[size_t(id)];
        for (int32_t i = 0; dialog && i < dialog->GetChildCount(); i++)
            if (auto* const child = dynamic_cast<CDialogInterface*>(dialog->GetChildDialog(i)))
                child->RunAction(now);
        if (!dialog)
            continue;
        const bool wasVisible = dialog->IsMeantVisible();
        dialog->RunAction(now);
        if (isOneAlone && id != aloneId && dialog && !wasVisible && dialog->IsMeantVisible()) // it comes by itself
            SetConcealed(id, concealed[size_t(id)] | kOneAlone);
    }
}

void cltDUIManager::PreRender()
{
    PROFILE("cltDUIManager::PreRender");
    resourceManager->OnPreRender();
}

void cltDUIManager::Render(bool force)
{
    PROFILE("cltDUIManager::Render");
    resourceManager->OnRender(force);
    if (CDialogInterface* const credits = FindDialog(kCreditRoll))
        credits->Action();
}

// An answer must not meet another choice than the one that was asked about.
void cltDUIManager::WithdrawQuestion(const UiMessage& message)
{
    const bool uses = ui::IsLeftPress(message) || message.id == platform::WM_RBUTTONDOWN ||
                      (IsDragActive() && message.id == platform::WM_LBUTTONUP);
    auto* const box = uses ? dynamic_cast<CFMsgBoxDlg*>(FindDialog(CFMsgBoxDlg::kId)) : nullptr;
    const CDUIDialog* const pressed = box ? resourceManager->GetDialogAt(message.point) : nullptr;
    if (pressed && pressed != box && pressed->GetControlAtPoint(message.point.x, message.point.y, false))
        box->WithdrawIfAskedBy(*pressed);
}

bool cltDUIManager::MsgProc(const UiMessage& message)
{
    if (messageDepth == 0)
        CloseQueuedDialogs();
    WithdrawQuestion(message);
    messageDepth++;
    const bool handled = resourceManager->HandleMessage(message);
    messageDepth--;
    return handled;
}

Rect cltDUIManager::GetScreenRect() const { return resourceManager->GetScreenRect(); }

const FontRecord* cltDUIManager::GetFontNode(int32_t index) const { return resourceManager->GetFont(index); }
