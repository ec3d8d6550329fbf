using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Questions about the duel that many conditions ask.
public sealed partial class WeepwaterExecutor
{
    private bool HoldsCounterCherub => Bot.HasInHand([CherubWhoSaysHush, CherubWhoShutsTheHymnal]);
    private bool HasCounterCherubInDeck => IsInDeck(CherubWhoSaysHush) || IsInDeck(CherubWhoShutsTheHymnal);
    private bool HasFusionLeft => Bot.ExtraDeck.Exists(card => card.HasType(CardType.Fusion) && !card.IsCode(AuntWhoSlamsTheDoor));
    private bool HasLargeLinkLeft => Bot.ExtraDeck.Exists(card => card.LinkCount > 2);
    private bool IsFuserInChain => Duel.CurrentChain.Exists(card => card.Controller == 0 && Fusers.Contains(card.Id));
    private bool IsLastLinkOwn => Util.GetLastChainCard() is { Controller: 0 };

    /// <summary>True if an angel that mills both decks is in the deck and its effect is unused.</summary>
    private bool CanSendDigger => (!activateAngelWithASpade2 && IsInDeck(AngelWithASpade)) || (!activateAngelWithABarrow2 && IsInDeck(AngelWithABarrow));

    private List<ClientCard> EnemyTargets => GetZoneCards(CardLocation.Onfield, Enemy).FindAll(card => !card.IsShouldNotBeTarget());

    private bool HasFused(int fuser) => fuser switch
    {
        Wellspring => activateWellspring2,
        SuddenShower => activateSuddenShower2,
        _ => activateTrickle2,
    };

    /// <summary>True if milling can still start a fusion this turn.</summary>
    private bool FusionDeckCheck() => HasinZoneKeyCard(CardLocation.Deck);

    private bool AllActivated() => !FusionDeckCheck();

    /// <summary>True if a fuser that has not fused this turn is in the deck, or in the hand.</summary>
    private bool HasinZoneKeyCard(CardLocation loc) => Fusers.Any(code => !HasFused(code) && (loc == CardLocation.Deck ? IsInDeck(code) : Bot.HasInHand(code)));

    /// <summary>True while the Turnstile allows each player only one special summon a turn.</summary>
    private bool IsTurnstileWorking => Duel.Fields.Any(side => side.HasInMonstersZone(Turnstile, notDisabled: true, faceUp: true));

    private void SetSpSummon() => spsummoned |= IsTurnstileWorking;

    private bool IsCanSpSummon() => !(spsummoned && IsTurnstileWorking);

    private bool RecordSpecialSummon()
    {
        SetSpSummon();
        return true;
    }

    private bool RecordNormalSummon() => summoned = true;

    /// <summary>Lists the codes to search for, the most wanted first.</summary>
    private int[] GetCardsIdSendToHand()
    {
        var wantsWellspring = !activateWellspring1 && Lacks(Wellspring);
        var wantsShower = !activateSuddenShower1 && Lacks(SuddenShower);
        return
        [
            .. If(wantsShower && (IsEnemyTurn || (Duel.Phase == DuelPhase.End && !AllActivated())), SuddenShower),
            .. If(wantsWellspring && Bot.Hand.Exists(card => card.IsMonster()), Wellspring),
            .. If(!activateTrickle1 && Lacks(Trickle) && (!summoned || !activateBrimmingMere2), Trickle),
            .. If(!activateChiefMourner1 && Lacks(ChiefMourner), ChiefMourner),
            .. If(wantsWellspring, Wellspring),
            .. If(wantsShower, SuddenShower),
            Wellspring, Trickle, SuddenShower, ChiefMourner,
        ];

        bool Lacks(int code) => !Bot.HasInHand(code) && IsInDeck(code);
    }

    private static List<ClientCard> GetZoneCards(CardLocation loc, ClientField player) =>
    [
        .. loc.HasFlag(CardLocation.Hand) ? player.Hand : [],
        .. loc.HasFlag(CardLocation.MonsterZone) ? player.GetMonsters() : [],
        .. loc.HasFlag(CardLocation.SpellZone) ? player.GetSpells() : [],
        .. loc.HasFlag(CardLocation.Grave) ? player.Graveyard : [],
    ];

    private static bool HasInList(IEnumerable<ClientCard> cards, int id) => cards.Any(card => card.Id == id);

    private static bool IsFaceupMonster(ClientCard card) => card.Location == CardLocation.MonsterZone && card.IsFaceup();

    private static bool IsWeepwater(ClientCard card) => card.HasSetcode(SETCODE);

    private static bool IsWeepwaterMonster(ClientCard card) => card.IsMonster() && IsWeepwater(card);

    private static bool IsLightFairy(ClientCard card) => card.HasAttribute(CardAttribute.Light) && card.HasRace(CardRace.Fairy);
}
