using System.Numerics;
using Corvane3.Engine.Drawing;

namespace Corvane3.Engine.Views;

/// <summary>The words by which files say where a node stands, gathered from the piece and from those who use it.</summary>
internal sealed class TransformAttributes
{
    public static readonly HashSet<string> Names = ["at", "pivot", "position", "size", "width", "height", "margin", "scale", "angles"];

    private readonly Dictionary<string, string> words = [], mobileWords = [];

    /// <summary>Sets an attribute. A new one for both layouts removes the mobile one of earlier files.</summary>
    public void Set(string name, string text, bool mobile)
    {
        if (mobile)
        {
            mobileWords[name] = text;
            return;
        }
        words[name] = text;
        mobileWords.Remove(name);
    }

    /// <summary>Throws a <see cref="FormatException"/> where a word makes no sense.</summary>
    public void WriteTo(NodeTemplate node)
    {
        var values = Values(node.IsFlat, mobile: false);
        var mobileValues = mobileWords.Count > 0 ? Values(node.IsFlat, mobile: true) : values;
        foreach (var (field, value) in values)
        {
            var mobile = mobileValues[field];
            node.Transform.Set(new FieldRecord(field, value) { IsDouble = !value.Equals(mobile), MobileValue = mobile });
        }
    }

    private Dictionary<string, object> Values(bool isFlat, bool mobile)
    {
        string? Word(string name) => mobile && mobileWords.TryGetValue(name, out var other) ? other : words.GetValueOrDefault(name);
        // A word for one layout only means the default in the other one.
        string? WordOr(string name, string other) => words.ContainsKey(name) || mobileWords.ContainsKey(name) ? Word(name) ?? other : null;

        var values = new Dictionary<string, object>();
        if (WordOr("scale", "1") is { } scale) values["Scale"] = new Vector3(TextValues.Numbers(scale, 3));
        if (WordOr("angles", "0") is { } angles) values["Rotation"] = Scene.Euler.ToRotation(new Vector3(TextValues.Numbers(angles, 3)));
        var position = Word("position") is { } point ? new Vector3(TextValues.Numbers(point, 3)) : Vector3.Zero;
        if (!isFlat)
        {
            if (WordOr("position", "0") is not null) values["Position"] = position;
            return values;
        }
        var (min, max) = Anchors(Word("at") ?? "center");
        var pivot = Word("pivot") is { } named ? Anchors(named).Min : (min + max) / 2;
        var size = Sizes(Word("size"), min, max);
        if (Word("width") is { } width) size.X = TextValues.Numbers(width, 1)[0];
        if (Word("height") is { } height) size.Y = TextValues.Numbers(height, 1)[0];
        if (Word("margin") is { } margin) Inset(TextValues.ReadEdges(margin), min, max, pivot, ref position, ref size);
        values["AnchorMin"] = min;
        values["AnchorMax"] = max;
        values["Pivot"] = pivot;
        values["AnchoredPosition3D"] = position;
        values["SizeDelta"] = size;
        return values;
    }

    /// <summary>"center", "top left", "stretch", "top stretch", or numbers: a point, or two corners.</summary>
    private static (Vector2 Min, Vector2 Max) Anchors(string text)
    {
        if (text.AsSpan().IndexOfAnyInRange('0', '9') >= 0)
        {
            var numbers = TextValues.Numbers(text, text.Trim().Count(' ') > 1 ? 4 : 2);
            return (new(numbers[0], numbers[1]), new(numbers[^2], numbers[^1]));
        }
        (float Min, float Max)? x = null, y = null;
        var free = (0.5f, 0.5f);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "left") x = (0, 0);
            else if (word == "right") x = (1, 1);
            else if (word == "bottom") y = (0, 0);
            else if (word == "top") y = (1, 1);
            else if (word == "stretch") free = (0, 1);
            else if (word != "center") throw new FormatException($"\"{word}\" is no side");
        }
        var (across, up) = (x ?? free, y ?? free);
        return (new(across.Item1, up.Item1), new(across.Item2, up.Item2));
    }

    /// <summary>Reads the size. On a stretched axis it is added to the anchors' span (default 0); elsewhere it is the length itself.</summary>
    private static Vector2 Sizes(string? text, Vector2 min, Vector2 max) =>
        text is not null ? new(TextValues.Numbers(text, 2)) : new(min.X == max.X ? 100 : 0, min.Y == max.Y ? 100 : 0);

    /// <summary>Keeps a margin on the sides between which the anchors span.</summary>
    private static void Inset(Edges margin, Vector2 min, Vector2 max, Vector2 pivot, ref Vector3 position, ref Vector2 size)
    {
        if (min.X != max.X)
        {
            size.X = -margin.Horizontal;
            position.X = margin.Left - margin.Horizontal * pivot.X;
        }
        if (min.Y == max.Y) return;
        size.Y = -margin.Vertical;
        position.Y = margin.Bottom - margin.Vertical * pivot.Y;
    }
}
