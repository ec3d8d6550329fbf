/*
 * Answers two questions for One of Five Doors: whether to activate it, and which kind of summon to
 * name. On the opponent's turn the board is read first, and the last chain card is asked when the
 * board gives nothing. If both give null, the card is used only when it is itself a chain target,
 * with Xyz as the option.
 */
using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

public abstract partial class DefaultExecutor
{
    // The options of "One of Five Doors".
    private const int Ritual = 0;
    private const int Fusion = 1;
    private const int Synchro = 2;
    private const int Xyz = 3;
    private const int Pendulum = 4;

    /// <summary>Chooses the kind of summon that One of Five Doors forbids: one that the opponent's board is ready for, or that is being made.</summary>
    protected bool DefaultCard83326048()
    {
        var option = (Duel.Player == 1 ? SummonTheBoardIsReadyFor() : null) ?? SummonInTheChain();
        if (option == null && Util.IsChainTarget(Card)) option = Xyz;
        if (option == null) return false;
        AI.SelectOption(option.Value);
        return true;
    }

    private int? SummonTheBoardIsReadyFor()
    {
        var monsters = Enemy.GetMonsters();
        if (monsters.Exists(card => card.IsOneForXyz())) return Xyz;

        // Xyz and Link monsters have no level, so they can be part of neither a tuner pair nor a
        // level pair.
        var withLevel = monsters.FindAll(card => !card.HasType(CardType.Xyz | CardType.Link));
        if (withLevel.Exists(card => card.IsTuner()) && withLevel.Exists(card => !card.IsTuner())) return Synchro;

        // Levels 4, 4 and 7 make groups of two and one, and the pair answers Xyz.
        var levels = withLevel.Where(card => !card.HasType(CardType.Token) && card.Level is >= 1 and <= 12).GroupBy(card => card.Level);
        if (levels.Any(level => level.Count() > 1)) return Xyz;

        // Equal scales, such as 4 and 4, leave no level between them and give null.
        return Util.GetScales(1) is [var left, var right] && left.LScale != right.RScale ? Pendulum : null;
    }

    private int? SummonInTheChain()
    {
        if (Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last || last.IsDisabled()) return null;
        if (last.Location != CardLocation.MonsterZone && !last.HasType(CardType.Spell | CardType.Trap)) return null;
        if (last.HasType(CardType.Ritual)) return Ritual;
        if (last.HasType(CardType.Fusion)) return Fusion;
        if (last.HasType(CardType.Synchro)) return Synchro;
        if (last.HasType(CardType.Xyz)) return Xyz;
        return last.IsFusionSpell() ? Fusion : null;
    }
}
