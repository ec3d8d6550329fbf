using System.Collections.Concurrent;
using Corvane3.Loop;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// The shaders of a folder, read when they are first used. In the place of an unknown one stands the nearest family: the first
/// in "families.txt" that has a word of its name. That makes one line in the log.
/// </summary>
public sealed class ShaderLibrary(string folder)
{
    private static readonly Lazy<ShaderLibrary> OwnShaders = new(() => new ShaderLibrary(Content.PathOf("shaders")));
    private readonly ConcurrentDictionary<string, Shader?> shaders = new(StringComparer.OrdinalIgnoreCase);
    private readonly Lazy<(string Family, string[] Words)[]> families = new(() => ReadFamilies(Path.Combine(folder, "families.txt")));

    /// <summary>The game's own shaders, from its content folder.</summary>
    public static ShaderLibrary Shared => OwnShaders.Value;

    public Shader? Find(string name) => shaders.GetOrAdd(name, Read);

    /// <summary>Says that a shader cannot be used after all; from now on its things are drawn plainly.</summary>
    internal void Reject(Shader shader, string reason)
    {
        if (shaders.TryUpdate(shader.Name, null, shader)) Log.Error($"The shader \"{shader.Name}\" cannot be used: {reason}");
    }

    private Shader? Read(string name)
    {
        try
        {
            return Shader.Parse(name, File.ReadAllText(Path.Combine(folder, name + ".shader")));
        }
        catch (Exception failure) when (failure is IOException or FormatException or UnauthorizedAccessException)
        {
            var family = families.Value.FirstOrDefault(family => family.Words.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase))).Family;
            Log.Warn($"There is no shader \"{name}\", it is drawn {(family is null ? "plainly" : $"as \"{family}\"")}: {failure.Message}");
            return family is null || family == name ? null : Find(family);
        }
    }

    private static (string, string[])[] ReadFamilies(string file)
    {
        if (!File.Exists(file)) return [];
        return [.. File.ReadLines(file).Where(line => line.Contains(':')).Select(line => line.Split(':'))
            .Select(parts => (parts[0].Trim(), parts[1].Split(' ', StringSplitOptions.RemoveEmptyEntries)))];
    }
}
