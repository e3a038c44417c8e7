// The player's party: the window, and all that the client knows of the party. The others ask here who is in it.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "net/records/Party.h"
#include "ui/CDialogInterface.h"

#include <array>
#include <string>

class CDUIComboBox;
class CDUIListBox;
class CDUIStatic;

struct PartyMemberEntry
{
    bool isUsed = false;
    bool isLeader = false;
    CharId charId;
    std::u16string name;
    uint64_t experience = 0;
    int32_t level = 0;
    Idle<int32_t> following;
    int32_t maxLife = 0, life = 0;
    uint8_t mode = 0; // how the party looks for members

    struct Place
    {
        int32_t map = -1, x = 0, y = 0;
    } place;
};

class CFPartyDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 14 };
    static constexpr int32_t kMembers = 3;

    const DialogLayout& Layout() const override;
    void Show() override;
    void Reset() override;                      // out of the party
    void Refresh() override { SelectMember(); } // what he may do with the chosen one

    // --- Who is in it ---
    bool IsInParty() const { return party >= 0; }
    int32_t GetPartyId() const { return party; }
    int32_t GetMode() const;          // how it looks for members
    uint8_t GetOwnMemberFlag() const; // 1: the player leads
    bool IsPartyMember(CharId charId) const { return FindMember(charId) >= 0; }
    const PartyMemberEntry* GetMember(int32_t slot) const; // null outside
    int32_t GetMemberCount() const;

    void EnableRaidButtons(bool on);
    void RefreshMemberList();
    void MoveToMember(CharId charId);

    // --- What the server tells ---
    void OnPartyCreated(const PartyFounded& founded);
    void OnPartyJoined(const PartyJoined& joined);
    void OnPartyDeleted(int32_t id);
    void OnMemberAdded(const PartyNewMember& added);
    void OnMemberLeft(CharId charId, bool expelled);
    void OnAllMembers(const PartyMembers& all);
    void OnLeaderChanged(CharId charId);
    void SetMemberMapPos(const PartyMemberPlace& place);
    void OnMemberStatus(const PartyMemberState& state);
    void OnSearchModeChanged(uint8_t mode);
    void OnRaidPartyCreated(const PartyOfRaid& founded);
    void OnStagesOver() { isFixed = false; }
    void SetMemberFollowValue(int32_t slot, uint8_t value);

private:
    void OnCreate() override;

    int32_t FindMember(CharId charId) const; // -1 none
    int32_t FindRow(CharId charId) const;    // in the list
    void Enter(int32_t id, bool isFixed);
    void SetMember(int32_t slot, const PartyPerson& person, bool isLeader, uint8_t mode);
    void ShowWithList();
    const PartyMemberEntry* GetSelected() const;
    bool IsSelf(const PartyMemberEntry& member) const;

    void SelectMember();
    void Chat();
    void Warp();
    void Follow();
    void Leave();
    void HandOver();
    void MakeRaid();
    void ChangeMode();
    void Help();
    void CloseWindow();

    CDUIStatic *count, *modeName;
    CDUIListBox* list;
    CDUIComboBox* modes;
    CDUIButton *warp, *follow, *chat, *trust, *raid, *change;

    std::array<PartyMemberEntry, kMembers> members;
    int32_t party = -1;
    bool isFixed = false; // nobody can be sent away
    int32_t selected = -1;
    int32_t shownMode = -1; // of the search
    Lives ofParty{ LivesFor::Party, [this]
        {
            Reset();
            Hide();
        } };
};
