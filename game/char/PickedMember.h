// Whom the player has picked is a mercenary, not a place: exchanges put another one there before he is done. A request
// takes his place from here at the moment of sending. A free place can be picked, too: it is there until somebody
// stands on it.
//
//     AskToSend(title, question, PickedMember::InSquad(place),
//         [](const PickedMember& leaver) { return DismissRequest{ .place = leaver }; });
#pragma once

#include "net/records/PickedPlaces.h"

#include <cstdint>
#include <string>

class PickedMember
{
public:
    enum Group : uint8_t
    {
        Squad,
        Hall,
        CorpsHall,
        House,
    };

    PickedMember() = default; // nobody
    static PickedMember At(Group group, int32_t place);
    static PickedMember InSquad(int32_t place) { return At(Squad, place); }
    static PickedMember Anybody(Group group, int32_t place); // the place itself, whoever stands there

    bool IsInPlace() const { return GetPlace() == place; } // he has not even moved
    bool IsThere() const { return GetPlace() >= 0; }
    int32_t GetPlace() const; // by now; -1: gone
    const std::u16string& GetName() const { return name; }

    // For requests, by now. Who is gone is nowhere, as is one of another group.
    operator SquadPlace() const { return SquadPlace(group == Squad ? GetPlace() : -1); }
    operator HallPlace() const { return HallPlace(group != Squad ? GetPlace() : -1); }
    operator GroupPlace() const { return GroupPlace(GetPlace()); }

    explicit operator bool() const { return who.kind > 0; }

private:
    struct Identity
    {
        int64_t id = 0;
        int32_t kind = 0; // 0: a free place
        int64_t exp = 0;
        int32_t level = 0;
        std::u16string name;
    };
    static Identity Identify(Group group, int32_t place);
    bool IsHe(int32_t there) const;

    Group group = Squad;
    bool isAnybody = false;
    int32_t place = -1;
    Identity who;
    std::u16string name; // his kind's, where he has none
};
