// Somebody invites the player while the invitation's window still asks about another one: the second stands in line, so
// that "accept" never goes to somebody else than the player has read. Who repeats himself is asked about once.
//
//     if (StandsInLine(CFPKAcceptDlg::kId, msg))
//         return;
#pragma once

#include <cstdint>

class cltMsg;

bool StandsInLine(int32_t window, const cltMsg& msg); // its handler gets it once more when the window is closed
void CallNextInLine();                                // by the dialogs' manager
void SendLineHome();                                  // the game is left
void SendLineHome(int32_t window);                    // he has done what others still ask him to do
