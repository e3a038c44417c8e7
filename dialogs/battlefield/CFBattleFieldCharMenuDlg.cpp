// A second bar of commands for the battlefield: the whole side's turn, the battle left to itself, and skills.
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/dungeon/CFRaidGroupInfoDlg.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/SkillRecord.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltSolInfo.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ControlFillers.h"

// The upper row of five buttons has fixed actions, set up once in OnCreate, and the other row has
// the skills of the selected fighter, which Refresh sets anew. Magics links the two halves of the
// second row: Refresh writes the magic of each button, and UseMagic reads it on a click. Folding
// changes what is visible and the height, and then leaves the skill buttons to Refresh.
class CFBattleFieldCharMenuDlg : public CDialogInterface
{
public:
    void Show() override
    {
        CDialogInterface::Show();
        // Another fighter may have been selected while the bar was closed.
        Refresh();
    }

    void Refresh() override // the skills are those of whom the player has selected
    {
        const cltBFCharClient* const fighter = FieldFighters().GetSelectedChar();
        for (int32_t i = 0; i < kButtons; i++)
        {
            const SolSkillSlot* const learned = fighter ? fighter->GetSol()->GetSkill(i) : nullptr;
            // A slot with skill 0 is empty. Without a selected fighter all five slots count as
            // empty, and their buttons disappear.
            const SkillRecord* const skill = learned && learned->skill ? FindSkillRecord(learned->skill) : nullptr;
            int32_t reason = 0;
            magics[i] = skill ? skill->GetMagic() : -1;
            // The icon is set within the condition, so a button whose icon can't be set stays
            // hidden. The test for skill must come first, as it guards the use of learned.
            magicButtons[i]->SetVisible(skill && !minimised && SetSkillButtonIcon(magicButtons[i], learned->skill));
            // The cover lies on a visible button whose magic can't be used now. It reads the
            // visibility set just above, so the two lines can't change places. The reason is not
            // needed here; UseMagic asks for it again.
            covers[i]->SetVisible(magicButtons[i]->GetVisible() && !FieldFighters().CheckMagicReady(magics[i], reason));
        }
    }

private:
    static constexpr int32_t kButtons = 5;
    // Indexes into the action buttons, counted from 0, while the names of the controls count from
    // 1: kEndTurn is button_action4.
    enum Button
    {
        kRaidGroup = 1,
        kEndTurn = 3,
    };

    const DialogLayout& Layout() const override
    {
        using D = CFBattleFieldCharMenuDlg;
        static constexpr ControlBinding controls[] = {
            Bind<&D::background>(8902, u"imagestatic_bg", kNoMouse),
            Bind<&D::title>(8903, u"statictext_title", kHidden),
            Bind<&D::mini>(8904, u"button_mini", Click<&D::ToggleMini>),
            Bind<&D::repair>(8905, u"button_repair"),
            Bind<&D::skip>(8906, u"button_skipturn", Tip{ texts::EndTurn }, Click<&D::SkipTurn>),
            Bind<&D::quit>(8907, u"button_quitbattle", Tip{ ToolTipText(153) }, Click<&D::Quit>),
            Bind<&D::automatic>(8908, u"button_autobattle", kDisabled, Click<&D::ToggleAutoBattle>),
            Bind<&D::actionButtons>(8909, u"button_action%d", From(1), Click<&D::Act>),
            Bind<&D::actionKeys>(8915, u"imagestatic_actionkey%d", From(1), kNoMouse),
            Bind<&D::magicButtons>(8921, u"button_magic%d", From(1), Click<&D::UseMagic>),
            Bind<&D::magicKeys>(8927, u"imagestatic_magickey%d", From(1), kNoMouse),
            Bind<&D::covers>(8933, u"imagestatic_magicEnable%d", From(1), kHidden | kNoMouse),
        };
        static constexpr DialogLayout layout = {
            .file = u"DUI/BattleField/FBattleFieldCharMenuDlg/DLG_BattleFieldCharMenu.ddf",
            .dialog = u"dialog_battlefieldcharmenu",
            .controls = controls,
            .place = SC_RIGHT_BOTTOM,
            .hidden = true,
            .until = Moment::FightOver
        };
        return layout;
    }

    void OnCreate() override
    {
        static constexpr struct
        {
            int32_t order; // whose icon it has; -1 none
            int32_t icon;
            TextId name, toolTip;
        } kActions[] = { { 30, 0, InterfaceText(577), ToolTipText(43) },
            { -1, 84, InterfaceText(3144), ToolTipText(140) }, { -1, 88, InterfaceText(3145), ToolTipText(141) },
            { 32, 0, InterfaceText(584), ToolTipText(45) }, { -1, 92, InterfaceText(3146), ToolTipText(142) } };
        // The layout starts this button disabled, and only a normal battle enables it.
        automatic->SetEnabled(FieldRoom().IsNormalBattle());
        const auto describe = [](TextId name, TextId toolTip)
        { return Format(u"%s\r\n%s", name.Get(), toolTip.Get()); };
        repair->SetToolTipText(describe(InterfaceText(3143), ToolTipText(139)));
        for (int32_t next = 0; const auto& action : kActions)
        {
            // Sheet 2 and the row's own icon hold for rows without an order, such as { -1, 84 }.
            // For a row with an order, GetOrderParams supplies both values.
            int32_t sheet = 2, icon = action.icon;
            // A row whose order has no parameters takes no button, since next moves on only when
            // an icon is set.
            if (action.order < 0 || pclClient->GetOrderManager().GetOrderParams(action.order, sheet, icon))
                SetSkillIconWithText(actionButtons[next++], sheet, icon, describe(action.name, action.toolTip).c_str());
        }
        // Kept from the unfolded bar, so that folding and unfolding many times always reckons from
        // the same height.
        fullHeight = GetHeight();
    }

    void ToggleMini()
    {
        constexpr int32_t kLess = 126;
        constexpr Rect kFoldedBack{ 78, 0, 102, 24 }, kWholeBack{ 0, 0, 78, 78 };
        minimised = !minimised;
        const Rect back = minimised ? kFoldedBack : kWholeBack;
        SetBackgroundTextureRect(back.left, back.top, back.right, back.bottom);
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ background, repair, skip, quit, automatic })
            control->SetVisible(!minimised);
        // The skill buttons and their covers are not in this list: whether they show depends on
        // the selected fighter too, so Refresh decides it at the end.
        for (int32_t i = 0; i < kButtons; i++)
            for (CDUIControl* const control :
                std::initializer_list<CDUIControl*>{ actionButtons[i], actionKeys[i], magicKeys[i] })
                control->SetVisible(!minimised);
        title->SetVisible(minimised);
        mini->SetTextureRect({ 0, minimised ? 13 : 0, 108, minimised ? 26 : 13 });
        // The lower edge stays where it is. A bar 200 high at 500 ends at 700; folded it is 74
        // high and starts at 626.
        const int32_t bottom = GetY() + GetHeight(), height = fullHeight - (minimised ? kLess : 0);
        SetLocationAndSize(GetX(), bottom - height, GetWidth(), height);
        // This must follow the change of minimised, which Refresh reads to hide the skill buttons
        // or bring them back.
        Refresh();
    }

    void SkipTurn()
    {
        // Without a commander of his own on the field the player has no turn to skip.
        if (FieldFighters().GetCommander())
            FieldFighters().SendServer_TurnSkip();
    }

    void Quit()
    {
        // Leaving the battle is sent only after the player has agreed.
        if (FieldFighters().GetCommander())
            Ask(MessageBoxText(373), MessageBoxText(370), [] { FieldRoom().SendQuit(); });
    }

    void ToggleAutoBattle()
    {
        ToggleFieldAutoBattle(*this);
        // The state is read back from the room and not just flipped, so the button shows what the
        // room holds.
        automatic->SetSelected(FieldRoom().IsAutoBattle());
    }

    void Act(int32_t button)
    {
        const cltCharClient* const own = FindOwnChar();
        const cltBFCharClient* const hero = FieldFighters().GetCommander();
        if (!own || !hero)
            return;
        // This sends a wish to end the turn in the hero's name, whereas SkipTurn sends the skip
        // itself.
        if (button == kEndTurn)
            FieldRoom().SendHopeToEndTurn(hero->GetCharId(), true);
        else if (auto* const group = button == kRaidGroup && own->GetRaidGroupId() >= 0
                                         ? pclClient->GetOrOpenDialog<CFRaidGroupInfoDlg>()
                                         : nullptr)
        {
            group->Show();
            group->Refresh();
        }
    }

    void UseMagic(int32_t button)
    {
        int32_t reason = 0;
        if (magics[button] < 0)
            return;
        // Asked again at the click, because the covers date from the last Refresh and the magic
        // may have become ready or unready since. If it is refused, the player is told the reason.
        if (FieldFighters().CheckMagicReady(magics[button], reason))
            FieldFighters().BeginMagic(magics[button]);
        else
            cltBFCharManagerClient::TellRefusal(reason);
    }

    CDUIImageStatic *background = nullptr, *covers[kButtons] = {}, *actionKeys[kButtons] = {},
                    *magicKeys[kButtons] = {};
    CDUIStatic* title = nullptr;
    CDUIButton *mini = nullptr, *repair = nullptr, *skip = nullptr, *quit = nullptr, *automatic = nullptr;
    CDUIButton *actionButtons[kButtons] = {}, *magicButtons[kButtons] = {};
    // -1 means no magic, so a click before the first Refresh does nothing.
    int32_t magics[kButtons] = { -1, -1, -1, -1, -1 };
    int32_t fullHeight = 0;
    bool minimised = false;
};
REGISTER_DIALOG(CFBattleFieldCharMenuDlg, 612);
