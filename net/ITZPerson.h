// A party of the network as the game knows it: every character is one. The own character's session leads to the game
// server.
#pragma once

#include <cstdint>

class ITZSession;

class ITZPerson
{
public:
    virtual ~ITZPerson() = default;

    virtual void Reset() {} // the session begins anew

    ITZSession* GetSession() const { return session; }
    int32_t GetId() const { return id; } // 1 and up; 0 outside the network
    void SetSession(ITZSession* newSession, int32_t newId)
    {
        session = newSession;
        id = newId;
    }

private:
    ITZSession* session = nullptr;
    int32_t id = 0;
};
