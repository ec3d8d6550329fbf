using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Duel;

/// <summary>One card of the duel as plain data: what is known of it, where it lies, and what it is linked to.</summary>
public sealed partial class GameCard
{
    /// <summary>As many as a pile holds. With each card that moves, the targets of all are searched.</summary>
    private const int MaxTargets = 256;

    private readonly CardRegistry? registry;
    private bool isChangePending;
    private bool m_disabled;

    /// <summary>A card outside any duel, for a panel to show.</summary>
    public GameCard(GPS place) => p = cacheP = place;

    internal GameCard(CardRegistry registry, GPS place, int serial, bool isTemporary) : this(place) =>
        (this.registry, Serial, Arrival, IsTemporary) = (registry, serial, serial, isTemporary);

    /// <summary>Its record, counters, notes or offered actions changed. Raised once the whole message is applied; moves are not announced here.</summary>
    public event Action<GameCard>? Changed;

    /// <summary>What the card shows now; code 0 while it is hidden. A change replaces the record, so old ones stay as they were.</summary>
    public Card data { get; private set; } = new();

    /// <summary>The last record that had a code.</summary>
    public Card lastValidData { get; private set; } = new();

    /// <summary>How many Tributes its Normal Summon takes, by its level.</summary>
    public int Tributes => data.Level switch { >= 7 => 2, >= 5 => 1, _ => 0 };

    /// <summary>What an attack on it has to beat.</summary>
    public int Resistance => p.InPosition(CardPosition.Defence) ? data.Defense : data.Attack;

    public GPS p
    {
        get => field.location == CardLocation.Hand ? field with { position = HandPosition(field) } : field;
        internal set;
    }

    /// <summary>The place before the last move.</summary>
    public GPS cacheP { get; internal set; }

    /// <summary>Counts the cards of a duel in the order of their creation.</summary>
    public int Serial { get; }

    /// <summary>Counts the cards as they come to a hand, where they stand in this order: see <see cref="CardRegistry.SlotInHand"/>.</summary>
    internal int Arrival { get; set; }

    /// <summary>Stands in for a card that a prompt names and the table does not have. It counts for no pile.</summary>
    public bool IsTemporary { get; }

    /// <summary>No longer part of the duel.</summary>
    public bool IsDisposed { get; private set; }

    /// <summary>Its effects are negated. Only face-up cards on the field can be.</summary>
    public bool Disabled
    {
        get => m_disabled && p.IsOnField && p.IsFaceUp;
        internal set => m_disabled = value;
    }

    /// <summary>An effect keeps it from attacking. Other servers may not tell.</summary>
    public bool CannotAttack { get; internal set; }

    /// <summary>It was summoned by its own procedure.</summary>
    public bool SemiNomiSummoned { get; internal set; }

    /// <summary>Its activation was negated in this chain.</summary>
    public bool negated { get; internal set; }

    /// <summary>Its effect was negated in this chain.</summary>
    public bool disabledInChain { get; internal set; }

    /// <summary>The turn in which it was set in a spell zone; 0 elsewhere.</summary>
    public int setTurn { get; internal set; }

    /// <summary>It was set in an earlier turn.</summary>
    public bool setOverTurn { get; internal set; }

    /// <summary>It was activated since it came to its zone.</summary>
    public bool wasPlayed { get; internal set; }

    /// <summary>The descriptions of the effects that it has used in this turn, since it came to its place.</summary>
    public HashSet<int> usedEffects { get; } = [];

    /// <summary>The cards that it targets for as long as it lies here.</summary>
    public List<GameCard> targets { get; } = [];

    /// <summary>The first target of its effect in this chain.</summary>
    public GameCard? effectTarget { get; internal set; }

    public GameCard? equipedCard { get; internal set; }

    public List<GameCard> overlays => registry?.GCS_GetOverlays(this) ?? [];

    public GameCard? overlayParent => p.IsOverlay ? registry?.GCS_Get(p with { location = p.HostLocation }) : null;

    public Card GetData() => data;

    public Card GetValidData() => data.Id > 0 ? data : lastValidData;

    /// <summary>Takes the record as its own.</summary>
    public void SetData(Card record)
    {
        record.Attack = Card.NormalizeBattleValue(record.Attack, keepUnknown: false);
        record.Defense = Card.NormalizeBattleValue(record.Defense, keepUnknown: false);
        record.rAttack = Card.NormalizeBattleValue(record.rAttack, keepUnknown: false);
        record.rDefense = Card.NormalizeBattleValue(record.rDefense, keepUnknown: false);
        var isNewCode = record.Id > 0 && record.Id != data.Id;
        data = record;
        if (record.Id > 0) lastValidData = record;
        if (isNewCode) registry?.OnIdentified(this);
        NotifyChanged();
    }

    /// <summary>Codes below 1 mean "not told" and change nothing.</summary>
    public void SetCode(int code)
    {
        if (code > 0 && code != data.Id) SetData(Printed(code));
    }

    /// <summary>Resets the card to its printed values, without counters and notes.</summary>
    public void RefreshData()
    {
        SetData(Printed(data.Id));
        ClearAllTails();
    }

    /// <summary>Forgets which card it is.</summary>
    public void EraseData()
    {
        m_disabled = false;
        SetData(new Card());
        ClearAllTails();
    }

    public void AddTarget(GameCard card)
    {
        if (targets.Count < MaxTargets && !targets.Contains(card)) targets.Add(card);
    }

    /// <summary>Lets go of the other cards, so that whatever still refers to this one does not keep them all in memory.</summary>
    internal void LeaveDuel()
    {
        IsDisposed = true;
        targets.Clear();
        effectTarget = equipedCard = null;
    }

    /// <summary>True if the player knows the card although it lies face-down on the field.</summary>
    public bool NeedShowFaceDownCard() => data.Id != 0 && p.IsOnField && !p.IsFaceUp;

    public bool IsFaceDownOnSpellZone() => p.location == CardLocation.SpellZone && !p.IsFaceUp;

    public override string ToString() => $"{data.Id} at {p}";

    /// <summary>The database may answer with another print of the card, so the code is put back.</summary>
    internal static Card Printed(int code)
    {
        var record = CardsManager.Get(code);
        record.Id = code;
        return record;
    }

    /// <summary>A copy of the record to change and hand to <see cref="SetData"/>.</summary>
    internal Card CopyData()
    {
        var copy = data.Clone();
        (copy.Reason, copy.ReasonCard) = (data.Reason, data.ReasonCard);
        return copy;
    }

    internal void NotifyChanged()
    {
        if (isChangePending || Changed is null) return;
        isChangePending = true;
        if (registry is null) RaiseChanged();
        else registry.Raise(RaiseChanged);
    }

    private void RaiseChanged()
    {
        isChangePending = false;
        Changed?.Invoke(this);
    }

    private CardPosition HandPosition(GPS place) => place.InMyControl() || data.Id > 0 ? CardPosition.FaceUpAttack : CardPosition.FaceDownAttack;
}
