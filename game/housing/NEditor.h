// What the mouse does with the decorations of a house: one editor is current at a time.
#pragma once

#include "game/housing/NDecoration.h"
#include "scenegraph/NiPick.h"

namespace DECSYS
{
    class NDecorationItem;
    class NDecorationPanel;

    struct Ray
    {
        NiPoint3 origin, direction;
    };

    class NEditor
    {
    public:
        explicit NEditor(NDecorationSystem& system, EditorKind kind) : system(system), kind(kind) {}
        virtual ~NEditor() = default;

        EditorKind GetKind() const { return kind; }
        virtual void Reset() {}
        virtual void Enter(); // the running one collects what is hovered and clicked
        virtual void Leave();
        virtual bool TakeOff(NDecoration&) { return false; }
        virtual void OnSpaceRemoved(const NDecorationSpace&) {}
        virtual void OnDecorationRemoved(const NDecoration&) {}

        // Those that edit hand over to the editor of what is picked.
        NDecoration* PickDecorationAt(int32_t x, int32_t y, bool notify);

    protected:
        Ray ScreenRay(int32_t x, int32_t y) const; // no direction without a camera
        std::vector<NiPick::Record> Pick(const Ray& ray, bool withHidden = false) const; // nearest first
        static Ray DownAt(float x, float y) { return { { x, y, 500 }, { 0, 0, -1 } }; }

        NDecorationSystem& system;

    private:
        const EditorKind kind;
    };

    // Carries furniture under the mouse and puts it down.
    class NEditorPlacement final : public NEditor
    {
    public:
        explicit NEditorPlacement(NDecorationSystem& system) : NEditor(system, EditorKind::Placement) {}

        // False: nothing there can carry it, and it floats under the mouse.
        bool MoveTo(NDecoration& decoration, int32_t x, int32_t y);
        bool MoveAlong(NDecorationItem& item, const Ray& ray);
        bool PlaceOnPickedSpace(NDecoration& decoration, float worldX, float worldY);
        bool Drop(NDecoration& decoration);
        bool Rotate(NDecoration& decoration, float radians);

        void Reset() override { target = nullptr; }
        bool TakeOff(NDecoration& decoration) override;
        void OnSpaceRemoved(const NDecorationSpace& space) override { target = target == &space ? nullptr : target; }

    private:
        NDecorationSpace* FindSpaceFor(const NDecorationItem& item, const NiAVObject* hit) const;
        void PlaceAt(NDecorationItem& item, NDecorationSpace& space, const NiPoint3& point);
        void Float(NDecorationItem& item, const Ray& ray);
        bool CanStick(const NiPoint3& point, const NDecorationSpace& space, NDecorationItem& item) const;

        NDecorationSpace* target = nullptr; // below the carried piece
    };

    // Lays wallpaper and tiles.
    class NEditorPaint final : public NEditor
    {
    public:
        explicit NEditorPaint(NDecorationSystem& system) : NEditor(system, EditorKind::Paint) {}

        void SetPaintKind(SpaceKind kind); // wallpaper or tiles
        bool HoverAt(int32_t x, int32_t y, bool highlight) { return Hover(ScreenRay(x, y), highlight); }
        bool HoverAtWorldPoint(float x, float y, bool highlight) { return Hover(DownAt(x, y), highlight); }
        bool Hover(const Ray& ray, bool highlight);
        bool ApplyCurrent(NDecoration& panel);
        NDecoration* RemoveCurrentPanel(); // answers which it was
        void ClearHover();
        const NDecorationPanel* GetCurrentPanel() const { return panel; }

        void Reset() override;
        void Enter() override;
        void Leave() override;
        bool TakeOff(NDecoration& decoration) override;
        void OnSpaceRemoved(const NDecorationSpace& removed) override;
        void OnDecorationRemoved(const NDecoration& removed) override;

    private:
        void Light(bool on);

        SpaceKind paintKind = SpaceKind::Wallpaper;
        NDecorationSpace* space = nullptr;
        NDecorationPanel* panel = nullptr; // on top of that surface; null: it is bare
    };
}
