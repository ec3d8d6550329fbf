using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Layout;

/// <summary>The two values of a property: for the desktop's layout and for the mobile one.</summary>
public abstract class OverridePropertyBase<T> : IOwned
{
    public T m_DefaultValue { get; set; } = default!;

    public T m_MobileValue { get; set; } = default!;

    public T GetPlatformValue(bool mobile) => mobile ? m_MobileValue : m_DefaultValue;

    public void SetPlatformValue(bool mobile, T value)
    {
        if (mobile) m_MobileValue = value;
        else m_DefaultValue = value;
    }
}
