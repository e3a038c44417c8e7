// The skins that a player owns for his mercenaries.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/mercenary/CFSolEquipInven.h"
#include "dialogs/mercenary/CFSolSkinSetDlg.h"
#include "game/PlayerNews.h"
#include "game/char/SkinMessages.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "net/records/Mercenaries.h"

// Keeps the skins that the player owns, and the one each mercenary wears, as the server reports
// them. What is owned lies in the shared skin info, what is worn in the mercenary himself. The
// handlers store the news first and call RefreshSkins last, so that both dialogs draw the new
// state.
static void RefreshSkins()
{
    RefreshDialog<CFSolSkinSetDlg>();
    RefreshDialog<CFSolEquipInven>();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLSKIN_SET)
{
    const auto news = msg.Body<MemberSkin>();
    cltPersonInfoChild* const self = FindOwnPerson();
    cltSolInfo* const sol = news && self ? self->GetSol(news->place) : nullptr;
    // If the mercenary does not take the skin, the handler ends without a line or a refresh.
    if (!sol || !sol->SetSkin(news->skin))
        return;
    ShowLine(NotifyText(news->skin ? 3293 : 3297));
    // The preview is reset before the refresh below, which would otherwise still find the tried
    // skin.
    if (auto* const equipment = GetDialog<CFSolEquipInven>())
        equipment->PreviewSkin(0); // he wears what he wears
    RefreshSkins();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_OWN_SOLSKIN_SET)
{
    const auto news = msg.Body<OwnedSkinNews>();
    if (!news)
        return;
    // Adds a single skin, whereas the message with the whole list below replaces all of them.
    GetSolSkinInfo().AddOwned(news->skin, news->period);
    ShowLine(NotifyText(news->isRenewed ? 3299 : 3298).WithValues(KindName(news->skin)));
    RefreshSkins();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_PERSON_OWN_SOLSKIN_GET)
{
    const auto head = msg.Body<OwnedSkinsHead>();
    if (!head)
        return;
    std::vector<OwnedSkin> skins;
    // The entries begin right behind the head, which gives their count. With a count of 0 the list
    // becomes empty.
    for (const OwnedSkin skin : msg.Records<OwnedSkin>(sizeof *head, head->count))
        skins.push_back(skin);
    GetSolSkinInfo().SetOwned(skins);
    RefreshSkins();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLSKIN_SOCKET_SET)
{
    constexpr int16_t done = 10;
    const auto news = msg.Body<SkinSocketNews>();
    if (!news)
        return;
    GetSolSkinInfo().SetOptions(news->skin, news->options);
    QueueEffectSound(done);
    ShowNotice(MessageBoxText(1250), MessageBoxText(1251).With(u"$Num", news->options.CountFilled()) +
                                         u"<C04>\r\n\r\n" + texts::SocketsTitle.Get() + u"</C>\r\n" +
                                         MakeCorpsOptionText(news->options, 0));
    RefreshSkins();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_SOLSKIN_SOCKET_CHECK)
{
    const auto result = msg.Body<uint8_t>();
    // Only 1 counts as success. A dialog that does not exist is not opened for the answer.
    if (auto* const dialog = GetDialog<CFSolSkinSetDlg>(); dialog && result)
        dialog->OnSocketCheck(*result == 1);
}
