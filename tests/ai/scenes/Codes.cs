namespace Corvane3.Tests.Ai;

/// <summary>One card code or several, to name arguments without brackets: <c>Idle(summon: 1234)</c>.</summary>
internal readonly record struct Codes(int[] All)
{
    public static implicit operator Codes(int code) => new([code]);

    public static implicit operator Codes(int[] codes) => new(codes);
}
