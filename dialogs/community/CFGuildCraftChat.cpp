/*
 * Shows above the chat how far the guild's craft order has come. AddCraftLine reads the order from
 * the own guild, appends a line, renews the rate through Refresh and shows the window; Refresh
 * hides it when the order names no item. Showing, hiding and folding each end with PlaceAlarms,
 * because two alarm dialogs are placed by this window. The window hangs over its parent by its own
 * height, so FollowChat must run after each change of height.
 */
#include "dialogs/community/CFGuildCraftChat.h"

#include "dialogs/corps/CFCorpsCreateAlarmDlg.h"
#include "dialogs/quest/CFQuestAlarmDlg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/community/NGuildManager_Client.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"

// Moves just those alarms that exist at the moment.
static void PlaceAlarms() // above this one
{
    if (auto* const quest = pclClient->GetDialog<CFQuestAlarmDlg>())
        quest->Reposition();
    if (auto* const corps = pclClient->GetDialog<CFCorpsCreateAlarmDlg>())
        corps->Reposition();
}

const DialogLayout& CFGuildCraftChat::Layout() const
{
    using D = CFGuildCraftChat;
    static constexpr ControlBinding controls[] = {
        Bind<&D::back>(10766, u"imagestatic_bg", When<EVENT_DUI_IMAGESTATIC_LBUTTONDOWN, &D::Fold>),
        Unnamed<CDUIImageStatic>(10767, u"imagestatic_smallbg", kNoMouse),
        Bind<&D::title>(10765, u"statictext_title", kNoMouse),
        Bind<&D::lines>(10768, u"imeedit_chat"),
        Bind<&D::rate>(10769, u"button_craftrate", kLineLeft, Click<&D::Fold>),
        CloseButton(u"button_close", kHidden),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/GuildCraftChat/DLG_GuildCraftChat.ddf",
        .dialog = u"dialog_guildcraftchat",
        .controls = controls,
        .hidden = true,
    };
    return layout;
}

void UseLargeFont(CDUIDialog& chat)
{
    constexpr int32_t large = 13;
    // Both sides must be large enough: 1280 by 800 keeps its usual font.
    if (const Size screen = ui::ScreenSize(); screen.width >= 1280 && screen.height >= 900)
        chat.SetFixedFontSize(large);
}

int32_t ExtraChatWidth()
{
    const int32_t screen = ui::ScreenSize().width;
    // For example 0 at 1024, 16 at 1366 and 33 at 1920.
    return screen < 1280 ? 0 : screen < 1600 ? 16 : 33;
}

bool CFGuildCraftChat::Build(CDUIDialog* newParent)
{
    // Set before the base class builds the dialog, so that the font is in place by then.
    UseLargeFont(*this); // as the chat below it
    return CDialogInterface::Build(newParent);
}

void CFGuildCraftChat::OnCreate()
{
    constexpr int32_t outlined = 2, max = 30;
    lines->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    lines->SetOptionFlag(
        OBJ_OPTION_MSG_OFF | OBJ_OPTION_LEFTSCROLL | OBJ_OPTION_MSG_FORCE | OBJ_OPTION_MOUSEWHEEL_ON, true);
    lines->SetMaxLines(max);
    title->SetTextEffect(outlined);
    rate->SetTextEffect(outlined);
    // These controls and the dialog grow by the same amount, which keeps the margins. The small
    // background has no member, so it is found by its number.
    for (CDUIControl* const control :
        std::initializer_list<CDUIControl*>{ back, FindControl(10767), title, lines, rate })
        control->SetWidth(control->GetWidth() + ExtraChatWidth());
    SetLocationAndSize(GetX(), GetY(), GetWidth() + ExtraChatWidth(), GetHeight());
    // Taken after the widening, since Fold restores this size; taken earlier, unfolding would
    // bring back the narrow width.
    openSize = { GetWidth(), GetHeight() };
}

void CFGuildCraftChat::Show()
{
    if (IsVisible())
        return;
    SetVisible(true);
    FollowChat();
    PlaceAlarms();
}

void CFGuildCraftChat::Hide()
{
    // Refresh calls this each time there is no order; leaving early spares the alarms a needless
    // move.
    if (!IsMeantVisible())
        return;
    SetVisible(false);
    PlaceAlarms();
}

void CFGuildCraftChat::FollowChat()
{
    // A height of 120 gives y = -120, which puts the lower edge on the parent's upper one.
    SetPosition(0, -GetHeight()); // of its parent, the chat
}

// The title stays where it touches the chat.
void CFGuildCraftChat::Fold()
{
    folded = !folded;
    // The height that folding takes away: 150 open with a title of 20 gives 130. The title row
    // moves up by that much to stay inside the smaller window, and down again on unfolding.
    const int32_t by = openSize.height - rate->GetHeight();
    for (CDUIControl* const control :
        { static_cast<CDUIControl*>(title), static_cast<CDUIControl*>(back), static_cast<CDUIControl*>(lines) })
        control->SetVisible(!folded);
    for (CDUIControl* const control : { static_cast<CDUIControl*>(rate), FindControl(10767) })
        control->MoveBy(0, folded ? -by : by);
    SetLocationAndSize(GetX(), GetY(), openSize.width, folded ? rate->GetHeight() : openSize.height);
    // Must follow the resizing, as it reads the new height.
    FollowChat();
    PlaceAlarms();
}

void CFGuildCraftChat::ClearLines() { lines->ClearText(); }

void CFGuildCraftChat::AddCraftLine(std::u16string_view member, int32_t news)
{
    constexpr int32_t colour = 23;
    NGuildUnit* const guild = FindOwnGuild();
    const std::u16string item = guild ? ItemName({ guild->GetCraftOrder().unique }) : u"";
    // No guild, or an order without a known item: no line is added and the window stays as it is.
    if (item.empty())
        return;
    const GuildCraftOrder& order = guild->GetCraftOrder();
    // Work that fills the order counts as done whatever the news says: 50 of 50 gives the closing
    // text even for kWorked.
    const bool done = news == kDone || order.workDone >= order.workNeeded;
    const std::u16string text = done               ? GlobalText(246).With(u"itemname", item, u"$itemnum", order.count)
                                : news == kStarted ? GlobalText(245).With(u"itemname", item, u"$itemnum", order.count,
                                                         u"$8worknum", order.workNeeded)
                                                   : GlobalText(247).With(u"username", member, u"$8curcraft",
                                                         order.workDone, u"$8totalcraft", order.workNeeded);
    lines->AppendChatMessage({ .speaker = guild->GetName(), .text = text, .colorIndex = colour });
    Refresh();
    Show();
}

// How far the guild's order is; without one there is nothing to see.
void CFGuildCraftChat::Refresh()
{
    NGuildUnit* const guild = FindOwnGuild();
    // Without a guild an empty order stands in, so both cases end at the same test of the item's
    // name.
    const GuildCraftOrder order = guild ? guild->GetCraftOrder() : GuildCraftOrder();
    const std::u16string item = ItemName({ order.unique });
    if (item.empty())
        return Hide();
    // Widened before multiplying, as 30 million times 100 no longer fits 32 bits. The result is
    // rounded down, 2 of 3 being 66, and an order that needs no work gives 0 instead of a division
    // by zero.
    const int64_t percent = order.workNeeded > 0 ? int64_t(order.workDone) * 100 / order.workNeeded : 0;
    rate->SetText(InterfaceText(2998).With(u"itemname", item, u"$num", order.count, u"$worknum", int32_t(percent)));
}
