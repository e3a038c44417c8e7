// The rules of the special strengthening: what the server told of its materials and rates.
#pragma once

#include "core/Lifetime.h"

#include <array>
#include <cstdint>
#include <map>
#include <span>
#include <vector>

class SpecialStrengthenInfo
{
public:
    static constexpr int32_t kGradeSteps = 11;
    struct Row // as the message brings it
    {
        int32_t group = 0;
        int32_t material = 0;
        int32_t counts[kGradeSteps] = {};
    };
    static_assert(sizeof(Row) == 52);

    // How much of each material the step takes; false when one of them has no rule.
    bool GetRates(bool safe, int32_t step, int32_t group, std::span<const int32_t> materials, int32_t* counts);
    std::vector<int32_t> GetValuesOfGroup(bool safe, int32_t group) const; // its materials
    int32_t GetKind(int32_t group) const;                                  // 10 or 11 steps; 0 unknown
    bool IsReceived() const { return received; }
    void SetReceived() { received = true; }
    void ClearSelectedKey() { selectedKey = -1; }
    int32_t GetSelectedKey() const { return selectedKey; }
    void SetValues10(const int32_t (&keys)[10]);
    void SetValues11(const int32_t (&newValues)[kGradeSteps]);
    int32_t GetValue11(int32_t step) const { return step >= 0 && step < kGradeSteps ? values[step] : 0; }
    void SetRows(bool safe, std::span<const Row> newRows);

private:
    using Rows = std::map<int32_t, std::vector<Row>>; // by material

    Rows rows[2]; // ordinary, safe
    std::map<int32_t, int32_t> kinds;
    std::array<int32_t, 10> materialKeys = { -1, -1, -1, -1, -1, -1, -1, -1, -1, -1 };
    std::array<int32_t, kGradeSteps> values{};
    int32_t selectedKey = -1;
    bool received = false;
    Lives ofConnection{ LivesFor::Connection, *this };
};
