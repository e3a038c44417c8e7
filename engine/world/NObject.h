// Objects that the game puts on a field and that do something: a battlefield's towers, trees, traps. Their kinds stand
// in "NModel\ObjectDefines.xml": a size, a behaviour, and states, each with a doodad that shows it.
//
//     OBJSYS::NObjectManager& objects = OBJSYS::GetObjectManager();
//     OBJSYS::NObject* tower = objects.Create(7, std::make_unique<MyData>()); // null: there is no such kind
//     tower->Place(field, 12, 30);
//     tower->SelectState("END");
//     objects.Destroy(tower);
#pragma once

#include "core/Registered.h"

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

class NDoodadInstObject;
class NWorldManager;
class NiAVObject;

namespace OBJSYS
{
    class NField;
    class NObject;

    // What the game keeps with an object.
    class UserData
    {
    public:
        virtual ~UserData() = default;
    };

    class ObjectListener
    {
    public:
        virtual ~ObjectListener() = default;
        virtual void OnObjectEvent(NObject* object) = 0;
    };

    enum ObjectEvent : int32_t
    {
        kObjectDestroyed = 1,
        kObjectRemoved,
        kObjectPlaced,
    };

    // --- Behaviours ---

    enum MouseEvent : int32_t
    {
        kReleased = 1, // without a click
        kLeftClick,
        kRightClick,
    };

    class NObjectBehavior
    {
    public:
        explicit NObjectBehavior(NObject& object) : object(object) {}
        virtual ~NObjectBehavior() = default;
        virtual int32_t OnEvent(int32_t event) = 0;

    protected:
        NObject& object;
    };

    // Register with: static const Registered<OBJSYS::ObjectBehaviorKind> tree({ "TREE", MakeTree });
    struct ObjectBehaviorKind
    {
        const char* name; // in the file of kinds
        std::unique_ptr<NObjectBehavior> (*make)(NObject& object);
    };

    // --- Kinds ---

    struct ObjectState
    {
        std::string name;
        int32_t doodad = 0;
        bool autoPlay = true;
        std::map<std::string, std::vector<std::string>> effects; // files by key
    };

    struct ObjectDefinition
    {
        int32_t id = 0, width = 1, height = 1; // in terrain cells
        std::string behavior;
        std::vector<ObjectState> states;
    };

    class NObject
    {
    public:
        NObject(const ObjectDefinition& definition, std::unique_ptr<UserData> data);
        ~NObject();
        NObject(const NObject&) = delete;
        NObject& operator=(const NObject&) = delete;

        const ObjectDefinition& GetDefinition() const { return definition; }
        NObjectBehavior* GetBehavior() const { return behavior.get(); } // null: it has none
        UserData* GetUserData() const { return data.get(); }
        void SetUserData(std::unique_ptr<UserData> value) { data = std::move(value); }
        void SetListener(ObjectEvent event, std::unique_ptr<ObjectListener> listener);

        bool Place(
            NField& field, int32_t x, int32_t y); // a terrain cell of the current world; false: the field is full
        bool Remove();                            // false: it is on no field
        NField* GetField() const { return field; }

        bool SelectState(const char* state); // "BASE", "END"; false: unknown
        void SetRotation(float radians);
        void SetDisplayMode(int32_t mode); // of its doodad
        void SetLift(float height);
        void StartShake(float seconds); // below 0: for ever
        void Update(float delta);

        uint32_t GetWorldIndex() const { return world; }
        uint32_t GetDoodadId() const { return doodadId; } // 0: nothing is shown
        bool GetPosition(float& x, float& y, float& z) const;
        void GetScreenPosition(int32_t& x, int32_t& y) const; // the smallest number: out of sight

    private:
        NWorldManager* GetWorld() const;
        NDoodadInstObject* GetDoodad() const;
        void Show();
        void Hide();
        void DressModel(NiAVObject& model);
        void Tell(ObjectEvent event);

        const ObjectDefinition definition; // its own: the file may be read anew
        std::unique_ptr<UserData> data;
        std::unique_ptr<NObjectBehavior> behavior;
        std::unique_ptr<ObjectListener> listeners[kObjectPlaced + 1];
        NField* field = nullptr;
        uint32_t world = 0, doodadId = 0;
        int32_t cellX = 0, cellY = 0, displayMode = 7;
        size_t state = 0;
        float rotation = 0, lift = 0, shakeLeft = 0;
        bool shakesForEver = false, shakesLeft = false;
        const NiAVObject* dressed = nullptr; // the model that has got its variants and its lift
    };

    // --- Where they are ---

    class NField
    {
    public:
        static constexpr size_t kUsualCapacity = 10'000;

        ~NField() { Clear(); }
        void SetCapacity(size_t count); // 0: the usual one; never less than what stands there
        size_t GetCapacity() const { return capacity; }
        size_t GetCount() const { return objects.size(); }
        void Clear(); // and destroys what stands there

    private:
        friend class NObject;
        std::vector<NObject*> objects;
        size_t capacity = kUsualCapacity;
    };

    class NObjectManager
    {
    public:
        bool Load(const char* path); // the kinds, in place of the old ones; false: it cannot be read
        const ObjectDefinition* FindDefinition(int32_t id) const;
        std::u16string GetStateModelName(int32_t id, const char* state) const; // empty: there is none

        NObject* Create(int32_t id, std::unique_ptr<UserData> data = nullptr);
        void Destroy(NObject* object);
        void DestroyAllIn(uint32_t world);
        NObject* FindByDoodad(uint32_t doodadId) const; // whom a picked doodad belongs to
        void UpdateObjects(float delta);

        // The mouse over the world: presses and releases. Answers what the behaviour below the cursor makes of it;
        // without one whether it was a click.
        enum MouseFlags : uint32_t
        {
            kLeft = 1,
            kRight = 2,
            kRelease = 1u << 30,
            kPress = 1u << 31,
        };
        int32_t OnMouse(uint32_t flags);
        void SetTarget(NObject* object) { target = object; } // below the cursor; null: none

    private:
        friend class NObject;
        std::map<int32_t, ObjectDefinition> definitions;
        std::vector<std::unique_ptr<NObject>> objects;
        NObject* target = nullptr;
        uint32_t held = 0;
    };

    NObjectManager& GetObjectManager();
}
