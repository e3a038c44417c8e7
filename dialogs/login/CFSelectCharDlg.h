// The characters of the account on this server: choose one and enter, make a new one, or have one deleted after a time.
// The client keeps the list that the server sends; this dialog shows its first five entries.
#pragma once

#include "core/WhoIds.h"
#include "dialogs/login/HeroStage.h"
#include "net/records/CharList.h"
#include "scenegraph/NiPointer.h"
#include "ui/CDialogInterface.h"

class CDUIStatic;
class NiAVObject;

class CFSelectCharDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 35 };

    CFSelectCharDlg();
    ~CFSelectCharDlg() override;

    void Open(bool offerCreation); // offering: an account without a character is asked to make one
    void Hide() override;
    void Reset() override;   // the list has changed
    void Refresh() override; // … and is shown again
    void ShowAnew();         // both; what the server allows stays
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;

    void SetCreationLimited(bool on);
    void SetJumpingMode(bool on); // characters can be made that begin at a higher level
    void SetBlocked(bool on);     // while the invitation to make a hero lies over it
    void PressMake();             // whichever of the two buttons is offered
    void DisableKeepCharButton();
    void UpdateKeptChars(); // one of them has come or gone
    void UpdateSlotLabels(int32_t kind, int32_t position, int32_t entry);
    // Asks the server to let a character in. Person 0: the one that is selected.
    void SelectCharacter(bool fromButton, PersonId personId);
    static bool ChooseFreeEntry(); // for a new hero; false: there is no place, and the player was told why
    bool TakeEntered() { return std::exchange(entered, false); } // a character was chosen since the last call

protected:
    const DialogLayout& Layout() const override;
    void OnCreate() override;
    void Action() override;

private:
    static constexpr int32_t kSlots = kServerCharCount;

    // Slots and the character that is shown
    void LayOutSlots();
    void ChooseSlot(int32_t position);
    void ShowEntry(int32_t entry);
    void ShowDeleteTime(const CharListEntry& entry);
    void ShowModel(const CharListEntry& entry);
    void ShowPictures(bool on);
    void ShowJumpingGlow(bool on); // round the button that makes such a character

    // What the player does
    void EnterSlot(int32_t position);
    void EnterFromPicture();
    void EnterSelected() { SelectCharacter(true, {}); }
    void Make() { OpenCreation(false); }
    void MakeJumping() { OpenCreation(true); }
    void OpenCreation(bool jumping);
    void AskToDelete();
    void AskToConfirmDeletion();
    void AskToKeep();
    void GoToWorlds();
    void GoToLogin();
    void ToggleKeptChars();

    static CharListEntry* GetSelected(); // null for an empty slot
    bool RequireConnection();
    bool IsClosedForPlayers() const;
    void AskDeletion(int32_t text, uint8_t action);

    CDUIImageStatic *namePicture, *slotPicture, *leftDecoration, *rightDecoration, *worldPicture;
    CDUIStatic *nameLabel, *deleteLabel, *slotNames[kSlots], *slotLevels[kSlots], *worldName;
    CDUIButton *deleteOk, *deleteCancel, *slotButtons[kSlots], *makeJumping, *enter, *make, *remove, *toWorlds,
        *toLogin, *keptChars;

    HeroStage stage{ *this };
    NiPointer<NiAVObject> jumpingGlow;
    int32_t shownEntry = -1;
    int32_t selectedSlot = -1;
    float pictureAlpha = 0;
    bool emptySlotShown = false; // the slot's picture fades in
    bool laidOut = false;
    bool entered = false;
    bool fromPicture = false;
    bool renamePending = false;
    bool keepsChars = false;
    bool creationLimited = false;
};
