/*
 * Rebuild does nothing here but pass its own name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsSolComposeCompose.h"

void CFCorpsSolComposeCompose::Rebuild() { NOT_BUILT("CFCorpsSolComposeCompose::Rebuild"); }
