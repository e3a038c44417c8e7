// Nations at war, what is done in their dungeons, and the election of the emperor.
#include "client/msg/ClientMsgMap.h"
#include "dialogs/community/CFCandidateDlg.h"
#include "dialogs/community/CFEmperorVoteDlg.h"
#include "dialogs/community/CFNationDungeonContributionDlg.h"
#include "dialogs/community/NationWar.h"
#include "game/PlayerNews.h"
#include "net/GameRequest.h"

// --- The war ---------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_NFSTATUS)
{
    // Numbers of notice texts, not of kinds.
    constexpr int32_t begins = 870, over = 887;
    const auto status = msg.Body<NationWarStatus>();
    if (!status)
        return;
    if (status->kind == NationWarStatus::kTimeLeft)
    {
        // The board and the title each keep their own copy of the time, so both must be told.
        // Neither depends on the other being available.
        if (auto* const board = OpenHidden<CFNationWarStatusBaseDlg>())
            board->SetTimeLeft(status->value);
        if (auto* const title = GetOrOpenDialog<CFNationWarTimeTitleDlg>())
            title->SetTimeLeft(status->value);
    }
    else if (status->kind == NationWarStatus::kBegins)
        AddNews(NotifyText(begins));
    else if (status->kind == NationWarStatus::kOver)
    {
        AddNews(NotifyText(over));
        CloseNationWar();
    }
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NFMYNATION)
{
    const auto state = msg.Body<NationWarState>();
    if (!state)
        return;
    if (auto* const board = OpenHidden<CFNationWarStatusBaseDlg>())
        board->SetWarState(*state);
    // The title's round is taken from the own side's number of generals, here and in the handler
    // of single changes below.
    if (auto* const title = GetOrOpenDialog<CFNationWarTimeTitleDlg>())
        title->SetRound(state->own.generals);
    if (auto* const button = GetOrOpenDialog<CFNationWarStatusDlg>())
        button->Show();
    // The menu button is marked whenever the full state arrives, even if none of the windows above
    // could be had.
    MarkLeftMenu({ kLeftNationWarButton }, true);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NFMYNATIONMINI)
{
    const auto change = msg.Body<NationWarChange>();
    if (!change)
        return;
    // One changed field is applied to the board, in place of the full state that NFMYNATION
    // brings.
    if (auto* const board = OpenHidden<CFNationWarStatusBaseDlg>())
        board->Apply(*change);
    // The title is only looked up, not opened. It takes a change of the own side's generals and
    // nothing else, since that is the number it shows as the round.
    auto* const title = GetDialog<CFNationWarTimeTitleDlg>();
    if (title && change->isOwn && change->field == NationWarChange::kGenerals)
        title->SetRound(change->value);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NATIONINFODETAIL)
{
    const auto head = msg.Body<NationWarGuilds>();
    if (!head)
        return;
    // Both sides come in the same message, and the head's flag chooses the window.
    const WindowId window = head->isEnemy ? CFNationWarStatusEnemyNationDlg::kId : CFNationWarStatusMyNationDlg::kId;
    // The cast gives null for a missing window as well, so news for a closed one is dropped. The
    // message goes along with the head so that SetGuilds can read more than the head from it.
    if (auto* const guilds = dynamic_cast<NationWarGuildsDlg*>(GetDialog(window)))
        guilds->SetGuilds(*head, msg);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NATIONWARRESULT)
{
    constexpr uint8_t lost = 0, won = 1;
    // A missing body or a value other than 0 and 1 opens neither window, because each condition
    // yields null before it would open one.
    const auto result = msg.Body<NationWarResult>();
    if (auto* const window = result && result->isWon == won ? GetOrOpenDialog<CFNationWarWinDlg>() : nullptr)
        window->SetResult(*result);
    if (auto* const window = result && result->isWon == lost ? GetOrOpenDialog<CFNationWarLoseDlg>() : nullptr)
        window->SetResult(*result);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DIE_MYGENERAL)
{
    // A message without a number counts as one general.
    ShowLine(NotifyText(360).WithValues(msg.Body<int32_t>().value_or(1))); // so many have fallen
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DIE_HOSTLEGENERAL) { ShowLine(NotifyText(366)); }

ON_GAMEMSG(GAMEMSG_RESPONSE_HOSTLEVILLAGE)
{
    // The message is just a name of up to 24 characters from its first byte; without it there is
    // no news.
    if (const auto conqueror = msg.Records<char16_t>(0, 24); !conqueror.empty())
        AddNews(NotifyText(361).With(u"charname", FieldText(conqueror)));
}

ON_GAMEMSG(GAMEMSG_RESPONSE_NFCHANGECOMMENDER)
{
    // Mirrors the body of the message, so the order and lengths of the fields must stay: the name
    // starts where the guild's 20 characters end.
    struct Commander
    {
        TextField<20> guild;
        TextField<24> name;
    };
    if (const auto commander = msg.Body<Commander>())
        AddNews(NotifyText(920).With(u"guild", commander->guild, u"charname", commander->name));
}

// --- Dungeons --------------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_DUNGEONCONTRIBUTEGUILDINFO)
{
    const auto ranking = msg.Body<GuildContributions>();
    // The null in place of the window also covers a missing ranking, so *ranking is read only when
    // there is one.
    if (auto* const window = ranking ? GetDialog<CFNationDungeonContributionDlg>() : nullptr)
        window->SetGuildRanking(*ranking);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_DUNGEONCONTRIBUTEPERSONINFO)
{
    const auto ranking = msg.Body<PersonContributions>();
    if (auto* const window = ranking ? GetDialog<CFNationDungeonContributionDlg>() : nullptr)
        window->SetPersonRanking(*ranking);
}

// --- The election ----------------------------------------------------------------------------------------------------

ON_GAMEMSG(GAMEMSG_RESPONSE_EMPERORVOTE_GETMODE)
{
    const auto phase = msg.Body<ElectionPhase>();
    if (!phase)
        return;
    // The comparison relies on the order of ElectionPhase: phases after Over mark the button,
    // while Over and those before it clear the mark.
    MarkLeftMenu({ kLeftEmperorVoteButton }, *phase > ElectionPhase::Over);
    if (auto* const window = OpenHidden<CFEmperorVoteDlg>())
    {
        window->SetPhase(*phase);
        // The new phase is set first, then the list is asked for again. A window that is not meant
        // to be seen causes no request.
        if (window->IsMeantVisible()) // its words and buttons are of the former phase
            SendMsg(cltMsg(GAMEMSG_REQUEST_EMPERORVOTE_CANDIDATE_GETLIST, sizeof(int32_t)));
    }
    // An open candidate's buttons go with any news of the phase, even when the phase is the same
    // as before.
    if (auto* const candidate = FindOpenDialog<CFCandidateDlg>())
        candidate->HideButtons();
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EMPERORVOTE_CANDIDATE_GETLIST)
{
    const auto page = msg.Body<CandidatePage>();
    if (auto* const window = page ? OpenHidden<CFEmperorVoteDlg>() : nullptr)
        window->SetCandidates(*page);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EMPERORVOTE_CANDIDATE_ADDINFOMATION)
{
    const auto info = msg.Body<ElectionInfo>();
    if (auto* const window = info ? OpenHidden<CFEmperorVoteDlg>() : nullptr)
        window->SetElectionInfo(*info);
}

ON_GAMEMSG(GAMEMSG_RESPONSE_EMPERORVOTE_CANDIDATE_VOTE)
{
    // The body is not read. The thanks depend on the candidate's window being shown, which must be
    // tested before it is closed.
    if (!IsDialogShown(CFCandidateDlg::kId))
        return;
    CloseDialog(CFCandidateDlg::kId);
    ShowLine(Words(u"소중한 투표 감사합니다."));
}
