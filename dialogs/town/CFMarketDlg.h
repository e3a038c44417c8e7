// The market: players buy what others have put up for sale there, and sell their own things.
#pragma once

#include "dialogs/town/CFStrBaseDlg.h"

class CFMarketDlg : public CFStrBaseDlg
{
public:
    static constexpr WindowId kId{ 85 };

    static bool AdmitsHero(); // else he is told why not
    const Facility& GetFacility() const override;
    void Search(int32_t unique, int32_t variant); // opens the buyers' page
    void SearchAgain();
    void Refresh() override; // the offers, while the player looks at them
    void ShowPage(int32_t page, int32_t pages);
    void OnAnswer(bool bought); // of the server, to a purchase
};
