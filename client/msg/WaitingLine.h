// Somebody invites the player while the invitation's window still asks about another one: the second stands in line, so
// that "accept" never goes to somebody else than the player has read. Who repeats himself is asked about once.
//
//     if (StandsInLine(CFPKAcceptDlg::kId, msg))
//         return;
#pragma once

#include "core/WindowId.h"

#include <cstdint>

class cltMsg;

bool StandsInLine(WindowId window, const cltMsg& msg); // its handler gets it once more when the window is closed
void CallNextInLine();                                 // by the dialogs' manager
void SendLineHome();                                   // the game is left
void SendLineHome(WindowId window);                    // he has done what others still ask him to do
