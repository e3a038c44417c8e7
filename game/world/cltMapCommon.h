// A loaded map: its size in cells, what stands on them and who may walk there. Needs no window.
#pragma once

#include <cstdint>

class cltMapCommon
{
public:
    virtual ~cltMapCommon() = default;
    int32_t PutFieldObject(int32_t x, int32_t y, int32_t kind, int32_t direction);
    void RemoveFieldObjectAt(int32_t x, int32_t y);
    bool IsInMap(int32_t x, int32_t y) const;
    bool IsBlockedCell(int32_t x, int32_t y, int32_t map, bool allowSpecial) const;
    bool CellHasAttribute(int32_t x, int32_t y, uint16_t mask) const;
    int32_t GetFieldObjectAt(int32_t x, int32_t y) const;
    int32_t GetFieldObjectValueAt(int32_t x, int32_t y) const;
    bool GetFieldObjectInfoAt(int32_t& kind, int32_t& value, int32_t x, int32_t y) const;
    int32_t GetDoodadValue(int32_t key) const;
    void ClearCellIds();
    void PlaceVillageStructures();
    int32_t GetWidth() const;
    int32_t GetHeight() const;
    int32_t GetMapIndex() const;
    int32_t GetVillage() const;
    void SetVillage(int32_t village);
    uint16_t GetCellId(int32_t x, int32_t y) const;
    void SetCellId(int32_t x, int32_t y, uint16_t id);
};
