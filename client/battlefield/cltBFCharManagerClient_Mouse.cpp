// What the player's mouse means on the battlefield: whom it points at, what a click would do, and why it does nothing.
#include "base/NProfiler.h"
#include "dialogs/battlefield/BuildingMenus.h"
#include "dialogs/battlefield/CFBattleFieldCharInfoDlg.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "engine/scene/N3DSelector.h"
#include "engine/scene/NCameraController.h"
#include "engine/world/NObject.h"
#include "engine/world/NTPathManager.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NTerrainPicker.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/PlayerNews.h"
#include "game/battle/CMagicMgr.h"
#include "game/battle/MagicIndex.h"
#include "game/battle/cltBattleGageSkillManager.h"
#include "game/battlefield/BFTriggerNames.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharClient.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBFMapIDManager.h"
#include "game/battlefield/cltBFTriggerManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/char/Lookups.h"
#include "game/char/cltOrderManager.h"
#include "game/char/cltStatusPictureTable.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "present/MouseInputRecord.h"
#include "present/NDInput.h"
#include "present/cltCursor.h"
#include "ui/cltDUIManager.h"

#include <algorithm>

static constexpr TextId FieldObjectText(int32_t id) { return { .table = 26, .id = id }; }

namespace
{
    enum Shape : int32_t
    {
        kNormal = 1,
        kForbidden = 3,
        kAttack = 4,
        kHammer = 8,
        kBoard = 28,
        kRepair = 29,
        kMagic = 30,
        kExtinguish = 31,
        kTrap = 32,
    };
    // Indexed by the value of Mode, in ChooseCursor and in SetMode. A new mode needs its entry at
    // the same position, or the wrong shape is shown or the read goes past the end.
    constexpr int32_t kModeShapes[] = { kNormal, kMagic, kTrap, kHammer, kBoard, kBoard, kRepair, kExtinguish };

    struct Refusal
    {
        int32_t reason;
        TextId text;
    };
    // Maps the codes that the rules give back to what the player reads. A code that is not listed
    // brings no text, and kBFImmune is missing here because its text needs the name of a kind.
    constexpr Refusal kRefusals[] = {
        { kBFPlaceTaken, FieldObjectText(37) },
        { kBFHasActed, NotifyText(956) },
        { kBFHasMoved, FieldObjectText(36) },
        { kBFTooFar, FieldObjectText(38) },
        { kBFStatusForbids, NotifyText(2025) },
        { kBFNoMana, TextMgrText(1797) },
        { kBFMagicTooFar, FieldObjectText(39) },
        { kBFNoGauge, TextMgrText(1796) },
        { kBFNobodyThere, NotifyText(1311) },
        { kBFPassiveMagic, NotifyText(544) },
        { kBFNoMechanic, NotifyText(1829) },
        { 660, NotifyText(1841) },
        { kBFNobodyToRevive, texts::CannotComeBack },
        { kBFLightning, NotifyText(3169) },
        { kBFNotNow, NotifyText(956) },
        { 665, NotifyText(1425) },
        { kBFNoShip, TextMgrText(42) },
        { kBFShipTooFar, TextMgrText(44) },
        { kBFShipFull, TextMgrText(39) },
        { kBFCannotBoard, TextMgrText(43) },
    };
}

void cltBFCharManagerClient::TellRefusal(int32_t reason, int32_t value)
{
    constexpr int32_t kImmuneText = 945, kRefusedSound = 4731;
    // The only reason that uses value: it names the kind that is put into the text.
    if (reason == kBFImmune)
        return ShowLine(NotifyText(kImmuneText).WithValues(FindKindName(value)));
    if (const auto* const found = std::ranges::find(kRefusals, reason, &Refusal::reason); found != std::end(kRefusals))
        ShowLine(found->text);
    if (reason == kBFPlaceTaken || reason == kBFTooFar)
        pclClient->QueueEffectSound(kRefusedSound);
}

// For places that show the reason instead of announcing it. Unlisted reasons, kBFImmune among
// them, give an empty string.
std::u16string cltBFCharManagerClient::GetRefusalText(int32_t reason)
{
    const auto* const found = std::ranges::find(kRefusals, reason, &Refusal::reason);
    return found != std::end(kRefusals) ? found->text.Get() : u"";
}

// --- What lies below the mouse ---------------------------------------------------------------------------------------

bool cltBFCharManagerClient::FindMouseCell()
{
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    const Point mouse = pclClient->GetMousePos();
    // A dialog below the mouse hides the ground. In this and the other failures mouseCell keeps
    // its old value, so callers must go by the result.
    if (!world || pclClient->GetDUIManager().IsCursorOverDialog())
        return false;
    NTerrainPicker& ground = world->GetPath().GetTerrainPicker();
    // The pick has to succeed before GetPoint is read, since that returns the point it found.
    if (!ground.PerformPick(*world->GetCamera().GetCamera(), mouse.x, mouse.y))
        return false;
    const CellKey cell = world->GetTerrain().WorldToCell(ground.GetPoint().x, ground.GetPoint().y);
    mouseCell = { cell.x, cell.y };
    return true;
}

// Wrecks lie there for long, and nobody revives them.
static bool IsWreck(const cltBFCharCommon& character)
{
    return character.IsDead() && (character.IsTransportShip() || character.HasAtb(KindFlag::TREBUCHET));
}

// The figure itself, or whoever stands on the cell. Who is about to act does not hide those behind him, nor do wrecks.
void cltBFCharManagerClient::FindHovered()
{
    const NWorldManager& world = *GetWorldManager(kBattlefieldWorld);
    const Point mouse = pclClient->GetMousePos();
    const cltBFCharCommon* found = nullptr;
    OBJSYS::NObjectManager& objects = OBJSYS::GetObjectManager();
    // PickAt fills the record that GetCurrentPick returns, so it comes first. FindMouseCell must
    // have run as well, because mouseCell is the fallback below.
    world.GetSelector().PickAt(*world.GetCamera().GetCamera(), mouse.x, mouse.y);
    const PickRecord& pick = world.GetSelector().GetCurrentPick();
    // Set on each pass, to nothing if no placed object was hit, so that an earlier target does not
    // linger.
    objects.SetTarget(pick.kind == kPickPlacedDoodad ? objects.FindByDoodad(uint32_t(pick.id)) : nullptr);
    if (pick.kind == kPickCharacter)
        ForEach(
            [&](const cltBFCharCommon& character)
            {
                if (int32_t(static_cast<const cltBFCharClient&>(character).GetHandle().handle) == pick.id &&
                    !IsWreck(character))
                    found = &character;
            });
    // The model of the selected fighter often covers those behind him. If it is hit while no mode
    // is on, the cell decides, which can still lead back to him when he stands there.
    if (!found || (mode == Mode::None && found == GetSelectedChar()))
        found = GetCharAtCell(mouseCell.x, mouseCell.y);
    // A dead fighter can still be pointed at if he is the player's own, of his team or controlled
    // by a user. Other dead ones count as nobody, so hovered becomes -1 and a click on them means
    // the ground.
    const bool corpse = found && found->IsDead() && !found->IsOwn() && !found->IsMyTeam() && !found->IsUserControlled();
    hovered = found && !corpse ? found->GetCharId() : -1;
    // A large fighter covers several cells, and the model may be hit away from all of them. The
    // cell is moved to one of his near the mouse, because attacks and magic send mouseCell along
    // as their aim.
    if (hovered >= 0)
        mouseCell = found->GetPosBestNear(mouseCell);
}

// --- What a click would do -------------------------------------------------------------------------------------------

void cltBFCharManagerClient::ChooseCursor()
{
    constexpr uint32_t kPause = 200; // the rules take their time
    const cltBFCharClient* const actor = GetSelectedChar();
    cltCursor& cursor = pclClient->GetCursor();
    // The cheap answers come first and are given on each call. Only the questions to the rules
    // further down are limited by kPause.
    if (!pclClient->IsObserver() && (!IsMyTurn() || !room->MayAct()))
        return cursor.RequestShape(kForbidden);
    if (!actor && mode != Mode::Build)
        return cursor.RequestShape(kCursorNormal);
    if (mode != Mode::None)
        return cursor.RequestShape(kModeShapes[size_t(mode)]);
    if (!actor || !(actor->IsReadyState() || actor->CanStillMove()))
        return cursor.RequestShape(kCursorNormal);
    // With the last check at 1000, the next one takes place at 1201; until then no new shape is
    // requested from here.
    if (pclLogic->GetClock() - lastCursor <= kPause)
        return;
    lastCursor = pclLogic->GetClock();
    const cltBFCharClient* const aim = GetFighter(hovered);
    int32_t reason = 0, shape = kNormal;
    Point place, cell;
    if (aim && aim->IsMyTeam())
        shape = aim->IsTransportShip() && actor->CanInTransportShip(aim->GetCharId(), reason) ? kBoard : kNormal;
    else if (aim)
        shape = actor->CanAttack(aim, reason) || actor->CanMoveAttack(aim, place, reason) ? kAttack : kNormal;
    else if (!hoveredObject.IsNone())
        shape = actor->CanAttackObject(hoveredObject.team, hoveredObject.number, reason, cell) ||
                        actor->CanMoveAndAttackObject(hoveredObject.team, hoveredObject.number, place, cell, reason)
                    ? kAttack
                    : kNormal;
    cursor.RequestShape(shape);
}

// --- Clicks ----------------------------------------------------------------------------------------------------------

void cltBFCharManagerClient::BoardShip(const cltBFCharClient& actor, const cltBFCharClient& shipUnit)
{
    int32_t reason = 0;
    if (!actor.CanInTransportShip(shipUnit.GetCharId(), reason))
        return TellRefusal(reason);
    // The order names the cell of the ship that lies near the one who boards, since a ship can
    // cover more than one.
    const Point side = shipUnit.GetPosBestNear(actor.GetCell());
    SendOrderNow({ .kind = kBFBoard,
        .character = int16_t(actor.GetCharId()),
        .target = int16_t(shipUnit.GetCharId()),
        .x = side.x,
        .y = side.y });
    CancelModes();
    GetClientRoom()->OpenCommandMenuForChar(shipUnit);
}

// Decides by whose fighter was clicked: the player's own is selected, a team mate's gets his menu,
// and anyone else is attacked. The pulse at the end shows that an order went out; after a refusal
// it is not reached.
void cltBFCharManagerClient::ClickFighter(cltBFCharClient& actor, cltBFCharClient& aim)
{
    if (aim.IsOwn())
    {
        SelectTeamChar(aim.GetCharId());
        return;
    }
    if (aim.IsMyTeam())
        return GetClientRoom()->OpenCommandMenuForChar(aim);
    const auto character = int16_t(actor.GetCharId()), target = int16_t(aim.GetCharId());
    int32_t reason = 0;
    Point place;
    if (actor.CanAttack(&aim, reason))
        SendOrder({ .kind = kBFAttack, .character = character, .target = target, .x = mouseCell.x, .y = mouseCell.y });
    else if (actor.CanMoveAttack(&aim, place, reason))
        SendOrder({ .kind = kBFMoveAndAttack,
            .character = character,
            .target = target,
            .x = place.x,
            .y = place.y,
            .first = mouseCell.x,
            .second = mouseCell.y });
    else
        return TellRefusal(reason);
    aim.PulseModel();
}

// A large one stands on cells that he can also be sent to; his middle one only means him.
bool cltBFCharManagerClient::MeansShift(const cltBFCharClient& actor) const
{
    // The mouse gives the cell where his middle should be, but orders name his own cell, so the
    // offset is taken off. With an offset of 1, 1 and the fighter at 5, 4, a click on 6, 5 leads
    // to 5, 4 and means him; one on 7, 5 asks for a step to 6, 4.
    const Point offset = actor.GetCentreOffset(), to{ mouseCell.x - offset.x, mouseCell.y - offset.y };
    int32_t reason = 0;
    return mode == Mode::None && hovered == actor.GetCharId() && to != actor.GetCell() && actor.CanMove(to, reason);
}

void cltBFCharManagerClient::ClickGround(const cltBFCharClient& actor)
{
    const Point offset = actor.GetCentreOffset(), to{ mouseCell.x - offset.x, mouseCell.y - offset.y };
    int32_t reason = 0;
    // The order goes out only if the rules allow the move; otherwise the player hears why not.
    if (actor.CanMove(to, reason))
        SendOrder({ .kind = kBFMove, .character = int16_t(actor.GetCharId()), .x = to.x, .y = to.y });
    else
        TellRefusal(reason);
}

void cltBFCharManagerClient::Build()
{
    struct Request
    {
        int16_t kind, x, y;
    };
    const BFObjectInfo* const kind = pclClient->GetBattlefieldData().GetObjectInfo(modeValue);
    // The mouse points at the middle of the building, while the request names its corner. For an
    // unknown kind the cell itself is sent.
    const Point corner = kind ? kind->GetCornerAround(mouseCell) : mouseCell;
    pclClient->SendMsg(
        cltMsg(kRequestBFBuildObject, Request{ int16_t(modeValue), int16_t(corner.x), int16_t(corner.y) }));
    CancelModes();
}

void cltBFCharManagerClient::OnLeftClick()
{
    cltBFCharClient* const actor = GetSelectedChar();
    cltBFCharClient* const aim = GetFighter(hovered);
    // Building comes before the question for a selected fighter, because it needs none.
    if (mode == Mode::Build)
        return Build();
    if (!actor)
    {
        if (aim && aim->IsOwn())
            SelectTeamChar(hovered);
        return;
    }
    // The modes listed here use up the click, even if it leads to nothing. The others fall through
    // to the plain click below, where ClickFighter or ClickGround takes over.
    switch (mode)
    {
        case Mode::Magic: return UseMagic(*actor, modeValue, mouseCell);
        case Mode::Trap:
            if (auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>())
                menu->ConfirmPlacement(actor->GetCharId());
            return;
        case Mode::AutoMove:
        {
            const Point offset = actor->GetCentreOffset();
            SendOrderNow({ .kind = kBFAutoMoveAsk,
                .character = int16_t(actor->GetCharId()),
                .x = mouseCell.x - offset.x,
                .y = mouseCell.y - offset.y });
            return;
        }
        case Mode::Board:
            if (aim && aim->IsMyTeam() && aim->IsTransportShip())
                BoardShip(*actor, *aim);
            return;
        default: break;
    }
    if (aim && !MeansShift(*actor))
        ClickFighter(*actor, *aim);
    else if (hoveredObject.IsNone()) // an object's own behaviour takes the click
        ClickGround(*actor);
}

void cltBFCharManagerClient::OnRightClick()
{
    const cltBFCharClient* const actor = GetSelectedChar();
    const cltBFCharClient* const aim = GetFighter(hovered);
    if (pclClient->IsObserver())
        return;
    // Boarding by the right button needs no mode, only a selected fighter and a ship of his team.
    // The menu of a building opens only for the own side and while no mode is on.
    if (actor && aim && aim->IsMyTeam() && aim->IsTransportShip())
        BoardShip(*actor, *aim);
    else if (mode == Mode::None && hoveredObject.team == GetClientRoom()->GetOwnTeam() && !hoveredObject.IsNone())
        OpenBuildingMenu(hoveredObject.team, hoveredObject.number);
}

void cltBFCharManagerClient::MouseOperation(const MouseInputRecord& event)
{
    PROFILE("cltBFCharManagerClient::MouseOperation");
    constexpr int32_t kCameraKeys[] = { 121, 123, 124, 126 };
    if (!GetWorldManager(kBattlefieldWorld) || IsAnyAutoMove() || pclClient->IsInputLocked())
        return;
    const WorldScope scope(kBattlefieldWorld);
    if (pclClient->WasKeyPressed(platform::kKeyTab))
        SelectNextTeamChar();
    if (std::ranges::any_of(kCameraKeys, [](int32_t key) { return pclClient->IsKeyDown(key); }))
        if (cltBFTriggerManagerClient* const triggers = GetClientRoom()->GetTriggers();
            triggers && triggers->FindGroupWithPendingCondition(kBFCameraKey))
            triggers->ReportCondition(kBFCameraKey);

    const NDInput& input = pclClient->GetInput();
    const bool dragging = input.IsDragging(1) || input.IsDragging(2);
    // While the camera is dragged the mouse points at nothing, so the fighters below do not light
    // up in passing. A right press is let through, since it would otherwise count as the start of
    // a drag and be lost.
    const bool points = (!dragging || event.kind == MouseInputRecord::kRightPress) && FindMouseCell();
    if (auto* const card = points ? nullptr : pclClient->GetDialog<CFBattleFieldCharInfoDlg>())
        card->SetCharacter(-1);
    if (!points)
        return;
    // Cleared before anything is looked up, so that ChooseCursor and the clicks do not act on an
    // object the mouse has left. FindHovered sets the target first, then OnMouse lets it react,
    // and only after that is the cursor chosen.
    hoveredObject = {};
    FindHovered();
    const bool left = event.kind == MouseInputRecord::kLeftPress, right = event.kind == MouseInputRecord::kRightPress;
    using Objects = OBJSYS::NObjectManager;
    Objects& objects = OBJSYS::GetObjectManager();
    objects.OnMouse(0); // what it points at shows its life
    ChooseCursor();
    if (auto* const card = pclClient->IsObserver() ? nullptr : OpenHidden<CFBattleFieldCharInfoDlg>())
        card->SetCharacter(hovered);
    // Works only when the mouse has moved from one fighter to another: the glow is taken from the
    // former and given to the new one. An index without a fighter, such as -1, is passed over.
    if (const int32_t before = std::exchange(glowing, hovered); before != hovered)
        for (const int32_t index : { before, hovered })
            if (const cltBFCharClient* const character = GetFighter(index))
                character->SetGlow(index == hovered);
    if (left)
    {
        // Remembered before OnLeftClick, which can end the mode; asked afterwards, a click that
        // placed a building or a magic would also be passed on to the object below.
        const bool meansObject = mode == Mode::None && hovered < 0; // not who stands before it, nor a magic's aim
        OnLeftClick();
        if (meansObject)
        {
            // Objects get press and release together, as one complete click.
            objects.OnMouse(Objects::kPress | Objects::kLeft);
            objects.OnMouse(Objects::kRelease | Objects::kLeft);
        }
    }
    if (right)
        OnRightClick();
}

// --- Modes and magic -------------------------------------------------------------------------------------------------

void cltBFCharManagerClient::SetMode(Mode newMode, int32_t value)
{
    // Both values are exchanged before anything else, because FadeForMagic reads modeValue. Going
    // from one magic to another counts as a change too: the old fading is taken back and worked
    // out anew for the other targets.
    const Mode before = std::exchange(mode, newMode);
    const bool isOther = std::exchange(modeValue, value) != value; // magic, or trap
    if (before == newMode && !isOther)
        return;
    if (before == Mode::Magic)
        ResetFade();
    if (newMode == Mode::Magic)
        FadeForMagic();
    // Placement ends only when the trap mode is left, not when another trap is chosen in it.
    if (before == Mode::Trap && newMode != Mode::Trap)
        if (auto* const menu = pclClient->GetDialog<CFBattleFieldCommandMenuDlg>())
            menu->EndPlacement();
    refresh = true;
    pclClient->GetCursor().RequestShape(kModeShapes[size_t(mode)]);
}

void cltBFCharManagerClient::ResetFade() const
{
    ForEach([](cltBFCharCommon& character) { static_cast<cltBFCharClient&>(character).SetFaded(false); });
}

// It helps the own side, or harms the others; and some states keep it off.
void cltBFCharManagerClient::FadeForMagic()
{
    const cltBFCharClient* const caster = GetSelectedChar();
    const MagicAttribute* const data = caster ? caster->GetMagicData(modeValue) : nullptr;
    if (!data)
        return;
    // These target numbers mean the own side, all others the enemy. For a helping magic the team
    // mates stay clear and the enemies fade; for a harmful one it is the other way round.
    const bool helps = (data->target >= 15 && data->target <= 19) || data->target == 22;
    ForEach(
        [&](cltBFCharCommon& character)
        {
            const bool meant = character.IsMyTeam() == helps;
            const bool immune = character.HasStatusBehaviour(StatusPicture::NoBeMagic);
            // The caster, the dead and those inside a ship are left as they are. One with
            // NoBeMagic fades even if he is on the right side. This only adds fading, so SetMode
            // resets the old one first.
            if (&character != caster && !character.IsDead() && !character.IsInShip() && (!meant || immune))
                static_cast<cltBFCharClient&>(character).SetFaded(true);
        });
}

bool cltBFCharManagerClient::CheckMagicReady(int32_t magic, int32_t& reason) const
{
    enum Activation
    {
        kPassive = 2,
        kSub = 3,
        kSub2 = 4,
        kPassive2 = 6,
    };
    const cltBFCharClient* const caster = GetSelectedChar();
    const MagicAttribute* const data = caster && magic > 0 ? caster->GetMagicData(magic) : nullptr;
    // Without a selected fighter or data for the magic, reason keeps the value the caller gave it,
    // so it should be set beforehand.
    if (!data)
        return false;
    if (data->activation == kPassive || data->activation == kSub || data->activation == kSub2 ||
        data->activation == kPassive2)
    {
        reason = kBFPassiveMagic;
        return false;
    }
    BFMagicResult result;
    const bool ready = caster->CanMagic_BeforeTargetSelect(magic, result);
    // The code is handed on in both cases; callers have to go by the result.
    reason = result.code;
    return ready;
}

// A magic that only ever hits its caster asks for no target.
void cltBFCharManagerClient::BeginMagic(int32_t magic)
{
    constexpr int32_t kSelf = 15;
    const cltBFCharClient* const caster = GetSelectedChar();
    const MagicAttribute* const data = caster ? caster->GetMagicData(magic) : nullptr;
    // Such a magic goes off at once on the caster's cell and no mode is entered. Otherwise the
    // mode waits for a click, which brings OnLeftClick to UseMagic with the chosen cell.
    if (data && data->target == kSelf)
        UseMagic(*caster, magic, caster->GetCell());
    else if (data)
        SetMode(Mode::Magic, magic);
}

void cltBFCharManagerClient::UseMagic(const cltBFCharClient& caster, int32_t magic, Point cell)
{
    const MagicAttribute* const data = caster.GetMagicData(magic);
    // Only activations 1 and 5 can be cast; CheckMagicReady turns away 2, 3, 4 and 6 with a
    // reason, here they end silently.
    if (!data || (data->activation != 1 && data->activation != 5))
        return;
    // A gauge skill counts as level 1 and is not looked up among the caster's own magic levels.
    const int32_t level = pclLogic->GetBattleGageSkillManager().IsGageSkill(magic) ? 1 : caster.GetMagicLevel(magic);
    const cltBFCharCommon* const target = GetCharAtCell(cell.x, cell.y);
    BFOrderRequest order{ .kind = kBFMagic,
        .character = int16_t(caster.GetCharId()),
        .target = int16_t(target ? target->GetCharId() : -1),
        .x = cell.x,
        .y = cell.y,
        .first = pclLogic->GetOrderManager().FindOrderIndex(magic) };
    BFMagicResult result;
    BFPreyList prey;
    // That nobody stands there is no obstacle for a magic that can be cast on an empty cell; its
    // order goes out with target -1. After a refusal the mode stays on, so the player can try
    // another cell.
    if (!caster.CanMagic(cell, magic, level, result, prey) &&
        (result.code != kBFNobodyThere || !CanCastOnEmptyCell(magic)))
        return TellRefusal(result.code, result.value);
    SendOrderNow(order);
    // CanMagic has filled the list with those who will be struck, and they are marked at once.
    for (const BFPrey& one : prey)
        if (cltBFCharClient* const hit = GetFighter(one.character))
            hit->MarkAsPrey();
    CancelModes();
}
