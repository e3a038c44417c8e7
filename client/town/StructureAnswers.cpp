/*
 * Turns a server response into sound and text for a town structure. ShowStructureAnswer looks up
 * the first parameter in the caller's table, queues the sound and fills in the text;
 * ShowStructureText then picks the dialog, a notice or a screen line.
 */
#include "game/town/StructureAnswers.h"

#include "base/NamedText.h"
#include "dialogs/town/CFStrBaseDlg.h"
#include "game/cltClient.h"
#include "game/common/LineColour.h"
#include "game/common/Texts.h"
#include "game/town/cltStructureMngBasic.h"
#include "present/cltTextMotion.h"

#include <algorithm>

void ShowStructureText(const cltStructureMngBasic& structure, const char16_t* text, StructureAnswer::Place place)
{
    constexpr int32_t kNoticeTitle = 326;
    if (place == StructureAnswer::Dialog && structure.GetDialog()) // whoever has left reads it on the screen
        return structure.GetDialog()->SetExplainText(text, false);
    if (place == StructureAnswer::Notice)
        pclClient->ShowNotifyMsg(GetText_Notify(kNoticeTitle), text);
    else
        pclClient->GetTextMotion().SetLineforText(text, place == StructureAnswer::RedLine ? kLineRed : kLineWhite);
}

// False means only that the parameter is not in the table, so callers can report it.
bool ShowStructureAnswer(const cltStructureMngBasic& structure, std::span<const StructureAnswer> answers,
    const cltServerResponseValue& value)
{
    const auto answer = std::ranges::find(answers, value.siPara1, &StructureAnswer::parameter);
    if (answer == answers.end())
        return false;
    if (answer->sound)
        pclLogic->QueueEffectSound(answer->sound);
    // An entry without text still counts as answered, by its sound alone.
    if (!HasText(answer->text, answer->table))
        return true;
    char16_t text[512];
    CopyText(text, std::size(text), GetText(answer->text, answer->table));
    // Multiplied in 64 bits, so a large para2 does not overflow; factor 0 leaves just the fixed
    // number.
    if (answer->value)
        FormatNamedText(text, GetText(answer->text, answer->table), answer->value,
            int64_t(value.para2) * answer->factor + answer->number);
    ShowStructureText(structure, text, answer->place);
    return true;
}
