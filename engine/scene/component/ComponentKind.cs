/*
 * Answers per component type which frame hooks it overrides, how to construct it and which members
 * cloning copies. Of caches one instance per type; its constructor settles the flags and the
 * factory at once, while the member plan waits for its first use.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Corvane3.Engine.Scene;

/// <summary>Cached reflection data of a component type. Only types that override a frame hook are updated.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();

    private readonly Lazy<MemberPlan> plan;

    private ComponentKind(Type type)
    {
        // The strings have to match the hook names in Component, since a lookup that finds nothing
        // counts as an override.
        HasFirstFrame = Overrides(type, "OnFirstFrame");
        HasFrame = Overrides(type, "OnFrame");
        HasLateFrame = Overrides(type, "OnLateFrame");
        Make = Maker(type);
        plan = new Lazy<MemberPlan>(() => MemberPlan.Of(type));
    }

    public bool HasFirstFrame { get; }
    public bool HasFrame { get; }
    public bool HasLateFrame { get; }

    public Func<Component> Make { get; }

    /// <summary>The members that cloning copies.</summary>
    public MemberPlan Plan => plan.Value;

    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, static type => new ComponentKind(type));

    private static Func<Component> Maker(Type type)
    {
        // The exception waits until Make is called, so a type without a public parameterless
        // constructor still gets its flags.
        if (type.GetConstructor([]) is null) return () => throw new NotSupportedException($"{type.Name} cannot be cloned.");
        return () => (Component)Activator.CreateInstance(type)!;
    }

    private static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType != typeof(Component);
}
