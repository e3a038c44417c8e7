/*
 * ShowResult takes nothing and just passes its name to NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "dialogs/contents/CFCorpsSolDirectingGradeMove.h"

void CFCorpsSolDirectingGradeMove::ShowResult() { NOT_BUILT("CFCorpsSolDirectingGradeMove::ShowResult"); }
