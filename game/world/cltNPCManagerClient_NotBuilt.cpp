/*
 * Finding a location, changing the side and adding a location consist here of a NOT_BUILT with a
 * text, and use no argument.
 */
#include "game/world/cltNPCManagerClient.h"

#include "core/NotBuilt.h"

bool cltNPCManagerClient::FindNPCLocation(int32_t, int32_t&, int32_t&, int32_t&) const
{
    return NOT_BUILT("find NPC Location");
}
void cltNPCManagerClient::SetSide(int32_t) { NOT_BUILT("set Side"); }
bool cltNPCManagerClient::AddLocation(int32_t, int32_t, int32_t, int32_t, const char16_t*)
{
    return NOT_BUILT("add Location");
}
