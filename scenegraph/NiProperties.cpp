/*
 * Registers the property classes for streaming, builds the shared default state and defines how
 * each property is laid out in a file. One Stream method serves reading and writing, so the order
 * of its calls is the file layout. The base part comes first, then packed flags, then plain values
 * where a class has them.
 */
#include "scenegraph/NiArchive.h"
#include "scenegraph/NiDitherProperty.h"
#include "scenegraph/NiPropertyState.h"
#include "scenegraph/NiStream.h"

NI_STREAMABLE(NiAlphaProperty);
NI_STREAMABLE(NiDitherProperty);
NI_STREAMABLE(NiFogProperty);
NI_STREAMABLE(NiMaterialProperty);
NI_STREAMABLE(NiShadeProperty);
NI_STREAMABLE(NiSpecularProperty);
NI_STREAMABLE(NiStencilProperty);
NI_STREAMABLE(NiVertexColorProperty);
NI_STREAMABLE(NiWireframeProperty);
NI_STREAMABLE(NiZBufferProperty);

const NiPointer<NiPropertyState>& NiPropertyState::GetDefault()
{
    // Built once, on the first call; later calls share the same object.
    static const NiPointer<NiPropertyState> state = []
    {
        NiPointer<NiPropertyState> made = new NiPropertyState;
        // The new properties start without references, and Set gives each its owner. Texturing is
        // left out, so its slot stays null.
        for (NiProperty* property : std::initializer_list<NiProperty*>{ new NiAlphaProperty, new NiDitherProperty,
                 new NiFogProperty, new NiMaterialProperty, new NiShadeProperty, new NiSpecularProperty,
                 new NiStencilProperty, new NiVertexColorProperty, new NiWireframeProperty, new NiZBufferProperty })
            made->Set(property);
        return made;
    }();
    return state;
}

void NiAlphaProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    // The numbers are bit position and, for enums, width: source fills bits 1 to 4, destination 5
    // to 8, testFunction 10 to 12. Blending and testing alone make 1 + 512 = 513.
    io.Flags()
        .Bit(blending, 0)
        .Enum(source, 1, 4, Factor::SourceAlphaSaturate)
        .Enum(destination, 5, 4, Factor::SourceAlphaSaturate)
        .Bit(testing, 9)
        .Enum(testFunction, 10, 3, TestFunction::Never)
        .Bit(noSorter, 13);
    io(testReference);
}

void NiMaterialProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    io(ambient)(diffuse)(specular)(emissive)(glossiness)(alpha);
}

void NiVertexColorProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    // Lighting sits in bit 3 and source in bits 4 and 5; the bits below are not touched here.
    io.Flags().Enum(lighting, 3, 1, Lighting::EmissiveAmbientDiffuse).Enum(source, 4, 2, Source::AmbientDiffuse);
}

void NiZBufferProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Flags().Bit(testing, 0).Bit(writing, 1).Enum(testFunction, 2, 3, TestFunction::Never);
}

void NiStencilProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    // In files, "always" and "never" stand the other way round than in the other tests.
    const auto swapEnds = [](TestFunction function)
    {
        return function == TestFunction::Always  ? TestFunction::Never
               : function == TestFunction::Never ? TestFunction::Always
                                                 : function;
    };
    // Goes through a local because the archive may read or write it. The swap undoes itself:
    // Always is written as Never and turned back afterwards, so writing leaves the property
    // unchanged.
    TestFunction stored = swapEnds(testFunction);
    io.Flags()
        .Bit(on, 0)
        .Enum(fail, 1, 3, Action::Invert)
        .Enum(depthFail, 4, 3, Action::Invert)
        .Enum(pass, 7, 3, Action::Invert)
        .Enum(drawMode, 10, 2, DrawMode::Both)
        .Enum(stored, 12, 3, TestFunction::Never);
    // Must follow the flags, as only then does stored hold what was read.
    testFunction = swapEnds(stored);
    io(reference)(mask);
}

void NiFogProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Flags().Bit(on, 0).Enum(mode, 1, 3, Mode::VertexAlpha);
    io(depth)(color);
}

void NiSpecularProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Flags().Bit(on, 0);
}

void NiWireframeProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Flags().Bit(on, 0);
}

void NiDitherProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Flags().Bit(on, 0);
}

void NiShadeProperty::Stream(NiArchive& io)
{
    Super::Stream(io);
    io.Flags().Bit(on, 0);
}
