using System.Reflection;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Views;

/// <summary>The classes that files and packs can name: the components and records of the engine, and of every assembly that is added.</summary>
public sealed class ClassRegistry
{
    private readonly Lock gate = new();
    private readonly Dictionary<string, Type> types = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Type> records = new(StringComparer.Ordinal);
    private readonly List<IClassSource> sources = [];

    public ClassRegistry(params ReadOnlySpan<Assembly> assemblies)
    {
        Add(typeof(ClassRegistry).Assembly);
        foreach (var assembly in assemblies) Add(assembly);
    }

    /// <summary>Makes the components, records and class sources of another assembly known. Of two with one short name the earlier keeps it.</summary>
    public void Add(Assembly assembly)
    {
        lock (gate)
        {
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsAbstract) continue;
                if (Is<Component>(type)) Add(types, type);
                else if (Is<IRecord>(type)) Add(records, type);
                else if (Is<IClassSource>(type)) sources.Add((IClassSource)Activator.CreateInstance(type)!);
            }
        }
    }

    /// <summary>A component's class, by the short name, or by the full one where two classes share it.</summary>
    public PartClass? Find(string name)
    {
        lock (gate) return types.TryGetValue(name, out var type) ? PartClass.Of(type) : Described(source => source.Find(name));
    }

    /// <summary>The class of data that stands inside of components; see <see cref="IRecord"/>.</summary>
    public PartClass? FindRecord(string name)
    {
        lock (gate) return records.TryGetValue(name, out var type) ? PartClass.Of(type) : Described(source => source.FindRecord(name));
    }

    private PartClass? Described(Func<IClassSource, PartClass?> find) => sources.Select(find).FirstOrDefault(known => known is not null);

    /// <summary>Whether data can make one. Constructors are looked up last, since that takes long and most types are none of these.</summary>
    private static bool Is<T>(Type type) => type.IsAssignableTo(typeof(T)) && type.GetConstructor([]) is not null;

    private static void Add(Dictionary<string, Type> known, Type type)
    {
        known.TryAdd(type.Name, type);
        known.TryAdd(type.FullName!, type);
    }
}
