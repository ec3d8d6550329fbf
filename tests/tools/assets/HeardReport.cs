using System.Collections.Concurrent;
using Corvane3.Tools.Copiers;
using Oxbrill;
using Oxbrill.Samples;

namespace Corvane3.Tests.Tools.Assets;

/// <summary>Keeps what the asset tools report.</summary>
internal sealed class HeardReport : ICopyReport
{
    private readonly ConcurrentQueue<(LoggerEvent Level, string Message)> lines = [];

    public Action<string>? OnHint { get; set; }

    public List<string> Errors => [.. lines.Where(line => line.Level == LoggerEvent.Error).Select(line => line.Message)];

    public bool Said(string text) => lines.Any(line => line.Message.Contains(text));

    public void Log(LoggerEvent level, string message) => lines.Enqueue((level, message));

    public void SetHint(string hint) => OnHint?.Invoke(hint);

    public AssetsManager Load(byte[] bytes)
    {
        var manager = new AssetsManager(this);
        manager.LoadStream("sample", new MemoryStream(bytes));
        return manager;
    }

    /// <summary>The one object of a file that must load without an error.</summary>
    public static T Read<T>(SampleFile file, SampleObject stored)
    {
        var report = new HeardReport();
        var objects = report.Load(file.Write(stored)).assetsFileList.SelectMany(loaded => loaded.Objects);
        Assert.True(report.Errors.Count == 0, $"{file}: {string.Join('\n', report.Errors)}");
        return Assert.IsAssignableFrom<T>(Assert.Single(objects));
    }
}
