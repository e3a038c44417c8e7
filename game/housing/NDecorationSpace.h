// A surface of the house, or of a piece of furniture, on which decorations stand: they hang below its attach node and
// have their places in its coordinates. Found by the name of its node in the model.
#pragma once

#include "game/housing/SpaceKind.h"
#include "scenegraph/NiNode.h"

#include <string>
#include <vector>

namespace DECSYS
{
    class NDecoration;

    class NDecorationSpace
    {
    public:
        NDecorationSpace(NiAVObject& source, SpaceKind kind, uint32_t zones);
        ~NDecorationSpace();
        NDecorationSpace(const NDecorationSpace&) = delete;
        NDecorationSpace& operator=(const NDecorationSpace&) = delete;

        SpaceKind GetKind() const { return kind; }
        const std::string& GetKeyName() const { return keyName; } // "##10_100640064:HFLOOR01"
        NiAVObject& GetSource() const { return *source; }
        NiNode& GetAttachNode() const { return *attachNode; }
        const NiPoint3& GetNormal() const { return normal; } // in the world
        NiMatrix3 GetRotationForAngle(float radians) const;  // of what stands on it, in its coordinates
        bool CanCarry(std::span<const SpaceKind> kinds, uint32_t wantedZones) const;

        // Those that stand on it, the last that came first.
        const std::vector<NDecoration*>& GetDecorations() const { return decorations; }
        void LinkDecoration(NDecoration& decoration);
        void UnlinkDecoration(NDecoration& decoration);

    private:
        void FindFacing();
        void PlaceAttachNode();

        SpaceKind kind;
        uint32_t zones;
        NiPointer<NiAVObject> source;
        NiPointer<NiNode> attachNode;
        std::string keyName;
        NiPoint3 normal{ 0, 0, 1 }, modelNormal{ 0, 0, 1 };
        NiMatrix3 placementRotation;
        std::vector<NDecoration*> decorations;
    };

    void UpdatePlaced(NiAVObject& object); // and the bounds of all above it, or nobody would see it
    const NiAVObject* FindDoodadRoot(const NiAVObject* object); // "##11_4" above it, or itself; null: none

    // Which part of the house a piece of floor belongs to, by the ground plan.
    class NDecorationZoneList
    {
    public:
        void AddZone(const float (&limits)[4], uint32_t bits); // greatest x, least y, greatest y … as FindZone compares
        void ClearZones() { zones.clear(); }
        uint32_t FindZone(const NiAVObject& surface) const; // all of them where nothing is said

    private:
        struct Zone
        {
            float limits[4];
            uint32_t bits;
        };
        std::vector<Zone> zones;
    };
}
