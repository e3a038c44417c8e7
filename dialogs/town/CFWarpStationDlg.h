// The warp station: to another town at once, for a fee here and one there.
#pragma once

#include "dialogs/town/ColosseumBuilding.h"

struct WarpStationList;

class CFWarpStationDlg : public CFStrBaseDlg
{
public:
    static constexpr WindowId kId{ 100 };

    const Facility& GetFacility() const override;
    void ShowStations(const WarpStationList& list);
};

class CFColWarpStationDlg : public CFWarpStationDlg, public ColosseumBuilding
{
public:
    static constexpr WindowId kId{ 307 };

    const Facility& GetFacility() const override;
};
