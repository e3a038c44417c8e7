// What the player sees and does inside a house.
#include "client/CursorKind.h"
#include "client/stage/RightClick.h"
#include "client/stage/StageScene.h"
#include "dialogs/housing/CFHouseHoldDesignDlg.h"
#include "dialogs/housing/CFHouseObjRClickDlg.h"
#include "dialogs/housing/CFHousePreviewDlg.h"
#include "dialogs/housing/CFHouseSolDlg.h"
#include "dialogs/housing/CFHouseStewardDlg.h"
#include "dialogs/housing/HouseTalkView.h"
#include "dialogs/login/cltFProgressBarDlg.h"
#include "dialogs/menu/CFRightMouseMenuDlg.h"
#include "dialogs/quest/CFNewQuestDlg.h"
#include "engine/scene/N3DSelector.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainPicker.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/char/KindFlag.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltKindInfo.h"
#include "game/cltClient.h"
#include "game/common/Texts.h"
#include "game/housing/HouseMessages.h"
#include "game/housing/NActor.h"
#include "game/housing/NDecorationSystem.h"
#include "game/housing/NEntity.h"
#include "game/housing/cltHousingManagerClient.h"
#include "game/housing/cltHousingShopManager.h"
#include "game/item/cltItemInfo.h"
#include "game/item/cltItemManagerClient.h"
#include "net/GameRequest.h"
#include "platform/Keys.h"
#include "platform/WindowMessage.h"
#include "present/MouseInputRecord.h"
#include "present/cltAbilityManager.h"
#include "present/managers/HousingEmployees.h"
#include "present/managers/cltHousingCharInfo.h"
#include "present/managers/cltHousingCharManager.h"
#include "ui/MsgBoxInfo.h"
#include "ui/cltDUIManager.h"

// Turns mouse and keys inside a house into talks, menus, walking and the placing of furniture.
// HouseScene::OnMouse is the way in: it enters the world, sets highlight and cursor, and hands
// clicks to OnButton and held keys to MoveByKeys. OnButton tries the design dialogs first, then
// people, then furniture, and last the ground, so that the first one to take a click keeps it.
// People are known by slot, whose ranges tell guests, employees and mounts apart; 0 means nobody.
// While the player edits his own house, people are not picked by clicks and he does not walk.
static int32_t FindPersonAt(NWorldManager& world, Point mouse)
{
    world.GetSelector().PickAndSelect(*world.GetCamera().GetCamera(), mouse.x, mouse.y, N3DSelector::kPickOnly);
    const PickRecord& pick = world.GetSelector().GetCurrentPick();
    return pick.kind == kPickCharacter ? pclClient->GetHousingChars().FindSlotOfModel(int32_t(pick.id)) : 0;
}

// He may want it back.
static void AskForMount(int32_t place)
{
    constexpr int32_t kPutAway = 3340;
    // For a guest, or a place whose mount has no item record, this is null and no question is
    // asked.
    const cltItemInfo* const mount = House().IsOwnedByPlayer() ? FindItemInfo({ House().GetMount(place) }) : nullptr;
    if (!mount)
        return;
    // The mount is remembered at the time of the question, since the answer comes later. If the
    // place has been emptied or filled with another by then, nothing is sent.
    AskPlayer(InterfaceText(kPutAway), mount->GetName(),
        [place, asked = House().GetMount(place)]
        {
            const int32_t entry = pclClient->GetItemManager().GetDictionaryValue(asked);
            if (entry >= 0 && House().GetMount(place) == asked) // he may be in another house by now
                CDialogInterface::Send(HouseStableRequest{ .entry = entry });
        });
}

// Those who work or live with others may have a quest for a guest.
static void TalkAsGuest(int32_t slot)
{
    const cltKindInfo* const kind = FindKindInfo(pclClient->GetHousingChars().GetChar(slot)->GetKind());
    // The dialog is opened only for kinds with the quest flag. A click on anybody else here has no
    // effect.
    auto* const talk =
        kind && kind->HasAtbFlag(KindFlag::QUESTNPC) ? pclClient->GetOrOpenDialog<CFNewQuestDlg>() : nullptr;
    if (!talk)
        return;
    BeginHouseTalk(CFNewQuestDlg::kId, slot);
    talk->OpenForNpc(kind->GetKind(), 0, false);
}

// The order of the tests matters. Mounts are split off by their slot first, and the host answers
// guests as well as the owner; only after that does ownership decide between a guest's talk and an
// order to staff.
static void TalkTo(int32_t slot)
{
    if (slot >= cltHousingCharManager::kFirstMount)
        return AskForMount(slot - cltHousingCharManager::kFirstMount);
    if (slot == cltHousingCharManager::kHost)
    {
        if (auto* const steward = pclClient->GetOrOpenDialog<CFHouseStewardDlg>())
            steward->Show();
    }
    else if (!House().IsOwnedByPlayer())
        TalkAsGuest(slot);
    else if (cltHousingCharManager::IsMercenary(slot))
    {
        // The dialog wants a position counted from 0, so the first slot of that range is
        // subtracted.
        if (auto* const talk = pclClient->GetOrOpenDialog<CFHouseSolDlg>())
            talk->OpenFor(slot - cltHousingCharManager::kFirstFacilityNpc);
    }
    else if (const HouseEmployee* const employee = House().FindEmployeeByNumber(slot))
        SendEmployeeOrder(employee->id, HouseEmployee::kTalks);
}

static void OpenMenuOf(int32_t slot, Point mouse)
{
    // The menu opens a little left of and above the pointer: a click at 200, 300 puts its corner
    // at 190, 260.
    const Point corner{ mouse.x - 10, mouse.y - 40 };
    const CharId charId = pclClient->GetHousingChars().GetChar(slot)->GetUnique();
    if (slot >= cltHousingCharManager::kFirstEmployee)
        return; // the server knows them by no character's number
    if (auto* const menu = pclClient->GetOrOpenDialog<CFRightMouseMenuDlg>())
        menu->OpenForHousingChar(
            pclClient->GetCharManager().GetSlotById(charId), charId, slot, corner.x, corner.y, false);
}

static void WalkTo(NWorldManager& world, cltHousingCharInfo& self, Point mouse)
{
    NTerrainPicker& ground = world.GetPath().GetTerrainPicker();
    // A click that hits no ground ends here, before the progress bar is touched, so it does not
    // break off what the player is doing.
    if (!ground.PerformPick(*world.GetCamera().GetCamera(), mouse.x, mouse.y))
        return;
    if (auto* const progress = pclClient->GetDialog<cltFProgressBarDlg>())
        progress->CancelFor(self.GetSlot()); // who walks away has not finished
    self.WalkTo(ground.GetHalfCell().x, ground.GetHalfCell().y);
}

// Furniture that is being placed takes every click.
static bool ClickOnDesign(Point mouse)
{
    if (!House().IsEditingOwnHouse())
        return false;
    if (auto* const design = pclClient->GetDialog<CFHouseHoldDesignDlg>())
        design->OnWorldClick(mouse);
    else if (auto* const preview = pclClient->GetDialog<CFHousePreviewDlg>())
        preview->OnWorldClick(mouse);
    // True even when neither dialog is open: during editing a left click must not go on to people
    // or furniture.
    return true;
}

// The piece that is just being placed or turned.
static bool IsInHand(const DECSYS::NDecoration& piece)
{
    const auto* const design = pclClient->GetDialog<CFHouseHoldDesignDlg>();
    const auto* const preview = pclClient->GetDialog<CFHousePreviewDlg>();
    return (design && design->IsPlacing(piece)) || (preview && preview->IsPlacing(piece));
}

static void OnButton(NWorldManager& world, bool isLeft, Point mouse)
{
    DECSYS::NDecorationSystem& system = House().GetDecorations();
    if (isLeft && ClickOnDesign(mouse))
        return;
    // While editing, left clicks have already been taken above and a right click skips the people,
    // so furniture can be reached behind them. Nobody (0) and the player himself are not above
    // kOwnSlot and fall through to the furniture.
    if (const int32_t slot = House().IsEditingOwnHouse() && !isLeft ? 0 : FindPersonAt(world, mouse);
        slot > cltHousingCharManager::kOwnSlot)
        return isLeft ? TalkTo(slot) : OpenMenuOf(slot, mouse);
    DECSYS::NDecoration* const piece = system.GetCurrentEditor().PickDecorationAt(mouse.x, mouse.y, true);
    // Only right clicks arrive here during editing. They open the menu of a piece, except one
    // still in hand, and never go on to the uses below.
    if (House().IsEditingOwnHouse())
    {
        if (auto* const menu = piece && !IsInHand(*piece) ? pclClient->GetOrOpenDialog<CFHouseObjRClickDlg>() : nullptr)
            menu->Open(*piece, mouse);
        return;
    }
    // The click has to be reported before Update, which works it off and tells whether a piece
    // used it.
    system.GetEvents().OnClick(!isLeft);
    const bool used = system.Update(); // a click is for what was under the mouse
    // In a show house a left click on a piece is offered to the preview before it can become a
    // walk.
    if (used || (isLeft && piece && House().IsShowHouse() && pclClient->GetHousingSlots().PreviewTilePanel(*piece)))
        return;
    cltHousingCharInfo* const self = pclClient->GetHousingChars().GetOwnChar();
    // Walking is only for someone who stands and is not attached to anything. A left click on an
    // unused piece also ends up here and leads to the ground under the mouse.
    if (isLeft && self && self->GetPose() == cltHousingCharInfo::Pose::Stands && !self->GetActor()->IsAttached())
        return WalkTo(world, *self, mouse);
    // Pieces without a menu among their uses have one all the same.
    const bool opensItself = piece && piece->GetEntity() &&
                             (piece->GetEntity()->FindBehavior("Menu") || piece->GetEntity()->FindBehavior("GiveItem"));
    // A left click that could not become a walk ends here without a menu.
    if (auto* const menu =
            !isLeft && piece && !opensItself ? pclClient->GetOrOpenDialog<CFHouseObjRClickDlg>() : nullptr)
        menu->Open(*piece, mouse);
}

static void MoveByKeys(NWorldManager& world, cltHousingCharInfo& self)
{
    constexpr int32_t kTurnLeft = 4, kTurnRight = 64;
    constexpr uint32_t kForward = 0x10, kBack = 0x1, kLeft = 0x4, kRight = 0x40;
    const auto isHeld = [](int32_t first, int32_t second)
    { return pclClient->IsKeyDown(first) || pclClient->IsKeyDown(second); };
    // The camera is turned by just as much as the character, so the view keeps its angle to him.
    // From a yaw of 1.0 to 1.25 it turns by 0.25; if the yaw stays the same, it is left alone.
    const float before = self.GetYaw();
    if (isHeld(platform::kKeyA, platform::kKeyLeft))
        self.TurnByKey(kTurnLeft);
    if (isHeld(platform::kKeyD, platform::kKeyRight))
        self.TurnByKey(kTurnRight);
    if (self.GetYaw() != before)
        world.GetCamera().Rotate(NBaseCamera::kYaw, self.GetYaw() - before);
    // The directions are bits and can be combined: W with Q gives 0x10 | 0x4 = 0x14. It is called
    // with 0 as well, which is how letting go of the keys ends the movement.
    self.Rush((isHeld(platform::kKeyW, platform::kKeyUp) ? kForward : 0) |
              (isHeld(platform::kKeyS, platform::kKeyDown) ? kBack : 0) |
              (pclClient->IsKeyDown(platform::kKeyQ) ? kLeft : 0) |
              (pclClient->IsKeyDown(platform::kKeyE) ? kRight : 0));
}

namespace
{
    class HouseScene : public StageScene
    {
    public:
        void End() override { House().LeaveHouse(); }
        void ShowNames() override { pclClient->GetHousingChars().UpdateNameVisibility(); }
        void Draw() override { pclClient->GetAbilityManager().Draw(); }
        void OnMouse(cltCharClient& self, const MouseInputRecord* button) override;
        void ReleaseKeys() override
        {
            // Held keys are read only from OnMouse, so the last direction has to be cleared here.
            if (cltHousingCharInfo* const self = pclClient->GetHousingChars().GetOwnChar())
                self->Rush(0);
        }
        bool OnKey(const platform::WindowMessage& pressed) override
        {
            return !pressed.control && House().OnKey(int32_t(pressed.code));
        }

    private:
        void AskForName(NWorldManager& world, Point mouse);

        // Kept between calls, because a right click is recognised from a series of mouse events
        // rather than from one.
        RightClick rightClick;
        int32_t pointedAt = 0; // whose slot
        uint32_t lastLook = 0;
    };
    REGISTER_STAGE(HouseScene, Stage::House);
}

// The server knows the name of a guest who came without one.
void HouseScene::AskForName(NWorldManager& world, Point mouse)
{
    constexpr uint32_t pause = 500;
    const uint32_t now = pclClient->GetClock();
    // Limits the picking to once in 500 ticks of the clock. The unsigned difference also holds
    // when the clock wraps: from 4294967196 to 100 it is 200.
    if (now - lastLook < pause)
        return;
    lastLook = now;
    const int32_t slot = FindPersonAt(world, mouse);
    // The pointer must be found on the same slot in two looks running. Slot 7 at 1000 and again at
    // 1500 leads to a request; merely passing over somebody does not.
    const bool stays = std::exchange(pointedAt, slot) == slot;
    if (!stays || slot < cltHousingCharManager::kFirstPerson || slot >= cltHousingCharManager::kFirstEmployee)
        return;
    const cltHousingCharInfo* const guest = pclClient->GetHousingChars().GetChar(slot);
    // A guest still called by the name of his kind counts as nameless. An empty slot gives an
    // empty id, which stops the test before guest is used. The request is repeated at later looks
    // until the name differs.
    if (const CharId id = guest ? guest->GetUnique() : CharId();
        id && guest->GetName() == FindKindName(guest->GetKind()))
        pclClient->SendMsg(cltMsg(GAMEMSG_REQUEST_NAME, sizeof id, &id));
}

void HouseScene::OnMouse(cltCharClient&, const MouseInputRecord* button)
{
    const Point mouse = pclClient->GetMousePos();
    NWorldManager* const world = GetWorldManager(kBattleWorld);
    cltHousingCharInfo* const self = pclClient->GetHousingChars().GetOwnChar();
    if (!world || !self || pclClient->IsInputLocked())
        return;
    // Holds to the end of the method, so the picking, the clicks and the movement below all take
    // place in this world.
    const WorldScope scope(kBattleWorld);
    const bool overDialog = pclClient->GetDUIManager().IsCursorOverDialog();
    // Called over dialogs too, but with null, so that a button used on a dialog is not taken for a
    // click in the house.
    const bool isRightClick = rightClick.Watch(overDialog ? nullptr : button, mouse);
    if (!overDialog)
    {
        constexpr int32_t kWalk = 1;
        AskForName(*world, mouse);
        // A click is for whoever stands there, not for the chair behind him.
        const bool isSomebody =
            !House().IsEditingOwnHouse() && FindPersonAt(*world, mouse) > cltHousingCharManager::kOwnSlot;
        if (isSomebody)
            House().Highlight(nullptr);
        // With somebody in front, the furniture is not even asked, since asking it could choose
        // its own cursor. The walking cursor is used when no piece claims the mouse.
        if (isSomebody || !House().SetCursorForDecoration(mouse.x, mouse.y))
            pclClient->SetCursorKind(kWalk);
        if (isRightClick)
            OnButton(*world, false, mouse);
        // The left button acts on the press, the right one only once Watch has recognised a click.
        if (button && button->kind == MouseInputRecord::kLeftPress)
            OnButton(*world, true, mouse);
    }
    else
    {
        House().Highlight(nullptr);
        pclClient->SetCursorKind(0);
    }
    ShowCursorKind();
    // Outside the test for dialogs, so the player can keep walking while the mouse is over one.
    if (!House().IsEditingOwnHouse())
        MoveByKeys(*world, *self);
}
