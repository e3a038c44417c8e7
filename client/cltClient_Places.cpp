#include "core/Format.h"
#include "game/cltClient.h"
#include "game/world/cltMapManager.h"

// "Ashgrove (258, 262)". Who is in a house is found at its door.
void cltClient::GetMapPositionText(int32_t map, int32_t x, int32_t y, char16_t (&out)[128])
{
    char16_t title[100];
    const cltMapManager* const maps = GetMapManager();
    int32_t outside = 0, doorX = 0, doorY = 0;
    if (maps && maps->GetParentMap(map) > 0 && maps->GetIndunKind(map) < 1 && !maps->IsReturnPoint(map) &&
        maps->FindReturnPosition(map, x, outside, doorX, doorY))
    {
        map = outside;
        x = doorX;
        y = doorY;
    }
    if (maps && maps->MakeMapTitle(map, title, false, false))
        FormatTo(out, u"%s (%d, %d)", title, x, y);
}
