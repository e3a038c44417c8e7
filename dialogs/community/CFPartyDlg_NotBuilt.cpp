/*
 * Gives member functions of CFPartyDlg bodies that do no party work. Each body consists of one use
 * of NOT_BUILT, which receives the qualified name of the function as text. Parameters stay unnamed
 * because no body reads them, and neither the member table nor the party id is touched.
 */
#include "core/NotBuilt.h"
#include "dialogs/community/CFPartyDlg.h"

// Where a value is returned, it is whatever NOT_BUILT yields, so the macro's result has to convert
// to bool and to the integer types.
bool CFPartyDlg::IsInParty() const { return NOT_BUILT("CFPartyDlg::IsInParty"); }
int32_t CFPartyDlg::GetPartyId() const { return NOT_BUILT("CFPartyDlg::GetPartyId"); }
int32_t CFPartyDlg::GetMode() const { return NOT_BUILT("CFPartyDlg::GetMode"); }
uint8_t CFPartyDlg::GetOwnMemberFlag() const { return NOT_BUILT("CFPartyDlg::GetOwnMemberFlag"); }
bool CFPartyDlg::IsPartyMember(int32_t) const { return NOT_BUILT("CFPartyDlg::IsPartyMember"); }
// The same result must convert to a pointer here too.
PartyMemberEntry* CFPartyDlg::GetMember(int32_t) { return NOT_BUILT("CFPartyDlg::GetMember"); }
void CFPartyDlg::EnableRaidButtons(bool) { NOT_BUILT("CFPartyDlg::EnableRaidButtons"); }
void CFPartyDlg::MoveToMember(int32_t) { NOT_BUILT("CFPartyDlg::MoveToMember"); }
// In the void functions the macro stands as a statement and its result is dropped.
void CFPartyDlg::OnPartyCreated(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnPartyCreated"); }
void CFPartyDlg::OnPartyJoined(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnPartyJoined"); }
void CFPartyDlg::OnPartyDeleted(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnPartyDeleted"); }
void CFPartyDlg::OnMemberAdded(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnMemberAdded"); }
void CFPartyDlg::OnMemberLeft(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnMemberLeft"); }
void CFPartyDlg::OnMemberExpelled(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnMemberExpelled"); }
void CFPartyDlg::OnAllMembers(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnAllMembers"); }
void CFPartyDlg::OnLeaderChanged(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnLeaderChanged"); }
void CFPartyDlg::SetMemberMapPos(const cltMsg&) { NOT_BUILT("CFPartyDlg::SetMemberMapPos"); }
void CFPartyDlg::OnMemberStatus(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnMemberStatus"); }
void CFPartyDlg::OnSearchModeChanged(uint8_t) { NOT_BUILT("CFPartyDlg::OnSearchModeChanged"); }
void CFPartyDlg::OnRaidPartyCreated(const cltMsg&) { NOT_BUILT("CFPartyDlg::OnRaidPartyCreated"); }
void CFPartyDlg::SetMemberFollowValue(int16_t, uint8_t) { NOT_BUILT("CFPartyDlg::SetMemberFollowValue"); }
