using System.Runtime.InteropServices;

namespace Corvane3.Client;

/// <summary>The console from which the game was started. On Windows a program with a window has none by itself.</summary>
internal static partial class ParentConsole
{
    private const int Parent = -1;

    public static void Print(StringWriter output, StringWriter errors)
    {
        if (OperatingSystem.IsWindows()) _ = AttachConsole(Parent); // fails where the output goes into a file, which is as good
        Console.Out.Write(output);
        Console.Error.Write(errors);
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);
}
