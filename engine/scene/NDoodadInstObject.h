// One placed doodad and, while its block is loaded, its model in the scene.
#pragma once

#include "engine/world/DoodadDesc.h"
#include "scenegraph/NiAVObject.h"
#include "scenegraph/NiIntegerExtraData.h"

#include <atomic>
#include <string>

enum DoodadOwner : int32_t
{
    kMapDoodad = 10,    // of the map's file
    kPlacedDoodad = 11, // put there by the game
};

enum class DoodadGround : uint8_t
{
    Solid, // nobody walks where it stands
    Open,  // one can stand in it, as in a gate or on a bench; its cells know it all the same
};

class NDoodadInstObject
{
public:
    NDoodadInstObject(
        DoodadOwner owner, const DoodadDesc& desc, bool offGrid, DoodadGround ground = DoodadGround::Solid)
        : owner(owner), desc(desc), offGrid(offGrid), ground(ground)
    {
    }

    DoodadOwner GetOwner() const { return owner; }
    const DoodadDesc& GetDesc() const { return desc; }
    uint32_t GetId() const { return desc.id; }
    bool IsOffGrid() const { return offGrid; } // comes with the map, not with a block
    bool IsSolid() const { return ground == DoodadGround::Solid; }

    NiAVObject* GetModel() const { return model; }
    void SetModel(NiAVObject* value) { model = value; }
    // One that stands on several blocks gets its model from the first that is loaded.
    bool ClaimModel() { return !claimed.exchange(true); }
    void ReleaseModel();

    void SetPosition(const NiPoint3& position);
    void SetHeight(float z) { SetPosition({ desc.x, desc.y, z }); }
    void SetRotation(float x, float y, float z); // radians
    void SetScale(float scale);                  // in model units: 40 is the world's
    void ApplyPlace();                           // to the model

private:
    DoodadOwner owner;
    DoodadDesc desc;
    bool offGrid;
    DoodadGround ground;
    std::atomic<bool> claimed = false;
    NiPointer<NiAVObject> model;
};

// Ties a model to its doodad. Its text names the model, so that a picked one leads back: "##11_100230017".
class NiExDooadInstID : public NiIntegerExtraData
{
    NI_OBJECT(NiExDooadInstID, NiIntegerExtraData);

public:
    static constexpr const char* kName = "NiExDoodadInstID";

    explicit NiExDooadInstID(uint32_t id = 0, int32_t owner = kMapDoodad);
    uint32_t GetId() const { return uint32_t(GetValue()); }
    int32_t GetOwner() const { return owner; }
    const std::string& GetText() const { return text; }

private:
    int32_t owner;
    std::string text;
};

int32_t ParseInstanceCode(const char* nodeName); // the owner in such a name; 0: none
