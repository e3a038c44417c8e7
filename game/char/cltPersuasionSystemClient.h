// People who can be won over for some weeks: with gifts, until they are sick of them and want something done first.
#pragma once

#include "core/Lasting.h"
#include "core/SysTime.h"
#include "core/WhoIds.h"
#include "game/quest/IMission.h"

#include <cstdint>
#include <map>
#include <string>
#include <vector>

class cltMsg;

class cltPersuasionSystemClient : public IMission
{
public:
    cltPersuasionSystemClient() { LoadData(); }

    bool RequestOpen(CharSlot charSlot, int32_t kind); // false: he is none of them
    bool IsNpcInPeriod(int32_t kind) const;
    bool IsBelowLimit(int32_t kind, int32_t count) const; // he can be won over once more
    int32_t GetGroupNumber(int32_t kind) const;           // -1
    void OnOpen(const cltMsg& msg);
    void OnInfo(const cltMsg& msg);
    void OnComplete(const cltMsg& msg);
    void OnNpcData(const cltMsg& msg);
    void OnMissionEvent(
        int32_t operation, int32_t unused, int32_t id, const MissionProgress* progress, int32_t unused2) override;

    void PlayOnNpc(const char16_t* effect, int32_t sound) const; // on whom the player talks to

private:
    struct Group
    {
        int32_t limit = 0; // of displeasure: then he wants something done
        int32_t gifts[2] = {};
        int32_t times = 0;
        int32_t talks = 0; // which of them he talks about his missions with
        SysTime start, end;
    };
    struct Gift
    {
        int32_t unique = 0, count = 0;
    };
    struct Talk
    {
        int32_t mission, text;
    };

    void LoadData();
    const Group* FindGroup(int32_t kind) const;
    Gift FindGift(const Group& group, int32_t which) const;
    std::u16string GiftText(const Group& group, int32_t which) const;

    std::map<int32_t, int32_t> groupOfKind;
    std::map<int32_t, Group> groups;
    std::map<int32_t, Gift> gifts;
    std::map<int32_t, std::vector<Talk>> talks;
    OfPlace<CharSlot> npcSlot;
};
