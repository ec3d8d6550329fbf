/*
 * Decides which .NET type holds a value of a type found in the tables. HolderOf takes a working
 * type as it is, builds a List for arrays and lists, and looks other plain words up in one
 * dictionary. For a listed class it uses the integer of an enumeration, Component for components,
 * and otherwise the working ancestor from AncestorOf or a listed object. AncestorOf depends on
 * ClassTables to walk the bases, and on the same dictionary for the word at their end.
 */
using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Edition;

/// <summary>The words in which the tables name what is no class of the edition, and what holds such a value here.</summary>
internal static class TypeWords
{
    /// <summary>
    /// Stands in where a type argument is not known, as for the parameters of a generic class taken
    /// by itself or of an outer class. Its word is among Others, so its holder is object.
    /// </summary>
    public static readonly FoundType AnyObject = new("object-reference", []);

    /// <summary>
    /// Engine enumerations, held as int. The pieces are joined and later split at single spaces, so
    /// each piece but the last must end in one, or two words would fuse.
    /// </summary>
    private const string Integers = "layer-mask text-alignment-options text-anchor grid-layout-group-axis grid-layout-group-constraint "
        + "grid-layout-group-corner rect-transform-axis cursor-lock-mode weighted-mode aspect-ratio-fitter-aspect-mode rolloff-mode";

    /// <summary>
    /// Held as plain Component. A word with a closer working type, such as "scroll-view", has its
    /// own entry below and must not stand here as well.
    /// </summary>
    private const string Components = "component camera virtual-camera light animator legacy-animation particle-system renderer mesh-renderer "
        + "sprite-renderer skinned-mesh-renderer sprite-mask mesh-filter collider canvas canvas-group canvas-scaler audio-source video-player volume "
        + "layout-group layout-element grid-layout-group content-size-fitter graphic-raycaster dropdown button toggle toggle-group slider scroll-bar "
        + "selectable mesh-effect graphic maskable-graphic image raw-image world-space-text-label";

    /// <summary>Assets and run-time values, which are kept as the data gives them.</summary>
    private const string Others = "asset-reference data-asset texture render-texture sprite sprite-atlas material shader mesh font font-asset "
        + "text-asset cubemap audio-clip video-clip animation-clip animator-controller timeline asset-bundle inline-sprite-asset text-color-gradient "
        + "volume-profile timeline-clip-asset timeline-behavior timeline-track timeline-clip timeline-marker timeline-signal button-control curve-key "
        + "exposed object-reference type-reference running-routine routine exception string-builder callback map set queue task optional bit-array "
        + "file-handle own-object own-transform array list ref out nothing";

    /// <summary>
    /// Each group is split into one entry per word, so "vector2 int-vector2" gives two keys with
    /// the same type. ToDictionary throws on a repeated word, which would make the first use of
    /// this class fail. The entries for "array" and "list" serve Contains, since HolderOf handles
    /// both words before it reaches the lookup.
    /// </summary>
    private static readonly Dictionary<string, Type> Types = new (string Words, Type Type)[]
    {
        ("bool", typeof(bool)), ("char16", typeof(char)), ("string", typeof(string)), ("float32", typeof(float)), ("float64", typeof(double)),
        ("int8", typeof(sbyte)), ("int16", typeof(short)), ("int32 " + Integers, typeof(int)), ("int64", typeof(long)),
        ("uint8", typeof(byte)), ("uint16", typeof(ushort)), ("uint32", typeof(uint)), ("uint64", typeof(ulong)), ("native-pointer", typeof(nint)),
        ("vector2 int-vector2", typeof(Vector2)), ("vector3 int-vector3", typeof(Vector3)), ("vector4 rect int-rect rect-offset", typeof(Vector4)),
        ("rotation", typeof(Quaternion)), ("matrix", typeof(Matrix4x4)), ("bounds", typeof((Vector3 Center, Vector3 Extents))),
        ("color color32", typeof(Rgba)), ("curve", typeof(Curve)), ("gradient", typeof(Gradient)), ("event", typeof(Signal<object?>)),
        ("date-time", typeof(DateTime)), ("time-span", typeof(TimeSpan)),
        ("object", typeof(Node)), ("transform", typeof(Transform)), ("rect-transform", typeof(RectTransform)),
        ("text-label plain-text-label", typeof(Label)), ("scroll-view", typeof(ScrollArea)), ("input-field text-input-field", typeof(TextInput)),
        ("timeline-director", typeof(Director)), (Components, typeof(Component)), (Others, typeof(object)),
    }.SelectMany(group => group.Words.Split(' '), (group, word) => KeyValuePair.Create(word, group.Type)).ToDictionary();

    /// <summary>
    /// FoundType.IsKnown relies on this. For a word that is missing here, the lookup in HolderOf
    /// throws KeyNotFoundException, so new words in the tables need an entry.
    /// </summary>
    public static bool Contains(string word) => Types.ContainsKey(word);

    /// <summary>The type that holds a value. An enumeration is its integer, so that a value without a member loads unchanged.</summary>
    public static Type HolderOf(FoundType type) => type switch
    {
        { Real: { } real } => real,
        { Row: null, Word: "array" or "list" } => typeof(List<>).MakeGenericType(HolderOf(type.Arguments[0])),
        { Row: null } => Types[type.Word],
        { Row.IsEnumeration: true } => Types[type.Row.Base?.Name ?? "int32"],
        { Row.IsComponent: true } => typeof(Component),
        _ => AncestorOf(type) ?? (type.Row.IsInline || type.Row.Kind == ClassKind.Struct ? typeof(InlineObject) : typeof(ListedObject)),
    };

    /// <summary>The nearest ancestor that is a working type here.</summary>
    public static Type? AncestorOf(FoundType type)
    {
        // The last of the lineage is either a type without a row, which gives its real type or
        // that of its word, or a listed class without a base, where only the kind can name a
        // working type. A class whose base derives from "button" thus ends at that word and gets
        // Component.
        var root = ClassTables.All.Lineage(type).Last();
        var ancestor = root.Row?.Kind switch
        {
            null => root.Real ?? Types[root.Word],
            ClassKind.Clip => typeof(TimelineClip),
            ClassKind.Track => typeof(TimelineTrack),
            ClassKind.Director => typeof(Director),
            _ => null,
        };
        // Plain object tells nothing about the class, and an abstract type cannot be instantiated.
        // Null sends the callers to their own fallback: ListedPart in ListedClass, InlineObject or
        // ListedObject in HolderOf.
        return ancestor == typeof(object) || ancestor is { IsAbstract: true } ? null : ancestor;
    }
}
