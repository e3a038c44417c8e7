// Both sorts of fights, and the one behind a login without a picture.
#include "client/stage/StageScene.h"
#include "dialogs/battle/BattleCommandMenu.h"
#include "dialogs/battle/CFBattleGageDlg.h"
#include "dialogs/item/CFBootyItemDlg.h"
#include "dialogs/map/CFWorldMapDlg.h"
#include "engine/world/WorldEngine.h"
#include "game/battle/cltBattleManagerClient.h"
#include "game/battle/cltBulletManager.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/league/cltDAVClient.h"
#include "game/quest/QuestConditions.h"
#include "platform/WindowMessage.h"
#include "present/MouseInputRecord.h"
#include "present/TBalloonManager.h"
#include "present/cltAbilityManager.h"
#include "present/cltBattleCharManager.h"
#include "present/cltDamageManager.h"
#include "present/cltTutorialManager.h"
#include "present/managers/LiteCutSceneManager.h"
#include "ui/DialogForm.h"
#include "ui/cltDUIManager.h"

namespace
{
    // The booty of the last one rests meanwhile.
    void EnableBooty(bool on)
    {
        if (auto* const booty = pclClient->GetDialog<CFBootyItemDlg>(); booty && booty->IsMeantVisible())
            booty->EnableBootyButtons(on);
    }

    void HideWorldMap(bool on)
    {
        if (auto* const map = pclClient->GetDialog<CFWorldMapDlg>())
            map->HideForBattle(on);
    }

    // Ties what a fight hides or disables to the life of the scene: the constructor takes it away
    // and the destructor gives it back, so no way out of a fight has to do it by hand.
    class FightScene : public StageScene
    {
    public:
        ~FightScene() override
        {
            EnableBooty(true);
            // The map comes back only on the road; going on to any other stage leaves it hidden.
            // This relies on the client already naming the new stage when the old scene is
            // destroyed.
            if (pclClient->GetStage() == Stage::Road)
                HideWorldMap(false);
            pclClient->GetLiteCutScenes().RequestRetry(); // of what had to wait for the end
        }

    protected:
        explicit FightScene(Away when)
        {
            ofTheRoad = pclClient->GetDUIManager().Conceal(when);
            EnableBooty(false);
            HideWorldMap(true);
        }

    private:
        // Held as a member so that it lasts as long as the scene. It is released after the
        // destructor's body, thus after the booty and the map have been dealt with.
        Concealment ofTheRoad;
    };

    void DrawBlows()
    {
        pclClient->GetDamageManager().Draw();
        pclClient->GetAbilityManager().Draw();
        pclClient->GetBalloons().Draw();
    }

    // --- In turns ---

    cltBattleManagerClient* FindRunningBattle()
    {
        // The manager exists between battles too, so callers get null unless a battle is really
        // running.
        cltBattleManagerClient& battle = pclClient->GetBattleManager();
        return battle.IsRunning() ? &battle : nullptr;
    }

    // Shared by ArenaScene and FrontScene. Nothing is drawn until the battle world is the current
    // one and its battle runs.
    void DrawArena()
    {
        cltBattleManagerClient* const battle = GetCurrentWorldIndex() == kBattleWorld ? FindRunningBattle() : nullptr;
        if (!battle)
            return;
        pclClient->GetBulletManager().Draw();
        pclClient->GetBattleChars().DrawEnergyBar();
        DrawBlows();
        battle->Draw3D();
    }

    class ArenaScene : public FightScene
    {
    public:
        ArenaScene() : FightScene(IsInDAVBattle() ? Away::InArena | Away::InLeagueMatches : Away::InArena) {}

        void End() override { pclClient->GetBattleManager().Abandon(); }
        void ShowNames() override { pclClient->GetBattleChars().UpdateHeadMarks(); }
        void Draw() override { DrawArena(); }
        void OnMouse(cltCharClient&, const MouseInputRecord* button) override
        {
            // Without a button event an empty record is passed on, so the manager is still called
            // when the mouse does nothing but move.
            pclClient->GetBattleManager().MouseOperation(button ? *button : MouseInputRecord());
        }
        bool IsAllowed(uint32_t key) const override { return !IsInDAVBattle() || cltDAVClient::IsAllowedInput(key); }
        // Tries the fighters, then the gauge, then the menu. A key that one of them does not use
        // goes on to the next.
        bool OnKey(const platform::WindowMessage& pressed) override
        {
            if (!FindRunningBattle())
                return false;
            // Tested before the modifiers, so Tab also works with Shift or Control held. If there
            // is nobody else to select, the key is not used up here.
            if (pressed.code == platform::VK_TAB && SelectNextFighter())
                return true;
            if (pressed.control || pressed.shift)
                return false;
            if (pressed.code == 'J' && FireGauge()) // as on battlefields: the gauge's skill shows its key
                return true;
            BattleCommandMenu* const menu = FindBattleMenu();
            return menu && menu->OnKey(int32_t(pressed.code));
        }

    private:
        // Tells whether the gauge was visible, not whether a skill came of it. J is therefore used
        // up whenever the gauge shows, and reaches the menu only when it does not.
        static bool FireGauge()
        {
            auto* const gauge = pclClient->GetDialog<CFBattleGageDlg>();
            const bool isShown = gauge && gauge->IsVisible();
            if (isShown)
                gauge->UseSkill();
            return isShown;
        }
        static bool SelectNextFighter()
        {
            constexpr int32_t kSelected = 6;
            // Tutorial and quest hear of it only after a real change of fighter, so pressing Tab
            // in vain does not count.
            if (!pclClient->GetBattleChars().SelectNextSquadMember(false))
                return false;
            pclClient->GetTutorial().CheckTrigger(kSelected);
            if (cltCharClient* const self = FindOwnChar())
                self->ReportQuestCondition(int32_t(QuestCondition::TABSELECT), 0, 0);
            return true;
        }
    };
    REGISTER_STAGE(ArenaScene, Stage::Arena);

    // Not a FightScene: it conceals for Away::BeforeEntry instead, and leaves booty and world map
    // alone.
    class FrontScene : public StageScene
    {
    public:
        void Draw() override { DrawArena(); }

    private:
        Concealment ofTheGame = pclClient->GetDUIManager().Conceal(Away::BeforeEntry);
    };
    REGISTER_STAGE(FrontScene, Stage::Front);

    // --- On a map of its own ---

    class BattlefieldScene : public FightScene
    {
    public:
        BattlefieldScene() : FightScene(Away::OnBattlefields) {}

        // The room's own number is handed back to it, so leaving takes the same path as the
        // closing of the current room.
        void End() override { FieldRoom().OnRoomClosed(FieldRoom().GetRoomId()); }
        void ShowNames() override { FieldFighters().UpdateNameVisibility(); }
        void Draw() override
        {
            if (GetCurrentWorldIndex() != kBattlefieldWorld)
                return; // he is still on his way
            pclClient->GetBulletManager().Draw();
            FieldFighters().DrawEnergyBar();
            DrawBlows();
            FieldRoom().DrawBattleOverlays();
        }
        void OnMouse(cltCharClient&, const MouseInputRecord* button) override
        {
            pclClient->GetBattleField().MouseOperation(button ? *button : MouseInputRecord());
        }
        bool OnKey(const platform::WindowMessage& pressed) override
        {
            return FieldFighters().OnKey(int32_t(pressed.code));
        }
        // Commands share the handler of the keys, so a command's number is read there as a key
        // code.
        bool OnCommand(int32_t command) override { return FieldFighters().OnKey(command); }
    };
    REGISTER_STAGE(BattlefieldScene, Stage::Battlefield);
}
