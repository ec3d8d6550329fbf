/*
 * Gathers the choices of a main phase, five card lists, one effect list and three flags, which
 * Read takes in the order Write sends them.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules.Messages;

/// <summary>What to do in a main phase? Answered by <see cref="CommandAnswer"/>.</summary>
public ref struct SelectIdleCmd : IMessage<SelectIdleCmd>
{
    public int Player;
    /// <summary>
    /// The card lists share one type, so the compiler cannot catch an exchange in Read or Write. An
    /// empty list must still be written, since Read expects all of them.
    /// </summary>
    public ReadOnlySpan<ListedCard> Summons;
    public ReadOnlySpan<ListedCard> SpecialSummons;
    public ReadOnlySpan<ListedCard> PositionChanges;
    public ReadOnlySpan<ListedCard> MonsterSets;
    public ReadOnlySpan<ListedCard> SpellSets;
    public ReadOnlySpan<ListedEffect> Effects;
    public bool CanEnterBattlePhase;
    public bool CanEndTurn;
    public bool CanShuffleHand;

    public static GameMessage Id => GameMessage.SelectIdleCmd;

    /// <summary>
    /// Only a byte of exactly 1 counts as true: a body ending in 1, 0, 1 allows the battle phase
    /// and a hand shuffle, but not ending the turn.
    /// </summary>
    public static SelectIdleCmd Read(scoped ref MessageReader from) => new()
    {
        Player = from.Byte(),
        Summons = from.List<ListedCard>(),
        SpecialSummons = from.List<ListedCard>(),
        PositionChanges = from.List<ListedCard>(),
        MonsterSets = from.List<ListedCard>(),
        SpellSets = from.List<ListedCard>(),
        Effects = from.List<ListedEffect>(),
        CanEnterBattlePhase = from.Byte() == 1,
        CanEndTurn = from.Byte() == 1,
        CanShuffleHand = from.Byte() == 1,
    };

    public readonly void Write(ref MessageWriter to)
    {
        to.Byte(Player);
        to.List(Summons);
        to.List(SpecialSummons);
        to.List(PositionChanges);
        to.List(MonsterSets);
        to.List(SpellSets);
        to.List(Effects);
        to.Flag(CanEnterBattlePhase);
        to.Flag(CanEndTurn);
        to.Flag(CanShuffleHand);
    }
}
