using System.Collections.Concurrent;
using System.Reflection;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>What data can say about one class: its fields and methods by name. The exact name goes before one in other capitals.</summary>
public class PartClass
{
    private static readonly ConcurrentDictionary<Type, PartClass> Known = new();
    private readonly ConcurrentDictionary<string, BoundField?> paths = new(StringComparer.Ordinal);
    private readonly Lazy<List<BoundField>> fields;

    protected PartClass(Type type)
    {
        Type = type;
        fields = new Lazy<List<BoundField>>(FindFields);
    }

    public Type Type { get; }

    public virtual string Name => Type.Name;

    /// <summary>A node can have only one component of this class.</summary>
    public virtual bool IsSingle => false;

    /// <summary>See <see cref="IStub"/>.</summary>
    public virtual bool IsStub => Type.IsAssignableTo(typeof(IStub));

    public IReadOnlyList<BoundField> Fields => fields.Value;

    public static PartClass Of(Type type) => Known.GetOrAdd(type, static type => new PartClass(type));

    /// <summary>Gives the node a new component of this class.</summary>
    public virtual Component AddTo(Node node)
    {
        var component = (Component)Activator.CreateInstance(Type)!;
        node.Add(component);
        return component;
    }

    public virtual object NewRecord() => Activator.CreateInstance(Type)!;

    public virtual bool IsInstance(object value) => Type.IsInstanceOfType(value);

    /// <summary>Follows a path such as "Colors.Pressed". Null if there is no such field.</summary>
    public BoundField? Field(string path) => paths.GetOrAdd(path, Find);

    /// <summary>A public method with at most one argument.</summary>
    public MethodInfo? Method(string name) => Type.GetMethods(BindingFlags.Instance | BindingFlags.Public)
        .Where(method => method.Name == name && method.GetParameters().Length < 2 && !method.IsGenericMethod)
        .MinBy(method => method.GetParameters().Length);

    /// <summary>The fields that follow those of the type, numbered from <paramref name="order"/> on.</summary>
    protected virtual IEnumerable<BoundField> FurtherFields(int order) => [];

    private BoundField? Find(string path)
    {
        var dot = path.IndexOf('.');
        var name = dot < 0 ? path : path[..dot];
        var field = fields.Value.Find(field => field.Name == name)
            ?? fields.Value.Find(field => field.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        if (field is null || dot < 0) return field;
        // Other records may be shared, and writing into them would change them for everybody.
        if (!field.Type.IsAssignableTo(typeof(IOwned))) return null;
        return (field.RecordClass ?? Of(field.Type)).Field(path[(dot + 1)..]) is { } inner ? field.Within(inner) : null;
    }

    private List<BoundField> FindFields()
    {
        var found = new List<BoundField>();
        foreach (var type in Generations())
        {
            const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
            foreach (var member in type.GetMembers(Own).OrderBy(member => member.MetadataToken))
            {
                if (member is FieldInfo { IsInitOnly: false } field) found.Add(new BoundField(field, found.Count));
                if (member is PropertyInfo { GetMethod.IsPublic: true } property && IsData(property)) found.Add(new BoundField(property, found.Count));
            }
        }
        found.AddRange(FurtherFields(found.Count));
        return found;
    }

    /// <summary>The base type first.</summary>
    private IEnumerable<Type> Generations()
    {
        var generations = new Stack<Type>();
        for (var at = Type; at is not null && at != typeof(object); at = at.BaseType) generations.Push(at);
        return generations;
    }

    /// <summary>True for what can be set, and for what the owner makes for itself: events, and records with fields of their own.</summary>
    private static bool IsData(PropertyInfo property)
    {
        var type = property.PropertyType;
        if (property.GetIndexParameters().Length > 0 || type.IsByRef || type.IsAssignableTo(typeof(Delegate))) return false;
        return property.SetMethod is { IsPublic: true } || type.IsAssignableTo(typeof(ISignal)) || type.IsAssignableTo(typeof(IOwned));
    }
}
