using System.ComponentModel;
using System.Diagnostics;

namespace Corvane3.Tests;

/// <summary>A small film: half a second red, then half a second blue.</summary>
public static class TestVideo
{
    /// <summary>Skips the test where nothing can make or play films.</summary>
    public static void Make(string path, string size = "64x64")
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string[] words =
        [
            "-nostdin", "-v", "error", "-y",
            "-f", "lavfi", "-i", $"color=red:s={size}:r=10:d=0.5", "-f", "lavfi", "-i", $"color=blue:s={size}:r=10:d=0.5",
            "-filter_complex", "concat", "-c:v", "mpeg4", path,
        ];
        try
        {
            using var maker = Process.Start("ffmpeg", words);
            maker.WaitForExit();
            Assert.Equal(0, maker.ExitCode);
        }
        catch (Win32Exception)
        {
            Assert.Skip("The program ffmpeg is not installed.");
        }
    }
}
