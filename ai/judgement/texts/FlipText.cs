using Kestrel.Bot;

namespace Auton.Game.AI;

/// <summary>What a monster does when it is turned up, as far as its English text tells.</summary>
internal static class FlipText
{
    private const string Flipped = "(?:^FLIP|this card is flipped face-up): ([^.]*)";

    public static EffectModel? Read(string text) => ModelOf(text.WordsAt(Flipped))?.Normalize();

    public static string RevivedSet(string text) => text.WordsAt(Flipped).WordsAt(@"""([^""]+)"" monster (?:with another name )?in your Graveyard");

    private static EffectModel? ModelOf(string effect)
    {
        if (effect.Find("(?i)destroy|return|banish") is { Success: true } removal
            && effect.Find("(?<open>face-up )?(?<what>monster|card)s? your opponent controls") is { Success: true } target)
        {
            var filter = target.Groups["open"].Success ? new EffectFilter { faceup = true } : null;
            return new() { kind = removal.Value, what = target.Groups["what"].Value + "s", filter = filter };
        }
        if (effect.NumberAt(@"nflict (\d+) damage to your opponent") is > 0 and var damage)
            return new() { kind = "burn", amount = damage, per = effect.Fits("opponent for each monster you control") ? "ownmonsters" : null };
        if (effect.NumberAt(@"[Dd]raw (\d+) card") is > 0 and var cards) return new() { kind = "draw", scope = "self", amount = cards };
        if (effect.Contains("from your Deck to your hand", StringComparison.Ordinal)) return new() { kind = "search", scope = "self" };
        if (effect.Find(@"Special Summon (?<count>\d+) Tokens?.*ATK (?<power>\d+)") is { Success: true } tokens)
            return new() { kind = "summon", scope = "self", count = tokens.Groups["count"].Value, amount = tokens.Groups["power"].Number ?? 0 };
        if (!effect.Contains("Special Summon", StringComparison.Ordinal)) return null;
        var revives = effect.Contains("in your Graveyard", StringComparison.Ordinal);
        return new() { kind = "summon", scope = "self", amount = BoardEvaluator.DefaultUnknownPower, from = revives ? "grave" : null };
    }
}
