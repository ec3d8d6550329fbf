namespace LumoSystem.UI;

/// <summary>Does nothing but take its time. It was meant for the edition's own scaler of layouts, which has no effect here.</summary>
public sealed class TweenLayoutElementScalerTo : Tween
{
    public float m_ToWidthScale { get; set; }
    public float m_ToHeightScale { get; set; }

    public override void OnSetValue(float value)
    {
    }
}
