// Messages whose content only dialogs show: kept, and the dialogs told. An answer that the player asked for opens its
// dialog; other news are read when he opens it.
#include "client/msg/ClientMsgMap.h"
#include "core/WindowIds.h"
#include "dialogs/community/CFClassMateListDlg.h"
#include "dialogs/community/CFCommunityListDlg.h"
#include "dialogs/mercenary/CFFortuneInfoDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "dialogs/pvp/CFKillerListDlg.h"
#include "game/KeptMsg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/BuffTable.h"

namespace
{
    // Tells whether the message may show its dialog by itself. Both ways refresh the dialog.
    enum Way : uint8_t
    {
        kOpens,
        kRefreshes,
    };
    struct DialogMsg
    {
        uint16_t type;
        Way way;
        WindowId dialog;
    };
    // A message needs its row here and its registration below. Without the row the handler returns
    // before the message is kept; without the registration it does not get there at all.
    constexpr DialogMsg kDialogMsgs[] = {
        { GAMEMSG_RESPONSE_CLASSMATEINFO, kOpens, CFClassMateListDlg::kId },
        { GAMEMSG_RESPONSE_CLASSMATE2INFO, kOpens, CFCommunityListDlg::kId },
        { GAMEMSG_RESPONSE_NEWBIELIST, kOpens, CFCommunityListDlg::kId },

        { GAMEMSG_RESPONSE_BFCLEARINFO, kRefreshes, CFPersonalInfoDlg::kId },
        { GAMEMSG_RESPONSE_KILLERLIST, kRefreshes, CFKillerListDlg::kId },
        { GAMEMSG_RESPONSE_TMRECORDINFO, kRefreshes, CFPersonalInfoDlg::kId },
    };
}

ON_GAMEMSG(GAMEMSG_RESPONSE_KILLERLIST)
{
    // One handler serves all six messages, so the type in the message, not the name in the macro,
    // decides which row counts.
    const auto entry = std::ranges::find(kDialogMsgs, msg.GetType(), &DialogMsg::type);
    if (entry == std::end(kDialogMsgs))
        return;
    // Kept before the dialog is shown or refreshed, since that is where it finds the content.
    KeepMsg(msg);
    if (entry->way == kOpens)
        ShowDialog(entry->dialog);
    // Also runs for a dialog just shown: if it was open already, it would otherwise go on showing
    // the older message.
    RefreshDialog(entry->dialog);
}
// Registers the handler above for one more type.
#define KEPT_TOO(name) ON_GAMEMSG_ALSO(name, GAMEMSG_RESPONSE_KILLERLIST)
KEPT_TOO(GAMEMSG_RESPONSE_BFCLEARINFO);
KEPT_TOO(GAMEMSG_RESPONSE_CLASSMATE2INFO);
KEPT_TOO(GAMEMSG_RESPONSE_CLASSMATEINFO);
KEPT_TOO(GAMEMSG_RESPONSE_NEWBIELIST);
KEPT_TOO(GAMEMSG_RESPONSE_TMRECORDINFO);

// --- With a word of their own ---

ON_GAMEMSG(GAMEMSG_RESPONSE_SETPCROOMTIMERFUNCATB)
{
    const auto values = msg.Body<std::array<int32_t, 2>>(); // the buff, and whether it rests
    cltPersonInfoChild* const self = FindOwnPerson();
    // Stays at -1 when the message or the own person is lacking, so one test below covers these
    // cases and a buff without a place.
    const int32_t place = values && self ? GetBuffSubRecords().GetType(self->GetBuffSubKind(), (*values)[0]) : -1;
    if (place < 0)
        return;
    self->GetBuffs().SetPremiumFlags(place, uint32_t((*values)[1]));
    RefreshDialog<CFPersonalInfoDlg>();
    RefreshDialog<CFFortuneInfoDlg>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_TIREDSTATUS)
{
    struct Tiredness
    {
        uint32_t played; // seconds
        uint8_t state;
    };
    const auto tired = msg.Body<Tiredness>();
    cltCharClient* const self = FindOwnChar();
    if (!tired || !self)
        return;
    // Stored before the window is shown, so that it opens on the new state.
    self->GetFatigue() = { tired->played, tired->state };
    // State 0 takes the mark off the button, any other puts it on.
    MarkMenu({ kTiredButton }, tired->state != 0);
    if (!tired->state) // he has slept, or a new day has begun
    {
        CloseDialog(kTiredInfoWindow);
        return;
    }
    // Runs for each message with a state other than 0, so a window that the player has closed
    // comes back with the next one.
    ShowDialog(kTiredInfoWindow);
}
