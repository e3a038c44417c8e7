/*
 * Keeps the leagues and rooms of the fights between servers as they are told, and turns them into
 * words for display. A room's number is also the number of its league, which is how its name is
 * found. Rooms come one by one after BeginList, each stamped with the current list number, and
 * those not stamped since the call before are dropped. Time left is kept with the clock at which
 * it was told, and the remainder is worked out when asked for.
 */
#include "game/battlefield/ServerFights.h"

#include "game/cltClient.h"
#include "game/common/TextId.h"
#include "game/common/cltCommonLogic.h"
#include "game/world/cltServerList.h"
#include "net/records/WorldRecord.h"

#include <algorithm>

ServerFights& ServerFights::Get()
{
    static ServerFights fights;
    return fights;
}

bool ServerFights::AreHeldHere() { return !pclClient->HasRoomValue(pclClient->GetOwnServer()); }

void ServerFights::SetLeague(const ServerFightLeague& league)
{
    if (league.entry >= 0 && size_t(league.entry) < leagues.size())
        leagues[size_t(league.entry)] = league;
}

const ServerFightLeague* ServerFights::FindLeague(int32_t league) const
{
    // Matches the league's number, not its place in the table, and does not ask for fights left,
    // so a room can still be named when its league has none.
    for (const ServerFightLeague& one : leagues)
        if (one.entry >= 0 && one.league == league)
            return &one;
    return nullptr;
}

const ServerFightLeague* ServerFights::GetEntry(int32_t entry) const
{
    // The cast turns a negative entry into a huge number, so one comparison rejects both ends.
    const ServerFightLeague* const league = uint32_t(entry) < leagues.size() ? &leagues[size_t(entry)] : nullptr;
    return league && league->fightsLeft > 0 ? league : nullptr;
}

const ServerFightLeague* ServerFights::FindNext() const
{
    for (size_t entry = 0; entry < leagues.size(); entry++)
        if (const ServerFightLeague* const one = GetEntry(int32_t(entry)))
            return one;
    return nullptr;
}

// --- Rooms -----------------------------------------------------------------------------------------------------------

void ServerFights::SetRoom(const ServerFightRoom& told)
{
    auto room = std::ranges::find(rooms, told.number, &Room::number);
    if (room == rooms.end())
    {
        // When 50 rooms are held a new one is dropped, but those already known are still brought
        // up to date.
        if (rooms.size() >= kMaxRooms)
            return;
        room = rooms.emplace(rooms.end());
    }
    static_cast<ServerFightRoom&>(*room) = told;
    // At least 1, because 0 means that no time was ever told.
    room->told = std::max(pclLogic->GetClock(), 1u);
    room->list = list;
}

void ServerFights::BeginList()
{
    // Must come before the counter goes up, or every room would go. With list at 4, a room stamped
    // 3 is erased and one stamped 4 stays; it goes at the next call unless SetRoom has stamped it
    // 5 by then.
    std::erase_if(static_cast<std::vector<Room>&>(rooms), [this](const Room& room) { return room.list != list; });
    list++;
}

void ServerFights::SetTimeLeft(int32_t number, uint32_t milliseconds)
{
    const auto room = std::ranges::find(rooms, number, &Room::number);
    if (room == rooms.end())
        return;
    room->left = milliseconds;
    room->told = std::max(pclLogic->GetClock(), 1u);
}

// --- Words -----------------------------------------------------------------------------------------------------------

std::u16string ServerFights::GetRoomName(const Room& room) const
{
    constexpr int32_t kMaps = 18;
    const ServerFightLeague* const league = FindLeague(room.number);
    return league ? TextId{ .table = kMaps, .id = league->mapText }.Get() : u"";
}

std::u16string ServerFights::GetServerName(int32_t server)
{
    constexpr size_t kMax = 20;
    WorldRecord world;
    const int32_t wanted = server < 0 ? pclClient->GetOwnServer() : server;
    return pclClient->GetServerList().FindServer(wanted, world) ? std::u16string(world.name).substr(0, kMax)
                                                                : std::u16string();
}

std::u16string ServerFights::GetTimeText(const Room& room)
{
    constexpr int32_t kText = 2713;
    constexpr uint32_t kSecond = 1000, kHour = 3600, kLongest = 5 * kHour;
    // Unsigned, so the difference stays right when the clock wraps round.
    const uint32_t passed = pclLogic->GetClock() - room.told;
    if (!room.told || room.state == ServerFightRoom::kIdle || room.left <= passed)
        return {};
    const uint32_t seconds = (room.left - passed) / kSecond;
    // 3725 seconds give 1 hour, 2 minutes and 5 seconds; five hours or more give no text.
    return seconds >= kLongest ? std::u16string()
                               : InterfaceText(kText).With(u"$hour", int32_t(seconds / kHour), u"$min",
                                     int32_t(seconds / 60 % 60), u"$sec", int32_t(seconds % 60));
}

std::u16string ServerFights::GetSchedule() const
{
    constexpr int32_t kOpens = 4406, kDays[] = { 4915, 4909, 4910, 4911, 4912, 4913, 4914 };
    const ServerFightLeague* const league = FindNext();
    std::u16string text;
    for (size_t i = 0; league && i < std::size(league->hours); i++)
    {
        const int32_t hour = league->hours[i];
        if (hour < 1 || hour > 24)
            continue;
        text += InterfaceText(kOpens).With(u"$hour", hour);
        for (size_t day = 0; day < std::size(kDays); day++)
            if (league->days[day])
                text += InterfaceText(kDays[day]).Get();
        text += u"\r\n";
    }
    return text;
}
