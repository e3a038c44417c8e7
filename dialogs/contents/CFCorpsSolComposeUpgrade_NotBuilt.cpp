/*
 * Rebuild touches no state of the page; it just names itself to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsSolComposeUpgrade.h"

void CFCorpsSolComposeUpgrade::Rebuild() { NOT_BUILT("CFCorpsSolComposeUpgrade::Rebuild"); }
