// What a mercenary wears and can do who waits in the hall.
#pragma once

#include "game/common/PackedTime.h"
#include "ui/CDialogInterface.h"
#include "ui/CharacterView.h"

#include <array>

class CDUIColorStatic;
class CDUIEditBox;
class CDUIListView;
class CDUIStatic;
class cltSolInfo;
class cltStoredSolInfo;

class CFSolHallEquipInven : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 252 };

    // The constructor and destructor are only declared here, because sol owns a type that is
    // merely forward declared; their bodies must stand where cltSolInfo is complete, or unique_ptr
    // cannot delete it.
    CFSolHallEquipInven();
    ~CFSolHallEquipInven() override;
    const DialogLayout& Layout() const override;
    bool IsNeverLate() const override { return true; }
    void OnDestroy() override { view.Clear(); }

    void ShowHallSol(int32_t index);                                       // of the hall
    void ShowHallSolSecond(int32_t index);                                 // of the corps' hall
    // Callers without an end date can leave it out and pass an empty PackedTime.
    void ShowHallSolRecord(const cltSolInfo& record, PackedTime end = {}); // of his place

private:
    static constexpr int32_t kPlaces = 15, kTabs = 3;

    void OnCreate() override;
    void ShowStored(const cltStoredSolInfo* stored);
    void ShowTab(int32_t newTab);

    std::array<CDUIListView*, kPlaces> places;
    std::array<CDUIButton*, kTabs> tabs;
    CDUIStatic* title;
    CDUIColorStatic* figure;
    CDUIEditBox* values;
    // Is handed this dialog by reference; as a member it is destroyed before the base class part
    // of the dialog.
    CharacterView view{ *this };
    std::unique_ptr<cltSolInfo> sol;
    std::u16string rest;
    int32_t tab = 0;
};
