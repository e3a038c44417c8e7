/*
 * Passes each lookup in the part tables to NOT_BUILT and returns its result converted to the
 * method's type; no list, slot or id is examined.
 */
#include "client/present/ShapePartTables.h"

#include "core/NotBuilt.h"

ShapePartEntry* ShapePartTables::GetEntry(int32_t, int32_t) { return NOT_BUILT("get entry"); }

int32_t ShapePartTables::FindSlot(int32_t, int32_t) const { return NOT_BUILT("find slot"); }

int32_t ShapePartTables::CountEntries(int32_t) const { return NOT_BUILT("count entries"); }

const char* ShapePartTables::GetHeadCode(int32_t) const { return NOT_BUILT("get head code"); }

const char* ShapePartTables::GetHairCode(int32_t) const { return NOT_BUILT("get hair code"); }

// The out buffer is not written, so callers must not count on a terminated string.
int16_t ShapePartTables::GetHairMapCode(int32_t, char (&)[32]) const { return NOT_BUILT("get hair map code"); }
