/*
 * Carries a request for tributes: the player, whether it can be cancelled, the bounds and the
 * cards. Write and Read go through the fields in one order, which is all that gives the bytes
 * their meaning.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Choose tributes: their values together reach the minimum. Answered like <see cref="SelectCard"/>.</summary>
public readonly ref struct SelectTribute(int player, bool cancelable, int min, int max, ReadOnlySpan<ListedTribute> cards) : IMessage<SelectTribute>
{
    public readonly int Player = player;
    public readonly bool Cancelable = cancelable;
    public readonly int Min = min;
    public readonly int Max = max;
    public readonly ReadOnlySpan<ListedTribute> Cards = cards;

    public static GameMessage Id => GameMessage.SelectTribute;

    /// <summary>
    /// Arguments are evaluated from left to right, so their order here is the order of the bytes.
    /// </summary>
    public static SelectTribute Read(scoped ref MessageReader from) => new(from.Byte(), from.Flag(), from.Byte(), from.Byte(), from.List<ListedTribute>());

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Flag(Cancelable);
        to.Byte(Min);
        to.Byte(Max);
        to.List(Cards);
    }
}
