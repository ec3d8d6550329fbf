namespace Corvane3.Loop;

/// <summary>A tween that only waits.</summary>
internal sealed class WaitTween : Tween
{
    public WaitTween(double seconds) => Duration = seconds;

    protected override void Show(int round, double share) { }
}
