using System.Reflection;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>The component classes that files and packs can name: those of the engine, and of every assembly that is added.</summary>
public sealed class ClassRegistry
{
    private readonly Lock gate = new();
    private readonly Dictionary<string, Type> types = new(StringComparer.Ordinal);

    public ClassRegistry(params ReadOnlySpan<Assembly> assemblies)
    {
        Add(typeof(ClassRegistry).Assembly);
        foreach (var assembly in assemblies) Add(assembly);
    }

    /// <summary>Makes the components of another assembly known. Of two with one short name the earlier keeps it.</summary>
    public void Add(Assembly assembly)
    {
        lock (gate)
        {
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsAbstract || !type.IsAssignableTo(typeof(Component)) || type.GetConstructor([]) is null) continue;
                types.TryAdd(type.Name, type);
                types.TryAdd(type.FullName!, type);
            }
        }
    }

    /// <summary>By the short name, or by the full one where two classes share it.</summary>
    public PartClass? Find(string name)
    {
        lock (gate) return types.TryGetValue(name, out var type) ? PartClass.Of(type) : null;
    }
}
