namespace Corvane3.UI;

/// <summary>Describes one row of the settings screen. Title and note are source texts; the row translates them whenever it refreshes.</summary>
public abstract record Setting(string Key, string Title, string Note)
{
    /// <summary>The name of the row's node.</summary>
    public string Label { get; init; } = Key;

    /// <summary>Title and note are shown as they stand, such as the name of a file.</summary>
    public bool IsTranslated { get; init; }

    /// <summary>Returns the warning for the player while the row cannot be used, and null otherwise.</summary>
    public Func<string?>? Guard { get; init; }

    /// <summary>False while the row would do nothing: it is hidden then.</summary>
    public Func<bool>? HasEffect { get; init; }

    /// <summary>Runs after a new value has been stored.</summary>
    public Action? Apply { get; init; }

    /// <summary>The address of the row's view.</summary>
    public abstract string View { get; }

    /// <summary>The current value as the player reads it.</summary>
    public abstract string ValueText { get; }

    public abstract void Press();

    protected void NotifyStored()
    {
        Apply?.Invoke();
        Program.instance.setting.OnSettingChanged(Key);
    }
}
