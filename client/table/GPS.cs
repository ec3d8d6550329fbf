using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Duel;

/// <summary>
/// The place of a card as the local player sees it: controller 0 is the near side. Material has its host's place with
/// <see cref="CardLocation.Overlay"/> added, and its index in the stack in place of a position.
/// </summary>
public readonly record struct GPS(int controller, CardLocation location, int sequence, CardPosition position = 0, MoveReason reason = 0)
{
    public bool IsNowhere => location == 0;

    public bool IsOverlay => InLocation(CardLocation.Overlay);

    /// <summary>One of the two Extra Monster Zones, which belong to neither side.</summary>
    public bool IsShared => this is { location: CardLocation.MonsterZone, sequence: 5 or 6 };

    /// <summary>The card lies in a monster or spell zone, and not as material.</summary>
    public bool IsOnField => !IsOverlay && InLocation(CardLocation.Onfield);

    public bool IsFaceUp => !IsOverlay && InPosition(CardPosition.FaceUp);

    public bool IsFaceDown => !IsOverlay && InPosition(CardPosition.FaceDown);

    /// <summary>The index of material in its stack.</summary>
    public int OverlayIndex => (int)position;

    /// <summary>The location without the overlay bit: for material, where its host lies.</summary>
    public CardLocation HostLocation => location & ~CardLocation.Overlay;

    public static bool IsReason(MoveReason reason, MoveReason mask) => (reason & mask) != 0;

    public bool InMyControl() => controller == 0;

    public bool InLocation(CardLocation mask) => (location & mask) != 0;

    public bool InPosition(CardPosition mask) => (position & mask) != 0;

    public bool IsReason(MoveReason mask) => IsReason(reason, mask);

    [Contract] public bool InSequence(int side, CardLocation mask, int index) => controller == side && InLocation(mask) && sequence == index;

    /// <summary>True for a pendulum zone's number under any generation of the rules. The location is not tested.</summary>
    public bool InPendulumSequence() => sequence is 0 or 4 or 6 or 7;

    /// <summary>The place of the material with this index under a card that lies here.</summary>
    public GPS Under(int index) => new(controller, location | CardLocation.Overlay, sequence, (CardPosition)index);

    public override string ToString() => $"{location} {sequence} of side {controller} ({position})";

    /// <summary>Whether both name the same card. Battle position and reason do not matter.</summary>
    public bool IsSamePlace(GPS other) =>
        controller == other.controller && location == other.location && sequence == other.sequence && (!IsOverlay || position == other.position);
}
