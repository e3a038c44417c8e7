/*
 * Makes the one shared pool at the first request; FinishDeferred holds only NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "engine/char3d/MeshUpdateProcessPool.h"

void MeshUpdateProcessPool::FinishDeferred() { NOT_BUILT("MeshUpdateProcessPool::FinishDeferred"); }
MeshUpdateProcessPool& GetMeshUpdateProcessPool()
{
    static MeshUpdateProcessPool pool;
    return pool;
}
