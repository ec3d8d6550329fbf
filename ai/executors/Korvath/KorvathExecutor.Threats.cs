using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The enemy's cards, ranked by how much the bot wants them gone.
public sealed partial class KorvathExecutor
{
    private ClientCard? GetProblematicEnemyMonster(bool canBeTarget = false, bool ignoreCurrentDestroy = false, CardType selfType = 0)
    {
        var monsters = HighestAttackFirst(Enemy.GetMonsters().Where(card =>
            CardQueries.CanBeTargeted(card, canBeTarget, selfType) && (ignoreCurrentDestroy || !currentDestroyCardList.Contains(card))));
        var faceup = monsters.FindAll(card => card.Data != null && card.IsFaceup());
        var bestAttack = Math.Max(Util.GetBestAttack(Bot), 1);
        return faceup.Find(card => card.IsFloodgate())
            ?? faceup.Find(card => card.IsMonsterDangerous())
            ?? faceup.Find(card => card.IsMonsterInvincible())
            ?? monsters.Find(card => card.Data != null && card.EquipCards.Count > 0)
            ?? monsters.Find(CardQueries.IsBoss)
            ?? Enemy.GetMonsters().Find(card => IsKorvath(card) && !card.IsDisabled() && !IsDealtWith(card) && Duel.CurrentChain.Contains(card))
            ?? monsters.Find(card => card.IsAttack() && card.GetDefensePower() >= bestAttack);
    }

    private List<ClientCard> GetProblematicEnemyCardList(bool canBeTarget = false, bool ignoreSpells = false, CardType selfType = 0)
    {
        const CardType lasting = CardType.Continuous | CardType.Equip | CardType.Field | CardType.Pendulum;
        var monsters = HighestAttackFirst(Enemy.GetMonsters().Where(IsOpen));
        var faceup = monsters.FindAll(card => card.Data != null && card.IsFaceup());
        var spells = Enemy.GetSpells().FindAll(card => card.IsFaceup() && IsOpen(card));
        var fearsBattle = IsBotTurn || Duel.Phase is > DuelPhase.Main1 and < DuelPhase.Main2;

        var threats = faceup.Where(card => card.IsFloodgate())
            .Union(ShuffleList(spells.Where(card => card.Data != null && card.IsFloodgate())))
            .Union(faceup.Where(card => fearsBattle && card.IsMonsterDangerous()))
            .Union(faceup.Where(card => card.IsMonsterInvincible()))
            .Union(monsters.Where(CardQueries.IsBoss)).ToList();
        if (!ignoreSpells) threats.AddRange(ShuffleList(spells.Where(card => card.HasType(lasting) && !notToDestroySpellTrap.Contains(card.Id))));
        return threats;

        bool IsOpen(ClientCard card) => CardQueries.CanBeTargeted(card, canBeTarget, selfType) && !currentDestroyCardList.Contains(card);
    }

    /// <summary>The threats, then every other card of the enemy that this chain does not remove yet.</summary>
    private List<ClientCard> GetNormalEnemyTargetList(CardType selfType)
    {
        var threats = GetProblematicEnemyCardList(true, false, selfType);
        var monsters = Enemy.GetMonsters().Except(currentDestroyCardList).ToList();
        var spells = Enemy.GetSpells().Except(currentDestroyCardList).ToList();
        return
        [
            .. threats,
            .. HighestAttackFirst(monsters.Where(card => card.IsFaceup()).Except(threats)),
            .. ShuffleList(spells.Where(enemyPlaceThisTurn.Contains)),
            .. ShuffleList(spells.Except(enemyPlaceThisTurn)),
            .. ShuffleList(monsters.Where(card => card.IsFacedown())),
        ];
    }

    private List<ClientCard> GetMonsterListForTargetNegate(bool canBeTarget = false, CardType selfType = 0)
    {
        if (CheckWhetherNegated()) return [];
        var waiting = Enemy.GetMonsters().Where(card =>
            card.Data != null && card.IsMonsterShouldBeDisabledBeforeItUseEffect() && card.IsFaceup() && !card.IsShouldNotBeTarget() && IsOpen(card));
        return [.. waiting.Take(1), .. Duel.CurrentChain.Where(card => IsInMonsterZone(card) && IsEnemys(card) && !card.IsDisabled() && IsOpen(card))];

        bool IsOpen(ClientCard card) => CardQueries.CanBeTargeted(card, canBeTarget, selfType) && !currentNegateCardList.Contains(card);
    }

    private ClientCard? GetDangerousCardinEnemyGrave() =>
        Enemy.GetGraveyardMonsters().Find(card => card.HasSetcode(SetcodeDirgewright) || card.HasSetcode(SetcodeGhastmail) || card.HasSetcode(SetcodeFalcryne))
        ?? Enemy.Graveyard.Find(card => DangerousInGrave.Contains(card.Id));

    /// <summary>An earlier link of this chain negates or removes it.</summary>
    private bool IsDealtWith(ClientCard card) => currentNegateCardList.Contains(card) || currentDestroyCardList.Contains(card);

    /// <summary>The bot's monsters that the enemy's last link targets.</summary>
    private List<ClientCard> TargetedMonsters() =>
        Duel.LastChainPlayer == 1 ? Duel.LastChainTargets.FindAll(card => IsOwn(card) && IsInMonsterZone(card)) : [];

    private bool LastLinkNegatesTarget() => Util.GetLastChainCard()?.IsCode(targetNegateIdList) == true;
}
