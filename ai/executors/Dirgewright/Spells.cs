using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.DirgewrightExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class DirgewrightExecutor
{
    private static readonly int[] ChapelUsers =
        [DirgewrightDrummerBoy, DirgewrightHarper, DirgewrightSleepwalker, DirgewrightChiefMourner, CardId.Card76145142, DirgewrightGreatOrgan];

    /// <summary>Always: for the Footlights.</summary>
    private bool Card73628505Effect() => ChooseIds(JapelingFootlights);

    /// <summary>Always: for the Knight.</summary>
    private bool Card32807846Effect() => ChooseIds(KnightWhoDigsAhead);

    /// <summary>Always: for a monster that works from the graveyard.</summary>
    private bool Card81439173Effect() => ChooseIds(BogDragonThatTakesHalf, RocketInAMilkChurn, DirgewrightHarper, DirgewrightDrummerBoy);

    /// <summary>The field is empty.</summary>
    private bool Card52340444EffectFirst() => Bot.GetMonsterCount() == 0;

    /// <summary>The hand has no better starter.</summary>
    private bool Card52340444Effect() => !Bot.HasInHand([KnightWhoDigsAhead, JapelingBarker]);

    /// <summary>Always: for protection if the hand has a starter, else for the token.</summary>
    private bool Card63166095Effect()
    {
        var hasStarter = Bot.HasInHand([KnightWhoDigsAhead, JapelingBarker]) || (Bot.HasInHandOrInGraveyard(BogDragonThatTakesHalf) && HasSmallCardInHand);
        AI.SelectYesNo(true);
        return ChooseIds(hasStarter ? AerolanceAboveTheWeather : AerolanceDecoy);
    }

    /// <summary>It replaces no field spell that is still needed, and fetches the missing Japeling.</summary>
    private bool Card35371948Effect()
    {
        if (Card.Location != CardLocation.Hand && !Card.IsFacedown())
        {
            AI.SelectCard(Enemy.SpellZone.GetFirstMatchingCard(card => card.IsFacedown()));
            return true;
        }
        var field = Bot.GetFieldSpellCard();
        if (field?.IsCode(DirgewrightChapelOfRest) == true && Bot.GetMonsterCount() > 1) return false;
        var hasBoth = Bot.HasInHandOrInMonstersZoneOrInGraveyard(JapelingBarker) && Bot.HasInHandOrInMonstersZoneOrInGraveyard(JapelingUnderstudy);
        if (field?.IsCode(JapelingFootlights) == true && hasBoth) return false;
        AI.SelectYesNo(true);
        return ChooseIds(Bot.HasInHandOrHasInMonstersZone(JapelingBarker) ? JapelingUnderstudy : JapelingBarker);
    }

    /// <summary>There are Dirgewrights to use it; from the graveyard it needs a card to spare.</summary>
    private bool Card90351981Effect() => Card.Location == CardLocation.Grave
        ? !IsNegated && Bot.HasInHand(HandCosts) && ChooseIds(HandCosts)
        : Bot.HasInMonstersZoneOrInGraveyard(ChapelUsers);

    /// <summary>The enemy answers the monster in the extra zone.</summary>
    private bool Card25733157Effect() => Duel.LastChainPlayer == 1
        && Choose(Bot.GetMonstersInExtraZone().Find(card => Duel.CurrentChain.Contains(card) || card.IsCode(BadDreamOfTheWell)));

    /// <summary>The field lacks a second monster.</summary>
    private bool Card98827725SummonFirst() => Bot.GetMonsterCount() < 2;

    /// <summary>It is targeted, or it completes a link or a synchro summon.</summary>
    private bool Card98827725SummonSecond() =>
        DefaultOnBecomeTarget() || HareWaits || (Bot.HasInMonstersZone(RocketInAMilkChurn) && Bot.HasInMonstersZone(PallbearerInShoes));

    /// <summary>On the field it waits for a monster to negate; in the graveyard for the Pace Setter, or a thin field.</summary>
    private bool Card25542642Effect()
    {
        if (Card.Location == CardLocation.SpellZone) return !Util.HasChainedTrap(0) && DefaultDisableMonster();
        return (Bot.HasInGraveyard(PallbearerWhoSetsThePace) || Bot.GetMonsterCount() <= 1) && !IsNegated && ChooseIds(PallbearerWhoSetsThePace);
    }

    /// <summary>On the field it answers the enemy; from the graveyard it fetches a player in the end phase.</summary>
    private bool Card703897Effect()
    {
        if (Card.Location == CardLocation.SpellZone) return Duel.LastChainPlayer == 1;
        if (Duel.Phase != DuelPhase.End) return false;
        return Choose(Banished(DirgewrightDrummerBoy) ?? Banished(DirgewrightHarper))
            || (!Bot.HasInHand(DirgewrightHarper) && Bot.GetRemainingCount(DirgewrightHarper, 2) >= 2 && ChooseIds(DirgewrightHarper));

        ClientCard? Banished(int code) => Bot.Banished.GetFirstMatchingFaceupCard(card => card.IsCode(code));
    }
}
