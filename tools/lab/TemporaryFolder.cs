using System.Runtime.InteropServices;

namespace Corvane3.Tools.Lab;

/// <summary>A temporary folder for this process alone. It goes with it, also after a crash or Ctrl-C.</summary>
internal static class TemporaryFolder
{
    private const int MaxTries = 20;
    private static readonly PosixSignal[] Endings = [PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP];
    private static readonly string Root = Directory.CreateTempSubdirectory("glyphmoor-lab-").FullName;
    private static PosixSignalRegistration[] signals = [];

    public static void Use()
    {
        Environment.SetEnvironmentVariable("TMPDIR", Root);
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Delete();
        AppDomain.CurrentDomain.UnhandledException += (_, _) => Delete();
        signals = Array.ConvertAll(Endings, signal => PosixSignalRegistration.Create(signal, _ => Delete()));
    }

    private static void Delete()
    {
        for (var tries = 0; tries < MaxTries && Directory.Exists(Root); tries++)
        {
            try { Directory.Delete(Root, recursive: true); }
            catch (IOException) { Thread.Sleep(50); } // other threads may still be writing there
        }
    }
}
