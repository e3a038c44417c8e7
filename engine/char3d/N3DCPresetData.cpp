/*
 * Turns a preset's XML into the lists from which a character is built. Do_Load first describes the
 * expected elements as a tree of handlers, then reads the file through it, and the handlers fill
 * the fields. The actor is the hinge: most of the appearance, the sequences and the scripts are
 * dropped while no model has been found, and without one the load fails. Two fields carry state
 * from one element to the next while reading: lastMaterial, and currentSequence for what lies
 * inside a sequence. Once loaded, the const methods choose following sequences and colour a model.
 */
#include "engine/char3d/N3DCPresetData.h"

#include "core/Log.h"
#include "core/Random.h"
#include "core/Utf.h"
#include "engine/scene/NXMLElement.h"
#include "scenegraph/NiMaterialProperty.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>

static std::string Text(const char* value, const char* missing = "") { return value ? value : missing; }

// Text that does not begin with a number leaves the value as it was, so the defaults of the fields
// hold.
static void ReadNumber(const NiDOMTool& xml, float& out)
{
    const std::string text = Text(xml.GetText());
    char* end = nullptr;
    const float value = std::strtof(text.c_str(), &end);
    if (end != text.c_str())
        out = value;
}

// Takes "(255, 128, 0)" as well as "255 128 0" and gives 1, 0.502, 0. Only the low eight bits
// count, so 256 becomes 0. With fewer than three numbers, or no text, the colour stays as it was,
// and materials rely on that to inherit.
static void ReadColour(const char* text, NiColor& out)
{
    float parts[3];
    std::string numbers = Text(text);
    std::replace_if(
        numbers.begin(), numbers.end(), [](char c) { return c == '(' || c == ',' || c == ')'; }, ' ');
    if (std::sscanf(numbers.c_str(), "%f %f %f", &parts[0], &parts[1], &parts[2]) == 3)
        out = { float(int32_t(parts[0]) & 255) / 255, float(int32_t(parts[1]) & 255) / 255,
            float(int32_t(parts[2]) & 255) / 255 };
}

int32_t N3DCPresetData::FindSequence(const char* sequence) const
{
    if (!sequence || !actor || !actor->IsLoaded())
        return NiActorManager::kNoSequence;
    // The actor's own answer stands only if no name in the description matches without regard to
    // case.
    int32_t id = actor->GetActor()->FindSequence(sequence);
    for (const NiActorDescription::Sequence& known : actor->GetActor()->GetDescription().sequences)
        if (known.name.EqualsNoCase(sequence))
            id = known.id; // the last of several
    return id;
}

// Elements that need the model count only after it.
void N3DCPresetData::DescribeAppearance(NXMLElementComposited& appearance)
{
    // A model that is not found leaves the earlier actor and modelName in place. "Model" names
    // both folder and file, while "ChangeModel" takes another file from the folder named like the
    // present model: after "Guard", a change to "Guard2" asks for Guard2 in folder Guard.
    const auto useModel = [this](const std::string& folder, const std::string& model)
    {
        N3DCUse<N3DCActorData> found = GetCharacterData().UseActor(folder, model, kLoadNow);
        if (!found)
            return LogError("캐릭터 모델 [ %s ] 이(가) 없습니다.", folder == model ? model : folder + '/' + model);
        actor = std::move(found);
        modelName = model;
    };
    // The handlers run long after this method has returned, so they must hold useModel by value; a
    // reference to it would dangle.
    appearance.AddValue("Model", [=](const NiDOMTool& xml) { useModel(Text(xml.GetText()), Text(xml.GetText())); });
    appearance.AddValue("ChangeModel", [=, this](const NiDOMTool& xml) { useModel(modelName, Text(xml.GetText())); });

    const auto addWithModel = [&](const char* element, auto read)
    {
        appearance.AddValue(element,
            [=, this](const NiDOMTool& xml)
            {
                // Tested when the element is read, not when it is described, since no actor exists
                // yet at that point.
                if (actor)
                    read(xml);
            });
    };
    addWithModel("Scale", [this](const NiDOMTool& xml) { ReadNumber(xml, scale); });
    addWithModel("ItemScale", [this](const NiDOMTool& xml) { ReadNumber(xml, itemScale); });
    addWithModel("CullingDistanceScale", [this](const NiDOMTool& xml) { ReadNumber(xml, cullingDistanceScale); });
    addWithModel("Skin", [this](const NiDOMTool& xml) { skin = Text(xml.GetText()); });
    addWithModel("Part",
        [this](const NiDOMTool& xml)
        {
            Part part{ Text(xml.GetAttribute("Code")), Text(xml.GetAttribute("Target")),
                Text(xml.GetAttribute("Texture")), Text(xml.GetAttribute("Color")), {} };
            if (!part.texture.empty())
                part.texturing = GetCharacterData().UseTexture(part.texture, kLoadNow);
            parts.push_back(std::move(part));
        });
    appearance.AddValue("Item",
        [this](const NiDOMTool& xml)
        {
            if (!actor)
                return LogError("preset 로드시에 모델로드 실패! PresetData:[%s]", name);
            Item item;
            item.charNode = Text(xml.GetAttribute("CharNode"));
            // The default serves only a missing attribute; one that is there but empty stays
            // empty.
            item.itemNode = Text(xml.GetAttribute("ItemNode"), "DEFAULT");
            item.charNode2 = Text(xml.GetAttribute("CharNode2"));
            item.itemNode2 = Text(xml.GetAttribute("ItemNode2"));
            item.model = Text(xml.GetAttribute("Model"));
            item.texture = Text(xml.GetAttribute("Texture"));
            item.colour = Text(xml.GetAttribute("Color"));
            item.scale = ReadXmlFloat(xml.GetAttribute("Scale"), 1);
            if (!item.model.empty())
                item.data = GetCharacterData().UseItem(item.model, kLoadNow);
            // A texture without a model has nothing to go on, so it is not loaded, though its name
            // is kept.
            if (!item.model.empty() && !item.texture.empty())
                item.texturing = GetCharacterData().UseTexture(item.texture, kLoadNow);
            items.push_back(std::move(item));
        });
    appearance.AddValue("Material",
        [this](const NiDOMTool& xml)
        {
            // Colours that are not given come from the material before. After Body with a red
            // ambient, a Head that gives only a green diffuse gets red ambient and green diffuse.
            // An element without a target adds the last material once more and reads no colours.
            if (const char* target = xml.GetAttribute("Target"))
            {
                lastMaterial.target = target;
                ReadColour(xml.GetAttribute("Ambient"), lastMaterial.ambient);
                ReadColour(xml.GetAttribute("Diffuse"), lastMaterial.diffuse);
                ReadColour(xml.GetAttribute("Specular"), lastMaterial.specular);
                ReadColour(xml.GetAttribute("Emissive"), lastMaterial.emissive);
            }
            materials.push_back(lastMaterial);
        });
}

void N3DCPresetData::DescribeAnimation(NXMLElementComposited& animation)
{
    struct SequenceElement : NXMLElementComposited
    {
        explicit SequenceElement(N3DCPresetData& preset) : preset(preset) {}
        void Read(NiDOMTool& xml) override
        {
            if (!preset.actor)
                return;
            // Must be set before the children are read, because their handlers file what they find
            // under this id. With an unknown sequence the return below skips the children too, so
            // nothing lands under kNoSequence.
            preset.currentSequence = preset.FindSequence(xml.GetAttribute("Name"));
            if (preset.currentSequence == NiActorManager::kNoSequence)
                return;
            preset.sequences.push_back({ preset.currentSequence, ReadXmlFloat(xml.GetAttribute("PlayRate"), 1),
                ReadXmlFloat(xml.GetAttribute("Frequency"), 1) });
            NXMLElementComposited::Read(xml);
        }
        N3DCPresetData& preset;
    };
    auto element = std::make_unique<SequenceElement>(*this);
    element->AddValue("RandNextSequence",
        [this](const NiDOMTool& xml)
        {
            const int32_t next = FindSequence(xml.GetAttribute("Name"));
            // A follower without a rate is left out, as is one that the actor does not know.
            if (next != NiActorManager::kNoSequence && xml.GetAttribute("Rate"))
                nextSequences[currentSequence].push_back({ next, ReadXmlFloat(xml.GetAttribute("Rate"), 0) });
        });
    NXMLElementComposited& events = element->AddGroup("Scripts");
    for (const char* event : { "OnAnimActivated", "OnAnimDeactivated", "OnTextKeyEvent", "OnEndOfSequence" })
        events.AddValue(event,
            [this, event](const NiDOMTool& xml)
            {
                // The key joins event, sequence id and, if given, text key:
                // "OnTextKeyEvent:100033:hit". Whoever runs the event must build the same text.
                std::string key = Format("%s:%d", event, currentSequence);
                if (const char* text = xml.GetAttribute("Key"))
                    key += std::string(":") + text;
                if (xml.GetText())
                    script.SetEvent(key, xml.GetText());
            });
    // The element changes owner but not its place in memory, so the handlers added to it above
    // stay good.
    animation.AddChild("Sequence", std::move(element));
}

LoadState N3DCPresetData::Do_Load(const char* path)
{
    NiDOMTool file;
    if (!file.Load(ToUtf16(std::string(path) + ".xml")) || !file.EnterFirstChild())
        return kLoadFailed;

    NXMLElementComposited root;
    root.AddValue("Version", [this](const NiDOMTool& xml) { version = Text(xml.GetText()); });
    // This is the preset's own field, which hides the private name in N3DCObject. The key under
    // which the manager holds the object does not change.
    root.AddValue("Name", [this](const NiDOMTool& xml) { name = Text(xml.GetText()); });
    // Loaded at once, because AttachEffect in the scripts only looks for an effect and does not
    // wait for a file.
    root.AddGroup("Preload").AddValue("Effect", [this](const NiDOMTool& xml)
        { preloadedEffects.push_back(GetCharacterData().UseEffect(Text(xml.GetText()), kLoadNow)); });
    DescribeAppearance(root.AddGroup("Appearance"));
    DescribeAnimation(root.AddGroup("Animation"));
    NXMLElementComposited& events = root.AddGroup("Scripts");
    for (const char* event : { "OnCreated", "OnDestroyed" })
        events.AddValue(event,
            [this, event](const NiDOMTool& xml)
            {
                if (actor && xml.GetText())
                    script.SetEvent(event, xml.GetText());
            });
    root.Read(file);
    // Missing items, textures or effects do not make the load fail; only the actor counts.
    return actor && actor->GetLoadState() != kLoadFailed ? kLoaded : kLoadFailed;
}

// Reads the name without loading any model. The string is written only if the element is there, so
// it should come in empty.
bool N3DCPresetData::ReadModelName(const char* path, std::string& model)
{
    NiDOMTool file;
    if (!file.Load(ToUtf16(path)) || !file.EnterFirstChild())
        return false;
    NXMLElementComposited root;
    root.AddGroup("Appearance").AddValue("Model", [&](const NiDOMTool& xml) { model = Text(xml.GetText()); });
    root.Read(file);
    return true;
}

int32_t N3DCPresetData::PickNextSequence(int32_t ended) const
{
    const auto choices = nextSequences.find(ended);
    if (choices == nextSequences.end())
        return NiActorManager::kNoSequence;
    // Each rate takes its slice of the range in turn. With rates 0.3 and 0.5, a chance of 0.6
    // passes the first, leaves 0.3 and picks the second. A chance of 0.9 leaves 0.6, then 0.1, and
    // nothing follows.
    float chance = float(Random()) / 32767;
    for (const NextSequence& next : choices->second)
    {
        if (next.rate >= chance)
            return next.id;
        chance -= next.rate;
    }
    return NiActorManager::kNoSequence;
}

void N3DCPresetData::ApplyMaterials(NiAVObject* model) const
{
    const auto lower = [](std::string_view text)
    {
        std::string result(text);
        std::transform(result.begin(), result.end(), result.begin(),
            [](char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; });
        return result;
    };
    NiForEach(model,
        [&](NiAVObject& object)
        {
            auto* property = object.GetProperty<NiMaterialProperty>();
            // The target may be any part of the object's name in any case: "body" fits
            // "Guard_Body01". No break at a match, so of several that fit the last one wins, with
            // all four colours.
            for (const Material& material : materials)
                if (property && !material.target.empty() &&
                    lower(object.GetName().View()).find(lower(material.target)) != std::string::npos)
                {
                    property->SetAmbient(material.ambient);
                    property->SetDiffuse(material.diffuse);
                    property->SetSpecular(material.specular);
                    property->SetEmissive(material.emissive);
                }
        });
}
