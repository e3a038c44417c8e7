#include "game/char/GMCommandTable.h"

GMCommandTable::GMCommandTable() : commands(1) {}
