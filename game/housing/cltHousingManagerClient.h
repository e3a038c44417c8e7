// The house that the player is in: who owns it, what stands in it, who lives and works there. Server messages fill it,
// the house's dialogs read it, and it furnishes the scene.
#pragma once

#include "core/Geometry.h"
#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "game/housing/FurnitureMarks.h"
#include "game/housing/HouseSolMessages.h"
#include "game/housing/HouseTypes.h"
#include "game/housing/HouseWorkMessages.h"
#include "game/housing/SupperStages.h"

#include <array>
#include <memory>
#include <span>
#include <string>
#include <vector>

class PickedMember;
class cltItemInfo;
struct SofumKind;
namespace DECSYS
{
    class NActor;
    class NDecoration;
    class NDecorationSystem;
}

class cltHousingManagerClient
{
public:
    cltHousingManagerClient();
    ~cltHousingManagerClient();

    // --- Coming and going ---
    void RequestHouseInfo(int32_t person, uint8_t house, int32_t value, uint8_t mode);
    void RequestHouseName(int32_t house, PersonId person);
    // As the menus offer it: says why it cannot be, and asks a guest for a word first.
    void RunHousingMenuAction(PersonId person, int32_t house, int32_t value, int32_t mode);
    void VisitAcquaintance(PersonId host); // as lists of people offer it; who is at home stays there
    void RequestCloseHouse(int32_t house);
    void LeaveAsGuest(); // at once
    void EnterHouse(const HouseInfo& info);
    void LeaveHouse();
    void Action(); // once a frame
    bool OnKey(int32_t key);
    void FollowOwnFigure(); // with the camera, and so that walls make way for it
    void ShowFrame();       // the pictures round the view while one furnishes or eats
    bool IsInside() const { return isInside; }

    // --- The player's own ---
    void SetOwnHouses(const int32_t (&items)[2]) { ownHouses = { items[0], items[1] }; }
    bool OwnsHouse() const { return ownHouses[0] > 0 || ownHouses[1] > 0; }
    bool OwnsTwoHouses() const { return ownHouses[1] > 0; }

    // --- The house ---
    const HouseInfo& GetInfo() const { return info; }
    HouseInfo& GetInfo() { return info; }
    bool IsOwnedByPlayer() const;
    bool IsShowHouse() const { return isInside && info.owner < 0; }
    bool MayFurnish() const; // his own house, or the furniture shop for who arranges it
    bool IsEditingOwnHouse() const { return info.editMode && MayFurnish(); }
    int32_t GetEditKind() const { return editKind; }
    void SetEditMode(const HouseEditMode& mode);
    int32_t GetHouseNumber() const { return info.houseNumber; }
    HouseType GetHouseType() const { return HouseType(info.type); }
    int32_t GetHallCapacity() const; // mercenaries who can live there
    static const char16_t* GetHouseTypeText(int32_t type);

    // --- Furniture ---
    SofumRecord* FindSofum(int32_t number);                 // null when there is none
    int32_t GetFacilityKind(const HouseFacility& facility); // 0..3, by the piece on which it stands; -1 unknown
    const std::array<SofumRecord, kSofumRecords>& GetSofums() const { return sofums; }
    // What is in here: of the show house, its wares.
    std::span<SofumRecord> GetPieces() { return IsShowHouse() ? std::span(wares) : std::span(sofums); }
    void SetSofum(int32_t number, const SofumRecord& record);
    void SetSofumPage(int32_t page, std::span<const SofumRecord> records);
    void UpdateSofum(const SofumRecord& record);
    static const SofumKind* GetKind(const SofumRecord& record); // null when unknown, as for the next
    static const cltItemInfo* GetItem(const SofumRecord& record);
    static bool IsWorn(const SofumRecord& record); // its time is over
    int32_t CountPlacedChests() const;
    int32_t CountCrafted() const;
    int32_t CountFurniture() const;
    int32_t SumSofumScore() const;
    int32_t CountUsedChestSlots() const;
    bool IsChestEmpty(int32_t sofum) const;
    void SaveSofumLayout(uint8_t flag); // and ends furnishing
    void OnLayout(const HouseLayout& layout);
    void ReplaceFacility(const HouseFacilityChange& change);

    // --- Its scene ---
    DECSYS::NDecorationSystem& GetDecorations(); // made when it is first needed
    void FurnishHouse();
    DECSYS::NDecoration* CreateSofumDecoration(const SofumRecord& record);
    DECSYS::NDecoration* FindSofumDecoration(int32_t number) const;
    int32_t GetSofumNumber(const DECSYS::NDecoration& decoration) const; // -1: it is none of the house's
    void StoreDecorationPlacement(DECSYS::NDecoration& decoration);
    bool ReplaceDecoration(DECSYS::NDecoration& decoration); // back to where its record says
    bool SetCursorForDecoration(int32_t x, int32_t y);       // true when there is something to use
    void Highlight(DECSYS::NDecoration* piece);              // it alone; null: none

    FurnitureMarks& GetMarks() { return marks; }
    SupperStages& GetSupperStages() { return supperStages; }
    bool HasEaten() const { return hasEaten; } // of this supper
    void SetEaten(bool on) { hasEaten = on; }
    bool CanPraise() const { return info.canPraise && !IsShowHouse(); } // there is something special left to find

    // --- People ---
    HouseEmployee* FindEmployee(int64_t id);
    HouseEmployee* FindEmployeeByNumber(int32_t number); // 100 …
    std::array<HouseEmployee, kHouseEmployees>& GetEmployees() { return employees; }
    HouseSolHall* FindSolHall(int64_t id);
    HouseSolHall* GetSolHall(int32_t hall);                 // null: nobody lives there
    void SetSolHall(int32_t hall, const HouseSolHall& sol); // his figure comes or goes with it
    void RequestHallOut(const PickedMember& resident);
    int32_t GetMaxParties() const;                           // that can train
    const HousePresent* FindPresent(int64_t employee) const; // also one that he has got
    void SetPresent(const HousePresent& present);
    HouseCharPosition* FindCharPosition(CharId charId);
    void ShowMood(const HouseEmployee& employee, bool withEnergy) const; // over his head
    const HouseVisitor* FindVisitor(CharId charId) const;
    void SetVisitor(const HouseVisitor& visitor);
    void RemoveVisitor(CharId charId);

    int32_t GetMount(int32_t place) const; // in the stable, as an item; 0: the place is empty
    void SetMount(int32_t place, int32_t item);

    // --- Facilities ---
    HouseFacility* GetFacility(int32_t index);   // null when the place is empty
    int32_t FindFacilityOf(int32_t sofum) const; // by the piece that it is; -1 none

    // --- What is made there by hand, also while the player is away ---
    std::array<CraftJob, kHouseCrafts>& GetCrafts() { return crafts; }
    const CraftJob* FindCraft(bool byCooks) const; // null: they have nothing to do

private:
    bool LoadHouse();
    void NoteNumbers();
    void NoteWares(); // as a decorator has arranged them
    void TakeInfo(const HouseInfo& news);
    void FinishEntering();
    void ShowPeople();
    void SeatPeople();
    void ShowMoods();
    void ShowSolHall(int32_t hall);
    void ShowMount(int32_t place);
    void FollowHero();
    struct HouseErrand
    {
        int32_t person = 0, house = 0, value = 0, mode = 0; // nobody: leave
    };
    bool ThanksFirst(const HouseErrand& next) const; // a guest of some standing is asked for a word
    void ShowEditScene(bool on);
    bool PlaceDecoration(DECSYS::NDecoration& decoration, const SofumRecord& record);
    bool PlaceOnCell(DECSYS::NDecoration& decoration, Point cell);
    void PlaceCellDecoration();
    int32_t GetFacilityDecoration(const SofumRecord& record) const; // 0: the piece is none, or looks as usual
    void ShowSupperNotice();
    void ReportLostFurniture(const std::vector<const SofumRecord*>& lost) const;
    void CheckBusyNotice();
    void OnDecorationDeleted(DECSYS::NDecoration& decoration);

    HouseInfo info;
    std::array<SofumRecord, kSofumRecords> sofums;
    std::vector<SofumRecord> wares; // of the furniture shop
    std::array<HouseEmployee, kHouseEmployees> employees;
    std::vector<HouseVisitor> visitors;
    std::array<CraftJob, kHouseCrafts> crafts;
    std::array<HousePresent, kHouseEmployees> presents;
    FurnitureMarks marks;
    SupperStages supperStages;
    int32_t editKind = 0;
    std::array<int32_t, 2> ownHouses{};
    Lives ofHero{ LivesFor::Hero, crafts, ownHouses };
    bool isInside = false, isLoading = false;
    uint32_t enterClock = 0, moodClock = 0;
    bool hasEaten = false, hasHeardWish = false;
    bool isFurnishing = false;                  // pieces that vanish are not put away
    std::vector<int32_t> laidCovers;            // since the house was last furnished: they come off torn
    DECSYS::NDecoration* highlighted = nullptr; // it may be gone

    std::unique_ptr<DECSYS::NDecorationSystem> decorations;
};

cltHousingManagerClient& House();
