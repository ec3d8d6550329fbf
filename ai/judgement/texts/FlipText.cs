using System.Globalization;
using System.Text.RegularExpressions;
using Kestrel.Bot;

namespace Auton.Game.AI;

/// <summary>What a monster does when it is turned up, as far as its English text tells.</summary>
internal static partial class FlipText
{
    public static EffectModel? Read(string text) => ModelOf(Flipped().Match(text).Groups[1].Value)?.Normalize();

    public static string RevivedSet(string text) => Fallen().Match(Flipped().Match(text).Groups[1].Value).Groups[1].Value;

    private static EffectModel? ModelOf(string effect)
    {
        if (Removal().Match(effect) is { Success: true } removal && Target().Match(effect) is { Success: true } target)
        {
            var filter = target.Groups["open"].Success ? new EffectFilter { faceup = true } : null;
            return new() { kind = removal.Value, what = target.Groups["what"].Value + "s", filter = filter };
        }
        if (Damage().Match(effect) is { Success: true } damage)
            return new() { kind = "burn", amount = NumberIn(damage), per = damage.Groups["each"].Success ? "ownmonsters" : null };
        if (Draw().Match(effect) is { Success: true } draw) return new() { kind = "draw", scope = "self", amount = NumberIn(draw) };
        if (effect.Contains("from your Deck to your hand", StringComparison.Ordinal)) return new() { kind = "search", scope = "self" };
        if (Tokens().Match(effect) is { Success: true } tokens)
            return new() { kind = "summon", scope = "self", count = tokens.Groups["count"].Value, amount = NumberIn(tokens) };
        if (!effect.Contains("Special Summon", StringComparison.Ordinal)) return null;
        var revives = effect.Contains("in your Graveyard", StringComparison.Ordinal);
        return new() { kind = "summon", scope = "self", amount = BoardEvaluator.DefaultUnknownPower, from = revives ? "grave" : null };
    }

    private static int NumberIn(Match match) => int.Parse(match.Groups["amount"].ValueSpan, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"(?:^FLIP|this card is flipped face-up): ([^.]*)")]
    private static partial Regex Flipped();

    [GeneratedRegex("""
        "([^"]+)" monster (?:with another name )?in your Graveyard
        """)]
    private static partial Regex Fallen();

    [GeneratedRegex("destroy|return|banish", RegexOptions.IgnoreCase)]
    private static partial Regex Removal();

    [GeneratedRegex("(?<open>face-up )?(?<what>monster|card)s? your opponent controls")]
    private static partial Regex Target();

    [GeneratedRegex(@"nflict (?<amount>\d+) damage to your opponent(?<each> for each monster you control)?")]
    private static partial Regex Damage();

    [GeneratedRegex(@"[Dd]raw (?<amount>\d+) card")]
    private static partial Regex Draw();

    [GeneratedRegex(@"Special Summon (?<count>\d+) Tokens?.*ATK (?<amount>\d+)")]
    private static partial Regex Tokens();
}
