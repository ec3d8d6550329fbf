using static Auton.Game.AI.Decks.UmbravokeExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers and plans, and how it fights.
public sealed partial class UmbravokeExecutor
{
    private const int PrompterBonus = 2000;
    private const int Unbeatable = 9999;

    /// <summary>True once Slatewing was summoned in this duel.</summary>
    private bool plan_A;

    /// <summary>True if the opponent has a strong monster that cannot be targeted, and there is no Prompter to beat it.</summary>
    private bool plan_C;

    private int Card30603688_count;

    // Copies in the opponent's graveyard when the last chain ended.
    private int card23434538_done;
    private int card94145021_done;
    private int card59438930_done;

    // For one turn.
    private bool card23434538_used;
    private bool card94145021_used;
    private bool card59438930_used;
    private bool Card89739383_used;
    private bool Card71007216eff_used;
    private bool card48680970_used;
    private bool Card50954680_used;
    private bool Card14824019_summon;
    private bool Card7084129_summon;
    private bool Card71007216_summon;
    private bool big_attack;
    private bool big_attack_used;

    /// <summary>True while Ildreth is being summoned, for which the Reading Circle will need a target.</summary>
    private bool magician_sp;

    private bool HasPrompter => Bot.HasInHandOrHasInMonstersZone(UmbravokePrompter);

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        card23434538_used = card94145021_used = card59438930_used = false;
        Card89739383_used = Card71007216eff_used = card48680970_used = Card50954680_used = false;
        Card14824019_summon = Card7084129_summon = Card71007216_summon = false;
        magician_sp = big_attack = big_attack_used = false;
        base.OnNewTurn();
    }

    public override void OnNewPhase()
    {
        Card30603688_count = Bot.GetMonsters().Count(card => card.IsCode(UmbravokePrompter) && card.IsFaceup());
        plan_C = !HasPrompter && Enemy.GetMonsters().Exists(card => card.IsShouldNotBeTarget() && card.Attack > 2500);
        PlanNormalSummon();
    }

    /// <summary>Plans the normal summon of the turn. A summon that an earlier phase has allowed stays allowed.</summary>
    private void PlanNormalSummon()
    {
        var (hasBoy, hasTurner, hasChime) = (Bot.HasInHand(AlmanacBoy), Bot.HasInHand(UmbravokePageTurner), Bot.HasInHand(GalewispWindowChime));
        if (hasBoy && hasTurner)
        {
            var lacksIldreth = !hasChime && Bot.HasInSpellZone(UmbravokeLectern) && !Bot.HasInHand(Ildreth);
            if (lacksIldreth || Bot.HasInHand([AlmanacForecast, PointerOfRowanWood])) Card7084129_summon = true;
            else Card14824019_summon = true;
        }
        else if ((hasBoy || hasTurner) && hasChime)
        {
            if (plan_A) Card7084129_summon = true;
            else Card71007216_summon = true;
        }
        else Card14824019_summon = Card7084129_summon = Card71007216_summon = true;
    }

    public override void OnChainEnd()
    {
        var (moths, wasps, wisps) = (InEnemyGrave(MothAtTheWindow), InEnemyGrave(WaspInTheJam), InEnemyGrave(WillOTheDitch));
        if (Util.ChainContainsCard(MothAtTheWindow)) card23434538_used = true;
        if (Duel.CurrentChain is [.., { Id: 0 }] || (Duel.CurrentChain is [{ Id: 0 }, _] && !Util.ChainContainPlayer(0)))
        {
            // A hidden card was activated: the opponent's graveyard shows which.
            card23434538_used |= moths != card23434538_done;
            card94145021_used |= wasps != card94145021_done;
            card59438930_used |= wisps != card59438930_done;
            if (card59438930_used && Util.ChainContainsCard(GalewispWindowChime)) AI.SelectCard(GalewispIcicleChime);
        }
        plan_C |= !HasPrompter && Enemy.GetMonsters().Exists(card => card.IsShouldNotBeTarget() && Math.Max(card.Attack, card.Defense) > 2500);
        (card23434538_done, card94145021_done, card59438930_done) = (moths, wasps, wisps);
        base.OnChainEnd();
    }

    private int InEnemyGrave(int id) => Enemy.Graveyard.Count(card => card.IsCode(id));

    /// <summary>Counts on the Prompter and the dragons, and risks the monsters that the Lectern brings back.</summary>
    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        big_attack |= Bot.HasInSpellZone(Emberjaw);
        if (IsOwnTurn && Bot.GetMonsterCount() >= 2 && plan_C && attacker.IsCode(Frostjaw, Emberjaw)) attacker.RealPower = Unbeatable;
        if (attacker.IsCode(Ildreth, UmbravokePageTurner, UmbravokeProofreader, UmbravokeLibrarian) && HasPrompter) attacker.RealPower += PrompterBonus;
        if (attacker.IsCode(UmbravokePrompter) && Card30603688_count >= 2) attacker.RealPower += PrompterBonus;

        var hasLectern = Bot.HasInSpellZone(UmbravokeLectern);
        if (hasLectern && attacker.IsCode(Readers)) return true;
        if (attacker.IsCode(Slatewing))
        {
            if (defender.Level >= 5) attacker.RealPower = Unbeatable;
            if (!Card50954680_used) return true;
        }
        if (big_attack && !big_attack_used)
        {
            attacker.RealPower = Unbeatable;
            big_attack_used = true;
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
