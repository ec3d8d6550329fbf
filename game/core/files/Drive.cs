using Corvane3.Loop;

namespace Corvane3;

/// <summary>What the system says of the drive on which a file lies.</summary>
internal static class Drive
{
    /// <summary>True also if nobody can tell.</summary>
    public static bool IsNetwork(string path) => Ask(path, drive => drive.DriveType == DriveType.Network, ifUnknown: true);

    /// <summary>In bytes. Without end if nobody can tell, as on some network drives.</summary>
    public static long FreeSpaceAt(string path) => Ask(path, drive => drive.AvailableFreeSpace, ifUnknown: long.MaxValue / 2);

    private static T Ask<T>(string path, Func<DriveInfo, T> question, T ifUnknown)
    {
        try
        {
            var place = Path.GetFullPath(path);
            return question(new DriveInfo(OperatingSystem.IsWindows() ? Path.GetPathRoot(place)! : place)); // Windows wants the drive's letter
        }
        catch (Exception failure) when (failure is ArgumentException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Where {path} lies is unknown: {failure.Message}");
            return ifUnknown;
        }
    }
}
