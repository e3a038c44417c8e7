// Emoticons (table 0) and gestures (table 1).
#pragma once

#include <cstdint>

// The character and the person are passed by pointer, so these declarations are enough here.
class cltCharCommon;
class cltPersonInfoChild;

// An entry is addressed by table and id together, never by id alone; FindAnimationByCategory takes
// neither.
class cltEmoManager
{
public:
    const char16_t* GetName(int32_t table, int32_t id) const;
    bool IsOwned(const cltPersonInfoChild* person, int32_t table, int32_t id) const;
    void Request(int32_t slot, int32_t table, int32_t id, bool on);
    void Play(cltCharCommon* character, int32_t table, int32_t id, bool on);
    int32_t GetOption1(int32_t table, int32_t id) const;
    int32_t GetOption2(int32_t table, int32_t id) const;
    int32_t GetOption3(int32_t table, int32_t id) const;
    int32_t GetRange(int32_t table, int32_t id) const;
    int32_t GetValue(int32_t table, int32_t id) const;
    int32_t FindAnimationByCategory(int32_t category) const;
};
