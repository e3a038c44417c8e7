#include "core/NotBuilt.h"
#include "dialogs/world/CFWorldMapDlg.h"

void CFWorldMapDlg::SetVillageInvaded(int32_t, bool) { NOT_BUILT("CFWorldMapDlg::SetVillageInvaded"); }
void CFWorldMapDlg::CreateWeatherMarks() { NOT_BUILT("CFWorldMapDlg::CreateWeatherMarks"); }
void CFWorldMapDlg::PlaceWeatherMark(int32_t) { NOT_BUILT("CFWorldMapDlg::PlaceWeatherMark"); }
void CFWorldMapDlg::RemoveWeatherMark(int32_t) { NOT_BUILT("CFWorldMapDlg::RemoveWeatherMark"); }
void CFWorldMapDlg::SwapWeatherMarks(int32_t, int32_t) { NOT_BUILT("CFWorldMapDlg::SwapWeatherMarks"); }
void CFWorldMapDlg::ResetWeatherMarks() { NOT_BUILT("CFWorldMapDlg::ResetWeatherMarks"); }
void CFWorldMapDlg::HideWeatherMarks() { NOT_BUILT("CFWorldMapDlg::HideWeatherMarks"); }
