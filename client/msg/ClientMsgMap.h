// How a message finds its handler: the entry stands below the handler's body, and the client collects them at start-up.
//
//     void cltClient::DoMsg_GAMEMSG_RESPONSE_RANK(const cltMsg& msg) { … }
//     ON_GAMEMSG(GAMEMSG_RESPONSE_RANK);
#pragma once

#include "core/Registered.h"
#include "game/cltClient.h"
#include "net/GameMsg.h"

struct MsgEntry
{
    uint16_t type;
    void (cltClient::*handler)(const cltMsg&);
};

#define ON_GAMEMSG(name) ON_GAMEMSG_ALSO(name, name)

// Messages that one dialog or manager reads whole, as void Read(const cltMsg&): if it is there; OPENS_AND_READS opens
// the dialog for it.
//
//     DIALOG_READS(GAMEMSG_RESPONSE_HALLOFFAME_WTMRECORD, CFHallofFameDlg, OnWeeklyTournamentRecord);
//     MANAGER_READS(GAMEMSG_RESPONSE_POINTVENTINFO, PointEvents, SetAll);
#define READS_WITH(name, reader, Read)                                                                                 \
    void cltClient::DoMsg_##name(const cltMsg& msg)                                                                    \
    {                                                                                                                  \
        if (auto* const found = reader)                                                                                \
            found->Read(msg);                                                                                          \
    }                                                                                                                  \
    ON_GAMEMSG(name)
#define DIALOG_READS(name, Dialog, Read) READS_WITH(name, GetDialog<Dialog>(), Read)
#define OPENS_AND_READS(name, Dialog, Read) READS_WITH(name, GetOrOpenDialog<Dialog>(), Read)
#define MANAGER_READS(name, Manager, Read) READS_WITH(name, Get##Manager(), Read)

// The handler of one message that serves another too.
#define ON_GAMEMSG_ALSO(name, handlerName)                                                                             \
    static const Registered<MsgEntry> on_##name({ name, &cltClient::DoMsg_##handlerName })
