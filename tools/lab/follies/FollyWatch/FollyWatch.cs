using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

/// <summary>Follows one duel, and tells each <see cref="Folly"/> what it needs to know.</summary>
internal sealed partial class FollyWatch
{
    private readonly Folly[] follies;
    private readonly List<ChainedEffect> chain = [];
    private readonly HashSet<(int Turn, int Code)> used = [];

    /// <summary>The monsters by their places at the last command: when an attack is heard of, the table may have moved on.</summary>
    private readonly Dictionary<(int Player, int Sequence), Card> standing = [];

    private Fight? fight;
    private bool mustAttack, isIdle;

    public FollyWatch()
    {
        follies = All();
        foreach (var folly in follies) folly.Watch = this;
    }

    public ManagedDuel Duel { get; set; } = null!;

    public List<FoundFolly> Found { get; } = [];

    /// <summary>The links of the current chain.</summary>
    public IReadOnlyList<ChainedEffect> Chain => chain;

    /// <summary>One of each kind, the most laughable first.</summary>
    public static Folly[] All() =>
    [
        new IdleTurning(), new LosingAttack(), new EmptyField(), new LeftToDie(), new SummonedToDie(), new ThrownAway(), new HiddenExtraDeck(),
        new MissedWin(), new MissedAttack(), new WastedMaterial(), new WeakFinish(), new TakenBack(), new SecondTrap(), new UselessDestruction(),
        new OwnCardDestroyed(), new NegatesOwn(), new MadeOfItself(), new SameWall(), new SpentTarget(), new IdleBoost(), new LateEquip(), new IdleTruce(),
        new IdleLoan(), new WeakUpright(), new SearchedAndThrown(), new OwnMonsterDestroyed(), new SpentWin(),
        new SilentSet(), new NeedlessBoost(), new LateGuest(), new GiftOnTop(), new MissedOpening(), new DiedArmed(), new DeadSend(),
        new ForgottenEquip(), new DearSet(),
    ];

    public IEnumerable<Card> MonstersOf(int player) => Duel.Table[player].Monsters.OfType<Card>();

    /// <summary>An effect of the card, or of one with its name, was used this turn.</summary>
    public bool WasUsed(Card card) => used.Contains((Duel.Turn, card.Code));

    /// <summary>The monster that stood in a place at the last command.</summary>
    public Card? Standing(CardPlace place) => standing.GetValueOrDefault((place.Controller, place.Sequence));

    public void Finish()
    {
        EndFight();
        foreach (var folly in follies) folly.OnDuelOver();
    }

    private Card? At(CardPlace place) => Duel.Table.At(place.Controller, place.Location, place.Sequence);
}
