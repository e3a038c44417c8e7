/*
 * Puts another player's offer to teach a craft or something about a monster before the player, and
 * sends his answer. ShowInvitation stores the offer, builds the message and shows the window;
 * Accept and Refuse read the stored offer, so it must be set before either runs. Accept sends a
 * different request for each kind of offer, while Refuse also serves the close button.
 */
#include "dialogs/community/CFInstructAcceptDlg.h"

#include "game/KeptMsg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/char/cltSkillManager.h"
#include "game/cltClient.h"
#include "net/GameMsg.h"
#include "net/records/Teaching.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/DialogPlaces.h"

const DialogLayout& CFInstructAcceptDlg::Layout() const
{
    using D = CFInstructAcceptDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(3650, u"static_title"),
        Bind<&D::message>(3651, u"static_message"),
        Unnamed<CDUIButton>(3652, u"button_accept", Click<&D::Accept>),
        Unnamed<CDUIButton>(3653, u"button_cancel", Click<&D::Refuse>),
        On<&D::Refuse>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/InstructInfo/DLG_InstructAccept.ddf",
        .dialog = u"dialog_InstructAccept",
        .controls = controls,
        .hidden = true,
        .opacity = 0.8f };
    return layout;
}
REGISTER_DIALOG(CFInstructAcceptDlg, CFInstructAcceptDlg::kId);

void CFInstructAcceptDlg::Show()
{
    constexpr int32_t offered = 13; // a sound
    // A new offer that comes while the window is up replaces the message, but does not play the
    // sound again.
    if (IsVisible())
        return;
    pclClient->QueueEffectSound(offered);
    SetVisible(true);
}

void CFInstructAcceptDlg::ShowInvitation(const TeachingOffer& newOffer)
{
    offer = newOffer;
    const bool isMonster = offer.kind == TeachingOffer::kMonster;
    const char16_t* const craft = cltSkillManager::GetMakeSkillName(uint8_t(offer.subject));
    // Both lookups run for either kind of offer, though only a craft uses them. Either may give
    // null, which the code below replaces with an empty text.
    const char16_t* const grade = cltSkillManager::GetSkillTypeText(offer.level, -1);
    const std::u16string subject = isMonster ? FindKindName(offer.subject) : craft ? craft : u"";
    cltPersonInfoChild* const self = FindOwnPerson();
    // An offer without a teacher, with a subject that has no name, or without an own person is
    // dropped, and a window left from an earlier offer closes with it.
    if (offer.teacher < 1 || subject.empty() || !self)
        return CloseDialog();
    message->SetText(isMonster ? InterfaceText(400).With(u"sender", offer.name, u"monster", subject, u"info",
                                     self->GetMonsterBook().GetListTitle(offer.level))
                               : MessageBoxText(35).With(u"instructor", offer.name, u"skillname", subject,
                                     u"skillgrade", grade ? grade : u""));
    Show();
}

void CFInstructAcceptDlg::Accept()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self || offer.subject < 1)
        return;
    if (offer.teacher < 1)
        return CloseDialog();
    if (offer.kind == TeachingOffer::kMonster)
        Send(LearnMonsterRequest{ .teacher = offer.teacher, .kind = offer.subject, .level = uint8_t(offer.level) });
    else if (const SkillLevel* const skill = self->GetMakeSkill(offer.subject))
    {
        // The bonus of the skill's present level is taken as the character level required: if it
        // is 20, a player of level 19 gets the notice and one of level 20 sends the request.
        const int32_t needed = cltSkillManager::GetSkillGradeBonus(skill->level);
        if (self->GetLevel() < needed)
            Tell(NotifyText(1459).With(u"$Level", needed));
        else
            Send(MakeSkillRequest{ .player = offer.teacher, .skill = uint8_t(offer.subject) });
    }
    // The level notice ends here too, so the offer is then gone without a refusal being sent.
    CloseDialog();
}

void CFInstructAcceptDlg::Refuse()
{
    Send(TeachingRefusal{ .subject = uint8_t(offer.kind), .what = offer.subject, .teacher = offer.teacher });
    CloseDialog();
}
