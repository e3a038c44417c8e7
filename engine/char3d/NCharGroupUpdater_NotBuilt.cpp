/*
 * Adding, removing and updating here only pass the method's name to NOT_BUILT; the arguments are
 * not used.
 */
#include "core/NotBuilt.h"
#include "engine/char3d/NCharGroupUpdater.h"

void NCharGroupUpdater::AddChar(N3DCChar*) { NOT_BUILT("NCharGroupUpdater::AddChar"); }
void NCharGroupUpdater::RemoveChar(N3DCChar*) { NOT_BUILT("NCharGroupUpdater::RemoveChar"); }
void NCharGroupUpdater::UpdateGroupUpdater(NiMeshUpdateProcess&) { NOT_BUILT("NCharGroupUpdater::UpdateGroupUpdater"); }
