/*
 * Passes each message of the game window down a chain in which the first taker ends the way.
 * HandleWindowMessage settles closing, activation and size, then the tournaments, the keys that
 * work while typing, the dialogs and the friend notice get their turn, and the rest reaches
 * TrackMouse or HandleGameKey. That order is the rule to keep: a key or click that a dialog takes
 * runs nothing in the game. The functions here hold no state of their own, it lives behind
 * pclClient. The interface may be hidden, so paths that open something for the player call
 * BringInterfaceBack.
 */
#include "client/WindowMessages.h"

#include "client/Accelerators.h"
#include "client/Renderer.h"
#include "client/Shell.h"
#include "client/stage/StageScene.h"
#include "core/WindowIds.h"
#include "dialogs/community/CChattingMacroTexts.h"
#include "dialogs/community/CFChatDlg.h"
#include "dialogs/community/PrivateChatManager.h"
#include "dialogs/event/CFEventFishGaugeDlg.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "dialogs/login/CFLoginDlg.h"
#include "dialogs/login/CFQuickSlot.h"
#include "dialogs/menu/MenuEntries.h"
#include "dialogs/quest/CFQuestConditionDlg.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/GameMaster.h"
#include "game/char/KZPannelManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "platform/Clock.h"
#include "platform/File.h"
#include "platform/Window.h"
#include "present/CResidentLoginDraw.h"
#include "present/MouseInputRecord.h"
#include "present/NCSoundManager.h"
#include "present/NColorCorrection.h"
#include "present/NDInput.h"
#include "present/cltSoundInfoManager.h"
#include "present/managers/cltEventTournamentManager.h"
#include "ui/CDUIDialogResourceManager.h"
#include "ui/cltDUIManager.h"

using namespace platform;

// Indices for SetDragging; EndDrag uses -1 beside them for a message that releases no button.
enum MouseButton : int32_t
{
    kLeft,
    kRight,
    kMiddle,
};

// The player went elsewhere, or came back.
static void OnActivate(bool active)
{
    NDInput& input = pclClient->GetInput();
    if (!active)
    {
        // A release that happens while another program has the focus does not arrive here, so what
        // is held now would stay down.
        input.ReleaseAllKeys();
        input.ReleaseAllMouseButtons();
        for (const int32_t button : { kLeft, kRight, kMiddle })
            input.SetDragging(button, false);
    }
    if (NColorCorrection* correction = NColorCorrection::GetInstance())
        active ? correction->Resume() : correction->Suspend();
    Sounds().MuteMusic(!active);
    Sounds().MuteSoundEffects(!active);
    if (active)
        pclClient->SetFlashWindow(false);
}

// A notch is a step of the camera towards the hero or away.
static void ZoomView(int32_t wheel)
{
    // Windows reports 120 for one notch. A notch forward gives -120 / 120 * 1.2 = -1.2 for Zoom; a
    // finer wheel that sends 40 gives -0.4.
    constexpr float kNotch = 120, kStep = 1.2f;
    NWorldManager* world = pclClient->IsInWorld() ? GetCurrentWorldManager() : nullptr;
    if (world && !pclClient->IsInputLocked())
        world->GetCamera().Zoom(-float(wheel) / kNotch * kStep);
}

// Runs before a tournament or a window can take the message, because a button pressed over the
// world may be released over a dialog, and the drag would go on.
static void EndDrag(const WindowMessage& message)
{
    const int32_t button = message.id == WM_LBUTTONUP   ? kLeft
                           : message.id == WM_RBUTTONUP ? kRight
                           : message.id == WM_MBUTTONUP ? kMiddle
                                                        : -1;
    if (button >= 0)
        pclClient->GetInput().SetDragging(button, false);
}

// Sees just the mouse messages that nobody before it has taken, so a drag begins in the world
// alone, while EndDrag ends it anywhere. One record is pushed per call.
static void TrackMouse(const WindowMessage& message)
{
    const auto drag = [](MouseButton button) { pclClient->GetInput().SetDragging(button, true); };
    MouseInputRecord record; // a plain move says nothing more: many make one
    switch (message.id)
    {
        case WM_LBUTTONDOWN:
        // Windows sends the double click in place of the second press, so without this case a
        // quick second click would be lost.
        case WM_LBUTTONDBLCLK:
            record.kind = MouseInputRecord::kLeftPress;
            drag(kLeft);
            break;
        case WM_RBUTTONDOWN:
        case WM_RBUTTONDBLCLK:
            record.kind = MouseInputRecord::kRightPress;
            drag(kRight);
            break;
        case WM_MBUTTONDOWN:
        case WM_MBUTTONDBLCLK: drag(kMiddle); break;
        case WM_MOUSEWHEEL:
            record.value1 = int16_t(message.wheel);
            // Over a dialog the camera stays where it is, but the record still carries the wheel
            // value.
            if (!pclClient->GetDUIManager().IsCursorOverDialog())
                ZoomView(message.wheel);
            break;
        default: break;
    }
    if (record.kind > 0 || message.wheel)
    {
        record.x = int16_t(message.point.x);
        record.y = int16_t(message.point.y);
    }
    pclClient->PushMouseInput(record);
}

// A click on the notice about a friend whispers to him.
static bool ClickNotice(const WindowMessage& message)
{
    CResidentLoginDraw& notices = pclClient->GetResidentLogin();
    if (message.id != WM_LBUTTONDOWN || !pclClient->IsInWorld() || !notices.HitTest(message.point.x, message.point.y))
        return false;
    // Acts on the press, and the true that follows keeps TrackMouse from recording the same press
    // as one into the world.
    notices.OnClick();
    return true;
}

// The name carries the local time down to the millisecond, so two pictures within a second do not
// overwrite each other: 14:07:09.042 ends it in _140709042. Without a current world the folder is
// made, but no picture.
static void SaveScreenshot()
{
    const SysTime now = Clock::LocalTime();
    MakeFolders(u"ScreenShot");
    if (NWorldManager* world = GetCurrentWorldManager())
        world->CaptureBackBuffer(Format("ScreenShot\\Kestrovia_%04d%02d%02d_%02d%02d%02d%03d.jpg", now.year, now.month,
            now.day, now.hour, now.minute, now.second, now.millisecond)
                                     .c_str());
}

// Outside the game the answer is no, whatever the resource manager says.
static bool IsInterfaceHidden()
{
    return pclClient->IsInGame() && !pclClient->GetDUIManager().GetResourceManager().IsUIVisible();
}

// All windows and names, for a picture of the world alone.
static void ToggleInterface()
{
    constexpr int32_t kShown = 436, kHidden = 435, kBeginners = 20;
    CDUIDialogResourceManager& windows = pclClient->GetDUIManager().GetResourceManager();
    const bool shows = !windows.IsUIVisible();
    windows.SetUIVisible(shows, true);
    // Below level 20 a line of text tells what the key has done; from 20 on, or without an own
    // character, nothing is said.
    if (const cltCharClient* const self = FindOwnChar(); self && self->GetLevel() < kBeginners)
        ShowLine(NotifyText(shows ? kShown : kHidden));
}

// Nobody uses what he does not see. True when it was hidden; during a scene it stays so.
static bool BringInterfaceBack()
{
    // Has to be read before ToggleInterface changes the answer.
    const bool wasHidden = IsInterfaceHidden();
    if (pclClient->GetDUIManager().GetResourceManager().IsHiddenByPlayer())
        ToggleInterface();
    return wasHidden;
}

// Ends one thing at a time: the line that is typed, the window on top; then it offers the way out.
static void HandleEscape()
{
    // A hidden interface is the first thing that Escape undoes, and this press does nothing more,
    // so no window is closed before it is seen.
    if (BringInterfaceBack())
        return;
    auto* const chat = pclClient->GetDialog<CFChatDlg>();
    // The test stops at the first success: a press that cancels the typed line leaves the top
    // window open.
    if ((chat && chat->CancelInput()) || pclClient->GetDUIManager().CloseTopDialog())
        return;
    pclClient->ToggleExitDialog();
}

// The screens between the company's picture and the game.
static bool IsInFront()
{
    const int32_t state = pclClient->GetGameState();
    // Both ends are excluded, and the login dialog must exist as well.
    return state > kStateLogo && state < kStatePlaying && pclClient->GetDialog<CFLoginDlg>();
}

static bool IsTyping() { return pclClient->GetDUIManager().IsTextInputActive(); }

// Takes any number and gives false for one outside the bar, so callers may pass a raw difference
// of key codes.
static bool UseQuickSlot(int32_t slot)
{
    auto* const quickBar = pclClient->GetDialog<CFQuickSlot>();
    return quickBar && slot >= 0 && slot < CFQuickSlot::kSlots && quickBar->UseShortcut(slot, true);
}

// A game master may leave the chat without lines.
static bool ToggleChatLines()
{
    const cltCharClient* const self = FindOwnChar();
    // For anybody else chat stays null and the result is false, so the key goes on to its other
    // meanings in HandleGameKey.
    auto* const chat = IsGameMaster(self) ? pclClient->GetDialog<CFChatDlg>() : nullptr;
    if (chat)
        chat->SetLinesMarked(!chat->AreLinesMarked());
    return chat;
}

// The scene comes first and may give a command its own meaning. False means that nobody used it.
static bool RunCommand(int32_t command)
{
    constexpr int32_t kFirstOfCommands = 5; // the keys before use their places themselves
    if (pclClient->GetScene().OnCommand(command))
        return true;
    switch (command)
    {
        case kToggleInterface: ToggleInterface(); return true;
        case kCharacterTool:
        case kBattleTool:
        case kGameMasterWindow: HandleDevHotKey(command); return true;
        case kMarkedChat: return ToggleChatLines();
        // kQuickSlot itself gives place 5, the command after it 6. From kTargetMark on no slot is
        // tried.
        default: return command < kTargetMark && UseQuickSlot(command - kQuickSlot + kFirstOfCommands);
    }
}

// These work while the player writes, too; every other key belongs to the box.
static bool HandleKeyBeforeWindows(const WindowMessage& message)
{
    if (message.code == VK_SNAPSHOT)
    {
        SaveScreenshot();
        return true;
    }
    // Shift with F1 inserts macro 0, with F12 macro 11. The test against VK_F1 keeps the size_t
    // from wrapping for lower codes. When Insert gives false, the key goes on to the windows.
    return message.shift && pclClient->IsInGame() && !pclClient->IsInputLocked() && message.code >= VK_F1 &&
           CChattingMacroTexts::Get().Insert(size_t(message.code - VK_F1));
}

// Number keys choose a squad member; with Control they take the chosen one. F1 to F5 use the quick slots. Letters run
// entries of the menus.
static bool HandleGameKey(const WindowMessage& message)
{
    StageScene& scene = pclClient->GetScene();
    // A key that the scene forbids ends here without effect. While the player types the ban does
    // not count, since the key belongs to his text.
    if (!scene.IsAllowed(message.code) && !IsTyping())
        return true;
    // Stands before the test of the input lock, so Escape works under the lock too. Repeats are
    // left out, or a key held down would close one thing after another.
    if (message.code == VK_ESCAPE && pclClient->IsInGame() && !message.repeated && !message.alt)
    {
        // While a line is typed the scene is not asked, so that HandleEscape can cancel the line.
        if (IsTyping() || !scene.OnCommand(VK_ESCAPE))
            HandleEscape();
        return true;
    }
    if (message.code == VK_ESCAPE && IsInFront() && !message.repeated)
    {
        pclClient->ToggleExitDialog();
        return true;
    }
    if (pclClient->IsInGame() && (pclClient->IsInputLocked() || pclClient->GetDUIManager().IsExclusiveMode()))
        return true; // a window leaves nothing to do beside it, or would cover what a key opens
    // Below this line the player is in the game, does not type, and has just pressed the key: one
    // held down acts once.
    if (!pclClient->IsInGame() || message.repeated || IsTyping())
        return false;
    // A command that RunCommand leaves unused falls through to the fixed keys below.
    if (const int32_t command = FindCommand(message); command && RunCommand(command))
        return true;
    if (message.alt)
        return false;
    if (scene.OnKey(message))
        return true;
    if (auto* const chat = message.code == VK_RETURN ? pclClient->GetDialog<CFChatDlg>() : nullptr)
    {
        BringInterfaceBack();
        // Asked again after BringInterfaceBack, because a scene may keep the interface hidden and
        // the line would open unseen.
        if (chat->IsVisible() && !IsInterfaceHidden())
            chat->OpenInput(!message.control); // with Control it types no Enter
        return true;
    }
    auto* const line = message.code == VK_SPACE ? pclClient->GetDialog<CFEventFishGaugeDlg>() : nullptr;
    if (line && line->IsGaugeActive())
    {
        line->OnSpaceKey();
        return true;
    }
    // F1 gives 0 and F5 gives 4. Both codes are cast to signed, so a key below F1 turns negative
    // and UseQuickSlot refuses it.
    if (!message.control && !message.shift && UseQuickSlot(int32_t(message.code) - int32_t(VK_F1)))
        return true;
    // Without a whisper to repeat, a plain C goes on to the menus like other letters.
    if (message.code == 'C' && !message.control && pclClient->GetPrivateChats().RepeatWhisper())
        return true;
    if (message.code < '1' || message.code > '9')
    {
        if (message.control || message.shift)
            return false;
        auto* const goals = message.code == 'R' ? pclClient->GetDialog<CFQuestConditionDlg>() : nullptr;
        if (!goals)
        {
            // The menu runs first, so a key that no menu knows leaves a hidden interface as it is.
            const bool isOfMenu = RunMenuKey(message.code);
            if (isOfMenu)
                BringInterfaceBack();
            return isOfMenu;
        }
        goals->MoveToSelectedGoal();
        return true;
    }

    KZPannelManager& squad = pclClient->GetSquadSelection();
    // The squad slot that belongs to the number key; a negative one means that the key selects
    // nobody.
    const int32_t key = int32_t(message.code - '0'), place = pclClient->GetShortKeySlot(key);
    enum LearnedKey : int32_t // steps of the first quests ask for them
    {
        kSelectByNumber = 4,
        kSetNumber = 5,
        kUseSetNumber = 6,
    };
    cltCharClient* const self = FindOwnChar();
    const auto report = [self](LearnedKey learned)
    {
        if (self)
            self->ReportQuestCondition(learned, 0, 0);
    };
    if (message.control)
    {
        pclClient->SetShortKey(key, squad.GetSelected());
        report(kSetNumber);
    }
    else if (place >= 0)
    {
        squad.Select(uint8_t(place));
        report(kSelectByNumber);
        // Key n stands for slot n - 1 unless it was set otherwise. Key 3 with place 2 reports the
        // selection alone, with place 5 also kUseSetNumber.
        if (place != key - 1)
            report(kUseSetNumber);
    }
    return true;
}

// True keeps the program running, whether or not somebody used the message.
bool HandleWindowMessage(Window& window, const WindowMessage& message)
{
    switch (message.id)
    {
        case WM_DESTROY: return false;
        case WM_CLOSE:
            // In the game closing asks each time. On the screens before it, a second close while
            // the exit window is open goes through and ends the program.
            if (pclClient->IsInGame() || (IsInFront() && !pclClient->GetDialog(kExitWindow)))
            {
                BringInterfaceBack();
                pclClient->ToggleExitDialog(); // it asks first
                return true;
            }
            return false; // who insists goes
        // Leaves the switch without returning, so the tournaments and windows below still hear of
        // it.
        case WM_ACTIVATEAPP: OnActivate(message.active); break;
        case WM_SIZE:
            // A minimized window reports a size of 0; screen size and cameras then keep their last
            // values.
            if (message.size.width > 0)
            {
                pclClient->SetScreenSize(window.InsideSize());
                FitCamerasToWindow(window);
            }
            break;
        default: break;
    }

    // Windows numbers moves, buttons, double clicks and the wheel in one row, so two comparisons
    // find them all.
    const bool isMouse = message.id >= WM_MOUSEMOVE && message.id <= WM_XBUTTONDBLCLK;
    if (isMouse)
    {
        // Set before any handler runs, so whoever asks for the pointer during this message gets
        // its new place.
        pclClient->SetMousePos(message.point);
        EndDrag(message); // wherever the pointer is
    }
    if (pclClient->GetEventTournaments().OnInput(message))
        return true;
    const bool isKey = message.id == WM_KEYDOWN || message.id == WM_SYSKEYDOWN; // the system's: F10, those with Alt
    if (isKey && HandleKeyBeforeWindows(message))
        return true;
    if (pclClient->GetDUIManager().MsgProc(message) || ClickNotice(message))
        return true;
    if (isMouse)
        TrackMouse(message);
    else if (isKey)
    {
        // Lives exactly as long as HandleGameKey runs. It needs its name: an unnamed temporary
        // would be gone before the call.
        const cltDUIManager::PlayersKey key(pclClient->GetDUIManager());
        HandleGameKey(message);
    }
    return true;
}
