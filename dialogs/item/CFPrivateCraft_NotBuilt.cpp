/*
 * Gives the craft window's job handling, adding, removing, choosing and refreshing, with NOT_BUILT
 * as the whole body.
 */
#include "core/NotBuilt.h"
#include "dialogs/item/CFPrivateCraft.h"

void CFPrivateCraft::AddJob(const void*, int32_t) { NOT_BUILT("CFPrivateCraft::AddJob"); }
void CFPrivateCraft::RemoveJob(int32_t) { NOT_BUILT("CFPrivateCraft::RemoveJob"); }
void CFPrivateCraft::AutoChooseJob() { NOT_BUILT("CFPrivateCraft::AutoChooseJob"); }
void CFPrivateCraft::RefreshJobs() { NOT_BUILT("CFPrivateCraft::RefreshJobs"); }
