using System.Collections;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Views;

/// <summary>Looks up all that a template names. What there is not is a fault in our own files; in foreign packs it is passed over.</summary>
internal sealed class Planner(ClassRegistry classes, TextValues texts, HashSet<string> reported, bool isForeign)
{
    private readonly BuildPlan plan = new();
    private readonly Dictionary<object, int> numbers = new(ReferenceEqualityComparer.Instance);

    public BuildPlan Plan(NodeTemplate template)
    {
        AddNode(template, -1);
        var nodes = template.Subtree().ToList();
        foreach (var node in nodes)
            foreach (var part in node.Parts) AddPart(node, part);
        foreach (var node in nodes)
        {
            AddFields(node, node.Transform, PartClass.Of(node.IsFlat ? typeof(Layout.RectTransform) : typeof(Transform)),
                new BuildIndex(numbers[node], IsPlace: true));
            foreach (var part in node.Parts)
                if (ClassOf(part) is { } known) AddFields(node, part, known, new BuildIndex(numbers[part]));
            AddFields(node, node.Own, PartClass.Of(typeof(Node)), new BuildIndex(numbers[node]));
        }
        plan.HasMobileValues = plan.Kept.Values.Any(fields => fields.Exists(field => field.Mobile is not null));
        return plan;
    }

    private PartClass? ClassOf(PartRecord part) => plan.Parts[numbers[part] - plan.Nodes.Count].Class;

    private void AddNode(NodeTemplate node, int parent)
    {
        var number = plan.Nodes.Count;
        numbers.Add(node, number);
        plan.Nodes.Add(new(parent, node.Name, node.IsFlat));
        foreach (var child in node.Children) AddNode(child, number);
    }

    private void AddPart(NodeTemplate node, PartRecord part)
    {
        var known = classes.Find(part.Class);
        if (known is null) Report(part.Origin, $"there is no class {part.Class}");
        if (known is { IsSingle: true } && plan.Parts.Exists(other => other.Node == numbers[node] && other.Class == known))
        {
            Report(part.Origin, $"{node.Name} has a {known.Name} already");
            known = null;
        }
        numbers.Add(part, plan.Nodes.Count + plan.Parts.Count);
        plan.Parts.Add(new(numbers[node], known, part));
    }

    private void AddFields(NodeTemplate node, PartRecord part, PartClass known, BuildIndex owner)
    {
        foreach (var field in part.Fields.Select(record => Step(record, known, owner)).OfType<FieldStep>().OrderBy(step => step.Field.Order))
        {
            if (!field.IsKept)
            {
                plan.Fields.Add(field);
                continue;
            }
            if (!plan.Kept.TryGetValue(numbers[node], out var kept)) plan.Kept.Add(numbers[node], kept = []);
            kept.Add(field);
        }
    }

    private FieldStep? Step(FieldRecord record, PartClass known, BuildIndex owner)
    {
        if (known.Field(record.Path) is not { } field)
        {
            Report(record.Origin, $"{known.Name} has no field {record.Path}");
            return null;
        }
        if (record.Value is CallRecord call && IsStubCall(call)) return null;
        if (Value(record.Value, field.Type) is { } value && (!record.IsDouble || Value(record.MobileValue, field.Type) is not null))
            return new FieldStep(owner, field, value) { Mobile = record.IsDouble ? Value(record.MobileValue, field.Type) : null };
        Report(record.Origin, $"{known.Name}.{field.Name} takes no such value: {record.Value}");
        return null;
    }

    /// <summary>Converts a value to a type; null if it does not fit.</summary>
    private BuiltValue? Value(object? value, Type type) => value switch
    {
        CallRecord call => type.IsAssignableTo(typeof(ISignal)) ? Call(call) : null,
        PartReference reference => Reference(reference, type),
        null => new BuiltValue(null),
        _ when type.IsInstanceOfType(value) => new BuiltValue(value),
        string text => texts.TryRead(text, type, out var read) ? new BuiltValue(read) : null,
        IList items => Items(items, type),
        IConvertible number => Number(number, Nullable.GetUnderlyingType(type) ?? type),
        _ => null,
    };

    private static BuiltValue? Number(IConvertible number, Type type)
    {
        if (type.IsEnum && number is int bits) return new BuiltValue(Enum.ToObject(type, bits));
        return type.IsPrimitive && number.GetTypeCode() != TypeCode.String ? new BuiltValue(Convert.ChangeType(number, type, null)) : null;
    }

    private BuiltValue? Reference(PartReference reference, Type type)
    {
        if (!numbers.TryGetValue(reference.Node, out var node)) return null;
        if (type == typeof(Node)) return new BuiltValue(null, made => made[node]);
        if (type.IsAssignableTo(typeof(Transform))) return new BuiltValue(null, made => ((Node)made[node]).Transform);
        var parts = reference.Part is { } named ? [named] : reference.Node.Parts;
        if (parts.Find(part => numbers.ContainsKey(part) && ClassOf(part)?.Type.IsAssignableTo(type) == true) is not { } fitting) return null;
        var number = numbers[fitting];
        return new BuiltValue(null, made => made[number]);
    }

    private BuiltValue? Items(IList items, Type type)
    {
        var itemType = type.IsArray ? type.GetElementType()! : type.IsGenericType ? type.GetGenericArguments()[0] : null;
        if (itemType is null) return null;
        var values = new List<BuiltValue>();
        foreach (var item in items)
        {
            if (Value(item, itemType) is not { } value) return null;
            values.Add(value);
        }
        return new BuiltValue(null, made => Collect(values, type, itemType, made));
    }

    private static IList Collect(List<BuiltValue> values, Type type, Type itemType, SceneObject[] made)
    {
        var array = Array.CreateInstance(itemType, values.Count);
        for (var i = 0; i < array.Length; i++) array.SetValue(values[i].In(made), i);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
    }

    private bool IsStubCall(CallRecord call) =>
        call.Target.Part is { } part && numbers.ContainsKey(part) && ClassOf(part) is { IsStub: true } stub && stub.Method(call.Method) is null;

    private BuiltValue? Call(CallRecord call)
    {
        var target = Reference(call.Target, typeof(Component));
        if (call.Target.Part is not { } part || target is null || ClassOf(part)?.Method(call.Method) is not { } method) return null;
        var parameter = method.GetParameters().FirstOrDefault();
        var argument = call.Argument is not null && parameter is not null ? Value(call.Argument, parameter.ParameterType)?.Constant : null;
        return new BuiltValue(null, made => new BoundCall((Component)target.Value.In(made)!, method, argument));
    }

    private void Report(Origin origin, string problem)
    {
        if (!isForeign) throw new ViewException(origin, problem);
        if (reported.Add(problem)) Log.Warn($"{origin}: {problem}; it is left out.");
    }
}
