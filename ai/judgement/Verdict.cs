namespace Kestrel.Bot;

/// <param name="Score">The score of a move; negative infinity if it is refused.</param>
internal readonly record struct Verdict(float Score, string? Why, EffectPlan? Plan = null)
{
    public static Verdict Refused(string why) => new(float.NegativeInfinity, why);
}
