using System.Runtime.InteropServices;

namespace Corvane3.Rules;

/// <summary>
/// What the script of a card does when the card joins a duel. Later copies get their effects from here, and their script runs
/// only if somebody needs one of its functions.
/// </summary>
internal sealed class CardForm(CardData printed)
{
    public List<EffectForm> Effects { get; } = [];

    public bool NeedsProperSummon { get; set; }

    /// <summary>The script has done something that may come out differently another time, so it has to run for each copy.</summary>
    public bool IsIncomplete { get; set; }

    /// <summary>The card database can be exchanged between two duels.</summary>
    public bool Fits(in CardData other) => !IsIncomplete && BytesOf(printed).SequenceEqual(BytesOf(other));

    private static ReadOnlySpan<byte> BytesOf(in CardData card) => MemoryMarshal.AsBytes(new ReadOnlySpan<CardData>(in card));
}
