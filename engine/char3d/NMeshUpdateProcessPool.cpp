/*
 * Gives each thread its own update process through thread_local storage; the pool object itself
 * holds nothing.
 */
#include "engine/char3d/NMeshUpdateProcessPool.h"

#include "scenegraph/NiMesh.h"
#include "scenegraph/NiMeshUpdateProcess.h"

NMeshUpdateProcessPool& GetMeshUpdateProcessPool()
{
    static NMeshUpdateProcessPool pool;
    return pool;
}

NiMeshUpdateProcess& NMeshUpdateProcessPool::GetProcess()
{
    thread_local NiMeshUpdateProcess process;
    return process;
}

// Reaches only the calling thread's process.
void NMeshUpdateProcessPool::FinishDeferred() { GetProcess().FinishAll(); }
