using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class CroakmireExecutor
{
    private static readonly int[] CalledOnOwnTurn =
    [
        CardId.BogleapWithASuitcase, CardId.BogleapAlderman, CardId.BogleapMessenger, CardId.BogleapThirdTimeLucky, CardId.BogleapMotherOfForty,
        CardId.BogleapTheOtherTwin,
    ];

    private static readonly int[] CalledOnEnemyTurn =
    [
        CardId.BogleapMotherOfForty, CardId.BogleapWithASuitcase, CardId.BogleapThirdTimeLucky, CardId.BogleapTheOtherTwin, CardId.BogleapAlderman,
        CardId.BogleapMessenger,
    ];

    private static readonly int[] Expendable =
        [CardId.BogleapWithASuitcase, CardId.BogleapThirdTimeLucky, CardId.BogleapTheOtherTwin, CardId.BogleapAlderman, CardId.BogleapMessenger];

    /// <summary>The monsters to strengthen with the Toastmaster, in order, if their attack is at most this.</summary>
    private static readonly (int Code, int MaxAttack)[] ToastOrder =
        [(CardId.CroakmireLordMayor, 2200), (CardId.CroakmireBeadlePuffedUp, 2000), (CardId.CroakmireChoirmaster, 1500)];

    private void SelectMaterialToDetach() => SelectToSend(WantedInGrave(twinsInHand: 1).Where(Card.Overlays.Contains), SendOrder);

    private bool HasReady(int code) => Bot.HasInMonstersZone(code, notDisabled: true, hasXyzMaterial: true);

    /// <summary>Activates every effect of the Lord Mayor, except in a chain or the standby phase while he is negated.</summary>
    private bool CroakmireLordMayorEffect()
    {
        if (Duel.CurrentChain.Count > 0)
        {
            if (IsNegated) return false;
            Choose(NegationCost());
            return true;
        }
        if (Card.Location != CardLocation.Grave) return Duel.Phase != DuelPhase.Standby || CallFrog();
        if (Bot.HasInExtra(CardId.CroakmireLordMayor)) AI.SelectCard(HandPool);
        else AI.SelectCard(CardId.CroakmireLordMayor);
        return true;
    }

    private bool CallFrog()
    {
        if (IsNegated) return false;
        SelectMaterialToDetach();
        AI.SelectNextCard(IsOwnTurn ? CalledOnOwnTurn : CalledOnEnemyTurn);
        return IsOwnTurn || SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>The frog that is easiest to spare as the cost of a negation, from the field before the hand.</summary>
    private ClientCard? NegationCost()
    {
        var (field, hand) = (Bot.GetMonsters(), Bot.Hand.GetMonsters());
        var wantsMotherInGrave = Bot.HasInGraveyard(CardId.BogleapThirdTimeLucky)
            && !Bot.HasInGraveyard([CardId.BogleapMotherOfForty, CardId.BogleapWithASuitcase]);
        return field.Find(card => card.IsCode(Expendable))
            ?? CardQueries.FirstOffered(field, (CardId.BogleapMotherOfForty, () => !Bot.HasInSpellZone(CardId.DuckweedWallToWall, notDisabled: true)))
            ?? CardQueries.FirstOffered(hand,
                (CardId.BogleapTheOtherTwin, () => CountInHand(CardId.BogleapTheOtherTwin) >= 2),
                (CardId.BogleapMotherOfForty, () => wantsMotherInGrave))
            ?? hand.Find(card => card.IsCode(CardId.BogleapThirdTimeLucky, CardId.BogleapMotherOfForty))
            ?? hand.FirstOrDefault();
    }

    /// <summary>Summons the Toastmaster beside a Lord Mayor who cannot win alone, or who is the last one.</summary>
    private bool CroakmireToastmasterSpSummon()
    {
        if (!Bot.HasInMonstersZone(CardId.CroakmireLordMayor)) return false;
        var needsHelp = Util.IsOneEnemyBetter(true) && !HasReady(CardId.CroakmireToastmaster) && !HasReady(CardId.CroakmireBeadlePuffedUp);
        return (needsHelp || !Bot.HasInExtra(CardId.CroakmireLordMayor)) && SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Activates the Toastmaster if an Xyz monster has no bonus yet.</summary>
    private bool CroakmireToastmasterEffect()
    {
        var target = ToastOrder.SelectMany(row => Bot.GetMonsters().Where(card => card.IsCode(row.Code) && card.Attack <= row.MaxAttack)).FirstOrDefault();
        if (target == null) return false;
        SelectMaterialToDetach();
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Summons the Beadle against an attacker that the Lord Mayor could not beat, if there are not enough frogs for two Xyz monsters.</summary>
    private bool CroakmireBeadlePuffedUpSpSummon() =>
        Util.IsOneEnemyBetter(true) && Bot.GetMonsters().Count(card => card.Level == 2) <= 3 && Util.GetBestAttack(Enemy) > 2200
        && !HasReady(CardId.CroakmireBeadlePuffedUp);

    /// <summary>Summons the Choirmaster if the bot's attack wins the duel with 2000 to spare.</summary>
    private bool CroakmireChoirmasterSpSummon()
    {
        var attack = CardQueries.TotalAttack(Bot.GetMonsters().Where(card => !card.IsDefense()));
        var resistance = Enemy.GetMonsters().Sum(card => card.GetDefensePower());
        return Duel.Turn != 1 && attack - resistance - 2000 > Enemy.LifePoints && !Util.IsOneEnemyBetter(true);
    }

    /// <summary>Summons the Crier in defense position.</summary>
    private bool CrierWithACrackedBellSpSummon() => SummonIn(CardPosition.FaceUpDefence);
}
