using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.DirgewrightExecutor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class DirgewrightExecutor
{
    private static readonly int[] ChapelUsers =
        [DirgewrightDrummerBoy, DirgewrightHarper, DirgewrightSleepwalker, DirgewrightChiefMourner, CardId.Card76145142, DirgewrightGreatOrgan];

    /// <summary>Searches for the Footlights with Ask the Way to the Fair.</summary>
    private bool AskTheWayToTheFairEffect() => ChooseIds(JapelingFootlights);

    /// <summary>Searches for the Knight with Knocking at Every Door.</summary>
    private bool KnockingAtEveryDoorEffect() => ChooseIds(KnightWhoDigsAhead);

    /// <summary>Activates What the Peat Keeps; sends a monster with a graveyard effect.</summary>
    private bool WhatThePeatKeepsEffect() => ChooseIds(BogDragonThatTakesHalf, RocketInAMilkChurn, DirgewrightHarper, DirgewrightDrummerBoy);

    /// <summary>Activates the Decoy if the bot has no monsters.</summary>
    private bool AerolanceDecoyEffectFirst() => Bot.GetMonsterCount() == 0;

    /// <summary>Activates the Decoy if the hand has no better starter.</summary>
    private bool AerolanceDecoyEffect() => !Bot.HasInHand([KnightWhoDigsAhead, JapelingBarker]);

    /// <summary>Activates Scramble; searches for protection if the hand has a starter, else for the Decoy.</summary>
    private bool AerolanceScrambleEffect()
    {
        var hasStarter = Bot.HasInHand([KnightWhoDigsAhead, JapelingBarker]) || (Bot.HasInHandOrInGraveyard(BogDragonThatTakesHalf) && HasSmallCardInHand);
        AI.SelectYesNo(true);
        return ChooseIds(hasStarter ? AerolanceAboveTheWeather : AerolanceDecoy);
    }

    /// <summary>Activates the Footlights, unless they would replace a field spell that is still needed. Searches for the missing Japeling monster.</summary>
    private bool JapelingFootlightsEffect()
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

    /// <summary>Activates the Chapel if there are Dirgewright monsters to use it. Takes it back from the graveyard if there is a card to spare.</summary>
    private bool DirgewrightChapelOfRestEffect() => Card.Location == CardLocation.Grave
        ? !IsNegated && Bot.HasInHand(HandCosts) && ChooseIds(HandCosts)
        : Bot.HasInMonstersZoneOrInGraveyard(ChapelUsers);

    /// <summary>Activates Above the Weather when the opponent responds to the monster in the extra monster zone.</summary>
    private bool AerolanceAboveTheWeatherEffect() => Duel.LastChainPlayer == 1
        && Choose(Bot.GetMonstersInExtraZone().Find(card => Duel.CurrentChain.Contains(card) || card.IsCode(BadDreamOfTheWell)));

    /// <summary>Activates the Coat if the bot has fewer than two monsters.</summary>
    private bool CoatThatStoodUpEffectFirst() => Bot.GetMonsterCount() < 2;

    /// <summary>Activates the Coat when it is targeted, or when it completes a link or synchro summon.</summary>
    private bool CoatThatStoodUpEffect() =>
        DefaultOnBecomeTarget() || HareWaits || (Bot.HasInMonstersZone(RocketInAMilkChurn) && Bot.HasInMonstersZone(PallbearerInShoes));

    /// <summary>Activates the Hush if there is a monster to negate. In the graveyard it summons a Pallbearer, preferably the Pace Setter.</summary>
    private bool PallbearersHushEffect()
    {
        if (Card.Location == CardLocation.SpellZone) return !Util.HasChainedTrap(0) && DefaultDisableMonster();
        return (Bot.HasInGraveyard(PallbearerWhoSetsThePace) || Bot.GetMonsterCount() <= 1) && !IsNegated && ChooseIds(PallbearerWhoSetsThePace);
    }

    /// <summary>Negates the opponent's effect with the Last Chord. In the graveyard it fetches a monster in the end phase.</summary>
    private bool DirgewrightLastChordEffect()
    {
        if (Card.Location == CardLocation.SpellZone) return Duel.LastChainPlayer == 1;
        if (Duel.Phase != DuelPhase.End) return false;
        return Choose(Banished(DirgewrightDrummerBoy) ?? Banished(DirgewrightHarper))
            || (!Bot.HasInHand(DirgewrightHarper) && Bot.GetRemainingCount(DirgewrightHarper, 2) >= 2 && ChooseIds(DirgewrightHarper));

        ClientCard? Banished(int code) => Bot.Banished.GetFirstMatchingFaceupCard(card => card.IsCode(code));
    }
}
