// Who meets whom in an event's tournament: half of the players on each side, and lines that lead to the final.
#pragma once

#include "net/records/EventTournament.h"
#include "ui/CDialogInterface.h"

#include <span>

class CDUIImageStatic;
class CDUIStatic;

class CFEventTournamentTableDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 882 };

    const DialogLayout& Layout() const override;
    void Show() override;

private:
    void DrawTable(std::span<const EventEntrant> entrants);
    void AddName(const EventEntrant& entrant, Point place, int32_t number);
    void AddLine(Rect place, bool isReached);

    CDUIImageStatic *area, *nameBack, *line, *final;
    CDUIStatic* name;
    bool isBuilt = false;
    int32_t lines = 0;
};
