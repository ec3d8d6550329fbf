using System.Text.Json.Nodes;
using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

internal sealed partial class BotJournal
{
    private const CardLocation OnField = CardLocation.MonsterZone | CardLocation.SpellZone;

    /// <summary>The bot's chain links that have not resolved yet, oldest first.</summary>
    private readonly List<ActivationTrack> activationTracks = [];

    private readonly Dictionary<ClientCard, int> setTurns = [];
    private List<ClientCard> ourMonsters = [];
    private bool summonedThisTurn;

    private sealed record ActivationTrack(ClientCard Card, int ChainIndex, JsonArray OurLost, JsonArray EnemyLost);

    public void Chaining(int player, ClientCard card)
    {
        FlushLp();
        if (player == 0) activationTracks.Add(new(card, Duel.CurrentChain.Count + 1, [], []));
    }

    public void ChainSolved(int chainIndex)
    {
        FlushLp();
        if (activationTracks.FindLast(track => track.ChainIndex == chainIndex) is not { } solved) return;
        activationTracks.Remove(solved);
        var targets = Duel.LastChainTargets.FindAll(card => card != solved.Card);
        Write("resolved", solved.Card, new()
        {
            ["cardType"] = CardTypeWord(solved.Card),
            ["tags"] = EffectTags(solved.Card),
            ["targets"] = ListOf(targets, CardRef),
            ["targetOwner"] = OwnersWord(targets),
            ["ourLost"] = solved.OurLost,
            ["enemyLost"] = solved.EnemyLost,
        });
    }

    public void ChainEnd()
    {
        FlushLp();
        activationTracks.Clear();
    }

    public void Move(ClientCard? card, int previousController, CardLocation from, int controller, CardLocation to)
    {
        FlushLp();
        WriteVanished(card);
        if (card == null) return;
        if (controller == 0 && (to & OnField) != 0 && (from & to) == 0 && card.IsFacedown()) setTurns[card] = Duel.Turn;
        if (controller == 0 && to == CardLocation.MonsterZone && from != CardLocation.MonsterZone) WriteArrival(card, from);
        if ((from & OnField) == 0 || (to & OnField) != 0) return;

        setTurns.Remove(card);
        if (activationTracks is [.., var track] && track.Card != card)
            (previousController == 0 ? track.OurLost : track.EnemyLost).Add(Named(card, new() { ["cardType"] = CardTypeWord(card), ["to"] = to.ToString() }));
        if (from == CardLocation.MonsterZone) WriteDeparture(card, previousController, to);
    }

    private int? SetTurn(ClientCard card) => setTurns.TryGetValue(card, out var turn) ? turn : null;

    /// <summary>Logs monsters that have become Xyz material, which leave their zone without a move message.</summary>
    private void WriteVanished(ClientCard? moved)
    {
        var present = Own.GetMonsters();
        foreach (var gone in ourMonsters.Except(present).Where(card => card != moved))
        {
            setTurns.Remove(gone);
            Write("material", gone, new() { ["owner"] = "bot", ["holder"] = moved?.Id, ["holderName"] = moved?.Name });
        }
        ourMonsters = present;
    }

    private void WriteArrival(ClientCard card, CardLocation from)
    {
        var chosen = pendingSummon?.CardId == card.Id ? pendingSummon : null;
        if (chosen != null) pendingSummon = null;
        var kind = chosen?.Kind is null or "spsummon" ? "spsummon" : card.IsFacedown() ? "set" : "summon";
        var unreported = card.Attack < 1 && card.Data.HasVariableAtk();
        var live = unreported ? Own.LiveCopyOf(card.Id) : null;

        var line = new JsonObject { ["position"] = PositionWord(card.Position), ["atk"] = JAtk(live ?? card),
            ["def"] = live == null ? JDef(card) : Math.Max(0, live.Defense) };
        if (unreported && live == null) line["atkKnown"] = false;
        Write(kind, card, Join(line, new()
        {
            ["level"] = card.KnownLevel(),
            ["from"] = from.ToString(),
            ["score"] = JScore(chosen?.Score),
            ["why"] = chosen == null ? "not chosen by a gate (effect / Auton default)" : chosen.Value.Why,
            ["via"] = chosen == null ? "effect" : chosen.Value.Score == null ? "combo" : "gate",
            ["positionWhy"] = pendingPositionWhy,
        }));
        (summonedThisTurn, pendingPositionWhy) = (true, null);
    }

    private void WriteDeparture(ClientCard card, int owner, CardLocation to)
    {
        var chain = Duel.CurrentChain;
        var cause = chain.Count > 0 ? chain.ElementAtOrDefault(Duel.SolvingChainIndex - 1) ?? chain[^1]
            : Duel.Fields[owner].BattlingMonster == card ? Duel.Fields[1 - owner].BattlingMonster
            : null;
        Write("destroyed", card, new()
        {
            ["owner"] = OwnerWord(owner),
            ["position"] = PositionWord(card.Position),
            ["to"] = to.ToString(),
            ["reason"] = chain.Count > 0 ? "effect" : cause != null ? "battle" : "other",
            ["by"] = cause?.Id,
            ["byName"] = cause?.Name,
            ["byOwner"] = cause == null ? null : OwnerWord(chain.Count > 0 ? cause.Controller : 1 - owner),
        });
    }
}
