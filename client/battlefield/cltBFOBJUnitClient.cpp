/*
 * Gives each battlefield object its visible side: a model, a team colour, sight through the fog,
 * trap marks and a highlight. Place lets the base class accept the cells first, then lays marks
 * for a trap or creates a model. Later changes of life, state or gate go through RefreshModel,
 * which picks the model's state by name. Mouse events take the other way: a behaviour registered
 * under the model's kind reads team and number from the model, finds the unit in the room and acts
 * on it.
 */
#include "game/battlefield/cltBFOBJUnitClient.h"

#include "core/Random.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"
#include "dialogs/battlefield/CFBattleFieldObjectHPBarDlg.h"
#include "engine/world/NObject.h"
#include "engine/world/NTerrainManager.h"
#include "engine/world/NWorldManager.h"
#include "engine/world/WorldEngine.h"
#include "game/battlefield/BFCellEffects.h"
#include "game/battlefield/BattlefieldData.h"
#include "game/battlefield/cltBFCharManagerClient.h"
#include "game/battlefield/cltBattleFieldRoomInfoClient.h"
#include "game/cltClient.h"
#include "game/world/cltEffectManager.h"

#include <climits>
#include <numbers>

namespace
{
    // Holds team and number rather than a pointer to the unit, so OnEvent looks the unit up at
    // each event and can cope when it finds none.
    struct UnitData : OBJSYS::UserData
    {
        UnitData(int32_t team, int32_t number) : team(team), number(number) {}
        int32_t team, number;
    };

    // Refers to the unit's own model pointer and clears it when the engine reports the object
    // destroyed. The unit must therefore outlive its model, which the destructor ensures by
    // calling Reset.
    struct ForgetModel : OBJSYS::ObjectListener
    {
        explicit ForgetModel(OBJSYS::NObject*& model) : model(model) {}
        void OnObjectEvent(OBJSYS::NObject*) override { model = nullptr; }
        OBJSYS::NObject*& model;
    };

    // A building below the mouse shows its life; a click opens the player's own, and attacks another's.
    class UnitBehavior : public OBJSYS::NObjectBehavior
    {
    public:
        using NObjectBehavior::NObjectBehavior;
        int32_t OnEvent(int32_t event) override;
    };
}

static OBJSYS::NField& Field()
{
    static OBJSYS::NField field;
    return field;
}

static std::unique_ptr<OBJSYS::NObjectBehavior> MakeBehavior(OBJSYS::NObject& object)
{
    return std::make_unique<UnitBehavior>(object);
}

using Behavior = const Registered<OBJSYS::ObjectBehaviorKind>;
// These names share one behaviour; what a click does is decided later by the unit's team and
// flags.
static Behavior mainBehavior({ "MAIN", MakeBehavior });
static Behavior upgradeBehavior({ "UPGRADE", MakeBehavior });
static Behavior attackobstacleBehavior({ "ATTACKOBSTACLE", MakeBehavior });
static Behavior treeBehavior({ "TREE", MakeBehavior });
static Behavior stoneBehavior({ "STONE", MakeBehavior });
static Behavior waterstoneBehavior({ "WATERSTONE", MakeBehavior });
static Behavior cureBehavior({ "CURE", MakeBehavior });
static Behavior reedBehavior({ "REED", MakeBehavior });
static Behavior makeBehavior({ "MAKE", MakeBehavior });
static Behavior trapBehavior({ "TRAP", MakeBehavior });

int32_t UnitBehavior::OnEvent(int32_t event)
{
    constexpr int32_t kAttack = 0;
    const auto* const data = dynamic_cast<const UnitData*>(object.GetUserData());
    cltBattleFieldRoomInfoClient& room = FieldRoom();
    const cltBFOBJUnit* const unit =
        data && data->team != bf::kNeutral ? room.GetObject(data->team, data->number) : nullptr;
    // Neutral objects and those without life return 0; every event on another unit returns 1, even
    // if nothing was done.
    if (!unit || unit->GetHp() < 1)
        return 0;
    // The order of the branches matters: an observer's click is used up before the attack and menu
    // branches can see it.
    if (event == OBJSYS::kReleased)
    {
        if (auto* const bar = pclClient->GetOrOpenDialog<CFBattleFieldObjectHPBarDlg>())
            bar->SetObject(data->team, data->number);
        room.GetChars().SetHoveredObject(data->team, data->number);
    }
    else if (event == OBJSYS::kLeftClick && pclClient->IsObserver())
        return 1;
    else if (event == OBJSYS::kLeftClick && data->team != room.GetOwnTeam())
        room.RequestObjectAction(data->team, data->number, kAttack, 0);
    else if (event == OBJSYS::kLeftClick)
    {
        // Comes before the flag test, so a click on an own wall or tower also drops the selection,
        // though no menu opens.
        room.GetChars().Deselect();
        if (!unit->HasFlag(bf::Main | bf::Upgrade | bf::Make | bf::ShipMake))
            return 1;
        if (auto* const menu = pclClient->GetOrOpenDialog<CFBattleFieldCommandMenuDlg>())
            menu->ShowObject(data->team, data->number);
        pclClient->QueueEffectSound(int16_t(unit->GetInfo()->selectSound));
    }
    return 1;
}

// --- The unit --------------------------------------------------------------------------------------------------------

cltBFOBJUnitClient::~cltBFOBJUnitClient() { Reset(); }

void cltBFOBJUnitClient::Reset()
{
    // The pointer is not cleared here; that is left to the ForgetModel listener.
    if (model)
        OBJSYS::GetObjectManager().Destroy(model);
    ReleaseEffects();
    cltBFOBJUnit::Reset();
    gateOpen = false;
    centre = {};
}

void cltBFOBJUnitClient::ReleaseEffects()
{
    trapMarks.clear();
    highlight = {};
}

bool cltBFOBJUnitClient::Place(int32_t newKind, int32_t newOrientation, int32_t x, int32_t y, int32_t newTeam,
    int32_t newNumber, cltBFMapIDManager* map)
{
    // The base class must come first: cell, size, team and info are read by everything below.
    if (!cltBFOBJUnit::Place(newKind, newOrientation, x, y, newTeam, newNumber, map))
        return false;
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    // Without the world the unit still counts as placed, but has no model, no marks and no centre.
    if (!world)
        return true;
    const WorldScope scope(kBattlefieldWorld);
    const auto at = [&](int32_t column, int32_t row) {
        return world->GetTerrain().GetCellCenterPosition({ column, row });
    };
    // Halfway between the first and last cell. A unit 4 cells wide at x = 10 has its centre
    // between cells 11 and 12.
    centre = (at(x, y) + at(x + size.width - 1, y + size.height - 1)) * 0.5f;
    if (IsTrap())
        ShowTrap();
    // A trap has only its marks, so it succeeds without a model; anything else fails when no model
    // can be made.
    return IsTrap() || CreateModel();
}

// Its ground may have come since it was put there.
NiPoint3 cltBFOBJUnitClient::GetCentre() const
{
    const NWorldManager* const world = GetWorldManager(kBattlefieldWorld);
    return { centre.x, centre.y, world ? world->GetTerrain().GetPathGridHeight(centre.x, centre.y) : centre.z };
}

bool cltBFOBJUnitClient::CreateModel()
{
    constexpr float kQuarter = std::numbers::pi_v<float> / 2;
    OBJSYS::NObjectManager& objects = OBJSYS::GetObjectManager();
    if (model)
        objects.Destroy(model);
    // A key of 0 or less names no model, so the result is false.
    model = info->objectKey > 0 ? objects.Create(info->objectKey, std::make_unique<UnitData>(team, number)) : nullptr;
    if (!model)
        return false;
    model->SetListener(OBJSYS::kObjectDestroyed, std::make_unique<ForgetModel>(model));
    // Orientation counts quarter turns: 3 becomes 270 degrees.
    model->SetRotation(float(orientation) * kQuarter);
    model->Place(Field(), cell.x, cell.y); // whole, until its life is known
    ShowTeamColour();
    constexpr float kSight = 5;
    // Only the own team's buildings open the fog; SetHp takes the sight away when life reaches 0.
    if (FieldRoom().GetOwnTeam() == team)
        GetWorldManager(kBattlefieldWorld)->AddFogRevealerObject(model, kSight);
    return true;
}

// The table is read by gate open, more than half alive, burning. An open gate with 30 of 100 life
// that burns gives HALFOPENFIRE.
const char* cltBFOBJUnitClient::GetStateName() const
{
    static constexpr const char* kNames[2][2][2] = { { { "HALF", "HALFFIRE" }, { "BASE", "FIRE" } },
        { { "HALFOPEN", "HALFOPENFIRE" }, { "OPEN", "OPENFIRE" } } };
    if (hp <= 0)
        return "END";
    // This also keeps a maximum of 0 out of the division below.
    if (maxHp <= 1)
        return "BASE"; // it is there, or it is not
    if (state == kFlooded && HasFlag(bf::WaterStone))
        return "FLOOD";
    // Whole percent, rounded down: 50 of 100 is still HALF, and so is 101 of 200; 51 of 100 is
    // BASE. The 64-bit product cannot overflow at high life.
    const bool healthy = int64_t(hp) * 100 / maxHp > 50;
    return kNames[gateOpen][healthy][state == kBurns];
}

void cltBFOBJUnitClient::ShowTeamColour() const
{
    // Maps a team to its display mode, for example team 0 to 5. A team out of range gets 2, which
    // team 3 also has. The table must cover bf::kTeams.
    constexpr int32_t kColours[] = { 5, 0, 1, 2, 4, 3, 6, 7 }, kNeutralColour = 2;
    model->SetDisplayMode(team >= 0 && team < bf::kTeams ? kColours[team] : kNeutralColour);
}

void cltBFOBJUnitClient::RefreshModel() const
{
    if (!model)
        return;
    model->SelectState(GetStateName());
    ShowTeamColour();
}

void cltBFOBJUnitClient::SetHp(int32_t value)
{
    // Damage beyond the remaining life ends at 0, so -30 is stored as 0 and the model goes to END.
    hp = std::max(value, 0);
    RefreshModel();
    if (hp == 0 && model)
        GetWorldManager(kBattlefieldWorld)->RemoveFogRevealerObject(model);
    if (auto* const bar = pclClient->GetDialog<CFBattleFieldObjectHPBarDlg>())
        bar->Refresh();
}

void cltBFOBJUnitClient::SetUnitState(int32_t value)
{
    // Acts only on a real change, so a repeated value does not select the model's state again.
    if (std::exchange(state, value) != value)
        RefreshModel();
}

void cltBFOBJUnitClient::SetGateOpen(bool on)
{
    // A unit without the gate flag stays closed whatever is asked, so the open names are never
    // chosen for it.
    const bool opens = on && HasFlag(bf::Gate);
    if (std::exchange(gateOpen, opens) != opens)
        RefreshModel();
}

std::optional<Point> cltBFOBJUnitClient::FindOnScreen() const
{
    // INT_MIN marks "not found": it remains when there is no model or when the engine writes no
    // position.
    Point at{ INT_MIN, INT_MIN };
    if (model)
        model->GetScreenPosition(at.x, at.y);
    return at.x == INT_MIN ? std::nullopt : std::optional(at);
}

void cltBFOBJUnitClient::Shake() const
{
    constexpr float kSeconds = 0.2f;
    if (model)
        model->StartShake(kSeconds);
}

// --- Effects ---------------------------------------------------------------------------------------------------------

void cltBFOBJUnitClient::ShowTrap()
{
    const bool net = HasFlag(bf::NetTrap);
    const int32_t icon = GetEffectIndex(net ? u"EFT_BF_NETTRAP_ICON" : u"EFT_BF_FIRETRAP_ICON"),
                  grid = GetEffectIndex(net ? u"EFT_BF_NETTRAP_GRID" : u"EFT_BF_FIRETRAP_GRID");
    // Old marks go first, so showing a trap twice does not pile them up.
    ReleaseEffects();
    const Point middle{ cell.x + size.width / 2, cell.y + size.width / 2 };
    ForEachCellAround(cell, size, 0,
        [&](int32_t x, int32_t y) {
            // A 3 by 3 trap at (10, 20) gets its icon on (11, 21) and the grid on the other cells.
            trapMarks.push_back(StandOnCell({ x, y }, Point{ x, y } == middle ? icon : grid));
        });
}

void cltBFOBJUnitClient::ShowDestroyTrapEffect() const
{
    // The size test keeps the random choice from an empty range; a width of 3 gives offsets 0 to
    // 2.
    if (IsTrap() && size.width > 0 && size.height > 0)
        PlayCellEffect({ cell.x + RandomBelow(size.width), cell.y + RandomBelow(size.height) },
            GetEffectIndex(u"EFT_BF_DESTROYTRAP"));
}

void cltBFOBJUnitClient::ShowHighlight(bool selected)
{
    // The first matching flag decides the extent. Units with none of them get no highlight.
    const char16_t* const extent = HasFlag(bf::Main | bf::Upgrade | bf::Make) ? u"6X6"
                                   : HasFlag(bf::ShipMake)                    ? u"4X4"
                                   : HasFlag(bf::GuardTower)                  ? u"2X2"
                                                                              : nullptr;
    // Cleared before the test, so an old highlight disappears even when no new one follows.
    highlight = {};
    if (!extent)
        return;
    // A selected main building, for example, gives EFT_BF_BUILDSELECT6X6.
    const std::u16string name = Format(selected ? u"EFT_BF_BUILDSELECT%s" : u"EFT_BF_BUILDEFFECT%s", extent);
    highlight = { kBattlefieldWorld, { centre.x, centre.y, 0 }, GetEffectIndex(name.c_str()) };
}
