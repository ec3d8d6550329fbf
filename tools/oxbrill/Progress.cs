namespace Oxbrill;

/// <summary>Passes on a percentage whenever it has grown.</summary>
public sealed class Progress
{
    private int preValue;

    public IProgress<int>? Default { get; set; }

    public void Reset() => Default?.Report(preValue = 0);

    public void Report(int current, int total)
    {
        if (total > 0 && (int)(current * 100f / total) is var percent && percent > preValue) Default?.Report(preValue = percent);
    }
}
