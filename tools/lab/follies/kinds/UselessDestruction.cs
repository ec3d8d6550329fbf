using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class UselessDestruction : Folly
{
    public override string Sentence =>
        "The last effect of a chain only destroys, what it aims at (or, without a target, each face-up monster of the opponent) is protected from it, and "
        + "nothing happens. Not counted if it also negates an attack.";

    public override void OnResolved(ChainedEffect effect)
    {
        if (!effect.WasIdle || effect != Watch.Chain[^1] || effect is not { Source: { } source, Effect.CardStays: false }) return;
        var hasTargets = effect.Targets.Count > 0;
        var destroys = hasTargets ? TextOf(source).Contains("destroy", StringComparison.OrdinalIgnoreCase)
            : ((EffectCategory)effect.Effect.Category & ~EffectCategory.Itself) == EffectCategory.Destroy;
        var aims = hasTargets ? effect.Targets : [.. Watch.MonstersOf(1 - effect.Player).Where(card => card.IsFaceUp)];
        if (!destroys || aims.Count == 0 || TextOf(source).Contains("negate the attack", StringComparison.Ordinal)) return;
        if (aims.TrueForAll(card => card is { IsOnField: true } && card.Controller != effect.Player && IsProtected(card, source, effect.Player)))
            Note(effect.Player, $"{NameOf(source)} at {NameOf(aims[0]!)}");
    }
}
