// A page of a building's window. The frame shows it, runs its Action and tells it of the thing that the player picks in
// his bag.
#pragma once

#include "dialogs/town/CFStrBaseDlg.h"

inline constexpr Color kListColor = 0xFF3DBCF2; // of the lists in these windows

class CFStrTabDlg : public CDialogInterface
{
public:
    // Where the player's bag stands while the page is open; null: it is not needed.
    virtual const CDUIControl* GetBagPlace() const { return nullptr; }
    virtual void OnBagPick() {}
    virtual void Leave() { SetVisible(false); } // for another page

protected:
    CFStrBaseDlg& Frame() const { return static_cast<CFStrBaseDlg&>(*GetParent()); }
    cltStructureMngBasic* Structure() const { return Frame().GetStructure(); }

    void Explain(const std::u16string& text) const { Frame().SetExplainText(text.c_str(), false); }
    void Explain(TextId text) const { Frame().SetExplainText(text.Get(), false); }

    int32_t& FeeRate() const;                                            // thousandths
    void ShowFeeRate(CDUIControl& control, int32_t surcharge = 0) const; // in percent
    int64_t CalcFee(int64_t amount) const;                               // of the building's owner
    static int64_t CarriedMoney();
};
