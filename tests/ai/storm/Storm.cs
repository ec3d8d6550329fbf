/*
 * Builds a random field from a seed, then sends rounds of random events and prompts to a
 * SeatTable. Rage refreshes the table before each prompt, and RandomPrompts asserts that the
 * answers are legal. Field, events and prompts share one Random, so an added or moved draw changes
 * what follows for the same seed. Events only tell the AI something; the table's list of cards
 * stays as the constructor laid it.
 */
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>
/// Throws random boards, events and legal prompts at one executor. None of it makes sense as a duel; an executor has to
/// cope all the same. One seed is one duel.
/// </summary>
internal sealed class Storm
{
    private readonly Random chance;
    private readonly SeatTable table;
    private readonly RandomPrompts prompts;
    /// <summary>
    /// Set by Chain and cleared by EndChain, so that a chain's end is told only after one has
    /// begun.
    /// </summary>
    private bool chainIsOpen;

    public Storm(string deck, IReadOnlyList<NamedCard> cards, int seed)
    {
        chance = new Random(seed);
        table = new SeatTable(deck, cards, seed);
        table.Start(chance.Next(100, 9000), chance.Next(100, 9000));
        foreach (var card in RandomField(cards)) table.Put(card);
        prompts = new RandomPrompts(table, chance);
    }

    public AnswerGuard Guard => table.Guard;

    public void Rage(int prompts)
    {
        for (var i = 0; i < prompts; i++)
        {
            // Rounds 0, 10, 20 and so on open a turn, so even the first prompt falls within one.
            if (i % 10 == 0) NewTurn();
            if (chance.Next(2) == 0) Happen();
            table.Refresh();
            this.prompts.AskSomething();
        }
    }

    private void NewTurn()
    {
        // An open chain has to end before the turn changes.
        EndChain();
        table.Tell(new NewTurn(chance.Next(2)));
        table.Tell(new NewPhase((DuelPhase)(1 << chance.Next(10))));
    }

    private void Happen()
    {
        var card = table.Field[chance.Next(table.Field.Count)];
        var other = table.Field[chance.Next(table.Field.Count)];
        // Rolls 6 and 7 reach the default, as does a 5 whose card is not in a monster zone, so a
        // chain is the likeliest event.
        switch (chance.Next(8))
        {
            case 0: EndChain(); break;
            case 1: table.Tell(new NewPhase((DuelPhase)(1 << chance.Next(10)))); break;
            case 2: table.Tell(new SpSummoning(card.Code, card.Place)); table.Tell(GameMessage.SpSummoned); break;
            case 3: table.Tell(new Damage(chance.Next(2), chance.Next(500))); break;
            case 4: table.Tell(new BecomeTarget([card.Place, other.Place])); break;
            case 5 when card.Location == CardLocation.MonsterZone: table.Tell(new Attack(card.Place, default)); break;
            default: Chain(card); break;
        }
    }

    private void Chain(SceneCard card)
    {
        table.Tell(new Chaining(card.Code, card.Place, card.Place, AIUtil.GetStringId(card.Code, 0), 1));
        chainIsOpen = true;
    }

    private void EndChain()
    {
        if (!chainIsOpen) return;
        table.Tell(new ChainSolving(1));
        table.Tell(new ChainSolved(1));
        table.Tell(GameMessage.ChainEnd);
        chainIsOpen = false;
    }

    private List<SceneCard> RandomField(IReadOnlyList<NamedCard> cards)
    {
        var field = new List<SceneCard>();
        for (var player = 0; player < 2; player++)
        {
            // At least one hand card per player keeps the field from being empty, which the random
            // picks from it rely on.
            Fill(CardLocation.Hand, 7, 1 + chance.Next(7), _ => true, CardPosition.FaceDownDefence);
            // The position is drawn once per call, so all monsters of a player share it.
            Fill(CardLocation.MonsterZone, 7, chance.Next(6), card => card.HasType(CardType.Monster), (CardPosition)(1 << chance.Next(4)));
            Fill(CardLocation.SpellZone, 6, chance.Next(6), card => !card.HasType(CardType.Monster), (CardPosition)(1 << chance.Next(2)));
            Fill(CardLocation.Grave, 20, chance.Next(20), _ => true, CardPosition.FaceUpAttack);
            Fill(CardLocation.Removed, 5, chance.Next(5), _ => true, CardPosition.FaceUpAttack);
            Fill(CardLocation.Extra, 15, chance.Next(15), card => card.IsExtraCard(), CardPosition.FaceDownDefence);

            void Fill(CardLocation location, int places, int count, Func<NamedCard, bool> fits, CardPosition position)
            {
                // When count is above 0, the pool must hold a fitting card, or the index below
                // fails. Cards may repeat, while sequences run from 0 without gaps, as Refresh
                // needs for places without fixed zones.
                var fitting = cards.Where(fits).ToArray();
                for (var i = 0; i < Math.Min(places, count); i++)
                    field.Add(new SceneCard(fitting[chance.Next(fitting.Length)].Id, player, location, i, position));
            }
        }
        return field;
    }
}
