namespace LumoSystem.UI;

/// <summary>Only takes its time, and tells when it is over.</summary>
public sealed class TweenEvent : Tween
{
    public override void OnSetValue(float value)
    {
    }
}
