// What points buy: those of the guild, of battles, of fishing. One kind at a time, five things a page. The league of
// duels has a shop of its own, which only names other kinds of points.
#pragma once

#include "net/records/BattleGround.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>
#include <span>

class CDUIEditBox;
class CDUIIMEEditBox;
class CDUIListView;
class CDUIStatic;

class CFPointRewardDlg : public CDialogInterface // created for the kind of who is spoken to
{
public:
    static constexpr WindowId kId{ 188 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void Action() override;

    void ShowRewardList(const BattleGroundRewards& list);

protected:
    struct PointKind
    {
        uint8_t kind;
        int32_t title, tooFew; // interface, notify
        bool several;          // one may take more than one at once
    };
    virtual std::span<const PointKind> GetPointKinds() const; // the tabs', then those that only the server opens
    virtual std::span<CDUIButton* const> GetTabs() const { return tabs; }
    virtual int64_t GetPoints(int32_t ofTab) const;
    virtual bool LimitsGraded() const { return true; } // things with a grade are to be had one at a time

    void OnCreate() override;
    bool IsOfPrice() const;
    void SelectTab(int32_t tab);
    void SelectKind(int32_t place);
    void AskForPage(int32_t wanted);
    void SelectRow(int32_t row);
    void AskToExchange();
    void Exchange(int32_t item, int64_t price, int32_t kind, int32_t wanted);
    void ShowGuide();

    static constexpr int32_t kRows = BattleGroundRewards::kRows;
    std::array<CDUIImageStatic*, kRows> backs{};
    std::array<CDUIListView*, kRows> items{};
    std::array<CDUIStatic*, kRows> names{}, prices{};
    CDUIStatic* greeting = nullptr;
    CDUIEditBox *explanation = nullptr, *myPoints = nullptr;
    CDUIIMEEditBox* number = nullptr;
    CDUIButton* exchange = nullptr;
    ServedPager pager{ u"%d/%d", 1'500 };

private:
    std::array<CDUIButton*, 5> tabs{};
    const PointKind& GetPointKind(int32_t place) const { return GetPointKinds()[size_t(place)]; }

    BattleGroundRewards rewards;
    int32_t tab = 0, selected = -1; // a place among the kinds
};
