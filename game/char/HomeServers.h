// Who is who where players of several servers can meet.
#pragma once

#include "core/WhoIds.h"

bool IsOtherServer(int32_t server); // than the player's, with people of the same names and numbers; 0 is none

bool AreServersApart(int32_t one, int32_t other); // where several meet; not everybody is told with his

// By which the player's server knows him, for messages that name no other; none: he lives elsewhere.
PersonId NumberHere(const FullPersonId& who);
bool IsOwnPerson(const FullPersonId& who);
