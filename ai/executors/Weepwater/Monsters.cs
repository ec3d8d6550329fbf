using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The effects of the Weepwater monsters.
public sealed partial class WeepwaterExecutor
{
    /// <summary>Fuses from the graveyard. Summons itself if milling can start a fusion, or as material for the Eel.</summary>
    private bool Card572850Effect()
    {
        if (Card.Location == CardLocation.Grave) return FusionEffect(Wellspring);
        if (AllActivated() && !(FaceupMonsters.Exists(card => card.Level == 4) && Bot.HasInExtra(EelThatGuardsTheDrowned))) return false;
        activate_Card572850_1 = true;
        return RecordSpecialSummon();
    }

    /// <summary>Fuses from the graveyard, or mills the deck if that can start a fusion.</summary>
    private bool Card37961969Effect() => Card.Location == CardLocation.Hand ? MillForFusion(ref activate_Card37961969_1) : FusionEffect(SuddenShower);

    /// <summary>Fuses from the graveyard, or mills the deck if that can start a fusion.</summary>
    private bool Card74078255Effect() => Card.Location == CardLocation.MonsterZone ? MillForFusion(ref activate_Card74078255_1) : FusionEffect(Trickle);

    private bool MillForFusion(ref bool used) => !AllActivated() && (used = true);

    /// <summary>Revives the Chief Mourner if the hand has a card that it need not keep.</summary>
    private bool Card73956664Effect()
    {
        if (Card.Location != CardLocation.Grave) return MillForFusion(ref activate_Card73956664_1);
        int[] needed = [.. If(!activate_Card572850_1, Wellspring), .. If(!summoned && !activate_Card74078255_1, Trickle)];
        if (!Bot.Hand.Exists(card => IsWeepwater(card) && !needed.Contains(card.Id))) return false;
        activate_Card73956664_2 = true;
        return RecordSpecialSummon();
    }

    /// <summary>Activates the Mere before anything else if it can send the bot's Turnstile to the graveyard.</summary>
    private bool Card92731385Effect_2() => HasActive(Turnstile) && Card92731385Effect();

    /// <summary>Always takes a card from the deck. Exchanges monsters if a fusion or a revival can come of it.</summary>
    private bool Card92731385Effect()
    {
        var isExchange = ActivateDescription == AIUtil.GetStringId(BrimmingMere, 1);
        if (!isExchange && Card.Location == CardLocation.Grave) return MillForFusion(ref activate_Card92731385_3);
        if (Card.IsDisabled()) return false;
        if (!isExchange) return activate_Card92731385_1 = true;

        int[] fusions = [WidowerOfTheWeir, InFullSpate, BrimmingMere];
        if (AllActivated() && !Bot.HasInGraveyard(fusions)) return false;
        if (ToSendByMere() is [var code, ..]) AI.SelectCard(code);
        else AI.SelectCard(WeakestFirst(Bot.GetMonsters()));
        if (!activate_Card92731385_1 && Bot.HasInGraveyard(BrimmingMere)) AI.SelectNextCard(Bot.Graveyard.FindAll(IsMere));
        if (MillersToSummon() is { } millers) AI.SelectNextCard(millers);
        else AI.SelectNextCard(fusions);
        activate_Card92731385_2 = true;
        return RecordSpecialSummon();
    }

    private int[] ToSendByMere()
    {
        int[] gainFromGrave =
        [
            .. If(HasActive(Turnstile), Turnstile),
            .. If(!activate_Card92731385_3 && !AllActivated(), BrimmingMere),
            .. If(HasMaterialFor(Flag.All), [.. Unfused(Wellspring, Trickle, SuddenShower)]),
            .. If(!activate_Card73956664_1 && !AllActivated(), ChiefMourner),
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
        int[] codes = [.. If(!activate_Card74078255_1, Trickle), .. If(!activate_Card73956664_1, ChiefMourner)];
        return codes.SelectMany(code => new[] { CardsIdToClientCards([code], Bot.Graveyard), CardsIdToClientCards([code], Bot.Hand) })
            .FirstOrDefault(copies => copies.Count > 0);
    }

    /// <summary>Always revives itself, and negates unless it is negated itself.</summary>
    private bool Card84330567Effect()
    {
        if (Card.Location != CardLocation.Grave) return !Card.IsDisabled();
        activate_Card84330567_2 = true;
        return RecordSpecialSummon();
    }

    /// <summary>Always revives itself, and removes a card if there is a target.</summary>
    private bool Card28226490Effect()
    {
        if (Card.Location != CardLocation.MonsterZone) return activate_Card28226490_2 = true;
        activate_Card28226490_1 = true;
        return DestoryEnemyCard();
    }
}
