// What opens from the city hall: building and pulling down, appointing an owner, the public message, money for the
// guild, and a guild's application to rule.
#include "base/NamedText.h"
#include "base/Strings.h"
#include "core/WindowIds.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/NGuildManager_Client.h"
#include "game/town/TownMessages.h"
#include "game/town/cltCityHallManager.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltVillageStructureSet.h"
#include "net/GameRequest.h"
#include "present/managers/NumberTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

#include <algorithm>

static cltCityHallManager& Hall() { return pclClient->GetCityHallManager(); }
// The dialogs below ask for the town here at each use and keep no copy, so lookups and requests go
// by what the hall manager holds at that moment.
static int32_t HallVillage() { return Hall().GetVillage(); }

namespace
{
    // Lets the player choose a site and a kind of structure, then build or pull down. The deciding
    // checks stand in BuildAt and DestroyAt, which run after the question is answered, because the
    // town may change while it is open.
    class CFConstructDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Action() override;

    private:
        void OnCreate() override;
        void PickSite(int32_t position);
        void PickSiteRow();
        void PickKind();
        void AskToBuild();
        void AskToDestroy();
        void BuildAt(int32_t where, int32_t what);
        void DestroyAt(int32_t where);
        void Refuse(int32_t text);

        CDUIListBox *sites, *kinds;
        CDUIStatic *chosenSite, *chosenKind;
        // site is a row index from 0, though the list shows it counted from 1; kind is a structure
        // id, with 0 for none. Until a site is picked, site means the first one.
        int32_t site = 0, kind = 0;
    };
    REGISTER_DIALOG(CFConstructDlg, kConstructWindow);

    // Makes a member of the player's own guild the owner of one building. The create value says
    // which building, so whoever opens the dialog has to pass it.
    class CFAppointmentChiefDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
        void Appoint();

        CDUIStatic* title;
        CDUIListBox* candidates;
    };
    REGISTER_DIALOG(CFAppointmentChiefDlg, kAppointmentChiefWindow);

    class CFStructureMessageDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;

    private:
        void OnCreate() override;
        void ClearHint();
        void Set();

        CDUIEditBox* old;
        CDUIIMEEditBox* message;
        // True while the box still holds the hint. Set refuses to send as long as it is, or the
        // hint itself would become the town's message.
        bool isHint = true;
    };
    REGISTER_DIALOG(CFStructureMessageDlg, kStructureMessageWindow);

    // Offers guild points for the right to rule the town. The least offer can rise while the
    // dialog is open, so it is read again for the text and for each check.
    class CFCityhall_ApplyDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Action() override;

    private:
        void OnCreate() override;
        void Apply();
        static bool MayOffer(int64_t offer);

        CDUIEditBox *points, *explanation;
    };
    REGISTER_DIALOG(CFCityhall_ApplyDlg, kCityhallApplyWindow);

    // Moves money from the town to the guild, within limits that both come from kStaysInTown.
    class CFCityhall_InputMoneyToGuildDlg : public CDialogInterface
    {
    public:
        const DialogLayout& Layout() const override;
        void Action() override;

    private:
        void OnCreate() override;
        void ShowAmount();
        void Transfer();

        CDUIEditBox *amount, *amountWords, *explanation;
    };
    REGISTER_DIALOG(CFCityhall_InputMoneyToGuildDlg, kCityhall_InputMoneyToGuildWindow);
}

// --- Building and pulling down ---------------------------------------------------------------------------------------

const DialogLayout& CFConstructDlg::Layout() const
{
    using D = CFConstructDlg;
    static constexpr ListColumn siteColumns[] = { { 53, kLineCentre, InterfaceText(294) },
        { 106, kLineCentre, InterfaceText(291) }, { 78, kLineCentre, InterfaceText(442) } };
    static constexpr ListColumn kindColumns[] = { { 119, kLineCentre, InterfaceText(291) },
        { 117, kLineCentre, InterfaceText(2705) } };
    // Each text fills the %s of the button's name, from button_position1 to button_position9.
    // PickSite takes its argument as a row index, so the first button goes with row 0.
    static constexpr const char16_t* kSites[] = { u"1", u"2", u"3", u"4", u"5", u"6", u"7", u"8", u"9" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2058, u"imagestatic_listback1", kNoMouse),
        Unnamed<CDUIImageStatic>(2059, u"magestatic_listback2", kNoMouse),
        Unnamed<CDUIImageStatic>(2060, u"imagestatic_title1", kNoMouse),
        Unnamed<CDUIImageStatic>(2061, u"imagestatic_title2", kNoMouse),
        Unnamed<CDUIImageStatic>(2062, u"imagestatic_explainbg1", kNoMouse),
        Unnamed<CDUIImageStatic>(2063, u"imagestatic_explainbg2", kNoMouse),
        Unnamed<CDUIStatic>(2031, u"statictext_construction"),
        Unnamed<CDUIStatic>(2027, u"statictext_structure"),
        Unnamed<CDUIStatic>(2028, u"statictext_able_structure"),
        Unnamed<CDUIStatic>(2032, u"statictext_position"),
        Unnamed<CDUIStatic>(2038, u"statictext_smalltitle1"),
        Unnamed<CDUIStatic>(2039, u"statictext_smalltitle2"),
        Unnamed<CDUIButton>(2040, u"button_destruction", Click<&D::AskToDestroy>),
        Unnamed<CDUIButton>(2041, u"button_construction", Click<&D::AskToBuild>),
        Bind<&D::chosenSite>(2042, u"statictext_destruction"),
        Bind<&D::chosenKind>(2045, u"statictext_construction1"),
        Bind<&D::sites>(2046, u"listbox_structure", Columns(siteColumns), kBar350, Change<&D::PickSiteRow>),
        Bind<&D::kinds>(2047, u"listbox_able_structure", Columns(kindColumns), Change<&D::PickKind>),
        Unnamed<CDUIButton>(2048, u"button_position%s", Each(kSites), Click<&D::PickSite>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Cityhall/DLG_CityHallConstructDlg.ddf",
        .dialog = u"dialog_cityhallconstruct",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 600,
        .until = Moment::Map,
        .sheet = kNewSheet };
    return layout;
}

// Gives null for an id of 0 or less, which is how an empty site reads. The id has to be turned
// into an index first, as GetStructure takes an index.
static const VillageStructure* FindStructure(int32_t id)
{
    const auto& all = pclClient->GetVillageStructureSet();
    return id > 0 ? all.GetStructure(all.FindStructureIndex(id)) : nullptr;
}

// May be null, so callers test it before use.
static cltVillageInfo* OwnVillage() { return pclClient->GetVillageManager().GetVillageInfo(HallVillage()); }

// By the ruler: some stand for ever, and some are needed.
static bool CanDestroy(const VillageStructure& structure)
{
    // IsConstructionAllowed goes by the structure's id, IsStructureNeeded by its rank; the two
    // numbers are not interchangeable. Action uses the result for the third column, and DestroyAt
    // asks again before it sends.
    return structure.isDestroyable && cltCityHallManager::IsConstructionAllowed(structure.id) &&
           !pclClient->GetVillageManager().IsStructureNeeded(HallVillage(), structure.rank);
}

void CFConstructDlg::OnCreate()
{
    for (CDUIListBox* const list : { sites, kinds })
    {
        list->ShowHeader(true);
        list->SetTextColor(kListColor);
    }
    // There is no count to go by: the first index for which GetStructure gives null ends the loop.
    for (int32_t i = 0; const VillageStructure* const structure = pclClient->GetVillageStructureSet().GetStructure(i);
         i++)
    {
        // A kind is offered only if it can be pulled down again, has a textForm and passes
        // IsConstructionAllowed.
        if (!structure->isDestroyable || !structure->textForm ||
            !cltCityHallManager::IsConstructionAllowed(structure->id))
            continue;
        CDUIListBoxItem row;
        // The id travels as the value of column 0, where PickKind reads it.
        row.SetColumnTextAndValue(0, structure->name, structure->id);
        row.SetColumnText(1, GroupedNumber(structure->money));
        kinds->AddItem(row);
    }
    // The answer can't be here yet, so Action first draws what is already known about the town. A
    // later run of Action shows what has arrived since.
    Send(GAMEMSG_REQUEST_GETSTRUCTURELIST, HallVillage());
    Action();
}

// Builds the site rows anew from the town's present state. It can be run at any time: OnCreate
// uses it for the first drawing and AskToDestroy to be up to date before asking.
void CFConstructDlg::Action()
{
    constexpr int32_t kFree = 562, kStands = 462, kMayGo = 463;
    constexpr Color kRed = 0xFFFF0000;
    const cltVillageInfo* const village = OwnVillage();
    const ListRefill refill(*sites, 1);
    // Without a village the loop doesn't run and the list stays empty.
    for (int32_t i = 0; village && i < cltVillageInfo::kSites; i++)
    {
        const VillageStructure* const structure = FindStructure(village->GetSite(i));
        const bool mayGo = structure && CanDestroy(*structure);
        CDUIListBoxItem row;
        row.SetColumnText(0, Format(u"%d", i + 1));
        row.SetColumnText(1, structure ? structure->name : std::u16string(InterfaceText(kFree).Get()));
        // A site has three states: free with "--", occupied and removable, or occupied and fixed,
        // the last in red. If the third site holds a structure the town needs, its row reads 3,
        // the structure's name and the kStands text in red.
        row.SetColumnText(2, structure ? InterfaceText(mayGo ? kMayGo : kStands).Get() : u"--");
        // The site's number from 1, in the same user value slot 1 that is given to the ListRefill
        // above.
        row.SetUserValue(1, i + 1);
        if (structure && !mayGo)
            row.SetColumnColor(2, kRed);
        sites->AddItem(row);
    }
}

void CFConstructDlg::PickSiteRow()
{
    // With no row selected, the site chosen before and its label stay as they are.
    if (sites->GetSelectedIndex() < 0)
        return;
    site = sites->GetSelectedIndex();
    chosenSite->SetText(sites->GetItemText(site, 1));
}

// Calls PickSiteRow itself, so that site and label follow the button whether or not
// SetSelectedIndex raises a change event.
void CFConstructDlg::PickSite(int32_t position)
{
    sites->SetSelectedIndex(position);
    PickSiteRow();
}

void CFConstructDlg::PickKind()
{
    const CDUIListBoxItem* const row = kinds->GetSelectedItem();
    // Losing the selection resets the kind to 0, which BuildAt answers with kNothingChosen.
    // PickSiteRow differs here: it keeps the old site.
    kind = row ? int32_t(row->columns[0].userValue) : 0;
    chosenKind->SetText(row ? row->columns[0].text.c_str() : u"");
}

void CFConstructDlg::AskToBuild()
{
    const std::u16string question = std::u16string(chosenKind->GetText()) + u"\r\n" + MessageBoxText(295).Get();
    // Copies the site and kind as they are when the question opens, so a click in the lists
    // afterwards can't change what a yes stands for. Whether building is possible is tested in
    // BuildAt.
    Ask(InterfaceText(280), question.c_str(), [this, where = site, what = kind] { BuildAt(where, what); });
}

// Others may build there, too: what he is asked about goes, or nothing.
void CFConstructDlg::AskToDestroy()
{
    const cltVillageInfo* const village = OwnVillage();
    // Asks for a selected row, because site alone is 0 even when nothing was picked.
    if (sites->GetSelectedIndex() < 0 || !village)
        return;
    Action(); // as it is now
    // Must come after Action: it takes the label from the new rows, so the question names what
    // stands there now.
    PickSiteRow();
    const std::u16string question = std::u16string(chosenSite->GetText()) + u"\r\n" + MessageBoxText(296).Get();
    // Keeps the id of the structure the question was about. If that was 12 and the site holds 15
    // or 0 by the time he agrees, the ids differ and nothing is sent.
    Ask(InterfaceText(281), question.c_str(),
        [this, where = site, what = village->GetSite(site)]
        {
            if (OwnVillage() && OwnVillage()->GetSite(where) == what)
                DestroyAt(where);
        });
}

// Also closes the dialog, so callers return together with this call and send nothing.
void CFConstructDlg::Refuse(int32_t text)
{
    Tell(NotifyText(text));
    pclClient->QueueEffectSound(3);
    CloseDialog();
}

// The order of the tests decides which reason he reads: on an occupied site with no kind chosen,
// it is kOccupied. The town is looked up anew, since time has passed since the question.
void CFConstructDlg::BuildAt(int32_t where, int32_t what)
{
    constexpr int32_t kNothingChosen = 282, kHasOne = 283, kOccupied = 284;
    const cltVillageInfo* const village = OwnVillage();
    if (!village)
        return CloseDialog();
    if (village->GetSite(where))
        return Refuse(kOccupied);
    if (!what)
        return Refuse(kNothingChosen);
    // A town can have only one structure of a kind, whichever site it stands on.
    if (village->HasSiteKind(what))
        return Refuse(kHasOne);
    // The site goes out counted from 0, as in GetSite, not as the list shows it.
    Send(BuildRequest{ .site = where, .structure = what });
    CloseDialog();
}

void CFConstructDlg::DestroyAt(int32_t where)
{
    constexpr int32_t kMustStay = 286;
    const cltVillageInfo* const village = OwnVillage();
    // An empty site gives null as well. Then nothing is sent and the dialog stays open, whereas a
    // structure that must stay ends in Refuse, which closes it.
    const VillageStructure* const structure = village ? FindStructure(village->GetSite(where)) : nullptr;
    if (!structure)
        return;
    // The rows may have been drawn before the town came to need this structure, so the rule is
    // applied again here.
    if (!CanDestroy(*structure))
        return Refuse(kMustStay);
    Send(kRequestDestroyStructure, where);
    CloseDialog();
}

// --- An owner for a building -----------------------------------------------------------------------------------------

const DialogLayout& CFAppointmentChiefDlg::Layout() const
{
    using D = CFAppointmentChiefDlg;
    static constexpr ListColumn columns[] = { { 114, kLineLeft, InterfaceText(103) }, { 65, kLineLeft, texts::Rank },
        { 86, kLineLeft, texts::Points }, { 86, kLineLeft, texts::Gold } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2071, u"img_line", kNoMouse),
        Unnamed<CDUIImageStatic>(2073, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIImageStatic>(2072, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIStatic>(2067, u"statictext_title"),
        Bind<&D::title>(2068, u"statictext_title2"),
        Bind<&D::candidates>(2065, u"listbox_candidate", Columns(columns), kBar350),
        Unnamed<CDUIButton>(2066, u"button_appointment", Click<&D::Appoint>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/CityHall/DLG_CityHallAppointment.ddf",
        .dialog = u"dialog_appointment",
        .controls = controls,
        .reopen = Reopen::Closes,
        .until = Moment::Map,
        .sheet = kNewSheet };
    return layout;
}

void CFAppointmentChiefDlg::OnCreate()
{
    constexpr int32_t kTitle = 394;
    constexpr uint32_t kAllRanks = ~0u;
    // Starts as zeros, so the title gets an empty name if no text is written for this rank.
    char16_t name[32] = {};
    pclClient->GetVillageStructureSet().GetStructureNameByRank(GetCreateValue(), name, std::size(name));
    title->SetText(InterfaceText(kTitle).WithValues(name));
    candidates->ShowHeader(true);
    candidates->SetTextColor(kListColor);
    // Without a guild the list simply stays empty, and Appoint then finds no row.
    if (NGuildUnit* const guild = FindOwnGuild())
        pclClient->GetGuildManager().FillMemberList(*candidates, *guild, kAllRanks);
}

void CFAppointmentChiefDlg::Appoint()
{
    const CDUIListBoxItem* const row = candidates->GetSelectedItem();
    // The person's number is the value of column 1, not of column 0 with the name. No selected row
    // gives 0.
    const int32_t person = row ? int32_t(row->columns[1].userValue) : 0;
    // Both numbers must be above 0 for a request to go out. The dialog closes in either case.
    if (person > 0 && GetCreateValue() > 0)
        Send(ChiefRequest{
            .person = person, .village = int16_t(HallVillage()), .structure = int16_t(GetCreateValue()) });
    CloseDialog();
}

// --- The public message ----------------------------------------------------------------------------------------------

const DialogLayout& CFStructureMessageDlg::Layout() const
{
    using D = CFStructureMessageDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2078, u"imagestatic_explainbg1", kNoMouse),
        Unnamed<CDUIImageStatic>(2079, u"imagestatic_explainbg2", kNoMouse),
        Unnamed<CDUIStatic>(2074, u"statictext_title"),
        Bind<&D::old>(2075, u"editbox_oldmessage"),
        Bind<&D::message>(
            2076, u"editbox_message", InterfaceText(416), When<EVENT_DUI_IMEEDITBOX_FOCUS_IN, &D::ClearHint>),
        Unnamed<CDUIButton>(2077, u"button_set", Click<&D::Set>),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/CityHall/DLG_CityHallStructureMessage.ddf",
        .dialog = u"dialog_structure_message",
        .controls = controls,
        .reopen = Reopen::Closes,
        .until = Moment::Map,
        .opacity = 0.8f };
    return layout;
}

void CFStructureMessageDlg::OnCreate()
{
    // The limit comes from the text field of the request itself, so a change of its size reaches
    // the box without another edit here.
    message->SetMaxLength(int32_t(decltype(VillageMessageRequest::text)::kLongest));
    old->SetText(Hall().GetStrInfo().text);
}

void CFStructureMessageDlg::ClearHint()
{
    // Exchanging the flag makes this happen once: the first focus removes the hint, and later ones
    // leave alone what he has written.
    if (std::exchange(isHint, false))
        message->SetText(u"");
}

// The flag decides, not the length: a box that had the focus and was left empty is sent as an
// empty message.
void CFStructureMessageDlg::Set()
{
    if (isHint) // nothing was written
        return;
    VillageMessageRequest request{ .village = HallVillage() };
    const std::u16string text = message->GetText();
    // A text that wouldn't fit the request is not sent, and the dialog stays open so that it can
    // be shortened.
    if (text.size() > request.text.kLongest)
        return;
    request.text = text;
    Send(request);
    CloseDialog();
}

// --- A guild wants to rule -------------------------------------------------------------------------------------------

const DialogLayout& CFCityhall_ApplyDlg::Layout() const
{
    using D = CFCityhall_ApplyDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2806, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(2807, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIStatic>(2805, u"statictext_title"),
        Unnamed<CDUIButton>(2808, u"button_apply", Click<&D::Apply>),
        Bind<&D::points>(2809, u"editbox_guildpoint", kDigits),
        Unnamed<CDUIStatic>(2814, u"statictext_makeguild"),
        Unnamed<CDUIStatic>(2815, u"statictext_guildname"),
        Bind<&D::explanation>(2816, u"editbox_explain"),
        Unnamed<CDUIStatic>(2819, u"statictext_point"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/CityHall/DLG_Cityhall_Apply.ddf",
        .dialog = u"dialog_cityhall_apply",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .until = Moment::Map };
    return layout;
}

// Kept as a call rather than a stored number, so that Action and MayOffer see the present minimum
// each time.
static int32_t MinOffer() { return Hall().GetMinOffer(); }

void CFCityhall_ApplyDlg::OnCreate()
{
    SetPosition(350, 100);
    // The box starts with the least offer that is accepted. Action leaves it alone, so the number
    // he types survives when the explanation is renewed.
    SetEditNumber(points, MinOffer());
    Action();
}

// Others may offer more meanwhile.
void CFCityhall_ApplyDlg::Action()
{
    constexpr int32_t kExplanation = 85;
    // Without a guild the explanation keeps its former text.
    if (const NGuildUnit* const guild = FindOwnGuild())
        explanation->SetText(GlobalText(kExplanation)
                                 .With(u"guildname", guild->GetName(), u"guildpoint", GroupedNumber(guild->GetPoint()),
                                     u"minpoint", GroupedNumber(MinOffer())));
}

// Tells him the reason when it refuses, except without a guild, where it is silent. An offer equal
// to the minimum is not too little. Apply calls it before the question and again after the yes.
bool CFCityhall_ApplyDlg::MayOffer(int64_t offer)
{
    constexpr int32_t kTooLittle = 83, kTooPoor = 84;
    const NGuildUnit* const guild = FindOwnGuild();
    if (!guild)
        return false;
    if (offer < MinOffer())
        Tell(GlobalText(kTooLittle));
    else if (guild->GetPoint() < MinOffer())
        Tell(GlobalText(kTooPoor));
    else
        return true;
    return false;
}

void CFCityhall_ApplyDlg::Apply()
{
    constexpr int32_t kTitle = 467, kQuestion = 5065;
    // Held to INT32_MAX because the request carries the points as int32_t; the cast below then
    // keeps the value.
    const int64_t offer = LimitNumber(points, INT32_MAX);
    // An empty box ends here without a word, while a typed 0 goes on to MayOffer and is judged
    // there.
    if (!*points->GetText() || !MayOffer(offer))
        return;
    const char16_t* const village = pclClient->GetVillageManager().GetVillageName(HallVillage());
    const auto question = InterfaceText(kQuestion).With(u"village", village ? village : u"", u"$guildpoint", offer);
    Ask(InterfaceText(kTitle), question.c_str(),
        [this, offer]
        {
            // Judges the offer from the question against the minimum of this moment. With 500
            // offered and the minimum risen from 400 to 600 meanwhile, he is told so and nothing
            // is sent.
            if (MayOffer(offer)) // somebody may have offered more meanwhile
                Send(RuleVillageRequest{ .village = int16_t(HallVillage()), .points = int32_t(offer) });
            CloseDialog();
        });
}

// --- Money for the ruling guild --------------------------------------------------------------------------------------

const DialogLayout& CFCityhall_InputMoneyToGuildDlg::Layout() const
{
    using D = CFCityhall_InputMoneyToGuildDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2803, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(2804, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIStatic>(2794, u"statictext_title"),
        Unnamed<CDUIButton>(2795, u"button_input", Click<&D::Transfer>),
        Bind<&D::amount>(2796, u"editbox_guildpoint", kDigits, Change<&D::ShowAmount>),
        Bind<&D::amountWords>(2797, u"editbox_inputmoney"),
        Unnamed<CDUIStatic>(2798, u"statictext_makeguild"),
        Unnamed<CDUIStatic>(2799, u"statictext_guildname"),
        Bind<&D::explanation>(2800, u"editbox_explain"),
        Unnamed<CDUIStatic>(2801, u"statictext_gold1"),
        Unnamed<CDUIStatic>(2802, u"statictext_gold2"),
        On<&D::CloseDialog>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Cityhall/DLG_Cityhall_InputMoneyToGuild.ddf",
        .dialog = u"dialog_cityhall_inputmoney",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .until = Moment::Map };
    return layout;
}

// Serves twice: as the sum that must remain in the town and as the least that can be moved. A town
// with 250,000 can give between 100,000 and 150,000; below 200,000 no amount meets both rules.
static constexpr int64_t kStaysInTown = 100'000;

void CFCityhall_InputMoneyToGuildDlg::OnCreate()
{
    SetPosition(400, 150);
    Action();
}

// Reads the town's money anew on each run, so the explanation can follow it while the amount being
// typed is left alone.
void CFCityhall_InputMoneyToGuildDlg::Action()
{
    constexpr int32_t kExplanation = 87;
    explanation->SetText(
        GlobalText(kExplanation)
            .With(u"villagemoney", GroupedNumber(Hall().GetRule().money), u"minmoney", GroupedNumber(kStaysInTown)));
}

// Runs on each change of the amount and reads it with the same limit as Transfer, so the words
// describe the number that would be sent.
void CFCityhall_InputMoneyToGuildDlg::ShowAmount()
{
    amountWords->SetText(SpelledAmount(LimitNumber(amount, INT64_MAX)));
}

void CFCityhall_InputMoneyToGuildDlg::Transfer()
{
    constexpr int32_t kTooMuch = 244, kTooLittle = 86;
    if (!*amount->GetText())
        return;
    const int64_t money = LimitNumber(amount, INT64_MAX);
    // The reserve is taken off the town's money instead of being added to the amount, which may be
    // as large as INT64_MAX and would overflow.
    if (money > Hall().GetRule().money - kStaysInTown)
        return Tell(GlobalText(kTooMuch));
    // Too little closes the dialog just as a sent request does; only an empty box or too much
    // leaves it open for another try.
    if (money < kStaysInTown)
        Tell(GlobalText(kTooLittle).With(u"$minmoney", kStaysInTown));
    else
        Send(MoneyToGuildRequest{ .village = HallVillage(), .amount = money });
    CloseDialog();
}
