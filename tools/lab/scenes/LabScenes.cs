namespace Corvane3.Tools.Lab;

/// <summary>The scenes by name.</summary>
internal static class LabScenes
{
    private static readonly Lazy<List<ILabScene>> Known = new(() =>
        [.. typeof(ILabScene).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ILabScene)))
            .Select(type => (ILabScene)Activator.CreateInstance(type)!)
            .OrderBy(scene => scene.Name, StringComparer.Ordinal)]);

    public static string Names => string.Join(", ", Known.Value.Select(scene => scene.Name));

    public static ILabScene? Find(string name) => Known.Value.Find(scene => scene.Name == name);
}
