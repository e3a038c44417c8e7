// What the server tells for one dialog alone is kept here, so that the dialog can read it whenever it opens:
//
//     if (const cltMsg* list = FindKeptMsg(GAMEMSG_RESPONSE_KILLERLIST))
//         for (const KillerRow row : list->Records<KillerRow>(0))
#pragma once

#include "net/cltMsg.h"

void KeepMsg(const cltMsg& msg);          // in place of the last one of its type
const cltMsg* FindKeptMsg(uint16_t type); // null: none came
void TellAgain(uint16_t type);            // to its handler, for a dialog that was not there when it came
