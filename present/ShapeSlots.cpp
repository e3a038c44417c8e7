/*
 * Finds the name and kind of a slot on a character's model in one constant table, by table and id
 * together. The id alone is not enough: 0 is HEAD among the appearance slots, HAIR in the
 * equipment, WPNDM1 among the attached models and R_HANDDM1 among the dummies. The pointer
 * returned refers to static data and stays valid for the whole run.
 */
#include "present/ShapeSlots.h"

#include <iterator>

const ShapePartSlot* FindShapeSlot(ShapeTable table, int32_t id)
{
    using Kind = ShapeSlotKind;
    using Table = ShapeTable;
    // Each pair of table and id may stand here once, as the search takes the first match. The
    // helmet and the hair both name HAIR, so they address the same part of the model. A closing
    // true marks the names that depend on the class of weapon: the two weapon nodes and their two
    // places on the back. For example, Dummy with 14 gives BACKDM1 with that mark set.
    static constexpr ShapePartSlot slots[] = {
        { 0, "HEAD", Kind::Part, Table::Appearance },
        { 1, "HAIR", Kind::Part, Table::Appearance },
        { 2, "HAIRMAP", Kind::Texture, Table::Appearance },
        { 3, "SKINMAP", Kind::Texture, Table::Appearance },
        { 4, "SCALE", Kind::Scale, Table::Appearance },
        { kHelmetSlot, "HAIR", Kind::Part, Table::Equipment },
        { kArmourSlot, "ARMOR", Kind::Part, Table::Equipment },
        { kTrousersSlot, "PANTS", Kind::Part, Table::Equipment },
        { kGlovesSlot, "GLOVE", Kind::Part, Table::Equipment },
        { kBootsSlot, "BOOTS", Kind::Part, Table::Equipment },
        { kMainWeaponNode, "WPNDM1", Kind::Attached, Table::Attach, true },
        { kSecondWeaponNode, "WPNDM2", Kind::Attached, Table::Attach, true },
        { kHatNode, "HAIRDM1", Kind::Attached, Table::Attach },
        { kBodyNode, "BODYDM1", Kind::Attached, Table::Attach },
        { kFaceNode, "FACEDM1", Kind::Attached, Table::Attach },
        { kRideNode, "RIDEDM", Kind::Attached, Table::Attach },
        { 0, "R_HANDDM1", Kind::Node, Table::Dummy },
        { 1, "L_HANDDM1", Kind::Node, Table::Dummy },
        { kHeadDummy, "HEADDM1", Kind::Node, Table::Dummy },
        { kCenterDummy, "CENTERDM1", Kind::Node, Table::Dummy },
        { 4, "R_SHOULDM1", Kind::Attached, Table::Dummy },
        { 5, "L_SHOULDM1", Kind::Attached, Table::Dummy },
        { 6, "R_ARMDM1", Kind::Attached, Table::Dummy },
        { 7, "L_ARMDM1", Kind::Attached, Table::Dummy },
        { 8, "R_KNEEDM1", Kind::Attached, Table::Dummy },
        { 9, "L_KNEEDM1", Kind::Attached, Table::Dummy },
        { 10, "R_FOOTDM1", Kind::Node, Table::Dummy },
        { 11, "L_FOOTDM1", Kind::Node, Table::Dummy },
        { kTailDummy, "TAILDM1", Kind::Node, Table::Dummy },
        { 13, "SHOTDM1", Kind::Node, Table::Dummy },
        { kMainWeaponBack, "BACKDM1", Kind::Node, Table::Dummy, true },
        { kSecondWeaponBack, "BACKDM2", Kind::Node, Table::Dummy, true },
    };
    for (const auto& slot : slots)
        if (slot.table == table && slot.id == id)
            return &slot;
    return nullptr;
}
