#include "dialogs/event/CFHotTimeEventDlg.h"

#include "game/char/Lookups.h"
#include "net/GameMsg.h"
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
REGISTER_DIALOG(CFHotTimeEventDlg, CFHotTimeEventDlg::kId);

void CFHotTimeEventDlg::ShowItem(int32_t kind)
{
    offersLevels = false;
    icon->SetVisible(SetItemIcon(icon, kind));
}

void CFHotTimeEventDlg::Describe(const std::u16string& text, bool wide)
{
    description->SetLocation(wide ? 20 : 82, 112);
    description->SetLineSpacing(4);
    description->SetText(text);
}

static std::u16string NameOf(int32_t kind)
{
    const cltItemInfo* const info = FindItemInfo(kind);
    return info ? info->GetName() : u"";
}

void CFHotTimeEventDlg::SetRewardNotice(int32_t value, bool levelOffer)
{
    slot->SetVisible(!levelOffer);
    ok->SetVisible(levelOffer);
    if (!levelOffer)
    {
        ShowItem(value);
        return Describe(InterfaceText(5454).With(u"item", NameOf(value)), false);
    }
    offersLevels = true;
    icon->SetVisible(false);
    Describe(MessageBoxText(1328).WithValues(value), true);
}

void CFHotTimeEventDlg::ShowItemNotice(int32_t kind, TextId newTitle, TextId text)
{
    ShowItem(kind);
    ok->SetVisible(false);
    title->SetText(newTitle.Get());
    Describe(text.With(u"item", NameOf(kind)), false);
}

void CFHotTimeEventDlg::ShowRewardNotice(int32_t kind, TextId newTitle, TextId text, int32_t value, bool confirms)
{
    if (kind < 1)
        return;
    ShowItem(kind);
    ok->SetVisible(confirms);
    title->SetText(newTitle.Get());
    Describe(text.WithValues(value), false);
}

void CFHotTimeEventDlg::Confirm()
{
    if (offersLevels)
        Send(GAMEMSG_REQUEST_EVENTLEVELUPADD, uint8_t(0));
    CloseDialog();
}
