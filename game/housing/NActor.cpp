/*
 * Puts a character onto a piece of furniture and takes him off again. The actor keeps only a key
 * and looks the model up on each call, so a missing model yields zeros instead of a stale pointer.
 * AttachTo stores the position and yaw that Detach restores, and isHeld keeps the two in step.
 */
#include "game/housing/NActor.h"

#include "engine/world/NCharManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/housing/NEntity.h"
#include "scenegraph/NiNode.h"

#include <cmath>

namespace DECSYS
{
    static NCharManager* Models()
    {
        NWorldManager* const world = GetWorldManager(kBattleWorld);
        return world ? &world->GetChars() : nullptr;
    }

    static NiNode* FindModel(Char3DKey character) { return Models() ? Models()->GetCharRootNode(character) : nullptr; }

    // A derived class has to detach in its own destructor, as NCharHandleActor does, because here
    // its overrides can no longer be reached.
    NActor::~NActor() { DetachFromEntity(); }

    void NActor::DetachFromEntity()
    {
        if (entity)
            entity->DetachActor(*this);
    }

    int32_t NActor::GetCharID() const
    {
        const auto* const id = properties.Find<NPropertyCharID>();
        return id ? id->value : -1;
    }

    NCharHandleActor::~NCharHandleActor()
    {
        DetachFromEntity(); // while this still is one
    }

    float NCharHandleActor::GetRadius() const
    {
        const NiNode* const model = FindModel(character);
        return model ? model->GetWorldBound().radius : 0;
    }

    NiPoint3 NCharHandleActor::GetCenter() const
    {
        const NiNode* const model = FindModel(character);
        return model ? model->GetWorldBound().center : NiPoint3();
    }

    NiPoint3 NCharHandleActor::GetWorldTranslation() const
    {
        const NiNode* const model = FindModel(character);
        return model ? model->GetWorldTranslate() : NiPoint3();
    }

    void NCharHandleActor::AttachTo(NiAVObject& place)
    {
        NCharManager* const models = Models();
        // A second AttachTo must not get past this, or the seat itself would be stored as the
        // place to return to.
        if (isHeld || !models)
            return;
        isHeld = true;
        placeBefore = models->GetCharPosition(character);
        yawBefore = models->GetCharYaw(character);
        const NiPoint3 front = place.GetWorldRotate() * NiPoint3{ 0, -1, 0 };
        models->SetNoTerrainSnap(character, true);
        models->SetCharCollides(character, false); // he touches what he sits on, and maybe the wall behind
        models->SetCharPosition(character, place.GetWorldTranslate());
        // The front of a place is its negative y axis. Without rotation that is (0, -1), so
        // atan2(0, 1) gives a yaw of 0.
        models->SetCharYaw(character, WrapAngle(std::atan2(-front.x, -front.y)), true);
    }

    void NCharHandleActor::Detach()
    {
        NCharManager* const models = Models();
        // Without the manager isHeld stays set, so a later call can still put him back.
        if (!isHeld || !models)
            return;
        isHeld = false;
        models->SetNoTerrainSnap(character, false);
        models->SetCharCollides(character, true);
        models->SetCharPosition(character, placeBefore);
        models->SetCharYaw(character, yawBefore, true);
    }
}
