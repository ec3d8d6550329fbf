using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>Shuffles at most five face-down cards: the card at each old place goes to the new place of the same number.</summary>
public readonly ref struct ShuffleSetCard(CardLocation location, ReadOnlySpan<CardPlace> before, ReadOnlySpan<CardPlace> after) : IMessage<ShuffleSetCard>
{
    public readonly CardLocation Location = location;
    public readonly ReadOnlySpan<CardPlace> Before = before;

    /// <summary>A new place that is nowhere sends the card back where it lay.</summary>
    public readonly ReadOnlySpan<CardPlace> After = after;

    public static GameMessage Id => GameMessage.ShuffleSetCard;

    public static ShuffleSetCard Read(scoped ref MessageReader from)
    {
        var location = (CardLocation)from.Byte();
        var before = from.List<CardPlace>();
        return new ShuffleSetCard(location, before, from.Many<CardPlace>(before.Length));
    }

    public void Write(ref MessageWriter to)
    {
        to.Byte((int)Location);
        to.List(Before);
        to.Many(After);
    }
}
