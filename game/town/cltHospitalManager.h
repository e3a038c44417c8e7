#pragma once

#include "game/town/cltStructureMngBasic.h"

class cltHospitalManager : public cltStructureMngBasic
{
public:
    cltHospitalManager() : cltStructureMngBasic(STRUCTURE_HOSPITAL) {}

    // What the healer asks for each entry of his two lists.
    static constexpr int64_t GetFirstListPrice() { return 1000; }
    static constexpr int64_t GetSecondListPrice() { return 100; }

protected:
    Answered OperateOwn(const cltServerResponseValue& value) override;
};
