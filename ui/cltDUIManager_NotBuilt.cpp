/*
 * Defines the dialog manager for a build that does without it. Apart from the constructor and
 * destructor, the methods only call NOT_BUILT with a text that names them, and pass on its result
 * where they return something. None of them reads or changes a member, so no dialog is ever made,
 * queued or drawn here. What the header defines inline still works on the members as usual.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIControl.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/CDialogInterface.h"
#include "ui/DdfLoader.h"
#include "ui/cltDUIManager.h"

// Leaves resourceManager null and all dialog slots empty. GetResourceManager in the header
// dereferences that pointer, so it must not be called in such a build.
cltDUIManager::cltDUIManager() = default;
// Deletes through the unique_ptr members, which needs their complete types; this is why the
// headers of the dialog interface and the resource manager are included.
cltDUIManager::~cltDUIManager() = default;
void cltDUIManager::Shutdown() { NOT_BUILT("shutdown of d u i manager"); }
CDialogInterface* cltDUIManager::FindDialog(int32_t) const { return NOT_BUILT("find dialog of d u i manager"); }
bool cltDUIManager::CreateDialogById(int32_t, intptr_t) { return NOT_BUILT("create dialog by id of d u i manager"); }
void cltDUIManager::ActivateDialog(CDialogInterface*, bool) { NOT_BUILT("activate dialog of d u i manager"); }
// The result of NOT_BUILT has to convert to each return type used here: pointers, bool, numbers
// and Rect.
CDUIDialog* cltDUIManager::GetFocusDialog() const { return NOT_BUILT("get focus dialog of d u i manager"); }
void cltDUIManager::QueueClose(int32_t) { NOT_BUILT("queue close of d u i manager"); }
int32_t cltDUIManager::CloseQueuedDialogs() { return NOT_BUILT("close queued dialogs of d u i manager"); }
bool cltDUIManager::CloseTopDialog() { return NOT_BUILT("close top dialog of d u i manager"); }
void cltDUIManager::SetDialogOption(int32_t, uint32_t) { NOT_BUILT("set dialog option of d u i manager"); }
bool cltDUIManager::TestDialogOption(int32_t, uint32_t) const
{
    return NOT_BUILT("test dialog option of d u i manager");
}
void cltDUIManager::SetDialogCreated(int32_t, bool) { NOT_BUILT("set dialog created of d u i manager"); }
void cltDUIManager::RegisterChildDialog(int32_t, int32_t) { NOT_BUILT("register child dialog of d u i manager"); }
// Does not set preloadDone, so each call ends in NOT_BUILT, not just the first.
void cltDUIManager::PreloadGameDialogs() { NOT_BUILT("preload game dialogs of d u i manager"); }
void cltDUIManager::ClearVisibleFlags() { NOT_BUILT("clear visible flags of d u i manager"); }
int32_t cltDUIManager::ShowMsgBox(const MsgBoxInfo*, const void*, int16_t, int32_t)
{
    return NOT_BUILT("show msg box of d u i manager");
}
void cltDUIManager::SetRememberFlag(int32_t, bool) { NOT_BUILT("set remember flag of d u i manager"); }
void cltDUIManager::SetRememberFlags012(bool) { NOT_BUILT("set remember flags012 of d u i manager"); }
// Does not look into rememberFlags, which stay false here, as the setters store nothing either.
bool cltDUIManager::GetRememberFlag(int32_t) const { return NOT_BUILT("get remember flag of d u i manager"); }
void cltDUIManager::HideAllExcept(int32_t, bool) { NOT_BUILT("hide all except of d u i manager"); }
void cltDUIManager::RestoreHiddenDialogs() { NOT_BUILT("restore hidden dialogs of d u i manager"); }
void cltDUIManager::SetUIVisible(int32_t) { NOT_BUILT("set u i visible of d u i manager"); }
void cltDUIManager::BeginDrag(int16_t, int16_t, int32_t, int32_t) { NOT_BUILT("begin drag of d u i manager"); }
void cltDUIManager::CancelDrag() { NOT_BUILT("cancel drag of d u i manager"); }
int32_t cltDUIManager::GetDragSourceDialogId() const { return NOT_BUILT("get drag source dialog id of d u i manager"); }
int32_t cltDUIManager::GetDragSourceControlId() const
{
    return NOT_BUILT("get drag source control id of d u i manager");
}
// Both references are left untouched, so the caller keeps whatever it had in them and should set
// them to null beforehand.
bool cltDUIManager::GetDialogUnderCursor(CDUIDialog*&, CDUIControl*&) const
{
    return NOT_BUILT("get dialog under cursor of d u i manager");
}
bool cltDUIManager::IsCursorOverDialog() const { return NOT_BUILT("is cursor over dialog of d u i manager"); }
bool cltDUIManager::IsTextInputActive() const { return NOT_BUILT("is text input active of d u i manager"); }
bool cltDUIManager::CanGameUseKeyboard() const { return NOT_BUILT("can game use keyboard of d u i manager"); }
int32_t cltDUIManager::GetFocusControlType() const { return NOT_BUILT("get focus control type of d u i manager"); }
// The calls from the client's loop do no work: no timed steps run, nothing is drawn, and no
// message reaches a dialog.
void cltDUIManager::Action(uint32_t) { NOT_BUILT("action of d u i manager"); }
void cltDUIManager::PreRender() { NOT_BUILT("pre render of d u i manager"); }
void cltDUIManager::Render(bool) { NOT_BUILT("render of d u i manager"); }
// PlayersKey in the header still counts messageDepth up and down, but no method here asks for it.
// IsClosing stays false for the same reason: nothing sets its flag.
bool cltDUIManager::MsgProc(const UiMessage&) { return NOT_BUILT("msg proc of d u i manager"); }
Rect cltDUIManager::GetScreenRect() const { return NOT_BUILT("get screen rect of d u i manager"); }
const FontRecord* cltDUIManager::GetFontNode(int32_t) const { return NOT_BUILT("get font node of d u i manager"); }
void cltDUIManager::DestroyDialog(int32_t) { NOT_BUILT("destroy dialog of d u i manager"); }
