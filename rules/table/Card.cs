using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>One card of a duel: what is printed on it, where it lies, and what happened to it there.</summary>
internal sealed partial class Card(int number, in CardData printed, int owner)
{
    /// <summary>Counts the cards in the order they joined the duel.</summary>
    public readonly int Number = number;

    public readonly CardData Printed = printed;
    public readonly int Owner = owner;

    /// <summary>The number under which scripts know it.</summary>
    public int ScriptNumber { get; set; }

    public int Code => Printed.Code;

    /// <summary>The code of its name, which other prints share.</summary>
    public int NameCode => Printed.Alias > 0 && Code - Printed.Alias is > 0 and < CardData.MaxPrints ? Printed.Alias : Code;

    public int Controller { get; set; } = owner;

    /// <summary>0 while it lies nowhere: not yet dealt, or a token that is gone.</summary>
    public CardLocation Location { get; set; }

    /// <summary>The zone, or the index in its pile; the last of a deck is its top.</summary>
    public int Sequence { get; set; }

    public CardPosition Position { get; set; }

    /// <summary>Where it lay before its last move.</summary>
    public CardPlace Previous { get; set; }

    /// <summary>The other player has seen it, and could follow it since by where it lies.</summary>
    public bool IsFollowed { get; set; }

    public MoveReason Reason { get; set; }

    /// <summary>The card whose effect or attack moved it last.</summary>
    public Card? ReasonCard { get; set; }

    public int ReasonPlayer { get; set; }

    public CardMove LastMove => new(Previous, new Cause(Reason, ReasonPlayer, ReasonCard));

    /// <summary>How often it has changed places. Effects lose sight of a card that moves.</summary>
    public int Moves { get; set; }

    /// <summary>How often it has left the field. Each time it comes back as a new card.</summary>
    public int Exits { get; private set; }

    /// <summary>How often it has forgotten what was done to it: whenever it left the field or was turned face-down.</summary>
    public int Lives { get; set; }

    /// <summary>Orders the cards by when each came to lie face-up.</summary>
    public int OpenSince { get; set; }

    /// <summary>The player who gets a borrowed card back, also if it has left the field meanwhile and returns.</summary>
    public int? Lender { get; set; }

    /// <summary>Its effects were negated when it left the field.</summary>
    public bool WasNegated { get; set; }

    /// <summary>The turn in which it came to where it lies.</summary>
    public int ArrivedInTurn { get; set; }

    /// <summary>Counts up with each card that comes to a new place. It reacts to what happened after it came.</summary>
    public int Arrival { get; set; }

    public CardStatus Status { get; set; }

    public int AttacksThisTurn { get; set; }

    /// <summary>Material under this monster, the first at the bottom.</summary>
    public List<Card> Materials => field ??= [];

    /// <summary>What it was summoned with, as long as it stays on the field.</summary>
    public List<Card> MadeOf => field ??= [];

    /// <summary>How it came to the field, as the bits of its move.</summary>
    public MoveReason SummonedBy { get; set; }

    /// <summary>The monster this card is material of.</summary>
    public Card? Holder { get; set; }

    public Card? EquippedTo { get; set; }

    public List<Card> Equipment => field ??= [];

    /// <summary>The cards this one keeps as targets while it lies there.</summary>
    public List<Card> LastingTargets => field ??= [];

    public List<Counters> Counters => field ??= [];

    public bool IsMonster => Printed.Is(CardType.Monster) || IsTrapMonster;

    /// <summary>A trap that was summoned as a monster.</summary>
    public bool IsTrapMonster => Location == CardLocation.MonsterZone && Printed.Is(CardType.TrapMonster);

    /// <summary>A pendulum monster that serves as a scale, or is about to, which makes it a spell.</summary>
    public bool IsScale => (Location & (CardLocation.SpellZone | CardLocation.Hand)) != 0 && Has(CardStatus.IsScale);

    /// <summary>A gemini monster that counts as a normal monster: its own effects do nothing.</summary>
    public bool IsAsleep => Printed.Is(CardType.Dual) && !Has(CardStatus.SummonedAgain) && IsIn(CardLocation.Onfield | CardLocation.Grave);

    public bool IsFaceUp => (Position & CardPosition.FaceUp) != 0;

    public bool IsFaceDown => (Position & CardPosition.FaceDown) != 0;

    /// <summary>True if the card is face-down where cards are normally face-up: on the field, or banished.</summary>
    public bool IsCovered => IsFaceDown && (Location & (CardLocation.Onfield | CardLocation.Removed)) != 0;

    public bool IsInAttackPosition => (Position & CardPosition.Attack) != 0;

    public bool IsInDefencePosition => (Position & CardPosition.Defence) != 0;

    public bool IsOnField => IsIn(CardLocation.Onfield);

    /// <summary>The monster attacks or is attacked. False once it has left the field, even if it came back.</summary>
    public bool IsInBattle => Has(CardStatus.Fights) && Location == CardLocation.MonsterZone;

    public CardPlace Place => Holder is null
        ? new CardPlace(Controller, Location, Sequence, Position)
        : CardPlace.Overlay(Holder.Controller, Holder.Location, Holder.Sequence, Sequence);

    /// <summary>0 when the card is hidden from the viewer.</summary>
    public int CodeFor(int viewer) => Viewer.MayNotSee(viewer, Place) ? 0 : Code;

    public int CountersOf(int type)
    {
        foreach (var counters in Counters)
            if (counters.Type == type) return counters.Count;
        return 0;
    }

    public void BeginTurn()
    {
        AttacksThisTurn = 0;
        Set(CardStatus.ChangedPosition, false);
    }

    /// <summary>Ends whatever happened to the card on the field.</summary>
    public void Forget()
    {
        Exits++;
        Renew();
        LastingTargets.Clear();
        AttacksThisTurn = 0;
        Status &= CardStatus.Lasting;
    }

    /// <summary>Ends what a card that is turned face-down does not keep. Its attacks and turns of this turn count on.</summary>
    public void Renew()
    {
        Lives++;
        MadeOf.Clear();
        SummonedBy = MoveReason.None;
        Counters.Clear();
        Status &= ~CardStatus.EndsFaceDown;
    }

    /// <summary>True if the card lies in one of these places. The field zone and the pendulum zones are places of their own among the spell zones.</summary>
    public bool IsIn(CardLocation any)
    {
        if ((Location & any) != 0) return true;
        if ((any & (CardLocation.SpellTrap | CardLocation.FieldZone | CardLocation.PendulumZone)) == 0) return false;
        if (Location != CardLocation.SpellZone) return (any & CardLocation.SpellTrap) != 0 && IsTrapMonster;
        return (any & CardLocation.SpellTrap) != 0 || ((any & CardLocation.FieldZone) != 0 && Sequence == Side.FieldZone)
            || ((any & CardLocation.PendulumZone) != 0 && IsScale);
    }

    public bool Has(CardStatus any) => (Status & any) != 0;

    public void Set(CardStatus status, bool on = true) => Status = on ? Status | status : Status & ~status;
}
