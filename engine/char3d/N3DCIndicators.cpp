/*
 * Hangs clones of effect models on a character, one to a slot, and keeps them in place as it turns
 * and hovers. Attach chooses parent, scale and anchor and starts the clone. Update then corrects
 * those that hold a world direction or stay on the ground, and frees the slots of models that have
 * lost their parent. The hover it stores is also used by SetPosition.
 */
#include "engine/char3d/N3DCIndicators.h"

#include "engine/char3d/N3DCGEChar.h"
#include "engine/world/N3DCCharManager.h"
#include "engine/world/NDecalCreator.h"
#include "engine/world/NWorldManager.h"
#include "scenegraph/NiPick.h"

#include <algorithm>

NModelBirthAndDeath* N3DCIndicators::Find(int32_t slot) const
{
    const auto found = entries.find(slot);
    return found == entries.end() ? nullptr : found->second.model.Get();
}

float N3DCIndicators::GetWorldScale() const
{
    // The floor keeps divisions by this finite when a scale is zero.
    return std::max(character.GetAdjustmentNode()->GetScale() * character.GetScale(), 1e-6f);
}

void N3DCIndicators::Attach(int32_t slot, const NCharEffect& effect, const char* nodeName)
{
    NiNode* place = character.IsShowingModel() ? character.GetAttachmentNode() : character.GetIconNode();
    if (nodeName)
        place = character.IsShowingModel() ? NiCast<NiNode>(character.FindNode(nodeName)) : nullptr;
    // A taken slot keeps its model: it must be detached, or its life must end, before another can
    // go in.
    if (!place || !effect.model || Find(slot) || character.GetAdjustmentNode()->GetIndex() < 0)
        return;

    const NiPointer<NModelBirthAndDeath> model = NiClone(effect.model.Get());
    const uint32_t flags = effect.flags;
    const float ownScale = std::max(character.GetScale(), 1e-6f);
    // Dividing by the character's scale cancels what the clone inherits from it; a growing effect
    // keeps 1 and inherits it.
    float scale = flags & NCharEffect::kGrowsWithCharacter && !(flags & NCharEffect::kOwnSize) ? 1 : 1 / ownScale;
    // The limits apply to the size after the character's scale. A growing effect on a character of
    // scale 3 with limits 0.5 to 2 is cut from 3 to 2, so its own scale becomes 2/3. The inner max
    // keeps the bounds in order, as std::clamp requires.
    if (!(flags & NCharEffect::kOwnSize))
        scale = std::clamp(scale * ownScale, effect.smallest, std::max(effect.smallest, effect.largest)) / ownScale;
    model->GetModel()->SetScale(scale);
    if (!nodeName)
    {
        const float side = character.GetBoundWidth() / 2, height = character.GetBoundHeight();
        // Left wins over right and top over feet; without a flag the anchor is central, at half
        // height.
        const NiPoint3 anchor{ flags & NCharEffect::kLeft    ? -side
                               : flags & NCharEffect::kRight ? side
                                                             : 0,
            0,
            flags & NCharEffect::kTop    ? height
            : flags & NCharEffect::kFeet ? 0
                                         : height / 2 };
        // The bounds are in world units, so both scales are divided out: height 6 under scales 1.5
        // and 2 becomes 2. The offset loses only the character's own scale and still follows the
        // adjustment node's.
        model->GetModel()->SetTranslate(anchor / GetWorldScale() + effect.offset / ownScale);
    }
    model->SetSpeed(character.GetManager().GetAnimationRate());
    model->Start(flags & NCharEffect::kPlaysOnce ? 1 : 0);
    const NWorldManager* world = character.GetManager().GetWorld();
    if (flags & NCharEffect::kDecal && world)
        NDecalCreator::ConvertToDecalGeometry(model, world->GetDecalCreators());
    place->AttachChild(model, true);
    character.OnNodeAttached(model);
    // Without an entry the slot stays free, and Detach, Update and Pick do not reach the model.
    if (!(flags & NCharEffect::kForgotten))
        entries[slot] = { model, flags };
}

void N3DCIndicators::Detach(int32_t slot)
{
    // This reference keeps the model alive until it is out of both its parent and the map.
    const NiPointer<NModelBirthAndDeath> model = Find(slot);
    if (model && model->GetParent())
        model->GetParent()->DetachChild(model);
    entries.erase(slot);
}

void N3DCIndicators::DetachAll()
{
    // Detach erases the entry, so the first one is fetched anew each time.
    while (!entries.empty())
        Detach(entries.begin()->first);
}

void N3DCIndicators::SetPosition(int32_t slot, const NiPoint3& offset)
{
    // Taking off the hover measures the offset from the ground, not from the raised feet.
    if (NModelBirthAndDeath* model = Find(slot))
        model->SetTranslate(offset - NiPoint3{ 0, 0, hover / GetWorldScale() });
}

void N3DCIndicators::SetRotation(int32_t slot, float angle, const NiPoint3& axis)
{
    if (NModelBirthAndDeath* model = Find(slot))
        model->SetRotate(angle, axis);
}

void N3DCIndicators::SetScale(int32_t slot, float scale)
{
    if (NModelBirthAndDeath* model = Find(slot))
        model->SetScale(scale);
}

void N3DCIndicators::Update(float newHover)
{
    hover = newHover;
    std::erase_if(entries, [](const auto& entry) { return !entry.second.model->GetParent(); }); // its life is over
    for (const auto& [slot, entry] : entries)
    {
        if (entry.flags & NCharEffect::kWorldTurn)
        {
            NiMatrix3 turn;
            for (const NiAVObject* above = entry.model->GetParent(); above && above != character.GetManager().GetRoot();
                 above = above->GetParent())
                turn = above->GetRotate() * turn;
            // The transpose of a rotation is its inverse, so it cancels the turns gathered below
            // the manager's root: under a parent turned by 90 degrees the model turns by -90.
            entry.model->SetRotate(turn.Transpose());
        }
        // Replaces the whole translation, x and y included. Hover 3 at world scale 1.5 gives z =
        // -2.
        if (entry.flags & NCharEffect::kStaysOnGround)
            entry.model->SetTranslate(0, 0, -hover / GetWorldScale());
    }
}

bool N3DCIndicators::Pick(NiPick& pick, const NiPoint3& origin, const NiPoint3& direction) const
{
    bool hit = false;
    for (const auto& [slot, entry] : entries)
        if (NiAVObject* part = entry.model->GetObjectByName("PICKTHIS"))
        {
            pick.SetTarget(part);
            hit |= pick.PickObjects(origin, direction, true);
        }
    // Clears the target so that the pick does not go on pointing at the last part tried.
    pick.SetTarget(nullptr);
    return hit;
}
