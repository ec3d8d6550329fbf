using Corvane3.Engine.Layout;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>Which of the two layouts holds: the user's choice, or else what the device asks for.</summary>
public static class LayoutChoice
{
    private const float Automatic = 0, Desktop = 1;

    extension(PropertyOverrider)
    {
        public static bool NeedMobileLayout() => Config.GetFloat("Layout") switch
        {
            Automatic => DeviceInfo.OnMobile,
            Desktop => false,
            _ => true,
        };
    }
}
