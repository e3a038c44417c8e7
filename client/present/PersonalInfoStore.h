// What the server told about the player's records, for the dialogs that show them.
#pragma once

#include <cstdint>

struct PersonalInfoDetail;

class PersonalInfoStore
{
public:
    void SetSummary(int32_t index, int32_t a, int32_t b, int32_t c); // 0 … 11
    bool SetDetails(const PersonalInfoDetail* records, int32_t count);
    void Reset();
};
