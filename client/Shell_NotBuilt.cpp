/*
 * HandleDevHotKey ignores which command came and only reaches NOT_BUILT.
 */
#include "client/Shell.h"
#include "core/NotBuilt.h"

void HandleDevHotKey(int32_t) { NOT_BUILT("developer's hot keys"); }
