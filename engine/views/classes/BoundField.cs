using System.Reflection;

namespace Corvane3.Engine.Views;

/// <summary>A field or property of a class that data can set, found once and quick to reach from then on.</summary>
public sealed class BoundField
{
    private readonly Func<object, object?> get;
    private readonly Action<object, object?>? set;

    internal BoundField(PropertyInfo property, int order) : this(property, property.PropertyType, order)
    {
        var getter = MethodInvoker.Create(property.GetMethod!);
        get = owner => getter.Invoke(owner);
        if (property.SetMethod is not { IsPublic: true } method) return;
        var setter = MethodInvoker.Create(method);
        set = (owner, value) => setter.Invoke(owner, value);
    }

    internal BoundField(FieldInfo field, int order) : this(field, field.FieldType, order)
    {
        get = field.GetValue;
        set = field.SetValue;
    }

    /// <summary>A field of a class that is described by data.</summary>
    public BoundField(string name, Type type, int order, Func<object, object?> get, Action<object, object?>? set)
    {
        (Name, Type, Order) = (name, type, order);
        this.get = get;
        this.set = set;
    }

    private BoundField(BoundField outer, BoundField inner)
    {
        Name = $"{outer.Name}.{inner.Name}";
        Type = inner.Type;
        Order = outer.Order;
        IsText = inner.IsText;
        RecordClass = inner.RecordClass;
        get = owner => outer.Get(owner) is { } record ? inner.Get(record) : null;
        set = (owner, value) => inner.Set(outer.RecordIn(owner), value);
    }

    private BoundField(MemberInfo member, Type type, int order)
    {
        Name = member.Name;
        Type = type;
        Order = order;
        IsText = member.IsDefined(typeof(TranslatedAttribute));
        get = null!;
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>The class of the record, or of the records in the list, where <see cref="Type"/> does not tell it.</summary>
    public PartClass? RecordClass { get; init; }

    /// <summary>False for events and for records that only their owner makes.</summary>
    public bool CanBeSet => set is not null;

    /// <summary>Shown to the user, and so translated.</summary>
    public bool IsText { get; }

    /// <summary>The place of the field in its class. Fields are set in this order, since later ones may depend on earlier ones.</summary>
    internal int Order { get; }

    public object? Get(object owner) => get(owner);

    public void Set(object owner, object? value)
    {
        if (set is null) throw new InvalidOperationException($"{Name} cannot be set.");
        set(owner, value);
    }

    /// <summary>The field of a record that this field holds.</summary>
    internal BoundField Within(BoundField inner) => new(this, inner);

    private object RecordIn(object owner)
    {
        if (get(owner) is { } record) return record;
        record = (RecordClass ?? PartClass.Of(Type)).NewRecord();
        Set(owner, record);
        return record;
    }
}
