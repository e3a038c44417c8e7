// The dungeon that one person enters alone.
#pragma once

#include <cstdint>

// Declares lookups of dungeon type entries, changes of state and requests, in a class without data
// members. Type entries go out as pointers to const, so a caller can read them but not alter them
// through this interface.
struct PersonIndunTypeInfo;

class cltPersonIndunManagerClient
{
public:
    const PersonIndunTypeInfo* GetTypeInfo(int32_t number) const;
    int32_t FindTypeInfoByName(const char16_t* name) const;
    int32_t FindTypeInfoByDungeon(int32_t dungeon) const;
    void RestartTimer(uint32_t milliseconds);
    void SetProgress(int32_t progress);
    bool IsInDungeon() const;
    void RequestWarp();
    void RequestGiveUp();
    void RequestUseStone();
    void RequestRankInfo(int32_t key, int32_t page, int32_t current);
    void WarpToEntrance();
    void OnPersonIndunEvent(int32_t event);
};

int32_t FindPersonIndunIndex(const char16_t* key); // 1..46; 0 unknown
