namespace LumoSystem.UI;

/// <summary>Does nothing but take its time. It was meant for the edition's own material graphs, which do not exist here.</summary>
public sealed class TweenGraphMatFloat : Tween
{
    public string field { get; set; } = "";
    public float from { get; set; }
    public float to { get; set; }

    public override void OnSetValue(float value)
    {
    }
}
