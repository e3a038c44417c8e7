/*
 * Shows the voting event in one window with three tabs: what it is about, the candidates to vote
 * for, and how far each nation has come. The base window creates the pages as children, lays them
 * over one marker control and shows one at a time. All of them read from the client's
 * cltVoteManager and keep no votes of their own. After a vote OnVoteResult refreshes the
 * candidates, the progress and the ticket count.
 */
#include "dialogs/event/CFKOWCVotingSystemBaseDlg.h"

#include "core/SumWithin.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/cltUrlManager.h"
#include "game/event/cltVoteManager.h"
#include "game/item/cltPItemInfo.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListView.h"
#include "ui/CDUIStatic.h"
#include "ui/ControlFillers.h"
#include "ui/ItemFillers.h"
#include "ui/Pager.h"

#include <algorithm>
#include <vector>

static constexpr int32_t kNormalWindow = 1;

static const cltVoteManager& Votes() { return pclClient->GetVoteManager(); }

// The ticket's item kind comes with the event's data, so it is read anew at each use.
static int32_t FindTicket() { return Votes().GetBuffReward().ticket; }

// Counts as zero while there is no own person or no bag, so callers need no check of their own.
static int32_t CountCarried(int32_t unique)
{
    cltPersonInfoChild* const self = FindOwnPerson();
    const cltPItemInfo* const bag = self ? self->GetMaster().GetItemInfo() : nullptr;
    return bag ? bag->CountItems(unique) : 0;
}

// --- What it is about ------------------------------------------------------------------------------------------------

class CFVotingSystemPrologueDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 940 };

    const DialogLayout& Layout() const override;

private:
    // Fills the page once from the event's data; nothing here changes while the window is open.
    void OnCreate() override;
    void OpenPage();

    std::array<CDUIStatic*, 2> messages;
    std::array<CDUIImageStatic*, 2> icons;
    std::array<CDUIImageStatic*, 4> buffs;
    CDUIStatic *npc, *period;
};

const DialogLayout& CFVotingSystemPrologueDlg::Layout() const
{
    using D = CFVotingSystemPrologueDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(17914, u"statictext_smalltitle1", kLineLeft),
        Unnamed<CDUIStatic>(17915, u"statictext_smalltitle2", kLineLeft),
        Bind<&D::messages>(17918, u"statictext_titlemsg%d", From(1), kLineLeft),
        Bind<&D::npc>(17920, u"statictext_npcname", kLineCentre),
        Bind<&D::period>(17921, u"statictext_eventperiod", kLineLeft),
        Bind<&D::icons>(17922, u"imagestatic_icon%d", From(1)),
        Bind<&D::buffs>(17924, u"imagestatic_bufficon%d", From(1)),
        Unnamed<CDUIButton>(17930, u"button_webpage", ToolTipText(462), Click<&D::OpenPage>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/KOWCVoitingSystem/DLG_VotingSystemPrologue.ddf",
        .dialog = u"dialog_VotingSystemPrologueDlg",
        .controls = controls,
        .hidden = true };
    return layout;
}

REGISTER_DIALOG(CFVotingSystemPrologueDlg, CFVotingSystemPrologueDlg::kId);

void CFVotingSystemPrologueDlg::OnCreate()
{
    // The tips belong to the pictures by position and do not run in order: the fourth picture gets
    // 4885.
    constexpr int32_t buffTips[] = { 4884, 4886, 4887, 4885 }, firstTip = 41113, itemTable = 6;
    const VoteBuffReward& event = Votes().GetBuffReward();
    for (size_t i = 0; i < icons.size(); i++)
    {
        SetItemIcon(icons[i], { event.icons[i] });
        // The tips are consecutive texts of table 6, so the first icon gets 41113 and the second
        // 41114.
        icons[i]->SetToolTipText(TextId{ .table = itemTable, .id = firstTip + int32_t(i) }.Get());
        messages[i]->SetText(TextMgrText(event.messages[i]).Get());
    }
    for (size_t i = 0; i < buffs.size(); i++)
        buffs[i]->SetToolTipText(InterfaceText(buffTips[i]).Get());
    npc->SetText(TextMgrText(event.npc).Get());
    period->SetText(TextMgrText(event.period).Get());
}

// Opens the page named in the event's data outside the game.
void CFVotingSystemPrologueDlg::OpenPage()
{
    pclClient->GetUrlManager().ShellOpen(Votes().GetBuffReward().webPage.c_str(), kNormalWindow);
}

// --- The candidates --------------------------------------------------------------------------------------------------

class CFVotingSystemVoteDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 941 };

    const DialogLayout& Layout() const override;
    // Sorts the candidates again and then draws; Refresh alone draws them in the order already
    // held.
    void ShowPage();
    void Refresh() override; // in the order that the page has, so that the next click is for the same candidate

private:
    static constexpr int32_t kRows = 8;

    void OnCreate() override { ShowPage(); }
    // Null for a row past the last candidate; the click handlers rely on this as well as Refresh.
    const VoteCandidate* CandidateAt(int32_t row) const;
    void AskForVideo(int32_t row);
    void Vote(int32_t row);

    std::array<CDUIStatic*, kRows> nations, names;
    std::array<CDUIButton*, kRows> videos, votes;
    std::array<CDUIImageStatic*, kRows> ranks;
    Pager pager;
    // Holds ids rather than pointers, so each use looks the candidate up again in the vote
    // manager.
    std::vector<int32_t> order; // of the candidates
};

const DialogLayout& CFVotingSystemVoteDlg::Layout() const
{
    using D = CFVotingSystemVoteDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(17931, u"statictext_smalltitle", kLineLeft),
        Unnamed<CDUIStatic>(17932, u"statictext_eventperiod", kLineCentre),
        Unnamed<CDUIStatic>(17933, u"statictext_column1", kLineCentre),
        Unnamed<CDUIStatic>(17934, u"statictext_column2", kLineCentre),
        Unnamed<CDUIStatic>(17935, u"statictext_column3", kLineCentre),
        Unnamed<CDUIStatic>(17936, u"statictext_column4", kLineCentre),
        Bind<&D::nations>(17938, u"statictext_nation%d", From(1), kLineCentre),
        Bind<&D::names>(17947, u"statictext_id%d", From(1), kLineCentre),
        Bind<&D::ranks>(17956, u"imagestatic_rankimage%d", From(1), kNoMouse),
        Bind<&D::videos>(17965, u"button_vedio%d", From(1), Click<&D::AskForVideo>),
        Bind<&D::votes>(17974, u"button_vote%d", From(1), Click<&D::Vote>),
        PageButton<&D::pager, -1, &D::ShowPage>(17983, u"button_prev"),
        PageButton<&D::pager, +1, &D::ShowPage>(17984, u"button_next"),
        PageText<&D::pager>(17985, u"statictext_pagenum"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/KOWCVoitingSystem/DLG_VotingSystemVote.ddf",
        .dialog = u"dialog_VotingSystemVoteDlg",
        .controls = controls,
        .hidden = true };
    return layout;
}

REGISTER_DIALOG(CFVotingSystemVoteDlg, CFVotingSystemVoteDlg::kId);

// Most votes first; of two with as many, the later one.
void CFVotingSystemVoteDlg::ShowPage()
{
    std::vector<const VoteCandidate*> all;
    for (const auto& [id, candidate] : Votes().GetCandidates())
        all.push_back(&candidate);
    // Comparing pairs with the greater one first settles ties by id: with 50 votes each, id 7
    // stands before id 4.
    std::ranges::sort(all, [](const VoteCandidate* a, const VoteCandidate* b)
        { return std::pair(a->allVotes, a->id) > std::pair(b->allVotes, b->id); });
    order.clear();
    for (const VoteCandidate* const candidate : all)
        order.push_back(candidate->id);
    // The pager needs the new count before Refresh, which reads the page's first index from it.
    pager.SetCount(int32_t(order.size()), kRows);
    Refresh();
}

void CFVotingSystemVoteDlg::Refresh()
{
    constexpr int32_t best = 3, width = 100, height = 30;
    for (int32_t row = 0; row < kRows; row++)
    {
        const auto at = size_t(row);
        const VoteCandidate* const candidate = CandidateAt(row);
        // Rows without a candidate are hidden whole, as on a last page that is not full.
        for (CDUIControl* const control :
            std::initializer_list<CDUIControl*>{ nations[at], names[at], ranks[at], videos[at], votes[at] })
            control->SetVisible(candidate);
        if (!candidate)
            continue;
        // Places are counted over all pages: indexes 0, 1 and 2 get their own picture, and from
        // index 3 on the fourth picture is used.
        const int32_t medal = std::min(pager.First() + row, best); // the others have none
        nations[at]->SetText(InterfaceText(candidate->nationText).Get());
        names[at]->SetText(candidate->name);
        votes[at]->SetText(Format(u"%d", candidate->allVotes));
        // The pictures lie side by side, each 100 wide: the third place, medal 2, takes x from 200
        // to 300.
        ranks[at]->SetTextureRect({ medal * width, 0, (medal + 1) * width, height });
    }
}

const VoteCandidate* CFVotingSystemVoteDlg::CandidateAt(int32_t row) const
{
    // With 10 candidates the second page starts at 8, so row 1 is index 9 and row 2 is already
    // past the end.
    const auto at = size_t(pager.First() + row);
    return at < order.size() ? Votes().GetCandidate(order[at]) : nullptr;
}

void CFVotingSystemVoteDlg::AskForVideo(int32_t row)
{
    const VoteCandidate* const candidate = CandidateAt(row);
    if (!candidate || candidate->video.empty())
        return;
    // The address is copied into the callback, which runs only after the player has answered and
    // must not depend on the candidate still being there.
    const auto open = [address = candidate->video]
    { pclClient->GetUrlManager().ShellOpen(address.c_str(), kNormalWindow); };
    Ask(MessageBoxText(1314), MessageBoxText(1568), open);
}

void CFVotingSystemVoteDlg::Vote(int32_t row)
{
    constexpr int32_t noTicket = 1077, notNow = 3725;
    const VoteCandidate* const candidate = CandidateAt(row);
    // A candidate that neither names an item nor is free cannot be voted for now; an empty row
    // ends here too.
    if (!candidate || (!candidate->item && !candidate->isFree))
        return Tell(NotifyText(notNow));
    // The price is checked whenever an item and a count are set, even for a free candidate: with 2
    // needed and 1 carried the vote is not sent.
    if (candidate->item > 0 && candidate->itemCount > 0 && CountCarried(candidate->item) < candidate->itemCount)
        return Tell(NotifyText(noTicket));
    Votes().Vote(uint8_t(candidate->id));
}

// --- How far the nations are -----------------------------------------------------------------------------------------

class CFVotingSystemParticipationDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 942 };

    const DialogLayout& Layout() const override;
    void Refresh() override;

private:
    // Four pictures make up a percentage: up to three digits and the percent sign.
    static constexpr int32_t kNations = VoteReward::kNations, kSteps = VoteReward::kSteps, kDigits = 4;

    void OnCreate() override;
    void ShowRewards();
    void ShowPercent(int32_t row, int32_t percent);

    std::array<CDUIListView*, kSteps> icons;
    std::array<CDUIStatic*, kSteps> steps, items;
    std::array<CDUIImageStatic*, kNations> backs, gauges;
    std::array<CDUIStatic*, kNations> nations;
    // One flat array, four pictures to a row; a picture is at row * kDigits + place.
    std::array<CDUIImageStatic*, size_t(kNations) * kDigits> digits;
    CDUIStatic* notice;
    // Height and lower edge of a full gauge, measured once before Refresh changes the gauges.
    int32_t fullHeight = 0, bottom = 0;
    std::array<int32_t, size_t(kNations)> firstX{}; // of the digits, as the layout has them
};

const DialogLayout& CFVotingSystemParticipationDlg::Layout() const
{
    using D = CFVotingSystemParticipationDlg;
    // The order must be row by row, as the flat digits array is indexed that way: row 2, place 1
    // is index 9, which is "3_2".
    static constexpr const char16_t* places[] = { u"1_1", u"1_2", u"1_3", u"1_4", u"2_1", u"2_2", u"2_3", u"2_4",
        u"3_1", u"3_2", u"3_3", u"3_4", u"4_1", u"4_2", u"4_3", u"4_4", u"5_1", u"5_2", u"5_3", u"5_4", u"6_1", u"6_2",
        u"6_3", u"6_4" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(17986, u"statictext_smalltitle", kLineLeft),
        Bind<&D::notice>(17987, u"statictext_notice", kLineCentre),
        Bind<&D::icons>(17988, u"listview_icon%d", From(1)),
        Bind<&D::steps>(17992, u"statictext_step%d", From(1), kLineLeft),
        Bind<&D::items>(17996, u"statictext_itemname%d", From(1), kLineLeft),
        Bind<&D::backs>(18000, u"imagestatic_gaugeberback%d", From(1), kNoMouse),
        Bind<&D::gauges>(18006, u"imagestatic_gaugeber%d", From(1), kNoMouse),
        Bind<&D::nations>(18012, u"statictext_nation%d", From(1), kLineCentre),
        Bind<&D::digits>(18018, u"imagestatic_percent%s", Each{ places }, kNoMouse | kHidden),
    };
    static constexpr DialogLayout layout = { .file =
                                                 u"DUI/Data/KOWCVoitingSystem/DLG_VotingSystemParticipationState.ddf",
        .dialog = u"dialog_ParticipationDlg",
        .controls = controls,
        .hidden = true };
    return layout;
}

REGISTER_DIALOG(CFVotingSystemParticipationDlg, CFVotingSystemParticipationDlg::kId);

void CFVotingSystemParticipationDlg::OnCreate()
{
    // The measures have to be taken before Refresh, which resizes the gauges and moves the digits.
    // Read later, they would give what was last drawn instead of the layout's own places.
    fullHeight = gauges[0]->GetHeight();
    bottom = gauges[0]->GetY() + fullHeight;
    for (int32_t row = 0; row < kNations; row++)
        firstX[size_t(row)] = digits[size_t(row * kDigits)]->GetX();
    notice->SetText(TextMgrText(6888).Get());
    ShowRewards();
    Refresh();
}

void CFVotingSystemParticipationDlg::ShowRewards()
{
    for (int32_t step = 0; step < kSteps; step++)
    {
        // Steps count from 1 in the key, and nation 0 serves for all because the rewards do not
        // differ.
        const VoteReward* const reward =
            Votes().GetReward(cltVoteManager::MakeVoteRewardKey(0, step + 1)); // the same for all
        const cltItemInfo* const info = reward ? FindItemInfo({ reward->item }) : nullptr;
        steps[size_t(step)]->SetVisible(!info);
        // A step without a known reward item leaves its icon and name as they are.
        if (!info)
            continue;
        cltItem item;
        item.SetNew(reward->item);
        item.grade = uint8_t(reward->grade);
        // Clamped before the narrowing to 16 bits, so a count of 0 becomes 1 and a huge one
        // becomes kMaxCount.
        item.count = int16_t(std::clamp(reward->count, 1, cltItem::kMaxCount));
        SetItemInfoToListView(icons[size_t(step)], &item);
        items[size_t(step)]->SetText(info->GetName());
    }
}

namespace
{
    struct NationProgress
    {
        // The text is the id of the nation's caption, taken from its rewards; it stays 0 if the
        // nation has none.
        int32_t percent = 0, nation = 0, text = 0;
    };

    // Each of the four steps is a quarter of the whole way.
    NationProgress MeasureNation(int32_t nation)
    {
        constexpr int32_t quarter = 25;
        // before is the number of votes at which the last completed step ended.
        int64_t all = 0, before = 0;
        // Adds up the nation's votes over all candidates; a negative number counts as 0.
        for (const auto& [id, candidate] : Votes().GetCandidates())
            all = SumWithin(all, std::max<int64_t>(candidate.votes[size_t(nation)], 0));
        NationProgress progress{ .nation = nation };
        for (int32_t step = 1; step <= VoteReward::kSteps; step++)
        {
            const VoteReward* const reward = Votes().GetReward(cltVoteManager::MakeVoteRewardKey(nation, step));
            // The first step without a reward ends the count, and the nation keeps the percentage
            // reached so far.
            if (!reward)
                break;
            progress.text = reward->text;
            if (all < reward->votes)
            {
                // With steps at 100 and 300 votes and 200 cast, the first step gives 25 and the
                // second 25 * 100 / 200 = 12.5, cut to 12, so 37 in all. The divisor cannot be 0:
                // the votes have reached before but not reward->votes.
                progress.percent += int32_t(quarter * double(all - before) / double(reward->votes - before));
                break;
            }
            progress.percent += quarter;
            before = reward->votes;
        }
        return progress;
    }
}

void CFVotingSystemParticipationDlg::Refresh()
{
    std::array<NationProgress, size_t(kNations)> all;
    for (int32_t nation = 0; nation < kNations; nation++)
        all[size_t(nation)] = MeasureNation(nation);
    // The nation furthest ahead comes first; with equal percentages the higher nation number does.
    // Rows therefore show places in the ranking, not fixed nations.
    std::ranges::sort(
        all, std::greater(), [](const NationProgress& each) { return std::pair(each.percent, each.nation); });
    for (int32_t row = 0; row < kNations; row++)
    {
        const size_t at = size_t(row);
        // Multiplied before dividing, so the whole numbers keep their precision: 37 percent of a
        // height of 200 is 74.
        const int32_t height = all[at].percent * fullHeight / 100;
        gauges[at]->SetVisible(all[at].percent > 0);
        // The lower edge stays put and the top moves, so the gauge grows upwards.
        gauges[at]->SetLocationAndSize(gauges[at]->GetX(), bottom - height, gauges[at]->GetWidth(), height);
        // The caption is set again each time, as another nation may have moved into this row.
        nations[at]->SetText(InterfaceText(all[at].text).Get());
        ShowPercent(row, all[at].percent);
    }
}

// Pictures of digits stand behind each other, and a percent sign ends them. A leading zero keeps its place, left of the
// gauge, but the first digit of a full hundred has its own.
void CFVotingSystemParticipationDlg::ShowPercent(int32_t row, int32_t percent)
{
    constexpr int32_t glyph = 32, perRow = 4, sign = 10, step = 11, narrow = 17, signStep = 13, start = -27;
    // Where leading zeros are put, measured from the gauge's background, so that a shorter number
    // starts from there.
    const int32_t hidden = backs[size_t(row)]->GetX() + start;
    // 37 becomes 0, 3, 7 and 10, the last being the picture of the percent sign.
    const int32_t glyphs[kDigits] = { percent / 100, percent / 10 % 10, percent % 10, sign };
    int32_t x = 0;
    for (int32_t place = 0; place < kDigits; place++)
    {
        CDUIImageStatic& digit = *digits[size_t(row * kDigits + place)];
        // The units are never a leading zero, so 0 percent still shows one digit and the sign.
        const bool isLeadingZero = place < 2 && percent < (place ? 10 : 100);
        // The sheet has four pictures to a row, each 32 square: the sign, number 10, is in column
        // 2 of row 2, at 64, 64.
        const int32_t left = glyphs[place] % perRow * glyph, top = glyphs[place] / perRow * glyph;
        digit.SetVisible(!isLeadingZero);
        // Each place builds on the x of the one before, so hidden zeros must be placed too. For 37
        // the digits stand at hidden + 11 and + 22, the sign at + 35; for 7 the digit is at hidden
        // + 17 and the sign at + 30. For 100 they run from firstX + 5 through + 16 and + 27 to +
        // 40.
        if (isLeadingZero)
            x = hidden;
        else
            x = place == 0 ? firstX[size_t(row)] + 5
                           : x + (place == 3                      ? signStep
                                     : place == 2 && percent < 10 ? narrow
                                                                  : step);
        digit.SetLocation(x, digit.GetY());
        digit.SetTextureRect({ left, top, left + glyph, top + glyph });
    }
}

// --- The window ------------------------------------------------------------------------------------------------------

const DialogLayout& CFKOWCVotingSystemBaseDlg::Layout() const
{
    using D = CFKOWCVotingSystemBaseDlg;
    // The order must match that of pages in OnCreate, since SelectTab uses one index for both.
    static constexpr const char16_t* tabNames[] = { u"prologue", u"vote", u"participationstate" };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(17907, u"imagestatic_baseback", kNoMouse),
        Unnamed<CDUIImageStatic>(17908, u"imagestatic_menuback", kNoMouse),
        Unnamed<CDUIImageStatic>(17909, u"imagestatic_logo", kNoMouse),
        Unnamed<CDUIStatic>(17903, u"statictext_MainTitle", kLineCentre),
        Unnamed<CDUIStatic>(17904, u"statictext_ticket", kLineCentre),
        Bind<&D::tickets>(17905, u"statictext_ticketnum", kLineCentre),
        Bind<&D::icon>(17906, u"listview_icon"),
        Bind<&D::place>(17910, u"imagestatic_pos", kNoMouse),
        Bind<&D::tabs>(17911, u"button_%s", Each{ tabNames }, kLineCentre, Click<&D::SelectTab>),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/KOWCVoitingSystem/DLG_KOWCVotingSystemBase.ddf",
        .dialog = u"dialog_KOWCVotingSystemBaseDlg",
        .controls = controls,
        .hidden = true,
        .away = Away::BeforeEntry };
    return layout;
}
REGISTER_DIALOG(CFKOWCVotingSystemBaseDlg, CFKOWCVotingSystemBaseDlg::kId);

void CFKOWCVotingSystemBaseDlg::OnCreate()
{
    // Kept as its own type besides its entry in pages, because ShowPage is not part of
    // CDialogInterface.
    candidates = CreateChild<CFVotingSystemVoteDlg>();
    pages = { CreateChild<CFVotingSystemPrologueDlg>(), candidates, CreateChild<CFVotingSystemParticipationDlg>() };
    // The control place is only a marker; all three pages lie on the same spot.
    for (CDialogInterface* const page : pages)
        page->SetPosition(place->GetX(), place->GetY());
    // Without a picture in the event's data the background from the layout remains.
    if (!Votes().GetBuffReward().picture.empty())
        SetBackgroundTexture(Votes().GetBuffReward().picture.c_str());
    // Needs the pages and candidates to exist, so it comes after they are created.
    SelectTab(0);
    // An unknown ticket kind leaves the icon unset, while the count below is still shown.
    if (const int32_t ticket = FindTicket(); FindItemInfo({ ticket }))
        SetItemKindInfoToListView(icon, { ticket }, cltItem::kPlainGrade, 0);
    ShowTicketCount();
}

// Opens on the first tab each time, whichever was seen last.
void CFKOWCVotingSystemBaseDlg::Show()
{
    SetVisible(true);
    SelectTab(0);
}

void CFKOWCVotingSystemBaseDlg::SelectTab(int32_t tab)
{
    SelectButton(tabs, tab);
    for (int32_t page = 0; page < kTabs; page++)
        pages[size_t(page)]->SetVisible(page == tab);
    // Runs for each change of tab, whichever one is chosen: this is when the candidates are sorted
    // by their latest votes.
    candidates->ShowPage();
}

void CFKOWCVotingSystemBaseDlg::ShowTicketCount() { tickets->SetText(Format(u"X%d", CountCarried(FindTicket()))); }

void CFKOWCVotingSystemBaseDlg::OnVoteResult()
{
    // Refresh and not ShowPage: a new order here could put another candidate under the player's
    // next click.
    candidates->Refresh();
    // The page of the nations' progress; its Refresh also sorts the rows anew.
    pages[2]->Refresh();
    // Counted again from the bag, as a vote may have cost tickets.
    ShowTicketCount();
}
