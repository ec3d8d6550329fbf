using System.ComponentModel;
using System.Runtime.InteropServices;

namespace Corvane3;

/// <summary>Starts a program through the Windows shell, which asks the user for the rights that it needs.</summary>
internal static partial class ShellLauncher
{
    private const int LastFailure = 32;
    private const int NormalWindow = 1;

    public static void Start(string program, string argument, string folder)
    {
        var answer = ShellExecuteW(0, "open", program, $"\"{argument}\"", folder, NormalWindow);
        if (answer <= LastFailure) throw new Win32Exception($"ShellExecuteW failed launching the update helper (code {answer})");
    }

    [LibraryImport("shell32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial nint ShellExecuteW(nint window, string operation, string file, string parameters, string directory, int showMode);
}
