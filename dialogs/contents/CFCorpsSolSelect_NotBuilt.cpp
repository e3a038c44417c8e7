/*
 * SetCorps keeps no corps; it passes its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsSolSelect.h"

void CFCorpsSolSelect::SetCorps(int32_t) { NOT_BUILT("CFCorpsSolSelect::SetCorps"); }
