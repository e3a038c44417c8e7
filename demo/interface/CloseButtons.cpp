// Windows whose layout has a close button of its own, in place of the one that a window's frame brings.
#include "demo/interface/LayoutWriter.h"

#include <algorithm>

// Layouts whose own button is called button_close. Names are compared whole and with their case,
// so an entry must be spelled exactly as the caller passes it: dialog_Diary does not match
// dialog_diary. The order of entries has no effect, since the lookup walks through the whole list.
static constexpr std::u16string_view kWithClose[] = { u"dialog_artappraise", u"dialog_attendEventDlg",
    u"dialog_AutoBot", u"dialog_battlegageskill", u"dialog_birthdayconfirm", u"dialog_BufList", u"dialog_CardGacha",
    u"dialog_CardRoulette", u"dialog_CashExchangeDlg", u"dialog_CelebrateMsg", u"dialog_CharInfo",
    u"dialog_ChatHeroNPC", u"dialog_chatmemberlist", u"dialog_Cityhall_Design", u"dialog_CollectionBuffInfoDlg",
    u"dialog_ColStrMenu", u"dialog_CorpsSolHall", u"dialog_csguildcraft", u"dialog_DailyBingo", u"dialog_DAVSolDicInfo",
    u"dialog_DAVSolSkillInfo", u"dialog_Diary", u"dialog_employeemanagerroom", u"dialog_enablebaterpostitem",
    u"dialog_enchant", u"dialog_EnchantnRepair", u"dialog_equipboxstrengthen", u"dialog_EventNotice",
    u"dialog_eventscroll_notice", u"dialog_FavoriteSubDel", u"dialog_fishpoint", u"dialog_GetPackItem",
    u"dialog_GNGWCWinnerDlg", u"dialog_guild_chiefmenu", u"dialog_guild_guildinfo", u"dialog_guild_makeconfirm",
    u"dialog_guild_membermenu", u"dialog_guildcraftchat", u"dialog_happylevelup", u"dialog_healer",
    u"dialog_herospecialization", u"dialog_HistoryInvasionEventMain", u"dialog_HistoryInvasionEventRank",
    u"dialog_hottimeevent", u"dialog_housebasicinfodlg", u"dialog_housechangesolResult", u"dialog_housechestdlg",
    u"dialog_Housecraft", u"dialog_housecraftskill", u"dialog_HouseEmployee", u"dialog_HouseFacility",
    u"dialog_housefurniturewarehouse", u"dialog_housegoodeye", u"dialog_housegoodeyeboard", u"dialog_HousePostBoxDlg",
    u"dialog_HousePullSol", u"dialog_houserestfee", u"dialog_housesolhuntmap", u"dialog_initsecondpassword",
    u"dialog_invenlist", u"dialog_itemexchangebook", u"dialog_itemspecialstrengthen", u"dialog_itemstrengthen",
    u"dialog_KOWCVotingSystemBaseDlg", u"dialog_kzmservermove", u"dialog_KZPointGet", u"dialog_kzpointuse",
    u"dialog_LevelPassSystemDlg", u"dialog_magicskillinit", u"dialog_mainbg", u"dialog_marketpriceinfo",
    u"dialog_MassBoxOpen", u"dialog_MassBoxOpenResult", u"dialog_Monsterinfo", u"dialog_MsgBox", u"dialog_mybuffinfo",
    u"dialog_MyCorpsInfo", u"dialog_nationbase", u"dialog_nationchiefbase", u"dialog_NewSkillinfo", u"dialog_NotifyMsg",
    u"dialog_npcfindpos", u"dialog_npcitemrepair", u"dialog_PersonalShopBase", u"dialog_PersonEventNotice",
    u"dialog_PGameInfo", u"dialog_PointInfo", u"dialog_PostOfficeRecord", u"dialog_PrivateTrade",
    u"dialog_privatetradelist", u"dialog_QuestInfo", u"dialog_questinit", u"dialog_questtimeattackinfo",
    u"dialog_RepositoryItemSelect", u"dialog_ridestrengthen", u"dialog_Ridingpoint", u"dialog_Roulette",
    u"dialog_sendHeart", u"dialog_SendHeart_Message", u"dialog_SolAdvice", u"dialog_solcongratulation",
    u"dialog_SolEquipInven", u"dialog_SolInvenAll", u"dialog_SolSkinSet", u"dialog_StageOver",
    u"dialog_steward_decostate", u"dialog_strbase", u"dialog_tower", u"dialog_TradeNPCSell", u"dialog_treasuremap",
    u"dialog_TSecondPassRegist", u"dialog_tworldmap", u"dialog_VillageStrInfo", u"dialog_visualgoodeye" };
// Layouts whose own button is called button_exit. Put a name in one list only: the other list is
// asked first, so a name in both would get button_close and its entry here would have no effect.
static constexpr std::u16string_view kWithExit[] = { u"dialog_AccountSolTrans", u"dialog_battlefieldentry",
    u"dialog_battlefieldmainmappopup", u"dialog_battlefieldroomlist", u"dialog_bfnormalscoreboard",
    u"dialog_BGAffairResult", u"dialog_BGApply", u"dialog_BGentry", u"dialog_booty_item", u"dialog_combatinvitation",
    u"dialog_DiaryMissionBoard", u"dialog_DormantUserWelcome", u"dialog_event_text_dlg", u"dialog_eventtournamenttable",
    u"dialog_GachaChallenge", u"dialog_GetPackSelect", u"dialog_guildrankinfor", u"dialog_limitnotify",
    u"dialog_loatier", u"dialog_MaxLevIndunBestRank", u"dialog_NewQuest", u"dialog_pandorabox",
    u"dialog_pandoraboxbase", u"dialog_pandoraboxreward", u"dialog_questselectitem", u"dialog_ServerMission",
    u"dialog_ServerMissionEnd", u"dialog_TitleInfo", u"dialog_tutorialsol" };

// Gives the name of the close button in the dialog's own layout, or an empty view if the dialog is
// in neither list; a caller can tell by this that the layout brings none. The views point to
// literals, which live as long as the program, so the result may be kept.
std::u16string_view GetOwnCloseButton(std::u16string_view dialog)
{
    // A count of zero is false and any other is true, so a name entered twice does no harm. For
    // dialog_loatier the first count is 0 and the second 1, which gives button_exit; for
    // dialog_tower the first count already decides and the second list is not read. An empty name
    // is in neither list and gives an empty result.
    return std::ranges::count(kWithClose, dialog)  ? u"button_close"
           : std::ranges::count(kWithExit, dialog) ? u"button_exit"
                                                   : u"";
}
