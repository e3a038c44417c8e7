// The heroes and mercenaries to choose from in the league of duels.
#pragma once

#include <cstdint>

// Offers the roster, skills and equipment of the duel league by index or kind, and keeps the
// current turn, the only state stored in the class.
class CDUIControl;

class cltDAVCharInfo
{
public:
    // These three are only declared, so this header lets callers hold pointers to them but not
    // look inside.
    struct RosterEntry;
    struct SkillSet;
    struct Equipment;
    struct Turn
    {
        uint32_t start = 0, length = 0; // milliseconds
        bool mine = false;
        int32_t phase = 0;
    };

    bool LoadData();

    int32_t GetGeneralCount() const;
    int32_t GetClassCount() const;
    const RosterEntry* GetGeneralRosterEntry(int32_t index) const;
    const RosterEntry* GetClassRosterEntry(int32_t index) const;
    const SkillSet* GetSkillSet(int32_t kind) const;
    int32_t GetMaximum(int32_t value) const; // 0..5
    const Equipment* GetEquipment(int32_t kind) const;
    int32_t GetItemValue(const Equipment* equipment, int32_t index) const;
    uint8_t GetItemByte(const Equipment* equipment, int32_t index) const;
    // Accepts only an array of exactly five values.
    bool GetDefaultLook(int32_t kind, int16_t (&look)[5]) const;
    void SetTierImage(CDUIControl* control, uint8_t tier) const;

    // Refers to the stored turn, so a later SetTurn shows through a reference that was kept; copy
    // it to hold on to old values.
    const Turn& GetTurn() const { return turn; }
    void SetTurn(const Turn& newTurn) { turn = newTurn; }
    void ClearSelection();

private:
    Turn turn;
};
