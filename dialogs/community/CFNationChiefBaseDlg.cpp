/*
 * Lets a player manage his nation in two moves: a button chooses a step, and the run button asks
 * for confirmation and then carries it out. ChooseStep keeps the choice in step, AskForStep checks
 * it against the selected guild, and TakeStep sends the request and closes the window. The notice
 * is the exception: it has its own page in place of the guild list and its own button. Refresh
 * offers the steps anew whenever the leadership may have changed, and ForgetForbidden drops a
 * choice whose button has become disabled.
 */
#include "dialogs/community/CFNationChiefBaseDlg.h"

#include "dialogs/community/CFAniEmoticonDlg.h"
#include "dialogs/community/NationLists.h"
#include "dialogs/dungeon/CFGuildIndunLimitTime.h"
#include "dialogs/login/CFChangeNameDlg.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/PlayerNews.h"
#include "game/cltClient.h"
#include "game/common/cltLimitManager.h"
#include "game/community/NGuildManager_Client.h"
#include "game/community/NationTable.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ListColumns.h"

const DialogLayout& CFNationChiefBaseDlg::Layout() const
{
    using D = CFNationChiefBaseDlg;
    static constexpr const char16_t* frameNames[] = { u"chiefbase01", u"chiefbase02", u"back01", u"back02" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::frames>(5654, u"imagestatic_nation%s", Each(frameNames), kNoMouse),
        Unnamed<CDUIStatic>(5658, u"statictext_title", kLineLeft),
        Bind<&D::subtitle>(5659, u"statictext_middletitle"),
        Bind<&D::guilds>(5664, u"listbox_nationmemberlist", Columns(kNationGuildColumns), kBar350),
        Bind<&D::newEmperor>(5660, u"button_changeemperorguild", Click<&D::Choose<kNewEmperor>>),
        Bind<&D::removeGuild>(5661, u"button_removeguild", Click<&D::Choose<kRemoveGuild>>),
        Bind<&D::destroy>(5662, u"button_destroynation", Click<&D::Choose<kDestroy>>),
        Bind<&D::run>(5663, u"button_option", kHidden, Click<&D::AskForStep>),
        Bind<&D::leave>(5666, u"button_leavenation", Click<&D::Choose<kLeave>>),
        Bind<&D::impeach>(5667, u"button_impeachemperorguild", Click<&D::Choose<kImpeach>>),
        Bind<&D::newCapital>(5668, u"button_changecapitalcity", Click<&D::Choose<kNewCapital>>),
        Bind<&D::noticePage>(5669, u"button_nationnotice", Click<&D::Choose<kNotice>>),
        Bind<&D::notice>(5670, u"editbox_noticetext", kHidden),
        Bind<&D::changeNotice>(5671, u"button_changenotice", kHidden, Click<&D::UseNotice>),
        Unnamed<CDUIButton>(5672, u"button_indun", Click<&D::OpenDungeonTimes>),
        Bind<&D::emoticons>(5673, u"button_aniemoticon", kHidden, Click<&D::ToggleEmoticons>),
        Unnamed<CDUIButton>(5674, u"button_help", Click<&D::OpenHelp>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Nation/DLG_NationChiefBase.ddf", .dialog = u"dialog_nationchiefbase", .controls = controls
    };
    return layout;
}
REGISTER_DIALOG(CFNationChiefBaseDlg, CFNationChiefBaseDlg::kId, SwitchedBy{ LIMIT_NATIONINFO });

void CFNationChiefBaseDlg::OnCreate()
{
    SetPosition(300, 150);
    SetUpNationList(*guilds);
    notice->SetMaxLength(kPostedLength - 1);
    Refresh();
}

void CFNationChiefBaseDlg::ShowGuilds() { ListOwnGuilds(*guilds); }

void CFNationChiefBaseDlg::Refresh()
{
    ShowGuilds();
    // OfferSteps uses the own guild unchecked when the nation still needs a name.
    if (FindOwnGuild())
        OfferSteps();
}

void CFNationChiefBaseDlg::OfferSteps()
{
    // Both are needed: the guild must lead the nation and the player must be the master of that
    // guild.
    const bool leads = IsGuildMaster() && LeadsOwnNation();
    for (CDUIButton* const button : { newEmperor, removeGuild, destroy, newCapital, noticePage })
        button->SetEnabled(leads);
    // The leader can destroy the nation or hand it over, but not leave it.
    leave->SetEnabled(!leads);
    if (leads)
    {
        // There is nobody above the leader to vote against. For other masters the button changes
        // when EnableImpeach is called.
        impeach->SetEnabled(false);
        const bool mustAsk = NeedsNationName() && !pclClient->GetDialog<CFChangeNameDlg>(); // else he is writing it
        if (auto* const question = mustAsk ? pclClient->GetOrOpenDialog<CFChangeNameDlg>() : nullptr)
            question->Open(CFChangeNameDlg::kNation, FindOwnGuild()->GetId().value);
    }
    else if (IsGuildMaster() && OwnNation().id) // may there be a vote?
        Send(GAMEMSG_REQUEST_MASTERCENSURE, MasterCensure{ OwnNation().GetEmperorGuild(), MasterCensure::kNation });
    // Has to come last, because it judges the chosen step by the button states set above.
    ForgetForbidden();
}

void CFNationChiefBaseDlg::EnableImpeach(bool on)
{
    impeach->SetEnabled(on);
    // The vote may be withdrawn while it is the chosen step.
    ForgetForbidden();
}

// Another guild leads by now, or his own has another master: what he had chosen before is not his to do.
void CFNationChiefBaseDlg::ForgetForbidden()
{
    // With no step chosen GetButton gives null and there is nothing to drop. An enabled button
    // means the choice still holds.
    if (!GetButton(step) || GetButton(step)->GetEnabled())
        return;
    step = -1;
    subtitle->SetText(u"");
    run->SetVisible(false);
    ShowNotice(false);
}

NGuildUnit* CFNationChiefBaseDlg::GetChosenGuild() const
{
    const int32_t row = guilds->GetSelectedIndex();
    // Column 0 carries the guild's id as its user value. The result is null without a selected row
    // and may be null for a guild the manager does not find, so callers check it.
    return row < 0 ? nullptr
                   : pclClient->GetGuildManager().FindGuild(GuildId{ int32_t(guilds->GetItemUserValue(row, 0)) });
}

// --- One of the steps ------------------------------------------------------------------------------------------------

const CDUIButton* CFNationChiefBaseDlg::GetButton(int32_t of) const
{
    // Indexed by Step, so the order must follow that enum. Index 3 has no button and gives null,
    // as a negative value does.
    const CDUIButton* const buttons[] = { newEmperor, removeGuild, destroy, nullptr, leave, impeach, newCapital,
        noticePage };
    return of < 0 ? nullptr : buttons[of];
}

void CFNationChiefBaseDlg::ChooseStep(Step wanted)
{
    // Only the first three steps have words of their own for the run button. Leaving has index 4
    // in GetButton, past the end of this table, so it repeats the title.
    constexpr int32_t runTexts[] = { 1315, 1316, 1313 }; // the others have the words of their buttons
    const char16_t* const title = GetButton(wanted)->GetText();
    subtitle->SetText(title);
    // The notice is sent with its own button, so the run button would have nothing to do.
    run->SetVisible(wanted != kNotice);
    run->SetText(size_t(wanted) < std::size(runTexts) ? InterfaceText(runTexts[wanted]).Get() : title);
    // The old step is compared with the new one: choosing the same step twice does not reset the
    // page, so a notice half written is not lost.
    if (std::exchange(step, int32_t(wanted)) != wanted)
        ShowNotice(wanted == kNotice);
}

void CFNationChiefBaseDlg::AskForStep()
{
    constexpr int32_t isWar = 888, noVillage = 801;
    // Checked before anything else, so no step can even be asked about in wartime.
    if (pclClient->GetNationTable().IsWarTime())
        return Tell(NotifyText(isWar), kLineGold);
    const NGuildUnit* const guild = GetChosenGuild();
    // Stays empty without a selected guild, which is fine for the steps that need none:
    // destroying, leaving and impeaching.
    const GuildId id = guild ? guild->GetId() : GuildId();
    const auto ask = [&](int32_t title, const std::u16string& text)
    { Ask(MessageBoxText(title), text.c_str(), [this, wanted = Step(step), id] { TakeStep(wanted, id); }); };
    switch (step)
    {
        case kNewEmperor:
            // A guild whose master is not known cannot be put into the question, so nothing is
            // asked.
            if (guild && !guild->GetMasterName().empty())
                ask(614, MessageBoxText(615).WithValues(guild->GetMasterName()));
            break;
        case kRemoveGuild:
            if (guild)
                ask(605, MessageBoxText(606).WithValues(guild->GetName()));
            break;
        case kDestroy: ask(607, MessageBoxText(608).WithValues(OwnNation().name)); break;
        case kLeave: ask(616, MessageBoxText(617).Get()); break;
        case kImpeach: ask(625, MessageBoxText(626).Get()); break;
        case kNewCapital:
            // The guild's first village is to become the capital; a guild without one gets a sound
            // and a notice instead of the question.
            if (guild && guild->GetVillage(0) > 0)
                ask(623, MessageBoxText(624).WithValues(VillageNameOrNone(guild->GetVillage(0))));
            else if (guild)
            {
                pclClient->QueueEffectSound(3);
                Tell(NotifyText(noVillage), kLineGold);
            }
            break;
        default: break;
    }
}

void CFNationChiefBaseDlg::TakeStep(Step wanted, GuildId guild)
{
    constexpr int32_t isEmperor = 731, notAllowed = 732, noNation = 733;
    const auto refuse = [](int32_t text, LineColour colour)
    {
        pclClient->QueueEffectSound(3);
        Tell(NotifyText(text), colour);
    };
    // Neither handing over the lead nor removing a guild makes sense for the guild that leads
    // already.
    const bool mustBeOther = wanted == kNewEmperor || wanted == kRemoveGuild;
    if (mustBeOther && guild == OwnNation().GetEmperorGuild())
        refuse(isEmperor, kLineGold);
    else if (wanted == kNewEmperor)
    {
        Send(kRequestNewEmperorGuild, guild);
        Send(kRequestMyNation); // nobody else tells who leads by now
    }
    else if (wanted == kRemoveGuild)
        Send(NationGuildRemoval{ 1, guild });
    else if (wanted == kDestroy && !OwnNation().id)
        refuse(noNation, kLineRed);
    else if (wanted == kDestroy && !IsGuildMaster())
        refuse(notAllowed, kLineGold);
    else if (wanted == kDestroy && LeadsOwnNation())
        Send(kRequestDestroyNation);
    else if (wanted == kLeave && FindOwnGuild())
        Send(NationGuildRemoval{ 0, FindOwnGuild()->GetId() });
    else if (wanted == kImpeach)
        Send(kRequestImpeach);
    else if (wanted == kNewCapital)
        Send(kRequestCapital, guild);
    // Reached after a refusal too, so the window closes whatever came of the step.
    CloseDialog();
}

// --- The notice ------------------------------------------------------------------------------------------------------

void CFNationChiefBaseDlg::ShowNotice(bool on)
{
    constexpr int32_t nothingYet = 1551, write = 22;
    // The last two entries of frameNames in Layout, the left and right half of the background; the
    // order there matters here.
    CDUIImageStatic &left = *frames[2], &right = *frames[3];
    left.SetTexture(on ? u"DUI\\Interface\\512x223_nationchiefbase_list_nationnotice_01.tga"
                       : u"DUI\\Interface\\512x325_nationchiefbase_list_nationback_01.tga");
    right.SetTexture(on ? u"DUI\\Interface\\097x223_nationchiefbase_list_nationnotice_02.tga"
                        : u"DUI\\Interface\\097x223_nationchiefbase_list_nationback_02.tga");
    guilds->SetVisible(!on);
    notice->SetVisible(on);
    changeNotice->SetVisible(on);
    emoticons->SetVisible(false);
    // Starts from reading only; the branch for an existing notice turns writing on again through
    // WriteNotice.
    notice->SetMode(CDUIEditBox::kReadOnly, true);
    isWriting = false;
    if (!on)
    {
        notice->SetText(u"");
        // The emoticons are meant for the text box, which is hidden now.
        pclClient->CloseDialog(CFAniEmoticonDlg::kId);
    }
    else if (!OwnNation().notice.empty())
    {
        // Must come before the text is set, because WriteNotice clears the box.
        WriteNotice(false);
        notice->SetText(OwnNation().notice);
    }
    else
    {
        // Only a hint, which cannot be edited. The first press of the button clears it and starts
        // a new notice.
        notice->SetText(InterfaceText(nothingYet).Get());
        changeNotice->SetText(InterfaceText(write).Get());
    }
}

void CFNationChiefBaseDlg::WriteNotice(bool isNew)
{
    constexpr int32_t post = 658, change = 1113;
    notice->ClearText();
    notice->SetMode(CDUIEditBox::kReadOnly, false);
    changeNotice->SetText(InterfaceText(isNew ? post : change).Get());
    emoticons->SetVisible(true);
    isWriting = true;
    // Remembered for OnNoticeSet, which tells the player whether he has posted a notice or changed
    // one.
    isNewNotice = isNew;
}

void CFNationChiefBaseDlg::UseNotice()
{
    // The same button first opens the box for writing and sends the text on the next press.
    if (!isWriting)
        return WriteNotice(true);
    const std::u16string text = notice->GetText();
    // Neither the notice that already stands nor the text sent last goes out again, so pressing
    // twice sends one request.
    if (text == OwnNation().notice || text == lastSent)
        return;
    lastSent = text;
    NationNotice request;
    request.text = text;
    Send(request);
}

void CFNationChiefBaseDlg::OnNoticeSet()
{
    constexpr int32_t posted = 909, changed = 910;
    Tell(NotifyText(isNewNotice ? posted : changed), kLineWhite);
    // Judged by the notice the nation has now: while there is one, the next success is told as a
    // change.
    isNewNotice = OwnNation().notice.empty();
}

void CFNationChiefBaseDlg::InsertEmoticon(const char16_t* code) { Append(*notice, code); }
// The button for this shows only while a notice is being written: ShowNotice hides it and
// WriteNotice brings it back.
void CFNationChiefBaseDlg::ToggleEmoticons() { CFAniEmoticonDlg::Toggle(*this); }

void CFNationChiefBaseDlg::OpenDungeonTimes() { ShowDialog(CFGuildIndunLimitTime::kNationId); }

void CFNationChiefBaseDlg::OpenHelp() { ShowGameHelper(77); }
