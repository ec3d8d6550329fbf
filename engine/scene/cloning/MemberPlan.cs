/*
 * Works out once for each type how its members are copied, and replays that list for each clone.
 * Generations orders the classes, DataOf walks the members that each declares, and CopierOf
 * chooses the way for a property. ValueCopier comes back here for owned records, so one copy can
 * run through several plans.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Corvane3.Engine.Scene;

/// <summary>The cached list of a type's public members that cloning copies. Event listeners are excluded.</summary>
internal sealed class MemberPlan
{
    private static readonly ConcurrentDictionary<Type, MemberPlan> Known = new();
    private readonly MemberCopier[] members;

    private MemberPlan(Type type)
    {
        members = [.. Generations(type).SelectMany(DataOf)];
    }

    public static MemberPlan Of(Type type) => Known.GetOrAdd(type, static type => new MemberPlan(type));

    public void Copy(object source, object target, CloneMap map)
    {
        foreach (var member in members) member.Copy(source, target, map);
    }

    /// <summary>Base types first, since members of derived types may depend on theirs.</summary>
    private static IEnumerable<Type> Generations(Type type)
    {
        // A stack gives back the last pushed first, so the type itself comes after all its bases.
        var generations = new Stack<Type>();
        for (var at = type; at is not null && at != typeof(object); at = at.BaseType) generations.Push(at);
        return generations;
    }

    private static IEnumerable<MemberCopier> DataOf(Type type)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
        // Reflection promises no order, but setters may need one: a particle system's Preset must
        // be copied before the settings that change it afterwards.
        foreach (var member in type.GetMembers(Own).OrderBy(member => member.MetadataToken))
        {
            if (member.IsDefined(typeof(NotCopiedAttribute))) continue;
            if (member is PropertyInfo property && CopierOf(property) is { } copier) yield return copier;
            if (member is FieldInfo { IsInitOnly: false } field && IsData(field.FieldType)) yield return new FieldCopier(field);
        }
    }

    private static MemberCopier? CopierOf(PropertyInfo property)
    {
        var type = property.PropertyType;
        if (type.IsByRef || property.GetMethod is not { IsPublic: true } get || property.GetIndexParameters().Length > 0) return null;
        // Asked before the setter is, since such a part is filled in place and needs none.
        if (type.IsAssignableTo(typeof(ICopied))) return new PartCopier(property);
        // An override is left out, because the property that it overrides already came up with the
        // base type.
        if (property.SetMethod is not { IsPublic: true } || get.GetBaseDefinition() != get || !IsData(type)) return null;
        var copier = typeof(PropertyCopier<,>).MakeGenericType(property.DeclaringType!, type);
        return (MemberCopier)Activator.CreateInstance(copier, property)!;
    }

    private static bool IsData(Type type) => !type.IsAssignableTo(typeof(Delegate));
}
