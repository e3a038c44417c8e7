// The card of one squad member at the lower edge: portrait, life, mana, experience and what he lacks. The selected
// member's card is large.
#pragma once

#include "scenegraph/NiAVObject.h"
#include "ui/CDialogInterface.h"

#include <array>

class CDUIImageStatic;
class CDUIStatic;
class cltBFCharClient;
class cltSolInfo;

class CFPannel : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 106 }, kLastId{ 114 }; // of the places of the squad

    const DialogLayout& Layout() const override;
    void Show() override;
    void Hide() override;
    void Refresh() override { Action(); }
    void Action() override;

    void PlacePortraitModel(); // moves with the card

private:
    enum Gauge
    {
        kLife,
        kMana,
        kExperience,
        kGauges,
    };

    void OnCreate() override;
    int32_t GetPlace() const { return GetDialogId() - kId; }
    cltSolInfo* FindMember() const;
    bool IsSelected() const;
    bool Select();
    void ClickLeft();
    void ClickRight();
    void OpenGradeUp();
    void OpenRepair();
    void ExplainClassChange();
    void TryRevive(); // of a member who has fallen

    static bool IsOnBattlefield();
    cltBFCharClient* FindFighter() const; // the member on the battlefield; null elsewhere
    void ClickOnField(bool isNew);
    void OfferRebirth();
    void ShowBattlefieldMarks(const cltBFCharClient* fighter);
    void ShowRebirthTurn(int32_t turns);
    void ArrangeBattlefieldMarks();

    void Arrange();
    void ArrangeIcons();
    void ShowValues(cltSolInfo& member);
    void ShowExperience(const cltSolInfo& member, int64_t base, int64_t next);
    void SetGauge(Gauge gauge, int64_t value, int64_t max);
    void FitGauge(size_t gauge);
    void ShowIcons(const cltSolInfo& member);
    void ShowAmmunition(const cltSolInfo& member);
    void ShowDanger(int32_t life, int32_t maxLife, const cltBFCharClient* fighter);
    void ShowPortraitModel(bool on);

    CDUIImageStatic *frame, *portrait, *number, *back, *active;
    CDUIImageStatic *semiAutoIcon, *bonusIcon, *bulletIcon, *repairIcon, *gradeIcon, *changeIcon, *transportIcon;
    CDUIImageStatic *autoMove, *rebirthBack, *rebirthTurn; // of a battlefield
    std::array<CDUIStatic*, kGauges> gauges;
    CDUIStatic *level, *life, *mana, *dangerMark;
    std::array<int32_t, kGauges> widths{}; // 0..84
    int32_t shownKind = 0, shownKey = 0;
    NiPointer<NiAVObject> portraitModels[2]; // small, large: they move while the member fights on a battlefield
    bool showsModel = false;
    bool large = false;
    bool inDanger = false;
    uint32_t dangerStart = 0; // client clock
};
