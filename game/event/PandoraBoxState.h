// The pandora box, a lottery on a board of twelve cells, as the server keeps it. CFPandoraBoxDlg shows it.
#pragma once

#include "core/Lifetime.h"
#include "net/records/PandoraBox.h"

#include <array>
#include <span>
#include <vector>

class PandoraBoxState
{
public:
    static constexpr int32_t kCells = PandoraBoard::kCells;

    struct Prize
    {
        int32_t item = 0;
        int32_t count = 0;
        int32_t grade = 5; // of an ordinary item
        bool special = false;
        bool announced = false; // when it is won
    };

    void SetBoard(const PandoraBoard& board);
    void SetPeriodStart(int64_t time) { periodStart = time; }
    void AddCosts(std::span<const PandoraCostRow> rows) { costs.insert(costs.end(), rows.begin(), rows.end()); }

    int64_t GetPeriodStart() const { return periodStart; } // seconds of the server's calendar
    const std::vector<PandoraCostRow>& GetCosts() const { return costs; }
    const std::array<Prize, kCells>& GetPrizes() const { return prizes; }

private:
    int64_t periodStart = 0;
    std::vector<PandoraCostRow> costs;
    std::array<Prize, kCells> prizes;
    Lives ofHero{ LivesFor::Hero, *this };
};
