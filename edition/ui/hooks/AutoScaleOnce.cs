namespace Corvane3.UI;

/// <summary>The same once, when the node starts.</summary>
public sealed class AutoScaleOnce : AutoScale
{
    protected override void OnCreated()
    {
    }

    protected override void OnFirstFrame() => Capture();
}
