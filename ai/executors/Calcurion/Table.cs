using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Replaces its monsters by better ones until it has the combination that it needs.</summary>
[Deck("Calcurion", "AI_Calcurion")]
public sealed class CalcurionExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int CalcurionAbacus = 53577438;
        public const int CalcurionNapier = 27182739;
        public const int CalcurionDivisor = 89743495;
        public const int CalcurionFactor = 80965043;
        public const int CalcurionRemainder = 16360142;
        public const int CalcurionCipher = 52354896;
        public const int CalcurionProof = 42632209;
        public const int CalcurionGrandTotal = 85692042;
        public const int CalcurionInfiniteSlate = 15248594;
        public const int CalcurionClerk = 8567955;
        public const int BorrowedLantern = 70368879;
        public const int CalcurionAssembly = 93104632;
        public const int CalcurionToken = 93104633;
        public const int WellOfForgetting = 35261759;
        public const int CalcurionCounterproof = 36361633;
        public const int TheSkySplits = 12580477;
        public const int TollOfTheNorthWind = 8267140;
        public const int StormWithTwoMouths = 14532163;
        public const int WhatThePeatKeeps = 81439173;
        public const int CarryTheOne = 14025912;
        public const int SolveForTheUnknown = 57160136;
    }

    public CalcurionExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.TheSkySplits, TheSkySplitsEffect);
        AddExecutor(ExecutorType.Activate, CardId.BorrowedLantern);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionAssembly);
        AddExecutor(ExecutorType.SpellSet, CardId.CalcurionCounterproof);
        AddExecutor(ExecutorType.Activate, CardId.TollOfTheNorthWind, TollOfTheNorthWindEffect);
        AddExecutor(ExecutorType.Activate, CardId.StormWithTwoMouths, StormWithTwoMouthsEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, CardId.CarryTheOne, CarryTheOneEffect);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting);
        AddExecutor(ExecutorType.Summon, CardId.CalcurionAbacus);
        AddExecutor(ExecutorType.Summon, CardId.CalcurionClerk);
        AddExecutor(ExecutorType.Summon, CardId.CalcurionCipher);
        AddExecutor(ExecutorType.Summon, CardId.CalcurionRemainder);
        AddExecutor(ExecutorType.Summon, CardId.CalcurionFactor);
        AddExecutor(ExecutorType.Summon, CardId.CalcurionDivisor);
        AddExecutor(ExecutorType.Summon, CardId.CalcurionDivisor);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionNapier);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionCounterproof, DefaultUniqueTrap);
        AddExecutor(ExecutorType.SpSummon, CardId.CalcurionGrandTotal, CalcurionGrandTotalSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionGrandTotal, CalcurionGrandTotalEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CalcurionProof, CalcurionProofSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionCipher, CalcurionCipherEffect);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionAbacus, CalcurionAbacusEffect);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionDivisor, CalcurionDivisorEffect);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionClerk, CalcurionClerkEffect);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionRemainder, CalcurionRemainderEffect);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionFactor, CalcurionFactorEffect);
        AddExecutor(ExecutorType.Activate, CardId.SolveForTheUnknown, SolveForTheUnknownEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CalcurionInfiniteSlate, CalcurionInfiniteSlateSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionProof);
        AddExecutor(ExecutorType.Activate, CardId.CalcurionInfiniteSlate);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    public override bool OnSelectHand() => false;

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (cardId != CardId.CalcurionProof) return base.OnSelectPlace(cardId, player, location, available);
        if ((available & Zones.z5) != 0) return Zones.z5;
        return (available & Zones.z6) != 0 ? Zones.z6 : base.OnSelectPlace(cardId, player, location, available);
    }

    private bool TheSkySplitsEffect() => Enemy.GetMonsterCount() > 3;

    private bool TollOfTheNorthWindEffect()
    {
        if (Enemy.GetSpellCount() <= 1) return false;
        AI.SelectCard(Util.GetBestEnemySpell());
        return true;
    }

    private bool StormWithTwoMouthsEffect()
    {
        AI.SelectPlace(Zones.MainMonsterZones);
        return true;
    }

    private bool WhatThePeatKeepsEffect() => ChooseIds(CardId.CalcurionAbacus);

    private bool CarryTheOneEffect() =>
        Bot.HasInGraveyard(CardId.CalcurionAbacus) ? ChooseIds(CardId.CalcurionAbacus)
        : Choose(AttackerToHelp(1000)) || Choose([.. Bot.GetGraveyardMonsters().OrderByDescending(card => card.Attack)]);

    private bool CalcurionDivisorEffect()
    {
        if (Enemy.GetMonsterCount() == 0) return false;
        AI.SelectCard(Util.GetBestEnemyMonster(true, true));
        return true;
    }

    private bool CalcurionClerkEffect()
    {
        if (Bot.HasInHand(CardId.CalcurionAbacus)) AI.SelectCard(CardId.CalcurionAbacus);
        return true;
    }

    private bool CalcurionFactorEffect() => Choose(AttackerToHelp(1000));

    private bool CalcurionRemainderEffect()
    {
        AI.SelectCard(Util.GetBestEnemyMonster(true, true));
        return true;
    }

    /// <summary>Trades the weakest monster for Napier if he is still in the deck, else for the first that the field lacks. False if it has them all.</summary>
    private bool SolveForTheUnknownEffect()
    {
        var missing = new[] { CardId.CalcurionAbacus, CardId.CalcurionCipher, CardId.CalcurionDivisor }.Where(code => !Bot.HasInMonstersZone(code)).ToList();
        if (!Bot.HasInHandOrInMonstersZoneOrInGraveyard(CardId.CalcurionNapier)) missing.Insert(0, CardId.CalcurionNapier);
        AI.SelectCard(Util.GetWorstBotMonster());
        AI.SelectNextCard(missing);
        return missing.Count > 0;
    }

    private bool CalcurionGrandTotalSpSummon() => !HasItsWorkers() && !Bot.HasInMonstersZone(CardId.CalcurionGrandTotal);

    private bool CalcurionInfiniteSlateSpSummon() => !HasItsWorkers();

    /// <summary>True if the Abacus, or both Napier and the Cipher, are on the field. They are better kept there than used as material.</summary>
    private bool HasItsWorkers() =>
        Bot.HasInMonstersZone(CardId.CalcurionAbacus) || (Bot.HasInMonstersZone(CardId.CalcurionNapier) && Bot.HasInMonstersZone(CardId.CalcurionCipher));

    private bool CalcurionGrandTotalEffect()
    {
        if (Duel.Turn < 1) return false;
        if (Card.Location == CardLocation.MonsterZone)
        {
            if (Bot.HasInHandOrInGraveyard(CardId.CalcurionAbacus) && !Bot.HasInMonstersZone(CardId.CalcurionAbacus))
                return Bring(CardId.CalcurionAbacus);
            if (Bot.HasInHandOrInGraveyard(CardId.CalcurionCipher) && Bot.HasInMonstersZone([CardId.CalcurionAbacus, CardId.CalcurionNapier]))
                return Bring(CardId.CalcurionCipher);
        }
        return MakeOneOfMaterial();
    }

    private bool Bring(int code)
    {
        AI.SelectCard(CardId.CalcurionGrandTotal);
        AI.SelectNextCard(code);
        return true;
    }

    /// <summary>
    /// Pre-loads an Abacus or Napier that is missing in hand and graveyard as the material to detach, since it may be attached to this card. False if
    /// none is missing.
    /// </summary>
    private bool MakeOneOfMaterial()
    {
        if (!Card.HasXyzMaterial(2)) return false;
        var missing = new[] { CardId.CalcurionAbacus, CardId.CalcurionNapier }.Where(code => !Bot.HasInHandOrInGraveyard(code)).ToList();
        if (missing.Count == 0) return false;
        AI.SelectCard(missing[0]);
        AI.SelectThirdCard(missing[0]);
        return true;
    }

    private bool CalcurionProofSpSummon()
    {
        if (Duel.Turn < 1) return false;
        if (Bot.HasInMonstersZone(CardId.CalcurionCipher) && Bot.HasInMonstersZone([CardId.CalcurionNapier, CardId.CalcurionAbacus]))
        {
            AI.SelectPosition(CardPosition.Attack);
            AI.SelectPlace(Zones.ExtraMonsterZones);
        }
        return true;
    }

    private bool CalcurionCipherEffect() => Bot.HasInMonstersZone([CardId.CalcurionAbacus, CardId.CalcurionNapier]) || Card.Location == CardLocation.Grave;

    private bool CalcurionAbacusEffect()
    {
        int[] tradeable =
        [
            CardId.CalcurionRemainder, CardId.CalcurionToken, CardId.CalcurionNapier, CardId.CalcurionFactor,
            CardId.CalcurionGrandTotal, CardId.CalcurionDivisor,
        ];
        if (!Bot.HasInMonstersZone(tradeable)) return Card.Location == CardLocation.Grave;
        AI.SelectCard(CardId.CalcurionToken);
        AI.SelectNextCard(CardId.CalcurionCipher);
        return true;
    }
}
