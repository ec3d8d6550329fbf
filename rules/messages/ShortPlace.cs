using System.Runtime.InteropServices;
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>The first three bytes of a <see cref="CardPlace"/>: many messages leave out the position.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public readonly record struct ShortPlace
{
    private readonly byte controller, location, sequence;

    public ShortPlace(int controller, CardLocation location, int sequence)
    {
        this.controller = (byte)controller;
        this.location = (byte)location;
        this.sequence = (byte)sequence;
    }

    /// <summary>The engine's player: 0 moves first.</summary>
    public int Controller => controller;

    public CardLocation Location => (CardLocation)location;

    public int Sequence => sequence;

    public static implicit operator ShortPlace(CardPlace place) => new(place.Controller, place.Location, place.Sequence);

    /// <summary>Readers take a card without a position as face-up and upright.</summary>
    public static implicit operator CardPlace(ShortPlace place) => new(place.Controller, place.Location, place.Sequence);
}
