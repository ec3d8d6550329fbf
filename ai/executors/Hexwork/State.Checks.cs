using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Questions that several conditions ask.
public sealed partial class HexworkExecutor
{
    private static readonly int[] BanishLocks = [94853057, 61528025, _CardId.WindThatKeepsTheDead, 81674782];

    private static bool IsHexwork(ClientCard card) => card.HasSetcode(SetcodeHexwork);

    private static bool IsHexworkSpell(ClientCard card) => IsHexwork(card) && card.IsSpell();

    private static bool IsSmallHexwork(ClientCard card) => IsHexwork(card) && card.IsMonster() && card.Level <= 4;

    private static bool IsSpellcaster(ClientCard card) => card.HasRace(CardRace.SpellCaster);

    private static List<ClientCard> ShuffleCardList(IEnumerable<ClientCard> list) => Shuffles.Fair([.. list]);

    private static List<ClientCard> Faceup(List<ClientCard> cards) => cards.FindAll(card => card.IsFaceup());

    private static List<ClientCard> Facedown(List<ClientCard> cards) => cards.FindAll(card => card.IsFacedown());

    private bool IsInGrave => Card.Location == CardLocation.Grave;

    private bool IsInSpellZone => Card.Location == CardLocation.SpellZone;

    private bool HasFaceupHexwork => FaceupMonsters.Exists(IsHexwork);

    private List<ClientCard> SpellsInHand => Bot.Hand.FindAll(card => card.IsSpell());

    /// <summary>How many of the two level 7 monsters are on the field. Each needs a spell in the hand for its effect.</summary>
    private int SpellsReserved => ImportantHexworks.Count(id => Bot.HasInMonstersZone(id));

    private int WardsInDeck => CheckRemainInDeck(HorseshoeOverTheDoor, SaltAlongTheSill);

    private int PendingAttackGain => HasActive(HexworkOldMistress) ? GetOldMistressBonus() : 0;

    private bool IsUnused(int id) => !ActivatedCards.Contains(id);

    private bool IsBeaten(int value) => Util.GetOneEnemyBetterThanValue(value) != null;

    private List<ClientCard> GetDangerousCardsInEnemyGrave(bool onlyMonster) =>
        Enemy.Graveyard.FindAll(card => card.HasSetcode(SetcodeDirgewright) && (card.IsMonster() || !onlyMonster));

    /// <summary>The attack that the Old Mistress can add: 1000 for each spell name in the hand.</summary>
    private int GetOldMistressBonus(bool ignoreActivated = false, bool checkRecycle = false, bool force = false)
    {
        if ((!force && !Bot.HasInMonstersZone(HexworkOldMistress, notDisabled: true)) || (!ignoreActivated && oldMistressRaisedAttack)) return 0;
        var returning = checkRecycle && HasFaceupHexwork ? SpellsBackToHand.Where(WillReturn) : [];
        return 1000 * Math.Min(6, SpellsInHand.Select(card => card.Id).Union(returning).Count());
    }

    private bool WillReturn(int id) => Bot.HasInGraveyard(id) && IsUnused(id);

    private int CountRecyclable(bool toHand = false, bool ignoreMonster = false) =>
        ignoreMonster || HasFaceupHexwork ? (toHand ? SpellsBackToHand : SpellsByWorth).Count(WillReturn) : 0;

    private ClientCard? GetProblematicCard(bool canBeTarget = false, bool OnlyDanger = false)
    {
        var zones = Enemy.MonsterZone;
        var danger = zones.GetFloodgate(canBeTarget)
            ?? (IsOwnTurn || IsBattlePhase ? zones.GetDangerousMonster(canBeTarget) ?? zones.GetInvincibleMonster(canBeTarget) : null)
            ?? FaceupEnemies.Where(card => CardQueries.IsBoss(card) && (!canBeTarget || CardQueries.IsOpenToMonsters(card))).MaxBy(card => card.Attack);
        return danger != null || OnlyDanger ? danger : Util.GetProblematicEnemyCard(Util.GetBestPower(Bot) + PendingAttackGain, canBeTarget);
    }

    /// <summary>The number of cards that can be discarded without a lasting loss.</summary>
    private int CountDiscardableSpells(ClientCard? except = null)
    {
        var hand = Bot.Hand.FindAll(card => card != except);
        var ragbags = Faceup(Bot.GetSpells()).Count(card => card.IsCode(HexworkRagbag) && !card.IsDisabled());
        var sparesRagbag = IsUnused(HexworkRagbag) && ragbags >= (Duel.Phase > DuelPhase.Battle ? 1 : 2);
        return hand.Count(IsHexworkSpell) + Bot.Hand.GetCardCount(BadPenny) + Math.Min(hand.GetCardCount(LoosePageOfCharms), WardsInDeck)
            + (sparesRagbag ? 1 : 0);
    }

    /// <summary>True if one of the bot's two wards will negate the opponent's last effect anyway.</summary>
    private bool DoesWardNegateLastLink() =>
        Util.GetLastChainCard() is { Controller: 1 } last
        && !IsLeavingAeonward(last)
        && !DefaultCheckWhetherCardIdIsNegated(last.GetOriginCode())
        && (SaltStops(last) || HorseshoeStops(last));

    private bool SaltStops(ClientCard card) => card.IsSpell() && !SaltAlongTheSillUsed && IsWardWorking(SaltAlongTheSill);

    private bool HorseshoeStops(ClientCard card) => card.IsTrap() && !HorseshoeOverTheDoorUsed && IsWardWorking(HorseshoeOverTheDoor);

    private bool IsWardWorking(int id) => FaceupMonsters.Exists(IsSpellcaster) && Bot.HasInSpellZone(id, notDisabled: true);

    private bool WouldBeBanished() =>
        enemyUsedSextonOnStrike || Array.Exists(Duel.Fields, side => side.HasInMonstersZone(BanishLocks, true) || side.HasInSpellZone(BanishLocks, true));

    private bool WouldSpellBeNegated() => CheckCard24224830(Card.GetOriginCode()) || Negation.HitsSpellOrTrap(Duel, Card);

    private bool WouldBeNegated(bool disablecheck = true)
    {
        if (((Card.IsSpell() || Card.IsTrap()) && WouldSpellBeNegated()) || CheckCard24224830(Card.GetOriginCode())) return true;
        var isDefending = Card.IsMonster() && Card.Location == CardLocation.MonsterZone && Card.IsDefense();
        return (isDefending && Duel.Fields.Any(side => side.MonsterZone.Any(Negation.IsSleepingBadger))) || (disablecheck && Card.IsDisabled());
    }

    /// <summary>The code of the monster that the Morning Bell should summon, or 0.</summary>
    private int ChooseMorningBellMonster(ClientCard? exceptCard = null)
    {
        if (Array.Find(Seniors, id => Bot.HasInGraveyard(id) && !Bot.HasInMonstersZone(id, faceUp: true)) is > 0 and var absent)
            return Found($"1st: {absent}", absent);
        if (GetProblematicCard() != null) return Array.Find(Seniors, IsBuried);
        if (Bot.HasInGraveyard(HexworkInspector) && HasFaceupHexwork) return Found("2nd: HexworkInspector", HexworkInspector);
        var apprentice = Array.Find(Apprentices, id => !replacedApprentices.Contains(id) && IsBuried(id));
        return apprentice != 0 && CountDiscardableSpells(Card) >= 1 ? Found($"3rd: {apprentice}", apprentice) : 0;

        bool IsBuried(int id) => Bot.Graveyard.Exists(card => card != exceptCard && card.IsCode(id));

        static int Found(string note, int id)
        {
            Logger.DebugWriteLine("*** HexworkMorningBell check " + note);
            return id;
        }
    }
}
