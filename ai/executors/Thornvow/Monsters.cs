using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The main deck: the Bower, the Lych Gate, the wedding party and the Chandlers.
public sealed partial class ThornvowExecutor
{
    private static readonly int[] ReflectionMaterials = [ThornvowWidow, ThornvowBride, Usher, RingBearer, ThornvowBetrothed];

    private bool Controls(int id) => Bot.HasInMonstersZone(id);
    private bool HasLeftDeck(int id) => Bot.HasInHandOrInMonstersZoneOrInGraveyard(id) || Bot.HasInSpellZone(id) || Bot.HasInBanished(id);
    private bool IsInHandOrDeck(int id) => Bot.HasInHand(id) || IsInDeck(id);
    private bool HaveFaceupLevel10() => FaceupMonsters.Exists(card => card.Level == 10);

    /// <summary>The Bower fetches the first of Posy, Usher and Ring Bearer that the hand lacks, or else a Thornvow monster.</summary>
    private bool ActivateBowerSearch()
    {
        if (IsInHand && Bot.HasInSpellZone(Bower)) return false;
        var missing = First(id => !Bot.HasInHand(id), Posy, Usher, RingBearer);
        throneDesiredPick = IsInDeck(missing) ? missing : 0;
        (thronePending, throneSearched) = (true, false);
        Logger.DebugWriteLine($"[THRONE] Activate search; desiredPick={(throneDesiredPick == 0 ? "(auto)" : throneDesiredPick)}");
        DumpChain("ThroneActivate");
        return true;
    }

    /// <summary>Searches for the Bower if there is none.</summary>
    private bool S1ActivateAskTheWayToTheFairForThrone() => Card.IsCode(AskTheWayToTheFair) && !Bot.HasInHandOrInSpellZone(Bower) && Pick(Bower);

    /// <summary>Activates a second Bower in place of the first in a turn in which a Thornvow monster went to the graveyard.</summary>
    private bool S6_ChainThroneFollowUp()
    {
        if (!Bot.HasInHand(Bower) || !sendToGYThisTurn.Exists(card => card.IsCode(THORNVOW_SET))) return false;
        AI.SelectYesNo(true);
        return true;
    }

    /// <summary>Summons the Usher, unless one is on the field and the Posy can be summoned instead.</summary>
    private bool NSUsher() => Duel.Phase == DuelPhase.Main1 && !(Controls(Usher) && Bot.HasInHand(Posy));

    /// <summary>The Usher fetches the Gate, or else the Ring Bearer.</summary>
    private bool ActivateUsher() =>
        Duel.Phase == DuelPhase.Main1 && Pick(IsInDeck(LychGate) && !Bot.HasInSpellZone(LychGate) ? LychGate : First(IsInDeck, RingBearer));

    /// <summary>Activates one Gate to fetch the Usher, or the Ring Bearer if the Usher is on the field.</summary>
    private bool S4ActivateLychGate() =>
        IsInHand && !Bot.HasInSpellZone(LychGate, notDisabled: true, faceUp: true)
        && Pick(Bot.HasInMonstersZone(Usher, faceUp: true) ? First(IsInDeck, RingBearer, Usher) : First(IsInDeck, Usher, RingBearer));

    /// <summary>The Gate returns the Banns from the graveyard to the hand.</summary>
    private bool Gate_RecycleContinuous()
    {
        if (Card.Location != CardLocation.SpellZone || !HaveFaceupLevel10() || !Bot.HasInGraveyard(ThornvowBanns)) return false;
        _gateWantsRecycle = true;
        return true;
    }

    /// <summary>Discards a card for the Gate to revive a Fiend; after the Chandlers have begun, only the Betrothed.</summary>
    private bool Gate_Revive00Fiend()
    {
        if (Card.Location != CardLocation.SpellZone || Bot.Hand.Count == 0) return false;
        var revived = chandlersSnufferSummoned ? First(Bot.HasInHandOrInGraveyard, ThornvowBetrothed) : PlanLychGateReviveTarget();
        if (revived == 0) return false;
        (_gateReviveTargetId, _gateDiscardPreferredId, _gateWantsRecycle) = (revived, PickLychGateDiscard(revived), false);
        return true;
    }

    private int PlanLychGateReviveTarget()
    {
        if (Controls(HareInTheHearth) && Bot.HasInGraveyard(Usher)) return Usher;
        if (Bot.HasInHandOrInGraveyard(ThornvowBetrothed) && !Bot.HasInMonstersZone(ThornvowBetrothed, notDisabled: true)) return ThornvowBetrothed;
        if (Bot.HasInGraveyard(Posy) && !Bot.HasInMonstersZone(Posy, notDisabled: true)) return Posy;
        return First(Bot.HasInGraveyard, Usher, RingBearer, ThornvowBride);
    }

    private int PickLychGateDiscard(int reviveTargetId)
    {
        if (reviveTargetId == ThornvowBetrothed && Bot.HasInHand(ThornvowBetrothed)) return ThornvowBetrothed;
        var useful = First(Bot.HasInHand, ChandlersLastOrders, RingBearer, ThornvowWidow);
        return useful != 0 ? useful : Bot.Hand.MinBy(ScoreOwnCardForCost)?.Id ?? 0;
    }

    /// <summary>Summons the Posy, who becomes the Betrothed, if she is not on the field.</summary>
    private bool NSPosy() => !Controls(ThornvowBetrothed);

    /// <summary>The Posy summons the Betrothed; in the opponent's turn it negates an effect if a Thornvow monster is there.</summary>
    private bool ActivatePosy() =>
        IsEnemyTurn ? Controls(ThornvowBride) || Controls(ThornvowBetrothed) : Card.Location == CardLocation.MonsterZone && Pick(ThornvowBetrothed);

    /// <summary>Returns the Posy to the field if the Bride is there.</summary>
    private bool ActivatePosyGY()
    {
        if (!IsInGrave || !Controls(ThornvowBride)) return false;
        AI.SelectOption(1);
        return true;
    }

    /// <summary>Activates one copy of the Banns.</summary>
    private bool ActivateThornvowBannsHand() => IsInHand && !Bot.HasInSpellZone(ThornvowBanns, notDisabled: true, faceUp: true);

    /// <summary>The Banns destroy the Betrothed, who returns as the Bride, and fetch the Best Man.</summary>
    private bool ActivateThornvowBannsEffect() =>
        Card.Location == CardLocation.SpellZone && IsInDeck(BestMan) && Bot.HasInHandOrHasInMonstersZone(ThornvowBetrothed) && Pick(ThornvowBetrothed, BestMan);

    /// <summary>Summons the Best Man in the bot's own turn. He destroys the Betrothed if she is there.</summary>
    private bool SpSummonBestMan()
    {
        if (!DontSelfNG() || BlockIfThrone("BestMan") || IsEnemyTurn || !IsInHand) return false;
        AI.SelectYesNo(Pick(First(Controls, ThornvowBetrothed)));
        return true;
    }

    /// <summary>The Best Man revives the Betrothed.</summary>
    private bool ActivateBestManGY() => IsInGrave && Pick(First(Bot.HasInGraveyard, ThornvowBetrothed));

    /// <summary>Summons the Goat by destroying a Thornvow monster that gains from it.</summary>
    private bool ActivateFetterlessGoat() =>
        !BlockIfThrone("FetterlessGoat") && !IsEnemyTurn && IsInHand && Pick(First(Controls, ThornvowBetrothed, ThornvowBride));

    /// <summary>The Goat always sets its trap.</summary>
    private bool ActivateFetterlessGoatGY() => IsInGrave;

    /// <summary>Summons the Reflection from a Thornvow monster that can be spared and a second Fiend.</summary>
    private bool SpSummonThornvowReflection()
    {
        if (!Bot.HasInGraveyard(ReflectionMaterials)) return false;
        var main = Bot.HasInHandOrInMonstersZoneOrInGraveyard(ThornvowWidow) ? ThornvowWidow
            : Bot.HasInMonstersZoneOrInGraveyard(ThornvowBride) ? ThornvowBride
            : First(Bot.HasInGraveyard, ThornvowBetrothed);
        if (!Pick(main)) return false;
        AI.SelectNextCard(ReflectionMaterials);
        return true;
    }

    /// <summary>The Master fetches the Order Book while it is in the deck.</summary>
    private bool ActivateMasterChandlerHand() => IsInHand && !HasLeftDeck(ChandlersOrderBook) && Pick(ChandlersOrderBook);

    /// <summary>The Master revives himself by returning a LIGHT Fiend that is used up to the deck.</summary>
    private bool ActivateMasterChandlerGY() => IsInGrave && Pick(First(Bot.HasInGraveyard, ChandlersStub, MoonInTheVestryWindow));

    /// <summary>The Order Book fetches the Stub and discards it, to start the Chandlers.</summary>
    private bool ActivateChandlersOrderBook() => IsInHand && !chandlersSnufferSummoned && Pick(ChandlersStub, ChandlersStub);

    /// <summary>Last Orders sends the Great Taper to the graveyard, but not in answer to the bot's own effect.</summary>
    private bool ActivateChandlersLastOrders() => IsInGrave && !HasLeftDeck(ChandlersGreatTaper) && Pick(ChandlersGreatTaper) && DontSelfNG();

    /// <summary>The Great Taper removes the opponent's best face-up card.</summary>
    private bool ActivateChandlersGreatTaper()
    {
        if (!IsInGrave || GetBestEnemyCard(true, true) is not { } target) return false;
        if (!Pick(First(Bot.HasInGraveyard, ChandlersSnuffer))) return Choose(target);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Summons the Snuffer if it can fetch the Daughter.</summary>
    private bool SpSummonChandlersSnuffer()
    {
        if (!IsInHandOrDeck(ChandlersDaughter)) return false;
        chandlersSnufferSummoned = true;
        return true;
    }

    /// <summary>The Snuffer summons the Daughter, or else the Master.</summary>
    private bool ActivateChandlersSnufferMZ()
    {
        if (Card.Location != CardLocation.MonsterZone || !Pick(First(IsInHandOrDeck, ChandlersDaughter, MasterChandler))) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>The Daughter sends the Master to the graveyard, or else Last Orders.</summary>
    private bool ActivateChandlersDaughter() =>
        Card.Location == CardLocation.MonsterZone && Pick(First(id => !HasLeftDeck(id), MasterChandler, ChandlersLastOrders));

    /// <summary>Equips the Snuffer, as material for the Tallow Man.</summary>
    private bool ActivateChandlersSnufferEQ() => Bot.HasInExtra(ChandlersTallowMan) && IsInGrave && Pick(First(Controls, ChandlersDaughter, MasterChandler));

    /// <summary>Summons the Tallow Man from the Snuffer and a Chandler.</summary>
    private bool SpSummonChandlersTallowMan() =>
        Bot.HasInSpellZone(ChandlersSnuffer) && Pick(ChandlersSnuffer, First(Controls, ChandlersDaughter, MasterChandler));

    /// <summary>The Daughter sends Last Orders to the graveyard while it is in the deck.</summary>
    private bool ActivateChandlersDaughterGY() =>
        IsInGrave && !Bot.HasInBanished(ChandlersLastOrders) && !Bot.HasInHandOrInGraveyard(ChandlersLastOrders) && DontSelfNG();
}
