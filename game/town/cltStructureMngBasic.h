// The manager of one kind of town structure: it keeps what the server tells of the structure where the player stands,
// and turns the server's answers into sounds and texts of the open dialog.
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "game/common/cltServerResponseValue.h"
#include "game/town/cltStrInfo.h"

#include <cstdint>
#include <string>
#include <vector>

class CDUIEditBox;
class CDUIListBox;
class CFStrBaseDlg;
class cltItem;

enum StructureKind : int32_t
{
    STRUCTURE_CITYHALL = 1,
    STRUCTURE_BANK = 2,
    STRUCTURE_MARKET = 4,
    STRUCTURE_FIGHT = 8,
    STRUCTURE_GUILD = 15,
    STRUCTURE_HOSPITAL = 22,
    STRUCTURE_WARPSTATION = 26,
    STRUCTURE_TRAININGSCHOOL = 28,
    STRUCTURE_WAREHOUSE = 29,
    STRUCTURE_TRADINGPOST = 30,
    STRUCTURE_GUILDHOUSE = 31,
    STRUCTURE_BATERPOST = 32,
};
inline constexpr StructureKind kTownBuildings[] = { STRUCTURE_CITYHALL, STRUCTURE_BANK, STRUCTURE_MARKET,
    STRUCTURE_FIGHT, STRUCTURE_GUILD, STRUCTURE_HOSPITAL, STRUCTURE_WARPSTATION, STRUCTURE_TRAININGSCHOOL,
    STRUCTURE_WAREHOUSE, STRUCTURE_TRADINGPOST, STRUCTURE_GUILDHOUSE, STRUCTURE_BATERPOST };

class cltStructureMngBasic
{
public:
    explicit cltStructureMngBasic(StructureKind kind) : kind(kind) {}
    virtual ~cltStructureMngBasic() = default;

    virtual void EnterStructure(); // the player has opened its dialog: asks the server
    void AskForInfo() const;       // once more, for the open dialog
    int32_t ServerRtnValOperate(); // shows what the server answered; the open dialog calls it every third frame
    void SetServerRtnValue(const cltServerResponseValue& value); // who has closed it is told at once
    void SetStrInfo(const cltStrInfo& source);

    bool IsStructureOwner(CharSlot personSlot) const;
    bool IsOwnGuildMaster(GuildId guild) const;
    void FillOwnerText(CDUIEditBox& box) const;
    void FillHistoryList(CDUIListBox& list); // once
    void ShowHistoryAgain() { historyShown = false; }

    StructureKind GetStructureKind() const { return kind; }
    int32_t GetVillage() const { return village; } // 0 until the dialog has been opened
    cltStrInfo& GetStrInfo() { return info; }
    const cltStrInfo& GetStrInfo() const { return info; }
    void SetDialog(CFStrBaseDlg* open) { dialog = open; }
    CFStrBaseDlg* GetDialog() const { return dialog; }
    void SetExplainTime(uint32_t time) { explainTime = time; }

protected:
    enum class Answered
    {
        No,    // not one of its own
        Yes,   // shown, or not worth a word
        Later, // what it speaks of is not known yet
    };
    virtual Answered OperateOwn(const cltServerResponseValue&) { return Answered::No; }

private:
    void MakeTitle();

    StructureKind kind;
    int32_t village = 0;
    Idle<std::u16string> title;
    cltStrInfo info;
    std::vector<cltServerResponseValue> responses; // that wait, the oldest first
    Lives visit{ LivesFor::Hero, village, responses };
    CFStrBaseDlg* dialog = nullptr;
    Idle<uint32_t> explainTime;
    bool historyShown = false;
};

int32_t CalcStoreFee(const cltStrInfo& structure, const cltItem& item); // 10..10000
// "village structure"; false when it cannot be told.
bool GetStructurePlaceText(uint8_t structureKind, uint8_t village, char16_t (&out)[128], bool always);
int64_t GetGuildTax(int32_t level);
