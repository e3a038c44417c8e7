// How a match of the team league has ended, and what it brings.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIListView;
struct BFTeamRewardInfo;

class CFBFTeamLeagueRewardBoardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 709 };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnDestroy() override;
    void Fill(const BFTeamRewardInfo& told);

private:
    int32_t GetBanner() const;
    void StopWords() const;

    std::array<CDUIImageStatic*, 4> backs{};
    std::array<CDUIListView*, 3> items{};
    std::array<CDUIStatic*, 3> itemTexts{};
    std::array<CDUIImageStatic*, 2> experienceSigns{}; // of fighting, of work
    std::array<CDUIStatic*, 2> experiences{};
    CDUIColorStatic *points = nullptr, *record = nullptr;
    bool isVictory = true, isTold = false;
};
