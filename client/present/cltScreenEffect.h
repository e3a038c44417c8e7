// The look of an NPC talk: bars at the top and bottom, a camera close to the speaker, the lines one after the other.
#pragma once

#include <cstdint>

struct NpcTalkRecord;

class cltScreenEffect
{
public:
    void SetNpcTalkMode(bool on, int32_t speaker = 0, int32_t unused = 0, const NpcTalkRecord* record = nullptr);
    void CloseNpcTalkDialogs(int32_t keepId); // all talk dialogs but that one; below 0 the mode ends in any case
    void ShowNpcTalkText(int32_t speaker, const char16_t* text, int32_t unused, int32_t value); // one line, 4 s
    void SetCloseUpType(int32_t type); // in place of the NPC kind's
    void ShowBars();
    bool IsNpcTalkMode() const { return talkMode; }
    void SetDialogFlag(bool on) { dialogFlag = on; }
    bool GetDialogFlag() const { return dialogFlag; }

    void Action();
    void Action2();

private:
    bool talkMode = false, dialogFlag = false;
};
