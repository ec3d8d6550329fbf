namespace Corvane3.Edition;

/// <summary>What the tables say of one script class of the edition.</summary>
public sealed class ClassRow(ClassKind kind, string space, ClassRow? outer, TypeName declared)
{
    public const string Assembly = "Assembly-Vestral";

    public ClassKind Kind { get; } = kind;

    public string Namespace { get; } = space;

    public ClassRow? Outer { get; } = outer;

    public string Name => declared.Name;

    public IReadOnlyList<TypeName> TypeParameters => declared.Arguments;

    /// <summary>The identity within the assembly: "LumoGame.Duel.Engine/BasicVal".</summary>
    public string FullName => Outer is not null ? $"{Outer.FullName}/{Name}" : Namespace.Length > 0 ? $"{Namespace}.{Name}" : Name;

    /// <summary>The base class; for an enumeration, its integer type if that is not int32.</summary>
    public TypeName? Base { get; internal set; }

    public List<TypeName> Interfaces { get; } = [];

    public List<string> Modifiers { get; } = [];

    /// <summary>The class's own fields, the stored ones in their stored order.</summary>
    public List<FieldRow> Fields { get; } = [];

    public OrderedDictionary<string, object> Constants { get; } = [];

    public OrderedDictionary<string, long> Members { get; } = [];

    /// <summary>How many further members the enumeration has, whose names are not known.</summary>
    public int UnnamedMembers { get; internal set; }

    public List<OperationRow> Operations { get; } = [];

    public bool IsEnumeration => Kind is ClassKind.Enum or ClassKind.Flags;

    public bool IsComponent => Kind is ClassKind.Component or ClassKind.UiComponent or ClassKind.Director;

    public bool IsInline => Kind is ClassKind.InlineClass or ClassKind.InlineStruct || (Kind == ClassKind.Behavior && Modifiers.Contains("serializable"));

    public bool IsRecord => IsInline || Kind is ClassKind.Asset or ClassKind.Track or ClassKind.Clip or ClassKind.RenderFeature;

    /// <summary>True if data may name the class: not for abstract classes and generic definitions.</summary>
    public bool IsConcrete => TypeParameters.Count == 0 && !Modifiers.Contains("abstract") && !Modifiers.Contains("static");

    public override string ToString() => FullName;
}
