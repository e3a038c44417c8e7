// What the client knows of the fights between servers. The windows of the main menu show it.
#pragma once

#include "core/Lasting.h"
#include "net/records/ServerFight.h"

#include <array>
#include <string>
#include <vector>

class ServerFights
{
public:
    static constexpr int32_t kRoomsOnPage = 3;

    struct Room : ServerFightRoom
    {
        uint32_t told = 0; // clock when its time was told; 0: never
        int32_t list = 0;
    };

    static ServerFights& Get();
    static bool AreHeldHere(); // some servers have nothing in common with others

    void SetLeague(const ServerFightLeague& league); // one outside the table is dropped
    const ServerFightLeague* FindLeague(int32_t league) const;
    const ServerFightLeague* GetEntry(int32_t entry) const; // 0..5 of the schedule; null without fights
    const ServerFightLeague* FindNext() const;              // the first that still has fights
    bool AreOn() const { return on; }                       // rooms may be seen
    void SetOn(bool areOn) { on = areOn; }
    bool IsClosed() const { return closed; }
    void SetClosed(bool on) { closed = on; }

    void ClearRooms() { rooms.clear(); }
    void BeginList(); // they come again, one by one; those that did not the last time go
    void SetRoom(const ServerFightRoom& room);
    void SetTimeLeft(int32_t number, uint32_t milliseconds);
    const std::vector<Room>& GetRooms() const { return rooms; }

    std::u16string GetRoomName(const Room& room) const;
    static std::u16string GetServerName(int32_t server);
    static std::u16string GetTimeText(const Room& room); // empty without one
    std::u16string GetSchedule() const;                  // hours and days of the next league

private:
    static constexpr size_t kMaxRooms = 50;
    OfConnection<std::array<ServerFightLeague, 6>> leagues;
    OfConnection<std::vector<Room>> rooms;
    OfConnection<bool> on = false, closed = false;
    int32_t list = 0;
};
