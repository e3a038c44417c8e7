// What hangs on a character: exchanged parts, textures, items and effects.
#include "engine/render/Materials.h"
#include "engine/world/N3DCChar.h"
#include "engine/world/N3DCCharManager.h"
#include "scenegraph/NiBooleanExtraData.h"
#include "scenegraph/NiForEachController.h"
#include "scenegraph/NiMesh.h"

#include <algorithm>

// --- Parts and textures ----------------------------------------------------------------------------------------------

N3DCChar::Painted::Painted(N3DCTexturingData* texturing, std::span<NiAVObject* const> roots) : data(texturing)
{
    for (NiAVObject* root : roots)
    {
        NiForEach(root,
            [&](NiAVObject& object)
            {
                if (auto* mesh = NiCast<NiMesh>(&object))
                {
                    // A mesh without a texturing property is noted with null, so that Restore
                    // detaches the new one instead of leaving it.
                    before.emplace_back(mesh, mesh->GetProperty(NiPropertyKind::Texturing));
                    mesh->AttachProperty(data->GetProperty());
                }
            });
        root->UpdateProperties();
    }
}

N3DCChar::Painted& N3DCChar::Painted::operator=(Painted&& other) noexcept
{
    // Without this the meshes painted so far would keep their foreign textures, as the list that
    // knows their own is overwritten next.
    Restore();
    data = std::move(other.data);
    before = std::move(other.before);
    other.before.clear();
    return *this;
}

void N3DCChar::Painted::Restore()
{
    for (const auto& [mesh, property] : before)
    {
        if (property)
            mesh->AttachProperty(property);
        else
            mesh->DetachProperty(NiPropertyKind::Texturing);
        mesh->UpdateProperties();
    }
    before.clear();
}

void N3DCChar::ApplyPartTexture(N3DCTexturingData* texturing, const char* part)
{
    // The old painting is undone first, so that the new one notes the meshes' own textures and not
    // the former paint; emplace would also leave an existing entry as it is. With null or unloaded
    // texturing only this removal happens.
    RemovePartTexture(part);
    if (!texturing || !texturing->IsLoaded())
        return;
    std::vector<NiAVObject*> found;
    // Each level of detail may have its own part of this name; all that are found are painted,
    // whichever level shows at present.
    for (NiNode* level : lodNodes)
        if (NiAVObject* object = level ? level->GetObjectByName(part) : nullptr)
            found.push_back(object);
    partTextures.emplace(part, Painted(texturing, found));
}

void N3DCChar::ApplyNodeTexture(N3DCTexturingData* texturing, const char* name)
{
    RemoveNodeTexture(name);
    NiAVObject* node = FindNode(name);
    if (texturing && texturing->IsLoaded() && node)
        nodeTextures.emplace(name, Painted(texturing, { &node, 1 }));
}

void N3DCChar::ChangePartModel(const char* part, const char* variantName)
{
    N3DCActorData* data = GetActorData();
    if (!actor || !data)
        return;
    const N3DCActorData::Variant variant = data->GetVariant(part, variantName);
    if (!variant[0] && !variant[1])
        return;
    // Holds the texturing data past the removal below; it is put on again once the new meshes are
    // in place.
    NiPointer<N3DCTexturingData> texturing;
    if (const auto painted = partTextures.find(part); painted != partTextures.end())
        texturing = painted->second.GetData();
    RemovePartTexture(part);

    for (size_t level = 0; level < lodNodes.size(); level++)
    {
        auto* choice = lodNodes[level] ? NiCast<NiSwitchNode>(lodNodes[level]->GetObjectByName(part)) : nullptr;
        if (!choice || choice->GetIndex() < 0)
            continue;
        // The switch keeps its index while all its former choices go: with index 2, the new node
        // is set at 2 and shown there. A part that shows nothing, with an index below 0, was
        // passed over above.
        const int32_t index = choice->GetIndex();
        choice->DetachAllChildren();
        const NiPointer<NiNode> shown = new NiNode;
        shown->SetName(variantName);
        choice->SetAt(size_t(index), shown);
        choice->SetIndex(index);
        // Levels of the model beyond the last that a variant can have use that last one; where the
        // variant has nothing for a level, its level 0 is taken.
        const size_t kept = std::min(level, N3DCActorData::kLevels - 1);
        BindPartMeshes(*shown, actor->GetModel(), variant[kept] ? variant[kept] : variant[0]);
        OnNodeAttached(shown);
    }
    ApplyPartTexture(texturing, part);
}

// --- Items -----------------------------------------------------------------------------------------------------------

N3DCItemInstance* N3DCChar::FindItem(const char* node) const
{
    const auto found = items.find(node);
    return found == items.end() ? nullptr : found->second.Get();
}

void N3DCChar::AttachItem(N3DCItemData* data, const char* node, const char* itemNode)
{
    if (!data || (FindItem(node) && &FindItem(node)->GetData() == data))
        return;
    // The preset knows how things are held there, and where their second piece goes.
    std::string itemNodes[2] = { itemNode ? itemNode : "" }, charNodes[2] = { node };
    // The first loaded preset item at this node overrides the itemNode passed in. Without a second
    // node charNodes[1] stays empty, and HangItem passes over that piece.
    if (preset)
        for (const N3DCPresetData::Item& known : preset->items)
            if (known.data && known.data.Get()->IsLoaded() && known.charNode == node)
            {
                itemNodes[0] = known.itemNode;
                if (!known.itemNode2.empty() && !known.charNode2.empty())
                {
                    itemNodes[1] = known.itemNode2;
                    charNodes[1] = known.charNode2;
                }
                break;
            }
    DetachItem(node);
    const NiPointer<N3DCItemInstance> item = data->CreateInstance();
    if (!item)
        return;
    for (size_t piece = 0; piece < N3DCItemData::kPieces; piece++)
        HangItem(*item, piece, itemNodes[piece], charNodes[piece]);
    items[node] = item;
    // Scales outlive their items: one set earlier for this node, even before it held anything,
    // applies to the new item too.
    if (!itemScales.contains(node))
        itemScales[node] = 1;
    SetItemScale(node, itemScales.find(node)->second);
}

void N3DCChar::HangItem(N3DCItemInstance& item, size_t piece, const std::string& itemNode, const std::string& charNode)
{
    NiAVObject* model = item.GetModel(piece);
    auto* holder = charNode.empty() ? nullptr : NiCast<NiNode>(FindNode(charNode.c_str()));
    if (!model || !holder)
        return;
    NiMesh* first = nullptr;
    NiForEach(model,
        [&](NiAVObject& object)
        {
            if (auto* mesh = NiCast<NiMesh>(&object))
            {
                mesh->AddExtraData(GetMaterialNames().attachedItem, new NiBooleanExtraData(true));
                first = first ? first : mesh;
            }
        });
    // Brings the grip to the model's origin and undoes its turn, so that the item is held by it: a
    // first mesh at z = 5 with the grip at z = 3 goes to z = 2. The transpose is the inverse of a
    // rotation. The shift is relative, so a piece must be hung only once per instance.
    if (const NiAVObject* grip = model->GetObjectByName(itemNode.c_str()))
    {
        if (first)
            first->SetTranslate(first->GetTranslate() - grip->GetTranslate());
        model->SetRotate(grip->GetRotate().Transpose());
    }
    NiForEachController(model,
        [&](NiTimeController& controller)
        {
            controller.SetFrequency(manager.GetAnimationRate());
            controller.Start();
        });
    holder->AttachChild(model, true);
    OnNodeAttached(model);
}

void N3DCChar::DetachItem(const char* node)
{
    RemoveNodeTexture(node);
    const auto found = items.find(node);
    if (found == items.end())
        return;
    for (size_t piece = 0; piece < N3DCItemData::kPieces; piece++)
        if (NiAVObject* model = found->second->GetModel(piece); model && model->GetParent())
            model->GetParent()->DetachChild(model);
    items.erase(found);
    // What shone on it must not keep the next one's glow away.
    const auto hangs = [this](const NiPointer<NModelBirthAndDeath>& model)
    {
        // A detached item's chain of parents ends before transformNode, so what sits on it no
        // longer counts as hanging.
        const NiAVObject* above = model->GetParent();
        while (above && above != transformNode.Get())
            above = above->GetParent();
        return above != nullptr;
    };
    // An effect goes only when none of its models hangs on the character any more; with one of
    // three still in place it stays. One that never had models is kept too.
    std::erase_if(effects, [&](const auto& effect)
        { return !effect.second.models.empty() && std::ranges::none_of(effect.second.models, hangs); });
}

void N3DCChar::SetItemScale(const char* node, float scale)
{
    // The model inherits the character's scale, so that is divided out: scale 1 on a character of
    // scale 2 with factor 1 gives 0.5. The floor of 0.001 avoids division by zero. A changed scale
    // factor reaches an item only with the next call here.
    itemScales[node] = scale;
    if (const N3DCItemInstance* item = FindItem(node))
        for (size_t piece = 0; piece < N3DCItemData::kPieces; piece++)
            if (NiAVObject* model = item->GetModel(piece))
                model->SetScale(scale / std::max(transformNode->GetScale(), 0.001f) * itemScaleFactor);
}

// --- Effects ---------------------------------------------------------------------------------------------------------

// Where an effect that sits on meshes goes. One that is there already brings such places, too: they are not meant.
static void CollectPlaces(NiAVObject* object, std::vector<NiNode*>& places)
{
    auto* node = NiCast<NiNode>(object);
    if (node && node->GetName() == "EV")
        return places.push_back(node);
    for (size_t i = 0; node && i < node->GetChildCount(); i++)
        CollectPlaces(node->GetAt(i), places);
}

bool N3DCChar::AttachEffect(N3DCEffectData* data, const char* nodeName, const char* key, int32_t cycles, float size)
{
    // The former effect under this key goes even if the new one then fails.
    DetachEffect(key);
    auto* node = NiCast<NiNode>(FindNode(nodeName));
    if (!data || !node)
        return false;

    Effect effect;
    const auto start = [&](const NiPointer<NModelBirthAndDeath>& model)
    {
        model->SetSpeed(manager.GetAnimationRate());
        model->SetScale(model->GetScale() * size);
        OnNodeAttached(model);
        effect.models.push_back(model);
        return model->Start(cycles);
    };
    bool good = true;
    if (data->GetKind() == N3DCEffectData::Kind::OnMeshes)
    {
        std::vector<NiNode*> places;
        // All places are gathered before the first model is spawned, since attaching models
        // changes the tree being walked.
        CollectPlaces(node, places);
        for (NiNode* place : places)
            if (const NiPointer<NModelBirthAndDeath> model = data->Spawn(); model && AttachAtMeshAnchor(*model, *place))
                start(model);
    }
    else if (const NiPointer<NModelBirthAndDeath> model = data->Spawn())
    {
        node->AttachChild(model, true);
        good = start(model);
    }
    else
        good = false;
    // Stored even when no place was found, so HasEffect answers true for the key until
    // DetachEffect is called.
    effects.insert_or_assign(key, std::move(effect));
    return good;
}

void N3DCChar::DetachEffect(const char* key, bool endsCycle)
{
    const auto found = effects.find(key);
    if (found == effects.end())
        return;
    // HasEffect is false as soon as the entry is erased, while a model told to end its cycle may
    // still be finishing it in the scene.
    for (const auto& model : found->second.models)
        model->Die(endsCycle);
    effects.erase(found);
}
