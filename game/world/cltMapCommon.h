// A loaded map: its size in cells, who or what occupies them, and the structures and gates that stand there. It works
// on the ground and the doodads of the 3D world that it was loaded into, shown or not, and answers without them too.
#pragma once

#include "engine/CellKey.h"

#include <cstdint>
#include <vector>

class NDoodadInstObject;
class NWorldManager;
enum class DoodadGround : uint8_t;

// Kinds of things whose number the game knows.
enum FieldObject : int32_t
{
    kGateObject = 50, // its value is the gate's number
    kHintObject = 924,
    kYesField = 9706, // who stands there gives a quiz its answer
    kNoField = 9707,
};

class cltMapCommon
{
public:
    cltMapCommon(int32_t map, int32_t type, int32_t width, int32_t height);
    cltMapCommon(const cltMapCommon&) = delete;
    cltMapCommon& operator=(const cltMapCommon&) = delete;
    virtual ~cltMapCommon();

    virtual bool OnMapLoaded(const char* /*basePath*/, int32_t /*worldKind*/) { return false; }
    void ClearCellIds(); // and puts the village's structures up again

    int32_t GetMapIndex() const { return map; }
    int32_t GetMapType() const { return type; }
    void SetWorld(uint32_t index) { world = index; } // the 3D world that it was loaded into
    int32_t GetVillage() const { return village; }   // 0: none
    void SetVillage(int32_t newVillage) { village = newVillage; }

    int32_t GetWidth() const { return width; }
    int32_t GetHeight() const { return height; }
    bool IsInMap(int32_t x, int32_t y) const { return x >= 0 && x < width && y >= 0 && y < height; }
    uint16_t GetCellId(int32_t x, int32_t y) const; // of the character who stands there; 0: nobody
    void SetCellId(int32_t x, int32_t y, uint16_t id);

    bool CellHasAttribute(int32_t x, int32_t y, uint16_t mask) const; // all bits of it
    // allowSpecial: for those who may enter water.
    static bool IsBlockedCell(int32_t x, int32_t y, int32_t map, bool allowSpecial);

    // Gates and what is to be taken; one can walk into them. Null: it cannot be.
    const NDoodadInstObject* PutFieldObject(int32_t x, int32_t y, int32_t kind, int32_t value);
    void RemoveFieldObject(uint32_t id); // some cover no cell by which they could be found
    void RemoveFieldObjectAt(int32_t x, int32_t y);
    int32_t GetFieldObjectAt(int32_t x, int32_t y) const;      // its kind, 0: none
    int32_t GetFieldObjectValueAt(int32_t x, int32_t y) const; // its second value
    bool GetFieldObjectInfoAt(int32_t& kind, int32_t& value, int32_t x, int32_t y) const;
    static int32_t GetDoodadValue(int32_t kind);
    // Puts up what the village has by now, and takes away what it has lost. True when something has come.
    bool PlaceVillageStructures();
    const NDoodadInstObject* FindProp(int32_t x, int32_t y) const; // of the village; null: none

private:
    struct Prop // of the village
    {
        int32_t x, y, kind;
        uint32_t id;
    };

    bool PutProp(const Prop& prop);   // one walks round it
    NWorldManager* FindWorld() const; // null: it has no ground
    const NDoodadInstObject* Put(int32_t x, int32_t y, int32_t kind, int32_t value, DoodadGround ground);
    const NDoodadInstObject* FindFieldObject(int32_t x, int32_t y) const;
    bool IsBlockedInside(int32_t x, int32_t y, bool allowSpecial) const;

    int32_t map, type;
    int32_t width, height;
    int32_t village = 0;
    uint32_t world = 0;
    std::vector<Prop> props;
};
