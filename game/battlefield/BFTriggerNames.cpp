/*
 * Translates the words of trigger files into numbers and back, by constant tables that are
 * searched from the front. Condition and action types have a table each, which TypesOf picks by
 * kind; parameters and categories have one of their own. Whatever is not found ends as -1 or null,
 * so the callers need no check of their own before they ask. A found NONE is 0, which is not a
 * failure.
 */
#include "game/battlefield/BFTriggerNames.h"

#include "core/Case.h"

#include <span>

namespace
{
    // One word and its number. The number is written out, so the order of a table's entries does
    // not matter for the result, as long as no word or number occurs twice in it.
    struct Word
    {
        const char16_t* name;
        int32_t id;
    };

    // Numbers are unique within one table only: 5 is MONSTERATTACK here, but LOADEVENT among the
    // actions.
    constexpr Word kConditions[] = { { u"NONE", 0 }, { u"STARTWAR", 1 }, { u"MONSTERKILL", 2 }, { u"AREAENTER", 3 },
        { u"ANYMOVE", 4 }, { u"MONSTERATTACK", 5 }, { u"RECOVERY", 6 }, { u"ITEMGET", 7 }, { u"CHECKUPGRADE", 8 },
        { u"CHECKRESOURCE", 9 }, { u"CHECKMONSTER", 10 }, { u"CHARAREAENTER", 11 }, { u"SHIPIN", 12 },
        { u"SHIPOUT", 13 }, { u"USEMAGIC", 14 }, { u"HPCHECK", 15 }, { u"MPCHECK", 16 }, { u"CLICKCONTRIBUTION", 17 },
        { u"CLICKEVENT", 18 }, { u"CHECKTURN", 19 }, { u"COUNTDOWN", 20 }, { u"TRANSPORTMAKE", 21 }, { u"CHARDIE", 22 },
        { u"MAKETRAP", 23 }, { u"CHECKOBJKILL", 24 }, { u"CAMERAKEY", 25 }, { u"MONSTERKILL2", 26 },
        { u"CHECKUSERATTACK", 27 }, { u"CHECKTIME", 28 }, { u"CHARAREACHECK", 29 }, { u"HPCHECKPERCENT", 30 },
        { u"CHECKOBJHP", 31 }, { u"CHARAREACHECK2", 32 }, { u"CHECKOBJCOUNT", 33 }, { u"CHECKTURN2", 34 },
        { u"ALLYMONSTERCHECK", 35 } };

    // SHOWTEXT3 has number 30 though it stands after 38, so an entry's position must not be taken
    // for its number.
    constexpr Word kActions[] = { { u"NONE", 0 }, { u"STOPTURN", 1 }, { u"STARTTURN", 2 }, { u"VICTORYWAR", 3 },
        { u"FAILWAR", 4 }, { u"LOADEVENT", 5 }, { u"ADDMISSION", 6 }, { u"ADDALLY", 7 }, { u"SHOWTEXT", 8 },
        { u"SHOWTEXT2", 9 }, { u"TIMEDELAY", 10 }, { u"DELETEFOG", 11 }, { u"CREATEFOG", 12 }, { u"CAMERAMOVE", 13 },
        { u"ZOOMIN", 14 }, { u"ZOOMOUT", 15 }, { u"PLAYSOUND", 16 }, { u"MONSTERMOVE", 17 }, { u"MONSTERMAKE1", 18 },
        { u"MONSTERMAKE2", 19 }, { u"ITEMDELETE", 20 }, { u"MONSTERERASE", 21 }, { u"ITEMMAKE", 22 },
        { u"CAMERAEVENT", 23 }, { u"CHANGEHP", 24 }, { u"CHANGEMP", 25 }, { u"CAMERASHAKE", 26 }, { u"AREAZOOMIN", 27 },
        { u"AREAZOOMOUT", 28 }, { u"CHANGEOBJHP", 29 }, { u"FIXWEATHER", 31 }, { u"FIXWIND", 32 }, { u"FIREON", 33 },
        { u"FIREOFF", 34 }, { u"OBJECTERASE", 35 }, { u"OBJECTERASE2", 36 }, { u"MONSTERERASE2", 37 }, { u"POINT", 38 },
        { u"SHOWTEXT3", 30 }, { u"POINT2", 39 }, { u"ADDTIME", 40 }, { u"STARTSKIP", 41 }, { u"STOPSKIP", 42 },
        { u"CHANGEHP2", 43 }, { u"CHANGEOBJHP2", 44 }, { u"EVENTENABLE", 45 }, { u"OBJECTON", 46 },
        { u"MONSTERMAKECHARPOS1", 47 }, { u"MONSTERMAKECHARPOS2", 48 }, { u"AGGROINIT", 49 }, { u"AGGROON", 50 },
        { u"AGGROADD", 51 }, { u"CHARWARP", 52 }, { u"EFFECTAREA", 53 }, { u"MAGIC", 54 }, { u"ALLYWARP", 55 },
        { u"AREAMONSTER", 56 }, { u"ACTIONGROUP", 57 }, { u"CHANGEHP3", 58 }, { u"LOADEVENT2", 59 } };

    // The files use Korean words here: general, character, item, camera, sound and tutorial.
    constexpr Word kCategories[] = { { u"일반", 0 }, { u"캐릭터", 1 }, { u"아이템", 2 }, { u"카메라", 3 },
        { u"사운드", 4 }, { u"튜토리얼", 5 } };

    // These numbers have to agree with BFTriggerParameter. 26 has no entry, nor have the values
    // from 100 on, so GetParameterName gives null for them.
    constexpr Word kParameters[] = { { u"NONE", 0 }, { u"COUNT", 1 }, { u"CHARKIND", 2 }, { u"CHARKIND2", 23 },
        { u"AREAINDEX", 3 }, { u"ALLY", 4 }, { u"OBJKIND", 5 }, { u"ITEMUNIQUE", 6 }, { u"EVENTINDEX", 7 },
        { u"ALLY1", 8 }, { u"ALLY2", 9 }, { u"TEXTINDEX", 10 }, { u"UIPOSITION", 11 }, { u"TIME", 12 },
        { u"SOUNDINDEX", 13 }, { u"X", 14 }, { u"Y", 15 }, { u"ITEMRANK", 16 }, { u"ACTIONTIME", 17 }, { u"HP", 18 },
        { u"MP", 19 }, { u"ACTIVATETURN", 20 }, { u"MODE", 21 }, { u"PERCENT", 22 }, { u"HORIZON", 24 },
        { u"VERTICAL", 25 }, { u"EVENTENABLE", 27 }, { u"RANGE", 28 }, { u"RANGE2", 35 }, { u"EFFECTKIND", 29 },
        { u"SMOKEKIND", 30 }, { u"MAGICKIND", 31 }, { u"OBJKIND2", 32 }, { u"OBJKIND3", 33 }, { u"OBJKIND4", 34 },
        { u"AREAINDEX2", 36 }, { u"GRADE", 38 }, { u"SKILLLEVEL", 39 }, { u"CHARKIND3", 40 }, { u"COUNT2", 41 },
        { u"COUNT3", 42 }, { u"AREAINDEX3", 37 }, { u"AREAINDEX4", 43 }, { u"AREAINDEX5", 44 }, { u"AREAINDEX6", 45 },
        { u"AREAINDEX7", 46 }, { u"ACTIONRANGE", 47 }, { u"ACTIONINDEX", 48 } };

    // Ignores letter case, so "countdown" among the conditions gives 20. A null name matches
    // nothing and gives -1.
    int32_t FindId(std::span<const Word> words, const char16_t* name)
    {
        for (const Word& word : words)
            if (name && EqualNoCase(word.name, name))
                return word.id;
        return -1;
    }

    // The result points to a literal of the table, so it stays valid and nobody has to free it.
    const char16_t* FindName(std::span<const Word> words, int32_t id)
    {
        for (const Word& word : words)
            if (word.id == id)
                return word.name;
        return nullptr;
    }

    // Any other kind gets an empty span, in which the searches find nothing: FindTypeId then gives
    // -1 and GetTypeName null.
    std::span<const Word> TypesOf(int32_t kind)
    {
        if (kind == kTriggerConditions)
            return kConditions;
        return kind == kTriggerActions ? std::span<const Word>(kActions) : std::span<const Word>();
    }
}

int32_t FindTypeId(int32_t kind, const char16_t* name) { return FindId(TypesOf(kind), name); }
const char16_t* GetTypeName(int32_t kind, int32_t type) { return FindName(TypesOf(kind), type); }
int32_t FindParameterId(const char16_t* name) { return FindId(kParameters, name); }
const char16_t* GetParameterName(int32_t parameter) { return FindName(kParameters, parameter); }
int32_t FindCategoryId(const char16_t* name) { return FindId(kCategories, name); }
const char16_t* GetCategoryName(int32_t category) { return FindName(kCategories, category); }
