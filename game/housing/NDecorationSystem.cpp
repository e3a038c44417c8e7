/*
 * Owns the decorations and surfaces of the house and keeps them in step with the scene graph.
 * CreateDecoration makes an item or a panel and scans its model for surfaces; while the system is
 * active, WatchDoodads has doodads scanned and forgotten as they come and go. Taking away is
 * recursive: DestroyDecoration frees an item, whose destructor calls ForgetSpaces, which destroys
 * what stood on its surfaces. So both functions take their entry out of the lists before it is
 * freed. NEventCollector runs the behavior of the entity under the mouse.
 */
#include "game/housing/NDecorationSystem.h"

#include "core/Format.h"
#include "core/Log.h"
#include "core/Utf.h"
#include "engine/render/NShadowMap.h"
#include "engine/scene/NDoodadInstObject.h"
#include "engine/scene/NDoodadLibrary.h"
#include "engine/scene/SceneGraphTools.h"
#include "engine/world/GridUnits.h"
#include "engine/world/NDoodadManager.h"
#include "engine/world/NWorldManager.h"
#include "game/housing/NActor.h"
#include "game/housing/NDecorationItem.h"
#include "game/housing/NDecorationPanel.h"
#include "game/housing/NEntity.h"
#include "scenegraph/NiDOMTool.h"
#include "scenegraph/NiStringExtraData.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <numbers>
#include <utility>

namespace DECSYS
{
    // --- What is under the mouse -------------------------------------------------------------------------------------

    void NEventCollector::SetHovered(NEntity* entity, NActor* actor)
    {
        if (!isCollecting)
            return;
        // picked follows the mouse even to nothing, while hovered keeps the last entity until
        // another one takes its place.
        picked = entity;
        if (!entity || entity == hovered)
            return;
        // hovered already names the new entity when the behavior of the old one is evaluated, so
        // that behavior can find out that it has been left.
        NEntity* const before = std::exchange(hovered, entity);
        if (before && before->GetCurrentBehavior() && actor)
            before->GetCurrentBehavior()->Evaluate(*actor);
    }

    void NEventCollector::OnClick(bool right) { state = right ? kRightClick : kLeftClick; }

    bool NEventCollector::Step(NActor* actor)
    {
        NBehavior* const behavior = isCollecting && hovered && actor ? hovered->GetCurrentBehavior() : nullptr;
        const bool ran = behavior && behavior->Evaluate(*actor);
        // Set back after Evaluate has run, so a click stands for one step and is gone in the next.
        state = isCollecting && hovered ? kHovering : kNothing;
        return ran;
    }

    void NEventCollector::Forget(const NEntity& entity)
    {
        // Both are cleared if either matches. The next Step then finds nothing hovered and sets
        // the state to kNothing.
        if (hovered == &entity || picked == &entity)
            hovered = picked = nullptr;
    }

    // --- The system --------------------------------------------------------------------------------------------------

    NDecorationSystem::NDecorationSystem(NWorldManager* world) : world(world) {}

    NDecorationSystem::~NDecorationSystem()
    {
        // The order counts: nobody is to be told of the deletions that follow, and the doodad
        // handlers, which hold this, must be given back before the object goes.
        onDeleted = nullptr;
        SetActive(false);
        Clear();
    }

    void NDecorationSystem::LoadDefinitions()
    {
        skins.Load(u"NModel\\PersonalHouse\\SkinDefines.xml");
        specs.LoadDefaultMethods(u"NModel\\PersonalHouse\\DefaultMethods.xml");
        behaviors.Load(u"NModel\\BehaviorDefines.xml");
        LoadEditSettings();
    }

    void NDecorationSystem::LoadEditSettings()
    {
        constexpr const char* kFile = "NModel\\PersonalHouse\\EditParam.cfg";
        constexpr float kCircle = 360;
        // Read ahead of the file below, so the colors are there even when that can't be loaded.
        LoadDecorationColors(colors);
        NiDOMTool xml;
        if (!xml.Load(ToUtf16(kFile)) || !xml.EnterFirstChild())
            return;
        for (bool more = xml.EnterFirstChild("Param"); more; more = xml.ToNextSibling("Param"))
            if (const char* const text = xml.GetAttribute("Pitch"))
            {
                const float degrees = std::strtof(text, nullptr);
                // 90 degrees become 90 / 360 * 2 * pi, about 1.57. Beyond a full circle either
                // way, as with 400, the pitch is 0. Of several such entries the last counts.
                carriedPitch = std::abs(degrees) <= kCircle ? degrees / kCircle * 2 * std::numbers::pi_v<float> : 0;
            }
    }

    void NDecorationSystem::SetActive(bool on)
    {
        // Watching twice would store our own handler as the one before it, and it would then call
        // itself without end.
        if (on != isActive)
            WatchDoodads(on);
        isActive = on;
    }

    // Where the sun does not come, there are no shadows.
    static void PrepareShadows(NiAVObject& model)
    {
        if (model.IsCulled())
            return;
        const auto* const remark = model.GetExtraData<NiStringExtraData>("UserPropBuffer");
        // The mark holds for the whole branch, so the children aren't looked at. A hidden branch
        // is left out above in the same way.
        if (remark && remark->GetValue().View().find("Inside") != std::string_view::npos)
            return NShadowMap::SetSkipShadow(&model, true);
        if (auto* const node = NiCast<NiNode>(&model))
            for (size_t i = 0; i < node->GetChildCount(); i++)
                if (NiAVObject* const child = node->GetAt(i))
                    PrepareShadows(*child);
    }

    void NDecorationSystem::WatchDoodads(bool on)
    {
        NDoodadManager* const doodads = world ? &world->GetDoodads() : nullptr;
        if (!doodads)
            return;
        if (!on)
        {
            // Puts back the handlers that were there when watching began, and leaves the stored
            // ones empty.
            doodads->onAttached = std::exchange(attachedBefore, nullptr);
            doodads->onDetached = std::exchange(detachedBefore, nullptr);
            return;
        }
        // The earlier handler stays in use: it runs first when a doodad is attached and last when
        // one is detached, so our surfaces are forgotten before it hears of the detaching.
        attachedBefore = std::exchange(doodads->onAttached,
            [this](NDoodadInstObject& doodad)
            {
                if (attachedBefore)
                    attachedBefore(doodad);
                PrepareShadows(*doodad.GetModel());
                ScanSpaces(*doodad.GetModel());
            });
        detachedBefore = std::exchange(doodads->onDetached,
            [this](NDoodadInstObject& doodad)
            {
                ForgetSpaces(*doodad.GetModel());
                if (detachedBefore)
                    detachedBefore(doodad);
            });
        PrepareShadows(*doodads->GetRootNode()); // of what the map has brought already
        ScanSpaces(*doodads->GetRootNode());
    }

    bool NDecorationSystem::Update() { return isActive && events.Step(actor); }

    void NDecorationSystem::Clear()
    {
        // Looks at the list anew in each round, since destroying a table also removes what stands
        // on it.
        while (!decorations.empty())
            DestroyDecoration(decorations.back().get());
        // The current editor gets its Leave before it is reset.
        SetEditor(EditorKind::Disable);
        placement.Reset();
        paint.Reset();
        // What is left are surfaces that belong to no decoration. A source counts as below itself,
        // so each round removes at least one. lastKey isn't set back, so numbering goes on from
        // where it was.
        while (!spaces.empty())
            ForgetSpaces(spaces.back()->GetSource());
        renumbered.clear();
        actor = nullptr;
    }

    NEditor& NDecorationSystem::SetEditor(EditorKind kind)
    {
        // Must have the order of EditorKind, whose value is the index.
        NEditor* const editors[] = { &placement, &paint, &running, &disabled };
        NEditor* const wanted = editors[size_t(kind)];
        if (wanted != editor)
        {
            // Leave runs while editor still names the old one, Enter when it names the new one.
            // Setting the same kind again calls neither.
            editor->Leave();
            editor = wanted;
            editor->Enter();
        }
        return *editor;
    }

    // --- Decorations -------------------------------------------------------------------------------------------------

    uint32_t NDecorationSystem::ClaimKey(uint32_t wanted)
    {
        // 0 means that no key is wished for. If 5 is wanted but taken and lastKey is 11, the
        // result is 12, or the next free one, and renumbered leads from 5 to 12 for
        // FindSpaceByName. Wanted keys don't move lastKey, which is why new numbers are tested as
        // well.
        if (wanted && !FindDecoration(wanted))
            return wanted;
        do
            lastKey++;
        while (FindDecoration(lastKey));
        if (wanted)
            renumbered[wanted] = lastKey;
        return lastKey;
    }

    static bool IsFurniture(int32_t id) { return id >= 7000 && id <= 7999; }
    static bool IsMannequin(int32_t id) { return id >= 20000 && id <= 20099; }

    // What no table speaks of says itself where it may stand: "HD_FW_LB".
    static void ReadPlacementCodes(const NDecorationSpecManager& specs, NDecorationSpec& spec, NiAVObject& model)
    {
        constexpr std::string_view kBegin = "HD_";
        // The spec is shared by all decorations of this kind, so once it has both surfaces and
        // zones, further models aren't read.
        bool isFound = !spec.spaces.empty() && spec.zones;
        NiForEach(&model,
            [&](NiAVObject& object)
            {
                const std::string_view name = object.GetName().View();
                // In "HD_FW_LB" the second mark is at 5: "FW" gives two surface kinds and "LB" the
                // zones. A further "_01" would be cut off below.
                const size_t middle = name.find('_', kBegin.size());
                if (isFound || middle == name.npos ||
                    !NiFixedString(name.substr(0, kBegin.size())).EqualsNoCase(kBegin))
                    return;
                // The first name of this form ends the search, even if none of its letters is
                // known.
                isFound = true;
                for (const char letter : name.substr(kBegin.size(), middle - kBegin.size()))
                    specs.AddSpaceKind(spec, SpaceKindOfLetter(letter));
                const std::string_view zones = name.substr(middle + 1);
                spec.zones |= FindZones(zones.substr(0, zones.find('_')));
            });
    }

    NDecoration* NDecorationSystem::CreateDecoration(int32_t id, uint32_t wantedKey)
    {
        std::unique_ptr<NDecoration> made;
        // A mannequin number that also has a skin falls through to the panel below; furniture
        // takes its model in any case.
        if (IsFurniture(id) || (IsMannequin(id) && !skins.HasSkin(id)))
        {
            NDoodadLibrary* const library = GetDoodadLibrary();
            const NiPointer<NiAVObject> copy = library ? library->CloneDoodadModel(id) : nullptr;
            if (!copy)
            {
                LogWarning("decoration %d has no model", id);
                return nullptr;
            }
            NiPointer<NiNode> model = NiCast<NiNode>(copy.Get());
            if (!model) // some are a single mesh
            {
                model = new NiNode;
                copy->SetLocal({});
                model->AttachChild(copy);
            }
            if (NiAVObject* const range = FindNodeWithName(model, "TERRAIN_RANGE"))
                range->SetCulled(true); // its maker's measure of the ground
            // Claimed once the model is certain, so a failed creation uses up no key. The name
            // carries the key, and must be set before ScanSpaces, because the surfaces build their
            // key names from it.
            const uint32_t key = ClaimKey(wantedKey);
            model->SetName(Format("##%02d_%u", int32_t(kPlacedDoodad), key).c_str());
            // The item takes its base scale from the model in its constructor, so this has to come
            // before.
            model->SetScale(kModelScale);
            NDecorationSpec& spec = specs.Get(id);
            // Must run before the item is made, since its constructor looks at the surface kinds
            // in the spec.
            ReadPlacementCodes(specs, spec, *model);
            made = std::make_unique<NDecorationItem>(*this, spec, std::move(model), key);
        }
        else if (skins.HasSkin(id))
            made = std::make_unique<NDecorationPanel>(*this, specs.Get(id), skins.GetTexture(id));
        else
            return nullptr;
        decorations.push_back(std::move(made));
        NDecoration* const decoration = decorations.back().get();
        decoration->OnCreated();
        // A panel has no node until it is applied. An item's surfaces become known here, so that
        // other decorations can stand on it.
        if (decoration->GetNode())
            ScanSpaces(*decoration->GetNode());
        return decoration;
    }

    void NDecorationSystem::DestroyDecoration(const NDecoration* decoration)
    {
        // Compares addresses alone, so null, or one that is gone already, simply isn't found.
        const auto found = std::ranges::find(decorations, decoration, &std::unique_ptr<NDecoration>::get);
        if (found == decorations.end())
            return;
        // The listener and the editors hear of it while the decoration is whole and still in the
        // list. They must not change the list, because found is used again afterwards.
        if (onDeleted)
            onDeleted(**found);
        for (NEditor* const each : { static_cast<NEditor*>(&placement), static_cast<NEditor*>(&paint) })
            each->OnDecorationRemoved(*decoration);
        // The destructor runs at the end of the function and may lead back here through
        // ForgetSpaces; by then the list no longer holds this entry.
        const std::unique_ptr<NDecoration> last = std::move(*found);
        decorations.erase(found); // first: what stands on it goes with it
    }

    bool NDecorationSystem::IsLiveDecoration(const NDecoration* decoration) const
    {
        // Doesn't touch the decoration itself, so it can be asked about a pointer whose object may
        // be gone.
        return std::ranges::find(decorations, decoration, &std::unique_ptr<NDecoration>::get) != decorations.end();
    }

    NDecoration* NDecorationSystem::FindDecoration(uint32_t uniqueId) const
    {
        // Covers give the number of the doodad that they cover, so several decorations can have
        // the same one; the first in the list is returned.
        const auto found = std::ranges::find_if(
            decorations, [=](const auto& decoration) { return decoration->GetUniqueId() == uniqueId; });
        return found == decorations.end() ? nullptr : found->get();
    }

    NDecoration* NDecorationSystem::FindDecorationAbove(const NiAVObject* object) const
    {
        // Climbs one level at a time, so the nearest decoration wins: for a cup on a table, the
        // cup.
        for (; object; object = object->GetParent())
            for (const auto& decoration : decorations)
                if (decoration->GetNode() == object)
                    return decoration.get();
        return nullptr;
    }

    // --- Surfaces ----------------------------------------------------------------------------------------------------

    bool NDecorationSystem::ScanSpaces(NiAVObject& model)
    {
        // Collected first and made afterwards, because a new space hangs its attach node into the
        // very tree that is being walked.
        std::vector<std::pair<NiAVObject*, SpaceKind>> found;
        NiForEach(&model,
            [&](NiAVObject& object)
            {
                const SpaceKind kind = FindSpaceKind(object.GetName().View());
                // Leaves out the clones of covers and surfaces that are known already, so a model
                // can be scanned again without doubles.
                if (kind != SpaceKind::None && !object.GetName().View().ends_with("(Cloned)") &&
                    !spaceOfSource.contains(&object))
                    found.emplace_back(&object, kind);
            });
        for (const auto& [object, kind] : found)
        {
            spaces.push_back(std::make_unique<NDecorationSpace>(*object, kind, zones.FindZone(*object)));
            spaceOfSource[object] = spaces.back().get();
        }
        return !found.empty();
    }

    static bool IsBelow(const NiAVObject* object, const NiAVObject& root)
    {
        // The root counts as below itself.
        while (object && object != &root)
            object = object->GetParent();
        return object;
    }

    void NDecorationSystem::ForgetSpaces(const NiAVObject& model)
    {
        while (true)
        {
            // Searched from the start in each round: destroying decorations can remove further
            // spaces, after which an old iterator would no longer hold.
            const auto found =
                std::ranges::find_if(spaces, [&](const auto& space) { return IsBelow(&space->GetSource(), model); });
            if (found == spaces.end())
                return;
            // The space leaves the list and the map first, so nested calls don't meet it again,
            // but lives to the end of the round, because its decorations still unlink themselves
            // from it.
            const std::unique_ptr<NDecorationSpace> space = std::move(*found);
            spaces.erase(found);
            spaceOfSource.erase(&space->GetSource());
            placement.OnSpaceRemoved(*space);
            paint.OnSpaceRemoved(*space);
            // Comes to an end because a destroyed decoration takes itself out of this list in its
            // destructor.
            while (!space->GetDecorations().empty())
                DestroyDecoration(space->GetDecorations().front());
        }
    }

    NDecorationSpace* NDecorationSystem::FindSpace(std::string_view keyName) const
    {
        const auto found =
            std::ranges::find_if(spaces, [=](const auto& space) { return space->GetKeyName() == keyName; });
        return found == spaces.end() ? nullptr : found->get();
    }

    NDecorationSpace* NDecorationSystem::FindSpaceByName(std::string_view keyName) const
    {
        const size_t mark = keyName.find('_'), colon = keyName.find(':');
        // The mark must come before the colon, or it belongs to the name of the surface and there
        // is no number to read.
        if (mark == keyName.npos || colon == keyName.npos || mark > colon)
            return nullptr;
        const std::string number(keyName.substr(mark + 1, colon - mark - 1));
        const auto other = renumbered.find(uint32_t(std::strtoul(number.c_str(), nullptr, 10)));
        if (other == renumbered.end())
            return nullptr;
        // If 5 was renumbered to 12, "##11_5:HTABLE01" is looked up as "##11_12:HTABLE01". A key
        // that kept its number gives null above.
        return FindSpace(Format("%s%u%s", keyName.substr(0, mark + 1), other->second, keyName.substr(colon)));
    }

    NDecorationSpace* NDecorationSystem::FindSpaceOf(const NiAVObject* hit) const
    {
        for (; hit; hit = hit->GetParent())
        {
            if (const auto found = spaceOfSource.find(hit); found != spaceOfSource.end())
                return found->second;
            // Stops at the root of the doodad, after that itself was looked up. Going on would
            // give the surface on which a piece of furniture stands instead of one of its own.
            if (hit->GetName().View().starts_with("##"))
                return nullptr;
        }
        return nullptr;
    }
}
