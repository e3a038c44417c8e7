// Finds what a ray through the scene hits: bounds first, then the triangles of the candidates.
#pragma once

#include "scenegraph/NiAVObject.h"

class NiPick
{
public:
    struct Record
    {
        NiPointer<NiAVObject> object;
        NiPoint3 point;  // by the coordinate setting
        NiPoint3 normal; // of the face
        float distance = 0;
        uint32_t triangle = 0;
    };

    // Tests one object in place of the triangle test: adds what it finds with AddRecord and answers whether there was
    // any.
    class PickObjectPolicy : public NiRefObject
    {
    public:
        virtual bool FindIntersections(
            const NiPoint3& origin, const NiPoint3& direction, NiPick& pick, NiAVObject& object) = 0;
    };

    bool findAll = true;        // else the first of the sorted hits alone
    bool sort = true;           // nearest first
    bool boundsOnly = false;    // a hit of the bound is a hit; the distance leads to its middle
    bool frontOnly = false;     // faces seen from behind do not count
    bool observeCulled = false; // hidden objects do not count
    bool worldCoordinates = true;

    void SetTarget(NiAVObject* value) { target = value; }
    NiAVObject* GetTarget() const { return target; }
    void SetPolicy(PickObjectPolicy* value) { policy = value; }

    // The direction need not have length 1; distances are in its lengths. Appending keeps the old results.
    bool PickObjects(const NiPoint3& origin, const NiPoint3& direction, bool append = false);
    const std::vector<Record>& GetResults() const { return results; }
    void ClearResults() { results.clear(); }
    void AddRecord(Record record) { results.push_back(std::move(record)); }

private:
    void Visit(NiAVObject& object, const NiPoint3& origin, const NiPoint3& direction, const NiPoint3& unit);
    bool TestTriangles(NiAVObject& object, const NiPoint3& origin, const NiPoint3& direction);

    NiPointer<NiAVObject> target;
    NiPointer<PickObjectPolicy> policy;
    std::vector<Record> results;
};

struct NiTriangleHit
{
    float distance = 0; // in lengths of the direction
    float u = 0, v = 0; // share of the second and the third corner
    NiPoint3 normal;
};
bool NiHitTriangle(const NiPoint3& origin, const NiPoint3& direction, const NiPoint3& a, const NiPoint3& b,
    const NiPoint3& c, bool frontOnly, NiTriangleHit& hit);
