/*
 * Holds the city hall's values as plain state: setters and mutable references put them in, getters
 * hand them out, and no setter checks what it is given. The base class is told STRUCTURE_CITYHALL
 * at construction, and entering the building and its own server answers go through overrides.
 * Chiefs and level detail are optional, so that "not told yet" differs from a told zero.
 */
#pragma once

#include "game/common/cltStructureMngBasic.h"
#include "net/records/Village.h"

#include <optional>
#include <string>
#include <vector>

struct MoneyMove // the city hall's book
{
    int16_t kind = 0;
    uint8_t rest[46] = {};
};
// 2 bytes of kind and 46 of rest make 48 without padding; a change in size stops the build here.
static_assert(sizeof(MoneyMove) == 48);

class cltCityHallManager : public cltStructureMngBasic
{
public:
    explicit cltCityHallManager(cltCharManager* characters) : cltStructureMngBasic(characters, STRUCTURE_CITYHALL) {}

    void EnterStructure() override;
    static bool IsConstructionAllowed(int32_t kindId);

    uint8_t GetState() const { return state; }
    void SetState(uint8_t value) { state = value; }
    int32_t GetRulingGuild() const { return rulingGuild; }
    int32_t GetApplicantGuild() const { return applicantGuild; }
    void SetGuilds(int32_t ruling, int32_t applicant)
    {
        rulingGuild = ruling;
        applicantGuild = applicant;
    }
    int64_t GetVillageMoney() const { return villageMoney; }
    void SetVillageMoney(int64_t money) { villageMoney = money; }
    // Callers get the list itself, not a copy, and change it directly.
    std::vector<MoneyMove>& GetMoneyMoves() { return moneyMoves; }
    std::u16string& GetPublicMessage() { return publicMessage; }
    void SetChiefs(const VillageChiefs& told) { chiefs = told; }
    const std::optional<VillageChiefs>& GetChiefs() const { return chiefs; } // nothing before they arrived
    void SetLevelDetail(int32_t value) { levelDetail = value; }
    std::optional<int32_t> GetLevelDetail() const { return levelDetail; }

protected:
    Answered OperateOwn(const cltServerResponseValue& value) override;

private:
    uint8_t state = 0;
    int32_t rulingGuild = 0, applicantGuild = 0;
    int64_t villageMoney = 0;
    std::vector<MoneyMove> moneyMoves;
    std::u16string publicMessage;
    std::optional<VillageChiefs> chiefs;
    std::optional<int32_t> levelDetail;
};
