using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>
/// Activate one of these effects now? Answered by its index, or -1. A special count above 0 asks even players who only
/// want to be asked when it matters. The timings are each player's bits of what just happened.
/// </summary>
public readonly ref struct SelectChain(int player, int specialCount, int timing, int otherTiming, ReadOnlySpan<ListedChainEffect> effects)
    : IMessage<SelectChain>
{
    public readonly int Player = player;
    public readonly int SpecialCount = specialCount;
    public readonly int Timing = timing;
    public readonly int OtherTiming = otherTiming;
    public readonly ReadOnlySpan<ListedChainEffect> Effects = effects;

    public static GameMessage Id => GameMessage.SelectChain;

    public static SelectChain Read(scoped ref MessageReader from)
    {
        int player = from.Byte(), count = from.Byte();
        return new SelectChain(player, from.Byte(), from.Int(), from.Int(), from.Many<ListedChainEffect>(count));
    }

    public void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.Byte(Effects.Length);
        to.Byte(SpecialCount);
        to.Int(Timing);
        to.Int(OtherTiming);
        to.Many(Effects);
    }
}
