// The hall where mercenaries wait who are not in the squad: three pages of ten places, each rented for a time.
#pragma once

#include "game/char/PickedMember.h"
#include "game/common/PackedTime.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

class CDUIColorStatic;
class CDUIStatic;
class cltStoredSolInfo;

std::u16string DescribeHallRest(PackedTime end); // how long a place is still rented

class CFSolHallDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 250 };
    static constexpr int32_t kPlaces = 10, kPages = 3;

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void Action() override;
    void OnDestroy() override;

    void SetPage(int32_t newPage); // the server has told it
    bool IsEmptyYet() const { return !received; }

private:
    void OnCreate() override;
    const cltStoredSolInfo* FindStored(int32_t place) const; // null: nobody waits there
    bool IsOver(int32_t place) const;
    int32_t IndexOf(int32_t place) const { return pager.GetPage() * kPlaces + place; }
    PickedMember PickedInHall() const; // in the chosen place, which may be free

    void ShowPlace(int32_t place);
    std::u16string DescribePlace(int32_t place, bool full) const;
    void AskForPage(int32_t wanted);
    void Select(int32_t place);
    void PutIn();
    void TakeBack();
    void AddTime();
    void ShowDetails();
    void GoHome();

    CDUIButton *places[kPlaces], *putIn, *takeBack, *addTime, *details, *home;
    CDUIStatic* frames[kPlaces];
    CDUIImageStatic *portraits[kPlaces], *keys[4];
    CDUIColorStatic* names[kPlaces];

    ServedPager pager{ 1'000 };
    int32_t selected = -1;
    bool received = false; // the first page
    PackedTime shownAt;    // the game's date
};
