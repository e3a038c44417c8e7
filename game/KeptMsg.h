// What the server tells for one dialog alone is kept here, so that the dialog can read it whenever it opens:
//
//     if (const cltMsg* list = FindKeptMsg(GAMEMSG_RESPONSE_KILLERLIST))
//         for (const KillerRow row : list->Records<KillerRow>(0))
#pragma once

#include "net/cltMsg.h"

#include <vector>

void KeepMsg(const cltMsg& msg, int32_t part = 0); // in place of the last one of its type, and of that part
const cltMsg* FindKeptMsg(uint16_t type);          // null: none came
std::vector<cltMsg> CopyKeptParts(uint16_t type);
void TellAgain(uint16_t type); // to its handler, for a dialog that was not there when it came
