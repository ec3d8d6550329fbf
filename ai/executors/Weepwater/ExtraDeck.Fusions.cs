using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.WeepwaterExecutor.CardId;

namespace Auton.Game.AI.Decks;

// When a fuser's effect is offered, the fusion monster and its material are planned at once. Each fuser has its own slot.
public sealed partial class WeepwaterExecutor
{
    private const int Slots = 3;

    /// <summary>The planned fusion monster, the fuser, and its other materials, by slot.</summary>
    private readonly ClientCard?[] plannedFusions = new ClientCard?[Slots], plannedFusers = new ClientCard?[Slots];
    private readonly ClientCard?[] firstMaterials = new ClientCard?[Slots], secondMaterials = new ClientCard?[Slots];

    /// <summary>Whether a slot's four prompts are answered by preferences, since nothing is planned.</summary>
    private readonly bool[] freeFusions = new bool[Slots], freeFusers = new bool[Slots];
    private readonly bool[] freeFirstMaterials = new bool[Slots], freeSecondMaterials = new bool[Slots];

    /// <summary>The extra deck and the possible material when the chain began, less what has been planned since.</summary>
    private List<ClientCard> fusionExtra = [], fusionMaterial = [];

    /// <summary>True once the snapshot was taken for this chain.</summary>
    private bool hasSnapshot;

    /// <summary>Fusers whose effect was not used in this chain: the best material for the others.</summary>
    private readonly List<ClientCard> unusedFusers = [];

    private void TakeSnapshot()
    {
        if (hasSnapshot) return;
        hasSnapshot = true;
        fusionExtra = [.. Bot.ExtraDeck];
        fusionMaterial = MaterialPool();
    }

    private void ForgetFusionPlan()
    {
        hasSnapshot = false;
        unusedFusers.Clear();
        fusionExtra.Clear();
        fusionMaterial.Clear();
        Array[] plan = [plannedFusions, plannedFusers, firstMaterials, secondMaterials, freeFusions, freeFusers, freeFirstMaterials, freeSecondMaterials];
        foreach (var entries in plan) Array.Clear(entries);
    }

    /// <summary>Activates a fuser if there is material for a fusion monster that is worth summoning.</summary>
    private bool FusionEffect(int id)
    {
        TakeSnapshot();
        return CheckFusion(Array.IndexOf(Fusers, id), id) && RecordSpecialSummon();
    }

    private bool CheckFusion(int slot, int id)
    {
        if ((IsEnemyTurn ? WantedInEnemyTurn() : WantedInOwnTurn()) is not var (target, fits)) return false;
        var candidates = fusionMaterial.FindAll(card => card != Card && fits(card) && (IsEnemyTurn || IsWeepwaterOrAqua(card)));

        // These cards change the graveyard before the fusion resolves, so a plan would be out of date.
        var expectsMore = chainableCards.Exists(card => card.Id is AngelWithASpade or AngelWithABarrow or WetBlanket);
        var chainedFusers = Fusers.Count(code => Duel.CurrentChain.Exists(card => card.Controller != 1 && card.Id == code));
        if ((!expectsMore && candidates.Count == 0) || (!IsEnemyTurn && chainedFusers > 1))
        {
            if (!unusedFusers.Contains(Card)) unusedFusers.Add(Card);
            return false;
        }

        fusedWithWellspring |= id == Wellspring;
        fusedWithSuddenShower |= id == SuddenShower;
        fusedWithTrickle |= id == Trickle;
        if (expectsMore || !TryPlan(slot, target, GetDefaultMaterial(WeakestFirst(candidates))))
            freeFusions[slot] = freeFusers[slot] = freeFirstMaterials[slot] = true;
        return true;
    }

    /// <summary>Plans the material. False only for the Widower, which needs the Chief Mourner and a third material.</summary>
    private bool TryPlan(int slot, int target, List<ClientCard> materials)
    {
        var monster = GetKeyFusionCard(target);
        if (monster?.Id == WidowerOfTheWeir)
        {
            if (materials.Count < 2 || !HasInList(materials, ChiefMourner)) return false;
            secondMaterials[slot] = materials[0].Id == ChiefMourner ? materials[1] : materials.Find(card => card.Id == ChiefMourner);
        }
        (plannedFusions[slot], plannedFusers[slot], firstMaterials[slot]) = (monster, Card, materials.FirstOrDefault());
        fusionMaterial.RemoveAll(card => card == plannedFusers[slot] || card == firstMaterials[slot] || card == secondMaterials[slot]);

        // Slot 0 is answered last, and the Turnstile must not stop the bot's other summons.
        if (IsEnemyTurn && monster?.Id == Turnstile && plannedFusions[0] != null)
            (plannedFusions[0], plannedFusions[slot]) = (plannedFusions[slot], plannedFusions[0]);
        return true;
    }

    /// <summary>Removes a fusion monster from the snapshot and returns it, so that no other slot plans it.</summary>
    private ClientCard? GetKeyFusionCard(int code)
    {
        var monster = fusionExtra.Find(card => card.Id == code);
        if (monster != null) fusionExtra.Remove(monster);
        return monster;
    }

    private (int Monster, Func<ClientCard, bool> Material)? WantedInOwnTurn()
    {
        var isMereUseful = Duel.Phase < DuelPhase.End
            ? !mereTookCard || !mereExchanged
            : !mereTookCard && !mereExchanged;
        var canSpareMere = Bot.HasInGraveyard(BrimmingMere) || Bot.GetMonsters().Count(IsMere) >= 2
            || Duel.CurrentChain.Exists(card => card.Controller == 0 && card != Card && Fusers.Contains(card.Id));
        return FirstWanted(
            (Sundew, HasActive(Turnstile), card => card.Id == Turnstile),
            (BrimmingMere, isMereUseful, IsWeepwaterOrAqua),
            (InFullSpate, canSpareMere, IsMere),
            (WidowerOfTheWeir, HasMaterialFor(Flag.WidowerOfTheWeir), IsWeepwaterMonster),
            (Sundew, HasMaterialFor(Flag.Sundew), IsSpareFusion),
            (InFullSpate, HasMaterialFor(Flag.InFullSpate) && IsLastFusionCard(), IsMere),
            (BrimmingMere, true, IsWeepwaterOrAqua));
    }

    private (int Monster, Func<ClientCard, bool> Material)? WantedInEnemyTurn()
    {
        var canMakeTurnstile = Bot.Graveyard.Exists(IsGloamrig) && Card.HasAttribute(CardAttribute.Dark);
        var isDoneWithMere = !HasInList(fusionExtra, BrimmingMere) || mereTookCard || MainZoneCount > 3 || summonedMere;
        return FirstWanted(
            (Turnstile, canMakeTurnstile && isDoneWithMere, IsGloamrig),
            (BrimmingMere, !mereTookCard, IsWeepwaterOrAqua),
            (Turnstile, canMakeTurnstile, IsGloamrig),
            (InFullSpate, HasMere, IsMere),
            (WidowerOfTheWeir, WantsWidowerAsRemoval(), IsWeepwaterMonster),
            (Sundew, HasMaterialFor(Flag.Sundew), IsSpareFusion),
            (BrimmingMere, true, IsWeepwaterOrAqua));
    }

    private (int, Func<ClientCard, bool>)? FirstWanted(params (int Monster, bool IsWanted, Func<ClientCard, bool> Material)[] table)
    {
        foreach (var (monster, isWanted, material) in table)
            if (isWanted && HasInList(fusionExtra, monster)) return (monster, material);
        return null;
    }

    /// <summary>True if the opponent has a card to remove and the Vale will not do it.</summary>
    private bool WantsWidowerAsRemoval() =>
        !widowerRemoved && EnemyTargets.Count > 0 && HasMaterialFor(Flag.WidowerOfTheWeir)
        && (usedVale || !Bot.HasInSpellZone(WeepwaterVale, notDisabled: true, faceUp: true));

    private bool HasMere => Bot.HasInGraveyard(BrimmingMere) || Bot.HasInMonstersZone(BrimmingMere, faceUp: true);

    private bool IsLastFusionCard() => Fusers.Count(HasFused) >= 2;

    private bool CanFusionSummon() => CanMillForFusion() && HasFusionLeft;

    /// <summary>Selects the fusion monster of the highest slot that still has none.</summary>
    private IList<ClientCard>? SelectFusionMonster(Prompt prompt, int hint, bool cancelable)
    {
        for (var slot = Slots - 1; slot >= 0; slot--)
        {
            if (freeFusions[slot])
            {
                freeFusions[slot] = false;
                if ((IsEnemyTurn ? FreePickInEnemyTurn(prompt, slot) : FreePickInOwnTurn(prompt, slot)) is { } code)
                    return Answer(prompt, prompt.Matching(code));
                if (IsEnemyTurn) return null;
            }
            if (plannedFusions[slot] is not { } planned) continue;
            if (!prompt.Cards.Contains(planned)) return null;
            plannedFusions[slot] = null;
            return Answer(prompt, [planned]);
        }
        return base.OnSelectCard(prompt.Cards, prompt.Min, prompt.Max, hint, cancelable);
    }

    private int? FreePickInEnemyTurn(Prompt prompt, int slot)
    {
        if (prompt.Has(BrimmingMere) && !mereTookCard && CanMillForFusion() && MainZoneCount <= 3) return PickMere();
        if (prompt.Has(InFullSpate)) return InFullSpate;
        if (prompt.Has(WidowerOfTheWeir) && WantsWidowerAsRemoval()) return PickWidower(slot);
        if (prompt.Has(Turnstile)) return Turnstile;
        if (prompt.Has(Sundew) && HasMaterialFor(Flag.Sundew)) return Sundew;
        if (prompt.Has(WidowerOfTheWeir) && HasMaterialFor(Flag.WidowerOfTheWeir)) return WidowerOfTheWeir;
        return prompt.Has(BrimmingMere) ? PickMere() : null;
    }

    private int? FreePickInOwnTurn(Prompt prompt, int slot)
    {
        if (prompt.Has(Sundew) && HasActive(Turnstile)) return Sundew;
        if (prompt.Has(BrimmingMere) && ((!mereTookCard && CanMillForFusion()) || !mereExchanged)) return PickMere();
        if (prompt.Has(WidowerOfTheWeir) && HasMaterialFor(Flag.WidowerOfTheWeir)) return PickWidower(slot);
        if (prompt.Has(InFullSpate) && HasMere) return InFullSpate;
        if (prompt.Has(Sundew) && HasMaterialFor(Flag.Sundew)) return Sundew;
        if (!prompt.Has(BrimmingMere)) return null;

        var materials = GetDefaultMaterial(fusionMaterial);
        var meres = materials.Count(card => IsMere(card) && card.Location == CardLocation.MonsterZone);
        if (meres == 0 || (meres == 1 && !mereTookCard) || materials.Count > 2) return BrimmingMere;
        return prompt.Has(Sundew) ? Sundew : PickMere();
    }

    private int PickMere()
    {
        summonedMere = true;
        return BrimmingMere;
    }

    private int PickWidower(int slot)
    {
        freeSecondMaterials[slot] = true;
        return WidowerOfTheWeir;
    }
}
