// The player's party; the client keeps no other record of it.
#pragma once

#include "ui/CDialogInterface.h"

class cltMsg;
struct PartyMemberEntry;

class CFPartyDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 14;

    bool IsInParty() const;
    int32_t GetPartyId() const;
    int32_t GetMode() const;
    uint8_t GetOwnMemberFlag() const;
    bool IsPartyMember(int32_t charId) const;
    PartyMemberEntry* GetMember(int32_t place);
    void EnableRaidButtons(bool on);
    void MoveToMember(int32_t charId);
    void OnPartyCreated(const cltMsg& msg);
    void OnPartyJoined(const cltMsg& msg);
    void OnPartyDeleted(const cltMsg& msg);
    void OnMemberAdded(const cltMsg& msg);
    void OnMemberLeft(const cltMsg& msg);
    void OnMemberExpelled(const cltMsg& msg);
    void OnAllMembers(const cltMsg& msg);
    void OnLeaderChanged(const cltMsg& msg);
    void SetMemberMapPos(const cltMsg& msg);
    void OnMemberStatus(const cltMsg& msg);
    void OnSearchModeChanged(uint8_t mode);
    void OnRaidPartyCreated(const cltMsg& msg);
    void SetMemberFollowValue(int16_t slot, uint8_t value);
};
