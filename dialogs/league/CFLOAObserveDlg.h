// The lobby's page of matches that go on now, to watch one.
#pragma once

#include "net/records/DAVLeague.h"
#include "ui/CDialogInterface.h"

class CDUIListBox;

class CFLOAObserveDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 906;

    const DialogLayout& Layout() const override;
    void Action() override;
    void SetBattleList(const DAVBattleInfo& told);
    void ShowListPage(int32_t newPage);
    void RequestBattleList();

private:
    void OnCreate() override;
    void Back() { ShowListPage(page - 1); }
    void Next() { ShowListPage(page + 1); }
    void Reload();
    void Watch();
    std::u16string ElapsedOf(const DAVBattle& battle) const;

    CDUIListBox* list = nullptr;
    CDUIStatic* pageText = nullptr;
    DAVBattleInfo info;
    int32_t page = 0;
    uint32_t arrived = 0, asked = 0, reloaded = 0, watched = 0; // by the clock; 0: never
};
