/*
 * Add and Remove here only pass their labels to NOT_BUILT.
 */
#include "game/char/cltLetterList.h"

#include "core/NotBuilt.h"

bool cltLetterList::Add(const cltLetterUnit*) { return NOT_BUILT("add"); }
void cltLetterList::Remove(size_t) { NOT_BUILT("remove"); }
