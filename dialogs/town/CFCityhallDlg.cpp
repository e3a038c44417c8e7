// The city hall: which guild rules the town, how its money goes, and what its ruler may do.
#include "base/NamedText.h"
#include "core/WindowIds.h"
#include "dialogs/town/CFCityhallDesignDlg.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "game/char/Lookups.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/DateTexts.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "game/town/cltCityHallManager.h"
#include "game/town/cltVillageManager.h"
#include "game/world/cltVillageStructureSet.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIComboBox.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace
{
    // Requests the details once, on creation, and from then on Action copies whatever the hall
    // object holds into the boxes. Nothing is stored in the page itself.
    class CFCityhallInfoDlg : public CFStrTabDlg // who rules, and who wants to
    {
    public:
        static constexpr WindowId kId{ 948 };

        const DialogLayout& Layout() const override;
        void Action() override;

    private:
        void OnCreate() override;
        void Apply();

        CDUIEditBox *ruler, *since, *applicant, *points;
        CDUIColorStatic* explanation;
    };

    // The sum is rewritten on each refresh, but the book only when its count of moves differs from
    // the one last shown.
    class CFCityhallInfo2Dlg : public CFStrTabDlg // its money
    {
    public:
        static constexpr WindowId kId{ 949 };

        const DialogLayout& Layout() const override;
        void Show() override;
        void Action() override;

    private:
        void OnCreate() override;

        CDUIEditBox* money;
        CDUIListBox* book;
        // The count of moves at the last filling; -1 matches no real count and so makes the next
        // refresh fill the book.
        int32_t shownMoves = -1;
    };

    // Keeps the combo box in step with the village's sites and opens the ruler's windows, handing
    // them the rank of the selected building.
    class CFCityhallChiefDlg : public CFStrTabDlg // for the ruler alone
    {
    public:
        static constexpr WindowId kId{ 964 };

        const DialogLayout& Layout() const override;
        void Action() override;

    private:
        // The window is a template argument so that each button in the layout can bind its own
        // version without a handler written for each.
        template <WindowId dialog>
        void Open();
        void Design();

        CDUIComboBox* buildings;
        // What the combo box was last filled from, kept to notice changes. The pointers lead into
        // the client's structure set; the page does not own them.
        std::vector<const VillageStructure*> listed;
    };

    // Supplies the frame with a table of what the hall consists of; the pages are named there by
    // their maker functions. The ruler's page has its own field and is not among the ordinary
    // tabs.
    class CFCityhallDlg : public CFStrBaseDlg
    {
        const Facility& GetFacility() const override
        {
            static constexpr Facility::Tab tabs[] = { { 753, 70, MakePage<CFCityhallInfoDlg> },
                { 754, 70, MakePage<CFCityhallInfo2Dlg> } };
            // Static, as is the array of tabs, because the frame receives a reference that must
            // stay valid after the call.
            static constexpr Facility hall = { .kind = STRUCTURE_CITYHALL,
                .title = 509,
                .greeting = StructureText(55),
                .tabs = tabs,
                .fee = Facility::kNoInfo,
                .chiefPage = MakePage<CFCityhallChiefDlg> };
            return hall;
        }
    };
    REGISTER_DIALOG(CFCityhallDlg, kCityhallWindow);
}

// --- Who rules -------------------------------------------------------------------------------------------------------

const DialogLayout& CFCityhallInfoDlg::Layout() const
{
    using D = CFCityhallInfoDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14609, u"imagestatic_title2", kNoMouse),
        Unnamed<CDUIImageStatic>(14841, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Unnamed<CDUIStatic>(14607, u"statictext_title2"),
        Unnamed<CDUIStatic>(14842, u"statictext_guild", kLineRight),
        Unnamed<CDUIStatic>(14843, u"statictext_date", kLineRight),
        Unnamed<CDUIStatic>(14844, u"statictext_applyguild", kLineRight),
        Unnamed<CDUIStatic>(14845, u"statictext_point", kLineRight),
        Unnamed<CDUIButton>(14846, u"button_apply", Click<&D::Apply>),
        Bind<&D::ruler>(14847, u"editbox_ruleguild"),
        Bind<&D::since>(14848, u"editbox_ruledate"),
        Bind<&D::applicant>(14849, u"editbox_applyguild"),
        Bind<&D::points>(14850, u"editbox_guildpoint"),
        Bind<&D::explanation>(14851, u"color_explain"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Structure/Cityhall/DLG_Cityhall_Info.ddf", .dialog = u"dialog_cityhallinfo", .controls = controls
    };
    return layout;
}

void CFCityhallInfoDlg::OnCreate() { Send(GAMEMSG_REQUEST_VILLAGELEVELDETAILINFO, int32_t(0)); }

// The buffer is uninitialised, so it is read only when the formatting reports success; otherwise
// the text is empty.
static std::u16string DateText(PackedTime date)
{
    char16_t text[64];
    return FormatDateText(date, text, std::size(text)) ? text : u"";
}

// An empty guild id decides for the "none" text, whatever the name holds.
static std::u16string GuildText(GuildId guild, std::u16string_view name)
{
    constexpr int32_t kNone = 78, kGuild = 80;
    return !guild ? GlobalText(kNone).Get() : GlobalText(kGuild).With(u"$guildnum", guild.value, u"guildname", name);
}

void CFCityhallInfoDlg::Action()
{
    constexpr int32_t kPoints = 81, kApplied = 82, kNobodyApplied = 79;
    // The cast relies on this page being made only by CFCityhallDlg, whose facility is of the kind
    // STRUCTURE_CITYHALL. The other two pages rely on the same.
    const auto* const hall = static_cast<const cltCityHallManager*>(Structure());
    // Until there is a structure the boxes stay as they are; later the frame's IsThirdAction
    // decides which calls do the work.
    if (!hall || !Frame().IsThirdAction())
        return;
    const cltStrInfo::CityHall& rule = hall->GetRule();
    const bool hasApplicant = bool(rule.applicant);
    ruler->SetText(GuildText(rule.ruler, rule.rulerName));
    // Date and points are blanked when their guild is absent, so values left from an earlier ruler
    // or applicant do not remain on show.
    since->SetText(rule.ruler ? DateText(rule.since) : u"");
    applicant->SetText(GuildText(rule.applicant, rule.applicantName));
    points->SetText(hasApplicant ? GlobalText(kPoints).With(u"$guildpoint", rule.points) : u"");
    explanation->SetText(
        hasApplicant ? GlobalText(kApplied).With(u"date", DateText(rule.applied)) : GlobalText(kNobodyApplied).Get());
}

void CFCityhallInfoDlg::Apply()
{
    constexpr int32_t kNotAllowed = 1123;
    const GuildMember* const member = pclClient->GetGuildManager().GetMyMemberInfo();
    // Ranks are compared by number, so kGuildDeputy is the lowest that may apply. A player without
    // member data gets the same refusal as one of too low a rank.
    if (member && member->rank >= kGuildDeputy)
        pclClient->OpenDialog(kCityhallApplyWindow);
    else
        Tell(NotifyText(kNotAllowed));
}

// --- Its money -------------------------------------------------------------------------------------------------------

const DialogLayout& CFCityhallInfo2Dlg::Layout() const
{
    using D = CFCityhallInfo2Dlg;
    static constexpr ListColumn columns[] = { { 94, kLineLeft, texts::When }, { 155, kLineLeft, texts::About },
        { 75, kLineLeft, InterfaceText(549) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14609, u"imagestatic_title2", kNoMouse),
        Unnamed<CDUIImageStatic>(14852, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIImageStatic>(14610, u"imagestatic_line", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Unnamed<CDUIStatic>(14607, u"statictext_title2"),
        Unnamed<CDUIStatic>(14853, u"statictext_villagemoney"),
        Unnamed<CDUIStatic>(14854, u"statictext_gold"),
        Bind<&D::book>(14855, u"listbox_inoutmoney", Columns(columns), kBar350),
        Bind<&D::money>(14856, u"editbox_strmoney"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Cityhall/DLG_Cityhall_Info2.ddf",
        .dialog = u"dialog_cityhallinfo2",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

void CFCityhallInfo2Dlg::OnCreate()
{
    book->ShowHeader(true);
    book->SetTextColor(kListColor);
}

// A full book stays as long as it is, whatever is written there.
void CFCityhallInfo2Dlg::Show()
{
    CFStrTabDlg::Show();
    // If the count was at its limit before and after a new move, Action would see no difference.
    // Forgetting the count here refills the book after each opening.
    shownMoves = -1;
}

// Turns a missing name into an empty text, since a string must not be built from a null pointer.
static std::u16string VillageName(int32_t village)
{
    const char16_t* const name = pclClient->GetVillageManager().GetVillageName(village);
    return name ? name : u"";
}

static std::u16string BuildingName(int32_t kind)
{
    // Zeroed, so the result is an empty name if the lookup writes nothing; there is room for 31
    // characters and the terminator.
    char16_t name[32] = {};
    pclClient->GetVillageStructureSet().GetStructureNameByRank(kind, name, std::size(name));
    return name;
}

// Gives FindKindName the exact signature that the table in MoveText stores a pointer to.
static std::u16string KindName(int32_t kind) { return FindKindName(kind); }

// What the money was for.
static std::u16string MoveText(const cltStrInfo::MoneyMove& move)
{
    // Found by kind, so gaps and the order of the rows do not matter. A row without a name
    // function has a text that is used unchanged; a new kind of move needs a row here to be
    // described at all.
    static constexpr struct
    {
        int32_t kind;
        TextId text;
        std::u16string (*name)(int32_t value) = nullptr; // what its %s stands for
    } kTexts[] = {
        { 2, InterfaceText(552), BuildingName },
        { 5, NotifyText(281) },
        { 6, InterfaceText(554) },
        { 7, InterfaceText(555), VillageName },
        { 8, InterfaceText(556), VillageName },
        { 10, InterfaceText(553), KindName },
        { 11, GlobalText(74) },
        { 12, InterfaceText(2878) },
        { 13, InterfaceText(557) },
        { 14, InterfaceText(558) },
        { 15, InterfaceText(559) },
        { 16, InterfaceText(140) },
        { 17, GlobalText(75) },
        { 18, GlobalText(76) },
        { 19, MessageBoxText(877) },
    };
    // A move of kind 7 with value 3 gives text 555 filled with VillageName(3), one of kind 5 gives
    // its text as it is, and kind 3 has no row and leaves the column empty.
    const auto found = std::ranges::find(kTexts, move.kind, [](const auto& line) { return line.kind; });
    return found == std::end(kTexts) ? u""
           : found->name             ? found->text.WithValues(found->name(move.value))
                                     : found->text.Get();
}

void CFCityhallInfo2Dlg::Action()
{
    constexpr int32_t kDate = 542;
    const auto* const hall = static_cast<const cltCityHallManager*>(Structure());
    if (!hall || !Frame().IsThirdAction())
        return;
    const cltStrInfo::CityHall& rule = hall->GetRule();
    money->SetText(GroupedNumber(rule.money));
    // Spares the list a rebuild as long as no move was added; the sum above is set before this
    // test because it must not depend on it.
    if (rule.moves == shownMoves)
        return;
    shownMoves = rule.moves;
    book->RemoveAllItems();
    // The count is capped at kMoves, so a larger one does not lead the loop past that many
    // entries. With a count of 0 the list is just emptied.
    for (int32_t i = 0; i < std::min(rule.moves, cltStrInfo::CityHall::kMoves); i++)
    {
        const cltStrInfo::MoneyMove& move = rule.book[i];
        // The move brings only the date half of a PackedTime; the other half can be 0 because just
        // year, month and day are read.
        const PackedTime date{ move.date, 0 };
        CDUIListBoxItem row;
        row.SetColumnText(
            0, InterfaceText(kDate).With(u"$year", date.Year(), u"$month", date.Month(), u"$day", date.Day()));
        row.SetColumnText(1, MoveText(move));
        row.SetColumnText(2, GroupedNumber(move.amount));
        book->AddItem(row);
    }
}

// --- The ruler's page ------------------------------------------------------------------------------------------------

const DialogLayout& CFCityhallChiefDlg::Layout() const
{
    using D = CFCityhallChiefDlg;
    // The first five also number the title images; all nine number the texts.
    static constexpr const char16_t* kLabels[] = { u"1", u"2", u"3", u"4", u"5", u"6", u"7", u"8", u"9" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14857, u"imagestatic_title%s", Each(std::span(kLabels).first(5)), kNoMouse),
        Unnamed<CDUIImageStatic>(14617, u"comboBack1", kNoMouse),
        Unnamed<CDUIStatic>(14862, u"statictext_text%s", Each(kLabels)),
        Unnamed<CDUIStatic>(14876, u"statictext_text10"),
        Unnamed<CDUIButton>(14871, u"button_construct", Click<&D::Open<kConstructWindow>>),
        Unnamed<CDUIButton>(14872, u"button_berank", Click<&D::Open<kAppointmentChiefWindow>>),
        Unnamed<CDUIButton>(14873, u"button_setnotice", Click<&D::Open<kStructureMessageWindow>>),
        Unnamed<CDUIButton>(14874, u"button_inputmoneytoguild", Click<&D::Open<kCityhall_InputMoneyToGuildWindow>>),
        Unnamed<CDUIButton>(14875, u"button_design", Click<&D::Design>),
        Bind<&D::buildings>(14877, u"combobox_struct"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Cityhall/DLG_Cityhall_Chief.ddf",
        .dialog = u"dialog_cityhallchief",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

// The ruler finds a new building here as soon as it stands.
void CFCityhallChiefDlg::Action()
{
    constexpr int32_t kHall = 1;
    // Gathered afresh on each call and compared below. Without a structure or a village it stays
    // empty, which also empties the combo box.
    std::vector<const VillageStructure*> standing;
    const auto& kinds = pclClient->GetVillageStructureSet();
    const cltVillageInfo* const village =
        Structure() ? pclClient->GetVillageManager().GetVillageInfo(Structure()->GetVillage()) : nullptr;
    for (int32_t site = 0; village && site < cltVillageInfo::kSites; site++)
    {
        const int32_t id = village->GetSite(site);
        const VillageStructure* const kind = kinds.GetStructure(kinds.FindStructureIndex(id));
        // Leaves out empty sites, the city hall itself and ids the structure set does not know.
        if (id > 0 && id != kHall && kind)
            standing.push_back(kind);
    }
    // Stores the new list and compares the old one with it in a single step; standing is copied,
    // not moved, and can still be used below. Equal lists leave the combo box untouched, so the
    // selection is not disturbed on every call.
    if (std::exchange(listed, standing) == standing)
        return;
    const CDUIComboBoxItem* const chosen = buildings->GetSelectedItem();
    // Remembers the choice by rank, because the index may shift: if a building appears before the
    // chosen second one, that one is third afterwards and is selected again. If the chosen
    // building is gone, no row matches and none is selected here.
    const int64_t rank = chosen ? int64_t(chosen->data) : 0;
    buildings->RemoveAllItems();
    for (const VillageStructure* const kind : standing)
    {
        buildings->AddTextItem(kind->name, kind->rank);
        // The row was just added at the end, so its index is the count minus one.
        if (kind->rank == rank)
            buildings->SetSelectedIndex(buildings->GetCount() - 1);
    }
}

// Serves four buttons. As the window is known when compiling, each version carries out only the
// tests that concern its own window.
template <WindowId dialog>
void CFCityhallChiefDlg::Open()
{
    constexpr int32_t kNotRuler = 277;
    const auto* const hall = static_cast<const cltCityHallManager*>(Structure());
    // Checked at each click, because the rule over the town may have changed since the page was
    // made.
    if (!hall || !hall->IsRuledByPlayer())
        return Tell(NotifyText(kNotRuler));
    // These two are left alone when already open; for the other windows OpenDialog is called again
    // with the building now selected.
    if ((dialog == kStructureMessageWindow || dialog == kCityhall_InputMoneyToGuildWindow) &&
        pclClient->GetDialog(dialog))
        return; // what the ruler types there stays
    const CDUIComboBoxItem* const building = buildings->GetSelectedItem();
    // An appointment needs a building to appoint somebody for, so without a selection that button
    // does nothing. The others open all the same and receive 0 in place of a rank.
    if (dialog != kAppointmentChiefWindow || building)
        pclClient->OpenDialog(dialog, building ? int32_t(building->data) : 0);
}

void CFCityhallChiefDlg::Design()
{
    pclClient->GetOrOpenDialog(CFCityhallDesignDlg::kId);
    // Comes last, because the page belongs to the frame that closes here.
    Frame().CloseDialog();
}

// Covers the four windows that Open can bring up and the design window. A window added to the
// ruler's page belongs in this list too, or it would stay open when the others are closed.
void CloseRulersWindows()
{
    for (const WindowId window : { kConstructWindow, kAppointmentChiefWindow, kStructureMessageWindow,
             kCityhall_InputMoneyToGuildWindow, CFCityhallDesignDlg::kId })
        pclClient->CloseDialog(window);
}
