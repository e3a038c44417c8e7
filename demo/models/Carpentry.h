// Builds from boards, walls and roofs that share one picture of materials: strips that repeat to the side, and a row of
// doors and windows.
#pragma once

#include "demo/models/Solid.h"
#include "scenegraph/NiAVObject.h"

namespace demo
{
    // One picture for all buildings.
    enum class Strip
    {
        Roof,
        Plaster,
        Stone,
        Beam,
        Planks,
        Leather, // these four are for small things
        Linen,
        Clay,
        Crust,
        Count,
    };
    enum class Item
    {
        Door,
        Window,
        Shutter,
        Cloth,
        Straw,
        Iron,
        Water,
        Canvas,   // with a lake in summer
        RedCloth, // of the teams of a battleground
        BlueCloth,
        Dark, // a hole that no light falls into
        Count,
    };
    platform::Image PaintBuildingMaterials(int32_t size = kPicture);

    class Carpenter
    {
    public:
        // Corners counter-clockwise from the lower left as seen from outside. The strip runs from its lower to its
        // upper edge; `from` and `to` choose a part of it, 0 … 1 from below.
        void Wall(const NiPoint3 (&corners)[4], Strip strip, float from = 0, float to = 1, float shift = 0);
        void Panel(const NiPoint3 (&corners)[4], Item item);
        // A box on the ground plan, standing.
        void Block(const NiPoint3& center, const NiPoint3& half, Strip strip, float turn = 0, bool withBottom = false);
        void Beam(const NiPoint3& from, const NiPoint3& to, float width, Strip strip = Strip::Beam); // square
        void Tube(const NiPoint3& from, const NiPoint3& to, float radiusFrom, float radiusTo, Strip strip,
            int sides = 8, bool isClosed = false);
        // Ridge along x; the sides reach over the walls. Answers the ridge's height above the eaves.
        float GableRoof(const NiPoint3& center, float halfLength, float halfWidth, float steepness, float overhang);

        void Shine(const NiPoint3& middle, float radius);             // of a lamp, on the ground below it
        void Flame(const NiPoint3& foot, float radius, float height); // the same from all sides

        void Add(const NiPointer<NiAVObject>& part) { others.push_back(part); } // that is no work of a carpenter

        NiPointer<NiAVObject> Finish(const char* name);

        float grain = 1;          // size of boards and stones, for small things
        float litShare = 0.65f;   // of the windows, at night
        bool burnsAlways = false; // where there is no day

    private:
        static void Quad(Surface& to, const NiPoint3 (&corners)[4], const NiPoint2 (&texture)[4]);
        Surface surface, lights, shine;
        std::vector<NiPointer<NiAVObject>> others;
    };
}
