namespace LumoSystem.UI;

/// <summary>Meant for the edition's own scaler of layouts, which has no effect here. It takes its time and changes nothing.</summary>
public sealed class TweenLayoutElementScalerTo : Tween
{
    public float m_ToWidthScale { get; set; }
    public float m_ToHeightScale { get; set; }

    public override void OnSetValue(float value)
    {
    }
}
