/*
 * Gives the engine texture and item tool tip calls bodies that ignore their arguments and return
 * the result of NOT_BUILT.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIDialogResourceManager.h"

int32_t CDUIDialogResourceManager::FindOrAddEngineTexture(const char16_t*) { return NOT_BUILT("engine textures"); }
int32_t CDUIDialogResourceManager::GetItemIconEngineTexture(int32_t) { return NOT_BUILT("engine textures"); }
bool CDUIDialogResourceManager::ShowItemToolTip(const cltItem&, CDUIControl*)
{
    return NOT_BUILT("an item's tool tip");
}
