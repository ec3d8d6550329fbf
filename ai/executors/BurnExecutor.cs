using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Sits behind walls and lets small fires do the work.</summary>
[Deck("Burn", "AI_Burn", DeckAttribute.Easy)]
public sealed class BurnExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int Card85562745 = 85562745;
        public const int Card19523799 = 19523799;
        public const int Card45311864 = 45311864;
        public const int Card46918794 = 46918794;
        public const int Card72302403 = 72302403;
        public const int Card98380593 = 98380593;
        public const int Card8842266 = 8842266;
        public const int Card20264508 = 20264508;
        public const int Card102380 = 102380;
        public const int Card31305911 = 31305911;
        public const int Card23205979 = 23205979;
        public const int Card26302522 = 26302522;
        public const int Card97396380 = 97396380;
        public const int Card2851070 = 2851070;
        public const int Card44789585 = 44789585;
        public const int Card62279055 = 62279055;
        public const int Card36468556 = 36468556;
        public const int Card29843091 = 29843091;
        public const int Card1918087 = 1918087;
        public const int Card48276469 = 48276469;
        public const int Card98139712 = 98139712;
        public const int Card79323590 = 79323590;
    }

    public BurnExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.Card85562745);
        AddExecutor(ExecutorType.Activate, CardId.Card19523799);
        AddExecutor(ExecutorType.Activate, CardId.Card45311864);
        AddExecutor(ExecutorType.Activate, CardId.Card46918794);
        AddExecutor(ExecutorType.Activate, CardId.Card72302403, Card72302403);
        AddExecutor(ExecutorType.Activate, CardId.Card98380593, Card98380593);
        AddExecutor(ExecutorType.Activate, CardId.Card8842266, Card8842266);
        AddExecutor(ExecutorType.Activate, CardId.Card20264508, Card20264508);
        AddExecutor(ExecutorType.SpSummon, CardId.Card102380, Card102380);
        AddExecutor(ExecutorType.MonsterSet, CardId.Card31305911, SetInvincibleMonster);
        AddExecutor(ExecutorType.MonsterSet, CardId.Card23205979, SetInvincibleMonster);
        AddExecutor(ExecutorType.MonsterSet, CardId.Card26302522);
        AddExecutor(ExecutorType.SummonOrSet, CardId.Card97396380);
        AddExecutor(ExecutorType.Summon, CardId.Card2851070);
        AddExecutor(ExecutorType.MonsterSet, CardId.Card44789585);
        AddExecutor(ExecutorType.Repos, ReposEverything);
        AddExecutor(ExecutorType.Activate, CardId.Card62279055, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.Card36468556, Card36468556);
        AddExecutor(ExecutorType.Activate, CardId.Card29843091);
        AddExecutor(ExecutorType.Activate, CardId.Card1918087);
        AddExecutor(ExecutorType.Activate, CardId.Card48276469);
        AddExecutor(ExecutorType.Activate, CardId.Card98139712);
        AddExecutor(ExecutorType.Activate, CardId.Card79323590);
    }

    public override bool OnSelectHand() => true;

    private bool Card72302403() => Bot.SpellZone.GetCardCount(CardId.Card72302403) == 0;

    private bool Card98380593() => Bot.LifePoints < Enemy.LifePoints;

    private bool Card8842266()
    {
        AI.SelectOption(1);
        return true;
    }

    private bool Card20264508() => Enemy.GetMonsterCount() > 2;

    private bool SetInvincibleMonster() => !Bot.GetMonsters().Any(card => card.IsCode(CardId.Card31305911, CardId.Card23205979));

    private bool Card102380() => Enemy.GetMonsters().Any(card => card.Attack > 2000);

    private bool Card36468556() => Bot.GetMonsterCount() + Enemy.GetMonsterCount() > 2;

    /// <summary>The herald burns only while it stands upright; everybody else keeps his head down.</summary>
    private bool ReposEverything() => Card.Id switch
    {
        CardId.Card2851070 => Card.IsDefense(),
        CardId.Card97396380 => DefaultMonsterRepos(),
        _ => Card.IsAttack(),
    };
}
