using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Effects of the main deck monsters.
public sealed partial class HexworkExecutor
{
    private const int ForewomanAttack = 2400;

    private bool CanBury => IsInGrave && !WouldBeNegated(false) && !WouldBeBanished();

    /// <summary>Replaces an apprentice by the next one while there are spells to discard, and finally by a senior.</summary>
    private bool ApprenticeEffect()
    {
        if (Card.Location != CardLocation.MonsterZone || Duel.LastChainPlayer == 0 || WouldBeNegated(false)) return false;
        if (IsOwnTurn && !offeredApprentices.Contains(Card.Id))
        {
            offeredApprentices.Add(Card.Id);
            return false;
        }
        var discards = CountDiscardableSpells();
        if (discards == 0 && Bot.GetMonsters().Exists(card => IsHexwork(card) && card.Level >= 6)) return false;
        SelectDiscardSpell();

        var isTight = NeedsEverySpell();
        var next = Array.Find(Apprentices, id =>
            !replacedApprentices.Contains(id) && id != Card.Id && IsInDeck(id) && !Bot.HasInMonstersZone(id, faceUp: true));
        if (next != 0 && discards >= 2 && !isTight && !enemyUsedMothAtTheWindow && IsOwnTurn) return Call(next);
        if ((IsEnemyTurn && Card.IsDefense() == IsBeaten(Card.Attack)) || CheckRemainInDeck(Seniors) == 0) return false;
        var wantsMistress = Bot.HasInMonstersZone(HexworkForewoman) || (isTight && !Bot.HasInMonstersZone(HexworkOldMistress, notDisabled: true));
        return Call(wantsMistress ? SeniorsMistressFirst : Seniors);

        bool Call(params int[] ids)
        {
            AI.SelectNextCard(ids);
            replacedApprentices.Add(Card.Id);
            return true;
        }
    }

    /// <summary>True if the opponent's best monster can be beaten with all the spells in the hand, but not with one fewer.</summary>
    private bool NeedsEverySpell()
    {
        var best = Math.Max(Util.GetBestAttack(Bot), IsInDeck(HexworkForewoman) ? ForewomanAttack : int.MinValue);
        var total = best + GetOldMistressBonus(true, false, true);
        Logger.DebugWriteLine($"less summon check: {total - 1000} to {total}");
        return IsBeaten(best) && !IsBeaten(total) && IsBeaten(total - 1000);
    }

    /// <summary>Summons the Inspector; returns a problem card to the hand, or else a spell from the graveyard.</summary>
    private bool HexworkInspectorEffect() =>
        IsEffect(2)
        || (!WouldBeNegated()
            && (Choose(GetProblematicCard(true))
                || ChooseIds(HexworkMorningBell, HexworkSituationVacant, HexworkUnpicking, HexworkPatternBook, HexworkRagbag,
                    HexworkRushOrder, HexworkOvertime)));

    /// <summary>Adds attack with the Old Mistress where it matters. Negates all monsters against an effect, or a monster that spoils the battle.</summary>
    private bool HexworkOldMistressEffect()
    {
        if (WouldBeNegated()) return false;
        if (!IsEffect(1)) return LendAttack();
        if (DoesWardNegateLastLink()) return false;
        var rivals = Enemy.GetMonsters();
        var negates = rivals.Exists(CardExtension.IsMonsterShouldBeDisabledBeforeItUseEffect)
            || Util.GetLastChainCard() is { Controller: 1, Location: CardLocation.MonsterZone }
            || (IsBattlePhase && rivals.Exists(card => card.IsMonsterDangerous() || (IsOwnTurn && card.IsMonsterInvincible())));
        if (negates) SelectDiscardSpell();
        return negates;
    }

    private bool LendAttack()
    {
        if (Bot.BattlingMonster is not { } own || Enemy.BattlingMonster is not { } rival) return false;
        var (power, diff) = (GetOldMistressBonus(), rival.GetDefensePower() - own.GetDefensePower());
        Logger.DebugWriteLine($"power: {power}");
        Logger.DebugWriteLine($"diff: {diff}");
        var isUseful = diff > 0 ? !own.IsDefense() || power >= diff : Enemy.GetMonsterCount() == 1 || (rival.IsAttack() && diff + power >= Enemy.LifePoints);
        oldMistressRaisedAttack |= isUseful;
        return isUseful && Select(SpellsInHand);
    }

    /// <summary>Destroys a floodgate, a problem card, a lasting card just played or a scale; in the bot's end phase any card, if that costs nothing.</summary>
    private bool HexworkForewomanEffect()
    {
        if (WouldBeNegated() || Duel.LastChainPlayer == 0) return false;
        if (ForewomanTarget() is { } target)
        {
            Logger.DebugWriteLine("*** HexworkForewoman target: " + target.Name);
            return DiscardFor([target]);
        }
        if (Duel.LastChainPlayer == 1) return false;
        if (!DoesWardNegateLastLink() && Util.GetScales(1) is [var left, var right] scales && left.LScale != right.RScale)
        {
            Logger.DebugWriteLine("*** HexworkForewoman pendulum destroy");
            return DiscardFor([scales[Program.Rand.Next(2)]]);
        }
        if (IsEnemyTurn || Duel.Phase != DuelPhase.End) return false;
        Logger.DebugWriteLine("*** HexworkForewoman self check");
        int[] costs = [HexworkOvertime, HexworkRushOrder, HexworkPatternBook, HexworkMorningBell, HexworkSituationVacant, HexworkUnpicking];
        var targets = Faceup([.. Enemy.GetSpells(), .. Enemy.GetMonsters()]);
        if (targets.Count == 0 || !SelectFirst(costs, id => Bot.HasInHand(id) && IsUnused(id))) return false;
        AI.SelectNextCard(ShuffleCardList(targets));
        return true;
    }

    private ClientCard? ForewomanTarget()
    {
        if (Enemy.MonsterZone.GetFloodgate(true) is { } monster) return monster;
        Logger.DebugWriteLine("*** HexworkForewoman 2nd check.");
        var spell = Faceup(Enemy.GetSpells())
            .Find(card => card.Data != null && card.IsFloodgate() && !(card.IsShouldNotBeTarget() && Util.IsChainTarget(card)));
        if (spell != null) return spell;
        Logger.DebugWriteLine("*** HexworkForewoman 3rd check.");
        if (GetProblematicCard(true, !IsBattlePhase) is { } problem && (problem.IsDisabled() || !problem.HasSetcode(_Setcode.Aeonward))) return problem;
        if (Duel.LastChainPlayer != 1) return null;
        Logger.DebugWriteLine("*** HexworkForewoman 4th check.");
        return Util.GetLastChainCard() is { Location: CardLocation.SpellZone or CardLocation.FieldZone } last && !last.IsDisabled()
            && !DoesWardNegateLastLink() && last.HasType(CardType.Continuous | CardType.Equip | CardType.Field) ? last : null;
    }

    /// <summary>Sends a spell that will return to the graveyard, or the card that the Morning Bell needs there.</summary>
    private bool HexworkTinsmithEffect() => CanBury && SelectBurial() && Record();

    private bool SelectBurial()
    {
        var canRecycle = FaceupMonsters.Exists(card => IsHexwork(card) && !card.IsCode(HexworkInspector));
        if (canRecycle && SelectFirst(SpellsByWorth, id => IsInDeck(id) && !Bot.HasInHandOrInSpellZoneOrInGraveyard(id) && IsUnused(id))) return true;

        var hasBell = Bot.HasInHandOrInSpellZone(HexworkMorningBell) || (canRecycle && WillReturn(HexworkMorningBell));
        var lacksDarner = !Bot.HasInGraveyard(HexworkDarner) && IsUnused(HexworkDarner);
        if (hasBell && lacksDarner && Bot.HasInHand(ImportantHexworks) && IsInDeck(HexworkDarner)) return ChooseIds(HexworkDarner);
        if (Bot.HasInHand(HexworkMorningBell) && IsUnused(HexworkMorningBell) && !Bot.HasInGraveyard(ImportantHexworks)) return ChooseIds(ImportantHexworks);

        int[][] pieces = [[HexworkErrandGirl], [HexworkMorningBell], ImportantHexworks];
        if (IsUnused(HexworkErrandGirl) && Array.FindAll(pieces, piece => !Bot.HasInGraveyard(piece)) is [var missing]) return ChooseIds(missing);
        if (lacksDarner && HexworkDarnerEffect()) return ChooseIds(HexworkDarner);
        return CheckRemainInDeck(HexworkPrenticePiece) >= 2 && ChooseIds(HexworkPrenticePiece);
    }

    /// <summary>Activates the Darner if the hand has a Hexwork card that is as useful in the graveyard.</summary>
    private bool HexworkDarnerEffect()
    {
        if (!CanBury || !SelectDarnerDiscard()) return false;
        ActivatedCards.Add(HexworkDarner);
        return true;
    }

    private bool SelectDarnerDiscard()
    {
        if (Bot.HasInHand(ImportantHexworks)) return ChooseIds(HexworkOldMistress, HexworkForewoman);
        int[] spells = [HexworkPatternBook, HexworkRushOrder, HexworkOvertime, HexworkUnpicking, HexworkRagbag, HexworkMorningBell, HexworkSituationVacant];
        if (SelectFirst(spells, id => Bot.HasInHand(id) && IsUnused(id))) return true;
        return ((Bot.HasInHand(HexworkTinsmith) && IsUnused(HexworkTinsmith)) || Bot.Hand.Count(IsSmallHexwork) >= 2)
            && SelectFirst(Apprentices, Bot.HasInHand);
    }

    /// <summary>Recovers the Morning Bell if it has a monster to summon. If there is no problem card, also the Standing Order or the Inspector.</summary>
    private bool HexworkCrockmenderEffect()
    {
        if (!IsInGrave || WouldBeNegated()) return false;
        if (WillReturn(HexworkMorningBell) && Bot.HasInGraveyard(ImportantHexworks)) return ChooseIds(HexworkMorningBell) && Record();
        return GetProblematicCard() == null && SelectFirst([HexworkStandingOrder, HexworkInspector], Bot.HasInGraveyard) && Record();
    }

    /// <summary>Copies the Morning Bell to summon a monster, or the Unpicking to clear the way for the last attack.</summary>
    private bool HexworkErrandGirlEffect()
    {
        if (!IsInGrave || WouldBeNegated()) return false;
        if (ChooseMorningBellMonster(Card) is > 0 and var monster && Bot.HasInGraveyard(HexworkMorningBell))
        {
            AI.SelectCard(HexworkMorningBell);
            AI.SelectNextCard(monster);
            return Record();
        }
        var canFinish = Enemy.GetMonsterCount() == 0 && Duel.Phase == DuelPhase.Main1 && CardQueries.TotalAttack(Bot.MonsterZone) >= Enemy.LifePoints;
        if (!canFinish || !Bot.HasInGraveyard(HexworkUnpicking) || FaceupMonsters.Count(IsHexwork) < Enemy.GetSpellCount()) return false;
        AI.SelectCard(HexworkUnpicking);
        AI.SelectNextCard(Enemy.GetSpells());
        return Record();
    }

    /// <summary>Activates the Lamp-Boy, unless he is negated.</summary>
    private bool LampBoyOnCallEffect() => !WouldBeNegated();

    /// <summary>Activates Moth at the Window by the standard rule, unless it is negated.</summary>
    private bool MothAtTheWindowEffect() => !WouldBeNegated() && DefaultCard23434538();

    /// <summary>Activates Wren behind the Chimney by the standard rule, unless one of the bot's wards already negates the effect.</summary>
    private bool WrenBehindTheChimneyEffect() => !WouldBeNegated() && !DoesWardNegateLastLink() && DefaultCard14558127();
}
