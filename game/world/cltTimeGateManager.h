// The gates that are open only during some hours, with the cells where they lead to.
#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

class cltGateManager;

struct TimeGate
{
    int32_t gate = 0; // whose destination map it has
    int32_t id = -1;
    int32_t firstHour = 0, lastHour = 0; // may cross midnight
    int32_t x = 0, y = 0;
};

class cltTimeGateManager
{
public:
    static constexpr size_t kTimeGates = 20;

    void SetTimeGateInfo(); // reads the table

    const TimeGate* Find(int32_t id) const;
    bool IsTimeGate(int32_t id) const { return Find(id); }
    int32_t GetTimeGateDestinationMap(int32_t id, const cltGateManager& gates) const; // -1 when there is none
    bool IsTimeGateOpen(int32_t id) const;                                            // by the server's date
    static bool IsOpenAt(const TimeGate& gate, int32_t hour);

private:
    std::vector<TimeGate> entries;
};
