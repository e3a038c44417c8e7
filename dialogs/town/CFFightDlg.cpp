// The arena: the way into the guilds' training centre, and its ranking.
#include "base/NamedText.h"
#include "core/WindowIds.h"
#include "dialogs/town/CFStrTabDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/community/GuildMessages.h"
#include "game/community/NGuildManager_Client.h"
#include "game/event/cltGMEventClient.h"
#include "game/event/cltTrainingCenterRank.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIListBox.h"
#include "ui/CDUIStatic.h"
#include "ui/ListColumns.h"
#include "ui/ListRefill.h"

namespace
{
    // Page of the first tab. It keeps no state of its own: its one button runs GoIn, which reads
    // everything anew at each click.
    class CFFightUserDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 951 };
        const DialogLayout& Layout() const override;

    private:
        void GoIn();
    };

    // Page of the second tab. OnCreate only asks the server for the ranking; Action fills the list
    // from whatever the client's training rank store holds when it runs, so this class needs no
    // handler for the reply.
    class CFFightRankDlg : public CFStrTabDlg
    {
    public:
        static constexpr WindowId kId{ 950 };
        const DialogLayout& Layout() const override;
        void Action() override;

    private:
        void OnCreate() override;

        CDUIListBox* ranking;
        CDUIStatic* ownRank;
    };

    class CFFightDlg : public CFStrBaseDlg
    {
        const Facility& GetFacility() const override
        {
            static constexpr Facility::Tab tabs[] = { { 295, 90, MakePage<CFFightUserDlg> },
                { 358, 70, MakePage<CFFightRankDlg> } };
            static constexpr Facility arena = { .kind = STRUCTURE_FIGHT,
                .title = 511,
                .greeting = StructureText(190),
                .tabs = tabs,
                .chiefFee = Facility::kAmount };
            return arena;
        }
    };
    REGISTER_DIALOG(CFFightDlg, kFightWindow);
}

const DialogLayout& CFFightUserDlg::Layout() const
{
    using D = CFFightUserDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14802, u"imagestatic_explainbg", kNoMouse),
        Unnamed<CDUIImageStatic>(14610, u"imagestatic_line", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Unnamed<CDUIButton>(14803, u"button_warp", Click<&D::GoIn>),
        Unnamed<CDUIColorStatic>(14804, u"colorstatic_notice", StructureText(189)),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Structure/Fight/DLG_FightUserDlg.ddf", .dialog = u"dialog_Fightuser", .controls = controls
    };
    return layout;
}

// The checks go from the outside in: the server, the guild, then the member's record. A running
// training can be joined by a member of whatever rank; if none runs, a deputy or higher is asked
// whether to open one, and lower ranks are told that it is closed.
void CFFightUserDlg::GoIn()
{
    constexpr int32_t kOtherServer = 2962, kNoGuild = 2955, kClosed = 2948, kOpenTitle = 295, kOpenQuestion = 5296;
    const GuildMember* const member = pclClient->GetGuildManager().GetMyMemberInfo();
    const auto refuse = [](int32_t text)
    {
        pclClient->QueueEffectSound(3);
        Tell(NotifyText(text));
    };
    if (pclClient->HasServerAttribute(kServerSeveralServers))
        return refuse(kOtherServer);
    if (!FindOwnGuild())
        return refuse(kNoGuild);
    // The rank is read from this record further down, so without it the click does nothing.
    if (!member)
        return;
    // Tested before the rank, so that a deputy joins a running training and is not asked to open
    // another.
    if (pclClient->GetGMEvents().IsTrainingRunning())
        Send(GAMEMSG_REQUEST_JOINTRAININGCENTER);
    else if (member->rank >= kGuildDeputy)
        Ask(InterfaceText(kOpenTitle), InterfaceText(kOpenQuestion), [] { Send(GAMEMSG_REQUEST_OPENTRAININGCENTER); });
    else
        refuse(kClosed);
}

const DialogLayout& CFFightRankDlg::Layout() const
{
    using D = CFFightRankDlg;
    static constexpr ListColumn columns[] = { { 71, kLineCentre, texts::Number }, { 186, kLineLeft, texts::Guild },
        { 90, kLineRight, InterfaceText(560) } };
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14608, u"imagestatic_title", kNoMouse),
        Unnamed<CDUIImageStatic>(14805, u"imagestatic_listBack", kNoMouse),
        Unnamed<CDUIImageStatic>(14610, u"imagestatic_line", kNoMouse),
        Unnamed<CDUIStatic>(14606, u"statictext_title"),
        Bind<&D::ranking>(14807, u"listbox_fightrank", Columns(columns), kBar350),
        Bind<&D::ownRank>(14806, u"statictext_myrankinfo"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Structure/Fight/DLG_FightRankDlg.ddf",
        .dialog = u"dialog_FightRank",
        .controls = controls,
        .sheet = kNewSheet };
    return layout;
}

void CFFightRankDlg::OnCreate()
{
    ranking->ShowHeader(true);
    ranking->SetTextColor(kListColor);
    Send(GAMEMSG_REQUEST_TRAININGCENTERRANKINFO);
}

void CFFightRankDlg::Action()
{
    constexpr int32_t kNoName = 5300, kPoints = 150;
    constexpr Color kOwn = 0xFFFE6A00;
    const cltCharClient* const own = FindOwnChar();
    // Without an own character the old list stays as it was.
    if (!own)
        return;
    const TrainingCenterRanks& ranks = pclClient->GetTrainingRank().GetRanks();
    const NGuildUnit* const guild = FindOwnGuild();
    // own[0] is the guild's place and own[1] its points: 3 and 1200 for a guild Wolves give
    // "3.Wolves : 1200". With a place of 0, or without a guild, the line is empty.
    ownRank->SetText(
        guild && ranks.own[0] > 0 ? Format(u"%d.%s : %d", ranks.own[0], guild->GetName(), ranks.own[1]) : u"");
    const ListRefill refill(*ranking);
    bool isFirst = true;
    for (int32_t place = 0; const TrainingCenterRanks::Row& rank : ranks.rows)
    {
        // Counted before empty rows are skipped, so a place always matches the position in the
        // data: ids 7, 0 and 9 are listed as places 1 and 3.
        place++;
        const auto [id, points] = rank.values;
        if (id < 1)
            continue;
        // A guild can come without a name; a fixed text then stands in for it.
        const std::u16string name(rank.name.empty() ? InterfaceText(kNoName).Get() : std::u16string_view(rank.name));
        CDUIListBoxItem row;
        row.SetColumnTextAndValue(0, Format(u"%d", place), id);
        // A game master sees the id as well, for example "(42)Wolves".
        row.SetColumnText(1, pclClient->IsGameMaster() ? Format(u"(%d)%s", id, name) : name);
        row.SetColumnText(2, GroupedNumber(points, GlobalText(kPoints).Get()));
        const bool isOwn = guild && guild->GetId().value == id;
        if (isOwn)
            row.SetColor(kOwn);
        // The own row and the first listed row get the same column kind; the colour is for the own
        // row alone.
        for (const int32_t column : { 0, 1, 2 })
            row.SetColumnKind(column, isOwn || isFirst);
        // Reached only after a row has passed the id test, so the mark goes to the first guild
        // listed, even if its place is not 1.
        isFirst = false;
        ranking->AddItem(row);
    }
}
