using Corvane3.Rules;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Replays a written duel with one thing more in it, again and again, and names what cannot be right whatever the cards say.</summary>
internal sealed class Interruptions(WrittenCards cards, IScriptSource? scripts = null) : IDisposable
{
    private static readonly Deed[] ToCards = [Deed.Destroy, Deed.Banish, Deed.Return, Deed.Replace, Deed.Turn, Deed.Borrow, Deed.Negate];

    /// <summary>Their effects count the card itself, ask where it lies, or last only while it lies there.</summary>
    private static readonly HashSet<string> NeedThemselves =
        ["Calcurion Infinite Slate", "Glasswright Greenhouse", "Spindrel Doorcurtain", "Sundew That Sympathizes"];

    private readonly ManagedEngine engine = new(cards, scripts ?? cards);

    public IEnumerable<Fault> FaultsOf(DuelText text)
    {
        using var usual = Play(text);
        if (usual.Fault is not null) yield return new Fault(usual.Fault, () => usual.Account);
        if (usual.Fault is not null || !usual.IsAsWritten) yield break;
        for (var i = 0; i < usual.Occasions.Count; i++)
            foreach (var interruption in DeedsFor(usual.Occasions[i], i))
            {
                using var duel = Play(text, interruption);
                if (FaultOf(duel, usual, interruption) is not { } fault) continue;
                var subject = interruption.Deed == Deed.Nothing ? "" : $" {usual.NameOf(interruption.Card)}";
                yield return new Fault($"before {usual.Occasions[i].Name}: {interruption.Deed}{subject}, and {fault}", () => duel.Account);
            }
    }

    public void Dispose() => engine.Dispose();

    private static IEnumerable<Interruption> DeedsFor(Occasion occasion, int index)
    {
        yield return new Interruption(index, Deed.Nothing, occasion.Card);
        foreach (var card in occasion.Targets.Concat(occasion.Touched).Append(occasion.Card).Distinct())
            foreach (var deed in ToCards) yield return new Interruption(index, deed, card);
    }

    private static string? FaultOf(InterruptedDuel duel, InterruptedDuel usual, Interruption interruption)
    {
        if (duel.Fault is not null) return duel.Fault;
        var (index, deed, card) = interruption;
        var (link, before) = (duel.Occasions[index], usual.Occasions[index]);
        if (deed == Deed.Nothing) return duel.Outcome().Except(usual.Outcome()).FirstOrDefault() is { } other ? $"in the end there is {other}" : null;
        if (before.IsUnclear || link.IsUnclear) return null;
        var isTarget = before.Targets.Contains(card);
        if (card == link.Card)
        {
            var worksAlone = !isTarget && !link.NeedsItsCard && !before.Touched.Contains(card) && !NeedThemselves.Contains(usual.NameOf(card));
            return deed == Deed.Banish && worksAlone && before.Touched.Length > 0 && link.Touched.Length == 0 && !link.HasChosen
                ? "the effect does nothing any more" : null;
        }
        if (!link.Touched.Contains(card) || link.HasChosen) return null;
        if (deed == Deed.Banish || (isTarget && deed is Deed.Return or Deed.Replace)) return "the effect reaches it all the same";
        return isTarget && link.HasLostTurned ? "the effect reaches it all the same, though it asked for a face-up card" : null;
    }

    private InterruptedDuel Play(DuelText text, Interruption? interruption = null)
    {
        var duel = new InterruptedDuel(cards, engine, text, interruption);
        duel.Play();
        return duel;
    }
}
