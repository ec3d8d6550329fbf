using System.Runtime.InteropServices;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>
/// Where a card lies, as messages say it in four bytes. Material under a monster has the monster's place with
/// <see cref="CardLocation.Overlay"/> added, and its number in the stack in place of a position.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct CardPlace
{
    private readonly byte controller, location, sequence, position;

    public CardPlace(int controller, CardLocation location, int sequence, CardPosition position = CardPosition.FaceUpAttack)
    {
        this.controller = (byte)controller;
        this.location = (byte)location;
        this.sequence = (byte)sequence;
        this.position = (byte)position;
    }

    /// <summary>The engine's player: 0 moves first.</summary>
    public int Controller => controller;

    public CardLocation Location => (CardLocation)location;

    public int Sequence => sequence;

    public CardPosition Position => (CardPosition)position;

    public bool IsNowhere => location == 0;

    public bool IsOverlay => (Location & CardLocation.Overlay) != 0;

    public bool IsIn(CardLocation any) => (Location & any) != 0;

    public bool IsFaceDown => !IsOverlay && (Position & CardPosition.FaceDown) != 0;

    /// <summary>An overlay unit's number in its stack, from 0.</summary>
    public int StackIndex => position;

    /// <summary>The host's place, and the material's number in its stack.</summary>
    public static CardPlace Overlay(int controller, CardLocation location, int zone, int index) =>
        new(controller, CardLocation.Overlay | location, zone, (CardPosition)index);
}
