// Names on the characters' models that the shape manager dresses.
#pragma once

#include <cstdint>

enum class ShapeSlotKind
{
    Texture,
    Scale,
    Part,     // a piece of the body that is exchanged
    Attached, // a model on a node
    Node,     // carries effects and sheathed weapons
};

enum class ShapeTable
{
    Appearance,
    Equipment,
    Attach,
    Dummy,
};

struct ShapePartSlot
{
    int32_t id;
    const char* name;
    ShapeSlotKind kind;
    ShapeTable table;
    bool byWeaponClass = false; // heroes have one for each class of weapon
};

enum AttachNode : int32_t
{
    kMainWeaponNode,
    kSecondWeaponNode,
    kHatNode,
    kBodyNode,
    kFaceNode,
    kRideNode,
};

enum DummyNode : int32_t
{
    kHeadDummy = 2,
    kCenterDummy = 3,
    kTailDummy = 12,
    kMainWeaponBack = 14,
    kSecondWeaponBack = 15,
};

enum EquipmentSlot : int32_t
{
    kHelmetSlot,
    kArmourSlot,
    kTrousersSlot,
    kGlovesSlot,
    kBootsSlot,
};

const ShapePartSlot* FindShapeSlot(ShapeTable table, int32_t id); // null when there is none
