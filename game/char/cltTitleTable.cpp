#include "game/char/cltTitleTable.h"

cltTitleTable::cltTitleTable() { LoadMarks(); }
