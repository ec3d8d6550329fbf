/*
 * Draws a kind of prompt at random, fills it with cards picked from the SeatTable and sends it to
 * the AI. Limits such as a minimum, a sum or a number of zones are drawn so that they can be met.
 * Ask then checks both the AI's answer and the plain one against the prompt's bytes. The table
 * must hold at least one card before AskSomething is called.
 */
using ArcanSharp.KelWrapper.Enums;
using Auton.Game.AI;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Ai;

/// <summary>Makes up legal prompts about the cards on a table, and checks that the answer is legal too.</summary>
internal sealed class RandomPrompts(SeatTable table, Random chance)
{
    /// <summary>No card can lie behind the monster zones, nor in the old pendulum zones.</summary>
    private const int NoZones = 0xC080 | 0xC080 << 16;

    /// <summary>
    /// Reads each public field of HintMsg as an int constant; a field that is no constant would
    /// throw when this type is initialised.
    /// </summary>
    private static readonly int[] Hints =
        [.. typeof(HintMsg).GetFields().Select(field => (int)field.GetRawConstantValue()!)];

    /// <summary>
    /// Filled on first use, since a field initializer cannot refer to instance methods.
    /// </summary>
    private readonly List<Action> kinds = [];

    private MessageWriter writer;

    public void AskSomething()
    {
        if (kinds.Count == 0)
        {
            // Repeated entries are weights: 3 of the 24 are Idle, so it comes up one time in
            // eight.
            kinds.AddRange(
            [
                Idle, Idle, Idle, Battle, Battle, Chain, Chain, Cards, Cards, Unselect, Tribute, Sum, Counters, Place, Disfield,
                Position, YesNo, EffectYn, Option, Sorting, Race, Attribute, Card, Number,
            ]);
        }
        kinds[chance.Next(kinds.Count)]();
    }

    /// <summary>
    /// Each list is picked anew, so it may be empty, and one card may stand in several. CanEndTurn
    /// is fixed to true, which leaves a choice even when all lists are empty.
    /// </summary>
    private void Idle() => Ask(new SelectIdleCmd
    {
        Summons = Some(CardLocation.Hand), SpecialSummons = Some(CardLocation.Hand | CardLocation.Extra | CardLocation.Grave),
        PositionChanges = Some(CardLocation.MonsterZone), MonsterSets = Some(CardLocation.Hand), SpellSets = Some(CardLocation.Hand),
        Effects = Effects(), CanEnterBattlePhase = Coin(), CanEndTurn = true,
    });

    private void Battle() => Ask(new SelectBattleCmd
    {
        Attackers = Array.ConvertAll(Some(CardLocation.MonsterZone), card => new ListedAttacker(card.Code, card.Place, Coin())),
        Effects = Effects(), CanEnterMainPhase2 = Coin(), CanEndTurn = true,
    });

    private void Chain()
    {
        var effects = Array.ConvertAll(Pick(_ => true, 0), card =>
            new ListedChainEffect(chance.Next(10) == 0, card.Code, card.Place, AIUtil.GetStringId(card.Code, chance.Next(3))));
        Ask(new SelectChain(0, 0, 1 << chance.Next(24), 0, effects));
    }

    private void Cards()
    {
        Hint();
        var offered = Placed(1);
        // The maximum is drawn first, from 1 to the number offered, then the minimum from 0 to
        // that maximum. With 5 cards and a maximum of 3, the minimum is 0 to 3.
        var max = chance.Next(1, offered.Length + 1);
        Ask(new SelectCard(0, Coin(), chance.Next(max + 1), max, offered));
    }

    private void Unselect()
    {
        Hint();
        Ask(new SelectUnselect(0, Coin(), Coin(), 1, 3, Placed(1), Placed(0)));
    }

    private void Tribute()
    {
        var offered = Array.ConvertAll(Pick(_ => true, 1), card => new ListedTribute(card.Code, card.Place, (byte)chance.Next(1, 3)));
        // At most 3 and never more than the cards offered, so it can be met even if each card
        // counts for one.
        var min = chance.Next(1, Math.Min(offered.Length, 3) + 1);
        Ask(new SelectTribute(0, Coin(), min, chance.Next(min, offered.Length + 1), offered));
    }

    /// <summary>The target is the sum of some of the cards, so there is a solution.</summary>
    private void Sum()
    {
        Hint();
        var cards = Array.ConvertAll(Pick(_ => true, 1), card => new ListedSummand(card.Code, card.Place, Value()));
        var solution = chance.Next(1, cards.Length + 1);
        // Adds the first values of the leading cards: for 4, 7 and 2 with a solution of 2, the
        // target is 11.
        var target = cards[..solution].Sum(card => card.First);
        Ask(new SelectSum(Coin(), 0, target, 1, 0, [], cards));

        // About one card in four gets a pair of values from 1 to 8; the others get one value from
        // 1 to 12.
        int Value() => chance.Next(4) == 0 ? ListedSummand.Either(chance.Next(1, 9), chance.Next(1, 9)) : chance.Next(1, 13);
    }

    private void Counters()
    {
        var cards = Array.ConvertAll(Pick(_ => true, 1), card => new ListedCounters(card.Code, card.Place, (short)chance.Next(1, 6)));
        // Asks for no more than the cards hold together: with 2 and 5 counters, 1 to 7.
        Ask(new SelectCounter(0, 1, chance.Next(1, cards.Sum(card => card.Count) + 1), cards));
    }

    private void Place() => Ask(new SelectPlace(0, 1, Blocked()));

    /// <summary>
    /// Asks for one to three zones, as many as Blocked is sure to leave: it clears bits 0 to 2 or
    /// bits 16 to 18.
    /// </summary>
    private void Disfield() => Ask(new SelectDisfield(0, chance.Next(1, 4), Blocked()));

    /// <summary>
    /// Starts at 1 so that the mask is never empty; 1 to 15 covers every mix of the four lowest
    /// bits.
    /// </summary>
    private void Position() => Ask(new SelectPosition(0, AnyCard().Code, (CardPosition)chance.Next(1, 16)));

    private void YesNo() => Ask(new SelectYesNo(0, chance.Next(4) == 0 ? 30 : AIUtil.GetStringId(AnyCard().Code, chance.Next(3))));

    private void EffectYn()
    {
        // Drawn once, so that code, place and text belong to the same card.
        var card = AnyCard();
        Ask(new SelectEffectYn(0, card.Code, card.Place, AIUtil.GetStringId(card.Code, chance.Next(3))));
    }

    private void Option() => Ask(new SelectOption(0, [.. Enumerable.Range(0, chance.Next(1, 5)).Select(i => AIUtil.GetStringId(AnyCard().Code, i))]));

    private void Sorting() => Ask(new SortCard(0, Some(CardLocation.Hand | CardLocation.Grave)));

    private void Race() => Ask(new AnnounceRace(0, 1, (CardRace)chance.Next(1, 0x1000)));

    private void Attribute() => Ask(new AnnounceAttrib(0, 1, (CardAttribute)chance.Next(1, 0x40)));

    private void Card() => Ask(new AnnounceCard(0, [(int)CardType.Monster, (int)FilterWord.IsType]));

    private void Number() => Ask(new AnnounceNumber(0, [1, 3, 5, 7]));

    private void Ask<T>(in T prompt) where T : IMessage<T>, allows ref struct
    {
        var answer = table.Ask(prompt);
        writer.Clear();
        // The checks take the bare message, without the packet header that the table puts in
        // front.
        writer.Message(prompt);
        Assert.True(table.Accepts(writer.Written, answer), $"{T.Id} refuses {Convert.ToHexString(answer)}.");
        var plain = table.PlainAnswer(writer.Written);
        Assert.True(table.Accepts(writer.Written, plain), $"{T.Id} refuses the plain answer {Convert.ToHexString(plain)}.");
    }

    private void Hint() => table.Tell(new Hint(HintKind.Select, 0, Hints[chance.Next(Hints.Length)]));

    private SceneCard AnyCard() => table.Field[chance.Next(table.Field.Count)];

    private SceneCard[] Pick(Func<SceneCard, bool> fits, int min)
    {
        var fitting = table.Field.Where(fits).ToArray();
        chance.Shuffle(fitting);
        // Next excludes its upper bound, so 20 fitting cards and a min of 1 give 1 to 12 cards. If
        // none fit, the bounds are 0 and 1 and the result is empty, whatever min says.
        return fitting[..chance.Next(Math.Min(min, fitting.Length), Math.Min(fitting.Length, 12) + 1)];
    }

    /// <summary>
    /// The location argument may join several places; a card of player 0 in any of them fits.
    /// </summary>
    private ListedCard[] Some(CardLocation from) =>
        Array.ConvertAll(Pick(card => card.Player == 0 && (card.Location & from) != 0, 0), card => new ListedCard(card.Code, card.Place));

    private PlacedCard[] Placed(int min) => Array.ConvertAll(Pick(_ => true, min), card => new PlacedCard(card.Code, card.Place));

    private ListedEffect[] Effects() => Array.ConvertAll(
        Pick(card => card.Player == 0, 0), card => new ListedEffect(card.Code, card.Place, AIUtil.GetStringId(card.Code, chance.Next(3))));

    /// <summary>Leaves at least three zones.</summary>
    private int Blocked() => (chance.Next() | chance.Next(2) << 31 | NoZones) & ~(0x7 << 16 * chance.Next(2));

    private bool Coin() => chance.Next(2) == 0;
}
