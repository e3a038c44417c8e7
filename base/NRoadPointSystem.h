// The net of roads over all maps: numbered points with up to four links each way they lead. Characters that walk by
// themselves and the mini-map's routes follow it.
#pragma once

#include <cstdint>
#include <memory>
#include <mutex>
#include <string_view>
#include <vector>

struct RoadPoint
{
    static constexpr uint16_t kFree = 0xFFFF;

    bool AddLink(int32_t target); // true when it is linked, also before; false when four others are
    int32_t GetLink(int32_t position) const { return position >= 0 && position < 4 ? links[position] : 0; }
    int32_t DistanceTo(int32_t toX, int32_t toY) const;

    uint16_t number = kFree;
    int16_t map = -1;
    int16_t x = 0, y = 0;
    int16_t links[4] = {};
    int32_t count = 0;
};
static_assert(sizeof(RoadPoint) == 20);

class RoadPointListener
{
public:
    virtual ~RoadPointListener() = default;
    virtual void OnPointAdded(int32_t number) = 0;
    virtual void OnLinkAdded(int32_t number, int32_t target) = 0;
    virtual void OnPointRemoved(int32_t number) = 0;
};

class NRoadPointSystem
{
public:
    static constexpr int32_t kMaxCapacity = 19'999;

    bool Create(int32_t newCapacity, int32_t newReach, int32_t newMinimum);
    bool Load(std::u16string_view path);
    void ClearPoints();
    void AddListener(std::unique_ptr<RoadPointListener> listener);

    const RoadPoint* GetRoadPoint(int32_t number) const; // null outside 1 … capacity - 1; may be free
    const RoadPoint* GetUsedRoadPoint(int32_t number) const;
    int32_t GetHighest() const { return highest; }

    const RoadPoint* FindPointAt(int32_t map, int32_t x, int32_t y) const;
    std::vector<int32_t> FindPointsInRange(int32_t map, int32_t x, int32_t y) const;
    // 0 when the map has none, or with `range` none in reach; with `minimum` it may not be too near either.
    int32_t FindNearestPoint(int32_t map, int32_t x, int32_t y, bool range, bool minimum) const;

    // For who draws the net from another thread.
    void Lock() { mutex.lock(); }
    void Unlock() { mutex.unlock(); }

private:
    std::vector<std::unique_ptr<RoadPointListener>> listeners;
    std::vector<RoadPoint> points; // by number
    int32_t reach = 20;
    int32_t minimumDistance = 0;
    int32_t highest = 0;
    std::recursive_mutex mutex;
};
