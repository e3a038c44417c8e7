/*
 * Offers a menu for a building on the battlefield and the two windows it leads to, for making
 * siege weapons and for upgrades. All three share BuildingDialog: Open stores the team and number,
 * Fill draws the content, and Request passes the player's choice to the field room. The building
 * itself is never stored but looked up each time, so one that has gone is noticed as null.
 * OpenBuildingMenu is the way in from outside, and the menu hands its team, number and position on
 * to the next window.
 */
#include "dialogs/battlefield/BuildingMenus.h"

#include "core/WindowIds.h"
#include "dialogs/battlefield/FieldRoomTexts.h"
#include "game/battlefield/BFWorkshop.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFOBJUnit.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/CDialogInterface.h"
#include "ui/ControlFillers.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <array>

namespace
{
    // These numbers are handed to RequestObjectAction as they are, so they cannot be changed here
    // alone.
    enum ObjectAction : int32_t
    {
        kStartMaking = 3,
        kEndMaking = 4,
        kUse = 5,
        kUpgrade = 6,
    };

    class BuildingDialog : public CDialogInterface
    {
    public:
        void Open(int32_t newTeam, int32_t newNumber, Point at)
        {
            team = newTeam;
            number = newNumber;
            // If the building is gone, the window is neither filled nor shown.
            if (!Building())
                return;
            // Has to come before the placing, because Fill can change the dialog's height and the
            // sums below use it.
            Fill();
            const Size screen = ui::ScreenSize();
            // Holds the right and lower edges inside the screen: 1024 wide, with a dialog of 300
            // and a margin of 20, lets x go up to 704, so a click at 900 opens it there.
            SetPosition(std::min(at.x, screen.width - GetWidth() - margin),
                std::min(at.y, screen.height - GetHeight() - margin));
            KeepOnScreen();
            Show();
        }

    protected:
        // Called only when Building() has just been found; the versions below use it without
        // testing for null.
        virtual void Fill() = 0;

        const cltBFOBJUnit* Building() const { return FieldRoom().GetObject(team, number); }
        void Request(int32_t action, int32_t value) const
        {
            // The building may have gone since the window was opened; the choice is then dropped
            // without a message.
            if (Building())
                FieldRoom().RequestObjectAction(team, number, action, value);
        }

        int32_t team = -1, number = -1;
        int32_t margin = 0; // to the right and below
    };

    // --- What it makes -----------------------------------------------------------------------------------------------

    class CFBattleFieldSiegeWeaponProductionDlg final : public BuildingDialog
    {
        static constexpr int32_t kRows = 5;

        const DialogLayout& Layout() const override
        {
            using D = CFBattleFieldSiegeWeaponProductionDlg;
            static constexpr ControlBinding controls[] = {
                Unnamed<CDUIStatic>(9908, u"statictext_title"),
                Unnamed<CDUIImageStatic>(9909, u"imagestatic_explain1", kNoMouse),
                Unnamed<CDUIColorStatic>(9910, u"colorstatic_explain1"),
                Bind<&D::rows>(
                    9911, u"imagestatic_siegeweaponbg", kHidden, When<EVENT_DUI_IMAGESTATIC_LBUTTONUP, &D::Select>),
                Bind<&D::names>(9917, u"statictext_siegeweapon", kNoMouse), // all rows are made from one
                Bind<&D::below>(9909 + kBelow, u"imagestatic_explain2", kNoMouse),
                Bind<&D::explanation>(9910 + kBelow, u"colorstatic_explain2"),
                Bind<&D::make>(9911 + kBelow, u"button_create", Click<&D::Make>),
                Bind<&D::stop>(9912 + kBelow, u"button_cancel", Click<&D::Stop>),
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/BattleField/BattleFieldSiegeWeaponProductionDlg/DLG_BattleFieldSiegeWeaponProduction.ddf",
                .dialog = u"dialog_siegeweaponproduction",
                .controls = controls,
                .hidden = true,
                .until = Moment::FightOver
            };
            return layout;
        }

        void OnCreate() override
        {
            // The rows are made from one control and start in the same place, so each is moved
            // down by its number times the height. The name moves by the same amount and stays on
            // its row.
            for (int32_t row = 0; row < kRows; row++)
                for (CDUIControl* const control : std::initializer_list<CDUIControl*>{ rows[row], names[row] })
                    control->MoveBy(0, row * rows[0]->GetHeight());
            // The starting point for Fill, which changes the height only by the difference from
            // the rows shown before.
            shownRows = 1; // the layout has room for one
            margin = 20;
        }

        // The dialog is as high as it has rows.
        void Fill() override
        {
            constexpr int32_t kText = 3718;
            const BattlefieldData& data = pclClient->GetBattlefieldData();
            int32_t used = 0;
            // Ends at the first number without a product, or when five rows are full; further
            // products are not offered.
            for (int32_t i = 0; used < kRows && data.GetProduct(i); i++)
                if (const BFProduct& product = *data.GetProduct(i); product.objectKind == Building()->GetKind())
                {
                    names[used]->SetText(
                        InterfaceText(kText).With(u"CharName", FindKindName(product.charKind), u"$Num", 1));
                    // Remembers which product a row stands for. Rows skip products of other
                    // buildings, so row 0 may well be product 7.
                    products[size_t(used++)] = i;
                }
            for (int32_t row = 0; row < kRows; row++)
            {
                rows[row]->SetVisible(row < used);
                names[row]->SetVisible(row < used);
            }
            const int32_t height = rows[0]->GetHeight(), end = rows[0]->GetY() + used * height;
            // Moves by the difference from the present place, so filling the window again does not
            // push the controls further down.
            const auto put = [&](CDUIControl* control, int32_t below)
            { control->MoveBy(0, end + below - control->GetY()); };
            put(below, 4);
            put(explanation, 9);
            put(make, 74);
            put(stop, 74);
            // std::exchange gives the old count while storing the new one. Going from 1 row to 3
            // adds two heights, and going back to 1 later takes two away. shownRows must be up to
            // date before Select is called, which tests against it.
            SetLocationAndSize(
                GetX(), GetY(), GetWidth(), GetHeight() + (used - std::exchange(shownRows, used)) * height);
            // With no rows the Select(0) below returns at once and this -1 stays, so Make and Stop
            // send nothing.
            selected = -1;
            explanation->SetText(u"");
            Select(0);
        }

        void Select(int32_t row)
        {
            constexpr int32_t kHeight = 67;
            if (row >= shownRows || !Building())
                return;
            selected = row;
            const BFProduct& product = *pclClient->GetBattlefieldData().GetProduct(products[size_t(row)]);
            for (int32_t i = 0; i < kRows; i++)
            {
                // The picture holds two states, one above the other: the chosen row takes 0 to 67,
                // the others 67 to 134.
                const int32_t top = i == row ? 0 : kHeight;
                rows[i]->SetTextureRect({ 0, top, rows[i]->GetWidth(), top + kHeight });
            }
            explanation->SetText(DescribeProduct(product));
        }

        void Make()
        {
            // Sends the product's own number, not the row's.
            if (selected >= 0)
                Request(kStartMaking, products[size_t(selected)]);
        }
        void Stop()
        {
            if (selected >= 0) // else it makes nothing
                Request(kEndMaking, 0);
        }

        static constexpr int32_t kBelow = 11;
        CDUIImageStatic *rows[kRows] = {}, *below = nullptr;
        CDUIStatic* names[kRows] = {};
        CDUIColorStatic* explanation = nullptr;
        CDUIButton *make = nullptr, *stop = nullptr;
        std::array<int32_t, kRows> products{};
        int32_t shownRows = 0, selected = -1;
    };
    REGISTER_DIALOG(CFBattleFieldSiegeWeaponProductionDlg, kSiegeWeaponsWindow);

    // --- What it betters ---------------------------------------------------------------------------------------------

    class CFBattleFieldUpgradeDlg final : public BuildingDialog
    {
    public:
        void Action() override // what can be had changes while it is open
        {
            // Fill needs a building, so the window closes itself once the building is gone.
            if (IsVisible() && Building())
                Fill();
            else
                Hide();
        }

    private:
        static constexpr int32_t kButtons = 6;

        const DialogLayout& Layout() const override
        {
            using D = CFBattleFieldUpgradeDlg;
            static constexpr ControlBinding controls[] = {
                Bind<&D::buttons>(9927, u"button_upgrade", Click<&D::Choose>), // all are made from one
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/BattleField/BattleFieldUpgradeDlg/DLG_BattleFieldUpgrade.ddf",
                .dialog = u"dialog_battlefieldupgrade",
                .controls = controls,
                .hidden = true,
                .until = Moment::FightOver
            };
            return layout;
        }

        void OnCreate() override
        {
            // All buttons come from one control and lie on top of each other until they are spread
            // out here.
            for (int32_t i = 0; i < kButtons; i++)
                buttons[i]->MoveBy(0, i * buttons[0]->GetHeight());
        }

        void Fill() override
        {
            constexpr int32_t kText = 252;
            const BFWorkshop& workshop = FieldRoom().GetWorkshop();
            const auto offers = workshop.ListUpgrades(*Building());
            // Offers beyond the sixth are left out. Buttons without an offer are hidden and get
            // -1, so no number from an earlier filling remains.
            for (size_t i = 0; i < kButtons; i++)
            {
                const bool used = i < offers.size();
                buttons[i]->SetVisible(used);
                upgrades[i] = used ? offers[i].upgrade : -1;
                if (!used)
                    continue;
                const BFUpgrade& upgrade = *workshop.GetUpgrade(offers[i].upgrade);
                // An upgrade that is not open yet is still shown with its price, but cannot be
                // clicked.
                buttons[i]->SetEnabled(offers[i].open);
                // ability and tooltip are given empty texts, so only the name, level and price are
                // filled in.
                buttons[i]->SetCaptionText(
                    ToolTipText(kText)
                        .With(u"name", TextMgrText(upgrade.nameText).Get(), u"$GradeLevel", upgrade.level, u"$8UseGold",
                            upgrade.price, u"ability", u"", u"tooltip", u"")
                        .c_str());
            }
        }

        // Action rewrites upgrades together with the captions, so a click sends the upgrade that
        // the button is showing.
        void Choose(int32_t button) { Request(kUpgrade, upgrades[size_t(button)]); }

        CDUIButton* buttons[kButtons] = {};
        std::array<int32_t, kButtons> upgrades{};
    };
    REGISTER_DIALOG(CFBattleFieldUpgradeDlg, kBattleFieldUpgradeWindow);

    // --- The choice --------------------------------------------------------------------------------------------------

    class CFBattleFieldObjectActionMenuDlg final : public BuildingDialog
    {
    public:
        void Action() override
        {
            constexpr uint32_t kStays = 2000;
            // Counts from the last Fill, not from the last movement of the mouse. With a tick of
            // 200 the menu goes at the first tick after 2000 have passed.
            if (IsVisible() && pclLogic->GetClock() - opened >= kStays)
                Hide();
        }

    private:
        static constexpr int32_t kEntries = 5;
        // These are positions in entries, kTexts and kNeeds, so all of them must keep the same
        // order. Positions 2 and 3 have no name here because Fill never shows them.
        enum Entry
        {
            kUseIt = 0,
            kMakeThere = 1,
            kBetter = 4,
        };

        const DialogLayout& Layout() const override
        {
            using D = CFBattleFieldObjectActionMenuDlg;
            static constexpr ControlBinding controls[] = {
                Bind<&D::title>(9901, u"statictext_title", kLineCentre), Bind<&D::help>(9902, u"button_help"),
                Bind<&D::entries>(9903, u"button_menu", kHidden, Click<&D::Choose>), // all are made from one
            };
            static constexpr DialogLayout layout = {
                .file = u"DUI/BattleField/FBattleFiedlObjectActionMenuDlg/DLG_BattleFieldObjectActionMenu.ddf",
                .dialog = u"dialog_battlefieldobjactionmenu",
                .controls = controls,
                .actionMs = 200,
                .hidden = true,
                .until = Moment::FightOver
            };
            return layout;
        }

        void OnCreate() override
        {
            constexpr TextId kTexts[] = { TextMgrText(26), TextMgrText(27), InterfaceText(3143), TextMgrText(38),
                TextMgrText(28) };
            for (int32_t i = 0; i < kEntries; i++)
                entries[i]->SetCaptionText(kTexts[i].Get());
            // The top of the column, from which Fill counts the places of the visible entries.
            first = entries[0]->GetY();
        }

        // Only what it can do, one below the other.
        void Fill() override
        {
            // The flags a building is asked for before an entry appears. 0 means that the entry
            // stays hidden for any building.
            constexpr uint32_t kNeeds[kEntries] = { bf::Main, bf::Make | bf::ShipMake, 0, 0, bf::Main | bf::Upgrade };
            const cltBFOBJUnit& building = *Building();
            title->SetText(building.GetInfo()->name);
            help->SetToolTipText(building.GetInfo()->GetDescription().Get());
            int32_t shown = 0;
            for (int32_t i = 0; i < kEntries; i++)
            {
                entries[i]->SetVisible(kNeeds[i] && building.HasFlag(kNeeds[i]));
                if (entries[i]->GetVisible())
                    entries[i]->SetLocation(entries[i]->GetX(), first + shown++ * entries[i]->GetHeight());
            }
            // Starts the time that Action measures, so opening the menu for another building gives
            // it the full stay again.
            opened = pclLogic->GetClock();
        }

        void Choose(int32_t entry)
        {
            if (entry == kUseIt)
                Request(kUse, 0);
            else if (entry == kMakeThere)
                OpenInstead<CFBattleFieldSiegeWeaponProductionDlg>(kSiegeWeaponsWindow);
            else if (entry == kBetter)
                OpenInstead<CFBattleFieldUpgradeDlg>(kBattleFieldUpgradeWindow);
            // Comes last, whatever was chosen, after the next window has taken over this one's
            // position.
            Hide();
        }

        template <class T>
        void OpenInstead(WindowId dialog) const
        {
            // The cast gives null if there is no window or it is of another type, and then nothing
            // opens. The new window starts at the menu's corner and is then fitted to the screen
            // by its own Open.
            if (auto* const other = dynamic_cast<T*>(pclClient->GetOrOpenDialog(dialog)))
                other->Open(team, number, { GetX(), GetY() });
        }

        CDUIStatic* title = nullptr;
        CDUIButton *help = nullptr, *entries[kEntries] = {};
        int32_t first = 0;
        uint32_t opened = 0;
    };
    REGISTER_DIALOG(CFBattleFieldObjectActionMenuDlg, kFieldObjectMenuWindow);
}

void OpenBuildingMenu(int32_t team, int32_t number)
{
    // The base class is enough for the cast, since Open reaches the menu's own Fill through the
    // virtual call. The menu opens at the mouse, as far as the screen allows.
    if (auto* const menu = dynamic_cast<BuildingDialog*>(pclClient->GetOrOpenDialog(kFieldObjectMenuWindow)))
        menu->Open(team, number, pclClient->GetMousePos());
}
