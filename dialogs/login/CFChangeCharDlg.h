// What a ticket lets the hero become: of the other tribe, of another craft of war, or of another shape.
#pragma once

#include "dialogs/login/HeroFigure.h"
#include "dialogs/login/HeroStage.h"
#include "game/item/ItemLocation.h"
#include "ui/CDialogInterface.h"

class CDUIColorStatic;
class CDUIStatic;

// tribe, job and isMan together name a kind. Choose sets the four in one go and only after the
// kind is found, so alter them through it and not singly.
class CFChangeCharDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 482 };
    enum Ticket : int32_t // the item's sub-kind
    {
        kJobTicket = 45,
        kShapeTicket = 46,
        kTribeTicket = 47,
        kWhipTicket = 48, // to one certain job
        kBowTicket = 63,
    };

    const DialogLayout& Layout() const override;
    void Action() override;
    void OnDestroy() override;

    void OpenWith(int32_t newTicket, int32_t newTicketItem); // its sort, and the thing itself

private:
    // kParts must equal the length of kPartLists in the source file, which is indexed by the same
    // rows.
    static constexpr int32_t kParts = 3, kStats = 5;
    // The order is the one that the back and on buttons walk, and each value is also the index of
    // its tab.
    enum Page : int32_t
    {
        kTribePage,
        kJobPage,
        kShapePage,
        kPages,
    };

    void OnCreate() override;
    void TakeOwnLooks();
    void ShowPage(int32_t newPage);
    void ShowFormerPage() { ShowPage(page - 1); }
    void ShowNextPage() { ShowPage(page + 1); }
    void RefuseTab();
    void ChooseJob(int32_t newJob) { Choose(kRegular, newJob, prefersMan); }
    void ChooseSpecialJob(int32_t newJob);
    void ChooseTribe(int32_t newTribe);
    void ChooseMan() { ChooseSex(true); }
    void ChooseWoman() { ChooseSex(false); }
    void ChooseSex(bool toMan);
    void Choose(int32_t newTribe, int32_t newJob, bool asMan);
    // In the special tribe only job 0 has a man.
    static bool HasMen(int32_t ofTribe, int32_t ofJob) { return ofTribe == kRegular || ofJob == 0; }
    void ShowFormerPart(int32_t part) { ChangePart(part, -1); }
    void ShowNextPart(int32_t part) { ChangePart(part, 1); }
    void ChangePart(int32_t part, int32_t step);
    int32_t CountLooks(int32_t part) const;
    int32_t& Look(int32_t part);
    void ShowChoices();
    void ShowWeapons();
    void ShowGauges();

    void Apply();
    ItemLocation FindTicket() const;
    TextId FindRefusal() const;
    std::function<void()> MakeChange() const; // sends what is chosen now
    void BecomeArcher();

    enum Tribe : int32_t
    {
        kRegular,
        kSpecial,
    };
    // The nine jobs and three special jobs must match the name lists in FindHeroKind, for
    // TakeOwnLooks walks those lists by these lengths.
    CDUIButton *tabs[kPages], *turnAndZoom[4], *jobs[9], *specialJobs[3], *former[kParts], *next[kParts];
    CDUIButton *tribes[2], *man, *woman, *back, *on;
    CDUIStatic *partTitles[kParts], *partNames[kParts], *statNames[kStats], *jobTitle, *jobText, *shapeNote;
    CDUIStatic *tribeText, *tribeChoice, *genderTitle, *shapeTitle;
    CDUIColorStatic *tribeNote, *tribeExplanation;
    CDUIImageStatic *gauges[kStats], *tribeBack;
    // A page of -1 means that none has been shown yet; ShowChoices draws nothing until then.
    int32_t ticket = kTribeTicket, page = -1;
    // Goes to the server with the tribe, whip and bow wishes; job and shape wishes leave it out.
    int32_t ticketItem = 0;
    int32_t tribe = kRegular, job = 0, kind = 0;
    // prefersMan outlives a job that has no man, so going back to the regular tribe restores the
    // sex.
    bool isMan = true, prefersMan = true; // not all can be one
    HeroFigure figure;
    HeroStage stage{ *this };
    Concealment inTheWay; // of a question without the window
};
