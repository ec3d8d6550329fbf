using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using Corvane3.Engine.Views;
using Jint;
using Jint.Native;
using Jint.Native.Object;

namespace Corvane3.Pages;

/// <summary>Reads the style objects of a page. Each object is read once, so pages keep them and never change them.</summary>
internal sealed class StyleReader(Theme theme, bool isMobile, Action<string> complain)
{
    /// <summary>The name of the part that counts in the mobile layout only.</summary>
    private const string Mobile = "mobile";

    private static readonly Dictionary<string, PropertyInfo> Members = typeof(PageStyle).GetProperties()
        .Where(property => property.CanWrite)
        .ToDictionary(property => char.ToLowerInvariant(property.Name[0]) + property.Name[1..]);

    private readonly TextValues values = new();
    private readonly ConditionalWeakTable<ObjectInstance, PageStyle> known = [];

    /// <summary>A style object, or a list in which later ones add to earlier ones and empty places count nothing.</summary>
    public PageStyle Read(JsValue value)
    {
        if (value is JsArray list) return Join([.. Objects(list)]);
        if (value is not ObjectInstance single) return PageStyle.Usual;
        if (!known.TryGetValue(single, out var style)) known.Add(single, style = Join([single]));
        return style;
    }

    private static IEnumerable<ObjectInstance> Objects(JsArray list)
    {
        foreach (var item in list)
        {
            if (item is JsArray inner)
                foreach (var one in Objects(inner)) yield return one;
            else if (item is ObjectInstance one) yield return one;
        }
    }

    private PageStyle Join(ObjectInstance[] sources)
    {
        if (sources is [var only] && known.TryGetValue(only, out var read)) return read;
        var style = new PageStyle();
        var states = new Dictionary<PropertyInfo, List<ObjectInstance>>();
        foreach (var source in sources) Take(style, source, states);
        foreach (var (state, changes) in states)
        {
            var other = new PageStyle();
            foreach (var source in sources.Concat(changes)) Take(other, source, null);
            state.SetValue(style, other);
        }
        return style;
    }

    private void Take(PageStyle style, ObjectInstance source, Dictionary<PropertyInfo, List<ObjectInstance>>? states)
    {
        foreach (var (key, entry) in source.GetOwnProperties())
        {
            var name = key.ToString();
            var value = entry.Value;
            if (value is null || value.IsUndefined() || value.IsNull()) continue;
            if (name == Mobile)
            {
                if (isMobile && value is ObjectInstance other) Take(style, other, states);
            }
            else if (!Members.TryGetValue(name, out var member)) complain($"there is no style {name}");
            else if (member.PropertyType != typeof(PageStyle)) Take(style, member, value);
            else if (states is not null && value is ObjectInstance changes)
            {
                if (!states.TryGetValue(member, out var all)) states[member] = all = [];
                all.Add(changes);
            }
        }
    }

    private void Take(PageStyle style, PropertyInfo member, JsValue value)
    {
        if (value.IsNumber() && member.PropertyType == typeof(float))
        {
            member.SetValue(style, (float)value.AsNumber());
            return;
        }
        var text = TextOf(value);
        if (member.Name == nameof(PageStyle.Cut) && !text.Contains(' ')) text = $"{text} 0 {text} 0";
        if (values.TryRead(text, member.PropertyType, out var result)) member.SetValue(style, result);
        else complain($"\"{text}\" is nothing for {member.Name}");
    }

    private string TextOf(JsValue value) => value switch
    {
        JsArray list => string.Join(' ', list.Select(TextOf)),
        _ when value.IsNumber() => value.AsNumber().ToString(CultureInfo.InvariantCulture),
        _ => Named(value.ToString()),
    };

    /// <summary>Puts in what the theme calls by this name: "brass", or "brass 40%".</summary>
    private string Named(string text)
    {
        var words = text.Split(' ', 2);
        if (!theme.Has(words[0])) return text;
        return words.Length == 1 ? theme.Text(words[0]) : $"{theme.Text(words[0]).Split(' ')[0]} {words[1]}";
    }
}
