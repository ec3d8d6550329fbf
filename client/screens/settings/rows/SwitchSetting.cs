namespace Corvane3.UI;

/// <summary>A row that flips a switch.</summary>
public sealed record SwitchSetting(Option<bool> Option, string Title, string Note = "") : Setting(Option.Key, Title, Note)
{
    public (string On, string Off) Words { get; init; } = ("On", "Off");

    /// <summary>The two values are alternatives, such as left and right, so neither is drawn as "off".</summary>
    public bool IsEitherOr { get; init; }

    public bool IsOn => Config.Get(Option);

    public override string View => IsEitherOr ? "settings/Choice" : "settings/Switch";

    public override string ValueText => Loc.Text(IsOn ? Words.On : Words.Off);

    public override void Press()
    {
        Config.Set(Option, !IsOn);
        NotifyStored();
    }
}
