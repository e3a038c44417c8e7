/*
 * Adds the city hall's own data to the shared structure manager. The ruler and his rival's offer
 * are read from the record the base keeps, while the state, chiefs and level detail are set
 * separately.
 */
#pragma once

#include "core/Idle.h"
#include "core/Lifetime.h"
#include "game/town/cltStructureMngBasic.h"
#include "net/records/Village.h"

class cltCityHallManager : public cltStructureMngBasic
{
public:
    cltCityHallManager() : cltStructureMngBasic(STRUCTURE_CITYHALL) {}

    void EnterStructure() override;
    static bool IsConstructionAllowed(int32_t kindId);

    // Refers into the base's record, so the caller sees later changes to it.
    const cltStrInfo::CityHall& GetRule() const { return GetStrInfo().cityHall; }
    bool IsRuledByPlayer() const { return IsOwnGuildMaster(GetRule().ruler); }
    int32_t GetMinOffer() const; // points with which a guild may apply
    uint8_t GetState() const { return state; }
    void SetState(uint8_t value) { state = value; }
    void SetChiefs(const VillageChiefs& told) { chiefs = told; }
    void SetLevelDetail(int32_t value) { levelDetail = value; }

protected:
    Answered OperateOwn(const cltServerResponseValue& value) override;

private:
    uint8_t state = 0;
    Idle<VillageChiefs> chiefs;
    Idle<int32_t> levelDetail;
    // Declared after state, because it takes a reference to it.
    Lives ofPlace{ LivesFor::Place, state };
};
