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
    private bool CanSendDigger => (!spadeMilled && IsInDeck(AngelWithASpade)) || (!barrowMilled && IsInDeck(AngelWithABarrow));

    private List<ClientCard> EnemyTargets => GetZoneCards(CardLocation.Onfield, Enemy).FindAll(card => !card.IsShouldNotBeTarget());

    private bool HasFused(int fuser) => fuser switch
    {
        Wellspring => fusedWithWellspring,
        SuddenShower => fusedWithSuddenShower,
        _ => fusedWithTrickle,
    };

    /// <summary>True if milling can still start a fusion this turn.</summary>
    private bool CanMillForFusion() => HasFreshFuser(CardLocation.Deck);

    private bool AllActivated() => !CanMillForFusion();

    /// <summary>True if a fuser that has not fused this turn is in the deck, or in the hand.</summary>
    private bool HasFreshFuser(CardLocation loc) => Fusers.Any(code => !HasFused(code) && (loc == CardLocation.Deck ? IsInDeck(code) : Bot.HasInHand(code)));

    /// <summary>True while the Turnstile allows each player only one special summon a turn.</summary>
    private bool IsTurnstileWorking => Duel.Fields.Any(side => side.HasInMonstersZone(Turnstile, notDisabled: true, faceUp: true));

    private void NoteSpecialSummon() => specialSummoned |= IsTurnstileWorking;

    private bool CanSpecialSummon() => !(specialSummoned && IsTurnstileWorking);

    private bool RecordSpecialSummon()
    {
        NoteSpecialSummon();
        return true;
    }

    private bool RecordNormalSummon() => summoned = true;

    /// <summary>Lists the codes to search for, the most wanted first.</summary>
    private int[] GetCodesToSearch()
    {
        var wantsWellspring = !usedWellspring && Lacks(Wellspring);
        var wantsShower = !showerMilled && Lacks(SuddenShower);
        return
        [
            .. If(wantsShower && (IsEnemyTurn || (Duel.Phase == DuelPhase.End && !AllActivated())), SuddenShower),
            .. If(wantsWellspring && Bot.Hand.Exists(card => card.IsMonster()), Wellspring),
            .. If(!trickleMilled && Lacks(Trickle) && (!summoned || !mereExchanged), Trickle),
            .. If(!mournerMilled && Lacks(ChiefMourner), ChiefMourner),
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

    private static bool IsWeepwater(ClientCard card) => card.HasSetcode(SetcodeWeepwater);

    private static bool IsWeepwaterMonster(ClientCard card) => card.IsMonster() && IsWeepwater(card);

    private static bool IsLightFairy(ClientCard card) => card.HasAttribute(CardAttribute.Light) && card.HasRace(CardRace.Fairy);
}
