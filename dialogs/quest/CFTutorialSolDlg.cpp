/*
 * Offers the player a mercenary when he talks to one of two wandering NPCs. OnCreate passes the
 * value the dialog was created with to ShowForNpc, which finds the offer, checks the squad and
 * keeps code and kind for Employ to send. The dialog starts hidden and stays so for an NPC without
 * an offer.
 */
#include "dialogs/quest/CFTutorialSolDlg.h"

#include "game/char/KindIndexHash.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/cltClient.h"
#include "net/GameRequest.h"
#include "ui/CDUIButton.h"
#include "ui/CDUIColorStatic.h"

const DialogLayout& CFTutorialSolDlg::Layout() const
{
    using D = CFTutorialSolDlg;
    static constexpr ControlBinding controls[] = {
        CloseButton(u"button_exit", Click<&D::CloseNpcTalkDialog>),
        Bind<&D::employ>(13709, u"button_ok", Click<&D::Employ>),
        Bind<&D::words>(13710, u"colorstatic_main"),
    };
    static constexpr DialogLayout layout = {
        .file = u"DUI/Data/Tutorial/DLG_TutorialSol.ddf",
        .dialog = u"dialog_tutorialsol",
        .controls = controls,
        .reopen = Reopen::Closes,
        .place = SC_CENTER_CENTER,
        .hidden = true,
        .until = Moment::Elsewhere,
    };
    return layout;
}
REGISTER_DIALOG(CFTutorialSolDlg, CFTutorialSolDlg::kId);

void CFTutorialSolDlg::OnCreate()
{
    constexpr float kLeft = 430;
    // Only x is set, 430 times the horizontal scale: 645 at a scale of 1.5. The height remains
    // that of the centred layout.
    SetPosition(int32_t(kLeft * pclClient->GetScaleX()), GetY());
    ShowForNpc(GetCreateValue());
}

void CFTutorialSolDlg::ShowForNpc(int32_t npcKind)
{
    static constexpr struct
    {
        const char16_t *npc, *offered;
        uint16_t code;
        int32_t words;
    } offers[] = { { u"KIND_WANDERSWORDMAN", u"KIND_SWORDMAN1", 12, 2385 },
        { u"KIND_WANDERGUNNER", u"KIND_GUNNER1", 15, 2386 } };
    constexpr int32_t kIsThere = 2387;
    for (const auto& offer : offers)
    {
        // The test for 0 or less keeps an invalid kind from matching whatever the lookup returns
        // for a code.
        if (npcKind <= 0 || KindIndexHash::FindIndex(offer.npc) != npcKind)
            continue;
        const int32_t offered = KindIndexHash::FindIndex(offer.offered);
        const cltPersonInfoChild* const person = FindOwnPerson();
        bool isThere = false;
        // Without an own person the loop does not run, and the offer is made as if the squad
        // lacked him.
        for (int32_t place = 0; person && place < cltPersonInfo::kSquad; place++)
            isThere |= person->GetSol(place)->GetKind() == offered;
        // When he already serves, the offer is cleared and the button hidden; only the other text
        // remains.
        code = isThere ? 0 : offer.code;
        kind = isThere ? 0 : uint16_t(offered);
        employ->SetVisible(!isThere);
        words->SetText(NpcText(isThere ? kIsThere : offer.words).Get());
        Show();
    }
}

void CFTutorialSolDlg::Employ()
{
    const struct
    {
        uint16_t code, kind;
    } request{ code, kind };
    Send(GAMEMSG_REQUEST_TUTORIALSOLEMPLOY, request);
    // Hidden at once, so that the same offer cannot be clicked a second time.
    employ->SetVisible(false);
    CloseNpcTalkDialog();
}
