/*
 * Loads the orders on construction, so the magics must be loaded before.
 */
#include "game/char/cltOrderManager.h"

cltOrderManager::cltOrderManager() { LoadData(); }
