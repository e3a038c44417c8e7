/*
 * Keeps what a message box was asked until it is answered. Set copies the info and the caller's
 * bytes, so the caller need not keep them; AnswerOwner hands the kind and the bytes back through
 * RetMsg. SetMsgBoxButtons labels the box's two buttons.
 */
#include "dialogs/world/MsgBoxQuestion.h"

#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "ui/CDUIButton.h"
#include "ui/CDialogInterface.h"

namespace
{
    bool IsPartOf(const CDUIDialog& dialog, const CDUIDialog* wanted)
    {
        if (&dialog == wanted)
            return true;
        for (int32_t i = 0; i < dialog.GetChildCount(); i++)
            if (IsPartOf(*dialog.GetChildDialog(i), wanted))
                return true;
        return false;
    }
}

void MsgBoxQuestion::Set(const MsgBoxInfo& newInfo, const void* newData, int16_t newLength, int32_t newSystemKind)
{
    info = newInfo;
    data = {};
    // Taken whole or not at all: null, a length of 0 or less, or one that reaches the buffer's
    // size counts as no data.
    length = newData && newLength > 0 && size_t(newLength) < data.size() ? newLength : 0;
    if (length)
        std::memcpy(data.data(), newData, size_t(length));
    systemKind = newSystemKind;
}

// The owner may be gone, and another dialog of its id stand there: only the very object that asked is answered.
CDialogInterface* MsgBoxQuestion::FindOwner() const
{
    // info.owner may dangle, so it is just compared by address until it turns up under the open
    // dialog.
    const CDialogInterface* const open = info.owner && pclClient ? pclClient->GetDialog(info.ownerId) : nullptr;
    return open && IsPartOf(*open, info.owner) ? info.owner : nullptr;
}

void MsgBoxQuestion::AnswerOwner(bool yes) const
{
    if (CDialogInterface* const owner = FindOwner())
        owner->RetMsg(yes, info.kind, data.data(), length);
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
    // An unknown kind leaves both buttons alone and reports how cancel stands.
    if (buttons >= std::size(ways))
        return cancel.GetVisible();
    const auto& way = ways[buttons];
    ok.SetText(way.ok.Get());
    cancel.SetText(way.cancel.Get());
    cancel.SetVisible(way.both);
    return way.both;
}
