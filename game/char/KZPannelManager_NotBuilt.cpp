/*
 * Defines GetSelectedPanelValue as a NOT_BUILT call without reading the selection.
 */
#include "game/char/KZPannelManager.h"

#include "core/NotBuilt.h"

int32_t KZPannelManager::GetSelectedPanelValue() const { return NOT_BUILT("get selected panel value"); }
