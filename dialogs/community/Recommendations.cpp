/*
 * Lets the player name the one who recommended him, and shows and spends the points that
 * recommending brings. The overview opens the pages for the list, the history and the purchase; a
 * separate window puts the question on its own, and a small menu writes or whispers to a person of
 * the list. Recommender and points are not stored in these windows but read from the player's own
 * person at each Refresh. What changes them is only requested from the server, so a window shows
 * the new state when it is refreshed afterwards. Each Layout ties the controls to the members that
 * OnCreate then uses.
 */
#include "dialogs/community/Recommendations.h"

#include "base/NamedText.h"
#include "base/ReadTable.h"
#include "dialogs/community/CFPostOfficeBaseDlg.h"
#include "dialogs/community/CFRecommendListDlg.h"
#include "dialogs/item/HelpIcon.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/common/Texts.h"
#include "game/community/cltPostOfficeStore.h"
#include "net/GameMsg.h"
#include "net/GameRequest.h"
#include "net/records/Mileage.h"
#include "net/records/Recommendation.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/ControlFillers.h"
#include "ui/DialogPlaces.h"

#include <algorithm>

static constexpr int32_t kLongestName = 23, kRefusal = 3; // a sound
static constexpr Color kListColour = 0xFFD7ABEC;
// Endings for controls whose names differ only in their number: kFirst<2> turns "statictext_etc%s"
// into the names with 1 and 2. The count may be at most seven, the length of this table.
static constexpr const char16_t* kNumbers[] = { u"1", u"2", u"3", u"4", u"5", u"6", u"7" };
template <size_t count>
static constexpr Each kFirst{ std::span(kNumbers).first(count) };

static int32_t OwnPoints()
{
    // Gives 0 while there is no own person, and also for a negative count, so callers can compare
    // and show it without a check.
    const cltPersonInfoChild* const self = FindOwnPerson();
    return self ? std::max(self->GetRewardPoints(kRecommendPoints), 0) : 0;
}

bool HasRecommender()
{
    cltPersonInfoChild* const self = FindOwnPerson();
    // Either sign is enough: the flag alone counts even when no teacher with an id is known.
    // Without an own person the answer is false.
    return self && (self->GetRecommended() || self->GetTeacher().id.value > 0);
}

static void RefuseAloud(TextId why)
{
    pclClient->QueueEffectSound(kRefusal);
    CDialogInterface::Tell(why, kLineWhite);
}

// He says it once and for all, so he is asked.
static void AskToRegister(CDialogInterface& dialog, const std::u16string& name)
{
    // An empty box is no mistake worth a message; nothing is asked.
    if (name.empty())
        return;
    // The name is copied into the answer, which runs after this call has ended; by then the
    // caller's string may be gone or the box may hold another text. Nothing is sent unless he
    // agrees.
    dialog.Ask(MessageBoxText(498), MessageBoxText(139).WithValues(name).c_str(),
        [name]
        {
            RecommendRequest request;
            request.name = name;
            CDialogInterface::Send(request);
        });
}

// --- The overview ---

const DialogLayout& CFRecommendSystemDlg::Layout() const
{
    using D = CFRecommendSystemDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIButton>(7158, u"button_showlist", Click<&D::Open<CFRecommendListDlg::kId>>),
        Unnamed<CDUIButton>(7159, u"button_showpointinfo", Click<&D::Open<CFRecommendPointInfoDlg::kId>>),
        Unnamed<CDUIButton>(7160, u"button_showpointuse", Click<&D::Open<CFRecommendPointUseDlg::kId>>),
        Unnamed<CDUIButton>(7161, u"button_getpoint", Click<&D::GetPoints>),
        Bind<&D::add>(7162, u"button_recommendregist", Click<&D::Register>),
        Bind<&D::remove>(7163, u"button_recommenddelete", Click<&D::Withdraw>),
        Bind<&D::name>(7164, u"editbox_recommendname", Enter<&D::Register>),
        Bind<&D::points>(7165, u"statictext_currpoint", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(7166, u"statictext_tomorrowpoint", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(7167, u"statictext_todaypoint", kLineRight, kNoMouse),
        Unnamed<CDUIStatic>(7168, u"statictext_etc%s", kFirst<7>, kLineLeft, kNoMouse),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RecommendPerson/DLG_RecommendSystem.ddf",
        .dialog = u"dialog_recommendsystem",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFRecommendSystemDlg, CFRecommendSystemDlg::kId);

void CFRecommendSystemDlg::OnCreate()
{
    ScalePosition(*this);
    name->SetMaxLength(kLongestName);
    // The request goes out first, but its answer cannot be here yet, so Refresh fills the window
    // with what is known now.
    Send(GAMEMSG_REQUEST_RECOMMENDPOINTSHOW, uint8_t(0));
    Refresh();
}

void CFRecommendSystemDlg::Refresh()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    if (!self)
        return;
    // Three states follow. Without a recommender the box is open and the add button shows. With a
    // known one his name stands in the locked box and the remove button takes its place. With the
    // flag but no known teacher the box is locked and both buttons are hidden.
    const bool isOpen = !HasRecommender();
    name->SetEnabled(isOpen); // whom he has just named stays to be read
    const cltPersonName& recommender = FindOwnPerson()->GetTeacher();
    // Without a recommender the box is left as it is, so a refresh does not wipe out a name that
    // is half typed.
    if (recommender.id.value > 0)
        name->SetText(recommender.name);
    add->SetVisible(isOpen);
    remove->SetVisible(recommender.id.value > 0);
    remove->SetEnabled(false); // a word given stays
    points->SetText(GroupedNumber(OwnPoints()));
}

// They come by themselves.
void CFRecommendSystemDlg::GetPoints() { RefuseAloud(NotifyText(2929)); }

void CFRecommendSystemDlg::Register() { AskToRegister(*this, name->GetText()); }

void CFRecommendSystemDlg::Withdraw() { Send(GAMEMSG_REQUEST_RECOMMENDDELETE, uint8_t(0)); }

void CFRecommendSystemDlg::OpenPage(WindowId dialog) { ShowDialog(dialog); }

// --- The question ---

const DialogLayout& CFRecommendPersonDlg::Layout() const
{
    using D = CFRecommendPersonDlg;
    // Enter in the name box and the button lead to the same Register. The close button goes
    // through AskToClose, so a click on it does not close the window at once.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIEditBox>(722, u"editbox_title", InterfaceText(428)),
        Bind<&D::notice>(723, u"editbox_notice"),
        Bind<&D::name>(724, u"editbox_NONAME1", Enter<&D::Register>),
        Unnamed<CDUIButton>(725, u"button_NONAME1", Click<&D::Register>),
        CloseButton(u"button_NONAME2", Click<&D::AskToClose>),
        Unnamed<CDUIButton>(726, u"button_help", Click<&D::ShowHelp>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RecommendPerson/DLG_RecommendPerson.ddf",
        .dialog = u"dialog_RecommendPerson",
        .controls = controls,
        .hidden = true,
        .until = Moment::Entry };
    return layout;
}
REGISTER_DIALOG(CFRecommendPersonDlg, CFRecommendPersonDlg::kId);

void CFRecommendPersonDlg::OnCreate()
{
    SetScaledPosition(*this, 90, 50);
    // The same limit as in the overview, as both boxes feed the same request.
    name->SetMaxLength(kLongestName);
    notice->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    notice->SetText(GetText_Interface(2752));
}

// The server closes the window when it knows him.
void CFRecommendPersonDlg::Register() { AskToRegister(*this, name->GetText()); }

void CFRecommendPersonDlg::AskToClose()
{
    // The window closes only from the answer. That answer uses this window, so the question must
    // not outlive it.
    Ask(MessageBoxText(498), MessageBoxText(874), [this] { CloseDialog(); });
}

void CFRecommendPersonDlg::ShowHelp()
{
    constexpr int32_t topic = 63;
    ShowGameHelper(topic);
}

// --- The menu of the list ---

const DialogLayout& CFRecommendRMenu::Layout() const
{
    using D = CFRecommendRMenu;
    static constexpr ControlBinding controls[] = {
        Bind<&D::highlight>(7175, u"imagestatic_selmenu", kHidden | kNoMouse),
        Bind<&D::post>(7176, u"button_post", Click<&D::Write>),
        Bind<&D::whisper>(7177, u"button_whisper", Click<&D::Whisper>),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/RightMouseMenu/DLG_RightMouseMenu_RecommendList.ddf",
        .dialog = u"dialog_recommendrightmenu",
        .controls = controls,
        .reopen = Reopen::Closes,
        .actionMs = 1000,
        .hidden = true,
    };
    return layout;
}
REGISTER_DIALOG(CFRecommendRMenu, CFRecommendRMenu::kId);

// These are the entries of the menu in their order from the top; the highlight is a picture behind
// them and no entry.
void CFRecommendRMenu::OnCreate() { entries = { post, whisper }; }

void CFRecommendRMenu::Open(int32_t newPerson, const std::u16string& newName, bool isOnline)
{
    // Person and name are stored before the menu opens, since Write and Whisper work on them
    // later, when the click comes.
    person = newPerson;
    name = newName;
    // Set at each opening, because the same menu serves persons who are online and others who are
    // not. A letter can be written to both.
    whisper->SetVisible(isOnline);
    OpenAt(pclClient->GetMousePos(), { .step = { 0, 20 }, .border = 40 });
}

void CFRecommendRMenu::Write()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // No letter to himself: the post office stays closed then, and also while there is no own
    // person. The menu closes in each case.
    if (self && self->GetPersonId().value != person)
        if (auto* const office = pclClient->GetOrOpenDialog<CFPostOfficeBaseDlg>())
            office->OpenForName(name.c_str(), kHomeNotTold);
    CloseDialog();
}

void CFRecommendRMenu::Whisper()
{
    // An id of 0 or below names nobody, so no chat is requested for it.
    if (person > 0 && FindOwnPerson())
        pclClient->RequestSecretChat(PersonId{ person }, name.c_str());
    CloseDialog();
}

// --- Where the points came from ---

const DialogLayout& CFRecommendPointInfoDlg::Layout() const
{
    using D = CFRecommendPointInfoDlg;
    // The order is that of the cells which Refresh fills: name, kind, points.
    static constexpr ListColumn columns[] = { { 180, kLineCentre, InterfaceText(5149) },
        { 130, kLineCentre, InterfaceText(5164) }, { 110, kLineCentre, InterfaceText(5165) } };
    static constexpr ControlBinding controls[] = {
        Bind<&D::list>(7195, u"listbox_point", Columns(columns)),
        PageButton<&D::pager, -1, &D::AskForPage>(7196, u"button_prev"),
        PageButton<&D::pager, +1, &D::AskForPage>(7197, u"button_next"),
        PageText<&D::pager>(7198, u"statictext_page"),
        Unnamed<CDUIStatic>(7199, u"statictext_etc%s", kFirst<2>, DT_VCENTER | DT_WORDBREAK),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RecommendPerson/DLG_RecommendPointInfo.ddf",
        .dialog = u"dialog_recommendpointinfo",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFRecommendPointInfoDlg, CFRecommendPointInfoDlg::kId);

void CFRecommendPointInfoDlg::OnCreate()
{
    ScalePosition(*this);
    list->ShowHeader(true);
    list->SetTextColor(kListColour);
    pager.Ask(0);
}

// Pages count from 0 in the window and from 1 in the messages: for the first page 0 becomes 1
// here, and Refresh takes 1 off again when the answer comes.
void CFRecommendPointInfoDlg::AskForPage(int32_t wanted) { Send(RecommendPointPage::kRequest, wanted + 1); }

void CFRecommendPointInfoDlg::Refresh()
{
    // The page is read from the kept message, not handed over, so Refresh may be called at any
    // time.
    const cltMsg* const kept = FindKeptMsg(GAMEMSG_RESPONSE_RECOMMENDPOINTINFOLIST);
    const auto page = kept ? kept->Body<RecommendPointPage>() : std::nullopt;
    // Returns before the list is emptied: with no message, an unreadable one or a page that the
    // pager does not accept, the old rows stay.
    if (!page || !pager.Arrived(page->page - 1, page->pages))
        return;
    list->RemoveAllItems();
    for (int32_t i = 0; i < RecommendPointPage::kRows; i++)
    {
        // A page has a fixed number of places, and those without points are unused. Skipping
        // instead of stopping keeps rows that come after a gap.
        if (page->points[i] <= 0)
            continue;
        CDUIListBoxItem row;
        row.SetColor(kListColour);
        row.SetColumnText(0, page->names[i]);
        // The points are positive whether they came or went, so this column alone tells spending
        // from gaining. Each kind other than kSpent is shown as gained.
        row.SetColumnText(1, GetText_Interface(page->kinds[i] == RecommendPointPage::kSpent ? 5167 : 5166));
        row.SetColumnText(2, Format(u"%d", page->points[i]));
        list->AddItem(row);
    }
}

// --- What they buy ---

const DialogLayout& CFRecommendPointUseDlg::Layout() const
{
    using D = CFRecommendPointUseDlg;
    // The names of the buttons count from 1, but the places that Choose works with count from 0.
    static constexpr ControlBinding controls[] = {
        Bind<&D::buttons>(7178, u"button_buff%d", From(1), Click<&D::Choose>),
        Bind<&D::explanation>(7183, u"colorstatic_explan", DT_VCENTER),
        PageButton<&D::pager, -1, &D::ShowPage>(7184, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(7185, u"button_next"),
        PageText<&D::pager>(7186, u"statictext_page"),
        Unnamed<CDUIButton>(7187, u"button_usepoint", Click<&D::AskToBuy>),
        Bind<&D::price>(7188, u"statictext_point1", kLineRight),
        Bind<&D::points>(7189, u"statictext_point2", kLineRight),
        Unnamed<CDUIStatic>(7190, u"statictext_etc%s", kFirst<5>, kNoMouse, DT_VCENTER | DT_WORDBREAK),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/RecommendPerson/DLG_RecommendPointUse.ddf",
        .dialog = u"dialog_recommendpointuse",
        .controls = controls,
        .reopen = Reopen::Closes };
    return layout;
}
REGISTER_DIALOG(CFRecommendPointUseDlg, CFRecommendPointUseDlg::kId);

void CFRecommendPointUseDlg::OnCreate()
{
    ScalePosition(*this);
    // The order matters: the pager needs the number of rows loaded, and ShowPage needs the pager's
    // range.
    LoadBuffs();
    pager.SetCount(int32_t(buffs.size()), int32_t(std::size(buttons)));
    ShowPage();
}

void CFRecommendPointUseDlg::LoadBuffs()
{
    // One record serves for all rows: the cells are read into it, and the callback then puts a
    // copy into the list. The targets follow the order of the cells, so a changed table needs the
    // same change here; two cells are skipped.
    Buff buff;
    ReadSection(
        LanguagePath(u"Recommend_PointBuf.ndt"), "CFRecommendPointUseDlg::LoadBuffs", u"RECOMMENDPOINTBUFF_DATA",
        [&] { buffs.push_back(buff); }, kSkipCell, buff.name, kSkipCell, buff.explanation, buff.type, buff.rates,
        buff.time, buff.price);
}

const CFRecommendPointUseDlg::Buff* CFRecommendPointUseDlg::GetChosen() const
{
    // The place on the page becomes a row of the whole table: place 2 on a page that begins at row
    // 5 is row 7. A row beyond the end, as with an empty table, gives null, and so does a negative
    // one, which becomes huge as size_t.
    const auto row = size_t(pager.First() + chosen);
    return row < buffs.size() ? &buffs[row] : nullptr;
}

void CFRecommendPointUseDlg::ShowPage()
{
    for (int32_t place = 0; place < int32_t(std::size(buttons)); place++)
    {
        const int32_t row = pager.First() + place;
        // The last page may have fewer rows than buttons. The rest are hidden and skipped, as
        // reading a row for them would run past the table.
        buttons[place]->SetVisible(row < pager.End());
        if (row >= pager.End())
            continue;
        const Buff& buff = buffs[size_t(row)];
        buttons[place]->SetText(GetText_Interface(buff.name));
        // Types 0 to 2 become icons 1 to 3; other types give 0.
        ShowHelpIcon(*buttons[place], buff.type >= 0 && buff.type < 3 ? buff.type + 1 : 0);
    }
    // The old place would mean another row on the new page, so each turn of the page starts at its
    // first button. This also brings price and explanation up to date.
    Choose(0);
}

void CFRecommendPointUseDlg::Choose(int32_t place)
{
    // Must be set before Refresh, which finds the row through it.
    chosen = place;
    SelectButton(buttons, place);
    Refresh();
}

void CFRecommendPointUseDlg::Refresh()
{
    points->SetText(GroupedNumber(OwnPoints()));
    const Buff* const buff = GetChosen();
    // With nothing chosen the price and the explanation are emptied, while the points still show.
    price->SetText(buff ? GroupedNumber(buff->price) : u"");
    explanation->SetText(buff ? TextId(InterfaceText(buff->explanation))
                                    .With(u"buftype", GetText_Interface(buff->name), u"$bufrate", buff->GetRate(),
                                        u"$buftime", buff->time, u"$point", buff->price)
                              : u"");
}

void CFRecommendPointUseDlg::AskToBuy()
{
    const Buff* const buff = GetChosen();
    if (!buff)
        return;
    // The index is that of the whole table, not of the page. The request is built before the
    // question and copied into the answer, so he buys what he was asked about even if another
    // button is chosen meanwhile.
    const MileageBuffRequest request{ int32_t(buff - buffs.data()), buff->type, buff->price };
    const std::u16string question =
        InterfaceText(5160).With(u"recommenderbuf", GetText_Interface(buff->name), u"$point", buff->price);
    // The points are compared when he answers, not when he is asked, since they may change in
    // between. Having exactly the price is enough: 100 points buy what costs 100. The cast to void
    // gives both branches the same type.
    Ask(InterfaceText(5159), question.c_str(),
        [request] { OwnPoints() < request.price ? RefuseAloud(NotifyText(851)) : void(Send(request)); });
}
