namespace Corvane3.UI;

/// <summary>A row that flips a boolean key.</summary>
public sealed record SwitchSetting(string Key, string Title, string Note = "") : Setting(Key, Title, Note)
{
    public (string On, string Off) Words { get; init; } = ("On", "Off");

    /// <summary>The two values are alternatives, such as left and right, so neither is drawn as "off".</summary>
    public bool IsEitherOr { get; init; }

    public bool IsOn => Config.GetBool(Key);

    public override string View => IsEitherOr ? "settings/Choice" : "settings/Switch";

    public override string ValueText => Loc.Text(IsOn ? Words.On : Words.Off);

    public override void Press()
    {
        Config.SetBool(Key, !IsOn);
        NotifyStored();
    }
}
