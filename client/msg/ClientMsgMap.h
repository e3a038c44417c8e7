// How a message finds its handler: the entry stands below the handler's body, and the client collects them at start-up.
//
//     void cltClient::DoMsg_GAMEMSG_RESPONSE_RANK(const cltMsg& msg) { … }
//     ON_GAMEMSG(GAMEMSG_RESPONSE_RANK);
#pragma once

#include "client/cltClient.h"
#include "core/Registered.h"
#include "net/GameMsg.h"

struct MsgEntry
{
    uint16_t type;
    void (cltClient::*handler)(const cltMsg&);
};

#define ON_GAMEMSG(name) ON_GAMEMSG_ALSO(name, name)

// The handler of one message that serves another too.
#define ON_GAMEMSG_ALSO(name, handlerName)                                                                             \
    static const Registered<MsgEntry> on_##name({ name, &cltClient::DoMsg_##handlerName })
