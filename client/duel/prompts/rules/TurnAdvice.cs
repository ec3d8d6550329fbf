using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using static Corvane3.Duel.ArcanSharp.CardDeeds;

namespace Corvane3.Duel;

/// <summary>
/// Judges what a player would regret to leave out this turn, and where it is done: the battle comes after all that could help in it, and before traps are set.
/// Which cards are worth playing, the adviser of the seat says. The prompt of the battle phase does not tell what Main Phase 2 will offer, so all offers of the
/// last main phase are remembered.
/// </summary>
public sealed class TurnAdvice(DuelState state)
{
    private const int ShownKinds = 3, ShownNames = 2;

    /// <summary>Cards whose optional deeds the player has been reminded of in this duel.</summary>
    private readonly HashSet<int> named = [];

    /// <summary>Judged once a prompt, since the table asks in every frame.</summary>
    private readonly HashSet<GameCard> recommended = [], effective = [];

    private GoodMoves moves = new([], [], []);
    private List<Deed> attacks = [], others = [];
    private MainPhaseOffer lastMain = new(0, [], [], [], []);
    private bool isBattle, isPuzzle, mayOfferMore;

    private enum Kind { Attack, Rise, Summon, PendulumSummon, Activate, Set, Lower }

    /// <summary>
    /// The phase that one goes on to without losing anything; null while this one has more to offer. The end of the turn is among them only if nobody has to be
    /// asked about it, and never in a puzzle, which is lost with the turn.
    /// </summary>
    public DuelPhase? NextPhase =>
        IsUnwanted ? null
        : isBattle && attacks.Count == 0 && (mayOfferMore || others.Count > 0) ? DuelPhase.Main2
        : !isBattle && attacks.Count > 0 && !others.Exists(ComesBeforeBattle) ? DuelPhase.BattleStart
        : isPuzzle || attacks.Count > 0 || others.Exists(IsLeft) ? null
        : DuelPhase.End;

    /// <summary>The player wants to see all that can be done. Only a puzzle, which is lost with the turn, still asks before its end.</summary>
    private static bool IsUnwanted => !Config.Get(ClientOptions.DuelAdvice);

    private List<GameCard> Monsters => state.Cards.GCS_GetLocationCards(state.TurnSide, CardLocation.MonsterZone);

    private List<GameCard> Hand => state.Cards.GCS_GetLocationCards(state.TurnSide, CardLocation.Hand);

    /// <summary>The opponent's face-up monsters.</summary>
    private IEnumerable<int> Rivals => state.Cards.GCS_GetLocationCards(1 - state.TurnSide, CardLocation.MonsterZone)
        .Where(card => card.p.InPosition(CardPosition.FaceUp)).Select(card => card.data.Id);

    /// <summary>The player's monsters in the graveyard.</summary>
    private IEnumerable<int> Fallen => state.Cards.GCS_GetLocationCards(state.TurnSide, CardLocation.Grave)
        .Where(card => card.data.HasType(CardType.Monster)).Select(card => card.data.Id);

    /// <summary>Whether something that the card offers is worth doing.</summary>
    public bool Recommends(GameCard card) => card.buttons.Count > 0 && (IsUnwanted || recommended.Contains(card));

    /// <summary>Whether the card's effects and special summons had better be kept.</summary>
    public bool IsWaste(GameCard card) => !IsUnwanted && card.hightYellow && !effective.Contains(card);

    /// <summary>Whether one of the answers that share a button is worth giving.</summary>
    public bool Recommends(GameCard.DuelButtonInfo button) => IsUnwanted || IsGood(button);

    /// <summary>Takes in what a command prompt offers, once its buttons are on the cards.</summary>
    /// <param name="inBattle">The prompt is that of the battle phase.</param>
    /// <param name="canGoOn">The phase to go on to, battle or Main Phase 2, can be entered.</param>
    /// <param name="good">What nothing speaks against; null if nobody can tell.</param>
    public void Read(bool inBattle, bool canGoOn, bool inPuzzle, GoodMoves? good)
    {
        (isBattle, isPuzzle) = (inBattle, inPuzzle);
        if (lastMain.Turn != state.turns) lastMain = lastMain with { Turn = state.turns, Deeds = [], Hand = [] };
        moves = good ?? Everything();
        var offers = (from card in state.Cards from button in card.buttons where IsGood(button) select (card, button)).ToList();
        recommended.Clear();
        recommended.UnionWith(offers.Select(offer => offer.card));
        effective.Clear();
        effective.UnionWith(offers.Where(offer => offer.button.IsYellow).Select(offer => offer.card));
        if (isBattle) ReadBattle(offers, canGoOn);
        else ReadMain(canGoOn);
    }

    /// <summary>What nobody can judge is worth doing, except for a monster's turn to defense, and after the battle to attack.</summary>
    private GoodMoves Everything() => new(
        [.. state.Cards.SelectMany(card => card.buttons).Where(button => button.type != ButtonType.ToDefensePosition).SelectMany(button => button.response)],
        [.. Monsters.Where(card => card.p.InPosition(CardPosition.FaceUpAttack) && card.data.Attack > 0 && !card.CannotAttack).Select(card => card.p.sequence)],
        [.. lastMain.Deeds.Where(deed => deed.Kind is not (Kind.Lower or Kind.Rise)).SelectMany(deed => deed.Answers)]);

    private bool IsGood(GameCard.DuelButtonInfo button) => button.response.Exists(moves.Answers.Contains);

    private void ReadBattle(List<(GameCard Card, GameCard.DuelButtonInfo Button)> offers, bool canGoOn)
    {
        attacks = [.. offers.Where(offer => offer.Button.type == ButtonType.Battle).Select(offer => new Deed(Kind.Attack, offer.Card, offer.Button.response))];
        others = canGoOn ? GoodOnes(lastMain.Deeds.FindAll(IsStillThere), moves.Later) : [];
        mayOfferMore = canGoOn && (HasNewMaterial
            || (lastMain.Hand.Count > 0 && Hand.Exists(card => lastMain.Hand.Contains(card.data.Id) ? HasNewTarget(card) : IsPlayable(card))));
    }

    /// <summary>Whether the battle has brought a monster beside another, of which the Extra Deck may make something.</summary>
    private bool HasNewMaterial => Monsters.Count > 1 && Monsters.Exists(card => !lastMain.Monsters.Contains(card.data.Id))
        && state.Cards.GCS_GetLocationCards(state.TurnSide, CardLocation.Extra).Count > 0;

    /// <summary>Whether a card that has come since can still be played: a monster hardly can once the turn's normal summon is used.</summary>
    private bool IsPlayable(GameCard card) =>
        !card.data.HasType(CardType.Monster) || lastMain.Deeds.Exists(deed => deed.Kind == Kind.Set && deed.Data.HasType(CardType.Monster));

    /// <summary>Whether the battle has brought a monster within reach of a spell that could not be activated, as far as its categories tell.</summary>
    private bool HasNewTarget(GameCard card)
    {
        if (!card.data.HasType(CardType.Spell) || lastMain.Deeds.Exists(deed => deed.Kind == Kind.Activate && deed.Data.Id == card.data.Id)) return false;
        var does = card.data.Category;
        return ((does & (DestroysMonsters | TakesControl)) != 0 && !lastMain.Targets.IsSupersetOf(Rivals))
            || ((does & (RecoversCards | SpecialSummons)) != 0 && (does & (BringsTokens | Fuses)) == 0 && !lastMain.Targets.IsSupersetOf(Fallen));
    }

    private void ReadMain(bool canGoOn)
    {
        attacks = canGoOn ? [.. Monsters.Where(card => moves.Attackers.Contains(card.p.sequence)).Select(card => new Deed(Kind.Attack, card, []))] : [];
        var deeds = state.Cards.SelectMany(card => card.buttons.Select(button => DeedOf(card, button))).OfType<Deed>().ToList();
        others = GoodOnes(deeds, moves.Answers);
        lastMain = new(state.turns, deeds, [.. Hand.Select(card => card.data.Id)], [.. Monsters.Select(card => card.data.Id)], [.. Rivals, .. Fallen]);
    }

    /// <summary>
    /// Describes what could still be done, such as "attack with A", the most important first; empty if the turn can end without a question. What is optional
    /// is named only once a duel.
    /// </summary>
    public string Remind()
    {
        if (IsUnwanted && !isPuzzle) return "";
        var left = attacks.Concat(others.Where(IsLeft)).OrderBy(deed => deed.IsOptional).ThenBy(deed => deed.Kind).ThenByDescending(deed => deed.Data.Attack)
            .GroupBy(deed => deed.Kind).Take(ShownKinds).Select(Describe).ToList();
        named.UnionWith(others.Where(deed => deed.IsOptional).Select(deed => deed.Data.Id));
        return left.Count == 0 ? "" : left.Aggregate((one, other) => Loc.Text("{0}, or {1}", one, other));
    }

    private static string Describe(IGrouping<Kind, Deed> deeds)
    {
        var names = deeds.Select(deed => Loc.Text("“[?]”", deed.Data.Name)).Distinct().Take(ShownNames);
        return Loc.Text(deeds.Key switch
        {
            Kind.Attack => "attack with [?]",
            Kind.Rise => "turn [?] to Attack Position",
            Kind.Summon => "summon [?]",
            Kind.PendulumSummon => "Pendulum Summon with [?]",
            Kind.Activate => "activate [?]",
            _ => "set [?]",
        }, names.Aggregate((one, other) => Loc.Text("{0} or {1}", one, other)));
    }

    /// <summary>Effects on the field and spare scales could often be used in every turn, and seldom should be.</summary>
    private static Deed? DeedOf(GameCard card, GameCard.DuelButtonInfo button) => button.type switch
    {
        ButtonType.Summon => new Deed(Kind.Summon, card, button.response, TakesMonsters: card.Tributes > 0),
        ButtonType.SpSummon => new Deed(Kind.Summon, card, button.response, TakesMonsters: card.p.location == CardLocation.Extra),
        ButtonType.PenSummon => new Deed(Kind.PendulumSummon, card, button.response),
        ButtonType.Activate => new Deed(Kind.Activate, card, button.response, IsOptional: card.p.location != CardLocation.Hand),
        ButtonType.SetPendulum => new Deed(Kind.Activate, card, button.response, IsOptional: true),
        ButtonType.ToAttackPosition => new Deed(Kind.Rise, card, button.response, IsOptional: true),
        ButtonType.ToDefensePosition => new Deed(Kind.Lower, card, button.response, IsOptional: true),
        ButtonType.SetSpell or ButtonType.SetMonster => new Deed(Kind.Set, card, button.response, IsOptional: card.data.HasType(CardType.Spell)),
        _ => null,
    };

    /// <summary>The deeds with a good answer. What can be set and played is not to be set.</summary>
    private static List<Deed> GoodOnes(List<Deed> deeds, IReadOnlyList<int> answers)
    {
        var good = deeds.FindAll(deed => deed.Answers.Exists(answers.Contains));
        return good.FindAll(deed => deed.Kind != Kind.Set || !good.Exists(other => other.Card == deed.Card && other.Kind != Kind.Set));
    }

    private bool IsLeft(Deed deed) => deed.Kind != Kind.Lower && (!deed.IsOptional || isPuzzle || !named.Contains(deed.Data.Id));

    /// <summary>Monsters that a summon takes attack first.</summary>
    private bool ComesBeforeBattle(Deed deed) => deed.Kind != Kind.Set && IsLeft(deed) && (isPuzzle || !deed.TakesMonsters);

    private bool IsStillThere(Deed deed) => !(deed.TakesMonsters && Monsters.Count < lastMain.Monsters.Count)
        && state.Cards.Any(card => card.p.controller == deed.Place.controller && card.p.location == deed.Place.location && card.data.Id == deed.Data.Id);

    /// <summary>What the last main phase prompt offered, with the cards that were there then.</summary>
    /// <param name="Targets">The opponent's face-up monsters, and the player's in the graveyard.</param>
    private sealed record MainPhaseOffer(int Turn, List<Deed> Deeds, List<int> Hand, List<int> Monsters, HashSet<int> Targets);

    /// <param name="IsOptional">Many players leave it out on purpose.</param>
    /// <param name="TakesMonsters">It takes own monsters, which had better attack first, and can fall in battle.</param>
    private sealed record Deed(Kind Kind, GameCard Card, List<int> Answers, bool IsOptional = false, bool TakesMonsters = false)
    {
        /// <summary>What and where the card was then: a shuffled hand has the same cards at other places.</summary>
        public Card Data { get; } = Card.data;

        public GPS Place { get; } = Card.p;
    }
}
