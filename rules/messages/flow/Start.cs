using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>
/// A duel begins. Everyone gets a Start of their own: the viewer is the engine's player they sit for, or the one they look
/// over the shoulder of as an observer. Generation 0 means that the rules are not told.
/// </summary>
public readonly record struct Start(
    int Viewer, bool IsObserver, int Generation, int LifePoints0, int LifePoints1, int Deck0, int Extra0, int Deck1, int Extra1)
    : IMessage<Start>
{
    private const int ObserverBit = 0x10;
    private const int LengthWithoutRule = 17;

    public static GameMessage Id => GameMessage.Start;

    /// <summary>Whether the viewer's side has the first turn.</summary>
    public bool IsFirst => Viewer == 0;

    public static Start Read(scoped ref MessageReader from)
    {
        var hasRule = from.Left > LengthWithoutRule;
        var type = from.Byte();
        return new Start(
            type & 0xF, (type & 0xF0) != 0, hasRule ? RuleByte.Read(ref from) : 0,
            from.Int(), from.Int(), from.Short(), from.Short(), from.Short(), from.Short());
    }

    public void Write(ref MessageWriter to)
    {
        to.Byte(IsObserver ? Viewer | ObserverBit : Viewer);
        if (Generation > 0) RuleByte.Write(ref to, Generation);
        to.Int(LifePoints0);
        to.Int(LifePoints1);
        to.Short(Deck0);
        to.Short(Extra0);
        to.Short(Deck1);
        to.Short(Extra1);
    }
}
