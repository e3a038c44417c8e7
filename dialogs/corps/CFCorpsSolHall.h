// Where the mercenaries of the corps wait: four pages, of which a level opens some places.
#pragma once

#include "game/char/PickedMember.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <array>

class CDUIColorStatic;
class CDUIImageStatic;
class cltStoredSolInfo;

class CFCorpsSolHall : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 866 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Hide() override { CloseDialog(); }

private:
    // The places are those shown at once and set the size of the control arrays; the pages reuse
    // the same controls.
    static constexpr int32_t kPlaces = 30, kPages = 4;

    void OnCreate() override;
    void TurnPage();
    const cltStoredSolInfo* FindStored(int32_t place) const; // null: nobody waits there
    bool IsOpenPlace(int32_t place) const;
    // From a place on the shown page to its index in the whole hall: place 5 on a page that starts
    // at 60 is 65.
    int32_t IndexOf(int32_t place) const { return pager.First() + place; }
    // Needs a selection; with -1 it would name the index before the page.
    PickedMember PickedInHall() const { return PickedMember::At(PickedMember::CorpsHall, IndexOf(selected)); }
    void ShowPlace(int32_t place);
    void ShowButtons();
    void Select(int32_t place);
    void PutIn();
    void TakeBack();
    void GoHome();
    void BuyLevel();
    void ShowDetails();
    void OpenGrowth();
    void ShowHelp();

    std::array<CDUIImageStatic*, kPlaces> portraits, frames;
    std::array<CDUIColorStatic*, kPlaces> levels;
    CDUIImageStatic* mark;
    CDUIButton *putIn, *takeBack, *home, *upgrade, *details, *growth;
    Pager pager;
    // A place on the shown page, 0 to 29, or -1 for none. Select sets it only to open places.
    int32_t selected = -1;
};
