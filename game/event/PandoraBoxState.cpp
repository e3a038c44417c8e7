/*
 * Turns the server's parallel arrays into one prize per cell, replacing all twelve; the costs stay
 * untouched.
 */
#include "game/event/PandoraBoxState.h"

#include "base/NDate.h"

void PandoraBoxState::SetBoard(const PandoraBoard& board)
{
    for (size_t i = 0; i < prizes.size(); ++i)
        prizes[i] = { board.items[i], board.counts[i], board.grades[i], board.special[i] != 0,
            board.announced[i] != 0 };
    periodStart = CalendarSeconds(board.periodStart);
}
