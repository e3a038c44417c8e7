// Boxes without an owner act themselves: the server or the client named the deed with a number.
#include "dialogs/event/CFQuizJoinDlg.h"
#include "dialogs/event/CFQuizWaitRoomListDlg.h"
#include "dialogs/notice/CFMsgBoxDlg.h"
#include "dialogs/notice/MsgBoxActions.h"
#include "game/battlefield/cltBattleGroundManagerClient.h"
#include "game/char/Lookups.h"
#include "game/char/MatchEntries.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltCharManager.h"
#include "game/cltClient.h"
#include "game/common/cltMapPosInfoManager.h"
#include "game/common/cltUrlManager.h"
#include "net/GameRequest.h"
#include "net/records/MsgBoxRequests.h"
#include "net/records/QuizRooms.h"

namespace
{
    using Question = const MsgBoxQuestion&;

    // What each action returns: whether the box may close after the button was pressed.
    constexpr bool kCloses = true, kStays = false;

    cltCharClient* Own() { return FindOwnChar(); }

    // Tells the player why not and keeps the box open, so an action can end with it in one line.
    bool Refuse(int32_t notifyText)
    {
        CDialogInterface::Tell(NotifyText(notifyText));
        return kStays;
    }

    template <class T>
    bool IsShown()
    {
        const T* const dialog = pclClient->GetDialog<T>();
        return dialog && dialog->IsVisible();
    }

    // Who was meant may have gone, and somebody else have his slot.
    const cltCharClient* FindTarget(Question question)
    {
        // Numbers given to Read are byte offsets into what came with the question: the slot is at
        // 0 and the unique id at 4. Both must match, otherwise the target counts as gone.
        const cltCharClient* const there = pclClient->GetCharManager()->GetChar(question.Read<CharSlot>(0));
        return there && there->GetCharUnique().value == question.Read<int32_t>(4) ? there : nullptr;
    }

    bool StopWalking(Question)
    {
        if (cltCharClient* const own = Own())
            own->CancelAutoMove();
        return kCloses;
    }

    // A missing party closes the box with nothing sent. A weakened challenger is told so and the
    // box stays; if the target is busy or entered elsewhere, it stays without a word.
    bool Challenge(Question question)
    {
        constexpr CharState targetBusy = CharState::BattleIsOpen | CharState::Untouchable;
        constexpr CharFlag targetFlags =
            entered::First | cltCharStatus::ThirdLeague | entered::Second | entered::Fourth;
        const cltCharClient* const own = Own();
        const cltCharClient* const target = FindTarget(question);
        if (!own || !target)
            return kCloses;
        if (own->GetStatus().Test(CharState::Weakened))
            return Refuse(557);
        if (target->GetStatus().Test(targetFlags) || target->GetStatus().Test(targetBusy))
            return kStays;
        CDialogInterface::Send(GAMEMSG_REQUEST_INTOBATTLE, target->GetCharUnique());
        return kCloses;
    }

    bool ReserveObservation(Question question)
    {
        // The first byte chooses the request and also where the number lies: two bytes at offset 2
        // for 5, four bytes at offset 1 for 9 and 10. Other values send nothing and just close the
        // box.
        switch (question.Read<uint8_t>(0))
        {
            case 5: CDialogInterface::Send(GAMEMSG_REQEUST_LG3RESERVATIONOBSERVE, question.Read<int16_t>(2)); break;
            case 9: CDialogInterface::Send(GAMEMSG_REQUEST_WTMRESERVATIONOBSERVE, question.Read<int32_t>(1)); break;
            case 10: CDialogInterface::Send(GAMEMSG_REQUEST_GNGWCRESERVATIONOBSERVE, question.Read<int32_t>(1)); break;
        }
        return kCloses;
    }

    bool OpenMainPage(Question)
    {
        constexpr int32_t mainPage = 1, shown = 1;
        pclClient->GetUrlManager()->OpenUrl(mainPage, shown);
        // The page opens beside the game, and the question remains.
        return kStays;
    }

    bool OpenOfferedPage(Question question)
    {
        pclClient->OpenWebPageById(question.Read<int32_t>(0));
        return kCloses;
    }

    bool JoinQuizRoom(Question question)
    {
        const JoinQuizRoomRequest room = { question.Read<int32_t>(0), question.Read<int16_t>(4) };
        // Negative numbers mean there is no room to join, and someone already in a room does not
        // ask for another.
        if (!IsInQuizRoom() && room.personId.value >= 0 && room.room >= 0)
        {
            CDialogInterface::Send(room);
            // The request changes the rooms, so a list that is on the screen is loaded again after
            // it.
            if (IsShown<CFQuizWaitRoomListDlg>())
                pclClient->GetDialog<CFQuizWaitRoomListDlg>()->ReloadRooms();
        }
        return kCloses;
    }

    // The answer is a template argument so that yes and no become two plain functions that fit the
    // table below.
    template <bool accepted>
    bool AnswerNewCapital(Question question)
    {
        const CapitalCityAnswer answer = { accepted, {}, question.Read<int32_t>(0), question.Read<int32_t>(4) };
        // Without a positive village no reply goes out, whichever button was pressed.
        if (answer.village > 0)
            CDialogInterface::Send(GAMEMSG_REQUEST_CHANGECAPITALCITY_CHIEF_RESPONSE, answer);
        return kCloses;
    }

    bool BookObserver(Question question)
    {
        // The number arrives in two bytes but is sent as four, so the cast decides the size of the
        // message.
        CDialogInterface::Send(GAMEMSG_REQUEST_COMBAT_BOOKINGOBSERVER, int32_t(question.Read<int16_t>(0)));
        return kCloses;
    }

    bool ReportMacro(Question question)
    {
        constexpr int32_t waitPercent = 25;
        const cltCharClient* const own = Own();
        const cltCharClient* const target = FindTarget(question);
        if (!own || !target)
            return kCloses;
        // Too early, the player gets a notice and keeps the box, so he can try again later.
        if (!own->HasElapsedPercent(waitPercent))
            return Refuse(1689);
        CDialogInterface::Send(GAMEMSG_REQUEST_MACRO_REPORT, target->GetCharUnique());
        return kCloses;
    }

    // The place is a template argument, which lets one body serve every destination and still fit
    // a bare function pointer.
    template <const char16_t* place>
    bool WarpTo(Question)
    {
        constexpr uint16_t requestWarp = 4598;
        CDialogInterface::Send(requestWarp, cltMapPosInfoManager::FindMapPosIndex(place));
        return kCloses;
    }
    // Named arrays because a string literal cannot be a template argument, while an array with
    // static storage can.
    constexpr char16_t kMenelius[] = u"MAP_POS_MENELIUS2";
    constexpr char16_t kSchehera[] = u"MAP_POS_SCHEHERA";

    bool CancelBattleground(Question)
    {
        pclClient->GetBattleGround()->RequestCancelApply();
        return kCloses;
    }

    bool EndClient(Question)
    {
        cltClient::RequestExit(true);
        return kCloses;
    }

    bool JustClose(Question) { return kCloses; }
    bool JustStay(Question) { return kStays; }

    // One row ties a system question's number to what its two buttons do. A row that names no
    // cancel action simply closes the box on no.
    struct SystemAction
    {
        int32_t kind;
        bool (*ok)(Question);
        bool (*cancel)(Question) = JustClose;
    };
    // Rows are matched by number, so their order is free as long as no number occurs twice; the
    // first match would win. Those with JustStay keep the box open on no.
    constexpr SystemAction kActions[] = {
        { 2, StopWalking },
        { 3, Challenge },
        { 5, ReserveObservation },
        { 6, OpenMainPage },
        { 8, JoinQuizRoom },
        { 10, AnswerNewCapital<true>, AnswerNewCapital<false> },
        { 11, BookObserver },
        { 12, ReportMacro },
        { 13, TakeOutMount },
        { 16, WarpTo<kMenelius> },
        { 18, LeaveCommunity, JustStay },
        { 22, CancelBattleground },
        { 23, WarpTo<kSchehera> },
        { 25, EndClient, JustStay },
        { kOpenOfferedPage, OpenOfferedPage },
    };
}

// Looks up the row for the question and runs one side of it. Kind 10 answered with no still sends
// a refusal, while kind 3 with no only closes. A number without a row does nothing and closes the
// box.
bool CFMsgBoxDlg::ActForSystem(bool yes) const
{
    for (const SystemAction& action : kActions)
        if (action.kind == question.systemKind)
            return (yes ? action.ok : action.cancel)(question);
    return kCloses;
}
