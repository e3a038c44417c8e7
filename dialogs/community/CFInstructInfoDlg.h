// A teacher looks at what a pupil knows, and offers him a level of a craft or what he himself knows of a monster.
#pragma once

#include "core/WhoIds.h"
#include "net/records/Teaching.h"
#include "ui/CDialogInterface.h"
#include "ui/Pager.h"

#include <string>
#include <vector>

class CDUIListBox;
class CDUIRadioButton;
class CDUIStatic;
class cltMonsterBook;
class cltPersonInfoChild;

// The grade that the teacher can give next: the first that he knows and the pupil does not; -1: none.
int32_t GetTeachableGrade(int32_t kind, const cltMonsterBook& teacher, const cltMonsterBook& pupil);

class CFInstructInfoDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 193 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void OnAnswer(TeachingSubject about); // the server knows what the pupil can
    void AskAnew();                       // he has learned something
    void Action() override;

    void Open(CharId charId, const FullPersonId& who = {});

private:
    enum Order : int32_t
    {
        kByName,
        kByLevel,
        kByGrade,
    };
    struct Monster
    {
        int32_t kind, grade, level;
        std::u16string name;
    };

    void OnCreate() override;
    void SetSubject(TeachingSubject newSubject);
    void ShowCrafts() { Ask(kTeachCraft); }
    void ShowMonsters() { Ask(kTeachMonster); }
    void Ask(TeachingSubject wanted);
    void ListCrafts(const cltPersonInfoChild& self);
    void ListMonsters(cltPersonInfoChild& self);
    std::vector<Monster> CollectMonsters(const cltMonsterBook& teacher, const cltMonsterBook& pupil) const;
    void SortBy(int32_t newOrder);
    void Search();
    void Choose();
    void Offer();
    void Fold();
    void ShowControls();

    CDUIStatic *background, *title, *explanation, *searchTitle;
    CDUIListBox* list;
    CDUIButton *crafts, *monsters, *teach, *search, *fold;
    CDUIRadioButton* orders[3];
    CDUIEditBox* wantedName;

    Pupil pupil;
    TeachingSubject subject = kTeachNothing;
    int32_t order = kByName;
    Pager pager{ { .format = u"%d/%d" } };
    std::u16string wanted;               // lower case; empty: all
    uint32_t askedAt = 0, offeredAt = 0; // client clock
    Size openSize;
    bool isFolded = false, isAnswered = false;
};
