// Tickets.
#pragma once

#include "ui/CDialogInterface.h"

class CFTicketDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 920;

    // The untyped record carries no length, hence the count beside it.
    void SetTickets(const void* record, int32_t count);
};
