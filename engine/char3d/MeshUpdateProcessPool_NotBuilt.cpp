#include "core/NotBuilt.h"
#include "engine/char3d/MeshUpdateProcessPool.h"

NiMeshUpdateProcess& MeshUpdateProcessPool::GetProcess(uint32_t)
{
    return NOT_BUILT("MeshUpdateProcessPool::GetProcess");
}
void MeshUpdateProcessPool::FinishDeferred() { NOT_BUILT("MeshUpdateProcessPool::FinishDeferred"); }
MeshUpdateProcessPool& GetMeshUpdateProcessPool() { return NOT_BUILT("GetMeshUpdateProcessPool"); }
void DestroyMeshUpdateProcessPool() { NOT_BUILT("DestroyMeshUpdateProcessPool"); }
