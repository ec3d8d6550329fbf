using System.Numerics;

namespace Corvane3.Loop;

/// <summary>Moves a position along a polyline at constant speed.</summary>
public sealed class PathTween<TTarget> : Tween
    where TTarget : class
{
    private readonly TTarget owner;
    private readonly Func<TTarget, Vector3> get;
    private readonly Action<TTarget, Vector3> set;
    private readonly Vector3[] points;
    private readonly float[] ways;

    internal PathTween(TTarget target, Func<TTarget, Vector3> get, Action<TTarget, Vector3> set, ReadOnlySpan<Vector3> through, double seconds)
        : base(target)
    {
        owner = target;
        Duration = seconds;
        this.get = get;
        this.set = set;
        points = [default, .. through];
        ways = new float[points.Length];
    }

    protected override void Begin()
    {
        points[0] = get(owner);
        for (var i = 1; i < points.Length; i++) ways[i] = ways[i - 1] + Vector3.Distance(points[i - 1], points[i]);
    }

    protected override void Show(int round, double share) => set(owner, At((float)share * ways[^1]));

    /// <summary>The point at a distance along the path. Overshoot extends the first and the last segment.</summary>
    private Vector3 At(float way)
    {
        var next = 1;
        while (next < points.Length - 1 && ways[next] < way) next++;
        if (next == points.Length) return points[0];
        var length = ways[next] - ways[next - 1];
        return length == 0 ? points[next] : Vector3.Lerp(points[next - 1], points[next], (way - ways[next - 1]) / length);
    }
}
