using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

// Ready conditions for traps and hand traps: answers to what the opponent does.
public abstract partial class DefaultExecutor
{
    /// <summary>Activates a trap in answer to the opponent's last effect or summon, unless the trap is negated.</summary>
    protected bool DefaultTrap()
    {
        if (DefaultCheckWhetherCardIsNegated(Card)) return false;
        return Duel.LastChainPlayer == 1 || (Duel.LastChainPlayer == -1 && Duel.LastSummonPlayer != 0);
    }

    protected bool DefaultCard59438930() => Util.GetLastChainCard()?.IsDisabled() != true && DefaultTrap();

    protected bool DefaultCard73642296() => DefaultTrap();

    protected bool DefaultCard41420027() => !Util.IsChainTargetOnly(Card) && IsSummonOrEffectToStop();

    protected bool DefaultCard84749824() => Bot.LifePoints > 2000 && IsSummonOrEffectToStop();

    protected bool DefaultCard40605147() => Bot.LifePoints > 1500 && IsSummonOrEffectToStop();

    /// <summary>Clears the board in answer to the opponent, if those of his monsters that would fall are stronger than the bot's, and no fewer.</summary>
    protected bool DefaultCard53582587()
    {
        if (Util.HasChainedTrap(0) || !DefaultTrap()) return false;
        var falling = Enemy.GetMonsters().FindAll(card => Outlook.CanDestroy(Card, card));
        var best = Bot.GetMonsters().Select(card => Math.Max(card.Attack, card.GetDefensePower())).DefaultIfEmpty(-1).Max();
        return falling.Count > 0 && falling.Count >= Bot.GetMonsterCount() && falling.TrueForAll(card => card.IsAttack() && card.Attack > best);
    }

    protected bool DefaultCard23434538() => !DefaultCheckWhetherCardIsNegated(Card) && Duel.Player == 1;

    protected bool DefaultCard14558127()
    {
        if (DefaultCheckWhetherCardIsNegated(Card) || Util.GetLastChainCard() is not { } last) return false;
        if (last.IsCode(_CardId.WindThatKeepsTheDead, _CardId.BorrowedLantern, _CardId.TheBakersThirteenth, _CardId.MoonInTheMilkPail)) return false;
        if (last.HasSetcode(_Setcode.Set286) && last.Location == CardLocation.Hand) return false;
        return Duel.LastChainPlayer == 1;
    }

    /// <summary>Activates Struck from the Parish Book against the opponent's known hand traps and negations.</summary>
    protected bool DefaultCard24224830()
    {
        if (Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last) return false;
        int[] worthIt = [_CardId.MothAtTheWindow, _CardId.WaspInTheJam, _CardId.WillOTheDitch, _CardId.WrenBehindTheChimney,
            _CardId.MournerAtTheGate, _CardId.ShyListener, _CardId.KnockThatNobodyMade];
        var id = Array.Find(worthIt, last.IsCode);
        if (id == 0) return false;
        AI.SelectCard(id);
        return UniqueFaceupSpell();
    }

    protected bool DefaultCard97268402() => IsWorthDisabling() && DefaultUniqueTrap() && DefaultDisableMonster();

    protected bool DefaultCard10045474() => IsWorthDisabling() && DefaultDisableMonster();

    protected bool DefaultCard78474168() => DefaultUniqueTrap() && DefaultDisableMonster();

    /// <summary>Selects the enemy monster whose effect is worth negating now. False if there is none.</summary>
    protected bool DefaultDisableMonster()
    {
        if (MonsterToDisable() is { } target)
        {
            AI.SelectCard(target);
            return true;
        }
        if (Duel.Player != 1 || Duel.Phase != DuelPhase.BattleStart || !Enemy.HasInMonstersZone(_CardId.HollowVigilLamplighter, true)) return false;
        AI.SelectCard(_CardId.HollowVigilLamplighter);
        return true;
    }

    /// <summary>True if all monsters that are being summoned are Falcrynes from the graveyard, which would only come back.</summary>
    protected bool DefaultOnlyFalcryneSpSummoning() =>
        Duel.SummoningCards.Count > 0
        && Duel.SummoningCards.TrueForAll(card => card.HasSetcode(_Setcode.Falcryne) && card.LastLocation == CardLocation.Grave);

    protected bool DefaultUniqueTrap() => !Util.HasChainedTrap(0) && UniqueFaceupSpell();

    protected bool UniqueFaceupSpell() => !Bot.GetSpells().Exists(card => card.IsFaceup() && card.IsCode(Card.Id));

    protected bool UniqueFaceupMonster() => !Bot.GetMonsters().Exists(card => card.IsFaceup() && card.IsCode(Card.Id));

    private bool IsSummonOrEffectToStop() =>
        (Duel.Player != 0 || Duel.LastChainPlayer != -1) && !DefaultOnlyFalcryneSpSummoning() && DefaultTrap();

    private bool IsWorthDisabling()
    {
        if (DefaultCheckWhetherCardIsNegated(Card)) return false;
        if (Util.GetLastChainCard() is not { } last) return true;
        return !(last.IsCode(_CardId.AuctioneerOfSmallHours) && Enemy.Hand.Count > 2) && !last.IsCode(_CardId.ShyListener, _CardId.AFingerOnTheLips);
    }

    private ClientCard? MonsterToDisable()
    {
        if (Duel.Player == 1 && Enemy.MonsterZone.GetShouldBeDisabledBeforeItUseEffectMonster() is { } waiting) return waiting;

        if (Util.GetLastChainCard() is { Controller: 1, Location: CardLocation.MonsterZone } last
            && !last.IsDisabled() && !last.IsShouldNotBeTarget() && !last.IsShouldNotBeSpellTrapTarget()) return last;

        var battler = Enemy.BattlingMonster;
        return Bot.BattlingMonster != null && battler != null && battler.IsCode(_CardId.GargantarEggStillWarm) && !battler.IsDisabled() ? battler : null;
    }
}
