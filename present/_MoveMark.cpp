/*
 * Keeps one model as a pattern and puts a clone of it on the ground at the cell the own character
 * is sent to. Show replaces the clone, Action takes it away once no order to move remains, and the
 * destructor does the same for one still there. At most one clone is held at a time.
 */
#include "present/_MoveMark.h"

#include "base/NProfiler.h"
#include "engine/world/NDecalCreator.h"
#include "engine/world/NModelBirthAndDeath.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/TerrainHeight.h"
#include "engine/world/WorldEngine.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"

struct _MoveMark::Inner
{
    // The pattern is never attached to the world; shown is the clone that is, or null.
    NiPointer<NModelBirthAndDeath> model, shown;
};

static const cltCharClient* OwnCharacter()
{
    const cltCharManager& characters = pclClient->GetCharManager();
    return characters.IsCharSlotUsed(kOwnSlot) ? characters.GetChar(kOwnSlot) : nullptr;
}

_MoveMark::_MoveMark() : inner(std::make_unique<Inner>())
{
    inner->model = CreateKfmModel(NiActorManager::Create(u".\\NGimg\\MOVE_FX.kfm"));
}

_MoveMark::~_MoveMark() { Clear(); }

void _MoveMark::Show(int32_t x, int32_t y)
{
    constexpr float scale = 0.055f;
    const cltCharClient* const self = OwnCharacter();
    const NWorldManager* const world = GetCurrentWorldManager();
    // Tested before Clear, so a call that cannot show a new mark leaves the old one standing.
    if (!inner->model || !self || !world)
        return;
    Clear();
    const CellKey cell(x, y);
    inner->shown = NiClone(inner->model.Get());
    NDecalCreator::ConvertToDecalGeometry(inner->shown, world->GetDecalCreators());
    // Outside a battlefield, where the index is negative, x and y count half cells; on one they
    // count whole cells.
    inner->shown->SetTranslate(
        self->GetBattlefieldIndex() < 0 ? GetHalfCellCenterPosition(cell) : GetCellCenterPosition(cell));
    inner->shown->SetScale(scale);
    world->GetFreeNodeRoot()->AttachChild(inner->shown);
    // A node attached at run time has to take over its parent's properties and effects and compute
    // its place before it is first drawn; only then does its animation start from 0.
    inner->shown->UpdateProperties();
    inner->shown->UpdateEffects();
    inner->shown->Update(0);
    inner->shown->Start(0);
}

void _MoveMark::Clear()
{
    // The world's node holds its own reference, so dropping the pointer alone would leave the mark
    // in the scene.
    if (inner->shown)
        inner->shown->Die(false);
    inner->shown = nullptr;
}

void _MoveMark::Action()
{
    PROFILE("_MoveMark::Action");
    const cltCharClient* const self = inner->shown ? OwnCharacter() : nullptr;
    // On a battlefield the orders are not watched, so the mark stays until the next Show or Clear.
    if (!self || self->GetBattlefieldIndex() >= 0)
        return;
    const OrderKind order = self->GetCurrentOrder().kind;
    // A pending move also keeps the mark, or it would vanish between the command and the moment
    // the order takes effect.
    if (order != OrderKind::Move && order != OrderKind::Rush && self->GetPendingOrder().kind != OrderKind::Move)
        Clear();
}
