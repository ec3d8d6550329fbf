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

    /// <summary>Who gets a toast, while its attack is no higher than printed.</summary>
    private static readonly (int Code, int MaxAttack)[] ToastOrder =
        [(CardId.CroakmireLordMayor, 2200), (CardId.CroakmireBeadlePuffedUp, 2000), (CardId.CroakmireChoirmaster, 1500)];

    private void SelectXYZDetach(List<int> Overlays) => SelectToSend(WantedInGrave(twinsInHand: 1).Where(Overlays.Contains), SendOrder);

    private bool HasReady(int code) => Bot.HasInMonstersZone(code, notDisabled: true, hasXyzMaterial: true);

    /// <summary>The mayor uses every effect, except while negated in a chain or in the standby phase.</summary>
    private bool Card90809975Effect()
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
        SelectXYZDetach(Card.Overlays);
        AI.SelectNextCard(IsOwnTurn ? CalledOnOwnTurn : CalledOnEnemyTurn);
        return IsOwnTurn || SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>The frog that is easiest to spare, from the field before the hand.</summary>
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

    /// <summary>Joins a mayor who is outmatched without help, or who is the last one.</summary>
    private bool Card84224627Summon()
    {
        if (!Bot.HasInMonstersZone(CardId.CroakmireLordMayor)) return false;
        var needsHelp = Util.IsOneEnemyBetter(true) && !HasReady(CardId.CroakmireToastmaster) && !HasReady(CardId.CroakmireBeadlePuffedUp);
        return (needsHelp || !Bot.HasInExtra(CardId.CroakmireLordMayor)) && SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Waits for an xyz monster that has no bonus yet.</summary>
    private bool Card84224627Effect()
    {
        var target = ToastOrder.SelectMany(row => Bot.GetMonsters().Where(card => card.IsCode(row.Code) && card.Attack <= row.MaxAttack)).FirstOrDefault();
        if (target == null) return false;
        SelectXYZDetach(Card.Overlays);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Waits for an attacker that a mayor could not beat, while the frogs are too few for two xyz monsters.</summary>
    private bool Card36776089Summon() =>
        Util.IsOneEnemyBetter(true) && Bot.GetMonsters().Count(card => card.Level == 2) <= 3 && Util.GetBestAttack(Enemy) > 2200
        && !HasReady(CardId.CroakmireBeadlePuffedUp);

    /// <summary>Waits for a board that wins with 2000 to spare.</summary>
    private bool Card2766877Summon()
    {
        var attack = CardQueries.TotalAttack(Bot.GetMonsters().Where(card => !card.IsDefense()));
        var resistance = Enemy.GetMonsters().Sum(card => card.GetDefensePower());
        return Duel.Turn != 1 && attack - resistance - 2000 > Enemy.LifePoints && !Util.IsOneEnemyBetter(true);
    }

    /// <summary>Always, in defense.</summary>
    private bool Card79606837Summon() => SummonIn(CardPosition.FaceUpDefence);
}
