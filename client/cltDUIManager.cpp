/*
 * Keeps the client's windows in an array by id and passes messages, focus, drags and drawing on to
 * the resource manager. A window that is to close waits in closeQueue, where FindDialog no longer
 * sees it, until Action or MsgProc runs with no message in progress; DestroyDialog then takes it
 * out. Sets of concealed windows are owned by their Concealment handles, while the manager holds
 * plain pointers and works out from all sets together what stays hidden. Questions go through
 * ShowMsgBox to the open box, and what cannot be shown yet waits for OpenWaitingBox in Action.
 */
#include "ui/cltDUIManager.h"

#include "base/NProfiler.h"
#include "core/WindowIds.h"
#include "dialogs/menu/CFExitConfirmDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/CMsgBox_ItemViewDlg.h"
#include "dialogs/notice/InvitationDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/item/cltPItemInfo.h"
#include "platform/Window.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDialogInterface.h"
#include "ui/ConcealedWindows.h"
#include "ui/DdfLoader.h"
#include "ui/LateAnswer.h"

#include <algorithm>
#include <functional>
#include <string_view>

namespace
{

    bool IsDialogId(WindowId id) { return id && id.value <= cltDUIManager::kMaxId; }
}

cltDUIManager::cltDUIManager() : resourceManager(std::make_unique<CDUIDialogResourceManager>()) {}

cltDUIManager::~cltDUIManager()
{
    // The dialogs go first, while the manager is still whole. The sets left in concealed then lose
    // their manager, so a Concealment that ends later just deletes its set and does not call back
    // here.
    Shutdown();
    for (ConcealedWindows* const windows : concealed) // whoever holds them lives longer
        windows->manager = nullptr;
}

void cltDUIManager::Shutdown()
{
    closing = true;
    closeQueue.clear();
    InvitationDlg::SendHome();
    for (auto& dialog : dialogs)
        dialog.reset();
    resourceManager->DestroyWaiting();
}

// --- Finding and closing ---

CDialogInterface* cltDUIManager::FindDialog(WindowId id) const
{
    // A window waiting to be closed counts as gone, though its object still exists, so callers do
    // not work on it any more.
    if (!IsDialogId(id) || std::find(closeQueue.begin(), closeQueue.end(), id) != closeQueue.end())
        return nullptr;
    if (dialogs[size_t(id.value)])
        return dialogs[size_t(id.value)].get();
    const auto found = childParents.find(id);
    // A page is found through its parent and by the same rules: if the parent is missing or
    // waiting to close, the page is not found either. The search calls itself, so the chain of
    // registered parents has to end.
    const CDialogInterface* const parent = found == childParents.end() ? nullptr : FindDialog(found->second);
    for (int32_t i = 0; parent && i < parent->GetChildCount(); i++)
        if (parent->GetChildDialog(i)->GetDialogId() == id)
            return dynamic_cast<CDialogInterface*>(parent->GetChildDialog(i));
    return nullptr;
}

void cltDUIManager::RegisterChildDialog(WindowId childId, WindowId parentId)
{
    if (IsDialogId(childId) && IsDialogId(parentId) && childId != parentId)
        childParents[childId] = parentId;
}

void cltDUIManager::SetDialogCreated(WindowId id, bool on)
{
    if (IsDialogId(id) && dialogs[size_t(id.value)])
        dialogs[size_t(id.value)]->SetCreated(on);
}

void cltDUIManager::ClearVisibleFlags()
{
    for (const auto& dialog : dialogs)
        if (dialog)
            dialog->SetVisible(false);
}

void cltDUIManager::QueueClose(WindowId id)
{
    if (!IsDialogId(id) || !dialogs[size_t(id.value)])
        return;
    // A standing window is only hidden and keeps its object. The others enter the queue once,
    // however often they are closed before it is emptied.
    if (IsStanding(id))
        dialogs[size_t(id.value)]->Hide();
    else if (std::find(closeQueue.begin(), closeQueue.end(), id) == closeQueue.end())
        closeQueue.push_back(id);
}

int32_t cltDUIManager::CloseQueuedDialogs()
{
    // Emptied before the work starts: destroying a window may close another, whose id then goes
    // into a fresh queue for the next call and not into the list being walked.
    const std::vector<WindowId> queued = std::exchange(closeQueue, {});
    for (const WindowId id : queued)
        DestroyDialog(id);
    resourceManager->DestroyWaiting();
    return int32_t(queued.size());
}

void cltDUIManager::LeaveGame(std::span<const WindowId> staying)
{
    waitingBoxes.clear();
    if (QuestionBox* const box = FindOpenBox(); box && !box->GetQuestion().info.IsNotice())
        box->CloseDialog(); // nobody there waits for the answer
    InvitationDlg::SendHome();
    const auto stays = [&](WindowId id) { return std::ranges::find(staying, id) != staying.end(); };
    for (WindowId id{ 1 }; id.value <= kMaxId; id.value++)
        if (CDialogInterface* const dialog = stays(id) ? nullptr : FindDialog(id))
            dialog->CloseDialog();
    // QueueClose only hides a standing window, so here its id goes straight into the queue.
    // FindDialog passes over ids that are already queued, which keeps each one in there once.
    for (WindowId id{ 1 }; id.value <= kMaxId; id.value++)
        if (IsStanding(id) && !stays(id) && FindDialog(id))
            closeQueue.push_back(id);
}

bool cltDUIManager::EndOf(Moment moment, WindowId butId)
{
    if (HasAny(moment, Moment::Elsewhere))
    {
        // Being called elsewhere also ends a talk, so windows that last until either moment close.
        moment |= Moment::Talk;
        LateAnswer::OnCalledAway();
        pclClient->GetScreenEffect().ForgetPausedTalk();
    }
    bool hasClosed = false;
    for (WindowId id{ 1 }; id.value <= kMaxId; id.value++)
    {
        // The array is asked first so that pages, which FindDialog would find through their
        // parents, are left to their window. Windows already queued are skipped as well and do not
        // count for the result.
        CDialogInterface* const dialog = id != butId && dialogs[size_t(id.value)] ? FindDialog(id) : nullptr;
        if (!dialog || !HasAny(dialog->Layout().until, moment))
            continue;
        dialog->Hide(); // with all that it does when it leaves the screen
        dialog->CloseDialog();
        hasClosed = true;
    }
    return hasClosed;
}

bool cltDUIManager::IsHeld(Holds what) const
{
    const auto holds = [what](const CDUIDialog* window)
    {
        const auto* const dialog = dynamic_cast<const CDialogInterface*>(window);
        return dialog && dialog->IsVisible() && HasAny(dialog->Layout().holds, what);
    };
    for (WindowId id{ 1 }; id.value <= kMaxId; id.value++)
    {
        const CDialogInterface* const dialog = dialogs[size_t(id.value)] ? FindDialog(id) : nullptr;
        if (!dialog || !dialog->IsVisible())
            continue;
        if (holds(dialog))
            return true;
        for (int32_t i = 0; i < dialog->GetChildCount(); i++) // one of its pages may, as where a letter is written
            if (holds(dialog->GetChildDialog(i)))
                return true;
    }
    return false;
}

void cltDUIManager::Refresh(Follows news)
{
    const auto refresh = [=](CDUIDialog* window)
    {
        auto* const dialog = dynamic_cast<CDialogInterface*>(window);
        if (dialog && dialog->IsMeantVisible() && HasAny(dialog->Layout().follows, news))
            dialog->Refresh();
    };
    for (WindowId id{ 1 }; id.value <= kMaxId; id.value++)
    {
        CDialogInterface* const dialog = dialogs[size_t(id.value)] ? FindDialog(id) : nullptr;
        if (!dialog || !dialog->IsMeantVisible())
            continue;
        refresh(dialog);
        for (int32_t i = 0; i < dialog->GetChildCount(); i++)
            refresh(dialog->GetChildDialog(i));
    }
}

// Hashes the bytes and mixes them into the value so far. Multiplying by 31 first makes the order
// count: parts with the hashes 5 and 7, starting from 0, give 5 * 31 + 7 = 162, and the other way
// round 222.
static size_t Measure(size_t before, const void* bytes, size_t size)
{
    constexpr size_t factor = 31;
    return before * factor + std::hash<std::string_view>()({ static_cast<const char*>(bytes), size });
}

// Many messages change what he has, and none of them knows which windows show it.
void cltDUIManager::FollowPlayer(uint32_t now)
{
    constexpr uint32_t pause = 250;
    // Two looks are at least 250 apart. Without an own person followed keeps its old time, so the
    // very next call tries again.
    cltPersonInfoChild* const self = now - followed.time >= pause ? FindOwnPerson() : nullptr;
    if (!self)
        return;
    Followed current{ .time = now };
    const auto measure = [&](const cltItem* things, int32_t count)
    { current.things = Measure(current.things, things, size_t(count) * sizeof(cltItem)); };
    for (int32_t place = 0; place < cltPersonInfo::kSquad; place++)
    {
        const cltSolInfo* const member = self->GetSol(place);
        if (!member)
            continue;
        if (const cltPItemInfo* const things = member->GetItemInfo())
        {
            measure(things->GetRecord(0), things->GetCount());
            measure(things->GetSecondRecord(0), things->GetSecondCount());
        }
        const int32_t facts[] = { member->GetKind(), member->GetLevel(), int32_t(member->GetLife()),
            int32_t(member->GetSlotKind()) };
        const std::u16string name = self->GetSolName(place);
        current.squad = Measure(current.squad, facts, sizeof facts);
        current.squad = Measure(current.squad, name.data(), name.size() * sizeof(char16_t));
    }
    // The loop ends at the first number for which there is no bag.
    for (int32_t bag = 0; const auto* const things = self->GetExtraItems(bag); bag++)
        for (const auto& [place, thing] : *things)
            measure(&thing, 1);
    const Followed before = std::exchange(followed, current);
    if (before.things != current.things)
        Refresh(Follows::Things);
    if (before.squad != current.squad)
        Refresh(Follows::Squad);
}

void cltDUIManager::DestroyDialog(WindowId id)
{
    // The slot is emptied before anything else, so from here on FindDialog no longer gives out the
    // window being taken down.
    std::unique_ptr<CDialogInterface> dialog = std::exchange(dialogs[size_t(id.value)], nullptr);
    if (!dialog)
        return;
    for (ConcealedWindows* const windows : concealed)
        windows->ids.reset(size_t(id.value)); // a new one belongs to who is alone
    dialog->LetGo();
    resourceManager->UnregisterDialog(dialog.get());
    // It may be the one whose handler runs right now.
    resourceManager->DestroyLater(std::move(dialog));
    // Nobody hears the answer to what it has asked.
    QuestionBox* const box = FindOpenBox();
    // If the asker can no longer be found, the open question closes with it. A notice stays, as it
    // expects no answer.
    if (box && !box->GetQuestion().info.IsNotice() && box->GetQuestion().info.owner &&
        !box->GetQuestion().info.owner.Find())
        box->CloseDialog();
}

bool cltDUIManager::CloseTopDialog() { return resourceManager->CloseTopDialog(); }

// --- Focus, keys, mouse ---

void cltDUIManager::ActivateDialog(CDialogInterface* dialog, bool focusControl)
{
    if (!dialog)
        return;
    resourceManager->SetFocusDialog(dialog);
    if (focusControl)
        dialog->Activate(true);
}

CDUIDialog* cltDUIManager::GetFocusDialog() const { return resourceManager->GetFocusDialog(); }

bool cltDUIManager::IsTextInputActive() const { return CDUIDialog::IsFocusInEditBox(); }

int32_t cltDUIManager::GetFocusControlType() const { return GetFocusDialog() ? CDUIDialog::GetFocusControlKind() : 0; }

bool cltDUIManager::CanGameUseKeyboard() const
{
    const platform::Window* const window = pclClient->GetMainWindow();
    if (window && !window->IsInFront())
        return false;
    return !CDUIDialog::IsFocusInEditBox();
}

bool cltDUIManager::GetDialogUnderCursor(CDUIDialog*& dialog, CDUIControl*& control) const
{
    const Point cursor = pclClient->GetMousePos(); // that of the click, not of a pointer that has gone on
    control = nullptr;
    dialog = resourceManager->IsUIVisible() ? resourceManager->GetDialogAt(cursor) : nullptr;
    if (dialog)
        control = dialog->GetControlAtPoint(cursor.x, cursor.y, false);
    return dialog;
}

bool cltDUIManager::IsCursorOverDialog() const
{
    return resourceManager->IsUIVisible() && resourceManager->GetDialogAt(pclClient->GetMousePos());
}

void cltDUIManager::BeginDrag(int16_t sheet, int16_t cell, WindowId dialogId, int32_t controlId)
{
    // Negative control ids are stored as 0.
    resourceManager->BeginDrag({ sheet, cell, dialogId, std::max(controlId, 0) });
}

void cltDUIManager::CancelDrag()
{
    resourceManager->CaptureMouse(false);
    resourceManager->ClearDragSource();
}

bool cltDUIManager::IsDragActive() const { return resourceManager->IsDragging(); }

WindowId cltDUIManager::GetDragSourceDialogId() const { return resourceManager->GetDragSource().dialogId; }

int32_t cltDUIManager::GetDragSourceControlId() const { return resourceManager->GetDragSource().controlId; }

// --- All at once ---

void cltDUIManager::SetUIVisible(int32_t command)
{
    // 3 shows and 4 hides the interface; other commands leave it as it is.
    if (command == 3 || command == 4)
        resourceManager->SetUIVisible(command == 3);
}

bool cltDUIManager::IsExclusiveMode() const { return resourceManager->IsExclusive(); }

void cltDUIManager::ApplyConcealment(WindowId id)
{
    // A window stays concealed as long as any set names it, so this is called after each change of
    // a set. An id without a window is skipped.
    if (CDialogInterface* const dialog = dialogs[size_t(id.value)].get())
        dialog->SetConcealed(std::ranges::any_of(
            concealed, [&](const ConcealedWindows* windows) { return windows->ids.test(size_t(id.value)); }));
}

// The list keeps a plain pointer, while the Concealment that is returned owns the set. Its deleter
// calls Reveal, which takes the pointer out again before the set is deleted.
Concealment cltDUIManager::Conceal(std::unique_ptr<ConcealedWindows> windows)
{
    windows->manager = this;
    concealed.push_back(windows.get());
    for (WindowId id{ 1 }; id.value <= kMaxId; id.value++)
        if (windows->ids.test(size_t(id.value)))
            ApplyConcealment(id);
    return Concealment(windows.release());
}

Concealment cltDUIManager::Conceal(Away when)
{
    auto windows = std::make_unique<ConcealedWindows>();
    windows->when = when;
    for (size_t id = 1; id <= kMaxId; id++)
        windows->ids.set(id, dialogs[id] && HasAny(dialogs[id]->Layout().away, when));
    return Conceal(std::move(windows));
}

Concealment cltDUIManager::ConcealAllBut(WindowId id, bool exclusive)
{
    auto windows = std::make_unique<ConcealedWindows>();
    windows->isOneAlone = true;
    windows->aloneId = id;
    windows->isExclusive = exclusive;
    // Windows that were not meant to be seen stay out of the set, so ending it does not touch
    // them.
    for (size_t i = 1; i <= kMaxId; i++)
        windows->ids.set(i, int32_t(i) != id.value && dialogs[i] && dialogs[i]->IsMeantVisible());
    if (exclusive)
        resourceManager->SetExclusive(true);
    return Conceal(std::move(windows));
}

void Concealment::Reveal::operator()(ConcealedWindows* windows) const
{
    // manager is null once the manager has been destroyed; then the set is just freed.
    if (windows->manager)
        windows->manager->Reveal(*windows);
    delete windows;
}

void cltDUIManager::Reveal(ConcealedWindows& windows)
{
    // The set has to leave the list first: ApplyConcealment asks all sets in the list and would
    // otherwise still count this one. A window named by two sets stays concealed until the second
    // goes too.
    std::erase(concealed, &windows);
    for (WindowId id{ 1 }; id.value <= kMaxId; id.value++)
        if (windows.ids.test(size_t(id.value)))
            ApplyConcealment(id);
    // Another set may still demand the exclusive mode, so it is worked out anew and not just
    // switched off.
    resourceManager->SetExclusive(std::ranges::any_of(concealed, &ConcealedWindows::isExclusive));
    if (CDUIDialog* const focused = windows.isOneAlone ? GetFocusDialog() : nullptr)
        focused->Activate(false);
}

void cltDUIManager::Reveal(WindowId id)
{
    // Lets a window show beside the one that is alone. Sets made for other reasons, and exclusive
    // ones, keep hiding it.
    for (ConcealedWindows* const windows : concealed)
        if (windows->isOneAlone && !windows->isExclusive)
            windows->ids.reset(size_t(id.value));
    ApplyConcealment(id);
}

void cltDUIManager::RevealAll()
{
    // The sets are emptied but stay listed, because their Concealment handles still own them.
    // Keeping manager matters: without it a handle would delete its set and leave the pointer
    // behind in concealed.
    for (ConcealedWindows* const windows : concealed)
        *windows = { .manager = this, .when = windows->when };
    for (WindowId id{ 1 }; id.value <= kMaxId; id.value++)
        ApplyConcealment(id);
    resourceManager->SetExclusive(false);
    resourceManager->SetUIVisible(true);
}

bool cltDUIManager::IsOneAlone() const { return std::ranges::any_of(concealed, &ConcealedWindows::isOneAlone); }

// --- Questions ---

QuestionBox* cltDUIManager::FindOpenBox() const
{
    for (const WindowId id : { CFMsgBoxDlg::kId, CMsgBox_ItemViewDlg::kId })
        if (auto* const box = dynamic_cast<QuestionBox*>(FindDialog(id));
            box && box->IsAsking() && box->IsMeantVisible())
            return box;
    return nullptr;
}

// What is asked again and again, as by a timer, waits once.
static bool IsSame(const MsgBoxInfo& a, const MsgBoxInfo& b)
{
    return a.owner.GetWindow() == b.owner.GetWindow() && a.title == b.title && a.text == b.text;
}

// True means that the question was taken on, not that it is on the screen: it may also wait,
// repeat one that is already there or be answered at once. False comes back only for a question
// that is no notice and has neither owner nor yes.
bool cltDUIManager::ShowMsgBox(const MsgBoxInfo& info)
{
    // While a message is being handled, what is asked counts as caused by the player and may take
    // the place of the open box.
    const bool isByPlayer = messageDepth > 0;
    const MsgBoxQuestion question{ info, isByPlayer };
    if (!info.IsNotice() && !info.owner && !info.yes)
        return false;
    if (info.owner && CFMsgBoxDlg::IsAnsweredAlready(info))
    {
        question.Answer(true);
        return true;
    }
    if (QuestionBox* const open = isByPlayer ? FindOpenBox() : nullptr)
    {
        if (open->GetQuestion().info.IsNotice() || open->GetQuestion().ComesByItself()) // he reads it afterwards
        {
            waitingBoxes.insert(waitingBoxes.begin(), std::make_unique<MsgBoxQuestion>(open->GetQuestion()));
            open->PutAside();
        }
        open->Withdraw();
        // Withdraw may already have closed the box. FindDialog then no longer gives it, and it is
        // not closed a second time.
        if (!FindOpenBox() && FindDialog(open->GetDialogId()) == open)
            open->CloseDialog();
    }
    QuestionBox* const open = FindOpenBox();
    if (!open && !IsPlayerLeaving()) // else he reads it if he stays
        OpenBox(question);
    else if (!(open && IsSame(open->GetQuestion().info, info)) &&
             std::ranges::none_of(waitingBoxes, [&](const auto& each) { return IsSame(each->info, info); }))
    {
        constexpr size_t most = 20; // a server must not fill the player's days with boxes
        // With 20 waiting, a further question is not kept: its owner gets a no at once, and one
        // without an owner is dropped. The count is taken before adding, so the 20th still gets
        // in.
        if (waitingBoxes.size() < most)
            waitingBoxes.push_back(std::make_unique<MsgBoxQuestion>(question));
        else if (info.owner)
            question.Answer(false);
    }
    return true;
}

void cltDUIManager::OpenBox(const MsgBoxQuestion& question)
{
    const WindowId id = question.info.itemKind > 0 ? CMsgBox_ItemViewDlg::kId : CFMsgBoxDlg::kId;
    for (ConcealedWindows* const windows : concealed) // what is asked now must be answered
        windows->ids.reset(size_t(id.value));
    ApplyConcealment(id);
    resourceManager->ClearToolTip(); // it would lie over the words
    CDialogInterface* const box = pclClient->GetOrOpenDialog(id);
    if (auto* const asking = dynamic_cast<QuestionBox*>(box))
        asking->Open(question);
}

bool cltDUIManager::IsPlayerLeaving() const { return FindDialog(CFExitConfirmDlg::kId); }

void cltDUIManager::OpenWaitingBox()
{
    // Goes on past questions whose owner has vanished, which are dropped unopened, until a box is
    // open. As long as the exit window is there, everything waits.
    while (!waitingBoxes.empty() && !FindOpenBox() && !IsPlayerLeaving())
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
    OpenWaitingBox();
    InvitationDlg::CallNext();
    FollowPlayer(now);
    for (WindowId id{ 1 }; id.value <= kMaxId; id.value++)
    {
        // A reference to the array's slot, not a copy of the pointer: RunAction may have the
        // window destroyed, and the tests of dialog below then see null.
        const auto& dialog = dialogs[size_t(id.value)];
        for (int32_t i = 0; dialog && i < dialog->GetChildCount(); i++)
            if (auto* const child = dynamic_cast<CDialogInterface*>(dialog->GetChildDialog(i)))
                child->RunAction(now);
        if (!dialog)
            continue;
        // Remembered to notice a window that comes up during its own RunAction. If another window
        // stands alone, the new one joins the set concealed with it, provided that its layout says
        // Beside::Others.
        const bool wasVisible = dialog->IsMeantVisible();
        dialog->RunAction(now);
        if (!dialog || wasVisible || !dialog->IsMeantVisible() || dialog->Layout().beside != Beside::Others)
            continue;
        for (ConcealedWindows* const windows : concealed) // it comes by itself
            if (windows->isOneAlone && windows->aloneId != id)
                windows->ids.set(size_t(id.value));
        ApplyConcealment(id);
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
    if (CDialogInterface* const credits = FindDialog(kCreditsWindow))
        credits->Action();
}

// An answer must not meet another choice than the one that was asked about.
void cltDUIManager::WithdrawQuestion(const UiMessage& message)
{
    // The box is looked for only on input that can change a choice: a press of either button, or
    // the left release that ends a drag. Other input leaves the question standing.
    const bool uses = ui::IsLeftPress(message) || message.id == platform::WM_RBUTTONDOWN ||
                      (IsDragActive() && message.id == platform::WM_LBUTTONUP);
    auto* const box = uses ? dynamic_cast<CFMsgBoxDlg*>(FindDialog(CFMsgBoxDlg::kId)) : nullptr;
    const CDUIDialog* const pressed = box ? resourceManager->GetDialogAt(message.point) : nullptr;
    if (pressed && pressed != box && pressed->GetControlAtPoint(message.point.x, message.point.y, false))
        box->WithdrawIfAskedBy(*pressed);
}

// Who clicks boxes away one after the other must not agree to what has just come below his pointer.
bool cltDUIManager::IsForFormerWindow(const UiMessage& message) const
{
    constexpr uint32_t longEnough = 1'000; // to see that it is something else
    const bool goesOn = message.repeated && ui::IsLeftPress(message);
    const auto* const window =
        goesOn ? dynamic_cast<const CDialogInterface*>(resourceManager->GetDialogAt(message.point)) : nullptr;
    const std::optional<uint32_t> since = window ? window->AsksSince() : std::nullopt;
    // A window that has been asking since 5,000 swallows a repeated press at 5,600 and lets one at
    // 6,000 through, as 1,000 is no longer below longEnough. Without a value from AsksSince
    // nothing is held back.
    return since && pclClient->GetClock() - *since < longEnough;
}

bool cltDUIManager::MsgProc(const UiMessage& message)
{
    // Only at depth 0: when a handler causes another message, the windows of the outer one must
    // live on.
    if (messageDepth == 0)
        CloseQueuedDialogs();
    // A fresh key press ends the latch, so just the character of the key already down is
    // swallowed, and the exchange below does that once.
    if (message.id == platform::WM_KEYDOWN)
        keyLatch = false;
    if (message.id == platform::WM_CHAR && std::exchange(keyLatch, false))
        return true; // the Enter that has answered a question writes nothing in the next window
    if (IsForFormerWindow(message))
        return true;
    WithdrawQuestion(message);
    // ShowMsgBox and Action read this count, so it has to go up before the handling and down after
    // it.
    messageDepth++;
    const bool handled = resourceManager->HandleMessage(message);
    messageDepth--;
    return handled;
}

Rect cltDUIManager::GetScreenRect() const { return resourceManager->GetScreenRect(); }

const FontRecord* cltDUIManager::GetFontNode(int32_t index) const { return resourceManager->GetFont(index); }
