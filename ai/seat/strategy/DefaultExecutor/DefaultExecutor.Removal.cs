using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

// Ready conditions for cards that clear the opponent's field, or protect from that.
public abstract partial class DefaultExecutor
{
    private const CardType LastingSpells = CardType.Continuous | CardType.Equip | CardType.Field;

    /// <summary>Activates Gust over the Tor against a floodgate; else a face-down card on the bot's turn, or a lasting one on the opponent's.</summary>
    protected bool DefaultCard5318639()
    {
        if (Util.ChainContainsCard(_CardId.GustOverTheTor)) return false;
        return Choose(Enemy.SpellZone.GetFloodgate()
            ?? Enemy.GetSpells().Find(card => Duel.Player == 0 ? card.IsFacedown() : card.HasType(LastingSpells)));
    }

    protected bool DefaultCard8267140() =>
        !Util.ChainContainsCard(_CardId.TollOfTheNorthWind) && Bot.LifePoints > 1000 && DefaultCard5318639();

    protected bool DefaultCard5133471() =>
        Choose(Card.Location == CardLocation.Grave
            ? Util.GetBestEnemySpell(true)
            : Enemy.GetSpells().Find(card => card.IsFacedown()));

    protected bool DefaultCard19613556() => Bot.GetSpellCount() < Enemy.GetSpellCount();

    protected bool DefaultCard18144506First() => Enemy.GetSpellCount() > 1;

    protected bool DefaultCard14087893()
    {
        if (!Util.IsAllEnemyBetterThanValue(Util.GetBestAttack(Bot), true)) return false;
        var target = Enemy.GetMonsters().GetHighestAttackMonster(true);
        if (target == null || !target.HasType(CardType.Effect) || target.HasType(CardType.Link)) return false;
        return (target.HasType(CardType.Xyz) || target.Level > 4) && Choose(target);
    }

    protected bool DefaultCard94192409() =>
        Choose(Util.GetProblematicEnemyMonster(0, true)
            ?? (Util.IsChainTarget(Card) ? Util.GetBestEnemyMonster(false, true) : null));

    protected bool DefaultCard97077563()
    {
        if (!Util.IsAllEnemyBetterThanValue(Util.GetBestAttack(Bot), true)) return false;
        AI.SelectCard(Bot.GetGraveyardMonsters().Where(card => card.IsCanRevive()).MaxBy(card => card.Attack));
        return true;
    }

    /// <summary>Activates Trouble at the Ford against the strongest upright monster that the bot's cannot beat.</summary>
    protected bool DefaultCard26412047() => Choose(Enemy.GetMonsters()
        .Where(card => card.IsAttack() && card.Attack > Util.GetBestAttack(Bot) && Outlook.CanDestroy(Card, card)).MaxBy(card => card.Attack));

    protected bool DefaultCard53129443() => Util.IsOneEnemyBetterThanValue(Util.GetBestPower(Bot), false);

    protected bool DefaultCard12580477() => DefaultCard53129443();

    protected bool DefaultCard97169186() => DefaultCard53129443();

    /// <summary>Activates "A Row of Scarecrows" on the opponent's turn to save the bot's cards, or the bot itself from a deadly attack.</summary>
    protected bool DefaultCard73915051()
    {
        if (DefaultSpellWillBeNegated() || Duel.Player == 0) return false;
        if (Duel.Phase == DuelPhase.End || DefaultOnBecomeTarget()) return true;
        if (Duel.Phase is <= DuelPhase.Main1 or >= DuelPhase.Main2) return false;
        if (Enemy.HasInMonstersZone(
            [_CardId.HayKnifeWidow, _CardId.PloughThatWentOnWithoutTheFarmer, _CardId.SurveyorOfUnlevelGround,
                _CardId.PostmanWithTooManyDoors, _CardId.HearthbackDragonOfTheLastSupperBell], true)) return false;
        return Util.GetTotalAttackingMonsterAttack(1) >= Bot.LifePoints;
    }
}
