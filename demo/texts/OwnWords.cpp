/*
 * Pairs Korean texts with the English ones that stand for them, for the emperor's election,
 * stages, crafts, the guild's history, refusals, houses and boards. An entry has no number, so
 * only its left half identifies it, and that half must stay as it is to the letter, spaces and
 * punctuation included. Both halves have the same format codes in the same order, so either can be
 * filled with the same arguments. The file has to be saved and compiled in an encoding that keeps
 * the Korean.
 */
#include "demo/texts/DemoText.h"

// Two of the left halves for the king differ only in "Lv." and "lv.", so a comparison that heeds
// capitals needs both. The short one for the nation, with its closing space, is also the beginning
// of a longer one, so they must be compared whole and not by how they start.
DEMO_WORDS(Election, { u"황제 선출", u"The emperor's election" },
    { u"황제를 선출하기 위한 후보자 등록을 받고 있습니다.", u"Whoever wants to be emperor may stand for it now." },
    { u"등록 조건 : 국왕", u"Who may stand: kings" }, { u"기탁금 : %s 골드", u"Deposit: %s gold" },
    { u"접수 기간 : %d년 %d월 %d일 까지", u"Until: year %d, month %d, day %d" },
    { u"후보자 등록 신청", u"Stand for it" },
    { u"황제를 선출하기 위한 홍보 기간 입니다.", u"The candidates tell what they would do." },
    { u"홍보 방법 : 자유", u"In what way is up to them" },
    { u"홍보 기간 : %d년 %d월 %d일 까지", u"Until: year %d, month %d, day %d" },
    { u"황제를 선출하기 후보자 투표를 받고 있습니다.", u"The emperor is being elected. Whom do you want?" },
    { u"투표 조건 : %d레벨 이상", u"Who may vote: from level %d on" },
    { u"투표 기간 : %d년 %d월 %d일 까지", u"Until: year %d, month %d, day %d" },
    { u"국가명 : %s(Lv. %d)", u"Nation: %s (level %d)" }, { u"국왕명 : %s(Lv. %d)", u"King: %s (level %d)" },
    { u"국왕명 : %s(lv. %d)", u"King: %s (level %d)" }, { u"국가명 : ", u"Nation:" }, { u"국왕명 : ", u"King:" },
    { u"공약 : %s", u"Promise: %s" }, { u"공약 : ", u"Promise:" }, { u"국왕이 아니다!!!", u"You are no king." },
    { u"후보자 정보", u"The candidate" }, { u"공약", u"The promise" }, { u"제목 : ", u"Title:" },
    { u"내용 : ", u"Words:" }, { u"후보자 등록", u"Stand for it" }, { u"귓말하기", u"Whisper" },
    { u"투표하기", u"Vote" }, { u"공약 변경/수정", u"Change it" }, { u"후보자 등록 취소", u"Withdraw" },
    { u"공약 수정", u"Keep the changes" }, { u"공약 수정 취소", u"Cancel" },
    { u"제목을 4글자 이상 적어주세요.", u"The title needs four letters or more." },
    { u"내용을 4글자 이상 적어주세요.", u"The promise needs four letters or more." },
    { u"소중한 투표 감사합니다.", u"Thank you for your vote." });

DEMO_WORDS(Stages, { u"축! %d 스테이지 돌파!", u"Stage %d is yours!" }, { u"사용 턴 카운트 : %d", u"Turns used: %d" },
    { u"남은 턴 카운트 : %d", u"Turns left: %d" }, { u"%d 던전 이벤트 중입니다.", u"Dungeon %d: more points today." });

DEMO_WORDS(ProductKit, { u"%s[%d개]", u"%s (%d)" }, { u"작업량 : %d[%d개]", u"Work: %d (%d pieces)" },
    { u"재료가 부족합니다.", u"You lack materials." }, { u"모자란재료 : ", u"Still to find: " });

// %I64d is the Microsoft runtime's code for a 64-bit integer. With %d in its place, sums above
// 2,147,483,647 could not come out right.
DEMO_WORDS(GuildHistory, { u"[%s]님이 길드 개설", u"%s has founded the guild" },
    { u"[%s]님이 길드 가입", u"%s has joined" }, { u"[%s]님이 길드 탈퇴", u"%s has left" },
    { u"[%s]님이 길드자금 [%I64d]골드를 납부하였습니다.", u"%s has paid in %I64d gold" },
    { u"[%s]님이 길드자금 [%I64d]골드를 인출하였습니다.", u"%s has taken out %I64d gold" },
    { u"길드자금에서 길드 운영비 [%I64d]골드가 납부되었습니다.", u"%I64d gold went into the guild's upkeep" });

DEMO_WORDS(Refusals, { u"국왕은 캐릭터를 삭제 할 수 없습니다.", u"A king's hero cannot be deleted." },
    { u"골드가 부족합니다", u"You do not have enough gold." },
    { u"입장 횟수를 초과하였습니다.", u"You cannot go in any more today." }, { u"미설정", u"None" },
    { u"미등록", u"Not learned" }, { u"빙고판 더이상 초기화 안됌", u"The board cannot be cleared again." },
    { u"해당 unique의 퀘스트가 없어요", u"There is no such quest." },
    { u"필살기 스킬 적용 실패", u"The skill could not be set." },
    { u"선택된 용병은 고용될수없습니다", u"That one cannot be employed." });

// In the last entry %s opens the Korean sentence and ends the English one. That works because
// there is just one value; two values could not change places, since they are filled by position.
DEMO_WORDS(HousesAndBoards, { u"고용인 배치", u"Placement" }, { u"배치하기", u"Place him" },
    { u"모든 유저 빙고판 초기화", u"Clear everybody's board" }, { u"빙고판 완성", u"Show the prize" },
    { u"%s의 설명이 들어가야 합니다.", u"Nobody has written yet what there is to know of a %s." });
