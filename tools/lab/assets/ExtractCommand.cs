using Corvane3.Data;
using Corvane3.Tools.Copiers;
using Oxbrill;

namespace Corvane3.Tools.Lab;

/// <summary>Copies from a local installation of one of the editions.</summary>
public sealed class ExtractCommand : ILabCommand
{
    public string Name => "extract";

    public string Help => "bundles SOURCE [--platform P] [--only NAME] | voices SOURCE... | figures SOURCE [--refresh] | characters SOURCE; "
        + "[--out FOLDER] [--full] [--version V]  copies from an installation";

    public int Run(LabArguments arguments)
    {
        var report = new ConsoleReport(LoggerEvent.Info);
        string[] sources = [arguments.Word(1), .. arguments.Words.Skip(2)];
        foreach (var source in sources) LabUsageException.ThrowIfNoFolder(source);
        if (sources.Length > 1 && arguments.Word(0) is "figures" or "characters") throw new LabUsageException("only one source is read");
        var store = new BundleStore(sources, report) { EngineVersion = arguments.Option("version") ?? "" };
        try
        {
            var failed = arguments.Word(0) switch
            {
                "bundles" => Bundles(arguments, store, report),
                "voices" =>
                    new BrightreachRobber(store, Out(arguments, store, BrightreachRobber.DefaultDestination), report)
                    { fullCopy = arguments.Has("full") }.Run(),
                "figures" => Figures(new SfRobber(sources[0], Out(arguments, store, SfRobber.DefaultDestination), report), arguments.Has("refresh")),
                "characters" => Characters(sources[0], Out(arguments, store, "characters output"), report),
                var other => throw new LabUsageException($"\"{other}\" is not known"),
            };
            report.Info(failed == 0 ? report.Hint : $"{failed} failed.");
            return failed == 0 ? 0 : 1;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            report.Error(failure.Message);
            return 1;
        }
    }

    private static string Out(LabArguments arguments, BundleStore source, string otherwise)
    {
        var path = Path.GetFullPath(arguments.Option("out") ?? otherwise);
        return source.Contains(path) ? throw new LabUsageException($"{path} lies in the source, which is only read") : path;
    }

    private static int Bundles(LabArguments arguments, BundleStore store, ICopyReport report)
    {
        if (!Enum.TryParse<CopyPlatform>(arguments.Option("platform") ?? nameof(CopyPlatform.StandaloneWindows64), ignoreCase: true, out var platform))
            throw new LabUsageException("--platform is one of " + string.Join(", ", Enum.GetNames<CopyPlatform>()));
        using var data = LabData.Open(arguments);
        var destination = Out(arguments, store, AssetBundleRobber.DefaultDestination(platform));
        var robber = new AssetBundleRobber(store, destination, platform, Cid2Zdk.GetZDK, report) { fullCopy = arguments.Has("full") };
        if (arguments.Option("only") is not { } bundle) return robber.Run();
        robber.Copy(bundle);
        return 0;
    }

    private static int Figures(SfRobber robber, bool refresh) => (refresh || !robber.HasList ? robber.RefreshList() : 0) + robber.Copy();

    private static int Characters(string source, string destination, ICopyReport report)
    {
        var failed = new BrightreachCharacterBuilder(report).ProcessSnFolders(source, destination).Where(result => !result.Value).ToList();
        foreach (var (id, _) in failed) report.Info($"sn{id}: Failed.");
        report.SetHint("End");
        return failed.Count;
    }
}
