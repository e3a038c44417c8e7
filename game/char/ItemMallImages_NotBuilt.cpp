/*
 * Defines both item mall image setters as NOT_BUILT calls that read no argument.
 */
#include "game/char/ItemMallImages.h"

#include "core/NotBuilt.h"

void SetItemMallImage(int32_t, CDUIImageStatic*) { NOT_BUILT("set item mall image"); }
bool SetItemMallRibbon(const char16_t*, CDUIImageStatic*) { return NOT_BUILT("set item mall ribbon"); }
