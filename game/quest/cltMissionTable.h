// The missions that people and items hand out: what each asks for, and what begins them.
#pragma once

#include <array>
#include <cstdint>
#include <vector>

struct MissionRow
{
    int32_t index = 0;
    int32_t type = -1;       // -1 for an unknown one
    int32_t target = -1;     // what it is about, where the type names something
    int32_t columns[6] = {}; // 3 to 8
};

struct MissionStart
{
    enum Starter : int32_t
    {
        kPerson = 1,
        kItem = 2,
    };

    int32_t index = 0;
    int32_t starter = -1;
    int32_t value = 0, column4 = 0;
    int32_t kind = -1; // 0: by persuading
    int32_t column6 = 0;
    std::array<int32_t, 8> values{}; // the server's
};

class cltMissionTable
{
public:
    cltMissionTable(); // reads the table

    const MissionRow* FindMission(int32_t index) const; // null when there is none, as the next
    const MissionStart* FindStartRow(int32_t index) const;
    int32_t FindStartIndex(int32_t starter, int32_t value) const; // -1
    int32_t GetStartKind(int32_t index) const;                    // 1 when there is no such start
    void SetStartValues(int32_t index, const std::array<int32_t, 8>& values);

    static bool IsQuizTextEqual(int32_t textId, const char16_t* text);
    static int32_t GetMissionTypeFromName(const char16_t* name); // -1

private:
    std::vector<MissionRow> missions;
    std::vector<std::array<int32_t, 2>> groups;
    std::vector<MissionStart> starts;
};
