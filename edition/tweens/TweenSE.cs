namespace LumoSystem.UI;

/// <summary>Does nothing but take its time. It was meant for the edition's own sound service, which knows no sound here.</summary>
public sealed class TweenSE : Tween
{
    public string m_SoundLabel { get; set; } = "";
    public bool m_PlayOnFinish { get; set; }

    public override void OnSetValue(float value)
    {
    }
}
