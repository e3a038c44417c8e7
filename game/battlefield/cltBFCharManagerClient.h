// The fighters of the battlefield, and the player's orders to his own: whom he has selected, what his mouse and keys
// mean, what the ground shows him. Its bodies stand in cltBFCharManagerClient_<Topic>.cpp.
#pragma once

#include "engine/Forward.h"
#include "game/battlefield/BFCharInfoQueue.h"
#include "game/battlefield/cltBFCharManagerCommon.h"
#include "game/battlefield/cltBFGridManager.h"
#include "game/world/GroundEffect.h"
#include "scenegraph/NiPointer.h"

#include <array>
#include <map>
#include <span>

class cltBFCharClient;
class cltBattleFieldRoomInfoClient;
struct MouseInputRecord;

class cltBFCharManagerClient : public cltBFCharManagerCommon
{
public:
    static constexpr int32_t kTeam = 9; // fighters of the player

    enum class Mode
    {
        None,
        Magic, // chooses whom it shall hit
        Trap,  // … and where the trap shall lie
        Build,
        Board,    // a ship
        AutoMove, // a goal far away
        Repair,
        Extinguish,
    };

    cltBFCharManagerClient();
    ~cltBFCharManagerClient() override;

    bool Action() override;
    void ClearBattleField(); // before another battle
    cltBattleFieldRoomInfoClient* GetClientRoom() const;
    cltBFCharClient* GetFighter(int32_t index) const;
    cltBFCharCommon* MakeChar(const BFMakeChar& record) override; // who is made anew keeps his place in the team
    bool DeleteChar(int32_t index) override;

    // --- The player's own ---
    void SetTeamSlots(std::span<const int16_t> indices);
    cltBFCharClient* GetTeamChar(int32_t place) const;   // 0..8
    int32_t FindTeamCharBySquadSlot(int32_t slot) const; // its index among the fighters, -1
    bool IsTeamChar(int32_t index) const;
    cltBFCharClient* GetSelectedChar() const; // null: nobody
    int32_t GetSelectedSlot() const { return selectedPlace; }
    cltBFCharClient* GetCommander() const; // the player's hero
    bool SelectTeamChar(int32_t index);
    void SelectTeamCharOfSquad(int32_t squadSlot);
    void ShowTeamCharOfSquad(int32_t squadSlot); // with his commands, and where he stands
    bool SelectNextTeamChar();
    void Deselect();
    bool IsMyTurn() const;
    bool IsTeamTurnOver() const;
    bool IsTeamBusy() const; // somebody is still carrying out an order
    bool IsAnyAutoMove() const;

    // --- Mouse and keys ---
    void MouseOperation(const MouseInputRecord& event);
    bool OnKey(int32_t code); // a key, or a command of the menus; false: it means nothing here
    Mode GetMode() const { return mode; }
    int32_t GetModeValue() const { return modeValue; } // magic, kind of the trap
    void SetMode(Mode newMode, int32_t value = 0);
    void CancelModes() { SetMode(Mode::None); }
    bool CheckMagicReady(int32_t magic, int32_t& reason) const;
    void BeginMagic(int32_t magic);
    void SetTrapMode(bool on, int32_t kind) { SetMode(on ? Mode::Trap : Mode::None, kind); }
    void SetHoveredObject(int32_t team, int32_t number) { hoveredObject = { team, number }; }
    static void TellRefusal(int32_t reason, int32_t value = 0);
    static std::u16string GetRefusalText(int32_t reason); // empty: it has none

    // --- Orders ---
    bool SendOrder(BFOrderRequest order);                            // false: the one before is not answered yet
    void SendOrderNow(BFOrderRequest order, bool hasResults = true); // those wait for what is seen of it
    void Response_BF_Order(const BFOrder& order);
    void Response_BF_MagicTurnInfo(const BFMagicTurn& info);
    void TakeMagicPrey(const BFMagicPrey& prey);
    void SendServer_TurnSkip() { skipRequested = true; } // once all stand still
    void SendServer_AutoBattleField(bool on);
    void EndMyTurn();
    void OnTurn(); // another team's, or the own

    // --- What becomes of them ---
    bool PushCharInfo(BFCharInfo info);
    bool ApplyCharInfo(const BFCharInfo& info);
    void ApplyUnkeyedInfos(); // and what has waited too long
    void ApplyInfosOf(ActionKey key);
    void PlaySideHitResults(ActionKey key, int32_t team); // what happened to that side alone
    void ApplyAllInfos();
    bool HasPendingHit(int32_t index) const;
    bool HasQueuedOrderUnique(int32_t number) const; // something that an order brings about has not been seen yet
    void SplitMultiHitInfo(ActionKey key, int32_t hits, int32_t first = 0); // the parts are numbered from there
    void RemoveCharInfoOf(int32_t index);                                   // who lies has nothing more to show
    void PlayHitResults(ActionKey key, int32_t target);
    void OnFallen(const cltBFCharClient& character);            // in whatever way: the next has the command
    void RefreshSkills(const cltBFCharCommon& character) const; // what they need has changed

    // --- What is seen ---
    void MarkForRefresh() { refresh = true; }
    void FocusCameraOnChar(int32_t index) const;
    float GetModelScale() const { return modelScale; }
    void ShowTurnMarks(bool on); // the cells that the own side sees
    bool AreTurnMarksShown() const { return !turnMarks.empty(); }
    void SetTeamGlow(bool on) const;
    bool IsShowNames() const { return showNames; }
    void SetShowNames(bool on) { showNames = on; }
    void UpdateNameVisibility() const;
    Point GetMouseCell() const { return mouseCell; }
    void AttachEnergyBar(NiNode* bar) const;
    void DetachEnergyBar(NiNode* bar) const;
    void DrawEnergyBar() const;
    void ShowTargetMark(int32_t mark, int32_t index, bool on) const;

protected:
    std::unique_ptr<cltBFCharCommon> NewChar() override;
    void OnServerUnitGone(cltBFCharCommon& character) override;

private:
    struct ObjectPlace
    {
        int32_t team = -1, number = -1;
        bool IsNone() const { return number < 0; }
    };

    // Mouse
    bool FindMouseCell();
    void FindHovered();
    void ChooseCursor();
    void OnLeftClick();
    void Build(); // what has been chosen, in the cell below the mouse
    void OnRightClick();
    void ClickFighter(cltBFCharClient& actor, cltBFCharClient& aim);
    void ClickGround(const cltBFCharClient& actor);
    bool MeansShift(const cltBFCharClient& actor) const;
    void BoardShip(const cltBFCharClient& actor, const cltBFCharClient& shipUnit);
    void UseMagic(const cltBFCharClient& caster, int32_t magic, Point cell);
    void FadeForMagic(); // those whom the magic cannot be meant for
    void ResetFade() const;

    // Ground
    void UpdateGrid();
    void UpdateHoverPreview();
    void MarkTargetsFrom(const cltBFCharClient* character, Point cell) const; // null: nobody any more
    std::vector<Point> MoveRangeCells(const cltBFCharClient& character) const;
    std::vector<Point> AttackRangeCells(const cltBFCharClient& character, int32_t magic, Point from) const;
    std::vector<Point> TrapRangeCells(const cltBFCharClient& character) const;

    // Orders
    bool CarryOut(const BFOrder& order, cltBFCharClient& character);
    bool WorkOnTrap(const BFOrder& order, cltBFCharClient& character);
    void MarkPrey(const BFOrder& order, const cltBFCharClient& attacker) const;
    bool Rush(const BFOrder& order, cltBFCharClient& character);
    void AfterOrder(const BFOrder& order, cltBFCharClient& character);
    void StepTurnSkip();
    void StepAutoMoves();
    void FollowWalker();

    // Infos
    void ShowHit(const BFCharInfo& info, cltBFCharClient& character);
    void EndOrGiveTurn(const BFCharInfo& info, cltBFCharClient& character);
    void ShowObjectHit(const BFCharInfo& info);
    void CorrectObject(const BFCharInfo& info) const;
    void ChangeCellEffects(const BFCharInfo& info);

    std::array<int32_t, kTeam> team;
    int32_t selectedPlace = -1;
    int32_t remade = -1; // who is just made anew

    Mode mode = Mode::None;
    int32_t modeValue = 0;
    Point mouseCell{ -1, -1 };
    int32_t hovered = -1, glowing = -1;
    ObjectPlace hoveredObject;
    uint32_t lastCursor = 0;

    cltBFGridManager grid;
    bool refresh = true, previewsAttack = false;
    uint32_t controlTime = 0; // since when Control is held
    Point gridMouseCell{ -1, -1 };
    struct Preview
    {
        Point cell{ -1, -1 };
        int32_t hovered = -1, selected = -1;
        bool operator==(const Preview&) const = default;
    };
    Preview preview;

    BFCharInfoQueue infos;
    struct CellEffect
    {
        Point cell;
        int32_t effect = 0;
        GroundEffect model;
    };
    std::vector<CellEffect> cellEffects;
    std::vector<GroundEffect> turnMarks;
    float modelScale = 1;

    int32_t waitingFor = -1; // whose order is not answered yet
    uint32_t orderSent = 0;
    std::map<int32_t, int32_t> askedToGoOn; // in which turn each fighter was
    bool skipRequested = false, showNames = true;
    int32_t followed = -1; // by the camera
    NiPointer<NiNode> barRoot;
};

ActionKey MakeOrderUnique(int32_t character, int32_t turn);

cltBFCharManagerClient& FieldFighters();
