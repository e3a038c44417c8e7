// An object of a field, such as a battlefield's towers: a doodad with states, a place and listeners.
#pragma once

#include <cstdint>

namespace OBJSYS
{
    class NField;
    class NObject;

    // What the game keeps with an object; the object owns it.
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

    class NObject
    {
    public:
        bool Place(NField* field, int32_t x, int32_t y);
        bool Remove();
        void SelectState(const char* state); // "BASE", "END"
        void SetRotation(float radians);
        void SetDisplayMode(int32_t mode);
        void SetLift(float height);
        void ClearLift();
        void StartShake(float seconds);
        void SetUserData(UserData* data);
        void SetListener(int32_t event, ObjectListener* listener);
        void GetScreenPosition(int32_t& x, int32_t& y);
        void SetTeamValue(int32_t team);
        void SetOwnMark(float size);
        void SetValue(float value);
    };
}

void CreateObjectSystem(); // counted
void ReleaseObjectSystem();
