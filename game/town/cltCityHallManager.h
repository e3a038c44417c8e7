#pragma once

#include "core/Lifetime.h"
#include "game/town/cltStructureMngBasic.h"
#include "net/records/Village.h"

#include <optional>

class cltCityHallManager : public cltStructureMngBasic
{
public:
    cltCityHallManager() : cltStructureMngBasic(STRUCTURE_CITYHALL) {}

    void EnterStructure() override;
    static bool IsConstructionAllowed(int32_t kindId);

    const cltStrInfo::CityHall& GetRule() const { return GetStrInfo().cityHall; }
    bool IsRuledByPlayer() const { return IsOwnGuildMaster(GetRule().ruler); }
    int32_t GetMinOffer() const; // points with which a guild may apply
    uint8_t GetState() const { return state; }
    void SetState(uint8_t value) { state = value; }
    void SetChiefs(const VillageChiefs& told) { chiefs = told; }
    const std::optional<VillageChiefs>& GetChiefs() const { return chiefs; } // nothing before they arrived
    void SetLevelDetail(int32_t value) { levelDetail = value; }
    std::optional<int32_t> GetLevelDetail() const { return levelDetail; }

protected:
    Answered OperateOwn(const cltServerResponseValue& value) override;

private:
    uint8_t state = 0;
    std::optional<VillageChiefs> chiefs;
    std::optional<int32_t> levelDetail;
    Lives ofPlace{ LivesFor::Place, state, chiefs, levelDetail };
};
