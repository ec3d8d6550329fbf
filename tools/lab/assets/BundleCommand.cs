using System.Diagnostics;
using System.Globalization;
using Oxbrill;
using Oxbrill.Samples;

namespace Corvane3.Tools.Lab;

/// <summary>Looks into asset bundles and serialized files.</summary>
public sealed class BundleCommand : ILabCommand
{
    public string Name => "bundle";

    public string Help => "list FILE | dump FILE [PATH_ID] [--version V] | samples FOLDER | fuzz [--count N] [--seed S]  reads asset bundles";

    public int Run(LabArguments arguments) => arguments.Word(0) switch
    {
        "list" => Show(arguments, List),
        "dump" => Show(arguments, (manager, report) => Dump(manager, report, arguments.Words.ElementAtOrDefault(2))),
        "samples" => WriteSamples(arguments.Word(1)),
        "fuzz" => Fuzz(arguments.Number("seed", 1), arguments.Number("count", 100_000)),
        var other => throw new LabUsageException($"\"{other}\" is not known"),
    };

    private static int Show(LabArguments arguments, Action<AssetsManager, ILogger> show)
    {
        var (path, report) = (arguments.Word(1), new ConsoleReport(LoggerEvent.Warning));
        var isFolder = Directory.Exists(path);
        if (!isFolder && !ImportHelper.Exists(path)) throw new LabUsageException($"there is no file {path}");
        using var manager = new AssetsManager(report) { SpecifyUnityVersion = arguments.Option("version") ?? "" };
        if (isFolder) manager.LoadFolder(path);
        else manager.LoadFiles(path);
        if (manager.assetsFileList.Count == 0) report.Error($"No serialized file was found in {path}.");
        show(manager, report);
        return report.Errors == 0 ? 0 : 1;
    }

    private static void List(AssetsManager manager, ILogger report)
    {
        foreach (var file in manager.assetsFileList)
        {
            Console.WriteLine($"{file.fileName}: format {(int)file.header.m_Version}, engine {file.unityVersion}, {file.m_TargetPlatform}");
            foreach (var info in file.m_Objects)
            {
                var name = file.ObjectsDic.GetValueOrDefault(info.m_PathID) switch
                {
                    AssetBundle bundle => string.Join(", ", bundle.m_Container.Select(entry => entry.Key)),
                    NamedObject named => named.m_Name,
                    Scenenode node => node.m_Name,
                    null => "(unreadable)",
                    _ => "",
                };
                Console.WriteLine($"{info.m_PathID,22} {(ClassIDType)info.classID,-26} {info.byteSize,10}  {name}");
            }
        }
        foreach (var name in manager.ResourceNames) Console.WriteLine($"{name}: resource");
    }

    /// <summary>Goes by the object table, so that an object can be dumped even if its class's reader refuses it.</summary>
    private static void Dump(AssetsManager manager, ILogger report, string? pathId)
    {
        var readers = manager.assetsFileList.SelectMany(file => file.m_Objects.Select(info => new ObjectReader(file, info)))
            .Where(reader => pathId == null || reader.m_PathID.ToString(CultureInfo.InvariantCulture) == pathId).ToList();
        if (readers.Count == 0 && pathId != null) report.Error($"There is no object {pathId}.");
        foreach (var reader in readers)
        {
            Console.WriteLine($"# {reader.assetsFile.fileName} {reader.m_PathID}");
            try { Console.Write(reader.serializedType?.m_Type is { } tree ? TypeTreeHelper.ReadTypeString(tree, reader) : "(no type tree)\n"); }
            catch (Exception failure) when (failure is IOException or InvalidDataException) { report.Error("It does not fit its type tree.", failure); }
        }
    }

    private static int WriteSamples(string folder)
    {
        foreach (var (name, bytes) in SampleSet.Containers().Concat(SampleSet.AllClasses())) SafeFile.WriteBytes(Path.Combine(folder, name), bytes);
        return 0;
    }

    private static int Fuzz(int firstSeed, int count)
    {
        var fuzzer = new SampleFuzzer();
        var (refused, maxAllocated, maxTime) = (0, 0L, TimeSpan.Zero);
        foreach (var seed in Enumerable.Range(firstSeed, count))
        {
            var start = Stopwatch.GetTimestamp();
            var (error, allocated) = fuzzer.Run(seed);
            if (error != null) refused++;
            if (allocated > SampleFuzzer.MaxAllocated) Console.WriteLine($"seed {seed}: {allocated >> 20} MB");
            maxAllocated = Math.Max(maxAllocated, allocated);
            maxTime = TimeSpan.FromTicks(Math.Max(maxTime.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
        }
        Console.WriteLine($"{count} files, {refused} refused in whole or part; at most {maxAllocated >> 20} MB and {maxTime.TotalMilliseconds:F0} ms a file");
        return maxAllocated > SampleFuzzer.MaxAllocated ? 1 : 0;
    }
}
