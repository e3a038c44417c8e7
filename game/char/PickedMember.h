// Whom the player has picked is a mercenary, not a place: exchanges put another one there before he is done. The
// requests know places only, so one that has moved counts as gone.
//
//     AskToSend(title, question, DismissRequest{ .place = uint8_t(place) }, PickedMember::At(PickedMember::Squad,
//     place));
#pragma once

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

    bool IsInPlace() const; // he still stands there, or the place is still free
    bool IsThere() const { return IsInPlace(); }
    int32_t GetPlace() const { return place; }
    const std::u16string& GetName() const { return name; }
    explicit operator bool() const { return kind > 0; }

private:
    Group group = Squad;
    int32_t place = -1;
    int64_t id = 0;
    int32_t kind = 0;
    std::u16string name;
};
