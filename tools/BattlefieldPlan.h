// What the two battlefield tools share: the rooms with their files, what stands on a field, and its ground from above.
#pragma once

#include "core/Geometry.h"
#include "net/TextField.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

class CDialogInterface;
class CDUIImageStatic;

struct BattlefieldRoom
{
    int32_t map = 0;
    int32_t triggerFile = 0, objectFile = 0; // their numbers
};
std::vector<BattlefieldRoom> LoadBattlefieldRooms();

struct BFPlacedObject // as the files have it
{
    static constexpr int8_t kCommon = -1;

    int8_t side = kCommon; // 0..7
    uint8_t unused1 = 0;
    uint16_t place = 0; // among those of its side
    TextField<64> name;
    int32_t x = 0, y = 0; // cells
    int32_t turns = 0;    // quarters

    std::u16string GetName() const;
};
static_assert(sizeof(BFPlacedObject) == 144);

struct BFObjectFile // "NBattleField/ObjectData/1.BFO"
{
    static std::u16string GetPath(int32_t number);
    bool Load(std::u16string_view path);
    bool Save(std::u16string_view path) const;

    int32_t number = 0;
    std::vector<BFPlacedObject> objects;
};

class BattlefieldPlan // a picture in a dialog that shows a map's ground
{
public:
    bool Show(CDUIImageStatic& newPicture, int32_t map); // false: there is no such map
    Size GetCells() const { return cells; }
    Point GetCellUnderMouse() const;
    Rect ToDialog(Rect area) const; // from cells

private:
    CDUIImageStatic* picture = nullptr;
    Size cells{ 1, 1 };
};
