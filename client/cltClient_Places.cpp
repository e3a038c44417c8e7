#include "core/Format.h"
#include "game/cltClient.h"
#include "game/world/cltMapManager.h"

// "Ashgrove (258, 262)"
void cltClient::GetMapPositionText(int32_t map, int32_t x, int32_t y, char16_t (&out)[128])
{
    char16_t title[100];
    if (GetMapManager() && GetMapManager()->MakeMapTitle(map, title, false, false))
        FormatTo(out, u"%s (%d, %d)", title, x, y);
}
