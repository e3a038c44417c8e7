// The windows beside the creature that guilds feed.
#include "core/Format.h"
#include "dialogs/community/CFGCPShowHelpDlg.h"
#include "dialogs/community/CFGCPShowRankDlg.h"
#include "dialogs/community/CFGuildCumulativePointBaseDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/common/LocalSettingsFile.h"
#include "game/common/Texts.h"
#include "net/GameRequest.h"
#include "present/cltScreenEffect.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ItemFillers.h"
#include "ui/UiHost.h"

#include <algorithm>
#include <cstdlib>

// --- Feeding it ------------------------------------------------------------------------------------------------------

const DialogLayout& CFGuildCumulativePointBaseDlg::Layout() const
{
    using D = CFGuildCumulativePointBaseDlg;
    // From(1) starts the numbers in the names at 1 while foods itself counts from 0, so foods[0]
    // is button_givefood1. The foods take controls 6 and 7, as the title follows at 8.
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(2, u"imagestatic_bg", kNoMouse),
        Unnamed<CDUIImageStatic>(3, u"imagestatic_bg2", kNoMouse),
        Unnamed<CDUIButton>(4, u"button_showrank", Tip{ ToolTipText(506) }, Click<&D::ToggleRank>),
        Unnamed<CDUIButton>(5, u"button_help", Tip{ ToolTipText(507) }, Click<&D::ToggleHelp>),
        Bind<&D::foods>(6, u"button_givefood%d", From(1), Click<&D::Feed>),
        Unnamed<CDUIStatic>(8, u"statictext_title"),
    };
    static constexpr DialogLayout layout = { .file = u"LANG/%s/DUI/Data/ValentineEvent/DLG_Balloon.ddf",
        .dialog = u"dialog_leftballoon",
        .controls = controls,
        .place = SC_CENTER_CENTER,
        .actionMs = kOnDemand,
        .whole = true,
        .until = Moment::Elsewhere };
    return layout;
}
REGISTER_DIALOG(CFGuildCumulativePointBaseDlg, CFGuildCumulativePointBaseDlg::kId);

void CFGuildCumulativePointBaseDlg::OnCreate()
{
    constexpr const char16_t* models[] = { u"NGimg/EVT_2015Valentine/pink_valen_acong_01.nif",
        u"NGimg/EVT_2015Valentine/pink_valen_acong_02.nif" };
    constexpr int32_t left = 282, top = 71;
    SetBackgroundTexture(u"dui/image/slot_bg.tga");
    SetBackgroundTextureRect(0, 0, 256, 128);
    reactions.SetOwner(this);
    // Model 0 is the reaction to a gain and model 1 the one to a loss, as OnAddPoint chooses them.
    // One that fails to load is not placed, and the window works on without it.
    for (int32_t i = 0; i < std::ssize(models); i++)
        if (reactions.LoadModel(i, models[i], 2))
            reactions.PlaceModel(i, left, top);

    // Who comes for the first time is told how.
    const cltCharClient* const self = FindOwnChar();
    // The key carries the character's name, so each character of this player sees the help once.
    // Without an own character the key is just "_showgcphelp".
    const std::u16string key = Format(u"%s_showgcphelp", self ? self->GetName() : u"");
    // -1 is the answer for a key that was never written. Writing 1 and saving makes the next visit
    // skip the help.
    if (LocalSettingsFile& settings = GetLocalSettings(); settings.GetInt(key.c_str(), -1) == -1)
    {
        settings.SetInt(key.c_str(), 1);
        settings.Save();
        ToggleHelp();
    }
}

// Gives each food button the tooltip of its item, with the count from the seed, and then shows the
// window. The seed needs at least as many foods as there are buttons. A button whose tooltip
// cannot be made keeps the one it had.
void CFGuildCumulativePointBaseDlg::OnSeedInfo(const GuildPointsSeed& seed)
{
    for (size_t i = 0; i < foods.size(); i++)
    {
        cltItem food;
        food.SetNew(seed.foods[i].unique);
        ClampToTenThousand(food, seed.foods[i].count);
        if (ItemToolTip toolTip; MakeItemToolTip(toolTip, food))
            foods[i]->SetItemToolTip(toolTip);
    }
    SetVisible(true);
}

// True: he has been told that it takes a guild.
static bool IsWithoutGuild()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // A missing own person counts as having no guild and brings the same notice.
    if (self && self->HasGuild())
        return false;
    CDialogInterface::Tell(NotifyText(3358), kLineWhite);
    return true;
}

void CFGuildCumulativePointBaseDlg::Feed(int32_t food)
{
    constexpr uint32_t pause = 500;
    HideHelp();
    const uint32_t now = pclClient->GetClock();
    // Clicks less than 500 ms after the last accepted one are dropped: after one at 10000, a click
    // at 10300 is ignored and one at 10500 passes. A value of 0 means that nothing was fed yet.
    // The unsigned subtraction stays right when the clock wraps around.
    if (fed && now - fed < pause)
        return;
    // Set before the guild is checked, so the pause also spaces out the notice for those without
    // one.
    fed = now;
    if (!IsWithoutGuild())
        Send(GAMEMSG_REQUEST_GCP_ADDPOINT, GuildPointsFeed{ .food = food });
}

// Shows the creature's reaction first and holds the message back until it is over. The news waits
// in gain, and after 5000 ms Action tells it.
void CFGuildCumulativePointBaseDlg::OnAddPoint(const GuildPointsGain& news)
{
    constexpr int32_t reactionLasts = 5000;
    // A gain still waiting is told now, since the next line overwrites it. This also hides its
    // model before the new one is shown.
    TellGain();
    gain = news;
    // The comparison serves as the index: false is model 0, true is model 1.
    reactions.ShowModel(news.change < 0);
    SetAction(true, reactionLasts);
}

void CFGuildCumulativePointBaseDlg::Action()
{
    TellGain();
    // Switches the timer off again, so one gain leads to one call.
    SetAction(false);
}

// Tells the waiting gain, if there is one, and empties it. OnAddPoint, Action and OnDestroy all
// come here, and whichever is first tells it, so no gain is told twice.
void CFGuildCumulativePointBaseDlg::TellGain()
{
    if (!gain)
        return;
    // The choice of text carries the sign, so the number goes in without it: a change of -30 gives
    // text 3357 with 30. A change of 0 uses 3356.
    const std::u16string text =
        NotifyText(gain->change < 0 ? 3357 : 3356).WithValues(std::abs(gain->change), gain->value);
    reactions.HideAll();
    gain.reset();
    Tell(text.c_str(), kLineWhite);
    pclClient->AddChatMessage(texts::Notice.Get(), text.c_str(), -1);
}

void CFGuildCumulativePointBaseDlg::OnDestroy()
{
    // Closing the window during a reaction would otherwise lose the message.
    TellGain();
    pclClient->GetScreenEffect().EndTalkIn(kId);
}

// Hides the ranks if they are open, or else asks for them; the window itself appears in ShowRank.
// Even a player without a guild has the help closed by this click.
void CFGuildCumulativePointBaseDlg::ToggleRank()
{
    constexpr uint32_t pause = 1000;
    HideHelp();
    const uint32_t now = pclClient->GetClock();
    if (IsWithoutGuild())
        return;
    if (rank && rank->IsVisible())
        return rank->Hide();
    // The pause of 1000 ms limits requests alone. Hiding returns earlier and is not slowed down.
    if (askedForRanks && now - askedForRanks < pause)
        return;
    askedForRanks = now;
    Send(GAMEMSG_REQUEST_GCP_GETLIST, int32_t(0));
}

void CFGuildCumulativePointBaseDlg::ShowRank(const GuildPointsRanks& ranks)
{
    // The child is made at the first answer and used again for later ones. ToggleHelp does the
    // same with the help.
    if (!rank)
        rank = CreateChild<CFGCPShowRankDlg>();
    rank->SetRanks(ranks);
    rank->SetVisible(true);
}

void CFGuildCumulativePointBaseDlg::ToggleHelp()
{
    if (!help)
        help = CreateChild<CFGCPShowHelpDlg>();
    help->SetVisible(!help->IsVisible());
}

void CFGuildCumulativePointBaseDlg::HideHelp()
{
    if (help)
        help->Hide();
}

// --- The ranks -------------------------------------------------------------------------------------------------------

const DialogLayout& CFGCPShowRankDlg::Layout() const
{
    using D = CFGCPShowRankDlg;
    // Three guilds are listed: the names take controls 2 to 4 and the points 5 to 7. names[i] and
    // points[i] belong to the same guild.
    static constexpr ControlBinding controls[] = {
        Bind<&D::names>(2, u"statictext_guildname%d", From(1)),
        Bind<&D::points>(5, u"statictext_guildpoint%d", From(1)),
        Bind<&D::ownName>(8, u"statictext_myguildname"),
        Bind<&D::ownPoints>(9, u"statictext_myguildpoint"),
        Bind<&D::count>(10, u"statictext_count"),
        Unnamed<CDUIStatic>(11, u"statictext_title"),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ValentineEvent/DLG_GCPShowRank.ddf",
        .dialog = u"dialog_gcpshowrank",
        .controls = controls,
        .hidden = true,
        .whole = true };
    return layout;
}

// A picture of the feeding window, beside which the others stand; null: it has none.
static const CDUIControl* FindPicture(const char16_t* name)
{
    const CDUIDialog* const feeding = pclClient->GetDialog(CFGuildCumulativePointBaseDlg::kId);
    const CDUIControl* const picture = feeding ? feeding->FindControlByName(name) : nullptr;
    // A picture without height counts as missing, because nothing can be placed below it.
    return picture && picture->GetHeight() > 0 ? picture : nullptr;
}

void CFGCPShowRankDlg::OnCreate()
{
    constexpr int32_t overlap = 20, left = 292, top = 110;
    const Size screen = ui::ScreenSize();
    if (const CDUIControl* const beside = FindPicture(u"imagestatic_bg2"))
        SetPosition(beside->GetX() + beside->GetWidth() - width, beside->GetY() + beside->GetHeight() - overlap);
    else
        SetPosition(
            (screen.width - width) / 2 - GetParent()->GetX(), (screen.height - height) * 3 / 4 - GetParent()->GetY());
    stages.SetOwner(this);
    for (int32_t i = 0; i < kStages; i++)
        if (stages.LoadModel(i, Format(u"NGimg/EVT_2015Valentine/blue_valen_scale_%02d.nif", i).c_str(), 2.8f))
            stages.PlaceModel(i, left, top);
}

void CFGCPShowRankDlg::SetRanks(const GuildPointsRanks& ranks)
{
    const auto show = [](const GuildPointsRank& guild, CDUIStatic& name, CDUIStatic& score)
    {
        // A row that is not valid shows a dash for both name and points.
        name.SetText(guild.valid >= 1 ? std::u16string(guild.name) : std::u16string(u"-"));
        score.SetText(guild.valid >= 1 ? Format(u"%d", guild.points) : std::u16string(u"-"));
    };
    for (size_t i = 0; i < names.size(); i++)
        show(ranks.ranks[i], *names[i], *points[i]);
    show(ranks.ranks[kFirst], *ownName, *ownPoints);
    count->SetText(Format(u"%d", ranks.count));
    // The stage shown before has to go first, or two would stand on top of each other. A stage
    // outside the range takes the nearest model, so -1 shows model 0.
    stages.HideAll();
    stages.ShowModel(std::clamp(ranks.stage, 0, kStages - 1));
}

// --- The help --------------------------------------------------------------------------------------------------------

const DialogLayout& CFGCPShowHelpDlg::Layout() const
{
    using D = CFGCPShowHelpDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIStatic>(2, u"statictext_title"),
        Unnamed<CDUIStatic>(3, u"statictext_explain"),
        On<&D::Hide>(kCloseButton),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/ValentineEvent/DLG_GCPShowHelp.ddf",
        .dialog = u"dialog_gcpshowhelp",
        .controls = controls,
        .hidden = true,
        .whole = true };
    return layout;
}

void CFGCPShowHelpDlg::OnCreate()
{
    constexpr int32_t overlap = 23;
    // Left edges line up here, with an overlap of 23. Without the picture the help stays where its
    // layout put it.
    if (const CDUIControl* const above = FindPicture(u"imagestatic_bg"))
        SetPosition(above->GetX(), above->GetY() + above->GetHeight() - overlap);
}
