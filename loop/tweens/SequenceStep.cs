namespace Corvane3.Loop;

/// <summary>A tween and when it starts within its sequence.</summary>
internal readonly record struct SequenceStep(double Start, Tween Tween)
{
    public double End => Start + Tween.Length;
}
