/*
 * Runs the command bar of a battle: skill buttons with keys, covers, turn counts and glows, and
 * the buttons to end the turn and to leave. RefreshCommands draws the commands of the current
 * character and hands each skill slot to ShowSkill. Between refreshes, Action keeps the visibility
 * of the buttons in step with IsOffered. Someone who only observes gets no commands and cannot end
 * a turn, but can still leave, with a picture, tip and question of his own.
 */
#include "dialogs/battle/CFLOABattleCharMenu.h"

#include "dialogs/community/CFChatDlg.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/world/cltMapManager.h"
#include "net/records/Battle.h"
#include "present/cltBattleCharManager.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/UiHost.h"

#include <algorithm>

const DialogLayout& CFLOABattleCharMenu::Layout() const
{
    using D = CFLOABattleCharMenu;
    // The numbers in the names begin where From says, while the arrays begin at 0: button_cmd1 is
    // buttons[0], and imagestatic_cmd6 is overlays[0].
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17087, u"imagestatic_frame", kNoMouse),
        Unnamed<CDUIImageStatic>(17075, u"imagestatic_logo", kNoMouse),
        Bind<&D::buttons>(17052, u"button_cmd%d", From(1), Click<&D::ClickCommand>),
        Bind<&D::overlays>(17033, u"imagestatic_cmd%d", From(6), kHidden | kNoMouse),
        Bind<&D::frames>(17076, u"imagestatic_buttonFrame%d", From(0), kNoMouse),
        Bind<&D::turns>(17120, u"imagestatic_turn%d", From(0), kHidden | kNoMouse),
        Bind<&D::wideKeys>(17130, u"imagestatic_keyBorderWide%d", From(0), kHidden | kNoMouse),
        Bind<&D::keys>(17039, u"statictext_key%d", From(1), kLineCentre),
        Bind<&D::skipTurn>(17050, u"button_skipturn", Tip{ texts::EndTurn }, Click<&D::SkipTurn>),
        Bind<&D::exitBattle>(17051, u"button_exitbattle", Click<&D::AskToExit>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVBattleCharMenu.ddf",
        .dialog = u"dialog_DAVBattleCharMenu",
        .controls = controls,
        .actionMs = 100,
        .hidden = true,
        .until = Moment::FightOver };
    return layout;
}
REGISTER_DIALOG(CFLOABattleCharMenu, CFLOABattleCharMenu::kId);

void CFLOABattleCharMenu::OnCreate()
{
    constexpr int32_t gap = 10;
    for (const BasicKey& key : kBasicKeys)
        keys[size_t(key.slot)]->SetText(InterfaceText(key.text).Get());

    const Size screen = ui::ScreenSize();
    const auto* const chat = pclClient->GetDialog<CFChatDlg>();
    const int32_t besideChat = chat && chat->IsVisible() ? chat->GetX() + chat->GetWidth() + gap : 0;
    // Centred at the bottom, but moved right if the chat would be covered, and never past the
    // right edge. On a screen 1024 wide, with a menu of 600 and a chat that ends at 300, the
    // centre would be 212, the place beside the chat is 310 and the limit is 424, so x becomes
    // 310.
    SetPosition(std::min(std::max((screen.width - GetWidth()) / 2, besideChat), screen.width - GetWidth()),
        screen.height - GetHeight());
    constexpr float scale = 3;
    glows.SetOwner(this);
    for (int32_t skill = 0; skill < kSkills; skill++)
    {
        const CDUIButton& button = *buttons[size_t(kFirstSkill + skill)];
        glows.LoadModel(skill, u"NGimg\\Congratulation_Icon_FX.nif", scale);
        // One glow for each skill, on the centre of its button. Glow 0 belongs to slot
        // kFirstSkill, not to slot 0.
        glows.PlaceModel(skill, button.GetX() + button.GetWidth() / 2, button.GetY() + button.GetHeight() / 2);
    }
    RefreshCommands();
}

void CFLOABattleCharMenu::Show()
{
    constexpr int32_t width = 172, row = 38;
    // A menu that is already visible is left as it is, so repeated calls do not bring back buttons
    // that Action has hidden.
    if (IsVisible() || !pclClient->IsInGame())
        return;
    const bool observing = IsObserving();
    for (size_t slot = 0; slot < buttons.size(); slot++)
    {
        // A fighter first gets every button; the next Action hides those that are not offered.
        buttons[slot]->SetVisible(!observing);
        keys[slot]->SetVisible(!observing);
    }
    // The look is a row of the button's picture: fighters get y 114 to 152, observers 152 to 190.
    const int32_t look = observing ? 4 : 3;
    exitBattle->SetTextureRect({ 0, look * row, width, (look + 1) * row });
    exitBattle->SetToolTipText(ToolTipText(observing ? 77 : 76).Get());
    SetVisible(true);
}

// An observer has no turn to end, so the button stays disabled for him whatever the caller asks.
void CFLOABattleCharMenu::SetMenuEnabled(bool on) { skipTurn->SetEnabled(on && !IsObserving()); }

// --- Commands --------------------------------------------------------------------------------------------------------

void CFLOABattleCharMenu::RefreshCommands()
{
    // No character has been chosen yet, and a negative number must not index the commands.
    if (current < 0)
        return;
    // Stores the new character and compares it with the previous one in one step. On a change all
    // glows go out, so that none is carried over from the other character's skills.
    if (std::exchange(lastShown, current) != current)
        glows.HideAll();
    for (int32_t slot = 0; slot < kSlots; slot++)
    {
        cltBattleMsgRecord& command = commands[current][slot];
        buttons[size_t(slot)]->SetVisible(IsOffered(slot));
        keys[size_t(slot)]->SetVisible(slot == 0 ? !IsObserving() : IsOffered(slot)); // the first tells how to strike
        if (command.used && !IsObserving())
            ShowIcon(*buttons[size_t(slot)], command, slot);
        // ShowSkill counts from 0 among the skills, so the slots before them are taken off.
        if (slot >= kFirstSkill)
            ShowSkill(slot - kFirstSkill, command);
    }
}

// A passive skill has no key; one that cannot be used now is covered, and shows for how many turns.
void CFLOABattleCharMenu::ShowSkill(int32_t skill, const cltBattleMsgRecord& command)
{
    constexpr int32_t firstKey = 6580, passiveKey = 6589, digitWidth = 34, digitHeight = 45;
    constexpr Color passiveColour = 0xFFEB9743, plain = 0xFFFFFFFF;
    const auto place = size_t(skill);
    const bool isPassive = command.used && command.passive;
    // The flag becomes the number in the file name: 0 for the usual border, 1 for that of a
    // passive skill.
    frames[place]->SetTexture(Format(u"DUI/Image/image_44x44_dav_button_border_%d.tga", int32_t(isPassive)).c_str());
    wideKeys[place]->SetVisible(isPassive);
    overlays[place]->SetVisible(command.used && !command.usable);
    CDUIStatic& key = *keys[size_t(kFirstSkill + skill)];
    // Each active skill has its own text, found by adding its index: skill 2 uses 6582. Passive
    // skills share one.
    key.SetText(InterfaceText(isPassive ? passiveKey : firstKey + skill).Get());
    key.SetTextColor(isPassive ? passiveColour : plain);
    turns[place]->SetVisible(command.used && command.turnsLeft > 0);
    // The digits stand side by side, 34 wide: three turns left cuts x from 103 to 136.
    turns[place]->SetTextureRect(
        { digitWidth * command.turnsLeft + 1, 1, digitWidth * (command.turnsLeft + 1), digitHeight });
    // A glow marks what can be used at this moment, so passive skills and observers get none.
    if (command.used && command.usable && !isPassive && !IsObserving())
        glows.ShowModel(skill);
    else
        glows.HideModel(skill);
}

void CFLOABattleCharMenu::Action()
{
    if (IsVisible())
        for (int32_t slot = 0; slot < kSlots; slot++)
            buttons[size_t(slot)]->SetVisible(IsOffered(slot));
}

// A click strikes without a command, and here nobody leaves spoils.
bool CFLOABattleCharMenu::IsOffered(int32_t slot) const
{
    constexpr int32_t firstOffered = 2;
    // Slots 0 and 1 are thus never offered. From slot 2 on, a button needs a command behind it and
    // a player who is not just observing.
    return slot >= firstOffered && GetCommand(current, slot) && !IsObserving();
}

void CFLOABattleCharMenu::AskToExit()
{
    constexpr int32_t watches = 369, losesPlace = 371;
    constexpr int32_t firstFigure = 3500, lastFigure = 21'999; // of the server's own
    const cltCharClient* const own = FindOwnChar();
    if (!own)
        return;
    const bool hasEnemy = pclClient->GetBattleChars().HasLivingEnemy(own->GetCharUnique());
    // One member whose id lies within the range, both ends included, is enough.
    const bool isAgainstServer =
        std::ranges::any_of(pclClient->GetBattleManager().GetRoomInfo().members, [](const BattleMemberRecord& member)
            { return member.charId.value >= firstFigure && member.charId.value <= lastFigure; });
    // An observer gets his own question. For a fighter the text depends on whether the two facts
    // agree: 1469 if both or neither hold, 1470 if just one does, such as a living enemy in a
    // battle without members of the server's own.
    std::u16string text = MessageBoxText(IsObserving() ? watches : hasEnemy == isAgainstServer ? 1469 : 1470).Get();
    // The warning is added to the question only while an enemy still lives and the map is open.
    if (hasEnemy && pclClient->GetMapManager().IsMapOpen(own->GetMapIndex()))
        text += MessageBoxText(losesPlace).Get();
    AskToLeave(text);
}
