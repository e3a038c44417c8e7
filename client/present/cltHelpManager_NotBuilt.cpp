/*
 * The methods only pass a label to NOT_BUILT; ShowAt returns its result as bool.
 */
#include "client/present/cltHelpManager.h"

#include "core/NotBuilt.h"

bool cltHelpManager::ShowAt(const char16_t*, int32_t, int32_t) { return NOT_BUILT("show at"); }

void cltHelpManager::HideAll() { NOT_BUILT("hide all"); }

void cltHelpManager::Draw3D() { NOT_BUILT("draw3 d"); }
