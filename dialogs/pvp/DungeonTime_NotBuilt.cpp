/*
 * Gives both functions a body that only passes their name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/pvp/DungeonTime.h"

void FormatDungeonTimeLeft(uint32_t, char16_t*, int32_t) { NOT_BUILT("FormatDungeonTimeLeft"); }
void GoToTitanPrompt(CDialogInterface*) { NOT_BUILT("GoToTitanPrompt"); }
