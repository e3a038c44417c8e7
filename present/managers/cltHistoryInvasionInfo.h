// The invasions out of history: which are open, and the notices about them.
#pragma once

#include "core/Lifetime.h"
#include "core/SysTime.h"

#include <cstdint>
#include <map>
#include <string>

class cltMsg;

class cltHistoryInvasionInfo
{
public:
    static constexpr int32_t kKinds = 6;
    struct Info
    {
        int32_t kind = -1;
        int32_t nameText = 0, explanation = 0, wonText = 0, lostText = 0; // interface texts
        std::u16string picture;
        int32_t pictureCentre = 0; // of what the result shows of it
        SysTime opens;
        bool isPlanned = false, wasOpened = false;
    };

    cltHistoryInvasionInfo(); // reads the table

    const Info* GetInfo(int32_t kind) const; // null: there is none
    int32_t GetMinutesLeft(const Info& info) const;
    bool IsOpen(const Info& info) const; // the server said so, or its time has come

    void UpdateState(const cltMsg& msg);
    void Warp(int32_t kind);
    void ShowNotice(const char16_t* text, int32_t value);
    void NoticeUpside(const cltMsg& msg);
    void BossKillNotice(const cltMsg& msg);
    void CloseDialogs();

private:
    void ForgetServer(); // the table stays

    std::map<int32_t, Info> kinds;
    Lives ofConnection{ LivesFor::Connection, [this] { ForgetServer(); } };
};
