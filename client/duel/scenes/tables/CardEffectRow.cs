using Corvane3.Engine.Views;

namespace Corvane3.Duel;

/// <summary>How the effect of a card is staged when its link resolves.</summary>
public sealed class CardEffectRow : IRecord
{
    public enum Moment { Now, NextNegation, NextMove }

    /// <summary>Where an effect plays. If the card that it names is missing, nothing plays.</summary>
    public enum Anchor { Table, Card, Target, LinkBelow, LinkBelowOnField }

    /// <summary>A row for a card's own code wins over the row of the card that it is a print of.</summary>
    public List<int> Codes { get; set; } = [];

    public Moment When { get; set; }

    public Anchor At { get; set; }

    /// <summary>A template of the duel pack. A card in it shows the face of the anchor's card, or of the card that moves.</summary>
    public string Effect { get; set; } = "";

    /// <summary>Replaces <see cref="Effect"/> for a card of the opponent.</summary>
    public string? FarEffect { get; set; }

    public string Sound { get; set; } = "";

    public string? FarSound { get; set; }

    /// <summary>The effect is turned by 180 degrees for a card of the opponent.</summary>
    public bool Turns { get; set; }

    /// <summary>Seconds until a heavy camera shake; 0 for none.</summary>
    public float ShakeAt { get; set; }

    /// <summary>Seconds by which the negated card is held up longer.</summary>
    public float ExtraHold { get; set; }

    /// <summary>Plays in each zone of the card's column, if the card was set in an earlier turn.</summary>
    public string? ColumnEffect { get; set; }

    /// <summary>Stays in those zones until the turn ends.</summary>
    public string? ColumnMark { get; set; }
}
