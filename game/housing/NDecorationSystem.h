// The furnishing of the house that is shown: its surfaces, what stands on them, who uses it, and what the mouse does.
// The housing manager owns the one system and switches it on while the player is in a house.
#pragma once

#include "game/housing/DecorationTint.h"
#include "game/housing/NBehavior.h"
#include "game/housing/NDecorationSkinManager.h"
#include "game/housing/NDecorationSpace.h"
#include "game/housing/NDecorationSpec.h"
#include "game/housing/NEditor.h"

#include <functional>
#include <memory>
#include <string_view>
#include <unordered_map>
#include <vector>

class NDoodadInstObject;
class NWorldManager;

namespace DECSYS
{
    // What is under the mouse, and which button was pressed on it: for the conditions of behaviours.
    class NEventCollector
    {
    public:
        enum State
        {
            kNothing,
            kHovering,
            kLeftClick,
            kRightClick,
        };

        void SetCollecting(bool on) { isCollecting = on; }
        void SetHovered(NEntity* entity, NActor* actor); // null: nothing is there
        void OnClick(bool right);
        bool Step(NActor* actor); // once a frame; a click lasts for one
        void Forget(const NEntity& entity);

        NEntity* GetPicked() const { return picked; }
        State GetState() const { return state; }

    private:
        bool isCollecting = false;
        State state = kNothing;
        NEntity *hovered = nullptr, *picked = nullptr;
    };

    class NDecorationSystem
    {
    public:
        explicit NDecorationSystem(NWorldManager* world); // null: nothing can be picked
        ~NDecorationSystem();

        void LoadDefinitions();  // the data's files for behaviours, pictures, and the following
        void LoadEditSettings(); // colours, and how carried furniture leans; game masters try them out
        NDecorationSpecManager& GetSpecs() { return specs; }
        NDecorationZoneList& GetZones() { return zones; }
        const NBehaviorDefiner& GetBehaviors() const { return behaviors; }
        NEventCollector& GetEvents() { return events; }
        const DecorationColor& GetColor(ColorState state) const { return colors[size_t(state)]; }
        float GetCarriedPitch() const { return carriedPitch; } // radians
        NWorldManager* GetWorld() const { return world; }

        void SetActive(bool on); // the surfaces of the world's models come and go with it
        bool IsActive() const { return isActive; }
        bool Update(); // once a frame; true: a piece has done something
        void Clear();  // before another house

        NEditor& GetCurrentEditor() const { return *editor; }
        NEditor& SetEditor(EditorKind kind);
        NEditorPlacement& GetPlacement() { return placement; }
        NEditorPaint& GetPaint() { return paint; }
        void SetActor(NActor* newActor) { actor = newActor; } // the player's
        NActor* GetActor() const { return actor; }

        // The number is taken when it is free; else the piece gets another. Null: there is no such decoration.
        NDecoration* CreateDecoration(int32_t id, uint32_t key = 0);
        void DestroyDecoration(const NDecoration* decoration); // one that is gone already is no harm
        bool IsLiveDecoration(const NDecoration* decoration) const;
        const std::vector<std::unique_ptr<NDecoration>>& GetDecorations() const { return decorations; }
        NDecoration* FindDecoration(uint32_t uniqueId) const;
        NDecoration* FindDecorationAbove(const NiAVObject* object) const;
        std::function<void(NDecoration&)> onDeleted;

        bool HasSpaces() const { return !spaces.empty(); }
        bool ScanSpaces(NiAVObject& model); // true when there are some
        void ForgetSpaces(const NiAVObject& model);
        NDecorationSpace* FindSpace(std::string_view keyName) const;
        NDecorationSpace* FindSpaceByName(std::string_view keyName) const; // also when its piece got another number
        NDecorationSpace* FindSpaceOf(const NiAVObject* hit) const;        // null: furniture stands before it

    private:
        void WatchDoodads(bool on);
        uint32_t ClaimKey(uint32_t wanted);

        NWorldManager* const world;
        NDecorationSpecManager specs;
        NDecorationSkinManager skins;
        NDecorationZoneList zones;
        NBehaviorDefiner behaviors;
        NEventCollector events;
        DecorationColors colors;
        float carriedPitch = -0.31415927f;
        NEditorPlacement placement{ *this };
        NEditorPaint paint{ *this };
        NEditor running{ *this, EditorKind::Running }, disabled{ *this, EditorKind::Disable };
        NEditor* editor = &disabled;
        NActor* actor = nullptr;
        bool isActive = false;

        std::vector<std::unique_ptr<NDecorationSpace>> spaces;
        std::unordered_map<const NiAVObject*, NDecorationSpace*> spaceOfSource;
        std::vector<std::unique_ptr<NDecoration>> decorations;
        std::unordered_map<uint32_t, uint32_t> renumbered;
        uint32_t lastKey = 0;
        std::function<void(NDoodadInstObject&)> attachedBefore, detachedBefore;
    };
}
