/*
 * Both static methods only pass a label to NOT_BUILT; GetInstance returns its result.
 */
#include "client/present/cltFreeTypeCharSetManager.h"

#include "core/NotBuilt.h"

IFreeTypeResourceManager* cltFreeTypeCharSetManager::GetInstance() { return NOT_BUILT("get instance"); }

void cltFreeTypeCharSetManager::DestroyInstance() { NOT_BUILT("destroy instance"); }
