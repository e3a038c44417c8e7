/*
 * Takes the player from the village's board into a battlefield and answers what he can do there.
 * EnterField clicks through the list of rooms, the question and the choice of companions, then
 * waits until FindFieldActor finds someone to command. That function and IsOnField read the
 * client's own room and fighters, so they hold no state and can serve as conditions of waits.
 * FindOnScreen turns a cell into the place to click at, which depends on where the camera stands
 * at that moment.
 */
#include "demo/tour/Field.h"

#include "demo/tour/Input.h"
#include "demo/tour/Screen.h"
#include "demo/tour/Tour.h"
#include "dialogs/battlefield/BattleFieldRoomPanel.h"
#include "dialogs/battlefield/CFBattleFieldBoardDlg.h"
#include "dialogs/battlefield/CFBattleFieldEntryDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"

namespace demo
{
    bool IsOnField() { return FieldRoom().GetPhase() == cltBattleFieldRoomInfoClient::kInBattle; }

    const cltBFCharClient* FindFieldActor()
    {
        const cltBFCharManagerClient& chars = FieldFighters();
        const cltBFCharClient* const actor = chars.GetSelectedChar();
        // A selected fighter is not enough: it must be the player's turn, his team must have come
        // to rest, and the fighter's state must allow an order.
        return actor && chars.IsMyTurn() && !chars.IsTeamBusy() && actor->CanActByState() ? actor : nullptr;
    }

    bool FindOnScreen(Point cell, Point& at)
    {
        NWorldManager& world = *GetWorldManager(kBattlefieldWorld);
        return world.WorldToScreen(world.GetTerrain().GetCellCenterPosition({ cell.x, cell.y }), at.x, at.y);
    }

    Script EnterField(int32_t row)
    {
        static constexpr WindowId kQuestion = CFMsgBoxDlg::kId, kRooms = CFBattleFieldRoomListDlg::kId;
        constexpr int32_t kRowHeight = 24;
        pclClient->OpenDialog(CFBattleFieldBoardDlg::kId, 7033);
        pclClient->GetDialog(CFBattleFieldBoardDlg::kId)->Show();
        co_await Wait(800);
        const Rect list = PlaceOf(kRooms, u"listbox_roomlist");
        // Aims at the middle of the row, counted from 0: row 1 lies 24 + 12 = 36 below the list's
        // top.
        ClickAt({ (list.left + list.right) / 2, list.top + kRowHeight * row + kRowHeight / 2 });
        co_await Wait(300);
        SavePicture("board");
        ClickControl(kRooms, u"button_createroom");
        co_await Until("the question", [] { return IsOpen(kQuestion); });
        co_await Wait(300);
        SavePicture("question");
        ClickControl(kQuestion, u"button_OK");
        co_await Until("the window of who goes along", [] { return IsOpen(CFBattleFieldEntryDlg::kId); });
        co_await Wait(800);
        const Rect companion = PlaceOf(CFBattleFieldEntryDlg::kId, u"button_apply");
        // Place 0 is the hero, who needs no click. The button found above serves as the origin,
        // and the others lie 48 apart: place 2 is clicked 96 below it. Empty places are skipped.
        for (int32_t place = 1; place < cltPersonInfo::kSquad; place++)
        {
            if (!FindOwnPerson()->GetSol(place)->GetKind())
                continue;
            ClickAt({ (companion.left + companion.right) / 2, (companion.top + companion.bottom) / 2 + 48 * place });
            co_await Wait(300);
        }
        SavePicture("entry");
        ClickControl(CFBattleFieldEntryDlg::kId, u"button_entry");
        co_await Until("the battlefield", IsOnField);
        // The phase changes before anyone can be commanded, hence two waits.
        co_await Until("the first turn", [] { return FindFieldActor() != nullptr; });
        co_await Wait(1500);
    }
}
