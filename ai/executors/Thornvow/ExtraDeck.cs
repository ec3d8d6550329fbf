using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.ThornvowExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Link summons with their material, and the effects of the extra deck.
public sealed partial class ThornvowExecutor
{
    private static readonly int[] NeverGivenUp =
        [ThornvowReflection, ParsonWhoObjects, JustCauseOrImpediment, NightPorterOfTheHalt, GargoyleOnTheRidge, FetterlessWholeYard];

    private static readonly int[] LinkMaterialOrder =
    [
        FetterlessGoat, ThornvowWidow, FetterlessBull, FetterlessHound, BestMan, ChandlersStub, ChandlersDaughter, HareInTheHearth, Usher,
        RingBearer, Posy, ThornvowBetrothed, ThornvowBride, MasterChandler,
    ];

    private static readonly int[] CostOrder = [Posy, ChandlersStub, Usher, RingBearer, BestMan, HareInTheHearth];

    private static int PriorityIndex(int id) => Array.IndexOf(LinkMaterialOrder, id) is >= 0 and var index ? index : 999;
    private static bool IsExtraBoss(ClientCard card) => card.IsExtraCard() && CardQueries.IsBoss(card);
    private static bool IsProtectedMaterial(ClientCard card) => card.IsCode(NeverGivenUp) || card.EquipCards.Count > 0 || IsExtraBoss(card);
    private static int LinkValue(ClientCard card) => card.HasType(CardType.Link) ? Math.Max(1, card.LinkCount) : 1;

    private bool IsInEMZ(ClientCard card) => Bot.GetMonstersInExtraZone().Contains(card);
    private bool HasFreeEMZ() => Bot.GetMonstersExtraZoneCount() < 2;
    private ClientCard? OwnMonster(int id) => Bot.GetMonsters().Find(card => card.IsCode(id));

    /// <summary>Rates a card of the bot as a cost: the lowest is given up first.</summary>
    private static int ScoreOwnCardForCost(ClientCard card)
    {
        if (card.IsCode(NeverGivenUp)) return int.MaxValue;
        if (card.IsCode(Thornvows)) return 9000;
        var rank = Array.IndexOf(CostOrder, card.Id);
        var score = rank >= 0 ? rank + 10 : (IsExtraBoss(card) ? 7000 : 5000) + (card.EquipCards.Count > 0 ? 1000 : 0);
        return score + Math.Max(0, card.Attack / 100);
    }

    private List<ClientCard> GetSafeMaterials(int need) =>
        [.. Bot.GetMonsters().Where(card => !IsProtectedMaterial(card)).OrderBy(card => PriorityIndex(card.Id)).ThenBy(card => card.Attack).Take(need)];

    private bool ChooseSafePair() => GetSafeMaterials(2) is { Count: 2 } pair && ChooseMaterials(pair);

    /// <summary>Links two spare monsters into the Moon, once a duel: a LIGHT Fiend to start the Chandlers with.</summary>
    private bool MoonInTheVestryWindowSpSummon()
    {
        if (summonedMoon || summonedSnuffer || !Bot.HasInExtra(ChandlersSnuffer) || !ChooseSafePair()) return false;
        summonedMoon = true;
        return true;
    }

    /// <summary>Links two spare monsters into the Hound.</summary>
    private bool FetterlessHoundSpSummon() => ChooseSafePair();

    /// <summary>Activates the Hound, who fetches the Goat.</summary>
    private bool FetterlessHoundEffectOnField() => !IsInGrave && Pick(First(IsInDeck, FetterlessGoat));

    /// <summary>The Hound revives the Betrothed, or else any Fiend, without destroying anything.</summary>
    private bool FetterlessHoundEffectInGrave()
    {
        if (!IsInGrave) return false;
        AI.SelectYesNo(false);
        return Pick(ThornvowBetrothed);
    }

    /// <summary>Links two more monsters into the Bull. The Hound is not used as material.</summary>
    private bool FetterlessBullSpSummon() => Bot.HasInMonstersZone(FetterlessHound, notDisabled: true) && ChooseSafePair();

    private bool CanBullLink() => Bot.HasInExtra(NightPorterOfTheHalt) || (Bot.HasInExtra(GargoyleOnTheRidge) && HasFreeEMZ());

    /// <summary>Activates the Bull in the opponent's turn, with their best monster as material.</summary>
    private bool FetterlessBullEffect() =>
        Card.Location == CardLocation.MonsterZone && IsEnemyTurn && Duel.Phase is >= DuelPhase.Main1 and <= DuelPhase.Main2
        && CanBullLink() && Choose(GetBestEnemyMonster(true, true)) && NotAgainstOwnEffect();

    /// <summary>Activates the trap, which revives the Bull.</summary>
    private bool FetterlessAgainByMorningEffect() => Pick(First(Bot.HasInGraveyard, FetterlessBull));

    /// <summary>Links a lone Usher into the Hare, so that the Gate can revive him.</summary>
    private bool HareInTheHearthSpSummon() => Bot.GetMonsters() is [var usher] && usher.IsCode(Usher) && ChooseMaterials([usher]);

    /// <summary>Summons the Whole Yard from a Fetterless link monster and the cheapest of the others.</summary>
    private bool FetterlessWholeYardSpSummon()
    {
        var (hound, bull) = (OwnMonster(FetterlessHound), OwnMonster(FetterlessBull));
        if (hound != null && bull != null && IsInEMZ(hound)) return ChooseMaterials([hound, bull]);
        if (bull != null && IsInEMZ(bull) && OwnMonster(ThornvowBride) is { } bride && OwnMonster(ThornvowWidow) is { } widow)
            return ChooseMaterials([bull, bride, widow]);
        if ((bull ?? hound ?? Bot.GetMonsters().Where(card => card.HasType(CardType.Link)).MaxBy(card => card.LinkCount)) is not { } first) return false;
        List<ClientCard> materials = [first];
        foreach (var card in Bot.GetMonsters().Where(card => card != first && !card.IsCode(NeverGivenUp)).OrderBy(ScoreOwnCardForCost))
        {
            materials.Add(card);
            if (materials.Sum(LinkValue) >= 4) break;
        }
        return materials.Sum(LinkValue) >= 4 && ChooseMaterials(materials);
    }

    private bool ChooseTargets(List<ClientCard> targets)
    {
        if (targets.Count > 0) AI.SelectCard(targets);
        return targets.Count > 0;
    }

    /// <summary>The Whole Yard destroys a card whenever possible.</summary>
    private bool FetterlessWholeYardEffect()
    {
        Logger.DebugWriteLine($"[FetterlessWholeYard]desc: {ActivateDescription}, timing = {CurrentTiming}");
        return !WouldBeNegated() && ChooseTargets(GetNormalEnemyTargetList(CardType.Monster));
    }

    /// <summary>The Night Porter banishes the most dangerous card when summoned, and takes monsters out of danger.</summary>
    private bool NightPorterOfTheHaltEffect()
    {
        if (ActivateDescription == AIUtil.GetStringId(NightPorterOfTheHalt, 1)) return Escape();
        return (ActivateDescription == -1 || ActivateDescription == AIUtil.GetStringId(NightPorterOfTheHalt, 0)) && ChooseTargets(
        [
            .. GetProblematicEnemyCardList(CardType.Monster),
            .. GetDangerousCardsInEnemyGrave(false),
            .. GetNormalEnemyTargetList(CardType.Monster),
            .. StrongestFirst(Enemy.GetGraveyardMonsters()).Union(Enemy.Graveyard),
        ]);
    }

    /// <summary>Banishes a targeted or outmatched monster until the end of the turn, with the opponent's best or else the bot's weakest.</summary>
    private bool Escape()
    {
        var weakest = IsEnemyTurn ? Bot.GetMonsters().Where(card => card.IsAttack()).MinBy(card => card.Attack) : null;
        var own = Bot.GetMonsters().Except(escapeTargetList).FirstOrDefault(Duel.ChainTargets.Contains)
            ?? (weakest != null && Util.IsOneEnemyBetterThanValue(weakest.Attack, true) ? weakest : null);
        if (own == null) return false;
        var second = Enemy.GetMonsterCount() > 0
            ? GetBestEnemyMonster(true, true)
            : Bot.GetMonsters().Where(card => card != own).OrderBy(card => card.Attack).ThenBy(card => card.Level).FirstOrDefault();
        if (second == null) return false;
        (second.Controller == 0 ? escapeTargetList : currentDestroyCardList).Add(second);
        escapeTargetList.Add(own);
        AI.SelectCard(own);
        AI.SelectNextCard(second);
        return true;
    }

    /// <summary>The Impediment negates any worthwhile effect, and destroys whenever the opponent has a card.</summary>
    private bool JustCauseOrImpedimentEffect()
    {
        if (WouldBeNegated()) return false;
        Logger.DebugWriteLine($"[JustCauseOrImpediment] desc: {ActivateDescription}, timing = {CurrentTiming}");
        var isNegation = ActivateDescription == AIUtil.GetStringId(JustCauseOrImpediment, 1);
        if (isNegation && Duel.LastChainPlayer == 1 && Duel.CurrentChain.Count > 0) return ShouldNegateLastLink();
        return (isNegation || ActivateDescription == -1 || ActivateDescription == AIUtil.GetStringId(JustCauseOrImpediment, 2))
            && ChooseTargets(GetNormalEnemyTargetList(0));
    }
}
