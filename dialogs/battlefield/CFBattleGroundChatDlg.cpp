/*
 * Turns news of the battleground into coloured lines of a read-only box. AddRecord chooses the
 * text and the colour by the kind of news, fills in names, team or scores, and appends the result.
 * OnCreate sets the box up for several lines and limits how many it holds.
 */
#include "dialogs/battlefield/CFBattleGroundChatDlg.h"

#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "net/records/BattleGround.h"
#include "ui/CDUIEditBox.h"
#include "ui/CDUIImageStatic.h"
#include "ui/ChatMessage.h"

const DialogLayout& CFBattleGroundChatDlg::Layout() const
{
    using D = CFBattleGroundChatDlg;
    static constexpr ControlBinding controls[] = {
        Unnamed<CDUIImageStatic>(14671, u"imagestatic_bgchatandbuffbg", kNoMouse),
        Bind<&D::lines>(14670, u"chatedit_bgchatandbuff"),
    };
    static constexpr DialogLayout layout = { .file = u"DUI/Data/BattleGround/DLG_BattleGroundChat.ddf",
        .dialog = u"dialog_BGChat",
        .controls = controls,
        .hidden = true,
        .sheet = kNewSheet };
    return layout;
}
REGISTER_DIALOG(CFBattleGroundChatDlg, CFBattleGroundChatDlg::kId);

void CFBattleGroundChatDlg::OnCreate()
{
    constexpr int32_t max = 60;
    lines->SetMode(CDUIEditBox::kReadOnly | CDUIEditBox::kMultiLine, true);
    lines->SetMaxLines(max);
}

// The number and both scores are used for a scored point only; the other kinds take all they need
// from the news itself.
void CFBattleGroundChatDlg::AddRecord(
    const BattleGroundNews& news, int32_t number, int32_t firstScore, int32_t secondScore)
{
    enum Kind : int32_t
    {
        kBeaten = 1,
        kFlagTaken = 3,
        kScored = 4,
    };
    constexpr int32_t firstTeamName = 5713;
    // Gives an empty name when the character is not found, so the line is still written, with a
    // gap where the name would be.
    const auto nameOf = [](int32_t id)
    {
        const cltCharClient* const character = FindCharacterById({ id });
        return std::u16string(character ? character->GetName() : u"");
    };
    // Team 0 takes text 5713 and team 1 takes 5714. Any other value gives an empty name instead of
    // reading an unrelated text.
    const char16_t* const team =
        news.objectTeam == 0 || news.objectTeam == 1 ? InterfaceText(firstTeamName + news.objectTeam).Get() : u"";
    std::u16string text;
    int32_t colour = 0;
    switch (news.kind)
    {
        case kBeaten:
            text = InterfaceText(5708).With(u"char1", nameOf(news.character), u"char2", nameOf(news.other));
            colour = 24;
            break;
        case kFlagTaken:
            text = InterfaceText(5709).With(u"flagchar", nameOf(news.character), u"team", team);
            colour = 23;
            break;
        case kScored:
            // Two texts are joined into one line: who scored, then the standing of both teams.
            text = InterfaceText(5711).With(u"team", team, u"$num", number) +
                   InterfaceText(5712).With(u"$redscore", firstScore, u"$bluescore", secondScore);
            colour = 4;
            break;
        // A kind without a text here, such as 2, adds no line at all.
        default: return;
    }
    lines->AppendChatMessage({ .text = text, .colorIndex = colour });
}
