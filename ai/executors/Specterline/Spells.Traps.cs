using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class SpecterlineExecutor
{
    private bool IsThreatenedOnField => DefaultOnBecomeTarget() && Card.Location == CardLocation.SpellZone;

    /// <summary>Activates only in answer to an effect of the opponent.</summary>
    private bool CounterTrapEffect() => Duel.LastChainPlayer == 1;

    /// <summary>Activates the set Line if a Pond is within reach. Face-up, it protects the spells and traps from what threatens them.</summary>
    private bool SpecterlinePulledTautEffect()
    {
        if (DefaultOnBecomeTarget()) return ShelterWithPike();
        if (Card.IsFacedown()) return Bot.HasInHandOrInSpellZoneOrInGraveyard(CardId.SpecterlinePond) && CastLine();
        if (Bot.GetSpells().FindLast(card => card.IsCode(CardId.SpecterlinePulledTaut)) is { } line && Util.IsChainTarget(line))
        {
            usedLine = true;
            return true;
        }
        return Util.GetLastChainCard() is { } last
            && (last.IsCode(CardId.AerolanceBackdraught) || (last.IsCode(CardId.AerolanceChaff) && Enemy.GetGraveyardSpells().Count > 2))
            && ShelterWithPike();
    }

    private bool ShelterWithPike()
    {
        AI.SelectCard(CardId.PikeOlderThanThePond);
        usedLine = true;
        return true;
    }

    private bool CastLine()
    {
        AI.SelectYesNo(!HasPond);
        if (!HasPond) Choose(Bot.GetGraveyardSpells().Concat(Bot.Hand).FirstOrDefault(card => card.IsCode(CardId.SpecterlinePond)));
        return UniqueFaceupSpell();
    }

    /// <summary>Activates the Gaff if it or the Pike is threatened, against a strong monster at the start of battle, or against a floodgate.</summary>
    private bool SpecterlineGaffEffect()
    {
        if (IsThreatenedOnField)
        {
            AI.SelectCard(Util.GetBestEnemyCard(canBeTarget: true));
            return true;
        }
        if (Enemy.HasInSpellZone(CardId.UmbravokeLectern))
            AI.SelectCard(CardId.UmbravokeLectern);
        else if (Bot.UnderAttack && Bot.BattlingMonster?.IsCode(CardId.PikeOlderThanThePond) == true)
            AI.SelectCard(Enemy.BattlingMonster);
        else if (Bot.GetMonsterCount() > 0 && !Bot.HasInSpellZone(CardId.SpecterlinePulledTaut)
            && Util.IsOneEnemyBetterThanValue(2000) && Duel.Phase == DuelPhase.BattleStart)
            AI.SelectCard(Util.GetBestEnemyMonster(true, true));
        else if (Util.GetProblematicEnemyCard(9999, true) is { } target && (!target.IsCode(CardId.GloamrigTurnstile) || target.IsDisabled()))
            AI.SelectCard(target);
        else
            return false;
        return UniqueFaceupSpell();
    }

    /// <summary>Activates the Net against one of two monsters that lock the deck, or any effect worth negating.</summary>
    private bool SpecterlineLandingNetEffect()
    {
        if (IsThreatenedOnField) return true;
        int[] locks = [CardId.GloamrigTurnstile, CardId.VoltwyrmThunderhead];
        var canFight = IsOwnTurn || (IsEnemyTurn && Bot.BattlingMonster != null);
        if (!canFight || !Enemy.HasInMonstersZone(locks)) return DefaultCard10045474() && UniqueFaceupSpell();
        AI.SelectCard(locks.First(code => Enemy.HasInMonstersZone(code)));
        return UniqueFaceupSpell();
    }

    /// <summary>Activates the Ford against a lethal attack or a second attacker.</summary>
    private bool FordInSpateEffect() => Util.GetTotalAttackingMonsterAttack(1) >= Bot.LifePoints || Enemy.GetMonsters().Count(card => card.IsAttack()) > 1;

    /// <summary>Activates the Fold if the opponent's monsters have two attributes, unless it would prevent the Scarecrows.</summary>
    private bool OneFlockToAFoldEffect()
    {
        if (Bot.GetMonsterCount() > 3 || Bot.HasInSpellZone(CardId.ARowOfScarecrows)) return false;
        if (DefaultOnBecomeTarget()) return true;
        return Enum.GetValues<CardAttribute>().Count(attribute => Enemy.GetMonsters().Exists(card => card.HasAttribute(attribute))) >= 2
            && UniqueFaceupSpell();
    }

    /// <summary>Activates against the effect of an enemy monster on the field.</summary>
    private bool BadLightForReadingEffect() =>
        Duel.LastChainPlayer == 1 && Util.GetLastChainCard()?.Location == CardLocation.MonsterZone && UniqueFaceupSpell();

    /// <summary>Activates the Float to place the Pond if it is missing, else to draw; never in answer to the bot's own effects.</summary>
    private bool AFloatThatBobsByItselfEffect()
    {
        if (Duel.LastChainPlayer == 0) return false;
        AI.SelectOption(HasPond ? 0 : 1);
        return UniqueFaceupSpell();
    }
}
