// Effects, marks and other models that the game hangs on characters, or puts into the world.
#include "engine/char3d/N3DCGEChar.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/char3d/N3DCIndexedEffectManager.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NCharManager.h"
#include "engine/world/NDecalCreator.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"

// --- Item effects, by node -------------------------------------------------------------------------------------------

void NCharManager::SetEffectIndex(N3DCEffectIndex* index) { chars->GetItemEffects().SetEffectIndex(index); }

// False for an id that Find does not know; otherwise the answer comes from the item effects, which
// know the character by its handle alone.
bool NCharManager::AttachIndexedEffect(Char3DKey id, const char* node, int32_t effect, int32_t loadType)
{
    return Find(id) && chars->GetItemEffects().AttachIndexedEffect(id.handle, node, effect, loadType);
}

void NCharManager::DetachIndexedEffect(Char3DKey id, const char* node, int32_t effect)
{
    if (Find(id))
        chars->GetItemEffects().DetachIndexedEffect(id.handle, node, effect);
}

// Any value of trails but 0 turns them on. The last number is accepted and ignored. An unknown
// character or a part without an item leaves everything as it is.
void NCharManager::SetNamedPartValue(Char3DKey id, const char* part, int32_t trails, int32_t)
{
    const N3DCGEChar* character = Find(id);
    if (N3DCItemInstance* item = character ? character->FindItem(part) : nullptr)
        item->SetTrailsEmitting(trails != 0);
}

// --- Numbered effects and free objects -------------------------------------------------------------------------------

bool NCharManager::RegisterCharEffect(int32_t slot, const char* file, const NiPoint3& offset, uint32_t flags)
{
    return GetMainCharEffectTable().LoadEffect(slot, file, offset, flags);
}

void NCharManager::UnregisterCharEffect(int32_t slot) { GetMainCharEffectTable().RemoveEffect(slot); }

// The limits are written into the table's entry, so the slot must have been registered before; for
// an empty slot the call does nothing.
void NCharManager::SetCharEffectParams(int32_t slot, float smallest, float largest)
{
    if (NCharEffect* effect = GetMainCharEffectTable().GetEffect(slot))
    {
        effect->smallest = smallest;
        effect->largest = largest;
    }
}

bool NCharManager::RegisterCharModel(int32_t slot, const char* file, const NiPoint3& offset, uint32_t flags)
{
    return GetSecondCharEffectTable().LoadEffect(slot, file, offset, flags);
}

using Models = N3DCIndicators& (N3DCGEChar::*)();

// Serves both kinds of attached models: the member pointer picks the character's list, and the
// table has to be the one that belongs to it. The change is made at once if the character can take
// it and is otherwise left with the character as a request.
static void Show(
    N3DCGEChar* character, Models models, NCharEffectManager& table, int32_t slot, const char* node, bool on)
{
    if (!character || slot < 0)
        return;
    // True while a symbol stands for the character in place of its model.
    const bool isIcon = !character->IsShowingModel() && character->GetAdjustmentNode()->GetIndex() >= 0;
    // This may run long after the call, so it keeps its own copy of the node's name and refers to
    // the table, which must outlive the request. The slot is looked up when it runs: an effect
    // registered in the meantime is shown, and one removed in the meantime is not. Taking a model
    // off needs no entry in the table.
    const auto show = [=, &table, name = std::string(node ? node : "")](float)
    {
        N3DCIndicators& shown = (character->*models)();
        const NCharEffect* effect = table.GetEffect(slot);
        if (!on)
            shown.Detach(slot);
        else if (effect)
            shown.Attach(slot, *effect, name.empty() ? nullptr : name.c_str());
        return true;
    };
    // One number names both list and slot: slot 0 gives 1 for indicators and -1 for free objects,
    // slot 4 gives 5 and -5. Without the added 1, slot 0 would be 0 in both lists.
    const int32_t sign = (slot + 1) * (models == &N3DCGEChar::GetIndicators ? 1 : -1);
    // Older requests for the same slot must go first, or a waiting "on" could still run after this
    // "off".
    character->ForgetRequests(sign);
    // Movements may wait for the model as long as a symbol stands for it; a sign hangs over that, too.
    if (character->IsReady() && (!on || isIcon || character->IsShowingModel()))
        show(NiTimeController::kUnsetTime);
    else
        character->Request(!isIcon, show, sign);
}

void NCharManager::ShowIndicator(Char3DKey id, int32_t slot, bool on) { ShowIndicatorAtNode(id, slot, nullptr, on); }

void NCharManager::ShowIndicatorAtNode(Char3DKey id, int32_t slot, const char* node, bool on)
{
    Show(Find(id), &N3DCGEChar::GetIndicators, GetMainCharEffectTable(), slot, node, on);
}

void NCharManager::SetIndicatorPosition(Char3DKey id, int32_t slot, const NiPoint3& offset)
{
    // Position, scale and rotation go straight to the indicators; they do not wait as a request
    // from Show can.
    if (N3DCGEChar* character = Find(id))
        character->GetIndicators().SetPosition(slot, offset);
}

void NCharManager::SetIndicatorScale(Char3DKey id, int32_t slot, float scale)
{
    if (N3DCGEChar* character = Find(id))
        character->GetIndicators().SetScale(slot, scale);
}

void NCharManager::SetIndicatorRotation(Char3DKey id, int32_t slot, float angle, const NiPoint3& axis)
{
    if (N3DCGEChar* character = Find(id))
        character->GetIndicators().SetRotation(slot, angle, axis);
}

void NCharManager::RemoveAllIndicators(Char3DKey id)
{
    if (N3DCGEChar* character = Find(id))
        character->GetIndicators().DetachAll();
}

void NCharManager::ShowFreeObject(Char3DKey id, int32_t slot, bool on) { ShowFreeObjectAtNode(id, slot, nullptr, on); }

void NCharManager::ShowFreeObjectAtNode(Char3DKey id, int32_t slot, const char* node, bool on)
{
    Show(Find(id), &N3DCGEChar::GetFreeObjects, GetSecondCharEffectTable(), slot, node, on);
}

void NCharManager::RemoveAllFreeObjects(Char3DKey id)
{
    if (N3DCGEChar* character = Find(id))
        character->GetFreeObjects().DetachAll();
}

// --- Effects of the world --------------------------------------------------------------------------------------------

NModelBirthAndDeath* NCharManager::SpawnEffectAt(const NiPoint3& position, int32_t slot)
{
    // Null comes back if the slot is empty, its effect has no model, or the world has no root for
    // free models.
    const NCharEffect* effect = GetMainCharEffectTable().GetEffect(slot);
    NiNode* root = world.GetFreeNodeRoot();
    if (!effect || !effect->model || !root)
        return nullptr;
    // A clone, so that its place and its running time are its own and the table's model stays
    // untouched.
    const NiPointer<NModelBirthAndDeath> model = NiClone(effect->model.Get());
    model->SetTranslate(position);
    model->SetScale(kModelScale);
    root->AttachChild(model, true);
    if (effect->flags & NCharEffect::kDecal)
        NDecalCreator::ConvertToDecalGeometry(model, world.GetDecalCreators());
    model->UpdateProperties();
    model->UpdateEffects();
    model->Start(effect->flags & NCharEffect::kPlaysOnce ? 1 : 0);
    // The root holds the model from here on; the caller gets a plain pointer, which
    // RemoveWorldModel takes back.
    return model;
}

// The model's z counts as a height above the ground until the ground is there. If it is there
// already, the call below lifts the model and takes it off the list at once.
void NCharManager::LiftOntoGround(NModelBirthAndDeath& model)
{
    groundless.emplace_back(&model);
    OnGroundLoaded();
}

void NCharManager::OnGroundLoaded()
{
    const NTerrainManager& ground = world.GetTerrain();
    // A model leaves the list once lifted, because a second pass would add the ground's height
    // again: z 2 over ground at 10 becomes 12, and would then become 22. Models that have lost
    // their parent are dropped too, as the list would otherwise keep them alive.
    std::erase_if(groundless,
        [&](const NiPointer<NModelBirthAndDeath>& model)
        {
            const NiPoint3 place = model->GetTranslate();
            const bool isThere = ground.HasGroundAt(place.x, place.y);
            if (isThere)
                model->SetTranslate(place + NiPoint3{ 0, 0, ground.GetPathGridHeight(place.x, place.y) });
            return isThere || !model->GetParent();
        });
}

bool NCharManager::RemoveWorldModel(NModelBirthAndDeath* model)
{
    const NiNode* root = world.GetFreeNodeRoot();
    // The pointer is compared with the root's children and not followed until it is found among
    // them.
    for (size_t i = 0; model && root && i < root->GetChildCount(); i++)
        if (root->GetAt(i) == model) // it may be gone long since
        {
            model->Die(false);
            return true;
        }
    return false;
}
