// What a message box is asking, and the way back to whoever asked.
#pragma once

#include "ui/MsgBoxInfo.h"

class CDUIButton;

struct MsgBoxQuestion
{
    void Answer(bool yes) const;                                      // the owner is closed: nothing happens
    bool TellWhatIsGone() const;                                      // of what it is about; false: all is there
    bool ComesByItself() const { return !isByPlayer && !info.owner; } // the player may do something else first

    MsgBoxInfo info;
    bool isByPlayer = false; // he has just done what it is about
};

// Captions of the two buttons; false when there is only the first. Unknown ways of asking change nothing.
bool SetMsgBoxButtons(uint16_t buttons, CDUIButton& ok, CDUIButton& cancel);
