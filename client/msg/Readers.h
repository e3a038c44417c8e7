// Messages that one dialog or manager reads whole, as void Read(const cltMsg&), if it is there:
//
//     DIALOG_READS(GAMEMSG_RESPONSE_HALLOFFAME_WTMRECORD, CFHallofFameDlg, OnWeeklyTournamentRecord);
//     MANAGER_READS(GAMEMSG_RESPONSE_POINTVENTINFO, PointEvents, SetAll);
#pragma once

#include "client/msg/ClientMsgMap.h"

#define READS_WITH(name, reader, Read)                                                                                 \
    void cltClient::DoMsg_##name(const cltMsg& msg)                                                                    \
    {                                                                                                                  \
        if (auto* const found = reader)                                                                                \
            found->Read(msg);                                                                                          \
    }                                                                                                                  \
    ON_GAMEMSG(name)
#define DIALOG_READS(name, Dialog, Read) READS_WITH(name, GetDialog<Dialog>(), Read)
#define MANAGER_READS(name, Manager, Read) READS_WITH(name, Get##Manager(), Read)
