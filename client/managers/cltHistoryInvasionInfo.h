// The invasions out of history: which are open, and the notices about them.
#pragma once

#include <cstdint>

class cltMsg;

class cltHistoryInvasionInfo
{
public:
    static constexpr int32_t kKinds = 6;
    struct Info;

    const Info* GetInfo(int32_t kind) const;
    const Info* FindByStage(int32_t stage) const;
    void UpdateState(const cltMsg& msg);
    void Warp(int32_t kind);
    void ShowNotice(const char16_t* text, int32_t value);
    void NoticeUpside(const cltMsg& msg);
    void BossKillNotice(const cltMsg& msg);
    void CloseDialogs();
};
