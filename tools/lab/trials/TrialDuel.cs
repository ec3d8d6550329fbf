/*
 * Plays a few turns in which the tested card is used as often as possible, and records them in an
 * account. The constructor lays copies of the card into hand, Graveyard and field and describes
 * the board; Play then has to run to produce the rest. Each prompt goes to Wish first, and the
 * random player answers where Wish returns null. The fields turns and uses limit the length and
 * are updated as messages arrive.
 */
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>A short duel about one card. Its player uses it whenever that is offered; everybody else summons, sets and attacks, but answers nothing.</summary>
internal sealed class TrialDuel : IDisposable
{
    private const int Turns = 3, MaxUses = 6, MaxAnswers = 400;

    private readonly int tested;
    private readonly RandomPlayer player;
    private int turns, uses;

    public TrialDuel(TrialCards cards, Board board, int tested, uint seed, int copies = 1)
    {
        (this.tested, player) = (tested, cards.Player(seed));
        // A monster lies face-up, while a Spell or Trap is set in the spell zone.
        var onField = cards[tested].Is(CardType.Monster) ? CardLocation.Onfield : CardLocation.SpellZone;
        CardLocation[] places = [CardLocation.Hand, CardLocation.Grave, onField];
        // Two copies give six places: hand, Graveyard, field, and the same again.
        Duel = cards.Lay(board, seed, tested, [.. Enumerable.Repeat(places, copies).SelectMany(place => place)]);
        Account = new DuelAccount(cards.NameOf, ["player 0", "player 1"]);
        Account.TellBoard(Duel);
    }

    public DuelAccount Account { get; }

    public ManagedDuel Duel { get; }

    public void Play()
    {
        var answers = 0;
        // The limits are checked between batches, so play stops after the batch that brings the
        // fourth NewTurn.
        while (answers < MaxAnswers && turns <= Turns && Duel.Process() != DuelStatus.Ended)
            foreach (var message in new MessageBatch(Duel.TakeMessages()))
            {
                Account.Add(message);
                var id = (GameMessage)message[0];
                if (id == GameMessage.NewTurn) (turns, uses) = (turns + 1, 0);
                if (!id.IsPrompt()) continue;
                answers++;
                if (Wish(id, message) is { } wish) Duel.Answer(wish);
                else Duel.Answer(player.AnswerTo(message));
            }
    }

    public void Dispose() => Duel.Dispose();

    /// <summary>What to answer for the tested card's sake; null if that does not matter.</summary>
    private int? Wish(GameMessage id, ReadOnlySpan<byte> message)
    {
        var body = new MessageReader(message[1..]);
        switch (id)
        {
            // Only the code is compared, so a copy on either side is used.
            case GameMessage.SelectEffectYn: return SelectEffectYn.Read(ref body).Code == tested ? 1 : 0;
            case GameMessage.SelectYesNo: return 1;
            case GameMessage.SelectChain: return Wish(SelectChain.Read(ref body));
            // Each free choice counts as a use, even if the card is not offered. The first six in
            // a turn, with uses at 0 to 5, are played, and the seventh ends the turn.
            case GameMessage.SelectIdleCmd: return uses++ < MaxUses ? Wish(SelectIdleCmd.Read(ref body)) : new CommandAnswer(IdleCommand.EndTurn).Value;
            default: return null;
        }
    }

    private int? Wish(SelectChain prompt)
    {
        // -1 passes, unless a forced effect of another card has to be taken.
        var otherwise = -1;
        for (var i = 0; i < prompt.Effects.Length; i++)
        {
            if (prompt.Effects[i].Code == tested) return i;
            if (prompt.Effects[i].IsForced) otherwise = i;
        }
        return otherwise;
    }

    /// <summary>
    /// Activating comes before special summoning, and that before a normal summon.
    /// </summary>
    private int? Wish(SelectIdleCmd prompt)
    {
        var wishes = new List<int>();
        for (var i = 0; i < prompt.Effects.Length; i++)
            if (prompt.Effects[i].Code == tested) wishes.Add(new CommandAnswer(IdleCommand.Activate, i).Value);
        // The count was raised before this call, so two offered effects are chosen in the order 1,
        // 0, 1, and neither crowds out the other.
        if (wishes.Count > 0) return wishes[uses % wishes.Count];
        for (var i = 0; i < prompt.SpecialSummons.Length; i++)
            if (prompt.SpecialSummons[i].Code == tested) return new CommandAnswer(IdleCommand.SpecialSummon, i).Value;
        for (var i = 0; i < prompt.Summons.Length; i++)
            if (prompt.Summons[i].Code == tested) return new CommandAnswer(IdleCommand.Summon, i).Value;
        return null;
    }
}
