using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Corvane3.Loop;

namespace Corvane3.Engine.Drawing;

/// <summary>
/// A shader file: first its properties, one a line ("color Shine = #FFFFFF80"), then, behind a line "---", a function
/// "vec4 paint(vec2 uv, vec2 place, vec4 tint)" in the words that OpenGL's and Skia's languages share. It answers with the
/// color of a point, alpha multiplied in. "picture(uv)" and every texture property "Name(uv)" read a picture, "time" counts seconds.
/// The word "lit" among the properties says that things in space are lit; then "vec4 finish(vec2 uv)" answers with the slope
/// of the surface (x, y), how metallic and how smooth it is.
/// </summary>
public sealed partial class Shader
{
    private readonly string body;

    private Shader(string name, IReadOnlyList<ShaderProperty> properties, bool isLit, string body)
    {
        Name = name;
        Properties = properties;
        IsLit = isLit;
        this.body = body;
        IsPlain = PlainPaint().IsMatch(body);
        IsAnimated = TimeWord().IsMatch(body);
    }

    public string Name { get; }

    public IReadOnlyList<ShaderProperty> Properties { get; }

    /// <summary>Takes part in light and shadow where it is used in space.</summary>
    public bool IsLit { get; }

    /// <summary>Paints its picture as it is, with the tint.</summary>
    public bool IsPlain { get; }

    /// <summary>Looks different in every frame.</summary>
    public bool IsAnimated { get; }

    /// <summary>Reads a shader; the message of the exception names the line that is wrong.</summary>
    public static Shader Parse(string name, string text)
    {
        var properties = new List<ShaderProperty>();
        var lines = text.Split('\n');
        var isLit = false;
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i].Trim();
            if (line == "---") return new(name, properties, isLit, string.Join('\n', lines[(i + 1)..]));
            if (line.Length == 0 || line.StartsWith("//", StringComparison.Ordinal)) continue;
            if (line == "lit") isLit = true;
            else properties.Add(ParseProperty(line) ?? throw new FormatException($"{name}, line {i + 1}: \"{line}\" is no property."));
        }
        throw new FormatException($"{name}: the line \"---\" between properties and code is missing.");
    }

    public bool Has(string property) => Properties.Any(known => known.Name == property);

    /// <summary>The code with its keywords decided: lines between "#if NAME", "#else" and "#endif" stay or go.</summary>
    public string Code(IReadOnlySet<string> keywords)
    {
        var kept = new StringBuilder();
        var open = new Stack<bool>();
        foreach (var line in body.Split('\n'))
        {
            var words = line.Trim();
            if (words.StartsWith("#if ", StringComparison.Ordinal)) open.Push(keywords.Contains(words[4..].Trim()));
            else if (words == "#else") open.Push(!open.Pop());
            else if (words == "#endif") open.Pop();
            else if (!open.Contains(false)) kept.Append(line).Append('\n');
        }
        return kept.ToString();
    }

    private static ShaderProperty? ParseProperty(string line)
    {
        var match = PropertyLine().Match(line);
        if (!match.Success || !Enum.TryParse<PropertyKind>(match.Groups[1].Value, true, out var kind)) return null;
        var name = match.Groups[2].Value;
        var value = match.Groups[3].Value.Trim();
        if (value.Length == 0 || kind == PropertyKind.Texture) return new(name, kind, default);
        if (kind == PropertyKind.Color) return Rgba.TryParse(value, out var c) ? new(name, kind, new(c.R, c.G, c.B, c.A)) : null;
        var numbers = new float[4];
        var parts = value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length > 4) return null;
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out numbers[i])) return null;
        return new(name, kind, new Vector4(numbers));
    }

    [GeneratedRegex(@"^(\w+)\s+(\w+)\s*(?:=\s*(.*))?$")]
    private static partial Regex PropertyLine();

    [GeneratedRegex(@"vec4 paint\([^)]*\)\s*{\s*return picture\(uv\) \* tint;\s*}")]
    private static partial Regex PlainPaint();

    [GeneratedRegex(@"\btime\b")]
    private static partial Regex TimeWord();
}
