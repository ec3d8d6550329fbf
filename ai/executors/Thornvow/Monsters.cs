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
    private bool HasFaceupLevel10() => FaceupMonsters.Exists(card => card.Level == 10);

    /// <summary>The Bower fetches the first of Posy, Usher and Ring Bearer that the hand lacks, or else a Thornvow monster.</summary>
    private bool BowerEffect()
    {
        if (IsInHand && Bot.HasInSpellZone(Bower)) return false;
        var missing = First(id => !Bot.HasInHand(id), Posy, Usher, RingBearer);
        wantedFromBower = IsInDeck(missing) ? missing : 0;
        (isBowerPending, bowerSearched) = (true, false);
        Logger.DebugWriteLine($"[BOWER] Activate search; wanted={(wantedFromBower == 0 ? "(auto)" : wantedFromBower)}");
        DumpChain("Bower");
        return true;
    }

    /// <summary>Searches for the Bower if there is none.</summary>
    private bool AskTheWayToTheFairEffect() => Card.IsCode(AskTheWayToTheFair) && !Bot.HasInHandOrInSpellZone(Bower) && Pick(Bower);

    /// <summary>Activates a second Bower in place of the first in a turn in which a Thornvow monster went to the graveyard.</summary>
    private bool BowerEffectToReplace()
    {
        if (!Bot.HasInHand(Bower) || !sentToGraveThisTurn.Exists(card => card.IsCode(Thornvows))) return false;
        AI.SelectYesNo(true);
        return true;
    }

    /// <summary>Summons the Usher, unless one is on the field and the Posy can be summoned instead.</summary>
    private bool UsherSummon() => Duel.Phase == DuelPhase.Main1 && !(Controls(Usher) && Bot.HasInHand(Posy));

    /// <summary>The Usher fetches the Gate, or else the Ring Bearer.</summary>
    private bool UsherEffect() =>
        Duel.Phase == DuelPhase.Main1 && Pick(IsInDeck(LychGate) && !Bot.HasInSpellZone(LychGate) ? LychGate : First(IsInDeck, RingBearer));

    /// <summary>Activates one Gate to fetch the Usher, or the Ring Bearer if the Usher is on the field.</summary>
    private bool LychGateEffectToSearch() =>
        IsInHand && !Bot.HasInSpellZone(LychGate, notDisabled: true, faceUp: true)
        && Pick(Bot.HasInMonstersZone(Usher, faceUp: true) ? First(IsInDeck, RingBearer, Usher) : First(IsInDeck, Usher, RingBearer));

    /// <summary>The Gate returns the Banns from the graveyard to the hand.</summary>
    private bool LychGateEffectToRecycle()
    {
        if (Card.Location != CardLocation.SpellZone || !HasFaceupLevel10() || !Bot.HasInGraveyard(ThornvowBanns)) return false;
        gateWantsRecycling = true;
        return true;
    }

    /// <summary>Discards a card for the Gate to revive a Fiend; after the Chandlers have begun, only the Betrothed.</summary>
    private bool LychGateEffectToRevive()
    {
        if (Card.Location != CardLocation.SpellZone || Bot.Hand.Count == 0) return false;
        var revived = summonedSnuffer ? First(Bot.HasInHandOrInGraveyard, ThornvowBetrothed) : PlanGateRevival();
        if (revived == 0) return false;
        (gateRevivalTarget, gateDiscard, gateWantsRecycling) = (revived, PickGateDiscard(revived), false);
        return true;
    }

    private int PlanGateRevival()
    {
        if (Controls(HareInTheHearth) && Bot.HasInGraveyard(Usher)) return Usher;
        if (Bot.HasInHandOrInGraveyard(ThornvowBetrothed) && !Bot.HasInMonstersZone(ThornvowBetrothed, notDisabled: true)) return ThornvowBetrothed;
        if (Bot.HasInGraveyard(Posy) && !Bot.HasInMonstersZone(Posy, notDisabled: true)) return Posy;
        return First(Bot.HasInGraveyard, Usher, RingBearer, ThornvowBride);
    }

    private int PickGateDiscard(int reviveTargetId)
    {
        if (reviveTargetId == ThornvowBetrothed && Bot.HasInHand(ThornvowBetrothed)) return ThornvowBetrothed;
        var useful = First(Bot.HasInHand, ChandlersLastOrders, RingBearer, ThornvowWidow);
        return useful != 0 ? useful : Bot.Hand.MinBy(ScoreOwnCardForCost)?.Id ?? 0;
    }

    /// <summary>Summons the Posy, who becomes the Betrothed, if she is not on the field.</summary>
    private bool PosySummon() => !Controls(ThornvowBetrothed);

    /// <summary>The Posy summons the Betrothed; in the opponent's turn it negates an effect if a Thornvow monster is there.</summary>
    private bool PosyEffect() =>
        IsEnemyTurn ? Controls(ThornvowBride) || Controls(ThornvowBetrothed) : Card.Location == CardLocation.MonsterZone && Pick(ThornvowBetrothed);

    /// <summary>Returns the Posy to the field if the Bride is there.</summary>
    private bool PosyEffectInGrave()
    {
        if (!IsInGrave || !Controls(ThornvowBride)) return false;
        AI.SelectOption(1);
        return true;
    }

    /// <summary>Activates one copy of the Banns.</summary>
    private bool PlayThornvowBanns() => IsInHand && !Bot.HasInSpellZone(ThornvowBanns, notDisabled: true, faceUp: true);

    /// <summary>The Banns destroy the Betrothed, who returns as the Bride, and fetch the Best Man.</summary>
    private bool ThornvowBannsEffect() =>
        Card.Location == CardLocation.SpellZone && IsInDeck(BestMan) && Bot.HasInHandOrHasInMonstersZone(ThornvowBetrothed) && Pick(ThornvowBetrothed, BestMan);

    /// <summary>Summons the Best Man in the bot's own turn. He destroys the Betrothed if she is there.</summary>
    private bool BestManEffectInHand()
    {
        if (!NotAgainstOwnEffect() || WaitsForBower("BestMan") || IsEnemyTurn || !IsInHand) return false;
        AI.SelectYesNo(Pick(First(Controls, ThornvowBetrothed)));
        return true;
    }

    /// <summary>The Best Man revives the Betrothed.</summary>
    private bool BestManEffectInGrave() => IsInGrave && Pick(First(Bot.HasInGraveyard, ThornvowBetrothed));

    /// <summary>Summons the Goat by destroying a Thornvow monster that gains from it.</summary>
    private bool FetterlessGoatEffectInHand() =>
        !WaitsForBower("FetterlessGoat") && !IsEnemyTurn && IsInHand && Pick(First(Controls, ThornvowBetrothed, ThornvowBride));

    /// <summary>The Goat always sets its trap.</summary>
    private bool FetterlessGoatEffectInGrave() => IsInGrave;

    /// <summary>Summons the Reflection from a Thornvow monster that can be spared and a second Fiend.</summary>
    private bool ThornvowReflectionSpSummon()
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
    private bool MasterChandlerEffectInHand() => IsInHand && !HasLeftDeck(ChandlersOrderBook) && Pick(ChandlersOrderBook);

    /// <summary>The Master revives himself by returning a LIGHT Fiend that is used up to the deck.</summary>
    private bool MasterChandlerEffectInGrave() => IsInGrave && Pick(First(Bot.HasInGraveyard, ChandlersStub, MoonInTheVestryWindow));

    /// <summary>The Order Book fetches the Stub and discards it, to start the Chandlers.</summary>
    private bool ChandlersOrderBookEffect() => IsInHand && !summonedSnuffer && Pick(ChandlersStub, ChandlersStub);

    /// <summary>Last Orders sends the Great Taper to the graveyard, but not in answer to the bot's own effect.</summary>
    private bool ChandlersLastOrdersEffect() => IsInGrave && !HasLeftDeck(ChandlersGreatTaper) && Pick(ChandlersGreatTaper) && NotAgainstOwnEffect();

    /// <summary>The Great Taper removes the opponent's best face-up card.</summary>
    private bool ChandlersGreatTaperEffect()
    {
        if (!IsInGrave || GetBestEnemyCard(true, true) is not { } target) return false;
        if (!Pick(First(Bot.HasInGraveyard, ChandlersSnuffer))) return Choose(target);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Summons the Snuffer if it can fetch the Daughter.</summary>
    private bool ChandlersSnufferSpSummon()
    {
        if (!IsInHandOrDeck(ChandlersDaughter)) return false;
        summonedSnuffer = true;
        return true;
    }

    /// <summary>The Snuffer summons the Daughter, or else the Master.</summary>
    private bool ChandlersSnufferEffectOnField()
    {
        if (Card.Location != CardLocation.MonsterZone || !Pick(First(IsInHandOrDeck, ChandlersDaughter, MasterChandler))) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>The Daughter sends the Master to the graveyard, or else Last Orders.</summary>
    private bool ChandlersDaughterEffect() =>
        Card.Location == CardLocation.MonsterZone && Pick(First(id => !HasLeftDeck(id), MasterChandler, ChandlersLastOrders));

    /// <summary>Equips the Snuffer, as material for the Tallow Man.</summary>
    private bool EquipChandlersSnuffer() => Bot.HasInExtra(ChandlersTallowMan) && IsInGrave && Pick(First(Controls, ChandlersDaughter, MasterChandler));

    /// <summary>Summons the Tallow Man from the Snuffer and a Chandler.</summary>
    private bool ChandlersTallowManSpSummon() =>
        Bot.HasInSpellZone(ChandlersSnuffer) && Pick(ChandlersSnuffer, First(Controls, ChandlersDaughter, MasterChandler));

    /// <summary>The Daughter sends Last Orders to the graveyard while it is in the deck.</summary>
    private bool ChandlersDaughterEffectInGrave() =>
        IsInGrave && !Bot.HasInBanished(ChandlersLastOrders) && !Bot.HasInHandOrInGraveyard(ChandlersLastOrders) && NotAgainstOwnEffect();
}
