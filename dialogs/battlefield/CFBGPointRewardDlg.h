// What battleground points buy, five things a page.
#pragma once

#include "net/records/BattleGround.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIImageStatic;
class CDUIListView;

class CFBGPointRewardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 842 };

    const DialogLayout& Layout() const override;
    void Show() override;
    void SetItemList(const BattleGroundRewards& told);
    void RefreshMyPoints();

private:
    // Taken from the message record, so the control arrays and the loops over them always fit the
    // rows that a page brings.
    static constexpr size_t kRows = BattleGroundRewards::kRows;
    void AskForPage(int32_t wanted);
    void SelectRow(int32_t row);
    void LimitCount();
    void Exchange();
    void Help();
    static int32_t GetPoints();

    CDUIColorStatic* explanation = nullptr;
    std::array<CDUIImageStatic*, kRows> faces{};
    std::array<CDUIListView*, kRows> items{};
    std::array<CDUIStatic*, kRows> names{}, prices{};
    CDUIStatic* points = nullptr;
    CDUIEditBox* count = nullptr;
    ServedPager pager;
    // The last page accepted; selected is an index into its rows.
    BattleGroundRewards rewards;
    // -1 means no row, and Exchange then does nothing. It has to be tested before it is used as an
    // index.
    int32_t selected = -1;
};
