/*
 * Describes the system page of the options: a table of check boxes bound to configuration fields,
 * and a few controls with handlers of their own. The greeting is edited in its box, sent as a
 * GreetingText record, and remembered in lastGreeting so that an unchanged one is not sent again
 * by SendGreetingIfChanged. SetGreeting has to supply the known text first, since that comparison
 * rests on it. The equipment box stands outside the table and is refreshed and stored by hand.
 */
#include "core/WindowIds.h"
#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/menu/ConfigPages.h"
#include "game/char/OwnDoings.h"
#include "game/cltClient.h"
#include "game/cltClientConfig.h"
#include "net/records/Greeting.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/UiHost.h"

namespace
{
    using C = cltClientConfig;

    // Rows with a function hand the new state to it; the others name just the field that holds it.
    // The numbers must match the controls: OnCreate looks up 356 from this table.
    constexpr OptionBox kBoxes[] = {
        { 349, u"checkbox_option1", ToolTipText(285), &C::showName },
        { 350, u"checkbox_option2", ToolTipText(286), &C::showPlayerName },
        { 351, u"checkbox_option3", ToolTipText(287), &C::showNpcName },
        { 353, u"checkbox_option5", ToolTipText(289), &C::cameraEffect },
        { 356, u"checkbox_option8", ToolTipText(290), &C::filteringType,
            [](C& config, bool on) { config.SetFilteringType(on); } },
        { 357, u"checkbox_option9", ToolTipText(291), &C::whisperChatReject,
            [](C& config, bool on) { config.SetWhisperReject(on); } },
        { 358, u"checkbox_option10", ToolTipText(292), &C::privateTradeReject,
            [](C& config, bool on) { config.SetPrivateTradeReject(on); } },
        { 359, u"checkbox_option11", ToolTipText(293), &C::partyInviteNotifyReject,
            [](C& config, bool on) { config.SetPartyInviteReject(on); } },
        { 360, u"checkbox_option12", ToolTipText(294), &C::friendAddNotifyReject,
            [](C& config, bool on) { config.SetFriendAddReject(on); } },
        { 362, u"checkbox_option14", ToolTipText(288), &C::closePopUp },
        { 363, u"checkbox_option15", {}, &C::showHealthBar,
            [](C& config, bool on)
            {
                constexpr int8_t showsHealth = 9;
                // This row has no setter in the configuration, so it stores the flag itself and
                // then passes it to the client. The doing is noted when the bars are switched on,
                // not when they are switched off.
                config.showHealthBar = on;
                pclClient->SetHealthBars(on);
                if (on)
                    NoteOwnDoing(showsHealth);
            } },
        { 364, u"checkbox_option16", ToolTipText(459), &C::distributeExp,
            [](C& config, bool on) { config.SetDistributeExp(on); } },
        { 365, u"checkbox_option17", {}, &C::showQuestMonster },
        { 366, u"checkbox_option18", {}, &C::userLoginLogout },
        { 368, u"checkbox_AutoBattleUseQuickSlot", {}, &C::autoBattleUseQuickSlot,
            [](C& config, bool on) { config.SetAutoBattleQuickSlot(on); } },
        { 17504, u"checkbox_battleeffect", {}, &C::battleEffect,
            [](C& config, bool on) { config.SetBattleEffect(on); } },
    };
    // Counted in char16_t units, so a character that needs a surrogate pair takes two. Sending and
    // inserting emoticons both keep to it.
    constexpr size_t kMaxGreeting = 127;
}

std::span<const OptionBox> CFSystemDlg::Boxes() const { return kBoxes; }

const DialogLayout& CFSystemDlg::Layout() const
{
    using D = CFSystemDlg;
    static constexpr std::array<ControlBinding, 9> own = {
        Unnamed<CDUIStatic>(339, u"statictext_interface"),
        Unnamed<CDUIStatic>(340, u"statictext_privacy"),
        Unnamed<CDUIStatic>(341, u"statictext_misc"),
        Unnamed<CDUIStatic>(342, u"statictext_secondpass"),
        Bind<&D::greeting>(345, u"editbox_greeting"),
        Unnamed<CDUIButton>(347, u"button_greeting", Click<&D::SendGreeting>),
        Unnamed<CDUIButton>(348, u"button_secondpass", Click<&D::OpenSecondPassword>),
        Unnamed<CDUIButton>(369, u"button_aniemoticon", Click<&D::ToggleEmoticons>),
        Bind<&D::equipment>(367, u"checkbox_showEquipToOther", Tip{ ToolTipText(496) }, Change<&D::ShowEquipment>),
    };
    static constexpr auto controls = Join(own, BoxLines(kBoxes));
    static constexpr DialogLayout layout = { .file = u"DUI/Data/Config/DLG_ConfigSystem.ddf",
        .dialog = u"dialog_config_system",
        .controls = controls,
        .hidden = true };
    return layout;
}

void CFSystemDlg::OnCreate()
{
    constexpr int32_t withoutFilter = 5, wordFilter = 356;
    greeting->SetMaxLength(int32_t(kMaxGreeting) + 1);
    // The filter box is hidden in this one service area. The result of FindControl is used without
    // a null test, so 356 must stay a control of this page.
    if (ui::ServiceArea() == withoutFilter)
        FindControl(wordFilter)->SetVisible(false);
    ConfigPage::OnCreate();
}

void CFSystemDlg::Refresh()
{
    ConfigPage::Refresh();
    // Not a row of kBoxes, so it is brought up to date here.
    equipment->SetChecked(GetClientConfig().showEquipToOthers);
}

// --- Greeting ---

void CFSystemDlg::SetGreeting(const char16_t* text)
{
    greeting->SetText(text);
    // Read back from the box instead of copied from the argument, so that it equals exactly what
    // later comparisons will read.
    lastGreeting = greeting->GetText();
}

void CFSystemDlg::SendGreeting()
{
    const std::u16string text = greeting->GetText();
    // An empty text or one of 128 units or more ends with a notice. lastGreeting then keeps its
    // old value, so the text still counts as changed.
    if (text.empty() || text.size() > kMaxGreeting)
        return Tell(NotifyText(1240));
    GreetingText request;
    request.text = text;
    Send(request);
    // Set as soon as the request is sent, without waiting for an answer; from here on the same
    // text counts as unchanged.
    lastGreeting = text;
    if (auto* const friends = pclClient->GetDialog<CFCommunityListDlg>()) // his class mates see it there
        friends->RequestClassMateGreetings();
}

void CFSystemDlg::SendGreetingIfChanged()
{
    // An emptied box also counts as changed and then gets the notice from SendGreeting instead of
    // being sent.
    if (lastGreeting != greeting->GetText())
        SendGreeting();
}

// --- The rest ---

void CFSystemDlg::ShowEquipment()
{
    // The field is turned into a bool first, so any value but 0 equals a checked box. When Refresh
    // sets the box from the field the two agree, and nothing is stored again.
    if (equipment->IsChecked() != (GetClientConfig().showEquipToOthers != 0))
        GetClientConfig().SetShowEquipToOthers(equipment->IsChecked());
}

void CFSystemDlg::OpenSecondPassword()
{
    constexpr int32_t korea = 1, thailand = 7;
    const int32_t area = ui::ServiceArea();
    // Two service areas use one password window and all others the new one. If none can be had,
    // the click does nothing.
    if (CDialogInterface* const dialog =
            pclClient->GetOrOpenDialog(area == korea || area == thailand ? kSecondPassWindow : kNewSecondPassWindow))
        dialog->Show();
}

void CFSystemDlg::ToggleEmoticons() { CFAniEmoticonDlg::Toggle(*this); }

void CFSystemDlg::InsertEmoticon(const char16_t* code)
{
    // The code goes to the end of the text, and the whole is measured before the box is touched.
    // With 125 units in the box, a code of two fits, while one of three would make 128 and is
    // dropped whole. Nothing is sent yet.
    const std::u16string text = greeting->GetText() + std::u16string(code);
    if (text.size() <= kMaxGreeting)
        greeting->SetText(text);
}
