// What those who lead a nation's guilds decide.
#pragma once

#include "core/Lifetime.h"
#include "core/WhoIds.h"
#include "dialogs/community/CDialogEmoticonInputInterface.h"
#include "ui/CDialogInterface.h"

class CDUIButton;
class CDUIIMEEditBox;
class CDUIListBox;
class CDUIStatic;
class NGuildUnit;

class CFNationChiefBaseDlg : public CDialogInterface, public CDialogEmoticonInputInterface
{
public:
    static constexpr WindowId kId{ 456 };

    const DialogLayout& Layout() const override;
    void Refresh() override;
    void ShowGuilds();
    void OnNoticeSet();
    void EnableImpeach(bool on);
    void InsertEmoticon(const char16_t* code) override;

private:
    // kLeave is set to 4, so no step has the value 3, and kImpeach, kNewCapital and kNotice follow
    // as 5, 6 and 7. A step added right after kDestroy would take 3 and move none of the later
    // ones.
    enum Step
    {
        kNewEmperor,
        kRemoveGuild,
        kDestroy,
        kLeave = 4,
        kImpeach,
        kNewCapital,
        kNotice,
    };

    void OnCreate() override;
    const CDUIButton* GetButton(int32_t of) const; // null for none
    void OfferSteps();
    void ForgetForbidden();
    // The step is a template argument, so Choose<kDestroy> is a member function without parameters
    // that passes 2 on to ChooseStep.
    template <Step wanted>
    void Choose()
    {
        ChooseStep(wanted);
    }
    void ChooseStep(Step wanted);
    void ShowNotice(bool on);
    void WriteNotice(bool isNew);
    void AskForStep();
    void TakeStep(Step wanted, GuildId guild);
    void UseNotice();
    void ToggleEmoticons();
    void OpenDungeonTimes();
    void OpenHelp();
    NGuildUnit* GetChosenGuild() const; // null without one

    CDUIButton *newEmperor, *removeGuild, *destroy, *leave, *impeach, *newCapital, *noticePage;
    CDUIButton *run, *changeNotice, *emoticons;
    CDUIListBox* guilds;
    CDUIIMEEditBox* notice;
    CDUIStatic* subtitle;
    // -1 is none of the steps, so it can stand for no choice; 0 could not, being kNewEmperor.
    int32_t step = -1;
    bool isWriting = false, isNewNotice = false;
    std::u16string lastSent; // as the notice
    std::array<CDUIImageStatic*, 4> frames;
    // The callback keeps this, so it holds good just while the dialog stays at its address.
    Lives ofNation{ LivesFor::Nation, [this] { CloseDialog(); } };
};
