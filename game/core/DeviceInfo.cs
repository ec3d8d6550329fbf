namespace Corvane3.Utility;

/// <summary>The kind of device that this build is for.</summary>
public static class DeviceInfo
{
    public static bool OnMobile => OnAndroid || OperatingSystem.IsIOS();

    public static bool OnAndroid => OperatingSystem.IsAndroid();
}
