using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.QuirlishKelExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Answers to the opponent, the effects of the other monsters, and the battle.
public sealed partial class QuirlishKelExecutor
{
    private ClientCard? ChainedMonster => Util.GetLastChainCard() is { Controller: 1, Location: CardLocation.MonsterZone } last ? last : null;

    /// <summary>Activates in the opponent's turn. After the Sexton, cards are banished instead of going to the graveyard.</summary>
    private bool EnemyTurnEffect()
    {
        if (IsNegated || !IsEnemyTurn) return false;
        Record(Card.IsCode(SextonOnStrike) && IsFree(SextonOnStrike));
        return true;
    }

    private bool NotInThisParishEffect() => !IsNegated && Util.GetLastChainCard()?.Controller == 1;

    /// <summary>Activates from the hand against a monster's effect; when set, only to negate its column or before it is lost.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (IsNegated) return false;
        if (Card.Location != CardLocation.SpellZone) return Choose(ChainedMonster);
        var zone = SpellZones.IndexOf(Bot, Card);
        if (!Count.CheckPosition(zone) || !ColumnNegation.IsDue(Util, Card)) return false;
        Count.AddPosition(zone);
        return true;
    }

    /// <summary>Activates if there is a target, best the card that the opponent has just activated.</summary>
    private bool MagistrateOfSmallHoursEffect()
    {
        if (!HasEnemyTarget) return false;
        if (Util.GetLastChainCard() is { Controller: 1 } last && last.IsOnField()) AI.SelectCard(last);
        return Record();
    }

    /// <summary>Always activates in the bot's own turn; in the opponent's if the Magistrate would have something to negate.</summary>
    private bool UmpireFromOverTheHillEffect() => !IsBanishWindowOpen && (!IsEnemyTurn || (HasFaceupEnemyTarget && Duel.LastChainPlayer != 0));

    /// <summary>Always revives. Negates only if a cheap monster stands near the Landlord.</summary>
    private bool LandlordCallingTimeEffect()
    {
        if (!IsEffect(1) || Duel.LastChainPlayer != 1) return true;
        return Bot.GetMonstersInMainZone().Exists(card =>
            (Card.Sequence > 4 ? card.Sequence <= 2 : Math.Abs(card.Sequence - Card.Sequence) == 1) && (!IsLink(card) || (card.LinkCount < 4 && IsFree(card))));
    }

    private bool BettorByTheFenderEffect() => Bot.GetGraveyardMonsters().Exists(card => card.Attack <= BettorMaxAttack);

    private bool OnlookerWhoKnowsBetterEffect() => Card.Location == CardLocation.Hand;

    /// <summary>Turns a monster to attack if that wins the duel, and flips face-down ones.</summary>
    private bool MonsterRepos() => (Card.IsDefense() && IsLethal(Card.Attack)) || Card.IsFacedown();

    /// <summary>Skips the rest of the main phase if the attack wins the duel.</summary>
    private bool GoToBattlePhase() => IsLethal(0);

    private bool IsLethal(int extraAttack) =>
        !Enemy.HasDefendingMonster()
        && Util.GetTotalAttackingMonsterAttack(0) + extraAttack >= Enemy.LifePoints + Util.GetTotalAttackingMonsterAttack(1);

    public override bool OnSelectYesNo(int desc)
    {
        if (desc == AIUtil.GetStringId(QuirlishQueenInkpot, 3)) return true;
        return desc == AIUtil.GetStringId(QuirlishFairSwap, 3) ? HasEnemyTarget : base.OnSelectYesNo(desc);
    }
}
