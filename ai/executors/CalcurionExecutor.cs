using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Trades its reckoners for better ones until the sum comes out.</summary>
[Deck("Calcurion", "AI_Calcurion")]
public sealed class CalcurionExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int Card53577438 = 53577438;
        public const int Card27182739 = 27182739;
        public const int Card89743495 = 89743495;
        public const int Card80965043 = 80965043;
        public const int Card16360142 = 16360142;
        public const int Card52354896 = 52354896;
        public const int Card42632209 = 42632209;
        public const int Card85692042 = 85692042;
        public const int Card15248594 = 15248594;
        public const int Card8567955 = 8567955;
        public const int Card70368879 = 70368879;
        public const int Card93104632 = 93104632;
        public const int Card93104633 = 93104633;
        public const int Card35261759 = 35261759;
        public const int Card36361633 = 36361633;
        public const int Card12580477 = 12580477;
        public const int Card8267140 = 8267140;
        public const int Card14532163 = 14532163;
        public const int Card81439173 = 81439173;
        public const int Card14025912 = 14025912;
        public const int Card57160136 = 57160136;
    }

    private const int MainZones = 0x1F, LeftExtraZone = 0x20, RightExtraZone = 0x40;

    public CalcurionExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.Card12580477, when_Card12580477);
        AddExecutor(ExecutorType.Activate, CardId.Card70368879);
        AddExecutor(ExecutorType.Activate, CardId.Card93104632);
        AddExecutor(ExecutorType.SpellSet, CardId.Card36361633);
        AddExecutor(ExecutorType.Activate, CardId.Card8267140, when_Card8267140);
        AddExecutor(ExecutorType.Activate, CardId.Card14532163, Card14532163_target);
        AddExecutor(ExecutorType.Activate, CardId.Card81439173, Card81439173_target);
        AddExecutor(ExecutorType.Activate, CardId.Card14025912, Card14025912_target);
        AddExecutor(ExecutorType.Activate, CardId.Card35261759);
        AddExecutor(ExecutorType.Summon, CardId.Card53577438);
        AddExecutor(ExecutorType.Summon, CardId.Card8567955);
        AddExecutor(ExecutorType.Summon, CardId.Card52354896);
        AddExecutor(ExecutorType.Summon, CardId.Card16360142);
        AddExecutor(ExecutorType.Summon, CardId.Card80965043);
        AddExecutor(ExecutorType.Summon, CardId.Card89743495);
        AddExecutor(ExecutorType.Summon, CardId.Card89743495);
        AddExecutor(ExecutorType.Activate, CardId.Card27182739);
        AddExecutor(ExecutorType.Activate, CardId.Card36361633);
        AddExecutor(ExecutorType.SpSummon, CardId.Card85692042, when_Card85692042);
        AddExecutor(ExecutorType.Activate, CardId.Card85692042, Card85692042Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.Card42632209, Card42632209Summon);
        AddExecutor(ExecutorType.Activate, CardId.Card52354896, Card52354896Effect);
        AddExecutor(ExecutorType.Activate, CardId.Card53577438, Card53577438Effect);
        AddExecutor(ExecutorType.Activate, CardId.Card89743495, Card89743495Effect);
        AddExecutor(ExecutorType.Activate, CardId.Card8567955, active_Card8567955);
        AddExecutor(ExecutorType.Activate, CardId.Card16360142, whom_Card16360142);
        AddExecutor(ExecutorType.Activate, CardId.Card80965043, whom_Card80965043);
        AddExecutor(ExecutorType.Activate, CardId.Card57160136, how_to_Card57160136);
        AddExecutor(ExecutorType.SpSummon, CardId.Card15248594, Card15248594Summon);
        AddExecutor(ExecutorType.Activate, CardId.Card42632209);
        AddExecutor(ExecutorType.Activate, CardId.Card15248594);
    }

    public override bool OnSelectHand() => false;

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (cardId != CardId.Card42632209) return base.OnSelectPlace(cardId, player, location, available);
        if ((available & LeftExtraZone) != 0) return LeftExtraZone;
        return (available & RightExtraZone) != 0 ? RightExtraZone : base.OnSelectPlace(cardId, player, location, available);
    }

    private bool when_Card12580477() => Enemy.GetMonsterCount() > 3;

    private bool when_Card8267140()
    {
        if (Enemy.GetSpellCount() <= 1) return false;
        AI.SelectCard(Util.GetBestEnemySpell());
        return true;
    }

    private bool Card14532163_target()
    {
        AI.SelectPlace(MainZones);
        return true;
    }

    private bool Card81439173_target()
    {
        AI.SelectCard(CardId.Card53577438);
        return true;
    }

    private bool Card14025912_target()
    {
        if (Bot.HasInGraveyard(CardId.Card53577438)) AI.SelectCard(CardId.Card53577438);
        else AI.SelectCard(Util.GetBestBotMonster(true));
        return true;
    }

    private bool Card89743495Effect()
    {
        if (Enemy.GetMonsterCount() == 0) return false;
        AI.SelectCard(Util.GetBestEnemyMonster(true, true));
        return true;
    }

    private bool active_Card8567955()
    {
        if (Bot.HasInHand(CardId.Card53577438)) AI.SelectCard(CardId.Card53577438);
        return true;
    }

    private bool whom_Card80965043()
    {
        AI.SelectCard(Util.GetBestBotMonster(true));
        return true;
    }

    private bool whom_Card16360142()
    {
        AI.SelectCard(Util.GetBestEnemyMonster(true, true));
        return true;
    }

    private bool how_to_Card57160136()
    {
        AI.SelectCard(Util.GetWorstBotMonster());
        if (!Bot.HasInHandOrInMonstersZoneOrInGraveyard(CardId.Card27182739)) AI.SelectNextCard(CardId.Card27182739);
        return true;
    }

    private bool when_Card85692042() => !HasItsWorkers() && !Bot.HasInMonstersZone(CardId.Card85692042);

    private bool Card15248594Summon() => !HasItsWorkers();

    /// <summary>Monsters that do more on the field than under another one.</summary>
    private bool HasItsWorkers() =>
        Bot.HasInMonstersZone(CardId.Card53577438) || (Bot.HasInMonstersZone(CardId.Card27182739) && Bot.HasInMonstersZone(CardId.Card52354896));

    private bool Card85692042Effect()
    {
        if (Duel.Turn < 1) return false;
        if (Card.Location == CardLocation.MonsterZone)
        {
            if (Bot.HasInHandOrInGraveyard(CardId.Card53577438) && !Bot.HasInMonstersZone(CardId.Card53577438))
                return Bring(CardId.Card53577438);
            if (Bot.HasInHandOrInGraveyard(CardId.Card52354896) && Bot.HasInMonstersZone([CardId.Card53577438, CardId.Card27182739]))
                return Bring(CardId.Card52354896);
        }
        return MakeOneOfMaterial();
    }

    private bool Bring(int code)
    {
        AI.SelectCard(CardId.Card85692042);
        AI.SelectNextCard(code);
        return true;
    }

    /// <summary>What is in neither hand nor graveyard may lie under the card itself, and comes back when it is detached.</summary>
    private bool MakeOneOfMaterial()
    {
        if (!Card.HasXyzMaterial(2)) return false;
        var missing = new[] { CardId.Card53577438, CardId.Card27182739 }.Where(code => !Bot.HasInHandOrInGraveyard(code)).ToList();
        if (missing.Count == 0) return false;
        AI.SelectCard(missing[0]);
        AI.SelectThirdCard(missing[0]);
        return true;
    }

    private bool Card42632209Summon()
    {
        if (Duel.Turn < 1) return false;
        if (Bot.HasInMonstersZone(CardId.Card52354896) && Bot.HasInMonstersZone([CardId.Card27182739, CardId.Card53577438]))
        {
            AI.SelectPosition(CardPosition.Attack);
            AI.SelectPlace(LeftExtraZone | RightExtraZone);
        }
        return true;
    }

    private bool Card52354896Effect() =>
        Bot.HasInMonstersZone([CardId.Card53577438, CardId.Card27182739]) || Card.Location == CardLocation.Grave;

    private bool Card53577438Effect()
    {
        int[] tradeable =
        [
            CardId.Card16360142, CardId.Card93104633, CardId.Card27182739, CardId.Card80965043, CardId.Card85692042, CardId.Card89743495,
        ];
        if (!Bot.HasInMonstersZone(tradeable)) return Card.Location == CardLocation.Grave;
        AI.SelectCard(CardId.Card93104633);
        AI.SelectNextCard(CardId.Card52354896);
        return true;
    }
}
