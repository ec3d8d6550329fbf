namespace LumoSystem.UI;

/// <summary>Changes nothing, but lasts its time and raises its events.</summary>
public sealed class TweenEvent : Tween
{
    public override void OnSetValue(float value)
    {
    }
}
