/*
 * Runs the chat window: it builds and sizes the controls, opens and closes the typing line, and
 * passes typed text to the chat manager under the current channel. Action ties it together by
 * matching visibility to the game state, preparing the tabs once and refreshing channel, colour
 * and tabs. Height changes go through Stretch, which keeps the lower edge fixed and moves the
 * controls below the grown part. Channel, filters and tab state outlive single messages until
 * Reset clears them for the next server.
 */
#include "dialogs/community/CFChatDlg.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFGuildCraftChat.h"
#include "dialogs/community/cltChatManager.h"
#include "dialogs/corps/CFCorpsCreateAlarmDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/quest/CFQuestAlarmDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/UIColorTable.h"
#include "net/cltMsg.h"
#include "net/records/ChatRequest.h"
#include "present/DlgPosStore.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/UiHost.h"
#include "ui/cltDUIManager.h"

static constexpr int32_t kFirstLitTab = 57, kFirstGreyTab = 71;

const DialogLayout& CFChatDlg::Layout() const
{
    using D = CFChatDlg;
    // A tab consists of two buttons with ids 14 apart: tab 3 is 60 when lit and 74 when grey. Only
    // the grey one has a click handler.
    constexpr auto lit = [](int32_t tab, const char16_t* name)
    { return Unnamed<CDUIButton>(kFirstLitTab + tab, name); };
    constexpr auto grey = [](int32_t tab, const char16_t* name)
    { return Unnamed<CDUIButton>(kFirstGreyTab + tab, name, Click<&D::ChooseTab>); };
    static constexpr ControlBinding controls[] = {
        Bind<&D::noticeBack>(55, u"imagestatic_noticechatbg", kNoMouse),
        Bind<&D::notices>(56, u"chatedit_notice"),
        Bind<&D::chatBack>(54, u"imagestatic_chatbg", kNoMouse),
        Bind<&D::chat>(53, u"chatedit_chat", When<EVENT_DUI_EDITBOX_RECTDBCLICK, &D::AskSpeaker>,
            When<EVENT_DUI_EDITBOX_RECTRCLICK, &D::ShowSpeakerMenu>),
        Bind<&D::input>(
            46, u"editbox_chat", Enter<&D::SendTyped>, When<EVENT_DUI_IMEEDITBOX_FOCUS_IN, &D::ListenToEmoticons>),
        Bind<&D::larger>(47, u"button_sizeup", Click<&D::Grow>),
        Bind<&D::smaller>(48, u"button_sizedown", kHidden, Click<&D::Shrink>),
        Bind<&D::noticeSize>(49, u"button_systemsizechange", Click<&D::ToggleNoticeSize>),
        lit(0, u"button_general"),
        lit(1, u"button_continent"),
        lit(2, u"button_server"),
        lit(3, u"button_guild"),
        lit(4, u"button_nation"),
        lit(5, u"button_classmate"),
        lit(6, u"button_party"),
        lit(7, u"button_bgteam"),
        lit(8, u"button_advertise"),
        lit(9, u"button_observer"),
        lit(10, u"button_raidgroup"),
        lit(11, u"button_bfally"),
        lit(12, u"button_bflg"),
        lit(13, u"button_bfteam"),
        grey(0, u"button_graygeneral"),
        grey(1, u"button_graycontinent"),
        grey(2, u"button_grayserver"),
        grey(3, u"button_grayguild"),
        grey(4, u"button_graynation"),
        grey(5, u"button_grayclassmate"),
        grey(6, u"button_grayparty"),
        grey(7, u"button_graybgteam"),
        grey(8, u"button_grayadvertise"),
        grey(9, u"button_grayobserver"),
        grey(10, u"button_grayraidgroup"),
        grey(11, u"button_graybfally"),
        grey(12, u"button_graybflg"),
        grey(13, u"button_graybfteam"),
        Bind<&D::filters>(87, u"button_selectchat", Click<&D::ToggleFilters>),
        Bind<&D::systemMode>(88, u"button_sysytemchatmode", Click<&D::ToggleSystemFilters>),
        Bind<&D::emoticons>(89, u"button_emoticon", Click<&D::ToggleEmoticons>),
        Bind<&D::help>(90, u"button_help", Click<&D::ShowHelp>),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Chat/DLG_Chat.ddf",
        .dialog = u"dialog_Chat",
        .controls = controls,
        .actionMs = 1,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFChatDlg, CFChatDlg::kId, Made::WithFirstNews);

CFChatDlg::CFChatDlg() { channelFilters.fill(true); }

// On a large screen talk is written larger.
bool CFChatDlg::Build(CDUIDialog* newParent)
{
    UseLargeFont(*this);
    return CDialogInterface::Build(newParent);
}

void CFChatDlg::OnCreate()
{
    constexpr int32_t outlined = 2, lines = 60, typed = 98, aboveBar = 48;
    for (CDUIEditBox* const box : { chat, notices })
    {
        // Both boxes only display, so they are read-only; typing happens in input alone.
        box->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
        box->SetTextEffect(outlined);
        box->SetLineSpacing(4);
        box->SetMaxLines(lines);
        box->SetOptionFlag(OBJ_OPTION_LEFTSCROLL, true);
    }
    chat->SetMode(CDUIEditBox::kRich | CDUIEditBox::kLinks, true);
    notices->SetOptionFlag(OBJ_OPTION_MSG_OFF | OBJ_OPTION_MSG_FORCE | OBJ_OPTION_MOUSEWHEEL_ON, true);
    input->SetMaxLength(typed);
    // A negative tip number means the channel has none. Both buttons of a tab get the same tip, as
    // either may be the visible one.
    for (int32_t tab = 0; tab < ChatChannel::kTabs; tab++)
        if (const int32_t tip = GetChatChannel(GetChatTypeOfTab(tab)).toolTip; tip >= 0)
            for (const bool isLit : { false, true })
                TabButton(tab, isLit)->SetTipText(ToolTipText(tip).Get());
    systemFilters.fill(true);
    AdjustToScreen();
    // The position depends on the height, so AdjustToScreen has to run first. At screen height 768
    // and window height 200 the top lands at 520.
    SetPosition(GetX(), ui::ScreenSize().height - GetHeight() - aboveBar);
    SetOptionFlag(DLG_OPTION_MSG_OFF, true);
    // Taken before the first ShowTabs call, this is the left edge as the layout file places it.
    firstTab = TabButton(0, true)->GetX();
    ShowTabs(ChatChannel::kTabs);
    SetInputMode(false);
    craft = CreateChild<CFGuildCraftChat>();
    // The saved step is read once, because Resize writes its own step back on the way. A saved 3
    // grows the window twice, and 1 or less leaves it as built.
    for (int32_t step = DlgPosStore::Get().Bind(kId, "dialog_Chat"); step > 1; step--)
        Resize(true);
}

void CFChatDlg::Reset()
{
    // Reset may come before the window exists, so the controls are touched only after creation
    // while the plain state below is cleared either way.
    if (Created())
    {
        SetInputMode(false);
        chat->ClearText();
        notices->ClearText();
        craft->ClearLines();
        craft->Hide();
    }
    channelFilters.fill(true);
    systemFilters.fill(false); // the next server sends its own
    channel = formerChannel = kChatNotice;
    // Clearing tabsReady makes the next Action set up the tabs again.
    tabsReady = allyChosen = false;
    speakers.clear();
}

int32_t CFChatDlg::GeneralChannel() const
{
    const cltCharClient* const self = FindOwnChar();
    const bool league = self && self->GetStatus().Test(cltCharStatus::LeagueApplied);
    // The league takes precedence over being in a house. Without an own character the answer is
    // the normal channel.
    return league ? kChatLeague : self && self->GetInHouse() ? kChatHousing : kChatNormal;
}

void CFChatDlg::Action()
{
    const bool shown = pclClient->IsInGame();
    if (shown != IsMeantVisible())
        SetVisible(shown);
    if (!shown || !FindOwnChar())
        return;
    if (!tabsReady)
        InitTabs();
    // These three stand for the same general tab, so the choice follows the player when he enters
    // a house or leaves it. A channel such as guild or party stays as chosen. This precedes the
    // colour and tab updates, which use the result.
    if (channel == kChatNormal || channel == kChatHousing || channel == kChatLeague)
        channel = GeneralChannel();
    SetInputColor();
    RefreshTabs(channel);
    pclClient->SetChatInputActive(input->GetVisible());
}

// --- Typing ---

void CFChatDlg::OpenInput(bool byEnter)
{
    // SetInputMode returns at once when the line is already open and would not bring the focus
    // back.
    if (input->GetVisible())
        RequestFocus(input);
    else
        SetInputMode(true);
    // The Enter that opened the line may still arrive in SendTyped, where it would close the empty
    // line again. Opening it another way clears the flag.
    ignoreEnter = byEnter;
}

bool CFChatDlg::CancelInput()
{
    // Read before closing, so that the caller learns whether there was anything to cancel.
    const bool open = input->GetVisible();
    SetInputMode(false);
    return open;
}

void CFChatDlg::SetInputMode(bool on)
{
    if (input->GetVisible() == on)
        return;
    input->SetVisible(on);
    if (on)
        return RequestFocus(input);
    // Closing discards the text, so whoever needs it has to copy it first, as SendTyped does.
    input->ClearText();
    ClearFocus();
}

void CFChatDlg::SendTyped()
{
    if (std::exchange(ignoreEnter, false))
        return;
    // Text still being composed in the input method has to be committed first, or it would be
    // missing from what is read next.
    input->CommitComposition();
    constexpr size_t max = 99;
    const std::u16string text = std::u16string(input->GetText()).substr(0, max);
    // The channel is tested before the cast, since -1 would become 65535. Empty text sends
    // nothing, yet the line closes all the same.
    if (!text.empty() && channel >= 0)
        pclClient->GetChatManager().Push(uint16_t(channel), text.c_str(), 1, pclClient->IsGameMaster());
    SetInputMode(false);
}

void CFChatDlg::SetInputColor()
{
    constexpr struct
    {
        int32_t channel, colour;
    } colours[] = { { kChatParty, 11 }, { kChatGuild, 15 }, { kChatClassmate, 21 }, { kChatNation, 17 },
        { kChatObserver, 13 }, { kChatServer, 24 }, { kChatRaidGroup, 25 }, { kChatContinent, 18 }, { 22, 27 },
        { kChatHousing, 3 }, { 28, 39 }, { kChatBattleground, 28 } };
    const cltCharClient* const self = FindOwnChar();
    // The raid group's colour depends on the player himself; its row in the table serves only when
    // he is not found.
    if (channel == kChatRaidGroup && self)
        return input->SetTextColor(GetColorByIndex(RaidColour(pclClient->GetClientCharUnique(), self->GetName())));
    const auto* const found = std::ranges::find(colours, channel, [](const auto& row) { return row.channel; });
    // A channel without a row gets colour 2.
    input->SetTextColor(GetColorByIndex(found == std::end(colours) ? 2 : found->colour));
}

// Its bottom left corner at the button's bottom right one.
static void PlaceAt(const CDUIControl& button, CDialogInterface* helper)
{
    // The button's coordinates are relative to the chat window, so both are added. With the window
    // at 500, the button at 150 and 20 high, a helper 300 high gets its top at 370.
    if (const CDUIDialog& chat = *button.GetDialog(); helper)
        helper->SetPosition(chat.GetX() + button.GetX() + button.GetWidth(),
            chat.GetY() + button.GetY() + button.GetHeight() - helper->GetHeight());
}

void CFChatDlg::ToggleEmoticons()
{
    CFAniEmoticonDlg::Toggle(*this);
    // Toggle has put the table to the left of the chat, and this moves it to the filter button. If
    // the lookup gives null, there is nothing to place.
    PlaceAt(*filters, pclClient->GetDialog(CFAniEmoticonDlg::kId));
}

void CFChatDlg::ListenToEmoticons()
{
    // Another dialog may have claimed an open table; focusing the chat line claims it back without
    // opening one.
    if (auto* const picker = pclClient->GetDialog<CFAniEmoticonDlg>())
        picker->SetReceiver(this);
}

void CFChatDlg::InsertEmoticon(const char16_t* code)
{
    // The line must be open before the code goes in, since closing it empties it.
    OpenInput();
    Append(*input, code);
}

bool CFChatDlg::IsEmoticonImageOn() const { return chat->GetMode() & CDUIEditBox::kRich; }
void CFChatDlg::SetEmoticonImage(bool on) { chat->SetMode(CDUIEditBox::kRich, on); }

bool CFChatDlg::AreLinesMarked() const { return chat->GetMode() & CDUIEditBox::kHideText; }

void CFChatDlg::SetLinesMarked(bool on)
{
    // Both boxes change together, because AreLinesMarked asks only the chat box.
    chat->SetMode(CDUIEditBox::kHideText, on);
    notices->SetMode(CDUIEditBox::kHideText, on);
}

// --- Size: the window grows upwards ---

// On large screens there is room for longer lines, and for more of them.
void CFChatDlg::AdjustToScreen()
{
    const Size screen = ui::ScreenSize();
    const int32_t wider = ExtraChatWidth();
    // 1280 by 1024 gives 16 more, 1920 by 1080 gives 107, and a height up to 899 gives none.
    const int32_t higher = screen.height <= 899 ? 0 : screen.width < 1600 ? 16 : 107;
    for (CDUIControl* const control :
        { static_cast<CDUIControl*>(chat), static_cast<CDUIControl*>(chatBack), static_cast<CDUIControl*>(notices),
            static_cast<CDUIControl*>(noticeBack), static_cast<CDUIControl*>(input) })
        control->SetLocationAndSize(
            control->GetX(), control->GetY(), control->GetWidth() + wider, control->GetHeight());
    // These move by the amount the boxes widen, so they keep their distance from the right edge.
    for (CDUIButton* const button : { larger, smaller, filters, emoticons, noticeSize, systemMode, help })
        button->MoveBy(wider, 0);
    SetLocationAndSize(GetX(), GetY(), GetWidth() + wider, GetHeight());
    Stretch(higher, 0);
}

void CFChatDlg::Stretch(int32_t chatBy, int32_t noticeBy)
{
    notices->SetHeight(notices->GetHeight() + noticeBy);
    noticeBack->SetHeight(noticeBack->GetHeight() + noticeBy);
    // The chat lies below the notices: it moves down by their growth and grows by its own share,
    // and what is below it moves by the sum.
    for (CDUIControl* const control : { static_cast<CDUIControl*>(chat), static_cast<CDUIControl*>(chatBack) })
        control->SetLocationAndSize(
            control->GetX(), control->GetY() + noticeBy, control->GetWidth(), control->GetHeight() + chatBy);
    const int32_t by = chatBy + noticeBy;
    for (CDUIControl* const control :
        { static_cast<CDUIControl*>(input), static_cast<CDUIControl*>(larger), static_cast<CDUIControl*>(smaller),
            static_cast<CDUIControl*>(filters), static_cast<CDUIControl*>(emoticons) })
        control->MoveBy(0, by);
    for (int32_t tab = 0; tab < ChatChannel::kTabs; tab++)
        for (const bool isLit : { false, true })
            TabButton(tab, isLit)->MoveBy(0, by);
    // Raising the top by as much as the height grows keeps the lower edge still: top 500 and
    // height 200 stretched by 93 become 407 and 293, both ending at 700.
    SetLocationAndSize(GetX(), GetY() - by, GetWidth(), GetHeight() + by);
    constexpr WindowId newsAbove[] = { CFQuestAlarmDlg::kId, CFCorpsCreateAlarmDlg::kId }; // of quests and corps
    for (const WindowId above : newsAbove)
        if (CDialogInterface* const alarm = pclClient->GetDialog(above))
            alarm->SetPosition(alarm->GetX(), alarm->GetY() - by);
}

static int32_t StepHeight(int32_t step)
{
    const Size screen = ui::ScreenSize();
    const bool middle = screen.width >= 1280 && screen.width < 1600;
    // This is the height added on reaching a step. At 1920 by 1080 step 2 adds 93 and step 3 adds
    // 110.
    if (step == 3)
        return screen.height <= 899 ? 97 : middle ? 119 : 110;
    return screen.height <= 899 ? 111 : middle ? 129 : 93;
}

void CFChatDlg::Resize(bool grow)
{
    constexpr int32_t min = 1, max = 3;
    const int32_t wanted = sizeStep + (grow ? 1 : -1);
    if (wanted < min || wanted > max)
        return;
    // Growing uses the step being entered and shrinking the step being left, so 2 to 3 and back
    // add and remove the same amount.
    Stretch(grow ? StepHeight(wanted) : -StepHeight(sizeStep), 0);
    sizeStep = wanted;
    DlgPosStore::Get().SetValue(kId, sizeStep);
    // Step 2 changes neither button: on the way up larger stays until 3, and on the way down
    // smaller stays until 1.
    if (sizeStep == max || sizeStep == min) // one button serves until it can do no more
    {
        larger->SetVisible(sizeStep == min);
        smaller->SetVisible(sizeStep == max);
    }
    PlaceNeighbours();
}

void CFChatDlg::PlaceAbove(CDialogInterface& alarm) const
{
    constexpr int32_t gap = 3;
    // A visible craft panel sits between the chat and the alarm. With the chat at 500, a panel of
    // 80 and an alarm of 60, the alarm's top is 357.
    const int32_t top = GetY() - (craft && craft->IsVisible() ? craft->GetHeight() : 0);
    alarm.SetPosition(GetX(), top - alarm.GetHeight() - gap);
}

// What stands on the window's upper edge.
void CFChatDlg::PlaceNeighbours()
{
    // The panel moves before the alarms, because PlaceAbove counts its height.
    if (craft)
        craft->FollowChat();
    if (auto* const quest = pclClient->GetDialog<CFQuestAlarmDlg>())
        quest->Reposition();
    if (auto* const corps = pclClient->GetDialog<CFCorpsCreateAlarmDlg>())
        corps->Reposition();
}

void CFChatDlg::ToggleNoticeSize()
{
    constexpr int32_t difference = 94;
    largeNotices = !largeNotices;
    // The flag has already been flipped, so it names the new state, and equal steps both ways
    // restore the former size.
    Stretch(0, largeNotices ? difference : -difference);
    noticeBack->SetHeight(noticeBack->GetHeight() + (largeNotices ? 1 : -1)); // no gap above the chat's ground
    PlaceNeighbours();
}

// --- Its helpers ---

void CFChatDlg::ToggleDialog(WindowId id)
{
    CDialogInterface* const open = pclClient->GetDialog(id);
    // A dialog that exists but is hidden is not closed here; it goes on to be shown and placed.
    if (open && open->IsVisible())
        return open->CloseDialog();
    CDialogInterface* const dialog = pclClient->GetOrOpenDialog(id);
    if (!dialog)
        return;
    dialog->Show();
    PlaceAt(id == kSystemChatModeWindow ? *systemMode : *filters, dialog);
}

void CFChatDlg::ShowHelp()
{
    constexpr int32_t topic = 402;
    ShowGameHelper(topic);
}
