/*
 * Chooses the world index of a fight, renders a scene branch in a given world with that world's
 * camera, and finds textures through the character manager. A missing manager or an empty root
 * means no picture and no drawing.
 */
#include "client/present/FightPictures.h"

#include "client/cltClient.h"
#include "engine/render/NDistCulling.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/char/cltCharManager.h"

uint32_t GetFightWorld() { return pclClient && pclClient->IsInBattleField() ? kBattlefieldWorld : kBattleWorld; }

void DrawInWorld(uint32_t index, NiNode* root)
{
    // Must come before the lookup, so that the current world manager is the one of this index.
    const WorldScope scope(index);
    NWorldManager* const world = GetCurrentWorldManager();
    if (!world || !world->GetCamera() || !root || root->GetChildCount() == 0)
        return;
    NDistCulling culling(&GetVisibleArray());
    world->PartialRender(*world->GetCamera()->GetCamera(), root, culling);
}

NiTexture* FindPicture(const char* path)
{
    return pclLogic && pclLogic->GetCharManager() ? pclLogic->GetCharManager()->FindTexture(path) : nullptr;
}
