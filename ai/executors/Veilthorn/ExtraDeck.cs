using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The Xyz monsters, and the link line: Thistle, Rummager, Courier, Kite Loft, then Lion and Dragon.
public sealed partial class VeilthornExecutor
{
    private List<ClientCard> Level7s => FaceupMonsters.FindAll(card => card.Level == 7);

    private List<ClientCard> MonstersOf(params int[] ids) => CardsIdToClientCards(ids, Bot.GetMonsters(), false);
    private bool HasFaceup(params int[] ids) => Bot.HasInMonstersZone(ids, faceUp: true);

    private bool ChooseWeakestMaterials() => ChooseMaterials(WeakestFirst(Bot.GetMonsters()), 0);

    /// <summary>The first candidates that add up to the link rating; none if all of them fall short.</summary>
    private static List<ClientCard> TakeForRating(List<ClientCard> candidates, int rating)
    {
        var sum = 0;
        var last = candidates.FindIndex(card => (sum += card.HasType(CardType.Link) ? card.LinkCount : 1) >= rating);
        return candidates[..(last + 1)];
    }

    /// <summary>Waits for two Level 7s, unless a Thicket is at work.</summary>
    private bool Card73542331Summon() => !HasActive(VeilthornThicket) && ChooseMaterials(WeakestFirst(Level7s.Take(2)), 2);

    /// <summary>Always. Calls a monster that is not on the field.</summary>
    private bool Card73542331Effect()
    {
        activate_Card73542331 = true;
        var missing = Applying((VeilthornOutrider, Enemy.ExtraDeck.Count > 0), (VeilthornWolfhound, true), (VeilthornGatepost, true))
            .Find(id => !HasActive(id) && IsInDeck(id));
        return missing != 0 ? ChooseIds(missing) : ChooseIds(VeilthornEelWife, VeilthornOutrider, VeilthornWolfhound, VeilthornGatepost);
    }

    /// <summary>Goes before the Cart when, beside two Level 7s, there is a monster that fits no plain pair.</summary>
    private bool Card48626373Summon_2()
    {
        var hasOddOne = FaceupMonsters.Exists(card => card.Level == 7 ? !IsVeilthorn(card) : IsVeilthorn(card) && !card.HasType(CardType.Xyz));
        return Level7s.Count >= 2 && hasOddOne && Card48626373Summon();
    }

    /// <summary>From one monster after the Thicket's effect; from three only without a Thicket.</summary>
    private bool Card48626373Summon()
    {
        if (!activate_Card73542331) return !HasFaceup(VeilthornThicket) && ChooseWeakestMaterials();
        return ChooseMaterials([.. WeakestFirst(FaceupMonsters.Where(card => !card.IsExtraCard() && IsVeilthorn(card))).OrderBy(card => card.Level)]);
    }

    /// <summary>Attaches whenever he can, and waits for a card worth banishing.</summary>
    private bool Card48626373Effect() => !Card.IsDisabled() && (IsEffect(1) || SelectEnemyCard(faceUp: false, isXyz: true));

    /// <summary>Always, when nothing else wants the pair.</summary>
    private bool Card95474755Summon() => ChooseWeakestMaterials();

    /// <summary>The first Cart goes before the Reeve.</summary>
    private bool Card95474755Summon_2() => !Bot.HasInMonstersZone(CartThatCallsOnQuarterDay) && Card95474755Summon();

    /// <summary>Always. Detaches what the Gap would best bring back.</summary>
    private bool Card95474755Effect() => ChooseIds(VeilthornWolfhound, VeilthornOutrider, VeilthornGatepost, VeilthornEelWife);

    /// <summary>Waits for a turn in which the whole link line can be played.</summary>
    private bool Card10389142Summon()
    {
        if (!IsInDeck(ReedPipeOnAKiteString) || Bot.GetMonsterCount() > 3 || onlyXyzSummon || activate_Card91800273 || HasActive(VeilthornReeve)) return false;
        if (!Bot.HasInExtra([CrossroadsConstable, LionOnTheWeathervane, TackleDragon])) return false;
        link_mode = true;
        return ChooseWeakestMaterials();
    }

    /// <summary>Waits for three tokens.</summary>
    private bool Card22423493Summon() => ChooseMaterials(MonstersOf(ThistledownToken), 3);

    /// <summary>Waits for the Rummager and a token, or three tokens.</summary>
    private bool Card44097050Summon() => ChooseMaterials(TakeForRating(MonstersOf(RummagerInTheCartShed, ThistledownToken), 3));

    /// <summary>Always makes its tokens; tributes when it has enough monsters for one of its three effects.</summary>
    private bool Card44097050Effect()
    {
        if (ActivateDescription == -1) return true;
        var (hasTarget, hasTuner, hasTrap) = (GetEnemyOnFields().Count > 0, IsInDeck(ReedPipeOnAKiteString), Bot.GetGraveyardTraps().Count > 0);
        if (!hasTarget && !hasTuner && !hasTrap) return false;
        var tributes = Bot.GetMonsters().Count(IsExpendable);
        (opt_0, opt_1, opt_2) = (tributes >= 1 && hasTarget, tributes >= 2 && hasTuner, tributes >= 3 && hasTrap);
        return opt_0 || opt_1 || opt_2;
    }

    /// <summary>Waits for tokens, while the rest of the line up to the Constable is available.</summary>
    private bool Card65741786Summon()
    {
        if (!Bot.HasInMonstersZone([ThistledownToken, PaperKiteToken])) return false;
        if (!Bot.HasInExtra(KiteLoftOnTheWing) || !Bot.HasInExtra(CrossroadsConstable)) return false;
        if (!Bot.HasInExtra(RummagerInTheCartShed) && !HasFaceup(RummagerInTheCartShed)) return false;
        var candidates = FaceupMonsters.FindAll(card => !card.HasType(CardType.Link | CardType.Xyz));
        return ChooseMaterials(CardsIdToClientCards([ThistleGoneToSeed, ThistledownToken], candidates, false), 2)
            || ChooseMaterials(WeakestFirst(candidates), link_mode ? 0 : 2);
    }

    /// <summary>Waits for links that add up to the Constable. The pre-loaded card stays when it declines.</summary>
    private bool Card65741786Effect()
    {
        if (!Bot.HasInExtra(CrossroadsConstable) && !HasFaceup(RummagerInTheCartShed, KiteLoftOnTheWing)) return false;
        AI.SelectCard(CrossroadsConstable);
        return ChooseMaterials(ConstableMaterials());
    }

    private List<ClientCard> ConstableMaterials() =>
        TakeForRating(CardsIdToClientCards([KiteLoftOnTheWing, CourierBetweenTwoFields, RummagerInTheCartShed], Bot.GetMonsters(), true), 4);

    /// <summary>Waits for the tuner or a kite.</summary>
    private bool Card21915012Summon() => ChooseMaterials(MonstersOf(ReedPipeOnAKiteString, PaperKiteToken));

    /// <summary>Waits for the Lion or a kite, and ends the link line.</summary>
    private bool Card27548199Summon()
    {
        if (!ChooseMaterials(MonstersOf(LionOnTheWeathervane, PaperKiteToken))) return false;
        link_mode = false;
        return true;
    }

    /// <summary>Always. Equips the largest link.</summary>
    private bool Card27548199Effect() =>
        ActivateDescription != -1 || ChooseIds(CrossroadsConstable, KiteLoftOnTheWing, CourierBetweenTwoFields, RummagerInTheCartShed);

    /// <summary>Waits for links that add up to four.</summary>
    private bool Card21887175Summon() => ChooseMaterials(ConstableMaterials(), 2);

    /// <summary>From the graveyard it waits for a target.</summary>
    private bool Card21887175Effect()
    {
        if (Card.Location != CardLocation.Grave) return true;
        List<ClientCard> targets = [.. StrongestFirst(Enemy.GetMonsters()), .. Enemy.GetSpells()];
        if (targets.Count > 0) AI.SelectCard(targets);
        return targets.Count > 0;
    }
}
