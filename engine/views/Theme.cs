using System.Xml.Linq;
using Corvane3.Loop;

namespace Corvane3.Engine.Views;

/// <summary>The named colors, sizes and durations of the game. Files write "$brass"; code asks here.</summary>
public sealed class Theme
{
    private readonly Dictionary<string, string> values = new(StringComparer.Ordinal);
    private readonly TextValues reader = new();

    /// <summary>An empty theme.</summary>
    public Theme()
    {
    }

    public Theme(string file)
    {
        foreach (var value in ViewFile.Read(file, Path.GetFileName(file)).Elements()) Add(value, Path.GetFileName(file));
    }

    public bool Has(string name) => values.ContainsKey(name);

    /// <summary>The value as it is written.</summary>
    public string Text(string name) =>
        values.TryGetValue(name, out var text) ? text : throw new KeyNotFoundException($"The theme has no {name}.");

    public Rgba Color(string name) => Read<Rgba>(name);

    /// <summary>A size in units of the canvas, or a duration in seconds.</summary>
    public float Number(string name) => Read<float>(name);

    private T Read<T>(string name) =>
        reader.TryRead(Text(name), typeof(T), out var value) ? (T)value! : throw new FormatException($"{name} in the theme is no {typeof(T).Name}.");

    private void Add(XElement element, string file)
    {
        var origin = ViewFile.OriginOf(element, file);
        var (name, text) = (element.Attribute("name")?.Value, element.Attribute("is")?.Value);
        if (name is null || text is null) throw new ViewException(origin, "a value of the theme has a name and says what it \"is\"");
        if (text.StartsWith('$'))
        {
            // Another value, perhaps with something behind it: "$brass 40%".
            var words = text.Split(' ', 2);
            if (!values.TryGetValue(words[0][1..], out var other)) throw new ViewException(origin, $"there is no {words[0]} above");
            text = string.Join(' ', [other, .. words[1..]]);
        }
        var type = element.Name.LocalName == "color" ? typeof(Rgba) : typeof(float);
        if (!reader.TryRead(text, type, out _)) throw new ViewException(origin, $"\"{text}\" is no {element.Name.LocalName}");
        if (!values.TryAdd(name, text)) throw new ViewException(origin, $"{name} stands there twice");
    }
}
