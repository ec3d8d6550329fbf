using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Reports;
using BenchmarkDotNet.Running;

namespace Corvane3.Bench;

/// <summary>A percentile of the measured times that the library has no column for.</summary>
internal sealed class PercentileColumn(int percentile) : IColumn
{
    public string Id => ColumnName;
    public string ColumnName => $"P{percentile}";
    public string Legend => $"Percentile {percentile}";
    public bool AlwaysShow => true;
    public bool IsNumeric => true;
    public int PriorityInCategory => percentile;
    public ColumnCategory Category => ColumnCategory.Statistics;
    public UnitType UnitType => UnitType.Dimensionless;

    public string GetValue(Summary summary, BenchmarkCase benchmarkCase) =>
        summary[benchmarkCase]?.ResultStatistics is { } times ? $"{times.Percentiles.Percentile(percentile) / 1e6:0.0} ms" : "NA";

    public string GetValue(Summary summary, BenchmarkCase benchmarkCase, SummaryStyle style) => GetValue(summary, benchmarkCase);

    public bool IsAvailable(Summary summary) => true;

    public bool IsDefault(Summary summary, BenchmarkCase benchmarkCase) => false;
}
