using ArcanSharp.KelWrapper.Enums;
using ArcanSharp.Network.Enums;
using Auton;
using Auton.Game;
using Auton.Game.AI;
using Corvane3;
using Corvane3.Rules.Messages;

namespace Kestrel.Bot;

/// <summary>
/// Hears what a player hears, and says which of his moves nothing speaks against. It judges like the opponents, never picks the best move, and knows nothing
/// that the player cannot see.
/// </summary>
public sealed class Adviser
{
    /// <summary>More than any deck within the rules leaves in one place. Each answer is weighed against all cards there, and some against each other.</summary>
    private const int MaxPile = 128;

    private static bool isRehearsed;

    private readonly GameBehavior mirror;
    private GoldPlayer judge = null!;

    public Adviser() => mirror = GameBehavior.KSTR_CreateMirror(
        new GameClient(new AutonInfo { Name = "adviser", Chat = false }), (ai, duel) => judge = new GoldPlayer(ai, duel));

    /// <summary>Whether so many cards lie outside of the decks, or are summoned or chosen at once, that advice would hold the window for seconds.</summary>
    public bool IsOverwhelmed
    {
        get
        {
            var duel = mirror.KSTR_MirrorDuel;
            return new[] { duel.SummoningCards, duel.LastSummonedCards, duel.ChainTargets }
                .Concat(duel.Fields.SelectMany(side => new[] { side.Hand, side.Graveyard, side.Banished, side.ExtraDeck }))
                .Any(cards => cards.Count > MaxPile)
                || duel.Fields.Any(side => side.GetMonsters().Exists(card => card.Overlays.Count > MaxPile));
        }
    }

    /// <summary>Takes in what the server has sent.</summary>
    public void Hear(Package message)
    {
        mirror.KSTR_MirrorPacket([(byte)StocMessage.GameMsg, (byte)message.Id, .. message.Body]);
        if (message.TryRead(out Hint hint) && hint.Type == HintKind.Zone) judge.OnHintZone(hint.Player, hint.Data); // a mirror takes no hints
    }

    /// <summary>The answers to the prompt that nothing speaks against, with the phase to go on to.</summary>
    public IReadOnlyList<int> Advise(in SelectIdleCmd prompt) => judge.Advise(mirror.Read(prompt));

    /// <inheritdoc cref="Advise(in SelectIdleCmd)"/>
    public IReadOnlyList<int> Advise(in SelectBattleCmd prompt) => judge.Advise(mirror.Read(prompt));

    /// <summary>The zones of the player's monsters that nothing keeps from an attack, if he goes on to battle.</summary>
    public IReadOnlyList<int> FindAttackers() => [.. judge.Attackers.Select(card => card.Sequence)];

    /// <summary>What Main Phase 2 would make worth doing, as answers to the last main phase prompt, since that of the battle phase does not tell.</summary>
    public IReadOnlyList<int> AdviseLater() => judge.AdviseLater();

    /// <summary>For each effect that the player could chain, whether it could only hurt him.</summary>
    public bool[] FindHarmful(in SelectChain prompt)
    {
        var (cards, descriptions, _) = mirror.Read(prompt);
        var timing = prompt.Timing | prompt.OtherTiming;
        return [.. cards.Zip(descriptions, (card, description) => judge.IsHarmful(card, description, timing))];
    }

    /// <summary>Whether the effect that the player is asked about could only hurt him.</summary>
    public bool IsHarmful(in SelectEffectYn prompt) => mirror.Read(prompt) is (var card, var description) && judge.IsHarmful(card, description, timing: 0);

    /// <summary>Whether the effect that the player is asked about is as likely to hurt him as to help.</summary>
    public bool IsDoubtful(in SelectEffectYn prompt) => mirror.Read(prompt) is (var card, var description) && judge.IsDoubtful(card, description);

    /// <summary>Whether one of the effects that the player could chain is as likely to hurt him as to help.</summary>
    public bool IsDoubtful(in SelectChain prompt)
    {
        var (cards, descriptions, _) = mirror.Read(prompt);
        return cards.Zip(descriptions).Any(effect => judge.IsDoubtful(effect.First, effect.Second));
    }

    /// <summary>Judges an invented hand, once, since the first time takes much longer. Any thread may do so, when the cards are loaded.</summary>
    public static void Rehearse()
    {
        if (Interlocked.Exchange(ref isRehearsed, true)) return;
        const int kinds = 12;
        var hand = NamedCardsManager.GetAllCards().DistinctBy(card => card.Type).Take(kinds).Select(card => card.Id).ToArray();
        var offered = hand.Select((code, i) => new ListedCard(code, new ShortPlace(0, CardLocation.Hand, i))).ToArray();
        var adviser = new Adviser();
        adviser.Hear(Package.Of(new Start(0, false, 5, 8000, 8000, 40, 0, 40, 0)));
        adviser.Hear(Package.Of(new NewTurn(0)));
        adviser.Hear(Package.Of(new NewPhase(DuelPhase.Main1)));
        adviser.Hear(Package.Of(new Draw(0, hand)));
        adviser.Hear(Package.Of(new ShuffleHand(0, hand)));
        adviser.Advise(new SelectIdleCmd
        {
            Summons = offered,
            MonsterSets = offered,
            SpellSets = offered,
            Effects = offered.Select(card => new ListedEffect(card.Code, card.Place, 0)).ToArray(),
            CanEndTurn = true,
        });
    }
}
