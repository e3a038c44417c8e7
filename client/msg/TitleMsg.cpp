// Titles, for the personal information.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/mercenary/CFFortuneInfoDlg.h"
#include "dialogs/mercenary/CFPersonalInfoDlg.h"
#include "dialogs/mercenary/CFTitleInfoDlg.h"
#include "game/PlayerNews.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/char/cltPersonInfoChild.h"
#include "net/records/Titles.h"

// Applies the answers about favourite titles to the player's own titles and to the windows that
// list them, and passes title bonuses on to be shown. FindAssets reaches its page through
// CFPersonalInfoDlg and gives null when that dialog does not exist; the handlers then skip the
// page and do not open it.
static CFFortuneInfoDlg* FindAssets()
{
    const auto* const person = pclClient->GetDialog<CFPersonalInfoDlg>();
    return person ? person->GetAssets() : nullptr;
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SETFAVOTITLE)
{
    constexpr int32_t kAdded = 3226, kRemoved = 3227, kHeading = 825, kFull = 1431;
    const auto answer = msg.Body<FavoriteTitleResult>();
    cltPersonInfoChild* const person = FindOwnPerson();
    if (!answer || !person)
        return;
    // Result -1 brings up the box only when a title was to be added and the server wants the
    // player told. Other refusals end silently below.
    if (answer->result == -1 && answer->add && answer->tell)
        ShowBox(MessageBoxText(kHeading), MessageBoxText(kFull));
    if (answer->result != 0)
        return;
    uint32_t word;
    // The titles are changed before the combo is filled, because FillTitleCombo is not told which
    // title changed.
    person->GetTitles().SetFavorite(answer->title, answer->add != 0, word);
    if (CFFortuneInfoDlg* const assets = FindAssets())
        assets->FillTitleCombo();
    if (auto* const list = GetDialog<CFTitleInfoDlg>())
        answer->add ? list->MarkFavourite(answer->title) : list->UnmarkFavourite(answer->title);
    const char16_t* const name = GetCharManager().GetTitles().GetTitleText(answer->title);
    // A title without a text gets no line, though the change itself has been made above.
    if (answer->tell && name)
        ShowLine(NotifyText(answer->add ? kAdded : kRemoved).With(u"titlename", name));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_BUFDETAILINFO)
{
    const auto bonuses = msg.Body<TitleBonuses>();
    if (CFFortuneInfoDlg* const assets = bonuses ? FindAssets() : nullptr)
        assets->ShowWearTitleBox(*bonuses);
}
