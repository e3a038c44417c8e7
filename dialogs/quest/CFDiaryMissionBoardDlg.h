// The diary's board of sixteen missions, with the prizes for its lines.
#pragma once

#include "net/records/MissionBoard.h"
#include "ui/CDialogInterface.h"

#include <vector>

class CDUIColorStatic;
class CDUIImageStatic;
class CDUIStatic;

class CFDiaryMissionBoardDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 677 };

    CFDiaryMissionBoardDlg();
    const DialogLayout& Layout() const override;

    void SetBoard(const MissionBoard& newBoard);
    void AskForNewBoard(const MissionBoardPrice& price);
    void AskForNewMission(const MissionBoardPrice& price);
    void AskToTake(const MissionBoardPrize& prize);

private:
    static constexpr int32_t kCells = MissionBoard::kCells, kLines = MissionBoard::kLines;

    void OnCreate() override;
    void HideAll();
    void ShowCell(int32_t place);
    void ShowPrize(int32_t line);
    void ShowEnd();
    void Leave();
    void RequestNewBoard();
    void OfferNewMission(int32_t cell);
    void RequestNewMission(int32_t cell);
    void RequestPrize(int32_t line);
    void RequestBonus();

    std::array<CDUIButton*, kCells> pictures, resets;
    std::array<CDUIStatic*, kCells> counts;
    std::array<CDUIImageStatic*, kCells> ticks;
    std::array<CDUIImageStatic*, kLines> frames, taken;
    std::array<CDUIListView*, kLines> prizes;
    std::array<CDUIImageStatic*, 4> rows, columns;
    std::array<CDUIImageStatic*, 2> diagonals;
    CDUIImageStatic* allClear;
    CDUIStatic* endTitle;
    CDUIColorStatic* endText;
    CDUIButton* bonus;

    MissionBoard board;
    std::vector<Rect> parts;   // of the missions' pictures
    int32_t chosenMission = 0; // its price is on the way
    Color countColour = 0;
};

// The server sends a board also without being asked, as the hero comes. Only who has asked for one sees it.
void AskForMissionBoard();
bool TakeMissionBoardRequest(); // was it asked for? Once
