/*
 * Loads object definitions from XML and owns the objects made from them. Load fills the
 * definitions table, reading bindings, their objects and their subsets with one shared file
 * cursor; Create then looks up a definition by ID and builds an object from it, so Load has to
 * come first. The objects live in one owning list, on which the destroy, find and update calls
 * work. Mouse input keeps the held buttons between calls, so that a press and its later release
 * can be told as a click to the target's behavior.
 */
#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "engine/scene/NDoodadLibrary.h"
#include "engine/world/NObject.h"
#include "platform/Prompt.h"
#include "scenegraph/NiDOMTool.h"
#include "scenegraph/NiFixedString.h"

#include <algorithm>
#include <cstdlib>

using namespace OBJSYS;

NObjectManager& OBJSYS::GetObjectManager()
{
    // Built on the first call and shared by all later ones.
    static NObjectManager manager;
    return manager;
}

// --- Kinds -----------------------------------------------------------------------------------------------------------

static std::string ReadText(const NiDOMTool& file, const char* attribute)
{
    const char* text = file.GetAttribute(attribute);
    return text ? text : "";
}

// "a.nif; b.nif". An empty entry counts too: by chance nothing is shown there.
static void AddFiles(ObjectState& state, const std::string& key, std::string_view text)
{
    if (key.find('_') != std::string::npos)
    {
        platform::ShowPrompt(u"OBJSYS::Load(ObjectDefines.XML)",
            Format(u"키값에는 '_' 문자가 포함될 수 없습니다.\n\nKey=\"%s\", File=\"%s\"", key, text));
        return;
    }
    // Files are appended, so entries of one state that have the same key add up to one list.
    std::vector<std::string>& files = state.effects[key];
    for (;;)
    {
        const size_t end = text.find(';');
        std::string_view file = text.substr(0, end);
        // Trims spaces at both ends. For a blank entry find_first_not_of gives npos, which min
        // cuts down to the size; find_last_not_of then gives npos too, and npos + 1 wraps to 0, so
        // an empty name is stored.
        file.remove_prefix(std::min(file.find_first_not_of(' '), file.size()));
        files.emplace_back(file.substr(0, file.find_last_not_of(' ') + 1));
        if (end == text.npos)
            return;
        text.remove_prefix(end + 1);
    }
}

static ObjectState ReadState(NiDOMTool& file, const ObjectDefinition& definition)
{
    ObjectState state;
    state.name = ReadText(file, "State");
    state.doodad = std::atoi(ReadText(file, "Doodad").c_str());
    // A missing or non-numeric attribute also ends up as 0. It only brings up the prompt; the
    // state is kept.
    if (state.doodad == 0)
        platform::ShowPrompt(u"경고",
            Format(
                u"ObjectDefines.xml 에 doodad정보가 빈칸입니다. 값을 넣어주세요.\n\n[위치]\nObject ID=%d  HoriSize=%d  VertSize=%d  State=%s",
                definition.id, definition.width, definition.height, state.name));
    if (file.GetAttribute("Effect"))
        AddFiles(state, "", file.GetAttribute("Effect"));
    const NiFixedString autoPlay(ReadText(file, "AutoPlay"));
    state.autoPlay = !autoPlay.EqualsNoCase("off");
    bool hasChild = false;
    for (const auto* effect = file.EnterFirstChild(); effect; effect = file.ToNextSibling())
    {
        hasChild = true;
        if (file.GetAttribute("File"))
            AddFiles(state, ReadText(file, "Key"), file.GetAttribute("File"));
    }
    // Go up only if a child was entered. Otherwise the cursor would leave the state itself and the
    // caller's walk over the siblings would lose its place.
    if (hasChild)
        file.Leave();
    return state;
}

// The children of one name, one after the other, with the cursor on each.
template <class F>
static void ForEachChild(NiDOMTool& file, const char* name, F visit)
{
    if (!file.EnterFirstChild(name))
        return;
    do
        visit();
    while (file.ToNextSibling(name));
    file.Leave();
}

bool NObjectManager::Load(const char* path)
{
    NiDOMTool file;
    if (!file.Load(ToUtf16(path)))
        return false;
    file.EnterFirstChild();
    if (!NiFixedString(file.GetName()).EqualsNoCase("ObjectDefines"))
    {
        LogWarning("%s: no list of objects", path);
        return false;
    }
    // Cleared only after the root has been checked, so a load that fails keeps the old
    // definitions.
    definitions.clear();
    ForEachChild(file, "Binding",
        [&]
        {
            const std::string behavior = ReadText(file, "Behavior");
            ForEachChild(file, "Object",
                [&]
                {
                    // A missing size counts as 1 and a given one is held to 1 … 255: "0" becomes
                    // 1, "300" becomes 255.
                    const auto size = [&](const char* name)
                    { return file.GetAttribute(name) ? std::clamp(std::atoi(file.GetAttribute(name)), 1, 255) : 1; };
                    ObjectDefinition definition{ std::atoi(ReadText(file, "ID").c_str()), size("HoriSize"),
                        size("VertSize"), behavior, {} };
                    ForEachChild(file, "Subset", [&] { definition.states.push_back(ReadState(file, definition)); });
                    // The first definition of an ID wins; a later one with the same ID is dropped.
                    definitions.try_emplace(definition.id, std::move(definition));
                });
        });
    return true;
}

// The pointer goes stale at the next successful Load, which clears the table.
const ObjectDefinition* NObjectManager::FindDefinition(int32_t id) const
{
    const auto found = definitions.find(id);
    return found == definitions.end() ? nullptr : &found->second;
}

std::u16string NObjectManager::GetStateModelName(int32_t id, const char* name) const
{
    const ObjectDefinition* definition = FindDefinition(id);
    // A matching state whose doodad has no record does not end the search; a later state of the
    // same name may still answer.
    if (definition && GetDoodadLibrary())
        for (const ObjectState& state : definition->states)
            if (state.name == name)
                if (const DoodadKind* kind = GetDoodadLibrary()->FindRecord(state.doodad))
                    return kind->modelName;
    return {};
}

// --- Objects ---------------------------------------------------------------------------------------------------------

NObject* NObjectManager::Create(int32_t id, std::unique_ptr<UserData> data)
{
    const ObjectDefinition* definition = FindDefinition(id);
    if (!definition)
        return nullptr;
    // The list owns the object; the returned pointer is good until the object is destroyed.
    objects.push_back(std::make_unique<NObject>(*definition, std::move(data)));
    return objects.back().get();
}

void NObjectManager::Destroy(NObject* object)
{
    // Compares addresses only, so a pointer that is not in the list, null included, is ignored
    // without being followed.
    const auto found =
        std::find_if(objects.begin(), objects.end(), [&](const auto& other) { return other.get() == object; });
    if (found == objects.end())
        return;
    const std::unique_ptr<NObject> last = std::move(*found); // its listeners may look at the others
    objects.erase(found);
}

void NObjectManager::DestroyAllIn(uint32_t world)
{
    // Backwards and with a fresh bounds check, since destroying one object may remove others. With
    // five objects, if destroying index 4 leaves two, indices 3 and 2 are skipped and the walk
    // goes on at 1.
    for (size_t i = objects.size(); i-- > 0;)
        if (i < objects.size() && objects[i]->GetField() && objects[i]->GetWorldIndex() == world)
            Destroy(objects[i].get());
}

NObject* NObjectManager::FindByDoodad(uint32_t doodadId) const
{
    const auto found = std::find_if(
        objects.begin(), objects.end(), [&](const auto& object) { return object->GetDoodadId() == doodadId; });
    // Id 0 finds nothing, even if an object reports 0.
    return doodadId == 0 || found == objects.end() ? nullptr : found->get();
}

void NObjectManager::UpdateObjects(float delta)
{
    // Update must not create or destroy objects: changing the list would invalidate the iterators
    // of this loop.
    for (const auto& object : objects)
        object->Update(delta);
}

int32_t NObjectManager::OnMouse(uint32_t flags)
{
    const uint32_t buttons = flags & (kLeft | kRight);
    bool isClick = false;
    if (flags & kPress)
        held |= buttons;
    else if (flags & kRelease)
    {
        // A click needs all released buttons to be held from before. Releasing left and right with
        // only left held is no click, yet both are cleared.
        isClick = buttons && (held & buttons) == buttons;
        held &= ~buttons;
    }
    if (!target || !target->GetBehavior())
        return isClick;
    return target->GetBehavior()->OnEvent(!isClick ? kReleased : buttons & kLeft ? kLeftClick : kRightClick);
}
