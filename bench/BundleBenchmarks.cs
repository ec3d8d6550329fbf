using BenchmarkDotNet.Attributes;
using Corvane3.Tools.Copiers;
using Oxbrill;
using Oxbrill.Samples;

namespace Corvane3.Bench;

/// <summary>Measures unpacking 64 MB from an LZ4 bundle, and the memory that stays in use while a folder of bundles is read.</summary>
[ShortRunJob]
public class BundleBenchmarks
{
    private readonly string root = Directory.CreateTempSubdirectory("glyphmoor-bench-").FullName;
    private byte[] bundle = [];

    [GlobalSetup]
    public void Setup()
    {
        var random = new Random(1);
        var words = Enumerable.Range(0, 4096).Select(_ => random.GetItems<byte>("abcdefghijklmnop"u8, 16)).ToArray();
        var data = random.GetItems(words, 4 << 20).SelectMany(word => word).ToArray();
        bundle = new SampleBundle().Write(("data.resS", data));

        var file = new SampleFile();
        var small = new SampleBundle().Write(("CAB", file.Write(file.Contents("a"), file.TextAsset("filler", data[..(1 << 20)]))));
        for (var number = 0; number < 200; number++) File.WriteAllBytes(Path.Combine(root, $"bundle{number}"), small);
    }

    [GlobalCleanup]
    public void Cleanup()
    {
        var store = new BundleStore([root], new DummyLogger());
        foreach (var (index, file) in store.Files.Index())
        {
            store.ReadContainerPath(file);
            if (index is 19 or 199) Console.WriteLine($"// In use after {index + 1} bundles of 1 MB: {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB");
        }
        Directory.Delete(root, recursive: true);
    }

    [Benchmark]
    public BundleFile Unpack64MB() => new(new FileReader("bundle", new MemoryStream(bundle)));
}
