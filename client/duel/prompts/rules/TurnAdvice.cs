using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Duel;

/// <summary>
/// Judges what a player would regret to leave out this turn, and where it is done: the battle comes after all that could help in it, and before traps are set.
/// It reads each command prompt. That of the battle phase does not tell what Main Phase 2 will offer, so the last main phase is remembered.
/// </summary>
public sealed class TurnAdvice(DuelState state)
{
    private const int ShownKinds = 3, ShownNames = 2, SpellZones = 5, OneTributeLevel = 5, TwoTributesLevel = 7;

    /// <summary>What a card is listed for, by the bits of its category.</summary>
    private const long DestroysBackrow = 1, DestroysMonsters = 1 << 1, Banishes = 1 << 2, ReturnsToHand = 1 << 4, Draws = 1 << 8,
        TakesControl = 1 << 12;

    /// <summary>Three of four monsters that can be set without a Tribute have no more.</summary>
    private const int UsualDefense = 1500;

    /// <summary>Cards whose optional deeds the player has been reminded of in this duel.</summary>
    private readonly HashSet<int> named = [];

    /// <summary>Judged once a prompt, since the table asks in every frame.</summary>
    private readonly HashSet<GameCard> recommended = [], wasted = [];

    private List<Deed> attacks = [], others = [], lastMain = [];
    private HashSet<int> lastHand = [];
    private bool isBattle, isPuzzle, hasNewCards;
    private int turn, lastMonsters;

    private enum Kind { Attack, Rise, Summon, PendulumSummon, Activate, Set }

    /// <summary>
    /// The phase that one goes on to without losing anything; null while this one has more to offer. The end of the turn is among them only if nobody has to be
    /// asked about it, and never in a puzzle, which is lost with the turn.
    /// </summary>
    public DuelPhase? NextPhase =>
        isBattle && attacks.Count == 0 && (hasNewCards || others.Exists(IsLeft)) ? DuelPhase.Main2
        : !isBattle && attacks.Count > 0 && !others.Exists(ComesBeforeBattle) ? DuelPhase.BattleStart
        : isPuzzle || attacks.Count > 0 || others.Exists(IsLeft) ? null
        : DuelPhase.End;

    private int Side => state.TurnSide;

    private List<GameCard> Monsters => state.Cards.GCS_GetLocationCards(Side, CardLocation.MonsterZone);

    private List<GameCard> Hand => state.Cards.GCS_GetLocationCards(Side, CardLocation.Hand);

    /// <summary>The traps that can wait for Main Phase 2, if there is room for them.</summary>
    private IEnumerable<Deed> WaitingTraps =>
        state.Cards.GCS_GetLocationCards(Side, CardLocation.SpellZone).Count(card => card.p.sequence < SpellZones) < SpellZones
            ? Hand.Where(card => card.data.HasType(CardType.Trap)).Select(card => new Deed(Kind.Set, card))
            : [];

    /// <summary>Whether the card has more to offer than a turn, an attack or an effect that gains nothing.</summary>
    public bool Recommends(GameCard card) => card.buttons.Count > 0 && recommended.Contains(card);

    /// <summary>Whether the card's effect had better be kept.</summary>
    public bool IsWaste(GameCard card) => wasted.Contains(card);

    /// <summary>Takes in what a command prompt offers, once its buttons are on the cards.</summary>
    /// <param name="inBattle">The prompt is that of the battle phase.</param>
    /// <param name="canGoOn">The phase to go on to, battle or Main Phase 2, can be entered.</param>
    public void Read(bool inBattle, bool canGoOn, bool inPuzzle)
    {
        (isBattle, isPuzzle) = (inBattle, inPuzzle);
        if (turn != state.turns) (turn, lastMain, lastHand) = (state.turns, [], []);
        wasted.Clear();
        wasted.UnionWith(Offering(ButtonType.Activate).Where(WouldWaste));
        if (isBattle) ReadBattle(canGoOn);
        else ReadMain(canGoOn);
        recommended.Clear();
        recommended.UnionWith(state.Cards.Where(card => card.buttons.Any(button => IsWorthPressing(card, button.type))));
    }

    private void ReadBattle(bool canGoOn)
    {
        attacks = [.. Offering(ButtonType.Battle).Where(card => isPuzzle || IsWorthAttacking(card)).Select(card => new Deed(Kind.Attack, card))];
        others = canGoOn ? [.. lastMain.Where(IsStillThere), .. WaitingTraps] : [];
        hasNewCards = canGoOn && lastHand.Count > 0 && Hand.Exists(card => !lastHand.Contains(card.data.Id));
    }

    private void ReadMain(bool canGoOn)
    {
        attacks = canGoOn ? [.. Monsters.Where(card => IsUpright(card) && IsWorthAttacking(card)).Select(card => new Deed(Kind.Attack, card))] : [];
        others = [.. from card in state.Cards from button in card.buttons let deed = DeedOf(card, button.type, canGoOn) where deed is not null select deed];
        lastMain = others.FindAll(deed => deed.Kind != Kind.Rise);
        lastHand = [.. Hand.Select(card => card.data.Id)];
        lastMonsters = Monsters.Count;
    }

    private bool IsWorthPressing(GameCard card, ButtonType type) => type switch
    {
        ButtonType.ToDefensePosition => false,
        ButtonType.ToAttackPosition =>
            others.Exists(deed => deed.Card == card && deed.Kind == Kind.Rise) || (card.p.IsFaceDown && card.data.HasType(CardType.Flip)),
        ButtonType.Battle => attacks.Exists(deed => deed.Card == card),
        ButtonType.Activate => !IsWaste(card),
        ButtonType.SpSummon => isPuzzle || IsGain(card),
        _ => true,
    };

    /// <summary>
    /// The effect would hit own cards alone, or equip an opponent's monster. Or it answers the opponent from the hand, as the monsters do that are
    /// given up there only to draw or to banish, and is better kept for the opponent's turn.
    /// </summary>
    private bool WouldWaste(GameCard card)
    {
        var uses = card.data.Category;
        if (isPuzzle) return false;
        if (card.data.HasType(CardType.Monster)) return card.p.location == CardLocation.Hand && uses is not 0 && (uses & ~(Draws | Banishes)) == 0;
        if (card.data.HasType(CardType.Equip)) return (uses & TakesControl) == 0 && !Monsters.Exists(monster => monster.p.IsFaceUp);
        return uses is not 0 && (uses & ~(DestroysBackrow | DestroysMonsters | ReturnsToHand)) == 0
            && !((uses & DestroysBackrow) != 0 && OpponentHas(CardLocation.SpellZone))
            && !((uses & (DestroysMonsters | ReturnsToHand)) != 0 && OpponentHas(CardLocation.MonsterZone));
    }

    /// <summary>
    /// Describes what could still be done, such as "attack with A"; empty if the turn can end without a question. What is optional is named only once a duel.
    /// </summary>
    public string Remind()
    {
        var left = attacks.Concat(others.Where(IsLeft)).GroupBy(deed => deed.Kind).OrderBy(deeds => deeds.Key).Take(ShownKinds).Select(Describe).ToList();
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

    private static bool IsUpright(GameCard card) => card.p.InPosition(CardPosition.FaceUpAttack);

    /// <summary>
    /// Effects on the field and spare scales could often be used in every turn, and seldom should be. What would only cost something is no deed.
    /// In a puzzle everything counts.
    /// </summary>
    private Deed? DeedOf(GameCard card, ButtonType type, bool canBattle)
    {
        var isReady = card.p.location == CardLocation.Hand || (card.IsFaceDownOnSpellZone() && !card.data.HasType(CardType.Trap));
        return type switch
        {
            ButtonType.Summon or ButtonType.SpSummon when !isPuzzle && !IsGain(card) => null,
            ButtonType.Summon or ButtonType.SpSummon => new Deed(Kind.Summon, card, TakesMonsters: Price(card) > 0, CanFollowBattle: TakesMoreThanItHits(card)),
            ButtonType.PenSummon => new Deed(Kind.PendulumSummon, card),
            ButtonType.Activate when IsWaste(card) => null,
            ButtonType.Activate when isReady => new Deed(Kind.Activate, card),
            ButtonType.Activate when isPuzzle || !card.p.IsOnField || card.p.IsFaceUp => new Deed(Kind.Activate, card, IsOptional: true),
            ButtonType.SetPendulum => new Deed(Kind.Activate, card, IsOptional: true),
            ButtonType.ToAttackPosition when canBattle && (isPuzzle || IsWorthAttacking(card)) => new Deed(Kind.Rise, card, IsOptional: true),
            ButtonType.SetSpell when card.data.HasType(CardType.Trap) => new Deed(Kind.Set, card),
            ButtonType.SetMonster when !card.buttons.Any(button => button.type == ButtonType.Summon) => new Deed(Kind.Set, card),
            _ => null,
        };
    }

    private bool IsLeft(Deed deed) => !deed.IsOptional || isPuzzle || !named.Contains(deed.Data.Id);

    private bool ComesBeforeBattle(Deed deed) => deed.Kind != Kind.Set && (isPuzzle || !(deed.IsOptional || deed.CanFollowBattle));

    private bool IsStillThere(Deed deed) => !(deed.TakesMonsters && Monsters.Count < lastMonsters)
        && state.Cards.Any(card => card.p.controller == deed.Place.controller && card.p.location == deed.Place.location && card.data.Id == deed.Data.Id);

    private IEnumerable<GameCard> Offering(ButtonType type) => state.Cards.Where(card => card.buttons.Any(button => button.type == type));

    /// <summary>How many own monsters a summon takes, as a rule.</summary>
    private static int Price(GameCard card) => card.p.location switch
    {
        CardLocation.Extra => 2,
        CardLocation.Hand when card.buttons.Any(button => button.type == ButtonType.Summon) =>
            card.data.Level >= TwoTributesLevel ? 2 : card.data.Level >= OneTributeLevel ? 1 : 0,
        _ => 0,
    };

    /// <summary>The monsters that a summon takes, if they are the weakest.</summary>
    private IEnumerable<GameCard> Taken(GameCard card) => Monsters.OrderBy(monster => monster.data.Attack).Take(Price(card));

    /// <summary>The monster is stronger than each of those that it takes.</summary>
    private bool IsGain(GameCard card) => Taken(card).All(monster => monster.data.Attack < card.data.Attack);

    /// <summary>Nothing stands in the way of the monsters that a summon takes, and together they hit harder.</summary>
    private bool TakesMoreThanItHits(GameCard card) =>
        !OpponentHas(CardLocation.MonsterZone) && Taken(card).Where(IsUpright).Sum(monster => monster.data.Attack) > card.data.Attack;

    private bool OpponentHas(CardLocation location) => state.Cards.GCS_GetLocationCards(1 - Side, location).Count > 0;

    private bool IsWorthAttacking(GameCard attacker)
    {
        var targets = state.Cards.GCS_GetLocationCards(1 - Side, CardLocation.MonsterZone);
        return attacker.data.Attack > 0
            && (targets.Count == 0 || attacker.CanAttackDirectly || targets.Exists(target => attacker.data.Attack > StrengthOf(target)));

        static int StrengthOf(GameCard target) =>
            target.p.IsFaceDown ? UsualDefense : IsUpright(target) ? target.data.Attack : target.data.Defense;
    }

    /// <param name="IsOptional">Many players leave it out on purpose.</param>
    /// <param name="TakesMonsters">It needs own monsters, which a battle can destroy.</param>
    /// <param name="CanFollowBattle">The monsters that it needs had better attack first.</param>
    private sealed record Deed(Kind Kind, GameCard Card, bool IsOptional = false, bool TakesMonsters = false, bool CanFollowBattle = false)
    {
        /// <summary>What and where the card was then: a shuffled hand has the same cards at other places.</summary>
        public Card Data { get; } = Card.data;

        public GPS Place { get; } = Card.p;
    }
}
