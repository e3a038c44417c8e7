// The look of an NPC talk: bars at the top and bottom, a camera close to the speaker, the lines one after the other.
#pragma once

#include "core/WhoIds.h"
#include "core/WindowId.h"
#include "present/NpcTalkRecord.h"

#include <cstdint>

class cltScreenEffect
{
public:
    // Speaker and map are not used: the client knows whom the player talks to.
    void SetNpcTalkMode(bool on, int32_t speaker = 0, int32_t map = 0, const NpcTalkRecord* record = nullptr);
    // The windows of talks, but for the one to keep …
    void CloseNpcTalkDialogs();                // … the talk is over, too
    void CloseNpcTalkDialogs(WindowId keepId); // without one to keep it is over if there was a window
    void ShowNpcTalkText(int32_t speaker, const char16_t* text, int32_t unused, int32_t value); // one line, 4 s
    void SetCloseUpType(int32_t type) { closeUpType = uint8_t(type); }                          // 0: the NPC kind's
    void ShowBars();
    void TalkIn(WindowId dialog, int32_t speaker = 0); // the talk ends with this window, however that is closed
    void EndTalkIn(WindowId dialog);                   // unless he speaks in another one by now, which is still open
    // For a scene in the middle of a talk, which goes on afterwards unless it ends meanwhile.
    void PauseNpcTalk();
    void ResumeNpcTalk();
    void ForgetPausedTalk() { paused = {}; }
    bool IsNpcTalkMode() const { return talkMode; }
    void SetDialogFlag(bool on) { dialogFlag = on; }
    bool GetDialogFlag() const { return dialogFlag; }

    void Action();  // once a frame, before the world is drawn
    void Action2(); // … and after it

private:
    void TurnLines();
    void LookAtSpeaker();

    bool talkMode = false, endRequested = false, dialogFlag = false;
    uint8_t closeUpType = 0;
    CharSlot paused; // whom the player talks to
    WindowId window; // in which he speaks; none: in any
    NpcTalkRecord talk;
    int32_t line = 0; // the next one
    int32_t lineMs = 0;
    uint32_t lineStart = 0;
};
