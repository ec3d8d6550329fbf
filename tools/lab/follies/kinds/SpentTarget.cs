using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class SpentTarget : Folly
{
    public override string Sentence =>
        "An effect aims at a card that leaves the field anyway: a spell or trap of the same chain, or what another effect of the player already takes.";

    public override void OnResolved(ChainedEffect effect)
    {
        if (effect is not { Source: { } source }) return;
        foreach (var target in effect.Targets.OfType<Card>().Where(card => card.Controller != effect.Player))
        {
            if (!target.IsMonster && Watch.Chain.Any(link => link.Link < effect.Link && link.Source == target && link.Effect is { CardStays: false }))
                Note(effect.Player, $"{NameOf(source)} at {NameOf(target)}");
            else if (effect.WasIdle && Watch.Chain.Any(link => link.Link > effect.Link && link.Player == effect.Player && link.Targets.Contains(target)))
                Note(effect.Player, $"{NameOf(source)} at {NameOf(target)}, twice");
        }
    }
}
