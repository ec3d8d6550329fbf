using static Auton.Game.AI.Decks.UmbravokeExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers and plans, and how it fights.
public sealed partial class UmbravokeExecutor
{
    private const int PrompterBonus = 2000;
    private const int Unbeatable = 9999;

    /// <summary>True once Slatewing was summoned in this duel.</summary>
    private bool summonedSlatewing;

    /// <summary>True if the opponent has a strong monster that cannot be targeted, and there is no Prompter to beat it.</summary>
    private bool facesUntargetable;

    private int prompterCount;

    // Copies in the opponent's graveyard when the last chain ended.
    private int mothsSeen;
    private int waspsSeen;
    private int wispsSeen;

    // For one turn.
    private bool enemyUsedMoth;
    private bool enemyUsedWasp;
    private bool enemyUsedWisp;
    private bool usedIndex;
    private bool usedWindowChime;
    private bool usedLectern;
    private bool usedSlatewing;
    private bool plansAlmanacBoy;
    private bool plansPageTurner;
    private bool plansWindowChime;
    private bool hasEmberjawBonus;
    private bool usedEmberjawBonus;

    /// <summary>True while Ildreth is being summoned, for which the Reading Circle will need a target.</summary>
    private bool isSummoningIldreth;

    private bool HasPrompter => Bot.HasInHandOrHasInMonstersZone(UmbravokePrompter);

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        enemyUsedMoth = enemyUsedWasp = enemyUsedWisp = false;
        usedIndex = usedWindowChime = usedLectern = usedSlatewing = false;
        plansAlmanacBoy = plansPageTurner = plansWindowChime = false;
        isSummoningIldreth = hasEmberjawBonus = usedEmberjawBonus = false;
        base.OnNewTurn();
    }

    public override void OnNewPhase()
    {
        prompterCount = Bot.GetMonsters().Count(card => card.IsCode(UmbravokePrompter) && card.IsFaceup());
        facesUntargetable = !HasPrompter && Enemy.GetMonsters().Exists(card => card.IsShouldNotBeTarget() && card.Attack > 2500);
        PlanNormalSummon();
    }

    /// <summary>Plans the normal summon of the turn. A summon that an earlier phase has allowed stays allowed.</summary>
    private void PlanNormalSummon()
    {
        var (hasBoy, hasTurner, hasChime) = (Bot.HasInHand(AlmanacBoy), Bot.HasInHand(UmbravokePageTurner), Bot.HasInHand(GalewispWindowChime));
        if (hasBoy && hasTurner)
        {
            var lacksIldreth = !hasChime && Bot.HasInSpellZone(UmbravokeLectern) && !Bot.HasInHand(Ildreth);
            if (lacksIldreth || Bot.HasInHand([AlmanacForecast, PointerOfRowanWood])) plansPageTurner = true;
            else plansAlmanacBoy = true;
        }
        else if ((hasBoy || hasTurner) && hasChime)
        {
            if (summonedSlatewing) plansPageTurner = true;
            else plansWindowChime = true;
        }
        else plansAlmanacBoy = plansPageTurner = plansWindowChime = true;
    }

    public override void OnChainEnd()
    {
        var (moths, wasps, wisps) = (InEnemyGrave(MothAtTheWindow), InEnemyGrave(WaspInTheJam), InEnemyGrave(WillOTheDitch));
        if (Util.ChainContainsCard(MothAtTheWindow)) enemyUsedMoth = true;
        if (Duel.CurrentChain is [.., { Id: 0 }] || (Duel.CurrentChain is [{ Id: 0 }, _] && !Util.ChainContainPlayer(0)))
        {
            // A hidden card was activated: the opponent's graveyard shows which.
            enemyUsedMoth |= moths != mothsSeen;
            enemyUsedWasp |= wasps != waspsSeen;
            enemyUsedWisp |= wisps != wispsSeen;
            if (enemyUsedWisp && Util.ChainContainsCard(GalewispWindowChime)) AI.SelectCard(GalewispIcicleChime);
        }
        facesUntargetable |= !HasPrompter && Enemy.GetMonsters().Exists(card => card.IsShouldNotBeTarget() && Math.Max(card.Attack, card.Defense) > 2500);
        (mothsSeen, waspsSeen, wispsSeen) = (moths, wasps, wisps);
        base.OnChainEnd();
    }

    private int InEnemyGrave(int id) => Enemy.Graveyard.Count(card => card.IsCode(id));

    /// <summary>Counts on the Prompter and the dragons, and risks the monsters that the Lectern brings back.</summary>
    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        hasEmberjawBonus |= Bot.HasInSpellZone(Emberjaw);
        if (IsOwnTurn && Bot.GetMonsterCount() >= 2 && facesUntargetable && attacker.IsCode(Frostjaw, Emberjaw)) attacker.RealPower = Unbeatable;
        if (attacker.IsCode(Ildreth, UmbravokePageTurner, UmbravokeProofreader, UmbravokeLibrarian) && HasPrompter) attacker.RealPower += PrompterBonus;
        if (attacker.IsCode(UmbravokePrompter) && prompterCount >= 2) attacker.RealPower += PrompterBonus;

        var hasLectern = Bot.HasInSpellZone(UmbravokeLectern);
        if (hasLectern && attacker.IsCode(Readers)) return true;
        if (attacker.IsCode(Slatewing))
        {
            if (defender.Level >= 5) attacker.RealPower = Unbeatable;
            if (!usedSlatewing) return true;
        }
        if (hasEmberjawBonus && !usedEmberjawBonus)
        {
            attacker.RealPower = Unbeatable;
            usedEmberjawBonus = true;
            return true;
        }
        return (hasLectern && attacker.IsCode(UmbravokeUnderstudy)) || base.OnPreBattleBetween(attacker, defender);
    }

    /// <summary>Keeps a monster in attack position while a card can win its battle.</summary>
    private bool MonsterRepos()
    {
        if (Card.IsAttack() && (OnField(Emberjaw, Frostjaw) || Bot.HasInSpellZone(Emberjaw) || HasPrompter)) return false;
        return Card.IsFacedown() || DefaultMonsterRepos();
    }

    /// <summary>True if any of these is among the bot's monsters.</summary>
    private bool OnField(params int[] ids) => Bot.HasInMonstersZone(ids);

    /// <summary>True if any of these is in the bot's hand or spell zones.</summary>
    private bool Holds(params int[] ids) => Bot.HasInHandOrInSpellZone(ids);
}
