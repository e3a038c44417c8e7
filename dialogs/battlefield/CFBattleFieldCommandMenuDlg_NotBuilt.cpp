/*
 * Gives a number of the command menu's methods a body that does no more than pass the method's own
 * qualified name to NOT_BUILT. The parameters are unnamed because the bodies read none of them,
 * and the methods share no state and need no order of calls. Each name is a string written by
 * hand, so renaming a method means changing its string too, or it will name the wrong one.
 */
#include "core/NotBuilt.h"
#include "dialogs/battlefield/CFBattleFieldCommandMenuDlg.h"

void CFBattleFieldCommandMenuDlg::SetMenu(int32_t, int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFBattleFieldCommandMenuDlg::SetMenu");
}
void CFBattleFieldCommandMenuDlg::SelectCharacterSlot(int32_t)
{
    NOT_BUILT("CFBattleFieldCommandMenuDlg::SelectCharacterSlot");
}
void CFBattleFieldCommandMenuDlg::SetTargetCharacter(int32_t)
{
    NOT_BUILT("CFBattleFieldCommandMenuDlg::SetTargetCharacter");
}
void CFBattleFieldCommandMenuDlg::ClickSlot(int32_t) { NOT_BUILT("CFBattleFieldCommandMenuDlg::ClickSlot"); }
void CFBattleFieldCommandMenuDlg::OpenSummonList() { NOT_BUILT("CFBattleFieldCommandMenuDlg::OpenSummonList"); }
void CFBattleFieldCommandMenuDlg::ShowObjectShortcut(int32_t)
{
    NOT_BUILT("CFBattleFieldCommandMenuDlg::ShowObjectShortcut");
}
void CFBattleFieldCommandMenuDlg::SetSlotsEnabled(bool) { NOT_BUILT("CFBattleFieldCommandMenuDlg::SetSlotsEnabled"); }
void CFBattleFieldCommandMenuDlg::ConfirmPlacement(int32_t)
{
    NOT_BUILT("CFBattleFieldCommandMenuDlg::ConfirmPlacement");
}
void CFBattleFieldCommandMenuDlg::EndPlacement() { NOT_BUILT("CFBattleFieldCommandMenuDlg::EndPlacement"); }
void CFBattleFieldCommandMenuDlg::ConfirmRevive(int32_t) { NOT_BUILT("CFBattleFieldCommandMenuDlg::ConfirmRevive"); }
void CFBattleFieldCommandMenuDlg::ShowAutoMove(int32_t, int32_t, int32_t)
{
    NOT_BUILT("CFBattleFieldCommandMenuDlg::ShowAutoMove");
}
void CFBattleFieldCommandMenuDlg::ShowAutoMoveCancel(int32_t)
{
    NOT_BUILT("CFBattleFieldCommandMenuDlg::ShowAutoMoveCancel");
}
void CFBattleFieldCommandMenuDlg::ShowAutoMoveStop(int32_t)
{
    NOT_BUILT("CFBattleFieldCommandMenuDlg::ShowAutoMoveStop");
}
// The body itself writes nothing to the string it is given by reference.
void CFBattleFieldCommandMenuDlg::GetAtlasPath(int32_t, std::u16string&) const
{
    NOT_BUILT("CFBattleFieldCommandMenuDlg::GetAtlasPath");
}
