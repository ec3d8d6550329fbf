using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// The spells, none of which is a Spindrel card.
public sealed partial class SpindrelExecutor
{
    private static readonly int[] FieldSpellsLeftSet = [71650854, 78082039];

    /// <summary>Gains life points if the bot would be behind after paying, and inflicts damage otherwise.</summary>
    private bool CrossroadsBonfireEffect() => WouldResolve() && Bot.LifePoints > 1000 && IsEffect(Enemy.LifePoints >= Bot.LifePoints - 1000 ? 0 : 1);

    /// <summary>Activates against a floodgate or at least two cards.</summary>
    private bool HighWindOnWashingDayEffect() => WouldResolve() && (Util.GetProblematicEnemySpell() != null || Enemy.GetSpellCount() >= 2) && Place();

    /// <summary>Draws two cards if the Cinderling or a Wheel is in the extra deck or the graveyard.</summary>
    private bool CurtainsDrawnEarlyEffect()
    {
        int[] links = [CardId.CinderlingOnTheCandleEnd, CardId.SpindrelGreatWheel];
        if (!WouldResolve() || !(Bot.HasInGraveyard(links) || Bot.HasInExtra(links))) return false;
        AI.SelectOption(1);
        return Place();
    }

    /// <summary>Flips a set field spell.</summary>
    private bool FieldSpellEffect() =>
        Card.Location == CardLocation.SpellZone && Card.IsFacedown() && Card.HasType(CardType.Field) && !Card.IsCode(FieldSpellsLeftSet);

    /// <summary>Activates if the bot has a spellcaster that will stay on the field.</summary>
    private bool HamletOffTheMapEffect()
    {
        if (!WouldResolve() || (Bot.GetFieldSpellCard() is { } field && field.IsCode(CardId.HamletOffTheMap) && IsWorking(field))) return false;
        return (CanChangelingBeSummoned() && Bot.HasInHand(CardId.SpindrelChangeling))
            || FaceupMonsters.Exists(card => card.HasRace(CardRace.SpellCaster) && !card.IsCode(CardId.SpindrelMoneySpider));
    }

    /// <summary>Summons a Money Spider to get started, or so that its search finds a Weaver to summon.</summary>
    private bool RuntOfTheLitterEffect()
    {
        if (!WouldResolve()) return false;
        if (Bot.HasInHandOrInMonstersZoneOrInGraveyard([CardId.SpindrelMoneySpider, CardId.SpindrelChangeling]))
        {
            if (!SpiderWouldFindWeaver) return false;
        }
        else if (Util.IsTurn1OrMain2()) AI.SelectPosition(CardPosition.FaceUpDefence);
        return ChooseIds(CardId.SpoilsportOnTheStile, CardId.MothAtTheWindow, CardId.SpindrelDoorcurtain, CardId.WillOTheDitch);
    }

    private bool SpiderWouldFindWeaver => !summoned && !spiderSearched && !Bot.HasInHand(CardId.SpindrelWeaver);

    /// <summary>Draws if the deck can spare the cards.</summary>
    private bool WellOfForgettingEffect() => DefaultCard35261759() && WouldResolve() && Place();
}
