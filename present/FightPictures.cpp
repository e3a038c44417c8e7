/*
 * Gives pictures in a fight one way to reach its fighters, whether it is a turn battle or the
 * battlefield. The two keep their fighters in different managers, and the functions here choose
 * between them by the world. DrawInWorld then renders such pictures below a root of their own.
 */
#include "present/FightPictures.h"

#include "engine/render/NDistCulling.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "present/cltBattleChar.h"
#include "present/cltBattleCharManager.h"

uint32_t GetFightWorld() { return pclClient->IsInBattleField() ? kBattlefieldWorld : kBattleWorld; }

static const cltBattleChar* BattleFigure(FigureId number)
{
    const cltBattleCharManager& figures = pclClient->GetBattleChars();
    // A number that is not active counts as nobody.
    return figures.IsActive(number) ? figures.GetBattleChar(number) : nullptr;
}

static const cltBFCharClient* FieldFighter(int32_t number) { return FieldFighters().GetFighter(number); }

Char3DKey FindFighter(uint32_t world, int32_t number)
{
    // The caller names the world here, whatever fight is running; a world that is neither of the
    // two gives an empty key.
    const cltBattleChar* const figure = world == kBattleWorld ? BattleFigure({ number }) : nullptr;
    const cltBFCharClient* const fighter = world == kBattlefieldWorld ? FieldFighter(number) : nullptr;
    return figure ? figure->GetHandle() : fighter ? fighter->GetHandle() : Char3DKey();
}

bool FindFighterPlace(int32_t number, NiPoint3& place)
{
    const bool onField = GetFightWorld() == kBattlefieldWorld;
    const cltBattleChar* const figure = onField ? nullptr : BattleFigure({ number });
    const cltBFCharClient* const fighter = onField ? FieldFighter(number) : nullptr;
    if (figure)
        figure->GetWorldPosition(place);
    else if (fighter)
        place = fighter->GetWorldPosition();
    // When nobody was found, the place is left as the caller had it.
    return figure || fighter;
}

void ShowHitResults(ActionKey key, int32_t target)
{
    if (GetFightWorld() == kBattlefieldWorld)
        FieldFighters().PlayHitResults(key, target);
    else
        pclLogic->GetBattleManager().IssueTargetOrders(key, { target }, false);
}

void DrawInWorld(uint32_t index, NiNode* root)
{
    // The index takes effect only through this scope, so the scope must stand before the current
    // world is asked for and last until the rendering is done.
    const WorldScope scope(index);
    NWorldManager* const world = GetCurrentWorldManager();
    if (!world || !root || root->GetChildCount() == 0)
        return;
    NDistCulling culling(&GetVisibleArray());
    world->PartialRender(*world->GetCamera().GetCamera(), root, culling);
}

NiTexture* FindPicture(const char* path) { return pclLogic->GetCharManager().FindTexture(path); }
