// State that few files share: each type has one record, made when it is first asked for and forgotten when the player
// leaves the game.
//
//     GetRecord<FriendTeam>().AddSupport(support);
#pragma once

#include "core/Registered.h"

struct RecordReset
{
    void (*reset)();
};

template <class T>
T& GetRecord()
{
    static T record;
    static const Registered<RecordReset> entry({ [] { GetRecord<T>() = T(); } });
    return record;
}

void ForgetRecords();
