namespace LumoSystem.UI;

/// <summary>Meant for the edition's own sound service, which knows no sound here. It takes its time in silence.</summary>
public sealed class TweenSE : Tween
{
    public string m_SoundLabel { get; set; } = "";
    public bool m_PlayOnFinish { get; set; }

    public override void OnSetValue(float value)
    {
    }
}
