// The base of windows in which somebody works on the player's things. The player lays an item, and what the work takes,
// from a page of his bag into places; a gauge runs for a second; then one request goes out. Which things may lie where,
// what is said of them and what is sent is each window's own.
#pragma once

#include "dialogs/item/ItemSlotDialog.h"
#include "game/item/ItemEntry.h"
#include "game/item/ItemSearchResult.h"
#include "game/item/cltItemManagerClient.h"

#include <array>
#include <functional>
#include <initializer_list>
#include <span>
#include <string>

class CDUIImageStatic;
class CFSolInven;

// Goes on from the last item that `take` accepted, once round the player's things; false when it accepts none.
bool PickNextItem(
    ItemSearchResult& last, ItemTypeFlag typeBits, uint32_t filter, const std::function<bool(const ItemEntry&)>& take);

class ItemWorkDialog : public ItemSlotDialog
{
public:
    bool OnEvent(int32_t event, int32_t controlId, CDUIControl* control) override;
    void Action() override;
    void Refresh() override;
    void DrawHookAfter(int32_t originX, int32_t originY) override;
    bool TakeDrop(const CDUIControl& control, const PickedItem& thing) override;

protected:
    enum Place : int32_t
    {
        kTarget,
        kSacrifice, // a second item that is used up
        kMaterial,
        kPlaces,
    };
    static constexpr Place kAll[] = { kTarget, kSacrifice, kMaterial };
    using Parts = ItemEntry[kPlaces]; // as the checks of the item manager answer them

    virtual void TakeItem(const ItemEntry& entry, Place place) = 0; // the player lays it there
    virtual void ShowState() = 0;  // texts and buttons, after each change and some times a second
    virtual void FinishWork() = 0; // the gauge is full
    virtual bool MayFinish() { return true; }
    virtual void ResetWork();  // all places are empty again
    virtual void CheckParts(); // what was used or changed meanwhile leaves its place
    static bool IsInGame();    // before, the window is only a window

    // The lists that show the places, and the gauge of the work; null for what the window lacks. One with a bag of its
    // own sets up its places alone.
    void SetUpWork(const CDUIControl& bagPlace, std::array<CDUIListView*, kPlaces> lists, CDUIImageStatic* newGauge,
        CDUIImageStatic* newGaugeBack = nullptr);

    void SetUpPlaces(
        std::array<CDUIListView*, kPlaces> lists, CDUIImageStatic* newGauge, CDUIImageStatic* newGaugeBack = nullptr);

    const ItemEntry& Part(Place place) const { return parts[size_t(place)]; }    // to look at
    const PickedItem& Thing(Place place) const { return things[size_t(place)]; } // to send
    bool Has(Place place) const { return Part(place).item.unique > 0; }
    void Put(const ItemEntry& entry, Place place, int32_t shownCount = 1); // the whole stack stays behind what is shown
    void PutAll(const Parts& found, int32_t neededCount);
    // Lays an item down with all that its strengthening takes, unless the item manager refuses: 0, or why.
    int32_t Offer(const ItemEntry& entry, int32_t mode, int32_t preferredMaterial = 0);
    void OfferMaterial(const ItemEntry& entry, int32_t mode);                       // for the item that lies there
    const cltItemManagerClient::SelectedMaterial& Needed() const { return needed; } // by the last check that passed
    void Remove(Place place);
    bool IsStillThere(Place place) const; // in the bag, and unchanged but for its place
    struct Missing
    {
        Place place;
        TextId text;
    };
    bool AreThere(std::initializer_list<Missing> places) const; // says what is gone
    bool IsAnyHeld() const;                                     // by the player's own shop

    bool IsWorking() const { return working; }
    static constexpr int16_t kHammer = 9;
    void StartWork(int16_t sound = kHammer); // 0: silently
    // … that uses up a second item. The player is asked before one with stones in its sockets goes.
    void StartWithSacrifice(bool fits, const std::u16string& otherwise);
    void StopWork();
    // "Yes" is for the things that lie there when the player is asked: with another one the question goes.
    void AskToWork(TextId title, const std::u16string& text, Answer yes);

    bool PickNext(ItemTypeFlag typeBits, uint32_t filter, const std::function<bool(const ItemEntry&)>& take)
    {
        return PickNextItem(lastPick, typeBits, filter, take);
    }
    void ForgetPick() { lastPick = {}; }     // the next one is looked for from the bag's beginning
    void GoOnBehind(const ItemEntry& entry); // … from there

    struct Refusal
    {
        int32_t code; // of the item manager's checks
        TextId text;
        int16_t sound = 0;
    };
    static constexpr int32_t kAnyCode = -1; // the last line of a list
    static constexpr int16_t kRefusedSound = 171;
    static void Refuse(std::span<const Refusal> refusals, int32_t code);
    static void Refuse(TextId text, int16_t sound = kRefusedSound, LineColour colour = kLineRed);

    static int32_t FirstMaterial(std::span<const int32_t> list); // the list's last when it holds none
    static int32_t StepOf(const cltItem& item) { return item.grade - cltItem::kPlainGrade; }
    static cltItemManagerClient& Items();

    void PlaceLeftOfBag(); // where the large bag is open

    CFSolInven* bag = nullptr;
    ItemEntry refused; // the last item that was not taken: the window says what it would need

private:
    void PutDown(const CDUIListView& from);
    void ShowGauge(bool on, int32_t width);

    std::array<ItemEntry, kPlaces> parts;
    std::array<PickedItem, kPlaces> things; // the same
    cltItemManagerClient::SelectedMaterial needed;
    std::array<CDUIListView*, kPlaces> views{};
    CDUIImageStatic *gauge = nullptr, *gaugeBack = nullptr;
    int32_t gaugeWidth = 0;
    bool working = false;
    uint32_t workStart = 0;
    ItemSearchResult lastPick;
};

// The squad's first stack of one of these with that many; the master's things come first.
ItemEntry FindStack(std::span<const int32_t> uniques, int32_t count);
