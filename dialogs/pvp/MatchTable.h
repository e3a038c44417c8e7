// Who fights whom in a competition, and where. The league's table and those of the tournaments fill it; from it the
// player travels to a fight or asks to watch it.
#pragma once

#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ListColumns.h"
#include "ui/Pager.h"

#include <array>
#include <vector>

class MatchTable : public CDialogInterface
{
public:
    void SetTitle(const char16_t* text);

protected:
    struct Fight
    {
        std::u16string first, second, firstRank, secondRank; // a rank is a class, a number or a server
        int32_t id = 0, map = 0;
        int32_t result = 0; // 0 the first has won, 1 the second, 2 nobody, 3 it is to come
        bool isRunning = false;
    };

    // The controls of each table follow each other by their ids.
    static consteval std::array<ControlBinding, 10> Controls(int32_t first, Columns fightColumns)
    {
        using D = MatchTable;
        return { Bind<&D::title>(first, u"statictext_title", kLineLeft),
            Bind<&D::fights>(first + 1, u"listbox_fight", fightColumns, kBar275, Change<&D::FollowFight>),
            Bind<&D::villages>(first + 2, u"listbox_village", Columns(kVillages), kBar275, Change<&D::FollowVillage>),
            RenewButton<&D::pager>(first + 3, u"button_renew"),
            Unnamed<CDUIButton>(first + 4, u"button_move", Click<&D::Travel>),
            PageText<&D::pager>(first + 5, u"statictext_page"),
            PageButton<&D::pager, -1, &D::AskForPage>(first + 6, u"button_prev"),
            PageButton<&D::pager, +1, &D::AskForPage>(first + 7, u"button_next"),
            Unnamed<CDUIButton>(first + 8, u"button_observe", Click<&D::Observe>), On<&D::CloseDialog>(kCloseButton) };
    }
    static constexpr std::array<ListColumn, 5> FightColumns(int32_t rankWidth, int32_t nameWidth, int32_t rankText)
    {
        const ListColumn rank{ rankWidth, kLineCentre, InterfaceText(rankText) };
        const ListColumn name{ nameWidth, kLineCentre, texts::Name };
        return { rank, name, { 30, kLineCentre, texts::Versus }, rank, name };
    }

    void ShowPage(std::vector<Fight> told, int32_t newPage, int32_t newLastPage);
    void SetRankTitle(const char16_t* text);

private:
    static constexpr ListColumn kVillages[] = { { 113, kLineCentre, InterfaceText(866) } };

    virtual void AskForPage(int32_t wanted) = 0;
    virtual void RequestSeat(int32_t fight) = 0; // to watch it

    void OnCreate() override { pager.Ask(0); }
    void FollowFight();
    void FollowVillage();
    const Fight* GetSelected() const; // null
    void Travel();
    void Observe();

    CDUIStatic* title = nullptr;
    CDUIListBox *fights = nullptr, *villages = nullptr;
    std::vector<Fight> shown;
    ServedPager pager;
};
