#pragma once

#include "game/char/CLibListMgr.h"

#include <memory>

class PartyNoticeList;

struct PartyMember
{
    uint8_t bytes[2] = {};
    int32_t values[3] = {};
    int32_t unique = -1;
    uint8_t flags[2] = {};
    int32_t more[2] = {};
};

class CPartyObj : public CObj
{
public:
    explicit CPartyObj(int32_t id) : CObj(0), id(id) {}

    bool IsParty(int32_t other) const { return inUse && id == other; }
    PartyMember* GetMember(int32_t i) { return i >= 0 && i < 3 ? &members[i] : nullptr; }
    int32_t GetId() const { return id; }
    void SetInUse(bool on) { inUse = on; }

private:
    int32_t id;
    bool inUse = false;
    PartyMember members[3];
};

// The parties that look for members. The own party is kept by its dialog.
class CPartyMgr : public CLibListMgr
{
public:
    CPartyMgr();
    ~CPartyMgr() override;

    CPartyObj* FindPartyObject(int32_t id) const; // null when it is not in use
    PartyNoticeList& GetNotices() { return *notices; }

private:
    std::unique_ptr<PartyNoticeList> notices;
};
