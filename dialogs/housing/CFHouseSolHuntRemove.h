// Where a mercenary goes who no longer trains: into the squad, the hall or the house.
#pragma once

#include "ui/CDialogInterface.h"

class CFHouseSolHuntRemove : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 598 };

    const DialogLayout& Layout() const override;
    void SetPlace(int32_t newPlace);

private:
    void Send(int32_t target);

    int32_t place = 0;
};
