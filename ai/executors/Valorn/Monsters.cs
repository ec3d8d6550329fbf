using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.ValornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The effects of the other monsters.
public sealed partial class ValornExecutor
{
    private static readonly int[] VixenCosts =
    [
        SwiftFromTheFarSide, BoggartWhoLeavesANote, PageWhoTagsAlong, WrenBehindTheChimney, KiteFlyersSpool, MothAtTheWindow, ShyListener,
        VoltwyrmThunderhead, TackleDragon, WeirDragon, ClerkWhoCountsTheChimes, ConjurorAtTheBackDoor, LionOnTheWeathervane, PianoTunersVan,
        BindweedGoBetween, SpiderInTheLedger, HareInTheHearth,
    ];

    /// <summary>Negates any effect of the opponent, returns to the extra deck after that, and destroys a card in a main phase.</summary>
    private bool DameOfTheGorseHuntEffect()
    {
        if (Duel.LastChainPlayer == 0) return false;
        if (Duel.LastChainPlayer == 1)
        {
            usedDame = true;
            return true;
        }
        if (Duel.Phase == DuelPhase.Standby && usedDame)
        {
            usedDame = false;
            return true;
        }
        return Duel.Phase is DuelPhase.Main1 or DuelPhase.Main2 && Choose(Util.GetProblematicEnemyCard(0, true) ?? Util.GetBestEnemyCard(false, true));
    }

    /// <summary>Always revives. Destroys itself and a dangerous card at once, or any other card if nothing is lost by it.</summary>
    private bool StrawManBackNextYearEffect()
    {
        if (Card.Location == CardLocation.Grave) return true;
        if (!CanDestroyAny && !DefaultOnBecomeTarget()) return false;
        var target = Util.GetProblematicEnemyCard(2500);
        if (target == null || Util.ChainContainPlayer(0))
        {
            target = Util.GetBestEnemyCard();
            if (target == null || !IsTimeToBurn()) return false;
            strawManTarget = target;
        }
        AI.SelectCard(StrawManBackNextYear);
        AI.SelectNextCard(target);
        return true;
    }

    private bool IsTimeToBurn() =>
        DefaultOnBecomeTarget() || Bot.UnderAttack || Duel.Phase == DuelPhase.End
        || (IsOwnTurn ? Util.IsTurn1OrMain2() : Enemy.GetMonsterCount() >= 2);

    /// <summary>Makes the token, unless it would take a zone that the Kite Loft's tokens need.</summary>
    private bool KiteFlyersSpoolEffect()
    {
        var isLoftComing = Bot.HasInMonstersZone(KiteLoftOnTheWing) || (Bot.HasInExtra(KiteLoftOnTheWing) && Bot.HasInMonstersZone(PianoTunersVan));
        if (Bot.GetMonsterCount() > 2 && isLoftComing) return false;
        if (ActivateDescription != -1) return !usedSpool;
        usedSpool = true;
        return true;
    }

    /// <summary>Revives the Rocket if there is room, or if two kite tokens need a tuner.</summary>
    private bool RocketInAMilkChurnEffect()
    {
        if (IsNegated || (Bot.GetMonsters().Count(card => card.IsCode(PaperKiteToken)) <= 1 && Bot.GetMonsterCount() > 3)) return false;
        usedRocket = true;
        AI.SelectCard(GetHandCost());
        return true;
    }

    /// <summary>Always activates: first for its tokens, then it tributes itself and one of them for a tuner.</summary>
    private bool KiteLoftOnTheWingEffect()
    {
        if (ActivateDescription == -1) return true;
        AI.SelectOption(1);
        AI.SelectCard(KiteLoftOnTheWing);
        AI.SelectNextCard(PaperKiteToken);
        return true;
    }

    /// <summary>Always activates: lowers its level on the field, and fetches the Swift from the graveyard.</summary>
    private bool LionOnTheWeathervaneEffect()
    {
        if (Card.Location != CardLocation.MonsterZone) return ChooseIds(SwiftFromTheFarSide);
        AI.SelectOption(1);
        return true;
    }

    /// <summary>Always activates: summons a small tuner in the bot's turn, and in the opponent's a synchro monster with something to destroy.</summary>
    private bool PianoTunersVanEffect() => IsEnemyTurn
        ? ChooseIds(Enemy.GetSpells().Exists(StaysOnField) ? ConjurorAtTheBackDoor : WeirDragon)
        : ChooseIds(RocketInAMilkChurn, KiteFlyersSpool, ShyListener);

    private static bool StaysOnField(ClientCard spell) => spell.IsFacedown() || spell.HasType(CardType.Continuous | CardType.Field | CardType.Equip);

    /// <summary>Activates if the opponent has a spell or trap worth destroying.</summary>
    private bool ConjurorAtTheBackDoorEffect() => Choose(Util.GetProblematicEnemySpell() ?? Enemy.GetSpells().Find(StaysOnField));

    /// <summary>Always activates: equips the largest link monster.</summary>
    private bool TackleDragonEffect() => ActivateDescription != -1 || ChooseIds(KiteLoftOnTheWing, PianoTunersVan, BindweedGoBetween);

    /// <summary>Returns a banished Well-Wisher, or revives itself with the monsters that are needed least. Never while negated.</summary>
    private bool VixenOfTheFarBankEffect()
    {
        if (IsNegated) return false;
        if (Card.Location == CardLocation.MonsterZone && Bot.HasInBanished(ValornWellWisher)) return ChooseIds(ValornWellWisher);
        AI.SelectCard(VixenCosts);
        AI.SelectNextCard(VixenCosts);
        return true;
    }

    /// <summary>Always draws; destroys only a dangerous card.</summary>
    private bool WeirDragonEffect() => Card.Location == CardLocation.Grave || Choose(Util.GetProblematicEnemyCard(0, true));

    /// <summary>Copies the Handshake, with material from the deck. Never while negated.</summary>
    private bool BindweedGoBetweenEffect()
    {
        if (IsNegated || IsEffect(0)) return false;
        usedHandshake = true;
        AI.SelectCard(HandshakeOverTheEmbers);
        AI.SelectMaterials(CardLocation.Deck);
        return true;
    }

    /// <summary>Activates the Lass if the hand can spare a monster.</summary>
    private bool LassWhoBringsTheMatchEffect() => Bot.Hand.Count(card => card.IsMonster()) >= 2;

    /// <summary>Activates the Lad if the Lass lies beside him in the graveyard.</summary>
    private bool LadWhoBringsTheStrawEffect() => !IsNegated && Bot.HasInGraveyard(LassWhoBringsTheMatch) && ChooseIds(LassWhoBringsTheMatch);
}
