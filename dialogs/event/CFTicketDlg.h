// The tickets with which others join the player's team of friends.
#pragma once

#include "ui/CDialogInterface.h"

#include <array>

class CDUIColorStatic;
struct TicketRecord;

class CFTicketDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 920 };

    const DialogLayout& Layout() const override;
    void Show() override;
    // Replaces what all the rows show; count may be smaller or larger than kRows, and the records
    // are not needed after the call.
    void SetTickets(const TicketRecord* records, int32_t count);

private:
    static constexpr int32_t kRows = 10;

    void Make();
    void AskForList();
    void Dispose(int32_t row);
    void Publish(int32_t row) { SetPublic(row, true); }
    void TakeBack(int32_t row) { SetPublic(row, false); }
    void SetPublic(int32_t row, bool on);

    // In all six arrays the same index belongs to the same row, and the click handlers receive
    // that index.
    std::array<CDUIColorStatic*, kRows> types, codes, states;
    std::array<CDUIButton*, kRows> disposals, publishes, takesBack;
};
