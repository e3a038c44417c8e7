// The lobby's page of matches that go on now, to watch one.
#pragma once

#include "net/records/DAVLeague.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIListBox;

class CFLOAObserveDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 906 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetBattleList(const DAVBattleInfo& told);
    void RequestBattleList();

private:
    void OnCreate() override;
    void ShowPage();
    void Reload();
    void Watch();
    std::u16string ElapsedOf(const DAVBattle& battle) const;

    CDUIListBox* list = nullptr;
    DAVBattleInfo info;
    Pager pager{ { .format = u"%2d / %2d" } };
    bool isByItself = false; // the list comes anew, and nobody has asked: he stays on his page
    uint32_t arrived = 0, asked = 0, reloaded = 0, watched = 0; // by the clock; 0: never
};
