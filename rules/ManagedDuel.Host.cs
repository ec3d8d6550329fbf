using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

internal sealed partial class ManagedDuel : IRulesDuel
{
    /// <summary>The maximum number of cards, with tokens. Messages about groups of cards are built on the stack, so there must be a limit.</summary>
    internal const int MaxCards = 4096;

    private readonly List<Card> allCards = [];
    private readonly ICardSource cards;
    private readonly ICardLogic logic;
    private readonly Turns turns;

    private Action? goOn;
    private DuelStatus status;
    private bool isAnswered, isAddingEffects;

    public Action<string>? Problem { get; set; }

    public DuelStatus Status => Messages.FitsInOneBatch ? status : DuelStatus.Running;

    /// <summary>Every card that has joined the duel, by its number.</summary>
    internal IReadOnlyList<Card> AllCards => allCards;

    /// <summary>Counts the answers, and the scripts that the host has run. Limits on work and on reports hold for one step.</summary>
    internal int Steps { get; private set; }

    /// <summary>Counts the cards that were added and the scripts that were run from outside; each may make an open prompt stale.</summary>
    internal int Edits { get; private set; }

    public void SetPlayer(int player, int lifePoints, int startHand, int drawCount)
    {
        var side = Table[player];
        (side.LifePoints, side.StartHand, side.DrawCount) = (Math.Max(0, lifePoints), Math.Max(0, startHand), Math.Max(0, drawCount));
    }

    public void AddCard(int code, int owner, int player, CardLocation location, int sequence, CardPosition position)
    {
        Edits++;
        var isScale = location == CardLocation.PendulumZone;
        (location, sequence) = ZoneOf(location, sequence);
        var isOnField = (location & CardLocation.Onfield) != 0;
        if (isOnField && (!IsZone(location, sequence) || Table.At(player, location, sequence) is not null)) return;
        if (Make(code, owner) is not { } card) return;
        if (card.Printed.IsExtraCard && location is CardLocation.Deck or CardLocation.Hand) location = CardLocation.Extra;
        if (isOnField) Table.PutInZone(card, player, location, sequence);
        else AddToPile(card, player, location, sequence);
        card.Position = position;
        NoteOpen(card);
        card.Set(CardStatus.IsScale, isScale && card.IsMonster);
        card.Set(CardStatus.ProperlySummoned, location == CardLocation.MonsterZone);
        AddEffects(card);
    }

    public void AddTagCard(int code, int owner, CardLocation location)
    {
        if (Make(code, owner) is not { } card) return;
        var partner = Table[owner].Partner ??= new Partner();
        var pile = location == CardLocation.Extra || card.Printed.IsExtraCard ? partner.Extra : partner.Deck;
        card.Position = CardPosition.FaceDownDefence;
        pile.Add(card);
        AddEffects(card);
    }

    public bool LoadScript(string name)
    {
        Edits++;
        NextStep();
        return logic.Run(this, name);
    }

    public void Start(uint options)
    {
        if (!IsLaidOut) Generation = DuelOptions.RuleOf(options);
        if ((options & DuelOptions.NoDeckShuffle) == 0)
            for (var player = 0; player < 2; player++)
            {
                Table.Shuffle(Table[player].Deck, Random);
                if (Table[player].Partner is { } partner) Table.Shuffle(partner.Deck, Random);
            }
        StopHere(DuelStatus.Running, Play);
    }

    public DuelStatus Process()
    {
        if (goOn is null || !Messages.FitsInOneBatch || (status == DuelStatus.Asking && !isAnswered)) return Status;
        var next = goOn;
        if (status == DuelStatus.Asking) NextStep();
        (goOn, isAnswered, status) = (null, false, DuelStatus.Running);
        next();
        return Status;
    }

    public ReadOnlySpan<byte> TakeMessages() => Messages.TakeBatch();

    public void Answer(int value)
    {
        LastAnswer.Set(value);
        isAnswered = true;
    }

    public void Answer(ReadOnlySpan<byte> answer)
    {
        if (answer.Length > Rules.Answer.MaxLength) return;
        LastAnswer.Set(answer);
        isAnswered = true;
    }

    public void Dispose()
    {
        (goOn, status) = (null, DuelStatus.Ended);
        (logic as IDisposable)?.Dispose();
    }

    internal void StopHere(DuelStatus why, Action next) => (status, goOn) = (why, why == DuelStatus.Ended ? null : next);

    internal bool Knows(int code, out CardData card) => cards.TryGet(code, out card);

    /// <summary>Whether there is any card that a player could declare. People find none that count as another.</summary>
    internal bool CanDeclare(int[] filter) => filter.Concat(allCards.Select(card => card.Code)).Concat(cards.Codes)
        .Any(code => Knows(code, out var card) && card.Alias == 0 && new DeclarationFilter(filter).Accepts(card));

    internal void AddMaterial(int code, int owner, Card holder)
    {
        if (Make(code, owner) is not { } card) return;
        Table.PutUnder(card, holder);
        AddEffects(card);
    }

    /// <summary>A card that is not in any deck. It lies nowhere until it is summoned.</summary>
    internal Card? MakeToken(int code, int player)
    {
        var token = Make(code, player);
        if (token is not null) AddEffects(token);
        return token;
    }

    /// <summary>A card that lies nowhere and has no effects.</summary>
    internal Card? Make(int code, int owner)
    {
        if (isAddingEffects) throw new ScriptUsageException("a card cannot make cards while it is loaded");
        if (allCards.Count == MaxCards) throw new ScriptUsageException("the duel has too many cards");
        if (!cards.TryGet(code, out var printed))
        {
            Report($"Nobody knows card {code}.");
            return null;
        }
        allCards.Add(new Card(allCards.Count, printed, owner));
        return allCards[^1];
    }

    private void NextStep()
    {
        Steps++;
        reported.Clear();
    }

    private void AddEffects(Card card)
    {
        if (card.Printed.Is(CardType.Pendulum)) Scales.AddEffects(this, card);
        isAddingEffects = true;
        try { logic.AddEffects(this, card); }
        finally { isAddingEffects = false; }
    }

    /// <summary>Passes a mistake of the engine itself to the caller of <see cref="Process"/>.</summary>
    private void Play()
    {
        var play = turns.Play();
        play.Begin(whenDone: play.End);
    }

    private void AddToPile(Card card, int player, CardLocation location, int sequence)
    {
        const int bottom = 1, shuffled = 2;
        Table.PutOnPile(card, player, location, atBottom: location == CardLocation.Deck && sequence == bottom);
        if (location == CardLocation.Deck && sequence == shuffled) Table.Shuffle(Table[player].Deck, Random);
    }

    /// <summary>The field zone and the two pendulum zones have locations of their own, but lie among the spell zones.</summary>
    private (CardLocation Location, int Sequence) ZoneOf(CardLocation location, int sequence) => location switch
    {
        CardLocation.FieldZone => (CardLocation.SpellZone, Side.FieldZone),
        CardLocation.PendulumZone when Generation < 4 => (CardLocation.SpellZone, sequence == 0 ? 6 : 7),
        CardLocation.PendulumZone => (CardLocation.SpellZone, sequence == 0 ? 0 : 4),
        _ => (location, sequence),
    };

    private static bool IsZone(CardLocation location, int sequence) =>
        location == CardLocation.MonsterZone ? (uint)sequence < 7 : location == CardLocation.SpellZone && (uint)sequence < 8;
}
