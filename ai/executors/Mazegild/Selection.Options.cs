using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Option prompts. Each part gives the text of its choice, or null.
public sealed partial class MazegildExecutor
{
    // The texts of the Maid and the Footman after they have drawn.
    private const int SummonFromHand = 2;
    private const int SetFromHand = 3;
    private const int DoNothing = 4;

    public override int OnSelectOption(IList<int> options) =>
        (DinnerBellOption(options) ?? DowagerOption(options) ?? SummonTypeOption(options)
            ?? StaffSummonOption(options) ?? StaffSetOption(options) ?? StaffOption(options, DoNothing)) is { } text
            ? options.IndexOf(text)
            : base.OnSelectOption(options);

    private int? DinnerBellOption(IList<int> options)
    {
        if (options.Count != 2 || !options.Contains(SystemText.AddToHand) || !options.Contains(SystemText.SpecialSummon)) return null;
        if (WouldRingBellAtOnce()) return SystemText.AddToHand;
        return !enemyUsedMothAtTheWindow || (WasUsed(MazegildDinnerBell) && !ShouldStopSummoning(true))
            ? SystemText.SpecialSummon : SystemText.AddToHand;
    }

    private bool WouldRingBellAtOnce() =>
        !IsOwnTurnBeforeEnd && !Bot.HasInHand(MazegildDinnerBell) && HasMazegildMonster && !WasUsed(MazegildDinnerBell) && !WouldBeBanished()
        && (WasUsed(MazegildChangeOfRooms) || !Bot.GetSpells().Except(setTrapThisTurn).Any(card => card.IsCode(MazegildChangeOfRooms)))
        && setTrapThisTurn.Exists(card => card.IsFacedown() && card.IsCode(MazegildChangeOfRooms, OneOfFiveDoors, AFingerOnTheLips, EverybodyOut));

    private int? DowagerOption(IList<int> options)
    {
        var (fromHand, fromField) = (AIUtil.GetStringId(MazegildDowager, 3), AIUtil.GetStringId(MazegildDowager, 4));
        if (!options.Contains(fromHand) || !options.Contains(fromField)) return null;
        return AimAt(DowagerVictims(onlySetSpells: true)) ? fromField : fromHand;
    }

    private static int? StaffOption(IList<int> options, int number) =>
        new int?[] { AIUtil.GetStringId(MazegildMaid, number), AIUtil.GetStringId(MazegildFootman, number) }
            .FirstOrDefault(text => options.Contains(text!.Value));

    private int? StaffSummonOption(IList<int> options)
    {
        if (StaffOption(options, SummonFromHand) is not { } text || !HasRoomForSummon || Card == null) return null;
        int[] preferred = MaidWouldSearch && !summoningCodes.Contains(MazegildMaid)
            ? [MazegildMaid, MazegildDowager, MazegildHostess]
            : [MazegildDowager, MazegildHostess];
        return Choose(FirstOf(Bot.Hand, preferred) ?? FiendToSummon()) ? text : null;
    }

    /// <summary>Finds the weakest Fiend of the hand as a third link material, or the strongest for a direct attack. Null if neither is wanted.</summary>
    private ClientCard? FiendToSummon()
    {
        var fiends = Bot.Hand.FindAll(card => card.Data?.Race == CardRace.Fiend);
        if (IsOwnTurnBeforeEnd && FiendMaterials().Count + summoningCodes.Count == 2) return fiends.MinBy(card => card.Attack);
        return CanAttackDirectly() ? fiends.MaxBy(card => card.Attack) : null;
    }

    private int? StaffSetOption(IList<int> options)
    {
        if (StaffOption(options, SetFromHand) is not { } text) return null;

        // The Invitation is about to set itself, and needs the last zone.
        if (Util.ChainContainsCard(MazegildInvitation) && Bot.GetSpellCountWithoutField() > 3) return null;
        int[] traps = [MazegildChangeOfRooms, MazegildInvitation, AFingerOnTheLips, OneOfFiveDoors, EverybodyOut];
        return Choose(FirstOf(Bot.Hand, [.. traps.Where(id => id == AFingerOnTheLips || !Bot.HasInSpellZone(id))])) ? text : null;
    }
}
