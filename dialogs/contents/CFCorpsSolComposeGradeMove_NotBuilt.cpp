/*
 * A call to Rebuild goes straight to NOT_BUILT, with the method's name.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsSolComposeGradeMove.h"

void CFCorpsSolComposeGradeMove::Rebuild() { NOT_BUILT("CFCorpsSolComposeGradeMove::Rebuild"); }
