// The smaller windows of combat matches.
#include "base/NamedText.h"
#include "dialogs/league/LeagueNames.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/pvp/CFCombatDlg.h"
#include "dialogs/pvp/CFCombatInvitationDlg.h"
#include "dialogs/pvp/CFCombatRegisterDlg.h"
#include "dialogs/pvp/CFCombatSecretDlg.h"
#include "dialogs/pvp/CombatRooms.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/UIColorTable.h"
#include "game/common/cltLGClassInfo.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUICheckBox.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIRadioButton.h"
#include "ui/ControlFillers.h"

// Level 20 is the first one offered, the lower end of a room without a level condition, and the
// level assumed when there is no own character.
static constexpr int32_t kHelpTopic = 85, kLowestLevel = 20;

static int32_t HighestLevel() { return pclClient->GetMaxLevel(); }

// A default class of 0 counts as not set; then the last index, one less than the number of
// classes, is the highest.
static int32_t HighestClass()
{
    const cltLGClassInfo& classes = pclClient->GetClassInfo();
    return classes.GetDefaultClass() ? classes.GetDefaultClass() : cltLGClassInfo::kClasses - 1;
}

// --- A room of one's own ---------------------------------------------------------------------------------------------

const DialogLayout& CFCombatRegisterDlg::Layout() const
{
    using D = CFCombatRegisterDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6192, u"statictext_title"),
        Unnamed<CDUIButton>(6193, u"button_help", Click<&D::Help>),
        Unnamed<CDUIStatic>(6194, u"statictext_combatname"),
        Bind<&D::title>(6195, u"imeedit_combatname"),
        Unnamed<CDUIStatic>(6196, u"statictext_fighttype"),
        Bind<&D::seven>(6197, u"radiobutton_fighttype_7"),
        Unnamed<CDUIStatic>(6198, u"statictext_fighttype_7"),
        Bind<&D::nine>(6199, u"radiobutton_fighttype_9"),
        Unnamed<CDUIStatic>(6200, u"statictext_fighttype_9"),
        Unnamed<CDUIStatic>(6201, u"statictext_class"),
        Bind<&D::isSecret>(6202, u"checkbox_secret", Change<&D::SwitchSecret>),
        Bind<&D::secret>(6203, u"editbox_secret", kDigits | kDisabled),
        Bind<&D::hasClasses>(6204, u"checkbox_class", Change<&D::FillClasses>),
        Bind<&D::lowestClass>(6205, u"combobox_classmin"),
        Bind<&D::highestClass>(6206, u"combobox_classmax"),
        Unnamed<CDUIStatic>(6207, u"statictext_level"),
        Bind<&D::hasLevels>(6208, u"checkbox_level", Change<&D::FillLevels>),
        Bind<&D::lowestLevel>(6209, u"combobox_levelmin"),
        Bind<&D::highestLevel>(6210, u"combobox_levelmax"),
        Unnamed<CDUIStatic>(6211, u"statictext_bettingmoney"),
        Bind<&D::stake>(6212, u"editbox_bettingmoney", kDigits),
        Unnamed<CDUIStatic>(6213, u"statictext_gold"),
        Bind<&D::registers>(6214, u"button_combatregister", Click<&D::Register>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CombatDlg/DLG_CombatRegister.ddf",
        .dialog = u"dialog_combatregister",
        .controls = controls,
        .place = SC_CENTER_CENTER };
    return layout;
}
REGISTER_DIALOG(CFCombatRegisterDlg, CFCombatRegisterDlg::kId);

void CFCombatRegisterDlg::OnCreate()
{
    // The title's 40 is tested again in Read, so both must change together. Four digits allow
    // codes up to 9999, and nine digits keep the stake at 999,999,999 or less, which fits a 32-bit
    // number.
    constexpr int32_t titleLength = 40, secretLength = 4, stakeLength = 9;
    title->SetMaxLength(titleLength);
    secret->SetMaxLength(secretLength);
    stake->SetMaxLength(stakeLength);
    stake->SetText(u"0");
    // One type is chosen from the start. Read looks at nine alone, so anything else means seven.
    seven->SetChecked(true);
    // Both lists are filled once here, since otherwise they would stay empty until their boxes are
    // changed.
    FillClasses();
    FillLevels();
}

void CFCombatRegisterDlg::SwitchSecret() { secret->SetEnabled(isSecret->IsChecked()); }

void CFCombatRegisterDlg::FillClasses()
{
    constexpr int32_t about = 5;
    const int32_t own = GetOwnLeague().leagueClass;
    const bool on = hasClasses->IsChecked();
    lowestClass->RemoveAllItems();
    highestClass->RemoveAllItems();
    if (!on)
    {
        // The single entry of each list carries the end of the full range, 0 and the highest
        // class, so a room without the condition is open to all classes.
        lowestClass->AddTextItem(InterfaceText(793).Get(), 0);
        highestClass->AddTextItem(InterfaceText(793).Get(), HighestClass());
        return;
    }
    // The own class is in both lists, so whatever is chosen, the range includes the player.
    for (int32_t each = 0; each <= own; each++)
        lowestClass->AddTextItem(GetLeagueClassName(each), each);
    for (int32_t each = own; each <= HighestClass(); each++)
        highestClass->AddTextItem(GetLeagueClassName(each), each);
    // The second list starts at the own class, so index 5 is five classes above it. For class 8
    // this picks 3 and 13, or the last entry if there are fewer; for class 2 the lower end stops
    // at 0.
    lowestClass->SetSelectedIndex(std::max(own - about, 0));
    highestClass->SetSelectedIndex(std::min(about, highestClass->GetCount() - 1));
}

void CFCombatRegisterDlg::FillLevels()
{
    constexpr int32_t step = 5;
    const cltCharClient* const self = FindOwnChar();
    const int32_t own = self ? self->GetLevel() : kLowestLevel;
    lowestLevel->RemoveAllItems();
    highestLevel->RemoveAllItems();
    if (!hasLevels->IsChecked())
    {
        lowestLevel->AddTextItem(InterfaceText(793).Get(), kLowestLevel);
        highestLevel->AddTextItem(InterfaceText(793).Get(), HighestLevel());
        return;
    }
    // Goes up from 20 in steps of 5 and splits at the own level: at 52 the lower list ends with 50
    // and the upper one begins with 55. Any choice therefore has the player between its ends.
    for (int32_t level = kLowestLevel; level <= HighestLevel(); level += step)
        (level <= own ? lowestLevel : highestLevel)->AddTextItem(InterfaceText(1715).With(u"$level", level), level);
    if (highestLevel->GetCount() == 0) // nobody is above him
        highestLevel->AddTextItem(InterfaceText(1715).With(u"$level", HighestLevel()), HighestLevel());
    // The index counts steps from 20, so this starts at least ten levels below the player: at 52
    // it is 22 / 5 = 4, which is level 40. At 25 it would be -1 and is held at 0. The inner max
    // keeps the upper bound from falling below the lower one when the list is empty.
    lowestLevel->SetSelectedIndex(std::clamp((own - 30) / step, 0, std::max(lowestLevel->GetCount() - 1, 0)));
    // The second level above the player, or the first if there is no other.
    highestLevel->SetSelectedIndex(std::min(1, highestLevel->GetCount() - 1));
}

// Without a selection the caller's value counts, which in Read is the same end of the range that
// the single entry carries.
static int32_t ValueOf(CDUIComboBox& box, int32_t otherwise)
{
    const CDUIComboBoxItem* const item = box.GetSelectedItem();
    return item ? int32_t(item->data) : otherwise;
}

// Tests everything before it writes to the room, so a refusal leaves the room as it was. The first
// test that fails is the one the player hears about.
bool CFCombatRegisterDlg::Read(CombatRoom& room) const
{
    constexpr int64_t stakePerLevel = 100'000;
    constexpr int32_t titleLength = 40, mostSecret = 9999;
    const cltCharClient* const self = FindOwnChar();
    // Returns false itself, so that a refusal can be told and returned in one step.
    const auto refuse = [](const std::u16string& text)
    {
        pclClient->ShowNotifyMsg(MessageBoxText(748).Get(), text.c_str());
        return false;
    };
    const std::u16string name = title->GetText();
    const int64_t money = std::max(GetControlNumber(stake), 0);
    const int32_t number = GetControlNumber(secret);
    if (!self)
        return false;
    if (name.empty() || name.size() > titleLength)
        return refuse(MessageBoxText(739).With(u"$num", titleLength));
    // A missing selection matters only where the condition is turned on; otherwise ValueOf falls
    // back on the full range.
    if ((hasClasses->IsChecked() && (!lowestClass->GetSelectedItem() || !highestClass->GetSelectedItem())) ||
        (hasLevels->IsChecked() && (!lowestLevel->GetSelectedItem() || !highestLevel->GetSelectedItem())))
        return refuse(MessageBoxText(771).Get());
    if (money > self->GetMoney())
        return refuse(MessageBoxText(741).Get());
    // The stake may reach 100,000 for each level, so 3,000,000 at level 30, even if the player has
    // more money.
    if (money > self->GetLevel() * stakePerLevel)
        return refuse(MessageBoxText(740).Get());
    const auto* const list = pclClient->GetDialog<CFCombatDlg>();
    if (list && list->HasOwnRoom())
        return refuse(MessageBoxText(753).Get());
    // 0 is no code: it is what a room without a secret carries below.
    if (isSecret->IsChecked() && (number < 1 || number > mostSecret))
    {
        Tell(NotifyText(1207));
        return false;
    }

    room.title = name;
    room.isNine = nine->IsChecked();
    room.lowestClass = uint8_t(ValueOf(*lowestClass, 0));
    room.highestClass = uint8_t(ValueOf(*highestClass, HighestClass()));
    room.lowestLevel = ValueOf(*lowestLevel, kLowestLevel);
    room.highestLevel = ValueOf(*highestLevel, HighestLevel());
    room.stake = money;
    room.flags = isSecret->IsChecked() ? uint32_t(CombatRoom::kSecret) : 0;
    room.secret = int16_t(isSecret->IsChecked() ? number : 0);
    return true;
}

// The secret is handled apart from the others, because turning everything on again must not open
// it while its box is unchecked.
void CFCombatRegisterDlg::SetInputEnabled(bool on)
{
    for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ title, seven, nine, isSecret, hasClasses,
             hasLevels, lowestClass, highestClass, lowestLevel, highestLevel, stake, registers })
        control->SetEnabled(on);
    secret->SetEnabled(on && isSecret->IsChecked());
}

void CFCombatRegisterDlg::Register()
{
    CombatRoom room;
    if (!MayStartCombat() || !Read(room))
        return;
    // Locked while the question is open, so the fields keep showing what was read. Both answers
    // have to unlock them again.
    SetInputEnabled(false);
    Ask(
        InterfaceText(1710), MessageBoxText(749),
        [=, this]
        {
            Send(GAMEMSG_REQUEST_COMBAT_REGISTER, room);
            SetInputEnabled(true);
        },
        [this] { SetInputEnabled(true); });
}

void CFCombatRegisterDlg::CloseWithNotice()
{
    ShowBox(MessageBoxText(748), MessageBoxText(757));
    CloseDialog();
}

void CFCombatRegisterDlg::Help() { ShowGameHelper(kHelpTopic); }

// --- An invitation ---------------------------------------------------------------------------------------------------

const DialogLayout& CFCombatInvitationDlg::Layout() const
{
    using D = CFCombatInvitationDlg;
    // The order must agree with the constants from kFromLabel to kExplanation, by which texts is
    // indexed.
    static constexpr const char16_t* names[] = { u"sendname_t", u"sendname_e", u"combattitle_t", u"combattitle_e",
        u"type_t", u"type_e", u"bettingmoney_t", u"bettingmoney_e", u"explain" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6215, u"statictext_title"),
        Unnamed<CDUIButton>(6216, u"button_help", Click<&D::Help>),
        Bind<&D::texts>(6217, u"statictext_%s", Each{ names }),
        Unnamed<CDUIButton>(6226, u"button_combataccept", Click<&D::Accept>),
        Unnamed<CDUIButton>(6227, u"button_combatcancel", Click<&D::CloseDialog>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CombatDlg/DLG_CombatInvitation.ddf",
        .dialog = u"dialog_combatinvitation",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = 1'000,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFCombatInvitationDlg, CFCombatInvitationDlg::kId);

void CFCombatInvitationDlg::OnCreate()
{
    constexpr int32_t label = 23, words = 4, aside = 30;
    for (const size_t text : { kFromLabel, kTitleLabel, kTypeLabel, kStakeLabel })
        texts[text]->SetTextColor(GetColorByIndex(label));
    texts[kExplanation]->SetTextColor(GetColorByIndex(words));
    // Moved 30 to the side once, at creation; showing another invitation does not shift it
    // further.
    SetPosition(GetX() + aside, GetY());
}

void CFCombatInvitationDlg::ShowInvitation(const CombatRoom& newRoom)
{
    // Accept works on this copy, so a later invitation replaces the one shown before.
    room = newRoom;
    const char16_t* const leagueClass = GetLeagueClassName(room.ownerClass);
    texts[kFrom]->SetText(room.ownerName);
    texts[kTitle]->SetText(room.title);
    texts[kType]->SetText(InterfaceText(1924).With(u"membernum", CombatSizeText(room).Get(), u"classgrade",
        leagueClass ? leagueClass : u"", u"$level", room.ownerLevel));
    texts[kStake]->SetText(InterfaceText(1926).With(u"$money", GroupedNumber(room.stake)));
    texts[kExplanation]->SetText(InterfaceText(1912).Get());
    SetVisible(true);
}

void CFCombatInvitationDlg::Accept()
{
    // Tested when the player accepts, since things may have changed after the invitation came.
    if (!MayStartCombat() || !MayEnterRoom(room))
        return;
    if (IsOwnRoom(room))
        return ShowBox(MessageBoxText(742), MessageBoxText(760));
    const std::u16string question =
        std::u16string(room.ownerName) + u": " + std::u16string(room.title) + u"\r\n" + MessageBoxText(737).Get();
    // The reply is made from the room now and is sent only if the player agrees. The true sets it
    // apart from the reply to a secret room, which passes false and the code.
    AskToSend(texts::CombatMatch, question, AcceptRoom(room, true));
}

void CFCombatInvitationDlg::Help() { ShowGameHelper(kHelpTopic); }

// --- A secret room ---------------------------------------------------------------------------------------------------

const DialogLayout& CFCombatSecretDlg::Layout() const
{
    using D = CFCombatSecretDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(6233, u"statictext_title"),
        Unnamed<CDUIImageStatic>(6234, u"imagestatic_secretbg", kNoMouse),
        Bind<&D::secret>(6235, u"editbox_secret", kDigits, Enter<&D::Confirm>),
        Unnamed<CDUIButton>(6236, u"button_ok", Click<&D::Confirm>),
        On<&D::CloseWindow>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/CombatDlg/DLG_CombatSecret.ddf",
        .dialog = u"dialog_combatsecret",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .hidden = true };
    return layout;
}
REGISTER_DIALOG(CFCombatSecretDlg, CFCombatSecretDlg::kId);

void CFCombatSecretDlg::OnCreate()
{
    constexpr int32_t length = 4;
    secret->SetMaxLength(length);
}

void CFCombatSecretDlg::AskFor(const CombatRoom& newRoom, bool toWatch)
{
    // Kept for Confirm, together with whether the player wants to watch or to fight.
    room = newRoom;
    watches = toWatch;
    if (auto* const rooms = pclClient->GetDialog<CFCombatDlg>())
        rooms->SetInputEnabled(false);
    SetVisible(true);
}

void CFCombatSecretDlg::Confirm()
{
    constexpr int32_t max = 9999;
    const int32_t number = GetControlNumber(secret);
    // Four digits allow no more than 9999, so in practice this turns away 0. The window stays open
    // for another try.
    if (number < 1 || number > max)
        return Tell(NotifyText(1215));
    // Watching and fighting are different requests, but both carry the room and the code, which is
    // not compared with anything here.
    if (watches)
        Send(CombatObserving{ .room = room.id, .secret = number });
    else
        Send(AcceptRoom(room, false, number));
}

void CFCombatSecretDlg::CloseWindow()
{
    // Undoes the lock set by AskFor; without the list there is nothing to unlock.
    if (auto* const rooms = pclClient->GetDialog<CFCombatDlg>())
        rooms->SetInputEnabled(true);
    CloseDialog();
}
