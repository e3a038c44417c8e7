/*
 * Compares server numbers to tell whether a person belongs to the player's world, and gives the
 * number he has there.
 */
#include "game/char/HomeServers.h"

#include "game/char/Lookups.h"
#include "game/cltClient.h"

bool IsOtherServer(int32_t server)
{
    const int32_t here = pclClient->GetOwnServer();
    // A server number of 0 on either side counts as not foreign.
    return server && here && server != here && server != pclClient->GetHomeServer();
}

bool AreServersApart(int32_t one, int32_t other)
{
    return pclClient->HasServerAttribute(kServerSeveralServers) && one && other && one != other;
}

PersonId NumberHere(const FullPersonId& who) { return IsOtherServer(who.GetServer()) ? PersonId() : who.NumberThere(); }

bool IsOwnPerson(const FullPersonId& who)
{
    const PersonId number = NumberHere(who);
    // The first test keeps an empty number from matching an equally empty own one.
    return number && number == pclClient->GetPersonInfoManager().GetPersonId(kOwnSlot);
}
