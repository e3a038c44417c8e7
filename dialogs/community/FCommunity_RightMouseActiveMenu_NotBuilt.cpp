/*
 * Gives the five-parameter overload of Open a body consisting of the NOT_BUILT macro.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/FCommunity_RightMouseActiveMenu.h"

void FCommunity_RightMouseActiveMenu::Open(int32_t, const char16_t*, bool, bool, int32_t)
{
    NOT_BUILT("FCommunity_RightMouseActiveMenu::Open");
}
