/*
 * Gives the functions of the level tables bodies that keep no data and only hand a text naming the
 * function to NOT_BUILT. Several have the same signatures as those in LevelTables.cpp, so a
 * program can link one of the two, not both.
 */
#include "game/char/LevelTables.h"

#include "core/NotBuilt.h"

// The macro's result is returned as a number, a bool and a pointer below, so it has to convert to
// each.
int64_t GetLevelUpExp(int32_t, int32_t) { return NOT_BUILT("get level up exp"); }
int64_t GetLevelUpExp2(int32_t, int32_t) { return NOT_BUILT("get level up exp2"); }
int32_t GetLevelFromExp(int32_t, int64_t) { return NOT_BUILT("get level from exp"); }
int64_t GetExpOfRow(int32_t, int32_t) { return NOT_BUILT("get exp of row"); }
bool SetLevelUpTable(std::span<const std::byte>) { return NOT_BUILT("set level up table"); }
bool SetLevelUpTablePart(std::span<const std::byte>) { return NOT_BUILT("set level up table part"); }
bool SetLevelUpTable2(std::span<const std::byte>) { return NOT_BUILT("set level up table2"); }
void ClearLevelUpTables() { NOT_BUILT("clear level up tables"); }
bool LoadLifeArtTables() { return NOT_BUILT("load life art tables"); }
const LifeArtRow* GetLifeArtRow(int32_t, int32_t) { return NOT_BUILT("get life art row"); }
const LifeArtLimit* GetLifeArtLimit(int32_t) { return NOT_BUILT("get life art limit"); }
bool LoadBonusLightningAdvent() { return NOT_BUILT("load bonus lightning advent"); }
const LightningBonus& GetLightningBonus(bool)
{ /*REF*/
    NOT_BUILT("get lightning bonus");
    // The caller gets a reference, so the bonus must outlive the call; all its values are 0.
    static const LightningBonus none;
    return none;
}
bool IsHelperKind(int32_t) { return NOT_BUILT("is helper kind"); }
