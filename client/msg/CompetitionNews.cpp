/*
 * Turns the records of a competition into what the player sees: a notice of a coming match, a
 * question whether he wants to watch, and the window of a seat he has reserved. The question and
 * the reservation share one way of filling in the two names. The kind of competition decides which
 * request a yes sends.
 */
#include "client/msg/CompetitionNews.h"

#include "game/PlayerNews.h"
#include "game/world/cltMapManager.h"
#include "net/GameRequest.h"
#include "net/records/Tournaments.h"
#include "ui/CDialogInterface.h"
#include "ui/MsgBoxInfo.h"

bool ShowMatch(const TournamentMatch& match)
{
    const std::u16string first(match.first), second(match.second);
    // Two missing names end without a word; one missing name brings up notice 524. Both return
    // false, since there is no pair to fight.
    if (first == kNobody && second == kNobody)
        return false;
    if (first == kNobody || second == kNobody)
    {
        ShowNotice(MessageBoxText(523), MessageBoxText(524));
        return false;
    }
    // A map without a name must not stop the notice, so the village is then left empty in the
    // text.
    const char16_t* const map = pclClient->GetMapManager().GetMapName(match.map);
    ShowNotice(
        MessageBoxText(523), MessageBoxText(525).With(u"village", map ? map : u"", u"char1", first, u"char2", second));
    return true;
}

static std::u16string Name(const TournamentOffer& offer, TextId text)
{
    return text.With(u"name1", offer.first, u"name2", offer.second);
}

void OfferSeat(const TournamentOffer& offer, CFReservationObserveDlg::Competition competition)
{
    AskPlayer(MessageBoxText(586), Name(offer, MessageBoxText(594)),
        [match = offer.match, competition]
        {
            // The league's request takes the match number in the type it has in the offer, the
            // other two take it widened to int32_t.
            if (competition == CFReservationObserveDlg::kLeague)
                CDialogInterface::Send(GAMEMSG_REQEUST_LG3RESERVATIONOBSERVE, match);
            else
                CDialogInterface::Send(competition == CFReservationObserveDlg::kWeekly
                                           ? GAMEMSG_REQUEST_WTMRESERVATIONOBSERVE
                                           : GAMEMSG_REQUEST_GNGWCRESERVATIONOBSERVE,
                    int32_t(match));
        });
}

void ShowReservation(const TournamentOffer& offer, CFReservationObserveDlg::Competition competition)
{
    if (auto* const reservation = pclClient->GetOrOpenDialog<CFReservationObserveDlg>())
        reservation->SetReservation(Name(offer, InterfaceText(1231)).c_str(), competition, 0);
}
