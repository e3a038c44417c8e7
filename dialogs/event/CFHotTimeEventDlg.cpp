/*
 * Shows notices about rewards one at a time from a queue. The public methods turn their arguments
 * into a Notice, Add queues it, and ShowFirst draws the front one or closes the window when none
 * is left. Confirm removes the front notice and moves on; for an offer of levels it also answers
 * the server.
 */
#include "dialogs/event/CFHotTimeEventDlg.h"

#include "game/char/Lookups.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFHotTimeEventDlg::Layout() const
{
    using D = CFHotTimeEventDlg;
    static constexpr ControlBinding controls[] = {
        Bind<&D::title>(13835, u"colorstatic_title", InterfaceText(5453), kLineCentre),
        Unnamed<CDUIImageStatic>(13836, u"imagestatic_detail_silver", kNoMouse),
        Bind<&D::icon>(13837, u"imagestatic_itemslot"),
        Bind<&D::slot>(13838, u"imagestatic_itembg", kNoMouse),
        Bind<&D::description>(13839, u"colorstatic_description"),
        Unnamed<CDUIButton>(13840, u"button_close", Click<&D::Confirm>),
        Bind<&D::ok>(13841, u"button_ok", kHidden, Click<&D::Confirm>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/FHotTimeEvent/DLG_HotTimeEventDlg.ddf",
        .dialog = u"dialog_hottimeevent",
        .controls = controls };
    return layout;
}
REGISTER_DIALOG(CFHotTimeEventDlg, CFHotTimeEventDlg::kId, Made::KeepsNews);

// An unknown kind gives an empty name, so the notice still appears.
static std::u16string NameOf(int32_t kind)
{
    const cltItemInfo* const info = FindItemInfo({ kind });
    return info ? info->GetName() : u"";
}

// An offer of levels is queued with item 0, the mark by which Confirm and WithdrawOffer recognise
// it; value then goes into the text only.
void CFHotTimeEventDlg::SetRewardNotice(int32_t value, bool levelOffer)
{
    const std::u16string usual = InterfaceText(5453).Get();
    if (levelOffer)
        Add({ 0, usual, MessageBoxText(1328).WithValues(value), true });
    else
        Add({ value, usual, InterfaceText(5454).With(u"item", NameOf(value)) });
}

void CFHotTimeEventDlg::ShowItemNotice(int32_t kind, TextId newTitle, TextId text)
{
    Add({ kind, newTitle.Get(), text.With(u"item", NameOf(kind)) });
}

void CFHotTimeEventDlg::ShowRewardNotice(int32_t kind, TextId newTitle, TextId text, int32_t value, bool confirms)
{
    // A kind of 0 would be taken for an offer of levels and answered as one.
    if (kind > 0)
        Add({ kind, newTitle.Get(), text.WithValues(value), confirms });
}

void CFHotTimeEventDlg::WithdrawOffer()
{
    // Takes out offers wherever they wait in the queue; item notices keep their order.
    std::erase_if(notices, [](const Notice& notice) { return !notice.item; });
    ShowFirst();
}

void CFHotTimeEventDlg::Add(const Notice& notice)
{
    notices.push_back(notice);
    // With more than one in the queue another notice is already on screen, and the new one waits
    // its turn.
    if (notices.size() == 1)
        ShowFirst();
}

void CFHotTimeEventDlg::ShowFirst()
{
    if (notices.empty())
        return CloseDialog();
    constexpr int32_t kWide = 20, kBesideItem = 82, kTop = 112;
    const Notice& notice = notices.front();
    slot->SetVisible(notice.item);
    // The icon also stays hidden when SetItemIcon returns false for the kind.
    icon->SetVisible(notice.item && SetItemIcon(icon, { notice.item }));
    ok->SetVisible(notice.confirms);
    title->SetText(notice.title);
    // Without an item the text starts further left, at 20 instead of 82, where the slot would be.
    description->SetLocation(notice.item ? kBesideItem : kWide, kTop);
    description->SetLineSpacing(4);
    description->SetText(notice.text);
    Show();
}

void CFHotTimeEventDlg::Confirm()
{
    // Must look at the front notice before it is popped, since only an offer of levels is
    // answered.
    if (!notices.empty() && !notices.front().item)
        Send(GAMEMSG_REQUEST_EVENTLEVELUPADD, uint8_t(0));
    if (!notices.empty())
        notices.pop_front();
    ShowFirst();
}
