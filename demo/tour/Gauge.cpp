// Learns what a full gauge can do, chooses it, and lets it fall on a pack of wolves.
#include "core/Format.h"
#include "demo/server/Bag.h"
#include "demo/server/BattleRules.h"
#include "demo/server/Fight.h"
#include "demo/server/Wishes.h"
#include "demo/tour/Fight.h"
#include "demo/tour/Input.h"
#include "demo/tour/People.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Things.h"
#include "demo/tour/Tour.h"
#include "dialogs/battle/CFBattleGageDlg.h"
#include "dialogs/battle/CFBattleGageSkillDlg.h"
#include "dialogs/battle/CFBattleGageSkillNotifyDlg.h"
#include "game/cltClient.h"
#include "ui/CDUIComboBox.h"

using namespace demo;

// The steps build on each other: the skill must be learned before it can be chosen, and chosen
// before the gauge window appears. The battle comes next, and giving the skill up comes last,
// because that takes the gauge away again.
SCRIPT(gauge)
{
    constexpr int32_t full = 10'000;
    StartServer({ .level = 25 });
    co_await GoToVillage();
    co_await Wait(1500);
    // Granted on the server's side; the client learns of it by message, and the window that opens
    // is the sign that it has arrived.
    AskServer([](GamePeer& player) { Grant(player, u"secret"); });
    co_await Until("the news", [] { return IsOpen(CFBattleGageSkillNotifyDlg::kId); });
    co_await Wait(600);
    SavePicture("gauge-learned");
    ClickControl(CFBattleGageSkillNotifyDlg::kId, u"button_Close");
    co_await Wait(300);
    pclClient->GetOrOpenDialog<CFBattleGageSkillDlg>()->Show();
    co_await Wait(600);
    // Entries are counted from 0, so this takes the second one.
    Find<CDUIComboBox>(CFBattleGageSkillDlg::kId, u"combobox_activeskill1")->SelectItem(1);
    co_await Wait(300);
    SavePicture("gauge-choice");
    ClickControl(CFBattleGageSkillDlg::kId, u"button_ok");
    co_await Until("the gauge", [] { return IsOpen(CFBattleGageDlg::kId); });
    // Opened once more for its other tab, now that the gauge shows that the choice was accepted.
    // Cancel leaves that choice as it is.
    pclClient->GetOrOpenDialog<CFBattleGageSkillDlg>()->Show();
    co_await Wait(300);
    ClickControl(CFBattleGageSkillDlg::kId, u"button_tab_learn");
    co_await Wait(500);
    SavePicture("gauge-learn-tab");
    ClickControl(CFBattleGageSkillDlg::kId, u"button_cancel");

    AskServer(
        [](GamePeer& player)
        {
            // Charged before the battle starts, so that the skill is ready from the first turn.
            ChargeGauge(player, full);
            StartBattle(player, 0);
        });
    co_await Until("the battle", IsFighting);
    co_await Wait(5000);
    SavePicture("gauge-full");
    // Held for a moment between down and up, so that the client has time to notice the key. It
    // only starts the aiming; the click on the enemy sets the skill off.
    HoldKey('j', true); // the key that its button shows
    co_await Wait(100);
    HoldKey('j', false);
    co_await Wait(500);
    SavePicture("gauge-aims");
    ClickEnemy();
    // Eight pictures, numbered 0 to 7 and 400 apart, follow the skill for 3200 in all.
    for (int32_t moment = 0; moment < 8; moment++)
    {
        co_await Wait(400);
        SavePicture(Format("gauge-falls-%d", moment).c_str());
    }
    // The skill may leave some wolves standing, so the rest is fought out in the usual way; if
    // none are left, this returns at once.
    co_await FightToTheEnd();
    co_await Until("the road", IsInVillage);
    SavePicture("gauge-after");

    constexpr int32_t price = 201; // of giving a skill up
    AskServer(
        [](GamePeer& player)
        {
            // The bag is copied, filled and set as a whole. The things have to be there before the
            // button that uses them is clicked.
            GamePeer::Bag bag = player.bag;
            PutInto(bag, MakeThing(price, 2));
            SetBag(player, bag);
        });
    pclClient->GetOrOpenDialog<CFBattleGageSkillDlg>()->Show();
    co_await Wait(300);
    ClickControl(CFBattleGageSkillDlg::kId, u"button_tab_learn");
    co_await Wait(300);
    ClickControl(CFBattleGageSkillDlg::kId, u"button_skillcancel1");
    co_await Agree();
    // The skill given up was the chosen one, so the gauge window has to close by itself.
    co_await Until("no gauge without a skill", [] { return !IsOpen(CFBattleGageDlg::kId); });
}
