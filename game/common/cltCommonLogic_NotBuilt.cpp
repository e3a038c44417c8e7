#include "core/NotBuilt.h"
#include "game/common/cltCommonLogic.h"

bool cltCommonLogic::Init() { return NOT_BUILT("loading the shared tables"); }

void cltCommonLogic::StartPlay() { NOT_BUILT("start of play"); }

int32_t cltCommonLogic::SetVersion() { return NOT_BUILT("data version"); }

bool cltCommonLogic::GetVersionText(char16_t (&)[32]) const { return NOT_BUILT("version text"); }

int32_t cltCommonLogic::FindSetupName(const char16_t*) const { return NOT_BUILT("setup names"); }

cltStructureMngBasic* cltCommonLogic::GetStructureManager(int32_t) { return NOT_BUILT("town structures"); }

bool cltCommonLogic::HasKindCode(int32_t, int32_t) { return NOT_BUILT("kind codes"); }

int32_t cltCommonLogic::AddCharFromServer(int32_t, int32_t, const void*)
{
    return NOT_BUILT("characters of a battle room");
}

bool cltCommonLogic::OpenDevTool(int32_t) { return NOT_BUILT("developer tools"); }

int32_t GetIdcServerMode() { return NOT_BUILT("server mode"); }

void SetIdcServerMode(int32_t) { NOT_BUILT("server mode"); }

const char16_t* GetEnemyTypeByValue(int32_t) { return NOT_BUILT("enemy types"); }

int32_t FindEnemyType(const char16_t*) { return NOT_BUILT("enemy types"); }

const char16_t* GetEnemyTypeName(int32_t) { return NOT_BUILT("enemy types"); }

const char16_t* GetKindText(int32_t, bool) { return NOT_BUILT("texts of kinds"); }

int32_t MakeAnswerChoices(int32_t, int32_t (&)[5]) { return NOT_BUILT("answer choices"); }

int32_t FindDevToolNumber(const char16_t*) { return NOT_BUILT("developer tools"); }
