// The doodads that a map wants out of the way when the player says so: what would stand before the camera. Their
// numbers come from a small file beside the map.
#pragma once

#include <cstdint>
#include <set>
#include <string_view>

class NDoodadInstObject;

class NIgnoreDoodadList
{
public:
    // Binary; as text when its name ends with "igt". False, and nothing is on the list, when it cannot be read.
    bool Load(std::string_view path);
    void Clear();

    void OnDoodad(NDoodadInstObject& doodad); // its model has come into the scene
    void Forget(NDoodadInstObject& doodad);   // it goes for good
    void SetHide(bool on);                    // all that are on the list

private:
    bool ReadBinary(std::string_view bytes);
    void ReadText(std::string_view text);

    std::set<int32_t> ids;
    std::set<NDoodadInstObject*> doodads; // with a number of the list
    bool hide = false;
};
