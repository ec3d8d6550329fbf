/*
 * Keeps a local online platform alive for a set time, filled with samples and backed by the duel
 * server. The data is opened first and, as the usings end in reverse, closed after the platform.
 */
using Corvane3.Server;
using Corvane3.StandIn;

namespace Corvane3.Tools.Lab;

/// <summary>Runs the stand-in platform, for games on this machine to sign in to.</summary>
public sealed class PlatformCommand : ILabCommand
{
    public string Name => "platform";

    public string Help => $"[FOLDER...] [--minutes 60] {LabData.Option}  an online platform on loopback; points the games in these data folders at it";

    public int Run(LabArguments arguments)
    {
        using var data = LabData.Open(arguments);
        using var platform = new StandInPlatform(ArcanServer.CreateServer);
        PlatformSamples.Fill(platform);
        foreach (var folder in arguments.Words) SafeFile.WriteText(Path.Combine(folder, "Data/Services.json"), platform.ServicesJson);
        Console.WriteLine($"Data/Services.json:\n{platform.ServicesJson}\nThe first sign-in of a name creates its account. Control+C ends the platform.");
        // Blocks this thread for the given minutes, 60 by default. Returning earlier would dispose
        // the platform.
        Thread.Sleep(TimeSpan.FromMinutes(arguments.Number("minutes", 60)));
        return 0;
    }
}
