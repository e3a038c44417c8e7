// How a message finds its handler. ON_GAMEMSG opens a member of cltClient that gets it as msg, and enters it into the
// chain that the client collects at start-up:
//
//     ON_GAMEMSG(GAMEMSG_RESPONSE_RANK)
//     {
//         …
//     }
//
// Somebody else may have been announced and not come into view yet. FindCharacterById, FindPersonById, FindCharSlot and
// FindPersonOf bring him, so no handler has to think of it; a manager that reads a message asks pclClient->….
#pragma once

#include "core/Registered.h"
#include "game/cltClient.h"
#include "net/GameMsg.h"

struct MsgEntry
{
    uint16_t type;
    void (cltClient::*handler)(const cltMsg&);
};

#define ON_GAMEMSG(name)                                                                                               \
    template <>                                                                                                        \
    void cltClient::DoMsg<name>(const cltMsg& msg);                                                                    \
    ON_GAMEMSG_ALSO(name, name);                                                                                       \
    template <>                                                                                                        \
    void cltClient::DoMsg<name>([[maybe_unused]] const cltMsg& msg)

// The handler of one message that serves another too.
#define ON_GAMEMSG_ALSO(name, handlerName)                                                                             \
    static const Registered<MsgEntry> on_##name({ name, &cltClient::DoMsg<handlerName> })

// Messages that one manager or dialog reads whole, as void Read(const cltMsg&): the dialog if it is there;
// OPENS_AND_READS opens it.
//
//     DIALOG_READS(GAMEMSG_RESPONSE_HALLOFFAME_WTMRECORD, CFHallofFameDlg, OnWeeklyTournamentRecord);
//     MANAGER_READS(GAMEMSG_RESPONSE_POINTVENTINFO, PointEvents, SetAll);
#define READS_WITH(name, reader, Read)                                                                                 \
    ON_GAMEMSG(name)                                                                                                   \
    {                                                                                                                  \
        if (auto* const found = reader)                                                                                \
            found->Read(msg);                                                                                          \
    }
#define DIALOG_READS(name, Dialog, Read) READS_WITH(name, GetDialog<Dialog>(), Read)
#define OPENS_AND_READS(name, Dialog, Read) READS_WITH(name, GetOrOpenDialog<Dialog>(), Read)
#define MANAGER_READS(name, Manager, Read)                                                                             \
    ON_GAMEMSG(name) { Get##Manager().Read(msg); }
