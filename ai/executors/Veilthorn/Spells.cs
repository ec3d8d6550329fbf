using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Spells, traps, and the monsters that answer from the hand.
public sealed partial class VeilthornExecutor
{
    private static readonly int[] WorthDeclaring =
    [
        StoneThatFellOnTheFair, WrenBehindTheChimney, MothAtTheWindow, SwiftFromTheFarSide, AFingerOnTheLips, StruckFromTheParishBook, AskTheWayToTheFair,
        PawningTheBestSpoons, VeilthornMuster, VeilthornOutrider, VeilthornWolfhound, VeilthornGapInTheHedge,
    ];

    private bool IsOutnumbered => Bot.GetMonsterCount() < Enemy.GetMonsterCount();

    /// <summary>True if the card itself is being activated, and not an effect that it has on the field.</summary>
    private bool SpellActivate() => IsInHand || (!Card.IsFaceup() && Card.Location is CardLocation.SpellZone or CardLocation.FieldZone);

    /// <summary>Activates the Gap, unless one is on the field already.</summary>
    private bool Card69540484Effect() => SpellActivate() && !HasOpenGap && Place();

    /// <summary>Uses the Gap's effect once the link combination is done.</summary>
    private bool Card69540484Effect_2() => !link_mode && Card69540484Effect_3();

    /// <summary>Always uses the Gap's effect: summons a monster whose own effect is unused.</summary>
    private bool Card69540484Effect_3() => !SpellActivate() && ChooseIds(
    [
        .. Applying(
            (VeilthornMuster, !activate_Card68304193_1 && !active_Card34447918_1 && (Bot.HasInHand(VeilthornMuster) || IsInDeck(VeilthornMuster))),
            (VeilthornWolfhound, !activate_Card32909498_1),
            (VeilthornOutrider, !activate_Card68304193_1),
            (VeilthornBoyOnStilts, !activate_Card31149212_2)),
        VeilthornWolfhound, VeilthornOutrider, VeilthornEelWife, VeilthornGatepost, VeilthornBoyOnStilts,
    ]);

    /// <summary>Always activates the Mist from the hand. Destroys a card only in later turns.</summary>
    private bool Card71832012Effect()
    {
        if (SpellActivate()) return activate_pre_Card71832012_2 = true;
        return !activate_pre_Card71832012_2 && !activate_pre_Card71832012 && GetEnemyOnFields().Exists(card => !card.IsShouldNotBeTarget());
    }

    /// <summary>Activates if the opponent loses more by it. Always activates when banished.</summary>
    private bool Card33925864Effect()
    {
        if (Card.Location == CardLocation.SpellZone) return Enemy.GetMonsterCount() > 0 && (Bot.GetMonsterCount() < 2 || IsOutnumbered);
        if (Card.Location != CardLocation.Removed) return false;
        AI.SelectCard(VeilthornThicket);
        AI.SelectNextCard(VeilthornOutrider, VeilthornWolfhound, VeilthornEelWife, VeilthornGatepost);
        return true;
    }

    /// <summary>Summons the Swift on an empty field, or if it can become the Thunderhead this turn.</summary>
    private bool Card72090076Effect() => IsInHand && (Bot.GetMonsterCount() == 0 || (!onlyXyzSummon && Bot.HasInExtra(VoltwyrmThunderhead)));

    /// <summary>Always searches for the field spell.</summary>
    private bool Card73628505Effect() => Place();

    /// <summary>Activates if some cards are left in the extra deck.</summary>
    private bool Card84211599Effect() =>
        Bot.ExtraDeck.Count > 3 && Place()
        && ChooseIds([.. WantedFromPawning(), WeHaveOneOfThoseAtHome, StruckFromTheParishBook, StoneThatFellOnTheFair, AFingerOnTheLips]);

    private List<int> WantedFromPawning()
    {
        var lacksMist = !Bot.HasInHandOrInSpellZone(MistOverTheMarches);
        return Applying(
            (MistOverTheMarches, lacksMist),
            (AskTheWayToTheFair, lacksMist && IsInDeck(MistOverTheMarches)),
            (VeilthornOutrider, IsWanted(VeilthornOutrider)),
            (VeilthornWolfhound, IsWanted(VeilthornWolfhound)),
            (VeilthornMuster, IsWanted(VeilthornMuster)),
            (VeilthornBoyOnStilts, IsWanted(VeilthornBoyOnStilts)),
            (VeilthornGapInTheHedge, !HasGap),
            (VeilthornGatepost, IsWanted(VeilthornGatepost)),
            (VeilthornEelWife, IsWanted(VeilthornEelWife)),
            (SwiftFromTheFarSide, Bot.HasInExtra(VoltwyrmThunderhead) && Bot.Banished.Exists(card => card.IsFaceup() && card.IsMonster())),
            (MothAtTheWindow, IsWanted(MothAtTheWindow)),
            (WrenBehindTheChimney, IsWanted(WrenBehindTheChimney)));
    }

    private bool Card65681983Check(ClientCard last, int id)
    {
        if (!last.IsCode(id) || !IsInDeck(id)) return false;
        AI.SelectAnnounceID(id);
        return true;
    }

    /// <summary>Activates if the bot's deck holds a copy of the card that the opponent has activated.</summary>
    private bool Card65681983Effect() =>
        Duel.LastChainPlayer == 1 && Util.GetLastChainCard() is { } last && WorthDeclaring.Any(id => Card65681983Check(last, id)) && Place();

    /// <summary>Answers the effect of an enemy monster if it, or a copy of it, is in the graveyard.</summary>
    private bool Card24224830Effect()
    {
        if (Util.GetLastChainCard() is not { } last || Duel.LastChainPlayer == 0) return false;
        Place();
        var targets = last.Location == CardLocation.Grave ? [last] : Enemy.GetGraveyardMonsters().FindAll(card => card.Id == last.Id);
        if (!last.IsMonster() || targets.Count == 0) return false;
        AI.SelectCard(targets);
        return select_Card24224830 = true;
    }

    /// <summary>Negates a monster; once set, also for a card in its column or before its own removal.</summary>
    private bool Card10045474_activate() => ColumnNegation.Target(Util, Card) is { } target && Place() && Choose(target);

    /// <summary>Activates if the opponent has more to lose, unless a Reeve wins the battles for the bot.</summary>
    private bool Card27204311Effect() =>
        !(HasActive(VeilthornReeve) && Util.GetBestAttack(Bot) > Util.GetBestAttack(Enemy)) && (Bot.GetMonsterCount() == 0 || IsOutnumbered);

    /// <summary>Activates the Sexton, unless his effect already lasts.</summary>
    private bool Card91800273Effect()
    {
        if (activate_Card91800273) return false;
        (flag, activate_Card91800273) = (0, true);
        return true;
    }

    /// <summary>Sets every trap and quick-play spell.</summary>
    private bool SpellSet() => Card.HasType(CardType.QuickPlay | CardType.Trap);
}
