#include "base/Strings.h"
#include "core/Format.h"
#include "game/cltClient.h"
#include "game/world/cltMapManager.h"

// "Ashgrove (258, 262)". Who is in a house or a dungeon is found at its door.
void cltClient::GetMapPositionText(int32_t map, int32_t x, int32_t y, char16_t (&out)[128])
{
    char16_t title[100];
    const cltMapManager* const maps = GetMapManager();
    if (!maps)
        return;
    const bool isInside = !maps->IsReturnPoint(map) && (maps->GetParentMap(map) > 0 || maps->GetIndunKind(map) > 0);
    int32_t outside = 0, doorX = 0, doorY = 0;
    if (isInside && maps->FindReturnPosition(map, x, outside, doorX, doorY))
    {
        map = outside;
        x = doorX;
        y = doorY;
    }
    if (!maps->MakeMapTitle(map, title, false, false))
        return;
    if (x || y)
        FormatTo(out, u"%s (%d, %d)", title, x, y);
    else // nobody has said where
        CopyText(out, std::size(out), title);
}
