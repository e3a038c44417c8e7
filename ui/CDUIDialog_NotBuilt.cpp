/*
 * Answers for the dialog's model methods in a build without models: calls that would change a
 * model go to NOT_BUILT, while queries report that there is none.
 */
#include "core/NotBuilt.h"
#include "ui/CDUIDialog.h"

void CDUIDialog::Attach3DObject(NiAVObject*) { NOT_BUILT("models in dialogs"); }
void CDUIDialog::Detach3DObject(NiAVObject*) { NOT_BUILT("models in dialogs"); }
void CDUIDialog::SetNodePosition(NiAVObject*, int32_t, int32_t) { NOT_BUILT("models in dialogs"); }
void CDUIDialog::SetModelPosition(int32_t, int32_t) { NOT_BUILT("models in dialogs"); }
// Does nothing and stays silent, unlike the setters around it.
void CDUIDialog::MoveModelBy(int32_t, int32_t) {}
void CDUIDialog::SetModelViewport(Rect, bool) { NOT_BUILT("models in dialogs"); }
void CDUIDialog::SetNifBG(int32_t) { NOT_BUILT("models in dialogs"); }
void CDUIDialog::ClearNifBG() { NOT_BUILT("models in dialogs"); }
bool CDUIDialog::HasNifBG() const { return false; }
bool CDUIDialog::RenderGameBryo() { return false; }
