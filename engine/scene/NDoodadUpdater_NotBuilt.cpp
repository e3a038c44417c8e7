/*
 * Bodies for registering, refreshing and updating that do nothing but pass their names to
 * NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/scene/NDoodadUpdater.h"

void NDoodadUpdater::Register(NiAVObject*) { NOT_BUILT("NDoodadUpdater::Register"); }
void NDoodadUpdater::RefreshAll() { NOT_BUILT("NDoodadUpdater::RefreshAll"); }
void NDoodadUpdater::Update(NiMeshUpdateProcess&) { NOT_BUILT("NDoodadUpdater::Update"); }
