namespace Corvane3.Pages;

/// <summary>The named values that the game shows to a page. Components read them and render again when they change.</summary>
public sealed class PageGlobals
{
    private readonly Dictionary<string, object?> values = new(StringComparer.Ordinal);
    private readonly HashSet<string> changed = new(StringComparer.Ordinal);

    /// <summary>A value that the page can read: a text, number, truth value, picture, or an object whose methods the page may call.</summary>
    public object? this[string name]
    {
        get => values.GetValueOrDefault(name);
        set
        {
            if (values.TryGetValue(name, out var old) && Equals(old, value)) return;
            values[name] = value;
            changed.Add(name);
        }
    }

    internal bool HaveChanged => changed.Count > 0;

    internal string[] TakeChanges()
    {
        string[] names = [.. changed];
        changed.Clear();
        return names;
    }
}
