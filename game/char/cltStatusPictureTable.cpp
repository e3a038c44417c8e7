#include "game/char/cltStatusPictureTable.h"

cltStatusPictureTable::cltStatusPictureTable() = default;
