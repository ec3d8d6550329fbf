using System.Numerics;

namespace Corvane3.Loop;

/// <summary>Shakes a position and restores it at the end.</summary>
public sealed class ShakeTween<TTarget> : Tween
    where TTarget : class
{
    private readonly TTarget owner;
    private readonly Func<TTarget, Vector3> get;
    private readonly Action<TTarget, Vector3> set;
    private readonly Shake shake;
    private readonly Vector3[] turns;
    private Vector3 rest;

    internal ShakeTween(TTarget target, Func<TTarget, Vector3> get, Action<TTarget, Vector3> set, Shake shake, double seconds)
        : base(target)
    {
        owner = target;
        Duration = seconds;
        Ease = Ease.Linear;
        this.get = get;
        this.set = set;
        this.shake = shake;
        turns = new Vector3[Math.Max(shake.Vibrations, 1) + 1];
    }

    protected override void Begin()
    {
        rest = get(owner);
        var random = Frame.Random;
        var angle = random.NextSingle() * MathF.Tau;
        for (var i = 1; i < turns.Length - 1; i++)
        {
            var power = shake.Fades ? 1 - (float)i / (turns.Length - 1) : 1;
            turns[i] = shake.Strength * power * Direction(angle, random);
            angle += MathF.PI + Stray(random);
        }
    }

    protected override void Show(int round, double share)
    {
        var at = (float)Math.Clamp(share, 0, 1) * (turns.Length - 1);
        var turn = Math.Min((int)at, turns.Length - 2);
        set(owner, rest + Vector3.Lerp(turns[turn], turns[turn + 1], at - turn));
    }

    private Vector3 Direction(float angle, Random random)
    {
        var tilt = Stray(random);
        return new(MathF.Cos(angle) * MathF.Cos(tilt), MathF.Sin(angle) * MathF.Cos(tilt), MathF.Sin(tilt));
    }

    private float Stray(Random random) => float.DegreesToRadians(shake.Randomness) * (random.NextSingle() * 2 - 1);
}
