/*
 * Stores a navigation for each layout and starts both at mode None, each with its own initializer.
 */
using Corvane3.Engine.Elements;

namespace Corvane3.Engine.Layout;

public sealed class OverrideProperty_Navigation : OverridePropertyBase<Navigation>
{
    public OverrideProperty_Navigation()
    {
        m_DefaultValue = new Navigation { Mode = NavigationMode.None };
        m_MobileValue = new Navigation { Mode = NavigationMode.None };
    }
}
