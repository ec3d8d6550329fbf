using System.Collections.Concurrent;
using Acornima.Ast;
using Corvane3.Engine;
using Jint;

namespace Corvane3.Pages;

/// <summary>The scripts of one folder, each read and prepared once, and again when its file has changed. Any thread may ask.</summary>
internal sealed class PageFiles(string folder)
{
    private readonly ConcurrentDictionary<(string Name, DateTime Time), Lazy<Prepared<Script>>> known = new();

    /// <summary>The pages that the program brings along. There are no others.</summary>
    public static PageFiles Own { get; } = new(Content.PathOf("pages"));

    /// <summary>When the newest of them was written.</summary>
    public DateTime LastChange => Directory.GetFiles(folder, "*.js").Max(File.GetLastWriteTimeUtc);

    public Prepared<Script> Read(string name)
    {
        if (name.Length == 0 || !name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-'))
            throw new ArgumentException($"\"{name}\" is no name of a page.");
        var file = name + ".js";
        var path = Path.Combine(folder, file);
        return known.GetOrAdd((name, File.GetLastWriteTimeUtc(path)), _ => new(() => Prepare(File.ReadAllText(path), file))).Value;
    }

    private static Prepared<Script> Prepare(string code, string file)
    {
        ScriptEngineStart.Ensure();
        return Jint.Engine.PrepareScript(code, file);
    }
}
