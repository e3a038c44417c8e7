/*
 * Carries an answer back to whoever asked, checks that what the question is about still exists,
 * and sets the captions of the two buttons.
 */
#include "dialogs/notice/MsgBoxQuestion.h"

#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

void MsgBoxQuestion::Answer(bool yes) const
{
    // Either answer may be left without a deed. A question without an owner is always answered;
    // one with an owner only while it can be found.
    const auto& answer = yes ? info.yes : info.no;
    if (answer && (!info.owner || info.owner.Find()))
        answer();
}

bool MsgBoxQuestion::TellWhatIsGone() const
{
    constexpr int32_t notThereAnyMore = 3101;
    // A missing owner is reported to the caller alone; a missing pick is also told to the player,
    // the first one only.
    if (info.owner && !info.owner.Find())
        return true;
    for (const MsgBoxInfo::Pick& pick : info.picks)
        if (!pick.isThere())
        {
            const char16_t* const reason = GetText_Notify(notThereAnyMore);
            CDialogInterface::Tell(pick.name.empty() ? std::u16string(reason) : pick.name + u": " + reason);
            return true;
        }
    return false;
}

bool SetMsgBoxButtons(uint16_t buttons, CDUIButton& ok, CDUIButton& cancel)
{
    constexpr struct
    {
        TextId ok, cancel;
        bool both;
    } ways[] = {
        { InterfaceText(22), InterfaceText(24), false },
        { texts::Yes, texts::No, true },
        { InterfaceText(22), InterfaceText(24), true },
        { texts::Close, InterfaceText(24), false },
    };
    // Ways run from 0 to 3; from 4 on, the present state of the second button is the answer.
    if (buttons >= std::size(ways))
        return cancel.GetVisible();
    const auto& way = ways[buttons];
    ok.SetText(way.ok.Get());
    cancel.SetText(way.cancel.Get());
    cancel.SetVisible(way.both);
    return way.both;
}
