using System.Collections.Concurrent;
using Corvane3.Loop;

namespace Corvane3.Engine.Drawing;

/// <summary>The shaders of a folder, read when they are first used. An unknown one is drawn plainly, with one line in the log.</summary>
public sealed class ShaderLibrary(string folder)
{
    private static readonly Lazy<ShaderLibrary> OwnShaders = new(() => new ShaderLibrary(Content.PathOf("shaders")));
    private readonly ConcurrentDictionary<string, Shader?> shaders = new(StringComparer.OrdinalIgnoreCase);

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
            Log.Warn($"There is no shader \"{name}\": {failure.Message}");
            return null;
        }
    }
}
