// The house that the player is in, and his own.
#pragma once

#include "core/Geometry.h"

#include <cstdint>

class cltMsg;
struct HouseEmployee;
struct HouseFacility;
struct HouseSolHall;

// Declares no data members and no virtual methods. The finders are const yet return pointers to
// non-const objects, so callers can change what they get through a const manager.
class cltHousingManagerClient
{
public:
    void OnMessage(int32_t type, const cltMsg& msg);
    bool IsOwnedByPlayer() const;
    bool IsEditingOwnHouse() const;
    int32_t GetHouseNumber() const;
    // The types of these results are only declared above; whoever looks inside one needs its full
    // definition.
    HouseEmployee* FindEmployee(int64_t id) const;
    HouseSolHall* FindSolHall(int64_t id) const;
    HouseFacility* GetFacility(int32_t index) const;
    bool IsCraftFacilityBusy() const;
    bool IsOtherFacilityBusy() const;
    int32_t FindSofum(int32_t number) const;
    void AddHouseNpc(int32_t slot, int32_t kind, int32_t x, int32_t y, Rect area, int32_t type);
    void RequestHouseInfo(int32_t target, uint8_t mode, int32_t value, uint8_t kind);
    void RunHousingMenuAction(int32_t personId, int32_t first, int32_t second, int32_t third);
    void RequestCloseHouse(int32_t value);
    void LeaveHouse(int32_t first, int32_t second);
    void CloseHouseDialogs();
    void SetCursorForDecoration(int32_t x, int32_t y);
};
