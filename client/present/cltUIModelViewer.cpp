/*
 * Loads characters, items, trees and other models into numbered slots, fits them to a rectangle of
 * a dialog and releases them again. SetModel leads: it finds or empties a slot, LoadPart fills a
 * part, Frame measures it, and MakeRenderer gives the slot a renderer of its own when asked. A
 * slot without a renderer is shown by hanging its node into the dialog through PlaceViewControl. A
 * slot is taken as long as its kind is not 0, and Find gives null for any other, so public calls
 * with a stale number fall through. Characters share one character system, made when the first is
 * needed.
 */
#include "present/cltUIModelViewer.h"

#include "core/Format.h"
#include "core/Utf.h"
#include "engine/char3d/N3DCAppearanceInfo.h"
#include "engine/char3d/N3DCGEChar.h"
#include "engine/char3d/N3DCGESubSystem.h"
#include "engine/scene/NDoodadLibrary.h"
#include "engine/world/N3DCCharManager.h"
#include "game/char/Lookups.h"
#include "game/char/cltKindInfoSet.h"
#include "game/cltClient.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/cltItemManagerClient.h"
#include "present/ModelViewRenderer.h"
#include "present/cltShapeManager.h"
#include "scenegraph/NiAmbientLight.h"
#include "scenegraph/NiStream.h"
#include "ui/CDUIDialog.h"

#include <algorithm>
#include <cmath>

namespace
{
    std::u16string ItemFile(int32_t item)
    {
        // An item without a type record or model text gives an empty name, which LoadModelFile
        // takes as a failure.
        const auto& items = pclLogic->GetItemManager();
        const auto* type = items.GetTypeRecordOfItem(item);
        const char16_t* model =
            type ? items.GetShortTextIfFlag(item, cltItemTypeInfo::PartModel | cltItemTypeInfo::AttachedModel)
                 : nullptr;
        return model ? Format(u"NChar3D\\Item\\%s\\%s.nif", type->GetCode(), model) : std::u16string();
    }
}

// Things come in all sizes, and the camera always stands equally far off: the thing gets the size that fills its view.
static void FitToCamera(NiAVObject& object, ModelViewRenderer& renderer)
{
    constexpr float radius = 2;
    object.SetTranslate({});
    // The world bound is only right after an update, so the cleared translation has to be passed
    // on before the bound is read.
    object.Update(0);
    const NiBound bound = object.GetWorldBound();
    if (bound.radius <= 0)
        return;
    // With a bound radius of 4 the factor is 0.5. Scaling about the origin takes a centre at x 10
    // to x 5, so the translation of -5 brings it back to the middle.
    const float factor = radius / bound.radius;
    object.SetScale(object.GetScale() * factor);
    object.SetTranslate(bound.center * -factor);
    object.Update(0);
    renderer.PlaceRig({});
}

cltUIModelViewer& GetModelViewer()
{
    // Asked for on every call, because the viewer is dereferenced right below.
    pclClient->GetShapeManager().CreateUIModelViewer();
    return *pclClient->GetShapeManager().GetViewer();
}

// Defaulted here, where ModelViewRenderer is a complete type: destroying the renderer a slot owns
// needs that.
cltUIModelViewer::Slot::Slot() = default;
cltUIModelViewer::Slot::~Slot() = default;
cltUIModelViewer::Slot::Slot(Slot&&) noexcept = default;
cltUIModelViewer::Slot& cltUIModelViewer::Slot::operator=(Slot&&) noexcept = default;

// Two lights serve all slots, a bright one and a dim one; ShadeModel moves a slot's node from one
// to the other.
cltUIModelViewer::cltUIModelViewer(cltShapeManager& shapes)
    : shapes(shapes), light(new NiAmbientLight), shade(new NiAmbientLight)
{
    light->SetAmbient({ 0.8f, 0.8f, 0.8f });
    light->SetDiffuse({ 0.8f, 0.8f, 0.8f });
    shade->SetAmbient({ 0.2f, 0.2f, 0.2f });
    shade->SetDiffuse({ 0.5f, 0.5f, 0.5f });
}

cltUIModelViewer::~cltUIModelViewer()
{
    // Runs while the character system still exists, so that the characters can be taken out of it
    // by their handles. Empty parts cost nothing, as RemovePart returns at once.
    for (auto& slot : slots)
        for (int32_t index = 0; index < kParts; index++)
            RemovePart(slot, index);
}

cltUIModelViewer::Slot* cltUIModelViewer::Find(int32_t slot)
{
    // The range is tested before the array is touched, so -1 and other bad numbers give null just
    // as a free slot does.
    return slot >= 0 && slot < kSlots && slots[size_t(slot)].kind ? &slots[size_t(slot)] : nullptr;
}

int32_t cltUIModelViewer::FindFreeSlot() const
{
    const auto found = std::find_if(slots.begin(), slots.end(), [](const Slot& slot) { return !slot.kind; });
    // With all slots taken the answer is -1, which SetModel passes on.
    return found == slots.end() ? -1 : int32_t(found - slots.begin());
}

void cltUIModelViewer::ShadeModel(int32_t number, bool on)
{
    const Slot* const slot = Find(number);
    if (!slot)
        return;
    (on ? light : shade)->DetachAffectedNode(slot->node);
    (on ? shade : light)->AttachAffectedNode(slot->node);
    // The node picks up the exchanged light only when its effects are gathered anew.
    slot->node->UpdateEffects();
}

// --- Making ----------------------------------------------------------------------------------------------------------

int32_t cltUIModelViewer::SetModel(bool creation, int32_t slot, int32_t kind, CDUIDialog* dialog, int32_t left,
    int32_t top, int32_t right, int32_t bottom, int32_t modelId, bool direct, int32_t index, bool keepView,
    int32_t companion)
{
    // A dialog that is not visible gets no model, while no dialog at all is allowed: such a slot
    // belongs to no window.
    if (kind <= kNoView || kind > kViewElement || (dialog && !dialog->IsVisible()))
        return -1;
    // Only a group keeps several models side by side; the other kinds live in part 0.
    if (kind != kViewGroup)
        index = 0;
    // A companion is stored kCompanionOffset places behind its partner, so a larger index would
    // run into the companions' half of the parts.
    if (index < 0 || index >= kCompanionOffset)
        return slot;

    // A slot is reused only if its kind agrees and its current part holds a model. Otherwise the
    // number passed in is ignored and a free slot is taken below.
    auto* used = IsSlotInUse(slot, kind) ? Find(slot) : nullptr;
    if (used)
    {
        // Set first, because Current() and ReleaseSlot both work on the current part.
        used->current = index;
        const auto* part = used->Current();
        const auto* partner = used->parts[size_t(index + kCompanionOffset)].get();
        // A model id below 1 removes this one model. The slot number comes back while others
        // remain in the group, and -1 once the slot is free.
        if (modelId < 1)
            return ReleaseSlot(slot, dialog) ? slot : -1;
        // Same model and same companion, with 0 standing for none: nothing is loaded again, and a
        // new rectangle or dialog is not taken over either.
        if (part && part->modelId == modelId && (partner ? partner->modelId : 0) == companion)
            return slot;
        if (kind != kViewGroup)
        {
            // Releasing resets the slot, so the view must be copied out before.
            const auto turn = used->turn, tilt = used->tilt, zoom = used->zoom;
            // ReleaseSlot answers true while parts remain, so this runs until the slot is free.
            while (ReleaseSlot(slot, dialog))
                ;
            // Asking with -1 takes the lowest free slot: a model in slot 5 moves to slot 2 if that
            // is free. Callers must go on with the number returned.
            const int32_t made = SetModel(
                creation, -1, kind, dialog, left, top, right, bottom, modelId, direct, index, false, companion);
            if (auto* now = keepView ? Find(made) : nullptr)
            {
                now->turn = turn;
                now->tilt = tilt;
                now->zoom = zoom;
            }
            return made;
        }
        // In a group only this index is exchanged; the other models and the renderer stay.
        RemovePart(*used, index);
    }
    else
    {
        slot = modelId < 1 ? -1 : FindFreeSlot();
        if (slot < 0)
            return -1;
        used = &slots[size_t(slot)];
        *used = Slot();
        // From here on the slot counts as taken, which ReleaseSlot needs to find it when loading
        // fails.
        used->kind = kind;
        used->node = new NiNode;
        used->current = index;
    }

    // A part may be left half filled on failure; ReleaseSlot clears it away.
    if (!LoadPart(*used, index, modelId, companion))
    {
        ReleaseSlot(slot, dialog);
        return -1;
    }
    if (dialog)
        used->dialogId = dialog->GetDialogId();
    light->AttachAffectedNode(used->node);
    // Frame reads world bounds, so the node must be updated before it.
    used->node->Update(0);
    used->node->UpdateProperties();
    used->node->UpdateEffects();
    used->rect = { left, top, right, bottom };
    // Comes before MakeRenderer, which hands the fitScale found here to the new renderer.
    Frame(*used);
    if (direct && !MakeRenderer(*used))
    {
        ReleaseSlot(slot, dialog);
        return -1;
    }
    // Characters start with the waiting motion. Other models with a renderer are sized once more
    // for its fixed camera, which replaces the place Frame gave them.
    if (used->IsCharacters())
        PlayMotion(slot, 1, true);
    else if (used->renderer)
        FitToCamera(*used->Current()->object, *used->renderer);
    // Lets an Update that runs only on changes take notice.
    changed = true;
    return slot;
}

// Fills the part at the index, and for a character with a companion also the part kCompanionOffset
// behind it. The objects go into the slot's node under the same numbers, so RemovePart can take
// them out by index.
bool cltUIModelViewer::LoadPart(Slot& slot, int32_t index, int32_t modelId, int32_t companion)
{
    auto& part = slot.parts[size_t(index)] = std::make_unique<Part>();
    part->modelId = modelId;
    if (slot.IsCharacters())
    {
        if (!LoadCharacter(*part, modelId, false))
            return false;
        if (companion > 0)
        {
            auto& other = slot.parts[size_t(index + kCompanionOffset)] = std::make_unique<Part>();
            other->modelId = companion;
            // Marked before the companion is loaded, so that removing the partner also removes a
            // companion that failed.
            other->isCompanion = part->isPaired = true;
            if (!LoadCharacter(*other, companion, true))
                return false;
            slot.node->SetAt(size_t(index + kCompanionOffset), other->object);
        }
    }
    else
    {
        part->object = LoadModelFile(slot.kind, modelId);
        if (!part->object)
            return false;
        part->sizeFactor = part->object->GetScale();
    }
    slot.node->SetAt(size_t(index), part->object);
    return true;
}

bool cltUIModelViewer::LoadCharacter(Part& part, int32_t number, bool companion)
{
    // The number means different things: a companion's is looked up among the secondary infos, any
    // other among the kinds. An unknown number fails before a character is made.
    const auto* ride = companion ? pclLogic->GetKindInfoSet().GetSecondaryInfo(number) : nullptr;
    const auto* kind = companion ? nullptr : FindKindInfo(number);
    const char* actor = ride ? ride->code : kind ? kind->GetModelName() : nullptr;
    if (!actor)
        return false;
    // Made with the first character and kept for later ones, so a viewer that shows only items
    // never sets it up.
    if (!characters)
    {
        characters = std::make_unique<N3DCGESubSystem>(nullptr);
        characters->Init();
        characters->SetDataPath("NChar3D");
        characters->GetItemEffects().SetEffectIndex(&cltItemEffectManager::GetIndex());
    }
    part.handle = characters->CreateChar(actor, 0, false);
    if (N3DCGEChar* const character = characters->GetCharManager().FindChar(part.handle))
        character->distanceLod = false; // the world's camera says nothing of a window
    // Its place is in the view, not among the other characters of the system.
    part.object = characters->GetCharRootNode(part.handle);
    // The node is enough to go on. Dressing and a second framing wait in DressWhenLoaded until the
    // character's state says it is loaded.
    return part.object != nullptr;
}

NiPointer<NiAVObject> cltUIModelViewer::LoadModelFile(int32_t kind, int32_t modelId)
{
    std::u16string file;
    if (kind == kViewTree)
    {
        NiAVObject* const tree = GetDoodadLibrary() ? GetDoodadLibrary()->GetOriginModel(modelId) : nullptr;
        // A copy, because the library's original is shared and this one gets a place and scale of
        // its own.
        return tree ? NiCast<NiAVObject>(tree->Clone()) : nullptr;
    }
    // Both other name patterns put a 0 before a single digit, hence the range 1 to 9: cluster 3
    // reads CLUSTERGACHA03.nif. Anything else leaves the name empty and gives null.
    if (kind == kViewItem)
        file = ItemFile(modelId);
    else if ((kind == kViewCluster || kind == kViewElement) && modelId >= 1 && modelId <= 9)
        file = Format(kind == kViewCluster ? std::u16string_view(u"NChar3D\\Item\\ETC\\CLUSTERGACHA0%d.nif")
                                           : std::u16string_view(u"NChar3D\\Item\\ETC\\ELEMENT0%d.nif"),
            modelId);
    NiStream stream;
    return !file.empty() && stream.Load(file) ? stream.GetFirst<NiAVObject>() : nullptr;
}

bool cltUIModelViewer::MakeRenderer(Slot& slot)
{
    if (slot.rect.IsEmpty())
        return false;
    // A group keeps its renderer when one of its models is exchanged; the other kinds get a new
    // one built for their rectangle. Current() must already hold a part here.
    if (!slot.renderer || slot.kind != kViewGroup)
        slot.renderer = std::make_unique<ModelViewRenderer>(
            slot.node, Size{ slot.rect.Width(), slot.rect.Height() }, slot.Current()->fitScale);
    return true;
}

// Fills the rectangle with the model, and puts its middle there.
void cltUIModelViewer::Frame(Slot& slot)
{
    auto* part = slot.Current();
    Part* const mount = slot.Mount();
    // With a mount present the mount is moved, not the rider, while the fit is still stored on
    // both.
    const Part* const carrier = mount ? mount : part;
    const float width = float(slot.rect.Width()), height = float(slot.rect.Height());
    if (!part || !part->object || width < 1 || height < 1)
        return;
    const NiBound& bound = part->object->GetWorldBound();
    // This start value serves items and trees, and characters whose bounds cannot be told yet.
    NiPoint3 offset{ -bound.center.x, -bound.center.z, -bound.center.y };
    // The floor of 0.001 keeps the divisions at the end away from zero.
    float extentX = 2 * std::max(bound.radius, 0.001f), extentY = extentX, factor = 1;
    switch (slot.kind)
    {
        case kViewCharacter:
        case kViewGroup:
        {
            NiPoint3 upper, lower;
            if (characters->GetCharBounds(part->handle, upper, lower))
            {
                // Rider and mount are framed as one: heights 1 to 3 and 0 to 2 join to 0 to 3.
                if (NiPoint3 high, low; mount && characters->GetCharBounds(mount->handle, high, low))
                    for (float NiPoint3::*const axis : { &NiPoint3::x, &NiPoint3::y, &NiPoint3::z })
                    {
                        upper.*axis = std::max(upper.*axis, high.*axis);
                        lower.*axis = std::min(lower.*axis, low.*axis);
                    }
                extentX = std::max(std::abs(upper.x - lower.x), 0.001f);
                extentY = std::max(std::abs(upper.z - lower.z), 0.001f);
                // The bounds are told in the world, where the view may stand anywhere, in any size.
                const NiPoint3 middle =
                    slot.node->GetWorld().Inverse() * ((upper + lower) * 0.5f) - carrier->object->GetTranslate();
                offset = { -middle.x, -middle.y, 0 };
                // Needs a renderer, so the first call from SetModel skips it; the call after
                // dressing makes up for that.
                if (slot.renderer)
                    slot.renderer->PlaceRig({ 0, 0, middle.z * 0.5f });
            }
            if (const auto* kind = FindKindInfo(part->modelId))
            {
                // Each kind can shift its figure and change its size in the view, on top of the
                // measured fit.
                const auto& view = kind->GetViewPlacement();
                offset = offset + NiPoint3{ view.x, view.y, view.z };
                factor = view.scale;
            }
            break;
        }
        case kViewItem: factor = 1.5f; break;
        case kViewTree:
        {
            // Compares a tree's width with ten times the height of its centre. Radius 50 and
            // centre 20 give 100 / 200 = 0.5, so factor 1.4 and an offset of 25 more; centre 40
            // gives 0.25, so factor 1.05 and nothing added.
            const float slender = bound.center.z > 0 ? std::min(2 * bound.radius / (bound.center.z * 10), 0.6f) : 0.6f;
            factor = slender + (slender >= 0.3f ? 0.9f : 0.8f);
            offset.z += slender >= 0.3f ? slender * 50 : 0;
            break;
        }
        default: offset = {}; break;
    }
    carrier->object->SetTranslate(offset);
    // The larger extent decides. In a rectangle of 100 by 200, a model 4 wide and 2 high gets 100
    // / 4 = 25, one 2 wide and 4 high gets 200 / 4 = 50, each times the factor.
    const float fit = factor * (extentY < extentX ? width / extentX : height / extentY);
    part->fitScale = fit;
    if (mount)
        mount->fitScale = fit;
}

// --- Releasing -------------------------------------------------------------------------------------------------------

void cltUIModelViewer::RemovePart(Slot& slot, int32_t index)
{
    auto& part = slot.parts[size_t(index)];
    if (!part)
        return;
    if (slot.node)
        slot.node->SetAt(size_t(index), nullptr);
    // Parts that are not characters have no handle to give back.
    if (part->handle >= 0 && characters)
        characters->GetCharManager().RemoveChar(part->handle);
    // Read before the part is gone. The companion itself is not marked as paired, so the call
    // below goes one level deep only.
    const bool paired = part->isPaired;
    part.reset();
    if (paired)
        RemovePart(slot, index + kCompanionOffset);
}

// Removes the current model and, if others remain, makes the first of them current and answers
// true. Callers loop on that answer to empty a slot.
bool cltUIModelViewer::ReleaseSlot(int32_t number, CDUIDialog* dialog)
{
    auto* slot = Find(number);
    if (!slot)
        return false;
    RemovePart(*slot, slot->current);
    const auto left = std::find_if(slot->parts.begin(), slot->parts.end(), [](auto& part) { return part != nullptr; });
    changed = true;
    if (left != slot->parts.end())
    {
        slot->current = int32_t(left - slot->parts.begin());
        return true;
    }
    // Only nodes without a renderer are ever hung into a dialog by PlaceViewControl.
    if (dialog && !slot->renderer)
        dialog->Detach3DObject(slot->node);
    *slot = Slot();
    return false;
}

void cltUIModelViewer::ReleaseDialogSlots(CDUIDialog* dialog, bool once)
{
    // With once set, each slot of the dialog loses at most its current model; otherwise the loop
    // goes on until the slot is free.
    for (int32_t slot = 0; dialog && slot < kSlots; slot++)
        while (slots[size_t(slot)].kind && slots[size_t(slot)].dialogId == dialog->GetDialogId() &&
               ReleaseSlot(slot, dialog) && !once)
            ;
}

NiNode* cltUIModelViewer::PlaceViewControl(int32_t number, CDUIDialog* dialog, NiNode* previous, int32_t value)
{
    // The old node goes even if the new slot turns out to have nothing to place.
    if (dialog && previous)
        dialog->Detach3DObject(previous);
    auto* slot = Find(number);
    if (!dialog || !slot || slot->renderer || !slot->shown)
        return nullptr;
    dialog->Attach3DObject(slot->node);
    slot->userValue = value;
    const int32_t width = slot->rect.Width();
    // Items are placed at the right edge, others in the middle: left 10 and width 40 give 50 or
    // 30. Both stand on the lower edge.
    dialog->SetNodePosition(slot->node, slot->rect.left + (slot->kind == kViewItem ? width : width / 2),
        slot->rect.top + slot->rect.Height());
    // Gives the node its turn and scale at once, not only with the next Update.
    Animate(*slot, 0);
    return slot->node;
}

// --- Asking ----------------------------------------------------------------------------------------------------------

bool cltUIModelViewer::IsSlotInUse(int32_t number, int32_t kind) const
{
    const auto* slot = Find(number);
    // Kind 0 matches any kind.
    return slot && (!kind || slot->kind == kind) && slot->Current() && slot->Current()->modelId > 0;
}

int32_t cltUIModelViewer::GetModelKind(int32_t number) const
{
    const auto* slot = Find(number);
    return slot && slot->Current() ? slot->Current()->modelId : 0;
}

NiNode* cltUIModelViewer::GetViewNode(int32_t number) const
{
    const auto* slot = Find(number);
    return slot ? slot->node.Get() : nullptr;
}

// The slot must belong to this very dialog, so no dialog means false. The companion is compared
// only if a mount is there.
bool cltUIModelViewer::IsShowingModel(
    int32_t number, int32_t kind, CDUIDialog* dialog, int32_t modelId, int32_t companion) const
{
    const auto* slot = IsSlotInUse(number, kind) ? Find(number) : nullptr;
    if (!slot || !dialog || slot->dialogId != dialog->GetDialogId() || slot->Current()->modelId != modelId)
        return false;
    const auto* partner = slot->Mount();
    return !partner || partner->modelId == companion;
}

NiTexture* cltUIModelViewer::GetPicture(int32_t number) const
{
    const auto* slot = Find(number);
    // Slots that hang in a dialog have no picture of their own.
    return slot && slot->renderer ? slot->renderer->GetPicture() : nullptr;
}
