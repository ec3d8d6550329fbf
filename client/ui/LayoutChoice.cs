using Corvane3.Engine.Layout;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>Which of the two layouts holds: the user's choice, or else what the device asks for.</summary>
public static class LayoutChoice
{
    public const string Automatic = "0", Desktop = "1000", Mobile = "2000";

    extension(PropertyOverrider)
    {
        public static bool NeedMobileLayout() => Config.Get(ClientOptions.Layout) switch
        {
            Desktop => false,
            Mobile => true,
            _ => DeviceInfo.OnMobile,
        };
    }
}
