#include "game/char/cltBuffKindTable.h"

cltBuffKindTable::cltBuffKindTable() = default;
