using Corvane3.Engine.Views;

namespace Corvane3.Engine.Motion;

/// <summary>A movement as data: what happens to which properties of a subtree over time. Any number of players share it.</summary>
public sealed class MotionClip : IRecord
{
    private double length = -1;

    public string Name { get; set; } = "";

    /// <summary>The length in seconds. Unless it is set, the clip ends with its last key or event.</summary>
    public double Length
    {
        get => length >= 0 ? length : LastTime();
        set => length = value;
    }

    public bool Loops { get; set; }

    public List<MotionCurve> Curves { get; set; } = [];

    public List<MotionEvent> Events { get; set; } = [];

    /// <summary>What is wrong with it and stands in the log by now.</summary>
    internal HashSet<string> Reported { get; } = [];

    private double LastTime() => Math.Max(
        Curves.Select(curve => (double)curve.Curve.Length).DefaultIfEmpty().Max(),
        Events.Select(happening => happening.Time).DefaultIfEmpty().Max());
}
