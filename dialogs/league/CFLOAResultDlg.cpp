/*
 * Shows the outcome of a league match and lets the two players talk afterwards. SetBattleResult
 * works out which player belongs on the left and has ShowPlayer fill each side; that also notes
 * the other one as opponent, to whom all typed lines go. Talk therefore needs the result to be set
 * first. Leave says goodbye, tells the server, closes the window and opens a fresh lobby.
 */
#include "dialogs/league/CFLOAResultDlg.h"

#include "dialogs/community/ChatChannels.h"
#include "dialogs/community/cltChatManager.h"
#include "dialogs/league/CFLOAMainBGDlg.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "game/common/Language.h"
#include "game/league/cltDAVClient.h"
#include "net/GameRequest.h"
#include "present/cltWordFilter.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIIMEEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"
#include "ui/ChatMessage.h"
#include "ui/ControlFillers.h"

const DialogLayout& CFLOAResultDlg::Layout() const
{
    using D = CFLOAResultDlg;
    // labels, facts, the texts from 6413 on and the values in ShowPlayer share one order; a change
    // to one has to be made in all.
    static constexpr const char16_t *sides[] = { u"my", u"you" },
                                    *labels[] = { u"phydamage", u"magicdamage", u"recover", u"syncope", u"usemagic",
                                        u"move" },
                                    *facts[] = { u"phydmgsum", u"magicdmgsum", u"recoversum", u"syncopecount",
                                        u"usemagiccount", u"movecount" };
    static constexpr ControlBinding controls[] = {
        Bind<&D::portraits>(16749, u"imagestatic_%splayerportrait", Each{ sides }, kNoMouse),
        Bind<&D::chat>(16751, u"imeedit_chat"),
        Bind<&D::input>(16752, u"imeedit_chatinput", Enter<&D::SayTyped>),
        Unnamed<CDUIButton>(16753, u"button_exit", InterfaceText(2914), Click<&D::Leave>),
        Bind<&D::ratings>(16754, u"colorstatic_%srating", Each{ sides }, kLineCentre),
        Bind<&D::points>(16756, u"colorstatic_lp"),
        Bind<&D::record>(16757, u"colorstatic_winlose", kLineCentre),
        Bind<&D::names>(16758, u"statictext_%scharname", Each{ sides }, kLineCentre),
        Bind<&D::ownLabels>(16760, u"statictext_my%s", Each{ labels }),
        Bind<&D::ownFacts>(16766, u"statictext_my%s", Each{ facts }, kLineRight),
        Bind<&D::otherLabels>(16772, u"statictext_you%s", Each{ labels }),
        Bind<&D::otherFacts>(16778, u"statictext_you%s", Each{ facts }, kLineRight),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/DAVDlg/DLG_DAVResult.ddf",
        .dialog = u"dialog_DAVResult",
        .controls = controls,
        .until = Moment::Fight,
        .beside = Beside::Nobody };
    return layout;
}
REGISTER_DIALOG(CFLOAResultDlg, CFLOAResultDlg::kId);

void CFLOAResultDlg::OnCreate()
{
    constexpr int32_t firstLabel = 6413, longestLine = 98;
    for (size_t i = 0; i < kFacts; i++)
        for (CDUIStatic* const label : { ownLabels[i], otherLabels[i] })
            label->SetText(InterfaceText(firstLabel + int32_t(i)).Get());
    chat->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    input->SetMaxLength(longestLine);
    input->SetIndicator(true);
    SetBackgroundTexture(LanguagePath(u"DUI\\image\\dav_background_02_888x661.tga").c_str());
    CentreOnScreen();
    RequestFocus(input);
}

// Frees the league state without a farewell or a message to the server; those are left to Leave.
void CFLOAResultDlg::CloseResult()
{
    CloseDialog();
    pclClient->GetDAV().SetFree();
}

// --- Result ----------------------------------------------------------------------------------------------------------

// Who watched sees the second player on the right.
void CFLOAResultDlg::SetBattleResult(const DAVResult& result)
{
    constexpr int16_t wonSound = 4779;
    constexpr float scale = 3;
    constexpr Point places[] = { { 370, 193 }, { 722, 193 } };
    const cltPersonInfoChild* const self = FindOwnPerson();
    // A name is enough to tell the players apart unless both have the same one; then the person's
    // id decides.
    const bool areNamesakes = result.names[0] == std::u16string_view(result.names[1]); // from two servers
    stamp.SetOwner(this);
    stamp.LoadModel(0, u"NGImg\\DAV_RESULT_WIN_STAMP.nif", scale);
    for (int32_t player = 0; player < 2; player++)
    {
        const bool isHe = self && result.names[player] == self->GetName() &&
                          (!areNamesakes || result.persons[player] == self->GetPersonId().value);
        // firstIsOwn puts the first player on the left even if neither is the player himself.
        const bool isOwn = isHe || (result.firstIsOwn == 1 && player == 0);
        ShowPlayer(result, player, isOwn);
        // There is one stamp, moved to the winner's side. If nobody won, it is not shown and no
        // sound is played.
        if (!result.isWon[player])
            continue;
        const Point place = places[isOwn ? 0 : 1];
        stamp.HideModel(0);
        stamp.PlaceModel(0, place.x, place.y);
        stamp.ShowModel(0);
        pclClient->QueueEffectSound(wonSound);
    }
}

static std::u16string ChangeText(int64_t change)
{
    // The sign lies in the choice of text, so the number is always passed as positive: from 1500
    // to 1480 the change is -20, shown by text 6438 with 20.
    return change >= 0 ? InterfaceText(6437).WithValues(change) : InterfaceText(6438).WithValues(-change);
}

void CFLOAResultDlg::ShowPlayer(const DAVResult& result, int32_t player, bool isOwn)
{
    const size_t side = isOwn ? 0 : 1;
    const int64_t values[kFacts] = { result.damage[player], result.magicDamage[player], result.recovery[player],
        result.fainted[player], result.magics[player], result.moves[player] };
    for (size_t i = 0; i < kFacts; i++)
        (isOwn ? ownFacts : otherFacts)[i]->SetText(Format(u"%d", values[i]));
    names[side]->SetText(result.names[player]);
    ratings[side]->SetText(InterfaceText(6422).WithValues(result.ratingAfter[player]) +
                           ChangeText(int64_t(result.ratingAfter[player]) - result.ratingBefore[player]));
    SetHeroPortraitLarge(portraits[side], result.heroes[player]);
    if (!isOwn)
    {
        // Kept for SendToOpponent. The points and the record below exist only for the left side,
        // hence the early return.
        opponent = result.persons[player];
        return;
    }
    points->SetText(InterfaceText(6461).WithValues(int64_t(result.pointsAfter[player])) +
                    InterfaceText(6437).WithValues(int64_t(result.pointsAfter[player]) - result.pointsBefore[player]));
    record->SetText(InterfaceText(6421).WithValues(result.wins[player], result.losses[player]));
}

// --- Talk ------------------------------------------------------------------------------------------------------------

void CFLOAResultDlg::SendToOpponent(const std::u16string& text) const
{
    pclClient->GetChatManager().SendChat(kChatLeagueOfAll, text.c_str(), 0, opponent, false, true);
}

void CFLOAResultDlg::SayTyped()
{
    // Turns characters still being composed in the input method into text; without it GetText
    // could miss the end of the line.
    input->CommitComposition();
    if (*input->GetText())
        SendToOpponent(input->GetText());
    input->ClearText();
}

void CFLOAResultDlg::AddChatLine(
    const char16_t* speaker, int32_t charId, const char16_t* text, int32_t, int32_t, int32_t serverId, int32_t)
{
    constexpr int32_t lineKind = 600;
    constexpr size_t longest = 128;
    // A line that does not fit with its terminator is dropped whole, not cut: 127 characters pass,
    // 128 do not.
    if (!text || std::u16string_view(text).size() >= longest)
        return;
    char16_t said[longest];
    CopyText(said, std::size(said), text);
    cltWordFilter().IsTextAllowed(said);
    const std::u16string name = speaker ? speaker : u"";
    const std::u16string server = ServerNameOf(serverId);
    // Starts at 0 and spans the speaker's part of the line. A name of 5 gives 6 without a server
    // name, and 5 + 4 + 3 = 12 with one of 4. Without a charId the link is not passed on.
    const EditLink link{ charId != 0, 0, int32_t(name.size() + (server.empty() ? 1 : server.size() + 3)), charId };
    chat->AppendChatMessage(
        { .speaker = name, .text = said, .serverId = serverId, .kind = lineKind }, charId ? &link : nullptr);
}

void CFLOAResultDlg::Leave()
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    const std::u16string farewell = self ? InterfaceText(995).WithValues(self->GetName()) : std::u16string();
    // Without the player's own person there is no farewell, and the window stays open.
    if (farewell.empty())
        return;
    SendToOpponent(farewell);
    Send(GAMEMSG_REQUEST_DAV_EXIT_RESULTDLG, uint8_t(0));
    // From here on nothing uses this dialog's members, as it has been closed.
    CloseResult();
    // Closed first so that the lobby is created anew and its OnCreate reads the points after the
    // match; an open one would still show the old number.
    pclClient->CloseDialog(CFLOAMainBGDlg::kId);
    pclClient->GetOrOpenDialog<CFLOAMainBGDlg>();
}
