// The town's warehouse, with the page of it that the player has open.
#pragma once

#include "core/Lifetime.h"
#include "game/town/TownMessages.h"
#include "game/town/cltStructureMngBasic.h"

class cltWareHouseManager : public cltStructureMngBasic
{
public:
    cltWareHouseManager() : cltStructureMngBasic(STRUCTURE_WAREHOUSE) {}

    const WarehousePage& GetPage() const { return page; }
    void SetPage(const WarehousePage& told) { page = told; }
    bool SetSlot(int32_t ofPage, int32_t slot, const cltItem& item); // false: that page is not open

protected:
    Answered OperateOwn(const cltServerResponseValue& value) override;

private:
    WarehousePage page;
    Lives ofHero{ LivesFor::Hero, page };
};
