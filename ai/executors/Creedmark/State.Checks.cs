using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Questions about the bot's own cards and chances.
public sealed partial class CreedmarkExecutor
{
    private const CardType ExtraTypes = CardType.Fusion | CardType.Synchro | CardType.Xyz | CardType.Link;

    private static readonly int[] NeverNegated = [58699500, 20343502];
    private static readonly int[] BanishLocks = [94853057, 61528025, _CardId.WindThatKeepsTheDead, 81674782];

    private static bool IsCreedmark(ClientCard card) => card.HasSetcode(SetcodeCreedmark);

    private static bool IsHighSpellcaster(ClientCard card) => card.IsFaceup() && card.Level >= 7 && card.HasRace(CardRace.SpellCaster);

    private static List<ClientCard> ShuffleCardList(IEnumerable<ClientCard> cards) => Shuffles.BySwaps([.. cards]);

    private static List<ClientCard> FacedownMonsters(ClientField side) => side.GetMonsters().FindAll(card => card.IsFacedown());

    private static int BattlePower(ClientField side) => side.BattlingMonster?.GetDefensePower() ?? 0;

    private bool HasFaceupCreedmark => FaceupMonsters.Exists(IsCreedmark);

    private bool HasExtraInGrave => Bot.Graveyard.Exists(card => card.HasType(ExtraTypes));

    private bool IsVergerBonusReady => !WasUsed(VergerBonusUsed) && HasActive(CreedmarkVerger);

    /// <summary>True if the Verger is in the hand and the Creedmark monster that he needs for his negation is missing.</summary>
    private bool VergerNeedsCompany => Bot.HasInHand(CreedmarkVerger) && !HasFaceupCreedmark;

    private bool IsNoviceAvailable => !WasUsed(CreedmarkNovice) && IsInDeck(CreedmarkNovice) && !CheckCard24224830(CreedmarkNovice);

    private bool IsParsonWorthSearching => IsInDeck(CreedmarkParson) && !WasUsed(CreedmarkParson) && HasExtraInGrave;

    /// <summary>True if the current spell or trap is being played, not used from the field or the graveyard.</summary>
    private bool IsBeingPlayed => Card.Location == CardLocation.Hand || (Card.Location == CardLocation.SpellZone && Card.IsFacedown());

    private bool WouldSpellBeNegated() => Negation.HitsSpellOrTrap(Duel, Card, negatedColumns);

    /// <summary>True if the current card's effect would be negated.</summary>
    private bool WouldBeNegated()
    {
        if (((Card.IsSpell() || Card.IsTrap()) && WouldSpellBeNegated()) || DefaultCheckWhetherCardIsNegated(Card)) return true;
        if (!Card.IsMonster() || Card.Location != CardLocation.MonsterZone) return false;
        if (Card.IsDefense() && Duel.Fields.Any(side => side.MonsterZone.Any(Negation.IsSleepingBadger))) return true;
        return Enemy.HasInSpellZone(BadLightForReading, notDisabled: true, faceUp: true);
    }

    private bool WouldBeBanished() =>
        sextonOnStrikeCount > 0
        || Duel.Fields.Any(side => side.HasInMonstersZone(BanishLocks, notDisabled: true) || side.HasInSpellZone(BanishLocks, notDisabled: true));

    private bool IsAhead() =>
        GetProblematicEnemyMonster() == null
        && (FaceupMonsters.TrueForAll(card => card.IsCode(CuckooInTheVestry)) || (IsOwnTurn && Duel.Turn == 1));

    /// <summary>True if the opponent draws for each special summon and the bot already has a defense for the next turn.</summary>
    private bool ShouldStopSummoning() =>
        IsAhead() && enemyUsedMothAtTheWindow && Util.IsTurn1OrMain2()
        && (Bot.HasInHandOrInSpellZone(CreedmarkPenance) || Bot.GetMonsters().Exists(IsHighSpellcaster)
            || (Bot.HasInHand(CreedmarkVerger) && HasFaceupCreedmark));

    private bool ShouldNegateLastLink()
    {
        if (Util.GetLastChainCard() is not { Controller: 1 } last || NeverNegated.Contains(last.Id)) return false;
        if (IsLeavingAeonward(last)) return false;
        return !last.IsCode(WaspInTheJam) || IsWaiting(CreedmarkNovice) || IsWaiting(AlmsFromTheCrypt) || WasSent(KorvathInAshes);

        bool IsWaiting(int searcher) => Bot.HasInHandOrInSpellZone(searcher) && !WasUsed(searcher);
    }

    private bool HasExtraOnField(ClientCard? exceptCard = null) =>
        Duel.Fields.Any(side => side.GetMonsters().Exists(card => card != exceptCard && card.HasType(ExtraTypes)));

    private List<ClientCard> GraveyardRitualMaterial() => Bot.Graveyard.FindAll(card => card.HasType(CardType.Fusion | CardType.Synchro));

    /// <summary>The cards in the deck that would each complete a ritual summon.</summary>
    private List<int> GetMissingRitualCards()
    {
        var hasSaint = Bot.HasInHand(CreedmarkSaint);
        var hasAbbess = Bot.HasInExtra(CreedmarkAbbess);
        var hasLevels = GraveyardRitualMaterial().Sum(card => card.Level) >= RitualLevel;
        var hasUnveiling = Bot.HasInHandOrInSpellZone(CreedmarkUnveiling);
        (int Id, bool IsNeeded)[] pieces =
        [
            (CreedmarkSaint, !hasSaint && ((hasUnveiling && hasAbbess) || (Bot.HasInHandOrInGraveyard(CreedmarkRollOfTheDeparted) && hasLevels))),
            (CreedmarkUnveiling, hasSaint && hasAbbess && !hasUnveiling),
            (CreedmarkRollOfTheDeparted, hasSaint && hasLevels && !Bot.HasInHandOrInSpellZone(CreedmarkRollOfTheDeparted)),
        ];
        return [.. pieces.Where(piece => piece.IsNeeded && IsInDeck(piece.Id)).Select(piece => piece.Id)];
    }

    /// <summary>The extra deck card to send for an effect that requires at least <paramref name="baseAtk"/> attack.</summary>
    private ClientCard? GetExtraToSend(int baseAtk, ClientCard? avoidDestroyEnemyCard = null)
    {
        var canSearch = !enemyUsedWaspInTheJam;
        return CardQueries.FirstOffered(Bot.ExtraDeck,
                (AuntWhoSlamsTheDoor, () => baseAtk <= 2500 && !CheckCard24224830(AuntWhoSlamsTheDoor) && HasOtherTarget()),
                (BrassEagleFlown, () => baseAtk <= 1500 && !CheckCard24224830(BrassEagleFlown) && !WasUsed(BrassEagleFlown) && canSearch),
                (KorvathInAshes, () => baseAtk <= 2500 && !CheckCard24224830(KorvathInAshes) && !WasSent(KorvathInAshes) && canSearch && WantsMonster()),
                (DragonOfTheChoirLoft, () => baseAtk <= 2500 && (Bot.HasInExtra(CreedmarkAbbess) || HasMonsterLeft())),
                (CrierWithACrackedBell, () => baseAtk <= 600 && canSearch && GetMissingRitualCards().Count > 0),
                (LodgerWhoIsNeverIn, () => baseAtk <= 2800))
            ?? Bot.ExtraDeck.Where(card => card.Attack >= baseAtk).MinBy(card => card.Attack);

        bool HasOtherTarget() => GetNormalEnemyTargetList() is { Count: > 0 } targets && !(targets is [var only] && only == avoidDestroyEnemyCard);

        bool HasMonsterLeft() => CheckRemainInDeck(CreedmarkNovice, CreedmarkVerger, CreedmarkParson) > 0;

        bool WantsMonster() =>
            (!WasUsed(CreedmarkNovice) && IsInDeck(CreedmarkNovice)) || (HasFaceupCreedmark && !Bot.HasInHand(CreedmarkVerger) && IsInDeck(CreedmarkVerger));
    }

    private void SelectSpellZone(bool avoidAFingerOnTheLips = true) => AI.SelectPlace(SpellZones.Choose(Duel, Card, avoidAFingerOnTheLips, negatedColumns));
}
