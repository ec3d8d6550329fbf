using System.Collections.Concurrent;
using Acornima.Ast;
using Corvane3.Engine;
using Jint;

namespace Corvane3.Pages;

/// <summary>The scripts of one folder, each read and prepared once. Any thread may ask.</summary>
internal sealed class PageFiles(string folder)
{
    private readonly ConcurrentDictionary<string, Lazy<Prepared<Script>>> known = new(StringComparer.Ordinal);

    /// <summary>The pages that the program brings along. There are no others.</summary>
    public static PageFiles Own { get; } = new(Content.PathOf("pages"));

    public Prepared<Script> Read(string name) => known.GetOrAdd(name, name => new(() => Prepare(name))).Value;

    private Prepared<Script> Prepare(string name)
    {
        if (name.Length == 0 || !name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-'))
            throw new ArgumentException($"\"{name}\" is no name of a page.");
        var file = name + ".js";
        return Jint.Engine.PrepareScript(File.ReadAllText(Path.Combine(folder, file)), file);
    }
}
