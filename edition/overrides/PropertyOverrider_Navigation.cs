using Corvane3.Engine.Elements;

namespace Corvane3.Engine.Layout;

/// <summary>Where keys and pad lead from a control. Left empty, the desktop's value is the control's own.</summary>
public sealed class PropertyOverrider_Navigation : PropertyOverriderOf<Control>
{
    public OverrideProperty_Navigation m_Navigation { get; set; } = new();

    protected override void Write(Control target, bool mobile) => target.Navigation = m_Navigation.GetPlatformValue(mobile) with { };

    protected override void OnCreated()
    {
        if (m_Navigation.m_DefaultValue.Mode == NavigationMode.None && Node.Get<Control>() is { } control)
            m_Navigation.m_DefaultValue = control.Navigation with { };
        base.OnCreated();
    }
}
