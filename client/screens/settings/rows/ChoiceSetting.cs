using Corvane3.UI.Popup;

namespace Corvane3.UI;

/// <summary>A row that picks a value from a list. Each option is the value as it is stored.</summary>
public sealed record ChoiceSetting(Option<string> Option, string Title, string Note, Func<IReadOnlyList<string>> Options, Func<string, string> NameOf)
    : Setting(Option.Key, Title, Note)
{
    /// <summary>The value in effect, where that may differ from the stored one.</summary>
    public Func<string> Current { get; init; } = () => Config.Get(Option);

    /// <summary>Runs before another value is stored.</summary>
    public Action? Leave { get; init; }

    public override string View => "settings/Choice";

    public override string ValueText => NameOf(Current());

    public override void Press()
    {
        var options = Options();
        Program.instance.ui_.Choose(Loc.Text(Title), Loc.Text("Now: [?]", ValueText),
            [.. options.Select(option => new Choice(NameOf(option)))], index => Choose(options[index]), current: options.ToList().IndexOf(Current()));
    }

    public void Choose(string option)
    {
        if (option == Current()) return;
        Leave?.Invoke();
        Config.Set(Option, option);
        NotifyStored();
    }
}
