namespace Kestrel.Bot;

/// <summary>A scripted sequence of actions.</summary>
public sealed class Combo
{
    public string? name;

    /// <summary>Must hold before the first step.</summary>
    public Condition? when;

    public List<ComboStep> steps = [];
    public bool oncePerTurn = true;
    public bool oncePerDuel;
}
