using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The effects of the Weepwater monsters.
public sealed partial class WeepwaterExecutor
{
    /// <summary>Fuses from the graveyard. Summons itself if milling can start a fusion, or as material for the Eel.</summary>
    private bool WellspringEffect()
    {
        if (Card.Location == CardLocation.Grave) return FusionEffect(Wellspring);
        if (AllActivated() && !(FaceupMonsters.Exists(card => card.Level == 4) && Bot.HasInExtra(EelThatGuardsTheDrowned))) return false;
        usedWellspring = true;
        return RecordSpecialSummon();
    }

    /// <summary>Fuses from the graveyard, or mills the deck if that can start a fusion.</summary>
    private bool SuddenShowerEffect() => Card.Location == CardLocation.Hand ? MillForFusion(ref showerMilled) : FusionEffect(SuddenShower);

    /// <summary>Fuses from the graveyard, or mills the deck if that can start a fusion.</summary>
    private bool TrickleEffect() => Card.Location == CardLocation.MonsterZone ? MillForFusion(ref trickleMilled) : FusionEffect(Trickle);

    private bool MillForFusion(ref bool used) => !AllActivated() && (used = true);

    /// <summary>Revives the Chief Mourner if the hand has a card that it need not keep.</summary>
    private bool ChiefMournerEffect()
    {
        if (Card.Location != CardLocation.Grave) return MillForFusion(ref mournerMilled);
        int[] needed = [.. If(!usedWellspring, Wellspring), .. If(!summoned && !trickleMilled, Trickle)];
        if (!Bot.Hand.Exists(card => IsWeepwater(card) && !needed.Contains(card.Id))) return false;
        mournerRevived = true;
        return RecordSpecialSummon();
    }

    /// <summary>Activates the Mere before anything else if it can send the bot's Turnstile to the graveyard.</summary>
    private bool BrimmingMereEffectUnderTurnstile() => HasActive(Turnstile) && BrimmingMereEffect();

    /// <summary>Always takes a card from the deck. Exchanges monsters if a fusion or a revival can come of it.</summary>
    private bool BrimmingMereEffect()
    {
        var isExchange = ActivateDescription == AIUtil.GetStringId(BrimmingMere, 1);
        if (!isExchange && Card.Location == CardLocation.Grave) return MillForFusion(ref mereMilled);
        if (Card.IsDisabled()) return false;
        if (!isExchange) return mereTookCard = true;

        int[] fusions = [WidowerOfTheWeir, InFullSpate, BrimmingMere];
        if (AllActivated() && !Bot.HasInGraveyard(fusions)) return false;
        if (ToSendByMere() is [var code, ..]) AI.SelectCard(code);
        else AI.SelectCard(WeakestFirst(Bot.GetMonsters()));
        if (!mereTookCard && Bot.HasInGraveyard(BrimmingMere)) AI.SelectNextCard(Bot.Graveyard.FindAll(IsMere));
        if (MillersToSummon() is { } millers) AI.SelectNextCard(millers);
        else AI.SelectNextCard(fusions);
        mereExchanged = true;
        return RecordSpecialSummon();
    }

    private int[] ToSendByMere()
    {
        int[] gainFromGrave =
        [
            .. If(HasActive(Turnstile), Turnstile),
            .. If(!mereMilled && !AllActivated(), BrimmingMere),
            .. If(HasMaterialFor(Flag.All), [.. Unfused(Wellspring, Trickle, SuddenShower)]),
            .. If(!mournerMilled && !AllActivated(), ChiefMourner),
            .. If(Bot.GetGraveyardMonsters().Exists(IsLightFairy) && HasCounterCherubInDeck, CherubFallenOffTheFont),
            .. If(Bot.HasInExtra(InFullSpate) && !Bot.HasInGraveyard(BrimmingMere), BrimmingMere),
            .. If(Bot.HasInExtra(Sundew) && !Bot.Graveyard.Exists(card => card.HasType(CardType.Fusion)), BrimmingMere),
            .. If(Enemy.GetSpellCount() > 0, WickerDragon),
        ];
        return [.. gainFromGrave.Where(code => Bot.HasInMonstersZone(code))];
    }

    /// <summary>Lists copies of a monster whose effect on being summoned is unused: from the graveyard, or else from the hand.</summary>
    private List<ClientCard>? MillersToSummon()
    {
        if (AllActivated()) return null;
        int[] codes = [.. If(!trickleMilled, Trickle), .. If(!mournerMilled, ChiefMourner)];
        return codes.SelectMany(code => new[] { CardsIdToClientCards([code], Bot.Graveyard), CardsIdToClientCards([code], Bot.Hand) })
            .FirstOrDefault(copies => copies.Count > 0);
    }

    /// <summary>Always revives itself, and negates unless it is negated itself.</summary>
    private bool InFullSpateEffect()
    {
        if (Card.Location != CardLocation.Grave) return !Card.IsDisabled();
        spateRevived = true;
        return RecordSpecialSummon();
    }

    /// <summary>Always revives itself, and removes a card if there is a target.</summary>
    private bool WidowerOfTheWeirEffect()
    {
        if (Card.Location != CardLocation.MonsterZone) return widowerRevived = true;
        widowerRemoved = true;
        return ChooseCardToRemove();
    }
}
