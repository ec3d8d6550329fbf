namespace LumoSystem.UI;

/// <summary>Describes one tween. Each derived record stands for one kind.</summary>
public class TweenGenerateInfo : TweenInfo
{
    public string? label { get; set; }
    public Tween.Easing easing { get; set; }
    public Tween.Style style { get; set; }
    public float duration { get; set; }
    public float startDelay { get; set; }
    public bool ignoreTimeScale { get; set; }

    /// <summary>A tween of the record's kind with the values that are special to that kind; null if it names no kind.</summary>
    internal virtual Tween? CreateTween() => null;
}
