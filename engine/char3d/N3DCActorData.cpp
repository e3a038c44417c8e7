/*
 * Loads a character's model and sorts its exchangeable parts into a table by part, variant and
 * level of detail. Do_Load takes the parts found in the model itself, then lists the variant files
 * beside it; GetVariant reads such a file when its variant is first wanted. N3DCActorInstance
 * clones the stripped model for one character, and BindPartMeshes hangs copies of a variant's
 * meshes on a skeleton. The table grows after loading, so GetVariant and IsVariantToCome take the
 * object's lock.
 */
#include "engine/char3d/N3DCActorData.h"

#include "core/Utf.h"
#include "engine/audio/SceneSound.h"
#include "engine/char3d/N3DCManagerTemplate.h"
#include "engine/render/ModelLoading.h"
#include "platform/File.h"
#include "platform/Paths.h"
#include "scenegraph/NiMesh.h"
#include "scenegraph/NiSkinningMeshModifier.h"
#include "scenegraph/NiSwitchNode.h"

#include <algorithm>
#include <cstdlib>
#include <set>

static std::string Lower(std::string_view text)
{
    std::string lower(text);
    for (char& c : lower)
        c = c >= 'A' && c <= 'Z' ? char(c + 32) : c;
    return lower;
}

bool N3DCActorData::HasPart(std::string_view part, std::string_view variant) const
{
    const auto found = parts.find(Lower(part));
    return found != parts.end() && (variant.empty() || found->second.contains(Lower(variant)));
}

N3DCActorData::Variant N3DCActorData::GetVariant(std::string_view partName, std::string_view variantName)
{
    const std::lock_guard guard(GetLock());
    const std::string part = Lower(partName), variant = Lower(variantName);
    const auto found = parts.find(part);
    if (found == parts.end() || !found->second.contains(variant))
        return {};
    // An empty first level means that no meshes have been read for it. The file name is built
    // again from the keys, as "Hero_hair_02.nif", and reading it fills the entries named by the
    // switches inside. If that fails, the entry stays empty and the next call tries again.
    if (!found->second[variant][0])
        ReadVariantFile(basePath + '_' + part + '_' + variant + ".nif");
    return found->second[variant];
}

bool N3DCActorData::IsVariantToCome(std::string_view partName, std::string_view variantName)
{
    const std::string part = Lower(partName), variant = Lower(variantName);
    const std::lock_guard guard(GetLock());
    const auto found = parts.find(part);
    const auto known = found == parts.end() ? Variants::iterator() : found->second.find(variant);
    return found != parts.end() && known != found->second.end() && !known->second[0] &&
           platform::IsFileToCome(ToUtf16(basePath + '_' + part + '_' + variant + ".nif"), true);
}

bool N3DCActorData::IsSequenceToCome(int32_t id, bool isWanted) const
{
    const NiActorDescription::Sequence* const sequence = actor->GetDescription().Find(id);
    return sequence && platform::IsFileToCome(
                           ToUtf16(basePath.substr(0, basePath.find_last_of('\\') + 1) + sequence->file), isWanted);
}

// Bodies and clothes are only drawn and picked. Rigid parts may become decals, which read all of them.
static void ForgetSkinLooks(NiAVObject* model)
{
    NiForEach(model,
        [](NiAVObject& part)
        {
            if (auto* mesh = NiCast<NiMesh>(&part); mesh && mesh->GetSkin())
                mesh->ForgetLooks();
        });
}

LoadState N3DCActorData::Do_Load(const char* path)
{
    actor = LoadActorManager((std::string(path) + ".kfm").c_str());
    if (!actor || !NiCast<NiNode>(actor->GetRoot()))
        return kLoadFailed;
    soundPath = std::string(path) + ".ac";
    ForgetSkinLooks(actor->GetRoot());
    // A model that lies in another's folder takes that one's parts.
    const std::string_view file(path);
    const std::string_view folder = file.substr(0, file.find_last_of("\\/"));
    // "Char\Hero\Young" gives the folder "Char\Hero" and the base path "Char\Hero\Hero".
    basePath = std::string(folder) + '\\' + std::string(folder.substr(folder.find_last_of("\\/") + 1));
    // Here, not in the frame that first plays them; but nobody waits for files that are still on their way.
    for (const NiActorDescription::Sequence& sequence : actor->GetDescription().sequences)
        if (!IsSequenceToCome(sequence.id, false))
            actor->LoadSequence(sequence.id);
    // The model's own parts go in before the files are listed: outside dress files, a listed name
    // then finds its entry and leaves the meshes in it alone.
    TakeParts(actor->GetRoot(), false, 0, true);
    ListVariantFiles();
    return kLoaded;
}

void N3DCActorData::ListVariantFiles()
{
    const std::string folder = basePath.substr(0, basePath.find_last_of('\\')),
                      model = basePath.substr(folder.size() + 1);
    std::set<std::string> files;
    for (const platform::FolderEntry& entry : platform::ListFolder(ToUtf16(folder)))
        files.insert(Lower(ToUtf8(entry.name)));
    for (const std::u16string& file : platform::ListFilesToCome(ToUtf16(folder)))
        files.insert(Lower(ToUtf8(file)));
    for (const std::string& file : files)
    {
        // "Hero_HAIR_02.nif": the part lies between the first two marks.
        if (!file.starts_with(Lower(model) + '_') || !file.ends_with(".nif"))
            continue;
        const std::string name = file.substr(0, file.size() - 4);
        // "hero_hair_02" has its marks at 4 and 9, which gives the part "hair" and the variant
        // "02".
        const size_t first = name.find('_'), second = name.find('_', first + 1);
        if (second == std::string::npos)
            continue;
        const std::string part = name.substr(first + 1, second - first - 1);
        // A dress file is read at once, and the switches inside it name its parts and variants;
        // the file name adds no entry.
        if (part == "dress")
            ReadVariantFile(folder + '\\' + file);
        else if (!part.empty())
            parts[part][name.substr(second + 1)]; // known, and read when it is wanted
    }
}

bool N3DCActorData::ReadVariantFile(const std::string& path)
{
    const NiPointer<NiAVObject> model = LoadNif(path.c_str());
    if (!NiCast<NiNode>(model))
        return false;
    ForgetSkinLooks(model);
    TakeParts(model, false, 0, false);
    return true;
}

// Meshes below the node take over the transforms on the way to them.
static void Flatten(NiNode& node, const NiTransform& above)
{
    for (size_t i = 0; i < node.GetChildCount(); i++)
        if (NiAVObject* child = node.GetAt(i))
        {
            // BindPartMeshes copies meshes without the nodes above them, so each mesh must hold
            // the whole way down in its own transform.
            const NiTransform place = above * child->GetLocal();
            if (NiNode* inner = NiCast<NiNode>(child))
                Flatten(*inner, place);
            else
            {
                child->SetLocal(place);
                child->SetScale(place.scale); // mirrored on the way, it would be inside out
            }
        }
}

// A part is a switch whose children are its variants. They leave it for the table, so that a character carries only
// those it shows.
void N3DCActorData::TakeParts(NiAVObject* object, bool inSwitch, int32_t level, bool keepActive)
{
    // A missing child is skipped, and so is a whole branch whose name holds "bip01" in any case,
    // which keeps the skeleton in the model.
    auto* node = NiCast<NiNode>(object);
    if (!object || (node && Lower(node->GetName().View()).find("bip01") != std::string::npos))
        return;
    if (!inSwitch)
    {
        if (!node)
            return;
        const std::string_view name = node->GetName().View();
        // "LODROOT" is walked as a plain node even when it is a switch.
        const bool isPart = NiCast<NiSwitchNode>(node) && !name.empty() && name != "LODROOT";
        // "LOD1" sets level 1 for what lies below it; without a number after the third letter the
        // level is 0.
        if (!isPart && name.find("LOD") != name.npos)
            level = std::atoi(std::string(name.substr(std::min<size_t>(3, name.size()))).c_str());
        for (size_t i = 0; i < node->GetChildCount(); i++)
            TakeParts(node->GetAt(i), isPart, level, keepActive);
        return;
    }

    // Holds the variant through DetachChild, also when its level is out of range and the table
    // does not take it.
    const NiPointer<NiAVObject> variant = object;
    // The cast holds because inSwitch is set only for direct children of a NiSwitchNode.
    auto* choice = static_cast<NiSwitchNode*>(object->GetParent());
    if (node)
        Flatten(*node, node->GetLocal());
    if (level >= 0 && size_t(level) < kLevels)
        parts[Lower(choice->GetName().View())][Lower(object->GetName().View())][size_t(level)] = variant;
    NiForEach(object,
        [](NiAVObject& part)
        {
            if (auto* mesh = NiCast<NiMesh>(&part); mesh && mesh->GetSkin())
                mesh->GetSkin()->ClearBones(); // they are found by name again
        });
    // Both must be read while the child is still attached.
    const bool isActive = choice->GetActiveChild() == object;
    const int32_t index = choice->GetIndex();
    choice->DetachChild(object);
    if (!keepActive || !isActive)
        return;
    // The table keeps the original meshes. Copies of them go into a new node of the same name in
    // the old slot, so the model still shows what it showed.
    const NiPointer<NiNode> shown = new NiNode;
    shown->SetName(object->GetName());
    choice->SetAt(size_t(index), shown);
    choice->SetIndex(index);
    BindPartMeshes(*shown, actor->GetRoot(), object);
}

void BindPartMeshes(NiNode& target, NiAVObject* skeleton, NiAVObject* source)
{
    NiForEach(source,
        [&](NiAVObject& object)
        {
            const auto* original = NiCast<NiMesh>(&object);
            if (!original)
                return;
            // The source stays unbound and whole, so it can serve any number of targets.
            const NiPointer<NiMesh> mesh = NiClone(original);
            if (mesh->GetSkin())
                mesh->GetSkin()->BindBones(skeleton);
            target.AttachChild(mesh);
        });
    target.UpdateProperties();
    target.UpdateEffects();
}

LoadState N3DCActorInstance::Do_Load(const char*)
{
    if (!data->IsLoaded())
        return kLoadFailed;
    const std::lock_guard guard(data->GetLock());
    actor = NiClone(data->GetActor());
    AttachSoundNifToEffect(data->soundPath.c_str(), actor);
    return kLoaded;
}

float N3DCActorInstance::GetRate(int32_t id)
{
    // The first answer is kept because SetTargetAnimation overwrites the frequency. With 1.5 in
    // the file and a factor of 2, each call sets 3; reading it again would give 6 the second time.
    const auto known = rates.find(id);
    if (known != rates.end())
        return known->second;
    const NiSequenceData* sequence = actor->GetSequence(id);
    return rates[id] = sequence ? sequence->GetFrequency() : 1;
}

bool N3DCActorInstance::SetTargetAnimation(int32_t id, float factor)
{
    // Passes the file as wanted and changes nothing while it is on its way, so the caller can ask
    // again.
    if (data->IsSequenceToCome(id, true))
        return false;
    const float rate = GetRate(id) * factor;
    if (NiSequenceData* sequence = actor->GetSequence(id))
        sequence->SetFrequency(rate);
    return actor->SetTargetAnimation(id);
}
