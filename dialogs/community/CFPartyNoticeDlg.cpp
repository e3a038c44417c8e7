/*
 * Shows the board where players advertise for party members, and posts or withdraws the player's
 * own notice. The entries live in the party manager's PartyNoticeList; AskForList requests them
 * from the server, while Fill only draws the current page of what the client already holds.
 * Whether the player's id is in that list decides the button's text and what Post does. A party
 * member who does not lead may neither post nor withdraw.
 */
#include "dialogs/community/CFPartyNoticeDlg.h"

#include "core/WindowIds.h"
#include "dialogs/community/CFPartyDlg.h"
#include "game/PlayerNews.h"
#include "game/char/CPartyMgr.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/PartyNoticeList.h"
#include "net/records/PartyNotice.h"
#include "net/records/ServerInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIListBox.h"
#include "ui/DialogPlaces.h"

#include <algorithm>

const DialogLayout& CFPartyNoticeDlg::Layout() const
{
    using D = CFPartyNoticeDlg;
    static constexpr ListColumn columns[] = { { 95, kLineCentre, texts::GuildName }, { 37, kLineCentre, texts::Level },
        { 203, kLineCentre, texts::About } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(3454, u"statictext_title", kNoMouse),
        Bind<&D::list>(3455, u"listbox_Notice", Columns(columns), DoubleClick<&D::Chat>),
        PageButton<&D::pager, -1, &D::Fill>(3456, u"button_prev"),
        PageButton<&D::pager, +1, &D::Fill>(3457, u"button_next"),
        Bind<&D::chat>(3460, u"button_request", Click<&D::Chat>),
        Unnamed<CDUIStatic>(3462, u"statictext_subtitle1", kNoMouse),
        Unnamed<CDUIStatic>(3463, u"statictext_subtitle2", kNoMouse),
        Unnamed<CDUIStatic>(3464, u"statictext_notice", kNoMouse),
        Bind<&D::input>(3465, u"editbox_input", Enter<&D::Post>),
        Bind<&D::post>(3466, u"button_regist", Click<&D::Post>),
        Unnamed<CDUIButton>(3467, u"button_refresh", Click<&D::AskForList>),
        Bind<&D::fold>(3468, u"button_mini", Click<&D::ToggleFold>),
        PageText<&D::pager>(3469, u"statictext_pagecount"),
        On<&D::Leave>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/PartyNotice/DLG_PartyNotice.ddf", .dialog = u"dialog_PartyNotice", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFPartyNoticeDlg, CFPartyNoticeDlg::kId);

static PartyNoticeList& Notices() { return pclClient->GetPartyManager().GetNotices(); }

// Notices are looked up by character id, so this is true only once the client's list holds the
// player's own.
static bool HasOwnNotice() { return Notices().Contains(pclClient->GetClientCharUnique().value); }

// Who goes along with others leaves the board to their leader.
static bool IsLed()
{
    const auto* const party = pclClient->GetDialog<CFPartyDlg>();
    // A flag of 1 means the player leads; outside a party nobody leads him, so he may use the
    // board.
    return party && party->IsInParty() && party->GetOwnMemberFlag() != 1;
}

void CFPartyNoticeDlg::OnCreate()
{
    constexpr int32_t longest = 63;
    ScalePosition(*this);
    KeepOnScreen();
    list->SetTextColor(0xFFD7ACEC);
    input->SetMaxLength(longest);
    chat->SetVisible(!pclClient->HasServerAttribute(kServerSeveralServers)); // a name alone says nobody there
    AskForList();
    // Draws the entries already held, without waiting for the answer to the request just sent.
    Fill();
}

void CFPartyNoticeDlg::Refresh()
{
    // A changed list may have fewer pages, so the view goes back to the first.
    pager.SetPage(0);
    Fill();
}

void CFPartyNoticeDlg::AskForList() { Send(PartyNoticeRequest()); }

void CFPartyNoticeDlg::Fill()
{
    constexpr size_t longest = 26;
    constexpr int32_t pageRows = 20;
    // The count has to be set before First and End are asked for the range of the page.
    pager.SetCount(Notices().GetCount(), pageRows);
    list->RemoveAllItems();
    for (int32_t place = pager.First(); place < pager.End(); place++)
    {
        const PartyNoticeEntry* const notice = Notices().Get(place);
        if (!notice)
            continue;
        const std::u16string_view text = notice->title;
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, notice->texts[0], notice->id);
        // Only the low byte is shown as the level: 0x0123 gives 35.
        row.SetColumnText(1, Format(u"%d", notice->value16 & 0xFF));
        // A text of 30 characters is cut to 26 plus two dots; one of exactly 26 stays whole. The
        // full text goes along as the column's long text.
        row.SetColumnText(
            2, text.size() > longest ? std::u16string(text.substr(0, longest)) + u".." : std::u16string(text));
        row.SetColumnLongText(2, std::u16string(text).c_str());
        list->AddItem(row);
    }
    post->SetText(InterfaceText(HasOwnNotice() ? 153 : 658).Get());
}

void CFPartyNoticeDlg::Post()
{
    // Read once, so that the message and the action below agree on whether this is a withdrawal.
    const bool withdraws = HasOwnNotice();
    const std::u16string words = input->GetText();
    // Returns before the input is cleared, so a led player keeps what he typed.
    if (IsLed())
        return Tell(NotifyText(withdraws ? 650 : 625));
    if (withdraws)
        Send(PartyNoticeRequest{ .action = PartyNoticeRequest::kWithdraw });
    else if (words.empty())
        ShowDialog(kPartyNoticeRegistWindow);
    else
        PostPartyNotice(words);
    input->ClearText();
}

// A free function, so a notice can be posted without the board's window.
void PostPartyNotice(const std::u16string& words)
{
    PartyNoticeRequest request{ .action = PartyNoticeRequest::kPost };
    request.text = words;
    CDialogInterface::Send(request);
}

void CFPartyNoticeDlg::Chat()
{
    const CDUIListBoxItem* const row = list->GetSelectedItem();
    // A double click on the list also ends up here, so the hidden button has to block that way
    // too.
    if (!chat->GetVisible())
        return;
    if (row)
        pclClient->RequestSecretChatByName(row->columns[0].text.c_str());
    else
        Tell(NotifyText(347));
}

void CFPartyNoticeDlg::ToggleFold()
{
    constexpr Size open{ 344, 460 }, bar{ 344, 27 };
    isFolded = !isFolded;
    if (isFolded)
    {
        for (int32_t i = 0; i < GetControlCount(); i++)
            if (CDUIControl* const control = GetControl(i);
                control->GetVisible() && control != title && control != fold && control->GetId() != kCloseButton)
                folded.push_back(control);
    }
    for (CDUIControl* const control : folded)
        control->SetVisible(!isFolded);
    // Cleared only after the loop has shown the controls again; otherwise the next fold would add
    // to the old list.
    if (!isFolded)
        folded.clear();
    const Size size = isFolded ? bar : open;
    SetBackgroundTexture(
        isFolded ? u"DUI/Interface/PartySearch_344X27_MINIBG.tga" : u"DUI/Interface/PartySearch_344X460_BG.tga");
    SetBackgroundTextureRect(0, 0, size.width, size.height);
    SetLocationAndSize(GetX(), GetY(), size.width, size.height);
    KeepOnScreen();
}

void CFPartyNoticeDlg::Leave()
{
    // Sent without asking HasOwnNotice, since a fresh notice may still be absent from the client's
    // list. Someone led by another sends nothing.
    if (!IsLed()) // also what the server has not listed yet
        Send(PartyNoticeRequest{ .action = PartyNoticeRequest::kWithdraw });
    CloseDialog();
}
