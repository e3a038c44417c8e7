// Who fights whom in the league, and where.
#pragma once

#include "net/records/League.h"
#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFLG3MatchDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 222;

    const DialogLayout& Layout() const override;
    void SetTitle(TextId text);
    // Replaces the kept page and both lists together, or leaves all of them alone.
    void SetFighterPage(const LeagueFights& told);

private:
    void OnCreate() override { RequestPage(0); }
    void RequestPage(int32_t wanted);
    // Asks for the page on display again, not for the first one.
    void Renew() { RequestPage(shown.page); }
    void Back();
    void Next();
    void FollowFight();
    void FollowVillage();
    const LeagueFight* GetSelected() const; // null
    void Travel();
    void Observe();

    CDUIStatic *title = nullptr, *pageText = nullptr;
    CDUIListBox *fights = nullptr, *villages = nullptr;
    // The last page accepted. Rows of fights hold indices into it, so it may only change when the
    // lists are filled anew.
    LeagueFights shown;
};
