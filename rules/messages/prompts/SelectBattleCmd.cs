/*
 * Gathers the choices of a battle phase in mutable fields, which Read fills through an object
 * initializer instead of a constructor.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>What to do in the battle phase? Answered by <see cref="CommandAnswer"/>.</summary>
public ref struct SelectBattleCmd : IMessage<SelectBattleCmd>
{
    public int Player;
    public ReadOnlySpan<ListedEffect> Effects;
    public ReadOnlySpan<ListedAttacker> Attackers;
    public bool CanEnterMainPhase2;
    public bool CanEndTurn;

    public static GameMessage Id => GameMessage.SelectBattleCmd;

    /// <summary>
    /// Initializers run from top to bottom, so their order is the byte order. A flag is true only
    /// for exactly 1; a 2 would read as false.
    /// </summary>
    public static SelectBattleCmd Read(scoped ref MessageReader from) => new()
    {
        Player = from.Byte(),
        Effects = from.List<ListedEffect>(),
        Attackers = from.List<ListedAttacker>(),
        CanEnterMainPhase2 = from.Byte() == 1,
        CanEndTurn = from.Byte() == 1,
    };

    public readonly void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Effects);
        to.List(Attackers);
        to.Flag(CanEnterMainPhase2);
        to.Flag(CanEndTurn);
    }
}
