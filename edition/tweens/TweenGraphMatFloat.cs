namespace LumoSystem.UI;

/// <summary>Meant for the edition's own material graphs, which do not exist here. It takes its time and changes nothing.</summary>
public sealed class TweenGraphMatFloat : Tween
{
    public string field { get; set; } = "";
    public float from { get; set; }
    public float to { get; set; }

    public override void OnSetValue(float value)
    {
    }
}
