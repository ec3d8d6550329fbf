using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

/// <summary>What one player can see from the table, and what would follow from a move. It reads the duel whenever it is asked, and decides nothing.</summary>
internal sealed partial class Outlook(Duel duel, DuelMemory memory)
{
    private readonly HashSet<Objection> asked = [];

    /// <summary>The five parts of a set that wins the duel when all are in the hand. They are never played, and given up last.</summary>
    public static readonly int[] WinningSet = [7902349, 8124921, 44519536, 70903634, 33396948];

    public Duel Duel => duel;
    public ClientField Bot => duel.Fields[0];
    public ClientField Enemy => duel.Fields[1];
    public DuelMemory Memory => memory;
    public CardTexts Texts { get; } = CardTexts.Current;

    /// <summary>What a character knows about its cards.</summary>
    public BrainRules Rules { get; init; } = BrainRules.Empty;

    public BoardEvaluator Evaluator { get; init; } = BoardEvaluator.Default;

    /// <summary>The defense that a face-down monster is taken to have.</summary>
    public int UnknownDefense { get; init; } = BoardEvaluator.DefaultUnknownPower;

    public float Aggression { get; init; }
    public float TradeTolerance { get; init; }
    public float RemovalPatience { get; init; }
    public int BoostMinAtk { get; init; }
    public float EmptyFieldUrgency { get; init; }
    public float SummonBias { get; init; }

    /// <summary>
    /// Points for a summon from the extra deck that brings the strongest monster, or a tribute summon that beats what nobody could. The former counts double
    /// when the monsters that it takes could not attack any more.
    /// </summary>
    public float ExtraSummonBias { get; init; }

    /// <summary>Points for the next summon from the extra deck.</summary>
    public float Impatience { get; set; }

    /// <summary>Whether the card is negated, or will be as soon as it is used.</summary>
    public Func<ClientCard, bool> IsNegated { get; init; } = card => card.IsDisabled();

    /// <summary>Whether a card that is played now will be negated, because all spells or all traps are.</summary>
    public Func<ClientCard, bool> IsKindNegated { get; init; } = _ => false;

    /// <summary>Whether an attack can be made and is not known to hurt only the attacker. It may change both monsters' real power.</summary>
    public Func<ClientCard, ClientCard, bool>? MayFight { get; init; }

    /// <summary>Whether nobody can attack this monster of the opponent now.</summary>
    public Func<ClientCard, bool> IsOutOfReach { get; init; } = _ => false;

    /// <summary>Says why the card is left to somebody else, such as a row of its own in the action table. Null if it is not.</summary>
    public Func<Move, string?> Reservation { get; init; } = _ => null;

    public bool IsOwnTurn => duel.Player == 0;

    /// <summary>The battle phase of this turn is still to come.</summary>
    public bool CanStillAttack => duel is { Player: 0, Phase: DuelPhase.Main1, Turn: > 1 } && !KeepsPeace(Enemy);

    /// <summary>A monster stands ready for the battle phase of this turn.</summary>
    public bool IsAttackAhead => CanStillAttack && ReadyAttackers.Count > 0;

    /// <summary>The monsters that can attack now, the strongest first.</summary>
    public List<ClientCard> ReadyAttackers => [.. Bot.GetMonsters().Where(card => card.CanAttack()).OrderByDescending(card => card.Attack)];

    /// <summary>The numbers of the scales that lie there, the lower first.</summary>
    public List<int> Scales =>
        [.. Bot.GetSpells().Where(card => card.IsFaceup() && card.Is(CardType.Pendulum)).Select(card => card.Data!.LScale).Order()];

    /// <summary>A card that lies on this side keeps the other one from attacking.</summary>
    public bool KeepsPeace(ClientField side, ClientCard? except = null) =>
        side.GetSpells().Exists(card => card != except && card.IsAtWork() && Texts.Of(card.Data).KeepsPeace);

    /// <summary>An open card of either side negates the effects of all monsters.</summary>
    public bool AreMonstersNegated =>
        Bot.GetSpells().Concat(Enemy.GetSpells()).Any(card => card.IsAtWork() && Texts.Of(card.Data).NegatesAllMonsters);

    /// <summary>A monster of the opponent has an effect that works on the field, or that is just being used.</summary>
    public bool FacesEffects => Enemy.GetMonsters().Exists(rival =>
        rival.IsAtWork() && rival.Is(CardType.Effect) && (rival == LastLink || !Texts.Of(rival.Data).IsIdleOnField));

    /// <summary>What the opponent's open cards take for a summon. Who sets a monster pays nothing.</summary>
    public int DamageForSummon => Enemy.GetSpells().Where(card => card.IsAtWork()).Sum(card => Texts.Of(card.Data).DamageForSummon);

    /// <summary>A summon would take the last life points.</summary>
    public bool IsSummonDeadly => DamageForSummon >= Bot.LifePoints;

    public bool EnemyLink => duel.LastChainPlayer == 1;

    public ClientCard? LastLink => duel.CurrentChain.LastOrDefault();

    /// <summary>The last link of the open chain, if it is the player's own.</summary>
    public ClientCard? OwnLink => duel.LastChainPlayer == 0 ? LastLink : null;

    /// <summary>The player's own summon could still be negated. Outside a chain, who has the turn summons, to whichever side it is.</summary>
    public bool IsSummoning => IsOwnTurn && LastLink == null && Duel.SummoningCards.Count > 0;

    /// <summary>Which objections were made to which cards, with the turn.</summary>
    public HashSet<(string Objection, int Card, int Turn)> ObjectionsMade { get; } = [];

    /// <summary>The first objection to the move, whoever heeds it, or null.</summary>
    public Refusal? ObjectionTo(Move move) => ObjectionTo(move, Heed.EveryTable) ?? ObjectionTo(move, Heed.UsualTables) ?? ObjectionTo(move, Heed.FreePlay);

    /// <summary>The first objection to the move, or null.</summary>
    public Refusal? ObjectionTo(Move move, Heed heed)
    {
        foreach (var objection in Objections.To(move.Kind, heed))
        {
            if (Ask(objection, move) is not { } why) continue;
            ObjectionsMade.Add((objection.Name, move.Card.Id, duel.Turn));
            return new Refusal(objection, why);
        }
        return null;
    }

    /// <summary>
    /// True if the move could only hurt its player, as far as the cards tell. Of a card with several effects, most objections do not ask which one is meant.
    /// </summary>
    public bool IsHarmful(Move move)
    {
        var hasOneEffect = !move.Text.HasSeveralEffects;
        return Enum.GetValues<Heed>().SelectMany(heed => Objections.To(move.Kind, heed))
            .Any(objection => objection.IsCertain && (hasOneEffect || objection.KnowsEffect) && Ask(objection, move) != null);
    }

    /// <summary>An objection that asks about another move in turn says nothing about that one, or it could come back to itself for ever.</summary>
    private string? Ask(Objection objection, Move move)
    {
        if (!asked.Add(objection)) return null;
        try
        {
            return objection.To(move, this);
        }
        finally
        {
            asked.Remove(objection);
        }
    }

    /// <summary>True for a set card that would only answer the player's own effect.</summary>
    public bool WouldAnswerItself(ClientCard card, bool isChained) =>
        isChained && Duel.LastChainPlayer == 0 && card.InSpellZone() && card.IsFacedown();

    public BoardView Board() => BoardView.From(Bot, Enemy, UnknownDefense);

    /// <summary>How much a change to the current board would add to its score.</summary>
    public float GainOf(Action<BoardView> edit)
    {
        var board = Board();
        var before = Evaluator.Score(board);
        edit(board);
        return Evaluator.Score(board) - before;
    }

    public float Priority(ClientCard card) => Rules.PriorityOf(card.Id) * 100;

    public bool EnemyHasLethal() => !KeepsPeace(Bot) && BoardEvaluator.EnemyAttackTotal(Enemy) >= Bot.LifePoints;

    /// <summary>True if the card hurts its player while it stays, or does something when it is destroyed, and finds what it wants.</summary>
    /// <param name="taken">How many cards of the opponent are gone by then.</param>
    public bool GainsByDestruction(ClientCard card, int taken = 0) => IsBurden(card) || (Texts.Of(card.Data) is { WorksWhenDestroyed: true } text
        && (!text.StrikesWhenDestroyed || Enemy.GetMonsterCount() + Enemy.GetSpellCount() > taken));

    /// <summary>True if the card does something when it goes back to the hand, and finds what it wants.</summary>
    public bool GainsByReturn(ClientCard card) =>
        card.IsOnField() && card.IsFaceup() && Texts.Of(card.Data).StrikesWhenReturned && Enemy.GetMonsters().Exists(rival => rival.IsFaceup());

    public bool IsFaceUp(ClientCard card) => Bot.GetMonsters().Exists(own => own.IsFaceup() && own.IsCode(card.Id));

    /// <summary>What the opponent is known to hold, or else has shown.</summary>
    public IEnumerable<int> ShownByEnemy => Enemy.Hand.Concat(Enemy.GetMonsters()).Concat(Enemy.Graveyard).Select(card => card.Id).Where(code => code != 0);
}
