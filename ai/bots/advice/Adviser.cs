using Auton;
using Auton.Game;
using Auton.Game.AI;
using Corvane3.Rules.Messages;

namespace Kestrel.Bot;

/// <summary>
/// Hears what a player hears, and says which of his moves nothing speaks against. It judges like the opponents, never picks the best move, and knows nothing
/// that the player cannot see.
/// </summary>
public sealed class Adviser
{
    private readonly GameBehavior mirror;
    private GoldPlayer judge = null!;

    public Adviser() => mirror = GameBehavior.KSTR_CreateMirror(
        new GameClient(new AutonInfo { Name = "adviser", Chat = false }), (ai, duel) => judge = new GoldPlayer(ai, duel));

    /// <summary>Takes in one complete packet from the server.</summary>
    public void Hear(ReadOnlySpan<byte> packet) => mirror.KSTR_MirrorPacket(packet);

    /// <summary>The answers to the prompt that nothing speaks against, with the phase to go on to.</summary>
    public IReadOnlyList<int> Advise(in SelectIdleCmd prompt) => judge.Advise(mirror.Read(prompt));

    /// <inheritdoc cref="Advise(in SelectIdleCmd)"/>
    public IReadOnlyList<int> Advise(in SelectBattleCmd prompt) => judge.Advise(mirror.Read(prompt));

    /// <summary>For each effect that the player could chain, whether it could only hurt him.</summary>
    public bool[] FindHarmful(in SelectChain prompt)
    {
        var (cards, descriptions, _) = mirror.Read(prompt);
        var timing = prompt.Timing | prompt.OtherTiming;
        return [.. cards.Zip(descriptions, (card, description) => judge.IsHarmful(card, description, timing))];
    }
}
