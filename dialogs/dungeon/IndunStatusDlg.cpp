/*
 * Carries what the status windows share, while a derived class supplies the facts through
 * Describe. Refresh writes all the texts and ends in Action, which by itself renews just the time
 * left. When Describe finds no dungeon, both leave the controls as they are.
 */
#include "dialogs/dungeon/IndunStatusDlg.h"

#include "dialogs/dungeon/DungeonTime.h"
#include "dialogs/menu/CFGameHelperDlg.h"
#include "dialogs/menu/CFShortCutLeftMenuDlg.h"
#include "dialogs/menu/LeftMenuPopUp.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/cltClient.h"
#include "game/common/CommonTexts.h"
#include "game/world/MapPosition.h"
#include "ui/CDUIColorStatic.h"
#include "ui/CDUIImageStatic.h"
#include "ui/CDUIStatic.h"

void IndunStatusDlg::Show()
{
    if (IsVisible())
        return;
    pclClient->GetOrOpenDialog<CFShortCutLeftMenuDlg>();
    PlaceBesideLeftMenuButton(*this, GetMenuButton());
    SetVisible(true);
    Refresh();
}

void IndunStatusDlg::Refresh()
{
    Status status;
    if (!Describe(status))
        return;
    name->SetText(Format(u"<%s>", status.name));
    // A dungeon without a picture keeps the texture set before.
    if (!status.picture.empty())
        picture->SetTexture(status.picture.c_str());
    goal->SetText(status.goal);
    reward->SetText(status.reward);
    Action();
}

void IndunStatusDlg::Action()
{
    Status status;
    if (Describe(status))
        time->SetText(DungeonTimeText(status.timeLeft));
}

void IndunStatusDlg::Close()
{
    constexpr int16_t closing = 36;
    pclClient->QueueEffectSound(closing);
    CloseDialog();
}

void IndunStatusDlg::Walk()
{
    const MapPosition entrance = GetEntrance();
    // A map number of 0 or less means there is no place to walk to.
    if (cltCharClient* const self = FindOwnChar(); self && entrance.map > 0)
        self->MoveToMapPos(entrance.map, entrance.x, entrance.y);
}

void IndunStatusDlg::GiveUp()
{
    // Describe comes first because MayGiveUp can put a message before the player, which makes
    // sense only while a dungeon is open.
    if (Status status; Describe(status) && MayGiveUp())
        Ask(texts::GiveUp, texts::GiveUpQuestion.WithValues(status.name).c_str(), [this] { SendGiveUp(); });
}

void IndunStatusDlg::Help()
{
    constexpr int16_t opening = 35;
    pclClient->QueueEffectSound(opening);
    ShowGameHelper(GetHelpTopic());
}
