using Corvane3.Rules;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Replays a written duel with one thing more in it, again and again, and names what cannot be right whatever the cards say.</summary>
internal sealed class Interruptions(WrittenCards cards, IScriptSource? scripts = null) : IDisposable
{
    private static readonly Deed[] Deeds = Enum.GetValues<Deed>()[1..];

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
        {
            var occasion = usual.Occasions[i];
            using var calm = Play(text, new Interruption(i, Deed.Nothing, occasion.Card));
            if ((calm.Fault ?? DifferenceOf(calm, usual)) is { } difference)
            {
                yield return new Fault($"before {occasion.Name}: an answer that does nothing, and {difference}", () => calm.Account);
                continue;
            }
            foreach (var card in occasion.Targets.Concat(occasion.Touched).Append(occasion.Card).Distinct())
                foreach (var deed in Deeds)
                {
                    using var duel = Play(text, new Interruption(i, deed, card));
                    if ((duel.Fault ?? FaultOf(duel.Occasions[i], calm.Occasions[i], deed, card, usual.NameOf(card))) is { } fault)
                        yield return new Fault($"before {occasion.Name}: {deed} {usual.NameOf(card)}, and {fault}", () => duel.Account);
                }
        }
    }

    public void Dispose() => engine.Dispose();

    private static string? DifferenceOf(InterruptedDuel duel, InterruptedDuel usual) =>
        duel.Outcome().Except(usual.Outcome()).FirstOrDefault() is { } other ? $"in the end there is {other}" : null;

    /// <param name="before">The same link when nothing came in between.</param>
    private static string? FaultOf(Occasion link, Occasion before, Deed deed, int card, string name)
    {
        if (before.IsUnclear || link.IsUnclear) return null;
        var isTarget = before.Targets.Contains(card);
        if (card == link.Card)
        {
            var worksAlone = !isTarget && !link.NeedsItsCard && !before.Touched.Contains(card) && !NeedThemselves.Contains(name);
            return deed == Deed.Banish && worksAlone && before.Touched.Length > 0 && link.Touched.Length == 0 && !link.HasChosen
                ? "the effect does nothing any more" : null;
        }
        if (!link.Touched.Contains(card) || link.HasChosen) return null;
        if (deed == Deed.Banish || (isTarget && deed is Deed.Return or Deed.Replace or Deed.Equip)) return "the effect reaches it all the same";
        return isTarget && link.HasLostTurned ? "the effect reaches it all the same, though it asked for a face-up card" : null;
    }

    private InterruptedDuel Play(DuelText text, Interruption? interruption = null)
    {
        var duel = new InterruptedDuel(cards, engine, text, interruption);
        duel.Play();
        return duel;
    }
}
