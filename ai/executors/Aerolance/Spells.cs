using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AerolanceExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The spells.
public sealed partial class AerolanceExecutor
{
    /// <summary>Activates Filed Under Peat; sends Bad Penny first, which pays for itself.</summary>
    private bool FiledUnderPeatEffect() => ChooseIds(BadPenny, AerolanceGrapnel, AerolanceScramble, AerolanceDecoy);

    /// <summary>Activates Two Gusts and a Hat if the enemy has floodgates, or set, continuous or pendulum cards.</summary>
    private bool TwoGustsAndAHatEffect()
    {
        if (Util.ChainContainsCard(TwoGustsAndAHat)) return false;
        var spells = Enemy.GetSpells();
        List<ClientCard> targets =
        [
            .. spells.Where(card => card.IsFloodgate())
                .Union(spells.Where(card => card.IsFacedown() || card.HasType(CardType.Continuous | CardType.Pendulum))).Take(2),
        ];
        if (targets.Count == 0) return false;
        AI.SelectCard(GetCardToDiscard());
        AI.SelectNextCard(targets);
        return true;
    }

    /// <summary>Activates the Hangar from the hand as soon as possible.</summary>
    private bool PlayAerolanceHangar() => Card.Location == CardLocation.Hand;

    /// <summary>Activates the Grapnel if the enemy has a problem monster that can be targeted.</summary>
    private bool AerolanceGrapnelEffectFirst() => !Util.ChainContainsCard(AerolanceGrapnel) && Grapple(Util.GetProblematicEnemyMonster(0, true));

    /// <summary>Activates the Grapnel to negate an effect worth negating, or to take the best enemy monster in time to attack with it.</summary>
    private bool AerolanceGrapnelEffect()
    {
        if (DefaultCard78474168())
        {
            grapnelTarget = Util.GetLastChainCard();
            return true;
        }
        if (!HasThreeSpellsInGrave() || IsEnemyTurn || Duel.Phase is < DuelPhase.Main1 or >= DuelPhase.Main2) return false;
        if (Util.ChainContainsCard(AerolanceGrapnel)) return false;
        return Util.GetBestEnemyMonster(true, true) is { } best && !best.IsDisabled() && !best.HasType(CardType.Normal) && Grapple(best);
    }

    private bool Grapple(ClientCard? target)
    {
        if (target != null) grapnelTarget = target;
        return Choose(target);
    }

    /// <summary>Destroys the enemy's best face-up monster with Backdraught.</summary>
    private bool AerolanceBackdraughtEffect() => Choose(Util.GetBestEnemyMonster(true, true));

    /// <summary>Destroys the enemy's first face-down spell or trap with Chaff.</summary>
    private bool AerolanceChaffEffect() => Choose(Enemy.GetSpells().Find(card => card.IsFacedown()));

    /// <summary>Activates Scramble ahead of other cards if three spells in the graveyard let it draw too.</summary>
    private bool AerolanceScrambleEffectFirst() => HasThreeSpellsInGrave() && AerolanceScrambleEffect();

    /// <summary>Activates Scramble; searches for the card that the board calls for, else for the first in a fixed order.</summary>
    private bool AerolanceScrambleEffect() => GetCardToSearch() is > 0 and var code
        ? ChooseIds(code)
        : ChooseIds(AerolanceHangar, AerolanceAirfield, AerolanceBackdraught, AerolanceChaff, AerolancePilot);

    /// <summary>Activates the Decoy at the end of the opponent's turn, or on the bot's turn if its token is of use as material or for an effect.</summary>
    private bool AerolanceDecoyEffect()
    {
        if (IsEnemyTurn) return Duel.Phase == DuelPhase.End;
        if (Duel.Phase != DuelPhase.Main1 || Duel.CurrentChain.Count > 0) return false;
        return Bot.GetMonstersExtraZoneCount() == 0
            || Bot.HasInMonstersZone(WitchWhoTakesPartExchange)
            || (Bot.HasInMonstersZone(PowderMillDragon) && Enemy.GetMonsterCount() > 1)
            || (!Util.IsTurn1OrMain2() && Bot.Hand.Exists(card => card.IsTuner()));
    }

    /// <summary>In the graveyard, Tailwind returns link monsters. On the field, it helps the best attacker if there are enough monsters to beat.</summary>
    private bool AerolanceTailwindEffect()
    {
        if (Card.Location == CardLocation.Grave)
        {
            var links = Bot.GetGraveyardMonsters().FindAll(card => card.IsCode(AerolanceCrosswind, AerolanceKindling, AerolanceDrizzle));
            if (links.Count > 0) AI.SelectCard(links);
            return links.Count > 0;
        }
        if (Util.IsTurn1OrMain2() || Util.GetBestBotMonster(true) is not { } best) return false;
        var beaten = Enemy.GetMonsters().Count(card => card.GetDefensePower() < best.Attack && !card.IsMonsterInvincible());
        return beaten >= (HasThreeSpellsInGrave() ? 1 : 2) && Choose(best);
    }

    /// <summary>Activates the Airfield from the hand or graveyard; on the field only if there is a card to send away.</summary>
    private bool AerolanceAirfieldEffect() => Card.Location is CardLocation.Hand or CardLocation.Grave
        || Choose(SpareMonster() ?? SpellExcept(AerolanceAirfield, AerolanceHangar, AerolanceGrapnel));

    /// <summary>Activates the Hangar on the field if there is a card to send away. The Airfield is a good choice, as it then summons a pilot.</summary>
    private bool AerolanceHangarEffect() => Card.Location == CardLocation.SpellZone
        && Choose(SpareMonster() ?? Bot.GetSpells().Find(card => card.IsCode(AerolanceAirfield)) ?? SpellExcept(AerolanceHangar, AerolanceGrapnel));

    /// <summary>A monster to send away: the one taken by the Grapnel after its attack, or a pilot that will leave the field in response. Or null.</summary>
    private ClientCard? SpareMonster() => Bot.GetMonsters().Find(card => Duel.Phase == DuelPhase.Main2 && card == grapnelTarget)
        ?? Bot.GetMonsters().Find(card => Bot.GetMonstersExtraZoneCount() == 0 && card.IsCode(AerolancePilot));

    private ClientCard? SpellExcept(params int[] kept) => Bot.GetSpells().Find(card => card.IsSpell() && !card.IsCode(kept));

    /// <summary>In the end phase, sets up to three spells again with the Hangar.</summary>
    private bool AerolanceHangarEffectInEndPhase()
    {
        if (Duel.Phase != DuelPhase.End) return false;
        AI.SelectCard(ReusableSpells);
        AI.SelectNextCard(ReusableSpells);
        AI.SelectThirdCard(ReusableSpells);
        return true;
    }

    /// <summary>Sets a card if the bot holds at least five cards and has at least two free zones.</summary>
    private bool IsHandFull() => Bot.GetSpellCountWithoutField() < 4 && Bot.GetHandCount() > 4;
}
