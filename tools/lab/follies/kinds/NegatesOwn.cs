using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class NegatesOwn : Folly
{
    public override string Sentence => "A player answers his own effect with one that negates what it answers.";

    public override void OnChained(ChainedEffect effect)
    {
        if (effect is not { Source: { } source, Effect: { } used } || ((EffectCategory)used.Category & EffectCategory.Negate) == 0) return;
        if (used.Event is DuelEvent.Chaining && Watch.Chain.LastOrDefault() is { Source: { } own } last && last.Player == effect.Player)
            Note(effect.Player, $"{NameOf(source)} at {NameOf(own)}");
    }
}
