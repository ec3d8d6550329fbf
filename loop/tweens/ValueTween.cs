namespace Corvane3.Loop;

/// <summary>Tweens a value from whatever it is at the start to an end value.</summary>
public sealed class ValueTween<TTarget, TValue> : Tween
    where TTarget : class
{
    private readonly TTarget owner;
    private readonly Func<TTarget, TValue> get;
    private readonly Action<TTarget, TValue> set;
    private readonly Mix<TValue> mix;
    private readonly TValue end;
    private TValue start = default!;

    internal ValueTween(TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set, TValue end, double seconds, Mix<TValue>? mix)
        : base(target)
    {
        owner = target;
        Duration = seconds;
        this.get = get;
        this.set = set;
        this.end = end;
        this.mix = mix ?? Mix.For<TValue>();
    }

    protected override void Begin() => start = get(owner);

    protected override void Show(int round, double share) => set(owner, mix(start, end, (float)share));
}
