/*
 * Checks the loader with broken input. Run picks a sample by seed, damages a copy through Mutate,
 * loads it with itself as the logger, and dumps the objects that were found. The error field links
 * Log to Run: it is cleared before each load and keeps the first error. The same seed gives the
 * same damage, so a failure can be repeated.
 */
using System.Buffers.Binary;

namespace Oxbrill.Samples;

/// <summary>Loads damaged copies of the samples, to see that each is read or refused within bounds.</summary>
public sealed class SampleFuzzer : ILogger
{
    public const long MaxAllocated = 256 << 20;

    private static readonly int[] Extremes = [0, 1, -1, 127, 128, 255, 65535, int.MaxValue, int.MinValue, 1 << 24];

    private readonly byte[][] samples = [.. SampleSet.Containers().Values, .. SampleSet.AllClasses().Values];
    private string? error;

    /// <summary>
    /// Messages of other levels leave the field null, and later errors do not replace the first.
    /// </summary>
    void ILogger.Log(LoggerEvent level, string message) => error ??= level == LoggerEvent.Error ? message : null;

    /// <summary>The first error of the load, or null, and the bytes that it allocated.</summary>
    public (string? Error, long Allocated) Run(int seed)
    {
        var random = new Random(seed);
        // The spread copies the sample, so that damage does not carry over to later runs.
        var bytes = Mutate([.. samples[random.Next(samples.Length)]], random);
        error = null;
        // Taken after the mutation, so that only loading and dumping count, and only on this
        // thread.
        var before = GC.GetAllocatedBytesForCurrentThread();
        using var manager = new AssetsManager(this);
        manager.LoadStream("mutated", new MemoryStream(bytes));
        foreach (var read in manager.assetsFileList.SelectMany(file => file.Objects))
        {
            try { read.Dump(); }
            catch (Exception failure) when (failure is IOException or InvalidDataException) { error ??= failure.Message; }
        }
        return (error, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static byte[] Mutate(byte[] bytes, Random random)
    {
        for (var left = random.Next(1, 5); left > 0; left--)
        {
            // The start is at most Length - 5, so the four bytes of the widest write fit, provided
            // that the sample is longer than four bytes. Half of the starts are rounded down to a
            // multiple of four, where numbers often lie.
            var at = bytes.AsSpan(random.Next(bytes.Length - 4) & (random.Next(2) == 0 ? ~3 : ~0));
            var extreme = Extremes[random.Next(Extremes.Length)];
            switch (random.Next(4))
            {
                case 0: at[0] ^= (byte)(1 << random.Next(8)); break;
                case 1: at[0] = (byte)random.Next(256); break;
                case 2: BinaryPrimitives.WriteInt32BigEndian(at, extreme); break;
                default: BinaryPrimitives.WriteInt32LittleEndian(at, extreme); break;
            }
        }
        // One in sixteen is also cut short, possibly to nothing.
        return random.Next(16) == 0 ? bytes[..random.Next(bytes.Length)] : bytes;
    }
}
