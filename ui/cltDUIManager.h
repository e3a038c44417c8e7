// Keeps the open dialogs by their id (1 to 1024), makes and destroys them, runs their timed work, and passes drawing
// and messages on. The client owns the one manager; dialogs go through cltClient::GetDialog, OpenDialog and ShowMsgBox.
#pragma once

#include "core/Geometry.h"
#include "core/WindowId.h"
#include "ui/Concealment.h"
#include "ui/UiMessage.h"

#include <array>
#include <cstdint>
#include <memory>
#include <span>
#include <unordered_map>
#include <vector>

class CDUIControl;
class CDUIDialog;
class CDUIDialogResourceManager;
class CDialogInterface;
class QuestionBox;
struct DialogEntry;
enum class Away : uint8_t;
enum class Follows : uint8_t;
enum class Holds : uint8_t;
enum class Moment : uint8_t;
struct FontRecord;
struct MsgBoxInfo;
struct MsgBoxQuestion;

class cltDUIManager
{
public:
    static constexpr int32_t kMaxId = 1024;

    cltDUIManager();
    ~cltDUIManager();
    void Shutdown();

    // --- Dialogs ---
    CDialogInterface* FindDialog(WindowId id) const; // children too; null once it is closed
    bool CreateDialogById(WindowId id, intptr_t value);
    static bool HasDialog(WindowId id);                               // in this build
    void ActivateDialog(CDialogInterface* dialog, bool focusControl); // to the front; true: its default control types
    CDUIDialog* GetFocusDialog() const;
    void QueueClose(WindowId id); // destroyed between two messages, never inside a handler
    int32_t CloseQueuedDialogs();
    bool CloseTopDialog();               // Escape
    static bool IsStanding(WindowId id); // made with its first news, and only hidden after that
    void SetDialogCreated(WindowId id, bool on);
    void RegisterChildDialog(WindowId childId, WindowId parentId);
    void PreloadGameDialogs();
    void LeaveGame(std::span<const WindowId> staying); // closes all others, also those that are else only hidden
    void ClearVisibleFlags();
    // Closes the windows whose layout says that they end then; a fight, a house and another map end every talk. False:
    // there was none.
    bool EndOf(Moment moment, WindowId butId = {});
    bool IsHeld(Holds what) const; // by a window that is shown
    void Refresh(Follows news);    // the open windows whose layout says so
    bool IsClosing() const { return closing; }

    // --- Questions ---
    // There is one box. What comes by itself waits until the open question is answered; what the player does himself is
    // asked at once: a window's former question gets a "no", the game's own comes back afterwards.
    bool ShowMsgBox(const MsgBoxInfo& info); // false: nobody waits for the answer
    void SetRememberFlag(int32_t slot, bool on);
    void SetRememberFlags012(bool on);
    bool GetRememberFlag(int32_t slot) const;

    // --- Hidden for a while: as long as the value lives ---
    // Neither Show nor Hide of a window runs: it is just not there, hears its news, and comes back as it is by then.
    Concealment Conceal(Away when); // those whose layout says so, also when they open only then
    Concealment ConcealAllBut(
        WindowId id, bool exclusive); // exclusive: of new windows, too, only those that stay active show
    void Reveal(WindowId id);         // the player wants it beside the one that took the screen
    void RevealAll();                 // also what the player hid; the game that it belongs to is left
    bool IsOneAlone() const;
    void SetUIVisible(int32_t command); // 3 show, 4 hide
    bool IsExclusiveMode() const;

    // --- Dragging an icon ---
    void BeginDrag(int16_t sheet, int16_t cell, WindowId dialogId, int32_t controlId);
    void CancelDrag();
    bool IsDragActive() const;
    WindowId GetDragSourceDialogId() const;
    int32_t GetDragSourceControlId() const;

    // --- Mouse and keys ---
    bool GetDialogUnderCursor(CDUIDialog*& dialog, CDUIControl*& control) const; // null control when none is hit
    bool IsCursorOverDialog() const;
    bool IsTextInputActive() const;
    bool CanGameUseKeyboard() const;
    int32_t GetFocusControlType() const;
    bool GetKeyLatch() const { return keyLatch; }
    void SetKeyLatch(bool on) { keyLatch = on; } // the key that is down has done its work, and types nothing

    // --- Called by the client ---
    void Action(uint32_t now);
    void PreRender();
    void Render(bool force);
    bool MsgProc(const UiMessage& message); // true: the game must not see it
    class PlayersKey                        // is being handled by the game: what it asks, the player does himself
    {
    public:
        explicit PlayersKey(cltDUIManager& manager) : depth(manager.messageDepth) { depth++; }
        ~PlayersKey() { depth--; }
        PlayersKey(const PlayersKey&) = delete;
        PlayersKey& operator=(const PlayersKey&) = delete;

    private:
        int32_t& depth;
    };

    CDUIDialogResourceManager& GetResourceManager() const { return *resourceManager; }
    Rect GetScreenRect() const;
    const FontRecord* GetFontNode(int32_t index) const;

private:
    friend struct Concealment::Reveal;
    void DestroyDialog(WindowId id);
    Concealment Conceal(std::unique_ptr<ConcealedWindows> windows);
    void Reveal(ConcealedWindows& windows);
    void ApplyConcealment(WindowId id);
    void WithdrawQuestion(const UiMessage& message);
    bool IsForFormerWindow(const UiMessage& message) const;
    QuestionBox* FindOpenBox() const;
    void OpenBox(const MsgBoxQuestion& question);
    void OpenWaitingBox();
    void FollowPlayer(uint32_t now);
    void Make(WindowId id, const DialogEntry& entry);
    bool IsPlayerLeaving() const; // nothing new opens as long as he may still stay

    std::unique_ptr<CDUIDialogResourceManager> resourceManager; // outlives the dialogs
    std::array<std::unique_ptr<CDialogInterface>, kMaxId + 1> dialogs;
    std::vector<ConcealedWindows*> concealed; // their Concealments own them
    std::unordered_map<WindowId, WindowId> childParents;
    std::vector<WindowId> closeQueue;
    std::array<bool, 5> rememberFlags{};
    std::vector<std::unique_ptr<MsgBoxQuestion>> waitingBoxes;
    struct Followed // what he had and whom, when it was looked at last
    {
        uint32_t time = 0;
        size_t things = 0, squad = 0;
    } followed;
    int32_t messageDepth = 0; // a box that waits takes messages inside a message
    bool closing = false;
    bool keyLatch = false;
    bool preloadDone = false;
};
