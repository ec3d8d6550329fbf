namespace Corvane3.UI;

/// <summary>A row that runs a command or opens a screen.</summary>
public sealed record ActionSetting(string Key, string Title, string Note, Action Run) : Setting(Key, Title, Note)
{
    /// <summary>A text beside the arrow, such as a name or a download's progress.</summary>
    public Func<string>? Status { get; init; }

    public override string View => "settings/Action";

    public override string ValueText => Status?.Invoke() ?? "";

    public override void Press() => Run();
}
