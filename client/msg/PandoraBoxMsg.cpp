// The lottery of the pandora box.
#include "base/NDate.h"
#include "client/msg/ClientMsgMap.h"
#include "dialogs/event/CFPandoraBoxDlg.h"
#include "game/PlayerNews.h"
#include "game/event/PandoraBoxState.h"

// Keeps the lottery's board, period and costs in the shared pandora box state, then tells the
// dialog, if there is one, to show them anew. The state is written first because a dialog told
// earlier would still see the old values. A win goes straight to the dialog and is lost without
// one.
ON_GAMEMSG(GAMEMSG_RESPONSE_PANDORABOX_UPDATE)
{
    const auto board = msg.Body<PandoraBoard>();
    if (!board || !FindOwnChar())
        return;
    GetPandoraBox().SetBoard(*board);
    if (auto* const dialog = GetDialog<CFPandoraBoxDlg>())
        dialog->OnBoardChanged();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PANDORABOX_TIME)
{
    const auto start = msg.Body<SysTime>();
    if (!start || !FindOwnChar())
        return;
    GetPandoraBox().SetPeriodStart(CalendarSeconds(*start));
    if (auto* const dialog = GetDialog<CFPandoraBoxDlg>())
        dialog->OnTermsChanged();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PANDORABOX_CONSUMEINFO)
{
    constexpr int64_t max = 20;
    std::vector<PandoraCostRow> rows;
    // Rows without a positive item are left out, so fewer than 20 may be added.
    for (const PandoraCostRow row : msg.Records<PandoraCostRow>(0, max))
        if (row.item > 0)
            rows.push_back(row);
    GetPandoraBox().AddCosts(rows);
    if (auto* const dialog = GetDialog<CFPandoraBoxDlg>())
        dialog->OnTermsChanged();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PANDORABOX_GETITEM)
{
    const auto cell = msg.Body<int8_t>();
    auto* const dialog = cell && FindOwnChar() ? GetDialog<CFPandoraBoxDlg>() : nullptr;
    if (!dialog || *cell < 0 || *cell >= PandoraBoxState::kCells)
        return;
    // The reveal needs to know its cell, so this comes before the start.
    dialog->SetWonCell(*cell);
    dialog->StartReveal();
}
