/*
 * Lists up to ten tickets and turns the buttons beside them into requests to the server. Show asks
 * for the list before the window appears, and SetTickets fills the rows from the records it is
 * handed. No records are kept: Dispose and SetPublic read a ticket's code back from the row's text
 * control, so that control must hold the bare code and nothing else.
 */
#include "dialogs/event/CFTicketDlg.h"

#include "net/GameRequest.h"
#include "net/records/FriendTeam.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"

#include <string_view>

const DialogLayout& CFTicketDlg::Layout() const
{
    using D = CFTicketDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(2, u"button_make", Click<&D::Make>),
        Unnamed<CDUIButton>(3, u"button_refresh", Click<&D::AskForList>),
        Bind<&D::disposals>(10, u"button_disposal%d", From(0), kHidden, Click<&D::Dispose>),
        Bind<&D::publishes>(20, u"button_setpublic%d", From(0), kHidden, Click<&D::Publish>),
        Bind<&D::takesBack>(30, u"button_removepublic%d", From(0), kHidden, Click<&D::TakeBack>),
        Bind<&D::types>(40, u"colorstatic_tickettype%d", From(0)),
        Bind<&D::codes>(50, u"colorstatic_ticketcode%d", From(0)),
        Bind<&D::states>(60, u"colorstatic_ticketstatus%d", From(0)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/TicketDlg/DLG_Ticket.ddf", .dialog = u"dialog_ticket", .controls = controls, .hidden = true
    };
    return layout;
}
REGISTER_DIALOG(CFTicketDlg, CFTicketDlg::kId);

void CFTicketDlg::Show()
{
    if (IsVisible())
        return;
    AskForList();
    SetVisible(true);
}

// Each call rewrites all the rows. With a count of 3, rows 3 to 9 are filled from a default
// TicketRecord, so no earlier ticket lingers there; records beyond the tenth are ignored.
void CFTicketDlg::SetTickets(const TicketRecord* records, int32_t count)
{
    constexpr int32_t forATeam = 1;
    for (int32_t i = 0; i < kRows; i++)
    {
        const auto row = size_t(i);
        const TicketRecord ticket = i < count ? records[i] : TicketRecord();
        // A status not named here, such as kPublic, gives 0, which leaves the status text empty
        // instead of looking up a text.
        const int32_t state = ticket.status == TicketRecord::kUnused                                            ? 6435
                              : ticket.status == TicketRecord::kUsed || ticket.status == TicketRecord::kUsedToo ? 6434
                              : ticket.status == TicketRecord::kRunOut                                          ? 6436
                                                                                                                : 0;
        types[row]->SetText(ticket.type == forATeam ? InterfaceText(6425).Get() : u"");
        codes[row]->SetText(ticket.code);
        states[row]->SetText(state ? InterfaceText(state).Get() : u"");
        // At most one of the two buttons shows: an unused ticket can be made public, a public one
        // taken back.
        publishes[row]->SetVisible(ticket.status == TicketRecord::kUnused);
        takesBack[row]->SetVisible(ticket.status == TicketRecord::kPublic);
    }
}

void CFTicketDlg::Make() { Send(GAMEMSG_REQUEST_TICKET_MAKE, int32_t(1)); }

void CFTicketDlg::AskForList() { Send(GAMEMSG_REQUEST_TICKET_LIST, int32_t(1)); }

void CFTicketDlg::Dispose(int32_t row)
{
    TicketDisposal request;
    request.code = codes[size_t(row)]->GetText();
    Send(GAMEMSG_REQUEST_TICKET_DISPOSAL, request);
}

void CFTicketDlg::SetPublic(int32_t row, bool on)
{
    // The request names the withdrawal, so the flag is inverted: Publish passes true and sends
    // takeBack as false.
    TicketPublicity request{ .takeBack = !on };
    request.code = codes[size_t(row)]->GetText();
    Send(GAMEMSG_REQUEST_TICKET_PUBLIC, request);
}
