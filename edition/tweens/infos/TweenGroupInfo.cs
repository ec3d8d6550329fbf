namespace LumoSystem.UI;

/// <summary>Tweens whose labels get a common prefix and suffix.</summary>
public sealed class TweenGroupInfo : TweenInfo
{
    public string? prefix { get; set; }
    public string? suffix { get; set; }
    public List<TweenInfo> infoList { get; set; } = [];
}
