using System.Text.RegularExpressions;
using Corvane3.Rules;
using Corvane3.Tools.Content;

namespace Corvane3.Tools.Lab;

/// <summary>Replays a written duel with one thing more in it, again and again, and names what cannot be right whatever the cards say.</summary>
internal sealed partial class Interruptions(WrittenCards cards, IScriptSource? scripts = null) : IDisposable
{
    private const string Reached = "the effect reaches it all the same";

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
            var (occasion, concerned) = (usual.Occasions[i], usual.Occasions[i].Concerned);
            if (concerned.Length == 0) continue;
            using var calm = Play(text, new Interruption(i, Deed.Nothing, concerned[0], concerned));
            if ((calm.Fault ?? DifferenceOf(calm, usual)) is { } difference)
            {
                yield return new Fault($"before {occasion.Name}: an answer that does nothing, and {difference}", () => calm.Account);
                continue;
            }
            foreach (var card in concerned)
                foreach (var deed in Deeds)
                {
                    if (deed >= Deed.Narrow && (card != occasion.Card || occasion.Moment != DuelEvent.ChainSolving)) continue;
                    using var duel = Play(text, new Interruption(i, deed, card, concerned));
                    var fault = duel.Fault ?? FaultOf(duel.Occasions[i], calm.Occasions[i], deed, card, usual.NameOf(card));
                    if (duel.Promises > calm.Promises) fault ??= "something is promised that never comes";
                    if (fault is not null) yield return new Fault($"before {occasion.Name}: {deed} {usual.NameOf(card)}, and {fault}", () => duel.Account);
                }
        }
    }

    public void Dispose() => engine.Dispose();

    private static string? DifferenceOf(InterruptedDuel duel, InterruptedDuel usual) =>
        duel.Outcome().Except(usual.Outcome()).FirstOrDefault() is { } other ? $"in the end there is {other}" : null;

    /// <param name="before">The same occasion when nothing came in between.</param>
    private string? FaultOf(Occasion occasion, Occasion before, Deed deed, int card, string name)
    {
        if (before.IsUnclear || occasion.IsUnclear) return null;
        return occasion.Moment switch
        {
            DuelEvent.ChainSolving when deed == Deed.Snatch => null, // the duel has told
            DuelEvent.ChainSolving when deed == Deed.Narrow =>
                before.Summoned > 1 && occasion.Summoned > 0 && !SummonsAnyNumber(name) ? "only some of the monsters come" : null,
            DuelEvent.ChainSolving => FaultOfLink(occasion, before, deed, card, name),
            DuelEvent.PhaseBegins =>
                deed is Deed.Banish or Deed.Return or Deed.Replace or Deed.Equip && occasion.Touched.Contains(card) ? Reached : null,
            DuelEvent.DamageCalculated => occasion.HasLostFighter && occasion.Touched.Contains(card) ? "it falls all the same" : null,
            DuelEvent.AttackDeclared when card != occasion.Card => null, // the attacker may have another target
            _ => occasion is { HasLostFighter: true, HasFought: true } ? "they fight all the same" : null,
        };
    }

    private static string? FaultOfLink(Occasion link, Occasion before, Deed deed, int card, string name)
    {
        var isTarget = before.Targets.Contains(card);
        if (card == link.Card)
        {
            if (deed is Deed.Return or Deed.Replace && link.Touched.Contains(card) && !link.HasChosen) return Reached;
            var worksAlone = !isTarget && !link.NeedsItsCard && !before.Touched.Contains(card) && !NeedThemselves.Contains(name);
            return deed == Deed.Banish && worksAlone && before.Touched.Length > 0 && link.Touched.Length == 0 && !link.HasChosen
                ? "the effect does nothing any more" : null;
        }
        if (!link.Touched.Contains(card) || link.HasChosen) return null;
        if (deed == Deed.Banish || (isTarget && deed is Deed.Return or Deed.Replace or Deed.Equip)) return Reached;
        return isTarget && link.HasLostTurned ? $"{Reached}, though it asked for a face-up card" : null;
    }

    private InterruptedDuel Play(DuelText text, Interruption? interruption = null)
    {
        var duel = new InterruptedDuel(cards, engine, text, interruption);
        duel.Play();
        return duel;
    }

    private bool SummonsAnyNumber(string name) => AnyNumber().IsMatch(cards.TextOf(cards.CodeOf(name)));

    [GeneratedRegex("up to|any number|as many")]
    private static partial Regex AnyNumber();
}
