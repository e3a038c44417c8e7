// An answer that comes when the player has closed its window does not open it again. A window is gone for an answer
// when it was closed by a later click than the one that asked; whoever asks for it anew gets it. Questions,
// invitations, gifts and results are nobody's window: each is a new one (IsNeverLate). So is a person, a stall or a
// guild that another window lets the player look at: he may choose the next one before he closes the first. Who has
// asked is not known: many a request is sent by a timer, by another message's handler, or by the menu before its window
// is shown. A villager's window does not open either when the player has been called away since he asked: to a fight,
// into a house, to another map.
#pragma once

#include "core/WindowId.h"

#include <cstdint>

class CDialogInterface;

class LateAnswer
{
public:
    static bool IsFor(WindowId dialog); // the message that is being handled
    static bool IsForVillager(const CDialogInterface& dialog);

    // By the client and by CDialogInterface.
    static void OnSent(uint16_t request);
    static void OnGone(const CDialogInterface& dialog);
    static void OnCalledAway();
    struct Click // runs
    {
        Click();
        ~Click();
    };
    struct Message // is being handled
    {
        explicit Message(uint16_t type);
        ~Message();
    };
};
