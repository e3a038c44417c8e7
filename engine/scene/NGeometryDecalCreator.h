// The floor of a model as a surface for what lies on it: of a bridge, a stage, or a whole map.
#pragma once

#include "engine/CellKey.h"
#include "engine/world/NDecalCreator.h"

#include <mutex>

class NGeometryDecalCreator final : public NDecalCreator
{
public:
    explicit NGeometryDecalCreator(NiAVObject& model); // which stands still
    ~NGeometryDecalCreator() override;
    void Collect(const Box& box, std::vector<DecalTriangle>& triangles) override;

private:
    struct Item
    {
        DecalTriangle triangle;
        Box bounds;
    };

    void Build(); // at the first question
    void AddMesh(const NiMesh& mesh);
    void SortIntoFields();
    CellKey FieldAt(float x, float y) const; // the nearest one for places outside

    const NiPointer<NiAVObject> model;
    std::once_flag built;
    std::vector<Item> items;

    // The items seen from above, in fields of equal size; an item is listed in each that it touches.
    Box extent;
    CellKey fieldCounts{ 0, 0 };
    std::vector<std::vector<uint32_t>> fields; // row by row
};
